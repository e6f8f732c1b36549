/*
 * Turns a title's tune numbers into sound ids, keeping order and repeats: {5, 5, 6} gives three
 * ids.
 */
#include "titles/DeclaredTitle.h"

#include "shell/SoundManager.h"

std::vector<int> spinTunes(const TitleData& title)
{
    std::vector<int> sounds;
    for (const int tune : title.tunes) {
        const std::string file = "zd_reelspin_tune_0" + std::to_string(tune) + ".caf";
        sounds.push_back(SoundManager::newSoundId("Menu", file.c_str()));
    }
    return sounds;
}
