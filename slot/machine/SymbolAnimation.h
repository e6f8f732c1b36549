#pragma once

#include "slot/machine/SymbolAnimationProtocol.h"
#include "stage/actions/Action.h"
#include "stage/drawing/Canvas.h"

#include <functional>
#include <string>
#include <vector>

namespace stage {
class SpriteBatch;
class SpriteFrame;
}

class AtlasTextureReader;

// Symbols that move. The pulse of a plain winning symbol is ZDSymbolAnimation; these are for
// symbols with frames of their own, which a sprite plays over the symbol. That sprite stays when
// the action ends: the reels are told of it and take it away.

struct SymbolAnimationLook {
    stage::Vec2 scale{1, 1};
    stage::Vec2 offset;
    stage::Blend blend = stage::Blend::Normal;
    float fadeInTime = 0;
    bool hideSymbol = false;
    bool flipRows = false; // upper rows cover those below them
    bool addSymbolZOrder = false;
    stage::Ref<stage::Node> parent; // of the sprite, in place of the batch
};

class SymbolAnimation: public stage::IntervalAction {
public:
    using Frames = std::vector<stage::Ref<stage::SpriteFrame>>;

    SymbolAnimationLook look;

    SymbolAnimation();
    ~SymbolAnimation() override;
    // At 15 frames a second, once or for ever.
    bool init(const Frames& frames, stage::SpriteBatch* batch, bool loop,
              SymbolAnimationProtocol* reels);
    // Whole ones; the action itself takes whole seconds then.
    void setFps(float framesPerSecond);
    void setScale(float scale) { look.scale = {scale, scale}; }
    float getScale() const { return look.scale.x; }
    bool isLoop() const { return loop; }
    stage::Sprite* animatedSprite() const { return sprite.get(); } // of the last run

    void startWithTarget(stage::Node* target) override;
    void update(float) override {}
    stage::Action* clone() const override;

protected:
    template<class Kind>
    Kind* copyAs() const;
    stage::Node* spriteParent() const;

    SymbolAnimationProtocol* reels = nullptr;

private:
    int zOrderAt(stage::Vec2 world) const;

    Frames frames;
    stage::Ref<stage::SpriteBatch> batch;
    bool loop = false;
    int fps = 15;
    stage::Ref<stage::Sprite> sprite;
};

// One picture for a whole column: the offset says how high it stands, whichever row plays it.
class StretchedSymbolAnimation: public SymbolAnimation {
public:
    // The columns further right lie lower.
    bool reorder = false;

    void startWithTarget(stage::Node* target) override;
    stage::Action* clone() const override;
};

// Frames, and something else that the sprite which shows them does meanwhile.
class SymbolAnimationWrapper: public stage::IntervalAction {
public:
    bool init(SymbolAnimation* animation, stage::IntervalAction* other);
    void startWithTarget(stage::Node* target) override;
    void update(float) override {}
    stage::Action* clone() const override;

private:
    stage::Ref<SymbolAnimation> animation;
    stage::Ref<stage::IntervalAction> other;
};

// Whatever a title does with the symbol, in a given time.
class CustomSymbolAnimation: public stage::IntervalAction {
public:
    using Function = std::function<void(stage::Node*)>;

    bool init(float duration, Function function);
    void startWithTarget(stage::Node* target) override;
    void update(float) override {}
    stage::Action* clone() const override;

private:
    Function function;
};

// The frames "prefix_a_name_01.png" and on of a sheet, in the folder of that name or beside it.
struct SymbolFrameNames {
    std::string prefix;
    std::string name;
    int count = 0;
    bool inFolder = false;
};

// Makes a symbol play its frames, for ever and in place of its own picture, whenever the action of
// that kind is due; the function is called first. A frame that the sheet lacks is the one before it
// once more. Null when there is none.
SymbolAnimation* registerSymbolAnimationAction(SymbolAnimationProtocol* reels,
                                               stage::SpriteBatch* batch,
                                               const AtlasTextureReader* sheet, AnimType kind,
                                               std::uint8_t symbol, const SymbolFrameNames& names,
                                               stage::Vec2 scale, stage::Vec2 offset,
                                               std::function<void()> onStart);
