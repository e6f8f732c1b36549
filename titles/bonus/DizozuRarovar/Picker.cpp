/*
 * Plays a picker whose items hide multipliers, free games or the jackpot. A weighted set is drawn
 * and dealt together with the kind that will win. Each item covers a reel symbol, which it fades
 * out at the start and brings back at the end. On a match the credits are owed first, and then a
 * message, the title's callback or the jackpot celebration announces the prize. The jackpot's
 * effects live in the pot's box, because the picker finishes without waiting for them.
 */
#include "titles/bonus/DizozuRarovar/Picker.h"

#include "base/Strings.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/Flare.h"
#include "titles/common/art/PrizeText.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/celebrations/DeclaredCelebration.h"
#include "titles/common/pickers/MatchItemContent.h"
#include "titles/common/pots/PotBox.h"
#include "ui/Nodes.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

using namespace stage;

namespace {

constexpr float flightTime = 0.4f; // of the sparks from the last item to the pot
constexpr FrameRun potEnergy{1, 8, 12};

// --- lights

Particles* createBurstingParticles()
{
    return titleParticles(
        45, "et_s_flash1.png", Blend::Normal,
        {.mode = ParticleSettings::Mode::Radius, .emissionRate = 40, .life = {0.75f, 0.1f},
         .angle = {0, 360}, .positionVariance = {30, 30}, .startSize = {26, 4}, .endSize = {6, 30},
         .startColor = {0.44f, 0.88f, 1, 1}, .startColorVariance = {0, 0, 0, 0.5f},
         .endColor = {0.44f, 0.9f, 1, 1}, .endColorVariance = {0, 0, 0, 0.5f},
         .endRadius = {100, 0}});
}

// The life of a spark is also the emission's duration, and the rate spends all 280 sparks in it: a
// life of 0.4 seconds emits 700 per second. The life must not be zero.
Particles* createTrailParticles(float life)
{
    return titleParticles(
        280, "zk_s_ball.png", Blend::Additive,
        {.duration = life, .emissionRate = 280 / life, .life = {life, 0}, .angle = {0, 180},
         .positionVariance = {2, 2}, .startSize = {18, 6}, .endSize = {6, 2},
         .startColor = {0.1f, 0.8f, 1, 0.8f}, .startColorVariance = {0, 0, 0, 0.1f},
         .endColor = {0.1f, 0.4f, 0.6f, 0.6f}, .endColorVariance = {0, 0, 0, 0.2f},
         .speed = {40, 10}});
}

// --- the jackpot's announcement

class ZDJJWonJackpotDialog: public DeclaredCelebration {
public:
    CELEBRATION_DESIGN({.duration = 5, .delay = Delay::of(1.3f), .letters = "bp",
                        .base = "bpjackpotbase", .title = "bpjackpotword"})

    const char* dialogName() const override { return "ZDJJWonJackpotDialog"; }

private:
    // From the screen's middle, in a tablet's points.
    static Vec2 at(float x, float y)
    {
        // On a phone the offsets shrink to 0.43, so (-300, -150) becomes (-129, -64.5).
        return Rect({}, layoutSize()).center() + Vec2(x, y) * pick(1.0f, 0.43f);
    }
    // Empty on purpose: this announcement has no subtitle.
    void addSubtitle(TextureManager*, const std::string&) override {}
    void decorate(TextureManager* sheet) override
    {
        addPicture(sheet, "jj_s_bpjackpotcoinsl.png", at(-300, -150));
        addPicture(sheet, "jj_s_bpjackpotcoinsr.png", at(300, -150));
        addPicture(sheet, "jj_s_bpjackpotwordstroke.png", at(0, -6));
        addPicture(sheet, "jj_s_bplionfront.png", at(0, 170));
        baseSprite->setPosition(at(0, 24));
        titleSprite->setPosition(at(0, -6));
        // The stroke lies on the same spot as the title. The higher z keeps the word in front of
        // it, as it does for the prize below.
        titleSprite->setLocalZ(1);
        prizeLabel->setPosition(at(0, -126));
        prizeLabel->setAnchorPoint({0.5f, 0.5f});
        prizeLabel->setMaxWidth(pick(760, 380));
        prizeLabel->setLocalZ(1);
    }
};

// --- an item

class ZDJJPickerItemContent: public MatchItemContent {
public:
    using Node::init;
    bool init(ZDReelsNode& title, Cell cell, const MatchPicker::Prize& prize);

    Rect clickableArea() override { return face->getBoundingBox(); }
    void begin() override;
    void fadeIn(float) override;
    void fadeOut(float) override;
    FiniteTimeAction* firstAction() override;

private:
    struct Look {
        const char* base;
        const char* matchSound;
    };
    static const Look& lookOf(int kind);

    void addValue(const MatchPicker::Prize& prize);
    void giveSymbolBack();

    ZDReelsNode* reels = nullptr;
    // Children.
    Sprite* base = nullptr;
    Sprite* face = nullptr;
    Sprite* glow = nullptr;
    Node* value = nullptr;
    Particles* idleParticles = nullptr;
    Sprite* energy = nullptr;
};

const ZDJJPickerItemContent::Look& ZDJJPickerItemContent::lookOf(int kind)
{
    static constexpr Look looks[]{{"bbasemultip", "jj_tap_optionmultiplier.caf"},
                                  {"bbasefg", "jj_tap_option_freegames.caf"},
                                  {"bbasejackpot", "jj_tapoption_jackpot.caf"}};
    // Relies on the kinds being consecutive, in the order multiplier, free games, jackpot. Any
    // other kind would read outside the array.
    return looks[kind - ZDJJBonusPicker::Multiplier];
}

bool ZDJJPickerItemContent::init(ZDReelsNode& title, Cell cell, const MatchPicker::Prize& prize)
{
    if (!Node::init())
        return false;
    // Must be set before addValue(), which takes its pictures and fonts from here.
    reels = &title;
    base = addUnseen(title, lookOf(prize.kind).base);
    // The reel counts from 1 in the picture's name and the row from 0: reel 0, row 2 is "bbtn12".
    face = addUnseen(title, fillText("bbtn%d%d", {cell.first + 1, cell.second}));
    glow = addUnseen(title, "bbtnglow");
    glow->setBlend(Blend::Additive);
    addValue(prize);
    idleParticles = addIdleParticles(base->getContentSize(), {26, 4}, {6, 0});
    addChild(energy = titlePicture(title, "jj_a_nrgbutton_01.png"));
    energy->setVisible(false);
    return true;
}

void ZDJJPickerItemContent::addValue(const MatchPicker::Prize& prize)
{
    addChild(value = create<Node>());
    // Lets the fade in giveSymbolBack() reach the texts and pictures inside this plain node.
    value->setCascadeOpacity(true);
    value->setScale(0);
    const std::string number = std::to_string(prize.value);
    if (prize.kind == ZDJJBonusPicker::Multiplier) {
        PrizeText{.text = "x" + number, .font = "bfontmultip"}.addTo(value, *reels);
    } else if (prize.kind == ZDJJBonusPicker::FreeGames) {
        PrizeText{.text = number, .font = "bfontfg", .y = pick(16.0f, 8.0f)}.addTo(value, *reels);
        value->addChild(titlePicture(*reels, "bwordfg", {0, pick(-38.0f, -19.0f)}));
    } else {
        value->addChild(titlePicture(*reels, "bwordjackpot"));
    }
}

void ZDJJPickerItemContent::begin()
{
    // The symbol leaves while the face arrives, in a diagonal wave over the items. The stage
    // prefix is needed because this class has its own fadeIn and fadeOut, which hide the actions
    // of those names.
    runAction(sequence({wait(0.05f * (column() + row())),
                        together({on(coveredSymbol(), stage::fadeOut(0.1f)),
                                  on(face, stage::fadeIn(0.2f))})}));
}

// Neighbours glow in turn.
void ZDJJPickerItemContent::fadeIn(float)
{
    const bool isOdd = static_cast<int>(column() + row()) % 2 != 0;
    // Odd and even cells alternate like a chessboard. A round lasts 1.45 seconds, and the odd ones
    // start 0.85 seconds later.
    lureWith(glow, isOdd ? 0.85f : 0,
             sequence({fadeTo(0.2f, 196), stage::fadeOut(0.5f), wait(0.75f)}));
}

void ZDJJPickerItemContent::fadeOut(float)
{
    fadeLure(glow, 0.25f);
    // Until the picker has ended, the items must keep covering their symbols, so just the glow
    // goes.
    if (picker().hasEnded())
        giveSymbolBack();
}

void ZDJJPickerItemContent::giveSymbolBack()
{
    idleParticles->stop();
    // The element type is spelled out because the list mixes Sprite and Node pointers, from which
    // none can be deduced.
    for (Node* shown : std::initializer_list<Node*>{base, face, value})
        shown->runAction(fadeTo(0.2f, 0));
    // Waits for the 0.2 seconds of the fades above, so that item and symbol do not overlap.
    runAction(sequence({wait(0.2f), on(coveredSymbol(), fadeTo(0.1f, 255))}));
}

// The base's colour tells the kind, so it stays unseen until now.
FiniteTimeAction* ZDJJPickerItemContent::firstAction()
{
    const int kind = getItem()->kind;
    fadeLure(glow, 0.5f);
    // Opaque at once, since the face above it fades over half a second and uncovers it.
    base->setOpacity(255);
    return together(
        {on(face, stage::fadeOut(0.5f)),
         sequence({wait(0.25f), call([this] { idleParticles->stop(); }),
                   titleSoundAction(*reels, picker().isMatch(kind) ? lookOf(kind).matchSound : "")}),
         on(value, popAction(0.35f, pick(1.0f, 0.8f))),
         on(energy, sequence({wait(0.05f), show(),
                              titleAnimation(*reels, "jj_a_nrgbutton_%02d.png", {1, 20, 12}),
                              hide()}))});
}

}

// --- the picker

PrizeSets<MatchPicker::Prize> ZDJJBonusPicker::readSets(const Definition& bonus)
{
    // The first letter gives the kind and the rest the value: "x5" is a multiplier of 5, "f10" ten
    // free games, and any other letter a jackpot. For an empty item, item[0] is the null character
    // and substr() starts at 0, so nothing is read out of bounds.
    const auto prizeOf = [&](const std::string& item) {
        const Prize prize{item[0] == 'x' ? Multiplier : item[0] == 'f' ? FreeGames : Jackpot,
                          utils::atoi(item.substr(!item.empty()))};
        bonus.require(prize.value > 0, "prizes", "has no value in \"" + item + "\"");
        return prize;
    };
    return readPrizeSets(bonus, "prizes", 3).map([&](const auto& set) { return set.map(prizeOf); });
}

bool ZDJJBonusPicker::init(WithPicker* companion, Table given)
{
    table = std::move(given);
    return init(companion);
}

void ZDJJBonusPicker::readConfig()
{
    Weighted<Prize> set = table.sets->draw();
    // Below the minimum bet a jackpot is dealt as a multiplier of the same value. This works on a
    // copy, so the title's sets keep their jackpots, and it precedes the draw of the winning kind,
    // which can then no longer be a jackpot.
    for (Prize& prize : set.values)
        if (prize.kind == Jackpot && !table.hasJackpot)
            prize.kind = Multiplier;
    deal(set.values, set.draw().kind);
}

ZDPickerItemContent* ZDJJBonusPicker::createContent(Cell cell, const Prize& prize)
{
    return create<ZDJJPickerItemContent>(getReelsNode(), cell, prize);
}

void ZDJJBonusPicker::decideMatch(ZDPickerItem* last)
{
    // Free games are paid by being played and owe no credits. A jackpot owes its credits and takes
    // what the pot has stored besides.
    if (last->kind != FreeGames)
        owe(last->credits());
    if (last->kind == Jackpot)
        table.pots->takeStored(0, owed);
}

void ZDJJBonusPicker::revealed(ZDPickerItem* item)
{
    // Runs for each uncovered jackpot, whether or not it completes a match. The title is fetched
    // in the condition just to keep its scope small.
    if (Node* const title = (*table.box)[0].title; item->kind == Jackpot)
        title->runAction(bounceActionFor(title, false));
}

void ZDJJBonusPicker::matched(ZDPickerItem* last)
{
    if (last->kind == Multiplier) {
        getReelsNode().mainScene()->showActiveMessage(
            fillText(LocalizedString("JJ_FEATURE_MULTIPLIER"),
                     {last->getValue(), last->getMultiplier(), last->credits()}),
            ZDMessageWindow::InstantBlink, 1);
    } else if (last->kind == FreeGames) {
        // For this kind the multiplier is the number of games.
        table.wonFreeGames(last->getMultiplier());
    } else {
        announceJackpot();
        showJackpotCelebration(last);
    }
    // Not held back for the celebration, which goes on by itself after the picker has finished.
    finish();
}

void ZDJJBonusPicker::showJackpotCelebration(const ZDPickerItem* item)
{
    ZDReelsNode& reels = getReelsNode();
    const Vec2 from = item->getPosition();
    const Vec2 pot = (*table.box)[0].plate->getBoundingBox().center();
    // The effects hang on the box, which belongs to the title and not to the picker that is about
    // to finish.
    Node* const box = table.box->node();
    const auto add = [box](Particles* system, Vec2 place) {
        system->setPosition(place);
        // Otherwise spent systems would pile up in the box with every jackpot.
        system->removesAtEnd = true;
        box->addChild(system);
        return system;
    };
    const auto fly = [add, from](float life, const Curve& way) {
        // The flight takes flightTime whatever the sparks' life, so the second trail, with 0.5
        // seconds, goes on emitting for 0.1 seconds at the pot.
        add(createTrailParticles(life), from)->runAction(curveTo(flightTime, way));
    };
    fly(0.4f, oneCurvePath(from, pot, false));
    // Sets off 0.1 seconds later on a different curve and so lands at 0.5 seconds, after the first
    // trail. It captures copies, since this method has returned by then.
    after(0.1f, [=] { fly(0.5f, twoCurvesPath(from, pot, 1)); });

    Sprite* const energy = titlePicture(reels, "jj_a_nrglabeljackpot_01.png", pot);
    const auto burst = [add, pot] { add(createBurstingParticles(), pot)->settings.duration = 0.9f; };
    FiniteTimeAction* const crackle
        = titleAnimation(reels, "jj_a_nrglabeljackpot_%02d.png", potEnergy);
    box->addChild(energy);
    // Held back by flightTime so that the burst and the crackle begin when the first sparks
    // arrive.
    playOnce(energy, sequence({call(burst), crackle}), flightTime);
    // The sum is read now and kept in the callback, so the dialog does not have to ask the picker
    // for it later.
    openCelebration<ZDJJWonJackpotDialog>(reels, {.prize = [won = wonCredits()] { return won; }});
}
