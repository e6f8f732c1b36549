/*
 * Stands in for the sound manager in tests: loading notes which file name belongs to each id, and
 * playing looks the id up and adds that name to what was heard.
 */
#include "tests/support/players/Ears.h"

#include "base/Paths.h"
#include "slot/machine/TitleFiles.h"
#include "stage/device/Files.h"

Ears& Ears::install()
{
    // An instance that is already of this class stays, with all it has noted.
    if (!exists() || !dynamic_cast<Ears*>(&getInstance())) {
        destroyInstance();
        keep(new Ears);
        getInstance().loadSounds();
    }
    return static_cast<Ears&>(getInstance());
}

void Ears::letSoundsPlay()
{
    playing = true;
    loadSounds();
}

// Asking for a file that isn't there is logged.
void Ears::load(int id, const char* file)
{
    // The path is looked up only when the id gets another name, so loading the same sounds again
    // logs nothing twice.
    if (std::exchange(names[id], file) != file)
        stage::files().getFullPath(titleFile(getFilenameByPlatform(file)));
    if (playing)
        SoundManager::load(id, file);
}

int Ears::play(int id, float gain, float pitch, float pan, bool loop)
{
    if (const auto found = names.find(id); found != names.end())
        heard.insert(found->second);
    // While silent, every sound gets the same answer, 1.
    return playing ? SoundManager::play(id, gain, pitch, pan, loop) : 1;
}
