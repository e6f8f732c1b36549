/*
 * Reads the options, then runs the desktop or prints the help. Failures become a line on stderr
 * and an exit code: 2 for std::invalid_argument, 1 for std::runtime_error.
 */
#include "host/Desktop.h"

#include <cstdio>
#include <stdexcept>

int main(int count, char** words)
{
    std::setvbuf(stdout, nullptr, _IOLBF, 0); // also a pipe hears each line at once
    try {
        // Skips the program's own name.
        const DesktopOptions options = readDesktopOptions(count - 1, words + 1);
        if (!options.help)
            return runDesktop(options);
        std::fputs(desktopHelp, stdout);
        return 0;
    } catch (const std::invalid_argument& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        return 2;
    } catch (const std::runtime_error& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        return 1;
    }
}
