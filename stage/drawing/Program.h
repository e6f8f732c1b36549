#pragma once

#include "stage/Counted.h"
#include "stage/drawing/Texture.h"

#include <map>
#include <string>
#include <unordered_map>
#include <vector>

namespace stage {

// The numbers that a fragment program reads, by name: one float, or several. They are read when
// the picture is painted, so a custom function just before it may still set them.
class Uniforms: public Counted {
public:
    bool init() { return true; }
    void set(const std::string& name, std::vector<float> numbers);
    // Null when nobody has set them.
    const std::vector<float>* find(const std::string& name) const;

private:
    std::map<std::string, std::vector<float>> byName;
};

// A GL program: the standard vertex program (place, colour, place in the texture) with a fragment
// program of its own. Attribute 0 is the position, 1 the colour, 2 the texture coordinate; the
// varyings are `v_fragmentColor` and `v_texCoord`, the texture is `u_texture`; colours come and
// go multiplied by their opacity. It is compiled when it is first drawn with; one that doesn't
// compile draws like the standard one and says so in the log.
class Program: public Counted {
public:
    bool init(std::string fragmentSource, std::string defines = "");

    const std::string& getFragmentSource() const { return fragmentSource; }
    const std::string& getDefines() const { return defines; }
    // For all who draw with the program; a sprite's own uniforms win.
    void setUniform(const std::string& name, std::vector<float> numbers)
    {
        uniforms.set(name, std::move(numbers));
    }
    const Uniforms& getUniforms() const { return uniforms; }

private:
    friend class Painter;
    mutable GlName gl;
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
