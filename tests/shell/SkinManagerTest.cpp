/*
 * Sets a clock by hand, hands the game a list of skins as a downloaded file and checks which skin
 * is current and which of its pictures and particles are used. A download is a file written to the
 * documents followed by the notification that it has come. The tests move time by assigning the
 * member that the clock reads.
 */
#include "shell/SkinManager.h"

#include "base/Dates.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "stage/device/Files.h"
#include "tests/support/OnStage.h"

namespace {

class Skins: public OnStage {
protected:
    Skins()
    {
        use(phone);
        setClock([this] { return now; });
    }
    // The clock captures this object, so it must be taken away before the object is gone.
    ~Skins() override { setClock({}); }

    static constexpr double hour = 3600;
    static Value skin(const char* name, double start, double end)
    {
        return ValueMap{{"Name", name},
                        {"StartDateTime", DateTime{start}},
                        {"EndDateTime", DateTime{end}},
                        {"LaunchScreen", std::string(name) + ".png"},
                        {"TapParticle", std::string(name) + ".plist"}};
    }
    void download(const std::string& file, const ValueMap& content)
    {
        // The file has to be in place before the event goes out, as the event carries only its
        // name.
        stage::files().writeMap(udocs(file), content);
        ValueMap event{{"FileName", file}};
        CurrentDevice::forceDispatchEvent("GD_FILE_DOWNLOADED_NOTIFICATION", &event);
    }

    double now = dateFromText("2025-12-25T12:00:00Z").seconds;
    Defaults& defaults = Defaults::getInstance(); // hears of its file first
    SkinManager& skins = SkinManager::getInstance();
};

TEST_F(Skins, DressTheGameOnceTheirFilesAreHere)
{
    EXPECT_EQ(skins.launchScreenImage(), "Default-hd.png");
    EXPECT_EQ(skins.tapParticle(), "");
    // "over" ended an hour ago. "xmas" ends exactly now and still counts, so the end belongs to
    // the range. "second" is valid too, but stands later in the list.
    download("zumoradovel-defaults.plist",
             {{"Skins",
               ValueList{skin("over", now - 9 * hour, now - hour), skin("xmas", now - hour, now),
                         skin("second", 0, now + hour)}}});
    ASSERT_NE(skins.currentSkin(), nullptr);
    EXPECT_EQ(skins.currentSkin()->name, "xmas");
    // The content is of no matter here: the empty map only makes a file of that name exist.
    download("second-hd.png", {});
    EXPECT_EQ(skins.launchScreenImage(), "Default-hd.png") << "the first in the list counts";
    download("xmas-hd.png", {});
    download("xmas.plist", {});
    EXPECT_EQ(skins.launchScreenImage(), udocs("xmas-hd.png"));
    EXPECT_EQ(skins.tapParticle(), udocs("xmas.plist"));
    EXPECT_EQ(skins.readCfgImgProperty("LaunchScreen", ""), udocs("xmas-hd.png"));
    EXPECT_EQ(skins.readCfgImgProperty("Other", "other.png"), "other-hd.png");
}

TEST_F(Skins, ComeBackEveryYear)
{
    const auto at = [](const char* date) { return dateFromText(date).seconds; };
    now = at("2025-03-01T00:00:00Z");
    download("zumoradovel-defaults.plist",
             {{"Skins",
               ValueList{skin("xmas", at("2023-12-24T00:00:00Z"), at("2023-12-26T00:00:00Z"))}}});
    EXPECT_EQ(skins.currentSkin(), nullptr);
    // The skin's dates lie in 2023, yet it is valid again in 2025: only the place within the year
    // counts, here between 24 and 26 December.
    now = at("2025-12-25T06:00:00Z");
    EXPECT_NE(skins.currentSkin(), nullptr);
    now = at("2025-12-28T00:00:00Z");
    EXPECT_EQ(skins.currentSkin(), nullptr);
}

}
