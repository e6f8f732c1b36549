#include "stage/Counted.h"

#include <vector>

namespace stage {
namespace {

using Held = std::vector<Ref<const Counted>>;

Held& heldNow()
{
    static Held held;
    return held;
}

}

void holdForThisFrame(const Counted* object) { heldNow().emplace_back(object); }

void releaseFrameObjects()
{
    // What is made while these go stays until the end of the next frame.
    static Held going;
    going.swap(heldNow());
    going.clear();
}

}
