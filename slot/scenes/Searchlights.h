#pragma once

#include "stage/Geometry.h"

namespace stage {
class Node;
class Sprite;
}

class TextureManager;

// The four lights that sweep over a screen from its upper corners.

// As the lobby, the coin store and the daily spin have them, from the sheet's "zd_s_lightbeam.png".
void addLightBeams(stage::Node* parent, TextureManager* sheet, stage::Color color);

// Makes a picture one of the four, numbered from the left. It points `turnedBy` degrees off its
// own direction and sweeps without end, `reach` times as far as usual.
void makeSearchlight(stage::Sprite* beam, int number, float turnedBy, float reach);
