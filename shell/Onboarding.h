#pragma once

#include "stage/Node.h"
#include "stage/drawing/RenderTexture.h"

class InvisibleButton;

namespace stage {
class Sprite;
}

// Leads a player's first steps: it covers a scene, and only one place of it can be tapped. The
// subclass places that over the control it is about, paints into the overlay what it likes, and
// does what the control would.
class Onboarding: public stage::Node {
public:
    using Node::init;
    bool init(stage::Node* scene);
    virtual void show();
    void setClickableArea(const stage::Rect& area);

    void onEnter() override;

protected:
    virtual void clickableAreaTapped() = 0;

    stage::Ref<stage::RenderTexture> overlay;

private:
    stage::Node* scene = nullptr; // where this is shown; outlives it
    stage::Sprite* overlaySprite = nullptr; // these are children
    InvisibleButton* clickableArea = nullptr;
};
