/*
 * Plays a canvas with OpenGL ES 2, into the window or into a texture. Each paint call makes a
 * Target and a Pass; the pass uploads the vertices once, then goes through the items, setting
 * clip, blending, program and texture before drawing each range. Gl holds what outlives a pass,
 * such as compiled programs and buffers. Programs and textures get their GL names at first use,
 * together with the painter's number, so that names from an earlier painter are made anew. The
 * context must be current in all of this. Colours are multiplied by opacity on the way in and
 * divided again when a texture is read.
 */
#include "stage/drawing/Painter.h"

#include "base/Log.h"
#include "stage/device/View.h"
#include "stage/drawing/Canvas.h"

#include <GLES2/gl2.h>
#include <algorithm>
#include <cmath>
#include <cstddef>
#include <unordered_map>
#include <utility>

namespace stage {
namespace {

// u_worldToView holds the scale in xy and the shift in zw, as Pass::use computes them, so one
// uniform takes world points to GL's range from -1 to 1.
constexpr const char* vertexSource = R"(
attribute vec2 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform vec4 u_worldToView;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
void main()
{
    gl_Position = vec4(a_position * u_worldToView.xy + u_worldToView.zw, 0.0, 1.0);
    v_fragmentColor = a_color;
    v_texCoord = a_texCoord;
}
)";

// Goes between a program's defines and its source, which is why shapeSource can use u_texture
// without declaring it.
constexpr const char* fragmentStart = R"(
precision mediump float;
uniform sampler2D u_texture;
)";

// Leaves only the pixels of a clip's shape.
constexpr const char* shapeSource = R"(
uniform float u_threshold;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
void main()
{
    if (v_fragmentColor.a * texture2D(u_texture, v_texCoord).a <= u_threshold)
        discard;
    gl_FragColor = vec4(1.0);
}
)";

// Length counts the elements of an array and parts the floats in each: an array of four vec3 takes
// 12 numbers.
struct ActiveUniform {
    std::string name;
    GLint location = -1;
    GLint length = 1;
    int parts = 1;
};

// Read once after linking, so that drawing doesn't ask GL for names and locations.
struct CompiledProgram {
    GLint worldToView = -1;
    std::vector<ActiveUniform> uniforms;
};

// Doesn't ask whether it worked: a shader that fails to compile makes the linking fail, and link
// handles that.
GLuint compile(GLenum kind, const std::string& source)
{
    const GLuint shader = glCreateShader(kind);
    const char* const text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    return shader;
}

// 0 when it can't be built.
GLuint link(const Program& program)
{
    const GLuint vertex = compile(GL_VERTEX_SHADER, vertexSource);
    const GLuint fragment
        = compile(GL_FRAGMENT_SHADER,
                  program.getDefines() + "\n" + fragmentStart + program.getFragmentSource());
    const GLuint name = glCreateProgram();
    glAttachShader(name, vertex);
    glAttachShader(name, fragment);
    // Bindings count only from the next glLinkProgram on, so they come before it. Equal places in
    // every program let Pass::prepare set up the vertex arrays without knowing which one follows.
    glBindAttribLocation(name, 0, "a_position");
    glBindAttribLocation(name, 1, "a_color");
    glBindAttribLocation(name, 2, "a_texCoord");
    glLinkProgram(name);
    GLint linked = 0;
    glGetProgramiv(name, GL_LINK_STATUS, &linked);
    if (!linked) {
        char reason[1000] = {};
        glGetShaderInfoLog(fragment, sizeof reason, nullptr, reason);
        logLine(std::string("A drawing program doesn't compile: ") + reason);
        glDeleteProgram(name);
    }
    // A linked program keeps its attached shaders; these calls only mark them, and they go when
    // the program does.
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    return linked ? name : 0;
}

// The floats in one element, or 0 for types that inspect leaves out, such as samplers. So
// u_texture keeps GL's initial 0, which is the texture unit that prepare selects.
int partsOf(GLenum type)
{
    switch (type) {
    case GL_FLOAT: return 1;
    case GL_FLOAT_VEC2: return 2;
    case GL_FLOAT_VEC3: return 3;
    case GL_FLOAT_VEC4: return 4;
    default: return 0;
    }
}

CompiledProgram inspect(GLuint program)
{
    CompiledProgram compiled;
    compiled.worldToView = glGetUniformLocation(program, "u_worldToView");
    GLint count = 0;
    glGetProgramiv(program, GL_ACTIVE_UNIFORMS, &count);
    for (GLint at = 0; at < count; ++at) {
        char name[256] = {};
        GLenum type = 0;
        ActiveUniform uniform;
        glGetActiveUniform(program, at, sizeof name, nullptr, &uniform.length, &type, name);
        uniform.location = glGetUniformLocation(program, name);
        // GL reports an array as "name[0]", while uniforms are looked up by the bare name. Without
        // a bracket the whole name stays.
        uniform.name = std::string(name).substr(0, std::string(name).find('['));
        uniform.parts = partsOf(type);
        // The view's uniform is left out because use sets it itself; setUniform would overwrite it
        // with zeros.
        if (uniform.parts > 0 && uniform.location != compiled.worldToView)
            compiled.uniforms.push_back(uniform);
    }
    return compiled;
}

std::uint8_t times(int part, int opacity)
{
    // Adding 127 rounds to the nearest: 101 at opacity 128 gives (12928 + 127) / 255 = 51, where
    // plain division would cut 50.7 to 50.
    return static_cast<std::uint8_t>((part * opacity + 127) / 255);
}

// Images hold plain colours and GL gets multiplied ones, which draw's blending expects. Linear
// filtering then doesn't mix in the colour of invisible pixels.
void multiplyByOpacity(const std::uint8_t* from, std::size_t pixels, std::uint8_t* to)
{
    for (std::size_t at = 0; at < pixels * 4; at += 4) {
        const int opacity = from[at + 3];
        to[at] = times(from[at], opacity);
        to[at + 1] = times(from[at + 1], opacity);
        to[at + 2] = times(from[at + 2], opacity);
        to[at + 3] = from[at + 3];
    }
}

void divideByOpacity(std::vector<std::uint8_t>& pixels)
{
    // Opacity 0 can't be divided by, and 255 changes nothing. The way back isn't exact: 51 at
    // opacity 128 becomes (13005 + 64) / 128 = 102, though 101 may have gone in. The limit is for
    // colours brighter than their opacity, as additive blending can leave them.
    for (std::size_t at = 0; at < pixels.size(); at += 4)
        if (const int opacity = pixels[at + 3]; opacity > 0 && opacity < 255)
            for (std::size_t part = at; part < at + 3; ++part)
                pixels[part] = static_cast<std::uint8_t>(
                    std::min((pixels[part] * 255 + opacity / 2) / opacity, 255));
}

// Lets the static forget find the painter whose context exists now.
Painter* living = nullptr;
unsigned paintersMade = 0;

}

// What a pass draws into, and which part of the world fills it.
struct Painter::Target {
    GLuint frameBuffer = 0;
    Rect viewport; // pixels from the bottom left
    Rect area; // world points
    bool upsideDown = false; // textures: their first row is the top one

    // Pixels in one world point, along each axis.
    Size scale() const
    {
        return {viewport.size.width / area.size.width, viewport.size.height / area.size.height};
    }
};

// The painter's things in the context.
struct Painter::Gl {
    const unsigned number = ++paintersMade;
    std::string version;
    std::unordered_map<GLuint, CompiledProgram> programs;
    Ref<Program> shapeProgram = create<Program>(shapeSource);
    std::vector<std::uint8_t> pixels; // on their way to a texture
    std::vector<GLuint> vertexBuffers; // one for each pass inside a pass
    std::size_t depth = 0;
    GLuint frameBuffer = 0; // for drawing into textures
    GLuint stencil = 0;
    Size stencilSize;
    const Target* target = nullptr; // of the pass that is being played
    int drawCalls = 0;
    int frameDrawCalls = 0;

    GLuint nameOf(const Program* program);
    GLuint nameOf(const Texture* texture);
    void upload(const Texture& texture, int fromRow, int toRow);
    void attach(const Texture& texture, bool withStencil);
};

// Links at the first use with this painter. A failed link is remembered as name 0 with the current
// number, so it isn't tried and logged again for each picture; the standard program steps in. If
// that one has failed too, the result is 0 instead of an endless recursion.
GLuint Painter::Gl::nameOf(const Program* program)
{
    const Program* const standard = stage::programs().getStandard();
    if (!program)
        program = standard;
    if (program->gl.painter != number) {
        program->gl = {link(*program), number};
        if (program->gl.name)
            programs[program->gl.name] = inspect(program->gl.name);
    }
    if (!program->gl.name && program != standard)
        return nameOf(standard);
    return program->gl.name;
}

// Brings the texture up to date before giving its name. Where it binds anything, it is the very
// texture that it returns, so the pass's record of the bound name stays right.
GLuint Painter::Gl::nameOf(const Texture* texture)
{
    const Texture& shown = texture ? *texture : *textures().getWhite();
    if (shown.gl.painter != number) {
        GLuint name = 0;
        glGenTextures(1, &name);
        shown.gl = {name, number};
        glBindTexture(GL_TEXTURE_2D, name);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
        // Only reserves the memory; the pixels follow through upload, which multiplies them by
        // their opacity.
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, shown.getPixelWidth(), shown.getPixelHeight(), 0,
                     GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
        upload(shown, 0, shown.getPixelHeight());
    } else if (shown.changedTop < shown.changedBottom) {
        // Known already, but some rows have changed since: only those from changedTop up to, not
        // including, changedBottom are sent.
        glBindTexture(GL_TEXTURE_2D, shown.gl.name);
        upload(shown, shown.changedTop, shown.changedBottom);
    }
    // Without this the same rows would be sent again at every use.
    shown.changedTop = shown.changedBottom = 0;
    return shown.gl.name;
}

void Painter::Gl::upload(const Texture& texture, int fromRow, int toRow)
{
    const std::size_t width = texture.getPixelWidth();
    const std::size_t count = width * (toRow - fromRow);
    pixels.resize(count * 4);
    // Rows 10 to 30 of a texture 100 wide start at byte 100 * 10 * 4 = 4000 and make 2000 pixels.
    multiplyByOpacity(&texture.getImage().pixels[width * fromRow * 4], count, pixels.data());
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, fromRow, texture.getPixelWidth(), toRow - fromRow, GL_RGBA,
                    GL_UNSIGNED_BYTE, pixels.data());
}

void Painter::Gl::attach(const Texture& texture, bool withStencil)
{
    // Comes first because it also sends changed rows, so that drawing lands on top of the image's
    // present state.
    const GLuint name = nameOf(&texture);
    if (!frameBuffer)
        glGenFramebuffers(1, &frameBuffer);
    if (!stencil)
        glGenRenderbuffers(1, &stencil);
    glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, name, 0);
    const Size size{static_cast<float>(texture.getPixelWidth()),
                    static_cast<float>(texture.getPixelHeight())};
    // One stencil serves all textures and gets new storage when the size changes, since ES 2 wants
    // attachments of one size.
    if (withStencil && stencilSize != size) {
        stencilSize = size;
        glBindRenderbuffer(GL_RENDERBUFFER, stencil);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, texture.getPixelWidth(),
                              texture.getPixelHeight());
    }
    // Reading needs no stencil, and one left from a texture of another size would make the frame
    // buffer incomplete, so 0 takes it off.
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER,
                              withStencil ? stencil : 0);
}

// Plays one canvas into one target. It remembers what the context is set to, so that pictures of
// one look follow each other without a word.
struct Painter::Pass {
    Gl& gl;
    Canvas& canvas;
    const Target& target;

    static constexpr int stencilBits = 8;

    const Program* program = nullptr; // none yet
    GLuint programName = 0;
    GLuint textureName = 0;
    int clip = -1;
    // Together with stencilMask this tells what the stencil holds, so that clips inside the same
    // shape can go on using it.
    int shapeClip = 0; // the innermost one that the stencil holds
    // The lowest bit that is still unused. At stencilBits none is left, and the next shapes begin
    // by emptying the stencil.
    int freeBit = stencilBits;
    GLint stencilMask = 0;

    void play()
    {
        // Kept for readPixel, and put back at the end because a custom function may play another
        // pass inside this one.
        const Target* const outer = std::exchange(gl.target, &target);
        // Each depth has a buffer of its own: an inner pass would otherwise overwrite vertices
        // that the outer one has yet to draw.
        if (++gl.depth > gl.vertexBuffers.size())
            glGenBuffers(1, &gl.vertexBuffers.emplace_back());
        // Sorting moves the items but not the vertices, which stay where each item's first and
        // count expect them.
        const std::vector<DrawItem>& items = canvas.getItems();
        const std::vector<CanvasVertex>& vertices = canvas.getVertices();
        glBindBuffer(GL_ARRAY_BUFFER, gl.vertexBuffers[gl.depth - 1]);
        glBufferData(GL_ARRAY_BUFFER,
                     static_cast<GLsizeiptr>(vertices.size() * sizeof(CanvasVertex)),
                     vertices.data(), GL_STREAM_DRAW);
        prepare();
        for (const DrawItem& item : items) {
            if (!item.custom) {
                draw(item);
                continue;
            }
            item.custom();
            // The function may have changed the program, buffers or clipping, so the pass's record
            // of them no longer holds.
            prepare();
        }
        --gl.depth;
        gl.target = outer;
        // glClear obeys the scissor, so a box left on would cut the clearing of a later paint.
        glDisable(GL_SCISSOR_TEST);
        glDisable(GL_STENCIL_TEST);
    }

    // Sets the context up from nothing: somebody else may have used it.
    void prepare()
    {
        glBindFramebuffer(GL_FRAMEBUFFER, target.frameBuffer);
        const Rect& port = target.viewport;
        glViewport(static_cast<GLint>(port.minX()), static_cast<GLint>(port.minY()),
                   static_cast<GLsizei>(port.size.width), static_cast<GLsizei>(port.size.height));
        glBindBuffer(GL_ARRAY_BUFFER, gl.vertexBuffers[gl.depth - 1]);
        // While a buffer is bound, GL takes these pointers as byte offsets into it.
        const auto offset = [](std::size_t bytes) { return reinterpret_cast<const void*>(bytes); };
        constexpr GLsizei stride = sizeof(CanvasVertex);
        glVertexAttribPointer(0, 2, GL_FLOAT, GL_FALSE, stride,
                              offset(offsetof(CanvasVertex, position)));
        // GL_TRUE brings the bytes from 0 to 255 to the range from 0 to 1 that the shaders work
        // with.
        glVertexAttribPointer(1, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride,
                              offset(offsetof(CanvasVertex, color)));
        glVertexAttribPointer(2, 2, GL_FLOAT, GL_FALSE, stride,
                              offset(offsetof(CanvasVertex, texture)));
        for (const GLuint attribute : {0, 1, 2})
            glEnableVertexAttribArray(attribute);
        glActiveTexture(GL_TEXTURE0);
        glDisable(GL_DEPTH_TEST);
        glDisable(GL_CULL_FACE);
        glEnable(GL_BLEND);
        // Forgets what was bound, so that the next item binds its own. The clip of -1 matches no
        // item, and the full freeBit makes the next shapes empty the stencil, whose content is
        // unknown here.
        programName = textureName = 0;
        clip = -1;
        freeBit = stencilBits;
    }

    void draw(const DrawItem& item)
    {
        // Before the rest, because drawing a clip's shapes binds other programs and textures,
        // which the calls below then replace.
        if (item.clip != clip)
            setClip(item.clip);
        // Colours come multiplied, so they are added as they are. Normal keeps 1 - opacity of what
        // is below: at opacity 0.25, three quarters. Additive keeps all of it.
        glBlendFunc(GL_ONE, item.blend == Blend::Additive ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
        use(item.program.get(), item.uniforms.get());
        drawTriangles(item);
    }

    void drawTriangles(const DrawItem& item)
    {
        const GLuint name = gl.nameOf(item.texture.get());
        if (name != textureName)
            glBindTexture(GL_TEXTURE_2D, textureName = name);
        glDrawArrays(GL_TRIANGLES, item.first, item.count);
        ++gl.drawCalls;
    }

    void use(const Program* wanted, const Uniforms* own)
    {
        const GLuint name = gl.nameOf(wanted);
        const CompiledProgram& compiled = gl.programs[name];
        if (name != programName) {
            glUseProgram(programName = name);
            // An area from 0 to 400 gives x = 0.005 and a shift of -200 * 0.005 = -1, so 0 lands
            // on -1 and 400 on 1.
            const float x = 2 / target.area.size.width;
            // The negative scale puts the top of the area into row 0 of a texture, where images
            // have their top row too.
            const float y = (target.upsideDown ? -2 : 2) / target.area.size.height;
            const Vec2 middle = target.area.center();
            glUniform4f(compiled.worldToView, x, y, -middle.x * x, -middle.y * y);
        }
        // Also when the program stays the same: GL keeps uniforms in the program, and those of the
        // last picture would show in this one.
        for (const ActiveUniform& uniform : compiled.uniforms)
            setUniform(uniform, own, wanted);
    }

    // The picture's own numbers, else the program's, else 0.
    static void setUniform(const ActiveUniform& uniform, const Uniforms* own,
                           const Program* program)
    {
        const std::vector<float>* numbers = own ? own->find(uniform.name) : nullptr;
        if (!numbers && program)
            numbers = program->getUniforms().find(uniform.name);
        // Starts as zeros, so a list that is too short leaves the rest at 0.
        float given[256] = {};
        // Parts is at least 1, as inspect keeps no others. An array of vec3 sets at most 256 / 3 =
        // 85 elements, which keeps the copy inside the buffer.
        const GLint length = std::min(uniform.length, 256 / uniform.parts);
        if (numbers)
            std::copy_n(numbers->begin(),
                        std::min<std::size_t>(numbers->size(), length * uniform.parts), given);
        const auto set = uniform.parts == 1 ? glUniform1fv
            : uniform.parts == 2            ? glUniform2fv
            : uniform.parts == 3            ? glUniform3fv
                                            : glUniform4fv;
        set(uniform.location, length, given);
    }

    void setClip(int index)
    {
        const Clip& wanted = canvas.getClips()[index];
        // Walks outwards to the nearest clip with a shape, as a clip with only a box shares the
        // stencil of the shape around it. Reaching 0 means that no shape applies.
        int shape = index;
        while (shape > 0 && !canvas.getClips()[shape].hasShape)
            shape = canvas.getClips()[shape].outer;
        if (shape == 0)
            glDisable(GL_STENCIL_TEST);
        else
            setShapes(shape);
        // After the shapes, because drawShapes turns the scissor off.
        if (wanted.hasBox)
            setBox(wanted.box);
        else
            glDisable(GL_SCISSOR_TEST);
        clip = index;
    }

    void setBox(const Rect& box)
    {
        const Size scale = target.scale();
        const float left = (box.minX() - target.area.minX()) * scale.width;
        const float right = (box.maxX() - target.area.minX()) * scale.width;
        float bottom = (box.minY() - target.area.minY()) * scale.height;
        float top = (box.maxY() - target.area.minY()) * scale.height;
        // Rows of a texture count from the top: in a height of 100, a box from 10 to 30 above the
        // bottom becomes 70 to 90.
        if (target.upsideDown) {
            std::swap(bottom, top);
            bottom = target.viewport.size.height - bottom;
            top = target.viewport.size.height - top;
        }
        const auto pixel = [](float at) { return static_cast<GLint>(std::lround(at)); };
        glEnable(GL_SCISSOR_TEST);
        // GL refuses negative sizes; an empty box becomes size 0 and lets nothing through.
        glScissor(pixel(target.viewport.minX() + left), pixel(target.viewport.minY() + bottom),
                  std::max(pixel(right) - pixel(left), 0), std::max(pixel(top) - pixel(bottom), 0));
    }

    // Each shape of the chain takes a bit of the stencil, which is emptied when all are taken.
    void setShapes(int innermost)
    {
        glEnable(GL_STENCIL_TEST);
        if (freeBit == stencilBits || shapeClip != innermost)
            drawShapes(innermost);
        // Pictures must not change the stencil, and they show only where every bit of the chain is
        // set: with shapes in bits 2 and 3 the mask is 12, and a pixel needs both.
        glStencilMask(0);
        glStencilFunc(GL_EQUAL, stencilMask, stencilMask);
    }

    void drawShapes(int innermost)
    {
        std::vector<int> chain;
        for (int at = innermost; at > 0; at = canvas.getClips()[at].outer)
            if (canvas.getClips()[at].hasShape)
                chain.push_back(at);
        // The chain runs from the inside out, so with more than eight shapes the innermost eight
        // count.
        if (chain.size() > stencilBits)
            chain.resize(stencilBits);

        // The scissor would cut both the clearing and the shapes, and the stencil has to serve
        // later clips with other boxes.
        glDisable(GL_SCISSOR_TEST);
        // With six bits taken, two more shapes fit into bits 6 and 7, while three make 9 and start
        // over from an empty stencil. Bits not taken since then are still 0, so they need no
        // clearing of their own.
        if (freeBit + static_cast<int>(chain.size()) > stencilBits) {
            // glClear obeys this mask, so all bits have to be open first.
            glStencilMask(0xff);
            glClearStencil(0);
            glClear(GL_STENCIL_BUFFER_BIT);
            freeBit = 0;
        }
        shapeClip = innermost;
        stencilMask = 0;
        // Shapes leave their mark in the stencil only; no colour reaches the picture.
        glColorMask(GL_FALSE, GL_FALSE, GL_FALSE, GL_FALSE);
        // Writes the shape's bit where a pixel survives the shader. Discarded pixels leave it at
        // 0, and overlapping items of one shape add up to one area.
        glStencilOp(GL_KEEP, GL_KEEP, GL_REPLACE);
        for (const int at : chain) {
            const Clip& shape = canvas.getClips()[at];
            const GLint bit = 1 << freeBit++;
            stencilMask |= bit;
            glStencilMask(bit);
            glStencilFunc(GL_ALWAYS, bit, 0xff);
            for (int number = 0; number < shape.shapeItemCount; ++number) {
                const DrawItem& item = canvas.getShapeItems()[shape.firstShapeItem + number];
                // Drawn shapes end in the middle of their soft edges.
                const float least = item.texture ? shape.alphaThreshold : 0.5f;
                // Set on the program itself and read back by use, which gets no uniforms of the
                // picture's own.
                gl.shapeProgram->setUniform("u_threshold", {least});
                use(gl.shapeProgram.get(), nullptr);
                drawTriangles(item);
            }
        }
        glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
        glStencilOp(GL_KEEP, GL_KEEP, GL_KEEP);
    }
};

// Needs a current context, as it asks GL for its limits at once.
Painter::Painter(): gl(std::make_unique<Gl>())
{
    const auto* version = reinterpret_cast<const char*>(glGetString(GL_VERSION));
    gl->version = version ? version : "";
    GLint largest = 0;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &largest);
    if (largest > 0)
        textures().setLargestSize(largest);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
    living = this;
}

// The context goes with the painter, and with it everything in it.
Painter::~Painter() { living = nullptr; }

void Painter::forget(const GlName& texture)
{
    // A name means something only in the context that made it; after a change of painter, the same
    // number could belong to another texture.
    if (texture.name && living && living->gl->number == texture.painter)
        glDeleteTextures(1, &texture.name);
}

void Painter::paint(Canvas& canvas)
{
    const Target target{0, view().getViewport(), view().getVisibleRect(), false};
    gl->drawCalls = 0;
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glClearColor(0, 0, 0, 1);
    // Clearing isn't bound to the viewport, so the borders around the design area turn black as
    // well.
    glClear(GL_COLOR_BUFFER_BIT);
    Pass{*gl, canvas, target}.play();
    // Kept apart, so that drawing into textures after the frame doesn't change the reported count.
    gl->frameDrawCalls = gl->drawCalls;
}

void Painter::paintToTexture(Canvas& canvas, const Rect& area, Texture* texture, ColorF clearColor,
                             bool clear)
{
    // Binds the texture's frame buffer, so it has to come before the clearing.
    gl->attach(*texture, true);
    if (clear) {
        // Multiplied by its opacity, like all other colours in a texture.
        glClearColor(clearColor.r * clearColor.a, clearColor.g * clearColor.a,
                     clearColor.b * clearColor.a, clearColor.a);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    const Target target{gl->frameBuffer, {{0, 0}, texture->getContentSizeInPixels()}, area, true};
    Pass{*gl, canvas, target}.play();
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
}

// The rows need no turning here, since textures are drawn with their top row first.
Image Painter::readTexture(const Texture& texture) const
{
    Image image{texture.getPixelWidth(), texture.getPixelHeight(), {}};
    image.pixels.resize(static_cast<std::size_t>(image.width) * image.height * 4);
    gl->attach(texture, false);
    glReadPixels(0, 0, image.width, image.height, GL_RGBA, GL_UNSIGNED_BYTE, image.pixels.data());
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    divideByOpacity(image.pixels);
    return image;
}

Image Painter::readFrame() const
{
    const Size size = view().getWindowPixels();
    const int width = static_cast<int>(size.width);
    const int height = static_cast<int>(size.height);
    const std::size_t row = static_cast<std::size_t>(width) * 4;
    std::vector<std::uint8_t> read(row * height);
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, read.data());

    Image image{width, height, {}};
    image.pixels.reserve(read.size());
    // GL reads from the bottom row upwards, while an Image starts with its top row.
    for (int from = height - 1; from >= 0; --from)
        image.pixels.insert(image.pixels.end(), read.begin() + row * from,
                            read.begin() + row * (from + 1));
    // The window shows no opacity, so the image is made opaque whatever the frame buffer holds
    // there.
    for (std::size_t at = 3; at < image.pixels.size(); at += 4)
        image.pixels[at] = 255;
    return image;
}

void Painter::readPixel(int x, int y, unsigned char rgba[4]) const
{
    const bool upsideDown = gl->target && gl->target->upsideDown;
    // Counts y from the bottom in either case: in a texture 100 high, y = 0 reads row 99. The
    // colour stays multiplied by its opacity.
    const int row = upsideDown ? static_cast<int>(gl->target->viewport.size.height) - 1 - y : y;
    glReadPixels(x, row, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, rgba);
}

const std::string& Painter::getVersion() const { return gl->version; }

int Painter::getDrawCallCount() const { return gl->frameDrawCalls; }

}
