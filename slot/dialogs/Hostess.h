#pragma once

#include "ui/Design.h"

// What the dialogs with good news put into their box.

// She stands at the left edge; a centred text that has this room keeps clear of her.
design::Picture hostess();
constexpr Extent besideHostess{.tablet = {440, 0}, .phone = {240, 0}};

// In both lower corners, standing at this share of the box's height from its middle.
design::Rows coinHeaps(float level = -0.475f);
