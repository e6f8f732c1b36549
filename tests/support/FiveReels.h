#pragma once

#include "slot/machine/ZDReelsNode.h"

// A machine with five reels, twenty lines, and a bonus for three scatters, in the art of a small
// one.
class FiveReels: public ZDReelsNode {
public:
    static constexpr const char* title = "ZDVurararazIdurReelsNode"; // in its place

    bool init(int gameId, ZDMainScene* scene) override;
    std::string gameTextureName() override;
    std::vector<int> spinSounds() override { return {}; }
    std::unique_ptr<SlotReader> getSlotReaderFor(const ValueMap& definition) override;
};

// The catalogue builds it as long as this lives.
class FiveReelsInCatalogue {
public:
    FiveReelsInCatalogue();
    ~FiveReelsInCatalogue();

private:
    std::function<ZDReelsNode*(int, ZDMainScene*)> replaced;
};
