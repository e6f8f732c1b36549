#pragma once

#include "stage/Node.h"

#include <string>

namespace stage {
class RectClip;
class Texture;
}

// A row of small pictures across the screen, placed by the middle of its left edge. When they don't
// all fit, two arrows at its end move it.
class ScrollableSymbolsPanel: public stage::Node {
public:
    ScrollableSymbolsPanel();
    ~ScrollableSymbolsPanel() override;
    using Node::init;
    bool init(stage::Texture* texture, stage::Size itemSize);

    // From left to right, each with a place of its own. A symbol is a picture of the row's texture.
    void addSymbol(stage::Node* image, const std::string& name);
    void addScrollable(stage::Node* node) { addScrollable(node, batch); }
    void addScrollable(stage::Node* node, stage::Node* parent);
    stage::Node* contentNode() const { return content; } // the parent for anything else
    // By most of its width; -1 moves it to the left.
    void scroll(int direction);

private:
    void addArrow(int direction);
    void extendTo(float x);

    static int PanelIndex; // how many there are: each has another colour

    stage::Size itemSize;
    float contentWidth = 0;
    float visibleWidth = 0;
    // All of these are descendants.
    stage::RectClip* clip = nullptr;
    stage::Node* content = nullptr;
    stage::Node* batch = nullptr;
    stage::Node* arrows = nullptr;
};

// The colours of the rows that stand above the first one; they start again after the fifth.
stage::Color symbolsRowColor(int row);
