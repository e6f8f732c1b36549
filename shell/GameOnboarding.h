#pragma once

#include "shell/Onboarding.h"

#include <cstdint>
#include <map>
#include <vector>

// First steps in a machine, whose definition tells how the first spins end.
class GameOnboarding: public Onboarding {
public:
    bool init(stage::Node* scene, int game);

protected:
    struct Spin {
        std::vector<int> outcome;
        std::map<std::uint8_t, std::uint8_t> mutation; // symbols that turn into others
    };
    int game = 0;
    std::vector<Spin> spins;
};
