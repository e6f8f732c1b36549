#pragma once

#include "ui/buttons/ButtonSprite.h"
#include "ui/text/TextLine.h"

#include <functional>

// A button with lines of text over its picture: smaller while it is pressed, in another colour
// while it is disabled.
class TTFButtonSprite: public ButtonSprite {
public:
    using Lines = std::vector<TextLine>;

    bool init(const std::string& pattern, AtlasTextureReader* reader, stage::SpriteBatch* batch,
              const Lines& lines, stage::Color textColor, stage::Color disabledTextColor);

    void setLines(const Lines& lines);
    // The same text for every line, as it is.
    void setLine(const std::string& text);
    // For the lines that are set next. Without a second colour disabled text is the first, dimmed.
    void setLinesColor(stage::Color textColor, stage::Color disabledTextColor);
    void setLinesColor(stage::Color textColor);
    void outlineText();
    // Squeezes texts that are wider or higher than this part of the button; 0 sets no limit.
    void shrinkTextToFit(float widthFraction, float heightFraction);

private:
    // Each label with what lies below it, in all states.
    void forEachNode(const std::function<void(stage::Node*)>& change) const;

    std::array<stage::Node*, 3> labels{}; // for each state, children of the button
    stage::Color textColor = stage::Color::black;
    stage::Color disabledTextColor = stage::Color::black;
};
