#pragma once

#include <functional>

namespace stage {
class Label;
}

class InvisibleButton;

// Makes a label that has its place into a link: underlined, and a finger may miss it by half its
// height. Returns what takes the taps.
InvisibleButton* makeHyperlink(stage::Label* text, std::function<void()> open);
