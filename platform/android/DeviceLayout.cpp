/*
 * Chooses which of three designed layouts suits the window and answers the layout questions of
 * CurrentDevice from that choice. Each candidate gets a score from its shape and its scale, and
 * the lowest wins. The result is kept in one shared layout, which the yes-or-no queries fill on
 * demand, while offset and scale only read it. Whether to use low-density art is decided
 * separately, from the player's options, the window, the memory and the graphics version.
 */
#include "platform/android/DeviceLayout.h"

#include "platform/android/CurrentDevice.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"
#include "stage/device/View.h"
#include "stage/drawing/Painter.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <string>

namespace {

DeviceLayout layout;

constexpr int tallPhoneHeight = 1386;
// None of the candidates in layoutFor has this height, so isWideTablet comes out false.
constexpr int wideTabletHeight = 2210;

}

void addAvailableSizeMake(std::vector<AvailableSize>& list, std::int32_t width, std::int32_t height,
                          std::int32_t scale, bool isTablet, stage::Size windowSides,
                          float windowAspect)
{
    const float shortSide = static_cast<float>(width);
    const float longSide = static_cast<float>(height);
    // The smaller ratio, so that neither side sticks out. A window of 1080 by 1920 against 640 by
    // 1136 gives min(1.6875, 1.690) = 1.6875.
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
    // Avoids a division by zero, and the empty result counts as undecided, so detectDeviceLayout
    // tries again at the next query.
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
    // For 1080 by 1920 the scores are about 0.23, 0.52 and 0.54, so the 640 by 1136 phone is
    // taken.
    for (const AvailableSize& candidate : candidates)
        if (candidate.score <= best->score)
            best = &candidate;

    // The offset centres the scaled layout, with x along the long side. In the same example x is
    // (1920 - 1136 * 1.6875) / 2 = 1.5 and y is 0.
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

// Doesn't decide the layout itself: detectDeviceLayout or one of the queries above must have run
// once the window had a size. The same holds for artScale, which is 0 until then.
stage::Vec2 CurrentDevice::winOffset() { return layout.windowOffset; }

float CurrentDevice::artScale() { return layout.chosen.artScale; }

std::int64_t getTotalRam()
{
    std::ifstream information("/proc/meminfo");
    for (std::string line; std::getline(information, line);) {
        const std::size_t digit = line.find_first_of("0123456789");
        // The line looks like "MemTotal: 3906250 kB"; the text from the first digit on is turned
        // into the number.
        if (line.starts_with("MemTotal:") && digit != line.npos)
            return Value(line.substr(digit)).asInt64();
    }
    return 0;
}

bool useNonRetinaDisplay(stage::Size size)
{
    constexpr float smallestSharpHeight = 1536;
    constexpr std::int64_t twoGigabytes = 2'097'152;
    const std::string options = udocs("options.cfg");
    bool chosen = false;
    // A choice stored in the options wins over every measurement below.
    if (stage::files().exists(options)
        && map_get(stage::files().readMap(options), "UseNonRetinaDisplay", chosen))
        return chosen;
    // Memory that can't be read counts as 0 and so leads to low density. The limit is 2 * 1024 *
    // 1024 kilobytes.
    if (size.height < smallestSharpHeight || getTotalRam() < twoGigabytes)
        return true;
    const stage::Painter* const painter = stage::Stage::current().getPainter();
    return !painter || painter->getVersion().find("OpenGL ES 3") == std::string::npos;
}
