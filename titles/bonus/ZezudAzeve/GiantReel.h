#pragma once

#include "slot/machine/ZDReelsNode.h"

// The bonus slot as one giant reel over its owner's three. It is drawn once and stays hidden
// between bonuses; the owner holds the machine while it shows.
class ZDZezudAzeveBonus: public ZDReelsNode {
public:
    static constexpr std::uint8_t MonkeySymbol = 1; // in the middle at the start

    using ZDReelsNode::init;
    bool init(ZDReelsNode* owner, Slot* bonusSlot);
    void drawWithTournament() override;

    // It shows, spins once, celebrates a win, hides and calls back.
    void start(std::function<void()> ended);

private:
    std::vector<int> spinSounds() override { return {sound("gh_symbol_reelspins.caf")}; }
    void initializeSlot() override { borrowSlot(*owner, borrowed); }
    void mkReelsArea() override;
    void mkReelsBorders() override;
    using ZDReelsNode::createSymbols;
    void createSymbols() override;
    SymbolNode* createSymbolNode(int reel, int row) override;
    void createBonusItems();

    void stopShowingPrizes() override;
    stage::FiniteTimeAction* getMatchedActionForOneLine(const MatchedPaylines::MP& line) override;
    float getUpdateWinDelay() override { return 2; }
    void showBigWinDialog(long long, float) override {}
    void showPrizesFinished() override;
    void end();

    ZDReelsNode* owner = nullptr;
    Slot* borrowed = nullptr;
    std::function<void()> ended;
    // Children.
    stage::Node* frame = nullptr;
    stage::Node* leftSign = nullptr;
    stage::Node* rightSign = nullptr;
};
