#pragma once

#include <cstdint>
#include <map>
#include <string>

// How far the work on a title has come: see `ZumoraGame::developmentState`.

enum class ComponentDevelopmentState : std::uint8_t { No, Yes, NotApplicable };

struct GameDevelopmentState {
    // Always "Audio", "Functionality", "Helps", "Simulations" and "Theoretical".
    std::map<std::string, ComponentDevelopmentState> components;
    double startDate = 0; // 0: not set
    double deadline = 0;
    double resourcesSize = 0; // bytes on this device
};

namespace tracker {

// The local midnight of "260316" or "20260316"; 0 for any other text.
double parseDate(const char* text);

}
