// The margins of a tall phone beside a background.

#include "shell/scenes/CommonScene.h"
#include "stage/drawing/Program.h"
#include "stage/drawing/RenderTexture.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/pictures/Images.h"
#include "ui/pictures/Shaders.h"

#include <cmath>

namespace {

// Also the number of weights. The shader's array holds 64, so it can't grow beyond that.
constexpr int blurRadius = 40;
constexpr int gradientOpacity = 140;

// Reads the middle once and then a pair of pixels for each step from 1 to RADIUS - 1, so it uses
// RADIUS weights. RADIUS is not defined here: getBlurShader puts the definition before the source.
const char* const blurSource = R"(
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
uniform vec2 pixelSize;
uniform vec2 direction;
uniform float weights[64];

void main()
{
    vec4 sum = texture2D(u_texture, v_texCoord) * weights[0];
    for (int i = 1; i < RADIUS; ++i) {
        vec2 away = float(i) * pixelSize * direction;
        sum += weights[i] * (texture2D(u_texture, v_texCoord + away)
                             + texture2D(u_texture, v_texCoord - away));
    }
    gl_FragColor = v_fragmentColor * sum;
}
)";

// A part of a picture, blurred in one direction.
stage::Texture* blurred(stage::Texture* picture, const stage::Rect& part, stage::Vec2 direction,
                        const std::vector<float>& weights)
{
    const stage::Size whole = picture->getContentSize();
    auto* strip = stage::create<stage::Sprite>(picture, part);
    strip->setAnchorPoint({0, 0});
    // Texture coordinates run over the whole picture, not over the part, so a step is measured
    // against the whole: half a unit, or 0.5 / 480 at a width of 480. The 39 steps reach 19.5
    // units to each side.
    strip->setProgram(CommonScene::getBlurShader({0.5f / whole.width, 0.5f / whole.height},
                                                 direction, blurRadius, weights));
    auto* drawn = stage::create<stage::RenderTexture>(part.size.width, part.size.height);
    drawn->paint(strip);
    return drawn->getTexture();
}

}

std::vector<float> CommonScene::calculateGaussianWeights(int count)
{
    // The middle starts at 1 and gives up twice each neighbour's weight, since a neighbour counts
    // at both sides. The sum stays 1 and the blur keeps the brightness. A count of 3 gives about
    // 0.732, 0.130 and 0.004; a count of 1 skips the loop, which would otherwise divide by zero.
    std::vector<float> weights{1};
    for (int i = 1; i < count; ++i) {
        const float away = static_cast<float>(i) / static_cast<float>(count - 1);
        weights.push_back(std::exp(-4.5f * away * away) / (0.8355428f * static_cast<float>(count)));
        weights[0] -= 2 * weights.back();
    }
    return weights;
}

stage::Program* CommonScene::getBlurShader(stage::Vec2 pixelSize, stage::Vec2 direction, int radius,
                                           const std::vector<float>& weights)
{
    const std::string radiusText = std::to_string(radius);
    // The name carries the radius because that alone changes the source. The rest are uniforms,
    // set on each call.
    stage::Program* program = createFragShader(blurSource, "ShaderBlur" + radiusText,
                                               "#define RADIUS " + radiusText + "\n");
    program->setUniform("pixelSize", {pixelSize.x, pixelSize.y});
    program->setUniform("direction", {direction.x, direction.y});
    program->setUniform("weights", weights);
    return program;
}

void CommonScene::addBackgroundGradients(stage::Node* node, stage::Texture* background,
                                         const std::string& gradient, int z, stage::Vec2 position)
{
    const float margin = sideMargin();
    if (margin == 0 || !background)
        return;
    const std::vector<float> weights = calculateGaussianWeights(blurRadius);
    const stage::Size layout = layoutSize();
    const stage::Size strip{std::ceil(margin), layout.height};
    struct Side {
        float source; // of the strip, in the background
        float place; // from the background's left edge
        float gradientPlace;
        float gradientAnchor;
    };
    // With a layout 480 wide and a margin of 40, the left strip is taken from 0 to 40 and placed
    // at -40, the right one is taken from 440 to 480 and placed at 480.
    for (const Side& side :
         {Side{0, -margin, 0, 1}, Side{layout.width - margin, layout.width, layout.width, 0}}) {
        // Blurring down and then across gives a blur in both directions for 2 * 79 reads a pixel
        // instead of 79 * 79. The second pass starts at 0, as its picture is already the strip.
        stage::Texture* picture = blurred(background, {{side.source, 0}, strip}, {0, 1}, weights);
        picture = blurred(picture, {{0, 0}, strip}, {1, 0}, weights);
        auto* fill = stage::create<stage::Sprite>(picture);
        // Mirrored, so that the column next to the background is the one that continues its edge
        // and no seam shows.
        fill->setFlippedX(true);
        fill->setAnchorPoint({0, 0});
        fill->setPosition(position + stage::Vec2(side.place, 0));
        node->addChild(fill, z);

        stage::Sprite* shade
            = SpriteAt(node, gradient, position + stage::Vec2(side.gradientPlace, 0));
        // Without the gradient picture this side keeps its blurred strip and just isn't darkened.
        if (!shade)
            continue;
        shade->setAnchorPoint({side.gradientAnchor, 0});
        // The layout's height is itself the scale, so a picture one unit high fills the layout.
        shade->setScale(0.5f, layout.height);
        shade->setOpacity(gradientOpacity);
        // The source is 0 at the left, so only the right side's gradient is mirrored.
        shade->setFlippedX(side.source > 0);
        shade->setLocalZ(z);
    }
}
