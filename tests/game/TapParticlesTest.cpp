/*
 * Checks that a tap sets off particles with the running season's picture, and that their node is
 * kept for the same picture but exchanged for another one. A season comes from a defaults file
 * that is written, read into Defaults and then taken over by SkinManager.
 */
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "shell/SkinManager.h"
#include "stage/device/Files.h"
#include "stage/nodes/Particles.h"
#include "tests/support/Finger.h"
#include "tests/support/InGame.h"

TEST_F(InGame, TheSeasonsSparksFlyUnderTheFinger)
{
    game->run();
    frames(12, 0);
    const stage::Node* above = stage::scenes().getNotificationNode();
    const auto tap = [&](const char* file) {
        const ValueMap skin{{"Name", "s"},
                            {"StartDateTime", DateTime{now - 1}},
                            {"EndDateTime", DateTime{now + 1000}},
                            {"TapParticle", file}};
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), {{"Skins", ValueList{skin}}});
        // SkinManager takes its skins from Defaults, so these have to be read first.
        Defaults::getInstance().readDefaults();
        SkinManager::getInstance().readConfig();
        tapAt({100, 300});
        frame(0.05f);
    };
    tapAt({100, 300});
    EXPECT_TRUE(above->getChildren().empty()) << "no season";

    const stage::Image spark{1, 1, {255, 255, 255, 255}};
    spark.writePng(udocs("snow.png"));
    spark.writePng(udocs("leaf.png"));
    tap("snow.png");
    ASSERT_EQ(above->getChildren().size(), 1u);
    // The reference keeps the first node alive, so a new node cannot get its address and pass for
    // it below.
    const stage::Ref<stage::Node> snow = above->getChildren().front();
    EXPECT_EQ(snow->getPosition(), (stage::Vec2{100, 300}));
    EXPECT_EQ(static_cast<stage::Particles*>(snow.get())->getLiveCount(), 8);
    tap("snow.png");
    EXPECT_EQ(above->getChildren().front(), snow);
    tap("leaf.png");
    ASSERT_EQ(above->getChildren().size(), 1u);
    EXPECT_NE(above->getChildren().front(), snow);
}
