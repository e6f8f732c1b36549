#pragma once

#include "stage/Events.h"
#include "stage/Node.h"

#include <string>

class TextureManager;

// The player's option to tell his wins on the social network: a box with a caption, which follows
// the option whoever changes it. The node's position is the middle of the row's bottom edge.
class ShareCheckBox: public stage::Node {
public:
    ~ShareCheckBox() override;
    using Node::init;
    bool init(TextureManager* sheet, const std::string& captionKey, float fontSize);

    // A touch on the row flips the option, as long as this node shows: the row's parent, or one
    // that holds it at its own origin. To be called once the row is placed.
    void addTouchButton(stage::Node* owner) const;
    static void toggleShareStories();

    // The tuning may want the option on at every offer to share, or at the first one of its kind
    // in a run of the app: each kind keeps a flag for that.
    static void tickAsTheTuningSays(bool& firstIsPast);

private:
    void updateCheckBox();

    stage::Node* shareOnImage = nullptr; // these are children
    stage::Node* shareOffImage = nullptr;
    stage::Node* shareLabel = nullptr;
    stage::Ref<stage::EventListener> listener;
};
