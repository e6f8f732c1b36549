#pragma once

#include "slot/engine/Cells.h"
#include "slot/machine/picker/PickerConfig.h"
#include "stage/nodes/ClipNode.h"

#include <functional>
#include <vector>

class ButtonSprite;
class ZDBonusPicker;
class ZDPickerItemContent;

// One thing to pick: its look, a button over it, and what it hides. The five kinds below differ in
// what a pick does.
class ZDPickerItem: public stage::RectClip {
public:
    // Of the class for that kind.
    static ZDPickerItem* ofKind(ZDPickerItemKind kind, ZDBonusPicker* picker, std::int64_t value,
                                const std::vector<int>& sounds, ZDPickerItemContent* content);

    using RectClip::init;
    // Picks play the sounds in turn.
    bool init(ZDBonusPicker* picker, std::int64_t value, const std::vector<int>& sounds,
              ZDPickerItemContent* content);

    virtual void execute() = 0;
    // All that picking it now would win.
    virtual std::int64_t worth() const { return credits(); }
    virtual bool canBeChosen() const { return !choosable || choosable(*this); }
    std::int64_t credits() const; // its value at its multiplier

    void clicked();
    bool isChosen() const { return chosen; }
    void setChosen(bool picked); // true is the pick itself
    // It shows what it hides, or is closed again, without being picked.
    void open();
    void close();
    // The button; that of a chosen item stays off.
    void enable();
    void disable();

    std::int64_t getValue() const { return value; }
    int getMultiplier() const { return multiplier; }
    void setMultiplier(int factor);
    ZDBonusPicker* getPicker() const { return picker; }
    ZDPickerItemContent* getContent() const { return content; }
    ButtonSprite* getButton() const { return button; }

    std::function<bool(const ZDPickerItem&)> choosable;
    int kind = 0; // as the title sorts its items
    Cell cell; // of the reels, over which it lies

protected:
    using Step = void (ZDBonusPicker::*)(ZDPickerItem*);
    // The content's two actions, with the picker's steps after each.
    void reveal(Step pay, std::function<void()> then, float pause = 0);

private:
    ZDBonusPicker* picker = nullptr;
    ZDPickerItemContent* content = nullptr; // a child
    ButtonSprite* button = nullptr; // a child
    std::vector<int> sounds;
    std::int64_t value = 0;
    int multiplier = 1;
    bool chosen = false;
};

// Pays, and the player picks again.
class ZDPickerItemContinue: public ZDPickerItem {
public:
    void execute() override;
};

// Pays and ends the bonus.
class ZDPickerItemEnd: public ZDPickerItem {
public:
    void execute() override;
};

// Pays itself and all that are still closed.
class ZDPickerItemWinAll: public ZDPickerItem {
public:
    void execute() override;
    std::int64_t worth() const override;
};

// Closes and mixes all items, at the next multiplier.
class ZDPickerItemLevelUp: public ZDPickerItem {
public:
    void execute() override;
    std::int64_t worth() const override { return 0; }
};

// Pays without the multiplier, and ends the bonus.
class ZDPickerItemJackpot: public ZDPickerItem {
public:
    void execute() override;
    std::int64_t worth() const override { return getValue(); }
};
