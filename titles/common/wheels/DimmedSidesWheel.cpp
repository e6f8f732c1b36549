/*
 * Shows a wild's multipliers as a wheel on its cell, where a segment is lit by hiding its cover.
 * `init` builds the face and the list of covers, `spinAction` shows the face and returns the
 * dimming and the chase, and `resetGlows` hides it all again.
 */
#include "titles/common/wheels/DimmedSidesWheel.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "titles/common/art/Placing.h"
#include "titles/common/art/TitlePictures.h"

bool DimmedSidesWheel::init(ZDReelsNode* reels, std::uint8_t firstWild, const Sides& sides)
{
    if (!SymbolWheel::init(reels))
        return false;
    this->firstWild = firstWild;
    addChild(face = stage::create<stage::Node>(), 0, "multiplier wheel");
    const auto add = [&](const char* name, stage::Vec2 point = {0.5f, 0.5f}) {
        // The same point serves as place in the cell and as anchor: {0, 0.5} puts the middle of
        // the picture's left edge on that of the cell.
        stage::Node* const picture
            = titlePicture(*reels, name, pointOf(reels->symbolSize, point), point);
        face->addChild(picture);
        return picture;
    };
    add("wildbase");
    for (const auto& [cover, multiplier, edge, sound] : sides) {
        // The index in `covers` is the segment that `light` gets, and the multiplier added next
        // lies above its cover.
        covers.push_back(add(cover, edge));
        add(multiplier, edge);
        sounds.push_back(sound);
    }
    add("wildword");
    resetGlows();
    return true;
}

std::optional<int> DimmedSidesWheel::segmentOf(std::uint8_t id) const
{
    return segmentFrom(firstWild, id);
}

stage::FiniteTimeAction* DimmedSidesWheel::spinAction(int laps)
{
    face->setVisible(true);
    return stage::sequence({dimInTurn(), chase({.sounds = sounds, .arrived = arrived}, laps)});
}

void DimmedSidesWheel::resetGlows()
{
    face->setVisible(false);
    for (stage::Node* cover : covers)
        cover->setVisible(false);
}
