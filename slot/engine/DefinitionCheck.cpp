/*
 * Looks through a slot machine's definition and returns its mistakes as sentences for whoever
 * writes such definitions. For each machine the written values are checked first, then the machine
 * is built from them and examined for what shows only there, such as prizes that can't be won. The
 * first pass leaves behind the width, the symbol names and the reel lengths that later checks
 * compare with. Bonus games that are machines themselves go through the same two passes, and their
 * sentences carry the key they stand under.
 */
#include "slot/engine/DefinitionCheck.h"

#include "base/Strings.h"
#include "slot/engine/CascadingSlot.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace {

// checkPrize reports a key that isn't listed here, so a new key of a prize has to be added.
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

bool isNumber(std::string_view text)
{
    // For text of blanks alone the search finds nothing, and the smaller of the two values removes
    // the whole text instead of running past its end.
    text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
    text = text.substr(0, text.find_last_not_of(' ') + 1);
    double number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be used up: " 12 " passes, "12x" doesn't. Text like "inf" can be parsed,
    // so finiteness is tested as well.
    return error == std::errc() && end == text.data() + text.size() && std::isfinite(number);
}

// Gathers the mistakes of one machine. checkTexts() must run before checkMachine(), which uses the
// width and the lengths it has read. The definition is held by reference and has to outlive the
// checker.
class Checker {
public:
    // `hasBonus`: whether it is settled what a bonus prize leads to.
    Checker(const ValueMap& definition, bool hasBonus): definition(definition), hasBonus(hasBonus)
    {
    }

    std::vector<std::string> mistakes;

    void checkTexts()
    {
        // First of all, because the symbol checks below look names up in the set that this fills.
        readSymbolNames();
        for (const auto& [key, value] : definition)
            checkCalculations(key, value);
        checkSymbolsUnder(definition, "StretchedWild");
        if (const ValueMap* cascading = mapUnder(definition, "cascading", "The definition", false))
            checkSymbolsUnder(*cascading, "StickySymbols");
        // A window may be missing altogether, and the width then stays 5; one that is there must
        // give both measures.
        if (const ValueMap* window = mapUnder(definition, "window", "The definition", false)) {
            for (const char* key : {"width", "height"})
                if (!window->count(key))
                    say("\"window\" lacks its " + inQuotes(key) + ".");
            map_get(*window, "width", width);
        }
        // Comes after the window, whose width says how many reels to look for.
        if (const ValueMap* reels = mapUnder(definition, "reels", "The definition"))
            checkReels(*reels);
        if (const ValueList* payTable = listUnder(definition, "paytable", "The definition"))
            for (const Value& group : *payTable)
                checkGroup(group.asMap());
        // An all-ways machine has its one bet, whether it cascades or not.
        const char* const variant = definition.count("multiway") ? "multiway" : "cascading";
        const ValueMap* betting = mapUnder(definition, variant, "The definition", false);
        if (betting && !betting->count("bet"))
            say(inQuotes(variant) + " lacks its \"bet\".");
        // An all-ways machine has no need of lines, so it is let off.
        if (!definition.count("paylines") && !definition.count("lines")
            && !definition.count("multiway"))
            say("The definition has neither \"paylines\" nor \"lines\".");
    }

    // What only shows once the machine stands.
    void checkMachine(const SlotReader& reader)
    {
        const auto& sets = reader.slot->payTable()->prizeSets();
        // The symbols that can come into view: those on the strips, and below also those that a
        // mutation rule can turn a symbol into. A prize whose symbols are all outside this set
        // can't be won.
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
                checkBonus(*pattern);
            }
        }
        checkLines(reader);
        if (!reader.hasStretchedWild())
            checkReelLengths(*reader.slot);
        // Also guards the cast in checkStickySymbols(), which takes the slot for a CascadingSlot.
        if (reader.slot->cascading())
            checkStickySymbols(reader);
        if (reader.slot->multiway())
            checkSets(sets[0]);
    }

    void say(const std::string& sentence)
    {
        // The same mistake is told once, in the order of finding: an unknown symbol that stands
        // five times on a reel gives one sentence.
        if (std::find(mistakes.begin(), mistakes.end(), sentence) == mistakes.end())
            mistakes.push_back(sentence);
    }

private:
    // The map under the key, or null when it is missing or of another kind, which has then been
    // reported as far as needed. The pointer leads into the given map.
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
        // When the key isn't needed its absence passes silently, but a value of the wrong kind is
        // reported either way. The result is true just for a value of the right kind, so callers
        // can go on to read it.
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
        // Without a list of names the symbols go by their numbers, and the loop below puts those
        // in as names.
        named = map_get(definition, "SymbolNames", names);
        for (const std::string& name : names) {
            // Emptiness is tested first, since an empty text has no front or back to look at.
            if (name.empty() || name.front() == ' ' || name.back() == ' ')
                say("\"SymbolNames\" has a blank too many, at " + inQuotes(name) + ".");
            if (!symbols.insert(name).second)
                say("\"SymbolNames\" lists " + inQuotes(name) + " twice.");
        }
        for (int id = 1; !named && id <= 256; id++)
            symbols.insert(std::to_string(id));
    }

    // Goes down through lists and dictionaries. Elements of a list are reported under the list's
    // key, values in a dictionary under their own. It asks every value for both its list and its
    // map, and so needs those to be empty for other kinds.
    void checkCalculations(const std::string& key, const Value& value)
    {
        if (value.kind() == Value::Kind::Double && std::isnan(value.asDouble()))
            say(inQuotes(key) + " has a NUM that can't be worked out.");
        for (const Value& element : value.asList())
            checkCalculations(key, element);
        for (const auto& [innerKey, element] : value.asMap())
            checkCalculations(innerKey, element);
    }

    void checkNumber(const Value& value, const std::string& owner)
    {
        // Values that aren't text pass unseen; this is for numbers written as text.
        if (value.kind() == Value::Kind::String && !isNumber(value.asString()))
            say(owner + " says " + inQuotes(value.asString()) + " where a number belongs.");
    }

    void checkSymbol(const std::string& name, const std::string& owner)
    {
        if (!symbols.count(name))
            say(owner + " names the symbol " + inQuotes(name) + ", which \"SymbolNames\" lacks.");
    }

    void checkSymbolsUnder(const ValueMap& map, const std::string& key)
    {
        const auto found = map.find(key);
        // Nothing to check isn't a mistake here: a missing key, another kind of value and an empty
        // text are passed over.
        if (found == map.end() || found->second.kind() != Value::Kind::String
            || found->second.asString().empty())
            return;
        for (const std::string& name : tokenize(found->second.asString(), ","))
            checkSymbol(name, inQuotes(key));
    }

    void checkReels(const ValueMap& reels)
    {
        // Decides how the strips are written: a listed reel names its symbols in order, any other
        // gives symbols with their counts.
        const bool listed = reels.count("ManualReelSortAlgorithm") > 0;
        // Reels are keyed from "1". The bound of 80 is the most cells a window can hold, and keeps
        // an absurd width from giving a flood of sentences.
        for (int number = 1; number <= std::min(width, 80); number++) {
            const std::string owner = "Reel " + std::to_string(number);
            const auto strip = reels.find(std::to_string(number));
            if (strip == reels.end())
                say(owner + " is missing.");
            else if (listed)
                checkListedReel(strip->second.asString(), owner);
            else
                writtenLengths.push_back(checkCountedReel(strip->second.asString(), owner));
        }
        for (const char* generator : {"StackedNoRepeatRandomReelSortAlgorithm",
                                      "StickyStackedNoRepeatRandomReelSortAlgorithm",
                                      "IntersperseNoRepeatRandomReelSortAlgorithm"})
            checkSymbolsUnder(reels, generator);
        // The owner can stay empty, because it appears only in the sentence about a missing key,
        // and this one isn't needed.
        if (isThere(reels, "MutableSymbols", "", false, Value::Kind::List, "an array"))
            for (const Value& rule : reels.at("MutableSymbols").asList())
                checkMutation(rule.asMap());
    }

    void checkListedReel(const std::string& text, const std::string& owner)
    {
        for (const std::string& piece : tokenize(text, ",")) {
            // A piece is a symbol, or a symbol and a number as in "A#3".
            const auto parts = tokenize(piece, "#");
            checkSymbol(parts[0], owner);
            if (parts.size() > 1)
                checkNumber(parts[1], owner);
        }
    }

    // The sum of the counts.
    std::int64_t checkCountedReel(const std::string& text, const std::string& owner)
    {
        std::int64_t length = 0;
        for (const std::string& piece : tokenize(text, ",")) {
            const auto parts = tokenize(piece, ":");
            if (parts.size() > 1)
                checkSymbol(parts[0], owner);
            // "A:5,B:3" comes to 8. Without symbol names a bare count is accepted too, so "5,3"
            // also comes to 8. With names a bare piece is reported and adds nothing to the sum.
            if (parts.size() > 1 || !named) {
                checkNumber(parts.back(), owner);
                length += utils::atoi(parts.back());
            } else {
                say(owner + " says " + inQuotes(piece) + " where a symbol, a colon and a count "
                    + "belong.");
            }
        }
        return length;
    }

    void checkMutation(const ValueMap& rule)
    {
        const std::string owner = "A rule of \"MutableSymbols\"";
        const auto checkNames = [&](const std::string& text) {
            // Several symbols stand in brackets: "(A|B)" is cut to "A|B" and gives A and B. The
            // test of the size comes first, as an empty text has no front.
            const bool several = text.size() >= 2 && text.front() == '(';
            for (const std::string& name :
                 several ? tokenize(text.substr(1, text.size() - 2), "|") : std::vector{text})
                checkSymbol(name, owner);
        };
        // Ends the check at the first missing key, because at() below would throw for it.
        for (const char* key : {"Symbol", "Weights"}) {
            if (!rule.count(key))
                return say(owner + " lacks " + inQuotes(key) + ".");
        }
        checkNames(rule.at("Symbol").asString());
        for (const std::string& option : tokenize(rule.at("Weights").asString(), ",")) {
            const auto parts = tokenize(option, ":");
            // In "A:3,B:1" the names before the colons are checked as symbols and the numbers as
            // weights. An option without a colon has just its weight checked.
            if (parts.size() > 1)
                checkNames(parts[0]);
            checkNumber(parts.back(), owner);
        }
    }

    void checkGroup(const ValueMap& group)
    {
        for (const auto& [name, value] : group) {
            if (value.kind() != Value::Kind::Map) {
                say("Prize " + inQuotes(name) + " must be a dictionary.");
                continue;
            }
            // These two names are reserved for tables of symbols and times; any other entry of a
            // group is taken for a prize.
            if (name == "matchings" || name == "multipliers")
                checkTimes(name, value.asMap());
            else
                checkPrize("Prize " + inQuotes(name), value.asMap());
        }
    }

    void checkTimes(const std::string& name, const ValueMap& map)
    {
        // Both lists are fetched before either is tested, so that a table lacking both gets both
        // sentences.
        const ValueList* names = listUnder(map, "symbols", inQuotes(name));
        const ValueList* times = listUnder(map, "times", inQuotes(name));
        if (!names || !times)
            return;
        for (const Value& symbol : *names)
            checkSymbol(symbol.asString(), inQuotes(name));
        for (const Value& number : *times)
            checkNumber(number, inQuotes(name));
        // The two lists belong together entry by entry, so three symbols need three times.
        if (names->size() != times->size())
            say(inQuotes(name) + " has not as many \"times\" as \"symbols\".");
    }

    void checkPrize(const std::string& prize, const ValueMap& map)
    {
        // An unknown key is reported rather than skipped, so that a misspelt one shows up.
        for (const auto& [key, value] : map)
            if (!prizeKeys.count(key))
                say(prize + " has the key " + inQuotes(key) + ", which means nothing.");
        if (const ValueList* names = listUnder(map, "symbols", prize))
            for (const Value& symbol : *names)
                checkSymbol(symbol.asString(), prize);
        if (const ValueList* amounts = listUnder(map, "prizes", prize))
            for (const Value& amount : *amounts)
                checkNumber(amount, prize);
        checkChoice(prize, map, "action", actions);
        checkChoice(prize, map, "distribution", distributions);
    }

    void checkChoice(const std::string& prize, const ValueMap& map, const std::string& key,
                     const std::set<std::string>& choices)
    {
        std::string chosen;
        // A missing choice is fine. The lookup has to stand after map_get, which fills in the text
        // that it tests.
        if (map_get(map, key, chosen) && !choices.count(chosen))
            say(prize + " has an unknown " + inQuotes(key) + ": " + inQuotes(chosen) + ".");
    }

    void checkBonus(const PrizePattern& pattern)
    {
        // Looks at the first action alone, and tests for an empty set before it reads that one.
        if (hasBonus || pattern.actions().empty()
            || pattern.actions().begin()->second->kind() != PrizeAction::Bonus)
            return;
        say("Prize " + inQuotes(pattern.name()) + " leads to a bonus game, but there is no "
            + "\"bonus\"; an empty one says that the title needs none.");
    }

    // A generator that can't keep repeats apart puts in more of the rare symbols.
    void checkReelLengths(const Slot& slot)
    {
        // Listed reels leave writtenLengths empty, so nothing is compared for them. A strip
        // written as "A:5,B:3" has 8 symbols; if the finished reel has 10 places, it is reported.
        for (std::size_t reel = 0; reel < writtenLengths.size(); reel++) {
            const int length = slot.reels()[reel].length();
            if (length > writtenLengths[reel])
                say("Reel " + std::to_string(reel + 1) + " gets " + std::to_string(length)
                    + " places for its " + std::to_string(writtenLengths[reel])
                    + " symbols, to keep repeats apart: stack the frequent ones, or list the "
                      "reel.");
        }
    }

    // Tries each in every column where it can stand, with nothing else in the window.
    void checkStickySymbols(const SlotReader& reader)
    {
        const auto& sticky = static_cast<const CascadingSlot&>(*reader.slot).stickySymbols();
        for (const auto& [name, symbol] : reader.symbolNames) {
            if (!sticky.count(symbol))
                continue;
            // A fresh copy for each symbol: the reels get overwritten below, and the next symbol
            // must still find out which reels hold it.
            const auto slot = reader.slot->clone();
            for (Reel& reel : slot->reels()) {
                // Reels with the symbol show it in all their places, the others show 0, which
                // means no symbol.
                const std::uint8_t filling = reel.instancesOf(symbol) > 0 ? symbol : 0;
                for (int place = 0; place < reel.length(); place++)
                    reel.setSymbolAt(place, filling);
            }
            slot->matchPrizes();
            // A sticky symbol returns to its cells after every cascade, so a win made of it alone
            // would repeat at each step and the chain would not end.
            if (slot->matchingCells().any())
                say("The sticky symbol " + inQuotes(name)
                    + " can win by itself, and then wins for ever.");
        }
    }

    void checkLines(const SlotReader& reader)
    {
        const Slot& slot = *reader.slot;
        // With "lines" instead of "paylines", the lines come from the given tables by the size of
        // the window; there must be some for this size.
        if (!slot.multiway() && !definition.count("paylines")
            && reader.payLineMasks.at({width, slot.window().height()}).empty())
            return say("No table has the definition's \"lines\": list them under \"paylines\".");
        for (const auto& line : slot.payTable()->prizeSets()[0].lines) {
            // Lines count from 0 inside and from 1 in the sentences.
            const std::string name = "Pay line " + std::to_string(line->index() + 1);
            // The first fault found stands for the line. In a window 5 wide, column 2 of row 1 is
            // bit 7; a line that has this bit is reported when the window's mask lacks it, except
            // on an all-ways machine.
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
            // Prizes of kind 0 have no set of their own and compete with each other. One such
            // prize has no rival, so it takes two for a sentence.
            if (pattern->excluisveKind() != 0)
                continue;
            competing += (count++ ? ", " : "") + inQuotes(pattern->name());
        }
        if (count > 1)
            say("Only the best of the prizes " + competing
                + " pays: on an all-ways machine every prize needs a \"set\" of its own.");
    }

    const ValueMap& definition;
    const bool hasBonus;
    // Holds when the definition has no window.
    int width = 5;
    // Of the reels that a generator lays out.
    std::vector<std::int64_t> writtenLengths;
    bool named = false;
    std::set<std::string> symbols;
};

std::vector<std::string> machineMistakes(const ValueMap& definition,
                                         const SlotReader::PayLineMasks& masks, bool hasBonus)
{
    // Stops here, as an empty definition would otherwise yield a sentence for everything it lacks.
    if (definition.empty())
        return {"There is no definition."};
    Checker checker(definition, hasBonus);
    checker.checkTexts();
    // Building the machine can throw over a definition with mistakes. The refusal is passed on
    // only if nothing has been found so far, since the sentences already gathered are more exact.
    try {
        checker.checkMachine(SlotReader(definition, masks));
    } catch (const std::exception& refusal) {
        if (checker.mistakes.empty())
            checker.say(std::string("It can't be played: ") + refusal.what() + ".");
    }
    // Moved by hand, because a member isn't moved out on return as a local variable would be.
    return std::move(checker.mistakes);
}

}

std::vector<std::string> definitionMistakes(const ValueMap& definition,
                                            const SlotReader::PayLineMasks& masks)
{
    // The key's presence is enough, even with an empty value, to let bonus prizes pass.
    auto mistakes = machineMistakes(definition, masks,
                                    definition.count("bonus") || definition.count("bonus1"));
    // A sentence reads like "bonus1: Reel 2 is missing." Inner machines are checked with the bonus
    // taken as settled, and their own bonus games aren't followed further.
    for (const std::string& key : bonusMachineKeys(definition))
        for (const std::string& mistake : machineMistakes(definition.at(key).asMap(), masks, true))
            mistakes.push_back(key + ": " + mistake);
    return mistakes;
}

std::vector<std::string> bonusMachineKeys(const ValueMap& definition)
{
    // A wheel or a picker has its prizes under the same keys.
    const auto isMachine = [&](const std::string& key) {
        const auto found = definition.find(key);
        return found != definition.end()
            && (found->second.asMap().count("reels") || found->second.asMap().count("window"));
    };
    std::vector<std::string> keys;
    // Numbers run from 1 without gaps: the first one that is missing or no machine ends the
    // search, so "bonus4" isn't reached after "bonus2" alone.
    for (int index = 1; isMachine("bonus" + std::to_string(index)); index++)
        keys.push_back("bonus" + std::to_string(index));
    // The key without a number counts only when the numbered search found nothing.
    if (keys.empty() && isMachine("bonus"))
        keys.push_back("bonus");
    return keys;
}
