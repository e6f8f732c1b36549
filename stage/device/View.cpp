/*
 * Fits the design area into the window with one scale for both axes, and converts between window
 * pixels, with y downwards, and world points, with y upwards. Both size setters refit; touches are
 * converted with the result before the events get them.
 */
#include "stage/device/View.h"

#include "stage/Events.h"
#include "stage/Stage.h"
#include "stage/text/TextField.h"

#include <algorithm>

namespace stage {

View& view() { return *Stage::current().viewPart; }

void View::setWindowPixels(Size pixels)
{
    windowPixels = pixels;
    fit();
}

void View::setDesignSize(Size points)
{
    designSize = points;
    fit();
}

Size View::getDesignSize() const { return hasDesignSize() ? designSize : windowPixels; }

// The whole design area as large as the window allows, in its middle.
void View::fit()
{
    const Size design = getDesignSize();
    const bool known = windowPixels.width > 0 && windowPixels.height > 0 && design.width > 0
        && design.height > 0;
    // A window of 1000 by 600 and a design of 400 by 300 give min(2.5, 2) = 2: 800 by 600 shown,
    // borders of 100 left and right.
    scale = known ? std::min(windowPixels.width / design.width, windowPixels.height / design.height)
                  : 1;
    const Size shown = design * scale;
    viewport = {(windowPixels.width - shown.width) / 2, (windowPixels.height - shown.height) / 2,
                shown.width, shown.height};
    // Scale 1 without borders until both sizes are known, so that toWorld doesn't divide by 0.
    if (!known)
        viewport = {{0, 0}, design};
}

Vec2 View::toWorld(Vec2 windowPixels) const
{
    // Borders above and below are equal, so origin.y serves from the top too.
    return {(windowPixels.x - viewport.origin.x) / scale,
            getDesignSize().height - (windowPixels.y - viewport.origin.y) / scale};
}

Vec2 View::toWindow(Vec2 world) const
{
    return {world.x * scale + viewport.origin.x,
            (getDesignSize().height - world.y) * scale + viewport.origin.y};
}

void View::beginTouch(int id, Vec2 windowPixels) { events().beginTouch(id, toWorld(windowPixels)); }
void View::moveTouch(int id, Vec2 windowPixels) { events().moveTouch(id, toWorld(windowPixels)); }
void View::endTouch(int id, Vec2 windowPixels) { events().endTouch(id, toWorld(windowPixels)); }
void View::cancelTouch(int id, Vec2 windowPixels)
{
    events().cancelTouch(id, toWorld(windowPixels));
}

void View::insertText(const std::string& text)
{
    if (textField)
        textField->insertText(text);
}

void View::deleteBackward()
{
    if (textField)
        textField->deleteBackward();
}

}
