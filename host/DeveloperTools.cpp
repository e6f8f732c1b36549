/*
 * Starts the game's built-in tests, cheats and overlay from outside, and watches what comes of
 * them. Two stage events and the result observer of ATManager feed the counters and the list of
 * plays; a test's result line and the cheat panel draw on these. Direct calls answer with
 * exceptions, while the function keys go through pressFunctionKey(), which logs them. startTest()
 * clears the counters before the test runs, so they tell of the test started last. The destructor
 * undoes what the constructor hooked up.
 */
#include "host/DeveloperTools.h"

#include "base/Log.h"
#include "base/Strings.h"
#include "devtools/autotests/ZDATPlayGames.h"
#include "devtools/cheats/ZDCheatsDialog.h"
#include "devtools/runner/ATManager.h"
#include "game/ZumoraGame.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/Events.h"
#include "stage/nodes/DrawNode.h"

#include <algorithm>
#include <cstdio>
#include <stdexcept>

namespace {

constexpr std::size_t longestHistory = 50;
constexpr int overlayZ = 30;
// F5 starts the first test in the list, F9 the fifth.
constexpr int firstTestKey = 5;
constexpr int mostTries = 1000; // for a cheat

void say(const std::string& line) { std::puts(line.c_str()); }

ZDMainScene& machine()
{
    // The cast gives null both for another kind of scene and for no scene at all, so one check
    // covers the two.
    auto* const scene = dynamic_cast<ZDMainScene*>(stage::scenes().getRunning());
    if (!scene)
        throw std::runtime_error("No machine is on the screen");
    return *scene;
}

ZDReelsNode& restingReels()
{
    ZDReelsNode& reels = *machine().reelsNode();
    // A play under way and an open dialog both count as busy.
    if (reels.isBusy() || Dialog::openDialogs() > 0)
        throw std::runtime_error("The machine is busy");
    return reels;
}

std::vector<ZDReelsNode::Cheat> cheatsOf(ZDReelsNode& reels)
{
    // Custom cheats come first, so if a paytable cheat has the same name, the custom one is found.
    std::vector<ZDReelsNode::Cheat> cheats = reels.customCheats();
    std::ranges::move(reels.paytableCheats(), std::back_inserter(cheats));
    return cheats;
}

template<class Entries>
std::vector<std::string> namesOf(const Entries& entries)
{
    std::vector<std::string> names;
    for (const auto& entry : entries)
        names.push_back(entry.name);
    return names;
}

int placeOf(const std::string& name, const std::vector<std::string>& names, const std::string& kind)
{
    // The first match counts. The place is good only for the list that the names were taken from,
    // in the same order.
    const auto found = std::ranges::find(names, name);
    if (found == names.end())
        throw std::runtime_error("There is no " + kind + " \"" + name
                                 + "\" here, only: " + componentsJoinedByString(names, "; "));
    return static_cast<int>(found - names.begin());
}

}

DeveloperTools::DeveloperTools()
{
    // The event brings a bare pointer and the cast checks nothing, so a sender of SCENE_ENTERED
    // has to pass a CommonScene, and one of PRIZES_SHOWN a ZDReelsNode.
    listeners.emplace_back(stage::events().listen(
        "SCENE_ENTERED", [this](void* scene) { sceneEntered(static_cast<CommonScene*>(scene)); }));
    listeners.emplace_back(stage::events().listen(
        "PRIZES_SHOWN", [this](void* reels) { prizesShown(static_cast<ZDReelsNode*>(reels)); }));
    ATManager::getInstance().resultObserver = [this](const ATResult& result) { testEnded(result); };
}

DeveloperTools::~DeveloperTools()
{
    // The observer goes first, so that stopping the test can't report to an object that is being
    // destroyed. The listeners hold `this` too and have to go as well.
    ATManager::getInstance().resultObserver = nullptr;
    ATManager::getInstance().stopRunningTest();
    for (const auto& listener : listeners)
        stage::events().remove(listener.get());
}

// --- what the game tells

void DeveloperTools::sceneEntered(CommonScene* scene)
{
    ++signs;
    // Any scene is a sign of life, but only a machine adds a title. Being a set, titlesSeen counts
    // a title opened twice once.
    if (const auto* const entered = dynamic_cast<ZDMainScene*>(scene))
        titlesSeen.insert(entered->reelsNode()->gameId());
}

void DeveloperTools::prizesShown(const ZDReelsNode* reels)
{
    ++signs;
    // Reels other than the scene's main ones are a sign of life, but neither count as a play nor
    // enter the history.
    if (reels->mainScene()->reelsNode() != reels)
        return;
    ++playsSeen;
    // At 50 plays the oldest makes room, so the list never grows beyond that.
    if (history.size() == longestHistory)
        history.erase(history.begin());
    history.emplace_back(reels->lastGameRecall());
}

void DeveloperTools::testEnded(const ATResult& result)
{
    // The result's type decides, not its message.
    passed = dynamic_cast<const ATTestPassed*>(&result) != nullptr;
    say(testName + ": " + result.message + " (titles opened: " + std::to_string(titlesSeen.size())
        + ", plays: " + std::to_string(playsSeen) + ")");
}

// --- tests

std::vector<std::string> DeveloperTools::testNames()
{
    return namesOf(ATManager::getInstance().availableTests());
}

void DeveloperTools::startTest(const std::string& name, std::optional<Range> titles)
{
    // Looked up first: an unknown name throws before anything has changed.
    const int index = placeOf(name, testNames(), "test");
    if (titles)
        ZDATPlayGames::setNextGameToOpen(titles->first);
    // Set even without a range, or the end of an earlier range would still hold for this walk.
    ZDATPlayGames::setLastGameToOpen(titles ? titles->last : ZumoraGame::noGame - 1);
    testName = name;
    // Cleared before the test starts, in case it ends within runTestAt() and testEnded() already
    // prints them.
    titlesSeen.clear();
    playsSeen = 0;
    passed = false;
    ATManager::getInstance().runTestAt(index);
}

// --- at a machine

void DeveloperTools::openCheatPanel() const
{
    ZDReelsNode& reels = restingReels();
    const stage::Vec2 cell = reels.getSymbolOffset(0);
    if (auto* const panel
        = stage::create<ZDCheatsDialog>(&reels, ZumoraGame::getInstance().currentGameTitle(),
                                        stage::Size(cell.x, cell.y), history))
        panel->open();
}

std::vector<std::string> DeveloperTools::cheatNames()
{
    return namesOf(cheatsOf(*machine().reelsNode()));
}

void DeveloperTools::runCheat(const std::string& name)
{
    ZDReelsNode& reels = restingReels();
    // Kept in a variable because `cheat` refers into it; the names come from the same list, so the
    // place fits.
    const auto cheats = cheatsOf(reels);
    const ZDReelsNode::Cheat& cheat = cheats[placeOf(name, namesOf(cheats), "cheat")];
    // One that looks for a rare prize may miss it.
    for (int tries = 0; tries < mostTries && !reels.isBusy(); ++tries)
        cheat.action();
    if (!reels.isBusy())
        throw std::runtime_error("The cheat \"" + name + "\" has started no play");
}

void DeveloperTools::toggleDevelopmentState()
{
    const std::string name = "Development state";
    stage::Node* const content = machine().contentNode();
    if (stage::Node* const shown = content->getChildByName(name))
        return shown->removeFromParent();
    ZumoraGame& game = ZumoraGame::getInstance();
    stage::Node* const overlay = game.createDevelopmentStateNode();
    auto* const backing = stage::create<stage::DrawNode>();
    // The box starts as the first label's and grows to hold them all, so the overlay must have at
    // least one child. The backing is added only afterwards, and at -1, behind the labels.
    stage::Rect box = overlay->getChildren().front()->getBoundingBox();
    for (const auto& label : overlay->getChildren())
        box = box.unitedWith(label->getBoundingBox());
    backing->drawSolidBox(box, {stage::Color::black, 208});
    overlay->addChild(backing, -1);
    content->addChild(overlay, overlayZ, name);
    game.checkGameState(game.currentGame, true);
}

// --- the keys

void DeveloperTools::pressFunctionKey(int number)
{
    try {
        // Only runtime_error, the tools' way of saying "not now", is caught here; other exceptions
        // go on to the caller.
        useFunctionKey(number);
    } catch (const std::runtime_error& problem) {
        logLine(problem.what());
    }
}

void DeveloperTools::useFunctionKey(int number)
{
    switch (number) {
    case 1: return openCheatPanel();
    case 2: return toggleDevelopmentState();
    case 3: return chooseNextCheat();
    case 4: return runCheat(chosenCheat);
    default: break;
    }
    // With three tests F5 to F7 start them, and F8 and F9 do nothing.
    if (const auto names = testNames(); number - firstTestKey < std::ssize(names))
        startTest(names[number - firstTestKey]);
}

void DeveloperTools::chooseNextCheat()
{
    const std::vector<std::string> names = cheatNames();
    if (names.empty())
        return;
    // Goes round: with three cheats the places are 0, 1, 2, 0. The choice is kept by name, so at
    // another machine F4 looks for a cheat of that name there.
    chosenCheat = names[cheatsChosen++ % names.size()];
    say("F4 plays " + chosenCheat);
}
