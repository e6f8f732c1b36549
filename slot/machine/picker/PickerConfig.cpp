/*
 * Turns a bonus definition into the prizes and kinds of action for a picker's items, and checks
 * that there are enough of them and that picking can come to an end.
 */
#include "slot/machine/picker/PickerConfig.h"

#include "slot/machine/definition/Definition.h"

#include <algorithm>

PickerConfig PickerConfig::read(const Definition& bonus, std::size_t items)
{
    using enum ZDPickerItemKind;
    static const std::map<std::string, ZDPickerItemKind> codes{
        {"CC", Continue}, {"EB", End}, {"WA", WinAll}, {"UP", LevelUp}, {"JJ", Jackpot}};

    PickerConfig config{bonus.wholes("prizes"), {}};
    bonus.require(config.prizes.size() >= items, "prizes", "needs one for each item");
    for (const std::string& code : bonus.list("actions", items)) {
        const auto known = codes.find(code);
        bonus.require(known != codes.end() || !config.actions.empty(), "actions",
                      "starts with an unknown one");
        // With "CC", an unknown code and "EB" the list becomes Continue, Continue, End.
        config.actions.push_back(known != codes.end() ? known->second : config.actions.back());
    }
    // A level up closes the items for another round, so a set of nothing but Continue and LevelUp
    // could go on for ever: eight and one make 9 of 9 and are refused.
    const auto levels = std::ranges::count(config.actions, LevelUp);
    const auto goingOn = levels + std::ranges::count(config.actions, Continue);
    bonus.require(levels == 0 || goingOn < std::ssize(config.actions), "actions", "never end");
    return config;
}
