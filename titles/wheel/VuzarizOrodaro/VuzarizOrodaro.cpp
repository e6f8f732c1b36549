// A wheel that turns until it meets a slice that it has emptied; the second landing pays twice its
// slice, the third three times, and so on.

#include "base/Strings.h"
#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/TitleFiles.h"
#include "slot/machine/definition/Definition.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"
#include "titles/common/wheels/WheelEndPanel.h"
#include "ui/Nodes.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

using namespace stage;

namespace {

// The reels draw one of several sets of slices by weight and build a wheel from it. Each landing
// pays the slice times the running multiplier, empties the slice and raises the multiplier by one
// total bet, after which goOn refreshes the labels and allows another turn. A landing that wins
// nothing, or the emptying of the last slice, ends the bonus. The prizes, multiplier, landings and
// wonTotal belong to one wheel and live for one bonus.
constexpr std::uint8_t WoFSymbol = 6;
constexpr int wheelSlices = 10;
// Two slices of 36 degrees away from the top. The arrow's place, its rotation and the design's
// pointersTurned all take it from here, so that the arrow shows the slice that pays.
constexpr float payingAngle = 72;

TIP(ZDWHFeature,
    {.name = "WH.Bonus", .width = {420, 200},
     .title = "otitlefeature", .titleAt = {{0, -70}, {0, -35}},
     .content = {Text{.key = "HOTTIP_WH_BONUS_LINE", .at = {{0, 136}, {0, 68}},
                      .onMarkers = {{.name = "wof", .scale = 0.35}}}}})

PAY_TABLE(ZDVuzarizOrodaroPayTableDialog,
          {.rows = {{.symbols = {WoFSymbol}, .text = "PAYTABLE_WH_FEATURE"},
                    {.text = "PAYTABLE_WH_FEATURE_DESCRIPTION"}}})

const EndPanelDesign endPanel{
    .behind = {{.name = "bwcharacter", .at = {{0, 60}, {0, 30}}},
               {.name = "bwcoinsl", .at = {{-150, -140}, {-75, -45}}, .anchor = {1, 0}},
               {.name = "bwcoinsr", .at = {{150, -140}, {75, -45}}, .anchor = {0, 0}}},
    .plate = {.name = "bwbase", .at = {{0, -180}, {0, -65}}},
    .title = {.name = "bwword"},
    .total = {.number = {.font = "bpfont", .anchor = {0.5f, 0.6f}}},
    .sound = "wh_wheel_ends.caf",
    .pulseSound = ""};

using Slices = Weighted<std::int64_t>; // total bets

class ZDVuzarizOrodaroWoF: public DeclaredWheel {
public:
    WHEEL_DESIGN({.slices = wheelSlices, .level = 0.475f, .lowered = {0, 8},
                  .background = "wh_s_bonusback.jpg",
                  .base = {"bbase"},
                  .slicePictures = {"bslicepink", "bslicegreen", "bslicemagenta",
                                    "bsliceorangedark", "bslicered", "bsliceblue", "bsliceorange",
                                    "bsliceyellow", "bslicecyan", "bslicered"},
                  .border = {"bedge"},
                  .glow = {.name = "bsliceglow", .anchor = {0.5f, -0.5f}},
                  .pointersTurned = payingAngle,
                  .hub = {.name = "bcenter"},
                  .button = {.frames = "wh_b_bspin_%s.png", .glow = "wh_b_bspin_d.png"},
                  .music = "wh_wheel_music.m4a"})

    bool init(ZDReelsNodeWithWoF* machine, const Slices& drawnSet)
    {
        // Stored before the base's init, because initPrizes fills the wheel from it.
        set = drawnSet;
        return DeclaredWheel::init(machine);
    }

    FiniteTimeAction* getTransitionAction() override
    {
        // The arrow moves out by this much and back by the same, so it ends where decorate put it.
        const Vec2 jolt = Place{{50, 20}, {25, 10}};
        fan->runAction(repeatForever(rotateBy(1, 45)));
        ActionList entrance{
            on(arrow, sequence({wait(0.1f), show(), moveBy(0.3f, jolt), moveBy(0.2f, jolt * -1)}))};
        // Needs the nodes that decorate makes. The scenery fades in where it stands, while the
        // parts of the wheel below also spring from half size over 1.2 and 0.9 to their full size,
        // in 0.7 seconds.
        for (Node* scenery : {backgroundNode, balcony, fan}) {
            scenery->setOpacity(0);
            entrance.push_back(on(scenery, fadeIn(0.2f)));
        }
        for (Node* part : {baseNode, wheelContainer, frontNode, buttonNode}) {
            part->setOpacity(0);
            part->setScale(0.5f);
            auto* const pop
                = sequence({scaleTo(0.4f, 1.2f), scaleTo(0.2f, 0.9f), scaleTo(0.1f, 1)});
            entrance.push_back(on(part, together({fadeIn(0.3f), pop})));
        }
        return together(entrance);
    }

    void spin() override
    {
        // Asked before the base spins, so that the sound marks the first turn of the bonus and not
        // the later ones.
        if (!hasBeenSpun())
            playTitleSound(*reels, "wh_wheel_spinbutton.caf");
        DeclaredWheel::spin();
    }

private:
    // --- building

    void initPrizes() override
    {
        // The entries are in total bets, so the first landing pays its slice once; wheelDidStop
        // raises this for the later ones.
        multiplier = reels->getSlot()->totalBet();
        for (int slice = 0; slice < sliceCount; ++slice)
            addPrize<WoFPayCredits>(set.weights[slice])->value = set.values[slice];
        // From here on the prizes and not the set say what a slice holds: labels, payment and
        // emptying go through coinsAt. Each prize carries its own weight with it.
        drawOrder(prizes);
    }

    void fillSlice(int slice) override
    {
        constexpr Measure radius{240, 102};
        addOnSlice(slice, {.name = "bcoin", .radius = radius});
        // The label reads value and multiplier afresh at each update. After a landing it so shows
        // what the slice would pay next, and 0 for an emptied one.
        labels.push_back(addOnSlice(slice, radius,
                                    {.font = "bwoffont", .formatter = condensedNumberFormatter,
                                     .anchor = {0.5f, 1}, .scale = {0.8, 0.7},
                                     .letterSpacing = {-4, -2}},
                                    [this, slice] {
                                        return cappedProduct(coinsAt(slice).value, multiplier);
                                    }));
        // wheelDidStop finds the overlay by slice number, so just one has to be added per slice,
        // in slice order. It stays transparent until its slice has paid.
        overlays.push_back(addOnSlice(slice, {.name = "bslicewhite", .radius = 1}));
        overlays.back()->setOpacity(0);
    }

    void decorate() override
    {
        const float width = layoutSize().width;
        fan = art().add(this, {.name = "bfan", .scale = 2});
        fan->setPosition(centre);
        fan->setLocalZ(-1);
        art().add(frontNode, {.name = "bshine"});
        arrow = art().add(this, {.name = "barrow"});
        arrow->setPosition(centre + posForAngle(payingAngle, pick(362.0f, 154.0f)));
        arrow->setRotation(payingAngle);
        arrow->setVisible(false);

        balcony = WheelArt::addLayer(this, "Balcony");
        art().add(balcony, {.name = "bwcoinsl", .anchor = {0, 0}});
        art().add(balcony, {.name = "bwcoinsr", .anchor = {1, 0}})->setPosition(width, 0);
        const std::string railFile = titleFile(HDname("wh_s_bbalcony.png"));
        // The rail is left out if its sprite cannot be made. Otherwise it is stretched sideways
        // alone, to the width of the screen.
        if (Sprite* rail = SpriteAt(balcony, railFile, {width / 2, 0})) {
            rail->setAnchorPoint({0.5f, 0});
            rail->setScaleX(screenArea().size.width / rail->getContentSize().width);
        }
        // May be null, so coinShower checks it before each coin.
        rain = create<SpinningCoins>();
        if (rain)
            addChild(rain, 1);
    }

    // --- a turn

    void wheelDidStop() override
    {
        playTitleSound(*reels, "wh_weel_stop_prize.caf");
        glows.front()->runAction(sequence({show(), fadeIn(0.1f), wait(0.4f), fadeOut(0.1f)}));
        // Has to run before the slice is emptied and the multiplier raised, as it pays by both.
        processPrizes();
        // True for a slice emptied earlier and for one that held 0 from the start, which can end
        // the bonus on the first turn.
        if (won == 0)
            return wofEnded(2);
        wonTotal = cappedSum(wonTotal, won);
        coinsAt(currentSlice).value = 0;
        ++landings;
        // Reckoned from the landings and not from the old multiplier. At a total bet of 100, a
        // slice of 5 pays 500 first; then landings is 1, the multiplier 200, and a slice of 3 pays
        // 600.
        multiplier = std::int64_t{reels->getSlot()->totalBet()} * (landings + 1);
        runAction(sequence({wait(0.2f), coinShower(), on(overlays[currentSlice], fadeIn(0.25f)),
                            call([this] { goOn(); })}));
    }

    FiniteTimeAction* coinShower()
    {
        const Vec2 source = centre + Place{{216, 60}, {92, 28}};
        Sprite* const burst = art().add(this, {.scale = 2});
        burst->setPosition(source);
        const auto dropPotCoin = [this, source] {
            if (rain)
                rain->spoutOne(source);
        };
        // These run side by side: the burst, which removes itself, 31 coins at 0.01 seconds each
        // and the trail to the top bar. The sequence in wheelDidStop waits for the longest before
        // it whitens the slice.
        return together(
            {on(burst, sequence({art().animation("wh_a_nrgcoin_%02d.png", 18, 12), removeSelf()})),
             repeat(sequence({call(dropPotCoin), wait(0.01f)}), 31),
             reels->mainScene()->topBar()->coinsTrailAction(source, 0.66f)});
    }

    void goOn()
    {
        for (NumericLabelSprite* label : labels)
            label->update(0, 0);
        // Each counted landing has emptied another slice, so at ten nothing is left to win and a
        // further turn would be idle. If the set holds a slice of 0, this count is not reached and
        // landing on nothing ends the bonus.
        landings == sliceCount ? wofEnded(2) : allowAnotherSpin();
    }

    void wofEnded(float) override
    {
        // Nothing was won when the first turn met a slice of 0; the wheel then leaves after half a
        // second without a panel.
        if (wonTotal == 0)
            return leaveAfter(wait(0.5f));
        // The panel shows only the total, for base and multiplier differ from landing to landing.
        // No paying call is passed to showAction, since processPrizes has dealt with each landing.
        leaveAfter(create<WheelEndPanel>(*this, endPanel, WheelEndPanel::Sum{.total = wonTotal})
                       ->showAction());
    }

    Slices set;
    int landings = 0; // that have paid
    std::int64_t wonTotal = 0;
    std::vector<NumericLabelSprite*> labels;
    std::vector<Node*> overlays;
    Node* fan = nullptr;
    Node* arrow = nullptr;
    Node* balcony = nullptr;
    SpinningCoins* rain = nullptr;
};

class ZDVuzarizOrodaroReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
public:
    // "wof" is sixth, which is WoFSymbol when counted from 1.
    TITLE_DESIGN({.symbols = {"wild", "pic1", "7blue", "7green", "7red", "wof"},
                  .tunes = {1, 5},
                  .tips = {tipOf<ZDWHFeature>},
                  .payTable = payTableOf<ZDVuzarizOrodaroPayTableDialog>,
                  .extraLines = {isBonusPrize, ExtraLines::whenNoLineWon}})
    WHEEL_PLACEMENT({.way = WheelPlacement::appearsOverScreen,
                     .covers = WheelPlacement::allButTopBar, .panels = WheelPlacement::left})

private:
    // "(2,5:3,...):4;(...):1" are sets of slices; slices and sets have their weights.
    void readWoFDefinition(const Definition& definition) override
    {
        constexpr const char* key = "WoFPrizes";
        const Definition bonus = definition.part("bonus");
        std::vector<std::string> weighted;
        for (const std::string& text : tokenize(bonus.text(key), ";")) {
            // Without a bracket find gives npos, and adding 1 wraps it to 0, so the text is then
            // read from its beginning.
            const std::size_t start = text.find('(') + 1;
            const std::size_t end = text.find(')');
            // The inside of the brackets is wrapped as a definition of its own under the same key,
            // so that readWoFPrizes can read a set like a plain list of prizes.
            const Definition one({{key, text.substr(start, end - start)}}, {}, "bonus/");
            sets.push_back(readWoFPrizes(one, wheelSlices).map([](const std::string& entry) {
                // An entry with an x becomes a slice of 0, which ends the bonus when it is met.
                return entry.find('x') == std::string::npos ? std::int64_t{utils::atoll(entry)} : 0;
            }));
            // Searched from the closing bracket, to pass over the colons of the slices inside.
            // "(2,5:3):4" gives "set:4", and a set with no colon behind it gives "set:0". The word
            // "set" only fills the place of a value; just the weights are kept.
            const std::size_t colon = text.find(':', end);
            weighted.push_back("set" + (colon == std::string::npos ? ":0" : text.substr(colon)));
        }
        setWeights = bonus.weighted(key, weighted).weights;
    }

    DeclaredWheel* createWoF() override
    {
        // The set is drawn when the wheel is made and stays for the whole bonus.
        return create<ZDVuzarizOrodaroWoF>(this, sets[drawByWeight(setWeights)]);
    }

    // Goes in step with setWeights: the same index means the same set.
    std::vector<Slices> sets;
    std::vector<double> setWeights;
};
IN_CATALOGUE(ZDVuzarizOrodaroReelsNode)

}
