#include "slot/machine/course/Celebrations.h"

#include "shell/dialogs/Dialog.h"

#include <algorithm>

Celebrations::Celebrations() = default;
Celebrations::~Celebrations() = default;

bool Celebrations::open(const Maker& make, Callback closed)
{
    // The dialog keeps this callback, so the callback only looks at the dialog.
    const auto own = std::make_shared<Dialog*>();
    *own = make([own] {
        if (*own)
            (*own)->close();
    });
    if (!*own)
        return false;
    shown.push_back({*own, std::move(closed)});
    (*own)->open();
    return true;
}

void Celebrations::update()
{
    const auto isClosed = [](const Shown& each) { return !each.dialog->isOpen(); };
    for (auto over = std::ranges::find_if(shown, isClosed); over != shown.end();
         over = std::ranges::find_if(shown, isClosed)) {
        const Callback closed = std::move(over->closed);
        shown.erase(over);
        if (closed)
            closed();
    }
}
