#pragma once

#include "stage/Geometry.h"
#include "stage/Texture.h"

#include <memory>
#include <string>

namespace stage {

class Canvas;

// Plays a canvas with OpenGL ES 2 in the current context.
class Painter {
public:
    Painter();
    ~Painter();

    // The window's frame.
    void paint(Canvas& canvas);
    // Into a picture of its own: the design-space area `area` fills width x height pixels.
    // Rows of the result count from the top.
    Image paintToImage(Canvas& canvas, const Rect& area, int width, int height);
    // The same into a texture that can be drawn at once; `clear` empties it first.
    void paintToTexture(Canvas& canvas, const Rect& area, Texture* target, ColorF clearColor,
                        bool clear);
    // What the window's frame shows right now.
    Image readFrame() const;
    // Inside a custom function of a canvas: one pixel of what has been painted so far.
    void readPixel(int x, int y, unsigned char rgba[4]) const;

    // "OpenGL ES 3.2 ..." and the like.
    const std::string& getVersion() const;
    int getDrawCallCount() const;
    void forget(unsigned textureName);

private:
    struct Gl;
    std::unique_ptr<Gl> gl;
};

}
