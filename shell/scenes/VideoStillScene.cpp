/*
 * Shows the promoted app's picture and turns a tap, the back key or a missing picture into a way
 * out, with or without a visit to the store. Both ways end in payAndReturn, which lets only its
 * first call through, pops the scene and reports the watched movie a little later. That last timer
 * belongs to the game, since the scene may be gone when it fires.
 */
#include "shell/scenes/VideoStillScene.h"

#include "base/Lookup.h"
#include "game/ZumoraGame.h"
#include "platform/android/Backend.h"
#include "platform/android/CurrentDevice.h"
#include "stage/Timers.h"
#include "stage/device/View.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

namespace {

constexpr float secondsBetweenSteps = 0.25f;

}

VideoStillScene* VideoStillScene::create() { return stage::create<VideoStillScene>(); }

bool VideoStillScene::init()
{
    if (!CommonScene::init())
        return false;
    setSceneName("VideoStillScene");
    app = ZumoraGame::getInstance().promotedApp();
    setBackBtnHandler([this] { payAndReturn(); });

    const std::string file = textOf(app, "FileAdStill");
    stage::Sprite* still = file.empty() ? nullptr : SpriteAt(this, udocs(dname(file)), {0, 0});
    if (!still) {
        // Nothing to look at: on to the store's page, where there is an app at all.
        const bool hasApp = !file.empty();
        // During init the scene isn't on the stack yet, so a pop at this point would hit another
        // scene.
        postCallback([this, hasApp] { hasApp ? downloadPayAndReturn() : payAndReturn(); },
                     stage::Timers::nextFrame);
        return true;
    }
    still->setAnchorPoint({0, 0});
    still->setScale(CurrentDevice::retinaDisplay() ? 1 : 0.5f);
    const stage::Size layout = layoutSize();
    const float corner = pick(60.0f, 30.0f);
    AddInvisibleBtn(
        this, [this](ButtonSprite*) { payAndReturn(); },
        {0, layout.height - corner, corner, corner}, noSound);
    AddInvisibleBtn(
        this, [this](ButtonSprite*) { downloadPayAndReturn(); },
        {0, 0, layout.width, pick(230.0f, 115.0f)}, noSound);
    return true;
}

void VideoStillScene::downloadPayAndReturn()
{
    const std::string page = ZumoraGame::promotedAppURLFrom(app);
    if (page.empty())
        return payAndReturn();
    const std::string device = CurrentDevice::deviceID();
    // The click is reported only with a device id. The store opens either way and doesn't wait for
    // the answer.
    if (!device.empty())
        parse_CallFunc(
            "registerAdClick", {{"IDFA", device}, {"app", textOf(app, "ShortName")}},
            [](ParseHandle, const ParseError* error) { parse_log(error, "registerAdClick"); });
    stage::view().openUrl(page);
    // The player may leave by the corner before this fires; the later call then does nothing.
    scheduleOnce("VideoStillScene::payAndReturn", secondsBetweenSteps, [this] { payAndReturn(); });
}

void VideoStillScene::payAndReturn()
{
    // Sets the flag and reads its old value in one step: the first call sees false and goes on,
    // later ones see true and stop.
    if (std::exchange(isLeaving, true))
        return;
    stage::scenes().pop();
    ZumoraGame& game = ZumoraGame::getInstance();
    stage::timers().setOnce(&game, "VideoStillScene::videoWatched", secondsBetweenSteps,
                            [&game] { game.videoWatched(true); });
}
