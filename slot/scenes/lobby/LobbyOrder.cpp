#include "slot/scenes/lobby/LobbyOrder.h"

#include "slot/catalogue/Titles.h"
#include "ui/gestures/PanGestureRecognizer.h"

#include <algorithm>
#include <cmath>

int LobbyGrid::pageCount() const
{
    return (titleCount + rows + thumbsPerPage() - 1) / thumbsPerPage();
}

float LobbyGrid::columnGap() const
{
    const auto count = static_cast<float>(columns);
    return (pageWidth - margin - cell * count) / (count + 1);
}

stage::Vec2 LobbyGrid::placeOf(int slot) const
{
    const int page = pageOf(slot);
    const int across = page == 0 ? columns - 1 : columns;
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
    const float carriedRight = stripX + static_cast<float>(page) * pageWidth + velocity / 2;
    if (carriedRight < 0)
        return page + 1;
    return carriedRight > pageWidth ? page - 1 : page;
}

float LobbyGrid::draggedStripX(int page, float translation) const
{
    const float x = translation - static_cast<float>(page) * pageWidth;
    return withResistance(x, -pageWidth * static_cast<float>(pageCount() - 1), pageWidth);
}

std::vector<LobbySlot> lobbyOrder(const FeaturedGames& featured, const LobbyGrid& grid)
{
    std::vector<LobbySlot> slots;
    std::set<int> placed(featured.promoGames.begin(), featured.promoGames.end());
    const auto add = [&](int game, GameThumbLabel label) {
        slots.push_back({game, label});
        placed.insert(game);
    };
    if (featured.promotion)
        add(*featured.promotion, GameThumbLabel::New);
    for (const int game : featured.newGames)
        add(game, GameThumbLabel::New);
    for (const int game : featured.hotGames)
        add(game, GameThumbLabel::Hot);
    for (const int game : featured.favourites(placed))
        if (std::ssize(slots) < grid.columns - 1)
            add(game, GameThumbLabel::Favourite);
    for (int game = 0; game < titleCount; ++game)
        if (!placed.contains(game))
            slots.push_back({game});
    slots.resize(static_cast<std::size_t>(grid.slotCount()), {titleCount});
    return slots;
}
