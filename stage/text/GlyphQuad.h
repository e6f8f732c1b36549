#pragma once

#include "stage/drawing/Canvas.h"
#include "stage/text/Fonts.h"

namespace stage {

// The picture of a character with its top left corner at a place; lengths in points.
Quad quadOf(const Glyph& glyph, const Texture& page, Vec2 topLeft, float pointsPerPixel);
void moveQuad(Quad& quad, Vec2 distance);
void colorQuad(Quad& quad, ColorF color);

}
