// Two kinds of free games, of gold and of gems, each on reels and in a look of its own.

#include "slot/engine/Slot.h"
#include "slot/machine/TitleFiles.h"
#include "stage/actions/Actions.h"
#include "titles/common/DeclaredRows.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "ui/sheets/AssetNames.h"

namespace {

constexpr std::uint8_t ScatterGems = 2;
constexpr std::uint8_t ScatterGold = 3;
constexpr int goldBonusNumber = 1;
constexpr int gemsBonusNumber = 2;

TIP(ZDGMFeature,
    {.name = "GM.Feature", .width = {440, 200}, .y = {55, 20},
     .content = {Text{.key = "HOTTIP_GM_FEATURE_L1", .size = {46, 20.7}, .at = {{0, 156}, {0, 71}},
                      .onMarkers = {{.name = "scatter1", .scale = 0.4, .marker = '!'},
                                    {.name = "scatter2", .scale = 0.4, .marker = '?'}}},
                 Text{.key = "HOTTIP_GM_FEATURE_L2", .size = {46, 20.7}, .at = {{0, 110}, {0, 50}}},
                 Image{.name = "ofreegames", .at = {{0, 36}, {0, 16}}, .anchor = {0.5f, 0}}}})

using ZDGMAnyPayTablePrizeRow = DeclaredAnyRow;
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

private:
    stage::FiniteTimeAction* lookAction(bool in, float seconds) override
    {
        const int number = bonusIndex + 1;
        return stage::together({gold.fadeAction(in && number == goldBonusNumber, seconds),
                                gems.fadeAction(in && number == gemsBonusNumber, seconds)});
    }

    BonusLook gold;
    BonusLook gems;
};
IN_CATALOGUE(ZDDodudoDozeZudUrazReelsNode)

}
