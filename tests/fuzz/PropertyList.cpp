#include "base/PropertyList.h"

#include <cstdlib>

// Whatever was read once must come out of a saved file as it went in.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size)
{
    const std::string saved = propertylist::write(propertylist::parse({data, size}));
    if (propertylist::write(propertylist::parse(saved)) != saved)
        std::abort();
    return 0;
}
