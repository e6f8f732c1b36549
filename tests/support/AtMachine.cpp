/*
 * Plays a slot machine for the tests: it installs a title, shows its scene, and reads the displays
 * as a player would see them. Waiting moves the stage's clock in fixed steps and closes big wins
 * on the way, so a test only names the condition it wants. To get a known result, a test looks for
 * stops on a copy of the slot and then forces them on the real one. Everything after sitDownAt
 * needs the machine that it leaves behind.
 */
#include "tests/support/AtMachine.h"

#include "game/record/State.h"
#include "slot/catalogue/Titles.h"
#include "slot/dialogs/celebrations/ZDBigWinDialog.h"
#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "tests/support/Finger.h"
#include "tests/support/InstalledTitles.h"

#include <algorithm>
#include <limits>

namespace {

constexpr float step = 0.05f;
// 1200 steps of 0.05 seconds make 60 seconds of stage time.
constexpr int stepsInAMinute = 1200;

std::string digits(std::string text)
{
    // Both "1 000" and "1,000" become "1000", so tests can compare plain digits.
    std::erase_if(text, [](char letter) { return letter == ' ' || letter == ','; });
    return text;
}

std::string shownIn(const ZDMainScene& scene, const std::string& window)
{
    // The window also holds other children; the first numeric label counts, and a window without
    // one gives an empty string.
    for (const auto& node : scene.bottomBar()->getChildByName(window)->getChildren())
        if (const auto* label = dynamic_cast<const NumericDigitalLabel*>(node.get()))
            return digits(label->string());
    return {};
}

}

AtMachine::AtMachine()
{
    use(phone);
    stage::view().setContentScaleFactor(2);
    // A quarter of the largest value leaves room to add more experience without overflow.
    State::getInstance().xp = std::numeric_limits<std::int64_t>::max() / 4;
    Game::sharedGame().setBetSequence({1, 2, 5, 10});
    game->addCredits(1'000'000'000, "Testing", false);
}

void AtMachine::TearDown()
{
    // The scene is let go before the base class tears down what is beneath it.
    machine = nullptr;
    InGame::TearDown();
}

bool AtMachine::sitDownAt(const std::string& reelsClass)
{
    int id = 0;
    // If no id below titleCount has the class, id ends at titleCount and is played as it is.
    while (id < titleCount && game->gameClass(id) != reelsClass) // it knows a guest too
        ++id;
    installTitle(id);
    game->currentGame = id;
    machine = stage::create<ZDMainScene>(id);
    if (!machine)
        return false;
    stage::scenes().replace(machine.get());
    frame();
    frame();
    return true;
}

void AtMachine::leave()
{
    stage::scenes().replace(stage::create<stage::Scene>());
    frame();
    frame();
}

ZDReelsNode& AtMachine::reels() const { return *machine->reelsNode(); }
Slot& AtMachine::slot() const { return *reels().getSlot(); }
std::int64_t AtMachine::coins() { return Game::sharedGame().credits(); }

std::string AtMachine::shownWin() const { return shownIn(*machine, "Win window"); }
std::string AtMachine::shownBet() const { return shownIn(*machine, "Total bet window"); }

std::string AtMachine::shownCoins() const
{
    return digits(machine->topBar()->coinsLabel()->string());
}

bool AtMachine::isIdle() const
{
    // An enabled button alone is not enough: the reels must stand still, the scene must allow
    // leaving, and no big win may be open.
    return machine->isSpinButtonEnabled() && machine->mayLeave() && !reels().spinning()
        && !openDialog("ZDBigWinDialog");
}

void AtMachine::acceptBigWin()
{
    auto* bigWin = static_cast<ZDBigWinDialog*>(openDialog("ZDBigWinDialog"));
    if (bigWin && bigWin->canClose())
        bigWin->close();
}

bool AtMachine::waitUntil(const std::function<bool()>& condition)
{
    for (int i = 0; i < stepsInAMinute; ++i) {
        // The condition is asked before each step, so one that already holds costs no time; the
        // last step gets its own check after the loop.
        if (condition())
            return true;
        acceptBigWin();
        frame(step);
    }
    return condition();
}

std::vector<int> AtMachine::stopsThatWin(std::int64_t atLeast) const
{
    // The trial spins turn a copy, so the player's own reels stay where they are.
    const auto copy = slot().clone();
    const auto worth = [&copy] {
        std::int64_t sum = 0;
        for (const MatchedPrize* prize : copy->matchPrizes()->prizes())
            sum += prize->action->value(*copy) * prize->multiplier;
        return sum;
    };
    // Spins at random until one suits: for 0 the prizes must add up to exactly nothing, for 50 a
    // spin worth 50 or 120 will do. The sum has to be one that this slot can pay, as nothing else
    // ends the loop.
    do
        copy->spin();
    while (atLeast == 0 ? worth() != 0 : worth() < atLeast);
    std::vector<int> stops;
    for (const Reel& reel : copy->reels())
        stops.push_back(reel.position());
    return stops;
}

void AtMachine::forceStops(const std::vector<int>& stops) const { slot().forceReelPosition(stops); }
