/*
 * Plays a pot's win as one timed run that init starts: explosions at once, the plate with the
 * amount after 2.5 seconds, coins just after it, then a fade and the caller's ended step. The
 * plate is built hidden at the start and waits in plateParts until showElements reveals it. Shared
 * time constants keep these steps together, not calls from one to the next, so changing one shifts
 * it against the others.
 */
#include "titles/pots/RuviZirav/ZDMLCelebrationNode.h"

#include "base/Formats.h"
#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/Flare.h"
#include "titles/common/art/FurtherSheet.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/text/Labels.h"

using namespace stage;

namespace {

constexpr int explosionFrames = 16;
constexpr float explosionTime = explosionFrames / 15.0f;
constexpr float plateComes = 2.5f;
constexpr float duration = 6.5f;
constexpr int coinCount = 201;

// Lengths of a tablet and a phone, upwards.
Vec2 up(float tablet, float phone) { return {0, pick(tablet, phone)}; }

}

bool ZDMLCelebrationNode::init(const ZDReelsNode& title, const FurtherSheet& sheet,
                               std::int64_t prize, const Steps& steps)
{
    if (!ZDDialog::init())
        return false;
    // Without this the closing fadeOut would leave the pictures and coins at full strength.
    setCascadeOpacity(true);
    // The machine stays undimmed while it explodes; showElements darkens it when the plate comes.
    if (backdropLayer)
        backdropLayer->setOpacity(0);
    addExplosions(sheet, steps.exploded);
    if (auto* const coins = create<SpinningCoins>()) {
        addChild(coins);
        FiniteTimeAction* const one = sequence({call([coins] { coins->tossOne(); }), wait(0.02f)});
        // The tossing takes 201 times 0.02, about 4 seconds, and begins a quarter of a second
        // after the plate.
        coins->runAction(sequence({wait(plateComes + 0.25f), repeat(one, coinCount)}));
    }
    addPlate(title, sheet, prize);
    playTitleSound(title, "ml_tnt_explosion.caf");
    runAction(sequence({wait(plateComes), titleSoundAction(title, "ml_awesome_sign.caf"),
                        call([this] { showElements(); }), wait(duration - plateComes),
                        fadeOut(0.5f), call(steps.ended)}));
    return true;
}

void ZDMLCelebrationNode::addExplosions(const FurtherSheet& sheet,
                                        const std::function<void()>& exploded)
{
    runAction(sequence({wait(explosionTime), call(exploded)}));
    const auto add = [&](Vec2 place, float delay) {
        Sprite* const explosion = sheet.picture("ml_a_explosion_01.png", place);
        // Sixteen frames at 15 a second last 1.07 seconds, the explosionTime that the exploded
        // step waits for.
        FiniteTimeAction* const blast = sheet.animation(
            "ml_a_explosion_%02d.png", {.last = explosionFrames, .perSecond = 15});
        explosion->setScale(2);
        playOnce(explosion, blast, delay);
        addChild(explosion);
    };
    add(pick(Vec2(914, 630), Vec2(461, 270)), 0);
    const Vec2 first = pick(Vec2(254, 620), Vec2(174, 255));
    const Vec2 step = pick(Vec2(255, -190), Vec2(110, -72));
    for (int cell = 0; cell < 9; ++cell) {
        const Vec2 grid{static_cast<float>(cell % 3), static_cast<float>(cell / 3)};
        // Each starts four frames after the one before, from 0.8 to 2.93 seconds, so the last ones
        // still burn when the plate comes. Cell 5 is column 2, row 1: on a tablet at (764, 430).
        add(first + Vec2(step.x * grid.x, step.y * grid.y),
            explosionTime * (0.75f + 0.25f * static_cast<float>(cell)));
    }
}

void ZDMLCelebrationNode::addPlate(const ZDReelsNode& title, const FurtherSheet& sheet,
                                   std::int64_t prize)
{
    const Size screen = layoutSize();
    // Added before the plate so that it is drawn behind, and kept out of plateParts because it
    // moves in its own way.
    moleSprite
        = sheet.picture("ml_s_fdmole.png", {screen.width / 2, pick(750.0f, 310.0f)}, {0.5f, 1});
    moleSprite->setVisible(false);
    addChild(moleSprite);
    const auto add = [&](const char* frame, Vec2 place, Vec2 anchor) {
        Sprite* const picture = sheet.picture(frame, place, anchor);
        addChild(picture);
        plateParts.push_back(picture);
        return picture->getBoundingBox();
    };
    const Vec2 centre{screen.width / 2, 0.45f * screen.height};
    const Rect plate = add("ml_s_fdbase.png", centre, design::middle);
    add("ml_s_fdglow.png", centre, {0.5f, 0.6f});
    const Rect cheer = add("ml_s_fdawesome.png", {centre.x, plate.maxY()}, design::middle);
    add("ml_s_fyouvewon.png", {centre.x, cheer.minY()}, {0.5f, 1});

    amountLabel = AddLabel(this, [prize] { return prize; }, titleFont(title, "fdfont"), centre);
    if (amountLabel) {
        amountLabel->setAnchorPoint({0.5f, 0.75f});
        amountLabel->setFormatter(formatNum);
        amountLabel->strategy = rollWithin(2);
        plateParts.push_back(amountLabel);
    }
    for (Node* part : plateParts)
        part->setVisible(false);
}

void ZDMLCelebrationNode::showElements()
{
    if (backdropLayer)
        backdropLayer->runAction(fadeTo(0.2f, 200));
    for (Node* part : plateParts) {
        part->setScale(0.5f);
        part->runAction(
            sequence({show(), scaleTo(0.25f, 1.25f), scaleTo(0.1f, 0.9f), scaleTo(0.1f, 1)}));
    }
    if (amountLabel) {
        // Back to zero, so that the roll starts when the label can be seen and not during the
        // hidden wait.
        amountLabel->setValue(0);
        amountLabel->update(0, 0);
    }
    // The moves cancel out, on a tablet -276 + 292 - 32 + 16 = 0, so it ends where addPlate put
    // it. The first one happens unseen, to get it behind the plate.
    moleSprite->runAction(sequence({moveBy(0.25f, up(-276, -90)), show(),
                                    moveBy(0.25f, up(292, 98)), moveBy(0.1f, up(-32, -16)),
                                    moveBy(0.1f, up(16, 8))}));
}
