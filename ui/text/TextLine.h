#pragma once

#include "stage/Geometry.h"

#include <string>

// One line of a text made of several: a localization key, or a text that is shown as it is. With
// a bitmap font (".fnt") the size is a scale; with any other it is twice the points drawn.
struct TextLine {
    std::string text;
    std::string font;
    float size = 0;
    stage::Vec2 offset; // from the place of the whole

    TextLine(std::string text, std::string font, float size, stage::Vec2 offset)
        : text(std::move(text)), font(std::move(font)), size(size), offset(offset)
    {
    }
};
