/*
 * Closes features while the total bet is below a minimum, and shows it by greyed nodes, sounds,
 * tips and banners. The minimum is read from the definition and handed to the features in `draw`;
 * changes of the bet count only after `entered`. From then on `betChanged` compares bet and
 * minimum anew, and `updateLook` acts when the outcome differs from `grey`, the look last shown.
 */
#include "titles/common/pots/BetGate.h"

#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/features/Features.h"
#include "stage/drawing/Program.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/sheets/TextureManager.h"

namespace {

void setGrey(stage::Node* node, bool grey)
{
    // A null program takes the grey off again.
    stage::Program* const program = grey ? stage::programs().getGrayScale() : nullptr;
    if (auto* const picture = dynamic_cast<stage::Sprite*>(node))
        picture->setProgram(program);
    else if (auto* const label = dynamic_cast<stage::Label*>(node))
        label->setProgram(program);
    // Children are changed too, so a registered node stands for its whole tree.
    for (const auto& child : node->getChildren())
        setGrey(&*child, grey);
}

}

BetGate::BetGate(ZDReelsNode& reels, BetGateDesign design)
    : Mechanism(reels), design(std::move(design))
{
}

BetGate::~BetGate() = default;

bool BetGate::isOpen() const { return reels.getSlot()->totalBet() >= minimum; }

// The first feature speaks for all of them in tips and in raising the bet, so the design must name
// at least one.
Feature& BetGate::feature() const { return *reels.features().getFeature(design.features.front()); }

void BetGate::buildUsualTips(stage::Vec2 tip, stage::Vec2 button, const std::string& title,
                             const std::string& symbol) const
{
    feature().init(tip, button, titlePictureName(reels, title), titlePictureName(reels, symbol),
                   titlePictureName(reels, "info"));
}

void BetGate::buildUsualTips(const stage::Node& potTitle, const stage::Node& plate,
                             const std::string& title, const std::string& symbol) const
{
    const stage::Rect word = potTitle.getBoundingBox();
    // The button lies midway between the right edges of word and plate: with edges at 100 and 140
    // it is at 120.
    buildUsualTips({word.center().x, word.center().y},
                   {(word.maxX() + plate.getBoundingBox().maxX()) / 2, word.center().y}, title,
                   symbol);
}

void BetGate::greys(stage::Node* node)
{
    if (!node)
        return;
    greyable.emplace_back(node);
    // A node that is added late takes the present look at once, because updateLook touches nodes
    // only when the look changes.
    setGrey(node, grey);
}

void BetGate::greys(const std::vector<stage::Node*>& nodes)
{
    for (stage::Node* node : nodes)
        greys(node);
}

void BetGate::readDefinition(const Definition& definition)
{
    // Without the key the minimum is 0 and the gate is open at every bet that isn't negative.
    minimum = definition.wholeOr(design.key, 0);
}

void BetGate::draw()
{
    for (const int id : design.features)
        reels.features().setMinBetForFeature(minimum, id);
    if (design.banners)
        buildBanners(*design.banners);
}

void BetGate::buildBanners(const BetGateDesign::Banners& banners)
{
    // An empty name for the raised picture selects the common pair and its sheet together; a
    // title's own pictures go without a sheet.
    const bool common = banners.raised.empty();
    reels.features().banners.buildBanner(
        {.position = {reels.centerOfReel(1), banners.y},
         .raiseImage = common ? "zd_s_biggerj.png" : banners.raised,
         .lowerImage = common ? "zd_s_smallerj.png" : banners.lowered,
         .raiseFlyer = banners.raisedFlyer,
         .lowerFlyer = banners.loweredFlyer,
         .sound = banners.sound.empty() ? noSound : reels.sound(banners.sound),
         .sheet
         = common ? TextureManager::textureManagerWithAsset("zd_t_game_jackpot_label") : nullptr});
}

// Only now all that follows the bet has been drawn.
void BetGate::entered()
{
    if (hasEntered)
        return;
    // hasEntered is still false here, so a betChanged set off by this raise is ignored. If the bet
    // stays too low, the call below shows the closed state.
    feature().riseBetToEnableFeature();
    hasEntered = true;
    if (!isOpen())
        betChanged();
}

void BetGate::betChanged()
{
    if (!hasEntered) // another gate is raising the bet
        return;
    for (const int id : design.features)
        reels.features().getFeature(id)->showInitialTip(false);
    updateLook();
    feature().showRaiseBetHotTip(!isOpen());
    if (!isOpen() && design.asked)
        design.asked();
}

void BetGate::willPlay() { feature().showRaiseBetHotTip(false); }

void BetGate::updateLook()
{
    // Stores the new look and compares it with the old one in one step. An open gate that closes
    // swaps false for true and goes on; a further bet that is also too low finds true and stops,
    // so the sound isn't repeated.
    if (std::exchange(grey, !isOpen()) == !isOpen())
        return;
    playTitleSound(reels, reels.replaceShort(grey ? design.offSound : design.onSound));
    for (const auto& node : greyable)
        setGrey(node.get(), grey);
    // Called last, when the nodes have their colours back.
    if (!grey && design.opened)
        design.opened();
}

std::int64_t minimumBetOf(const ZDReelsNode& title)
{
    return title.features().getFeature(0)->minimumBet;
}
