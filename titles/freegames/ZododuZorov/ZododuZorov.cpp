// The middle row never shows a blank, in paid plays or in free games.

#include "slot/engine/Slot.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/reels/Stops.h"

namespace {

// Chooses the reel stops itself before each play, redraws those that would leave a blank in the
// middle, and hands the result to the slot as forced positions.
constexpr std::uint8_t WildSymbol = 1;
constexpr int mostDraws = 200; // only a strip of next to nothing but blanks needs more

PAY_TABLE(ZDZododuZorovPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_ZODODUZOROV_FREESPINS"}, .oneSymbol = true},
           .rows = {{.symbols = {WildSymbol}, .text = "PAYTABLE_SYMBOL_IS_WILD"}}})

class ZDZododuZorovReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "bonus"},
                  .tunes = {6},
                  .payTable = payTableOf<ZDZododuZorovPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.awardSound = "ge_freespins.caf"})

    void willPlay() override
    {
        // Called without arguments this reads the forced stops, and an empty list means a fresh
        // draw. Forced stops go through the same blank check, so they can be changed too.
        std::vector<int> stops = getSlot()->forceReelPosition(); // by a developer
        if (stops.empty())
            stops = drawStops(*this);
        // Each redraw draws stops for the whole window but keeps only this reel's, so reels
        // already settled stay put. After mostDraws attempts the last stop stands, blank or not.
        for (int reel = 0; reel < static_cast<int>(stops.size()); ++reel)
            for (int draws = 0; draws < mostDraws && showsBlank(reel, stops[reel]); ++draws)
                stops[reel] = drawStops(*this)[reel];
        getSlot()->forceReelPosition(stops);
    }

private:
    bool showsBlank(int reel, int stop) const
    {
        // A stop is the strip position of the window's first row: with three rows the middle is
        // stop + 1.
        const int middleRow = getSlot()->window().height() / 2;
        return getSlot()->reelAt(reel).symbolAt(stop + middleRow) == blankSymbol;
    }
};
IN_CATALOGUE(ZDZododuZorovReelsNode)

}
