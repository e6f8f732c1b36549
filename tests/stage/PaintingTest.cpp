/*
 * Draws small scenes and checks the pixels that come out. Most tests add nodes to the fixture's
 * scene, call picture() and compare single pixels; others paint into a RenderTexture and read it
 * back with toImage(). Image rows count from the top and node positions from the bottom, so in a
 * picture 320 high, row 270 shows the height 50. Hooked runs a test's code in the middle of
 * drawing.
 */
#include "stage/Scenes.h"
#include "stage/Stage.h"
#include "stage/device/View.h"
#include "stage/drawing/Canvas.h"
#include "stage/drawing/Painter.h"
#include "stage/drawing/RenderTexture.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/DrawNode.h"
#include "stage/nodes/Sprite.h"
#include "tests/support/DrawnStage.h"

namespace {

using namespace stage;

constexpr Pixel red{255, 0, 0, 255};

class Painting: public DrawnStage {
protected:
    // Null until the first shownWith(), then kept, so uniforms that a test sets on it between two
    // calls still hold in the next one.
    Sprite* block = nullptr;

    // A block of one colour, drawn with a program.
    Pixel shownWith(Program* program, Color color = Color::red)
    {
        if (!block) {
            block = create<Sprite>(textures().getWhite(), Rect(0, 0, 100, 100));
            block->setPosition(50, 50);
            scene->addChild(block);
        }
        block->setColor(color);
        block->setProgram(program);
        return pixelAt(picture(), 50, 270);
    }
};

// Runs a function right before its children are drawn.
class Hooked: public Node {
public:
    std::function<void()> hook;
    // The canvas gets the function as an item among the others, so when it runs, the nodes before
    // it are painted and those after it are not.
    void draw(Canvas& canvas) override { canvas.addCustom(hook); }
};

TEST_F(Painting, aProgramThatDoesNotCompileDrawsLikeTheStandardOne)
{
    EXPECT_EQ(shownWith(create<Program>("void main() { broken }")), red);
    EXPECT_TRUE(isNear(shownWith(programs().getGrayScale()), {54, 54, 54, 255}));
    // The same block had the grey program a moment ago, so null must bring the standard one back.
    EXPECT_EQ(shownWith(nullptr), red);
}

TEST_F(Painting, aPicturesOwnNumbersWinAndLeaveNoTrace)
{
    auto* program = create<Program>(R"(
        uniform vec3 u_tint;
        uniform float u_parts[3];
        void main() { gl_FragColor = vec4(u_tint + vec3(u_parts[0], u_parts[1], u_parts[2]), 1.0); }
    )");
    EXPECT_EQ(shownWith(program), (Pixel{0, 0, 0, 255})) << "what nobody has set is 0";
    program->setUniform("u_tint", {1, 0, 0});
    EXPECT_EQ(shownWith(program), red);
    block->setUniform("u_tint", {0, 0, 0});
    block->setUniform("u_parts", {0, 1, 1});
    // The block's own values replace the program's: (0,0,0) + (0,1,1) is cyan. With the program's
    // tint still in the sum it would be white.
    EXPECT_EQ(shownWith(program), (Pixel{0, 255, 255, 255}));

    // It lies exactly over the block and is drawn after it with the same program, but has no
    // values of its own. It must get the program's tint and zero parts, so red; the block's parts
    // left behind would turn it white.
    auto* other = create<Sprite>(textures().getWhite(), Rect(0, 0, 100, 100));
    other->setPosition(50, 50);
    other->setProgram(program);
    scene->addChild(other);
    EXPECT_EQ(pixelAt(picture(), 50, 270), red) << "another picture's numbers are still there";
}

TEST_F(Painting, functionsRunAtTheirPlaceInTheOrderButNotForHiddenNodes)
{
    auto* under = create<ColorBox>(Color::red, 255, Size{20, 20});
    auto* hooked = create<Hooked>();
    auto* over = create<ColorBox>(Color::blue, 255, Size{20, 20});
    int calls = 0;
    unsigned char seen[4] = {};
    hooked->hook = [&] {
        ++calls;
        Stage::current().getPainter()->readPixel(10, 10, seen);
    };
    for (Node* node : std::initializer_list<Node*>{under, hooked, over})
        scene->addChild(node);
    EXPECT_EQ(pixelAt(picture(), 10, 310), (Pixel{0, 0, 255, 255})) << "drawing went on after it";
    EXPECT_EQ(calls, 1);
    // Red shows that the lower box had really reached the painter when the hook read the pixel,
    // and that the blue one had not.
    EXPECT_EQ((Pixel{seen[0], seen[1], seen[2], seen[3]}), red);
    hooked->setVisible(false);
    picture();
    EXPECT_EQ(calls, 1);
}

TEST_F(Painting, aPaintedTextureIsUprightAndCanBePaintedInTheMiddleOfAFrame)
{
    const Ref<RenderTexture> target = create<RenderTexture>(40.0f, 20.0f);
    const Ref<Node> content = create<Node>();
    auto* low = create<ColorBox>(Color::red, 128, Size{40, 10});
    content->addChild(low);

    // Added before the sprite that shows the target, so the texture is filled before the same
    // frame draws from it.
    auto* hooked = create<Hooked>();
    hooked->hook = [&] { target->paint(content.get()); };
    scene->addChild(hooked);
    auto* shown = create<Sprite>(target->getTexture());
    shown->setPosition(20, 10);
    scene->addChild(shown);

    const Image frame = picture();
    // Red at opacity 128 over black gives 128. If the opacity were applied a second time when the
    // sprite is drawn, about 64 would be left.
    EXPECT_TRUE(isNear(pixelAt(frame, 20, 320 - 5), {128, 0, 0, 255})) << "the low half is red";
    EXPECT_EQ(pixelAt(frame, 20, 320 - 15), (Pixel{0, 0, 0, 255}));

    const Image image = target->toImage();
    EXPECT_TRUE(isNear(pixelAt(image, 20, 15), {255, 0, 0, 128})) << "colours not premultiplied";
    EXPECT_EQ(pixelAt(image, 20, 5).a, 0);
}

TEST_F(Painting, clipsHoldInPaintedTexturesToo)
{
    const Ref<RenderTexture> target = create<RenderTexture>(40.0f, 40.0f);
    auto* low = create<RectClip>(Rect(0, 0, 40, 10));
    low->addChild(create<ColorBox>(Color::red, 255, Size{40, 40}));
    // The white box is only the shape: of the blue child, 40 wide, just the left 20 points may
    // show. Hence blue at x = 10 and nothing at x = 30 in row 5.
    auto* high = create<ShapeClip>(create<ColorBox>(Color::white, 255, Size{20, 10}));
    high->setPosition(0, 30);
    high->addChild(create<ColorBox>(Color::blue, 255, Size{40, 10}));
    auto* both = create<Node>();
    both->addChild(low);
    both->addChild(high);
    target->paint(both);
    const Image image = target->toImage();
    EXPECT_EQ(pixelAt(image, 30, 35), red);
    EXPECT_EQ(pixelAt(image, 30, 25).a, 0);
    EXPECT_EQ(pixelAt(image, 10, 5), (Pixel{0, 0, 255, 255}));
    EXPECT_EQ(pixelAt(image, 30, 5).a, 0);
}

TEST_F(Painting, picturesComeBackAfterTheContextWasLost)
{
    auto* texture = create<Texture>(solidImage(20, 20, Color::red));
    auto* sprite = create<Sprite>(texture);
    sprite->setPosition(10, 10);
    scene->addChild(sprite);
    EXPECT_EQ(pixelAt(picture(), 10, 310), red);
    Stage::current().attachPainter();
    EXPECT_EQ(pixelAt(picture(), 10, 310), red);
    // The blue image covers rows -5 to 4 of the texture, so only rows 0 to 4 change. The sprite's
    // top is at row 300 of the picture: row 302 is texture row 2, row 310 is texture row 10.
    texture->write(solidImage(20, 10, Color::blue), 0, -5);
    const Image frame = picture();
    EXPECT_EQ(pixelAt(frame, 10, 302), (Pixel{0, 0, 255, 255})) << "written to in use";
    EXPECT_EQ(pixelAt(frame, 10, 310), red);
}

TEST_F(Painting, theDesignAreaStandsInTheMiddleOfAWindowOfAnotherShape)
{
    // The height allows a scale of 1, so 480 of the 600 pixels are used and (600 - 480) / 2 = 60
    // stay black on each side. The box is larger than the window to show that nothing is drawn
    // over the borders.
    view().setWindowPixels({600, 320});
    scene->addChild(create<ColorBox>(Color::red, 255, Size{1000, 1000}));
    const Image frame = picture();
    EXPECT_EQ(frame.width, 600);
    EXPECT_EQ(pixelAt(frame, 58, 160), (Pixel{0, 0, 0, 255})) << "a border at the left";
    EXPECT_EQ(pixelAt(frame, 62, 160), red);
    EXPECT_EQ(pixelAt(frame, 538, 160), red);
    EXPECT_EQ(pixelAt(frame, 542, 160), (Pixel{0, 0, 0, 255})) << "a border at the right";
}

TEST_F(Painting, theSpritesOfOneSheetLeaveInOneCall)
{
    auto* sheet = create<Texture>(solidImage(64, 64, Color::red));
    for (int count = 0; count < 50; ++count) {
        auto* sprite = create<Sprite>(sheet, Rect(0, 0, 8, 8));
        sprite->setPosition(static_cast<float>(count * 8), 20);
        // Place and opacity differ from sprite to sprite, and neither may break the batch; only
        // the texture is shared.
        sprite->setOpacity(count * 5);
        scene->addChild(sprite);
    }
    picture();
    EXPECT_EQ(Stage::current().getPainter()->getDrawCallCount(), 1);
}

}
