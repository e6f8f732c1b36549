/*
 * Compares the places where the machine puts its reels with those measured on the painted
 * backgrounds, for three screen sizes. The measurements come from a text table, one device to a
 * line, and both phone sizes share one entry.
 */
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/AtMachine.h"

#include <fstream>
#include <sstream>

namespace {

// Where titles' backgrounds are painted as reels: the first of them, and the way to the next.
struct Windows {
    float left = 0;
    float top = 0;
    float width = 0;
    float height = 0;
    float step = 0;
};

Windows windowsOn(const std::string& device)
{
    std::ifstream file(REEL_PLACES);
    for (std::string line; std::getline(file, line);) {
        std::istringstream words(line);
        std::string name;
        Windows found;
        // A line holds a one-word name and five numbers; a line that is short or has other text
        // fails the extraction and is passed over.
        words >> name >> found.left >> found.top >> found.width >> found.height >> found.step;
        if (words && name == device)
            return found;
    }
    return {};
}

class ReelPlaces: public AtMachine {};

TEST_F(ReelPlaces, TheBackgroundIsPaintedAsReelsJustWhereTheyStand)
{
    struct Device {
        const char* name;
        stage::Size size;
        const char* pictures;
    };
    for (const auto& [name, size, pictures] :
         {Device{"phone", phone, "phone"}, Device{"tall phone", tallPhone, "phone"},
          Device{"tablet", tablet, "tablet"}}) {
        SCOPED_TRACE(name);
        use(size);
        ASSERT_TRUE(sitDownAt("ZDClassicReelsNode"));
        const Windows painted = windowsOn(pictures);
        constexpr float unseen = 0.3f; // of a point
        for (int reel = 0; reel < 3; ++reel) {
            // Taking off the background's own corner makes the place relative to the picture.
            const stage::Vec2 corner = reels().toWorld(reels().posForReel(reel))
                - reels().getBackground()->toWorld({0, 0});
            EXPECT_NEAR(corner.x, painted.left + static_cast<float>(reel) * painted.step, unseen);
            // The stage counts y upward and the table downward, so the reel's lower edge is
            // compared with top plus height.
            EXPECT_NEAR(size.height - corner.y, painted.top + painted.height, unseen);
        }
        EXPECT_NEAR(reels().reelWidth - 2 * reels().reelMargin, painted.width, unseen);
        EXPECT_NEAR(reels().reelsAreaSize.height, painted.height, unseen);
        leave();
    }
}

}
