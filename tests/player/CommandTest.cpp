/*
 * Runs the command line player inside the test process, on definitions written to a temporary
 * folder, and judges it by exit status and captured output. The first test changes one small
 * machine in several ways and puts a second, sound file behind it, to see that a problem with one
 * file doesn't keep the next from being played. The second test feeds it numbers that a lenient
 * parser would accept in part.
 */
#include "devtools/player/Command.h"

#include "base/Files.h"
#include "base/PropertyList.h"
#include "tests/support/TemporaryFolder.h"

#include <gtest/gtest.h>

namespace {

// One play in eight pays 4, and one in eight is three B.
ValueMap definition()
{
    // The list goes by how many symbols match, so three A pay 4 and fewer pay nothing. Two symbols
    // on three reels give 8 outcomes, one of them A A A, hence 4 / 8 = 50% of the bets.
    const ValueMap prize{{"symbols", ValueList{"A"}}, {"prizes", ValueList{0, 0, 4}}};
    return {
        {"SymbolNames", "A,B"},
        {"window", ValueMap{{"width", 3}, {"height", 1}}},
        {"paylines", "7"},
        {"paytable", ValueList{ValueMap{{"P", prize}}}},
        {"reels",
         ValueMap{{"ManualReelSortAlgorithm", 1}, {"1", "A,B"}, {"2", "A,B"}, {"3", "A,B"}}},
    };
}

// Three B are also one outcome in 8, which is where the "one in 8.0 plays" in the expected text
// comes from.
void addBonusPrize(ValueMap& map)
{
    map["paytable"].editList().push_back(
        ValueMap{{"BONUS", ValueMap{{"symbols", ValueList{"B"}}, {"prizes", ValueList{0, 0, 1}}}}});
}

TEST(Player, GivesAFigureOnlyWhereItIsTrueAndGoesOnToTheNextFile)
{
    const struct {
        const char* says;
        // Decides two things: the exit status, and whether a percentage may appear for the first
        // file at all.
        bool succeeds;
        void (*change)(ValueMap&);
    } rows[] = {
        {"By every stop, 50.00% of the bets come back", true, [](ValueMap&) {}},
        {"That leaves out the bonus games that the title plays by itself: one in 8.0 plays", true,
         [](ValueMap& map) {
             addBonusPrize(map);
             map["bonus"] = ValueMap{{"WoFPrizes", "10,20,50"}};
         }},
        {"bonus1: The definition lacks \"reels\".", false,
         [](ValueMap& map) {
             addBonusPrize(map);
             // The bonus machine is a whole definition of its own, and its mistakes are reported
             // with its key in front, here "bonus1: ".
             map["bonus1"] = definition();
             map["bonus1"].editMap().erase("reels");
         }},
        {"GET finds no key \"c\"", false,
         [](ValueMap& map) {
             // The table exists but has only the key "a", so it is the lookup of "c" that fails.
             map["Define"] = ValueMap{{"TABLE", ValueMap{{"a", 7}}}};
             map["paylines"] = "GET(TABLE,c)";
         }},
        {"list them under \"paylines\"", false,
         [](ValueMap& map) {
             map.erase("paylines");
             map["lines"] = 1;
         }},
        {"only the title knows what a stretched wild wins", false,
         [](ValueMap& map) { map["StretchedWild"] = "B"; }},
        {"a play costs nothing", false,
         [](ValueMap& map) {
             map["multiway"] = ValueMap{{"bet", 0}};
         }},
        {"a cascade never ends", false,
         [](ValueMap& map) {
             map["cascading"] = ValueMap{{"bet", 1}, {"StickySymbols", "A"}};
         }},
    };
    const TemporaryFolder folder;
    const std::string first = folder.path() + "/first.plist";
    const std::string second = folder.path() + "/second.plist";
    ValueMap generous = definition();
    // With A alone on the first reel, A A A is one outcome in 4, and 4 / 4 gives the 100.00% by
    // which the second file is recognised below.
    generous["reels"].editMap()["1"] = "A";
    writeFile(second, propertylist::write(generous));
    for (const auto& [says, succeeds, change] : rows) {
        ValueMap map = definition();
        change(map);
        writeFile(first, propertylist::write(map));
        testing::internal::CaptureStdout();
        // No random plays are asked for, so the figures come from going through the stops and can
        // be compared as text.
        const int status = runPlayer({"--plays", "0", "--exact", first, second});
        const std::string said = testing::internal::GetCapturedStdout();
        // What is printed before the second path concerns the first file. If that path never
        // appears, find gives npos and the whole output is kept.
        const std::string ofFirst = said.substr(0, said.find(second));
        // One bad file makes the whole command fail, although the second one is still played.
        EXPECT_EQ(status == EXIT_SUCCESS, succeeds) << said;
        EXPECT_NE(ofFirst.find(says), std::string::npos) << said;
        EXPECT_EQ(ofFirst.find("% of the bets") != std::string::npos, succeeds) << said;
        EXPECT_NE(said.find("100.00% of the bets"), std::string::npos) << said;
    }
}

TEST(Player, RefusesANumberThatItWouldReadOnlyInPart)
{
    const TemporaryFolder folder;
    const std::string file = folder.path() + "/sound.plist";
    writeFile(file, propertylist::write(definition()));
    // Read in part, "1e6" would become 1 and "1;0" would become 1, while 4294967297 is 2^32 + 1
    // and would wrap to 1 in 32 bits. A negative stop such as -1 is accepted.
    const struct {
        std::vector<std::string> arguments;
        int status;
    } rows[] = {
        {{"--plays", "1", "--stops", "1,0,-1", file}, EXIT_SUCCESS},
        {{"--plays", "1e6", file}, EXIT_FAILURE},
        {{"--stops", "1;0", file}, EXIT_FAILURE},
        {{"--bet", "4294967297", file}, EXIT_FAILURE},
        {{"--help"}, EXIT_SUCCESS},
    };
    for (const auto& [arguments, status] : rows) {
        testing::internal::CaptureStdout();
        const int found = runPlayer(arguments);
        const std::string said = testing::internal::GetCapturedStdout();
        EXPECT_EQ(found, status) << testing::PrintToString(arguments) << "\n" << said;
    }
}

}
