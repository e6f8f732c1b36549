#pragma once

#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"

#include <algorithm>
#include <string>

// Small machines for tests. Symbols are the letters of a text: A is symbol 1, B symbol 2; a dot is
// no symbol.

inline std::uint8_t letter(char c) { return c == '.' ? 0 : static_cast<std::uint8_t>(c - 'A' + 1); }

inline void fill(Reel& reel, const std::string& letters)
{
    reel.removeAllSymbols();
    for (const char c : letters)
        reel.add(letter(c), 1);
}

inline std::string lettersOf(const std::vector<std::uint8_t>& symbols)
{
    std::string letters;
    for (const std::uint8_t symbol : symbols)
        letters += symbol == 0 ? '.' : static_cast<char>('A' + symbol - 1);
    return letters;
}

inline std::string lettersOf(const Reel& reel)
{
    std::vector<std::uint8_t> symbols;
    for (int i = 0; i < reel.length(); i++)
        symbols.push_back(reel.symbolAt(i));
    return lettersOf(symbols);
}

// What a column of the window shows, from the top.
inline std::string column(const Slot& slot, int index)
{
    std::vector<std::uint8_t> symbols;
    for (int row = 0; row < slot.window().height(); row++)
        symbols.push_back(slot.window().symbolAt(index, row));
    return lettersOf(symbols);
}

inline SymbolSet setOf(const std::string& letters)
{
    SymbolSet set;
    for (const char c : letters)
        set[letter(c)] = true;
    return set;
}

// Lets a slot play at a game of its own, so that tests don't share credits, bets and draws.
struct OwnGame {
    explicit OwnGame(Slot& slot, std::int64_t credits = 0)
    {
        slot.setGame(game);
        game.addCredits(credits);
    }
    Game game;
};
