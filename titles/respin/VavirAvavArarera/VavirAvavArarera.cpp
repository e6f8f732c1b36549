// A respin wild that is part of a win turns its reel again, onto a wild that multiplies.

#include "titles/common/Title.h"
#include "titles/common/respins/FeatureReelRespin.h"
#include "titles/common/respins/SeriesWin.h"

#include <algorithm>

namespace {

// Sets up a respin from shared parts and has no spin logic of its own. FeatureReelRespin is told
// which symbol starts the respin and which sounds go with which wilds, and the pay table describes
// the feature with the same two constants. Symbol ids count from 1 in the order of the design's
// symbol list, so these constants and that list must change together.
constexpr std::uint8_t RespinSymbol = 1;
// Ids, not factors: 4 is the fourth symbol in the list, whose picture is wildx5.
const paytable::Symbols MultiplierSymbols{2, 3, 4};

TIP(ZDPBBFeature,
    {.name = "PBB.Feature", .width = {400, 180},
     .content = {Column{.items = {Image{.name = "otitlefeat"},
                                  Text{.key = "HOTTIP_PBB_FEATURE", .size = {46, 20.7}}},
                        .y = {112, 54}, .gap = 10}}})

PAY_TABLE(ZDVavirAvavArareraPayTableDialog,
          {.multipliers = noMultiplierRows,
           .prizeRowHeight = 75,
           .rows = {{.gap = 110,
                     .halves = {{.symbols = {RespinSymbol}, .text = "PAYTABLE_PBB_RESPIN",
                                 .textScale = 0.8, .layout = Arranged::overText},
                                {.symbols = MultiplierSymbols, .text = "PAYTABLE_PBB_MULTIPLIER",
                                 .textScale = 0.8, .layout = Arranged::overText}},
                     .height = 95, .centredOnPage = true, .place = 0},
                    {.height = 95, .place = 5}}})

CELEBRATION(ZDPBBCelebrationNode,
            {.sound = "pbb_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {90, 35}, .labelUp = {20, 10},
             .youveWonAbove = {100, 45}, .coinsBelow = {140, 70}})

class ZDVavirAvavArareraReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildrespin", "wildx2", "wildx3", "wildx5",
                              "pic1", "pic2", "pic3", "pic4", "pic5", "pic6"},
                  .tunes = {1, 2, 3, 5, 6},
                  .tips = {tipOf<ZDPBBFeature>},
                  .payTable = payTableOf<ZDVavirAvavArareraPayTableDialog>,
                  .bigWin = celebratedBy<ZDPBBCelebrationNode>})

private:
    // The first set names the symbols that start a respin; the pairs after it give the respin wild
    // and the multiplier wilds a sound each.
    FeatureReelRespin respin{*this, {.ids = {RespinSymbol}},
                             {{{.ids = {RespinSymbol}}, "pbb_respin.m4a"},
                              {{.ids = MultiplierSymbols}, "pbb_multiplier.m4a"}}};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDVavirAvavArareraReelsNode)

}
