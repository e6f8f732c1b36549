/*
 * Builds campaign widgets from their descriptions on a drawn stage and checks size, place, text
 * and reaction to a tap on several screens. The fixture's `add` passes a description to the
 * campaign manager and hands back the node that appeared in the scene, while the action of a
 * tapped widget lands in `tapped`. The clock is the fixture's own, so that times don't depend on
 * the day of the run. The last test puts a whole sample campaign together in this way and keeps
 * its pictures.
 */
#include "base/Dates.h"
#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/DeviceValues.h"
#include "stage/Events.h"
#include "stage/Scenes.h"
#include "stage/device/Files.h"
#include "stage/text/Label.h"
#include "tests/support/DrawnStage.h"
#include "ui/pictures/Images.h"

namespace {

class CampaignWidgets: public DrawnStage {
protected:
    CampaignWidgets()
    {
        packContent();
        // The clock reads the member `now` through `this`, so it has to be taken away again before
        // the fixture is gone.
        setClock([this] { return now; });
        ZumoraDovelGame::getInstance().createInstances();
        Defaults::getInstance().readDefaults();
    }
    ~CampaignWidgets() override { setClock({}); }

    static CampaignManager& manager() { return CampaignManager::getInstance(); }
    stage::Node* add(const std::string& type, const ValueMap& widget)
    {
        // The count shows whether anything was added. Without it, a refused widget would yield the
        // one added before it.
        const std::size_t before = scene->getChildren().size();
        manager().addContentOfType("c", type, widget, scene,
                                   [this](const ValueMap& action) { tapped = action; });
        return scene->getChildren().size() > before ? scene->getChildren().back().get() : nullptr;
    }
    static void tap(stage::Vec2 place)
    {
        stage::events().beginTouch(0, place);
        stage::events().endTouch(0, place);
    }

    static constexpr stage::Size phone{568, 320};
    static constexpr stage::Size tallPhone{693, 320};
    static constexpr stage::Size tablet{1024, 768};
    double now = 1'800'000'000;
    ValueMap tapped;
};

}

TEST_F(CampaignWidgets, OneDescriptionServesAllDevices)
{
    // The same key with different endings. The lookup puts the ending that suits the screen in
    // place of %s and falls back to another entry if there is none.
    const ValueMap all{{"P", 1}, {"P-wd", 2}, {"P-x", 3}, {"P-ipad", 4}, {"P-ipad-hd", 5}};
    const struct {
        stage::Size device;
        int value;
        int few; // without the two in the middle
        float x;
        float scale;
    } cases[] = {{phone, 2, 1, 144, 0.5f}, {tallPhone, 3, 3, 144, 0.5f}, {tablet, 5, 5, 100, 1}};
    // The phone takes "-wd" and drops to the plain key without it. The tall phone keeps "-x" and
    // the tablet "-ipad-hd", which both remain in `few`. On the phones x moves by 44, while the
    // tablet doubles the scale instead.
    for (const auto& test : cases) {
        setDesign(test.device, 2);
        EXPECT_EQ(map_dget<int>(all, "P%s"), test.value);
        ValueMap few = all;
        few.erase("P-wd");
        few.erase("P-ipad");
        EXPECT_EQ(map_dget<int>(few, "P%s"), test.few);
        const stage::Node* node = add("Node", {{"Position", "{100,50}"}, {"Scale", 0.5}});
        EXPECT_EQ(node->getPosition(), stage::Vec2(test.x, 50));
        EXPECT_EQ(node->getScale(), test.scale);
    }
}

TEST_F(CampaignWidgets, WidgetsLookAsTheyAreDescribed)
{
    setDesign(phone, 2);
    pack("block.png", solidImage(40, 20, stage::Color::white));
    const stage::Node* block = add("Sprite",
                                   {{"Image", "block.png"},
                                    {"Color", "{{255,0},{300,128}}"},
                                    {"Alignment", 1},
                                    {"FixedWidth", 60},
                                    {"Scale", 9}});
    // The parts are red, green, then blue and opacity. Blue is given as 300 and is held to 255.
    EXPECT_EQ(block->getColor(), (stage::Color{255, 0, 255}));
    EXPECT_EQ(block->getOpacity(), 128);
    // 60 is 1.5 times the picture's width, so the height becomes 30, and Scale 9 has no say. The
    // alignment puts the right edge at x = 44.
    EXPECT_EQ(block->getBoundingBox(), stage::Rect(44 - 60, -15, 60, 30));
    // Here just the width is stretched, and the height keeps its scale of 1.
    EXPECT_EQ(add("Sprite", {{"Image", "block.png"}, {"FixedOnlyWidth", 60}})->getScaleY(), 1);

    // A missing picture, a missing font or an unknown type adds no node at all.
    for (const char* type : {"Sprite", "Label", "Unknown", ""})
        EXPECT_FALSE(add(type, {{"Image", "missing.png"}, {"Font", "missing.fnt"}})) << type;
    const ValueMap group{{"Contents", ValueList{ValueMap{{"Type", "Node"}}, "no map"}}};
    // The entry that isn't a map is passed over, and the one beside it is still built.
    EXPECT_EQ(add("Node", group)->getChildren().size(), 1u);
}

TEST_F(CampaignWidgets, TextsFollowTheValuesAndKeepToTheirWidth)
{
    // Writes the tuning file anew and reads it back, as if new values had arrived.
    const auto tune = [](int coins) {
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                                {{"HourlyBonusCredits", coins}});
        Defaults::getInstance().readDefaults();
    };
    for (const char* width : {"FixedWidth", "FixedOnlyWidth"}) {
        tune(1000);
        const auto* label = dynamic_cast<stage::Label*>(add(
            "Label", {{"Text", "$HourlyBonusCredits$"}, {"Font", "dstitles.fnt"}, {width, 60}}));
        ASSERT_TRUE(label);
        EXPECT_EQ(label->getString(), "1,000");
        tune(2'500'000);
        // Half a second after the change the old text must still stand. It is replaced within the
        // second that follows.
        step(0.5f);
        EXPECT_EQ(label->getString(), "1,000") << "it costs time in each frame";
        step(1);
        EXPECT_EQ(label->getString(), "2,500,000");
        // The new text is longer, so the label has to be fitted again and not just once at the
        // start.
        EXPECT_NEAR(label->getBoundingBox().size.width, 60, 0.01) << width;
    }
}

TEST_F(CampaignWidgets, TheSampleCampaignCanBeReadAndTapped)
{
    // A fixed moment, half a minute before noon, keeps the drawn pictures the same from run to
    // run.
    setClock([] { return removeTimeInfo(1'800'000'000) + 12 * 3600 - 30; });
    // Copies the sample's schedule from the content to the documents folder, where downloaded
    // schedules lie.
    stage::files().writeMap(udocs("coinsale-schedulle.plist"),
                            stage::files().readMap("coinsale-schedulle.plist"));
    manager().currentCampaign();
    for (const auto& [device, name] : {std::pair(phone, "phone"), std::pair(tablet, "tablet")}) {
        setDesign(device, 2);
        // Otherwise the phone's widgets would still be on the scene in the tablet's picture and
        // could take its tap.
        scene->removeAllChildren();
        const ValueMap widgets = manager().widgetsOf("coinsale");
        const stage::Vec2 corner
            = stage::vec2FromText(map_dget<std::string>(widgets, "zd_s_campaign%s.png"));
        // The banner is placed directly, so the test itself has to add the shift of 44 that
        // widgets get on a phone.
        SpriteAt(scene, manager().bannerFileNameFrom("coinsale"),
                 corner + stage::Vec2(device == tablet ? 0.0f : 44.0f, 0));
        for (const Value& widget : widgets.at("Contents").asList())
            add(widget.asMap().at("Type").asString(), widget.asMap());
        step(0.1f);
        keepPicture(picture(), std::string("campaign-") + name);
        // Without this, the phone's action would let the tablet pass even if its tap did nothing.
        tapped.clear();
        tap({device.width / 2, device.height * 0.25f});
        EXPECT_EQ(tapped["BuyProduct"].asMap().at("pid"), Value("net.pellwyn.zumoradovel.coins3"))
            << name;
    }
}
