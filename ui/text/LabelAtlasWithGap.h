#pragma once

#include "stage/text/CharMapLabel.h"

#include <cstdint>
#include <string>
#include <string_view>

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

// An amount in its short form for drawn digits whose nine is followed by these signs;
// "" for 0.
std::string shortAmountIn(std::string_view signs, std::int64_t amount);
