/*
 * Adds a bonus game to the reels, holds the machine and removes the game when it reports its end.
 * linesAreAway outlasts a single game, so in a chain the pay lines are hidden once and return
 * after the last.
 */
#include "titles/common/bonus/RunningBonus.h"

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/features/Features.h"
#include "titles/common/bonus/BonusGame.h"

RunningBonus::RunningBonus(ZDReelsNode& reels, ShownWin shown): Mechanism(reels), shown(shown) {}

RunningBonus::~RunningBonus() = default;

void RunningBonus::start(BonusGame* made, std::function<void()> then)
{
    kept = reels.hold();
    running = made;
    reels.lastPlayedSlot()->outcome().bonus = false;
    reels.features().hideAllTips();
    if (!std::exchange(linesAreAway, true)) {
        reels.showAllPayLines();
        reels.hidePayLinesWithFade(0.1f);
    }
    reels.cancelPaylineAutoShow();
    reels.addChild(made);
    made->begin([this, then = std::move(then)] {
        // `running` is emptied before `then` is called. If it is set again afterwards, `then` has
        // started another game, and the lines stay hidden.
        std::exchange(running, nullptr)->removeFromParent();
        kept.release();
        if (then)
            then();
        if (running)
            return;
        linesAreAway = false;
        reels.showPayLinesWithFade(0.5f);
    });
}

std::optional<std::int64_t> RunningBonus::visualWonCredits() const
{
    if (!running)
        return {};
    return cappedSum<std::int64_t>(
        running->wonCredits(), shown == withPlaysWin ? reels.lastPlayedSlot()->wonCredits() : 0);
}
