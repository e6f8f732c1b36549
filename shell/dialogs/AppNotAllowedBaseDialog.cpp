/*
 * Picks title and text by mode, reads the text from the tuning values and hands both to the
 * setters of the concrete dialog; in the usage mode its own `close` does nothing.
 */
#include "shell/dialogs/AppNotAllowedBaseDialog.h"

#include "base/Lookup.h"
#include "base/Strings.h"
#include "remote/Defaults.h"

namespace {

struct Notice {
    const char* title;
    const char* textKey; // among the tuning values' "DisableApp"
};
// Indexed by the mode's number, 0 for Usage and 1 for Purchases, so the order must match the enum.
constexpr Notice notices[]
    = {{"APP UNAVAILABLE", "UsageText"}, {"PURCHASES", "InAppPurchasesText"}};

}

bool AppNotAllowedBaseDialog::init(AppNotAllowedMode mode)
{
    if (!ServiceDialog::init())
        return false;
    this->mode = mode;
    const ValueMap rules = Defaults::getInstance().disableApp();
    const Notice& notice = notices[static_cast<int>(mode)];
    setTitle(notice.title);
    setText(stringByReplacingOccurrencesOfString(textOf(rules, notice.textKey), "\\n", "\n"));
    if (const std::string terms = textOf(rules, "TermsOfService"); !terms.empty())
        setTermsOfService(terms);
    return true;
}

void AppNotAllowedBaseDialog::close()
{
    if (mode != AppNotAllowedMode::Usage)
        Dialog::close();
}
