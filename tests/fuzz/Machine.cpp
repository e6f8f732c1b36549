/*
 * Turns fuzzer bytes into a damaged definition and plays the machine it describes. The first byte
 * removes whole keys, and the rest drive edits of the value tree until they run out. Then the
 * defines are replaced, the reader builds the machine, and the credits are checked after each
 * play. A broken rule aborts, while std::out_of_range counts as a refusal, which
 * definitionMistakes must be able to explain once the defines are replaced.
 */
#include "slot/engine/DefinitionCheck.h"
#include "slot/engine/DefinitionMacros.h"
#include "slot/engine/Game.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>

// Damages the definition of a machine that uses everything a definition can say, builds the machine
// and plays it. Whatever the damage, a machine either is refused, and its author told why, or takes
// its bets and pays its wins to the credit.

namespace {

class Bytes {
public:
    Bytes(const std::uint8_t* data, std::size_t size): next(data), end(data + size) {}

    bool empty() const { return next == end; }
    // Takes one byte and reduces it to 0 up to limit - 1. When the input is used up or limit is 0,
    // it gives 0 and takes nothing, so an edit begun on the last byte can still finish.
    std::size_t below(std::size_t limit) { return empty() || limit == 0 ? 0 : *next++ % limit; }
    std::string text()
    {
        const std::size_t length = std::min<std::size_t>(below(32), end - next);
        std::string text(reinterpret_cast<const char*>(next), length);
        next += length;
        return text;
    }

private:
    const std::uint8_t* next;
    const std::uint8_t* end;
};

ValueMap prize(const ValueList& symbols, const ValueList& prizes, ValueMap more = {})
{
    more["symbols"] = symbols;
    more["prizes"] = prizes;
    return more;
}

// The line masks 56, 7 and 448 have three bits each and together fill the window mask 511. PAY(5)
// stands for NUM(5*BET), which with a BET of 5 is NUM(5*5).
ValueMap wholeDefinition()
{
    const ValueMap times{{"symbols", ValueList{"W"}}, {"times", ValueList{2}}};
    return {
        {"Define",
         ValueMap{
             {"BET", 5}, {"PAY(x)", "NUM(x*BET)"}, {"ROW", "7,8,9"}, {"AGAIN(x)", "CONCAT(x,x)"}}},
        {"SymbolNames", "W,S,A,B,C,M,XX"},
        {"window", ValueMap{{"width", 3}, {"height", 3}, {"mask", 511}}},
        {"multiway", ValueMap{{"bet", "BET"}}},
        {"cascading", ValueMap{{"bet", 5}, {"multipliers", "1,2,5"}, {"StickySymbols", "W"}}},
        {"paylines", "56,7,448"},
        {"lines", 3},
        {"bet", 1},
        {"PotContributions", "0.5"},
        {"StretchedWild", "W"},
        {"paytable",
         ValueList{
             ValueMap{{"WILD", prize({"W"}, {0, 2, "PAY(5)"}, {{"Stretched", false}})}},
             ValueMap{{"A", prize({"A", "W"}, {0, 1, 5}, {{"bothways", true}, {"set", "one"}})},
                      {"multipliers", times},
                      {"matchings", times}},
             ValueMap{{"B",
                       prize({"B", "W"}, {1, 2, 3},
                             {{"distribution", "FstScatter"},
                              {"maxMatchingsPerReel", 2},
                              {"maxMultiplierPerReel", 3}})}},
             ValueMap{{"C", prize({"C"}, {1}, {{"scattered", true}})}},
             ValueMap{{"SCATTER", prize({"S"}, {0, 2, 5}, {{"averages", ValueList{1, 2.5}}})}},
             ValueMap{{"SCATTER-CREDITS", prize({"S"}, {1})}},
             ValueMap{{"BONUS", prize({"XX"}, {0, 0, 3}, {{"bonusIndex", 2}})}},
             ValueMap{
                 {"FREE",
                  prize({"A"}, {0, 0, 3}, {{"action", "AddFreeSpins"}, {"windowMasks", "7,56"}})}},
         }},
        {"reels",
         ValueMap{
             {"ManualReelSortAlgorithm", true},
             {"StackedNoRepeatRandomReelSortAlgorithm", "W,A"},
             {"StickyStackedNoRepeatRandomReelSortAlgorithm", "W"},
             {"IntersperseNoRepeatRandomReelSortAlgorithm", "W"},
             {"ChunkSize", 2},
             {"Seed", 7},
             {"1", "W:1,S:2,A:3,B:4,C:5,M:1"},
             {"2", "W#1,S#2,A#3,B#4,C#5,M"},
             {"3", "W,S,A,B,C,A,B,C,M"},
             {"MutableSymbols", ValueList{ValueMap{{"Symbol", "M"}, {"Weights", "A:1,(B):2"}}}},
             {"PairedReels", ValueList{ValueList{1, 3}}}}},
    };
}

Value damage(Bytes& bytes)
{
    static const Value samples[] = {
        0,
        1,
        -1,
        3,
        80,
        255,
        256,
        2147483647,
        -2147483647 - 1,
        0.5,
        1e300,
        std::int64_t(1) << 62,
        true,
        "",
        ",",
        "W",
        "A:3,B:3",
        "A#0",
        "2,2,2,2,2,8",
        "-5,7",
        "NUM(1/0)",
        "GET(ROW,9)",
        "AGAIN(AGAIN(AGAIN(ROW)))",
        "AGAIN(x)",
        "First",
        "LstScatter",
        "FirstColumn",
        "AddFreeSpins",
        "GoToBonus",
        "PayCreditsTimesTotalBet",
        "(A|B)",
        "W:0.5",
        ValueList{},
        ValueList{"W", "A", "B"},
        ValueList{1, 1000000, 3},
        ValueMap{},
    };
    // The byte is taken modulo 37: 0 to 35 pick a sample and 36 asks for free text from the input.
    // Adding or moving samples changes what stored inputs mean.
    const std::size_t choice = bytes.below(std::size(samples) + 1);
    return choice < std::size(samples) ? samples[choice] : Value(bytes.text());
}

// Walks into the tree and changes, adds or removes something there.
void edit(Value& value, Bytes& bytes)
{
    // Action 0 adds, 1 removes, 2 to 6 go one level down and 7 replaces the value. After a first
    // byte of 0, the bytes 2, 4, 0, 2 enter the definition, pick bet as the fifth of twelve sorted
    // keys and set it to -1, since a plain value is replaced whatever the action.
    const std::size_t action = bytes.below(8);
    if (value.kind() == Value::Kind::Map && action < 7) {
        // In the order of the keys, so that an input always means the same.
        std::vector<std::string> keys;
        for (const auto& [key, element] : value.asMap())
            keys.push_back(key);
        std::sort(keys.begin(), keys.end());
        ValueMap& map = value.editMap();
        if (keys.empty() || action == 0)
            map[bytes.text()] = damage(bytes);
        else if (action == 1)
            map.erase(keys[bytes.below(keys.size())]);
        else
            edit(map[keys[bytes.below(keys.size())]], bytes);
    } else if (value.kind() == Value::Kind::List && !value.asList().empty() && action < 7) {
        ValueList& list = value.editList();
        const std::size_t index = bytes.below(list.size());
        if (action == 0)
            list.push_back(damage(bytes));
        else if (action == 1)
            list.erase(list.begin() + index);
        else
            edit(list[index], bytes);
    } else {
        // An empty list ends up here with any action, whereas an empty map gets a key added unless
        // the action is 7.
        value = damage(bytes);
    }
}

// Aborts rather than throws, so that a broken rule cannot be caught as a refusal.
void check(bool good, const char* what)
{
    if (good)
        return;
    std::fprintf(stderr, "%s\n", what);
    std::abort();
}

void play(SlotReader& reader)
{
    Game game;
    game.addCredits(100'000);
    Slot& slot = *reader.slot;
    slot.setGame(game);
    slot.setVoidWinProb(0.1f);
    for (int i = 0; i < 60; i++) {
        for (const MutateSymbolsRule& rule : reader.mutationRules)
            rule.apply(slot, nullptr, nullptr, &game);
        // The first 40 plays use the bet of the definition, the last 20 the highest one.
        if (i == 40)
            slot.setMaxBet();
        const std::int64_t before = game.credits();
        // Asked before the play, which changes the credits that the answer depends on.
        const bool affordable = slot.hasEnoughToSpin();
        slot.play();
        check(slot.outcome().bet >= 0 && slot.wonCredits() >= 0, "a play went the wrong way");
        // A refused play can still report a bet, so the sum below would not hold for it. Without
        // automatic matching the credits wait until the owner finishes the play.
        if (!affordable || !slot.autoMatchPrize())
            check(game.credits() == before, "a play that did not happen changed the credits");
        else
            check(game.credits() == before - slot.outcome().bet + slot.wonCredits(),
                  "the credits don't add up");
    }
    // Neither result is checked: these calls only have to return or refuse.
    slot.respinAvgPay(0);
    slot.clone()->play();
}

}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    Bytes bytes(data, size);
    Value definition = wholeDefinition();
    // Some keys overrule others: these bits decide which machine it is.
    const std::size_t kind = bytes.below(64);
    ValueMap& reels = definition.editMap()["reels"].editMap();
    const char* const generators[]
        = {"ManualReelSortAlgorithm", "StackedNoRepeatRandomReelSortAlgorithm",
           "StickyStackedNoRepeatRandomReelSortAlgorithm",
           "IntersperseNoRepeatRandomReelSortAlgorithm"};
    // Drops generators from the front of the list so that a later one gets its turn. A kind of 17
    // drops two, as 17 % 5 is 2, and its bit 16 also drops multiway; a remainder of 4 leaves none.
    for (std::size_t i = 0; i < kind % 5 && i < std::size(generators); i++)
        reels.erase(generators[i]);
    if (kind & 16)
        definition.editMap().erase("multiway");
    if (kind & 32)
        definition.editMap().erase("cascading");
    if (kind & 8)
        definition.editMap().erase("StretchedWild");
    // Each pass takes at least one byte, for the action, so the loop ends.
    while (!bytes.empty())
        edit(definition, bytes);

    try {
        // A copy, so that rewriting the tree cannot change the defines while they are being
        // applied. Damage may have removed the key, which counts as having no defines.
        const ValueMap defines = definition.asMap().count("Define")
            ? definition.asMap().at("Define").asMap()
            : ValueMap();
        replaceDefines(definition, defines);
    } catch (const std::out_of_range&) {
        return 0;
    }
    try {
        SlotReader reader(definition.asMap(), {{{3, 3}, {7, 56}}});
        // Inside the try as well, because a machine may also be refused while it plays. Other
        // kinds of exception escape and end the process.
        play(reader);
    } catch (const std::out_of_range&) {
        // Gets the same second argument as the reader, so that both judge the definition under the
        // same conditions.
        check(!definitionMistakes(definition.asMap(), {{{3, 3}, {7, 56}}}).empty(),
              "a machine was refused without a reason");
    }
    return 0;
}
