// The costliest frame of a title's happenings: all that the game's thread does before GL begins.

#include "stage/drawing/Canvas.h"
#include "tests/support/players/Ears.h"
#include "tests/titles/playthrough/AtTitle.h"
#include "tests/titles/playthrough/Stopwatch.h"
#include "ui/sheets/AtlasTextureReader.h"

#include <iomanip>
#include <span>
#include <sstream>

namespace {

constexpr float frameTime = 1.0f / 60;
// Each frame counts with its cheapest visit: what other programs add to it differs every time.
constexpr int visits = 3;

struct Frame {
    double milliseconds = 0;
    std::size_t drawCalls = 0;
    const Happening* happening = nullptr;
    int number = 0; // in its round
};

// Plays the found rounds on a phone, then on a tablet, and tells the dearest frames of each. The
// clock covers the game's step and the filling of a canvas, which is only counted here and not
// painted.
class FrameCost: public AtTitle {
public:
    using AtTitle::AtTitle;

private:
    void TestBody() override
    {
        const std::vector<Find> finds = findHappenings();
        stage->setEmitsParticles(true);
        for (const bool onPhone : {true, false}) {
            std::vector<Frame> frames = visit(finds, onPhone ? phone : tablet);
            for (int done = 1; done < visits; ++done) {
                const std::vector<Frame> again = visit(finds, onPhone ? phone : tablet);
                // The visits are merged place by place, so frame 40 of one has to be frame 40 of
                // the other.
                ASSERT_EQ(again.size(), frames.size()) << "the same rounds take another course";
                // Takes the whole frame, so that its draw calls belong to the time that is kept:
                // 9.1, 7.4 and 8.0 ms leave the second visit's frame.
                std::ranges::transform(frames, again, frames.begin(), [](Frame one, Frame other) {
                    return one.milliseconds < other.milliseconds ? one : other;
                });
            }
            tell(frames, onPhone ? "phone" : "tablet");
        }
    }

    // Whatever the title needs has to be read again, as on a player's first visit.
    std::vector<Frame> visit(const std::vector<Find>& finds, stage::Size device)
    {
        // Leaves the title before the caches are emptied, so that the visit starts by loading it
        // anew.
        leave();
        machine = nullptr;
        frame();
        use(device);
        AtlasTextureReader::forgetAll();
        stage->purgeCachedData();
        Ears::install().letSoundsPlay();
        Ears::install().unloadSoundsForSet(game->gameClass(gameId));
        std::vector<Frame> frames;
        for (const Find& find : finds)
            time(find, frames);
        return frames;
    }

    void time(const Find& find, std::vector<Frame>& frames)
    {
        comeBackTo(find.start);
        draw();
        Stopwatch stopwatch;
        int number = 0;
        const auto begin = [&] {
            // Restarts right before the click, so frame 0 bears the cost of starting the spin, but
            // not the way back to the start or the draw above.
            stopwatch = {};
            machine->spinClicked();
        };
        const auto watch = [&] {
            const std::size_t drawCalls = draw();
            frames.push_back({stopwatch.milliseconds(), drawCalls, find.happening, number++});
            // Comes last, so that storing the frame isn't charged to the next one.
            stopwatch = {};
            return true;
        };
        EXPECT_TRUE(play(find.start, {frameTime, begin, watch}).cameToRest);
    }

    std::size_t draw()
    {
        // The canvas holds one frame at a time, or the count would include the frames before.
        canvas.clear();
        stage::scenes().draw(canvas);
        return canvas.getItems().size() + canvas.getShapeItems().size();
    }

    void tell(std::vector<Frame> frames, const std::string& device) const
    {
        // Without frames there would be no costliest and no middle one to read below.
        ASSERT_FALSE(frames.empty());
        // Sorted from dear to cheap, so the middle element is the median; the most draw calls have
        // to be searched for separately.
        std::ranges::sort(frames, std::greater(), &Frame::milliseconds);
        std::ostringstream line;
        line << std::fixed << std::setprecision(2);
        for (const Frame& frame : std::span(frames).first(request.thorough ? 8 : 1))
            line << request.code << " " << device << ": " << frame.milliseconds << " ms with "
                 << frame.drawCalls << " draw calls in frame " << frame.number << " of \""
                 << frame.happening->name << "\"\n";
        line << "    " << frames.size() << " frames, the middle one "
             << frames[frames.size() / 2].milliseconds << " ms; at most "
             << std::ranges::max(frames, {}, &Frame::drawCalls).drawCalls << " draw calls\n";
        std::cout << line.str() << std::flush;
    }

    void TearDown() override
    {
        canvas.clear();
        AtTitle::TearDown();
    }

    stage::Canvas canvas;
};

}

AtTitle* newFrameCost(const Request& request) { return new FrameCost(request); }
