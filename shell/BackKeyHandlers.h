#pragma once

#include <functional>
#include <map>
#include <vector>

// The takers of the device's back key. Whoever shows something that "back" should close
// registers here; the highest priority is asked first, the oldest first among equals.
class BackKeyHandlers {
public:
    using Handler = std::function<bool()>;

    // An owner holds one place: registering again replaces the earlier one.
    void add(const void* owner, Handler handler, int priority);
    void remove(const void* owner);

    // True when somebody took the key. Handlers may add and remove while they are asked.
    bool press() const;

private:
    struct Place {
        const void* owner;
        Handler handler;
    };
    std::map<int, std::vector<Place>, std::greater<>> places;
};
