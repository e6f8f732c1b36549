#pragma once

#include "slot/engine/Game.h"

#include <utility>
#include <vector>

// Into an order that nobody can predict, each one as likely as any other.
template<class T>
void mtshuffle(std::vector<T>& list)
{
    for (std::size_t place = 0; place + 1 < list.size(); ++place)
        std::swap(list[place],
                  list[place + mtrand(static_cast<std::uint32_t>(list.size() - place))]);
}
