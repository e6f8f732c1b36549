/*
 * Makes a sheet's frame name from a short one; a dot marks whole names.
 */
#include "titles/common/TitlePictures.h"

#include "slot/machine/ZDReelsNode.h"

std::string titlePictureName(const ZDReelsNode& title, const std::string& name)
{
    return name.find('.') != name.npos ? name : title.replaceShort("%s_s_") + name + ".png";
}
