#pragma once

#include "base/Formats.h"
#include "stage/text/Label.h"
#include "ui/numbers/LabelUpdateStrategy.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>

// A label that shows a number which changes: coins, wins, pots. It asks its selector for the value
// and squeezes itself to a greatest width. With a strategy the number rolls to a new value instead
// of jumping; that goes on when the label's actions are stopped, and ends by itself or by `stop`.
class NumericLabelSprite: public stage::Label {
public:
    using Selector = std::function<std::int64_t()>;

    // Without a strategy every value shows at once.
    bool init(std::unique_ptr<LabelUpdateStrategy> strategy = nullptr);

    // Both end with an `update`, so a strategy may begin to roll; the selector comes first.
    void setSelector(Selector selector);
    void setFormatter(Formatter formatter);
    // Makes the formatter for the time of a roll.
    void setRampFormatterFactory(RampFormatterFactory factory);

    // Asks the selector and shows its value, through the strategy if there is one.
    void update(float delay, float duration);
    using stage::Label::update;
    void stop();
    // Shows a value now, whatever the selector says.
    void setValue(std::int64_t value);
    // Asks the selector and shows nothing.
    std::int64_t value();
    std::int64_t lastValue() const { return shownValue; }

    // Of a strategy: a roll begins, a roll has ended.
    void startRamp(std::int64_t from, std::int64_t to);
    void endRamp() { ramping = false; }

    void setMaxWidth(int points);
    void checkMaxWidth();

    bool setCharMap(const std::string& file, int cellWidth, int cellHeight, int first) override;
    bool setCharMap(stage::Texture* texture, int cellWidth, int cellHeight, int first) override;

    // Draws all other characters closer to one, or to every one of a kind.
    void shrink(int index, float amount);
    void shrinkAllOccurrences(char character, float amount);

    std::unique_ptr<LabelUpdateStrategy> strategy;
    int maxWidth = 0; // points; 0: no limit
    bool hideZero = false;
    int letterSpacing = 0; // more points between characters
    std::map<char, int> tightenedChars; // points by which the text moves closer to a character
    int charWidth = 0; // of a character map, points
    int charHeight = 0;

protected:
    void updateContent() override;

private:
    void setCell(int width, int height);

    Selector selector;
    Formatter formatter;
    RampFormatterFactory rampFormatterFactory;
    Formatter rampFormatter;
    bool ramping = false;
    std::int64_t shownValue = 0;
};
