#pragma once

#include "slot/machine/course/Hold.h"
#include "slot/machine/course/Mechanism.h"
#include "stage/Counted.h"

class BonusGame;

// Runs a title's `BonusGame`: the machine is held until the game has left, and the win label shows
// the game's win.
//
//     RunningBonus bonus{*this};
//     BonusLine line{*this, {}, [this](const auto& cells) {
//                        bonus.start(stage::create<ZDSomeBonus>(*this, cells));
//                    }};
class RunningBonus: public Mechanism {
public:
    enum ShownWin { alone, withPlaysWin };

    explicit RunningBonus(ZDReelsNode& reels, ShownWin shown = alone);
    ~RunningBonus() override;

    // Takes the outcome's bonus flag back. `then` runs when the game has left, and may start
    // another one.
    void start(BonusGame* made, std::function<void()> then = {});
    BonusGame* game() const { return running.get(); } // null unless one runs

    std::optional<std::int64_t> visualWonCredits() const override;

private:
    ShownWin shown;
    stage::Ref<BonusGame> running;
    Hold kept;
    bool linesAreAway = false; // the pay lines, also between two games
};
