#pragma once

#include "stage/Geometry.h"

#include <string>
#include <vector>

namespace stage {
class CharMapLabel;
class Label;
class Node;
struct Quad;
}

// What is done to a label that has its text. Places in texts count characters, not bytes.

// A text such as a pay-table line has marker characters where pictures belong: puts the node's x
// (or y) on the first marker and hides that. Without one nothing happens. Only a bitmap font knows
// its characters' places; in a system font the place is worked out from the longest line, and each
// call uses up a marker.
void placeOnMarker(stage::Label* label, stage::Node* node, char marker);
void placeOnYMarker(stage::Label* label, stage::Node* node, char marker);

// The first occurrence, in a bitmap font.
void highlightSubstring(stage::Label* label, const std::string& substring, stage::Color color);

// Whether a bitmap font can draw every character of a text; blanks always count.
bool atlasFontSupportsText(const std::string& font, const std::string& text);
// The text without what the label's font can't draw; nothing but ASCII survives.
std::string stringByRemovingCharsNotDefined(const std::string& text, stage::Label* label);

// Closes the gap that a narrow character leaves among cells of equal width: all others move closer
// to it.
void shrinkLabel(stage::CharMapLabel* label, std::size_t index, float amount);
void shrinkLabelAllOccurrences(stage::CharMapLabel* label, char character, float amount);
// The same for any kind of label, by its quads: one for each character of its text.
void closeInOn(std::vector<stage::Quad>& quads, std::size_t index, float amount);
void closeInOnEvery(std::vector<stage::Quad>& quads, const std::string& text, char character,
                    float amount);

// Makes a label narrower, never lower, where it would be wider than so many points at the scale of
// its height.
void squeezeToWidth(stage::Node* label, int maxWidth);
