/*
 * Sends sparks from a middle reel full of wilds to the pots, and ties a bonus prize to the picker
 * that pays it. The sparks are queued ahead of the lines, but their flight runs on nodes of its
 * own. The companion checks the definition, turns the slot's bonus number into a pot index, and
 * gives the picker a table of callbacks into the title. It also changes the background on opening
 * and restores it on closing.
 */
#include "titles/bonus/DeredovEved/PotPickerReelsNode.h"

#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/Sparks.h"
#include "titles/common/prizes/Patterns.h"
#include "ui/Nodes.h"
#include "ui/text/FillText.h"

using namespace stage;

namespace {

constexpr std::uint8_t firstPotSymbol = 8; // these look like the wild
constexpr float flightTime = 0.5f;

struct Burst {
    int total = 20;
    float seconds = flightTime;
    float gravity = 0; // on a tablet
};

Particles* addBurstParticles(Node* parent, Vec2 place, Burst burst)
{
    // The rate is chosen so that the whole burst is emitted within its time: 20 sparks in 0.5
    // seconds make 40 per second. The time must therefore not be zero.
    Particles* const sparks
        = amberSparks({.total = burst.total, .seconds = burst.seconds,
                       .perSecond = static_cast<float>(burst.total) / burst.seconds,
                       .gravity = burst.gravity},
                      place);
    parent->addChild(sparks);
    return sparks;
}

}

PotPickerReelsNode::PotPickerReelsNode(Design design): design(std::move(design)) {}

void PotPickerReelsNode::drawWithTournament()
{
    DeclaredReelsNode::drawWithTournament();
    for (int pot = 0; pot < pots.count(); ++pot) {
        Sprite* const glow = titlePicture(*this, fillText(design.glow, {design.box.pots[pot].name}),
                                          box[pot].plate->getPosition(), {0.5f, 0});
        glow->setOpacity(0);
        // Appended in pot order, because blinkAction() finds a glow by its pot's index.
        box.node()->addChild(glows.emplace_back(glow), design.box.pots[pot].z);
    }
}

FiniteTimeAction* PotPickerReelsNode::blinkAction(int pot, float fadeTime) const
{
    // Three rounds of two fades: a fadeTime of 0.25 lasts 1.5 seconds in all and leaves the glow
    // unseen again.
    return on(glows[pot], repeat(sequence({fadeTo(fadeTime, 255), fadeTo(fadeTime, 0)}), 3));
}

// --- the lines

std::vector<Cell> PotPickerReelsNode::cellsInView(int reel) const
{
    const Window& window = getSlot()->window();
    std::vector<Cell> cells;
    // Masked rows are skipped, so a position in the result need not equal the row's number.
    for (int row = 0; row < window.height(); ++row)
        if (window.notMaskedOut(reel, row))
            cells.push_back(cellAt(reel, row));
    return cells;
}

void PotPickerReelsNode::gatherMatchedPrizesActions(Actions& actions)
{
    std::vector<Cell> wilds = cellsInView(visualWindowWidth() / 2);
    // FeatureSymbol and the symbols from 8 on stay; 0 and 2 to 7 are dropped.
    std::erase_if(wilds, [this](Cell cell) {
        const std::uint8_t symbol = visualSymbolAt(cell);
        return symbol != FeatureSymbol && symbol < firstPotSymbol;
    });
    // readDefinition() allows at most as many visible rows as there are pots, so equal counts mean
    // that the whole reel is wild. The first cell then serves the first pot, and so on.
    if (std::ssize(wilds) == pots.count()) {
        const auto send = [this, wilds] {
            for (int pot = 0; pot < pots.count(); ++pot)
                sendSparks(wilds[pot], pot);
        };
        actions.push_back(sequence({titleSoundAction(*this, design.sparksSound), call(send),
                                    wait(design.sparksTime)}));
    }
    DeclaredReelsNode::gatherMatchedPrizesActions(actions);
}

// Nothing of this is part of the showing of the prizes, which the next play may cut short.
void PotPickerReelsNode::sendSparks(Cell cell, int pot)
{
    const Vec2 start = symbolSpriteAt(cell.first, cell.second)->getPosition();
    const Rect plate = box[pot].plate->getBoundingBox();
    const Vec2 target{plate.center().x, plate.minY() + pick(10.0f, 5.0f)};
    // Five small bursts on a circle around the symbol, at 0, 72, 144, 216 and 288 degrees.
    for (float angle = 0; angle < 360; angle += 72)
        addBurstParticles(this, start + posForAngle(angle, pick(50.0f, 25.0f)),
                          {.seconds = 0.2f, .gravity = 150});

    const Vec2 from = start + Vec2(0, pick(14.0f, 7.0f));
    // The default burst emits for flightTime, so it runs dry just as it reaches the plate.
    addBurstParticles(box.node(), from, {})
        ->runAction(easeInOut(curveTo(flightTime, oneCurvePath(from, target, false)), 2));

    // Captures copies, as the locals are gone by the time the sparks land.
    const auto arrive = [=, this] {
        addBurstParticles(box.node(), target, {.total = 80, .gravity = 100})
            ->settings.positionVariance = {plate.size.width / 2, pick(10.0f, 5.0f)};
    };
    // sparksArriveAction() is called now, at the start of the flight; only the action it returns
    // waits for the landing.
    box.node()->runAction(sequence({wait(flightTime), call(arrive), sparksArriveAction(pot)}));
}

// A bonus lights its whole reel.
FiniteTimeAction* PotPickerReelsNode::getMatchedPrizeAction(const MatchedPaylines::MP& line)
{
    // Numbers from getLineCount() on stand for prizes without a payline. The check for empty cells
    // guards the front() below.
    if (line.line < getLineCount() || line.cells.empty())
        return DeclaredReelsNode::getMatchedPrizeAction(line);
    MatchedPaylines::MP whole = line;
    whole.cells = cellsInView(line.cells.front().first);
    return getMatchedActionForOneLine(whole);
}

// --- the picker

void PotPickerReelsNode::Companion::readDefinition(const Definition& definition)
{
    requireUsualWindow(definition);
    definition.require(std::ssize(title.cellsInView(1)) <= title.pots.count(), "window",
                       "has more rows than there are pots");
    // Bonuses count from 1, so with three pots 1 to 3 are valid; createPicker() subtracts 1 to get
    // the index.
    const auto namesPot = [this](const GoToBonusAction& bonus) {
        return bonus.bonusIndex() >= 1 && bonus.bonusIndex() <= title.pots.count();
    };
    requireOfBonuses(definition, *title.getSlot(), namesPot, "names no pot");
}

ZDBonusPicker* PotPickerReelsNode::Companion::createPicker()
{
    // Needs at least one bonus in the outcome, as front() of an empty list is undefined.
    const int pot = title.getSlot()->outcome().bonuses.front().bonusIndex - 1;
    std::vector<std::string> names;
    for (const PotBoxDesign::Pot& each : title.design.box.pots)
        names.push_back(each.name);
    const auto celebrate = [this, name = names[pot]](std::int64_t coins, const auto& then) {
        const Occasion won{.prize = [coins] { return coins; }, .delay = Delay::of(0), .then = then};
        // When celebratePot() declines, the callback is run here; otherwise the picker would wait
        // for it forever.
        if (!title.celebratePot(won, name))
            then();
    };
    return title.createPicker(
        this, {.pots = &title.pots, .names = names, .jackpotIndex = pot,
               .animateJackpotTitle = [this, pot] { return title.animateJackpotTitle(pot); },
               .celebrate = celebrate});
}

void PotPickerReelsNode::Companion::openBonusPicker()
{
    title.changeToBonusBackground(true);
    playTitleSound(title, title.design.transitionSound);
    title.showAllPayLines();
    title.hidePayLinesWithFade(0.1f);
    WithPicker::openBonusPicker();
}

void PotPickerReelsNode::Companion::addBonusPicker() { title.addChild(getPicker()); }

void PotPickerReelsNode::Companion::bonusPickerClosed()
{
    WithPicker::bonusPickerClosed();
    title.changeToBonusBackground(false);
    // The pot was taken at the match, but is shown empty only now that the picker has closed.
    title.pots.showEmptied();
}
