#include "stage/drawing/Texture.h"

#include <cstdlib>

// What comes out is a whole picture or none.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size)
{
    const stage::Image image = stage::Image::decode({data, size});
    if (image.pixels.size() != static_cast<std::size_t>(image.width) * image.height * 4)
        std::abort();
    return 0;
}
