#pragma once

#include "shell/dialogs/ZDDialog.h"

// Tells of a new version of the app. One that is forced can't be closed.
class UpdateAppDialog: public ServiceDialog {
public:
    virtual bool init(bool forced);
    void close() override;
    // A forced one closes: the update needn't be any more.
    void withdraw();
    // Opens the app's page in the store; the dialog stays.
    void updateApp();

private:
    bool forced = false;
};
