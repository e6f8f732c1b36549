/*
 * Each draw asks the one shared Game for its number.
 */
#include "slot/machine/definition/Draws.h"

#include "slot/engine/Game.h"

int drawBelow(std::size_t count)
{
    // The cast cuts the fraction: 2.7 of 3 gives index 2.
    return static_cast<int>(Game::sharedGame().mtrandf(0, static_cast<double>(count)));
}

bool drawChance(double probability) { return Game::sharedGame().mtrandf(0, 1) < probability; }

int drawByWeight(const std::vector<double>& weights)
{
    return Game::sharedGame().mtwrand(weights, 0);
}
