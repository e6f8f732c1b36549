/*
 * Both lookups try the plain name first; the fallback isn't tested, so callers must check that
 * something lies there.
 */
#include "slot/machine/TitleFiles.h"

#include "platform/android/CurrentDevice.h"
#include "stage/device/Files.h"
#include "ui/sheets/AssetNames.h"

std::string titleFile(const std::string& name)
{
    return stage::files().exists(name) ? name : udocs(name);
}

std::string titleSheetNamed(const std::string& name)
{
    return stage::files().exists(Hdname(name + ".png")) ? name : udocs(name);
}
