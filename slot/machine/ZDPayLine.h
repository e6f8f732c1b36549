#pragma once

#include "stage/Geometry.h"

#include <array>
#include <vector>

namespace stage {
class Node;
}

class TextureManager;

// A band of one thickness along a line with bends: the corners of each piece, in order around it.
// An end without a number stops short, the first by a quarter of its piece, the last by a little.
using BandPiece = std::array<stage::Vec2, 4>;
std::vector<BandPiece> payLineBand(const std::vector<stage::Vec2>& points, float thickness,
                                   bool numberAtStart, bool numberAtEnd);

// A pay line drawn over the reels, with its number at one end or at both. It shows as an outline,
// or filled where it has won. Its nodes belong to the reels.
class ZDPayLine {
public:
    // The index counts from 0, the number shown from 1.
    ZDPayLine(stage::Node* reels, TextureManager* sheet, int index,
              const std::vector<stage::Vec2>& points, bool numberAtStart, bool numberAtEnd,
              stage::Color color);

    void showFilled();
    void showEmpty();
    void hide(); // the numbers stay
    void hideCircles();
    void hideWithFade(float seconds) { fade(seconds, 0); }
    void showWithFade(float seconds) { fade(seconds, 255); }

private:
    void addNumber(stage::Node* reels, TextureManager* sheet, int number, stage::Vec2 place);
    void show(stage::Node* shown, stage::Node* hidden);
    void fade(float seconds, int opacity);

    stage::Node* fill;
    stage::Node* outline;
    std::vector<stage::Node*> numbers; // each with its disc
};
