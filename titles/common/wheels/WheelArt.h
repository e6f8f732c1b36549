#pragma once

#include "base/Formats.h"
#include "titles/common/art/Measure.h"

#include <cstdint>
#include <functional>
#include <string>

namespace stage {
class FiniteTimeAction;
class Node;
class Sprite;
}

class NumericLabelSprite;
class TextureManager;
class ZDReelsNode;

// The pieces of a title's wheel and of its end panel. Names are the short ones of TitlePictures.h;
// a piece without a name shows nothing. Pairs are tablet and phone.

struct WheelPicture {
    std::string name{};
    Place at{};
    stage::Vec2 anchor{0.5f, 0.5f};
    float scale = 1;
    bool mirrored = false;
};

// A picture that points away from the centre, at whatever angle it is put.
struct Spoke {
    std::string name{};
    Measure radius{}; // of its anchor
    stage::Vec2 anchor{0.5f, 0};
    float scale = 1;
};

struct WheelNumber {
    std::string font{}; // of the title, or the file of a common one
    Extent cell{}; // in points: the font is a char map, with "." and "," behind its digits
    Formatter formatter{}; // else with separators
    stage::Vec2 anchor{0.5f, 0.5f};
    Measure scale = 1;
    Measure letterSpacing{};
};

// Adds such pieces from one sheet. Nothing that it answers is null.
class WheelArt {
public:
    WheelArt(const ZDReelsNode& title, TextureManager* sheet): title(title), sheet(sheet) {}

    stage::Sprite* add(stage::Node* parent, const WheelPicture& picture) const;
    // So many degrees clockwise from the top, around the parent's origin.
    stage::Sprite* add(stage::Node* parent, const Spoke& spoke, float degrees) const;
    // A round thing around the parent's origin, from its upper right quarter.
    void addRound(stage::Node* parent, const std::string& quarter) const;
    // It shows the value of this moment, and the newest after each `update(0, 0)`.
    NumericLabelSprite* add(stage::Node* parent, const WheelNumber& number,
                            std::function<std::int64_t()> value, stage::Vec2 position) const;
    // Plays the frames of a whole name, numbered from 1, once.
    stage::FiniteTimeAction* animation(const std::string& frames, int count, float perSecond) const;

    // A node whose children fade with it.
    static stage::Node* addLayer(stage::Node* parent, const std::string& name,
                                 stage::Vec2 position = {}, int z = 0);
    // Darkens the whole screen by half.
    static stage::Node* addShade(stage::Node* parent, int z = 0);

private:
    const ZDReelsNode& title;
    TextureManager* sheet;
};
