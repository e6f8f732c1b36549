#pragma once

#include "ui/Layout.h"

#include <algorithm>
#include <limits>
#include <string>

// How long a celebration waits, open but unseen, before it shows.
class Delay {
public:
    // As long as the showing of the play's prizes takes, at most so many seconds.
    static constexpr Delay afterPrizes(float atMost = std::numeric_limits<float>::infinity())
    {
        return {atMost, 0};
    }
    static constexpr Delay of(float seconds) { return {0, seconds}; }
    constexpr Delay plus(float seconds) const { return {mostForPrizes, fixed + seconds}; }

    constexpr float seconds(float prizesDuration) const
    {
        return std::min(prizesDuration, mostForPrizes) + fixed;
    }

private:
    constexpr Delay(float mostForPrizes, float fixed): mostForPrizes(mostForPrizes), fixed(fixed) {}

    float mostForPrizes;
    float fixed;
};

// A title's celebration as its design sheet says it: a plate with its title, "you've won" above
// the amount and "coins" below. Fields that are named stand in the order of this file.
//
//     CELEBRATION(ZDSomeCelebrationNode,
//                 {.sound = "some_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
//                  .titleDown = {110, 46}, .labelUp = {20, 10},
//                  .youveWonAbove = {90, 43}, .coinsBelow = {150, 65}})
//
// Pairs are tablet and phone. The macro, and how a title opens it, are in DeclaredCelebration.h.
struct CelebrationDesign {
    std::string sound{}; // of the title's own set, or a common one
    float duration = 6;
    Delay delay = Delay::afterPrizes();

    // From where the base puts them; negative is the other way.
    Length titleDown{};
    Length labelUp{};
    // From the plate's middle.
    Length youveWonAbove{.tablet = 80, .phone = 35};
    Length coinsBelow{.tablet = 150, .phone = 67};
    // Of the plate alone, when everything has been placed by it.
    Place baseMove{};
    float baseScale = 1;

    // The files are "%s_s_pbase.png", "pawesome", "pyouvewon", "pcoins" and "%s_s_pfont.fnt" with
    // the title's short code. Where all of them have other letters than "p", say so here;
    std::string letters = "p";
    // where one leaves the pattern, write it whole.
    std::string base{};
    std::string title{};
    std::string youveWon{};
    std::string coins{};
    std::string font{};

    std::string character{}; // a picture that jumps in behind the plate
    std::string subtitle{}; // a key: this text stands in place of "you've won" and "coins"
};
