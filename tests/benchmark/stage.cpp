/*
 * Loads the stage by itself, without the game: a crowded frame, the coming and going of buttons,
 * and a great number of short actions. OpenStage gives each benchmark a stage with an empty
 * running scene, to which the benchmark adds its nodes. Time moves only when the benchmark steps
 * the stage. The last benchmark also compares the heap before and after, to show what finished
 * actions leave behind.
 */
#include "stage/Stage.h"

#include "stage/Scenes.h"
#include "stage/Timers.h"
#include "stage/actions/Actions.h"
#include "stage/device/View.h"
#include "stage/drawing/Canvas.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Sprite.h"
#include "ui/buttons/ButtonSprite.h"

#include <benchmark/benchmark.h>
#include <filesystem>
#include <malloc.h>

namespace {

using namespace stage;

constexpr float frameTime = 1.0f / 60;

struct OpenStage {
    OpenStage()
    {
        view().setWindowPixels({1136, 640});
        view().setDesignSize({568, 320});
        scenes().run(scene);
        stage.step(0);
    }
    static std::string folder() { return std::filesystem::temp_directory_path().string() + "/"; }

    // The stage stands before the scene because members are initialized in this order, and the
    // scene is created on a stage that exists.
    Stage stage{{folder(), folder(), true}};
    Scene* scene = create<Scene>();
};

// A busy screen: 1,500 sprites of one sheet in groups of ten, 300 running actions, 100 timers.
// Drawing ends at the canvas, where GL would begin.
void aFrame(benchmark::State& state)
{
    OpenStage open;
    // 64 x 64 pixels of four bytes, all 255, make an opaque white sheet in memory, so no file is
    // read.
    auto* texture = create<Texture>(Image{64, 64, std::vector<std::uint8_t>(64 * 64 * 4, 255)});
    std::vector<Node*> nodes;
    while (nodes.size() < 1500) {
        auto* sprite = create<Sprite>(texture, Rect(0, 0, 32, 32));
        sprite->setPosition(static_cast<float>(nodes.size() % 568), 100);
        if (nodes.size() % 10 == 0)
            open.scene->addChild(sprite);
        else
            nodes[nodes.size() / 10 * 10]->addChild(sprite);
        nodes.push_back(sprite);
    }
    // Every fifth node gets an action, the last being 1,495. Half of these are heads of groups,
    // whose movement carries nine children along. One round of the sequence lasts 1 + 0.1 + 0.5 +
    // 0.5 + 0.5 = 2.6 seconds.
    for (std::size_t i = 0; i < 300; ++i)
        nodes[i * 5]->runAction(repeatForever(
            sequence({together({moveBy(1, {5, 5}), scaleTo(1, 1.1f)}), wait(0.1f),
                      easeInOut(rotateBy(0.5f, 5), 2), fadeTo(0.5f, 128), fadeIn(0.5f)})));
    int ticks = 0;
    for (int i = 0; i < 100; ++i)
        timers().set(
            &open, std::to_string(i), [&ticks](float) { ++ticks; }, 0.025f);

    Canvas canvas;
    for (auto _ : state) {
        open.stage.step(frameTime);
        canvas.clear();
        scenes().draw(canvas);
        benchmark::DoNotOptimize(canvas.getItems().size());
    }
    state.counters["draw calls"] = static_cast<double>(canvas.getItems().size());
}
BENCHMARK(aFrame)->Unit(benchmark::kMicrosecond);

// A lobby's worth of buttons comes and goes.
void aThousandButtons(benchmark::State& state)
{
    OpenStage open;
    // The texture and its frame are held here because between rounds no button is left to hold
    // them.
    const Ref<Texture> texture
        = create<Texture>(Image{64, 64, std::vector<std::uint8_t>(64 * 64 * 4, 255)});
    const Ref<SpriteFrame> frame = create<SpriteFrame>(texture.get());
    for (auto _ : state) {
        for (int i = 0; i < 1000; ++i)
            open.scene->addChild(create<ButtonSprite>(frame.get()));
        open.scene->removeAllChildren();
        // The step is timed too, so work that the stage puts off until after the removal is
        // counted.
        open.stage.step(frameTime);
    }
}
BENCHMARK(aThousandButtons)->Unit(benchmark::kMillisecond);

// A million actions, a thousand in each frame, started and played to their end.
void aMillionActions(benchmark::State& state)
{
    OpenStage open;
    auto* node = create<Node>();
    open.scene->addChild(node);
    int ended = 0;
    const auto playThousand = [&] {
        for (int i = 0; i < 1000; ++i)
            node->runAction(sequence({moveTo(frameTime, {1, 1}), call([&ended] { ++ended; })}));
        // The move lasts one frame and the call follows it; three frames leave room for both to
        // finish before the next thousand start.
        for (int i = 0; i < 3; ++i)
            open.stage.step(frameTime);
    };
    for (int i = 0; i < 2; ++i)
        playThousand(); // lists keep the room that they have grown to
    // The two rounds above have counted their endings as well. From zero, the counter shows
    // 1,000,000 if each timed action came to its end.
    ended = 0;
    const std::size_t before = mallinfo2().uordblks;
    for (auto _ : state)
        for (int i = 0; i < 1000; ++i)
            playThousand();
    // Both sizes are converted before the subtraction: they are unsigned, and a heap that had
    // shrunk would otherwise show up as an enormous number.
    state.counters["bytes left behind"]
        = static_cast<double>(mallinfo2().uordblks) - static_cast<double>(before);
    state.counters["ended"] = ended;
}
BENCHMARK(aMillionActions)->Iterations(1)->Unit(benchmark::kMillisecond);

}
