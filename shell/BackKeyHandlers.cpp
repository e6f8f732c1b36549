/*
 * Asks handlers from the highest priority down until one takes the key.
 */
#include "shell/BackKeyHandlers.h"

void BackKeyHandlers::add(const void* owner, Handler handler, int priority)
{
    // Clears every priority, so an owner can change its own; it then stands last among its equals.
    remove(owner);
    places[priority].push_back({owner, std::move(handler)});
}

void BackKeyHandlers::remove(const void* owner)
{
    for (auto& [priority, equals] : places)
        std::erase_if(equals, [owner](const Place& place) { return place.owner == owner; });
}

bool BackKeyHandlers::press() const
{
    // A copy, since a handler that adds or removes would upset the loops.
    const auto asked = places;
    for (const auto& [priority, equals] : asked)
        for (const Place& place : equals)
            if (place.handler())
                return true;
    return false;
}
