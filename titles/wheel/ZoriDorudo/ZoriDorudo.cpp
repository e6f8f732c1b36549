// Four wilds that look alike; when one wins, a light runs around it and stops on its multiplier.

#include "base/Random.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/art/Placing.h"
#include "titles/common/wheels/WinningWheels.h"

namespace {

// Symbol ids count from 1 through the symbols of TITLE_DESIGN, so the four wilds there are 5 to 8.
constexpr std::uint8_t WildSymbol = 5; // the first, of the segment at the top

PAY_TABLE(ZDZoriDorudoPayTableDialog,
          {.anyOf = {{.when = {.firstIsWild = true}, .show = Show::firstSymbol}},
           .multipliers = {.rows = Multipliers::together,
                           .row = {.symbols = {WildSymbol},
                                   .text = "PAYTABLE_ZORIDORUDO_MULTIPLIERS", .textScale = 0.9}}})

// Glow and lamp count from the middle of the cell's edge on that side.
struct Segment {
    int multiplier;
    stage::Vec2 side;
    Place glow;
    Place lamp;
};
// A row's index is the segment number that light() gets, since init() adds the rows in this order.
// The wild ids run the same way round, from 5 for the 1x at the top to 8 for the 5x at the left,
// so moving a row changes the multiplier that a wild stops on.
constexpr Segment segmentsClockwise[] = {
    {1, {0.5f, 1}, {{-8, 0}, {-4, 0}},     {{0, -37}, {0, -17}}},
    {2, {1, 0.5f}, {},                     {{-35, -6}, {-15, -2}}},
    {3, {0.5f, 0}, {{-6, -12}, {-3, -6}},  {{0, 24}, {0, 12}}},
    {5, {0, 0.5f}, {{-16, -13}, {-6, -6}}, {{30, -8}, {15, -2}}}};

class ZDWSMultipliersWheel: public SymbolWheel {
public:
    bool init(ZDReelsNode* reels)
    {
        // The base goes first: addSegment() reads reelsNode, which this class doesn't set itself.
        if (!SymbolWheel::init(reels))
            return false;
        for (const Segment& segment : segmentsClockwise)
            addSegment(segment);
        // Waits until glows and lamps are filled, because light() indexes both without a check.
        resetGlows();
        return true;
    }

    std::optional<int> segmentOf(std::uint8_t id) const override
    {
        return segmentFrom(WildSymbol, id);
    }

    stage::FiniteTimeAction* spinAction(int laps) override
    {
        return chase({.blinkOff = 0.15f,
                      .sounds = {"ws_wild_symbol_red.caf", "ws_wild_symbol_green.caf",
                                 "ws_wild_symbol_violete.caf", "ws_wild_symbol_blue.caf"}},
                     laps);
    }

private:
    void addSegment(const Segment& segment)
    {
        // A multiplier of 3 gives "w3x", and with it the pictures w3xbase, ws_b_w3x_u.png and
        // ws_b_w3x_o.png.
        const std::string factor = "w" + std::to_string(segment.multiplier) + "x";
        const stage::Vec2 edge = pointOf(reelsNode->symbolSize, segment.side);
        auto* glow = titlePicture(*reelsNode, factor + "base", edge + segment.glow, segment.side);
        // Shares its point with the lamp and isn't kept in a field, because light() never hides
        // it: it is what remains to be seen when the lamp goes out.
        auto* dark = titlePicture(*reelsNode, "ws_b_" + factor + "_u.png", edge + segment.lamp);
        auto* lamp = titlePicture(*reelsNode, "ws_b_" + factor + "_o.png", edge + segment.lamp);
        glow->setOpacity(200);
        lamp->setOpacity(196);
        lamp->setBlend(stage::Blend::Additive);
        for (stage::Node* picture : {glow, dark, lamp})
            addChild(picture);
        // Both lists grow together, so one segment number finds the glow and the lamp that belong
        // to each other.
        glows.push_back(glow);
        lamps.push_back(lamp);
    }

    void light(int segment, bool lit) override
    {
        glows[segment]->setVisible(lit);
        lamps[segment]->setVisible(lit);
    }

    std::vector<stage::Node*> glows;
    std::vector<stage::Node*> lamps;
};

using ZDWSSymbolSprite = WheelSymbol;

// All set out together, and stop one after the other.
stage::FiniteTimeAction* spinTogether(const WinningWheels::Wheels& wheels)
{
    stage::ActionList turns;
    // The number is drawn once, before the loop, and grows by two from wheel to wheel: after a
    // draw of 3, three wheels run 3, 5 and 7 laps. A draw inside the loop could let a later wheel
    // stop before an earlier one.
    for (int laps = randi(3, 5); SymbolWheel* wheel : wheels) {
        turns.push_back(wheel->spinAction(laps));
        laps += 2;
    }
    return stage::together(turns);
}

class ZDZoriDorudoReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"7", "bar3", "bar2", "bar1", "wild", "wild", "wild", "wild"},
                  .tunes = {2, 6},
                  .payTable = payTableOf<ZDZoriDorudoPayTableDialog>})

    SymbolNode* createSymbolNode(int, int) override
    {
        return ZDWSSymbolSprite::with<ZDWSMultipliersWheel>(this);
    }
    float getUpdateWinDelay() override { return spunWilds.duration(); }

private:
    WinningWheels spunWilds{*this, spinTogether};
};
IN_CATALOGUE(ZDZoriDorudoReelsNode)

}
