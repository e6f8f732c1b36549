/*
 * Lets the player open one of several eggs, each of which hides credits or the pot. The prizes are
 * put in a new order together with their actions, and each egg gets an item whose content draws
 * the shell and the prize. Choosing an egg settles the win, while the content's actions crack the
 * shell, show the prize and have the picker reveal the total and send coins to the top bar.
 * Closing comes last: it fades the picker, counts up the credits and shows the pot as emptied. The
 * texts, labels and prizes are created unseen and only faded in later.
 */
#include "titles/bonus/DuzuzoRedi/Picker.h"

#include "shell/SoundManager.h"
#include "slot/engine/Capped.h"
#include "slot/machine/TitleFiles.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Draws.h"
#include "slot/machine/mixins/WithPicker.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "slot/machine/picker/ZDPickerItemContent.h"
#include "slot/scenes/bars/CoinTrail.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Program.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/DigitsLabel.h"
#include "titles/common/art/FurtherSheet.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/pots/Pots.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"
#include "ui/text/FillText.h"

#include <numeric>

using namespace stage;

namespace {

constexpr int glowCount = 5;
// createItem writes this mark and decide reads it, so the two must agree.
constexpr int holdsPot = 1; // an item's kind

Particles* flashes(int total, ParticleSettings settings)
{
    // The mode, life and angle are set here for both kinds of flashes and overwrite whatever the
    // caller's settings hold.
    settings.mode = ParticleSettings::Mode::Radius;
    settings.life = {0.6f, 0.1f};
    settings.angle = {0, 360};
    Particles* const made = titleParticles(total, "et_s_flash1.png", Blend::Additive, settings);
    // Nobody keeps a pointer to these particles, so they have to remove themselves when they run
    // out.
    made->removesAtEnd = true;
    return made;
}

Particles* eggParticles()
{
    return flashes(50, {.duration = 1, .emissionRate = 50, .startSize = {40, 16},
                        .endSize = {80, 24}, .startColor = {1, 1, 1, 1},
                        .startColorVariance = {0.1f, 0.1f, 0.1f, 0.3f},
                        .endColor = {0.8f, 0.8f, 0.8f, 0.2f},
                        .endColorVariance = {0.1f, 0.1f, 0.1f, 0.2f},
                        .startRadius = {20, 1}, .endRadius = {132, 60}});
}

void showCreditsParticles(ZDTopBar* bar)
{
    Particles* const burst
        = flashes(150, {.duration = 0.6f, .emissionRate = 30, .startSize = {10, 6},
                        .endSize = {36, 12}, .startColor = {1, 0.94f, 0, 1},
                        .startColorVariance = {0, 0, 0, 0.3f}, .endColor = {1, 0.94f, 0.8f, 0.6f},
                        .endColorVariance = {0, 0.04f, 0.1f, 0.2f},
                        .startRadius = {2, 1}, .endRadius = {66, 20}});
    burst->setPosition(bar->creditsPos());
    bar->addChild(burst);
}

NumericLabelSprite* addAmount(ZDReelsNode& title, Node* parent, NumericLabelSprite::Selector amount,
                              Formatter formatter, Vec2 place, float width)
{
    NumericLabelSprite* const label = addDigitsLabel(
        parent, std::move(amount), titleFont(title, prizeDigits), prizeDigitCell, place);
    // There may be no label, and callers have to test for that before using the result.
    if (!label)
        return nullptr;
    tightenDigits(label);
    label->setAnchorPoint({0.5f, 0.5f});
    label->setMaxWidth(static_cast<int>(width));
    label->setFormatter(std::move(formatter));
    return label;
}

// Returns the node it was given, so that a child can be made, hidden and added in one expression.
Node* unseen(Node* node)
{
    node->setOpacity(0);
    return node;
}

// One egg of the picker, holding either a credits label or the pot's picture. Which of the two
// exists also steers the later steps: potPrize picks the sound, and each reveal skips the prize
// that is null.
class ZDELPickerItemContent: public ZDPickerItemContent {
public:
    using Node::init;
    bool init(ZDReelsNode& title, std::int64_t value, bool isJackpot);

    Rect clickableArea() override { return eggBase->getBoundingBox(); }
    void fadeIn(float seconds) override;
    void enabled(bool picked) override;
    FiniteTimeAction* firstAction() override;
    FiniteTimeAction* secondAction() override;
    void open() override;

private:
    FiniteTimeAction* crackAction(float seconds) const;

    ZDReelsNode* reels = nullptr;
    // Children; one of the two prizes is there.
    Node* eggBase = nullptr;
    Node* eggHighlight = nullptr;
    Node* eggTop = nullptr;
    Node* eggBottom = nullptr;
    Node* youveWon = nullptr;
    std::vector<Node*> glows;
    NumericLabelSprite* prizeLabel = nullptr;
    Sprite* potPrize = nullptr;
};

bool ZDELPickerItemContent::init(ZDReelsNode& title, std::int64_t value, bool isJackpot)
{
    if (!Node::init())
        return false;
    reels = &title;
    const FurtherSheet sheet(title, "picker");
    addChild(eggBase = sheet.picture("el_b_fsymbol_u.png"));
    addChild(eggHighlight = unseen(sheet.picture("el_b_fsymbol_o.png")));
    // Placed by the highlight's height, so the highlight must have been created before.
    addChild(sheet.picture("fframereflex", {0, -0.42f * eggHighlight->getContentSize().height},
                           {0.5f, 1}), -1);
    addChild(youveWon = unseen(sheet.picture("fyouvewon", {0, pick(140.0f, 59.0f)})), 1);
    for (int number = 1; number <= glowCount; ++number) {
        addChild(glows.emplace_back(unseen(sheet.picture(fillText("fglow%d", {number})))));
        glows.back()->setScale(2);
    }
    addChild(eggBottom = sheet.picture("feggbottom", Place{{0, 31}, {0, 13}}, {0.5f, 1}));
    // The label goes in between the two halves of the shell, so the upper half, added later, can
    // lie over it. It captures the value by copy, since the parameter is gone when the label asks
    // for it.
    if (!isJackpot)
        prizeLabel = addAmount(title, this, [value] { return value; }, getLabelValue, {},
                               0.9f * eggBase->getContentSize().width);
    if (prizeLabel)
        unseen(prizeLabel);
    addChild(eggTop = sheet.picture("feggtop", Place{{0, -9}, {0, -4}}, {0.5f, 0}));
    if (isJackpot)
        addChild(unseen(potPrize = sheet.picture("feasterpotprize")));
    // Lets a fade of the whole egg reach its parts.
    setCascadeOpacity(true);
    return true;
}

void ZDELPickerItemContent::fadeIn(float seconds)
{
    const auto pulse = [this] {
        eggHighlight->runAction(
            repeatForever(sequence({stage::fadeIn(0.66f), stage::fadeOut(0.33f)})));
    };
    // Waits out the given time before the pulse begins, so the highlight does not flash while the
    // eggs are still appearing.
    eggHighlight->runAction(sequence({wait(seconds), call(pulse)}));
}

void ZDELPickerItemContent::enabled(bool picked)
{
    // The pulse repeats forever and would soon overwrite the opacity set next, so it is stopped
    // first.
    eggHighlight->stopAllActions();
    eggHighlight->setOpacity(picked ? 255 : 0);
}

FiniteTimeAction* ZDELPickerItemContent::crackAction(float seconds) const
{
    // Both halves travel this far in opposite directions: with a top 100 high each moves 80, which
    // opens a gap of 160.
    const float distance = 0.8f * eggTop->getContentSize().height;
    return together({on(eggTop, easeInOut(moveBy(seconds, {0, distance}), 2)),
                     on(eggBottom, easeInOut(moveBy(seconds, {0, -distance}), 2))});
}

FiniteTimeAction* ZDELPickerItemContent::firstAction()
{
    return together(
        {on(youveWon, easeOut(stage::fadeIn(0.1f), 2)), crackAction(0.4f),
         titleSoundAction(*reels, potPrize ? "el_win_pot.caf" : "el_win_win_small.caf")});
}

FiniteTimeAction* ZDELPickerItemContent::secondAction()
{
    // The glows start 0.1 seconds apart. Each swells three times at 0.99 seconds, nearly the three
    // seconds of its full turn, and stays at about half opacity.
    const auto shine = [this] {
        float delay = 0;
        for (Node* glow : glows) {
            FiniteTimeAction* const swell
                = sequence({stage::fadeIn(0.33f), wait(0.33f), fadeTo(0.33f, 128)});
            glow->runAction(
                sequence({wait(delay), together({repeat(swell, 3), rotateBy(3, 360)})}));
            delay += 0.1f;
        }
        addChild(eggParticles());
    };
    // The cast holds because createItem of ZDELBonusPicker is what makes these contents. The
    // picker's own action is run as part of this one, so the total appears along with the prize.
    ActionList all{call(shine), static_cast<ZDELBonusPicker*>(getPicker())->showTotalWonAction()};
    // The picture is shrunk to nothing before it is made opaque, so it seems to burst out of the
    // egg. It then overshoots to 1.5 and settles at its normal size.
    if (potPrize)
        all.push_back(on(potPrize, sequence({scaleTo(0, 0.1f), fadeTo(0, 255), scaleTo(0.3f, 1.5f),
                                             scaleTo(0.1f, 0.9f), scaleTo(0.1f, 1)})));
    if (prizeLabel)
        all.push_back(on(prizeLabel, stage::fadeIn(0.5f)));
    for (Node* half : {eggTop, eggBottom})
        all.push_back(on(half, sequence({wait(0.25f), stage::fadeOut(0.25f)})));
    return together(all);
}

void ZDELPickerItemContent::open()
{
    // Generic because the two prizes have different types; the one this egg lacks is null and is
    // passed over.
    const auto showGrey = [](auto* prize, float scale) {
        if (!prize)
            return;
        prize->setProgram(programs().getGrayScale());
        // Multiplies the present scale instead of replacing it, so a label already narrowed to its
        // width keeps its proportions.
        prize->setScale(prize->getScaleX() * scale, prize->getScaleY() * scale);
        prize->runAction(stage::fadeIn(0.2f));
    };
    runAction(crackAction(0.3f));
    showGrey(potPrize, 0.6f);
    showGrey(prizeLabel, 0.66f);
}

}

void tightenDigits(NumericLabelSprite* label)
{
    label->letterSpacing = pick(-14, -7);
    narrowSeparators(*label, pick(18.0f, 9.0f));
    // Only another text is laid out anew.
    label->setString({});
    // Puts back the value the label already had, now laid out with the new spacing.
    label->setValue(label->value());
}

bool ZDELBonusPicker::init(WithPicker* companion, std::int64_t eggCredits, Pots* pot)
{
    // The configuration, the credits and the pot are stored before the base init, so that they are
    // in place for readConfig and the steps after it.
    config = companion->getPickerConfig();
    this->eggCredits = eggCredits;
    this->pot = pot;
    return init(companion);
}

// A prize stays with its action.
void ZDELBonusPicker::readConfig()
{
    // Reorders indices instead of the prizes themselves. With the order 2, 0, 1, prizes of 10, 20
    // and 50 and 100 egg credits, the list becomes 5000, 1000, 2000, and each entry brings along
    // the action of the same index.
    std::vector<std::size_t> order(config.prizes.size());
    std::iota(order.begin(), order.end(), 0);
    drawOrder(order);
    for (const std::size_t entry : order) {
        prizes.push_back(cappedProduct(config.prizes[entry], eggCredits));
        actions.push_back(config.actions[entry]);
    }
}

ZDPickerItem* ZDELBonusPicker::createItem(TextureManager*, ZDPickerItemKind kind,
                                          std::int64_t value)
{
    ZDReelsNode& reels = getReelsNode();
    const bool isJackpot = kind == ZDPickerItemKind::Jackpot;
    ZDPickerItem* const item
        = ZDPickerItem::ofKind(kind, this, value, {reels.sound("el_tap_egg.caf")},
                               create<ZDELPickerItemContent>(reels, value, isJackpot));
    item->kind = isJackpot ? holdsPot : 0;
    item->setClippingEnabled(false);
    item->setCascadeOpacity(true);
    return item;
}

Vec2 ZDELBonusPicker::onScreen(float height) const
{
    // Takes off the picker's own x, because children are placed relative to it. With a layout 1000
    // wide and the picker at x 30 the result is 470, which is 500 in the parent.
    return {layoutSize().width / 2 - getPosition().x, layoutSize().height * height};
}

void ZDELBonusPicker::initItems()
{
    const FurtherSheet sheet(getReelsNode(), "picker");
    // Must precede the background and the texts, as both subtract this position to find their
    // places.
    setPosition(getReelsNode().getPosition());
    // The fades in open and close run on the picker alone and reach its children through this.
    setCascadeOpacity(true);
    addBackground();
    addChild(pickText = sheet.picture("fpickoneoption", onScreen(0.66f)));
    addChild(congratulationsText = unseen(sheet.picture("fcongratulations", onScreen(0.66f))));
    // Reads the first entries of both lists, so readConfig must have filled them with at least
    // this many.
    for (int egg = 0; egg < eggs; ++egg)
        addItem(createItem(nullptr, actions[egg], prizes[egg]), cellAt(egg, 2));
    createTotalWonLabel();
}

void ZDELBonusPicker::addBackground()
{
    // The parent's origin, seen from the picker.
    const Vec2 corner = Vec2() - getPosition();
    Sprite* const background = createSprite(titleFile(HDname("el_s_fbackground.jpg")));
    // Without the picture there are no gradients either, since they are made from its texture.
    if (!background)
        return;
    background->setAnchorPoint({0, 0});
    background->setPosition(corner);
    addChild(background, -1);
    CommonScene::addBackgroundGradients(this, background->getTexture(), "zk_s_bggradient.png", -1,
                                        corner);
}

void ZDELBonusPicker::createTotalWonLabel()
{
    const FurtherSheet sheet(getReelsNode(), "picker");
    addChild(totalWonNode = unseen(create<Node>()));
    totalWonNode->setPosition(onScreen(0.15f) - Vec2(0, pick(40.0f, 20.0f)));
    totalWonNode->setCascadeOpacity(true);
    Sprite* const back = sheet.picture("flabel", {}, {0.5f, 1});
    const Size size = back->getContentSize();
    totalWonNode->addChild(back);
    totalWonNode->addChild(totalWonTitle = sheet.picture("ftotalwin", {}, {0.5f, 0.25f}));
    // Mirrors the coins around the label: the right side uses the same pictures flipped, and the
    // anchor of the front pile shifts from 0.7 on the left to 0.3 on the right.
    for (const float side : {-1.0f, 1.0f}) {
        const float x = side * size.width / 2;
        Sprite* const behind = sheet.picture("fcoinsback", {x, 0}, {0.5f, 0.92f});
        Sprite* const front
            = sheet.picture("fcoinsfront", {x, -size.height}, {0.5f - 0.2f * side, 0});
        behind->setFlippedX(side > 0);
        front->setFlippedX(side > 0);
        totalWonNode->addChild(behind, -1);
        totalWonNode->addChild(front, 1);
    }
    // The label asks for the won credits through this callback, and showTotalWonAction sets the
    // value again once the win is known.
    totalWonLabel = addAmount(getReelsNode(), totalWonNode, [this] { return wonCredits(); },
                              inCharMap, {0, -size.height / 2}, 0.8f * size.width);
}

void ZDELBonusPicker::open()
{
    fadeInTitleMusic(getReelsNode(), "el_feature_music_loop.m4a");
    // Starts transparent so that the fade begins from nothing.
    setOpacity(0);
    runAction(fadeIn(0.5f));
    pickText->runAction(repeatForever(
        sequence({easeInOut(scaleTo(0.5f, 0.9f), 2), easeInOut(scaleTo(0.5f, 1), 2)})));
    ZDBonusPicker::open();
}

void ZDELBonusPicker::choose(ZDPickerItem* item)
{
    pickText->runAction(easeIn(fadeOut(0.1f), 2));
    congratulationsText->runAction(sequence({wait(0.5f), easeOut(fadeIn(0.1f), 2)}));
    // The base class takes the choice first; the eggs still closed after that are then marked as
    // not chosen.
    ZDBonusPicker::choose(item);
    for (ZDPickerItem* other : closedItems())
        other->setChosen(false);
}

void ZDELBonusPicker::decide(ZDPickerItem* item)
{
    ZDBonusPicker::decide(item);
    // The pot is taken at once into what is owed, but its plate shows this only in close, after
    // the player has seen the prize.
    if (item->kind == holdsPot)
        pot->takeStored(0, owed);
}

FiniteTimeAction* ZDELBonusPicker::showTotalWonAction()
{
    // Runs when the action starts, so it reads the credits after the egg has been decided. The
    // label may be missing.
    const auto refresh = [this] {
        if (totalWonLabel)
            totalWonLabel->setValue(wonCredits());
    };
    const auto scale = [](float seconds, float to) { return easeInOut(scaleTo(seconds, to), 2); };
    // The total fades in from 0.4 seconds, its title swells at 0.8, and the coins leave at 1.0, at
    // the height of the swelling.
    return together({call(refresh),
                     on(totalWonNode, sequence({wait(0.4f), easeIn(fadeIn(0.5f), 2)})),
                     on(totalWonTitle,
                        sequence({wait(0.8f), scale(0.2f, 1.2f), call([this] { generateCoins(); }),
                                  scale(0.3f, 0.9f), scale(0.2f, 1)}))});
}

void ZDELBonusPicker::generateCoins()
{
    ZDTopBar* const bar = getReelsNode().mainScene()->topBar();
    auto* const trail = create<CoinTrail>();
    addChild(trail, 1);
    // The bar has its own coordinates, so the point goes through the world's into the picker's,
    // where the trail flies.
    const Vec2 credits = toNode(bar->toWorld(bar->creditsPos()));
    runAction(trail->flight(totalWonNode->getPosition(), credits, 1));
    FiniteTimeAction* const arrival = call([bar] { showCreditsParticles(bar); });
    // Five bursts on the bar, the first after two seconds and each next one 2/15 seconds later, so
    // the last starts at about 2.53.
    runAction(sequence({wait(2), repeat(sequence({arrival, wait(2.0f / 15)}), 5)}));
}

void ZDELBonusPicker::close()
{
    // Runs once the picker has faded out, one second after closing began. The count takes 1.25
    // seconds and fits into the two seconds of waiting before bonusPickerClosed, which must stay
    // last.
    const auto count = [this] {
        getReelsNode().updateWinAndCredits(1.25f);
        pot->showEmptied();
        SoundManager::getInstance().fadeOutBackgroundMusic();
    };
    runAction(sequence({wait(0.75f), fadeOut(0.25f), call(count), wait(2),
                        call([this] { bonusPickerClosed(); })}));
}
