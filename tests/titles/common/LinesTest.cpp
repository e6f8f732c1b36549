// Prizes beside the pay lines as lines, and the sounds of lines, on a small machine.

#include "slot/engine/Slot.h"
#include "tests/support/players/AtTestMachine.h"
#include "tests/support/players/Ears.h"
#include "titles/common/Title.h"

namespace {

constexpr std::uint8_t b = 2;
constexpr std::uint8_t e = 5;
const std::vector lineAndScatters{0, 0, 0};
// With the last reel one place further on, its "B" leaves the middle of the window, so no line
// wins and the prizes of "E" and "D" are left.
const std::vector onlyScatters{0, 0, 1};

// Declared hands this out by reference, so playWith has to fill it before it opens the machine.
// Each call replaces the data of the case before.
TitleData sheet;

struct Declared: DeclaredReelsNode<> {
    const TitleData& declaration() const override { return sheet; }
};

struct CountingEars: Ears {
    using Ears::play;
    int play(int id, float gain, float pitch, float pan, bool loop) override
    {
        // Counted by the id of the sound, and then passed on, so the caller still gets the answer
        // of Ears.
        ++plays[id];
        return Ears::play(id, gain, pitch, pan, loop);
    }
    std::map<int, int> plays;
};

class LinesPlay: public AtTestMachine {
protected:
    // The first reel shows D, B and E. The scatter E pays most, then the line of B, then the
    // scatter D. Two lines, so that winning ones are drawn.
    void playWith(TitleData data, const std::vector<int>& stops)
    {
        sheet = std::move(data);
        ASSERT_TRUE(open<Declared>(TestDefinition({"F,D,B,E,F,A", "F,F,B,F,F,A", "F,A,B,F,F,A"})
                                       .with("paylines", "448,273")
                                       .withPrize("SCATTER-CREDITS D", "D", {2})
                                       .withPrize("SCATTER-CREDITS E", "E", {20})));
        forceStops(stops);
        reels().repeatBet();
        // Being idle is not enough here: the display of the prizes has to end too, so that
        // shownLines gathers from a play that is over.
        ASSERT_TRUE(waitUntil([&] { return isIdle() && !reels().isShowingPrizes(); }));
    }

    // A letter for each: the symbol in its first cell.
    std::string shownLines() const
    {
        std::string letters;
        // Gathers the lines anew and then walks them with the reels' own cursor, so a call leaves
        // that cursor at the end of the list.
        for (reels().gatherMatchedPaylines(); !reels().matchedPaylines.isOver();
             reels().matchedPaylines.next()) {
            const MatchedPaylines::MP& line = reels().matchedPaylines.current();
            letters += reels().symbolName(slot().window().symbolAt(line.cells.front()));
            EXPECT_NE(prizeOfLine(reels(), line), nullptr);
        }
        return letters;
    }
};

TEST_F(LinesPlay, ScattersAreShownOnceAndWhereTheTitleWantsThem)
{
    // The table order sorts by what is paid, so "E" with 20 goes before the line of "B" and "D"
    // with 2 after it: "EBD". The manners after the lines keep "B" in front and differ in how many
    // scatters follow and in which order. The last case has a filter that picks neither scatter.
    const struct {
        ExtraLines extra;
        std::vector<int> stops;
        const char* shown;
    } cases[] = {{{}, lineAndScatters, "B"},
                 {{isScatterPrize, ExtraLines::inTableOrder}, lineAndScatters, "EBD"},
                 {{isScatterPrize, ExtraLines::firstAfterLines}, lineAndScatters, "BE"},
                 {{isScatterPrize, ExtraLines::allAfterLines}, lineAndScatters, "BED"},
                 {{isScatterPrize, ExtraLines::reversedAfterLines}, lineAndScatters, "BDE"},
                 {{isScatterPrize, ExtraLines::whenNoLineWon}, lineAndScatters, "B"},
                 {{isScatterPrize, ExtraLines::whenNoLineWon}, onlyScatters, "ED"},
                 {{isAward, ExtraLines::allAfterLines}, lineAndScatters, "B"}};
    for (const auto& [extra, stops, shown] : cases) {
        playWith({.extraLines = extra}, stops);
        EXPECT_EQ(shownLines(), shown) << "in the manner " << extra.shown;
    }
}

TEST_F(LinesPlay, ALineSoundsForItsOwnCellsAndTakesNoLongerForIt)
{
    // The manager in use goes first, then the counting one takes its place. The test keeps a bare
    // pointer to it for looking and does not delete it.
    SoundManager::destroyInstance();
    auto* const ears = new CountingEars;
    SoundManager::keep(ears);
    ears->loadSounds();

    const struct {
        std::uint8_t symbol;
        LineSound::Played played;
        int times;
    } cases[] = {{b, LineSound::forEachCell, 3},
                 {b, LineSound::withLine, 1},
                 {b, LineSound::beforeLine, 1},
                 {e, LineSound::forEachCell, 0}, // in view, but on no line
                 {e, LineSound::withLine, 0}};
    for (const auto& [symbol, played, times] : cases) {
        // The same ears serve all cases, so the counts of the case before have to go.
        ears->plays.clear();
        playWith({.lineSounds = {{{.ids = {symbol}}, "zd_login.caf", played}}}, lineAndScatters);
        // A sound that was not played has no entry, and the brackets then make one with 0, which
        // is what the cases of "E" expect.
        EXPECT_EQ(ears->plays[reels().sound("zd_login.caf")], times) << "in the manner " << played;
        EXPECT_FLOAT_EQ(reels().prizeSequenceDuration(), 0.5f);
    }
}

}
