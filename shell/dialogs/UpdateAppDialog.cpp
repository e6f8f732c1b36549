/*
 * Ignores `close` while the forced flag is set; `withdraw` drops the flag first, and leaves a
 * dialog open that wasn't forced.
 */
#include "shell/dialogs/UpdateAppDialog.h"

#include "edition/AppInfo.h"
#include "stage/device/View.h"

#include <utility>

bool UpdateAppDialog::init(bool forced)
{
    this->forced = forced;
    return ServiceDialog::init();
}

void UpdateAppDialog::close()
{
    if (!forced)
        Dialog::close();
}

void UpdateAppDialog::withdraw()
{
    if (std::exchange(forced, false))
        close();
}

void UpdateAppDialog::updateApp() { stage::view().openUrl(AppInfo::getInstance().storeUrl); }
