#pragma once

#include "stage/Counted.h"

#include <functional>
#include <memory>
#include <vector>

class Dialog;

// The celebrations that are open over a machine. Each ends by itself, whatever opens after it.
class Celebrations {
public:
    using Callback = std::function<void()>;
    // Makes the dialog, which is to call `end` when its time is over. Null: there is none.
    using Maker = std::function<Dialog*(const Callback& end)>;

    Celebrations();
    ~Celebrations();

    // `over` runs once when the dialog's time is over, while it fades, or when it has been closed
    // for whatever reason. False when there is no dialog; then it doesn't run.
    bool open(const Maker& make, Callback over);
    bool any() const { return !shown.empty(); }
    // Tells of those that are over since the last time.
    void update();

private:
    struct Shown {
        stage::Ref<Dialog> dialog;
        std::shared_ptr<bool> ended;
        Callback over;
    };
    std::vector<Shown> shown;
};
