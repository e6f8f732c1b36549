#pragma once

#include "slot/machine/cells/JackpotSpinActionProtocol.h"
#include "stage/nodes/ClipNode.h"

#include <array>

namespace stage {
class FiniteTimeAction;
}

class HRRSpinAction;

// One cell of a bonus that spins by itself, around its origin. What it shows are numbers of prizes,
// from 1, or 0 for the blank; its owner draws them.
class BonusCell: public stage::RectClip, public JackpotSpinActionProtocol {
public:
    struct Owner {
        // Fills an empty node with the look of a prize.
        std::function<void(stage::Node* face, int prize)> dress;
        std::function<int()> passingPrize;
        std::function<void()> bounced;
        std::function<void()> stopped;
    };

    using RectClip::init;
    bool init(stage::Size size, Owner owner);

    void show(int prize);
    enum Pace { usual, longAndFast };
    // Cells of a higher order stop later.
    void spin(int order, int prize, Pace pace = usual);
    stage::FiniteTimeAction* pulseAction();

protected:
    // For a cell with a pace of its own.
    virtual HRRSpinAction* createSpinAction();

private:
    int index() override { return order; }
    void bounced() override { owner.bounced(); }
    void stopped() override { owner.stopped(); }
    stage::Node* symbolAt(int sprite) override { return faces[sprite]; }
    stage::Size symbolSize() override { return getClippingRegion().size; }
    std::uint8_t visualSpinSymbolAt(int) override;
    std::uint8_t visualSymbolAt(int row) override;
    void setSymbol(int sprite, std::uint8_t symbol) override;

    Owner owner;
    std::array<stage::Node*, 2> faces{}; // children; the second comes in from above
    int order = 0;
    int drawn = 0;
};
