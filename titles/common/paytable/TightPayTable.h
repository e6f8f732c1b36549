#pragma once

#include "titles/common/paytable/DeclaredPayTable.h"

// A pay table whose rows stand closer, to leave room for a deep row at its foot.
class TightPayTable: public DeclaredPayTable {
protected:
    float rowGapY(int rowsInColumn) override
    {
        constexpr float gaps = 8; // that share the free room, however few the rows are
        const auto usualGaps = static_cast<float>(rowsInColumn + 1);
        return DeclaredPayTable::rowGapY(rowsInColumn) * usualGaps / gaps;
    }
};
