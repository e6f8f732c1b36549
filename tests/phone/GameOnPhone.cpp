/*
 * Drives the game like a player who looks, waits and touches, in steps of a tenth of a second or
 * less. `step` joins the clocks: it collects fractions, passes whole seconds, lets the services
 * answer and then runs a frame. `watch` and `watchUntil` repeat it; taps and swipes send their
 * touches through `turn` and then watch what comes of them. `reach` and `passPopUps` clear the
 * screen between such steps until the wanted state is there. The rest swaps the memories of phones
 * and prepares the daily wheel.
 */
#include "tests/phone/GameOnPhone.h"

#include "base/Files.h"
#include "game/Screens.h"
#include "shell/PopUpManager.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/wheels/ZDDailySpinScene.h"
#include "stage/Events.h"
#include "ui/Nodes.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

constexpr float moment = 0.1f;
constexpr int momentsInAMinute = 600;

}

void GameOnPhone::tellAge()
{
    userDefaults_SetValueForKey("BirthYearAnswer", 1980);
    userDefaults_Synchronize();
}

// Those to the run that has ended, also when they are still on their way through the network.
void GameOnPhone::forgetAnswers()
{
    // Waiting comes first, so that work posted by an answer that arrives now is dropped with the
    // rest.
    stage::http().awaitAnswers();
    stage::dropPostedWork();
}

void GameOnPhone::killAndTakePhone(const std::string& name)
{
    endApp();
    const std::string memory = getUserDefaultsFilename();
    memories[phoneName] = readFile(memory);
    takePhone(name);
    passTime(passed);
    forgetAnswers();
    // Without this, a phone taken for the first time would begin with the memory of the one
    // before.
    std::filesystem::remove(memory);
    if (memories.contains(name))
        writeFile(memory, memories[name]);
    else
        tellAge();
}

std::int64_t GameOnPhone::shownCoins()
{
    std::string shown = "-1";
    applyToHierarchy(stage::scenes().getRunning(), [&shown](stage::Node* node) {
        if (const auto* bar = dynamic_cast<ZDTopBar*>(node))
            shown = bar->coinsLabel()->string();
    });
    // `stoll` stops at a comma: "1,777" would be read as 1.
    std::erase(shown, ',');
    return std::stoll(shown);
}

void GameOnPhone::step(float seconds)
{
    partOfSecond += seconds;
    // Ten steps of 0.1 make about one second, and the remainder is kept. One call passes at most
    // one second, so a step must not be longer than that.
    if (partOfSecond >= 1) {
        partOfSecond -= 1;
        pass(1);
    }
    letAnswer();
    frame(seconds);
}

bool GameOnPhone::watchUntil(const std::function<bool()>& happened)
{
    for (int i = 0; i < momentsInAMinute; ++i) {
        if (happened())
            return true;
        step(moment);
    }
    return false;
}

void GameOnPhone::watch(float seconds)
{
    for (; seconds > 0; seconds -= moment)
        step(moment);
}

void GameOnPhone::tap(const stage::Node* node)
{
    ASSERT_TRUE(node) << "there is nothing to tap";
    tap(boxOnScreen(node).center());
}

void GameOnPhone::tap(stage::Vec2 point)
{
    turn([point] { tapAt(point); });
    watch(2 * moment);
    settleAll();
}

void GameOnPhone::swipe(stage::Vec2 from, stage::Vec2 to)
{
    constexpr int steps = 10;
    turn([from] { stage::events().beginTouch(0, from); });
    for (int done = 1; done <= steps; ++done) {
        step(moment / 2);
        const stage::Vec2 finger = from + (to - from) * (static_cast<float>(done) / steps);
        turn([finger] { stage::events().moveTouch(0, finger); });
    }
    turn([to] { stage::events().endTouch(0, to); });
    watch(1);
}

void GameOnPhone::passPopUp()
{
    // The wheel is a scene and no dialog to close: it is spun first, and a later call collects
    // once that button is enabled.
    if (auto* daily = dynamic_cast<ZDDailySpinScene*>(stage::scenes().getRunning()))
        tap(daily->collectButton()->isEnabled() ? daily->collectButton() : daily->spinButton());
    else if (!openDialog("ZDConnectionDialog"))
        turn(Dialog::closeOpenDialogs);
}

Dialog* GameOnPhone::reach(const std::string& name)
{
    watchUntil([&] {
        if (!openDialog(name))
            passPopUp();
        return openDialog(name) != nullptr;
    });
    return openDialog(name);
}

void GameOnPhone::passPopUps()
{
    EXPECT_TRUE(watchUntil([this] {
        passPopUp();
        const PopUpManager& popUps = PopUpManager::getInstance();
        return !popUps.isCollecting() && !popUps.isRunning() && Dialog::openDialogs() == 0;
    }));
}

void GameOnPhone::tuneWheel()
{
    // `wheelPrize` has to follow these numbers: 500 + 100 + 9 = 609.
    stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                            {{"DailySpinPrizes", "9,9,9,9,9,9,9,9,9,9,9,9"},
                             {"DailySpinCredits", 500},
                             {"DailySpinExtraPerDay", 100}});
}

void GameOnPhone::openWheel()
{
    turn([] { stage::scenes().push(screens::makeDailySpin()); });
    frame(moment);
}

ZDDailySpinScene* GameOnPhone::wheel()
{
    return dynamic_cast<ZDDailySpinScene*>(stage::scenes().getRunning());
}

int GameOnPhone::secondsToNextNoon() const
{
    // Counted from midnight: at 9:00 it is 36 - 9 = 27 hours, so even in the morning it is the
    // noon of the following day.
    constexpr double dayAndHalf = 36 * 3600;
    return static_cast<int>(removeTimeInfo(now) + dayAndHalf - now);
}
