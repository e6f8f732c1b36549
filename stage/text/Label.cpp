/*
 * Lays out a text only when it is needed: setters mark it stale, and refresh does the work before
 * the size, the quads or the letters are used. A pass chooses the font, breaks and perhaps shrinks
 * the lines, places one quad per character, and then derives the shadow and moves the letters from
 * those quads, so the order matters. Fonts and lines measure in pixels of the font, the label in
 * points; pointsPerPixel leads from one to the other and changes with the font and the shrinking.
 */
#include "stage/text/Label.h"

#include "stage/device/View.h"
#include "stage/text/CharMapFont.h"
#include "stage/text/GlyphQuad.h"
#include "stage/text/TextLines.h"

#include <algorithm>
#include <cmath>
#include <map>

namespace stage {

namespace {

constexpr int smallestShrink = 10; // percent of the asked size

float alignmentOf(TextAlign align)
{
    return align == TextAlign::Left ? 0 : align == TextAlign::Center ? 0.5f : 1;
}

float alignmentOf(TextVAlign align)
{
    return align == TextVAlign::Top ? 0 : align == TextVAlign::Center ? 0.5f : 1;
}

}

// What a text looks like once it is laid out; everything by character, line breaks included.
struct Label::Layout {
    // A character that somebody took in hand. It is drawn where its picture stands now.
    struct Letter {
        Ref<Sprite> picture;
        // The middle of the character's quad at the last layout, against which the next layout
        // measures how far the picture must move.
        Vec2 home;
    };

    TextLines lines;
    float pointsPerPixel = 1;
    std::vector<Quad> quads;
    // Holds only characters that have a blurred picture, so its indexes aren't those of the text;
    // shadowPages names the page of each quad.
    std::vector<Quad> shadow;
    std::vector<int> shadowPages;
    Ref<Font> shadowFont;
    std::map<int, Letter> letters;

    // -1 for characters without a picture.
    int pageOf(std::size_t character) const
    {
        const Glyph* glyph = lines.getGlyph(static_cast<int>(character));
        return glyph && !glyph->rect.isEmpty() ? glyph->page : -1;
    }
};

Label::Label(): layout(std::make_unique<Layout>()) { anchor = {0.5f, 0.5f}; }

Label::~Label()
{
    // Others may hold a picture longer than the label lives, and it must not keep a parent that is
    // gone.
    for (auto& [index, letter] : layout->letters)
        letter.picture->setParent(nullptr);
}

bool Label::init() { return Node::init(); }

bool Label::init(const std::string& text, const std::string& font, float size, Size box)
{
    if (!init())
        return false;
    setSystemFont(font, size);
    setBox(box);
    setString(text);
    return true;
}

void Label::setFont(Font* font, const std::string& systemFont, float size)
{
    this->font = font;
    this->systemFont = systemFont;
    systemSize = size;
    // No real scale is 0, so the next refresh sees a changed window and chooses a system font for
    // it.
    windowScale = 0;
    stale = true;
}

bool Label::setSystemFont(const std::string& font, float size)
{
    setFont(nullptr, font, size);
    // Opens the font at a scale of 1 right away, so that the caller learns whether there is one;
    // refresh replaces it by the font for the window's scale.
    chooseSystemFont(size);
    return static_cast<bool>(this->font);
}

bool Label::setBitmapFont(const std::string& file)
{
    Font* loaded = fonts().getBitmapFont(file);
    // A file that can't be loaded leaves the former font in place.
    if (loaded)
        setFont(loaded, "", 0);
    return loaded;
}

bool Label::setCharMap(const std::string& file, int cellWidth, int cellHeight, int first)
{
    return setCharMap(textures().get(file), cellWidth, cellHeight, first);
}

bool Label::setCharMap(Texture* texture, int cellWidth, int cellHeight, int first)
{
    // Cell sizes go to the font as they are, in pixels, whereas CharMapLabel takes points.
    Font* cells = create<CharMapFont>(texture, cellWidth, cellHeight, first);
    if (cells)
        setFont(cells, "", 0);
    return cells;
}

void Label::setString(const std::string& text)
{
    // The same text again keeps the letters that were taken in hand; a different one gives them
    // up, as their indexes would mean other characters.
    if (this->text == text)
        return;
    this->text = text;
    for (auto& [index, letter] : layout->letters)
        letter.picture->setParent(nullptr);
    layout->letters.clear();
    stale = true;
}

void Label::setAlignment(TextAlign align, TextVAlign vertical)
{
    this->align = align;
    verticalAlign = vertical;
    stale = true;
}

void Label::setBox(Size box)
{
    this->box = box;
    stale = true;
}

void Label::setBreaksOnlyAtSpaces(bool only)
{
    splitsWords = !only;
    stale = true;
}

void Label::setShrinksToFit(bool shrinks)
{
    this->shrinks = shrinks;
    stale = true;
}

void Label::setShadow(Color color, int opacity, Vec2 offset, float blurRadius)
{
    shadow = {true, ColorF(color, opacity), offset, blurRadius};
    stale = true;
}

void Label::setProgram(Program* program) { this->program = program; }

void Label::setColor(Color color)
{
    Node::setColor(color);
    for (auto& [index, letter] : layout->letters)
        letter.picture->setColor(color);
}

Size Label::getContentSize() const
{
    refresh();
    return Node::getContentSize();
}

void Label::refresh() const
{
    // Only system fonts depend on the window, because their characters are made for its pixels.
    const bool windowChanged = systemSize > 0 && windowScale != view().getScaleX();
    if (!stale && !windowChanged)
        return;
    auto* self = const_cast<Label*>(this);
    // Cleared before the work, so a step that asks for the label's size doesn't start the layout
    // again. windowScale must be set by then too, as chooseSystemFont reads it.
    self->stale = false;
    self->windowScale = view().getScaleX();
    self->updateContent();
    self->placeShadow();
    self->placeLetters();
}

void Label::updateContent()
{
    // Starts from the full size each time, since the last pass may have left a font shrunk to the
    // box.
    if (systemSize > 0)
        chooseSystemFont(systemSize);
    if (!font) {
        layout->quads.clear();
        contentSize = box;
        return;
    }
    breakLines();
    if (shrinks && box.width > 0)
        shrinkToBox();
    placeCharacters();
}

void Label::chooseSystemFont(float size)
{
    const float windowPixels = windowScale > 0 ? windowScale : 1;
    font = fonts().getSystemFont(systemFont, size * windowPixels);
    // Divides by the size the font really has, which Fonts rounds and limits. 20 points at a scale
    // of 1.03 ask for 20.6 pixels and get 20.5, each 20/20.5 points wide; a request for 500 gets
    // 400, drawn 1.25 times as large.
    if (font)
        layout->pointsPerPixel = size / font->getSize();
}

float Label::getLineHeight() const
{
    return font ? font->getLineHeight() * layout->pointsPerPixel : 0;
}

void Label::breakLines()
{
    // Set anew in each pass, because shrinkToBox multiplies it for these fonts.
    if (systemSize <= 0)
        layout->pointsPerPixel = 1 / view().getContentScaleFactor();
    layout->lines.set(text, *font);
    const float width = wraps ? box.width / layout->pointsPerPixel : 0;
    // A text that shrinks never splits words: it gets smaller until they fit.
    layout->lines.breakBy({width, splitsWords && !shrinks});
}

void Label::shrinkToBox()
{
    // Lengths grow with the size, so a smaller text in the box is this text in a larger one.
    TextLines& lines = layout->lines;
    const float width = box.width / layout->pointsPerPixel;
    const float height = box.height / layout->pointsPerPixel;
    const auto fitsAt = [&](int percent) {
        // At 50 percent the factor is 2, so a box of 100 by 40 pixels is tried as 200 by 80. Each
        // try breaks the lines anew and leaves them that way.
        const float factor = 100 / static_cast<float>(percent);
        lines.breakBy({width * factor, false});
        const float needed = static_cast<float>(lines.getLines().size()) * font->getLineHeight();
        return lines.getWidth() <= width * factor && (height <= 0 || needed <= height * factor);
    };
    if (fitsAt(100))
        return;
    // Halves the range between a size that is taken to fit and one that doesn't. If 40 is the
    // largest that fits, it tries 55, 32, 43, 37, 40 and 41. The smallest size is never tried, so
    // a text too long even for that is drawn at 10 percent and overflows.
    int fits = smallestShrink;
    int tooLarge = 100;
    while (tooLarge - fits > 1) {
        const int middle = (fits + tooLarge) / 2;
        (fitsAt(middle) ? fits : tooLarge) = middle;
    }

    const float factor = static_cast<float>(fits) / 100;
    if (systemSize > 0) {
        // A system font is opened at the smaller size to stay sharp, and its characters may
        // measure differently, so the text is set again. Other fonts are merely drawn smaller.
        chooseSystemFont(systemSize * factor);
        lines.set(text, *font);
    } else {
        layout->pointsPerPixel *= factor;
    }
    // The last try may have been a size that failed, so its line breaks can't be kept.
    lines.breakBy({box.width / layout->pointsPerPixel, false});
}

void Label::placeCharacters()
{
    const TextLines& lines = layout->lines;
    const float scale = layout->pointsPerPixel;
    const float lineHeight = font->getLineHeight() * scale;
    const float textHeight = lineHeight * static_cast<float>(lines.getLines().size());
    // A side of the box that is 0 follows the text instead.
    contentSize = {box.width > 0 ? box.width : lines.getWidth() * scale,
                   box.height > 0     ? box.height
                       : text.empty() ? 0
                                      : textHeight};

    // Characters without a picture keep an empty quad, so that an index means the same in the
    // text, the quads and the letters.
    layout->quads.assign(lines.getCharacters().size(), {});
    // A text 40 high, centred in a box of 100, starts at 100 - 60 * 0.5 = 70. One higher than the
    // box makes the difference negative and sticks out on the side away from its alignment, or on
    // both when centred.
    float top = contentSize.height - (contentSize.height - textHeight) * alignmentOf(verticalAlign);
    // Letters of a system font keep their edges sharp when they stand on whole pixels, counted
    // from the point that lies on the label's position.
    const Vec2 origin = Vec2{anchor.x * contentSize.width, anchor.y * contentSize.height} / scale;
    const auto sharp = [this](float pixel, float from) {
        // Rounds the distance from the anchor, not the place itself: with the anchor at 25.5, a
        // pen at 10.3 moves to 10.5, which is 15 whole pixels away.
        return systemSize > 0 ? std::round(pixel - from) + from : pixel;
    };
    start = {0, top - lineHeight};
    for (const TextLines::Line& line : lines.getLines()) {
        const float left = (contentSize.width - line.width * scale) * alignmentOf(align);
        if (line.first == 0)
            start.x = left;
        // Overwritten for each line, so it ends up at the right end of the last one.
        end = {left + line.width * scale, top - lineHeight};
        for (int i = line.first; i < line.end; ++i) {
            const Glyph* glyph = lines.getGlyph(i);
            const Texture* page = glyph ? font->getPage(glyph->page) : nullptr;
            if (!page || glyph->rect.isEmpty())
                continue;
            // Less the pen of the line's first character, so that every line begins at its own
            // left edge.
            const float pen = left / scale + lines.getPen(i) - lines.getPen(line.first);
            const Vec2 corner{sharp(pen, origin.x) + glyph->offset.x,
                              sharp(top / scale, origin.y) - glyph->offset.y};
            layout->quads[i] = quadOf(*glyph, *page, corner * scale, scale);
        }
        top -= lineHeight;
    }
}

// Built from the characters as they finally stand, so that whoever moved one moved its shadow.
void Label::placeShadow()
{
    layout->shadow.clear();
    layout->shadowPages.clear();
    layout->shadowFont = nullptr;
    if (!shadow.shown || !font)
        return;
    const float scale = layout->pointsPerPixel;
    // The radius is given in points and the font wants its own pixels. One that rounds to 0 gives
    // back the sharp font, and the shadow is then a plain copy.
    layout->shadowFont = fonts().getBlurredFont(font.get(), shadow.blurRadius / scale);
    for (int i = 0; i < static_cast<int>(layout->quads.size()); ++i) {
        const Glyph* sharp = layout->lines.getGlyph(i);
        if (!sharp || sharp->rect.isEmpty())
            continue;
        const Glyph* soft = layout->shadowFont->find(layout->lines.getCharacters()[i]);
        const Texture* page = soft ? layout->shadowFont->getPage(soft->page) : nullptr;
        if (!page)
            continue;
        // Blurring makes a picture grow beyond the sharp one. With offsets of (2, 5) sharp and
        // (-2, 1) soft at a scale of 1, the shadow's corner goes 4 to the left and 4 up, which
        // keeps both centred.
        const Vec2 spread = (soft->offset - sharp->offset) * scale;
        const Vec2 corner
            = layout->quads[i].topLeft.position + Vec2{spread.x, -spread.y} + shadow.offset;
        layout->shadow.push_back(quadOf(*soft, *page, corner, scale));
        colorQuad(layout->shadow.back(), shadow.color);
        layout->shadowPages.push_back(soft->page);
    }
}

// Letters keep what was done to them when the same text is laid out anew.
void Label::placeLetters()
{
    // Without a font there are no quads that the indexes could point to.
    if (!font)
        return;
    for (auto& [index, letter] : layout->letters) {
        const Quad& quad = layout->quads[index];
        const Vec2 home = (quad.bottomLeft.position + quad.topRight.position) / 2;
        // Moves the picture as far as its character moved: if home goes from (50, 10) to (60, 10),
        // a picture at (55, 30) goes to (65, 30).
        letter.picture->setPosition(letter.picture->getPosition() + home - letter.home);
        letter.home = home;
    }
}

// Positions changed by the caller last until the next layout, colours only until the next draw.
std::vector<Quad>& Label::getQuads()
{
    refresh();
    return layout->quads;
}

// Gives a sprite that stands for one character, the same one on each call until the text changes.
// System fonts have none.
Sprite* Label::getLetter(int index)
{
    refresh();
    const bool drawn = font && systemSize <= 0;
    if (!drawn || index < 0 || index >= static_cast<int>(layout->quads.size()))
        return nullptr;
    const auto known = layout->letters.find(index);
    if (known != layout->letters.end())
        return known->second.picture.get();
    const Glyph* glyph = layout->lines.getGlyph(index);
    if (!glyph)
        return nullptr;

    const float scale = layout->pointsPerPixel;
    const Rect rect(glyph->rect.origin * scale, glyph->rect.size * scale);
    Sprite* picture = create<Sprite>(font->getPage(glyph->page), rect);
    if (!picture)
        return nullptr;
    const Quad& quad = layout->quads[index];
    const Vec2 home = (quad.bottomLeft.position + quad.topRight.position) / 2;
    picture->setPosition(home);
    picture->setColor(getColor());
    // The label becomes the parent but doesn't take the sprite as a child: draw reads its place,
    // colour and visibility and applies them to the character's quad.
    picture->setParent(this);
    layout->letters[index] = {picture, home};
    return picture;
}

void Label::draw(Canvas& canvas)
{
    refresh();
    if (!font)
        return;
    // Characters of one page leave together, those without a picture with their neighbours.
    const auto add = [&](const std::vector<Quad>& quads, Font& font, auto pageOf) {
        for (std::size_t first = 0; first < quads.size();) {
            const int page = pageOf(first);
            std::size_t end = first + 1;
            // Pages 0, 0, -1, 0, 1 leave in two calls, the first with four quads; the empty one
            // has no area and spares a break. A run that begins with -1 is skipped.
            while (end < quads.size() && (pageOf(end) == page || pageOf(end) < 0))
                ++end;
            if (page >= 0)
                canvas.addQuads({&quads[first], end - first},
                                {font.getPage(page), program.get(), nullptr, blend});
            first = end;
        }
    };
    // Added first, so that the whole shadow lies behind the characters.
    if (layout->shadowFont)
        add(layout->shadow, *layout->shadowFont,
            [this](std::size_t i) { return layout->shadowPages[i]; });

    for (Quad& quad : layout->quads)
        colorQuad(quad, getColor());
    const auto pageOf = [this](std::size_t i) { return layout->pageOf(i); };
    if (layout->letters.empty()) {
        add(layout->quads, *font, pageOf);
        return;
    }
    // A copy, because moving the quads of the layout itself would add up with every draw.
    std::vector<Quad> quads = layout->quads;
    for (const auto& [index, letter] : layout->letters) {
        Quad& quad = quads[index];
        const Sprite& picture = *letter.picture;
        // From where the character was laid out to where its picture stands now.
        const Size size = picture.getContentSize();
        const Vec2 corner = letter.home - Vec2{size.width / 2, size.height / 2};
        // The right one applies first: it takes the laid out corner to the sprite's own origin,
        // from where the sprite's transform puts it in the label.
        const Transform change
            = picture.getNodeToParentTransform() * Transform{1, 0, 0, 1, -corner.x, -corner.y};
        // A hidden picture gets all four corners in one point and so covers nothing, while the
        // quad keeps its index.
        for (Vertex* vertex : {&quad.bottomLeft, &quad.bottomRight, &quad.topLeft, &quad.topRight})
            vertex->position = picture.isVisible() ? change.apply(vertex->position) : Vec2{};
        colorQuad(quad, ColorF(picture.getColor(), picture.getOpacity()));
    }
    add(quads, *font, pageOf);
}

}
