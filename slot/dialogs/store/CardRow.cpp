/*
 * Gives each card a new column, or puts a stacking card under a stacking one that still stands
 * alone.
 */
#include "slot/dialogs/store/CardRow.h"

CardRow::CardRow(const std::vector<Card>& cards, float start, float gap, float rise)
{
    float edge = start;
    bool hasRoomBelow = false;
    for (const Card& card : cards) {
        // Of three stacking cards in a row, the third opens a new column.
        if (card.stacks && hasRoomBelow) {
            centers.push_back({centers.back().x, -rise});
            hasRoomBelow = false;
            continue;
        }
        centers.push_back({edge + gap + card.width / 2, card.stacks ? rise : 0});
        edge += gap + card.width;
        hasRoomBelow = card.stacks;
    }
    end = edge + gap / 2;
}
