// Multiplier wilds that ring out in their lines; after two bonus symbols the last reel runs in
// purple flames.

#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/Patterns.h"

namespace {

// The multiplier wilds get their sound from a set of lines whose symbols are collected when the
// definition is read, while the bonus symbol has its id fixed here. That id serves both the sound
// of the bonus lines and the flames, so the two stay in step. The node adds only that one step to
// the shared free games, and the tables do the rest.
constexpr std::uint8_t plainWild = 1;
constexpr std::uint8_t ScatterSymbol = 12;

TIP(ZDDRAFeature0,
    {.name = "DRA.Feature0", .width = {430, 190},
     .content = {Column{.items = {Image{.name = "ofreature"},
                                  Row{.items = {Image{.name = "wildx10", .scale = 0.5},
                                                Text{.key = "HOTTIP_DRA_FEATURE_0",
                                                     .size = {52, 23.4}}}}},
                        .y = {105, 48}, .gap = {10, 4}}}})

TIP(ZDDRAFeature1,
    {.name = "DRA.Feature1", .width = {400, 180},
     .content = {Column{.items = {Text{.key = "HOTTIP_DRA_FEATURE_1",
                                       .onMarkers = {{.name = "bonus", .scale = 0.5}}},
                                  Image{.name = "ofreegames"}},
                        .y = {102, 47}, .gap = {8, 4}}}})

PAY_TABLE(ZDRodadedPayTableDialog,
          {.multipliers = noMultiplierRows,
           .rows = {{.symbols = {plainWild}, .text = "PAYTABLE_DRA_MULTIPLIER", .textScale = 0.9,
                     .width = {325, 350}},
                    {.symbols = bonusSymbol, .text = "PAYTABLE_DRA_FEATURE", .textScale = 0.9,
                     .layout = Arranged::onMarker}}})

CELEBRATION(ZDDRACelebrationNode,
            {.sound = "dra_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {110, 46}, .labelUp = {-20, -10},
             .youveWonAbove = {60, 23}, .coinsBelow = {170, 77}})

class ZDRodadedReelsNode: public FreeGamesReelsNode<> {
public:
    // "bonus" is the twelfth name and so has the id in ScatterSymbol, and "wild" is the first, as
    // plainWild says. Reels count from 0, so the flames on reel 2 burn on the third.
    TITLE_DESIGN({.symbols = {"wild", "wildx2", "wildx4", "wildx5", "wildx10", "pic1", "pic2",
                              "pic3", "pic4", "pic5", "pic6", "bonus"},
                  .tunes = {2, 3, 1, 6, 5},
                  .tips = {tipOf<ZDDRAFeature0>, tipOf<ZDDRAFeature1>},
                  .payTable = payTableOf<ZDRodadedPayTableDialog>,
                  .bigWin = celebratedBy<ZDDRACelebrationNode>,
                  .extraLines = {isBonusOrScatterPrize},
                  .lineSounds = {{.symbols = {.ids = {ScatterSymbol}},
                                  .sound = "dra_bonus_symbol.m4a"}},
                  .flames = {.reels = {2}, .color = stage::ColorF{0.6f, 0, 0.6f, 0.66f},
                             .when = expectant::lastReelAfter({.ids = {ScatterSymbol}})}})

    FREE_GAMES_DESIGN({.bigWinsInGames = false, .celebration = celebrationOf<ZDDRACelebrationNode>})

    void readDefinition(const Definition& definition) override
    {
        // The base goes first, as the loop below needs the free games' slot.
        FreeGamesReelsNode::readDefinition(definition);
        WhichSymbols multiplierSymbols;
        // Only the ids are taken, so every multiplier rings alike, whatever its size. If symbols 2
        // and 5 multiply, the list holds 2 and 5. Asking the slot means that a changed set of
        // multiplier wilds needs no new constants here.
        for (const auto& [symbol, multiplier] : multiplyingSymbols(*bonusSlot))
            multiplierSymbols.ids.push_back(symbol);
        // The list is replaced, not added to, so reading a definition again leaves no second
        // entry.
        multiplied.sounds = {{multiplierSymbols, "dra_wild_multiplier_symbol.m4a"}};
    }

private:
    // Kept apart from the lines of the design above, because its symbols are known only once the
    // definition has been read.
    Lines multiplied{*this};
};
IN_CATALOGUE(ZDRodadedReelsNode)

}
