/*
 * Lets the player pick one of several offers of free games, laid out one over each reel. After
 * init has built the offers, open starts the music and a light that wanders from offer to offer.
 * The first tap stops the light, marks the offer, and a second later reports its index and closes
 * the dialog. The callback doubles as the state: once it is empty, further taps do nothing. The
 * glows are kept in the order of the offers, so one index serves the button, the glow and the
 * callback.
 */
#include "titles/freegames/ZadiduzeZivov/ZDPRPBonusSelector.h"

#include "shell/SoundManager.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Design.h"
#include "ui/Distribute.h"
#include "ui/Nodes.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/text/Labels.h"

using namespace stage;

namespace {

constexpr Place fromReels{.tablet = {-3, 138}, .phone = {42, 58}};
// Above an offer's middle.
constexpr Length countUp{.tablet = 150, .phone = 58};
constexpr Length multipliersUp{.tablet = -165, .phone = -70};
constexpr std::pair<const char*, Length> pictures[] = {
    {"bselectortitlefg", {.tablet = 63, .phone = 20}},
    {"bselectortitlewith", {.tablet = 27, .phone = 4}},
    {"wild", {.tablet = -70, .phone = -34}},
};
constexpr float lightStep = 0.5f; // from one offer to the next

}

bool ZDPRPBonusSelector::init(ZDReelsNode& title, const std::vector<BonusDisplayInfo>& offers,
                              Chosen chosen)
{
    if (!init())
        return false;
    this->chosen = std::move(chosen);
    music = title.sound("prp_picker_music.m4a");
    for (int reel = 0; reel < title.visualWindowWidth(); ++reel) {
        const Vec2 middle = title.clippingRectangle(reel)->getClippingRegion().center();
        if (!addOffer(title, offers[reel], middle + fromReels.get()))
            return false;
    }
    return true;
}

bool ZDPRPBonusSelector::addOffer(ZDReelsNode& title, const BonusDisplayInfo& offer, Vec2 place)
{
    // The number of glows so far is this offer's index, so each offer must add exactly one glow,
    // after this line. The button's callback keeps the index, and selected uses it to find the
    // glow.
    const int index = static_cast<int>(glows.size());
    ButtonSprite* const button = GetButton(
        title.gameAtlas(), place, "prp_s_bselectorbase.png",
        [this, index](ButtonSprite*) { selected(index); }, title.sound("prp_pickler_select.m4a"));
    if (!button)
        return false;
    button->setAnchorPoint(design::middle);
    addChild(button);
    LabelAt(this, std::to_string(offer.freeGames), titleFont(title, "bfgfont"),
            place + Vec2(0, countUp), design::middle, Color::white);

    // Starts invisible; open and selected bring it out through its opacity alone.
    Sprite* const glow = titlePicture(title, "bselectorglow", place);
    glow->setOpacity(0);
    glow->setBlend(Blend::Additive);
    addChild(glows.emplace_back(glow));
    for (const auto& [name, up] : pictures)
        addChild(titlePicture(title, name, place + Vec2(0, up)));
    addMultipliers(title, offer.multipliers, place + Vec2(0, multipliersUp));
    return true;
}

void ZDPRPBonusSelector::addMultipliers(ZDReelsNode& title, const std::set<int>& multipliers,
                                        Vec2 place)
{
    std::vector<Node*> labels;
    // The set gives the numbers in rising order without duplicates. Those below 2 get no label, so
    // {1, 2, 3} shows two labels, for 2 and 3.
    for (const int times : multipliers) {
        Label* const label = times < 2
            ? nullptr
            : LabelAt(this, multiplierLabelFormatter<1, 'x'>(times), titleFont(title, "multipfont"),
                      place, design::middle, Color::white);
        if (!label)
            continue;
        label->setScale(pick(0.8f, 0.66f));
        labels.push_back(label);
    }
    if (labels.empty())
        return;
    // The labels were all made at the same spot. They are first spread out with a gap, then the
    // row as a whole is moved to its place.
    distributeHorizontally(labels, pick(10.0f, 5.0f));
    shiftHorizontallyTo(labels, place);
}

void ZDPRPBonusSelector::open(Node* parent)
{
    ZDDialog::open(parent);
    SoundManager::getInstance().setBackgroundMusic(music);
    SoundManager::getInstance().fadeInBackgroundMusic();
    float before = 0;
    // The waits before and after add up to the same time for each glow, which keeps the loops in
    // step. With five offers the first waits 0 and 2 seconds, the last 2 and 0. The fades and the
    // short wait take 0.5 seconds together, as long as lightStep, so one glow goes out just as the
    // next begins, and a round lasts 2.5 seconds.
    float after = lightStep * static_cast<float>(glows.size() - 1);
    for (Node* glow : glows) {
        glow->runAction(repeatForever(
            sequence({wait(before), fadeIn(0.3f), wait(0.1f), fadeOut(0.1f), wait(after)})));
        before += lightStep;
        after -= lightStep;
    }
}

void ZDPRPBonusSelector::selected(int offer)
{
    if (!chosen)
        return;
    // The endless actions from open must be stopped first, or they would go on changing the
    // opacity of the chosen glow against its new action.
    for (Node* glow : glows) {
        glow->stopAllActions();
        glow->setOpacity(0);
    }
    glows[offer]->runAction(repeatForever(sequence({fadeIn(0.2f), fadeTo(0.2f, 96)})));
    // The exchange empties the member at once, not after the wait, so a second tap within that
    // second finds no callback and is ignored.
    const auto choose = [this, offer, tell = std::exchange(chosen, nullptr)] {
        tell(offer);
        close();
    };
    runAction(sequence({wait(1), call(choose)}));
}

void ZDPRPBonusSelector::close()
{
    // A dialog closed without a tap drops the callback uncalled, so its owner must handle that
    // case itself. It also makes taps during the fade do nothing.
    chosen = nullptr;
    SoundManager::getInstance().fadeOutBackgroundMusic();
    // The fade runs on the dialog node, so opacity has to be passed down through the whole tree
    // for the children to fade with it. The base class closes only when the fade is over.
    applyToHierarchy(this, [](Node* node) { node->setCascadeOpacity(true); });
    runAction(sequence({fadeOut(0.5f), call([this] { ZDDialog::close(); })}));
}
