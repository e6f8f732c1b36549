#pragma once

#include "stage/Geometry.h"
#include "ui/Layout.h"
#include "ui/Sounds.h"
#include "ui/sheets/TextureManager.h"

#include <functional>
#include <string>
#include <variant>
#include <vector>

namespace stage {
class Label;
class Node;
class Sprite;
}

class TTFButtonSprite;

// What a dialog or a hot tip shows, written as the rows of its design sheet, back to front:
//
//     builder.add({
//         Picture{.frame = "zd_s_dcoinsleft.png", .share = {-0.49f, 0}, .anchor = left},
//         Text{.key = "DIALOG_UPDATE_TITLE", .at = {{0, 60}, {0, 33}}, .size = shrunk(60)},
//     });
//
// A row stands at the middle of the builder's box, moved by `share` of the box's size and then by
// `at` points.
namespace design {

// clang-format off
constexpr stage::Vec2 topLeft{0, 1},    top{0.5f, 1},       topRight{1, 1};
constexpr stage::Vec2 left{0, 0.5f},    middle{0.5f, 0.5f}, right{1, 0.5f};
constexpr stage::Vec2 bottomLeft{0, 0}, bottom{0.5f, 0},    bottomRight{1, 0};
// clang-format on

constexpr const char* condensedFont = "RobotoCondensed-Bold.ttf";
constexpr const char* boldFont = "Roboto-Bold.ttf";
constexpr const char* regularFont = "Roboto-Regular.ttf";

constexpr stage::Color gold{255, 210, 0};

// Most of the phone's measures follow from the tablet's: they are 0.56 of them, or half.
constexpr Length shrunk(float tablet) { return {tablet, 0.56f * tablet}; }
constexpr Place shrunk(float x, float y) { return {{x, y}, {0.56f * x, 0.56f * y}}; }
constexpr Length halved(float tablet) { return {tablet, tablet / 2}; }
constexpr Place halved(float x, float y) { return {{x, y}, {x / 2, y / 2}}; }
// The same on both.
constexpr Length both(float value) { return {value, value}; }
constexpr Place both(float x, float y) { return {{x, y}, {x, y}}; }

// A frame of the builder's sheet, or a whole picture file.
struct Picture {
    std::string frame{};
    std::string file{}; // named as sheets are for the device
    stage::Vec2 share{};
    Place at{};
    stage::Vec2 anchor = middle;
    Length scale = both(1);
    stage::Vec2 stretch{1, 1}; // on top of the scale
    bool mirrored = false;
    bool onMarker = false; // see `Builder::putOnMarker`
};

// A translated text; one that is no key shows as it is.
struct Text {
    std::string key{};
    stage::Vec2 share{};
    Place at{};
    stage::Vec2 anchor = middle;
    Length size{}; // twice the points drawn; with a bitmap font (".fnt") a scale
    stage::Color color = stage::Color::white;
    std::string font = condensedFont;
    bool shadow = false;
    Length wrap{}; // the width at which lines break; 0: only where the text says so
    Extent room{}; // a translation that is wider or higher gets smaller; 0 sets no limit
};

// A button with one text or none; the text is made to fit it. The pattern names a frame for each
// state.
struct Button {
    std::string pattern{};
    std::string key{};
    stage::Vec2 share{};
    Place at{};
    stage::Vec2 anchor = middle;
    Length size{};
    stage::Color color = stage::Color::white;
    std::function<void()> clicked{};
};

// A bar of any width: the frames "zd_s_dtablec.png" and "zd_s_dtablel.png" are "zd_s_dtable".
struct Bar {
    std::string frames{};
    stage::Vec2 share{};
    Place at{};
    Length width{};
    bool hangs = false; // from its place by its top edge; otherwise it is centred on it
};

using Row = std::variant<Picture, Text, Button, Bar>;
using Rows = std::vector<Row>;

// Makes the nodes of rows. What lacks its picture or font gives null and leaves its place empty.
class Builder {
public:
    // Without a parent the nodes are only made. Without a box, places count from (0, 0).
    Builder(stage::Node* parent, TextureManager* sheet, const stage::Rect& box = {},
            int clickSound = noSound);

    // The same builder for another parent, sheet or box.
    Builder on(stage::Node* parent) const;
    Builder from(TextureManager* sheet) const;
    Builder in(const stage::Rect& box) const;

    stage::Sprite* add(const Picture& row);
    stage::Label* add(const Text& row);
    TTFButtonSprite* add(const Button& row);
    stage::Node* add(const Bar& row);
    // Returns those that could be made, in their order.
    std::vector<stage::Node*> add(const Rows& rows);

    // Makes room for a node where the last text has its "|", and moves it there sideways. For
    // texts that don't wrap; without the marker nothing happens.
    void putOnMarker(stage::Node* node);

    stage::Vec2 place(stage::Vec2 share, const Place& at = {}) const;

private:
    template<class Made>
    Made* added(Made* node) const;

    stage::Node* parent;
    stage::Ref<TextureManager> sheet;
    stage::Rect box;
    int clickSound;
    stage::Label* lastText = nullptr;
    Text lastRow;
};

// Puts blanks of this width in the place of the marker, which the text must have; the label is a
// centred one of this system font and size. Answers how far right of the label's middle they lie,
// in the label's own points.
float openGapAtMarker(stage::Label* label, const std::string& font, float size, char marker,
                      float width);

// Scales a node down, never up, until it is no wider and no higher than the room; 0 sets no limit.
void shrinkToFit(stage::Node* node, stage::Size room);

// Gives a button another text, translated and made to fit as the first was.
void relabel(TTFButtonSprite* button, const std::string& key, float size);

}
