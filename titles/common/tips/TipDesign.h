#pragma once

#include "titles/common/art/Measure.h"

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace stage {
class Node;
}

class ZDReelsNode;

// A hot tip as its design sheet says it. Fields that are named stand in the order of this file;
// pairs are tablet and phone.
//
//     TIP(ZDSomeFeature,
//         {.name = "SOME.Feature", .width = {490, 222}, .title = "otitlefeature",
//          .content = {Row{.items = {Image{.name = "wild", .scale = 0.4},
//                                    Text{.key = "HOTTIP_SOME_FEATURE"}},
//                          .y = {67, 34}, .gap = {4, 2}}}})
//
// Places count from the bottom middle of the bubble's inner area. An item that a long translation
// would push out of the bubble gets smaller. The macro is in DeclaredTip.h.
namespace tip {

// "wild" is "%s_s_wild.png"; a name with an extension stands as it is.
struct Image {
    std::string name{};
    Place at{};
    Measure scale = 1;
    stage::Vec2 anchor{0.5f, 0.5f};
    char marker = '|'; // for one of a text's `onMarkers`
};

struct Text {
    std::string key{}; // what is no key shows as it is
    Measure size{50, 22.5}; // twice the points drawn
    Place at{};
    stage::Vec2 anchor{0.5f, 0.5f};
    stage::Color color = stage::Color::white;
    // With it the first line stands at the place and each further one so much lower.
    Measure lineStep{};
    // Each takes the place of the first of its marker that is left; `at` moves it from there.
    std::vector<Image> onMarkers{};
    std::function<std::int64_t(const ZDReelsNode&)> number{}; // for the text's "%d"
};

struct Row;
struct Column;

// One of the four, or any node that a function makes.
class Item {
public:
    using Maker = std::function<stage::Node*(ZDReelsNode&)>;

    Item(const Image& image);
    Item(const Text& text);
    Item(const Row& row);
    Item(const Column& column);
    Item(Maker maker);

    stage::Node* make(ZDReelsNode& title) const { return maker(title); }

private:
    Maker maker;
};

// Side by side and centred. The y of an item's own place moves it off the row's height.
struct Row {
    std::vector<Item> items{};
    Measure y{}; // of the items' middles
    Measure gap{};
    bool standsOnY = false; // their lower edges are there instead
};

// From the top down, and centred.
struct Column {
    std::vector<Item> items{};
    Measure y{}; // of its middle
    Measure gap{};
};

}

struct TipDesign {
    std::string name{}; // after "[hottip] "
    Measure width{};
    Measure height = -1; // the usual
    Measure y{45, 20}; // of the arrow's point, in the middle of the reels

    std::string title{}; // a picture that hangs from the upper edge
    Place titleAt{};
    std::vector<tip::Item> content{};
};
