#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <functional>
#include <string>

// The base of the dialogs whose result can be told on the social network. It has a check box for
// the player's option to share; the tuning says whether that starts ticked. What is shared is the
// subclass's own.
class ZDDialogWithFBShare: public ZDDialog {
public:
    bool init() override;

    // The automatic tests ask before they close it.
    virtual bool canClose() { return false; }

protected:
    // The box and its caption, as a row near the bottom of the dialog's box: so once that is drawn.
    stage::Node* mkCheckBox(TextureManager* sheet, const std::string& captionKey,
                            stage::Node* parent);
    // For the OK button: shares if the player wants that. False when he has been asked to sign in
    // first; the dialog stays then.
    static bool shareIfTicked(const std::function<bool()>& share);
};
