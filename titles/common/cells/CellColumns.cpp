/*
 * Cuts the reels' columns into equal cells and stacks pictures and cells on one layer. The layer
 * starts hidden, and whoever asked for it must show it. Cells are made column by column from the
 * top, and that order is also their numbering.
 */
#include "titles/common/cells/CellColumns.h"

#include "titles/common/bonus/ReelCovers.h"
#include "ui/text/FillText.h"

std::vector<stage::Rect> cellAreas(const ZDReelsNode& title, int column, int rows)
{
    // Rows are measured down from the top edge. A column from 0 to 600 with 3 rows gives areas
    // starting at 400, 200 and 0.
    const stage::Rect whole = columnArea(title, column);
    const stage::Size size{whole.size.width, whole.size.height / static_cast<float>(rows)};
    std::vector<stage::Rect> areas;
    for (int row = 1; row <= rows; ++row)
        areas.push_back(
            {{whole.minX(), whole.maxY() - static_cast<float>(row) * size.height}, size});
    return areas;
}

stage::Node* layOutCells(const ZDReelsNode& title, const CellColumns& pictures,
                         const CellLayout& layout)
{
    auto* const layer = stage::create<stage::Node>();
    layer->setVisible(false);
    for (int column = 0; column < layout.columns; ++column) {
        const stage::Rect area = columnArea(title, column);
        layer->addChild(stretched(layout.picture(pictures.base), area));
        const std::vector<stage::Rect> places = cellAreas(title, column, layout.rows);
        for (int row = 0; row < layout.rows; ++row) {
            // With 3 rows, row 1 of column 2 is cell 7. It is placed by its centre, so a cell must
            // draw around its origin.
            stage::Node* const cell = layout.cell(column * layout.rows + row, places[row].size);
            cell->setPosition(places[row].center());
            layer->addChild(cell, 0, fillText("Bonus cell %d,%d ", {column, row}));
        }
        // Added after the cells, so the shadow lies over them. Of 5 columns the middle is column
        // 2; of 4 it is also 2, right of the centre.
        const std::string& shadow
            = column == layout.columns / 2 ? pictures.middleShadow : pictures.sideShadow;
        layer->addChild(stretched(layout.picture(shadow), area, column == layout.columns - 1));
    }
    return layer;
}
