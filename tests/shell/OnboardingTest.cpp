/*
 * Tests GameOnboarding from two sides: which touches its overlay lets count, and how it reads a
 * machine's scripted first spins from a plist. FirstSteps counts the taps and opens up the parsed
 * spins for the checks.
 */
#include "game/ZumoraGame.h"
#include "platform/android/CurrentDevice.h"
#include "shell/GameOnboarding.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::Pair;

struct FirstSteps: GameOnboarding {
    void clickableAreaTapped() override { ++taps; }
    using GameOnboarding::spins;
    int taps = 0;
};

class OnboardingTest: public OnStage {};

TEST_F(OnboardingTest, OnlyTheShownPlaceCanBeTapped)
{
    use(tallPhone);
    int below = 0;
    auto* listener = stage::create<stage::TouchListener>();
    // Returns true for every touch, so it would claim any that got past the overlay.
    listener->began = [&below](stage::Touch*) { return ++below > 0; };
    stage::events().add(listener, scene);
    auto* steps = stage::create<FirstSteps>(scene, 0);
    steps->show();
    steps->setClickableArea({100, 100, 50, 20});
    frame();
    // The area spans 100 to 150 across and 100 to 120 in height, so only the second place is
    // inside. The other two must not reach the listener below either.
    for (const stage::Vec2 place : {stage::Vec2(90, 110), {110, 110}, {600, 10}}) {
        stage::events().beginTouch(0, place);
        stage::events().endTouch(0, place);
        frame();
    }
    EXPECT_EQ(steps->taps, 1);
    EXPECT_EQ(below, 0);
}

TEST_F(OnboardingTest, AMachineTellsHowItsFirstSpinsEnd)
{
    const std::string file = ZumoraGame::getInstance().gameName(3) + "-math.plist";
    // Symbols are numbered from 1 by their place in SymbolNames, and the dashes count: C is 5 and
    // D is 6, so "C>D" becomes 5 to 6. An outcome that is no number, like x, reads as 0.
    stage::files().writeMap(udocs(file),
                            {{"SymbolNames", "A,B,-,-,C,D"},
                             {"OnboardingSpins",
                              ValueList{ValueMap{{"Outcome", "1,22,x"}, {"Mutation", "A>B,C>D"}},
                                        ValueMap{{"Outcome", "5"}}, ValueMap()}}});
    const auto* steps = stage::create<FirstSteps>(scene, 3);
    ASSERT_EQ(steps->spins.size(), 3);
    EXPECT_THAT(steps->spins[0].outcome, ElementsAre(1, 22, 0));
    EXPECT_THAT(steps->spins[0].mutation, ElementsAre(Pair(1, 2), Pair(5, 6)));
    EXPECT_THAT(steps->spins[1].outcome, ElementsAre(5));
    EXPECT_THAT(steps->spins[1].mutation, ElementsAre());
}

}
