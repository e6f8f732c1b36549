/*
 * Holds the fragment sources of several picture effects and makes programs of them, which
 * stage::programs() keeps by name. The create functions go through createFragShader, except the
 * one for black and white, which gives the stage's own grey program further names. spriteWithSweep
 * joins the sweeping source to a sprite, sets its fixed numbers once and leaves the running time
 * to the sprite's draw hook.
 */
#include "ui/pictures/Shaders.h"

#include "base/Dates.h"
#include "stage/drawing/Program.h"
#include "stage/drawing/SpriteFrame.h"
#include "ui/pictures/CustomCommandSprite.h"

#include <cmath>

namespace {

// Colours are multiplied by their opacity, both the texture's and the sprite's.
const std::string varyings = R"(
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
const vec3 luma = vec3(0.2126, 0.7152, 0.0722);
)";

// The sprite's colour is applied first and so gets inverted too. The factor color.a keeps fully
// transparent pixels at 0; without it they would come out white.
const std::string inverted = varyings + R"(
void main()
{
    vec4 color = v_fragmentColor * texture2D(u_texture, v_texCoord);
    gl_FragColor = vec4((1.0 - color.rgb) * color.a, color.a);
}
)";

// Goes from RGB to hue, saturation and lightness and back. Red (1, 0, 0) with u_dH 120 has
// lightness 0.5, saturation 1 and hue 120 / 360; low is 0 and high 1, and only the green place,
// 1/3, gets high. channel takes back a single turn, so every hue comes out right for shifts from
// -240 to 240. A grey counts as hue 0, so raising u_dS alone makes it reddish. u_dL is added at
// the end in proportion to the opacity, which leaves transparent pixels at 0.
const std::string shifted = varyings + R"(
uniform float u_dH;
uniform float u_dS;
uniform float u_dL;

float hueOf(vec3 color, float most, float range)
{
    if (range == 0.0)
        return 0.0;
    if (most == color.r)
        return 60.0 * (color.g - color.b) / range + (color.g >= color.b ? 0.0 : 360.0);
    if (most == color.g)
        return 60.0 * (color.b - color.r) / range + 120.0;
    return 60.0 * (color.r - color.g) / range + 240.0;
}

float saturationOf(float lightness, float range)
{
    if (lightness == 0.0 || range == 0.0)
        return 0.0;
    return range / (lightness <= 0.5 ? 2.0 * lightness : 2.0 - 2.0 * lightness);
}

float channel(float low, float high, float place)
{
    if (place < 0.0)
        place += 1.0;
    if (place > 1.0)
        place -= 1.0;
    if (place < 1.0 / 6.0)
        return low + (high - low) * 6.0 * place;
    if (place < 0.5)
        return high;
    if (place < 2.0 / 3.0)
        return low + (high - low) * 6.0 * (2.0 / 3.0 - place);
    return low;
}

void main()
{
    vec4 texel = texture2D(u_texture, v_texCoord);
    float most = max(texel.r, max(texel.g, texel.b));
    float least = min(texel.r, min(texel.g, texel.b));
    float lightness = (most + least) / 2.0;
    float hue = (hueOf(texel.rgb, most, most - least) + u_dH) / 360.0;
    float saturation = clamp(saturationOf(lightness, most - least) + u_dS, 0.0, 1.0);
    float high = lightness < 0.5 ? lightness * (1.0 + saturation)
                                 : lightness + saturation - lightness * saturation;
    float low = 2.0 * lightness - high;
    vec3 color = vec3(channel(low, high, hue + 1.0 / 3.0), channel(low, high, hue),
                      channel(low, high, hue - 1.0 / 3.0));
    gl_FragColor = v_fragmentColor * vec4(color + u_dL * texel.a, texel.a);
}
)";

// Grey is the weighted sum of the channels, so this works on colours multiplied by opacity without
// dividing first. Pure red has the grey 0.2126 and becomes (0.6063, 0.1063, 0.1063).
const std::string desaturated = varyings + R"(
void main()
{
    vec4 color = v_fragmentColor * texture2D(u_texture, v_texCoord);
    gl_FragColor = vec4(mix(color.rgb, vec3(dot(color.rgb, luma)), 0.5), color.a);
}
)";

// u_alpha scales all four channels, as colours multiplied by their opacity need. It has to be set:
// at 0 nothing is seen, whatever u_intensity is.
const std::string sepia = varyings + R"(
uniform float u_intensity;
uniform float u_alpha;
void main()
{
    vec4 texel = texture2D(u_texture, v_texCoord);
    vec3 paper = 0.8 * vec3(dot(texel.rgb, vec3(0.393, 0.769, 0.189)),
                            dot(texel.rgb, vec3(0.349, 0.686, 0.168)),
                            dot(texel.rgb, vec3(0.272, 0.534, 0.131)));
    gl_FragColor = v_fragmentColor * vec4(mix(texel.rgb, paper, u_intensity), texel.a) * u_alpha;
}
)";

// The noise needs large numbers, which medium precision doesn't have everywhere.
const std::string frozen = R"(
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#endif
)" + varyings
    + R"(
uniform float u_intensity;

float hash(vec2 place) { return fract(sin(dot(place, vec2(127.1, 311.7))) * 43758.5453123); }

float noise(vec2 place)
{
    vec2 cell = floor(place);
    vec2 inside = fract(place);
    vec2 smoothed = inside * inside * (3.0 - 2.0 * inside);
    return mix(mix(hash(cell), hash(cell + vec2(1.0, 0.0)), smoothed.x),
               mix(hash(cell + vec2(0.0, 1.0)), hash(cell + vec2(1.0, 1.0)), smoothed.x),
               smoothed.y);
}

float pebble(vec2 place)
{
    return noise(place * 2.0) / 2.0 + noise(place * 4.0) / 4.0 + noise(place * 8.0) / 8.0
        + noise(place * 16.0) / 16.0;
}

float pattern(vec2 place)
{
    return pebble(2.0 * place) * 50.0 * u_intensity + pebble(20.0 * v_texCoord) * 10.0 * u_intensity;
}

void main()
{
    float here = pattern(v_texCoord);
    vec2 slope = vec2(pattern(v_texCoord + vec2(0.001, 0.0)) - here,
                      pattern(v_texCoord + vec2(0.0, 0.001)) - here);
    vec4 color = texture2D(u_texture, v_texCoord + slope * 0.01);
    vec3 ice = vec3(dot(color.rgb, vec3(0.272, 0.534, 0.131)),
                    dot(color.rgb, vec3(0.349, 0.686, 0.168)),
                    dot(color.rgb, vec3(0.393, 0.769, 0.189)));
    vec3 mixed = mix(color.rgb, ice, u_intensity);
    float contrast = 1.0 + 0.5 * u_intensity;
    gl_FragColor = vec4(clamp((mixed - 0.5) * contrast + 0.5, 0.0, 1.0), color.a);
}
)";

// The line crosses in u_repeatTime, and min holds it at the sheet's far corner for the rest. With
// 2 and 3 seconds, time 1 gives 0.2 * 5 / 2 = 0.5, half way, while time 4 gives 2, cut to 1. The
// glow fades with the distance measured in thicknesses, and smoothstep keeps it off pixels whose
// opacity is 0.05 or less.
const std::string sweeping = varyings + R"(
uniform float u_time;
uniform float u_thickness;
uniform float u_repeatTime;
uniform float u_restTime;
void main()
{
    vec4 texel = texture2D(u_texture, v_texCoord);
    float round = u_repeatTime + u_restTime;
    float position = min(1.0, fract(u_time / round) * round / u_repeatTime);
    float line = ((v_texCoord.x + v_texCoord.y) / 2.0 - position) / u_thickness;
    vec3 glow = vec3(1.0, 0.9, 0.7) * exp(-line * line) * 0.7;
    gl_FragColor = v_fragmentColor
        * vec4(texel.rgb + glow * smoothstep(0.05, 0.2, texel.a), texel.a);
}
)";

}

// Source and defines count only while the name is unknown, so another variant of a source needs a
// name of its own.
stage::Program* createFragShader(const std::string& fragmentSource, const std::string& name,
                                 const std::string& defines)
{
    if (stage::Program* const known = stage::programs().find(name))
        return known;
    return stage::programs().add(name, stage::create<stage::Program>(fragmentSource, defines));
}

// Compiles nothing here: one and the same program is entered under both names, so a search for
// either finds it.
stage::Program* createBWShader()
{
    stage::Program* const grayScale = stage::programs().getGrayScale();
    stage::programs().add("BWShaderMVP", grayScale);
    return stage::programs().add("BWShader", grayScale);
}

// Unlike the grey one, this makes a separate program for each name, both from the same source; the
// caller gets the second.
stage::Program* createInvertColorShader()
{
    createFragShader(inverted, "InvertColorShaderMVP");
    return createFragShader(inverted, "InvertColorShader");
}

stage::Program* createHslShader() { return createFragShader(shifted, "HslShader"); }

stage::Program* createDesaturateShader()
{
    return createFragShader(desaturated, "DesaturateShader");
}

stage::Program* createSepiaShader() { return createFragShader(sepia, "SepiaShader"); }
// With u_intensity 0 the pattern is flat and the picture stays as it is. Higher values bend the
// place that is read along the noise's slope, mix in a tone with blue strongest and raise the
// contrast by up to half; the clamp brings what falls below 0 back, such as black, which would be
// -0.25 at intensity 1.
stage::Program* createFrozenShader() { return createFragShader(frozen, "FrozenShader"); }

namespace {

// How far along the sweep's way through the whole sheet the frame's bottom left corner lies.
double placeOfCorner(const stage::SpriteFrame& frame)
{
    // Without a texture there is no sheet size to divide by.
    if (!frame.getTexture())
        return 0;
    const stage::Size sheet = frame.getTexture()->getContentSize();
    const stage::Rect& rect = frame.getRect();
    // The same measure as the shader's (x + y) / 2, with y counted downwards: a left edge at 100
    // and a lower edge at 300 in a sheet of 1000 by 1000 give 0.2. Both have to change together.
    return (rect.minX() / sheet.width + rect.maxY() / sheet.height) / 2;
}

}

// The shader's line starts at the sheet's corner, not the frame's, so the start is moved back by
// the time it takes to reach the frame. With a delay of 1, a sweep of 2 and a corner at 0.2, the
// start is 0.6 from now; 0.4 later, when the delay is over, the line is at 0.2.
CustomCommandSprite* spriteWithSweep(stage::SpriteFrame* frame, float startDelay,
                                     float sweepDuration, float thickness, float restDuration)
{
    auto* const sprite = stage::create<CustomCommandSprite>(frame);
    if (!sprite)
        return nullptr;
    sprite->setProgram(createFragShader(sweeping, "SheepShader"));
    sprite->setUniform("u_repeatTime", {sweepDuration});
    sprite->setUniform("u_restTime", {restDuration});
    sprite->setUniform("u_thickness", {thickness});
    // The line passes the frame's own corner when the delay is over, wherever in its sheet it lies.
    const double start = currentDate() + startDelay - sweepDuration * placeOfCorner(*frame);
    const double round = sweepDuration + restDuration;
    sprite->drawHook = [=] {
        // The remainder is taken in double and only then made a float, which could not hold the
        // fractions of a large count of seconds.
        const double time = std::fmod(currentDate() - start, round);
        sprite->setUniform("u_time", {static_cast<float>(time)});
    };
    return sprite;
}
