#pragma once

#include <string>

// A picture or sheet exists once for each kind of device; these give the name of the file for the
// running one. The extension may be missing.

// For pictures: "-ipad" on a tablet, then "-hd" on a dense screen.
std::string Hdname(const std::string& name);
// For whole screens: as above, but "-wd" on a phone.
std::string HDname(const std::string& name);
// For sheets, one step lower on tablets: "-hd" on one of normal density or on a dense phone,
// "-ipad-hd" on a dense tablet.
std::string Sname(const std::string& name);
// For files that only the layout decides: "-ipad" on a tablet.
std::string dname(const std::string& name);
// For files that only the density decides: "-hd".
std::string Iname(const std::string& name);

// At the last "." of the whole text, without a compression's own extension: "a.pvr.ccz" is "a"
// and "pvr".
void splitFileName(const std::string& path, std::string& stem, std::string& extension);
