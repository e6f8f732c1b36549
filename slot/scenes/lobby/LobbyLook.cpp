/*
 * Makes the drawing parts that pieces of the lobby share. The two functions differ in what they
 * leave to the caller: addSheet attaches its batch node to the parent itself, while
 * glowingParticles returns a node that has yet to be added.
 */
#include "slot/scenes/lobby/LobbyLook.h"

#include "stage/drawing/Texture.h"
#include "ui/sheets/AssetNames.h"
#include "ui/sheets/TextureManager.h"

namespace lobby {

TextureManager* addSheet(stage::Node* parent)
{
    TextureManager* const sheet = TextureManager::textureManagerWithImage(
        Sname("zd_t_lobby.png"), Sname("zd_t_lobby.plist"));
    parent->addChild(sheet->getBatchNode());
    return sheet;
}

stage::Particles* glowingParticles(int total, const std::string& picture,
                                   const stage::ParticleSettings& settings)
{
    auto* const particles = stage::create<stage::Particles>(total);
    particles->settings = settings;
    particles->setTexture(stage::textures().get(picture));
    particles->setBlend(stage::Blend::Additive);
    return particles;
}

}
