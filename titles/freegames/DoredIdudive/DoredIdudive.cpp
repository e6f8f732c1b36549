// Every picture has a twin that is a scatter. The twins that win the free games fill their reels
// with their pictures for all of those games.

#include "slot/engine/Slot.h"
#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

constexpr std::uint8_t ScatterSymbol = 7; // a twin's id is that of its picture and this
constexpr std::uint8_t lastTwin = 13;

PAY_TABLE(ZDDoredIdudivePayTableDialog,
          {.bonus = {.row = {.symbols = {ScatterSymbol}, .text = "PAYTABLE_DOREDIDUDIVE_SCATTER",
                             .centredOnPage = true, .place = 3},
                     .lastArgument = true},
           .columnDivider = {.level = 0.62, .anchor = {0.4f, 0.5f}, .scale = {1.1f, 2}},
           .wideDividers = {{.number = 3, .scale = 2.5f}}})

class ZDDoredIdudiveReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "scatter",
                              "scatterwild", "scatterpic1", "scatterpic2", "scatterpic3",
                              "scatterpic4", "scatterpic5"},
                  .tunes = {1, 3},
                  .payTable = payTableOf<ZDDoredIdudivePayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.total = withTrigger, .startSound = "lm_fg_wild_symbol.caf",
                       .moreMessage = {atOnce}, .moreSound = "lm_fg_wild_symbol.caf"})

    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        fillPlaceholders(picturesOfTwins());
        mutateSymbols();
    }

private:
    using Pictures = std::map<std::uint8_t, std::uint8_t>; // by the placeholders "M1", "M2" ...

    // The upper twin of a reel decides.
    Pictures picturesOfTwins() const
    {
        Pictures pictures;
        const auto awards = matchedPrizes(*this, isAward);
        if (awards.empty())
            return pictures;
        for (const Cell& cell : cellsOf(awards.back())) {
            const std::uint8_t twin = mainSlot->window().symbolAt(cell);
            if (twin > ScatterSymbol && twin <= lastTwin)
                pictures.emplace(symbolNamed("M" + std::to_string(cell.first + 1)),
                                 twin - ScatterSymbol);
        }
        return pictures;
    }

    void fillPlaceholders(const Pictures& pictures)
    {
        for (int reel = 0; reel < visualWindowWidth(); ++reel) {
            withPlaceholders.try_emplace({bonusSlot, reel}, getOriginalReel(reel));
            Reel strip = withPlaceholders.at({bonusSlot, reel});
            for (int place = 0; place < strip.length(); ++place)
                if (pictures.contains(strip.symbolAt(place)))
                    strip.setSymbolAt(place, pictures.at(strip.symbolAt(place)));
            bonusSlot->reelAt(reel) = getOriginalReel(reel) = strip;
        }
    }

    std::map<std::pair<const Slot*, int>, Reel> withPlaceholders; // as the definition has them
};
IN_CATALOGUE(ZDDoredIdudiveReelsNode)

}
