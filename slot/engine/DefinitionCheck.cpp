#include "slot/engine/DefinitionCheck.h"

#include "base/Strings.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"

#include <algorithm>

namespace {

const std::set<std::string> prizeKeys{
    "symbols",
    "prizes",
    "action",
    "averages",
    "bonusIndex",
    "distribution",
    "bothways",
    "scattered",
    "set",
    "Stretched",
    "maxMatchingsPerReel",
    "maxMultiplierPerReel",
    "windowMasks",
};
const std::set<std::string> actions{"PayCreditsTimesBet", "PayCreditsTimesTotalBet", "AddFreeSpins",
                                    "GoToBonus"};
const std::set<std::string> distributions{
    "", "First", "Last", "Scatter", "ScatterInLine", "FstScatter", "LstScatter", "FirstColumn"};

std::string inQuotes(const std::string& text) { return "\"" + text + "\""; }

class Checker {
public:
    explicit Checker(const ValueMap& definition): definition(definition) {}

    std::vector<std::string> mistakes;

    void checkTexts()
    {
        readSymbolNames();
        if (const ValueMap* window = mapUnder(definition, "window", "The definition", false)) {
            for (const char* key : {"width", "height"})
                if (!window->count(key))
                    say("\"window\" lacks its " + inQuotes(key) + ".");
            map_get(*window, "width", width);
        }
        if (const ValueMap* reels = mapUnder(definition, "reels", "The definition"))
            checkReels(*reels);
        if (const ValueList* payTable = listUnder(definition, "paytable", "The definition"))
            for (const Value& group : *payTable)
                checkGroup(group.asMap());
        for (const char* variant : {"multiway", "cascading"})
            if (const ValueMap* map = mapUnder(definition, variant, "The definition", false))
                if (!map->count("bet"))
                    say(inQuotes(variant) + " lacks its \"bet\".");
        if (!definition.count("paylines") && !definition.count("lines")
            && !definition.count("multiway"))
            say("The definition has neither \"paylines\" nor \"lines\".");
    }

    // What only shows once the machine stands.
    void checkMachine(const SlotReader& reader)
    {
        const auto& sets = reader.slot->payTable()->prizeSets();
        SymbolSet onReels;
        for (const Reel& reel : reader.slot->reels())
            for (const auto& [symbol, count] : reel.instanceCount())
                onReels[symbol] = true;
        for (const MutateSymbolsRule& rule : reader.mutationRules)
            for (const auto& option : rule.targetSymbols())
                for (const std::uint8_t target : option)
                    onReels[target] = true;
        for (const PrizeSet& set : sets) {
            for (const auto& pattern : set.patterns) {
                if (pattern->actions().empty())
                    say("Prize " + inQuotes(pattern->name()) + " pays nothing.");
                else if ((pattern->symbolSet() & onReels).none())
                    say("Prize " + inQuotes(pattern->name())
                        + " can't be won: no reel has any of its symbols.");
            }
        }
        checkLines(*reader.slot);
        if (reader.slot->multiway())
            checkSets(sets[0]);
    }

    void say(const std::string& sentence)
    {
        if (std::find(mistakes.begin(), mistakes.end(), sentence) == mistakes.end())
            mistakes.push_back(sentence);
    }

private:
    const ValueMap* mapUnder(const ValueMap& map, const std::string& key, const std::string& owner,
                             bool needed = true)
    {
        return isThere(map, key, owner, needed, Value::Kind::Map, "a dictionary")
            ? &map.at(key).asMap()
            : nullptr;
    }

    const ValueList* listUnder(const ValueMap& map, const std::string& key,
                               const std::string& owner)
    {
        return isThere(map, key, owner, true, Value::Kind::List, "an array") ? &map.at(key).asList()
                                                                             : nullptr;
    }

    bool isThere(const ValueMap& map, const std::string& key, const std::string& owner, bool needed,
                 Value::Kind kind, const char* kindName)
    {
        const auto found = map.find(key);
        if (found == map.end() && needed)
            say(owner + " lacks " + inQuotes(key) + ".");
        else if (found != map.end() && found->second.kind() != kind)
            say(inQuotes(key) + " must be " + kindName + ".");
        return found != map.end() && found->second.kind() == kind;
    }

    void readSymbolNames()
    {
        std::vector<std::string> names;
        named = map_get(definition, "SymbolNames", names);
        for (const std::string& name : names) {
            if (name.empty() || name.front() == ' ' || name.back() == ' ')
                say("\"SymbolNames\" has a blank too many, at " + inQuotes(name) + ".");
            if (!symbols.insert(name).second)
                say("\"SymbolNames\" lists " + inQuotes(name) + " twice.");
        }
    }

    void checkSymbol(const std::string& name, const std::string& owner)
    {
        if (named && !symbols.count(name))
            say(owner + " names the symbol " + inQuotes(name) + ", which \"SymbolNames\" lacks.");
    }

    void checkReels(const ValueMap& reels)
    {
        const bool listed = reels.count("ManualReelSortAlgorithm") > 0;
        for (int number = 1; number <= std::min(width, 80); number++) {
            const std::string owner = "Reel " + std::to_string(number);
            const auto strip = reels.find(std::to_string(number));
            if (strip == reels.end()) {
                say(owner + " is missing.");
                continue;
            }
            for (const std::string& piece : tokenize(strip->second.asString(), ",")) {
                const auto parts = tokenize(piece, listed ? "#" : ":");
                if (listed || parts.size() > 1)
                    checkSymbol(parts[0], owner);
                else if (named)
                    say(owner + " says " + inQuotes(piece) + " where a symbol, a colon and a count "
                        + "belong.");
            }
        }
    }

    void checkGroup(const ValueMap& group)
    {
        for (const auto& [name, value] : group) {
            if (value.kind() != Value::Kind::Map) {
                say("Prize " + inQuotes(name) + " must be a dictionary.");
                continue;
            }
            if (name == "matchings" || name == "multipliers")
                checkTimes(name, value.asMap());
            else
                checkPrize("Prize " + inQuotes(name), value.asMap());
        }
    }

    void checkTimes(const std::string& name, const ValueMap& map)
    {
        const ValueList* names = listUnder(map, "symbols", inQuotes(name));
        const ValueList* times = listUnder(map, "times", inQuotes(name));
        if (!names || !times)
            return;
        for (const Value& symbol : *names)
            checkSymbol(symbol.asString(), inQuotes(name));
        if (names->size() != times->size())
            say(inQuotes(name) + " has not as many \"times\" as \"symbols\".");
    }

    void checkPrize(const std::string& prize, const ValueMap& map)
    {
        for (const auto& [key, value] : map)
            if (!prizeKeys.count(key))
                say(prize + " has the key " + inQuotes(key) + ", which means nothing.");
        if (const ValueList* names = listUnder(map, "symbols", prize))
            for (const Value& symbol : *names)
                checkSymbol(symbol.asString(), prize);
        listUnder(map, "prizes", prize);
        checkChoice(prize, map, "action", actions);
        checkChoice(prize, map, "distribution", distributions);
    }

    void checkChoice(const std::string& prize, const ValueMap& map, const std::string& key,
                     const std::set<std::string>& choices)
    {
        std::string chosen;
        if (map_get(map, key, chosen) && !choices.count(chosen))
            say(prize + " has an unknown " + inQuotes(key) + ": " + inQuotes(chosen) + ".");
    }

    void checkLines(const Slot& slot)
    {
        for (const auto& line : slot.payTable()->prizeSets()[0].lines) {
            const std::string name = "Pay line " + std::to_string(line->index() + 1);
            if (line->coords().empty())
                say(name + " has no cells, but costs its bet.");
            else if (line->mask().count() > line->coords().size())
                say(name + " has cells outside the window.");
            else if ((line->mask() & ~slot.window().mask()).any() && !slot.multiway())
                say(name + " runs through cells that the window's mask hides.");
        }
    }

    void checkSets(const PrizeSet& ordinary)
    {
        std::string competing;
        int count = 0;
        for (const auto& pattern : ordinary.patterns) {
            if (pattern->excluisveKind() != 0)
                continue;
            competing += (count++ ? ", " : "") + inQuotes(pattern->name());
        }
        if (count > 1)
            say("Only the best of the prizes " + competing
                + " pays: on an all-ways machine every prize needs a \"set\" of its own.");
    }

    const ValueMap& definition;
    int width = 5;
    bool named = false;
    std::set<std::string> symbols;
};

}

std::vector<std::string> definitionMistakes(const ValueMap& definition,
                                            const SlotReader::PayLineMasks& masks)
{
    if (definition.empty())
        return {"There is no definition."};
    Checker checker(definition);
    checker.checkTexts();
    try {
        checker.checkMachine(SlotReader(definition, masks));
    } catch (const std::exception& refusal) {
        if (checker.mistakes.empty())
            checker.say(std::string("It can't be played: ") + refusal.what() + ".");
    }
    return std::move(checker.mistakes);
}
