#include "base/Json.h"

#include <cstdlib>

// Whatever was read once must be readable again when it is written.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size)
{
    const ValueMap read = parseValueFromJsonString({data, size});
    std::string written;
    valueToJSON(read, written);
    if (parseValueFromJsonString(written).size() != read.size())
        std::abort();
    return 0;
}
