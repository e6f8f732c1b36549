#pragma once

#include <functional>

class ZDReelsNode;

// Somebody from outside who hears of every play after the title's own mechanisms.
struct Onlooker {
    std::function<void()> willPlay;
    std::function<void()> willDraw; // the stops are the next thing that is drawn

    // He stays until the machine is left, or another one takes his place.
    void join(ZDReelsNode& reels) const;
};
