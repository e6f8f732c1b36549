#pragma once

#include "stage/Node.h"
#include "stage/drawing/Canvas.h"

#include <functional>

namespace stage {

// A picture made from other nodes; upright, like any other. Without a painter it stays empty.
class RenderTexture: public Counted {
public:
    // Sizes in points; the picture has as many pixels as the content scale factor asks.
    bool init(float width, float height);

    // Draws at once whatever the function visits. Coordinates are points from the bottom left of
    // the picture.
    void paint(const std::function<void(Canvas&)>& draw, ColorF background = {0, 0, 0, 0},
               bool clear = true);
    void paint(Node* node, ColorF background = {0, 0, 0, 0});

    Texture* getTexture() const { return texture.get(); }
    Image toImage() const;
    bool save(const std::string& path) const;

private:
    Size size;
    Ref<Texture> texture;
};

}
