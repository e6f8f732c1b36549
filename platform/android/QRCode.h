#pragma once

#include "stage/Geometry.h"

#include <string>

namespace stage {
class Sprite;
}

// A sprite of that size in points with the text's QR code, or null when the device makes none.
stage::Sprite* generateQR(const std::string& text, stage::Size size);
