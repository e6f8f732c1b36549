/*
 * Closes itself on either of two events, which it listens for from `onEnter` to `onLeft`.
 */
#include "shell/dialogs/SessionAlreadyOpenDialog.h"

#include <utility>

bool SessionAlreadyOpenDialog::init(const std::string&) { return ZDDialog::init(); }

void SessionAlreadyOpenDialog::onEnter()
{
    ZDDialog::onEnter();
    for (const char* event : {"STATE_DATA_SAVED", "PLAYER_CHANGED"})
        listeners.emplace_back(stage::events().listen(
            event, [this](void*) { close(); }, -1));
}

void SessionAlreadyOpenDialog::onLeft()
{
    ZDDialog::onLeft();
    // The exchange empties the member, so that a second `onLeft` has nothing to remove.
    for (const auto& listener : std::exchange(listeners, {}))
        stage::events().remove(listener.get());
}
