#include "shell/dialogs/SessionAlreadyOpenDialog.h"

bool SessionAlreadyOpenDialog::init(const std::string&) { return ZDDialog::init(); }

void SessionAlreadyOpenDialog::onEnter()
{
    ZDDialog::onEnter();
    dataSaved = stage::events().listen(
        "STATE_DATA_SAVED", [this](void*) { close(); }, -1);
}

void SessionAlreadyOpenDialog::onLeft()
{
    ZDDialog::onLeft();
    stage::events().remove(dataSaved.get());
}
