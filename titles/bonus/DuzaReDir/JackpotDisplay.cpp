/*
 * Plays the lights of a won pot from picture series named after the effect and the pot, either on
 * the pot's plate or at a place the caller gives.
 */
#include "titles/bonus/DuzaReDir/JackpotDisplay.h"

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/Flare.h"
#include "ui/text/FillText.h"

using namespace stage;

JackpotDisplay::JackpotDisplay(ZDReelsNode& title, const PotBox& box, int pot)
    : effects(title, "fx"), box(box), pot(pot)
{
}

void JackpotDisplay::animateTitle(float delay) const
{
    box[pot].title->runAction(potTitlePulse(delay));
}

Sprite* JackpotDisplay::play(const char* effect, int frames, Node* parent, Vec2 place,
                             float delay) const
{
    // For pot 1 the explosion's pattern becomes "ja_a_fxexplosiongrand_%02d.png". Its first frame
    // serves as the picture until the delayed animation starts.
    const std::string pattern = effect + JackpotNames[pot] + "_%02d.png";
    Sprite* const picture = effects.picture(fillText(pattern, {1}), place);
    picture->setScale(2);
    parent->addChild(picture, 3);
    playOnce(picture, effects.animation(pattern, {1, frames, 12}), delay);
    return picture;
}

void JackpotDisplay::explode(Node* parent, Vec2 place, float delay) const
{
    play("ja_a_fxexplosion", 16, parent, place, delay);
}

void JackpotDisplay::showWon() const
{
    const Rect plate = box[pot].plate->getBoundingBox();
    const Vec2 apart{0, pick(4.0f, 2.0f)};
    explode(box.node(), plate.center(), 0);
    // The two glows lie on either side of the plate's centre, one of them mirrored.
    play("ja_a_fxlabelnrg", 22, box.node(), plate.center() - apart, 0.1f)->setFlippedX(true);
    play("ja_a_fxlabelnrg", 22, box.node(), plate.center() + apart, 0.1f);
    animateTitle(0.55f);
}
