// Three numbers lock in a grid whose other cells spin for more. Its centre never locks: it can pay
// all that is locked once more, or the pot.

#include "base/Random.h"
#include "base/Strings.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/cells/BonusCell.h"
#include "titles/common/cells/PotCellBonus.h"
#include "titles/common/cells/WithCellBonus.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/symbols/PrintedSymbol.h"
#include "ui/particles/RectParticleSystem.h"

namespace {

// Runs a bonus on a grid of cells whose centre goes by rules of its own, and the reels node that
// starts it. One joined table holds the outer cells' prizes first and the centre's after them,
// from firstOfCentre on, so a number above 0 tells whose prize it is. decideSpin() settles what
// the centre wins and notes facts about the spin; orderOf() and afterSpinAction() rely on those,
// so it has to run before them. The reels node keeps the centre's table from the reading of the
// definition until the bonus is made.
constexpr std::uint8_t creditsSymbol = 7;
constexpr const char* centreSound = "mnm_orpc_credits_symbol.m4a";

TIP(ZDMNMFeature,
    {.name = "MNM.Feature", .width = {380, 170}, .height = {190, 85}, .y = {115, 46},
     .content = {Column{.items = {Image{.name = "otitlefeat"},
                                  Text{.key = "HOTTIP_MNM_FEATURE",
                                       .onMarkers = {{.name = "oimgfeat"}}}},
                        .y = {95, 44}, .gap = {8, 2}}}})

PAY_TABLE(ZDRodizavoViviPayTableDialog,
          {.rows = {{.text = "PAYTABLE_MNM_BONUS"}, {.text = "PAYTABLE_MNM_JACKPOT"},
                    {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

CELEBRATION(ZDMNMCelebrationNode,
            {.sound = "mnm_awesomesign.m4a", .delay = Delay::afterPrizes(3), .titleDown = {105, 46},
             .youveWonAbove = {80, 40}, .coinsBelow = {170, 77}})

PRINTED_SYMBOL(ZDMNMSymbolSprite,
               {.font = "icfont", .formatter = sizeFormatter(), .maxWidth = {175, 80},
                .whileSpinning = SymbolLabel::kept})

const CellBonusDesign bonusDesign{
    .rules = {.fullGrid = CellRules::goesOn, .kinds = {.pots = 1, .words = {"ALL"}}},
    .game = {.transitionSound = "mnm_scatter_transition.m4a", .music = "mnm_orpc_music.m4a",
             .touchToStart = "VEDADARIZO_TOUCH_TO_START",
             .firstMessage = "VEDADARIZO_LOCK_ALL_CELLS",
             .celebration = celebrationOf<ZDMNMCelebrationNode>},
    .covers = {.pictures = {"transitioncover"}, .leadIn = 0},
    .faces = {.blank = "watermark", .font = "icfont", .maxWidth = {175, 80}},
    .counter = {.base = "orpcsrbase", .active = "orpcsrnumber%don",
                .inactive = "orpcsrnumber%doff"},
    .sounds = {.stop = "mnm_orpc_reelstop.m4a"}};

// The grid knows one table: that of the outer cells, and after it, without any weight, the prizes
// of the centre.
class ZDMNMBonus: public PotCellBonus {
public:
    using TaggedPrize = PrintedPrize;
    using PrizeSetInfo = PrizeTable;

    // Fills centreSet besides returning the configuration, because init() needs the centre's
    // weights and the joined table does not carry them.
    static CellConfig readConfig(const Definition& feature, PrizeSetInfo& centreSet);
    bool init(Pots& pots, const CellConfig& config, const PrizeSetInfo& centreSet,
              stage::Node* potTitle);

private:
    int centre() const { return grid->cellAt(1, 1); }
    // The prize numbers a cell may have, from the first up to but not including the second. The
    // blank, 0, lies outside both ranges.
    Numbers numbersOf(int cell) const;
    bool holdsCredits(int cell) const { return coinsOf(grid->prizeAt(cell)) > 0; }
    bool centreShows(TaggedPrize::Kind kind) const;

    // The printed prize is looked for in the cell's own range only, so that one under the centre
    // gets a number of the centre even if an outer prize is worth the same.
    int startPrize(int cell, const PrintedPrize& printed, std::int64_t coins) const override
    {
        return numberAmong(numbersOf(cell), printed, coins);
    }
    void decideCell(int cell) override;
    void decideSpin(const CellSpin& spin) override;
    int orderOf(int cell, int usual) const override;

    int passingPrize(int cell) const override;
    void dress(stage::Node* face, int cell, int prize) override;
    void createFrameParticles();
    void spinClicked() override;
    stage::FiniteTimeAction* afterSpinAction(const CellSpin& spin) override;
    stage::FiniteTimeAction* pulseCreditsAction() const;

    int firstOfCentre = 0;
    int firstOrder = 0; // of the running spin
    // Whether the centre is among the running spin's stops. If so, orderOf() closes the gap it
    // leaves among the others.
    bool centreTurns = false;
    std::int64_t wonByCentre = 0; // in the running spin
};

CellConfig ZDMNMBonus::readConfig(const Definition& feature, PrizeSetInfo& centreSet)
{
    const std::string key = "PrizeSets";
    const std::vector<std::string> sets = feature.list(key, 2);
    // Set 0 belongs to the centre and set 1 to the outer cells; each is a list separated by
    // commas.
    const auto setOf = [&](int set) {
        return readPrizeTable(feature, key, tokenize(sets[set], ","), bonusDesign.rules.kinds);
    };
    centreSet = setOf(0);
    // Entry 0 of the centre's table is its blank. It needs a weight so that the centre can come up
    // empty, and at least one prize has to follow it.
    feature.require(centreSet.size() >= 2 && centreSet.weights.front() > 0, key,
                    "needs a blank and a prize for the centre");

    // The centre's own blank is left out, as both tables share number 0. Once the values are
    // joined, resize() fills the missing weights with zeros, so that a draw by weight gives an
    // outer cell none of the centre's prizes. With 9 outer entries and 5 of the centre the result
    // has 13, of which 9 to 12 are the centre's.
    PrizeTable all = setOf(1);
    all.values.insert(all.values.end(), centreSet.values.begin() + 1, centreSet.values.end());
    all.weights.resize(all.values.size());
    CellConfig config = CellConfig::read(feature, bonusDesign.rules, all);
    // centre() lies in column 1 and row 1, counted from 0, so a grid with a single column or row
    // has no such cell.
    feature.require(config.width >= 2 && config.height >= 2, "window", "has no centre");
    return config;
}

bool ZDMNMBonus::init(Pots& pots, const CellConfig& config, const PrizeSetInfo& centreSet,
                      stage::Node* potTitle)
{
    // Counts back from the end: 13 joined entries and a centre table of 5 give 13 - 4 = 9. It is
    // set ahead of the base's init(), so that an override called from there would find the right
    // ranges.
    firstOfCentre = config.prizes.size() - (centreSet.size() - 1);
    if (!PotCellBonus::init(pots, bonusDesign, config, potTitle))
        return false;
    // The lambda holds its own copy of centreSet and does not depend on the caller's table. The
    // empty optional says that an outer cell has no draw of its own.
    grid->ownDraw = [this, centreSet](int cell) -> std::optional<int> {
        if (cell != centre())
            return {};
        const int drawn = centreSet.drawIndex();
        // Turns an index of the centre's table into one of the joined table. With firstOfCentre at
        // 9, a drawn 1 becomes 9 and a 4 becomes 12, while 0 stays the blank.
        return drawn == 0 ? 0 : firstOfCentre + drawn - 1;
    };
    return true;
}

// --- its rules

CellBonus::Numbers ZDMNMBonus::numbersOf(int cell) const
{
    return cell == centre() ? Numbers{firstOfCentre, grid->config().prizes.size()}
                            : Numbers{1, firstOfCentre};
}

bool ZDMNMBonus::centreShows(TaggedPrize::Kind kind) const
{
    const int prize = grid->prizeAt(centre());
    // 0 is ruled out first, so that an empty centre counts as no kind at all, not even as credits.
    return prize != 0 && prizeNumbered(prize).kind == kind;
}

void ZDMNMBonus::decideCell(int cell)
{
    // The centre is passed over here, because decideSpin() decides it from the whole grid and from
    // whether the spin is the last.
    if (cell != centre())
        CellBonus::decideCell(cell);
}

void ZDMNMBonus::decideSpin(const CellSpin& spin)
{
    firstOrder = spin.lockedBefore / 2;
    centreTurns = std::ranges::count(spin.stops, centre(), &CellSpin::Stop::cell) > 0;
    // Frees the centre after each spin, so that it can turn again in the next. This comes before
    // the branches below, so whatever decideCell() does to the centre on the last spin is not
    // undone.
    grid->unlock(centre());

    wonByCentre = 0;
    if (centreShows(TaggedPrize::pot)) {
        // take() is handed owed itself, so this amount does not go through owe() as the sum below
        // does.
        wonByCentre = pots->take(0, owed);
    } else if (centreShows(TaggedPrize::word)) {
        // Goes over the whole grid, so that credits which landed in this very spin count too.
        // Credits of 50, 100 and 200 make 350, owed on top of what else is owed.
        for (int cell = 0; cell < grid->size(); ++cell)
            wonByCentre += coinsOf(grid->prizeAt(cell));
        owe(wonByCentre);
    } else if (spin.isLast) {
        // A centre with neither the pot nor the word is treated like an outer cell, but on the
        // last spin only.
        CellBonus::decideCell(centre());
    }
}

int ZDMNMBonus::orderOf(int cell, int usual) const
{
    // The centre leaves the usual order. In a grid of 9 with 3 cells locked before the spin,
    // firstOrder is 3 / 2 = 1 and the centre gets 9 - 1 = 8; with 6 locked it gets 6.
    if (cell == centre())
        return grid->size() - firstOrder;
    // Cells numbered after the centre move up by one, as its place in the usual order is empty: 5
    // becomes 4. If the centre does not turn, there is no gap to close.
    return centreTurns && cell > centre() ? usual - 1 : usual;
}

// --- its looks

int ZDMNMBonus::passingPrize(int cell) const
{
    const auto [first, end] = numbersOf(cell);
    // The first factor makes about half of the passing faces blank. The others come from the
    // cell's own range, so the centre's prizes never pass by in an outer cell.
    return randi(0, 1) * randi(first, end - 1);
}

void ZDMNMBonus::dress(stage::Node* face, int cell, int prize)
{
    // The blank is counted with the credits, so that the base draws both and only the pot and the
    // word get a picture here.
    const TaggedPrize::Kind kind = prize == 0 ? TaggedPrize::credits : prizeNumbered(prize).kind;
    if (kind == TaggedPrize::credits)
        return CellBonus::dress(face, cell, prize);
    stage::Sprite* const word = picture(kind == TaggedPrize::pot ? "jackpottitle" : "allwin");
    // The pot box uses the same picture as its title; in a cell it is stretched, more in height
    // than in width.
    if (kind == TaggedPrize::pot)
        word->setScale(1.2f, 1.7f);
    face->addChild(word);
}

// Two flames chase each other around the centre.
void ZDMNMBonus::createFrameParticles()
{
    constexpr int steps = 500;
    const stage::Size size{pick(200.0f, 95.0f), pick(150.0f, 62.0f)};
    // The upper left corner of the frame: half the width to the left of the centre cell's position
    // and half the height above it.
    const stage::Vec2 corner
        = cells[centre()]->getPosition() + stage::Vec2(-size.width / 2, size.height / 2);
    // The flames start at steps 0 and 250 of 500, half a round apart, and keep that distance
    // because they are otherwise alike.
    for (const int firstStep : {0, steps / 2}) {
        auto* const flame = RectParticleSystem::createWithTotalParticles(260);
        flame->setTexture(stage::textures().get("zk_s_ball.png"));
        flame->setBlend(stage::Blend::Additive);
        flame->positions = stage::Particles::Positions::Grouped;
        flame->settings = forLayout(
            {.emissionRate = 260, .life = {0.5f, 0}, .angle = {0, 360},
             .startSize = {12, 2}, .endSize = {6, 1},
             .startColor = {0.4f, 0, 0.6f, 0.8f}, .startColorVariance = {0.1f, 0.1f, 0, 0.1f},
             .endColor = {0.1f, 0.2f, 0.6f, 0.5f}, .endColorVariance = {0.1f, 0.1f, 0, 0.1f},
             .speed = {20, 10}, .radialAcceleration = {10, 4}, .tangentialAcceleration = {10, 4}});
        flame->rect = {corner, size};
        flame->steps = steps;
        flame->step = firstStep;
        cellsLayer->addChild(flame);
    }
}

void ZDMNMBonus::spinClicked()
{
    CellBonus::spinClicked();
    createFrameParticles();
}

stage::FiniteTimeAction* ZDMNMBonus::afterSpinAction(const CellSpin& spin)
{
    using namespace stage;
    // The empty wait keeps the list from being empty when none of the conditions below holds.
    ActionList steps{wait(0)};
    // A spin that merely uses itself up, say from 3 to 2, needs no step here. If spins were won
    // back, from 2 to 3 for example, the counter goes from 1, the count without the running spin,
    // to 3.
    if (spin.spinsAfter >= spin.spinsBefore)
        steps.push_back(counter->updateCounterAction(spin.spinsBefore - 1, spin.spinsAfter));

    // Reads wonByCentre when the action runs, not when it is built, so the value has to stay until
    // then; the next decideSpin() resets it.
    const auto count = [this] {
        showMoreWon(wonByCentre, 1);
        playTitleSound(*reels, centreSound);
    };
    if (centreShows(TaggedPrize::pot))
        steps.insert(steps.end(), {call(count), call([this] { showPotWon(); }), wait(1)});
    else if (centreShows(TaggedPrize::word))
        steps.insert(steps.end(), {call(count), together({cells[centre()]->pulseAction(),
                                                          sequence({wait(0.12f),
                                                                    pulseCreditsAction()}),
                                                          wait(2)})});
    if (spin.isLast)
        steps.insert(steps.end(), {wait(0.2f), pulseCreditsAction()});
    return sequence(steps);
}

stage::FiniteTimeAction* ZDMNMBonus::pulseCreditsAction() const
{
    // The empty wait gives together() something to run if no cell holds credits. The cells are
    // picked while the action is built, so it has to be built after the grid has its prizes.
    stage::ActionList pulses{stage::wait(0)};
    for (int cell = 0; cell < grid->size(); ++cell)
        if (holdsCredits(cell))
            pulses.push_back(cells[cell]->pulseAction());
    return stage::together(pulses);
}

// --- the machine

class ZDRodizavoViviReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5"},
                  .tunes = {3, 5},
                  .tips = {tipOf<ZDMNMFeature>},
                  .payTable = payTableOf<ZDRodizavoViviPayTableDialog>,
                  .bigWin = celebratedBy<ZDMNMCelebrationNode>})

    ZDRodizavoViviReelsNode()
    {
        // This runs before make: it fills centreSet, which make then hands to the bonus together
        // with the configuration.
        bonus.readConfig = [this](const Definition& feature) {
            return ZDMNMBonus::readConfig(feature, centreSet);
        };
        bonus.make = [this](const auto&, const auto& config) {
            return stage::create<ZDMNMBonus>(pots, config, centreSet, box[0].title);
        };
    }

    void readDefinition(const Definition& definition) override
    {
        // The base reads the definition first; the credits symbol is then printed from the
        // feature's "I1" entry, since printed is set not to see to instant symbols.
        DeclaredReelsNode::readDefinition(definition);
        printed.print(creditsSymbol, definition.part("feature"), "I1");
    }
    SymbolNode* createSymbolNode(int reel, int row) override
    {
        return stage::create<ZDMNMSymbolSprite>(this, &printed, cellAt(reel, row));
    }

private:
    // Filled through the reference that readConfig() gets, and needed again whenever a bonus is
    // made.
    PrizeTable centreSet;

    Pots pots{*this, {.totalBetsIn = "PotBases"}};
    PotBox box{pots, {.plate = "jackpotbase",
                      .title = "jackpottitle", .titleAt = {{0, 32}, {0, 16}},
                      .font = "jackpotfont", .labelAt = {{0, 4}, {0, 0}}, .labelWidth = 0.9f,
                      .longestRoll = 1, .z = 3, .onScene = true}};
    PrintedPrizes printed{*this, {.ofInstantSymbols = false}};
    WithCellBonus bonus{*this, bonusDesign, &printed};
};
IN_CATALOGUE(ZDRodizavoViviReelsNode)

}
