/*
 * Holds the machine definitions in the content and downloads folders against the engine's own
 * check and against the return they state. Samples must be free of mistakes and pay back between
 * 85% and 97%, by exact calculation or, where that gives no result, by random plays. Downloaded
 * titles may lack what their own code supplies, so certain mistakes are excused, and the return is
 * compared just for machines that can be played without that code.
 */
#include "devtools/player/Return.h"
#include "slot/engine/DefinitionCheck.h"
#include "slot/engine/PayTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"
#include "tests/support/Folders.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <map>

namespace {

// Keyed by file name, so the definitions are visited in a fixed order whatever order the folder
// lists them in.
std::map<std::string, ValueMap> definitionsIn(const std::string& folder)
{
    std::map<std::string, ValueMap> found;
    for (const auto& file : std::filesystem::directory_iterator(folder))
        if (file.path().string().ends_with("-math.plist"))
            found[file.path().filename()] = loadDefinition(file.path().string());
    return found;
}

// Without what only its title can play: the machines of its bonus, and lines that it builds itself.
std::optional<Return> returnOfPlainMachine(ValueMap definition)
{
    if (definition.contains("lines"))
        return std::nullopt;
    // Dropping the bonus entries leaves the return of the base machine, which is what the caller
    // compares with BaseReturn.
    std::erase_if(definition, [](const auto& entry) { return entry.first.starts_with("bonus"); });
    Machine machine(definition, 1);
    if (!machine.slot().payTable()->getPrizesWithAction(PrizeAction::FreeSpins).empty())
        return std::nullopt;
    // This too may come back empty. The caller then neither compares nor counts the title.
    return exactReturn(machine, 2e4);
}

// What the check must say of a machine whose title brings the lines itself.
bool missesTitlesLines(const ValueMap& definition, const std::string& mistake)
{
    // A nested machine's mistakes carry its key in front. "bonus1: Pay line" is cut to "Pay line"
    // and judged by the definition under "bonus1", to any depth.
    for (const std::string& key : bonusMachineKeys(definition))
        if (mistake.starts_with(key + ": "))
            return missesTitlesLines(definition.at(key).asMap(), mistake.substr(key.size() + 2));
    // Without "lines" in the definition nothing is excused, and with it just these two kinds of
    // message are.
    return definition.contains("lines")
        && (mistake.starts_with("Pay line") || mistake.starts_with("No table has"));
}

TEST(Definitions, EverySampleIsSoundAndGivesBackFrom85To97Percent)
{
    const auto samples = definitionsIn(contentFolder());
    for (const auto& [name, definition] : samples) {
        for (const std::string& mistake : definitionMistakes(definition))
            ADD_FAILURE() << name << ": " << mistake;
        Machine machine(definition, 1);
        const auto exact = exactReturn(machine, 1e5);
        const Return back = exact ? *exact : measuredReturn(machine, 500'000);
        // Guards the measured case: with a larger spread the limits below would say little.
        EXPECT_LT(back.deviation, 0.01) << name;
        EXPECT_GE(back.share, 0.85) << name;
        EXPECT_LE(back.share, 0.97) << name;
        if (const auto said = definition.find("BaseReturn"); said != definition.end()) {
            // The tolerance grows with the uncertainty: a deviation of 0.002 allows a difference
            // of 0.00801.
            EXPECT_NEAR(back.share, said->second.asDouble(), 1e-5 + 4 * back.deviation)
                << name << ": the generator has worked out something else";
        }
    }
    // An empty or wrong folder would otherwise pass, since the loop would have nothing to object
    // to.
    EXPECT_GE(samples.size(), 9u);
}

TEST(Definitions, EveryTitleIsSoundAndGivesBackWhatItsTableWanted)
{
    int confirmed = 0;
    for (const auto& [name, definition] : definitionsIn(downloadsFolder())) {
        for (const std::string& mistake : definitionMistakes(definition))
            if (!missesTitlesLines(definition, mistake))
                ADD_FAILURE() << name << ": " << mistake;
        if (const auto back = returnOfPlainMachine(definition)) {
            EXPECT_NEAR(back->share, definition.at("BaseReturn").asDouble(), 1e-5) << name;
            confirmed++;
        }
    }
    // Counts real comparisons, so the test can't pass because all titles were skipped.
    EXPECT_GE(confirmed, 15);
}

}
