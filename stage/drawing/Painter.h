#pragma once

#include "stage/Geometry.h"
#include "stage/drawing/Texture.h"

#include <memory>
#include <string>

namespace stage {

class Canvas;

// Plays a canvas with OpenGL ES 2 in the current context.
class Painter {
public:
    Painter();
    ~Painter();

    // The window's frame: the design area as large as it fits, black around it.
    void paint(Canvas& canvas);
    // Into a texture that can be drawn at once, upright like any other: the design-space area
    // `area` fills it; `clear` empties it first. The texture's pixels in memory stay as they were.
    void paintToTexture(Canvas& canvas, const Rect& area, Texture* target, ColorF clearColor,
                        bool clear);
    // What the window's frame shows right now.
    Image readFrame() const;
    // The picture as the painter has it.
    Image readTexture(const Texture& texture) const;
    // Inside a custom function of a canvas: one pixel of what has been painted so far, counted
    // from the bottom left of the frame or picture.
    void readPixel(int x, int y, unsigned char rgba[4]) const;

    // "OpenGL ES 3.2 ..." and the like.
    const std::string& getVersion() const;
    // Of the window's last frame.
    int getDrawCallCount() const;
    // Frees the painter's copy of a texture, if the painter is still there.
    static void forget(const GlName& texture);

private:
    struct Target;
    struct Pass;
    struct Gl;
    std::unique_ptr<Gl> gl;
};

}
