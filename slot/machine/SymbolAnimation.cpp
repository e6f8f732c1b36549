/*
 * Plays frame pictures over reel symbols. When an action starts on a symbol, it puts a new sprite
 * at the symbol's place in the world, lets that sprite run the frames by itself and reports it to
 * the reels, who own its removal. The action only measures time, which is why its update is empty.
 * Registered actions serve as patterns: clones carry the settings over, and each clone makes its
 * own sprite when it starts.
 */
#include "slot/machine/SymbolAnimation.h"

#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "stage/actions/Animation.h"
#include "stage/nodes/Sprite.h"
#include "stage/nodes/SpriteBatch.h"
#include "ui/sheets/AtlasTextureReader.h"
#include "ui/text/FillText.h"

#include <algorithm>

namespace {

template<class T>
T* copyOf(const stage::Ref<T>& action)
{
    // clone() returns the plain base type, but the copy has the type of its source, so the cast
    // back holds.
    return static_cast<T*>(action->clone());
}

// A node's position is relative to its parent, so the parent converts it; a node without one is
// taken to be in world coordinates already.
stage::Vec2 worldPosition(const stage::Node* node)
{
    const stage::Node* const parent = node->getParent();
    return parent ? parent->toWorld(node->getPosition()) : node->getPosition();
}

}

SymbolAnimation::SymbolAnimation() = default;
SymbolAnimation::~SymbolAnimation() = default;

bool SymbolAnimation::init(const Frames& frames, stage::SpriteBatch* batch, bool loop,
                           SymbolAnimationProtocol* reels)
{
    this->frames = frames;
    this->batch = batch;
    this->loop = loop;
    this->reels = reels;
    // One round of the frames: 30 frames at the default rate take 2 seconds, even when the sprite
    // loops for ever.
    return IntervalAction::init(static_cast<float>(frames.size()) / static_cast<float>(fps));
}

void SymbolAnimation::setFps(float framesPerSecond)
{
    fps = static_cast<int>(framesPerSecond);
    // Both divisions are between integers: 40 frames at 15 a second give 2, and fewer than 15
    // frames give 0. A rate below 1 gives 0 as well.
    setDuration(fps > 0 ? static_cast<float>(static_cast<int>(frames.size()) / fps) : 0);
}

void SymbolAnimation::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    if (auto* const symbol = dynamic_cast<stage::Sprite*>(target); symbol && look.hideSymbol)
        symbol->setTextureRect({});

    const stage::Vec2 world = worldPosition(target);
    sprite = stage::create<stage::Sprite>(batch->getTexture(), stage::Rect());
    sprite->setScale(look.scale.x, look.scale.y);
    sprite->setBlend(look.blend);
    // The sprite may hang under another parent than the symbol, so the place goes through world
    // coordinates.
    sprite->setPosition(spriteParent()->toNode(world) + look.offset);
    spriteParent()->addChild(sprite.get(), zOrderAt(world));

    // The lower bound keeps a rate of zero from dividing by zero.
    const float secondsPerFrame = 1 / static_cast<float>(std::max(fps, 1));
    stage::FiniteTimeAction* const play
        = stage::playFrames(stage::create<stage::Animation>(frames, secondsPerFrame));
    sprite->runAction(loop ? stage::repeatForever(play) : play);
    if (look.fadeInTime > 0) {
        sprite->setOpacity(0);
        sprite->runAction(stage::fadeIn(look.fadeInTime));
    }
    // Told last, when the sprite has its parent and is already playing.
    reels->symbolAnimationStarted(sprite.get());
}

stage::Node* SymbolAnimation::spriteParent() const
{
    return look.parent ? look.parent.get() : batch.get();
}

int SymbolAnimation::zOrderAt(stage::Vec2 world) const
{
    const Cell cell = reels->cellAtPosition(world);
    const int row = cell.second;
    // Lower rows cover upper ones by default. Flipped in a window of three rows, row 0 gets 2 and
    // row 2 gets 0.
    const int z = look.flipRows ? reels->getSlot()->window().height() - 1 - row : row;
    return look.addSymbolZOrder ? z + reels->zOrderForSymbol(reels->visualSymbolAt(cell)) : z;
}

template<class Kind>
Kind* SymbolAnimation::copyAs() const
{
    // Creating the copy sets the default rate and its duration, so both are overwritten
    // afterwards. The duration is copied as it is, because setFps would round it to whole seconds.
    // The sprite is left out: it belongs to the run of the source.
    auto* const copy = stage::create<Kind>(frames, batch.get(), loop, reels);
    copy->look = look;
    copy->fps = fps;
    copy->setDuration(duration);
    copy->setTag(getTag());
    return copy;
}

stage::Action* SymbolAnimation::clone() const { return copyAs<SymbolAnimation>(); }

// --- one for a whole column

void StretchedSymbolAnimation::startWithTarget(stage::Node* target)
{
    SymbolAnimation::startWithTarget(target);
    stage::Sprite* const picture = animatedSprite();
    // Replaces the height taken from the symbol, so any row of the column puts the picture at the
    // same place.
    picture->setPositionY(look.offset.y);
    if (!reorder)
        return;
    // The column is worked out backwards from the sprite's x. In a window of five columns, column
    // 0 then gets order 4 and column 4 gets 0.
    const float column
        = (picture->getPosition().x - reels->getSymbolStartPos(0).x) / reels->getSymbolOffset(0).x;
    picture->setLocalZ(reels->getSlot()->window().width() - 1 - static_cast<int>(column));
}

stage::Action* StretchedSymbolAnimation::clone() const
{
    auto* const copy = copyAs<StretchedSymbolAnimation>();
    copy->reorder = reorder;
    return copy;
}

// --- together with something else

bool SymbolAnimationWrapper::init(SymbolAnimation* animation, stage::IntervalAction* other)
{
    this->animation = animation;
    this->other = other;
    // The animation alone decides how long the pair lasts.
    return IntervalAction::init(animation->getDuration());
}

void SymbolAnimationWrapper::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    // This has to come first: the animation creates its sprite when it starts, and the other
    // action runs on that sprite.
    target->runAction(animation.get());
    animation->animatedSprite()->runAction(animation->isLoop() ? stage::repeatForever(other.get())
                                                               : other.get());
}

stage::Action* SymbolAnimationWrapper::clone() const
{
    // Both parts are copied, so that two symbols playing at once share neither sprite nor
    // progress.
    auto* const copy = stage::create<SymbolAnimationWrapper>(copyOf(animation), copyOf(other));
    copy->setTag(getTag());
    return copy;
}

// --- a title's own

bool CustomSymbolAnimation::init(float duration, Function function)
{
    this->function = std::move(function);
    return IntervalAction::init(duration);
}

void CustomSymbolAnimation::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    // Calling an empty function would throw, so without one the action just lets its time pass.
    if (function)
        function(target);
}

stage::Action* CustomSymbolAnimation::clone() const
{
    auto* const copy = stage::create<CustomSymbolAnimation>(duration, function);
    copy->setTag(getTag());
    return copy;
}

// --- from a sheet

SymbolAnimation* registerSymbolAnimationAction(SymbolAnimationProtocol* reels,
                                               stage::SpriteBatch* batch,
                                               const AtlasTextureReader* sheet, AnimType kind,
                                               std::uint8_t symbol, const SymbolFrameNames& names,
                                               stage::Vec2 scale, stage::Vec2 offset,
                                               std::function<void()> onStart)
{
    const std::string folder = names.inFolder ? names.name + "/" : "";
    SymbolAnimation::Frames frames;
    for (int i = 1; i <= names.count; ++i) {
        // Numbers start at 1 and have two digits: prefix "x" and name "bell" in a folder give
        // "bell/x_a_bell_01.png".
        const std::string name
            = fillText("%s%s_a_%s_%02d.png", {folder, names.prefix, names.name, i});
        if (stage::SpriteFrame* const frame = bindFrame(batch, sheet, name))
            frames.emplace_back(frame);
        else if (!frames.empty())
            frames.push_back(frames.back());
    }
    if (frames.empty())
        return nullptr;

    auto* const animation = stage::create<SymbolAnimation>(frames, batch, true, reels);
    animation->look.scale = scale;
    animation->look.offset = offset;
    animation->look.hideSymbol = true;
    // The sequence puts the call before the animation, so onStart runs before the sprite appears.
    reels->setSymbolAction(kind, symbol,
                           stage::sequence({stage::call(std::move(onStart)), animation}));
    return animation;
}
