#include "stage/Stage.h"

#include "stage/Counted.h"
#include "stage/Events.h"
#include "stage/GameThread.h"
#include "stage/Scenes.h"
#include "stage/SideThread.h"
#include "stage/Timers.h"
#include "stage/actions/ActionRunner.h"
#include "stage/device/Audio.h"
#include "stage/device/Files.h"
#include "stage/device/Http.h"
#include "stage/device/View.h"
#include "stage/drawing/Canvas.h"
#include "stage/drawing/Painter.h"
#include "stage/drawing/Program.h"
#include "stage/drawing/Texture.h"
#include "stage/text/Fonts.h"

#include <malloc.h>
#include <utility>

namespace stage {
namespace {

Stage* theStage = nullptr;

}

Stage& Stage::current() { return *theStage; }
bool Stage::exists() { return theStage != nullptr; }

Stage::Stage(Setup setup)
{
    theStage = this;
    becomeGameThread();
    filesPart
        = std::make_unique<Files>(std::move(setup.packagedFiles), std::move(setup.writablePath));
    viewPart = std::make_unique<View>();
    eventsPart = std::make_unique<Events>();
    timersPart = std::make_unique<Timers>();
    actionsPart = std::make_unique<ActionRunner>();
    programsPart = std::make_unique<Programs>();
    texturesPart = std::make_unique<Textures>();
    fontsPart = std::make_unique<Fonts>();
    audioPart = std::make_unique<Audio>(setup.silent);
    httpPart = std::make_unique<Http>();
    sideThreadPart = std::make_unique<SideThread>();
    scenesPart = std::make_unique<Scenes>();
}

// Nodes on their way out still reach for the parts, so whatever may hold nodes is emptied while
// all parts stand; what leaves may leave something behind, hence the second round.
Stage::~Stage()
{
    for (int round = 0; round < 2; ++round) {
        scenesPart->clear();
        dropPostedWork();
        actionsPart->clear();
        timersPart->clear();
        eventsPart->clear();
        releaseFrameObjects();
    }
    httpPart.reset();
    sideThreadPart.reset();
    dropPostedWork();
    canvas.reset();
    scenesPart.reset();
    fontsPart.reset();
    texturesPart.reset();
    programsPart.reset();
    painter.reset();
    theStage = nullptr;
}

void Stage::step(float seconds)
{
    if (animating)
        runTurn([this, seconds] { runFrame(seconds); });
}

void Stage::runTurn(const Turn& turn)
{
    const Turn safe = [&turn] { runSafely([&turn] { turn(); }); };
    if (turnGuard)
        turnGuard(safe);
    else
        safe();
}

// The order is part of what the game relies on:
// - actions before timers: a closed dialog leaves by an action, and a timer that is due in the
//   same frame opens the next one and must find it gone;
// - the scene change after both: whoever asks for it goes on using the old scene, while a timer
//   set for the next frame finds the new one;
// - the release last: what a maker handed out in this frame is safe until everything has run.
// Input comes in turns of its own, before the frame.
void Stage::runFrame(float seconds)
{
    const float passed = std::exchange(timeSkipped, false) ? 0 : seconds;
    const float scaled = passed * timeScale;
    timersPart->beginFrame();
    runPostedWork();
    actionsPart->step(scaled);
    timersPart->step(scaled);
    runSafely([this] { scenesPart->changeIfAsked(); });
    audioPart->step(passed);
    if (painter && drawsFrames)
        runSafely([this] { paint(); });
    releaseFrameObjects();
    timersPart->endFrame();
    ++frameNumber;
}

void Stage::paint()
{
    canvas->clear();
    scenesPart->draw(*canvas);
    painter->paint(*canvas);
}

void Stage::stopAnimation() { animating = false; }

void Stage::startAnimation()
{
    if (!std::exchange(animating, true))
        skipNextTimeStep();
}

void Stage::attachPainter()
{
    const bool isNewContext = painter != nullptr;
    painter.reset();
    painter = std::make_unique<Painter>();
    if (!canvas)
        canvas = std::make_unique<Canvas>();
    if (isNewContext)
        eventsPart->dispatchEvenWhenOff("event_renderer_recreated");
}

void Stage::purgeCachedData()
{
    fontsPart->dropUnused();
    texturesPart->dropUnused();
    filesPart->forgetIndex();
#ifdef __GLIBC__
    // In a moment the painter has let go of them, too; then the holes in the heap can go.
    timersPart->setOnce(this, "Stage::purgeCachedData", 1, [] { malloc_trim(0); });
#endif
}

}
