#pragma once

#include "stage/Counted.h"

#include <map>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

namespace stage {

// The numbers that a fragment program reads, by name: one float, or several.
using Uniforms = std::map<std::string, std::vector<float>>;

// A GL program: the standard vertex program (place, colour, place in the texture) with a fragment
// program of its own. Attribute 0 is the position, 1 the colour, 2 the texture coordinate; the
// varyings are `v_color` and `v_texCoord`, the texture is `u_texture`. It is compiled when it is
// first drawn with; one that doesn't compile draws like the standard one and says so in the log.
class Program : public Counted {
public:
    bool init(std::string fragmentSource, std::string defines = "");

    const std::string& getFragmentSource() const { return fragmentSource; }
    const std::string& getDefines() const { return defines; }
    // For all who draw with the program; a sprite's own uniforms win.
    void setUniform(const std::string& name, std::vector<float> numbers)
    {
        uniforms[name] = std::move(numbers);
    }
    const Uniforms& getUniforms() const { return uniforms; }

    // The painter's own; 0 while it has none.
    mutable unsigned glName = 0;

private:
    std::string fragmentSource;
    std::string defines;
    Uniforms uniforms;
};

// Programs by name, kept for the life of the stage.
class Programs {
public:
    Programs();
    Program* find(const std::string& name) const;
    // Keeps the first one of a name.
    Program* add(const std::string& name, Program* program);

    Program* getStandard() const { return standard.get(); }
    Program* getGrayScale() const { return grayScale.get(); }

private:
    Ref<Program> standard;
    Ref<Program> grayScale;
    std::unordered_map<std::string, Ref<Program>> byName;
};

Programs& programs();

}
