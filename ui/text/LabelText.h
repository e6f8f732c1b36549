#pragma once

#include "stage/Geometry.h"

#include <string>

namespace stage {
class CharMapLabel;
class Label;
class Node;
}

// What is done to single characters of a label. Places in texts count characters, not bytes.

// A text such as a pay-table line has marker characters where pictures belong: puts the node's x
// (or y) on the first marker and hides that. Without one nothing happens. Only a bitmap font knows
// its characters' places; in a system font the place is worked out from the longest line.
void placeOnMarker(stage::Label* label, stage::Node* node, char marker);
void placeOnYMarker(stage::Label* label, stage::Node* node, char marker);
// Both on one marker. The two calls above in a row would take two markers in a system font.
void placeOnXYMarker(stage::Label* label, stage::Node* node, char marker);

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
