#pragma once

#include "game/coins/OwedCoins.h"

#include <cstdint>
#include <vector>

class MatchedPrizeTable;
class Slot;

// The coins of a machine's plays. The bet goes with the play; its win comes, and is counted in the
// player's record, when it is settled; tournament and statistics hear of it when it is shown.
class PlayAccount {
public:
    // Takes the bet or a free spin and stops the reels; no prize is looked for yet.
    void draw(Slot& slot);
    bool isSettled() const { return settled; }
    // What a player gets whose game is killed before the settlement.
    void promise(std::int64_t coins);
    bool hasPromised() const { return promised.isDue(); }
    // Runs the prizes' actions and credits their coins.
    void settle(Slot& slot, MatchedPrizeTable& prizes);
    void reportWin(); // once for a play
    // Credited, but the player shall see first how it comes about.
    std::int64_t unseenWin() const { return reported ? 0 : won; }

    // Coins beside the slot's own prizes; see `ZDReelsNode::oweWin`.
    void owe(OwedCoins& owed, std::int64_t more);
    // The machine is closed before its shows have ended.
    void payWhatIsOwed();

private:
    bool settled = true;
    bool reported = true;
    std::int64_t won = 0;
    OwedCoins promised;
    std::vector<OwedCoins> notes;
};

// The coins that these prizes pay at the slot's bet.
std::int64_t creditsOf(MatchedPrizeTable& prizes, const Slot& slot);
