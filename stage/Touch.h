#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"

namespace stage {

// One finger from its landing to its lifting: the same object in every phase. Locations are in
// the world's design points; those "in the view" have the same scale with y downwards.
class Touch: public Counted {
public:
    Touch(int id, Vec2 location): id(id), start(location), previous(location), current(location) {}

    int getId() const { return id; }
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
    int id;
    Vec2 start;
    Vec2 previous;
    Vec2 current;
};

}
