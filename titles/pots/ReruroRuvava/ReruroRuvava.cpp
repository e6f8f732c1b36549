// All three nymphs in view send their sparks to a meter, whose last point pays the pot.

#include "slot/engine/Slot.h"
#include "slot/machine/TitleFiles.h"
#include "slot/machine/definition/Definition.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/art/Flare.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/StoredState.h"
#include "titles/pots/ReruroRuvava/NymphSparks.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"
#include "ui/text/Labels.h"

namespace {

using namespace stage;

// The count is kept under this key in the title's stored state, so changing the string would start
// the count again from 0.
constexpr const char* pointsKey = "accumulated_jackpot_points";

TIP(ZDNGFeature,
    {.name = "NG.Jackpot", .width = {420, 200}, .y = {110, 50}, .title = "otitle",
     .content = {Column{.items = {Row{.items = {Text{.key = "HOTTIP_NG_LINE1", .size = {45, 20.25}},
                                                Image{.name = "pic1", .scale = 0.27},
                                                Image{.name = "pic2", .scale = 0.27},
                                                Image{.name = "pic3", .scale = 0.27}},
                                      .gap = {2, 1}},
                                  Text{.key = "HOTTIP_NG_LINE2", .size = {45, 20.25}}},
                        .y = {66, 33}}}})

PAY_TABLE(ZDReruroRuvavaPayTableDialog, {.rows = {{.text = "PAYTABLE_RERURORUVAVA_FEATURE"}}})

CELEBRATION(ZDNGCelebrationNode,
            {.sound = "ng_awesomesign.caf", .delay = Delay::of(0),
             .titleDown = {60, 10}, .labelUp = {10, 7},
             .youveWonAbove = {90, 41}, .coinsBelow = {130, 58}, .letters = "fp",
             .title = "fptitle"})

const Flare symbolAnimation{.frames = "ng_a_fanimsymbol_%02d.png",
                            .run = {.last = 17, .perSecond = 15}, .additive = true};
const Flare labelAnimation{.frames = "ng_a_fanimlabel_%02d.png",
                           .run = {.last = 25, .perSecond = 15}, .additive = true};

// didPlay settles a play at once: it looks for the trio, decides on the pot and stores the new
// count. What the player sees follows later: the nymphs' own line runs the sparks, which raise the
// shown count, and after a win the celebration pays the owed coins. Between the two, shownPoints
// lags behind the stored count on purpose.
class ZDReruroRuvavaReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "bar1"},
                  .tunes = {2},
                  .tips = {tipOf<ZDNGFeature>},
                  .payTable = payTableOf<ZDReruroRuvavaPayTableDialog>,
                  .flames = {.reels = {0, 1, 2}, .color = ColorF{1, 0.3f, 0, 0.5f}}})

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        // Without this entry the limit is 0, and any trio of nymphs then wins the pot, since the
        // test in didPlay compares with -1.
        coinsToAccumulate = definition.wholeOr("CoinsToAccumulate", 0);
    }

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        if (Sprite* const garland = SpriteAt(this, titleFile(HDname("ng_s_backgroundmaintop.png")),
                                             {centerOfReel(1), pick(50.0f, 22.0f)}))
            garland->setAnchorPoint({0.5f, 0});
        // The first run has nothing stored yet, so a 0 is written before the count is read.
        if (storedValue(*this, pointsKey).isNone())
            storeValue(*this, pointsKey, 0);
        // Set before the label is made, because the label takes its value from this field.
        shownPoints = storedPoints();
        pointsLabel = AddLabel(box.node(), [this] { return shownPoints; },
                               titleFont(*this, "fcountfont"), meterPlace());
        if (!pointsLabel)
            return;
        pointsLabel->setAnchorPoint({0.5f, 1});
        // 7 points with a limit of 50 read "7/50". The limit is looked up each time the text is
        // made, not copied here.
        pointsLabel->setFormatter([this](std::int64_t points) {
            return std::to_string(points) + "/" + std::to_string(coinsToAccumulate);
        });
    }

    void didPlay() override
    {
        // The last play may have left the meter behind, one point short or still full before an
        // emptied pot, so each play starts from the stored count.
        showPoints(storedPoints());
        nymphs = findNymphs();
        // The trio in view counts as the last point: with a limit of 50, a shown 49 wins and a
        // shown 48 only goes on to 49.
        potWon = !nymphs.empty() && shownPoints >= coinsToAccumulate - 1;
        // The coins wait in owed until showJackpotCelebration pays them.
        if (potWon)
            pots.takeStored(0, owed);
        // Stored at once, so that the point isn't lost if the sparks are cut short. shownPoints
        // keeps the old value, and featureMatchedAction adds the point when the sparks arrive.
        if (!nymphs.empty())
            storeValue(*this, pointsKey, potWon ? 0 : shownPoints + 1);
    }

    bool isNextReelExpectant(int reel) override
    {
        // Only worth the suspense when one more trio would release the pot. This is the same
        // threshold as in didPlay.
        return shownPoints >= coinsToAccumulate - 1
            && expectant::cellsShowing(*this, {.ids = {Nymph1, Nymph2, Nymph3}}, reel) > 0;
    }

    void gatherMatchedPaylines() override
    {
        DeclaredReelsNode::gatherMatchedPaylines();
        if (!nymphs.empty())
            matchedPaylines.addMatching(nymphLine, nymphs);
    }

    FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // Other lines keep the common action. Only the line added in gatherMatchedPaylines sends
        // sparks.
        if (line.line != nymphLine)
            return DeclaredReelsNode::getMatchedPrizeAction(line);
        // The celebration comes after the sparks in the sequence, so the meter is seen to fill
        // before the pot opens.
        return holding(sequence({featureMatchedAction(),
                                 potWon ? call([this] { showJackpotCelebration(); }) : nullptr}));
    }

    // A won pot has its own celebration, so the common one for big wins stays away.
    bool wonBigWin() override { return !potWon && DeclaredReelsNode::wonBigWin(); }

private:
    static constexpr int nymphLine = ownLine(0);

    int storedPoints() const { return std::max(storedValue(*this, pointsKey).asInt(), 0); }
    Vec2 meterPlace() const { return box[0].title->getPosition(); }

    void showPoints(int points)
    {
        shownPoints = points;
        if (pointsLabel)
            pointsLabel->setValue(points);
    }

    // All their cells, if there are as many different ones as reels.
    std::vector<Cell> findNymphs() const
    {
        // The loop leaves out the top and bottom rows of the window: of 5 rows it looks at 1 to 3.
        const Window& window = getSlot()->window();
        std::vector<Cell> cells;
        std::set<std::uint8_t> different;
        for (int reel = 0; reel < window.width(); ++reel)
            for (int row = 1; row < window.height() - 1; ++row)
                if (const auto id = window.symbolAt(reel, row); id >= Nymph1 && id <= Nymph3) {
                    cells.push_back(cellAt(reel, row));
                    different.insert(id);
                }
        // With three reels, ids 2, 3 and 3 make two different nymphs and give an empty list. Ids
        // 2, 3, 4 and 4 give all four cells, the double one too.
        return std::ssize(different) >= window.width() ? cells : std::vector<Cell>{};
    }

    FiniteTimeAction* featureMatchedAction()
    {
        constexpr float arrival = 1;
        constexpr float boxLights = 1.9f;
        // One pulse lasts 0.65 seconds after its delay, so the one that waits 1.25 ends at 1.9,
        // just as the label's flare starts.
        const auto pulse = [this](float delay) {
            return on(box[0].title, sequence({wait(delay), scaleTo(0.1f, 0.9f),
                                              scaleTo(0.15f, 1.2f), wait(0.2f),
                                              scaleTo(0.1f, 0.9f), scaleTo(0.1f, 1)}));
        };
        // Copies the local values, since it runs after this method has returned.
        const auto lights = [=, this] {
            const Vec2 middle = box[0].plate->getBoundingBox().center();
            symbolAnimation.show(*this, meterPlace(), arrival);
            labelAnimation.show(*this, middle + Vec2(pick(20.0f, 10.0f), 0), boxLights);
        };
        // The last wait keeps the whole action going until the label's flare has played out.
        // Without it, a jackpot's celebration could open over the flare.
        return together({nymphSparksAction(*this, nymphs, meterPlace()),
                         titleSoundAction(*this, "ng_particles_fly.caf"), call(lights),
                         sequence({wait(arrival), call([this] { showPoints(shownPoints + 1); })}),
                         pulse(1.25f), pulse(1.45f),
                         wait(boxLights + labelAnimation.run.seconds())});
    }

    void showJackpotCelebration()
    {
        payWithPlay(*this, owed);
        updateWinAndCredits(0);
        // The meter and the box stay full behind the celebration. They drop to the stored 0 and
        // the emptied pot only once it closes.
        openCelebration<ZDNGCelebrationNode>(*this, {.then = [this] {
                                                 showPoints(storedPoints());
                                                 pots.showEmptied();
                                             }});
    }

    Pots pots{*this, {.showsFeedWithPrizes = true, .showsNextShare = true}};
    // Holds on to pots, so it must be declared after it.
    PotBox box{pots, {.y = {56, 22}, .plate = "flabel",
                      .title = "flabeltitle", .titleAt = {{-118, 40}, {-52, 18}},
                      .font = "fjackpotfont", .labelOn = {0.64f, 0.5f},
                      .labelAnchor = {0.5f, 0.5f}, .labelWidth = 0.56f, .longestRoll = 1}};
    NumericLabelSprite* pointsLabel = nullptr; // in the box
    // What the meter shows, one less than the stored count while sparks are on their way.
    int shownPoints = 0;
    int coinsToAccumulate = 0;

    // Of the play that runs, or the last one.
    std::vector<Cell> nymphs;
    bool potWon = false;
    // Filled by didPlay when the pot is won, paid by showJackpotCelebration.
    OwedCoins owed;
};
IN_CATALOGUE(ZDReruroRuvavaReelsNode)

}
