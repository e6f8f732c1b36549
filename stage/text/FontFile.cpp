/*
 * Keeps a font's bytes and its one FreeType face together, and sets the face to a size whenever it
 * is asked for.
 */
#include "stage/text/FontFile.h"

#include <ft2build.h>
#include FT_FREETYPE_H

#include <cmath>

namespace stage {

std::shared_ptr<FontFile> FontFile::open(std::shared_ptr<FT_LibraryRec_> library,
                                         std::string content)
{
    const auto file = std::make_shared<FontFile>();
    file->library = std::move(library);
    // FreeType goes on reading these bytes while the face is open, so they must have their final
    // place before their address is taken.
    file->content = std::move(content);
    const auto* bytes = reinterpret_cast<const FT_Byte*>(file->content.data());
    const auto length = static_cast<FT_Long>(file->content.size());
    if (FT_New_Memory_Face(file->library.get(), bytes, length, 0, &file->face) != 0)
        return nullptr;
    const bool usable = FT_IS_SCALABLE(file->face) && file->face->units_per_EM > 0
        && FT_Select_Charmap(file->face, FT_ENCODING_UNICODE) == 0;
    return usable ? file : nullptr;
}

FontFile::~FontFile()
{
    if (face)
        FT_Done_Face(face);
}

FT_FaceRec_* FontFile::at(float pixels) const
{
    // FreeType counts in 64ths of a point, and at 72 dpi a point is a pixel: 12.25 pixels are 784.
    // The face is shared, so the size holds only until the next call.
    FT_Set_Char_Size(face, 0, std::lround(pixels * 64), 72, 72);
    return face;
}

}
