#pragma once

#include <string>

// As long as this lives, a title that is written but not in the catalogue stands in the place of
// the catalogue's last one. Any other code changes nothing. GuestTitle.cpp lists these titles.
class GuestTitle {
public:
    explicit GuestTitle(const std::string& code);
    ~GuestTitle();

    // Makes the game, which must not be there yet, one that answers for guests.
    static void installHost();
};
