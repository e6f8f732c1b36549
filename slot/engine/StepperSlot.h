#pragma once

#include "slot/engine/Slot.h"

// A machine whose reels stop by weight: every place of a strip has one, and the place drawn stands
// in the window's middle row.
class StepperSlot: public Slot {
public:
    StepperSlot(int width, int height, const std::string& tableKind)
        : Slot(width, height, tableKind), sums(width), weights(width)
    {
    }

    std::unique_ptr<Slot> clone() const override { return std::make_unique<StepperSlot>(*this); }
    bool stepper() const override { return true; }
    void spinReelAt(int index) override;
    int weightForSymbolAt(int reel, int position) const override;
    int weightForSymbol(int reel, std::uint8_t symbol) const override;
    int sumWeightForReel(int reel) const override { return sums[reel]; }

    // One list for each reel, one weight for each place of its strip; a place without a weight, or
    // with one below 0, is never drawn. The flag has no meaning.
    void setStepperWeights(const std::vector<std::vector<int>>& reelWeights, bool flag = false);
    const std::vector<std::vector<int>>& stepperWeights() const { return weights; }
    // The weights of the places in the middle row, multiplied.
    int currentPosWeight() const;

private:
    std::vector<int> sums;
    std::vector<std::vector<int>> weights;
};

// The same machine paying all ways.
class StepperSlotMultiway: public StepperSlot {
public:
    StepperSlotMultiway(int width, int height, const std::string& tableKind)
        : StepperSlot(width, height, tableKind.empty() ? "MultiWay" : tableKind)
    {
    }

    std::unique_ptr<Slot> clone() const override
    {
        return std::make_unique<StepperSlotMultiway>(*this);
    }
    bool multiway() const override { return true; }
};
