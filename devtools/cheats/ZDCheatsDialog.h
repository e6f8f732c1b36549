#pragma once

#include "base/Value.h"
#include "shell/dialogs/ZDDialog.h"
#include "slot/engine/MutateSymbolsRule.h"

#include <cstdint>
#include <vector>

class ButtonSprite;
class Reel;
class ScrollableSymbolsPanel;
class ZDReelsNode;
class ZDSymbolSprite;

namespace stage {
class Label;
}

// Lets a developer choose where a machine stops next. Its reels lie over the machine's as strips
// to be dragged; a tap on a symbol of the bar below brings that to the middle of every reel, and
// one in the rows above it decides what a placeholder turns into. "[X]" and a tap beside the reels
// hand the choice to the machine.
class ZDCheatsDialog: public ZDDialog {
public:
    // The cell's height is the step at which strips come to rest; the history is a list of
    // `ZDReelsNode::lastGameRecall`. False while the machine is busy.
    bool init(ZDReelsNode* reelsNode, const std::string& title, stage::Size cellSize,
              ValueList history);
    using ZDDialog::init;
    stage::ColorF backgroundColor() const override { return {stage::Color::black, 160}; }
    const char* dialogName() const override { return "ZDCheatsDialog"; }
    bool onTouchBegan(stage::Touch* touch) override;

    // The stops that the strips show.
    std::vector<int> getNewReelPositions() const;
    void applyCheat();
    void applyAndClose();
    void showGameRecall(); // closes without applying

    // Onto the middle row of a reel, or of `ZDReelsNode::everyReel`.
    void forceSymbol(std::uint8_t symbol, int reel);
    void forceSymbolBtn(ButtonSprite* button); // whose tag is the symbol
    // Upwards. A cell that leaves the strip comes back at its other end, with the next stop.
    void addOffset(float dy, int reel, int cell);
    void scrollReel(int cells, int reel);
    // How far a strip goes on when a finger lets go whose last move was so long.
    float fixOffsetForReelAt(int reel, float delta) const;
    stage::Rect getReelArea(int reel) const;
    // A placeholder has its own name, whatever it has turned into.
    std::string symbolNameAt(int reel, int stop) const;

    // Another one of the machine's at each call; 255 when it has none.
    std::uint8_t wildSymbol();
    std::uint8_t scatterSymbol();
    std::uint8_t bonusSymbol() const;

protected:
    void initDialogBounds() override;

private:
    // The tag of a cell's picture is the stop that it shows.
    struct StripCell {
        ZDSymbolSprite* picture = nullptr;
        stage::Label* stop = nullptr;
        stage::Label* name = nullptr;
    };
    using Strip = std::vector<StripCell>;

    void addStrip(int reel, int top);
    ScrollableSymbolsPanel* addRow(float y);
    ButtonSprite* makeSymbolButton(std::uint8_t symbol, float x, float scale) const;
    void addSymbolBar();
    void addMutationRow(const MutateSymbolsRule& rule, int row);
    void mutate(const MutateSymbolsRule::Mutations& option, std::uint8_t shown);

    void onTouchMoved(stage::Touch* touch);
    void onTouchEnded();
    void stopStrip(int reel);
    void moveStrip(int reel, float dy);
    void glideStrip(int reel, float dy, float seconds);
    const Reel& slotReel(int reel) const;
    std::uint8_t nextOf(const std::vector<std::uint8_t>& symbols);

    ZDReelsNode* reels = nullptr;
    stage::Size cellSize;
    ValueList history;
    stage::Vec2 start; // of the first reel's top symbol
    stage::Vec2 offset; // to the next reel, and up to the row before
    int rows = 0;

    stage::Node* container = nullptr; // a child that lies as the machine's symbols do
    std::vector<Strip> strips;
    MutateSymbolsRule::Mutations mutationChoice;
    int draggedReel = -1;
    float lastTouchY = 0;
    float lastDelta = 0;
    std::size_t pickIndex = 0;
};
