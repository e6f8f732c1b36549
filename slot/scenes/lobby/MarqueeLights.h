#pragma once

#include "stage/Node.h"
#include "stage/drawing/Canvas.h"

#include <vector>

class TextureManager;

// A ring of bulbs around a rectangle. A wave runs along it for ten seconds, then odd and even bulbs
// blink for ten; all rings keep in step.
class MarqueeLights: public stage::Node {
public:
    struct Ring {
        stage::Rect around;
        int across = 0; // bulbs on the top edge, and on the bottom one
        int down = 0; // on each side
        stage::Blend glow = stage::Blend::Normal;
    };

    using Node::init;
    bool init(TextureManager* sheet, const Ring& ring);

    // Of a bulb, counted clockwise from the top left corner: 0 to 255.
    static int brightness(int bulb, int bulbs, double seconds);

private:
    void updateLights();

    std::vector<stage::Node*> lights;
};
