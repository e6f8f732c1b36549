#pragma once

namespace stage {
class Sprite;
}

// The current skin's launch screen, as high as the layout and in its middle. Null without the
// picture.
stage::Sprite* createLoadingSprite();
