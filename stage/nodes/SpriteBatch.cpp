/*
 * Admits sprites that share the batch's texture and sets its program and blending as defaults
 * while its children are visited.
 */
#include "stage/nodes/SpriteBatch.h"

#include "base/Log.h"
#include "stage/nodes/Sprite.h"

namespace stage {

bool SpriteBatch::init(const std::string& file) { return init(textures().get(file)); }

bool SpriteBatch::init(Texture* texture)
{
    if (!texture || !Node::init())
        return false;
    this->texture = texture;
    setCascadeOpacity(true);
    return true;
}

void SpriteBatch::addChild(Node* child, int z)
{
    if (!child)
        return;
    // Another kind of node gives null here and is refused like a sprite of a different texture.
    const auto* sprite = dynamic_cast<const Sprite*>(child);
    if (!child || (sprite && sprite->getTexture() == texture.get()))
        Node::addChild(child, z);
    else
        logLine("A batch takes sprites of its own texture only: " + texture->getPath());
}

void SpriteBatch::visit(Canvas& canvas)
{
    // The defaults have to come off again after the visit, or they would stay in force for what is
    // drawn next.
    canvas.pushDefaults(program.get(), blend);
    Node::visit(canvas);
    canvas.popDefaults();
}

}
