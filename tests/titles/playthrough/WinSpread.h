#pragma once

#include <string>
#include <vector>

// How the wins of many rounds spread, and the bands in which a machine is good to play.
class WinSpread {
public:
    // A feature is whatever brings free plays, or coins beside the slot's prizes.
    void add(double bets, bool isFeature);

    // All its figures in one line.
    std::string figures() const;
    // What lies outside of its band, and not by the luck of these rounds.
    std::vector<std::string> faults() const;

private:
    double rounds() const { return static_cast<double>(wins.size()); }
    double countFrom(double bets) const;
    double bestOf5000(int lucky) const;

    std::vector<double> wins;
    double features = 0;
    double featureBets = 0;
};
