#pragma once

#include "titles/common/art/Measure.h"
#include "titles/common/pots/CoinStackArt.h"
#include "titles/common/pots/Pots.h"
#include "ui/numbers/LabelFormatters.h"

namespace stage {
class Node;
class Sprite;
}

class NumericLabelSprite;

// Pairs are tablet and phone. Pictures and the font have the short names of TitlePictures.h; in
// those of plate, title and font "%s" is the pot's name.
struct PotBoxDesign {
    struct Pot {
        std::string name{};
        int reel = 1; // under whose middle it stands
        Place moved{};
        int z = 0;
        Length titleUp{}; // more than the others
        float labelScale = 1; // times the others'
        stage::Color color = stage::Color::white; // of its label
        Place labelMoved{};
        std::string plate{}; // where it isn't named as the others' are
        std::string font{};
    };
    struct Ornament {
        std::string picture{};
        Place at{}; // of its bottom middle, in the reels' points
        int z = 0;
        float scale = 1;
    };

    // A few coins beside the first pot's plate.
    struct Stack {
        float x = 0; // from the plate's middle, in parts of its width
        Measure top{}; // over the plate's lower edge
        int z = -1; // behind it
    };
    // With the prizes of every so many plays, the first stacks glint and clink one after the other.
    struct Glints {
        int everyPlays = 0; // 0: never
        int stacks = 6;
    };

    std::vector<Pot> pots{Pot{}};
    Measure y{56, 26}; // of the plates' lower edges
    std::string plate{};

    std::string title{}; // may be left out
    Place titleAt{{0, 26}, {0, 13}}; // from the plate's bottom middle
    stage::Vec2 titleAnchor{0.5f, 0};

    std::string font{};
    Extent digitCell{}; // with it the font is a char map
    stage::Vec2 labelOn{0.5f, 0}; // a point of the plate, in parts of its size
    Place labelAt{}; // from there
    stage::Vec2 labelAnchor{0.5f, 0};
    Measure labelScale = 1;
    float labelWidth = 0.85f; // at most, in parts of the plate's; 0: any
    Formatter formatter = labelFormatterWithSeparator;
    float longestRoll = 0; // seconds in which a label rolls up to what a play has added

    std::vector<Ornament> ornaments{};
    std::vector<Stack> stacks{};
    bool ownStacks = false; // else their pictures and sounds are the common ones
    Glints glints{};
    int z = 1;
    bool onScene = false; // a child of the scene, over the reels, with that z
};

// Four at each side of a single pot's plate: six that can sparkle, then the two farthest behind.
// On a phone they stand higher by so much.
std::vector<PotBoxDesign::Stack> eightStacks(float phoneUp = 0);

// For each pot a plate with its title and its amount, at the lower edge of the reels. The amounts
// follow the pots by themselves. All parts are there once the reels are drawn.
class PotBox: public Mechanism {
public:
    struct Parts {
        stage::Sprite* plate = nullptr;
        stage::Sprite* title = nullptr;
        NumericLabelSprite* label = nullptr;
    };

    PotBox(Pots& pots, PotBoxDesign design);

    stage::Node* node() const { return box; } // its points are those of the reels
    const Parts& operator[](int pot) const { return parts[pot]; }

    // A glint runs over the stack of this index.
    void sparkle(int stack, float delay = 0) const;

    void draw() override;
    void prizesStarted() override;

private:
    void addStacks();
    void animateCoinStacks() const;
    Parts addPot(int pot, const PotBoxDesign::Pot& declared);
    NumericLabelSprite* addLabel(int pot, const stage::Rect& plate);

    Pots& pots;
    PotBoxDesign design;
    stage::Node* box = nullptr;
    std::vector<Parts> parts;
    std::optional<CoinStackArt> stackArt;
    std::vector<stage::Sprite*> stacks;
    int plays = 0; // since the machine was opened
};

// For a pot's title that shall catch the eye.
stage::FiniteTimeAction* potTitlePulse(float delay = 0);

// Keeps a label of the title's own up to date with the pots, for as long as the machine lives.
void followPots(Pots& pots, NumericLabelSprite* label);
