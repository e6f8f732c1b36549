/*
 * Runs the bonus wheel whose slices pay percentages of two pots. readPrizes turns the title's
 * definition into slices; init then stores them with the pots' amounts, and initPrizes fixes the
 * coins of each slice before anything is drawn. When a slice is drawn, the keeper empties the
 * stored pots at once, but the title shows this only when the prizes are processed. A main pot win
 * adds a celebration, which then takes over leaving the wheel from wofEnded.
 */
#include "titles/wheel/VerorUvAdoz/ZDVerorUvAdozWoF.h"

#include "base/Strings.h"
#include "shell/SoundManager.h"
#include "slot/machine/TitleFiles.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/wheel/VerorUvAdoz/Confetti.h"
#include "titles/wheel/VerorUvAdoz/ZDCMCelebrationNode.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

#include <algorithm>

using namespace stage;

namespace {

// Used both to read the prizes and to draw the wheel, as initPrizes takes one entry of the list
// for each slice drawn.
constexpr int wheelSlices = 8;
// Five digits still fit when written down the slice; from 100,000 on, fillSlice uses the condensed
// form.
constexpr std::int64_t longestColumn = 99'999;

// The x in parts of half the screen's width, the y in points of a tablet.
constexpr Vec2 pilePlaces[] = {{0.10f, 30}, {0.24f, 4}, {0.30f, -36}, {0.13f, -50}, {0.39f, -66},
                               {1.90f, 30}, {1.78f, 4}, {1.70f, -36}, {1.86f, -44}, {1.61f, -66}};

}

ZDVerorUvAdozWoF::Slices ZDVerorUvAdozWoF::readPrizes(const Definition& bonus)
{
    constexpr const char* key = "WoFPrizes";
    std::string kept;
    // Entries with other prefixes are dropped here, and the rest is put into a small definition of
    // its own so that the common reader can handle the list.
    for (const std::string& entry : bonus.list(key))
        if (entry.starts_with("JJ") || entry.starts_with("JC"))
            kept += entry + ",";
    const Slices read
        = ZDReelsNodeWithWoF::readWoFPrizes(Definition({{key, kept}}, {}, "bonus/"), wheelSlices)
              .map([](const std::string& entry) {
                  // The two letters choose the pot and the number after them is the percentage:
                  // JJ100 gives 100% of the main pot, JC25 gives 25% of the secondary one.
                  return Slice{entry.starts_with("JJ"), utils::atoi(entry.substr(2))};
              });
    // highlightIndex can hold one slice, so exactly one must belong to the main pot; the pot box
    // and the test for a main pot win rest on this.
    bonus.require(std::ranges::count(read.values, true, &Slice::ofMainPot) == 1, key,
                  "needs one slice of the main pot");
    return read;
}

// --- building

const WheelDesign& ZDVerorUvAdozWoF::design() const
{
    static const WheelDesign declared{
        .slices = wheelSlices,
        .sheet = "zd_t_veroruvadoz_wof.png", .background = "cm_s_wofback.jpg",
        .base = {"wofborder", "wofwheel"},
        .slicePictures = {"wofredslice", "wofgreenslice"}, .highlightedSlice = "wofjackpotslice",
        .lamps = {.count = 120, .radius = {345, 147}, .firstAngle = 277.75f, .on = "zk_s_ball.png",
                  .scale = 0.33f},
        .glow = {.name = "wofglowslice", .radius = 1, .anchor = {0.5f, -0.4f}},
        .pointer = {.name = "wofmarker", .radius = {352, 148}, .anchor = {0.5f, 1}},
        .hub = {.name = "wofcenter"},
        .button = {.frames = "cm_b_wofspin_%s.png", .glow = "cm_b_wofspin_o.png",
                   .up = "cm_b_wofspintitle_u.png", .disabled = "cm_b_wofspintitle_o.png",
                   .pressed = "cm_b_wofspintitle_d.png"},
        .music = "cm_roulette_music.m4a"};
    return declared;
}

bool ZDVerorUvAdozWoF::init(ZDReelsNodeWithWoF* machine, const Slices& ofTitle, Pots held,
                            Keeper ofPots)
{
    // These must be set before the base class's init, during which initPrizes reads the slices and
    // the pots.
    slices = ofTitle;
    pots = held;
    keeper = std::move(ofPots);
    if (!DeclaredWheel::init(machine))
        return false;
    // The wheel opens three slices past the main pot's one, wrapping round: a highlightIndex of 6
    // among 8 slices gives 9 % 8 = 1. Turning the container by minus that slice's angle brings the
    // slice to angle 0.
    currentSlice = (highlightIndex + 3) % sliceCount;
    wheelContainer->setRotation(-angleOf(currentSlice));
    return true;
}

void ZDVerorUvAdozWoF::initPrizes()
{
    for (int slice = 0; slice < sliceCount; ++slice) {
        const auto [ofMainPot, percent] = slices.values[slice];
        const float pot = static_cast<float>(ofMainPot ? pots.main : pots.secondary);
        // A pot of 50,000 at 20% gives 10,000 coins. The amount is fixed here, so the pots can be
        // emptied before it is paid.
        const std::int64_t coins = Value(double{pot / 100 * static_cast<float>(percent)}).asInt64();
        if (ofMainPot) {
            highlightIndex = slice;
            // The prize's type matters later: addPotBox casts the prize at highlightIndex back to
            // WoFPayJackpot without a check.
            addPrize<WoFPayJackpot>(slices.weights[slice])->value = coins;
        } else {
            addPrize<WoFPayCredits>(slices.weights[slice])->value = coins;
        }
    }
}

void ZDVerorUvAdozWoF::fillSlice(int slice)
{
    constexpr Measure radius{310, 132};
    constexpr const char* font = "cm_f_coins.fnt";
    // The main pot's slice carries a picture instead of its amount, which stands in the box that
    // addPotBox builds.
    if (slice == highlightIndex)
        addOnSlice(slice, {"wofjackpot", radius, {0.5f, 1.02f}});
    else if (const std::int64_t coins = coinsAt(slice).value; coins <= longestColumn)
        writeDownSlice(slice, radius, font);
    else
        addOnSlice(slice, radius,
                   {.font = font, .formatter = condensedNumberFormatter, .anchor = {0.5f, 1.2f},
                    .scale = 1.2},
                   [coins] { return coins; });
}

void ZDVerorUvAdozWoF::decorate()
{
    addScenery();
    addPotBox();
}

void ZDVerorUvAdozWoF::addScenery()
{
    // Layer -1 puts the piles, the border and the flags behind the wheel.
    Node* const scenery = WheelArt::addLayer(this, "Scenery", {}, -1);
    for (const Vec2 place : pilePlaces) {
        coinPiles.push_back(art().add(scenery, {.name = "coinspile", .anchor = {0.5f, 0}}));
        coinPiles.back()->setPosition(Vec2(place.x * centre.x, 0) + up(place.y));
    }
    if (Sprite* border = SpriteAt(scenery, titleFile(HDname("cm_s_wofbackborder.png")), {}))
        border->setAnchorPoint({0, 0});
    // Stays null if the picture cannot be had, which is why sceneryEntrance tests it again.
    flags = SpriteAt(scenery, titleFile(Sname("cm_s_wofbackflags.png")),
                     {centre.x, layoutSize().height});
    if (flags)
        flags->setAnchorPoint({0.5f, 1});
}

void ZDVerorUvAdozWoF::addPotBox()
{
    potBox = WheelArt::addLayer(this, "Jackpot Box", {centre.x, 0});
    const Rect plate
        = art().add(potBox, {.name = "woflabel", .anchor = {0.5f, 0}})->getBoundingBox();
    art().add(potBox, {.name = "woflabeljackpot"})->setPosition(0, plate.maxY());
    const std::int64_t coins = static_cast<WoFPayJackpot&>(*prizes[highlightIndex]).value;
    art().add(potBox, mainPotNumber({0.5f, 0.6f}, 1), [coins] { return coins; }, plate.center())
        ->setMaxWidth(static_cast<int>(0.9f * plate.size.width));
}

// --- the entrance

FiniteTimeAction* ZDVerorUvAdozWoF::getTransitionAction()
{
    // The lamps start their idle play after the zoom and the scenery's entrance have both ended.
    return sequence({zoomIn(together({titleSoundAction(*reels, "cm_transition.caf"),
                                      sceneryEntrance()}),
                            0.6f),
                     call([this] { showWheelLightsAnimIdle(); })});
}

FiniteTimeAction* ZDVerorUvAdozWoF::sceneryEntrance()
{
    // The pieces are moved away from their places here, while the action is built, and the action
    // brings them back. So it must be built once and then run, and the moves of a piece must
    // cancel its shift: for a pile, -150 + 180 - 30 + 10 - 10 = 0.
    ActionList parts;
    for (float delay = 0; Node* pile : coinPiles) {
        pile->setPosition(pile->getPosition() + up(-150));
        parts.push_back(
            on(pile, sequence({wait(delay), moveBy(0.4f, up(180)), moveBy(0.1f, up(-30)),
                               moveBy(0.1f, up(10)), moveBy(0.1f, up(-10))})));
        // The ten piles start 0.03 s apart, so the last one starts at 0.27 s and rests at 0.97 s.
        delay += 0.03f;
    }
    potBox->setPosition(potBox->getPosition() + up(-150));
    parts.push_back(on(potBox, easeIn(moveBy(0.4f, up(150)), 2)));
    if (flags) {
        const auto soft = [](FiniteTimeAction* move) { return easeInOut(move, 2); };
        flags->setPosition(flags->getPosition() + up(300));
        parts.push_back(
            on(flags, sequence({soft(moveBy(0.4f, up(-300))), soft(moveBy(0.1f, up(66))),
                                soft(moveBy(0.1f, up(-66)))})));
        // Swings the flags 4 degrees and back over the same 0.6 s as their fall and bounce.
        parts.push_back(on(flags, sequence({soft(rotateBy(0.4f, 4)), soft(rotateBy(0.2f, -4))})));
    }
    return together(parts);
}

// --- the prize

void ZDVerorUvAdozWoF::sliceDrawn()
{
    DeclaredWheel::sliceDrawn();
    // Changes the stored pots and the meter, not what is on show, so the title does not give the
    // result away during the spin.
    keeper.empty(currentSlice == highlightIndex);
}

void ZDVerorUvAdozWoF::processPrizes()
{
    DeclaredWheel::processPrizes();
    keeper.showEmptied();
}

void ZDVerorUvAdozWoF::addWonJackpot(std::int64_t coins)
{
    DeclaredWheel::addWonJackpot(coins);
    // The celebration's end leaves the wheel. Its result is kept so that wofEnded does not leave
    // as well, which would cut the show short.
    celebrates = reels->celebrate(
        [&](const auto& end) { return create<ZDCMCelebrationNode>(*reels, coins, end); },
        [this] { leave(0.1f); });
    SoundManager::getInstance().fadeOutBackgroundMusic();
    // The celebration shows the same amount in its own box, so this one makes way.
    potBox->runAction(fadeOut(0.5f));
}

void ZDVerorUvAdozWoF::wofEnded(float delay)
{
    // Without a celebration, nothing else here would close the wheel.
    if (!celebrates)
        leave(delay);
}
