#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"

namespace stage {

// One finger from its landing to its lifting: the same object in every phase. Locations are in
// the world's design points; those "in the view" have the same scale with y downwards.
class Touch: public Counted {
public:
    explicit Touch(Vec2 location): start(location), previous(location), current(location) {}

    Vec2 getStartLocation() const { return start; }
    Vec2 getPreviousLocation() const { return previous; }
    Vec2 getLocation() const { return current; }
    Vec2 getLocationInView() const;
    // Every event, the end included, moves the current location to the previous one.
    void moveTo(Vec2 location)
    {
        previous = current;
        current = location;
    }

private:
    Vec2 start;
    Vec2 previous;
    Vec2 current;
};

}
