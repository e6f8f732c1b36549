#pragma once

#include "stage/Geometry.h"

namespace stage {

// The depth of the frame that an app wants to draw on, in bits.
struct FrameFormat {
    int red = 8, green = 8, blue = 8, alpha = 8;
    int depth = 24;
    int stencil = 8;
    int samples = 0;
};

// The app that stands on the stage. Whoever runs the stage makes it first, asks for the frame's
// format, and then tells it what happens to it; the view knows the window's pixels before
// `launch`.
class App {
public:
    virtual ~App() = default;
    virtual FrameFormat getFrameFormat() const { return {}; }
    virtual bool launch() = 0;
    virtual void enterBackground() = 0;
    virtual void enterForeground() = 0;
    virtual void terminate() = 0;
};

// The game's own app: the one that a phone or a desktop starts. It lives as long as the process.
App& gameApp();

}
