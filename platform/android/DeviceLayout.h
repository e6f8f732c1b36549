#pragma once

#include "stage/Geometry.h"

#include <cstdint>
#include <vector>

// A layout that the game was designed for, and how well it fits the window. Lengths are pixels.
struct AvailableSize {
    std::int32_t width; // the short side
    std::int32_t height; // the long side
    std::int32_t scale; // pixels in one design point
    bool isTablet;
    float artScale; // the largest at which the layout fits inside the window
    float aspectDifference;
    float score; // lower is better
};

// Measures one layout against a window, given by its (short, long) side and long / short, and
// appends it to the list.
void addAvailableSizeMake(std::vector<AvailableSize>& list, std::int32_t width, std::int32_t height,
                          std::int32_t scale, bool isTablet, stage::Size windowSides,
                          float windowAspect);

// The layout for this run of the game, all zero while the window has no size.
struct DeviceLayout {
    AvailableSize chosen{};
    bool isTallPhone = false;
    bool isWideTablet = false;
    stage::Vec2 windowOffset;

    bool isDecided() const { return chosen.width > 0; }
};

// The layout of a window of this size, in either orientation.
DeviceLayout layoutFor(stage::Size windowPixels);

// Decides the layout from the window; once decided it stays.
void detectDeviceLayout();

// For tests that show the game on one device after the other.
void forgetDeviceLayout();

// Whether the art should be used at low density; `size` is the window in pixels.
bool useNonRetinaDisplay(stage::Size size);

// The device's memory in kilobytes, 0 when it can't be read.
std::int64_t getTotalRam();
