/*
 * Picks an idle machine's next text, campaigns and wishes by turns, and reduces campaign texts to
 * characters the display has.
 */
#include "slot/scenes/machine/IdleMessages.h"

#include <cstdlib>
#include <string_view>

std::string IdleMessages::next(const std::vector<std::string>& campaigns)
{
    campaignTurn = !campaignTurn;
    if (campaignTurn && !campaigns.empty())
        return campaigns[static_cast<std::size_t>(std::rand()) % campaigns.size()];
    if (wishes.empty())
        return {};
    // Steps before it reads, so of two wishes the second comes first, then the first.
    lastWish = (lastWish + 1) % wishes.size();
    return wishes[lastWish];
}

std::string messageForDisplay(std::string message)
{
    constexpr std::string_view blanks = "\t\n\v\f\r";
    constexpr std::string_view shown
        = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_ %!'";
    // Must come before the erasing, which would otherwise join words: a tab between two words
    // becomes a space.
    for (char& character : message)
        if (blanks.find(character) != blanks.npos)
            character = ' ';
    std::erase_if(message, [=](char character) { return shown.find(character) == shown.npos; });
    return message.find_first_not_of(' ') == message.npos ? std::string() : message;
}
