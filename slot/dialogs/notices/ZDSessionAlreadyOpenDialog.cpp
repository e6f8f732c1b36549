/*
 * Shows the caller's message, after the base class has been set up with the same one, in a box
 * that gets neither a close button nor another button here.
 */
#include "slot/dialogs/notices/ZDSessionAlreadyOpenDialog.h"

#include "ui/Design.h"

using namespace design;

bool ZDSessionAlreadyOpenDialog::init(const std::string& message)
{
    if (!SessionAlreadyOpenDialog::init(message))
        return false;
    createBox("SORRY", CloseButton::None)
        .add(Text{.key = message,
                  .anchor = bottom,
                  .size = shrunk(80),
                  .color = gold,
                  .wrap = shrunk(720),
                  .room = {{0, 165}, {0, 95}}});
    return true;
}
