#pragma once

#include "slot/machine/definition/Draws.h"
#include "titles/common/respins/HeldReels.h"
#include "titles/common/symbols/WhichSymbols.h"

// The feature reel is the first one with the respin wild. When a play wins a free spin together
// with another prize, that reel alone turns again, in blue flames, onto a symbol that is drawn from
// the definition's "prizes". A free spin that comes alone is dropped.
class FeatureReelRespin: public HeldReels {
public:
    // With every line of a play whose `featureSymbol` is one of these.
    struct Sound {
        WhichSymbols symbols{};
        std::string file{};
    };

    FeatureReelRespin(ZDReelsNode& reels, WhichSymbols respinWild, std::vector<Sound> sounds = {});

    // In the middle of the feature reel.
    std::uint8_t featureSymbol() const;

    void readDefinition(const Definition& definition) override;
    void draw() override;
    void adjustPrizes(MatchedPrizeTable& table) const override;
    void willShowPrizes() override;
    Action* lineAction(const MatchedPaylines::MP& line, Action* shown) override;

protected:
    using Prizes = Weighted<std::uint8_t>;
    // Refuses a symbol that this slot's feature reel lacks.
    Prizes readPrizes(const Definition& definition, const Slot& slot) const;
    // For a title whose free games have a list, and free spins, of their own.
    virtual const Prizes& currentPrizes() const { return prizes; }
    virtual bool winsRespin() const;

    void placeStops(std::vector<int>& stops) override;
    void keepStill() override;

private:
    WhichSymbols respinWild;
    std::vector<Sound> sounds;
    std::uint8_t symbol = 0;
    int featureReel = 0;
    Prizes prizes;
};
