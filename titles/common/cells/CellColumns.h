#pragma once

#include "stage/Geometry.h"

#include <functional>
#include <string>
#include <vector>

namespace stage {
class Node;
class Sprite;
}

class ZDReelsNode;

// The pictures that are stretched behind a column's cells, and over them.
struct CellColumns {
    std::string base = "breell";
    std::string middleShadow = "breelshadowm";
    std::string sideShadow = "breelshadowl"; // the left one; mirrored on the right
};

struct CellLayout {
    int columns = 3;
    int rows = 3;
    std::function<stage::Sprite*(const std::string& name)> picture{};
    // Asked in the order of the cells, which count down the columns from the left.
    std::function<stage::Node*(int cell, stage::Size size)> cell{};
};

// Of so many cells that share a column, from the top, in the reels' points.
std::vector<stage::Rect> cellAreas(const ZDReelsNode& title, int column, int rows);

// A grid that fills the frames about the reels, in the reels' points; hidden, and not added.
stage::Node* layOutCells(const ZDReelsNode& title, const CellColumns& pictures,
                         const CellLayout& layout);
