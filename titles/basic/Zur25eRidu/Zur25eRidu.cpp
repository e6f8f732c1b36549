// Twins: three pictures, and three wilds that multiply by 2, 3 and by 25 or 7. Only the first has
// a celebration of its own.

#include "titles/common/Title.h"

namespace {

struct Wilds {
    std::string twice;
    std::string thrice;
    std::string best;
};

// The two lower wilds stand in the first line, the best one in the second.
std::vector<tip::Item> twoLines(const std::string& first, const std::string& second,
                                const Wilds& wilds)
{
    constexpr Measure size{48, 21.6};
    return {tip::Text{.key = first, .size = size, .at = {{12, 92}, {6, 46}},
                      .onMarkers = {{.name = wilds.twice, .scale = 0.2},
                                    {.name = wilds.thrice, .scale = 0.2, .marker = '!'}}},
            tip::Text{.key = second, .size = size, .at = {{12, 56}, {6, 28}},
                      .onMarkers = {{.name = wilds.best, .scale = 0.2}}}};
}

TIP(ZD25Feature,
    {.name = "25.Feature", .width = {490, 222}, .title = "otitle",
     .content = twoLines("HOTTIP_25_LINE1", "HOTTIP_25_LINE2", {"wild2x", "wild3x", "wild25x"})})

CELEBRATION(ZD25CelebrationNode,
            {.sound = "25_total_bonus_win.caf", .delay = Delay::afterPrizes(3.5f),
             .titleDown = {130, 56}, .labelUp = {-20, -10},
             .youveWonAbove = {50, 23}, .coinsBelow = {170, 77}})

PLAIN_TITLE(ZDZur25eRiduReelsNode,
            {.symbols = {"wild25x", "wild3x", "wild2x", "pic1", "pic2", "pic3"},
             .tunes = {1, 1, 3, 3},
             .tips = {tipOf<ZD25Feature>},
             .bigWin = celebratedBy<ZD25CelebrationNode>})

TIP(ZDH7BonusFeature,
    {.name = "H7.Feature", .width = {460, 200}, .title = "otitle",
     .content = twoLines("HOTTIP_H7_LINE1", "HOTTIP_H7_LINE2",
                         {"hot2xwild", "hot3xwild", "hot7xwild"})})

PLAIN_TITLE(ZDVez7iReroReelsNode,
            {.symbols = {"7", "bell", "lemon", "hot2xwild", "hot3xwild", "hot7xwild"},
             .tunes = {1, 1, 3, 3},
             .tips = {tipOf<ZDH7BonusFeature>}})

}
