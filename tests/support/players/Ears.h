#pragma once

#include "shell/SoundManager.h"

#include <set>

// Takes the sound manager's place: nothing is decoded or played, but what would be is noted.
class Ears: public SoundManager {
public:
    // Before a machine opens.
    static Ears& install();
    // From now on they are read and played as well, for those who want to know what that costs.
    void letSoundsPlay();

    void load(int id, const char* file) override;
    using SoundManager::play;
    int play(int id, float gain, float pitch, float pan, bool loop) override;

    std::set<std::string> heard; // by the names in the code

private:
    std::map<int, std::string> names;
    bool playing = false;
};
