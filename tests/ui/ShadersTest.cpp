/*
 * Checks the colour effects by drawing them and reading pixels back from the picture. Beside the
 * programs themselves it covers how they are shared by name, the sweep whose progress follows the
 * clock, and the packing of four-byte pixels into two bytes. The sweep is tested by moving the
 * clock and drawing again, without waiting. Pictures count y from the top and the stage from the
 * bottom, so positions are turned over before a pixel is read.
 */
#include "ui/pictures/Shaders.h"

#include "base/Dates.h"
#include "stage/Scenes.h"
#include "stage/nodes/DrawNode.h"
#include "tests/support/DrawnStage.h"
#include "ui/pictures/CustomCommandSprite.h"
#include "ui/sheets/PixelFormats.h"

#include <cmath>

namespace {

using namespace stage;

class Shaders: public DrawnStage {
protected:
    // The sweep test's clock refers to a local variable that is gone once the test body returns.
    ~Shaders() override { setClock(nullptr); }

    // All hues from left to right, paler towards the bottom, in a round picture.
    static Texture* colors()
    {
        constexpr int side = 100;
        Image image = solidImage(side, side, Color::white);
        for (int y = 0; y < side; ++y)
            for (int x = 0; x < side; ++x) {
                std::uint8_t* const pixel = &image.pixels[(y * side + x) * 4];
                for (int part = 0; part < 3; ++part) {
                    // The distance from this column's hue to the one where the part is full,
                    // around a circle of 6. At column 50 the hue is 3: red is 3 away and comes out
                    // 0, green and blue are 1 away and full, which makes cyan.
                    const float hue = std::abs(
                        std::fmod(x * 6.0f / side + static_cast<float>(2 * part) + 3, 6.0f) - 3);
                    const float full = std::clamp(2 - hue, 0.0f, 1.0f);
                    const float pale = static_cast<float>(y) / side;
                    pixel[part] = static_cast<std::uint8_t>(255 * (full + (1 - full) * pale));
                }
                // Measured from the pixel's centre. Alpha rises from 0 at the rim to full 8 pixels
                // further in.
                const float edge = side / 2 - Vec2{x + 0.5f, y + 0.5f}.distanceTo({50, 50});
                pixel[3] = static_cast<std::uint8_t>(255 * std::clamp(edge / 8, 0.0f, 1.0f));
            }
        return create<Texture>(std::move(image));
    }
};

TEST_F(Shaders, eachEffectChangesColorsItsOwnWay)
{
    const struct {
        const char* what;
        Program* program;
        Pixel red; // what pure red becomes
    } effects[] = {
        {"plain", nullptr, {255, 0, 0, 255}},
        {"black and white", createBWShader(), {54, 54, 54, 255}},
        {"inverted", createInvertColorShader(), {0, 255, 255, 255}},
        {"hue", createHslShader(), {0, 255, 0, 255}},
        {"half desaturated", createDesaturateShader(), {155, 27, 27, 255}},
        {"sepia", createSepiaShader(), {80, 71, 55, 255}},
        {"frozen", createFrozenShader(), {40, 70, 87, 255}},
    };
    scene->addChild(create<ColorBox>(Color{20, 30, 70}, 255, Size{480, 320}));
    Texture* const texture = colors();
    Texture* const red = create<Texture>(solidImage(20, 20, Color::red));
    Vec2 place{55, 260};
    std::vector<Vec2> patches;
    for (const auto& effect : effects) {
        for (Texture* shown : {texture, red}) {
            auto* const sprite = create<Sprite>(shown);
            sprite->setPosition(shown == red ? place - Vec2{0, 65} : place);
            sprite->setProgram(effect.program);
            // Each sprite gets all three values, whichever program it has. The 120 is what turns
            // red to green in the hue row.
            sprite->setUniform("u_dH", {120});
            sprite->setUniform("u_intensity", {1});
            sprite->setUniform("u_alpha", {1});
            scene->addChild(sprite);
        }
        // The red square lies 65 below the round picture, and its centre is the pixel compared
        // later.
        patches.push_back(place - Vec2{0, 65});
        // Four fit in a row: x goes 55, 175, 295, 415, and beyond 400 the next row starts.
        place = place.x > 400 ? Vec2{55, 110} : place + Vec2{120, 0};
    }
    const Image shown = picture();
    keepPicture(shown, "effects");
    for (std::size_t at = 0; at < patches.size(); ++at)
        EXPECT_TRUE(isNear(
            pixelAt(shown, static_cast<int>(patches[at].x), 320 - static_cast<int>(patches[at].y)),
            effects[at].red))
            << effects[at].what;
    // Asking twice gives the same program, not a second one.
    EXPECT_EQ(createBWShader(), createBWShader());
}

TEST_F(Shaders, theFirstProgramOfANameStays)
{
    Program* const first = createFragShader("void main() { gl_FragColor = vec4(1.0); }", "own");
    EXPECT_EQ(createFragShader("void main() { gl_FragColor = vec4(0.0); }", "own"), first);
}

// A round: the line needs a second, then it rests for two.
TEST_F(Shaders, aBrightLineSweepsOverThePictureAndRests)
{
    // Near this number floats lie 128 apart, so a time narrowed to float too early would show
    // here.
    double now = 1'700'000'000;
    setClock([&] { return now; });
    auto* const texture = create<Texture>(solidImage(100, 100, Color{50, 50, 50}));
    auto* const sprite = spriteWithSweep(create<SpriteFrame>(texture), 0, 1, 0.05f, 2);
    sprite->setPosition(50, 50);
    scene->addChild(sprite);

    // The line runs from the top left to the bottom right, starting at the bottom left corner.
    const auto brightAt = [&](double seconds, int x, int y) {
        // Counted from the start each time, so the calls do not add up.
        now = 1'700'000'000 + seconds;
        // The sprite takes up the lowest 100 of 320 rows, so its top is row 220. Its grey is 50,
        // and a red above 100 means the line is there.
        return pixelAt(picture(), x, 220 + y).r > 100;
    };
    EXPECT_TRUE(brightAt(0, 1, 98)) << "begins at the bottom left corner";
    EXPECT_FALSE(brightAt(0, 90, 90));
    keepPicture(picture(), "sweep");
    EXPECT_TRUE(brightAt(0.3, 80, 80));
    EXPECT_FALSE(brightAt(0.3, 50, 50));
    // A round lasts 1 + 2 = 3 seconds, and 1.5 falls into the rest.
    EXPECT_FALSE(brightAt(1.5, 50, 50)) << "resting";
    EXPECT_TRUE(brightAt(3, 50, 50)) << "the next round";
}

TEST(PixelFormats, fourBytesBecomeTwo)
{
    std::uint8_t pixels[] = {0xff, 0x80, 0x10, 0x01, 0x00, 0x00, 0x00, 0xf0, 0x77};
    convertRGBA8888DataToRGBA4444(pixels, sizeof pixels);
    // The upper half of each byte stays: ff 80 10 01 becomes f 8 1 0. The low byte of the result
    // comes first in memory.
    EXPECT_EQ(pixels[0] | pixels[1] << 8, 0xf810);
    EXPECT_EQ(pixels[2] | pixels[3] << 8, 0x000f);
    EXPECT_EQ(pixels[8], 0x77) << "a broken pixel at the end stays";
}

}
