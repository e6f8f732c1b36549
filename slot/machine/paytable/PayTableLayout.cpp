/*
 * Lays rows out from top to bottom and column after column in page coordinates, and onScreen turns
 * each finished point into one of the layout in use by scaling it about the page's middle. The
 * strip's functions work in the unit of its pageWidth instead; stepTowards alone writes current,
 * from which the strip's place at rest follows.
 */
#include "slot/machine/paytable/PayTableLayout.h"

#include "ui/Layout.h"
#include "ui/gestures/PanGestureRecognizer.h"

#include <algorithm>

namespace {

constexpr stage::Vec2 middleOfPage{512, 384};
constexpr Length shrink{.tablet = 1, .phone = 0.62f};
constexpr Length firstOfSeveralColumns{.tablet = 180, .phone = 210};
constexpr Length onlyColumn{.tablet = 390, .phone = 420};
constexpr Length top{.tablet = 600, .phone = 575};
constexpr Length dividerInColumn{.tablet = 120, .phone = 100};
constexpr float usualRowWidth = 145;

stage::Vec2 onScreen(stage::Vec2 onPage)
{
    const stage::Size layout = layoutSize();
    return (onPage - middleOfPage) * shrink + stage::Vec2(layout.width, layout.height) / 2;
}

}

std::vector<std::size_t> orderOfRows(const std::vector<int>& requestedPlaces)
{
    std::vector<std::size_t> order;
    for (const int place : requestedPlaces) {
        const std::size_t row = order.size();
        const bool inside = place >= 0 && static_cast<std::size_t>(place) < row;
        // Requests {-1, 0, 5} give the order {1, 0, 2}: row 1 goes before row 0, while 5 lies
        // outside the two rows placed so far and goes last.
        order.insert(inside ? order.begin() + place : order.end(), row);
    }
    return order;
}

std::vector<RowPlace> layOutPage(const std::vector<stage::Size>& rows, const PageMeasures& page)
{
    const int count = static_cast<int>(rows.size());
    const int perColumn = std::max(page.rowsPerColumn, 1);
    const float packing = page.paged ? 0.9f : 1;
    const float gap = packing * page.gapY;
    const float firstX = perColumn < count ? firstOfSeveralColumns : onlyColumn;

    std::vector<RowPlace> places;
    float y = 0;
    for (int index = 0; index < count; ++index) {
        RowPlace place;
        place.column = index / perColumn;
        const float x = firstX + static_cast<float>(place.column) * page.gapX;
        if (index % perColumn == 0) {
            y = top - gap;
        } else {
            // y is the middle of the row above. With heights of 80, a gap of 20 and no packing the
            // divider lies 50 below it, and the next middle another 50.
            const float between = y - (packing * rows[index - 1].height + gap) / 2;
            place.dividerAbove = onScreen({x + dividerInColumn, between});
            y = between - (packing * rows[index].height + gap) / 2;
        }
        place.position = onScreen({x + (usualRowWidth - rows[index].width) / 2, y});
        places.push_back(place);
    }
    return places;
}

float PageStrip::draggedX(float way) const
{
    const float x = restingX() + way;
    return withResistance(x, -static_cast<float>(count - 1) * pageWidth, 0.0f);
}

int PageStrip::pageThrownTo(float x, float speed) const
{
    // Takes the speed as way still to come and rounds to the nearest page: at speed 0 and a width
    // of 800, x = -500 gives 1.125, so page 1, and x = -300 gives 0.875, so page 0.
    const float page = -(speed + x - pageWidth / 2) / pageWidth;
    return static_cast<int>(std::clamp(page, 0.0f, static_cast<float>(count - 1)));
}

void PageStrip::stepTowards(int page)
{
    current = std::clamp(std::clamp(page, current - 1, current + 1), 0, count - 1);
}
