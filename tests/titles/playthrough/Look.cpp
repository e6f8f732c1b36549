// One sheet of pictures of a title, for people to look at.

#include "game/ZDConfig.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "stage/drawing/Painter.h"
#include "stage/text/Label.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/Folders.h"
#include "tests/support/players/Ears.h"
#include "tests/titles/playthrough/AtTitle.h"
#include "tests/titles/playthrough/Inspection.h"
#include "tests/titles/playthrough/Sheet.h"
#include "ui/Design.h"

#include <numeric>
#include <sstream>

namespace {

constexpr float frameTime = 1.0f / 20;
constexpr int framesToAppear = 8; // from its first frame until something new is well in view
constexpr int captionHeight = 20;
constexpr float pictureHeight = 318; // two phones and two tablets fill a line of the sheet

struct Moment {
    bool bringsNews = false; // a sound or a kind of node comes for the first time
    bool reelsSpin = false;
};

// So many frames of a round: more of them where something new comes than where it only goes on, and
// few of spinning reels.
std::vector<int> chooseFrames(const std::vector<Moment>& moments, int count)
{
    const int frames = static_cast<int>(moments.size());
    const double newsCount
        = static_cast<double>(std::ranges::count_if(moments, &Moment::bringsNews));
    // All frames share 0.5 * (news + 1), and each piece of news adds 1: with 100 frames and 3
    // pieces, 0.02 a frame makes 2 against 3. The + 1 keeps the sum above 0 where nothing new
    // comes.
    std::vector<double> interest(frames, 0.5 * (newsCount + 1) / frames);
    for (int frame = 0; frame < frames; ++frame)
        interest[std::min(frame + framesToAppear, frames - 1)] += moments[frame].bringsNews;
    for (int frame = 0; frame < frames; ++frame)
        interest[frame] *= moments[frame].reelsSpin ? 0.3 : 1;
    std::partial_sum(interest.begin(), interest.end(), interest.begin());
    std::vector<int> chosen;
    for (int picture = 0; picture < count; ++picture) {
        // The middle of each of `count` equal shares: a sum of 5 for 4 pictures gives 0.625,
        // 1.875, 3.125 and 4.375. The first frame whose running sum reaches the share is taken.
        const double share = interest.back() * (picture + 0.5) / count;
        int frame = static_cast<int>(std::ranges::lower_bound(interest, share) - interest.begin());
        // Pictures are at least 4 frames apart, until the cap below lets the last frame come more
        // than once. The frames never go backwards, which lookAt relies on.
        if (!chosen.empty())
            frame = std::max(frame, chosen.back() + framesToAppear / 2);
        chosen.push_back(std::min(frame, frames - 1));
    }
    return chosen;
}

// Plays each happening once to choose its frames, then again on phone and tablet to take the
// pictures. The shots are filed by their place, so they may be taken in another order than
// keepSheet lays them out.
class Look: public AtTitle {
public:
    explicit Look(const Request& request): AtTitle(request)
    {
        openDrawingContext();
        stage->attachPainter();
        // Frames pass unpainted; drawn() paints when a picture is due.
        stage->setDrawsFrames(false);
        thinkingTime = 3;
    }

private:
    struct Shot {
        std::string caption;
        stage::Image picture;
    };
    // Their places on the sheet: the line of pictures, then the place in it.
    using Shots = std::multimap<std::pair<int, int>, Shot>;

    void TestBody() override
    {
        // Kept before the search for happenings, so that lookAround can come back to the title as
        // it was before.
        const Round::Start firstVisit = startWith(0);
        std::vector<Find> finds = findHappenings();
        if (request.only.empty())
            std::erase_if(finds, [](const Find& find) { return find.happening->name == "loss"; });
        // Chosen once and used for both devices, so that their pictures follow the same course of
        // frames.
        std::vector<std::vector<int>> chosen;
        for (const Find& find : finds)
            chosen.push_back(framesOf(find, finds.size()));

        stage->setEmitsParticles(true);
        for (const int device : {0, 1}) {
            leave();
            use(device == 0 ? phone : tablet);
            // On a tablet it would cover a part of the first reel.
            ZDConfig::getInstance().tournamentPanelVisible = device == 0;
            if (request.only.empty())
                lookAround(firstVisit);
            for (std::size_t index = 0; index < finds.size(); ++index)
                lookAt(finds[index], chosen[index], device);
        }
        keepSheet();
        inspection.report();
    }

    std::vector<int> framesOf(const Find& find, std::size_t findCount)
    {
        const std::vector<Moment> moments = momentsOf(find);
        const std::string& name = find.happening->name;
        if (!request.only.empty())
            return chooseFrames(moments, 16);
        // The counts are even, because phone and tablet take alternate entries: 8 frames make 4
        // pictures for each.
        if (name != "line win" && name != "big win")
            return chooseFrames(moments, findCount <= 4 ? 8 : 4);
        // Shortly before the lines are over, or before the player closes the celebration.
        const int early = name == "big win" ? 30 : 6;
        const int frame = std::max(static_cast<int>(moments.size()) - early, 0);
        // The same frame twice, one entry per device. A big win of 100 frames gives 70 and 70.
        return {frame, frame};
    }

    std::vector<Moment> momentsOf(const Find& find)
    {
        comeBackTo(find.start);
        std::vector<Moment> moments;
        std::set<std::pair<const std::type_info*, std::string>> kinds;
        Sign::Glimpses caught;
        std::size_t known = 0;
        std::size_t nextNews = 0;
        const auto watch = [&] {
            // The test never fits, so the search runs through all visible nodes and records each.
            isOnScreen([&](stage::Node& node) {
                kinds.emplace(&typeid(node), node.getName());
                return false;
            });
            find.happening->sign.look(reels(), caught);
            const std::size_t all = kinds.size() + caught.size() + Ears::install().heard.size()
                - Ears::install().heard.count("zd_reel_stop.caf");
            // What comes close together is one piece of news.
            const bool isNews = std::exchange(known, all) != all && moments.size() >= nextNews;
            // The count was stored even if the change came too soon, so that it isn't taken for
            // news later. Sixteen frames, 0.8 s, have to pass between two pieces.
            if (isNews)
                nextNews = moments.size() + 2 * framesToAppear;
            // In the first frame everything is new, which says nothing; it still starts the wait.
            moments.push_back({isNews && !moments.empty(), reels().spinning()});
            return true;
        };
        play(find.start, {.step = frameTime, .watch = watch});
        return moments;
    }

    void lookAround(const Round::Start& firstVisit)
    {
        comeBackTo(firstVisit);
        frames(15, 0.1f);
        shoot({0, 0}, "at rest", stage::view().getVisibleRect());
        lookAtFurtherTips();
        ZDPayTableDialog* const table = openPayTable();
        for (int page = 0; table && page < table->pageCount(); ++page) {
            table->dotClicked(page);
            frames(4, 0.5f);
            const stage::Rect& box = table->getBox();
            shoot({0, 2}, "pay table, page " + std::to_string(page + 1),
                  {table->toWorld(box.origin), box.size});
        }
    }

    // Those that wait for their turn, or for a bet that is too low.
    void lookAtFurtherTips()
    {
        // Collects the hidden tips and hides the others, so that each picture below shows one of
        // these tips alone.
        std::vector<ZDHotTip*> waiting;
        for (const auto& child : reels().getChildren())
            if (auto* const tip = dynamic_cast<ZDHotTip*>(child.get())) {
                if (!tip->isVisible())
                    waiting.push_back(tip);
                tip->hide();
            }
        for (ZDHotTip* const tip : waiting) {
            tip->show(0);
            frames(10, 0.1f);
            shoot({0, 1}, "a further tip", stage::view().getVisibleRect());
            tip->hide();
        }
        frames(10, 0.1f);
    }

    // Phone and tablet take turns.
    void lookAt(const Find& find, const std::vector<int>& chosen, int device)
    {
        comeBackTo(find.start);
        const int line = 1 + static_cast<int>(find.happening - happenings.data());
        int frame = 0;
        // The phone takes entries 0, 2, 4 and so on, the tablet 1, 3, 5.
        std::size_t next = device;
        const auto watch = [&] {
            // A loop, since several entries may name the same last frame.
            for (; next < chosen.size() && chosen[next] <= frame; next += 2)
                shoot({line, static_cast<int>(next)}, captionOf(find, frame),
                      stage::view().getVisibleRect());
            ++frame;
            return true;
        };
        play(find.start, {.step = frameTime, .watch = watch});
        if (request.only.empty())
            return;
        frames(40, frameTime);
        // Comes behind the last chosen place. Phone and tablet share it, and the multimap keeps
        // equal places in the order they were added.
        shoot({line, static_cast<int>(chosen.size())}, "two seconds after the round",
              stage::view().getVisibleRect());
    }

    static std::string captionOf(const Find& find, int frame)
    {
        std::ostringstream caption;
        caption << find.happening->name << " (pays " << find.round.paid << "), "
                << static_cast<float>(frame + 1) * frameTime << " s";
        return caption.str();
    }

    stage::Image drawn(stage::Size pixels)
    {
        // The window is set back afterwards, because the round goes on at its own size.
        const stage::Size window = stage::view().getWindowPixels();
        stage::view().setWindowPixels(pixels);
        stage->paint();
        stage::Image image = stage->getPainter()->readFrame();
        stage::view().setWindowPixels(window);
        return image;
    }

    void shoot(Shots::key_type place, const std::string& caption, const stage::Rect& area)
    {
        inspection.readTexts();
        const stage::Size device = stage::view().getDesignSize();
        // Twice the wanted height, halved again after painting. A box 160 high gets a scale of
        // 3.975 and ends 318 high, just as a whole screen does.
        const float scale = 2 * pictureHeight / area.size.height;
        // Rects count y from the bottom, pictures from the top: in a view 320 high, an upper edge
        // at 300 lies 20 down.
        const stage::Vec2 topLeft{area.minX(), device.height - area.maxY()};
        const stage::Size window(std::ceil(device.width * scale), std::ceil(device.height * scale));
        shots.emplace(place,
                      Shot{caption, halved(drawn(window), {topLeft * scale, area.size * scale})});
    }

    void keepSheet()
    {
        leave();
        stage::view().setContentScaleFactor(1);
        Sheet sheet;
        for (auto& [place, shot] : shots) {
            const stage::Size strip(static_cast<float>(shot.picture.width), captionHeight);
            // With design size and window both set to the strip, one unit is one pixel, and the
            // caption is as wide as its picture.
            stage::view().setDesignSize(strip);
            stage::view().setWindowPixels(strip);
            auto* const label = stage::create<stage::Label>(shot.caption, design::boldFont, 15.0f);
            label->setPosition(strip.width / 2, strip.height / 2);
            stage::scenes().getRunning()->addChild(label);
            sheet.add(drawn(strip), std::move(shot.picture));
            // Otherwise the next caption would be drawn together with this one.
            label->removeFromParent();
        }
        keepPicture(sheet.whole(), request.code);
        std::cout << testOutputFolder() << "/pictures/" << request.code << ".png" << std::endl;
    }

    // Exists before the constructor's body runs, so what is logged while the drawing context opens
    // is noted too.
    Inspection inspection;
    Shots shots;
};

}

AtTitle* newLook(const Request& request) { return new Look(request); }
