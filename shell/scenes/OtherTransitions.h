#pragma once

#include "shell/scenes/CommonTransition.h"

namespace stage {
class Sprite;
class Texture;
}

// Ways between two screens for special occasions. Input is off from the moment one is made.

// Behind a curtain that fades in, hides the change, rests for the transition's duration and fades
// out again.
class CurtainTransition: public CommonTransition {
public:
    void onEnter() override;

protected:
    bool init(float seconds, stage::Scene* incoming, stage::Sprite* curtain);
    virtual void curtainFalls() {}
    virtual void curtainRises() {}

private:
    stage::Sprite* curtain = nullptr; // a child
};

// The curtain is a picture with coins raining before it.
class FeatureTransition: public CurtainTransition {
public:
    virtual bool init(float seconds, stage::Scene* incoming);

protected:
    virtual void dropCoin() = 0;
    virtual stage::Node* createCoinsNode() = 0; // holds the coins
    virtual int transitionSnd() const { return -1; }
    virtual stage::Sprite* createBackground();
    void curtainFalls() override;
    void curtainRises() override;

    stage::Node* coins = nullptr; // a child
};

// The curtain is the running scene as it looks now, with a node of the caller's before it.
class CrossFadeTransition: public CurtainTransition {
public:
    bool init(float seconds, stage::Scene* incoming, stage::Node* above);
};

// A picture fades in over the old scene; without one the new scene is there at once.
class NullTransition: public CommonTransition {
public:
    bool init(float seconds, stage::Scene* incoming, stage::Texture* picture);
    void onEnter() override;

private:
    stage::Sprite* snapshot = nullptr; // a child
};

// The new scene enters after a delay and fades in over the old one.
class AnimatedGameTransition: public CommonTransition {
public:
    bool init(float seconds, stage::Scene* incoming, float delay);
    void onEnter() override;

private:
    float delay = 0;
};
