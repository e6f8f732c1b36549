/*
 * Stands in for the player's eyes and finger: it finds open dialogs and visible labels in the node
 * tree and sends touches and the back key to the app. A tap on a node is turned into a point on
 * the screen and goes through the stage's events, so whatever lies there receives it as it would a
 * real touch.
 */
#include "tests/support/Finger.h"

#include "shell/ApplicationShell.h"
#include "shell/scenes/SceneProtocol.h"
#include "stage/Events.h"
#include "stage/Scenes.h"
#include "ui/Nodes.h"
#include "ui/text/LocalizedString.h"

#include <gtest/gtest.h>

Dialog* openDialog(const std::string& name)
{
    // Dialogs over the content are searched before those on the notification node, so the former
    // win if both have the name.
    for (const stage::Node* parent :
         {SceneProtocol::contentNode(), stage::scenes().getNotificationNode()})
        for (Dialog* dialog : Dialog::openDialogsFor(parent))
            if (dialog->isOpen() && dialog->dialogName() == name)
                return dialog;
    return nullptr;
}

std::vector<stage::Label*> labelsOn(stage::Node* node)
{
    std::vector<stage::Label*> labels;
    if (node)
        applyToHierarchy(node, [&](stage::Node* each) {
            auto* label = dynamic_cast<stage::Label*>(each);
            if (label && !label->getString().empty() && hierarchicallyVisible(label))
                labels.push_back(label);
        });
    return labels;
}

std::vector<std::string> textsOn(stage::Node* node)
{
    std::vector<std::string> texts;
    for (const stage::Label* label : labelsOn(node))
        texts.push_back(label->getString());
    return texts;
}

stage::Label* labelOn(stage::Node* node, const std::string& key)
{
    stage::Label* found = nullptr;
    for (stage::Label* label : labelsOn(node))
        if (label->getString() == LocalizedString(key))
            found = label;
    return found;
}

stage::Rect boxOnScreen(const stage::Node* node)
{
    // A bounding box is given in the parent's coordinates, hence the parent's transform. The node
    // must have a parent.
    return node->getParent()->getNodeToWorldTransform().apply(node->getBoundingBox());
}

void tapAt(stage::Vec2 point)
{
    // Both halves of the tap come without a frame between them.
    stage::events().beginTouch(0, point);
    stage::events().endTouch(0, point);
}

void tapOn(const stage::Node* node)
{
    ASSERT_NE(node, nullptr) << "there is nothing to tap";
    tapAt(boxOnScreen(node).center());
}

void pressBackKey()
{
    stage::KeyEvent back(stage::Key::Back);
    ApplicationShell::getInstance().onKeyReleased(back);
}
