#pragma once

#include "ui/sheets/TextureManager.h"

#include <string>

namespace stage {
class FiniteTimeAction;
class Sprite;
}

class ZDReelsNode;

// The picture of a few coins beside a pot, with the glint that runs over it.
class CoinStackArt {
public:
    enum Source { common, own }; // the title's are its "a_coins_01" to "07"

    // Once the reels are drawn.
    CoinStackArt(const ZDReelsNode& title, Source source);

    // Not added. Neither answers null.
    stage::Sprite* picture(stage::Vec2 position, stage::Vec2 anchor) const;
    stage::FiniteTimeAction* glint() const;
    // The file of one of two sounds, which stacks take in turn.
    std::string clink(int stack) const;

private:
    std::string frames() const { return code + "_a_coins_%02d.png"; }

    std::string code;
    stage::Ref<TextureManager> sheet;
};
