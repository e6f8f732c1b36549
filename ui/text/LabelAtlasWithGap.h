#pragma once

#include "stage/text/CharMapLabel.h"

#include <string>

// Drawn digits with some room between them, or a negative one where they stand closer.
class LabelAtlasWithGap: public stage::CharMapLabel {
public:
    // All sizes in points.
    bool init(const std::string& text, stage::Texture* texture, int characterWidth,
              int characterHeight, int firstCharacter, float gap);

    void setString(const std::string& text) override;

    float gap = 0;
    int maxWidth = 0; // a wider text is squeezed; below 1: no limit

protected:
    void updateAtlasValues() override;
};
