#include "platform/android/DeviceLayout.h"

#include "platform/android/CurrentDevice.h"
#include "stage/Stage.h"
#include "stage/View.h"

#include <algorithm>
#include <cmath>

namespace {

DeviceLayout layout;

constexpr int tallPhoneHeight = 1386;
constexpr int wideTabletHeight = 2210;

}

void addAvailableSizeMake(std::vector<AvailableSize>& list, std::int32_t width, std::int32_t height,
                          std::int32_t scale, bool isTablet, stage::Size windowSides,
                          float windowAspect)
{
    const float shortSide = static_cast<float>(width);
    const float longSide = static_cast<float>(height);
    const float artScale = std::min(windowSides.width / shortSide, windowSides.height / longSide);
    const float aspectDifference = windowAspect - longSide / shortSide;
    // The shape counts three times as much as the size.
    const float score = std::abs(aspectDifference) + std::abs(1 - artScale) / 3;
    list.push_back({width, height, scale, isTablet, artScale, aspectDifference, score});
}

DeviceLayout layoutFor(stage::Size windowPixels)
{
    const float shortSide = std::min(windowPixels.width, windowPixels.height);
    const float longSide = std::max(windowPixels.width, windowPixels.height);
    if (shortSide <= 0)
        return {};
    const stage::Size sides{shortSide, longSide};
    const float aspect = longSide / shortSide;

    std::vector<AvailableSize> candidates;
    addAvailableSizeMake(candidates, 640, 1136, 2, false, sides, aspect);
    addAvailableSizeMake(candidates, 640, tallPhoneHeight, 2, false, sides, aspect);
    addAvailableSizeMake(candidates, 1536, 2048, 2, true, sides, aspect);

    // Of equals the last.
    const AvailableSize* best = &candidates.front();
    for (const AvailableSize& candidate : candidates)
        if (candidate.score <= best->score)
            best = &candidate;

    return {
        .chosen = *best,
        .isTallPhone = best->height == tallPhoneHeight,
        .isWideTablet = best->height == wideTabletHeight,
        .windowOffset = {(longSide - static_cast<float>(best->height) * best->artScale) / 2,
                         (shortSide - static_cast<float>(best->width) * best->artScale) / 2},
    };
}

void detectDeviceLayout()
{
    if (!layout.isDecided() && stage::Stage::exists())
        layout = layoutFor(stage::view().getWindowPixels());
}

const DeviceLayout& deviceLayout() { return layout; }

void forgetDeviceLayout() { layout = {}; }

bool CurrentDevice::isRunningOniPad()
{
    detectDeviceLayout();
    return layout.chosen.isTablet;
}

bool CurrentDevice::isRunningOniPadWide()
{
    detectDeviceLayout();
    return layout.isWideTablet;
}

bool CurrentDevice::isRunningOniPhoneX()
{
    detectDeviceLayout();
    return layout.isTallPhone;
}

bool CurrentDevice::retinaDisplay()
{
    detectDeviceLayout();
    return layout.chosen.scale > 1;
}

stage::Vec2 CurrentDevice::winOffset() { return layout.windowOffset; }

float CurrentDevice::artScale() { return layout.chosen.artScale; }
