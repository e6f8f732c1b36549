#pragma once

#include "tests/support/players/Round.h"

// Reads the win window while plays start by themselves.
class WinReader {
public:
    // After every frame, which took so long.
    void look(const std::string& shown, float seconds);
    // Each win stood there, whole and for long enough, when the next play wiped it; the last one is
    // wiped by the next bet, if there was one. Fails the running test otherwise.
    void expectWholeWins(const Round& round, const std::string& lastSum) const;

private:
    struct Reading {
        std::string sum;
        float seconds = 0;
    };

    Reading latest;
    std::vector<Reading> wiped;
    int plays = 0;
};
