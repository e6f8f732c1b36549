// Five jackpot symbols pay fixed jackpots, which a bar shows at the present bet. Wilds carry their
// multiplier as a label.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/paytable/PrizeRows.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "stage/actions/Actions.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "titles/common/pots/DigitalPotBox.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/symbols/LabelledSymbol.h"
#include "ui/numbers/LabelFormatters.h"

namespace {

using namespace stage;

// Pays five fixed jackpots and shows on a bar what each is worth at present. The table of jackpots
// links everything: its order gives the pots and the jackpot symbols their numbers, and its prize
// names find the matching patterns of the definition. The pay table uses it to write names in
// place of coins. Two mechanisms held by the reels node extend the actions gathered after a play,
// one with a sound for wilds, the other with a sound and a celebration for a jackpot.
struct Jackpot {
    std::string name;
    std::string prize; // of the definition, for three symbols
    Color inPayTable;
};
// The index in this table is the `kind` used by the pots and the pay table, so its order must
// match that of the jackpot symbols in the title's list.
const std::array<Jackpot, 5> jackpots{{{"mini", "JACKPOT-MINI", {107, 225, 244}},
                                       {"minor", "JACKPOT-MINOR", {255, 248, 11}},
                                       {"major", "JACKPOT-MAJOR", {179, 34, 210}},
                                       {"grand", "JACKPOT-GRAND", {106, 214, 66}},
                                       {"mega", "JACKPOT-MEGA", Color::red}}};
// Holds only while two wilds come before the jackpots in the symbol list: mini is then 3 and mega
// 7.
constexpr int firstJackpotSymbol = 3; // the others follow

constexpr const char* digitalFont = "zd_f_digital80.fnt";
// Length of the longest names, "minor" and "major"; the shorter ones are moved to the right,
// "mini" by one cell.
constexpr int nameCells = 5;

const WhichSymbols wilds{.startingWith = {"W"}};

// The multiplier is read from the symbol's name, as the number after the W. The label is anchored
// at its right edge, so longer numbers grow to the left.
LABELLED_SYMBOL(ZDMONSymbolSprite,
                {.value = numberAfter("W"), .font = "wildmultipfont",
                 .formatter = multiplierLabelFormatter<2, 'x'>,
                 .share = {0, 0}, .at = {{156, 74}, {66, 32}}, .anchor = {1, 0.5f},
                 .maxWidth = {124, 52}})

// For the tip.
Node* highestWild(ZDReelsNode& title)
{
    // Symbol 1 is the first wild and the starting point. Only a greater number replaces it, so of
    // equal ones the first stays.
    std::uint8_t highest = 1;
    for (const std::uint8_t wild : wilds.of(title))
        if (numberInName(title, wild, "W") > numberInName(title, highest, "W"))
            highest = wild;
    auto* const symbol = create<ZDMONSymbolSprite>(&title);
    symbol->setSymbol(highest);
    symbol->setScale(0.5f);
    // Lets the label on the wild fade together with its picture.
    symbol->setCascadeOpacity(true);
    return symbol;
}

TIP(ZDMONFeature,
    {.name = "MON.Feature", .width = {450, 200}, .y = {65, 30},
     .title = "otitlefeature", .titleAt = {{0, -10}, {0, -5}},
     .content = {Row{.items = {Item{highestWild}, Text{.key = "HOTTIP_MON_FEATURE"}},
                     .y = {72, 37}, .gap = {4, 2}}}})

class ZDZedorerovOzOzuDedaPayTableDialog: public DeclaredPayTable {
public:
    // The usual multiplier rows are switched off, and a single row with the first wild and a text
    // explains them all.
    PAY_TABLE_DESIGN({.multipliers = noMultiplierRows,
                      .rows = {{.symbols = {1}, .text = "PAYTABLE_MON_MULTIPLIERS",
                                .textScale = 0.9, .place = 9}}})

private:
    // A jackpot's row stands first, and has its name in place of coins.
    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override
    {
        const int kind = symbol - firstJackpotSymbol;
        // Both the name and the range must fit, so no other symbol can reach past the table.
        // Symbol 5 gives kind 2, "major"; the wilds give a negative kind.
        if (!reelsNode->symbolName(symbol).starts_with('J') || kind < 0
            || kind >= std::ssize(jackpots))
            return DeclaredPayTable::createPayTableRowForSingle(symbol, value, count, scattered);
        auto* const row = create<SinglePayTablePrizeRow>(this, symbol, value, count, scattered);
        row->requestedIndex = 0;
        // Hidden but kept, because its position places the name that stands in for it.
        row->coinsLabel->setVisible(false);
        auto* const name = create<StringDigitalLabel>(
            digitalFont, 0, alignRightText(jackpots[kind].name, nameCells));
        name->setPosition(row->coinsLabel->getPosition() - pick(Vec2(14, 5), Vec2(5, 2)));
        name->setColor(jackpots[kind].inPayTable);
        name->setScale(0.5f);
        row->addChild(name);
        return row;
    }
};

// Both celebrations share these values and differ only in the height of the "you've won" line,
// which the jackpot's one raises to make room for the name.
constexpr CelebrationDesign celebration(Length youveWonAbove)
{
    return {.sound = "mon_jackpot_sign.m4a", .delay = Delay::afterPrizes(3),
            .titleDown = {110, 46}, .labelUp = {-20, -10},
            .youveWonAbove = youveWonAbove, .coinsBelow = {170, 77}, .title = "bpawesome"};
}

CELEBRATION(ZDMONCelebrationNode, celebration({50, 23}))

// The same with the jackpot's name over the amount.
class JackpotCelebration: public DeclaredCelebration {
public:
    CELEBRATION_DESIGN(celebration({94, 37}))

    bool init(ZDReelsNode& title, const Occasion& occasion, const std::function<void()>& onEnd,
              const std::string& name)
    {
        // The inherited `init` has to run first, since the name is placed by the bounds of
        // `baseSprite`.
        if (!DeclaredCelebration::init(title, occasion, onEnd))
            return false;
        const float top = baseSprite->getBoundingBox().maxY();
        addPicture(title.gameAtlas(), titlePictureName(title, "pjackpot" + name),
                   {baseSprite->getPositionX(), top - pick(220.0f, 92.0f)});
        return true;
    }
};

class FixedJackpots: public Mechanism {
public:
    using Mechanism::Mechanism;

    void draw() override
    {
        // Each pot is given a function and not a number, so its worth can be worked out anew for
        // another bet.
        jackpotValueLabels
            = addDigitalPots(reels, fiveDigitalPots("fbarjackpots"),
                             [this](int kind) { return getDisplayJackpotCredits(jackpots[kind]); });
        // Pots that could not be made are dropped, so `betChanged` can use each label unchecked.
        std::erase(jackpotValueLabels, nullptr);
        betChanged();
    }

    void betChanged() override
    {
        // Puts the present worth on each label at once; `draw` calls this too, for the first
        // values.
        for (NumericLabelSprite* label : jackpotValueLabels)
            label->setValue(label->value());
    }

    void actionsGathered(Actions& actions) override
    {
        const Jackpot* const jackpot = wonJackpot();
        if (!jackpot)
            return;
        // This also makes sure that the list isn't empty, so `end() - 1` below is valid. Steps of
        // lines and a last step become sound, lines, celebration, last step.
        actions.insert(actions.begin(), titleSoundAction(reels, "mon_jackpot_symbols.m4a"));
        // Before the last step, which lets autoplay go on.
        actions.insert(actions.end() - 1, reels.holding(call([this, jackpot] {
            openCelebration<JackpotCelebration>(reels, {}, jackpot->name);
        })));
    }

    bool celebratesPlay() const override { return wonJackpot() != nullptr; }

private:
    // Takes the pattern that bears the jackpot's prize name and has an action for three symbols,
    // and asks what it pays for three.
    std::int64_t getDisplayJackpotCredits(const Jackpot& jackpot) const
    {
        const auto isIts = [&](const PrizePattern& pattern) {
            return pattern.name() == jackpot.prize && pattern.actions().contains(3);
        };
        return patternPay(*reels.getSlot(), isIts, 3);
    }

    // Of several the last one.
    const Jackpot* wonJackpot() const
    {
        // Each match overwrites the one before. The pointer leads into the constant table, so the
        // celebration may use it later; null means that no jackpot was won.
        const Jackpot* won = nullptr;
        for (const MatchedPrize* prize : matchedPrizes(reels, isCreditPrize))
            for (const Jackpot& jackpot : jackpots)
                if (prize->pattern->name() == jackpot.prize)
                    won = &jackpot;
        return won;
    }

    std::vector<NumericLabelSprite*> jackpotValueLabels; // on the scene
};

// One sound ahead of all lines when a wild takes part in any.
class WildSound: public Mechanism {
public:
    using Mechanism::Mechanism;

    // Adds at most one sound, however many wilds take part. The jackpot's sound is put at the
    // front as well, so the mechanism that is called later is heard first.
    void actionsGathered(Actions& actions) override
    {
        const auto isWild = [this](Cell cell) {
            return wilds.takes(reels, reels.getSlot()->window().symbolAt(cell));
        };
        if (std::ranges::any_of(cellsOfPrizes(reels, isCreditPrize), isWild))
            actions.insert(actions.begin(),
                           titleSoundAction(reels, "moon_wild_multiplier_symbol.m4a"));
    }
};

class ZDZedorerovOzOzuDedaReelsNode: public DeclaredReelsNode<> {
public:
    // The names starting with W are filled in first, which puts the jackpots right after the
    // wilds, where `firstJackpotSymbol` expects them.
    TITLE_DESIGN({.symbols = {forEachName("W", "wildmultip"), "jackpotmini", "jackpotminor",
                              "jackpotmajor", "jackpotgrand", "jackpotmega",
                              "pic1", "pic2", "pic3"},
                  .tunes = {1},
                  .tips = {tipOf<ZDMONFeature>},
                  .payTable = payTableOf<ZDZedorerovOzOzuDedaPayTableDialog>,
                  .bigWin = celebratedBy<ZDMONCelebrationNode>})

    SymbolNode* createSymbolNode(int, int) override { return create<ZDMONSymbolSprite>(this); }

private:
    WildSound wildSound{*this};
    FixedJackpots fixedJackpots{*this};
};
IN_CATALOGUE(ZDZedorerovOzOzuDedaReelsNode)

}
