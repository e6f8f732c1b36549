#pragma once

#include <string_view>

// One line in the log, for whoever looks after a device: what went wrong with which file, server
// or value. Never what belongs to a player: no names, tokens or messages.
void logLine(std::string_view text);
