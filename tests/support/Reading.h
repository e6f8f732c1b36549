#pragma once

#include <string>
#include <vector>

class HotTip;
class ZDPayTableDialog;

namespace stage {
class Label;
class Node;
}

// What somebody notices who reads all of the game's languages.

// As a device names them.
inline constexpr const char* languages[]
    = {"en", "zh", "fr", "it", "de", "es", "ru", "ko", "ja", "hu"};
// The device's, for all texts that are made from now on.
void speak(const std::string& language);

// What no player should read in it: a bare key, a place that nobody has filled, English in another
// language, a letter that its font lacks. Empty when all is well.
std::string faultOf(const stage::Label& label);
// The words that lie on each other: labels, and pictures of letters among the node's own children.
std::vector<std::string> overlapsOn(const stage::Node& shown);

// Each such fault fails the test, and so does what leaves the table's box or the tip's bubble.
// Neither needs to show.
void expectReadable(const ZDPayTableDialog& table);
void expectReadable(const HotTip& tip);
