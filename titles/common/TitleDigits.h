#pragma once

#include "titles/common/Measure.h"
#include "ui/text/LabelAtlasWithGap.h"

#include <cstdint>
#include <string_view>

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

// An amount in its short form for such a picture, in which these signs follow the nine; "" for 0.
std::string shortAmountIn(std::string_view signs, std::int64_t amount);
