/*
 * Applies the tuning to the share option while the dialog is being made, and lets the OK button go
 * on or wait by what sharing returns.
 */
#include "slot/dialogs/ZDDialogWithFBShare.h"

#include "shell/Config.h"
#include "slot/dialogs/ShareCheckBox.h"
#include "ui/Design.h"

bool ZDDialogWithFBShare::init()
{
    if (!ZDDialog::init())
        return false;
    // One flag for all the subclasses together: the first dialog made in a run uses it up.
    static bool firstDialogIsPast = false;
    ShareCheckBox::tickAsTheTuningSays(firstDialogIsPast);
    return true;
}

stage::Node* ZDDialogWithFBShare::mkCheckBox(TextureManager* sheet, const std::string& captionKey,
                                             stage::Node* parent)
{
    auto* const row = stage::create<ShareCheckBox>(sheet, captionKey, design::shrunk(40).get());
    row->setPosition(boxCenterX, boxCenterY - 0.43f * boxHeight);
    parent->addChild(row);
    // Reads the row's position, so it comes after setPosition.
    row->addTouchButton(this);
    return row;
}

bool ZDDialogWithFBShare::shareIfTicked(const std::function<bool()>& share)
{
    return !Config::getInstance().shareStories() || share();
}
