#pragma once

#include <bitset>
#include <cstddef>
#include <cstdint>
#include <initializer_list>
#include <stdexcept>
#include <utility>

// A set of window cells: cell (column c, row r) is bit c + r x the window's width. A window holds
// at most 80.
using CellSet = std::bitset<80>;

// The column and the row of a cell, both from 0; a row may lie outside the window, also above it.
using Cell = std::pair<std::int8_t, std::int8_t>;

constexpr Cell cellAt(int column, int row)
{
    return {static_cast<std::int8_t>(column), static_cast<std::int8_t>(row)};
}

// A set of symbol ids. Id 0 means no symbol.
using SymbolSet = std::bitset<256>;

template<std::size_t size>
void setBit(std::bitset<size>& bits, std::size_t bit)
{
    if (bit >= size)
        throw std::out_of_range("bitset set argument out of range");
    bits[bit] = true;
}

inline SymbolSet mkSymbolSet(std::initializer_list<std::size_t> symbols)
{
    SymbolSet set;
    for (const std::size_t symbol : symbols)
        setBit(set, symbol);
    return set;
}

template<std::size_t size>
void resetBit(std::bitset<size>& bits, std::size_t bit)
{
    if (bit >= size)
        throw std::out_of_range("bitset reset argument out of range");
    bits[bit] = false;
}
