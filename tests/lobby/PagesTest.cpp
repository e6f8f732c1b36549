/*
 * Tests the pages of titles in the lobby: their layout on several screens, when pictures are read,
 * how swipes and dots turn pages, and what a tap on a title does. EveryDevice draws the real lobby
 * once for each screen size, while Pages works on the phone with one title installed. The page
 * being viewed is shared by all lobbies, so tests either begin with enter(), which goes to page 0,
 * or rely on the page that was left.
 */
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "shell/SoundManager.h"
#include "slot/catalogue/TitleFactory.h"
#include "slot/scenes/lobby/ZDGameThumb.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/wheels/ZDDailySpinScene.h"
#include "stage/device/Files.h"
#include "stage/drawing/Painter.h"
#include "tests/lobby/InLobby.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/Finger.h"
#include "tests/support/InstalledTitles.h"
#include "ui/Geometry.h"
#include "ui/Nodes.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/sheets/AssetNames.h"

namespace {

// The title that is tapped is on the device.
class Pages: public InLobby {
protected:
    Pages() { installTitle(playable); }
    void tapTitle() { tap(lobby->thumbPosOnPage(playable)); }

    static constexpr int playable = 1;
};

class EveryDevice: public InLobby, public testing::WithParamInterface<stage::Size> {};

}

TEST_P(EveryDevice, EveryTitleHasAPlaceOfItsOwnOnTheScreen)
{
    use(GetParam());
    openDrawingContext();
    stage->attachPainter();
    enter();
    const auto keep = [this](const std::string& name) {
        frames(3, 0.25f);
        // The rounded width in the name keeps the pictures of the four screens from replacing one
        // another.
        keepPicture(stage->getPainter()->readFrame(),
                    "lobby-" + std::to_string(std::lround(GetParam().width)) + "-" + name);
    };
    frames(4, 5); // the tip has gone
    keep("first");

    std::set<int> seen;
    for (int page = 0; page < lobby->pageCount(); ++page) {
        lobby->changePage(page, 0);
        std::vector<stage::Rect> taken;
        for (ZDGameThumb* thumb : lobby->thumbs()) {
            const stage::Vec2 middle = thumb->toWorld(thumb->getPosition());
            // Thumbs of other pages are hidden or beside the screen; they are measured when their
            // own page is turned to.
            if (!hierarchicallyVisible(thumb) || middle.x < 0 || middle.x > GetParam().width)
                continue;
            const float side = thumb->getBoundingBox().size.width * worldScaleX(thumb);
            EXPECT_GT(side, 0) << thumb->getGameId() << " has no picture";
            const stage::Rect box{middle.x - side / 2, middle.y - side / 2, side, side};
            EXPECT_TRUE(box.minX() >= 0 && box.maxX() <= GetParam().width) << thumb->getGameId();
            for (const stage::Rect& other : taken)
                EXPECT_TRUE(intersectRect(box, other).isEmpty()) << thumb->getGameId();
            taken.push_back(box);
            seen.insert(thumb->getGameId());
        }
    }
    EXPECT_EQ(std::ssize(seen), ZumoraGame::noGame + 1) << "all titles, and \"coming soon\"";
    keep("last");
}

INSTANTIATE_TEST_SUITE_P(Lobby, EveryDevice,
                         testing::Values(stage::Size(568, 320), stage::Size(693, 320),
                                         stage::Size(1024, 768), stage::Size(1105, 768)));

TEST_F(Pages, OnlyThePicturesNearThePlayerAreReadAndBeforeHeTurnsToThem)
{
    // A page counts when all its thumbs have pictures: pages with at least one are gathered first,
    // then those with a gap are taken out.
    const auto pagesWithPictures = [this] {
        std::set<int> pages;
        for (const ZDGameThumb* thumb : lobby->thumbs())
            if (thumb->getBoundingBox().size.width > 0)
                pages.insert(thumb->page);
        for (const ZDGameThumb* thumb : lobby->thumbs())
            if (thumb->getBoundingBox().size.width == 0)
                pages.erase(thumb->page); // not all of them
        return pages;
    };
    enter();
    pass(1);
    EXPECT_EQ(pagesWithPictures(), (std::set{0, 1, 2}));
    tap(midPoint(lobby->pageBtn(17)));
    pass(1);
    // Around page 17 one page back and two pages on are read, and the earlier ones stay. After the
    // turn back to 16 the two pages ahead lie in the other direction, which adds 15 and 14.
    EXPECT_EQ(pagesWithPictures(), (std::set{0, 1, 2, 16, 17, 18, 19}));
    lobby->moveToPrevPage();
    pass(1);
    EXPECT_EQ(pagesWithPictures(), (std::set{0, 1, 2, 14, 15, 16, 17, 18, 19}));
}

TEST_F(Pages, ASwipeTurnsOnePageAndOpensNothing)
{
    // Either speed or distance turns a page: 60 points in 0.1 seconds are enough, and so are 280
    // in 3 seconds, about half of the 568 points of a page. 30 points in a second are neither, and
    // the first and last page hold against a fling.
    const struct {
        const char* what;
        int from;
        float distance;
        float seconds;
        int to;
    } cases[] = {
        {"a short way from a title's picture", 0, -30, 1, 0},
        {"a short way back", 3, 30, 1, 3},
        {"a fling", 3, -60, 0.1f, 4},
        {"a fling back", 3, 60, 0.1f, 2},
        {"slowly half a page", 3, -280, 3, 4},
        {"slowly half a page back", 3, 280, 3, 2},
        {"before the first", 0, 200, 0.1f, 0},
        {"behind the last", 25, -200, 0.1f, 25},
    };
    enter();
    for (const auto& test : cases) {
        SCOPED_TRACE(test.what);
        lobby->changePage(test.from, 0);
        drag(lobby->thumbPosOnPage(playable), test.distance, test.seconds);
        pass(1);
        ASSERT_TRUE(isHome());
        EXPECT_EQ(ZDLobbyScene::viewingPage(), test.to);
        const ZDGameThumb* const thumb = lobby->thumbs().at(10 * test.to);
        const int id = thumb->getGameId();
        // The thumb at this index may belong to a neighbouring page, which lies 568 points further
        // for each page. Taking that out leaves its place on its own page, so a page that has not
        // come to rest exactly would show.
        EXPECT_NEAR(worldPosition(thumb).x + 568 * (test.to - thumb->page),
                    lobby->thumbPosOnPage(id).x, 0.01);
    }
}

TEST_F(Pages, ATouchWhileThePagesSlideBackDoesNotTurnThemForward)
{
    enter();
    lobby->changePage(5, 0);
    lobby->moveToPrevPage();
    pass(0.1f);
    // The slide from page 5 to 4 is still under way here; the touch must let it end on 4 and not
    // turn back to 5.
    tap({2, 160});
    pass(1);
    EXPECT_EQ(ZDLobbyScene::viewingPage(), 4);
}

TEST_F(Pages, ADotLeadsToItsPageAndTheNextLobbyOpensThere)
{
    enter();
    tap(midPoint(lobby->pageBtn(17)));
    pass(1.5f);
    // Made without enter(), which would go to page 0 and hide whether the new lobby remembers page
    // 17.
    lobby = stage::create<ZDLobbyScene>();
    stage::scenes().replace(lobby.get());
    pass(0.1f);
    for (int page = 0; page < lobby->pageCount(); ++page)
        EXPECT_EQ(lobby->pageBtn(page)->getOpacity(), page == 17 ? 255 : 0);
    EXPECT_EQ(lobby->thumbPage(170), 17);
    EXPECT_EQ(worldPosition(lobby->thumbOf(170)), lobby->thumbPosOnPage(170));
}

TEST_F(Pages, ATapOpensTheMachine)
{
    Value opened;
    stage::events().listen("ZD_GAME_CHANGED_NOTIFICATION", [&opened](void* change) {
        opened = static_cast<ValueMap*>(change)->at("game");
    });
    enter();
    tapTitle();
    pass(2);
    EXPECT_TRUE(dynamic_cast<ZDMainScene*>(stage::scenes().getRunning()));
    EXPECT_EQ(opened.asInt(), playable);
}

TEST_F(Pages, ATitleThatCannotBePlayedLeavesThePlayerInTheLobby)
{
    const std::string reels = game->gameClass(playable);
    const TitleFactory written = titleFactoryFor(reels);
    SoundManager::getInstance().loadSounds();
    enter();
    pass(3);
    // Without a factory the machine cannot be made. The real one is put back before the second
    // tap, which needs it to open the title.
    registerTitle(reels, nullptr);
    tapTitle();
    pass(1);
    registerTitle(reels, written);
    EXPECT_TRUE(isHome());
    EXPECT_TRUE(SoundManager::getInstance().isBackgroundMusicPlaying());
    tapTitle();
    EXPECT_FALSE(isHome()) << "taps are still heard";
}

TEST_F(Pages, ATitleUnderMaintenanceTakesNoTapAlsoInALobbyThatStands)
{
    const auto close = [](const char* titles) {
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                                {{"GamesUnderMaintenance", titles}});
        Defaults::getInstance().readDefaults();
    };
    const auto hasSign = [this] {
        return labelOn(lobby->thumbOf(playable), "DIALOG_MORE_GAMES_MAINTENANCE_LINE1") != nullptr;
    };
    close("hw");
    enter();
    tapTitle();
    EXPECT_TRUE(isHome());
    close("");
    pass(1.1f);
    EXPECT_FALSE(hasSign());
    close("hw");
    // No time has passed since the title was closed, so the tap itself has to look at the new
    // defaults and put up the sign; waiting for the lobby's next update would open the machine.
    tapTitle();
    EXPECT_TRUE(isHome()) << "it was closed a moment ago";
    EXPECT_TRUE(hasSign());
    close("");
    pass(1.1f);
    tapTitle();
    EXPECT_FALSE(isHome());
}

TEST_F(Pages, ALobbyThatWasLeftIsGoneWithAllItsThumbs)
{
    enter();
    const stage::Ref<stage::Node> thumb = lobby->thumbOf(playable);
    tapTitle();
    pass(2);
    // The one holder left is this test, so neither the stage nor a running action still keeps the
    // lobby. The same then goes for the thumb once the lobby is released.
    EXPECT_EQ(lobby->holderCount(), 1);
    lobby = nullptr;
    pass(0.1f);
    EXPECT_EQ(thumb->holderCount(), 1);
}

TEST_F(Pages, BackInTheLobbyTheDailySpinKeepsNoPicturesInMemory)
{
    const std::string background = HDname("zd_s_dsback.jpg");
    enter();
    stage::scenes().push(stage::create<ZDDailySpinScene>());
    pass(1);
    // Proves that the name is right and the picture was loaded; otherwise its absence after the
    // pop would say nothing.
    ASSERT_NE(stage::textures().find(background), nullptr);
    stage::scenes().pop();
    pass(0.1f);
    EXPECT_EQ(stage::textures().find(background), nullptr);
}
