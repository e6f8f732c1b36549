#include "host/Desktop.h"

#include <cstdio>
#include <stdexcept>

int main(int count, char** words)
{
    try {
        return runDesktop(readDesktopOptions(count - 1, words + 1));
    } catch (const std::invalid_argument& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        return 2;
    } catch (const std::runtime_error& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        return 1;
    }
}
