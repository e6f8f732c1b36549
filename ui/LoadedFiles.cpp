/*
 * Tells five separate stores to let go of the same path, since the path alone doesn't say which of
 * them loaded it.
 */
#include "ui/LoadedFiles.h"

#include "stage/device/Audio.h"
#include "stage/drawing/Texture.h"
#include "stage/text/Fonts.h"
#include "ui/sheets/MultipackedTextureManager.h"

void forgetLoaded(const std::string& path)
{
    stage::textures().drop(path);
    stage::fonts().drop(path);
    stage::audio().drop(path);
    AtlasTextureReader::forget(path);
    forgetNumbersOf(path);
}
