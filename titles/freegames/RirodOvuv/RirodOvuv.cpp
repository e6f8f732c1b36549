// A wild bonus bell in the centre gives free games, through which the middle reel stands.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/respins/HeldReels.h"

namespace {

// When the free games start, the middle reel of their slot is put where the paid slot's middle
// reel stopped and is then held. All else runs through the shared free games node and the tables.
// A small test widens the prizes that are shown like lines from awards to one named kind of credit
// prize.
constexpr std::uint8_t WildSymbol = 1;
constexpr std::uint8_t BonusSymbol = 7;

bool isShownAsLine(const MatchedPrize& prize)
{
    // The pattern is known by its exact name, so renaming it in the definition would stop these
    // prizes from being shown here.
    return isAward(prize) || prize.pattern->name() == "SCATTER-CREDITS";
}

PAY_TABLE(ZDRirodOvuvPayTableDialog,
          {.wilds = {.named = {"WI", "BB"}},
           .anyOf = {{.when = {.exactly = 2}, .show = Show::firstSymbol}},
           .bonus = {.row = {.symbols = {BonusSymbol}, .text = "PAYTABLE_LEPRECHAUN_BONUS"},
                     .oneSymbol = true},
           .rows = {{.symbols = {WildSymbol}, .text = "PAYTABLE_LEPRECHAUN_WILD",
                     .onMarker = {.name = "cherry", .scale = {0.23, 0.29}},
                     .place = beforeLastRow}}})

class ZDRirodOvuvReelsNode: public FreeGamesReelsNode<> {
public:
    // The first name is the bell, the wild with id 1, and the seventh is the bonus bell with id 7.
    // The two constants above depend on this order.
    TITLE_DESIGN({.symbols = {"bell", "7", "bar3", "bar2", "bar", "cherry", "bellbonus"},
                  .tunes = {1, 5, 5, 2},
                  .payTable = payTableOf<ZDRirodOvuvPayTableDialog>,
                  .extraLines = {isShownAsLine}})

    FREE_GAMES_DESIGN({.total = withTrigger, .startSound = "zd_sl_wild_symbol.caf",
                       .moreMessage = {atOnce}, .moreSound = "zd_sl_wild_symbol.caf"})

    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        // The free games have a slot with reels of their own. Without the copy the reel would be
        // held at that slot's position, not at the stop that won. So the position is set first and
        // the hold follows.
        bonusSlot->reelAt(centreReel).setPosition(mainSlot->reelAt(centreReel).position());
        held.hold({centreReel});
    }

private:
    HeldReels held{*this, {}};
};
IN_CATALOGUE(ZDRirodOvuvReelsNode)

}
