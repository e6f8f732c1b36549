#pragma once

#include "shell/scenes/CommonTransition.h"

#include <vector>

namespace stage {
class Particles;
}

class TextureManager;

// "JACKPOT!" among stars and flashes, between the machine and the jackpot wheel. Both scenes stand
// still behind it. It takes 3.2 seconds, whatever its duration says.
class ZDJackpotTransition: public CommonTransition {
public:
    using CommonTransition::init;
    bool init(float duration, stage::Scene* incoming);

    void onEnter() override;
    void onLeft() override;

private:
    void mkTitle(TextureManager* sheet);
    void setFlashRate(float perSecond);

    // All of these are children.
    stage::Node* background = nullptr;
    stage::Node* title = nullptr;
    std::vector<stage::Node*> stars;
    std::vector<stage::Node*> sparks;
    std::vector<stage::Particles*> flashes;
};
