// Chests carry coins and the wild is their key: it flies to every chest in view, and the win rises
// chest by chest.

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/paytable/TextRows.h"
#include "stage/actions/Actions.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "titles/common/art/Sparks.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/reels/ReelDress.h"
#include "titles/common/symbols/PrintedSymbol.h"
#include "ui/Design.h"
#include "ui/Nodes.h"
#include "ui/buttons/Buttons.h"
#include "ui/text/Labels.h"

namespace {

using namespace stage;

// Lets keys open chests on a winning line while the shown win lags behind the paid one. Once a
// play is settled, the coins of all openings are summed in `stillInChests` and held back from the
// shown win. The line's action then plays the openings one by one, and each takes its coins off
// that sum. Both sides get their pairs from `openingsAmong` and their amounts from `coinsAt`, and
// must go on doing so, or the shown win would not catch up with the paid one.
const WhichSymbols keys{.startingWith = {"W"}};
const WhichSymbols chests{.startingWith = {"I"}};
// Keyed by symbol id, the place in the title's list counted from one: the wild is 1, so the chests
// are 2, 3 and 4.
const std::map<std::uint8_t, std::string> openPictures{
    {2, "chest1open"}, {3, "chest5open"}, {4, "chest6open"}};

constexpr Length lockDown{.tablet = 18, .phone = 6}; // from the chest's middle
constexpr Length coinsDown{.tablet = 40, .phone = 20}; // from the lock
constexpr Length winLabelDown{.tablet = 350, .phone = 140}; // from the middle of the screen
constexpr float keyBounceTime = 0.35f;
constexpr float flightTime = 0.5f;
constexpr float keyFadeTime = 0.1f;
constexpr int flyingZ = 100;

TIP(ZDLKRFeature,
    {.name = "LKR.Feature", .width = {490, 222},
     .title = "otitlefeat", .titleAt = {{0, -7}, {0, -7}},
     .content = {Row{.items = {Image{.name = "wild", .scale = 0.6},
                               Text{.key = "HOTTIP_LKR_FEATURE"}},
                     .y = {70, 36}}}})

class ZDZeduzoRuredaPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.anyOf = {{.when = {.countAbove = 3}, .show = Show::nothing}}})

private:
    // The chests, a plus and the key over the text.
    void createPayTableRows() override
    {
        DeclaredPayTable::createPayTableRows();
        Symbols shown = chests.of(*reelsNode);
        const Symbols wilds = keys.of(*reelsNode);
        // A title without chests or keys gets no such row; `wilds.back()` below also needs at
        // least one key.
        if (shown.empty() || wilds.empty())
            return;
        // The chests are ordered by id and the key is added after sorting, so that it is the last
        // child, which the code below moves.
        std::ranges::sort(shown);
        shown.push_back(wilds.back());
        auto* const row = create<ZDSymbolAndTextPayTablePrizeRow>(this, shown, "PAYTABLE_LKR_WILD");
        row->placeSymbolsOverText(pick(8.0f, 4.0f));
        row->height = 150;
        addRow(row);

        Node* const symbols = row->getSymbols();
        if (symbols->getChildren().empty())
            return;
        // The whole group moves left by `half` and the key right by twice that within it. With 20,
        // the chests end up 20 to the left and the key 20 to the right, leaving a gap of 40 with
        // the plus in its middle.
        const Vec2 half{pick(20.0f, 10.0f), 0}; // of the room for the plus
        Node* const key = symbols->getChildren().back().get();
        // Has to be read before the key is moved: it is the key's old left edge, where the gap
        // opens.
        const Vec2 seam{key->getBoundingBox().minX(), key->getPositionY()};
        symbols->setPosition(symbols->getPosition() - half);
        key->setPosition(key->getPosition() + half * 2);
        symbols->addChild(_getLabel("+", design::condensedFont, ZDPayTablePrizeRow::textSize,
                                    seam + half, design::middle, Color::white));
    }
};

CELEBRATION(ZDLKRCelebrationNode,
            {.sound = "lkr_awesome_sign.m4a", .titleDown = {110, 46}, .labelUp = {-20, 0},
             .youveWonAbove = {70, 33}, .coinsBelow = {156, 60}})

// It is built while the chests are still shut.
bool celebrateWholeWin(ZDReelsNode& title)
{
    // Takes the slot's full win by value, because the shown one still lacks the coins in the
    // chests. With 500 won and 300 of it in chests, the celebration tells 500.
    return openCelebration<ZDLKRCelebrationNode>(
        title, {.prize = [won = title.getSlot()->wonCredits()] { return won; }});
}

class ZDLKRSymbolSprite: public PrintedSymbol {
public:
    SYMBOL_LABEL_DESIGN({.font = "chestfont", .formatter = sizeFormatter(), .share = {0.5f, 0},
                         .at = {{0, 48}, {0, 20}}, .maxWidth = {130, 55},
                         .whileSpinning = SymbolLabel::keptSharp})

    void showOpen(bool open)
    {
        // Only the part of the texture changes, so the open picture must lie in the same texture
        // as the shut one. A symbol without an open picture keeps its usual one. Pictures are
        // counted from zero, hence `symbol - 1`.
        setTextureRect(open && openPictures.contains(symbol)
                           ? titlePicture(*reelsNode, openPictures.at(symbol))->getTextureRect()
                           : reelsNode->symbolImgsRectForIx(symbol - 1, false));
    }
};

Particles* createParticles(int total, float seconds, Vec2 spread, Vec2 at)
{
    return amberSparks({.total = total, .seconds = seconds, .perSecond = 20, .spread = spread}, at);
}

// Takes half a second in all, as long as `flightTime`, so that it ends together with the arc it
// accompanies.
FiniteTimeAction* pulse() { return sequence({scaleTo(0.25f, 1.2f), scaleTo(0.25f, 1)}); }

FiniteTimeAction* arc(Vec2 from, Vec2 to)
{
    return curveTo(flightTime, oneCurvePath(from, to, false));
}

class ZDZeduzoRuredaReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "chest1", "chest5", "chest6", "7magenta", "7green",
                              "barx3", "barx2", "barx1"},
                  .tunes = {2, 3},
                  .tips = {tipOf<ZDLKRFeature>},
                  .payTable = payTableOf<ZDZeduzoRuredaPayTableDialog>,
                  .bigWin = celebrateWholeWin,
                  .extraLines = {.prizes = isInstantPrize}})

    ZDZeduzoRuredaReelsNode() { useBorders(*this, "main"); }

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        const Definition feature = definition.part("feature");
        // The `try` is inside the loop, so a chest without a table doesn't keep the others from
        // getting theirs.
        for (const std::uint8_t chest : chests.of(*this))
            try {
                printed.print(chest, readPrizeTable(feature, symbolName(chest)));
            } catch (const std::out_of_range&) {
                // Without a usable table the chest is empty.
            }
    }

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        return create<ZDLKRSymbolSprite>(this, &printed, cellAt(reel, row));
    }

    void playSettled() override
    {
        // Starts anew, so that coins of an earlier play whose openings didn't run to the end
        // aren't held back again. A chest counts once for each key: two keys and a chest of 50
        // hold back 100, as two openings will follow. The sum is capped so that it can't overflow.
        stillInChests = 0;
        for (const MatchedPrize* prize : matchedPrizes(*this, isInstantPrize))
            for (const auto& [key, chest] : openingsAmong(cellsOf(prize)))
                stillInChests = cappedSum(stillInChests, coinsAt(chest));
    }

    long long visualWonCredits() const override
    {
        // What is held back may exceed the win shown so far, and the display must not fall below
        // zero.
        return std::max<long long>(DeclaredReelsNode::visualWonCredits() - stillInChests, 0);
    }

    void reelBounced(SpinAction* action) override
    {
        DeclaredReelsNode::reelBounced(action);
        if (hasSymbolOnReel([this](std::uint8_t id) { return keys.takes(*this, id); },
                            action->getReel()))
            playTitleSound(*this, "lkr_keysymbol.m4a");
    }

    FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // Lines of other prizes have no chests to open and keep the inherited action.
        if (!prizeOfLine(*this, line, isInstantPrize))
            return DeclaredReelsNode::getMatchedPrizeAction(line);
        // The lines stop taking turns before the first opening and are shown again after the last.
        // In between, each opening starts with its sound and finishes before the next begins.
        Actions steps{getMatchedActionForOneLine(line), call([this] { cancelPaylineAutoShow(); })};
        for (const auto& [key, chest] : openingsAmong(line.cells)) {
            steps.push_back(titleSoundAction(*this, "lkr_keyunlockschest.m4a"));
            steps.push_back(opening(key, chest));
        }
        steps.push_back(call([this] { showPayLinesWithFade(0.25f); }));
        return holding(sequence(steps));
    }

private:
    // Every key opens every chest.
    std::vector<std::pair<Cell, Cell>> openingsAmong(const std::vector<Cell>& cells) const
    {
        // Whatever isn't a key is taken for a chest, so the cells must come from an instant prize.
        // A key and two chests give two pairs.
        const auto isKey
            = [this](Cell cell) { return keys.takes(*this, getSlot()->window().symbolAt(cell)); };
        std::vector<std::pair<Cell, Cell>> openings;
        for (const Cell& key : cells)
            for (const Cell& chest : cells)
                if (isKey(key) && !isKey(chest))
                    openings.emplace_back(key, chest);
        return openings;
    }

    std::int64_t coinsAt(Cell chest) const
    {
        // A chest without a printed prize still opens, but for 0 coins.
        const PrintedPrize* const prize = printed.prizeAt(chest);
        return prize ? printed.coinsOf(*prize) : 0;
    }

    FiniteTimeAction* opening(Cell keyCell, Cell chestCell)
    {
        // All places are in the coordinates of the reels' parent, because that is where `flying`
        // puts its nodes.
        const Vec2 start = placeOf(keyCell);
        const Vec2 lock = placeOf(chestCell) - Vec2(0, lockDown);
        const Vec2 winLabel{layoutSize().width / 2, layoutSize().height / 2 - winLabelDown};
        auto* const chest
            = static_cast<ZDLKRSymbolSprite*>(getSymbolNodeAt(chestCell.first, chestCell.second));
        // A separate picture does the flying; the wild on the reel stays where it is.
        Sprite* const key = titlePicture(*this, "wildkey", start);

        // The sparks follow the key's timing: 0.35 s for the bounce, 0.5 to the lock, 0.1 for the
        // fade, then 0.5 with the coins to the win. That makes 1.45 s, just within the 1.5 s they
        // are given.
        FiniteTimeAction* const trail = flying(
            createParticles(200, 1.5f, {22, 16}, start),
            {wait(keyBounceTime), easeOut(arc(start, lock), 2), wait(keyFadeTime),
             easeInOut(arc(lock, winLabel), 2)});
        // The trail runs beside the steps of key and chest. The chest is shut again at the end, so
        // that a further key can open it.
        return together(
            {trail,
             sequence({flying(key, {bounceActionFor(key, false),
                                    together({easeOut(arc(start, lock), 2), pulse()}),
                                    fadeOut(keyFadeTime), removeSelf()}),
                       flying(createParticles(60, 0.375f, {66, 66}, lock), {}),
                       call([chest] { chest->showOpen(true); }),
                       payingOut(coinsAt(chestCell), lock, winLabel),
                       call([chest] { chest->showOpen(false); })})});
    }

    FiniteTimeAction* payingOut(std::int64_t coins, Vec2 lock, Vec2 winLabel)
    {
        // The sum must fall before the update, which would otherwise show the old win. With 300
        // held back and a chest of 100, the win rises by 100 during the flight.
        FiniteTimeAction* const count = call([this, coins] {
            stillInChests -= coins;
            updateWinAndCredits(flightTime);
        });
        const Vec2 start = lock - Vec2(0, coinsDown);
        auto* const amount = create<Label>();
        amount->setBitmapFont(titleFont(*this, "chestfont"));
        amount->setString(sizeFormatter()(coins));
        amount->setAnchorPoint(design::middle);
        amount->setPosition(start);
        // Counting and flight start together. The amount is gone after 0.33 + 0.165 s, just before
        // its flight of 0.5 s ends.
        return sequence(
            {count, flying(amount, {together({easeInOut(arc(start, winLabel), 2), pulse(),
                                              sequence({wait(0.33f), fadeOut(0.165f)})}),
                                    removeSelf()})});
    }

    // The node appears over the scene and takes these steps.
    FiniteTimeAction* flying(Node* node, const Actions& steps)
    {
        // The node joins the scene only when its turn comes, not when the steps are put together,
        // so the keys and amounts of later openings stay unseen until then.
        return on(node, sequence({call([this, node] { getParent()->addChild(node, flyingZ); }),
                                  sequence(steps)}));
    }

    // Goes through world coordinates, since the symbol and the flying nodes have different
    // parents.
    Vec2 placeOf(Cell cell)
    {
        const Node* const node = symbolSpriteAt(cell.first, cell.second);
        return getParent()->toNode(node->getParent()->toWorld(node->getPosition()));
    }

    PrintedPrizes printed{*this, {.ofInstantSymbols = false}};
    std::int64_t stillInChests = 0; // paid already, but not shown yet
};
IN_CATALOGUE(ZDZeduzoRuredaReelsNode)

}
