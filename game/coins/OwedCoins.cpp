/*
 * Keeps just a number in each handle and looks the coins up among the game's notes, so a change or
 * payment through one copy shows in the others.
 */
#include "game/coins/OwedCoins.h"

#include "game/ZumoraGame.h"

OwedCredits& OwedCoins::notes() { return ZumoraGame::getInstance().owedCredits; }

OwedCoins::OwedCoins(std::int64_t coins, const std::string& source, const ValueMap& details)
    : note(notes().add({coins, source, details}))
{
}

bool OwedCoins::isDue() const { return notes().find(note) != nullptr; }

std::int64_t OwedCoins::coins() const { return isDue() ? notes().find(note)->coins : 0; }

void OwedCoins::set(std::int64_t coins) const { notes().change(note, coins); }

std::int64_t OwedCoins::pay(bool notify) const
{
    // Taken out before crediting, so a second call finds nothing and answers 0.
    const auto owed = notes().take(note);
    return owed && ZumoraGame::getInstance().creditOwed(*owed, notify) ? owed->coins : 0;
}

void OwedCoins::forget() const { notes().take(note); }
