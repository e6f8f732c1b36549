/*
 * Runs a bonus on a grid of four-slice wheels behind doors. Config::read makes a prize table for
 * each wheel, and init lays the wheels out column by column on a layer that stays hidden until the
 * doors have shut. A spin draws the result of each unlocked wheel at once and owes its prize, so
 * the turning only shows what is already settled. Each wheel reports its stop to the board, and
 * the last one leads to the blinking of the new locks. After that either another spin starts or
 * the bonus ends and the doors take the board away.
 */
#include "titles/bonus/RuzozidEzOdaViz/Bonus.h"

#include "base/Strings.h"
#include "platform/android/UserDefaults.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/wheel/WheelActions.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/bonus/ReelCovers.h"
#include "titles/common/cells/CellColumns.h"
#include "ui/Nodes.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"

#include <algorithm>

using namespace stage;

namespace {

// In slice order. The names also complete picture names, such as "bonuswofslideblue" and
// "bonuswofslideblueglow".
constexpr const char* sliceColours[]{"blue", "green", "magenta", "yellow"};
constexpr int sliceCount = std::size(sliceColours);
// Whole laps of the first wheel in a spin, before the part of a lap that leads to the drawn slice.
constexpr int leastTurns = 3;

}

// One wheel, of which the upper part shows; its first slice is at the top.
class ZDKOSBonusCell: public RectClip {
public:
    using RectClip::init;
    bool init(ZDReelsNode& title, Size size, PrizeTable slices);

    // Of the slice drawn last; a cell with one is locked.
    std::int64_t prize() const { return won; }
    // Draws at once. Each further wheel of a spin turns once more.
    void spin(int order, std::function<void()> stopped);
    FiniteTimeAction* prizeAnimation() const;

private:
    void addSlice(int slice);
    std::int64_t coinsOf(int slice) const;

    ZDReelsNode* reels = nullptr;
    PrizeTable slices;
    Node* wheel = nullptr; // a child
    // One for each slice, in slice order, so that `current` finds the glow of the slice at the
    // top.
    std::vector<Node*> glows;
    int current = 0;
    // Zero until a spin draws a prize, and zero again after a blank one.
    std::int64_t won = 0;
};

bool ZDKOSBonusCell::init(ZDReelsNode& title, Size size, PrizeTable slices)
{
    // Centred on the origin, since the board places a cell by its centre.
    const Rect area{{-size.width / 2, -size.height / 2}, size};
    if (!RectClip::init(area))
        return false;
    // The title and the prizes have to be in place before addSlice, which reads both.
    reels = &title;
    this->slices = std::move(slices);
    addChild(stretchedPicture(title, "bonuswofbase", area));
    addChild(wheel = create<Node>());
    // The hub lies below the middle of the cell, which leaves the lower slices outside the clip.
    wheel->setPositionY(pick(-50.0f, -21.0f));
    for (int slice = 0; slice < sliceCount; ++slice)
        addSlice(slice);
    addChild(titlePicture(title, "bonuswofframe2"));
    addChild(stretchedPicture(title, "bonusframe1", area));
    addChild(titlePicture(title, "bonuswofselector"));
    return true;
}

// Uses the total bet at the time of the call. The labels are made in init and the prize in spin,
// so they agree as long as the bet stays the same in between.
std::int64_t ZDKOSBonusCell::coinsOf(int slice) const
{
    return slices.values[slice].coins(reels->getSlot()->totalBet());
}

void ZDKOSBonusCell::addSlice(int slice)
{
    // Four slices stand at 0, 90, 180 and 270 degrees. The anchor at the bottom middle of each
    // picture lets it turn about the hub.
    const float angle = 360.0f / sliceCount * static_cast<float>(slice);
    const std::int64_t coins = coinsOf(slice);
    const auto add = [&](const std::string& look) {
        Sprite* const picture = titlePicture(*reels, "bonuswofslide" + look, {}, {0.5f, 0});
        picture->setRotation(angle);
        wheel->addChild(picture);
        return picture;
    };
    // A slice without coins looks switched off but still gets a glow, because `glows` is indexed
    // by slice.
    add(coins > 0 ? sliceColours[slice] : "off");
    Sprite* const glow = add(sliceColours[slice] + std::string("glow"));
    glow->setBlend(Blend::Additive);
    glow->setOpacity(0);
    glows.push_back(glow);
    if (coins == 0)
        return;
    if (auto* const label = AddLabel(wheel, [coins] { return coins; },
                                     titleFont(*reels, "bonuswoffont"),
                                     posForAngle(angle, pick(68.0f, 28.0f)))) {
        label->setAnchorPoint({0.5f, 0.5f});
        // Turned with its slice, so the number is upright once that slice is at the top.
        label->setRotation(angle);
        label->setMaxWidth(pick(108, 46));
        label->setFormatter(condensedNumberFormatter);
    }
}

void ZDKOSBonusCell::spin(int order, std::function<void()> stopped)
{
    const int before = std::exchange(current, slices.drawIndex());
    won = coinsOf(current);
    // Slices that the wheel moves on by, from the old one to the new. From 0 to 3 it is (0 - 3 +
    // 4) % 4 = 1, and from 0 to 1 it is 3. Adding sliceCount keeps the remainder from being
    // negative.
    const int quarters = (before - current + sliceCount) % sliceCount;
    // The third wheel (order 2) going from slice 0 to 1 makes 3 + 2 + 3/4 = 5.75 laps. Without the
    // cast the division would drop the quarters.
    auto* const turn = create<WheelRotateAction>(static_cast<float>(leastTurns + order)
                                                 + static_cast<float>(quarters) / sliceCount);
    turn->lapsPerSecond = 1;
    turn->count = sliceCount;
    wheel->runAction(sequence(
        {wait(0.1f * static_cast<float>(order)), create<WheelTimeModifierAction>(turn, true),
         titleSoundAction(*reels, won > 0 ? "kos_wheel_stop_prize.m4a" : ""), call(stopped)}));
}

FiniteTimeAction* ZDKOSBonusCell::prizeAnimation() const
{
    constexpr float step = 0.15f;
    // Two blinks and a last fade-in, 0.75 seconds in all. The glow then stays lit and marks the
    // wheel as locked.
    return on(glows[current],
              sequence({repeat(sequence({fadeIn(step), fadeOut(step)}), 2), fadeIn(step)}));
}

// --- the board

ZDKOSBonus::Config ZDKOSBonus::Config::read(const Definition& feature)
{
    Config config{.size = GridSize::read(feature)};
    for (const std::string& wheel : feature.list("Prizes", config.size.cells())) {
        config.wheels.push_back(readPrizeTable(feature, "Prizes", tokenize(wheel, ","), {}));
        // addSlice and coinsOf index the table by slice without a check, so a table of another
        // size must not get through.
        feature.require(config.wheels.back().size() == sliceCount, "Prizes",
                        "needs four slices in \"" + wheel + "\"");
    }
    return config;
}

bool ZDKOSBonus::init(ZDReelsNode& title, const BonusGameDesign& design, Config config)
{
    if (!init(title, design))
        return false;
    // Comes before addColumn, which hands out the wheels by position. The config is this game's
    // own copy.
    drawOrder(config.wheels);
    addChild(baseLayer = create<Node>(), 0, "Base layer");
    baseLayer->setVisible(false);
    for (int column = 0; column < config.size.width; ++column)
        addColumn(column, config);
    return true;
}

void ZDKOSBonus::addColumn(int column, const Config& config)
{
    const std::vector<Rect> places = cellAreas(*reels, column, config.size.height);
    for (int row = 0; row < config.size.height; ++row) {
        // The count of cells so far is the index of the next wheel: with three rows, the top of
        // the second column gets wheel 3.
        auto* const cell
            = create<ZDKOSBonusCell>(*reels, places[row].size, config.wheels[cells.size()]);
        cell->setPosition(places[row].center());
        baseLayer->addChild(cell, 0, fillText("Cell %d,%d container ", {column, row}));
        cells.push_back(cell);
    }
    addDoors(columnArea(*reels, column));
}

void ZDKOSBonus::addDoors(const Rect& area)
{
    // Each door covers half the column and rests just outside it, where the clip hides it. For a
    // column from y = 100 to 400, the doors start at 400 and -50 and travel 150 each, to meet at
    // 250.
    const Size half{area.size.width, area.size.height / 2};
    Node* const both = create<Node>();
    const auto add = [&](const char* picture, float y) {
        Node* const door = stretchedPicture(*reels, picture, {{area.origin.x, y}, half});
        both->addChild(door);
        return door;
    };
    doors.push_back({add("transitiondoorst", area.maxY()),
                     add("transitiondoorsb", area.origin.y - half.height), half.height});
    addChild(clippedNode(both, area), 1, "Reel cover clipped");
}

FiniteTimeAction* ZDKOSBonus::doorsAction(bool opening)
{
    const CoverTimes times(opening);
    ActionList shut;
    ActionList open;
    // Opening is the exact reverse of shutting, so the doors end where they began and the action
    // can run again when the bonus is over.
    for (const auto& [top, bottom, travel] : doors)
        for (const auto& [door, way] : {std::pair(top, -travel), std::pair(bottom, travel)}) {
            shut.push_back(on(door, easeElasticOut(moveBy(times.move, {0, way}), 2)));
            open.push_back(on(door, easeOut(moveBy(times.move, {0, -way}), 2)));
        }
    // The board appears or disappears only while the doors are shut.
    return sequence({wait(0.5f), together(shut),
                     call([this, opening] { baseLayer->setVisible(opening); }), wait(times.hold),
                     together(open)});
}

// The board leaves behind the celebration, not after it.
FiniteTimeAction* ZDKOSBonus::transitionAction(bool entering)
{
    // Leaving needs no action here, as allReelsStopped runs the doors itself.
    return entering ? doorsAction(true) : nullptr;
}

// Needs at least one unlocked wheel; otherwise no stop would be reported and the bonus would stand
// still. allReelsStopped checks this before it calls.
void ZDKOSBonus::spinReels()
{
    const UserDefaultsTogether oneSave;
    reels->mainScene()->clearActiveMessage(0);
    locking.clear();
    // Locked wheels are passed over. Their prizes were owed in the spin that drew them and must
    // not be owed twice.
    for (ZDKOSBonusCell* cell : cells)
        if (cell->prize() == 0) {
            // The counter gives each wheel its order, 0, 1, 2 and so on, and ends up as the number
            // of stops to wait for.
            cell->spin(pendingStops++, [this, cell] { reelStopped(cell); });
            owe(cell->prize());
        }
}

void ZDKOSBonus::reelStopped(ZDKOSBonusCell* cell)
{
    // Only the first prize of a spin brings up the message.
    if (cell->prize() > 0) {
        if (locking.empty())
            say("KOS_RETRIGGER", 10);
        locking.push_back(cell);
    }
    if (--pendingStops == 0)
        after(0.5f, [this] { allReelsStopped(); });
}

void ZDKOSBonus::allReelsStopped()
{
    ActionList blinks;
    for (const ZDKOSBonusCell* cell : locking)
        blinks.push_back(cell->prizeAnimation());
    const auto goOn = [this] {
        showWon(1);
        // Goes on only if this spin locked a wheel and some wheel is still open. all_of takes a
        // prize other than zero as true.
        if (!locking.empty() && !std::ranges::all_of(cells, &ZDKOSBonusCell::prize))
            return spinReels();
        end();
        runAction(sequence({wait(1), doorsAction(false)}));
    };
    runAction(sequence({together(blinks), call(goOn)}));
}
