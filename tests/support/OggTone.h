#pragma once

#include <string>

// An Ogg Vorbis file with a sine tone of half the full volume.
struct OggTone {
    double seconds = 1;
    int rate = 44'100;
    int channels = 1;
    double pitch = 441;

    std::string encode() const;
};
