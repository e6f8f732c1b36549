// One line; the free games pay a multiple of the pay table, on glowing reels.

#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/Patterns.h"
#include "ui/Design.h"
#include "ui/sheets/TextureManager.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// Plays free games that pay more than the main game and lights the reels meanwhile. The pay table
// doesn't hold the multiple as a number: it compares the top prizes of the main and the bonus
// slot. The glows are made once with the reels, fully transparent, and lookAction fades them in
// and out as the look changes.
constexpr float glowSeconds = 0.2f;

// What the first pattern pays at most; 0 without one.
std::int64_t topPrize(const Slot& slot)
{
    const std::vector<const PrizePattern*> patterns = patternsOf(slot);
    if (patterns.empty())
        return 0;
    const auto& actions = patterns.front()->actions();
    // The entry with the highest key stands for the best prize; the values themselves are not
    // compared. A pattern without actions gives 0, like a slot without patterns.
    return actions.empty() ? 0 : actions.rbegin()->second->value(slot);
}

class ZDRudavUrovePayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({})

    std::int64_t getBonusMultiplier() const
    {
        const auto& title = dynamic_cast<const ZDReelsNodeWithBonus&>(*reelsNode);
        const std::int64_t usual = topPrize(*title.mainSlot);
        // Whole-number division: top prizes of 1000 and 3000 give 3. A usual prize of 0 gives 0
        // and so never becomes the divisor.
        return usual == 0 ? 0 : topPrize(*title.bonusSlot) / usual;
    }

    Row* createPayTableRowForBonus(std::uint8_t symbol, const std::vector<int>& args, int,
                                   bool) override
    {
        // The last argument fills the first gap of the text and the multiple the second, so args
        // must not be empty.
        return makeRow({.symbols = {symbol},
                        .text = fillText(LocalizedString("PAYTABLE_FREE_GAMES_WITH_MULTIPLIER"),
                                         {args.back(), getBonusMultiplier()})});
    }
};

class ZDRudavUroveReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"rudavurove", "7", "bar3", "bar2", "bar1"},
                  .tunes = {1, 1, 3, 3},
                  .payTable = payTableOf<ZDRudavUrovePayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.total = withTrigger, .startSound = "zd_sb_wild_symbol.caf",
                       .moreMessage = {atOnce}, .moreSound = "zd_sb_wild_symbol.caf"})

    void mkReelsArea() override
    {
        FreeGamesReelsNode::mkReelsArea();
        for (int reel = 0; reel < visualWindowWidth(); ++reel) {
            stage::Sprite* const glow = titlePicture(
                *this, "reellight", {centerOfReel(reel), reelsBaseY + reelMargin}, design::bottom);
            glow->setOpacity(0);
            // The batch node gets the glow as its child; the vector only keeps a pointer for the
            // fades.
            gameAtlas()->getBatchNode()->addChild(glows.emplace_back(glow));
        }
    }

private:
    // The length passed in is ignored: the glows take glowSeconds either way, all at the same
    // time.
    stage::FiniteTimeAction* lookAction(bool in, float) override
    {
        Actions fades;
        for (stage::Node* glow : glows)
            fades.push_back(stage::on(glow, stage::fadeTo(glowSeconds, in ? 255 : 0)));
        return stage::together(fades);
    }

    std::vector<stage::Node*> glows; // in the title's sheet
};
IN_CATALOGUE(ZDRudavUroveReelsNode)

}
