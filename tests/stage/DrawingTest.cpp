#include "stage/DrawNode.h"
#include "stage/Scenes.h"
#include "tests/support/DrawnStage.h"

namespace {

using namespace stage;

class Drawing: public DrawnStage {};

TEST_F(Drawing, aColoredBoxStandsWhereItWasPut)
{
    auto* box = create<ColorBox>(Color::red, 255, Size{100, 50});
    box->setPosition(20, 10);
    scene->addChild(box);
    const Image shown = picture();
    keepPicture(shown, "box");
    EXPECT_EQ(pixelAt(shown, 25, 320 - 15), (Pixel{255, 0, 0, 255}));
    EXPECT_EQ(pixelAt(shown, 15, 320 - 15), (Pixel{0, 0, 0, 255}));
    EXPECT_EQ(pixelAt(shown, 25, 320 - 65), (Pixel{0, 0, 0, 255}));
}

}
