/*
 * Builds a machine's definition in memory, writes it to a file and swaps the title's factory for
 * as long as a test needs it. The definition has to be complete before a `TestMachine` is made
 * from it, because it is written just once, in the constructor. The title is to be opened after
 * that.
 */
#include "tests/support/players/TestMachine.h"

#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "stage/device/Files.h"

#include <filesystem>

TestDefinition::TestDefinition(const std::vector<std::string>& strips)
{
    ValueMap reels{{"ManualReelSortAlgorithm", true}};
    for (std::size_t reel = 0; reel < strips.size(); ++reel)
        reels[std::to_string(reel + 1)] = strips[reel];
    // This replaces everything in `values`, so prizes can be added only afterwards.
    values = {{"SymbolNames", "A,B,C,D,E,F"},
              {"window", ValueMap{{"width", 3}, {"height", 5}, {"mask", 4088}}},
              {"paylines", "448"},
              {"reels", reels}};
    withPrize("B", "B", {0, 0, 10}).withPrize("C", "C", {0, 0, 2});
}

TestDefinition& TestDefinition::with(const std::string& key, Value value)
{
    values[key] = std::move(value);
    return *this;
}

TestDefinition& TestDefinition::withPrize(const std::string& name, const std::string& symbol,
                                          const std::vector<int>& pays)
{
    const ValueMap prize{{"symbols", ValueList{symbol}},
                         {"prizes", ValueList(pays.begin(), pays.end())}};
    // Appends, so a name given twice stands in the table twice. To replace the table, set
    // "paytable" through `with`.
    values["paytable"].editList().push_back(ValueMap{{name, prize}});
    return *this;
}

int TestMachine::gameId() { return ZumoraGame::getInstance().gameForShortName("cs"); }

// The old factory is noted before the new one is registered, or the destructor would put back the
// wrong one.
TestMachine::TestMachine(TitleFactory factory, const TestDefinition& definition)
    : replaced(titleFactoryFor(title))
{
    registerTitle(title, std::move(factory));
    std::filesystem::create_directories(udocs(""));
    stage::files().writeMap(udocs("classic-math.plist"), definition.values);
}

TestMachine::~TestMachine() { registerTitle(title, replaced); }
