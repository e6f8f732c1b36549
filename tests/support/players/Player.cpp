/*
 * Opens a title, restores a stored state and plays one bet to its end, measuring what it brought.
 * `play` seeds the draws, bets, and then goes frame by frame, crediting wins to plays and tapping
 * offered buttons after a pause. It ends when the machine rests, a watcher stops it or a limit is
 * reached. Sitting down comes first, since it sets the title whose state is read and written
 * later.
 */
#include "tests/support/players/Player.h"

#include "devtools/autotests/OfferedButtons.h"
#include "game/ZDConfig.h"
#include "game/record/State.h"
#include "remote/Defaults.h"
#include "shell/dialogs/Dialog.h"
#include "slot/engine/Game.h"
#include "slot/engine/Seeds.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/Finger.h"
#include "tests/support/players/Ears.h"
#include "ui/Nodes.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

constexpr float longestRound = 3 * 3600;
constexpr int mostSteps = 100'000;

}

void tap(ButtonSprite* button)
{
    // The clickable area is in the parent's coordinates, so the parent has to convert it.
    tapAt(button->getParent()->toWorld(button->getClickableArea().center()));
}

bool Player::sitDown(int id)
{
    title = id;
    Ears::install();
    const std::vector<int> bets = Defaults::getInstance().betSequence();
    Game::sharedGame().setBetSequence(bets);
    // Seven bets give index 3, the fourth of them.
    ZDConfig::getInstance().betIndex = static_cast<int>(bets.size()) / 2;
    return sitDownAt(game->gameClass(id));
}

void Player::comeBackTo(const Round::Start& start)
{
    leave();
    // Set between leaving and sitting down, so that the machine opens on this state.
    game->setGameState(start.stored, title);
    ASSERT_TRUE(sitDown(title));
}

Round::Start Player::startWith(int seed, std::function<void(ZDReelsNode&)> arrange) const
{
    return {seed, reels().getGameState(), std::move(arrange)};
}

bool Player::isAtRest() const
{
    return machine->mayLeave() && !reels().isShowingPrizes() && Dialog::openDialogs() == 0;
}

Round Player::play(const Round::Start& start, const Manner& manner)
{
    seedEveryDraw(start.seed);
    if (start.arrange)
        start.arrange(reels());
    Ears& ears = Ears::install();
    ears.heard.clear();
    State& record = State::getInstance();
    const std::int64_t experience = record.xp;
    const std::int64_t coinsBefore = coins();
    const std::int64_t reportedBefore = game->sessionStatistics().wins;
    const int playsBefore = record.spinsDone;
    std::int64_t counted = record.totalWinnings;

    Round round;
    round.seed = start.seed;
    round.storedBefore = start.stored;
    round.bet = slot().totalBet();
    // Gives the newest play whatever the total has grown by since the last count: from 500 to 530
    // adds 30. The list is kept at one entry or more, so there is a last one even before the first
    // play is counted.
    const auto count = [&] {
        round.playWins.resize(std::max(record.spinsDone - playsBefore, 1));
        round.playWins.back()
            += record.totalWinnings - std::exchange(counted, record.totalWinnings);
    };
    if (manner.begin)
        manner.begin();
    else
        machine->spinClicked();
    count();
    float waited = 0;
    bool spinning = reels().spinning();
    for (; round.steps < mostSteps && static_cast<float>(round.steps) * manner.step < longestRound
         && !round.cameToRest;
         ++round.steps) {
        frame(manner.step);
        count();
        round.cameToRest = (manner.watch && !manner.watch()) || isAtRest();
        // Counted again, because the watcher may have pressed something that won or started a
        // play.
        count();
        // The frame in which the reels stop may be long, and has given him no time yet.
        const bool spun = std::exchange(spinning, reels().spinning());
        // Time runs only while the reels stand still. At 0.1 a step, a press comes after about ten
        // such frames.
        waited = spun || spinning ? 0 : waited + manner.step;
        if (!round.cameToRest && waited >= thinkingTime && pressWhatIsOffered())
            waited = 0;
    }
    pressedLast = nullptr;
    record.xp = experience; // many rounds would bring even him a new level, and its coins
    // If 100 coins have become 120 after a bet of 10, the round has paid 30.
    round.paid = coins() - coinsBefore + round.bet;
    round.reported = game->sessionStatistics().wins - reportedBefore;
    round.sounds = ears.heard;
    round.storedAfter = game->getGameState(title);
    return round;
}

// The first button, or the next one when that has done nothing.
bool Player::pressWhatIsOffered()
{
    const std::vector<ButtonSprite*> buttons = offeredButtons();
    if (buttons.empty())
        return false;
    // As long as the first button stays the same, he goes on through the list: with three offered
    // he presses 0, 1, 2 and then 0 again.
    repeats = buttons.front() == pressedLast.get() ? repeats + 1 : 0;
    pressedLast = buttons.front();
    // Counted before the tap, which may itself open or close a dialog.
    picks += Dialog::openDialogs() == 0;
    tap(buttons[repeats % buttons.size()]);
    return true;
}
