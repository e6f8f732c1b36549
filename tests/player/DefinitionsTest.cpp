#include "devtools/player/Return.h"
#include "slot/engine/DefinitionCheck.h"
#include "tests/support/Folders.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

TEST(Definitions, EveryMachineIsSoundAndGivesBackFrom85To97Percent)
{
    int machines = 0;
    for (const auto& file : std::filesystem::recursive_directory_iterator(contentFolder())) {
        const std::string name = file.path().filename().string();
        if (!name.ends_with("-math.plist"))
            continue;
        machines++;
        const ValueMap definition = loadDefinition(file.path().string());
        for (const std::string& mistake : definitionMistakes(definition))
            ADD_FAILURE() << name << ": " << mistake;
        Machine machine(definition, 1);
        const auto exact = exactReturn(machine, 1e5);
        const Return back = exact ? *exact : measuredReturn(machine, 500'000);
        EXPECT_LT(back.deviation, 0.01) << name;
        // What a wheel or a picker adds is for its title's own test to tell.
        if (back.ownBonusRate == 0) {
            EXPECT_GE(back.share, 0.85) << name;
        }
        EXPECT_LE(back.share, 0.97) << name;
    }
    EXPECT_GE(machines, 20);
}

}
