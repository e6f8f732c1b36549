// What machines and new features keep in the player's record.

#include "game/ZumoraGame.h"
#include "game/record/State.h"

#include <algorithm>

namespace {

constexpr const char* onboardingKey = "onboarding"; // among the machines' short codes

// Feature 0 gives 1 and feature 5 gives 32. The remainder keeps the shift below the width of the
// number, so feature 33 shares its bit with feature 1.
std::uint32_t featureBit(int feature) { return 1u << (static_cast<std::uint32_t>(feature) % 32); }

}

Value ZumoraGame::getGameState(int id)
{
    Value state;
    map_get(State::getInstance().gamesState, shortNameForGame(id), state);
    return state;
}

// The state goes to the device at once, but to the backend only when `State::writeState` finds a
// save due.
void ZumoraGame::setGameState(const Value& state, int id)
{
    State::getInstance().setGameState(shortNameForGame(id), state);
    State::getInstance().writeState();
}

bool ZumoraGame::hasTag(const std::string& tag) const
{
    return std::ranges::any_of(State::getInstance().tags,
                               [&tag](const Value& held) { return held.asString() == tag; });
}

// All features share one number in `gamesState`, a bit for each; without an entry it starts from
// 0.
int ZumoraGame::getOnboardingFeature() const
{
    int features = 0;
    map_get(State::getInstance().gamesState, onboardingKey, features);
    return features;
}

void ZumoraGame::setOnboardingFeature(int features)
{
    State::getInstance().setGameState(onboardingKey, features);
    State::getInstance().writeState();
}

bool ZumoraGame::isFeatureOnboarded(int feature) const
{
    return (static_cast<std::uint32_t>(getOnboardingFeature()) & featureBit(feature)) != 0;
}

// Adds one bit and leaves the others: with 5 stored, feature 1 makes it 7. Setting a feature twice
// changes nothing.
void ZumoraGame::setFeatureOnboarded(int feature)
{
    const auto features = static_cast<std::uint32_t>(getOnboardingFeature());
    setOnboardingFeature(static_cast<int>(features | featureBit(feature)));
}
