/*
 * Turns a machine's definition into the list of scripted first spins. init lets the base class
 * cover the scene, fetches the definition, numbers the symbol names and then translates each
 * script entry with those numbers, so the numbering has to come first.
 */
#include "shell/GameOnboarding.h"

#include "base/Lookup.h"
#include "base/Strings.h"
#include "game/ZumoraGame.h"

#include <stdexcept>

namespace {

std::vector<std::string> listUnder(const char* key, const ValueMap& map)
{
    return valueOr(map, key, std::vector<std::string>());
}

}

bool GameOnboarding::init(stage::Node* scene, int game)
{
    if (!Onboarding::init(scene))
        return false;
    this->game = game;
    ValueMap definition;
    try {
        definition = ZumoraGame::getInstance().mathInfoForGame(game);
    } catch (const std::out_of_range&) {
        return false; // a definition that no machine can be built from
    }
    std::map<std::string, std::uint8_t> symbols; // numbered from 1; 0 for unknown ones
    // A name's number is its place in the list, so the order of SymbolNames matters. The numbers
    // are bytes, which leaves room for 255 names.
    for (std::uint8_t number = 0; const std::string& name : listUnder("SymbolNames", definition))
        symbols[name] = ++number;

    ValueList script;
    map_get(definition, "OnboardingSpins", script);
    for (const Value& entry : script) {
        Spin spin;
        map_get(entry.asMap(), "Outcome", spin.outcome);
        // With A as number 1 and C as number 3, "A>C" stores mutation[1] = 3. Text that doesn't
        // split into exactly two names is skipped.
        for (const std::string& pair : listUnder("Mutation", entry.asMap()))
            if (const auto names = tokenize(pair, ">"); names.size() == 2)
                spin.mutation[symbols[names[0]]] = symbols[names[1]];
        spins.push_back(std::move(spin));
    }
    return true;
}
