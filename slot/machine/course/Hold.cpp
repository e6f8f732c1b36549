/*
 * Tells whether anything is still pending: copies share one flag, which the list holds only
 * weakly, so a dropped hold ends without a release.
 */
#include "slot/machine/course/Hold.h"

#include <algorithm>

namespace {

bool isKept(const std::weak_ptr<bool>& hold)
{
    const auto kept = hold.lock();
    return kept && *kept;
}

}

void Hold::release() const
{
    if (kept)
        *kept = false;
}

Hold Holds::add()
{
    std::erase_if(given, [](const auto& hold) { return !isKept(hold); });
    Hold hold;
    hold.kept = std::make_shared<bool>(true);
    given.push_back(hold.kept);
    return hold;
}

bool Holds::any() const { return std::ranges::any_of(given, isKept); }
