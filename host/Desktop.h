#pragma once

#include "host/Script.h"

#include <optional>
#include <string>

// Runs the game on a desktop: a window in place of the phone's screen, the mouse as a finger, the
// escape key as "back", the real clock. Or, with a script, without any screen, as fast as the
// machine can, leaving pictures.
struct DesktopOptions {
    std::string content; // the folder of the files that ship with the game
    std::string data; // the game's private folder
    std::string settings; // the build's settings file
    std::optional<Script> script; // none: the player plays
    std::string pictures; // where a script's pictures go
    bool offscreen = false;
    bool help = false;
    int width = 1136; // of the window, pixels
    int height = 640;
};

// The options, for whoever types them.
extern const char* const desktopHelp;

// From the command line; throws std::invalid_argument in words for whoever typed it.
DesktopOptions readDesktopOptions(int count, const char* const* words);

// Returns when the game has ended: 0, or 1 when it can't start. Throws like `readDesktopOptions`,
// and std::runtime_error for what goes wrong later, a last save that has failed included.
int runDesktop(const DesktopOptions& options);
