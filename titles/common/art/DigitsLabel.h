#pragma once

#include "ui/numbers/NumericLabelSprite.h"

// A number in a title's drawn digits, added to the parent; null without their picture. A cell's
// size is in points.
NumericLabelSprite* addDigitsLabel(stage::Node* parent, NumericLabelSprite::Selector selector,
                                   const std::string& charMap, stage::Size cell, stage::Vec2 place);

// For a char map that has point and comma behind its digits: a text, or an amount with its groups.
std::string forCharMap(std::string text);
std::string inCharMap(std::int64_t amount);
// Those two take so many points less than a digit.
void narrowSeparators(NumericLabelSprite& label, float narrower);
