#pragma once

#include <functional>

// Sounds by the numbers under which the game has registered them. The toolkit stands below the
// register: whoever keeps it puts its player here, and until then everything is silent.
constexpr int noSound = -1;

using SoundPlayer = std::function<void(int sound, float gain, float pitch, float pan, bool loop)>;
void setSoundPlayer(SoundPlayer player);

void playSound(int sound, float gain = 1, float pitch = 1, float pan = 0, bool loop = false);
