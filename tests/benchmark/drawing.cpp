/*
 * Times drawing in three parts: a whole frame up to its finished pixels, the collecting of canvas
 * items alone, and the lookup of sheet images by name. Crowd sets up the stage and fills the
 * scene, and what comes before a benchmark's loop is not timed. The first two use the same scenes,
 * so their difference shows what the drawing itself costs.
 */
#include "stage/Scenes.h"
#include "stage/Stage.h"
#include "stage/drawing/Canvas.h"
#include "stage/drawing/Painter.h"
#include "stage/nodes/Sprite.h"
#include "stage/nodes/SpriteBatch.h"
#include "tests/support/DrawnStage.h"
#include "ui/pictures/Images.h"

#include <GLES2/gl2.h>
#include <benchmark/benchmark.h>

namespace {

using namespace stage;

// A phone's screen full of blended sprites of one sheet.
class Crowd: public DrawnStage {
public:
    Crowd()
    {
        setDesign({568, 320}, 2);
        Image image = solidImage(256, 256, Color::white, 128);
        sheet = create<Texture>(std::move(image));
    }
    // The fixture's body is pure virtual in GoogleTest, so an empty one is needed to create a
    // Crowd outside a test.
    void TestBody() override {}

    // Each sprite gets nodesForEach - 1 nested holders above it, so 1 puts it right into the
    // scene. Its values follow from its number, so each run draws the same picture: number 20
    // stands at (172, 220), turned by 4, with opacity 120 and the part of the sheet at x 96.
    void fill(int count, int nodesForEach = 1)
    {
        for (int number = 0; number < count; ++number) {
            Node* parent = scene;
            for (int level = 1; level < nodesForEach; ++level) {
                auto* const holder = create<Node>();
                parent->addChild(holder);
                parent = holder;
            }
            auto* const sprite
                = create<Sprite>(sheet.get(), Rect(static_cast<float>(number % 7 * 16), 0, 16, 16));
            sprite->setPosition(static_cast<float>(number * 37 % 568),
                                static_cast<float>(number * 91 % 320));
            sprite->setRotation(static_cast<float>(number % 8));
            sprite->setOpacity(100 + number % 100);
            parent->addChild(sprite);
        }
        // One frame without time passing, so that first-time work is done before the timing
        // starts.
        step(0);
    }

    Scene* getScene() const { return scene; }
    using DrawnStage::step;

private:
    Ref<Texture> sheet;
};

// A whole frame, drawn by a processor in place of a graphics chip.
void frameOfSprites(benchmark::State& state)
{
    Crowd crowd;
    crowd.fill(static_cast<int>(state.range(0)));
    for (auto _ : state) {
        crowd.step(0.016f);
        // Waits until the drawing is done; otherwise work still in the queue would be missing from
        // the time.
        glFinish();
    }
    state.counters["draw calls"] = Stage::current().getPainter()->getDrawCallCount();
}
BENCHMARK(frameOfSprites)->Arg(500)->Arg(2000)->Unit(benchmark::kMillisecond);

// The same without the drawing itself.
void canvasOfSprites(benchmark::State& state)
{
    Crowd crowd;
    crowd.fill(static_cast<int>(state.range(0)));
    Canvas canvas;
    for (auto _ : state) {
        // Each round starts empty, so the cost does not grow with the items of earlier rounds.
        canvas.clear();
        crowd.getScene()->visit(canvas);
        benchmark::DoNotOptimize(canvas.getItems().data());
    }
}
BENCHMARK(canvasOfSprites)->Arg(500)->Arg(2000)->Unit(benchmark::kMicrosecond);

void spritesFromSheetFrames(benchmark::State& state)
{
    Crowd crowd;
    crowd.pack("sheet.png", solidImage(256, 256, Color::white));
    std::string frames;
    for (int number = 0; number < 100; ++number)
        frames += "<key>zd_s_picture" + std::to_string(number)
            + ".png</key><dict><key>rect</key><string>{{0,0},{40,40}}</string></dict>";
    crowd.pack("sheet.plist",
               "<plist><dict><key>frames</key><dict>" + frames + "</dict></dict></plist>");
    const Ref<TextureManager> manager = TextureManager::textureManagerWithFilename("sheet.png");
    const std::string names[] = {"zd_s_picture7.png", "zd_s_picture42.png", "zd_s_picture99.png"};
    for (auto _ : state) {
        // One round is 1000 lookups that take turns among three names, so the reported time is for
        // 1000.
        for (int count = 0; count < 1000; ++count)
            benchmark::DoNotOptimize(GetImage(manager.get(), {0, 0}, names[count % 3]));
        // Belongs to the timed round, so that released objects do not pile up from one round to
        // the next.
        releaseFrameObjects();
    }
    AtlasTextureReader::forgetAll();
}
BENCHMARK(spritesFromSheetFrames)->Unit(benchmark::kMicrosecond);

}
