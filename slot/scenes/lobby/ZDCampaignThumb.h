#pragma once

#include "base/Value.h"
#include "stage/Node.h"

#include <string>
#include <vector>

class ButtonSprite;
class PanGestureRecognizer;

namespace stage {
class EventListener;
}

// The lobby's large panel in a frame of lights: a page for each campaign that runs and whose
// picture has arrived, one fading into the next by itself or on a swipe. A tap does what the
// campaign says. Without any it shows the game's own picture. Its origin is its middle.
class ZDCampaignThumb: public stage::Node {
public:
    ZDCampaignThumb();
    ~ZDCampaignThumb() override;
    bool init() override;

    // Of the panel, in the parent's space.
    float width() const;
    // "" for the game's own picture.
    std::string shownCampaign() const;

    // Makes the pages anew when the campaigns are others.
    void refresh();
    void showPage(int page);
    bool changingPage() const;

private:
    void addLights();
    void setDefaultPromo();
    stage::Node* createCampaignNodeFor(const std::string& campaign);
    void removeCampaignNodes();
    void turnPage(int step);
    void panning(PanGestureRecognizer* drag);
    void executeDefaultAction();
    void executeAction(const ValueMap& action);
    void fileDownloaded(const ValueMap& file);

    std::vector<std::string> campaigns;
    stage::Node* panel = nullptr;
    ButtonSprite* button = nullptr;
    stage::Node* pages = nullptr;
    std::vector<stage::Node*> pageNodes; // never empty
    stage::Node* currentNode = nullptr;
    int currentPage = 0;
    std::vector<stage::Ref<stage::EventListener>> listeners;
};
