#include "base/PropertyList.h"
#include "stage/drawing/SpriteFrame.h"

#include <cstdlib>

// Whatever a sheet says, its frames are pictures that can be drawn.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size)
{
    {
        stage::FrameTable table;
        table.read(propertylist::parse({data, size}), 2);
        for (const auto& [name, frame] : table.getFrames())
            if (frame->getRect().isEmpty() || !(frame->getRect().maxX() < 1e6f))
                std::abort();
    }
    stage::releaseFrameObjects();
    return 0;
}
