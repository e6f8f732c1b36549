#pragma once

#include <functional>
#include <string>

// Plays a movie in a scene of its own, with the device's close button after some seconds. The
// completion runs once, at the movie's end or when the player closes it, and has to leave the
// scene. When the app goes to the background the movie ends without it. A file that isn't there
// does nothing.
void playMovie(const std::string& file, std::function<void()> completion, float closeButtonDelay);

// Takes the movie away; its scene stays, and the completion doesn't run.
void removeVideoPlayer();
