/*
 * Opens dialogs and runs a callback for each once its time is over or it has been closed. A
 * dialog's end only sets a shared flag and closes it; the callbacks run in `update`, which then
 * drops the closed dialogs.
 */
#include "slot/machine/course/Celebrations.h"

#include "shell/dialogs/Dialog.h"

#include <algorithm>

Celebrations::Celebrations() = default;
Celebrations::~Celebrations() = default;

bool Celebrations::open(const Maker& make, Callback over)
{
    // The dialog keeps this callback, so the callback only looks at the dialog.
    const auto own = std::make_shared<Dialog*>();
    const auto ended = std::make_shared<bool>(false);
    *own = make([own, ended] {
        *ended = true;
        if (*own)
            (*own)->close();
    });
    if (!*own)
        return false;
    shown.push_back({*own, ended, std::move(over)});
    (*own)->open();
    return true;
}

void Celebrations::update()
{
    const auto isClosed = [](const Shown& each) { return !each.dialog->isOpen(); };
    const auto isDue
        = [&](const Shown& each) { return each.over && (*each.ended || isClosed(each)); };
    // The search starts anew after each call, since a callback may open another dialog and move
    // the elements.
    for (auto due = std::ranges::find_if(shown, isDue); due != shown.end();
         due = std::ranges::find_if(shown, isDue))
        std::exchange(due->over, nullptr)();
    std::erase_if(shown, isClosed);
}
