/*
 * Times the frames of a machine while its reels are spinning, up to the filled canvas. The
 * benchmark sets up the stage, the app and a player with many coins, then runs the machine's
 * scene. Whenever the reels have stopped, it starts the next spin with the timer paused, so
 * waiting for the button isn't part of the result.
 */
#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "platform/android/DeviceLayout.h"
#include "remote/Defaults.h"
#include "slot/engine/Game.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/Stage.h"
#include "stage/device/View.h"
#include "stage/drawing/Canvas.h"
#include "tests/support/App.h"
#include "tests/support/FiveReels.h"
#include "tests/support/Folders.h"
#include "ui/buttons/ButtonSprite.h"

#include <benchmark/benchmark.h>
#include <filesystem>

namespace {

constexpr float frameTime = 1.0f / 60;

// A frame with five spinning reels: everything that the processor does before GL begins.
void fiveSpinningReels(benchmark::State& state)
{
    const std::string folder = std::filesystem::temp_directory_path().string() + "/";
    stage::Stage stage({contentFolder(), folder, true});
    stage::view().setWindowPixels({1136, 640});
    stage::view().setDesignSize({568, 320});
    stage::view().setContentScaleFactor(2);
    forgetDeviceLayout();
    auto& game = ZumoraDovelGame::getInstance();
    game.createInstances();
    Defaults::getInstance().readDefaults();
    Game::sharedGame().addCredits(1'000'000'000);

    const FiveReelsInCatalogue known;
    auto* const machine = stage::create<ZDMainScene>(0);
    stage::scenes().run(machine);
    // A step of no time lets the stage take up the scene before the loop asks it about its reels.
    stage.step(0);
    stage::Canvas canvas;
    for (auto _ : state) {
        // This is also how the first spin starts. The button has to be enabled before the click,
        // so frames are stepped but not drawn until it is.
        if (!machine->reelsNode()->spinning()) {
            state.PauseTiming();
            while (!machine->isSpinButtonEnabled())
                stage.step(frameTime);
            machine->spinButton()->click();
            state.ResumeTiming();
        }
        stage.step(frameTime);
        canvas.clear();
        stage::scenes().draw(canvas);
        benchmark::DoNotOptimize(canvas.getItems().size());
    }
    state.counters["draw calls"] = static_cast<double>(canvas.getItems().size());
    // Called while the stage, the canvas and the catalogue entry still exist; they go at the
    // closing brace.
    endApp();
}
BENCHMARK(fiveSpinningReels)->Unit(benchmark::kMicrosecond);

}
