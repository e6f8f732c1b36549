/*
 * Runs a launched game through a script, frame by frame. play takes the steps that are due and
 * hands them to the helpers, which change the game inside stage.runTurn and let time go by through
 * runFrame. Two times are kept: play's own counts the frames of its loop, while gameSeconds also
 * counts those that the helpers run, so waiting for a title or a test never makes later steps come
 * due. A helper that fails throws, and that ends the script.
 */
#include "host/ScriptPlayer.h"

#include "base/Dates.h"
#include "base/Log.h"
#include "devtools/runner/ATManager.h"
#include "game/ZumoraDovelGame.h"
#include "host/java/JavaSide.h"
#include "platform/android/UserDefaults.h"
#include "remote/GameDownloader.h"
#include "shell/scenes/AgeSelectorScene.h"
#include "shell/scenes/CommonScene.h"
#include "stage/Events.h"
#include "stage/Scenes.h"
#include "stage/SideThread.h"
#include "stage/Stage.h"
#include "stage/device/Http.h"
#include "stage/drawing/Painter.h"

#include <algorithm>
#include <cstdio>
#include <stdexcept>

namespace {

constexpr double longestWait = 30;
// Of a test. At the tests' speed that is ten minutes for the game.
constexpr double longestSilence = 60;
constexpr int adultsBirthYear = 1980;

void clearTheWayToTitles()
{
    if (AgeSelectorScene::shouldShowAgeScene())
        userDefaults_SetValueForKey("BirthYearAnswer", adultsBirthYear);
    ZumoraGame::getInstance().popUpsSuppressed = true;
}

bool isInMachine() { return dynamic_cast<GameScene*>(stage::scenes().getRunning()) != nullptr; }

// The lobby or a machine stands, and takes touches.
bool isPlayerIn()
{
    // With a next scene pending the running one is about to go, so it doesn't count, even if it is
    // a lobby or a machine.
    const SceneProtocol* scene = SceneProtocol::runningScene();
    return scene && !stage::scenes().getNext() && stage::events().isEnabled()
        && (isInMachine() || (scene->sceneKindMask() & SceneProtocol::lobbyKind));
}

}

ScriptPlayer::ScriptPlayer(stage::Stage& stage, const JavaSide& phone, DeveloperTools& tools,
                           std::string pictureFolder)
    : stage(stage), phone(phone), tools(tools), pictureFolder(std::move(pictureFolder))
{
    // The start is read once, so from here on the clock moves only as runFrame adds to
    // gameSeconds. The function holds this, which is why the destructor has to take it back.
    setClock([this, start = currentDate()] { return start + gameSeconds; });
}

ScriptPlayer::~ScriptPlayer() { setClock({}); }

void ScriptPlayer::play(Script script)
{
    if (script.skipsStartUp())
        stage.runTurn(clearTheWayToTitles);
    bool ended = false;
    for (double time = 0; !ended && !script.isOver() && !stage.hasEnded();
         time += stage.getFrameInterval()) {
        std::vector<std::string> pictures;
        for (const Script::Step& step : script.takeDue(time)) {
            if (step.run)
                stage.runTurn(step.run);
            if (!step.title.empty())
                goToTitle(step.title);
            if (step.useTool)
                useTool(step.useTool);
            if (!step.test.empty())
                runTest(step);
            if (!step.picture.empty())
                pictures.push_back(step.picture);
            // The other steps due at this moment are still played, and the frame and its pictures
            // still follow.
            ended = ended || step.ends;
        }
        runFrame(!pictures.empty());
        for (const std::string& name : pictures)
            keepPicture(name);
    }
}

// Whatever a frame asks of the world is answered in the next one.
void ScriptPlayer::runFrame(bool drawn)
{
    stage::http().awaitAnswers();
    stage::sideThread().awaitAnswers();
    phone.awaitAnswers();
    stage.setDrawsFrames(drawn);
    stage.step(stage.getFrameInterval());
    gameSeconds += stage.getFrameInterval();
    keepPhoneClockUp();
}

bool ScriptPlayer::runFramesUntil(const std::function<bool()>& happened)
{
    // Counted in game time, so a slow machine gets as many frames as a quick one. The condition is
    // asked before the first frame and once more after the loop, so it mustn't change anything.
    const double end = gameSeconds + longestWait;
    while (!happened() && gameSeconds < end)
        runFrame(false);
    return happened();
}

// Tournaments end for the backend when they end for the game.
void ScriptPlayer::keepPhoneClockUp()
{
    const std::chrono::duration<double> real = std::chrono::steady_clock::now() - began;
    // Only whole seconds are passed on; the rest waits for a later frame. With 12.7 game seconds,
    // 5.2 real ones and 4 already passed on, 7.5 is cut to 7 and the phone goes forward by 3.
    const int behind = static_cast<int>(gameSeconds - real.count()) - phoneSecondsAhead;
    if (behind <= 0)
        return;
    phone.passTime(behind);
    phoneSecondsAhead += behind;
}

void ScriptPlayer::awaitPlayer()
{
    if (!runFramesUntil(isPlayerIn))
        throw std::runtime_error("The game doesn't get as far as the lobby");
}

void ScriptPlayer::goToTitle(const std::string& code)
{
    awaitPlayer();
    auto& game = ZumoraDovelGame::getInstance();
    const int id = game.gameForShortName(code);
    GameDownloader& downloader = GameDownloader::getInstance();
    stage.runTurn([&] { downloader.downloadGame(id, true); });
    if (!runFramesUntil([&] { return !downloader.isDownloadInProgress(id) && isPlayerIn(); }))
        throw std::runtime_error("The files of the title " + code + " don't arrive");
    // Going from one machine to another, the old one satisfies isPlayerIn until it is replaced, so
    // the wait below also compares the scenes.
    const stage::Ref<stage::Scene> left = stage::scenes().getRunning();
    stage.runTurn([&] { game.changeToGame(id); });
    runFramesUntil([&] { return isPlayerIn() && stage::scenes().getRunning() != left.get(); });
    if (!isInMachine() || game.currentGame != id)
        throw std::runtime_error("The title " + code + " doesn't open");
}

void ScriptPlayer::useTool(const std::function<void(DeveloperTools&)>& use)
{
    // Carries the message out of the turn, so that the exception is thrown only once the turn is
    // complete and doesn't pass through the stage.
    std::optional<std::string> refusal;
    stage.runTurn([&] {
        try {
            use(tools);
        } catch (const std::runtime_error& problem) {
            refusal = problem.what();
        }
    });
    if (refusal)
        throw std::runtime_error(*refusal);
}

void ScriptPlayer::runTest(const Script::Step& step)
{
    awaitPlayer();
    runFrame(false); // a scene tells of its entry, and so of its tests, a frame later
    useTool([&](DeveloperTools&) { tools.startTest(step.test, step.testedTitles); });

    ATManager& manager = ATManager::getInstance();
    double lastSign = gameSeconds;
    for (int signs = tools.signsOfLife(); manager.isRunningTest() && !stage.hasEnded();) {
        runFrame(false);
        // The exchange gives the old count and stores the new one: with 7 stored and 9 now, 7
        // differs from 9 and the silence starts afresh.
        if (std::exchange(signs, tools.signsOfLife()) != tools.signsOfLife())
            lastSign = gameSeconds;
        else if (gameSeconds - lastSign > longestSilence)
            stage.runTurn([&] { manager.terminateWithResult(ATTestTimedOut()); });
    }
    if (tools.hasTestPassed())
        return;
    // The test's own frames weren't drawn, so one more is needed for the picture.
    runFrame(true);
    keepPicture("failed");
    throw std::runtime_error("The test " + step.test + " hasn't passed; the last title was number "
                             + std::to_string(ZumoraGame::getInstance().currentGame));
}

void ScriptPlayer::keepPicture(const std::string& name) const
{
    const std::string path = pictureFolder + "/" + name + ".png";
    if (!stage.getPainter()->readFrame().writePng(path))
        throw std::runtime_error("The picture " + path + " can't be written");
    std::printf("%s\n", path.c_str());
    // The phone's alerts aren't in the painter's frame, so they are logged, each on one line:
    // title, message and buttons joined by "|".
    for (std::string alert : phone.openAlerts()) {
        std::ranges::replace(alert, '\n', '|');
        logLine("Over the picture " + name + " stands an alert of the phone: " + alert);
    }
}
