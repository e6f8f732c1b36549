/*
 * Stops each reel at a place drawn by weight. setStepperWeights prepares the weights and their sum
 * for each reel, and spinReelAt draws from them, so it has to run after the strips are filled and
 * before the first spin.
 */
#include "slot/engine/StepperSlot.h"

#include "slot/engine/Capped.h"
#include "slot/engine/Game.h"

void StepperSlot::spinReelAt(int index)
{
    // Drawn before the test, so a reel that can't stop still uses up one random number.
    const std::uint32_t drawn = game().mtrand();
    Reel& reel = reelAt(index);
    if (sums[index] <= 0) {
        reel.setPosition(0);
        return;
    }
    const std::uint32_t rest = drawn % static_cast<std::uint32_t>(sums[index]);
    std::uint32_t sum = 0;
    int place = -1;
    // Weights 2, 0, 3 add up to 5: a rest of 0 or 1 gives place 0, and 2 to 4 give place 2.
    while (sum <= rest)
        sum += weights[index][++place];
    reel.setPosition(place - window().height() / 2);
}

int StepperSlot::weightForSymbolAt(int reel, int position) const { return weights[reel][position]; }

int StepperSlot::weightForSymbol(int reel, std::uint8_t symbol) const
{
    int sum = 0;
    for (int position = 0; position < reelAt(reel).length(); position++)
        if (reelAt(reel).symbolAt(position) == symbol)
            sum += weights[reel][position];
    return sum;
}

void StepperSlot::setStepperWeights(const std::vector<std::vector<int>>& reelWeights, bool)
{
    weights = reelWeights;
    weights.resize(window().width());
    for (std::size_t i = 0; i < weights.size(); i++) {
        weights[i].resize(reelAt(i).length());
        sums[i] = 0;
        for (int& weight : weights[i]) {
            weight = std::max(weight, 0);
            sums[i] = cappedSum(sums[i], weight);
        }
    }
}

int StepperSlot::currentPosWeight() const
{
    int product = 1;
    for (int reel = 0; reel < window().width(); reel++) {
        // Undoes the shift that spinReelAt makes from the middle row to the top one.
        const int place = reelAt(reel).normalize(reelAt(reel).position() + window().height() / 2);
        product = cappedProduct(product, weightForSymbolAt(reel, place));
    }
    return product;
}
