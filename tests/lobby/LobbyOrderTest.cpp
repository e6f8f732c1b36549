/*
 * Checks two calculations of the lobby: in which order the titles fill the pages, and how bright a
 * marquee bulb is at a given time. Neither test needs an app or a stage.
 */
#include "slot/scenes/lobby/LobbyOrder.h"

#include "game/ZumoraGame.h"
#include "slot/scenes/lobby/MarqueeLights.h"

#include <algorithm>
#include <gtest/gtest.h>

namespace {

using enum GameThumbLabel;

std::vector<int> favourites(const std::set<int>& without)
{
    std::vector<int> liked{9, 7, 20, 8, 6};
    std::erase_if(liked, [&](int game) { return without.contains(game); });
    return liked;
}

}

TEST(LobbyOrder, FeaturedTitlesComeFirstAndNoneIsLost)
{
    // The first row has one place fewer than there are columns. With 4 columns the titles 5, 4 and
    // 0 fill it and no favourite fits; with 5 columns 7 and 1 leave two places, which go to 9 and
    // 20, as the favourite 7 is already there.
    const struct {
        const char* what;
        int columns;
        FeaturedGames featured;
        std::vector<LobbySlot> first;
        int hidden = 0;
    } cases[] = {
        {"a full first row has no favourite", 4, {.newGames = {5, 4}, .hotGames = {0}},
         {{5, New}, {4, New}, {0, Hot}, {1}, {2}, {3}, {6}}},
        {"favourites fill the first row", 5, {.hotGames = {7, 1}},
         {{7, Hot}, {1, Hot}, {9, Favourite}, {20, Favourite}, {0}, {2}}},
        {"long lists spill over", 4, {.newGames = {5, 4, 3}, .hotGames = {2, 1}},
         {{5, New}, {4, New}, {3, New}, {2, Hot}, {1, Hot}, {0}, {6}}},
        {"new and hot at once", 4, {.newGames = {5}, .hotGames = {5}},
         {{5, New}, {5, Hot}, {9, Favourite}, {0}}},
        {"so many at once that they need a page more", 4,
         {.newGames = {5, 4, 3}, .hotGames = {3, 4, 5}},
         {{5, New}, {4, New}, {3, New}, {3, Hot}, {4, Hot}, {5, Hot}, {0}}},
        {"a list that repeats itself", 4, {.hotGames = {7, 7, 1, 7, 7}},
         {{7, Hot}, {1, Hot}, {9, Favourite}, {0}}},
        {"only the running promotion shows", 4, {.promotion = 9, .promoGames = {0, 9}},
         {{9, New}, {7, Favourite}, {20, Favourite}, {1}}, 1},
    };
    for (auto test : cases) {
        SCOPED_TRACE(test.what);
        test.featured.favourites = favourites;
        const auto slots = lobbyOrder(test.featured, test.columns);
        EXPECT_EQ(std::vector(slots.begin(), slots.begin() + std::ssize(test.first)), test.first);
        const int perPage = LobbyGrid{.columns = test.columns}.thumbsPerPage();
        // The first page lacks one column, that is as many places as there are rows; with these
        // added the slots must make whole pages.
        EXPECT_EQ((std::ssize(slots) + LobbyGrid::rows) % perPage, 0) << "a page has a gap";
        std::set<int> shown;
        for (const LobbySlot& slot : slots)
            shown.insert(slot.game);
        shown.erase(ZumoraGame::noGame); // "coming soon"
        // Ids run from 0 to noGame - 1, and the set counts a title once even if it is both new and
        // hot.
        EXPECT_EQ(std::ssize(shown), ZumoraGame::noGame - test.hidden);
        EXPECT_LE(std::ranges::count(slots, ZumoraGame::noGame, &LobbySlot::game), perPage);
    }
}

TEST(MarqueeLights, AWaveRunsForTenSecondsAndThenTheyBlinkForTen)
{
    // The wave repeats after 18 bulbs, so 0 and 18 are equal at 0.01 seconds. Its steps are 18ths
    // of 255 without the fraction: 17/18 give 240, 1/18 gives 14. From 10 seconds on bulbs are
    // fully on or off, and bulb 3 changes within 0.06 seconds; at 20.01 the 240 shows that the
    // wave is back.
    const struct {
        double seconds;
        int bulb;
        int brightness;
    } cases[] = {{0.01, 0, 255},  {0.01, 18, 255}, {0.01, 1, 240},  {0.51, 20, 255},
                 {0.51, 19, 240}, {0.51, 3, 14},   {9.99, 3, 255},  {9.99, 2, 240},
                 {10, 2, 255},    {10, 3, 0},      {10.06, 3, 255}, {20.01, 7, 240}};
    for (const auto& test : cases)
        EXPECT_EQ(MarqueeLights::brightness(test.bulb, 72, test.seconds), test.brightness)
            << "bulb " << test.bulb << " at " << test.seconds;
}
