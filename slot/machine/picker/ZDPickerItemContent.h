#pragma once

#include "stage/Node.h"

#include <cstdint>
#include <string>

namespace stage {
class FiniteTimeAction;
}

class ZDBonusPicker;
class ZDPickerItem;

// The look of one item of a picker, around its own origin. Each title has its own.
class ZDPickerItemContent: public stage::Node {
public:
    // Only its size counts: the area lies around the origin.
    virtual stage::Rect clickableArea() = 0;
    // What a pick shows before its prize is counted, and after that.
    virtual stage::FiniteTimeAction* firstAction() = 0;
    virtual stage::FiniteTimeAction* secondAction() = 0;
    // Shows what an item hid that wasn't picked.
    virtual void open() = 0;
    virtual void close() {}

    virtual void begin() {}
    virtual void fadeIn(float seconds);
    virtual void fadeOut(float seconds);
    virtual void enabled(bool /*picked*/) {}
    virtual void multiplierChanged() {}

    // Null until an item has taken it.
    ZDPickerItem* getItem() const;
    ZDBonusPicker* getPicker() const;

    // For char maps that have ".", ",", "M" and "k" behind their digits. Nothing for 0.
    static std::string getLabelValue(std::int64_t credits);
    static std::string getLabelMultiplierValue(std::int64_t multiplier);
};
