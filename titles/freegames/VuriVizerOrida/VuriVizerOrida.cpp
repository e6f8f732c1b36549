// Three symbols on the middle reel award five, seven or ten free games.

#include "titles/common/Title.h"
#include "titles/common/freegames/CountedFreeGames.h"
#include "titles/common/reels/Stops.h"
#include "titles/common/respins/SeriesWin.h"

namespace {

// Gives free games for award symbols on the middle reel and leaves their counting to
// CountedFreeGames. showPrizes announces what the spin brought, pulses the award symbol and hands
// the inherited prizes to the pulse as its continuation; a spin without free games goes straight
// to them.
class ZDVuriVizerOridaPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({})

private:
    Row* createPayTableRowForFreeSpin(std::uint8_t symbol, std::int64_t spins, int, bool) override
    {
        return makeRow({.symbols = {symbol}, .text = "PAYTABLE_FREE_GAMES", .number = spins});
    }
};

class ZDVuriVizerOridaReelNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7", "cherry", "lemon", "horseshoe",
                              "free5games", "free7games", "free10games"},
                  .tunes = {5, 5, 6, 6},
                  .payTable = payTableOf<ZDVuriVizerOridaPayTableDialog>})

    void showPrizes() override
    {
        if (games.thisSpinFreeGames() < 1)
            return DeclaredReelsNode::showPrizes();
        games.announce("FREE_SPINS_COUNT_MSG", ZDMessageWindow::InstantBlink);
        playTitleSound(*this, "zd_fg_wild_symbol.caf");
        // Only the row is taken from the award's first cell, as the reel is the middle one.
        // front() needs an award among the matched prizes, so this must stay behind the early
        // return for spins that brought no free games.
        const int row = cellsOf(matchedPrizes(*this, isAward).front()).front().second;
        games.pulse(cellAt(centreReel, row), [this] { DeclaredReelsNode::showPrizes(); });
    }

private:
    using Games = CountedFreeGames::Design;
    CountedFreeGames games{*this, {.last = Games::unlessItWinsMore, .cleared = Games::atNextBet}};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDVuriVizerOridaReelNode)

}
