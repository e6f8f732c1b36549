// All ways pay; wilds help to win free games, and the games of several awards add up.

#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// The title changes the shared free games in a few places: which symbols count towards the
// feature, how many of them a reel may show, how an award sounds and how many games the start
// gives. The last is a sum over all the awards in the outcome of the paid play. The other changes
// rest on the base, whose own result is kept and added to.
constexpr std::uint8_t WildSymbol = 1;
constexpr std::uint8_t BonusSymbol = 8;

TIP(ZDPRFFeature,
    {.name = "PRF.Feature", .width = {440, 200},
     .content = {Column{.items = {Text{.key = "HOTTIP_PRF_FREEGAMES", .size = {54, 24.3},
                                       .onMarkers = {{.name = "bonus", .scale = 0.5}}},
                                  Image{.name = "otitlefg"}},
                        .y = {98, 46}, .gap = {8, 7}}}})

PAY_TABLE(ZDRiriroreVoruvPayTableDialog,
          {.rows = {{.symbols = {BonusSymbol}, .text = "PAYTABLE_PRF_FREEGAMES",
                     .symbolsScale = 0.7, .layout = Arranged::onMarker, .lineMarker = '|',
                     .height = 110},
                    {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

CELEBRATION(ZDPRFCelebrationNode,
            {.sound = "prf_total_bonus_win.caf", .delay = Delay::afterPrizes(3),
             .titleDown = {27, 6}, .labelUp = {35, 18},
             .youveWonAbove = {94, 43}, .coinsBelow = {140, 61}, .baseScale = 1 / 0.8f})

class ZDRiriroreVoruvReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6", "bonus"},
                  .tunes = {2},
                  .tips = {tipOf<ZDPRFFeature>},
                  .payTable = payTableOf<ZDRiriroreVoruvPayTableDialog>,
                  .bigWin = celebratedBy<ZDPRFCelebrationNode>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.moreMessage = {withAward}, .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDPRFCelebrationNode>})

    bool isFeatureSymbol(std::uint8_t symbol) override
    {
        // A wild can help to complete an award, so it is treated like the bonus symbol itself.
        return symbol == WildSymbol || symbol == BonusSymbol;
    }

    void mutateSymbols() override
    {
        FreeGamesReelsNode::mutateSymbols();
        // Runs after the base, so that its changes to the columns don't undo the limit of one
        // bonus symbol on each reel.
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            column(reel).mostBonusSymbols = 1;
    }

    // Every award sounds, not only the first.
    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // Made before the test because both ways need it: a line without an award returns it as it
        // is, and an award plays it together with the sound.
        stage::FiniteTimeAction* const shown = FreeGamesReelsNode::getMatchedPrizeAction(line);
        if (!prizeOfLine(*this, line, isAward))
            return shown;
        return stage::together({titleSoundAction(*this, "prf_bonus_symbol.caf"), shown});
    }

private:
    int gamesToStartWith() override
    {
        int games = 0;
        // The last argument of an award is its number of games, so two awards that end in 10 and 5
        // start 15 games. Every award must have at least one argument, and an outcome without
        // awards gives 0.
        for (const BonusPrize& award : mainSlot->outcome().bonuses)
            games += award.args.back();
        return games;
    }
};
IN_CATALOGUE(ZDRiriroreVoruvReelsNode)

}
