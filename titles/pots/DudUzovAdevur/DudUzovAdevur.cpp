// No wild, but three symbols whose lines win a pot each; a pair of one sets the last reel on fire
// in that pot's colour.

#include "titles/common/Title.h"
#include "titles/common/paytable/PotRows.h"
#include "titles/common/pots/PatternPots.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/tips/TipBubble.h"

namespace {

// Three symbols, numbered 1 to 3, are tied to three pots by their place in `potTable`: symbol
// minus `Jackpot1` is the index. The tips, the pay table rows and the flames read their names,
// pictures and colours from that table. While the reels stop, `isNextReelExpectant` looks for a
// pair on the first two reels and colours the flames of the third. The lines that win go through
// `jackpots`, which works on the same `pots` that `box` shows.
constexpr std::uint8_t Jackpot1 = 1, Jackpot2 = 2, Jackpot3 = 3;

struct Pot {
    const char* name;
    const char* symbol;
    stage::ColorF flames;
    int reel;
    Place tipAt; // from the middle of that reel's foot
    ArrowPosition arrow;
};
// The order must follow both the symbol numbers and the start of `.symbols` in the title: "pic3"
// comes first there, so it is symbol 1 and entry 0, the grand one. The reels here must agree with
// those in `box`, or a tip points at another pot.
const Pot potTable[] = {
    {"grand", "pic3", {0.42f, 0.77f, 0.29f, 0.66f}, 1, {{0, 119}, {0, 58}}, ArrowBottomCenter},
    {"major", "pic1", {0.93f, 0.25f, 0.14f, 0.66f}, 0, {{-4, 105}, {-2, 51}}, ArrowBottomLeft},
    {"mini", "pic2", {0.9f, 0.68f, 0.24f, 0.66f}, 2, {{4, 105}, {2, 51}}, ArrowBottomRight}};

// `pot` is an index into `potTable`, so the three tips differ in nothing but their entry.
template<int pot>
class PotTip: public DeclaredTip {
public:
    using DeclaredTip::DeclaredTip;
    TIP_DESIGN({.name = std::string("SX.Feature") + potTable[pot].name, .width = {410, 200},
                .title = std::string("otitlefeature") + potTable[pot].name,
                .titleAt = {{0, -82}, {0, -44}},
                .content = {Text{.key = "HOTTIP_SX_FEATURE", .size = {54, 27},
                                 .at = {{0, 128}, {0, 66}},
                                 .onMarkers = {{.name = potTable[pot].symbol, .scale = 0.5}}}}})

    void build() override
    {
        const Pot& own = potTable[pot];
        // The table's offset is added to the reel's centre at height 0, which keeps the tip right
        // for whatever place the reel has.
        initialTip = addPointingTip(
            reels, design(), stage::Vec2(reels.centerOfReel(own.reel), 0) + own.tipAt, own.arrow);
    }
};
using ZDSXFeature_grand = PotTip<0>;
using ZDSXFeature_major = PotTip<1>;
using ZDSXFeature_mini = PotTip<2>;

using ZDSXJackpotRow = PotLineRow;

class ZDDudUzovAdevurPayTableDialog: public DeclaredPayTable {
public:
    // Major, grand, mini: the order in which the pots stand over the reels from left to right, not
    // that of their numbers.
    PAY_TABLE_DESIGN({.anyOf = {{.instead = {Jackpot2, Jackpot1, Jackpot3}}},
                      .anyOfLayout = {.spread = {1.5f, -1.8f}}})

    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override
    {
        // Other symbols keep the usual row; the check also keeps the index below within the table.
        if (symbol < Jackpot1 || symbol > Jackpot3)
            return DeclaredPayTable::createPayTableRowForSingle(symbol, value, count, scattered);
        // The row gets the pot's word in place of `value`: symbol 2 is entry 1 and gives
        // "fmajorword", a picture that `box` uses as well.
        const std::string name = potTable[symbol - Jackpot1].name;
        return stage::create<ZDSXJackpotRow>(this, symbol, "f" + name + "word");
    }
};

CELEBRATION(ZDSXCelebrationNode,
            {.sound = "sx_jackpot.caf", .delay = Delay::of(0.25f),
             .titleDown = {90, 36}, .labelUp = {-10, -5},
             .youveWonAbove = {80, 33}, .coinsBelow = {170, 77}})

class ZDDudUzovAdevurReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"pic3", "pic1", "pic2", "pic4", "pic5", "pic6"},
                  .tunes = {1, 5},
                  .tips = {tipOf<ZDSXFeature_grand>, tipOf<ZDSXFeature_major>,
                           tipOf<ZDSXFeature_mini>},
                  .payTable = payTableOf<ZDDudUzovAdevurPayTableDialog>,
                  .bigWin = notCelebrated,
                  .flames = {.reels = {2}}})

    bool isNextReelExpectant(int reel) override
    {
        // With `reel` other than 1 the loop ends before its first pass and the answer is false.
        // Symbols are tried from 1 up, so of two pairs the grand one's sets the colour.
        for (std::uint8_t symbol = Jackpot1; reel == 1 && symbol <= Jackpot3; ++symbol) {
            int left = 0;
            int middle = 0;
            if (hasSymbolOnReel(symbol, 0, &left) && hasSymbolOnReel(symbol, 1, &middle)
                && left == middle) {
                // The design names the burning reel but no colour, so it has to be set here before
                // the answer is true.
                setFlamesColor(2, potTable[symbol - Jackpot1].flames);
                return true;
            }
        }
        return false;
    }

    // Declared before `box` and `jackpots`, which are both constructed from it.
    Pots pots{*this, {.count = 3, .patternMatchings = {3}}};
    PotBox box{pots, {.pots = {{.name = "grand", .z = 1, .titleUp = {14, 7}},
                               {.name = "major", .reel = 0, .moved = {{-4, 0}, {-2, 0}}},
                               {.name = "mini", .reel = 2, .moved = {{4, 0}, {2, 0}}}},
                      .y = {55, 26}, .plate = "f%sbase", .title = "f%sword",
                      .font = "fjackpotfont"}};
    PatternPots jackpots{pots, {.celebration = celebrationOf<ZDSXCelebrationNode>}};
};
IN_CATALOGUE(ZDDudUzovAdevurReelsNode)

}
