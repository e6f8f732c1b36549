// Two kinds of free games, of gold and of gems, each on reels and in a look of its own.

#include "slot/engine/Slot.h"
#include "slot/machine/TitleFiles.h"
#include "stage/actions/Actions.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "ui/sheets/AssetNames.h"

namespace {

// Gives each of two bonuses its own background and borders, and fades them in and out.
// mkBackground and mkReelsBorders fill the two looks, gold and gems; lookAction then brings in the
// one that belongs to bonusIndex, or takes both away. doShowPrizes can add a look in the middle of
// the games. The scatter ids are places in the symbol list, counted from 1, where "scatter2" comes
// before "scatter1".
constexpr std::uint8_t ScatterGems = 2;
constexpr std::uint8_t ScatterGold = 3;
constexpr int goldBonusNumber = 1;
constexpr int gemsBonusNumber = 2;

TIP(ZDGMFeature,
    {.name = "GM.Feature", .width = {440, 200}, .y = {55, 20},
     .content = {Text{.key = "HOTTIP_GM_FEATURE_L1", .size = {46, 20.7}, .at = {{0, 148}, {0, 69}},
                      .onMarkers = {{.name = "scatter1", .scale = 0.34, .marker = '!'},
                                    {.name = "scatter2", .scale = 0.34, .marker = '?'}}},
                 Text{.key = "HOTTIP_GM_FEATURE_L2", .size = {46, 20.7}, .at = {{0, 102}, {0, 47}}},
                 Image{.name = "ofreegames", .at = {{0, 30}, {0, 14}}, .anchor = {0.5f, 0}}}})

PAY_TABLE(ZDDodudoDozeZudUrazPayTableDialog,
          {.anyOfLayout = {.spread = {1.6f, 1.1f}},
           .rows = {{.symbols = {ScatterGems, ScatterGold}, .text = "PAYTABLE_GM_FEATURE",
                     .symbolsScale = 0.9, .textScale = 0.9}}})

CELEBRATION(ZDGMCelebrationNode,
            {.sound = "gm_total_bonus_win.caf", .titleDown = {82, 35}, .labelUp = {-20, -10},
             .youveWonAbove = {54, 24}, .coinsBelow = {170, 76}})

class ZDDodudoDozeZudUrazReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "scatter2", "scatter1", "gem3", "gold3", "gem2", "gold2",
                              "gem1", "gold1"},
                  .tunes = {1, 2},
                  .tips = {tipOf<ZDGMFeature>},
                  .payTable = payTableOf<ZDDodudoDozeZudUrazPayTableDialog>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.bigWinsInGames = false, .celebration = celebrationOf<ZDGMCelebrationNode>})

    void mkBackground() override
    {
        // The base class makes its own background first; the two for the bonuses are added after
        // it.
        FreeGamesReelsNode::mkBackground();
        gems.background = addBonusBackground(titleFile(HDname("gm_s_backgroundbonusGems.jpg")));
        gold.background = addBonusBackground(titleFile(HDname("gm_s_backgroundbonusGold.jpg")));
    }

    void mkReelsBorders() override
    {
        FreeGamesReelsNode::mkReelsBorders();
        gold.borders = addBonusBorders("gm_s_reelborderlgold.png", "gm_s_reelbordertgold.png",
                                       "gm_s_reelborderbgold.png");
        gems.borders = addBonusBorders("gm_s_reelborderlgems.png", "gm_s_reelbordertgems.png",
                                       "gm_s_reelborderbgems.png");
    }

    // In a play that wins a bonus the symbols of every line pulse.
    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        return getSlot()->outcome().bonuses.empty()
            ? FreeGamesReelsNode::getMatchedPrizeAction(line)
            : getMatchedActionForOneLine(line);
    }

    // The other kind's prize wins nothing in the games, but its look joins theirs until they end.
    void doShowPrizes() override
    {
        FreeGamesReelsNode::doShowPrizes();
        const auto& bonuses = lastPlayedSlot()->outcome().bonuses;
        // A look joins only while games are running and the last play has won a bonus; the last
        // check also keeps front() off an empty list.
        if (isBonusPlay() && bonusActive() && !bonuses.empty())
            runAction(fadeIn(bonuses.front().bonusIndex, freeGamesDesign().look.inSeconds));
    }

private:
    stage::FiniteTimeAction* lookAction(bool in, float seconds) override
    {
        // bonusIndex counts from 0 and fadeIn from 1, so index 0 brings gold and index 1 gems.
        if (in)
            return fadeIn(bonusIndex + 1, seconds);
        // Both go, as doShowPrizes may have brought in the second look beside the first.
        return stage::together({gold.fadeAction(false, seconds), gems.fadeAction(false, seconds)});
    }

    stage::FiniteTimeAction* fadeIn(int bonusNumber, float seconds) const
    {
        // The look that isn't asked for gives a null entry, so together has to accept these. A
        // number other than 1 or 2 gives two of them and fades nothing in.
        return stage::together(
            {bonusNumber == goldBonusNumber ? gold.fadeAction(true, seconds) : nullptr,
             bonusNumber == gemsBonusNumber ? gems.fadeAction(true, seconds) : nullptr});
    }

    // Gets its background and borders from mkBackground and mkReelsBorders, which have to run
    // before a fade is made from it.
    BonusLook gold;
    BonusLook gems;
};
IN_CATALOGUE(ZDDodudoDozeZudUrazReelsNode)

}
