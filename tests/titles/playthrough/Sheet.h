#pragma once

#include "stage/drawing/Texture.h"

#include <vector>

// Many small pictures on a large one, in lines like the words of a text.
class Sheet {
public:
    static constexpr int width = 2000;

    // With its caption above it.
    void add(stage::Image caption, stage::Image picture);
    stage::Image whole() const;

private:
    struct Placed {
        stage::Image image;
        int x = 0;
        int y = 0;
    };
    std::vector<Placed> pictures;
    int penX = 0;
    int penY = 0;
    int height = 0;
};

// A part of a picture, half as wide and high; rows count from the top.
stage::Image halved(const stage::Image& image, const stage::Rect& part);
