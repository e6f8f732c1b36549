/*
 * Times the lobby and the machine scene on two screen sizes, from building a scene to drawing its
 * frames into a canvas. Visit sets up the whole app for one benchmark, drives its clock and its
 * stage together, and takes the app down again. Some benchmarks time frames of a lobby that has
 * settled or is still reading pictures, others the creation of a scene. The last one goes back and
 * forth between lobby and machine and compares the heap in use.
 */
#include "base/Dates.h"
#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "platform/android/DeviceLayout.h"
#include "remote/Defaults.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/Events.h"
#include "stage/Stage.h"
#include "stage/device/View.h"
#include "stage/drawing/Canvas.h"
#include "stage/drawing/Texture.h"
#include "tests/support/App.h"
#include "tests/support/Folders.h"
#include "tests/support/InstalledTitles.h"
#include "tests/support/TemporaryFolder.h"

#include <benchmark/benchmark.h>
#include <cmath>
#include <malloc.h>

// Everything here is what the processor does before GL begins. The argument is the device's width.

namespace {

constexpr float frameTime = 1.0f / 60;
constexpr int classic = 33;

// A player in the lobby, with one title on his device.
class Visit {
public:
    // An argument of 568 gives the 568 x 320 screen and any other value 1024 x 768. The window has
    // two pixels to a point, 1136 x 640 for the small one, in step with the scale factor of 2. The
    // sizes are set before the instances and scenes are made, and an empty scene runs first so
    // that there is one to replace.
    explicit Visit(const benchmark::State& state)
    {
        const stage::Size device
            = state.range(0) == 568 ? stage::Size(568, 320) : stage::Size(1024, 768);
        stage::view().setWindowPixels(device * 2);
        stage::view().setDesignSize(device);
        stage::view().setContentScaleFactor(2);
        forgetDeviceLayout();
        setClock([this] { return now; });
        game().createInstances();
        Defaults::getInstance().readDefaults();
        State::getInstance().readState();
        installTitle(classic);
        stage::scenes().run(stage::create<stage::Scene>());
        frame();
    }
    // The app ends while the clock still works. The clock is then replaced because its function
    // holds a pointer to this object, which is about to go.
    ~Visit()
    {
        endApp();
        setClock({});
    }

    static ZumoraDovelGame& game() { return ZumoraDovelGame::getInstance(); }
    void enterLobby()
    {
        game().showMainScene();
        pass(20); // all pages have their pictures
    }
    void frame(float seconds = frameTime)
    {
        // The clock moves by the same time as the stage, so code that asks for the date and code
        // that counts frames agree.
        now += seconds;
        stage.step(seconds);
        canvas.clear();
        stage::scenes().draw(canvas);
    }
    void pass(int seconds)
    {
        // Steps of a tenth of a second: pass(2) draws 20 frames, where frameTime would need 120.
        for (int step = 0; step < 10 * seconds; ++step)
            frame(0.1f);
    }
    // Pictures that nothing shows have to be read again.
    void forgetPictures()
    {
        // build() leaves its scenes unshown; a frame passes before the pictures are dropped, so
        // that such a scene doesn't hold on to them.
        frame();
        stage::textures().dropUnused();
    }

    // Declared before the stage, which takes its path while it is being constructed; members are
    // destroyed in reverse, so the folder also outlasts the stage.
    TemporaryFolder folder;
    stage::Stage stage{{contentFolder(), folder.path() + "/", true}};
    stage::Canvas canvas;
    double now = 1'800'000'000;
};

void lobbyAtRest(benchmark::State& state)
{
    Visit visit(state);
    visit.enterLobby();
    for (auto _ : state)
        visit.frame();
    state.counters["draw calls"] = static_cast<double>(visit.canvas.getItems().size());
}

void lobbyDragged(benchmark::State& state)
{
    Visit visit(state);
    visit.enterLobby();
    const stage::Vec2 start{400, 180};
    stage::events().beginTouch(0, start);
    for (auto _ : state) {
        // The finger swings 150 points to either side of x = 400, from 250 to 550, which stays on
        // both screens. A full swing takes 2 pi seconds of the visit's clock, about 377 frames.
        const auto way = static_cast<float>(150 * std::sin(visit.now));
        stage::events().moveTouch(0, start + stage::Vec2(way, 0));
        visit.frame();
    }
    stage::events().cancelTouch(0, start);
}

// The frames in which the first lobby reads the pictures of the pages that are not in view.
void lobbyReadingItsPages(benchmark::State& state)
{
    Visit visit(state);
    // Unlike enterLobby(), no time passes before the loop, since the reading itself is to be
    // timed.
    stage::scenes().replace(stage::create<ZDLobbyScene>());
    for (auto _ : state)
        visit.frame();
}

template<class Scene, class... Arguments>
void build(benchmark::State& state, bool readsPictures, Arguments... arguments)
{
    Visit visit(state);
    // One scene is built untimed, so that whatever the first construction prepares for later ones
    // isn't counted.
    stage::create<Scene>(arguments...);
    for (auto _ : state) {
        state.PauseTiming();
        // With readsPictures the next scene finds its unused pictures dropped; otherwise an
        // ordinary frame passes and they stay. Either way this happens while the timer is paused.
        readsPictures ? visit.forgetPictures() : visit.frame();
        state.ResumeTiming();
        benchmark::DoNotOptimize(stage::create<Scene>(arguments...));
    }
}

void buildingTheFirstLobby(benchmark::State& state) { build<ZDLobbyScene>(state, true); }
void buildingTheLobbyAgain(benchmark::State& state) { build<ZDLobbyScene>(state, false); }
void openingTheFirstMachine(benchmark::State& state) { build<ZDMainScene>(state, true, classic); }
void openingAMachineAgain(benchmark::State& state) { build<ZDMainScene>(state, false, classic); }

// Lobby, machine, lobby: the bytes in use after the first round, and how many more after the last.
void aHundredRoundTrips(benchmark::State& state)
{
    const auto bytesInUse = [] {
        // uordblks counts the bytes in use in the allocator's arenas and hblkhd those in blocks
        // mapped on their own, so large pictures are included.
        const struct mallinfo2 heap = mallinfo2();
        return static_cast<double>(heap.uordblks + heap.hblkhd);
    };
    Visit visit(state);
    visit.enterLobby();
    double afterFirst = 0;
    for (auto _ : state) {
        Visit::game().changeToGame(classic);
        visit.pass(2);
        // If another scene is running, the benchmark stops with an error and sets no counters, as
        // the rounds would not have visited the machine.
        if (!dynamic_cast<ZDMainScene*>(stage::scenes().getRunning()))
            return state.SkipWithError("The machine didn't open");
        Visit::game().showMainScene();
        visit.pass(2);
        // Zero marks the first round. What that round loads and keeps is thus part of the
        // baseline, and the second counter shows just the growth over the other 99.
        if (afterFirst == 0)
            afterFirst = bytesInUse();
    }
    state.counters["bytes after the first"] = afterFirst;
    state.counters["more after the last"] = bytesInUse() - afterFirst;
}

void onDevices(benchmark::internal::Benchmark* measured)
{
    measured->Arg(568)->Arg(1024)->Unit(benchmark::kMillisecond);
}

BENCHMARK(lobbyAtRest)->Apply(onDevices);
BENCHMARK(lobbyDragged)->Apply(onDevices);
// 120 frames are two seconds. With a free count, more and more frames after the reading would thin
// out the average.
BENCHMARK(lobbyReadingItsPages)->Apply(onDevices)->Iterations(120);
BENCHMARK(buildingTheFirstLobby)->Apply(onDevices);
BENCHMARK(buildingTheLobbyAgain)->Apply(onDevices);
BENCHMARK(openingTheFirstMachine)->Apply(onDevices);
BENCHMARK(openingAMachineAgain)->Apply(onDevices);
BENCHMARK(aHundredRoundTrips)->Apply(onDevices)->Iterations(100);

}
