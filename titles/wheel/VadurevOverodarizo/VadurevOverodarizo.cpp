// Scattered wheels pay, and spin one after the other to the multipliers of that win.

#include "base/Random.h"
#include "base/Strings.h"
#include "slot/engine/PayTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/paytable/TextRows.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/wheels/WheelArt.h"
#include "titles/common/wheels/WinningWheels.h"
#include "ui/Nodes.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/NumericLabelSprite.h"

#include <algorithm>

using namespace stage;

namespace {

// Puts a small wheel on the reel symbols, and lets the wheels of a scatter win spin in turn to the
// multipliers their symbols stand for. The definition gives each symbol its value and a set of
// faces, which are lists of four numbers; a spin picks a face that holds the value and lets the
// light run to it. The result is thus known before a wheel moves. The update of the win waits for
// the wheels, and a big win is celebrated after the last one instead of in the usual dialog.
constexpr std::uint8_t FirstWinSymbol = 6;

// What a symbol multiplies by, and the faces that its wheel may show meanwhile.
struct Multiplier {
    int value = 0;
    // The faces that contain the value, as readFace sorts them in. There must be at least one,
    // since setPrizeValue draws from them.
    std::vector<std::vector<int>> faces{};
};
using SymbolMultipliers = std::map<std::uint8_t, Multiplier>;

class ZDBMMWheel: public SymbolWheel {
public:
    // Without multipliers it is only a picture.
    bool init(ZDReelsNode* reels, const SymbolMultipliers* ofSymbols = nullptr)
    {
        if (!SymbolWheel::init(reels))
            return false;
        // Only a pointer is kept: the map belongs to the machine and has to outlive the wheel. It
        // is null on the pay table.
        multipliers = ofSymbols;
        const WheelArt art{*reels, reels->gameAtlas()};
        // The order of the colours fixes the segment numbers, as light uses the position in
        // overlays: 0 is red and 3 is cyan.
        for (const std::string colour : {"red", "yellow", "magenta", "cyan"}) {
            art.add(this, {.name = "wofslice" + colour});
            overlays.push_back(art.add(this, {.name = "wofslice" + colour + "on"}));
        }
        art.add(this, {.name = "wofslicesdivision"});
        art.add(this, {.name = "wofcenter"});
        word = art.add(this, {.name = "wofwordbonus"});
        // Must come after the word and the overlays have been made, since it works on them.
        resetGlows();
        return true;
    }

    // Symbols from 6 on, other than the blank, carry a wheel. The answer is 0 for each of them, as
    // it is the symbol that sets the multiplier, not a segment.
    std::optional<int> segmentOf(std::uint8_t id) const override
    {
        const bool carriesIt = id >= FirstWinSymbol && id != reelsNode->getBlankSymbol();
        return carriesIt ? std::optional(0) : std::nullopt;
    }

    FiniteTimeAction* spinAction(int laps) override
    {
        constexpr float step = 0.1f;
        // Builds the labels at once, as the actions below need them as targets. It calls for a
        // wheel with multipliers, and at throws if the symbol has none.
        setPrizeValue(multipliers->at(symbol));
        // The moment the light reaches the target, so that the number bounces just then. With 3
        // laps of 4 segments and target 2 it is 14 steps of 0.1, or 1.4 seconds.
        const float arrival = step * static_cast<float>(laps * segments + target);
        return sequence(
            {on(centreLabel, hide()), on(word, fadeOut(0.25f)),
             titleSoundAction(*reelsNode, "bmm_multiplierwheel.m4a"), on(sliceLabels, show()),
             together({chase({.step = step, .blinkOn = 0.2f, .blinkOff = 0.1f, .staysLit = false},
                             laps),
                       on(targetLabel,
                          actionWithDelay(bounceActionFor(targetLabel, false), arrival))}),
             on(sliceLabels, hide()),
             on(centreLabel, sequence({show(), bounceActionFor(centreLabel, false)}))});
    }

    void resetGlows() override
    {
        SymbolWheel::resetGlows();
        word->setOpacity(255);
        // Nothing is there to remove before the first spin. The pointer is cleared as the node
        // goes, so a second call does nothing; the other labels hang below numbers and are valid
        // only as long as it is.
        if (numbers)
            std::exchange(numbers, nullptr)->removeFromParent();
    }

private:
    void light(int segment, bool lit) override { overlays[segment]->setVisible(lit); }

    void setPrizeValue(const Multiplier& won)
    {
        constexpr Measure labelRadius{52, 22};
        resetGlows();
        // The value is sure to be found, as only faces that contain it are listed. On the face 2,
        // 5, 3, 10 the value 3 gives target 2; if it occurs twice, the first place counts.
        const auto& face = won.faces[randi(0, static_cast<int>(won.faces.size()) - 1)];
        target = static_cast<int>(std::ranges::find(face, won.value) - face.begin());
        numbers = WheelArt::addLayer(this, "Multipliers");
        sliceLabels = WheelArt::addLayer(numbers, "Slices");
        sliceLabels->setVisible(false);
        for (int slice = 0; slice < segments; ++slice) {
            Node* const label = addNumber(sliceLabels, face[slice], 0.7,
                                          posForAngle(90 * static_cast<float>(slice), labelRadius));
            if (slice == target)
                targetLabel = label;
        }
        // Kept hidden until the light has stopped, when it takes the place of the word in the
        // centre.
        centreLabel = addNumber(numbers, won.value, 1, {});
        centreLabel->setVisible(false);
    }

    Node* addNumber(Node* parent, int value, Measure scale, Vec2 place) const
    {
        return WheelArt{*reelsNode, reelsNode->gameAtlas()}.add(
            parent,
            {.font = "woffont", .formatter = multiplierLabelFormatter<1, 'x'>, .scale = scale},
            [value] { return value; }, place);
    }

    const SymbolMultipliers* multipliers = nullptr; // the machine's
    std::vector<Node*> overlays;
    Node* word = nullptr;
    // Of the last spin; the first holds the others.
    Node* numbers = nullptr;
    Node* sliceLabels = nullptr;
    Node* targetLabel = nullptr;
    Node* centreLabel = nullptr;
};

class ZDBMMSymbolSprite: public WheelSymbol {
    // The wheel looks the same on moving reels, so there is no blurred picture to switch to.
    void setBlurred(bool) override {}
};

TIP(ZDBMMFeature,
    {.name = "BMM.Feature", .width = {440, 200},
     .content = {Column{.items = {Image{.name = "otitlefeat"},
                                  Text{.key = "HOTTIP_BMM_FEATURE", .size = {54, 24.3}}},
                        .y = {87, 38}, .gap = {0, 5}}}})

class ZDVadurevOverodarizoPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.anyOf = {{.when = {.atLeast = 5}, .show = Show::nothing}},
                      .multipliers = noMultiplierRows})

    void createPayTableRows() override
    {
        DeclaredPayTable::createPayTableRows();
        // The cast holds only as long as makeRow builds this kind of row for a symbol with a text.
        auto* const row = static_cast<ZDImageAndTextPayTablePrizeRow*>(makeRow(
            {.symbols = {FirstWinSymbol}, .text = "PAYTABLE_BMM_FEATURE", .textScale = 0.9}));
        if (const Sprite* base = row->getImage()) {
            // Made without multipliers, so it may be shown but never spun. It takes over the place
            // and scale of the row's picture, to lie exactly on it.
            auto* const wheel = create<ZDBMMWheel>(reelsNode);
            wheel->setPosition(base->getBoundingBox().center());
            wheel->setScale(base->getScale());
            row->getSymbols()->addChild(wheel);
        }
        addRow(row);
    }
};

CELEBRATION(ZDBMMCelebrationNode,
            {.sound = "bmm_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {80, 28}, .labelUp = {20, 15},
             .youveWonAbove = {90, 45}, .coinsBelow = {140, 58}})

class ZDVadurevOverodarizoReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", forEachName("S", "wofbase")},
                  .tunes = {5},
                  .tips = {tipOf<ZDBMMFeature>},
                  .payTable = payTableOf<ZDVadurevOverodarizoPayTableDialog>,
                  .bigWin = celebratedBy<ZDBMMCelebrationNode>})

    void readDefinition(const Definition& definition) override
    {
        // The steps build on each other: symbol names give the values, readFace compares faces
        // with those values, and only then can it be checked that no symbol lacks a face.
        DeclaredReelsNode::readDefinition(definition);
        for (const auto& [name, id] : definition.symbolNames())
            if (const auto x = name.find('x'); name.starts_with('S') && x != std::string::npos)
                multipliers[id].value = utils::atoi(name.substr(x + 1));
        for (const std::string& wheel : definition.list("wheels"))
            readFace(definition, wheel);
        for (const auto& [id, multiplier] : multipliers)
            definition.require(!multiplier.faces.empty(), "wheels", "lacks " + symbolName(id));
        requireMultipliersOfScatters(definition);
    }

    SymbolNode* createSymbolNode(int, int) override
    {
        auto* const sprite = create<ZDBMMSymbolSprite>(this);
        // Every symbol node gets a wheel, whatever symbol it will show, and all share one map.
        auto* const wheel = create<ZDBMMWheel>(this, &multipliers);
        wheel->setPosition(symbolSize.width / 2, symbolSize.height / 2);
        sprite->addWheel(wheel);
        return sprite;
    }

    float getUpdateWinDelay() override { return wheels.duration(); }

    void showBigWinDialog(long long credits, float seconds) override
    {
        // When wheels spin, this dialog would come too early and is dropped; bonusEnded opens the
        // celebration in its stead.
        if (wheels.duration() <= 0)
            DeclaredReelsNode::showBigWinDialog(credits, seconds);
    }

private:
    void readFace(const Definition& definition, const std::string& text)
    {
        std::vector<int> face;
        for (const std::string& value : tokenize(text, ","))
            face.push_back(utils::atoi(value));
        // setPrizeValue reads one number for each segment, so a shorter face would be read past
        // its end.
        definition.require(face.size() == SymbolWheel::segments, "wheels",
                           "needs four values each");
        // A face is listed under every symbol whose value it holds. The face 2, 5, 3, 10 serves
        // the symbols for 2, 3, 5 and 10 alike.
        for (const int value : face)
            for (auto& [id, multiplier] : multipliers)
                if (multiplier.value == value)
                    multiplier.faces.push_back(face);
    }

    void requireMultipliersOfScatters(const Definition& definition) const
    {
        // Only scatter patterns are checked, since theirs are the wins that set wheels spinning,
        // and spinAction looks the multiplier up without a fallback.
        for (const PrizePattern* pattern : patternsOf(*getSlot()))
            for (const std::uint8_t id : pattern->symbols())
                definition.require(
                    pattern->kind() != PrizePattern::Scatter || multipliers.contains(id),
                    pattern->name(), "has a symbol without a multiplier");
    }

    FiniteTimeAction* spinInTurn(const WinningWheels::Wheels& won)
    {
        cancelPaylineAutoShow();
        ActionList steps;
        // The first wheel makes 3 to 5 laps and each one after it a lap more, for instance 3, 4,
        // 5. All actions, labels included, are built now, though the wheels spin one after the
        // other.
        for (int laps = randi(3, 5); SymbolWheel* wheel : won)
            steps.push_back(wheel->spinAction(laps++));
        steps.push_back(call([this] { bonusEnded(); }));
        return holding(sequence(steps));
    }

    void bonusEnded()
    {
        // The wait is over by the time the wheels have stopped, so the design's own delay is
        // replaced by none. The lines, whose automatic show spinInTurn cancelled, return with or
        // without a big win.
        if (wonBigWin())
            openCelebration<ZDBMMCelebrationNode>(*this, {.delay = Delay::of(0)});
        showPayLinesWithFade(0.5f);
    }

    SymbolMultipliers multipliers;
    WinningWheels wheels{*this, [this](const auto& won) { return spinInTurn(won); },
                         isScatterPrize};
};
IN_CATALOGUE(ZDVadurevOverodarizoReelsNode)

}
