/*
 * Turns the kind of device into the layout's size and widens that by one margin at each side for
 * the whole screen.
 */
#include "ui/Layout.h"

#include "platform/android/CurrentDevice.h"

stage::Size layoutSize()
{
    if (CurrentDevice::isRunningOniPadWide())
        return {1105, 768};
    if (CurrentDevice::isRunningOniPad())
        return {1024, 768};
    return CurrentDevice::isRunningOniPhoneWide() ? stage::Size{568, 320} : stage::Size{480, 320};
}

float sideMargin() { return CurrentDevice::isRunningOniPhoneX() ? 62.5f : 0; }

stage::Rect screenArea()
{
    const stage::Size layout = layoutSize();
    // A margin of 62.5 around a width of 568 gives x from -62.5 to 630.5, 693 in all.
    return {-sideMargin(), 0, layout.width + 2 * sideMargin(), layout.height};
}

bool isTabletLayout() { return CurrentDevice::isRunningOniPad(); }
