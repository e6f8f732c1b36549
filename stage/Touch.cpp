/*
 * Flips y within the design height: of 320, 300 becomes 20.
 */
#include "stage/Touch.h"

#include "stage/device/View.h"

namespace stage {

Vec2 Touch::getLocationInView() const
{
    return {current.x, view().getDesignSize().height - current.y};
}

}
