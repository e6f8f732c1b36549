#pragma once

#include "stage/Events.h"
#include "stage/Node.h"
#include "ui/sheets/TextureManager.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace stage {
class FiniteTimeAction;
}

// Where the arrow sits on the bubble.
enum ArrowPosition {
    ArrowBottomCenter,
    ArrowBottomRight,
    ArrowBottomLeft,
    ArrowLeftCenter,
    ArrowLeftTop,
    ArrowLeftBottom,
    ArrowTopCenter,
    ArrowTopRight,
    ArrowTopLeft,
    ArrowRightCenter,
    ArrowRightTop,
    ArrowRightBottom
};

// A speech bubble whose arrow touches the node's position. Any touch hides it, and still reaches
// what lies under it. How often a tip of each name was shown, and how many are open, is counted
// for the whole run, so that a hint comes once and never two at a time.
//
// The bubble's pictures are a subclass's to name.
class HotTip: public stage::Node {
public:
    ~HotTip() override;

    // Hidden at first. -1 asks for the default size; a highlighted rectangle (in the screen's
    // points) stays bright while everything around it gets dark.
    bool init(const std::string& name, ArrowPosition arrow, float width = -1,
              const stage::Rect& highlight = {}, float height = -1);
    virtual void makeBase(ArrowPosition arrow, float width, float height);

    // Their positions count from the top or bottom middle of the bubble's inner area.
    void addTitle(stage::Node* node);
    void addContent(const std::vector<stage::Node*>& nodes);

    // Goes by itself after so many seconds; 0: it stays. While it fades in or out, nothing
    // happens.
    void show(float timeOut);
    void hide();
    void toggleVisibility();
    void touched();
    // Draws attention to it.
    void shake();
    // Darkens the whole screen behind it.
    void dimmedBackground(bool dimmed);

    int getShowCount() const;
    static int openHotTips() { return _openHotTips; }

    std::function<void(HotTip*)> hiddenCallback;

protected:
    virtual void registerCallback();
    virtual void unregisterCallback();
    // Overrides run the base first and then name their pictures and sizes.
    virtual void initializeResources();
    virtual stage::FiniteTimeAction* showAction();
    virtual stage::FiniteTimeAction* hideAction();

    stage::Ref<TextureManager> textureManager;
    std::string bubbleImage; // frames of the sheet
    std::string arrowImage; // points down
    std::string highlightImage; // a file; empty: no highlight
    float defaultWidth = 0;
    float defaultHeight = 0;
    stage::Size capSize; // of the bubble's corners
    stage::Vec2 arrowOffset; // negative values tuck the bubble over the arrow's base
    stage::Vec2 titleOffset;
    float imageScaleDivisor = 1;

    stage::Node* titleNode = nullptr;
    std::vector<stage::Node*> contentNodes;
    stage::Node* baseNode = nullptr;
    stage::Rect contentRect;

private:
    void addHighlight(const stage::Rect& rect);

    stage::Node* highlightNode = nullptr;
    stage::Node* dimLayer = nullptr;
    stage::Ref<stage::TouchListener> touchListener;
    bool open = false;

    static std::map<std::string, int> _showCounts;
    static int _openHotTips;
};
