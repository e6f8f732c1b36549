#pragma once

#include <string>

class ZDReelsNode;

// The frame that a declaration means: "wild" is "%s_s_wild.png" with the title's short code; a name
// that leaves this pattern is written whole, with its extension.
std::string titlePictureName(const ZDReelsNode& title, const std::string& name);
