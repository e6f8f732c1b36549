#include "tests/support/players/Ears.h"

#include "base/Paths.h"
#include "slot/machine/TitleFiles.h"
#include "stage/Files.h"

Ears& Ears::install()
{
    if (!exists() || !dynamic_cast<Ears*>(&getInstance())) {
        destroyInstance();
        keep(new Ears);
        getInstance().loadSounds();
    }
    return static_cast<Ears&>(getInstance());
}

void Ears::load(int id, const char* file) { names[id] = file; }

int Ears::play(int id, float, float, float, bool)
{
    // Asking for a file that isn't there is logged.
    if (names.contains(id) && heard.insert(names[id]).second)
        stage::files().getFullPath(titleFile(getFilenameByPlatform(names[id])));
    return 1;
}
