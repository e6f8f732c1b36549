/*
 * Shows a won sum right-aligned with separators, and times how long it has stood unchanged for
 * `hasBeenRead()`.
 */
#include "slot/scenes/machine/WinLabel.h"

#include "shell/dialogs/Dialog.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/RampUpdateStrategy.h"

namespace {

constexpr float timeToRead = 0.5f;

}

bool WinLabel::init(NumericLabelSprite::Selector won)
{
    if (!NumericDigitalLabel::init(
            "zd_f_digital100.fnt", 12,
            composeFormatters(alignRightFormatter<15>, labelFormatterWithSeparator),
            std::move(won)))
        return false;
    schedule(
        "WinLabel::watch", [this](float seconds) { watch(seconds); }, 0);
    return true;
}

void WinLabel::watch(float seconds)
{
    // A changed text or an open dialog sets the time back to zero.
    const bool stands = string() == standing && Dialog::openDialogs() == 0;
    standsFor = stands ? standsFor + seconds : 0;
    standing = string();
}

void WinLabel::finishCount()
{
    static_cast<RampUpdateStrategy*>(getStrategy())->finish(getTextNode());
}

// Compares the text again, so a sum changed since the last `watch()` doesn't count as read.
bool WinLabel::hasBeenRead() const { return string() == standing && standsFor >= timeToRead; }
