// Three symbols bring the wheel of fortune with one, two or three pointers, which all pay.

#include "slot/engine/Slot.h"
#include "slot/machine/mixins/ZDReelsNodeWithWoF.h"
#include "slot/machine/wheel/WheelParts.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/wheels/Announcement.h"

namespace {

// The reels show a standard wheel whose number of pointers comes from the bonus in the outcome.
// createWoF takes the arguments of the first bonus and pointersFor turns the last of them into
// pointer positions. Before that, getWoFMatchedAction shows a message for as long as the bonus
// symbol pulses.
PAY_TABLE(ZDVuzevaZoridiPayTableDialog,
          {.rows = {{.text = "PAYTABLE_WOF_TITLE"},
                    {.symbols = {6}, .text = "PAYTABLE_WOF_ONE_MARKER"},
                    {.symbols = {7}, .text = "PAYTABLE_WOF_MULTIPLE_MARKERS", .number = 2},
                    {.symbols = {8}, .text = "PAYTABLE_WOF_MULTIPLE_MARKERS", .number = 3}},
           .columnDivider = {.level = 0.56, .scale = {1.2f, 2}}})

std::vector<int> pointersFor(const std::vector<int>& bonusValues)
{
    // Only the last value counts. An empty list is read as 0 and so takes the default, three
    // pointers, like any value other than 1 and 2.
    switch (bonusValues.empty() ? 0 : bonusValues.back()) {
    case 1: return {0};
    case 2: return {20, 2};
    default: return {19, 0, 3};
    }
}

class ZDVuzevaZoridiReelsNode: public DeclaredReelsNode<ZDReelsNodeWithWoF> {
public:
    ZDVuzevaZoridiReelsNode() { preloadStandardWheel(); }

    TITLE_DESIGN({.symbols = {"7", "clown", "bar3", "bar2", "bar1", "wof", "doublewof",
                              "triplewof"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDVuzevaZoridiPayTableDialog>,
                  .extraLines = {isBonusPrize, ExtraLines::reversedAfterLines}})

private:
    ZDWheelOfFortuneNode* createWoF() override
    {
        // Needs an outcome with at least one bonus, since front() is taken unchecked.
        return stage::create<ZDWheelOfFortuneNode>(
            this, pointersFor(getSlot()->outcome().bonuses.front().args));
    }

    // The symbol has pulsed with the lines; the message stands as long as that took.
    stage::FiniteTimeAction* getWoFMatchedAction() override
    {
        // Takes the first cell of the first bonus prize, so there must be one. The match action is
        // asked for its duration only and is not run here.
        const auto [reel, row] = cellsOf(matchedPrizes(*this, isBonusPrize).front()).front();
        return stage::sequence(
            {wheelMessage(*this), stage::wait(getMatchAction(reel, row)->getDuration())});
    }
};
IN_CATALOGUE(ZDVuzevaZoridiReelsNode)

}
