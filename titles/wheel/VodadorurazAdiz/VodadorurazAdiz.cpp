// A wheel whose clovers raise a multiplier and give another turn; the first number ends it, and is
// paid so many times.

#include "base/Strings.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"
#include "titles/common/wheels/WheelEndPanel.h"
#include "ui/Nodes.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/NumericLabelSprite.h"

using namespace stage;

namespace {

// The reels bring a wheel of twelve positions that turns again as long as it stops on clovers. A
// clover adds to factor, which starts at 1; the first number goes into basePrize and ends the
// bonus. sliceDrawn owes the win as soon as a number is drawn, while the coins are credited from
// the end panel in wofEnded, and both reckon number times factor. A clover is one wide picture
// over two positions, so pictures, labels and turning time go through visualOffset and not by even
// spacing.
constexpr std::uint8_t BonusSymbol = 8;
// Has to stay a multiple of 4, or the pattern in isClover would break where the last position
// meets position 0. Twelve give three clovers and six numbers.
constexpr int wheelSlices = 12;

TIP(ZDLSFeature0,
    {.name = "LS.Feature0", .width = {440, 200}, .y = {55, 20},
     .title = "otitle", .titleAt = {{0, -66}, {0, -33}},
     .content = {Text{.key = "HOTTIP_LS_FEATURE0", .at = {{0, 136}, {0, 68}},
                      .onMarkers = {{.name = "wof", .scale = 0.3}}}}})

TIP(ZDLSFeature1,
    {.name = "LS.Feature1", .width = {440, 200}, .y = {55, 20}, .title = "otitle",
     .content = {Text{.key = "HOTTIP_LS_FEATURE1_L1", .size = {44, 19.8}, .at = {{0, 88}, {0, 44}},
                      .onMarkers = {{.name = "fwofclover", .scale = 0.3}}},
                 Text{.key = "HOTTIP_LS_FEATURE1_L2", .size = {44, 19.8},
                      .at = {{0, 56}, {0, 28}}}}})

PAY_TABLE(ZDVodadorurazAdizPayTableDialog,
          {.rows = {{.symbols = {BonusSymbol}, .text = "PAYTABLE_LS_FEATURE", .symbolsScale = 0.9,
                     .layout = Arranged::onMarker},
                    {.text = "PAYTABLE_LS_FEATURE_DESCRIPTION",
                     .onMarker = {.name = "fwofclover", .scale = 0.3}}},
           .columnDivider = {.level = 0.56, .scale = {1.2f, 2}}})

const WheelNumber multiplierNumber{.font = "ls_f_multipliers.fnt",
                                   .formatter = multiplierLabelFormatter<2, 'x'>};

// The three numbers are the sum that wofEnded passes in: basePrize, factor and their product. The
// base is anchored at its right edge, so a long number grows away from the multiplier beside it.
const EndPanelDesign endPanel{
    .shadesScreen = false,
    .behind = {{.name = "fprizecharacter", .at = {{0, -100}, {0, -50}}, .anchor = {0.5f, 0}},
               {.name = "fprizecoinsr", .at = {{-280, -70}, {-140, -35}}, .anchor = {0.5f, 0},
                .mirrored = true},
               {.name = "fprizecoinsr", .at = {{280, -70}, {140, -35}}, .anchor = {0.5f, 0}}},
    .plate = {.name = "fprizelabel", .at = {{0, -168}, {0, -76}}},
    .title = {.name = "fprizewinner", .anchor = {0.5f, 0.3f}},
    .base = {.number = {.font = "ls_f_winner.fnt", .anchor = {1, 0.5f}},
             .at = {{-12, 60}, {-6, 27}}},
    .multiplier = {.number = multiplierNumber, .at = {{60, 60}, {30, 27}}},
    .total = {.number = {.font = "fprizefont"}, .at = {{0, -44}, {0, -14}}},
    .sound = "ls_winner_sign.caf"};

// Of every four positions the first two are one clover, as wide as the two numbers behind it.
bool isClover(int position) { return position % 4 < 2; }
// The second position of a clover shares the picture that the first one draws; drawing it again
// would lay two on top of each other.
bool hasOwnPicture(int position) { return position % 4 != 1; }
// From where the position would stand on an even wheel, in slices.
float visualOffset(int position)
{
    // Positions 0 to 3 give 0, -1, -0.5 and -0.5. Position 1 so falls back onto position 0, where
    // the clover reaches one slice to each side. The numbers then stand at 1.5 and 2.5 and fill
    // the space from 1 to 3, where the next clover, centred on 4, begins.
    return isClover(position) ? -static_cast<float>(position % 4) : -0.5f;
}

// What an entry like "x2" adds to the multiplier; 0 for a number, which ends the turns.
int raiseIn(const std::string& entry)
{
    // "x2" gives 2, and "50", which has no x, gives 0. initPrizes and the check in
    // readWoFDefinition both rely on this 0 to know a number.
    const auto x = entry.find('x');
    return x == std::string::npos ? 0 : utils::atoi(entry.substr(x + 1));
}

// multiplierAnimation asks for 0.6 seconds, slightly more than the flight of 0.54, so that the
// trail does not run dry on its way.
Particles* trailParticles(float seconds)
{
    Particles* const trail = titleParticles(
        300, "zk_s_ball.png", Blend::Additive,
        {.duration = seconds, .emissionRate = 400, .life = {0.5f, 0.2f}, .angle = {0, 180},
         .startSize = {30, 4}, .endSize = {4, 2}, .startColor = {0.48f, 0.76f, 0, 0.8f},
         .endColor = {0.38f, 0.66f, 0, 0.8f}, .endColorVariance = {0.1f, 0.1f, 0, 0.2f},
         .speed = {70, 10}});
    // No pointer to the trail is kept after the flight begins, so it has to take itself away;
    // otherwise one would stay behind for each clover.
    trail->removesAtEnd = true;
    return trail;
}

// One object serves one bonus: factor and basePrize carry over from turn to turn and are never
// reset, so the next bonus needs a new wheel from createWoF.
class ZDVodadorurazAdizWoF: public DeclaredWheel {
public:
    // buildSliceBackground uses the slice pictures for the numbers alone; clovers have a picture
    // of their own.
    WHEEL_DESIGN({.slices = wheelSlices, .level = 0.5f, .lowered = {48, 24},
                  .sheet = "zd_t_vodadorurazadiz_wof.png", .background = "ls_s_fwofbackbase.jpg",
                  .behind = {{.name = "fwofbaseshadow", .anchor = {0.5f, 1}, .scale = 2}},
                  .base = {"fwofwheel"},
                  .slicePictures = {"fwofslicegreen", "fwofslicered"},
                  .border = {"fwofborder"},
                  .lamps = {.count = 16, .radius = {345, 147}, .firstAngle = 277.75f,
                            .off = "fwoflamps", .on = "fwoflampsglow"},
                  .pointer = {.name = "fwofarrow", .radius = {348, 152}, .anchor = {0.5f, 1}},
                  .hub = {.name = "fwofcenter"},
                  .button = {.frames = "ls_b_fwofspin_%s.png", .glow = "ls_b_fwofspin_o.png",
                             .up = "ls_b_fwofspintitle_u.png",
                             .disabled = "ls_b_fwofspintitle_d.png",
                             .pressed = "ls_b_fwofspintitle_o.png"},
                  .music = "ls_feature_background.m4a", .musicWaitsForArrival = false})

    void addWonCredits(std::int64_t coins) override
    {
        playTitleSound(*reels, "ls_win_number.caf");
        // Kept without the factor, which wofEnded applies once. It is set and not added to, since
        // the bonus ends with its first number.
        basePrize = coins;
    }

    void addWonMultiplier(int more) override
    {
        // Raises are added, not multiplied: after x2 and x3 the factor is 1 + 2 + 3 = 6. The sum
        // is capped, so a long run of clovers cannot overflow it.
        factor = cappedSum(factor, std::int64_t{more});
        multiplierAnimation();
    }

private:
    float visualAngle(int position) const
    {
        // A slice is 30 degrees wide, so a number is shifted by 15 and the second half of a clover
        // by 30.
        return angleOf(position) + visualOffset(position) * anglePerSlice;
    }
    // Works because initPrizes gives a multiplier to clovers only.
    bool givesAnotherTurn() const { return coinsAt(currentSlice).multiplier != 0; }

    // --- building

    void initPrizes() override
    {
        const Weighted<std::string>& entries = reels->wofPrizes();
        for (int position = 0; position < sliceCount; ++position) {
            const std::string& entry = entries.values[position];
            // Clovers and numbers share one prize type and differ in the field that is filled. At
            // a line bet of 20 the entry "50" becomes 1000 coins, while "x2" gets a multiplier of
            // 2 and no coins.
            auto* const prize = addPrize<WoFPayCredits>(entries.weights[position]);
            if (const int raise = raiseIn(entry))
                prize->multiplier = raise;
            else
                prize->value = cappedProduct(std::int64_t{utils::atoll(entry)},
                                             std::int64_t{reels->getSlot()->betPerLine()});
        }
    }

    void buildSliceBackground(WoFPrize*, int position) override
    {
        if (!hasOwnPicture(position))
            return;
        const std::string name = isClover(position) ? "fwofsliceclover" : pathForSlice(position);
        // The level of -1 keeps the slices behind the clovers and labels that fillSlice puts into
        // the same container.
        art().add(wheelContainer, {.name = name, .radius = 1}, visualAngle(position))
            ->setLocalZ(-1);
    }

    void fillSlice(int position) override
    {
        constexpr Measure radius{300, 126};
        if (!hasOwnPicture(position))
            return;
        const float angle = visualAngle(position);
        if (isClover(position)) {
            // The picture follows the place and not the entry: positions 0, 4 and 8 take the names
            // ending in x1, x2 and x3, whatever raise the definition gives them.
            art().add(wheelContainer,
                      {"fwofcloverx" + std::to_string(position / 4 + 1), radius, {0.5f, 1.02f}},
                      angle);
            return;
        }
        // The coins are copied into the label, since a slice keeps its value through the whole
        // bonus; the growing factor is shown on the plate alone.
        NumericLabelSprite* const label = art().add(
            wheelContainer,
            {.font = "ls_f_credits.fnt", .formatter = condensedNumberFormatter,
             .anchor = {0.5f, 1.2f}},
            [coins = coinsAt(position).value] { return coins; }, posForAngle(angle, radius));
        label->setRotation(angle);
        label->setMaxWidth(pick(116, 49));
    }

    Sprite* addLight(Node* parent, const WheelPicture& picture, int z)
    {
        Sprite* const light = art().add(parent, picture);
        light->setBlend(Blend::Additive);
        light->setLocalZ(z);
        return light;
    }

    void decorate() override
    {
        // The glows hang on frontNode and not on the turning wheelContainer, so they need no angle
        // and light up the place where the drawn slice stops. They stay transparent until
        // wheelDidStop fades one in.
        cloverGlow = addLight(frontNode, {.name = "fwofsliceglowx3", .anchor = {0.5f, 0}}, -1);
        numberGlow = addLight(frontNode, {.name = "fwofsliceglowx1", .anchor = {0.5f, 0}}, -1);
        cloverGlow->setOpacity(0);
        numberGlow->setOpacity(0);
        plate = art().add(this, {.name = "fwoflabel", .anchor = {0.5f, 0}});
        plate->setPosition(centre.x, 0);
        // The label reads factor when it is updated, so it can go on showing the old value while
        // the clover is still flying.
        factorLabel = art().add(
            this, multiplierNumber, [this] { return factor; }, {centre.x, pick(36.0f, 18.0f)});
    }

    // --- a turn

    void sliceDrawn() override
    {
        // The raises of earlier clovers are already in factor here, because processPrizes has run
        // before allowAnotherSpin lets the next turn begin.
        if (!givesAnotherTurn())
            reels->oweWin(owed, cappedProduct(coinsAt(currentSlice).value, factor));
    }

    float getRotateDuration(int from, int to, float lapsPerSecond) override
    {
        // The base reckons with even slices, so the difference of the two shifts is added as a
        // part of a lap. From position 0 to 2 it is (0 + 0.5) / 12, about 0.042 laps, or 0.021
        // seconds at two laps per second. Without it the wheel would stop beside the middle of the
        // picture.
        const float laps = (visualOffset(from) - visualOffset(to)) / wheelSlices;
        return DeclaredWheel::getRotateDuration(from, to, lapsPerSecond) + laps / lapsPerSecond;
    }

    void wheelDidStop() override
    {
        const auto fade = [](float seconds, int to) { return easeInOut(fadeTo(seconds, to), 2); };
        showWheelLightsAnimWon();
        if (isClover(currentSlice))
            cloverGlow->runAction(sequence({fade(0.1f, 255), wait(1.42f), fade(0.1f, 0)}));
        else
            numberGlow->runAction(repeat(sequence({fade(0.25f, 255), fade(0.25f, 0)}), 3));
        const auto goOn = [this] {
            stopWheelLightsAnims();
            givesAnotherTurn() ? allowAnotherSpin() : wofEnded(2);
        };
        // Prizes are processed at 0.2 seconds and goOn follows at 1.7. The glows last 1.62 seconds
        // at most and the clover lands 0.76 seconds after its start, so both are over before
        // another turn or the end panel.
        runAction(
            sequence({wait(0.2f), call([this] { processPrizes(); }), wait(1.5f), call(goOn)}));
    }

    void playEffect(const char* frames, int count, Vec2 place, float delay)
    {
        Sprite* const effect = addLight(this, {.scale = 2}, 8);
        effect->setPosition(place);
        effect->runAction(
            sequence({wait(delay), art().animation(frames, count, 12), removeSelf()}));
    }

    // The clover flies from the slice into the plate, which only then shows the new multiplier.
    void multiplierAnimation()
    {
        const Vec2 from = centre + Vec2(0, pick(250.0f, 106.0f));
        const Vec2 to = factorLabel->getPosition();
        // Makes a new action at each call, because the trail and the clover each have to run their
        // own.
        const auto flight
            = [&] { return easeInOut(curveTo(0.54f, oneCurvePath(from, to, false)), 2); };
        playTitleSound(*reels, "ls_win_clover.caf");
        playEffect("ls_a_selectedslice_%02d.png", 11, from, 0);
        playEffect("ls_a_multiplierfx_%02d.png", 17, to, 0.5f);
        plate->runAction(actionWithDelay(bounceActionFor(plate, false), 0.2f));

        Particles* const trail = trailParticles(0.6f);
        trail->setPosition(from);
        addChild(trail, 11);
        delayParticleSystemStart(trail, 0.2f);
        trail->runAction(actionWithDelay(flight(), 0.2f));

        Sprite* const clover = addLight(this, {.name = "fwofcloverx1"}, 9);
        clover->setPosition(from);
        clover->setVisible(false);
        // Starts 0.02 seconds after the trail. The update comes at the end of the flight, so the
        // number changes just as the clover arrives.
        clover->runAction(sequence({wait(0.22f), show(), flight(),
                                    call([this] { factorLabel->update(0, 0); }), removeSelf()}));
    }

    void wofEnded(float) override
    {
        // The same product that sliceDrawn owed, 1000 x 6 = 6000 for example; the two have to stay
        // alike, or the credited coins would differ from the owed ones. The delay passed in is not
        // used, as the panel's own action sets the time.
        const std::int64_t total = cappedProduct(basePrize, factor);
        auto* const panel
            = create<WheelEndPanel>(*this, endPanel, WheelEndPanel::Sum{basePrize, factor, total});
        leaveAfter(panel->showAction([this, total] { credit(total); }));
    }

    std::int64_t basePrize = 0;
    std::int64_t factor = 1;
    Sprite* cloverGlow = nullptr;
    Sprite* numberGlow = nullptr;
    Sprite* plate = nullptr;
    NumericLabelSprite* factorLabel = nullptr;
};

class ZDVodadorurazAdizReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
public:
    // Symbols are counted from 1 in this order, so "wof" in eighth place is BonusSymbol; moving it
    // means changing both.
    TITLE_DESIGN({.symbols = {"wild", "7violet", "7red", "7green", "pic1", "pic2", "pic3", "wof"},
                  .tunes = {3, 5},
                  .tips = {tipOf<ZDLSFeature0>, tipOf<ZDLSFeature1>},
                  .payTable = payTableOf<ZDVodadorurazAdizPayTableDialog>,
                  .extraLines = {isBonusPrize}})
    WHEEL_PLACEMENT({.way = WheelPlacement::slidesOverScreen,
                     .covers = WheelPlacement::allButTopBar,
                     .panels = WheelPlacement::tournamentPutAway,
                     .sound = "ls_screen_swipesdownup.caf"})

    // The wheel comes at once, in place of the lines.
    void gatherMatchedPrizesActions(Actions& actions) override
    {
        DeclaredReelsNode::gatherMatchedPrizesActions(actions);
        // Of the base's actions only the last one is kept, behind the call. The new list is built
        // before it replaces the old, so back() still reads the base's action.
        if (wheel)
            actions = {call([this] { autospin(); }), actions.back()};
    }

private:
    void readWoFDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readWoFDefinition(definition);
        // Comes after the base has read the prizes. If no number could be drawn, every turn would
        // bring another and the bonus could not finish, so such a definition is refused.
        definition.part("bonus").require(wofPrizes().canDraw(std::not_fn(raiseIn)), "WoFPrizes",
                                         "never end the bonus");
    }
    int wofSliceCount() const override { return wheelSlices; }
    DeclaredWheel* createWoF() override { return create<ZDVodadorurazAdizWoF>(this); }
};
IN_CATALOGUE(ZDVodadorurazAdizReelsNode)

}
