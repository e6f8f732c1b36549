/*
 * Builds and drives the tips of one feature: one that introduces it, one that asks for a higher
 * bet, and a small button that recalls the second. What shows depends on comparing the slot's
 * total bet with minimumBet, which is printed into a tip and so has to be set before that tip is
 * built. Tips are shown and hidden through setShown, which accepts one that was never built. The
 * last total bet is remembered so that betChanged can tell a rise from a fall.
 */
#include "slot/machine/features/Feature.h"

#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/features/Features.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"

#include <algorithm>

using design::middle;

namespace {

constexpr float tipSeconds = 15;
constexpr Length usualTipWidth{.tablet = 375, .phone = 170};
constexpr stage::Color betColor{255, 217, 0};

float scaled(float points) { return points * pick(1.0f, 0.45f); }

stage::Label* tipLine(const std::string& key, float size, float y,
                      stage::Color color = stage::Color::white)
{
    return GetLabel(key, design::condensedFont, scaled(size), {0, scaled(y)}, middle, color);
}

// Its bubble stands so far to the right of the arrow's point.
class MovedTip: public ZDHotTip {
public:
    bool init(const std::string& name, float width, float height, float way)
    {
        // Stored ahead of the base init, so that a makeBase called during it already finds the
        // shift.
        moved = way;
        return ZDHotTip::init(name, ArrowBottomCenter, width, stage::Rect(), height);
    }

private:
    void makeBase(ArrowPosition arrow, float width, float height) override
    {
        ZDHotTip::makeBase(arrow, width, height);
        // The content area moves by the same amount as the bubble, or the text would stand beside
        // it.
        contentRect.origin.x += moved;
        for (const auto& part : baseNode->getChildren())
            if (const auto* picture = dynamic_cast<stage::Sprite*>(part.get());
                picture && picture->isNineSlice()) // so not the arrow
                part->setPositionX(part->getPositionX() + moved);
    }

    float moved = 0;
};

// A tip hears nothing while it fades, so it is told once more afterwards: it would cover a quick
// player's reels, or ask for a bet that he has made.
void setShown(ZDHotTip* tip, bool shown)
{
    constexpr float afterFade = 0.35f;
    constexpr int tellAgainTag = 40;
    if (!tip)
        return;
    const auto tell = [tip, shown] { shown ? tip->show(tipSeconds) : tip->hide(); };
    tell();
    // Drops the repeat of an earlier call. Otherwise a tip shown and then hidden 0.1 seconds later
    // would be shown again when the first repeat came due.
    tip->stopActionsByTag(tellAgainTag);
    tip->runAction(stage::sequence({stage::wait(afterFade), stage::call(tell)}))
        ->setTag(tellAgainTag);
}

// With five bets the index 4 is the highest, as 4 + 1 >= 5. An empty sequence counts as the
// highest too, which lets the loop in riseBetToEnableFeature end.
bool isHighestBet(const Game& bank)
{
    return bank.betIndex() + 1 >= static_cast<int>(bank.betSequence().size());
}

}

Feature::Feature(int id, ZDReelsNode& reels)
    : id(id), reels(reels), lastTotalBet(reels.getSlot()->totalBet())
{
}

void Feature::init(stage::Vec2 tipPosition, stage::Vec2 infoPosition, const std::string& titleImage,
                   const std::string& contentImage, const std::string& infoImage)
{
    buildInfoBtn(infoPosition, infoImage);
    buildRaiseBet(tipPosition, titleImage, contentImage);
    buildInitial(tipPosition, titleImage);
}

ZDHotTip* Feature::addTip(const std::string& name, stage::Vec2 position, float width,
                          float height) const
{
    // The bubble gives way to the tournament's panel, as far as the arrow allows.
    const float panel = reels.mainScene()->tournamentNode()->openEdge() - reels.getPositionX();
    // How far the panel reaches over the bubble's left edge, at most 0.3 of the width. For a tip
    // 375 wide at x = 200 that edge is at 12.5: a panel up to 60 shifts the bubble by 47.5, and no
    // panel by more than 112.5.
    const float under = std::clamp(panel - (position.x - width / 2), 0.0f, 0.3f * width);
    auto* const tip = stage::create<MovedTip>(name, width, height, under);
    tip->setPosition(position);
    tip->setAnchorPoint({0.5f, 0});
    reels.addChild(tip, ZDReelsNode::tipZ);
    return tip;
}

ZDHotTip* Feature::addUsualTip(const char* kind, stage::Vec2 position,
                               const std::string& title) const
{
    ZDHotTip* const tip = addTip(fillText("Feature_%02d.", {id}) + kind, position, usualTipWidth);
    if (stage::Sprite* const heading = reels.getGameSprite(title, {}))
        tip->addTitle(heading);
    return tip;
}

void Feature::buildRaiseBet(stage::Vec2 position, const std::string& titleImage,
                            const std::string& contentImage)
{
    raiseBetTip = addUsualTip("RaiseBet", position, titleImage);
    stage::Label* const first = tipLine("HOTTIP_LH_LINE1", 56, 105);
    std::vector<stage::Node*> content{first, tipLine("HOTTIP_LH_LINE2", 40, 80),
                                      tipLine(std::to_string(minimumBet), 66, 50, betColor)};
    if (stage::Sprite* const picture = reels.getGameSprite(contentImage, {0, scaled(105)})) {
        picture->setAnchorPoint(middle);
        picture->setScale(0.18f);
        // A text may mark with '|' where the picture belongs inside the line; without the mark it
        // stays centred. The gap takes the width of the bounding box, so the scale has to be set
        // before.
        if (first->getString().find('|') != std::string::npos)
            picture->setPositionX(design::openGapAtMarker(first, design::condensedFont, scaled(56),
                                                          '|',
                                                          picture->getBoundingBox().size.width));
        content.insert(content.begin(), picture);
    }
    raiseBetTip->addContent(content);
}

void Feature::buildInitial(stage::Vec2 position, const std::string& titleImage)
{
    initialTip = addUsualTip("Initial", position, titleImage);
    initialTip->addContent({tipLine("HOTTIP_LH_INITIAL", 56, 80)});
}

void Feature::buildInfoBtn(stage::Vec2 position, const std::string& image)
{
    const auto showAgain = [this](ButtonSprite*) {
        // showRaiseBetHotTip sets the flag, but a tap by the player mustn't count as a showing by
        // the game, so the old value is put back.
        const bool shownByGame = raiseBetTipShown;
        showRaiseBetHotTip(true);
        raiseBetTipShown = shownByGame;
    };
    infoButton = GetButton(reels.gameAtlas(), position, image, showAgain,
                           reels.sound("zd_generic_button.caf"));
    if (!infoButton)
        return;
    infoButton->setAnchorPoint(middle);
    infoButton->setVisible(false);
    reels.addChild(infoButton, ZDReelsNode::tipZ, "Feature info");
}

bool Feature::isFeatureEnabled() const { return reels.getSlot()->totalBet() >= minimumBet; }

// Steps up one bet at a time and stops at the first that reaches the minimum: with total bets of
// 10, 25 and 60 and a minimum of 50 it ends at 60. If even the highest bet is too low, it stays
// there with the feature still off. The reels are told once, and only if the bet has moved.
void Feature::riseBetToEnableFeature()
{
    Game& bank = reels.getSlot()->game();
    const int before = bank.betIndex();
    while (!isFeatureEnabled() && !isHighestBet(bank))
        bank.nextBet();
    if (bank.betIndex() != before)
        reels.betRaised();
}

// Clears the flag, so the tip may count as shown anew for this bet. A banner needs the feature to
// be enabled at the new bet: with a minimum of 50, going from 100 to 60 shows Lowered, but from 60
// to 40 shows nothing. The new bet is remembered either way.
void Feature::betChanged(int totalBet)
{
    raiseBetTipShown = false;
    if (isFeatureEnabled() && totalBet != lastTotalBet)
        reels.features().banners.show(totalBet > lastTotalBet ? BetBanners::Raised
                                                              : BetBanners::Lowered);
    lastTotalBet = totalBet;
}

void Feature::showInitialTip(bool show) { setShown(initialTip, show); }

void Feature::showRaiseBetHotTip(bool show)
{
    // At the highest bet there is nothing more to ask for, so a request to show turns into hiding,
    // and the button may appear instead.
    show = show && !isHighestBet(reels.getSlot()->game());
    if (infoButton)
        infoButton->setVisible(!show && !isFeatureEnabled());
    setShown(raiseBetTip, show);
    // Hiding doesn't clear the flag; only a bet change does.
    raiseBetTipShown = raiseBetTipShown || show;
}
