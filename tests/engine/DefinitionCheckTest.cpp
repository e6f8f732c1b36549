/*
 * Checks the sentences that tell the author of a slot machine's definition what is wrong with it.
 * `definition()` builds a small machine without mistakes, each row of the table spoils a fresh one
 * in its own way, and the expected sentence must be among the answers. Two further tests compare
 * the whole list, to show that a legitimate use of cascades isn't reported.
 */
#include "slot/engine/DefinitionCheck.h"

#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>

namespace {

// A small machine that is correct as it stands: three reels, one row and one pay line. Each bit of
// a pay line stands for a cell, so 7 (binary 111) covers the three cells, and the prize pays 5 in
// its third place only. The table below relies on these sizes.
ValueMap definition()
{
    const ValueMap prize{{"symbols", ValueList{"A"}}, {"prizes", ValueList{0, 0, 5}}};
    return {
        {"SymbolNames", "A,B"},
        {"window", ValueMap{{"width", 3}, {"height", 1}}},
        {"paylines", "7"},
        {"paytable", ValueList{ValueMap{{"P", prize}}}},
        {"reels", ValueMap{{"ManualReelSortAlgorithm", 1}, {"1", "A,B"}, {"2", "A"}, {"3", "A"}}},
    };
}

// Gives a reference into the map, so assignments change the definition itself. It needs the first
// pay table entry to hold "P".
ValueMap& prizeOf(ValueMap& map) { return map["paytable"].editList()[0].editMap()["P"].editMap(); }

TEST(DefinitionCheck, ExplainsEachMistakeToItsAuthor)
{
    using Change = void (*)(ValueMap&);
    const std::pair<const char*, Change> rows[] = {
        {"There is no definition.", [](ValueMap& map) { map.clear(); }},
        {"The definition lacks \"paytable\".", [](ValueMap& map) { map.erase("paytable"); }},
        {"\"reels\" must be a dictionary.", [](ValueMap& map) { map["reels"] = "A,B"; }},
        {"Reel 3 is missing.", [](ValueMap& map) { map["reels"].editMap().erase("3"); }},
        {"Reel 1 names the symbol \"C\", which \"SymbolNames\" lacks.",
         [](ValueMap& map) { map["reels"].editMap()["1"] = "A,C"; }},
        {"Reel 1 says \"5\" where a symbol, a colon and a count belong.",
         [](ValueMap& map) {
             // Replacing the whole dictionary also drops "ManualReelSortAlgorithm"; without it a
             // reel is a set of symbols with counts, as in `A:1`.
             map["reels"] = ValueMap{{"1", "5"}, {"2", "A:1"}, {"3", "A:1"}};
         }},
        {"\"SymbolNames\" has a blank too many, at \" B\".",
         [](ValueMap& map) { map["SymbolNames"] = "A, B"; }},
        {"\"SymbolNames\" lists \"A\" twice.", [](ValueMap& map) { map["SymbolNames"] = "A,B,A"; }},
        {"Prize \"P\" lacks \"prizes\".", [](ValueMap& map) { prizeOf(map).erase("prizes"); }},
        {"Prize \"P\" has the key \"prize\", which means nothing.",
         [](ValueMap& map) { prizeOf(map)["prize"] = 5; }},
        {"Prize \"P\" has an unknown \"action\": \"PayCredits\".",
         [](ValueMap& map) { prizeOf(map)["action"] = "PayCredits"; }},
        {"Prize \"P\" pays nothing.",
         [](ValueMap& map) {
             prizeOf(map)["prizes"] = ValueList{0, 0};
         }},
        {"Prize \"P\" can't be won: no reel has any of its symbols.",
         [](ValueMap& map) {
             // C is made a known symbol first, so that what remains wrong is its absence from the
             // reels.
             map["SymbolNames"] = "A,B,C";
             prizeOf(map)["symbols"] = ValueList{"C"};
         }},
        {"Pay line 2 has no cells, but costs its bet.",
         [](ValueMap& map) { map["paylines"] = "7,0"; }},
        {"Pay line 1 has cells outside the window.", [](ValueMap& map) { map["paylines"] = "15"; }},
        {"\"multiway\" lacks its \"bet\".", [](ValueMap& map) { map["multiway"] = ValueMap{}; }},
        {"Only the best of the prizes \"P\", \"Q\" pays: on an all-ways machine every prize needs "
         "a \"set\" of its own.",
         [](ValueMap& map) {
             map["multiway"] = ValueMap{{"bet", 1}};
             map["paytable"].editList().push_back(ValueMap{{"Q", prizeOf(map)}});
         }},
        {"Prize \"P\" says \"PAY(20)\" where a number belongs.",
         [](ValueMap& map) {
             prizeOf(map)["prizes"] = ValueList{0, "5", "PAY(20)"};
         }},
        {"\"prizes\" has a NUM that can't be worked out.",
         [](ValueMap& map) {
             prizeOf(map)["prizes"] = ValueList{0, 5, std::nan("")};
         }},
        {"Reel 2 gets 7 places for its 5 symbols, to keep repeats apart: stack the frequent ones, "
         "or list the reel.",
         [](ValueMap& map) {
             map["window"].editMap()["height"] = 2;
             // Reel 2 has four A's and one B, too few others to keep the A's apart in five places.
             map["reels"] = ValueMap{{"1", "A:1,B:1"}, {"2", "A:4,B:1"}, {"3", "A:1,B:1"}};
         }},
        {"\"StackedNoRepeatRandomReelSortAlgorithm\" names the symbol \"W\", which \"SymbolNames\" "
         "lacks.",
         [](ValueMap& map) {
             map["reels"].editMap()["StackedNoRepeatRandomReelSortAlgorithm"] = "W";
         }},
        {"A rule of \"MutableSymbols\" lacks \"Weights\".",
         [](ValueMap& map) {
             map["reels"].editMap()["MutableSymbols"] = ValueList{ValueMap{{"Symbol", "B"}}};
         }},
        {"A rule of \"MutableSymbols\" names the symbol \"C\", which \"SymbolNames\" lacks.",
         [](ValueMap& map) {
             // A group in parentheses is checked symbol by symbol: A is known, C isn't.
             map["reels"].editMap()["MutableSymbols"]
                 = ValueList{ValueMap{{"Symbol", "B"}, {"Weights", "A:1,(A|C):2"}}};
         }},
        {"Prize \"P\" leads to a bonus game, but there is no \"bonus\"; an empty one says that the "
         "title needs none.",
         [](ValueMap& map) { prizeOf(map)["action"] = "GoToBonus"; }},
        {"The sticky symbol \"A\" can win by itself, and then wins for ever.",
         [](ValueMap& map) {
             // P needs nothing but A. Sticky A's stay in place after a win, so the same win would
             // come again at each step.
             map["cascading"] = ValueMap{{"bet", 1}, {"StickySymbols", "A"}};
         }},
        {"It can't be played: the window must have from 1 to 80 cells.",
         [](ValueMap& map) { map["window"].editMap()["height"] = 100; }},
    };
    // If the untouched machine had mistakes, the rows couldn't show that their change caused one.
    EXPECT_TRUE(definitionMistakes(definition()).empty());
    for (const auto& [sentence, change] : rows) {
        ValueMap map = definition();
        change(map);
        const auto mistakes = definitionMistakes(map);
        // One change may cause several mistakes, so the sentence is searched for and needn't be
        // the first or only one.
        EXPECT_NE(std::find(mistakes.begin(), mistakes.end(), sentence), mistakes.end())
            << "not said: " << sentence
            << "\nbut: " << (mistakes.empty() ? "nothing" : mistakes.front());
    }
}

TEST(DefinitionCheck, AllWaysThatCascadeNeedOnlyOneBet)
{
    ValueMap map = definition();
    map["cascading"] = ValueMap{{"multipliers", "1,2"}};
    EXPECT_EQ(definitionMistakes(map),
              std::vector<std::string>{"\"cascading\" lacks its \"bet\"."});
    // The missing bet may also come from "multiway", so adding it there settles the complaint
    // about "cascading".
    map["multiway"] = ValueMap{{"bet", 1}};
    EXPECT_EQ(definitionMistakes(map), std::vector<std::string>());
}

TEST(DefinitionCheck, AStickyWildThatNeedsHelpToWinIsNoMistake)
{
    ValueMap map = definition();
    map["SymbolNames"] = "A,B,W";
    prizeOf(map)["symbols"] = ValueList{"W", "A"};
    // W is on reel 2 only, while the prize needs three symbols. A's must complete it, and they
    // don't stick, so the win can't repeat itself.
    map["reels"].editMap()["2"] = "A,W";
    map["cascading"] = ValueMap{{"bet", 1}, {"StickySymbols", "W"}};
    EXPECT_EQ(definitionMistakes(map), std::vector<std::string>());
}

}
