#pragma once

#include "slot/machine/cells/ZDORPCSpinCounter.h"
#include "titles/common/art/Measure.h"
#include "titles/common/bonus/BonusGame.h"
#include "titles/common/bonus/BonusLine.h"
#include "titles/common/bonus/ReelCovers.h"
#include "titles/common/cells/CellColumns.h"
#include "titles/common/cells/CellGrid.h"

// A cell bonus as its design sheet says it. Fields that are named stand in the order of this file;
// pictures and the font have the short names of TitlePictures.h; pairs are tablet and phone.
struct CellBonusDesign {
    struct Faces {
        std::string blank{};
        std::string prize{}; // behind the amount; may be left out
        std::string font{};
        Measure scale = 0.9;
        Measure maxWidth{160, 80};
    };
    struct Span {
        Measure top;
        Measure bottom;
    };
    struct Sounds {
        std::string bounce{}; // of every cell
        std::string stop{};
        std::string prize{}; // a cell bounces with one
        std::string counted{}; // the locked cells pulse
        std::string anew{}; // a full grid has been banked
        std::string last{}; // just before the payment
    };

    CellRules rules{};
    bool lastCellSpinsLong = false;
    BonusLineDesign line{};
    BonusGameDesign game{};
    std::string anewMessage{}; // a key

    ReelCovers::Design covers{};
    CellColumns columns{};
    // For low cells, which the counter and the pots would hide; else they fill the columns.
    std::optional<Span> span{};
    Faces faces{};
    ZDORPCSpinCounter::Pictures counter{};
    Place counterAt{{515, 503}, {241, 209}};
    Sounds sounds{};
};
