/*
 * Checks how pictures of players are named, fetched, kept and shown. A sprite for an id asks
 * FBFileDownloader, which sends one request over the fake transport and stores the picture under a
 * name made from the id; sprites then switch from their blank texture to it. Requests and their
 * answers need a few frames, so the tests run some before they look.
 */
#include "game/account/FBFileDownloader.h"
#include "game/account/FBProfilePictureSprite.h"
#include "platform/android/CurrentDevice.h"
#include "stage/device/Files.h"
#include "stage/device/Http.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Sprite.h"
#include "tests/support/InGame.h"

#include <algorithm>

class ProfilePictures: public InGame {
protected:
    ProfilePictures()
    {
        // While answered is empty the request fails; each request is written down either way.
        stage::http().setTransport([this](const stage::HttpRequest& request, auto answer) {
            requests.push_back(request.url);
            answer({.succeeded = !answered.empty(), .status = 200, .body = answered});
        });
        // Twice as wide as high, so that showing it in a square has to cut something off.
        const stage::Image wide{200, 100, std::vector<std::uint8_t>(200 * 100 * 4, 255)};
        wide.writePng(udocs("wide.png"));
        picture = stage::files().read(udocs("wide.png"));
    }
    FBProfilePictureSprite* show(const std::string& id)
    {
        auto* node = stage::create<FBProfilePictureSprite>(id, stage::Size{50, 50});
        scene->addChild(node);
        return node;
    }
    // Relies on the picture being the first child of the node.
    static stage::Sprite* shownBy(const FBProfilePictureSprite* node)
    {
        return static_cast<stage::Sprite*>(node->getChildren().front().get());
    }

    std::string picture;
    std::string answered;
    std::vector<std::string> requests;
};

TEST_F(ProfilePictures, AnIdOfAnotherPlayerPlantsNoFile)
{
    // An id made of digits becomes a file name as it is. Of an address only the last part counts,
    // without its query, and it gets .jpg unless it already ends like a picture; so
    // rudirav-math.plist can't replace the game's own file of that name. Ids with other paths, and
    // names that begin with dots, give no file.
    const struct {
        const char* id;
        const char* file; // "" for none
    } cases[] = {
        {"100000000000001", "100000000000001.jpg"},
        {"7", "7.jpg"},
        {"http://x/y/ann.PNG?size=2", "ann.PNG"},
        {"http://x/rudirav-math.plist", "rudirav-math.plist.jpg"},
        {"http://x/zumoradovel-defaults[VIP].plist?a.jpg", "zumoradovel-defaults[VIP].plist.jpg"},
        {"http://x/picture", "picture.jpg"},
        {"http://x/", ""},
        {"http://x/...png", ""},
        {"../state", ""},
        {"a/b", ""},
        {"", ""},
    };
    for (const auto& test : cases) {
        const std::string path = FBFileDownloader::fbProfilePicturePathFor(test.id);
        EXPECT_EQ(path, *test.file ? udocs(test.file) : "") << test.id;
        requests.clear();
        FBFileDownloader::getInstance().addToFBDownloadQueue(test.id, true);
        // An id without a file must not cause a request either.
        EXPECT_EQ(requests.empty(), !*test.file) << test.id;
    }
}

TEST_F(ProfilePictures, AreFetchedOnceForAllWhoShowThem)
{
    answered = picture;
    auto* first = show("42");
    auto* second = show("42");
    show("");
    const stage::Texture* blank = shownBy(first)->getTexture();
    frames(2, 0.1f);
    // Two sprites share one request, and the empty id sends none.
    ASSERT_EQ(requests.size(), 1u);
    EXPECT_TRUE(requests[0].ends_with("/img/vp/42.jpg")) << requests[0];
    // The third sprite is made after the picture has arrived and must show it without asking
    // again.
    for (const auto* node : {first, second, show("42")})
        EXPECT_NE(shownBy(node)->getTexture(), blank);
    EXPECT_EQ(requests.size(), 1u);

    // Cut to the middle.
    use(phone);
    stage::view().setContentScaleFactor(1);
    first->setSizeInPoints({50, 50});
    // From 200 by 100 pixels the middle square starts 50 from the left; its 100 pixels are halved
    // to fill 50 points.
    EXPECT_EQ(shownBy(first)->getTextureRect(), stage::Rect(50, 0, 100, 100));
    EXPECT_EQ(shownBy(first)->getScale(), 0.5f);
}

TEST_F(ProfilePictures, ABadAnswerIsNotKept)
{
    auto* node = show("100000000000001");
    frames(2, 0.1f);
    answered = "<html>Please log in to this network</html>";
    for (int i = 0; i < 2; ++i) {
        FBFileDownloader::getInstance().addToFBDownloadQueue("100000000000001", false);
        frames(2, 0.1f);
    }
    // One request came from the sprite and failed; the other two brought a web page. Had that page
    // been kept as the picture, the last request would not have been sent.
    EXPECT_EQ(requests.size(), 3u);
    EXPECT_TRUE(shownBy(node)->getTexture());
}

TEST_F(ProfilePictures, PlayersWithoutAnAccountShowTheirMachine)
{
    // The letters dv at the start mark a player without an account, who gets a picture of the
    // game's machine. The rest of the id doesn't matter, so the fb inside dvfb0c isn't taken for
    // an account.
    const std::string machine = game->tournamentPictureId("dv12", 5);
    EXPECT_TRUE(machine.starts_with("http")) << machine;
    EXPECT_NE(machine, game->tournamentPictureId("dv12", 6));
    EXPECT_EQ(game->tournamentPictureId("dvfb0c", 5), machine) << "any letters can be in an id";
    EXPECT_EQ(game->tournamentPictureId("dv12", ZumoraGame::noGame), "");
    EXPECT_EQ(game->tournamentPictureId("fb7", 5), "7");
    // After fb there must be digits and nothing else.
    for (const char* madeUp : {"fb", "fb7x", "fbhttp://example.test/a.png", "fbFBFreeGift", "xfb7"})
        EXPECT_EQ(game->tournamentPictureId(madeUp, 5), "") << madeUp;
}
