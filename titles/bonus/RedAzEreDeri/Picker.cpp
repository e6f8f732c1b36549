/*
 * Plays a matching game whose winning colour is drawn before the cells are filled. readSets turns
 * the definition's texts into weighted sets of multipliers, and readConfig draws one set and one
 * of its values, then deals the three colours with the winner among them. Each cell's content
 * covers a reel symbol, glows to invite a tap and opens into its colour's base and multiplier.
 * When the match is complete, decideMatch settles the credits and the pot, while matched only
 * handles the sound and the animation. The pot pointer, null when there is none to win, decides
 * both the art and the payment.
 */
#include "titles/bonus/RedAzEreDeri/Picker.h"

#include "base/Strings.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/FurtherSheet.h"
#include "titles/common/art/PrizeText.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/pickers/MatchItemContent.h"
#include "titles/common/pots/Pots.h"
#include "ui/text/FillText.h"

#include <algorithm>

using namespace stage;

namespace {

// The colour has to be one of the Colour values, 1 to 3, because it becomes an index without a
// check. At 45 particles a second, the 0.6 seconds that firstAction asks for give about 27 of
// them.
Particles* createBurstingParticles(float seconds, int colour)
{
    // The rows follow the order of the Colour enum, green, blue, red. Subtracting Green turns 1, 2
    // and 3 into the indices 0, 1 and 2, so a change to the enum must be repeated here.
    static const ParticleSettings colours[]{
        {.startColor = {0, 0.6f, 0, 1}, .startColorVariance = {0, 0.2f, 0, 0.1f},
         .endColor = {0.2f, 1, 0, 0.8f}, .endColorVariance = {0, 0.2f, 0, 0.1f}},
        {.startColor = {0, 0.3f, 0.7f, 1}, .startColorVariance = {0, 0, 0.2f, 0},
         .endColor = {0, 0.8f, 1, 0.8f}, .endColorVariance = {0, 0.1f, 0.2f, 0.1f}},
        {.startColor = {0.9f, 0.1f, 0.1f, 1}, .startColorVariance = {0.2f, 0, 0, 0.1f},
         .endColor = {1, 0.1f, 0.1f, 0.8f}, .endColorVariance = {0.3f, 0, 0, 0.1f}}};
    ParticleSettings settings = colours[colour - ZDDABonusPicker::Green];
    settings.mode = ParticleSettings::Mode::Radius;
    settings.duration = seconds;
    settings.emissionRate = 45;
    // A particle lives about as long as the emission lasts, so the last ones fade roughly twice
    // the given seconds after the start.
    settings.life = {seconds, 0.1f};
    settings.angle = settings.startSpin = {0, 360};
    settings.endSpin = {720, 45};
    settings.startSize = {20, 18};
    settings.endSize = {24, 0};
    settings.startRadius = {30, 5};
    settings.endRadius = {88, 20};
    Particles* const burst = titleParticles(90, "zk_s_ball.png", Blend::Normal, settings);
    // The caller adds the burst as a child and keeps no pointer to it, so it has to remove itself.
    burst->removesAtEnd = true;
    return burst;
}

// One cell of the game, laid over a reel symbol that it hides in begin and gives back in fadeOut.
// The face and its glow show while the cell is closed, the base and the value once it is opened.
class ZDDAPickerItemContent: public MatchItemContent {
public:
    using Node::init;
    bool init(ZDReelsNode& title, const MatchPicker::Prize& prize, bool isPot);

    Rect clickableArea() override { return base->getTextureRect(); }
    void begin() override { coveredSymbol()->setOpacity(0); }
    void fadeIn(float) override;
    void fadeOut(float) override;
    FiniteTimeAction* firstAction() override;

private:
    // Children.
    Sprite* face = nullptr;
    Sprite* glow = nullptr;
    Sprite* base = nullptr;
    Node* value = nullptr;
};

bool ZDDAPickerItemContent::init(ZDReelsNode& title, const MatchPicker::Prize& prize, bool isPot)
{
    if (!Node::init())
        return false;
    const FurtherSheet sheet(title, "bonus");
    addChild(face = sheet.picture("special"));
    addChild(glow = sheet.picture("specialglow"));
    // The kind is the colour's number, so green takes "xbase1", blue "xbase2" and red "xbase3".
    // With a pot to win, red takes the jackpot art instead and shows no multiplier.
    addChild(base = sheet.picture(isPot ? "jackpotbase" : fillText("xbase%d", {prize.kind})));
    addChild(value = create<Node>(), 1);
    if (isPot)
        value->addChild(sheet.picture("jackpot"));
    else
        PrizeText{.text = fillText("x%d", {prize.value}), .font = "da_f_xfont.fnt"}
            .addTo(value, title);
    // fadeOut fades the value node, not the picture or text inside it; without the cascade these
    // would stay fully visible.
    value->setCascadeOpacity(true);
    glow->setOpacity(0);
    // The base and the value start at no size, and firstAction pops them up to full scale.
    base->setScale(0);
    value->setScale(0);
    return true;
}

void ZDDAPickerItemContent::fadeIn(float)
{
    lureWith(glow, 0, sequence({stage::fadeIn(0.5f), stage::fadeOut(0.25f)}));
}

// Works in two stages. While the game goes on, only the glow fades. Once the picker has ended, the
// cell also gives way to the symbol beneath: an unopened one at once, an opened one through a fade
// of 0.2 seconds followed by 0.1 for the symbol.
void ZDDAPickerItemContent::fadeOut(float)
{
    fadeLure(glow, 0.25f);
    if (!picker().hasEnded())
        return;
    if (!getItem()->isChosen()) {
        face->setOpacity(0);
        return coveredSymbol()->setOpacity(255);
    }
    runAction(sequence({together({on(base, fadeTo(0.2f, 0)), on(value, fadeTo(0.2f, 0))}),
                        on(coveredSymbol(), fadeTo(0.1f, 255))}));
}

// The opening takes 0.5 seconds, the length of the face's fade. The base is at full size after
// 0.25, which is when the burst starts, and the value follows at 0.35.
FiniteTimeAction* ZDDAPickerItemContent::firstAction()
{
    fadeLure(glow, 0.5f);
    const auto burst = [this] { addChild(createBurstingParticles(0.6f, getItem()->kind)); };
    return together({on(face, fadeTo(0.5f, 0)), on(base, popAction(0.25f, 1)),
                     sequence({wait(0.25f), call(burst)}), on(value, popAction(0.35f, 1))});
}

}

PrizeSets<int> ZDDABonusPicker::readSets(const Definition& bonus)
{
    const auto multiplierOf = [&](const std::string& item) {
        // Drops the leading character, so "x12" gives 12. For an empty text the position is 0
        // instead of 1, because substr throws when it starts beyond the end; the check below then
        // reports the entry.
        const int times = utils::atoi(item.substr(!item.empty()));
        bonus.require(times > 0, "multipliers", "has no value in \"" + item + "\"");
        return times;
    };
    // The 3 asks for three values to a set, which readConfig relies on when it indexes the sorted
    // values from 0 to 2.
    return readPrizeSets(bonus, "multipliers", 3).map([&](const auto& set) {
        return set.map(multiplierOf);
    });
}

// Both pointers are stored before the base init, so that anything it calls finds them set. Neither
// object is owned: they must outlive the picker, and sets may not be null, whereas a null pot
// means that red wins its multiplier alone.
bool ZDDABonusPicker::init(WithPicker* companion, const PrizeSets<int>* sets, Pots* pot)
{
    this->sets = sets;
    this->pot = pot;
    return init(companion);
}

// The values are sorted in a copy, as the drawn set is shared and const. If it holds 10, 5 and 25,
// blue gets 5, green 10 and red 25, and a draw of 10 makes green the winner. The comparison starts
// from the largest, so of two equal values the higher colour wins.
void ZDDABonusPicker::readConfig()
{
    const Weighted<int>& set = sets->draw();
    const int chosen = set.draw();
    std::vector<int> rising = set.values;
    std::ranges::sort(rising);
    deal({{Blue, rising[0]}, {Green, rising[1]}, {Red, rising[2]}},
         chosen == rising[2] ? Red : chosen == rising[1] ? Green : Blue);
}

ZDPickerItemContent* ZDDABonusPicker::createContent(Cell, const Prize& prize)
{
    return create<ZDDAPickerItemContent>(getReelsNode(), prize, winsPot(prize.kind));
}

// The multiplier's credits are owed first, and only then is owed handed on to the pot. Nothing
// here waits for the animation in matched.
void ZDDABonusPicker::decideMatch(ZDPickerItem* last)
{
    owe(last->credits());
    if (winsPot(last->kind))
        pot->takeStored(0, owed);
}

void ZDDABonusPicker::matched(ZDPickerItem* last)
{
    ZDReelsNode& reels = getReelsNode();
    if (winsPot(last->kind))
        announceJackpot();
    playTitleSound(reels, winsPot(last->kind) ? "da_jackpotwin.caf" : "da_multiplierwin.caf");
    // Goes by colour alone, so every item of the winning colour bounces, for 0.5 seconds in all.
    // finish is called straight after the actions start, not when they end.
    for (ZDPickerItem* item : items)
        if (item->kind == last->kind)
            item->getContent()->runAction(
                sequence({scaleTo(0.25f, 1.15f), scaleTo(0.15f, 0.9f), scaleTo(0.1f, 1)}));
    finish();
}
