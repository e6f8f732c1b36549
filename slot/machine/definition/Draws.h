#pragma once

#include <cstddef>
#include <string>
#include <utility>
#include <vector>

// Every draw that decides what a machine pays comes from the engine that stops the reels, so that a
// seed replays a whole play with its bonus; only `Slot::setVoidWinProb` has a chance of its own.
// What decides nothing but looks uses base/Random.h, and so does the shared jackpot; both leave
// that engine alone however often they draw.

// From 0 to count - 1; 0 when there is nothing to choose from.
int drawBelow(std::size_t count);
bool drawChance(double probability);
// An index, as likely as its weight; the weights aren't all 0.
int drawByWeight(const std::vector<double>& weights);

template<class T>
void drawOrder(std::vector<T>& items)
{
    for (std::size_t left = items.size(); left > 1; --left)
        std::swap(items[left - 1], items[drawBelow(left)]);
}

// Values with their chances. As `Definition` gives it out, one of them can always be drawn.
template<class T>
struct Weighted {
    std::vector<T> values;
    std::vector<double> weights;

    int size() const { return static_cast<int>(values.size()); }
    int drawIndex() const { return drawByWeight(weights); }
    const T& draw() const { return values[drawIndex()]; }
    // Whether a value that fits has any chance.
    template<class Fits>
    bool canDraw(Fits fits) const
    {
        for (int index = 0; index < size(); ++index)
            if (weights[index] > 0 && fits(values[index]))
                return true;
        return false;
    }

    // The same chances for what the function makes of each value.
    template<class Convert>
    auto map(Convert convert) const
    {
        Weighted<decltype(convert(values.front()))> made{{}, weights};
        for (const T& value : values)
            made.values.push_back(convert(value));
        return made;
    }
};
