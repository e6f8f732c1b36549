/*
 * Shows a number by asking the selector, formatting the answer and passing the text to Label.
 * Without a strategy, update does this at once; with one, the strategy decides when to call
 * setValue, and brackets a roll with startRamp and endRamp so that the roll's own formatter
 * applies in between. When the label lays out its content, spacing and tightening move the
 * character quads, and the squeeze to the greatest width comes last.
 */
#include "ui/numbers/NumericLabelSprite.h"

#include "stage/device/View.h"
#include "stage/text/GlyphQuad.h"
#include "ui/text/LabelText.h"

bool NumericLabelSprite::init(std::unique_ptr<LabelUpdateStrategy> strategy)
{
    this->strategy = std::move(strategy);
    return Label::init();
}

void NumericLabelSprite::setSelector(Selector selector)
{
    this->selector = std::move(selector);
    update(0, 0);
}

void NumericLabelSprite::setFormatter(Formatter formatter)
{
    this->formatter = std::move(formatter);
    update(0, 0);
}

void NumericLabelSprite::setRampFormatterFactory(RampFormatterFactory factory)
{
    rampFormatterFactory = std::move(factory);
}

void NumericLabelSprite::update(float delay, float duration)
{
    // A label filled by setValue alone keeps its text here, so a new formatter shows only with the
    // next setValue.
    if (!selector)
        return;
    if (strategy)
        strategy->update(this, delay, duration);
    else
        setValue(value());
}

void NumericLabelSprite::stop()
{
    if (strategy)
        strategy->stop(this);
}

std::int64_t NumericLabelSprite::value()
{
    // Stores the answer although nothing is drawn. Whoever needs the old number must read
    // lastValue before calling this.
    if (selector)
        shownValue = selector();
    return shownValue;
}

void NumericLabelSprite::setValue(std::int64_t value)
{
    shownValue = value;
    // Comes before both formatters, so a roll that passes through 0 shows nothing at that step
    // either.
    if (value == 0 && hideZero)
        setString("");
    else if (ramping && rampFormatter)
        setString(rampFormatter(value));
    else
        setString(formatter ? formatter(value) : std::to_string(value));
    if (maxWidth > 0)
        refresh(); // whoever reads the scale next finds the squeeze in it
}

void NumericLabelSprite::startRamp(std::int64_t from, std::int64_t to)
{
    // Without a factory `ramping` stays false, and the ordinary formatter serves the roll too.
    if (!rampFormatterFactory)
        return;
    rampFormatter = rampFormatterFactory(from, to);
    ramping = true;
}

// Only stores the limit; it takes effect when the content is next updated or checkMaxWidth is
// called.
void NumericLabelSprite::setMaxWidth(int points) { maxWidth = points; }

void NumericLabelSprite::checkMaxWidth()
{
    if (maxWidth < 1)
        return;
    refresh(); // or it would squeeze the box that is being measured
    squeezeToWidth(this, maxWidth);
}

bool NumericLabelSprite::setCharMap(const std::string& file, int cellWidth, int cellHeight,
                                    int first)
{
    setCell(cellWidth, cellHeight);
    return Label::setCharMap(file, cellWidth, cellHeight, first);
}

bool NumericLabelSprite::setCharMap(stage::Texture* texture, int cellWidth, int cellHeight,
                                    int first)
{
    setCell(cellWidth, cellHeight);
    return Label::setCharMap(texture, cellWidth, cellHeight, first);
}

void NumericLabelSprite::setCell(int width, int height)
{
    const float factor = stage::view().getContentScaleFactor();
    // Cells are given in pixels: 32 at a factor of 2 is 16 points. Fractions are cut off, so 33
    // gives 16 as well.
    charWidth = static_cast<int>(static_cast<float>(width) / factor);
    charHeight = static_cast<int>(static_cast<float>(height) / factor);
}

void NumericLabelSprite::shrink(int index, float amount)
{
    closeInOn(getQuads(), static_cast<std::size_t>(index), amount);
}

void NumericLabelSprite::shrinkAllOccurrences(char character, float amount)
{
    closeInOnEvery(getQuads(), getString(), character, amount);
}

void NumericLabelSprite::updateContent()
{
    // The base goes first, since the steps below move the quads that it has laid out.
    Label::updateContent();
    if (letterSpacing != 0 || !tightenedChars.empty()) {
        std::vector<stage::Quad>& quads = getQuads();
        const float spacing = static_cast<float>(letterSpacing);
        // Each character moves by the gaps before it: with a spacing of 2 the third one moves by
        // 4, and the width of three characters grows by 4.
        for (std::size_t i = 0; i < quads.size(); ++i)
            moveQuad(quads[i], {static_cast<float>(i) * spacing, 0});
        for (const auto& [character, amount] : tightenedChars)
            shrinkAllOccurrences(character, static_cast<float>(amount));
        // The size is unsigned, so without this check an empty text would wrap around to a huge
        // width.
        if (!quads.empty())
            contentSize.width += static_cast<float>(quads.size() - 1) * spacing;
    }
    // Last, so that the width it measures includes the added spacing.
    checkMaxWidth();
}
