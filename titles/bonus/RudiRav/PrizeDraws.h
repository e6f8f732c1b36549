#pragma once

#include "slot/engine/Reel.h"
#include "slot/machine/course/Mechanism.h"

#include <string>

class StepperSlot;

const std::vector<std::string> JackpotNames{"mini", "major", "grand"};

struct DrawnPrize {
    enum Kind { end, credits, jackpot };

    Kind kind = end;
    std::uint8_t symbol = 0;
    int pot = 0;
    std::int64_t coins = 0; // that the slot pays: of a pot, its base
};

// The one reel of the definition's "bonus", which gets another strip and other weights for each
// draw of a board. The draws go on as long as their symbols win a free spin.
class PrizeDraws: public Mechanism {
public:
    static constexpr std::uint8_t endSymbol = 1;
    // The pots' symbols are those after the end, or those called "J1" to "J3".
    enum PotSymbols { byId, byName };

    PrizeDraws(ZDReelsNode& reels, PotSymbols potSymbols): Mechanism(reels), potSymbols(potSymbols)
    {
    }

    // The draw of this number, from 0; the last step serves for all later ones. Nothing is paid.
    DrawnPrize draw(int number);
    // What a symbol stands for at the present bet, and one to pass by.
    DrawnPrize symbolToPrize(std::uint8_t symbol) const;
    std::uint8_t anySymbol() const;
    std::int64_t getJackpotBase(int pot) const;

    void readDefinition(const Definition& definition) override;

private:
    struct Step {
        Reel strip;
        std::vector<int> weights;
    };
    Step readStep(const Definition& strips, const std::string& key) const;

    PotSymbols potSymbols;
    StepperSlot* slot = nullptr;
    std::vector<Step> steps;
};
