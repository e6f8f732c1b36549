#pragma once

#include "titles/common/art/Measure.h"
#include "ui/text/LabelAtlasWithGap.h"

#include <string>

class ZDReelsNode;

// A title's picture of digits, all in cells of one size.
struct Digits {
    std::string file{};
    Extent cell{};
    Measure gap{};
    char first = '0';
};

// Empty, and held by its middle; null when the picture can't be loaded.
LabelAtlasWithGap* addDigits(stage::Node& parent, const ZDReelsNode& title, const Digits& digits);
