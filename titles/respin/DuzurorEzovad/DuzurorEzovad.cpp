// Wilds with a multiplier's badge lock their reels in rays for a respin, and every new wild takes
// the lock over.

#include "shell/SoundManager.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/respins/LockingWilds.h"
#include "titles/common/respins/SeriesWin.h"
#include "titles/common/symbols/BadgedSymbol.h"

namespace {

// Prepares five hidden ray sprites for each visible reel and animates them over the reels that
// wilds have locked. ElectricLocks leaves the locking itself to LockingWilds: draw() places the
// sprites, and showLockedReels() later picks them out by reel. The reels node owns the locks and
// calls stopRays() as soon as prizes stop being shown, which hides the sprites and silences their
// sounds.
const WhichSymbols WildSymbols{.startingWith = {"W"}};

TIP(ZDWIFeature,
    {.name = "WI.Bonus", .width = {410, 180}, .y = {48, 22}, .title = "ofeature",
     .content = {Image{.name = "wild", .at = {{-124, 76}, {-52, 38}}, .scale = 0.5},
                 Text{.key = "HOTTIP_WI_FEATURE", .size = {44, 19.8}, .at = {{52, 80}, {21, 40}}}}})

PAY_TABLE(ZDDuzurorEzovadPayTableDialog,
          {.anyOf = {{.when = {.atLeast = 3}, .show = Show::firstSymbol}},
           .multipliers = noMultiplierRows,
           .rows = {{.pictures = {{.name = "wild", .scale = usualScale}},
                     .text = "PAYTABLE_WI_FEATURE"}}})

CELEBRATION(ZDWICelebrationNode,
            {.sound = "wi_total_bonus_win.caf", .titleDown = {70, 20},
             .youveWonAbove = {70, 31}, .coinsBelow = {150, 67}})

BADGED_SYMBOL(ZDWISymbol, {.value = numberAfter("W"), .picture = "multipx", .share = {0.5f, 0.3f}})

struct Ray {
    const char* frames;
    // The last number put into the %02d of the file names, so 18 ends on wi_a_fngrleft_18.png. At
    // a fixed 12 frames per second, a larger number also makes the ray last longer.
    int lastFrame;
    Place at; // of its top left corner, from the reel's bottom left one
    // Counted in seconds from the start of the reel's animation, not from the end of the ray
    // before, because all rays of a reel run together.
    float delay = 0;
    bool flipped = false;
};
// The table must outlive the locks, since each placed ray keeps a pointer to its row here.
constexpr Ray raysOfReel[] = {
    {"wi_a_fngrleft_", 18, {.tablet = {-42, 460}, .phone = {-21, 196}}},
    {"wi_a_fngrleft_", 18, {.tablet = {182, 460}, .phone = {76, 196}}, 0, true},
    {"wi_a_fnrgtop_", 14, {.tablet = {-20, 466}, .phone = {-10, 199}}, 0.1f},
    {"wi_a_fnrgtop_", 14, {.tablet = {-20, 26}, .phone = {-10, 13}}, 0.2f},
    {"wi_a_fnrggoingup_", 14, {.tablet = {-16, 460}, .phone = {-8, 196}}, 0.25f},
};

class ElectricLocks: public LockingWilds {
public:
    using LockingWilds::LockingWilds;

    void draw() override
    {
        for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
            for (const Ray& ray : raysOfReel) {
                stage::Sprite* const sprite
                    = titlePicture(reels, ray.frames + std::string("01.png"),
                                   reels.posForReel(reel) + ray.at.get(), {0, 1});
                // The anchor {0, 1} is the top left corner, so doubling the size leaves that
                // corner where the table puts it.
                sprite->setScale(2);
                sprite->setFlippedY(ray.flipped);
                sprite->setVisible(false);
                reels.addChild(sprite);
                rays.push_back({reel, &ray, sprite});
            }
    }

    void stopRays()
    {
        for (const Placed& placed : rays)
            placed.sprite->setVisible(false);
        // The member is emptied before the loop, so a second call finds no sounds to stop again.
        for (const int sound : std::exchange(electricity, {}))
            SoundManager::getInstance().stopSound(sound);
    }

private:
    struct Placed {
        int reel;
        const Ray* ray;
        stage::Node* sprite; // a child of the reels
    };

    // Ignores the cells it is given and goes by lockedReels(), so the rays play over each locked
    // reel and not just where a new wild landed.
    Action* showLockedReels(const std::vector<Cell>&) override
    {
        Actions all;
        for (const int reel : lockedReels())
            all.push_back(getRaysAnimation(reel));
        return stage::together(all);
    }

    Action* getRaysAnimation(int locked)
    {
        using namespace stage;
        // The sound starts when the action runs, not when it is built, and only then is its id
        // noted for stopRays(). Two locked reels start it twice and leave two ids.
        Actions all{call([this] {
            electricity.push_back(
                SoundManager::getInstance().play(reels.sound("wi_electricity.caf")));
        })};
        for (const auto& [reel, ray, sprite] : rays) {
            if (reel != locked)
                continue;
            Action* const frames = titleAnimation(reels, ray->frames + std::string("%02d.png"),
                                                  {.last = ray->lastFrame, .perSecond = 12});
            // The third ray, for example, stays hidden for 0.1 seconds, appears, plays up to frame
            // 14 and hides again.
            all.push_back(on(sprite, sequence({wait(ray->delay), show(), frames, hide()})));
        }
        return together(all);
    }

    std::vector<Placed> rays;
    std::vector<int> electricity; // the sounds that may still play
};

class ZDDuzurorEzovadReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {forEachName("W", "wild"), "7Green", "7Red", "bar2", "bar1"},
                  .tunes = {1, 3, 5},
                  .tips = {tipOf<ZDWIFeature>},
                  .payTable = payTableOf<ZDDuzurorEzovadPayTableDialog>,
                  .bigWin = celebratedBy<ZDWICelebrationNode>})

    SymbolNode* createSymbolNode(int, int) override { return stage::create<ZDWISymbol>(this); }

    void stopShowingPrizes() override
    {
        DeclaredReelsNode::stopShowingPrizes();
        locks.stopRays();
    }

private:
    ElectricLocks locks{*this, WildSymbols, {.message = "FREE_SPIN_MSG", .locksStopButton = true}};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDDuzurorEzovadReelsNode)

}
