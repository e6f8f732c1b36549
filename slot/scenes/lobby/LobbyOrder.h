#pragma once

#include "stage/Geometry.h"

#include <functional>
#include <optional>
#include <set>
#include <vector>

// Which title stands where in the lobby: numbers only.

enum class GameThumbLabel { None, New, Hot, Favourite };

// One place of the grid. Its game is `titleCount` where it only says "coming soon".
struct LobbySlot {
    int game = 0;
    GameThumbLabel label = GameThumbLabel::None;
    bool operator==(const LobbySlot&) const = default;
};

// The pages, side by side on one strip. The first column of the first page is the campaigns'.
struct LobbyGrid {
    static constexpr int rows = 2;
    int columns = 0;
    int slots = 0; // all that lobbyOrder gave
    float cell = 0; // the side of a thumb's square
    float pageWidth = 0;
    float height = 0;
    float margin = 0; // of a tall phone: half of it stays free at each side
    float lift = 0; // of all thumbs
    float campaignWidth = 0;

    int thumbsPerPage() const { return rows * columns; }
    int pageCount() const { return (slots + rows) / thumbsPerPage(); }
    int pageOf(int slot) const { return (slot + rows) / thumbsPerPage(); }
    float columnGap() const;
    // The middle of a slot on the strip.
    stage::Vec2 placeOf(int slot) const;
    // Where a drag leads that has left the strip at this x: to the next page when it, and half a
    // second more at its speed, have moved more than half of the page in view away.
    int pageAfterDrag(int page, float stripX, float velocity) const;
    // The strip follows the finger, and half as far beyond its ends.
    float draggedStripX(int page, float translation) const;
};

// The titles that come before all others.
struct FeaturedGames {
    std::optional<int> promotion{}; // the one that runs
    std::vector<int> promoGames{}; // shown only while they are promoted
    std::vector<int> newGames{};
    std::vector<int> hotGames{};
    // The player's favourites, best first, without the titles that are named.
    std::function<std::vector<int>(const std::set<int>& without)> favourites{};
};

// Every slot of a grid of so many columns: the promotion, new and hot games, favourites up to the
// end of the first row, all others by their numbers, and "coming soon" up to the end of the last
// page.
std::vector<LobbySlot> lobbyOrder(const FeaturedGames& featured, int columns);
