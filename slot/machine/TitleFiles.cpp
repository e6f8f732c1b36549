#include "slot/machine/TitleFiles.h"

#include "platform/android/CurrentDevice.h"
#include "stage/Files.h"

std::string titleFile(const std::string& name)
{
    return stage::files().exists(name) ? name : udocs(name);
}
