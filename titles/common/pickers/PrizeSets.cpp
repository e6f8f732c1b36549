/*
 * Parses in two levels: the sets with their weights, then the items within each set. A set with no
 * brackets or the wrong number of items is reported under the key.
 */
#include "titles/common/pickers/PrizeSets.h"

#include "base/Strings.h"
#include "slot/machine/definition/Definition.h"

PrizeSets<std::string> readPrizeSets(const Definition& definition, const std::string& key,
                                     int itemsInSet)
{
    std::vector<std::string> sets = tokenize(definition.text(key), ";");
    // Empty pieces, such as one after a final semicolon, aren't sets.
    std::erase(sets, "");
    return definition.weighted(key, sets).map([&](const std::string& set) {
        definition.require(set.starts_with('(') && set.ends_with(')'), key,
                           "needs brackets about \"" + set + "\"");
        // "(a:1,b:3)" is cut to "a:1,b:3" before it is split.
        auto items = definition.weighted(key, tokenize(set.substr(1, set.size() - 2), ","));
        definition.require(itemsInSet == 0 || items.size() == itemsInSet, key,
                           "needs " + std::to_string(itemsInSet) + " items in \"" + set + "\"");
        return items;
    });
}
