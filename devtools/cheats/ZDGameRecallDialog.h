#pragma once

#include "base/Value.h"
#include "shell/dialogs/ZDDialog.h"

class ZDReelsNode;

// Shows a developer the plays of the machine on the screen, oldest first: what stopped, what it
// won and why. The list is dragged and flicked; only "[X]" closes it.
class ZDGameRecallDialog: public ZDDialog {
public:
    // The records are those of `ZDReelsNode::lastGameRecall`; other titles' are left out.
    bool init(ZDReelsNode* reelsNode, const ValueList& records);
    using ZDDialog::init;
    stage::ColorF backgroundColor() const override { return {stage::Color::black, 192}; }
    const char* dialogName() const override { return "ZDGameRecallDialog"; }
    bool onTouchBegan(stage::Touch* touch) override;

    // 0 shows the first play; the list never moves beyond its ends.
    void scrollToY(float y);
    void scrollY(float dy); // downwards

protected:
    void initDialogBounds() override;

private:
    // Answers the height that the row takes.
    float addRow(const ValueMap& record, int number, stage::Vec2 place);
    void addSymbols(stage::Node* row, const std::string& symbols) const;
    void onTouchMoved(stage::Touch* touch);
    void onTouchEnded();

    ZDReelsNode* reels = nullptr;
    stage::Vec2 cell; // the steps between the small symbols
    stage::Node* list = nullptr; // a descendant
    float maximumScroll = 0;
    float listYAtTouch = 0;
    float lastDelta = 0;
};
