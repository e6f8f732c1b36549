/*
 * Lets pots 0 and 1, 2 and 3 and so on take turns at shared places by scaling and fading parts
 * that the pot box has already made. After draw has hidden the even ones, a timer on the reels
 * exchanges all pairs at once every five seconds, and shown flips with each exchange. A won pot
 * stops the timer, comes forward if it is hidden, spills coins and starts the timer again.
 */
#include "titles/pots/VedizeVuvor/SwappingPots.h"

#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/NumericLabelSprite.h"

using namespace stage;

namespace {

constexpr const char* swapKey = "ZDVedizeVuvorReelsNode::swapJackpots";
constexpr float turnTime = 5;
// The longest steps of hiding and showing end at 0.3 seconds. showWonJackpotAction waits this long
// for a swap, so the three must change together.
constexpr float swapTime = 0.3f;
constexpr int coinsOfWin = 21;

FiniteTimeAction* hiding(const PotBox::Parts& pot)
{
    // The old plate goes at 0.25 seconds, just when the new one has faded in, so the place is
    // never bare. A pot may have no label.
    return together({on(pot.title, sequence({scaleTo(0.1f, 1.1f), scaleTo(0.1f, 0)})),
                     on(pot.plate, sequence({wait(0.25f), fadeOut(0)})),
                     pot.label ? on(pot.label, sequence({wait(0.2f), fadeOut(0.1f)})) : nullptr});
}

FiniteTimeAction* showing(const PotBox::Parts& pot)
{
    return together(
        {on(pot.title, sequence({wait(0.15f), scaleTo(0.1f, 1.1f), scaleTo(0.05f, 1)})),
         on(pot.plate, sequence({wait(0.15f), fadeIn(0.1f)})),
         pot.label ? on(pot.label, sequence({wait(0.2f), fadeIn(0.1f)})) : nullptr});
}

}

SwappingPots::SwappingPots(Pots& pots, const PotBox& box)
    : Mechanism(pots.title()), box(box), shown(pots.count(), true)
{
}

void SwappingPots::draw()
{
    for (int pot = 0; pot < std::ssize(shown); pot += 2) {
        shown[pot] = false;
        box[pot].plate->setOpacity(0);
        box[pot].title->setScale(0);
        if (box[pot].label)
            box[pot].label->setOpacity(0);
    }
    coins = create<SpinningCoins>();
    if (coins)
        reels.addChild(coins, box.node()->getLocalZ());
    startSwappingJackpots();
}

void SwappingPots::startSwappingJackpots()
{
    reels.schedule(
        swapKey, [this](float) { reels.runAction(swapJackpotsAction()); }, turnTime,
        Timers::forever, turnTime);
}

Mechanism::Action* SwappingPots::swapJackpotsAction()
{
    ActionList all{call([this] { shown.flip(); })};
    // The parts are chosen now, from the state before the flip, which comes only when the action
    // runs. It must therefore be run at once and only once, or shown and the picture drift apart.
    for (int pot = 0; pot < std::ssize(shown); ++pot)
        all.push_back(shown[pot] ? hiding(box[pot]) : showing(box[pot]));
    return together(all);
}

Mechanism::Action* SwappingPots::showWonJackpotAction(int pot)
{
    // Stops the turns as soon as the action is made, not when it runs. Its last step restarts
    // them, so an action that is made must also be run.
    reels.unschedule(swapKey);
    // Only then is it sure which pot is in front: a swap may just be starting.
    const auto bringToFront = [this, pot] {
        if (!shown[pot])
            reels.runAction(swapJackpotsAction());
    };
    return sequence({call(bringToFront), wait(swapTime),
                     call([this, pot] { dropJackpotCoins(pot); }),
                     titleSoundAction(reels, "pnp_feature_coins.m4a"),
                     on(box[pot].title, sequence({wait(0.05f), bounceActionFor(nullptr, false),
                                                  bounceActionFor(nullptr, false),
                                                  scaleTo(0, 1)})),
                     call([this] { startSwappingJackpots(); })});
}

void SwappingPots::dropJackpotCoins(int pot)
{
    if (!coins)
        return;
    const auto dropCoin = [this, from = box[pot].plate->getPosition()] { coins->spillOne(from); };
    coins->runAction(repeat(sequence({call(dropCoin), wait(0.02f)}), coinsOfWin));
}
