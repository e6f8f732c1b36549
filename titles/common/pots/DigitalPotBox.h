#pragma once

#include "titles/common/art/Measure.h"
#include "titles/common/pots/Pots.h"

class NumericLabelSprite;

// Places are those of the scene; pairs are tablet and phone.
struct DigitalPotBoxDesign {
    struct Pot {
        std::string name{};
        Place at{}; // of its name
        stage::Color color = stage::Color::white;
        // Where its amount doesn't stand below the name as the others do: from there, and how
        // large.
        std::optional<Place> amountAt{};
        std::optional<Measure> amountScale{};
    };

    std::string base = "basejackpots"; // a picture of the title's
    Measure y{119, 53}; // of its lower edge, in the middle of the screen
    // On a phone mini and major change sides.
    std::vector<Pot> pots{{"mini", {{800, 183}, {164, 80}}, {107, 225, 244}},
                          {"major", {{223, 183}, {402, 80}}, {175, 240, 90}},
                          {"grand", {{512, 183}, {284, 80}}, {255, 0, 0}}};

    Measure nameScale{0.3, 0.25};
    Measure amountDown{30, 13}; // from the name
    Measure amountScale{0.45, 0.4};
    int digits = 11;
    stage::Color amountColor{255, 255, 0};
};

// Mini, minor, major and grand stand at the sides with their amounts beside them, mega in the
// middle.
DigitalPotBoxDesign fiveDigitalPots(const std::string& base);

// One panel with each pot's name and amount in segment displays. It covers the message window while
// that has nothing to say about the game.
// Answers the amounts' labels, which are null without their font.
std::vector<NumericLabelSprite*> addDigitalPots(const ZDReelsNode& title,
                                                const DigitalPotBoxDesign& design,
                                                const std::function<std::int64_t(int pot)>& amount);

// Such a panel, whose amounts follow the pots by themselves.
class DigitalPotBox: public Mechanism {
public:
    DigitalPotBox(Pots& pots, DigitalPotBoxDesign design);

    void draw() override;

private:
    Pots& pots;
    DigitalPotBoxDesign design;
};
