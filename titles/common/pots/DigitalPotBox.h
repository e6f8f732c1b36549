#pragma once

#include "titles/common/art/Measure.h"
#include "titles/common/pots/Pots.h"

namespace stage {
class Node;
}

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
    int z = 0;
};

// One panel that covers the message window, with each pot's name and amount in segment displays.
// The amounts follow the pots by themselves.
class DigitalPotBox: public Mechanism {
public:
    DigitalPotBox(Pots& pots, DigitalPotBoxDesign design);

    stage::Node* node() const { return box; } // once the reels are drawn

    void draw() override;

private:
    void addPot(int pot, const DigitalPotBoxDesign::Pot& declared);

    Pots& pots;
    DigitalPotBoxDesign design;
    stage::Node* box = nullptr;
};
