/*
 * Fits pictures to the reel columns and moves covers that hide a change behind them. columnArea
 * gives the place that covers and stretched pictures share. init parks each cover one column
 * height above its place; dropAction brings it to zero, riseAction takes it back, and
 * transitionAction joins the two around a callback.
 */
#include "titles/common/bonus/ReelCovers.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"

stage::Rect columnArea(const ZDReelsNode& title, int column)
{
    const float overlap = pick(2.0f, 1.0f);
    const float width = title.reelWidth - 2 * title.reelMargin;
    const float left
        = title.reelsX + static_cast<float>(column) * (title.reelWidth + title.reelGap);
    // The overlap widens the area only up and down: with 2, it begins 2 lower and is 4 taller.
    return {{left + title.reelMargin, title.reelsBaseY + title.reelMargin - overlap},
            {width, title.reelsAreaSize.height + 2 * overlap}};
}

stage::Node* stretchedPicture(const ZDReelsNode& title, const std::string& name,
                              const stage::Rect& area, bool mirrored)
{
    return stretched(titlePicture(title, name), area, mirrored);
}

stage::Node* stretched(stage::Sprite* picture, const stage::Rect& area, bool mirrored)
{
    picture->setPosition(area.center());
    // Width and height are scaled apart, so proportions may change. A picture without size keeps
    // its scale, which avoids a division by zero.
    if (const stage::Size size = picture->getContentSize(); size.width > 0 && size.height > 0)
        picture->setScale(area.size.width / size.width, area.size.height / size.height);
    picture->setFlippedX(mirrored);
    return picture;
}

CoverTimes::CoverTimes(bool entering)
{
    constexpr float whole = 1.75f;
    const float pace = entering ? 1 : 0.5f;
    // On entering this is 1.75 * 0.45 = 0.7875 seconds. It must be set before `hold`, which is
    // derived from it.
    move = pace * whole * 0.45f;
    hold = pace * (whole - 2 * move);
}

bool ReelCovers::init(const ZDReelsNode& title, const Design& design, int columns)
{
    if (!Node::init())
        return false;
    leadIn = design.leadIn;
    for (int column = 0; column < columns; ++column) {
        const stage::Rect area = columnArea(title, column);
        // The height doesn't depend on the column, so one value serves every cover when it rises.
        height = area.size.height;
        stage::Node* const cover = covers.emplace_back(stage::create<stage::Node>());
        // The pictures have the reels' points inside the cover, so at y 0 they fill the column,
        // and raised by its height they lie outside the clip.
        cover->setPositionY(height);
        for (const std::string& picture : design.pictures)
            cover->addChild(stretchedPicture(title, picture, area));
        addChild(clippedNode(cover, area), 0, "Reel cover clipped");
    }
    return true;
}

stage::FiniteTimeAction* ReelCovers::transitionAction(bool entering,
                                                      std::function<void()> covered) const
{
    using namespace stage;
    const CoverTimes times(entering);
    return sequence({wait(leadIn), dropAction(times.move), call(std::move(covered)),
                     wait(times.hold), riseAction(times.move)});
}

stage::FiniteTimeAction* ReelCovers::dropAction(float seconds, float later) const
{
    using namespace stage;
    ActionList drops;
    // The size of the list is the number of covers before this one: with `later` at 0.1, they
    // start after 0, 0.1 and 0.2 seconds.
    for (Node* cover : covers)
        drops.push_back(sequence({wait(later * static_cast<float>(drops.size())),
                                  on(cover, easeElasticOut(moveTo(seconds, {}), 2))}));
    return together(drops);
}

stage::FiniteTimeAction* ReelCovers::riseAction(float seconds) const
{
    using namespace stage;
    ActionList rises;
    for (Node* cover : covers)
        rises.push_back(on(cover, easeOut(moveTo(seconds, {0, height}), 2)));
    return together(rises);
}
