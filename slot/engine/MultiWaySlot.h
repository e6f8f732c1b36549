#pragma once

#include "slot/engine/Slot.h"

// A machine that pays all ways: every visible cell belongs to its one line.
class MultiWaySlot: public Slot {
public:
    MultiWaySlot(int width, int height, const std::string& tableKind)
        : Slot(width, height, tableKind.empty() ? "MultiWay" : tableKind)
    {
    }

    std::unique_ptr<Slot> clone() const override { return std::make_unique<MultiWaySlot>(*this); }
    bool multiway() const override { return true; }
};
