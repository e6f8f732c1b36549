/*
 * Arranges the titles into a flat list of slots, and turns slot numbers into places on the strip
 * and drags into pages. Both halves rest on one rule: the first page has `rows` slots fewer, so
 * the number of slots plus `rows` is a multiple of thumbsPerPage.
 */
#include "slot/scenes/lobby/LobbyOrder.h"

#include "slot/catalogue/Titles.h"
#include "ui/gestures/PanGestureRecognizer.h"

#include <algorithm>
#include <cmath>

float LobbyGrid::columnGap() const
{
    const auto count = static_cast<float>(columns);
    // There is a gap on both sides of every column, hence count + 1: width 1000, no margin and
    // four cells of 200 leave gaps of 40.
    return (pageWidth - margin - cell * count) / (count + 1);
}

stage::Vec2 LobbyGrid::placeOf(int slot) const
{
    const int page = pageOf(slot);
    const int across = page == 0 ? columns - 1 : columns;
    // With four columns, slots 0 to 5 fill page 0 in rows of three. Slot 6 has (6 + 2) % 8 = 0 and
    // opens page 1 at the top left.
    const int onPage = page == 0 ? slot : (slot + rows) % thumbsPerPage();
    const float left = page == 0 ? std::trunc(campaignWidth) : static_cast<float>(page) * pageWidth;
    const auto column = static_cast<float>(onPage % across + 1);
    const auto rowFromBelow = static_cast<float>(rows - onPage / across);
    const float rowGap = (height - rows * cell) / (rows + 1);
    return {margin / 2 + left + column * (columnGap() + cell) - cell / 2,
            lift + rowFromBelow * (rowGap + cell) - cell / 2};
}

int LobbyGrid::pageAfterDrag(int page, float stripX, float velocity) const
{
    // A page at rest has its strip at -page * pageWidth, so the sum is the distance moved. With
    // width 1000, page 1, x -1300 and speed -500 it is -300 - 250 = -550, which leads to page 2.
    // The result is not limited: page 0 can give -1.
    const float carriedRight = stripX + static_cast<float>(page) * pageWidth + velocity / 2;
    if (std::abs(carriedRight) <= pageWidth / 2)
        return page;
    return carriedRight < 0 ? page + 1 : page - 1;
}

float LobbyGrid::draggedStripX(int page, float translation) const
{
    const float x = translation - static_cast<float>(page) * pageWidth;
    return withResistance(x, -pageWidth * static_cast<float>(pageCount() - 1), pageWidth);
}

std::vector<LobbySlot> lobbyOrder(const FeaturedGames& featured, int columns)
{
    std::vector<LobbySlot> slots;
    // Promoted titles count as placed from the start, which keeps them out of the favourites and
    // the remaining titles.
    std::set<int> placed(featured.promoGames.begin(), featured.promoGames.end());
    const auto add = [&](int game, GameThumbLabel label) {
        const LobbySlot slot{game, label};
        if (std::ranges::find(slots, slot) == slots.end()) // a list may name a title twice
            slots.push_back(slot);
        placed.insert(game);
    };
    if (featured.promotion)
        add(*featured.promotion, GameThumbLabel::New);
    for (const int game : featured.newGames)
        add(game, GameThumbLabel::New);
    for (const int game : featured.hotGames)
        add(game, GameThumbLabel::Hot);
    for (const int game : featured.favourites(placed))
        if (std::ssize(slots) < columns - 1)
            add(game, GameThumbLabel::Favourite);
    for (int game = 0; game < titleCount; ++game)
        if (!placed.contains(game))
            slots.push_back({game});
    // A title that is new and hot has two places, one that waits for its promotion has none.
    const auto perPage = static_cast<std::size_t>(LobbyGrid{.columns = columns}.thumbsPerPage());
    const std::size_t places
        = std::max<std::size_t>(slots.size(), titleCount) + LobbyGrid::rows; // and the campaigns'
    // Rounds up to full pages and never cuts a title off. With four columns and 21 places taken,
    // 21 + 2 = 23 becomes 24, less 2 is 22: one "coming soon" is added.
    slots.resize((places + perPage - 1) / perPage * perPage - LobbyGrid::rows, {titleCount});
    return slots;
}
