/*
 * Times a thousand number labels in one scene, first when their values change and then when the
 * scene is collected for drawing. Amounts builds the scene and keeps pointers to its labels;
 * change() gives them a new value and measure() adds up their widths. The second benchmark leaves
 * the values alone and visits the scene with a canvas that is emptied before each visit.
 */
#include "ui/text/Labels.h"

#include "stage/Scenes.h"
#include "stage/drawing/Canvas.h"
#include "tests/support/DrawnStage.h"

#include <benchmark/benchmark.h>

namespace {

using namespace stage;

// A thousand amounts that all change, as in a roll of every number on the screen at once.
class Amounts: public DrawnStage {
public:
    explicit Amounts(bool drawn)
    {
        setDesign({568, 320}, 2);
        packContent();
        for (int i = 0; i < 1000; ++i) {
            // This source stays at 0; the changing amounts come from setValue() in change().
            const auto selector = [] { return 0; };
            NumericLabelSprite* label = drawn
                ? AddLabel(scene, selector, "zd_f_digital50.fnt", {100, 100})
                : AddSystemFontLabel(scene, selector, "RobotoCondensed-Bold.ttf", 16, {100, 100});
            label->setFormatter(formatNum);
            label->maxWidth = 50;
            labels.push_back(label);
        }
    }
    // The test framework demands a body before the class can be instantiated, and the benchmarks
    // create it directly.
    void TestBody() override {}

    void change()
    {
        // 1,000,000 becomes 2,234,567, then 3,469,134: no call repeats the value before it.
        amount += 1'234'567;
        for (NumericLabelSprite* label : labels)
            label->setValue(amount);
    }
    float measure() const
    {
        float width = 0;
        for (const NumericLabelSprite* label : labels)
            width += label->getBoundingBox().size.width;
        return width;
    }
    Scene* getScene() const { return scene; }

private:
    std::vector<NumericLabelSprite*> labels;
    std::int64_t amount = 1'000'000;
};

void thousandChangedAmounts(benchmark::State& state)
{
    // The argument picks the font: 1 for the drawn digits, 0 for the system font.
    Amounts amounts(state.range(0));
    for (auto _ : state) {
        amounts.change();
        benchmark::DoNotOptimize(amounts.measure());
    }
    state.SetLabel(state.range(0) ? "drawn digits" : "system font");
}
BENCHMARK(thousandChangedAmounts)->Arg(1)->Arg(0)->Unit(benchmark::kMicrosecond);

void canvasOfThousandAmounts(benchmark::State& state)
{
    Amounts amounts(true);
    Canvas canvas;
    for (auto _ : state) {
        canvas.clear();
        amounts.getScene()->visit(canvas);
        benchmark::DoNotOptimize(canvas.getItems().data());
    }
}
BENCHMARK(canvasOfThousandAmounts)->Unit(benchmark::kMicrosecond);

}
