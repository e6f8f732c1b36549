#pragma once

#include "ui/numbers/NumericLabelSprite.h"

#include <cstdint>
#include <string>

// A segment display: a value over a dim row of eights, in one bitmap font.
class DigitalLabel: public stage::Node {
public:
    virtual stage::Label* getTextNode() const = 0;
    virtual void update() {} // to the newest value
    using Node::update;

    // Of the text on this node, or of the node itself. Scales are those of a tablet.
    void setPosition(stage::Vec2 position, stage::Vec2 anchor, float scale);
    void setPosition(stage::Vec2 position) override { Node::setPosition(position); }
    using Node::setPosition;
    void setScale(float scale) override;
    using Node::setScale;
    float getScale() const override;
    void setAnchorPoint(stage::Vec2 anchor) override;
    stage::Vec2 getAnchorPoint() const override;
    void setColor(stage::Color color) override;

    const std::string& string() const { return getTextNode()->getString(); }
    void setString(const std::string& text) { getTextNode()->setString(text); }
    // Of the display, whatever it shows.
    int width() const;
    int height() const;
    // Off leaves the eights alone.
    void turnOn(bool on) { getTextNode()->setVisible(on); }

protected:
    bool initDisplay(const std::string& font, const std::string& eights);

    stage::Label* background = nullptr; // a child
};

// Shows a number that it asks a selector for, and rolls to a new one. One with more digits than the
// display stands there without the eights.
class NumericDigitalLabel: public DigitalLabel {
public:
    using Node::init;
    bool init(const std::string& font, int digits, const Formatter& formatter,
              NumericLabelSprite::Selector selector);

    // At once, whatever the selector says.
    void setValue(std::int64_t value);
    void update() override { text->update(0, 0); }
    using DigitalLabel::update;
    void updateWithDuration(float seconds) { text->update(0, seconds); }
    void stop() { text->stop(); }
    void setUpdateWithRamp(bool rolls);
    // How it gets to a new value; null: at once.
    LabelUpdateStrategy* getStrategy() const { return text->strategy.get(); }
    void setStrategy(std::unique_ptr<LabelUpdateStrategy> way) { text->strategy = std::move(way); }
    NumericLabelSprite* getTextNode() const override { return text; }

private:
    NumericLabelSprite* text = nullptr; // a child
};

class StringDigitalLabel: public DigitalLabel {
public:
    using Node::init;
    bool init(const std::string& font, int count, const std::string& text);

    const std::string& value() const { return string(); }
    // Without the characters that the font lacks.
    void setValue(const std::string& value);
    stage::Label* getTextNode() const override { return text; }

private:
    stage::Label* text = nullptr; // a child
};
