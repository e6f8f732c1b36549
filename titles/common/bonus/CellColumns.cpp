/*
 * Builds a layer of bonus cells over the reels, with pictures and cells supplied by `layout` and
 * places by columnArea. In each column the base goes in first, then the cells, then the shadow
 * above them. The layer is returned hidden, and the caller has to show it.
 */
#include "titles/common/bonus/CellColumns.h"

#include "titles/common/bonus/ReelCovers.h"
#include "ui/text/FillText.h"

stage::Node* layOutCells(const ZDReelsNode& title, const CellColumns& pictures,
                         const CellLayout& layout)
{
    auto* const layer = stage::create<stage::Node>();
    layer->setVisible(false);
    for (int column = 0; column < layout.columns; ++column) {
        const stage::Rect area = columnArea(title, column);
        const stage::Size size{area.size.width, area.size.height / static_cast<float>(layout.rows)};
        layer->addChild(stretched(layout.picture(pictures.base), area));
        for (int row = 0; row < layout.rows; ++row) {
            // Numbers run down each column: with three rows, column 1, row 2 is cell 5.
            stage::Node* const cell = layout.cell(column * layout.rows + row, size);
            cell->setPosition(area.center().x,
                              area.maxY() - (static_cast<float>(row) + 0.5f) * size.height);
            layer->addChild(cell, 0, fillText("Bonus cell %d,%d ", {column, row}));
        }
        const std::string& shadow
            = column == layout.columns / 2 ? pictures.middleShadow : pictures.sideShadow;
        layer->addChild(stretched(layout.picture(shadow), area, column == layout.columns - 1));
    }
    return layer;
}
