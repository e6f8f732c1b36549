#pragma once

#include "stage/Canvas.h"
#include "stage/Node.h"

#include <string>

namespace stage {

// The sprites of one texture, drawn together at this node's place in the order, by their z among
// themselves. It passes its opacity on from the start.
class SpriteBatch : public Node {
public:
    using Node::init;
    bool init(const std::string& file); // false when the file can't be loaded
    bool init(Texture* texture);

    Texture* getTexture() const { return texture.get(); }
    void setTexture(Texture* texture) { this->texture = texture; }
    void setBlend(Blend blend) { this->blend = blend; }
    Blend getBlend() const { return blend; }

    // Takes sprites of its own texture only; anything else is refused with a line in the log.
    void addChild(Node* child, int z) override;
    using Node::addChild;

private:
    Ref<Texture> texture;
    Blend blend = Blend::Normal;
};

}
