/*
 * Creates sprites and animations from sheet frames, single files or plain textures. The Get
 * functions only create a picture, while the At functions also add it to a parent; both go through
 * make, which binds the frame, places the picture and logs a missing name. All the animation
 * loaders share animate and differ only in how they find a frame by name. Callers have to expect
 * null whenever a frame or file cannot be had.
 */
#include "ui/pictures/Images.h"

#include "stage/actions/Animation.h"
#include "stage/nodes/Sprite.h"
#include "ui/pictures/SpriteNoStretch.h"
#include "ui/sheets/MultipackedTextureManager.h"
#include "ui/text/FillText.h"

#include <functional>

namespace {

constexpr stage::Vec2 topLeft{0, 1};

// Gives null when no picture can be made. An empty name does so silently, so callers can use it
// for no picture; any other name is logged.
template<class Picture>
Picture* make(const stage::SpriteBatch* batchNode, const AtlasTextureReader* reader,
              const std::string& frame, stage::Vec2 position, float scale = 1,
              stage::Vec2 anchor = topLeft)
{
    auto* const picture = stage::create<Picture>(bindFrame(batchNode, reader, frame));
    if (picture) {
        picture->setPosition(position);
        picture->setScale(scale);
        picture->setAnchorPoint(anchor);
    } else if (!frame.empty()) {
        logMissingFrame(frame);
    }
    return picture;
}

// Passes the picture through, so calls can be nested. A null picture stays null and a null parent
// leaves the picture unattached.
template<class Picture>
Picture* addTo(stage::Node* parent, Picture* picture)
{
    if (parent && picture)
        parent->addChild(picture);
    return picture;
}

// `find` gives the frame of a name, or null.
stage::Animation* animate(const std::string& pattern, int first, int last, float framesPerSecond,
                          const std::function<stage::SpriteFrame*(const std::string&)>& find)
{
    std::vector<stage::Ref<stage::SpriteFrame>> frames;
    // A gap after the first frame repeats the one before it, which keeps the timing: if 3 is
    // missing from 1 to 4, the frames are 1, 2, 2, 4. If the very first is missing, the search
    // ends at once.
    for (int number = first; number <= last; ++number) {
        if (stage::SpriteFrame* const frame = find(fillText(pattern, {number})))
            frames.emplace_back(frame);
        else if (frames.empty())
            break;
        else
            frames.push_back(frames.back());
    }
    // Only the first name is logged, since that is the one whose absence stops the loading.
    if (frames.empty()) {
        logMissingFrame(fillText(pattern, {first}));
        return nullptr;
    }
    // The animation takes the time per frame, so 25 frames per second become 0.04 seconds.
    return stage::create<stage::Animation>(std::move(frames), 1 / framesPerSecond);
}

}

stage::Sprite* GetImage(TextureManager* manager, stage::Vec2 position, const std::string& frame)
{
    // Batch and reader are both asked for by the frame's name, so that they belong together when
    // the manager has several sheets.
    return make<stage::Sprite>(manager->getManagerFor(frame), manager->getReaderFor(frame), frame,
                               position);
}

stage::Sprite* GetImage(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                        stage::Vec2 position, const std::string& frame, float scale,
                        stage::Vec2 anchor)
{
    return make<stage::Sprite>(batchNode, reader, frame, position, scale, anchor);
}

stage::Sprite* ImageAt(TextureManager* manager, stage::Vec2 position, const std::string& frame)
{
    return addTo(manager->getBatchNode(), GetImage(manager, position, frame));
}

stage::Sprite* ImageAt(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                       const std::string& frame, stage::Vec2 position, float scale,
                       stage::Vec2 anchor)
{
    return addTo(batchNode, make<stage::Sprite>(batchNode, reader, frame, position, scale, anchor));
}

SpriteNoStretch* GetImageNoStretch(TextureManager* manager, stage::Vec2 position,
                                   const std::string& frame)
{
    // Takes the manager's own batch node and reader, with no lookup by frame name as in GetImage.
    return make<SpriteNoStretch>(manager->getBatchNode(), manager->getReader(), frame, position);
}

SpriteNoStretch* GetImageNoStretch(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                                   stage::Vec2 position, const std::string& frame)
{
    return make<SpriteNoStretch>(batchNode, reader, frame, position);
}

SpriteNoStretch* ImageAtNoStretch(TextureManager* manager, stage::Vec2 position,
                                  const std::string& frame)
{
    return ImageAtNoStretch(manager->getBatchNode(), manager->getReader(), frame, position);
}

SpriteNoStretch* ImageAtNoStretch(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                                  const std::string& frame, stage::Vec2 position)
{
    return addTo(batchNode, make<SpriteNoStretch>(batchNode, reader, frame, position));
}

stage::Sprite* Add9SliceSprite(stage::Node* parent, stage::SpriteBatch* batchNode,
                               AtlasTextureReader* reader, const std::string& frame,
                               stage::Size size, stage::Size insets, stage::Vec2 position,
                               stage::Vec2 anchor)
{
    auto* const sprite = make<stage::Sprite>(batchNode, reader, frame, position, 1, anchor);
    if (!sprite)
        return nullptr;
    // The frame's own size has to be read before setContentSize replaces it below.
    const stage::Size whole = sprite->getContentSize();
    // The centre is given in shares of the frame: an inset of 20 in a width of 100 gives an edge
    // of 0.2 and a centre of 0.6. The same inset holds on both opposite sides, so it has to stay
    // below half the frame.
    const stage::Vec2 edge{insets.width / whole.width, insets.height / whole.height};
    sprite->setCenterRect({edge.x, edge.y, 1 - 2 * edge.x, 1 - 2 * edge.y});
    // Set after the centre rect, so that the new size stretches the centre and leaves the edges as
    // they are.
    sprite->setContentSize(size);
    return addTo(parent, sprite);
}

stage::Sprite* SpriteAt(stage::Node* parent, const std::string& file, stage::Vec2 position)
{
    // Loads a picture file of its own instead of a sheet frame, so no batch node or reader is
    // involved.
    stage::Sprite* const sprite = createSprite(file);
    if (!sprite)
        return nullptr;
    sprite->setPosition(position);
    sprite->setAnchorPoint(topLeft);
    return addTo(parent, sprite);
}

stage::Sprite* createSprite(const std::string& file) { return stage::create<stage::Sprite>(file); }

stage::Sprite* blankSpriteWithSize(stage::Size size)
{
    // Uses the common white texture, so no new one is made per sprite.
    return stage::create<stage::Sprite>(stage::textures().getWhite(), stage::Rect({0, 0}, size));
}

stage::SpriteFrame* blankSpriteFrameWithSize(stage::Size size)
{
    // A single transparent pixel is enough, as the frame's size comes from the rect and not from
    // the texture. Each call makes a new texture.
    auto* const nothing = stage::create<stage::Texture>(stage::Image{1, 1, {0, 0, 0, 0}});
    return stage::create<stage::SpriteFrame>("", stage::Rect({0, 0}, size), false, stage::Vec2(),
                                             size, nothing);
}

stage::Animation* loadAnim(TextureManager* manager, const std::string& pattern, int first, int last,
                           float framesPerSecond)
{
    // All frames are looked up in this one sheet; loadAnimMultipacked is for those spread over
    // several.
    return loadAnim(manager->getBatchNode(), manager->getReader(), pattern, first, last,
                    framesPerSecond);
}

stage::Animation* loadAnim(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                           const std::string& pattern, int first, int last, float framesPerSecond)
{
    return animate(pattern, first, last, framesPerSecond,
                   [&](const std::string& frame) { return bindFrame(batchNode, reader, frame); });
}

stage::Animation* loadAnimMultipacked(MultipackedTextureManager* manager,
                                      const std::string& pattern, int first, int last,
                                      float framesPerSecond)
{
    // The sheet is chosen anew for each frame, so one animation can run across several of them.
    return animate(pattern, first, last, framesPerSecond, [&](const std::string& frame) {
        return bindFrame(manager->getManagerFor(frame), manager->getReaderFor(frame), frame);
    });
}

stage::Animation* loadAnimMultipacked(const std::string& texturePattern,
                                      const std::string& propertyListPattern,
                                      const std::string& pattern, int first, int last,
                                      float framesPerSecond)
{
    // Texture and property list names are both derived from the same frame name, which keeps the
    // pair matched. This happens for every number tried, including those that turn out to have no
    // frame.
    return animate(pattern, first, last, framesPerSecond, [&](const std::string& frame) {
        return bindFrame(createSpriteBatchNode(multipackedName(texturePattern, frame)),
                         AtlasTextureReader::readerFor(multipackedName(propertyListPattern, frame)),
                         frame);
    });
}

stage::Sprite* getSpriteForAnim(const stage::Animation* animation)
{
    // Covers an animation that failed to load, so the result of a loader can be passed in
    // unchecked.
    if (!animation || animation->getFrames().empty())
        return nullptr;
    // Starts on the first frame, so the sprite has the right look and size before the animation
    // runs.
    return stage::create<stage::Sprite>(animation->getFrames().front().get());
}

std::vector<stage::Ref<stage::SpriteFrame>> getSymbolRects(const AtlasTextureReader* reader,
                                                           const std::vector<std::string>& names)
{
    std::vector<stage::Ref<stage::SpriteFrame>> frames;
    // Adds one entry per name and skips none, so an index in the result matches the same index in
    // names.
    for (const std::string& name : names)
        frames.emplace_back(reader->getSpriteFrame(name));
    return frames;
}
