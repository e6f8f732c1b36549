/*
 * Passes log lines to a listener, if one is set, and to the error output, which QuietErrors can
 * silence for a while.
 */
#include "base/Log.h"

#include <atomic>
#include <cstdio>
#include <fcntl.h>
#include <string>
#include <unistd.h>

namespace {

std::atomic<LogListener> logListener;

}

void setLogListener(LogListener listener) { logListener = listener; }

void logLine(std::string_view text)
{
    // Loaded once, so that the pointer that was tested is the one that is called.
    if (const LogListener listener = logListener)
        listener(text);
    // In one write, so that lines of several threads don't mix.
    const std::string line = std::string(text) + "\n";
    std::fwrite(line.data(), 1, line.size(), stderr);
}

// The descriptor belongs to the whole process, so other threads fall silent too.
QuietErrors::QuietErrors(): output(dup(STDERR_FILENO))
{
    const int nowhere = open("/dev/null", O_WRONLY | O_CLOEXEC);
    if (output >= 0 && nowhere >= 0)
        dup2(nowhere, STDERR_FILENO);
    close(nowhere);
}

QuietErrors::~QuietErrors()
{
    dup2(output, STDERR_FILENO);
    close(output);
}
