#pragma once

// Whether the machine bets again by itself. It waits for whatever is pending, and for dialogs.
enum class Autoplay {
    Off,
    On,
    Ending // free spins play themselves: a player who has had enough gets them first
};
