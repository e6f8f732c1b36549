/*
 * Keeps a ring of symbols, a count of each, and the index at which the reel stands. Changes to
 * what the strip holds update the counts too, since contains and instancesOf answer from them
 * alone. Where the strip may have become shorter, the stop is brought back into range.
 */
#include "slot/engine/Reel.h"

#include "slot/engine/Game.h"
#include "slot/engine/ReelSortAlgorithm.h"

#include <algorithm>

void Reel::add(std::uint8_t symbol, int copies) { insert(symbol, copies, length()); }

void Reel::insert(std::uint8_t symbol, int copies, int at)
{
    if (copies <= 0)
        return;
    // The index is used as it stands, not around the ring, so it must lie from 0 to length(). The
    // stop does not move along.
    strip.insert(strip.begin() + at, copies, symbol);
    count(symbol, copies);
}

void Reel::removeAllSymbols()
{
    strip.clear();
    instances.clear();
    stop = 0;
}

void Reel::removeSymbolAt(int index)
{
    if (strip.empty())
        return;
    const auto place = strip.begin() + normalize(index);
    count(*place, -1);
    strip.erase(place);
    // With the stop at 4, removing one of five symbols takes it to 0.
    stop = normalize(stop);
}

void Reel::swap(int a, int b)
{
    if (!strip.empty())
        std::swap(strip[normalize(a)], strip[normalize(b)]);
}

void Reel::setSymbolAt(int index, std::uint8_t symbol)
{
    if (strip.empty())
        return;
    std::uint8_t& place = strip[normalize(index)];
    count(place, -1);
    count(symbol, 1);
    place = symbol;
}

std::uint32_t Reel::spin(Game& game)
{
    const std::uint32_t drawn = game.mtrand();
    stop = strip.empty() ? 0 : static_cast<int>(drawn % static_cast<std::uint32_t>(length()));
    return drawn;
}

void Reel::sort(ReelSortAlgorithm& algorithm)
{
    algorithm.sort(strip);
    // A generator may have to add a symbol.
    instances.clear();
    for (const std::uint8_t symbol : strip)
        instances[symbol]++;
    stop = normalize(stop);
}

int Reel::instancesOf(std::uint8_t symbol) const
{
    const auto found = instances.find(symbol);
    return found == instances.end() ? 0 : found->second;
}

int Reel::wrapped(int index) const
{
    if (strip.empty())
        return index;
    // The remainder of a negative index is not positive in C++: with five symbols, -1 leaves -1
    // and becomes 4, while 7 becomes 2.
    const int rest = index % length();
    return rest < 0 ? rest + length() : rest;
}

void Reel::count(std::uint8_t symbol, int change)
{
    const auto place = instances.try_emplace(symbol).first;
    place->second += change;
    // Without entries at 0, instanceCount lists only symbols that are on the strip.
    if (place->second == 0)
        instances.erase(place);
}

void mkReel(Reel& reel, const std::vector<int>& counts)
{
    for (std::size_t i = 0; i < counts.size(); i++)
        reel.add(static_cast<std::uint8_t>(i + 1), counts[i]);
}

void mkStrip(Reel& reel, const std::vector<std::uint8_t>& symbols)
{
    for (const std::uint8_t symbol : symbols)
        reel.add(symbol, 1);
}
