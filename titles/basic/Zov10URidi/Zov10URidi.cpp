// The wild in the centre is a small wheel: after a win a light circles it and rests on the
// multiplier.

#include "base/Random.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/reels/Stops.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <set>

namespace {

using namespace stage;

struct Segment {
    const char* cover;
    const char* label;
    Vec2 edge; // of the cell, and of the two pictures that touch it
    const char* sound;
};
constexpr std::array<Segment, 4> segments{{{"wilddimmed4", "2x", {1, 0.5f}, "bw_wild_01.caf"},
                                           {"wilddimmed3", "3x", {0.5f, 0}, "bw_wild_02.caf"},
                                           {"wilddimmed1", "5x", {0, 0.5f}, "bw_wild_03.caf"},
                                           {"wilddimmed2", "10x", {0.5f, 1}, "bw_wild_04.caf"}}};
constexpr int segmentCount = segments.size();
constexpr int firstWheelWild = 5; // that of the first segment; the others follow

constexpr float dimTime = 0.1f; // these three for each segment
constexpr float stepTime = 0.15f;
constexpr float blinkTime = 0.3f;
constexpr int blinks = 3;

// All multipliers in one row: "2, 3, 5 & 10".
class ZDZov10URidiPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({})

private:
    void createPayTableMultiplierRows(const Multipliers& multipliers) override
    {
        std::set<int> values;
        for (const auto& [symbol, multiplier] : multipliers)
            values.insert(multiplier);
        if (values.empty())
            return;
        std::string list;
        for (const int value : values) {
            if (!list.empty())
                list += value == *values.rbegin() ? " & " : ", ";
            list += std::to_string(value);
        }
        const std::string text = fillText(LocalizedString("PAYTABLE_RANDOMLY_MULTIPLIES"), {list});
        addRow(makeRow({.symbols = {multipliers.rbegin()->first}, .text = text}));
    }
};

// It only shows the multiplier that the landed wild has had all along.
class MultiplierWheel: public Mechanism {
public:
    using Mechanism::Mechanism;

    void draw() override
    {
        wheel = create<Node>();
        wheel->setName("multiplier wheel");
        wheel->setPosition(reels.symbolSpriteAt(centreReel, centreRow)->getPosition());
        wheel->setVisible(false);
        wheel->addChild(titlePicture(reels, "wildbase"));
        for (const Segment& segment : segments) {
            const Vec2 place{(segment.edge.x - 0.5f) * reels.symbolSize.width,
                             (segment.edge.y - 0.5f) * reels.symbolSize.height};
            segmentCovers.push_back(titlePicture(reels, segment.cover, place, segment.edge));
            wheel->addChild(segmentCovers.back());
            wheel->addChild(titlePicture(reels, segment.label, place, segment.edge));
        }
        wheel->addChild(titlePicture(reels, "wildword"));
        reels.addToSymbolLayer(wheel);
    }

    void allReelsStopped(const std::function<void()>& stopped) override
    {
        const int target = centreSymbol(reels) - firstWheelWild;
        if (target < 0 || target >= segmentCount || prizes().empty())
            return stopped();
        wheel->setVisible(true);
        Actions steps;
        for (Sprite* cover : segmentCovers) {
            cover->setVisible(false);
            steps.push_back(on(cover, sequence({show(), wait(dimTime)})));
        }
        const int turns = randi(2, 4);
        for (int step = 0; step < turns * segmentCount + target; ++step)
            steps.push_back(light(step % segmentCount, stepTime));
        steps.push_back(call([this] { showMultiplierMessage(); }));
        for (int blink = 0; blink < blinks; ++blink)
            steps.push_back(sequence({light(target, blinkTime), wait(blinkTime)}));
        steps.push_back(on(wheel, hide()));
        steps.push_back(call(stopped));
        reels.runAction(sequence(steps));
    }

private:
    const std::vector<MatchedPrize*>& prizes() const
    {
        return reels.getSlot()->getMatchedPrizes()->prizes();
    }

    Action* light(int segment, float seconds) const
    {
        return on(segmentCovers[segment],
                  sequence({hide(), titleSoundAction(reels, segments[segment].sound),
                            wait(seconds), show()}));
    }

    void showMultiplierMessage() const
    {
        for (const MatchedPrize* prize : prizes())
            if (prize->multiplier >= 2)
                return reels.mainScene()->showActiveMessage(
                    fillText(LocalizedString("BW_MULTIPLIER_MSG"), {prize->multiplier}),
                    ZDMessageWindow::Slide, 1);
    }

    Node* wheel = nullptr; // in the symbol layer
    std::vector<Sprite*> segmentCovers; // its children; a segment is lit while its cover is hidden
};

class ZDZov10URidiReelNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"7", "bar3", "bar2", "bar1",
                              "wildmerged", "wildmerged", "wildmerged", "wildmerged"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDZov10URidiPayTableDialog>})

private:
    MultiplierWheel wheel{*this};
};
IN_CATALOGUE(ZDZov10URidiReelNode)

}
