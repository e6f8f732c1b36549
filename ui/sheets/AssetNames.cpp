/*
 * Builds the file name for the running device by splitting a name, putting suffixes after its stem
 * and joining it again. The tablet's or phone's part comes before the density's. The device is
 * asked anew with each call; nothing is remembered.
 */
#include "ui/sheets/AssetNames.h"

#include "platform/android/CurrentDevice.h"

namespace {

struct SplitName {
    std::string stem;
    std::string extension;

    explicit SplitName(const std::string& name) { splitFileName(name, stem, extension); }
};

// A compression's extension is lost on the way: "a.pvr.ccz" with "-hd" becomes "a-hd.pvr".
std::string variant(const std::string& name, const std::string& suffix)
{
    const SplitName split(name);
    return split.stem + suffix + "." + split.extension;
}

std::string density() { return CurrentDevice::retinaDisplay() ? "-hd" : ""; }

std::string tablet(const std::string& otherwise = "")
{
    return CurrentDevice::isRunningOniPad() ? "-ipad" : otherwise;
}

}

void splitFileName(const std::string& path, std::string& stem, std::string& extension)
{
    const std::size_t dot = path.rfind('.');
    const std::string whole = path; // the results may be the path itself
    // Without a dot the position is npos, and substr then takes the whole text.
    stem = whole.substr(0, dot);
    extension = dot == std::string::npos ? "" : whole.substr(dot + 1);
    // The second round splits what is left: "a.pvr.ccz" is first "a.pvr" and "ccz", then "a" and
    // "pvr". Here stem is both input and result.
    if (extension == "gz" || extension == "ccz")
        splitFileName(stem, stem, extension);
}

std::string Hdname(const std::string& name) { return variant(name, tablet() + density()); }
std::string HDname(const std::string& name) { return variant(name, tablet("-wd") + density()); }
std::string dname(const std::string& name) { return variant(name, tablet()); }
std::string Iname(const std::string& name) { return variant(name, density()); }

std::string Sname(const std::string& name)
{
    const SplitName split(name);
    const bool isTablet = CurrentDevice::isRunningOniPad();
    const bool isDense = CurrentDevice::retinaDisplay();
    const std::string suffix = isTablet && isDense ? "-ipad-hd" : isTablet || isDense ? "-hd" : "";
    // Without an extension the dot is left out as well.
    return split.stem + suffix + (split.extension.empty() ? "" : "." + split.extension);
}
