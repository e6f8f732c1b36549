// A symbol on the middle reel shows how many free games it awards. For these it turns wild, and its
// reel is held.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/machine/SpinAction.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/freegames/CountedFreeGames.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/prizes/PrizeChanges.h"
#include "titles/common/respins/HeldReels.h"
#include "titles/common/respins/SeriesWin.h"
#include "titles/common/symbols/LabelledSymbol.h"

#include <algorithm>

namespace {

// Runs counted free games with the middle reel held and wild. In the first game WildCentre puts
// the wild in the centre's place on the strip and remembers the symbol that was there; in later
// games the reel stays still, and playEnd puts the symbol back when no free spins are left. Awards
// that lie wholly on held reels are dropped while respinning. The reels node owns the centre, the
// counted games and the series win, and announces the award as its line shows.
constexpr std::uint8_t WildSymbol = 1;
constexpr std::uint8_t FGSymbol = 2; // on the strips; each spin turns it into a counted one
// By reel from the left: the middle one turns the fewest laps, 6, and the last the most, 12.
constexpr int firstGameLaps[] = {9, 6, 12};

PAY_TABLE(ZDDorovErIdavPayTableDialog,
          {.wilds = {.named = {"WI"}, .containing = {"FG"}},
           .anyOf = {{.when = {.firstIsWild = true}, .show = Show::firstSymbol}},
           .rows = {{.symbols = {FGSymbol}, .text = "PAYTABLE_DOROVERIDAV_LOCK",
                     .number = mostFreeSpins}}})

LABELLED_SYMBOL(ZDBFSymbolSprite,
                {.value = prizeForOne, .font = "fgnumbers", .formatter = sizeFormatter(),
                 .share = {0.5f, 0.63f}, .maxWidth = {124, 52}})

// The wild takes the centre's place on the strip from the first free game to the last.
class WildCentre: public HeldReels {
public:
    using HeldReels::HeldReels;

    void willPlay() override
    {
        // A symbol put aside in replaced marks a series under way, so this is true for one game in
        // each.
        isFirstGame = reels.isFreePlay() && !replaced;
        if (isFirstGame) {
            hold({centreReel});
            replaced = exchangeCentre(reels, WildSymbol);
        }
        HeldReels::willPlay();
    }

    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        const auto isHeld = [this](Cell cell) { return isLocked(cell.first); };
        if (respinning())
            dropPrizes(prizes, [&](const MatchedPrize& prize) {
                // The award goes only if all of its cells are on held reels; one with a cell on a
                // reel that turned stays.
                return isAward(prize) && std::ranges::all_of(reels.cellsOf(&prize), isHeld);
            });
    }

    void playEnd() override
    {
        // The exchange empties replaced as it hands over the id, so the next free play counts as a
        // first game again.
        if (replaced && reels.freeSpins() == 0)
            exchangeCentre(reels, *std::exchange(replaced, {}));
    }

private:
    void keepStill() override
    {
        // The index of the last reel that has laps in the array: 2 for three reels, and still 2
        // for five.
        const int last = std::min<int>(reels.visualWindowWidth(), std::size(firstGameLaps)) - 1;
        if (isFirstGame) {
            for (int reel = 0; reel <= last; ++reel)
                reels.resetLaps(firstGameLaps[reel], reel, false);
        } else {
            HeldReels::keepStill();
            reels.getSpinAction(last)->setSpinOrder(1);
        }
    }

    std::optional<std::uint8_t> replaced;
    bool isFirstGame = false; // in which the held reel turns, to bring the wild
};

class ZDDorovErIdavReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "freegames", "7blue", "7green", "bar2", "bar1",
                              "freegames", "freegames", "freegames", "freegames",
                              "freegames", "freegames", "freegames", "freegames"},
                  .tunes = {2, 5, 6},
                  .payTable = payTableOf<ZDDorovErIdavPayTableDialog>,
                  .extraLines = {.prizes = isScatterPrize, .shown = ExtraLines::allAfterLines}})

    SymbolNode* createSymbolNode(int, int) override
    {
        return stage::create<ZDBFSymbolSprite>(this);
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        stage::FiniteTimeAction* const shown = DeclaredReelsNode::getMatchedPrizeAction(line);
        if (!prizeOfLine(*this, line, isScatterPrize))
            return shown;
        // Sound, message and pulse run in this order. The message is in a call, so it is announced
        // when the sequence gets there and not when the action is built.
        return stage::sequence({titleSoundAction(*this, "bf_freegames_symbol.caf"),
                                stage::call([this] { games.announce("FREE_SPINS_COUNT_MSG"); }),
                                shown});
    }

private:
    using Games = CountedFreeGames::Design;
    WildCentre centre{*this, {.sound = "bf_respin.caf", .locksStopButton = true}};
    CountedFreeGames games{*this,
                           {.last = Games::unlessItWinsMore, .cleared = Games::whenLastStarts}};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDDorovErIdavReelsNode)

}
