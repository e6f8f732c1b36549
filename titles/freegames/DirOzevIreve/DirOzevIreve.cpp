// All ways pay. In the free games a winning wild on the middle reel rolls its multiplier on a red
// display before the prizes show.

#include "base/Random.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDSymbolAnimation.h"
#include "slot/machine/definition/Definition.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/labels/ZDBlinkDigitalLabelAction.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/reels/Stops.h"
#include "ui/numbers/LabelFormatters.h"

#include <cmath>

namespace {

// Delays the show of prizes until a multiplier has rolled. readDefinition collects the bonus
// slot's multipliers, and createSymbols makes one display and the pulses for the middle reel. When
// the reels stop in a free game, allReelsStopped looks for a labelled wild that belongs to a
// prize; if there is one, it starts the roll, whose last step calls the base class's
// allReelsStopped, and otherwise it calls that at once. willPlay hides the display and takes it
// from the pulses before the next play.
constexpr std::uint8_t plainWild = 1;
constexpr std::uint8_t ScatterSymbol = 2;
// Ids count from 1 in the symbol list, so 9 to 17, both included, are its nine "wildlabel"
// entries.
constexpr std::uint8_t firstLabelledWild = 9;
constexpr std::uint8_t lastLabelledWild = 17;

constexpr float labelScale = 0.5355f;
constexpr Length labelAbove{.tablet = 4, .phone = 2};
constexpr int rollSteps = 8;
constexpr float pulseShrinksAt = 0.85f; // of its time

PAY_TABLE(ZDDirOzevIrevePayTableDialog,
          {.rows = {{.text = "PAYTABLE_ALL_WAYS_3x3", .centredOnPage = true},
                    {.symbols = {ScatterSymbol}, .copies = 2, .text = "PAYTABLE_FREE_GAMES",
                     .number = 8},
                    {.symbols = {plainWild}, .text = "PAYTABLE_SYMBOL_IS_WILD"},
                    {.text = "PAYTABLE_DURING_FREE_GAMES_TITLE"},
                    {.symbols = {ScatterSymbol}, .text = "PAYTABLE_EXTRA_FREE_GAMES", .number = 4},
                    {.symbols = {firstLabelledWild},
                     .text = "PAYTABLE_DIROZEVIREVE_WILD_MULTIPLIER"}},
           .columnDivider = {.level = 0.62, .anchor = {0.35f, 0.5f}, .scale = {1.25f, 2}}})

// A winning cell's pulse, which takes the display along.
class ZDSymbolWithMultiplierAnimation: public ZDSymbolAnimation {
public:
    void update(float t) override
    {
        // Runs first, so that the display copies the scale of this moment and not of the last one.
        ZDSymbolAnimation::update(t);
        if (!label)
            return;
        label->setScale(getTarget()->getScale() * labelScale);
        label->setAnchorPoint({0.5f, t < pulseShrinksAt ? 1.05f : 1});
    }

    // Set while the display stands over this pulse's cell; null leaves an ordinary pulse.
    DigitalLabel* label = nullptr;
};

class ZDDirOzevIreveReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "scatter", "pic1", "royal7", "royala", "royalk", "royalq",
                              "blank_symbol.png", "wildlabel", "wildlabel", "wildlabel",
                              "wildlabel", "wildlabel", "wildlabel", "wildlabel", "wildlabel",
                              "wildlabel"},
                  .tunes = {5, 5, 6, 6},
                  .payTable = payTableOf<ZDDirOzevIrevePayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.total = withTrigger, .startSound = "aw_fg_wild_symbol.caf",
                       .moreMessage = {atOnce}, .moreSound = "aw_fg_wild_symbol.caf"})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        for (const auto& [symbol, multiplier] : multiplyingSymbols(*bonusSlot))
            multipliers.push_back(multiplier);
        // The roll picks an index from 0 to size - 1, so an empty list would give a range of 0 to
        // -1.
        definition.require(!multipliers.empty(), "bonus", "has no multipliers");
        definition.require(visualWindowWidth() > centreReel, "window", "has no middle reel");
    }

    using FreeGamesReelsNode::createSymbols;
    void createSymbols() override
    {
        FreeGamesReelsNode::createSymbols();
        multiplierLabel = stage::create<NumericDigitalLabel>(
            "zd_f_digital100.fnt", 2, multiplierLabelFormatter<2, 'x'>,
            [this] { return wildMultiplier; });
        multiplierLabel->setPosition({}, {0.5f, 1}, labelScale);
        multiplierLabel->setColor({255, 0, 0});
        multiplierLabel->setVisible(false);
        addToSymbolLayer(multiplierLabel);
        // Goes one row past the window's height: with three rows it makes four pulses. They are
        // appended in order, so that a pulse's index in pulses is its row.
        for (int row = 0; row <= visualWindowHeight(); ++row)
            setMatchAction(centreReel, row,
                           pulses.emplace_back(stage::create<ZDSymbolWithMultiplierAnimation>()));
    }

    void willPlay() override
    {
        hideMultiplierLabel();
    }

    void allReelsStopped() override
    {
        const int row = isBonusPlay() ? rowOfLabelledWild() : -1;
        const MatchedPrize* const prize = row < 0 ? nullptr : prizeWith(cellAt(centreReel, row));
        // Outside the free games, without a labelled wild or when that wild wins nothing, the stop
        // goes on without a roll.
        if (!prize)
            return FreeGamesReelsNode::allReelsStopped();
        wildMultiplier = prize->pattern->multiplierFor(symbolAt(*this, centreReel, row));
        // The base class isn't called here: the last step of the animation does it, so the prizes
        // wait for the roll.
        showMultiplierAnimation(row);
    }

private:
    // The upper one; -1 for none.
    int rowOfLabelledWild() const
    {
        for (int row = 0; row < visualWindowHeight(); ++row)
            if (const std::uint8_t symbol = symbolAt(*this, centreReel, row);
                symbol >= firstLabelledWild && symbol <= lastLabelledWild)
                return row;
        return -1;
    }

    const MatchedPrize* prizeWith(Cell cell) const
    {
        for (const MatchedPrize* prize : getSlot()->getMatchedPrizes()->prizes())
            if (std::ranges::count(cellsOf(prize), cell) > 0)
                return prize;
        return nullptr;
    }

    void showMultiplierAnimation(int row)
    {
        multiplierLabel->setPosition(symbolSpriteAt(centreReel, row)->getPosition()
                                     + stage::Vec2{0, labelAbove});
        multiplierLabel->setVisible(true);
        pulses[row]->label = multiplierLabel;

        Actions steps;
        // The waits grow with the step: 0.05 s at step 0, 0.07 at 1 and 2, 0.09 at 3 to 6 and 0.11
        // at 7, about 0.66 s in all. The numbers drawn are for show and may repeat; the tick after
        // the loop sets the won one.
        for (int step = 0; step < rollSteps; ++step) {
            steps.push_back(tick(multipliers[randi(0, static_cast<int>(multipliers.size()) - 1)]));
            steps.push_back(stage::wait(0.05f + 0.02f * std::round(std::sqrt(1.0f * step))));
        }
        auto* const blink = stage::create<ZDBlinkDigitalLabelAction>(0.5f, 2);
        blink->addTarget(multiplierLabel);
        steps.insert(steps.end(), {tick(wildMultiplier), blink,
                                   stage::call([this] { FreeGamesReelsNode::allReelsStopped(); })});
        runAction(stage::sequence(steps));
    }

    stage::FiniteTimeAction* tick(int shown)
    {
        // Captures the number by value, as the call runs after the loop has ended.
        return stage::call([this, shown] {
            multiplierLabel->setValue(shown);
            playTitleSound(*this, "aw_multiplier_counts.caf");
        });
    }

    void hideMultiplierLabel()
    {
        multiplierLabel->setVisible(false);
        // The pulse has changed the scale and the anchor, so both go back for the next roll. A
        // pulse that kept the label would go on scaling it whenever its row wins.
        multiplierLabel->setScale(labelScale);
        multiplierLabel->setAnchorPoint({0.5f, 1});
        for (ZDSymbolWithMultiplierAnimation* pulse : pulses)
            pulse->label = nullptr;
    }

    std::vector<int> multipliers; // of the free games
    int wildMultiplier = 1; // won last
    NumericDigitalLabel* multiplierLabel = nullptr; // a child of the symbol layer
    std::vector<ZDSymbolWithMultiplierAnimation*> pulses; // the middle reel's match actions
};
IN_CATALOGUE(ZDDirOzevIreveReelsNode)

}
