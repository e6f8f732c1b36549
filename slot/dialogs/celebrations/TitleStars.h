#pragma once

#include "stage/Geometry.h"

#include <vector>

namespace stage {
class Node;
}

class TextureManager;

// What stands around the words "BIG WIN" and "JACKPOT!", from the sheet that has those words.

// Three stars whose lower right corner is here, and their mirror images on the screen's right.
std::vector<stage::Node*> addTitleStars(stage::Node* parent, TextureManager* sheet,
                                        stage::Vec2 corner);

// The sparks light up one after the other, again and again; the first after so many seconds.
void twinkleInTurn(const std::vector<stage::Node*>& sparks, float delay);
