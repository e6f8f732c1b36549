/*
 * Keeps one player in a function's static variable, which is made at its first use.
 */
#include "ui/Sounds.h"

#include <utility>

namespace {

SoundPlayer& player()
{
    static SoundPlayer player;
    return player;
}

}

void setSoundPlayer(SoundPlayer newPlayer) { player() = std::move(newPlayer); }

void playSound(int sound, float gain, float pitch, float pan, bool loop)
{
    // Calling an empty std::function would throw, so a missing player is tested for first.
    if (sound != noSound && player())
        player()(sound, gain, pitch, pan, loop);
}
