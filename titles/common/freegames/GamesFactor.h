#pragma once

#include "slot/machine/course/Mechanism.h"
#include "titles/common/prizes/PrizeChanges.h"

#include <string>

class ZDReelsNodeWithBonus;

// The multiplier of free games. It takes the place of the wilds' own.
//
//     GamesFactor factor{*this, {.grows = GamesFactor::everyGame, .message = "SOME_X_OF_Y",
//                                .lastMessage = "SOME_LAST"}};
//     std::string getFSMessage() const override { return factor.message(); }
class GamesFactor: public Mechanism {
public:
    enum Growth { never, everyGame, afterGameWithPrize };
    struct Design {
        Growth grows = never; // by 1
        PrizeChoice prizes{}; // such as `isCreditPrize`; else all, and so further games too
        // Keys: for the game's number, the number of games and the factor; for the factor alone.
        std::string message{};
        std::string lastMessage{};
    };

    GamesFactor(ZDReelsNodeWithBonus& title, Design design);

    // What the game that runs, or the last one, pays with; before the first, what that one will.
    int value() const { return first + steps; }
    // In place of 1, for the games that are about to start and later ones.
    void startWith(int factor) { first = factor; }
    std::string message() const;

    void willPlay() override;
    void adjustPrizes(MatchedPrizeTable& prizes) const override;
    void playSettled() override;

private:
    ZDReelsNodeWithBonus& title;
    Design design;
    int first = 1;
    int steps = 0;
    bool growsNext = false;
};
