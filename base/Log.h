#pragma once

#include <string_view>

// One line in the log, for whoever looks after a device: what went wrong with which file, server
// or value. Never what belongs to a player: no names, tokens or messages.
void logLine(std::string_view text);

// For tests: hears every line too, on the thread that logs it. Null ends that.
using LogListener = void (*)(std::string_view text);
void setLogListener(LogListener listener);

// While one stands, nothing reaches the error output: some libraries complain of every way that
// they try in vain. Whoever holds it says afterwards, in a line of their own, what came of it.
class QuietErrors {
public:
    QuietErrors();
    ~QuietErrors();
    QuietErrors(const QuietErrors&) = delete;
    QuietErrors& operator=(const QuietErrors&) = delete;

private:
    int output; // the real one, meanwhile
};
