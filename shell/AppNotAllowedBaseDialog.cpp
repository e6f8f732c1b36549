/*
 * Shows why something is unavailable, with a fixed title and a text from the tuning values, both
 * picked by the mode.
 */
#include "shell/AppNotAllowedBaseDialog.h"

#include "base/Strings.h"
#include "remote/Defaults.h"

namespace {

struct Notice {
    const char* title;
    const char* textKey; // among the tuning values' "DisableApp"
};
// The mode is the index, so the rows must keep the order of AppNotAllowedMode.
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
    std::string text;
    map_get(rules, notice.textKey, text);
    setTitle(notice.title);
    // The text carries a backslash and an "n" for each line break.
    setText(stringByReplacingOccurrencesOfString(text, "\\n", "\n"));
    std::string terms;
    if (map_get(rules, "TermsOfService", terms) && !terms.empty())
        setTermsOfService(terms);
    return true;
}

void AppNotAllowedBaseDialog::close()
{
    // The notice about usage stays open.
    if (mode != AppNotAllowedMode::Usage)
        Dialog::close();
}
