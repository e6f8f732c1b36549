#pragma once

#include "stage/Node.h"
#include "stage/drawing/Canvas.h"

#include <string>

namespace stage {

// The sprites of one texture, drawn together at this node's place in the order, by their z among
// themselves. It passes its opacity on from the start.
class SpriteBatch: public Node {
public:
    using Node::init;
    bool init(const std::string& file); // false when the file can't be loaded
    bool init(Texture* texture);

    Texture* getTexture() const { return texture.get(); }
    void setTexture(Texture* texture) { this->texture = texture; }
    // Blending and program of the sprites that have none of their own.
    void setBlend(Blend blend) { this->blend = blend; }
    Blend getBlend() const { return blend; }
    void setProgram(Program* program) { this->program = program; }
    Program* getProgram() const { return program.get(); }

    // Takes sprites of its own texture only; anything else is refused with a line in the log.
    void addChild(Node* child, int z) override;
    using Node::addChild;
    void visit(Canvas& canvas) override;

private:
    Ref<Texture> texture;
    Ref<Program> program;
    Blend blend = Blend::Normal;
};

}
