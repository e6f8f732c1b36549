// What must hold for every title, in each of its happenings.

#include "game/ZDConfig.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PayTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/features/Features.h"
#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "stage/text/TextHolder.h"
#include "tests/support/Reading.h"
#include "tests/titles/playthrough/AtTitle.h"
#include "tests/titles/playthrough/Inspection.h"
#include "tests/titles/playthrough/WinReader.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr int framesBetweenReadings = 3;

// That have faded in, beside the hot tips.
void addTextsOn(stage::Node& node, std::set<std::string>& texts)
{
    // Returning here leaves out the whole branch, so texts inside a hidden node or a hot tip
    // aren't collected either.
    if (!node.isVisible() || dynamic_cast<HotTip*>(&node))
        return;
    const auto* const label = dynamic_cast<stage::TextHolder*>(&node);
    // Only the label's own opacity counts: at 254 it is still fading and is left out, though its
    // children are visited all the same.
    if (label && node.getOpacity() == 255)
        texts.insert(label->getString());
    for (const auto& child : node.getChildren())
        addTextsOn(*child, texts);
}

// On each reel the one whose symbol is nearest to the drawn line.
std::vector<Cell> cellsUnderLine(int line, ZDReelsNode& reels)
{
    // The way must run from left to right and begin left of the first reel, because each reel
    // needs a bend on either side of its x.
    const std::vector<stage::Vec2> way = reels.wayOfPayLine(line);
    std::vector<Cell> cells;
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel) {
        // The symbol gives only the reel's x; the height comes from the line.
        const stage::Node* const symbol = reels.symbolSpriteAt(reel, 0);
        const float x = reels.toNode(symbol->getParent()->toWorld(symbol->getPosition())).x;
        const auto end = std::ranges::find_if(way, [x](stage::Vec2 bend) { return bend.x >= x; });
        const auto start = std::prev(end);
        // Between bends at (0, 10) and (100, 30), a reel at x = 50 is halfway and gets y = 20.
        const float y = std::lerp(start->y, end->y, (x - start->x) / (end->x - start->x));
        cells.push_back(reels.cellAtPosition(reels.toWorld({x, y})));
    }
    return cells;
}

// Plays the happenings of one title, first on the phone and then on the tablet. Each find carries
// a start and the round that came of it, and the replays on both devices are compared with that
// round. After a failure the loops go on but try no further find.
class PlayThrough: public AtTitle {
public:
    explicit PlayThrough(const Request& request): AtTitle(request)
    {
        // tryOnTablet() doubles this, so its frames last 0.1 s in a thorough run and 0.5 s in a
        // quick one.
        step = request.thorough ? 0.05f : 0.25f;
        framesBetweenPresses = request.thorough ? 1 : 2;
        autoplayStops = request.thorough ? 24 : 1;
    }

private:
    void TestBody() override
    {
        openAtLowestBet();
        // Taken before the search, so that a picture first decoded during one of its rounds is
        // reported.
        std::set<std::string> pictures = decodedPictures();
        const std::vector<Find> finds = findHappenings();
        expectNoPicturesBut(pictures);
        // The pay table is opened only after the picture check, so that nothing it may decode is
        // laid to a play.
        readEverywhere("phone");
        for (const Find& find : finds)
            if (!HasFailure())
                tryOnPhone(find);

        leave();
        use(tablet);
        ASSERT_TRUE(sitDown(gameId));
        // Listed afresh for the machine just opened, before its first replay.
        pictures = decodedPictures();
        for (const Find& find : finds)
            if (!HasFailure() && !isSkipped(find))
                tryOnTablet(find);
        expectNoPicturesBut(pictures);
        readEverywhere("tablet");

        leave();
        // The test's own pointer is cleared and two more frames run before the nodes are counted,
        // so the count is taken with the machine left.
        machine = nullptr;
        frames(2, 1);
        inspection.countNodes();
        inspection.report();
    }

    // It may raise the bet for its pot, but the next machine opens at the player's own.
    void openAtLowestBet()
    {
        // A reference into the shared settings: the 0 written through it is there when the next
        // machine opens, and the check below sees any change made to it meanwhile.
        int& chosenBet = ZDConfig::getInstance().betIndex;
        const int usual = std::exchange(chosenBet, 0);
        leave();
        ASSERT_TRUE(sitDownAt(game->gameClass(gameId)));
        frames(2, 0.1f);
        EXPECT_EQ(chosenBet, 0) << "opening it changes the player's bet";
        for (const auto kind : {BetBanners::Raised, BetBanners::Lowered})
            EXPECT_FALSE(reels().features().banners.isShown(kind))
                << "a banner tells of a bet of the machine";
        // The usual bet goes back between two machines: after this one is left and before the next
        // one opens.
        leave();
        chosenBet = usual;
        ASSERT_TRUE(sitDown(gameId));
    }

    // Decoding one takes many frames' time: a machine does that when it opens.
    static void expectNoPicturesBut(const std::set<std::string>& before)
    {
        // With an empty list the loop below would blame every picture, so this check names the
        // cause first.
        EXPECT_FALSE(before.empty()) << "not even the machine's own pictures are found";
        for (const std::string& name : decodedPictures())
            if (!before.contains(name))
                ADD_FAILURE() << name << " is decoded in the middle of a play";
    }

    // Nothing happens in it that doesn't in a big win.
    static bool isOrdinary(const Find& find)
    {
        const std::string& name = find.happening->name;
        // The name decides, so a title's own happening called "loss" or "line win" counts as
        // ordinary too.
        return name == "loss" || name == "line win";
    }
    // In a quick run these are not disturbed on the phone and are left out on the tablet.
    bool isSkipped(const Find& find) const { return !request.thorough && isOrdinary(find); }

    static std::string nameOf(const Find& find, const std::string& device)
    {
        return "\"" + find.happening->name + "\" on the " + device + ": "
            + testing::PrintToString(find.round);
    }

    // What is in it then can be read only until the next bet.
    static bool emptiesPot(const Round& round)
    {
        const ValueMap& stored = round.storedAfter.asMap();
        return round.extraCoins() != 0
            && std::ranges::any_of(stored, [](const auto& kept) { return isKeyOfPot(kept.first); });
    }

    // Whichever line wins.
    void expectLinesToLightUpOverTheirCells() const
    {
        if (!reels().mustShowPaylineCircles())
            return;
        const Slot& slot = *reels().lastPlayedSlot();
        // Each cell of the line must be among those found under the drawing; further cells there
        // do no harm. includes() needs both ranges sorted alike, so cellsUnderLine() has to keep
        // its order from the first reel to the last.
        for (const auto& line : slot.payTable()->prizeSets().front().lines)
            EXPECT_TRUE(
                std::ranges::includes(line->coords(), cellsUnderLine(line->index(), reels())))
                << "line " << line->index() + 1 << " lights up over other cells";
    }

    void readTextsNowAndThen()
    {
        // A quick run reads at frames 3, 6, 9 and so on. The count isn't reset between happenings.
        if (++frameCount % framesBetweenReadings == 0 || request.thorough)
            inspection.readTexts();
    }

    void tryOnPhone(const Find& find)
    {
        SCOPED_TRACE(nameOf(find, "phone"));
        const Round round = playPatiently(find.start, [this] { readTextsNowAndThen(); });
        if (HasFailure())
            return;
        expectLinesToLightUpOverTheirCells();
        expectAsFound(round, find);
        const std::string sum = std::to_string(find.happening->shownWin(round));
        EXPECT_EQ(shownWin(), sum)
            << "the win label; where it rightly shows less than was paid, the row says `showing`";
        if (HasFailure())
            return;
        WinReader wins;
        const auto read = [&] { wins.look(shownWin(), step); };
        // A skipped happening still gets one replay that is walked away from, but only if it paid,
        // as otherwise there is no win to watch.
        if (isSkipped(find)) {
            if (round.paid > 0)
                wins.expectWholeWins(walkAway(find.start, round, read), sum);
            return;
        }
        // Holds the texts that stand at the end of the attended round. Where it stays empty, the
        // loop over it below asks for nothing.
        std::set<std::string> shown;
        // An ordinary round is over before pots that take turns have all been seen.
        if (!isOrdinary(find) && !emptiesPot(round))
            addTextsOn(reels(), shown);
        const Sign& sign = find.happening->sign;
        Sign::Glimpses caught;
        std::set<std::string> seen;
        // Each frame of this replay feeds three collectors: the sign's glimpses, the texts and the
        // win label. sign.holds() below relies on the glimpses, since a sign made by during() is
        // false until its own has been caught.
        const Round unattended = disturb(find.start, round, [&] {
            sign.look(reels(), caught);
            addTextsOn(reels(), seen);
            read();
        });
        wins.expectWholeWins(unattended, sum);
        for (const std::string& text : shown)
            EXPECT_TRUE(seen.contains(text)) << "in autoplay \"" << text << "\" is cut short";
        EXPECT_TRUE(sign.holds(unattended, caught))
            << "in autoplay the player doesn't get to see it: " << unattended;
    }

    void tryOnTablet(const Find& find)
    {
        SCOPED_TRACE(nameOf(find, "tablet"));
        comeBackTo(find.start);
        const auto watch = [this] {
            readTextsNowAndThen();
            return true;
        };
        // Frames twice as long as `step` can bring out a result that depends on their length:
        // expectAsFound() then sees another sum or other stored values.
        expectAsFound(play(find.start, {.step = 2 * step, .watch = watch}), find);
        expectLinesToLightUpOverTheirCells();
    }

    // It was found after many other rounds, and is played again by one who has just come back.
    static void expectAsFound(const Round& again, const Find& find)
    {
        EXPECT_TRUE(again.cameToRest) << "the machine hangs";
        // Only what was paid and what is stored must agree; the sounds, for one, aren't compared.
        EXPECT_TRUE(again.paid == find.round.paid && again.storedAfter == find.round.storedAfter)
            << "after leaving and coming back it is " << again
            << "\nSomething isn't stored or read back, or hangs on the frames' length.";
    }

    // The pay table and the title's own tips, in every language.
    void readEverywhere(const std::string& device)
    {
        if (HasFailure())
            return;
        const ZDPayTableDialog* const table = openPayTable();
        if (!table)
            return;
        EXPECT_GT(table->getRowCount(), 0) << "the pay table is empty";
        for (const char* language : languages) {
            SCOPED_TRACE(std::string("the device speaks \"") + language + "\" and is a " + device);
            speak(language);
            // Made anew for each language, as the one opened above was there before speak(). The
            // cast to a reference throws if this is another kind of dialog.
            expectReadable(dynamic_cast<const ZDPayTableDialog&>(*reels().createPayTable()));
            // Ids count up from 0 and the first null ends the loop, so they must have no gap.
            for (int id = 0; Feature* const feature = reels().features().getFeature(id); ++id) {
                const auto tips = [feature] {
                    return std::array<const HotTip*, 2>{feature->getHotTipInitial(),
                                                        feature->getHotTipRaiseBet()};
                };
                const auto earlier = tips(); // in another language
                // Must follow speak(), so that new tips are in the language just set. A tip whose
                // pointer is still the same afterwards wasn't made again and isn't read.
                feature->build();
                for (const HotTip* tip : tips())
                    if (tip && std::ranges::count(earlier, tip) == 0)
                        expectReadable(*tip);
            }
        }
        // What is played after this runs in English again.
        speak("en");
    }

    // One for the whole test, so the report at the end covers both devices.
    Inspection inspection;
    int frameCount = 0;
};

}

AtTitle* newPlayThrough(const Request& request) { return new PlayThrough(request); }
