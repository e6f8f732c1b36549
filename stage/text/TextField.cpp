/*
 * Keeps what the player typed apart from what the label shows, which is the placeholder while
 * nothing is typed. The view's textField pointer says which field has the keyboard, and the
 * delegates are asked before it changes hands. Typing ends in setString and so in a new layout,
 * after which updateContent shifts the text to keep its end in the box.
 */
#include "stage/text/TextField.h"

#include "stage/device/View.h"
#include "stage/text/GlyphQuad.h"

#include <cmath>

namespace stage {

namespace {

constexpr float blinkSeconds = 0.5f;
constexpr float cursorWidth = 1;

}

bool TextField::init(const std::string& placeholder, const std::string& font, float size, Size box)
{
    if (!Label::init())
        return false;
    wraps = multiline;
    this->placeholder = placeholder;
    setSystemFont(font, size);
    setBox(box);
    showText();
    scheduleUpdate();
    return true;
}

TextField::~TextField()
{
    // Not through detachKeyboard: a delegate could refuse, and the view would keep a pointer to a
    // field that is gone.
    if (hasKeyboard())
        view().textField = nullptr;
}

void TextField::setString(const std::string& text)
{
    typed = text;
    showText();
}

void TextField::setTextColor(Color color)
{
    textColor = color;
    showText();
}

void TextField::setMultiline(bool lines)
{
    multiline = lines;
    wraps = lines;
    setBox(getBox());
}

void TextField::showText()
{
    // The call names Label because the field's own setString would come back here without end.
    Label::setString(typed.empty() ? placeholder : typed);
    setColor(typed.empty() ? placeholderColor : textColor);
}

bool TextField::hasKeyboard() const { return view().textField == this; }

bool TextField::attachKeyboard()
{
    if (hasKeyboard())
        return true;
    // The other field lets go first. If this one's delegate then refuses, no field has the
    // keyboard.
    if (view().textField && !view().textField->detachKeyboard())
        return false;
    if (delegate && !delegate->keyboardAttached(this))
        return false;
    view().textField = this;
    cursorTime = 0;
    setBox(getBox());
    return true;
}

bool TextField::detachKeyboard()
{
    if (!hasKeyboard())
        return true;
    if (delegate && !delegate->keyboardDetached(this))
        return false;
    view().textField = nullptr;
    setBox(getBox());
    return true;
}

void TextField::insertText(const std::string& text)
{
    std::u32string characters = decodeUtf8(text);
    std::erase_if(characters, [](char32_t c) { return c < ' ' && c != '\n'; });
    // A single line takes the text up to the first Enter: of ab, Enter, cd it adds ab, drops the
    // rest and gives up the keyboard, even if the delegate refused the ab.
    const std::size_t enter = multiline ? characters.npos : characters.find('\n');
    const std::string inserted = encodeUtf8(characters.substr(0, enter));
    if (!inserted.empty() && (!delegate || delegate->textInserted(this, inserted)))
        setString(typed + inserted);
    cursorTime = 0;
    if (enter != characters.npos)
        detachKeyboard();
}

void TextField::deleteBackward()
{
    if (typed.empty())
        return;
    // Steps back over UTF-8 continuation bytes (10xxxxxx) to the first byte of the character: é is
    // c3 a9, so both go.
    std::size_t start = typed.size() - 1;
    while (start > 0 && (static_cast<unsigned char>(typed[start]) & 0xc0) == 0x80)
        --start;
    if (!delegate || delegate->textDeleted(this, typed.substr(start)))
        setString(typed.substr(0, start));
    cursorTime = 0;
}

// While the player types, the end of the text is what they need to see.
void TextField::updateContent()
{
    Label::updateContent();
    if (!hasKeyboard() || typed.empty())
        return;
    const Size box = getContentSize();
    // In a box 100 wide with end.x at 130 the text moves by 100 - 1 - 130 = -31, which leaves room
    // for the cursor; an end.y of -20 lifts it by 20. A text that fits stays.
    const Vec2 hidden{std::min(box.width - cursorWidth - end.x, 0.0f), std::max(-end.y, 0.0f)};
    for (Quad& quad : getQuads())
        moveQuad(quad, hidden);
    end += hidden;
}

void TextField::update(float seconds)
{
    Label::update(seconds);
    cursorTime = std::fmod(cursorTime + seconds, 2 * blinkSeconds);
}

void TextField::draw(Canvas& canvas)
{
    if (delegate && !delegate->fieldDrawn(this))
        return;
    canvas.pushClip({{0, 0}, getContentSize()});
    Label::draw(canvas);
    if (cursorShown && hasKeyboard() && cursorTime < blinkSeconds)
        drawCursor(canvas);
    canvas.popClip();
}

void TextField::drawCursor(Canvas& canvas)
{
    // With nothing typed, end is that of the placeholder, so the cursor stands at the start.
    const Vec2 corner = typed.empty() ? start : end;
    const float height = getLineHeight();
    const ColorF color(textColor);
    const Quad quad{{corner, color, {0, 1}},
                    {corner + Vec2{cursorWidth, 0}, color, {1, 1}},
                    {corner + Vec2{0, height}, color, {0, 0}},
                    {corner + Vec2{cursorWidth, height}, color, {1, 0}}};
    canvas.addQuad(quad, {});
}

}
