#pragma once

#include <cstddef>
#include <string>
#include <vector>

// What a machine says while nothing happens: its campaigns and its good wishes take turns, and
// where there is no campaign the wishes follow each other.
class IdleMessages {
public:
    std::vector<std::string> wishes;

    // Any one of the campaigns; "" when there is nothing to say at all.
    std::string next(const std::vector<std::string>& campaigns);

private:
    bool campaignTurn = false;
    std::size_t lastWish = 0;
};

// A campaign's message without the characters that no display has; "" when nothing is left to read.
std::string messageForDisplay(std::string message);
