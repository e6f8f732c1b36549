// Two pots, each from a minimum bet on: three of its symbols on the centre row win it.

#include "slot/engine/Slot.h"
#include "titles/common/celebrations/LogoCelebration.h"
#include "titles/pots/ZazeDidaVedovir/MaxiMiniReelsNode.h"

namespace {

PAY_TABLE(ZDZazeDidaVedovirPayTableDialog,
          {.rows = maxiMiniRows("PAYTABLE_VIREDOZI_JACKPOTMAXI", "PAYTABLE_VIREDOZI_JACKPOTMINI")})

class ZDMMCelebrationNode: public LogoCelebration {
public:
    const char* dialogName() const override { return "ZDMMCelebrationNode"; }

    LogoCelebrationDesign design(int pot) const override
    {
        // The pot arrives as a plain int, the value that celebratePots puts into the options.
        const bool isMaxi = pot == MaxiMiniReelsNode::maxi;
        const char* const coin = "winnercoin";
        return {.sound = isMaxi ? "mm_maxijackpot.caf" : "mm_minijackpot.caf",
                .logo = isMaxi ? "maxilogo" : "minilogo",
                .coins = {{coin, {{-320, -8}, {-140, -4}}}, {coin, {{-220, 0}, {-90, 0}}},
                          {coin, {{-280, -36}, {-120, -18}}}, {coin, {{-360, -46}, {-155, -23}}},
                          {coin, {{320, -8}, {140, -4}}}, {coin, {{220, 0}, {90, 0}}},
                          {coin, {{280, -34}, {120, -17}}}, {coin, {{360, -48}, {153, -24}}}},
                .plate = "prizelabel", .font = "prizelabelfont"};
    }
};

PotBoxDesign boxDesign()
{
    // Seven half-size coins form one heap between the plates: five are given a depth of -1,
    // behind, and two a depth of 1, in front. The two places of a coin are for the two sizes of
    // layout.
    const auto coin = [](Place at, int z) {
        return PotBoxDesign::Ornament{.picture = "winnercoin", .at = at, .z = z, .scale = 0.5f};
    };
    constexpr int behind = -1, inFront = 1;
    // maxi comes first and mini second, as in the enum Pot, by which the base class looks up
    // plates and labels.
    return {.pots = {{.name = "maxi", .moved = {{-174, 0}, {-83, 0}}},
                     {.name = "mini", .moved = {{164, 0}, {83, 0}}}},
            .y = {54, 25}, .plate = "jackpotlabel",
            .font = "jackpotlabelfont%s", .labelOn = {0.5f, 0.5f}, .labelAnchor = {0.5f, 0.5f},
            .longestRoll = 1,
            .ornaments = {coin({{470, 74}, {216, 35}}, behind),
                          coin({{552, 71}, {260, 34}}, behind),
                          coin({{480, 57}, {226, 27}}, behind),
                          coin({{542, 55}, {254, 25}}, behind),
                          coin({{512, 54}, {240, 24}}, behind),
                          coin({{490, 45}, {230, 20}}, inFront),
                          coin({{524, 46}, {250, 21}}, inFront)}};
}

class ZDZazeDidaVedovirReelsNode: public MaxiMiniReelsNode {
public:
    TITLE_DESIGN({.symbols = {"wild", "maxijackpot", "minijackpot", "7blue", "7red", "7yellow"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDZazeDidaVedovirPayTableDialog>})

    ZDZazeDidaVedovirReelsNode(): MaxiMiniReelsNode(boxDesign()) {}

private:
    JackpotDisplay addDisplay(Pot pot, const stage::Rect& plate) override
    {
        const std::string name = pot == maxi ? "maxi" : "mini";
        const float gap = pick(40.0f, 20.0f);
        // The displays mirror each other, with the logos on the outer sides. With a gap of 40 and
        // a plate from 100 to 300, maxi's logo stands at 60 and mini's would stand at 340.
        const stage::Vec2 logo{pot == maxi ? plate.minX() - gap : plate.maxX() + gap,
                               plate.center().y};
        const stage::Vec2 tip{pot == maxi ? plate.minX() + pick(62.0f, 45.0f)
                                          : plate.maxX() - pick(45.0f, 40.0f),
                              plate.maxY()};
        // On a phone the tips' place lies over the amount.
        const stage::Vec2 button{pot == maxi ? plate.minX() + pick(62.0f, 20.0f)
                                             : plate.maxX() - pick(45.0f, 15.0f),
                                 plate.maxY()};
        // The pot's name makes up the names of the pictures: for maxi they are "titlemaxihottip"
        // and "maxijackpot". On the large layout the tip and the button share one place; on a
        // phone the button lies 25 nearer to the plate's outer edge.
        gate(pot).buildUsualTips(tip, button, "title" + name + "hottip", name + "jackpot");
        // Both parts stand at the same point with slightly different anchors. They are kept apart
        // because the base class pulses the title and leaves the icon still.
        return {.icon = addToBox(name + "logosmallx2", logo, {0.5f, 0.4f}),
                .title = addToBox(name + "logosmallx1", logo, {0.5f, 0.35f})};
    }

    bool hasWonJackpot(Pot pot) override
    {
        const Window& window = getSlot()->window();
        const std::uint8_t symbol = pot == maxi ? JackpotMaxiSymbol : JackpotMiniSymbol;
        // Looks at the middle row alone, row 1 of a window 3 high, and wants the pot's own symbol
        // on each reel, so a wild there breaks the jackpot. As a cell holds one symbol, maxi and
        // mini cannot both be won by the same play.
        for (int reel = 0; reel < window.width(); ++reel)
            if (window.symbolAt(reel, window.height() / 2) != symbol)
                return false;
        // The symbols alone are not enough: below the pot's minimum bet the gate is closed, and
        // the play then counts as an ordinary win.
        return gate(pot).isOpen();
    }

    void celebratePots() override
    {
        // One celebration is enough, since hasWonJackpot can hold for one pot at most. It shows
        // the credits of the whole play, not just the pot, and starts once the prizes have had
        // their time.
        const Pot pot = won[maxi] ? maxi : mini;
        openLogoCelebration<ZDMMCelebrationNode>(
            *this, {.pot = pot, .coins = visualWonCredits(), .delay = prizeSequenceDuration()},
            payout(pot));
    }
};
IN_CATALOGUE(ZDZazeDidaVedovirReelsNode)

}
