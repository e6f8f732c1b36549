// A respin wild that wins turns its reel again, onto a drawn wild; in the free games too, where the
// wilds that it draws are better.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/respins/FeatureReelRespin.h"
#include "titles/common/respins/SeriesWin.h"

#include <algorithm>

namespace {

// Ties a respin feature to free games. RespinBesideFreeGames reads a second prize list for the
// bonus slot, hands out the one that fits the current play, and narrows when a respin is won. The
// reels node owns it together with the series win, releases it when the free games start, and
// shows the games' total as the won credits during them.
constexpr std::uint8_t RespinSymbol = 1;
// The list places of "wildx2", "wildx3" and "wildx5", counted from 1; they differ from the
// multipliers themselves.
const paytable::Symbols MultiplierSymbols{2, 3, 4};

TIP(ZDGDVFeature0,
    {.name = "GDV.Feature0", .width = {400, 170},
     .content = {Column{.items = {Image{.name = "oimgfeature"}, Image{.name = "otitlefeature"},
                                  Text{.key = "HOTTIP_GDV_FEATURE", .size = {40, 18}}},
                        .y = {112, 52}, .gap = {0, 2}}}})

TIP(ZDGDVFeature1,
    {.name = "GDV.Feature1", .width = {400, 170}, .height = {160, 80},
     .title = "otitlefg", .titleAt = {{0, -76}, {0, -39}},
     .content = {Text{.key = "HOTTIP_GDV_FREEGAMES", .size = {54, 24.3}, .at = {{0, 118}, {0, 59}},
                      .onMarkers = {{.name = "scatter", .scale = 0.36}}}}})

PAY_TABLE(ZDDiroveRedavPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_GDV_FREE_GAMES", .layout = Arranged::onMarker,
                             .centredOnPage = true, .place = 4},
                     .oneSymbol = true, .lastArgument = true},
           .multipliers = noMultiplierRows,
           .prizeRowHeight = {76, 80},
           .rows = {{.gap = 110,
                     .halves = {{.symbols = {RespinSymbol}, .text = "PAYTABLE_GDV_RESPIN",
                                 .textScale = 0.8, .layout = Arranged::overText},
                                {.symbols = MultiplierSymbols, .text = "PAYTABLE_GDV_MULTIPLIER",
                                 .textScale = 0.8, .layout = Arranged::overText}},
                     .height = 120, .centredOnPage = true, .place = 0},
                    {.height = 120, .place = 6},
                    {.height = 120}},
           .columnDivider = {.scale = {1.2f, 2}}})

CELEBRATION(ZDGDVCelebrationNode,
            {.sound = "gdv_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {92, 40}, .labelUp = {20, 10},
             .youveWonAbove = {83, 38}, .coinsBelow = {128, 60}})

// Among free games a free spin that is left doesn't tell a respin, and they have their own list.
class RespinBesideFreeGames: public FeatureReelRespin {
public:
    // The base class gets the parameter, as the member of the same name isn't set until after it.
    explicit RespinBesideFreeGames(ZDReelsNodeWithBonus& title)
        : FeatureReelRespin(title, {.ids = {RespinSymbol}},
                            {{{.ids = {RespinSymbol}}, "gdv_respin.m4a"},
                             {{.ids = MultiplierSymbols}, "gdv_multiplier.m4a"}}),
          title(title)
    {
    }

    void readDefinition(const Definition& definition) override
    {
        FeatureReelRespin::readDefinition(definition);
        // Needs title.bonusSlot to be set, as it is dereferenced here. Until this has run the list
        // is empty.
        bonusPrizes = readPrizes(definition.part("bonus"), *title.bonusSlot);
    }

private:
    const Prizes& currentPrizes() const override
    {
        // Decided anew on each call, so the list changes as soon as the bonus play starts or ends.
        // It returns a reference, not a copy.
        return title.isBonusPlay() ? bonusPrizes : FeatureReelRespin::currentPrizes();
    }

    bool winsRespin() const override
    {
        // All three must hold. A reel that has come to rest on a multiplier, id 2 to 4, wins no
        // further respin even if it pays, and a respin symbol without any prize turns nothing.
        return FeatureReelRespin::winsRespin() && featureSymbol() == RespinSymbol
            && !title.getSlot()->getMatchedPrizes()->prizes().empty();
    }

    ZDReelsNodeWithBonus& title;
    Prizes bonusPrizes;
};

class ZDDiroveRedavReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildrepeatwin", "wildx2", "wildx3", "wildx5", "pic1", "pic2", "pic3",
                              "bar3", "bar2", "bar", "scatter"},
                  .tunes = {5, 3, 1},
                  .tips = {tipOf<ZDGDVFeature0>, tipOf<ZDGDVFeature1>},
                  .payTable = payTableOf<ZDDiroveRedavPayTableDialog>,
                  .bigWin = celebratedBy<ZDGDVCelebrationNode>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.startMessage = {}})

    void bonusStarted() override
    {
        // The respin is let go before the base class starts the games, so that it doesn't carry
        // over into them.
        respin.release();
        FreeGamesReelsNode::bonusStarted();
    }

    long long visualWonCredits() const override
    {
        return isBonusPlay() ? freeGames.total() : FreeGamesReelsNode::visualWonCredits();
    }

private:
    // Keeps a reference to this node, so it must not outlive it; as a member it can't.
    RespinBesideFreeGames respin{*this};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDDiroveRedavReelsNode)

}
