#pragma once

#include "stage/Events.h"
#include "stage/Node.h"

#include <string>

class TextureManager;

// The player's option to tell his wins on the social network: a box with a caption, which flips the
// option when either is touched and follows it whoever changes it. The node's position is the middle
// of the row's bottom edge.
class ShareCheckBox: public stage::Node {
public:
    ~ShareCheckBox() override;
    using Node::init;
    bool init(TextureManager* sheet, const std::string& captionKey, float fontSize);

    void toggleShareStories();

    // The tuning may want the option on at every offer to share, or at the first one of its kind
    // in a run of the app: each kind keeps a flag for that.
    static void tickAsTheTuningSays(bool& firstIsPast);

private:
    void updateCheckBox();

    stage::Node* ticked = nullptr; // a child
    stage::Node* empty = nullptr; // a child
    stage::Ref<stage::EventListener> listener;
};
