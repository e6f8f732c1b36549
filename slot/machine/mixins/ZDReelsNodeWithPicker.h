#pragma once

#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/mixins/WithPicker.h"

// A machine with the usual picker, of which it only gives the look. One with rules of its own has
// its `WithPicker` as a member, on any base.
class ZDReelsNodeWithPicker: public virtual ZDReelsNode {
public:
    // `stage::create<ZDSomePicker>(companion)`
    virtual ZDBonusPicker* createPicker(WithPicker* companion) = 0;
    WithPicker& withPicker() { return companion; }

private:
    class Companion: public WithPicker {
    public:
        explicit Companion(ZDReelsNodeWithPicker& title): WithPicker(title), title(title) {}

    private:
        ZDBonusPicker* createPicker() override { return title.createPicker(this); }

        ZDReelsNodeWithPicker& title;
    };
    Companion companion{*this};
};
