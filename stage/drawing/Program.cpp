/*
 * Keeps fragment program sources and the numbers they read, and looks programs up by name. Nothing
 * here calls GL: init only stores text for a later compile. The two built-in programs stay outside
 * the name table, so find doesn't return them unless they are added.
 */
#include "stage/drawing/Program.h"

#include "stage/Stage.h"

namespace stage {
namespace {

constexpr const char* standardSource = R"(
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
void main()
{
    gl_FragColor = v_fragmentColor * texture2D(u_texture, v_texCoord);
}
)";

// The weights add up to 1, so white stays white and opaque pure red becomes a grey of 0.2126.
constexpr const char* grayScaleSource = R"(
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
void main()
{
    vec4 color = v_fragmentColor * texture2D(u_texture, v_texCoord);
    gl_FragColor = vec4(vec3(dot(color.rgb, vec3(0.2126, 0.7152, 0.0722))), color.a);
}
)";

}

void Uniforms::set(const std::string& name, std::vector<float> numbers)
{
    byName[name] = std::move(numbers);
}

const std::vector<float>* Uniforms::find(const std::string& name) const
{
    const auto found = byName.find(name);
    return found == byName.end() ? nullptr : &found->second;
}

bool Program::init(std::string fragmentSource, std::string defines)
{
    this->fragmentSource = std::move(fragmentSource);
    this->defines = std::move(defines);
    return true;
}

Programs& programs() { return *Stage::current().programsPart; }

Programs::Programs()
    : standard(create<Program>(standardSource)), grayScale(create<Program>(grayScaleSource))
{
}

Program* Programs::find(const std::string& name) const
{
    const auto found = byName.find(name);
    return found == byName.end() ? nullptr : found->second.get();
}

Program* Programs::add(const std::string& name, Program* program)
{
    // A taken name keeps its older program, so callers must go on with the returned pointer, not
    // their argument.
    return byName.try_emplace(name, program).first->second.get();
}

}
