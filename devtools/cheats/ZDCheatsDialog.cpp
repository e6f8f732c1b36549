/*
 * Shows movable copies of a machine's strips, on which the next stops are chosen. init builds them
 * from the stops chosen last and adds a bar of symbols and a row for each mutation rule. Drags,
 * flings and symbol buttons all shift the copies through moveStrip, and addOffset keeps pictures,
 * stops and names in step. The pictures' tags are the only record of the choice:
 * getNewReelPositions reads them back, and applyCheat hands the stops to the slot. A mutation, in
 * contrast, reaches the machine as soon as its button is tapped.
 */
#include "devtools/cheats/ZDCheatsDialog.h"

#include "base/Strings.h"
#include "devtools/cheats/Glide.h"
#include "devtools/cheats/ScrollableSymbolsPanel.h"
#include "devtools/cheats/ToolLabel.h"
#include "devtools/cheats/ZDGameRecallDialog.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "stage/Events.h"
#include "stage/Stage.h"
#include "stage/Touch.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/SpriteBatch.h"
#include "ui/Nodes.h"
#include "ui/pictures/Images.h"

#include <algorithm>
#include <cmath>

using design::halved;
using stage::Color;
using stage::Vec2;

namespace {

constexpr float rowScale = 0.375f; // of the rows' items, to the machine's cells
constexpr float targetScale = 0.28125f;
constexpr int farthestFling = 10; // cells
constexpr std::uint8_t noSymbol = 255;

// The stops that were chosen last for a machine. As a child of its reels they go when those do.
class ChosenStops: public stage::Node {
public:
    // Kept by slot, because the reels may be given another one, whose strips the old stops
    // wouldn't suit.
    std::map<const Slot*, std::vector<int>> bySlot;
};

std::vector<int>& reelTopSymbol(ZDReelsNode& reels)
{
    const std::string name = "reelTopSymbol";
    if (!reels.getChildByName(name))
        reels.addChild(stage::create<ChosenStops>(), 0, name);
    auto& bySlot = static_cast<ChosenStops*>(reels.getChildByName(name))->bySlot;
    // The reels' present positions are stored only the first time a slot is seen; later calls
    // return the stored choice. The reference stays good while the node does, as a map doesn't
    // move its entries.
    return bySlot.try_emplace(reels.getSlot(), reels.getReelsPositions()).first->second;
}

Color clamped(Color color, std::uint8_t least, std::uint8_t most)
{
    return {std::clamp(color.r, least, most), std::clamp(color.g, least, most),
            std::clamp(color.b, least, most)};
}

}

bool ZDCheatsDialog::init(ZDReelsNode* reelsNode, const std::string& title, stage::Size cellSize,
                          ValueList history)
{
    // Moving reels have no settled stops to copy, so the dialog doesn't open over them.
    if (reelsNode->isBusy() || !ZDDialog::init())
        return false;
    reels = reelsNode;
    this->cellSize = cellSize;
    this->history = std::move(history);
    start = reels->getSymbolStartPos(0);
    offset = reels->getSymbolOffset(0);
    rows = reels->visualWindowHeight();

    container = stage::create<stage::Node>();
    // With the place and scale of the symbol layer, the strips can use the machine's own
    // coordinates unchanged.
    container->setPosition(reels->symbolLayer->toWorld({}) - Vec2{sideMargin(), 0});
    container->setScale(worldScaleX(reels->symbolLayer), worldScaleY(reels->symbolLayer));
    addChild(container);
    const std::vector<int>& tops = reelTopSymbol(*reels);
    // Bounded by both counts, so that there is a stored stop for each strip. applyCheat relies on
    // this when it copies the stops back.
    for (int reel = 0; reel < std::min<int>(reels->visualWindowWidth(), std::ssize(tops)); ++reel)
        addStrip(reel, tops[reel]);

    addSymbolBar();
    // Starts from the mutations in force, so closing without a new choice hands the same ones
    // back.
    mutationChoice = reels->getMutatedSymbols();
    for (int row = 0; const MutateSymbolsRule& rule : reels->getMutableSymbols())
        addMutationRow(rule, row++);

    const auto [width, height] = layoutSize();
    addToolLabel(this, title, {width / 2, height}, design::top);
    onTap(addToolLabel(this, "[X]", {width, height}, design::topRight, Color::red),
          [this] { applyAndClose(); });
    if (!this->history.empty())
        onTap(addToolLabel(this, "[GAME RECALL]", {width / 2, height - halved(40)}, design::top,
                           Color::yellow),
              [this] { showGameRecall(); });

    touchListener->moved = [this](stage::Touch* touch) { onTouchMoved(touch); };
    touchListener->ended = [this](stage::Touch*) { onTouchEnded(); };
    return true;
}

void ZDCheatsDialog::initDialogBounds()
{
    ZDDialog::initDialogBounds();
    boxRect = {Vec2(), layoutSize()};
}

// --- building

void ZDCheatsDialog::addStrip(int reel, int top)
{
    const stage::Rect area = getReelArea(reel);
    auto* const pictures = stage::create<stage::SpriteBatch>(reels->gameTexture());
    pictures->setPositionX(reels->clippedNode(reel)->getPositionX());
    container->addChild(clippedNode(pictures, area));
    auto* const labels = stage::create<stage::Node>();
    container->addChild(clippedNode(labels, area));

    // Strips are added from reel 0 upwards, so the index in this list is the reel's number.
    Strip& strip = strips.emplace_back();
    // One cell more than the window has rows: between two stops, the top and bottom rows are both
    // cut, and three rows show parts of four pictures.
    for (int cell = 0; cell <= rows; ++cell) {
        const int stop = slotReel(reel).normalize(top + cell);
        const float y = start.y - static_cast<float>(cell) * offset.y;
        auto* const picture = stage::create<ZDSymbolSprite>(reels);
        picture->setSymbol(slotReel(reel).symbolAt(stop));
        picture->setPosition(start.x + static_cast<float>(reel) * offset.x, y);
        // The tag holds the stop from here on; addOffset advances it and getNewReelPositions reads
        // it.
        picture->setTag(stop);
        pictures->addChild(picture);
        strip.push_back({picture,
                         AddShadow(addToolLabel(labels, std::to_string(stop), {area.minX(), y},
                                                {-0.1f, 1}, Color::gray)),
                         AddShadow(addToolLabel(labels, symbolNameAt(reel, stop), {area.maxX(), y},
                                                {1.1f, 1}, Color::gray))});
    }
}

ScrollableSymbolsPanel* ZDCheatsDialog::addRow(float y)
{
    auto* const row = stage::create<ScrollableSymbolsPanel>(
        reels->gameTexture(), stage::Size(offset.x, offset.y) * rowScale);
    // The height comes in the machine's measure and is scaled here, like the size of the items.
    row->setPosition(-sideMargin(), y * rowScale);
    addChild(row);
    return row;
}

ButtonSprite* ZDCheatsDialog::makeSymbolButton(std::uint8_t symbol, float x, float scale) const
{
    // Symbols count from 1, their pictures from 0.
    const stage::Rect picture = reels->symbolImgsRectForIx(symbol - 1, false);
    auto* const button = stage::create<ButtonSprite>(stage::create<stage::SpriteFrame>(
        "", picture, false, Vec2(), picture.size, reels->gameTexture()));
    button->setTag(symbol);
    button->setAnchorPoint(design::middle);
    button->setPosition(x, 0);
    button->setScale(scale);
    return button;
}

void ZDCheatsDialog::addSymbolBar()
{
    int largest = 0;
    for (const Reel& reel : reels->getSlot()->reels())
        if (!reel.instanceCount().empty())
            largest = std::max<int>(largest, reel.instanceCount().rbegin()->first);

    ScrollableSymbolsPanel* const bar = addRow(offset.y / 2);
    for (int id = 1; id <= largest; ++id) {
        if (reels->symbolImgsRectForIx(id - 1, false).isEmpty())
            continue;
        const auto symbol = static_cast<std::uint8_t>(id);
        // The place follows from the symbol's number, not from how many were added: symbol 3
        // stands at 2.5 steps even if 2 has no picture and was skipped.
        const float x = (static_cast<float>(id) - 0.5f) * (offset.x + halved(6)) * rowScale;
        ButtonSprite* const button = makeSymbolButton(symbol, x, 0.3f);
        button->clickCallback = [this](ButtonSprite* tapped) { forceSymbolBtn(tapped); };
        bar->addSymbol(button, reels->symbolName(symbol));
    }
}

void ZDCheatsDialog::addMutationRow(const MutateSymbolsRule& rule, int row)
{
    ScrollableSymbolsPanel* const panel
        = addRow((static_cast<float>(row) + 1.5f) * (offset.y + halved(10)));
    const Color color = symbolsRowColor(row);
    const stage::Size size = cellSize * rowScale;
    stage::Sprite* const tile = blankSpriteWithSize(size);
    tile->setAnchorPoint(design::middle);
    tile->setPosition(size.width / 2, 0);
    // The tile gets the dark form of the row's colour and the buttons the light one: {255, 0, 255}
    // becomes {128, 0, 128} here and {255, 64, 255} there.
    tile->setColor(clamped(color, 0, 128));
    panel->addScrollable(tile, panel->contentNode());
    std::vector<std::string> names;
    for (const std::uint8_t placeholder : rule.mutableSymbols())
        names.push_back(reels->symbolName(placeholder));
    addToolLabel(panel->contentNode(), componentsJoinedByString(names, "/"), tile->getPosition(),
                 design::middle, Color::white, 24);

    float x = tile->getPositionX() + offset.x * rowScale * 0.75f + halved(10);
    for (std::size_t index = 0; index < rule.targetSymbols().size(); ++index) {
        // Targets and probabilities go by the same index; a choice with probability 0 gets no
        // buttons.
        if (rule.mutateProbs()[index] == 0)
            continue;
        const std::vector<std::uint8_t>& targets = rule.targetSymbols()[index];
        MutateSymbolsRule::Mutations option;
        for (std::size_t i = 0; i < std::min(targets.size(), names.size()); ++i)
            option[rule.mutableSymbols()[i]] = targets[i];
        for (const std::uint8_t target : targets) {
            ButtonSprite* const button = makeSymbolButton(target, x, targetScale);
            button->setColor(clamped(color, 64, 255));
            // The option is copied into the callback, as it ends with this turn of the loop. The
            // buttons of one option all apply the whole of it and differ only in the symbol they
            // bring into view.
            button->clickCallback = [=, this](ButtonSprite*) { mutate(option, target); };
            panel->addSymbol(button, reels->symbolName(target));
            x += offset.x * targetScale - halved(2);
        }
        // A wider gap sets one option apart from the next.
        x += halved(8);
    }
}

// --- the machine

const Reel& ZDCheatsDialog::slotReel(int reel) const { return reels->getSlot()->reelAt(reel); }

stage::Rect ZDCheatsDialog::getReelArea(int reel) const
{
    return reels->clippingRectangle(reel)->getClippingRegion();
}

std::string ZDCheatsDialog::symbolNameAt(int reel, int stop) const
{
    // On a mutating machine the label names what the original reel has at the stop, while the
    // picture shows what the slot's reel has there now.
    const bool mutates = !reels->getMutableSymbols().empty();
    return reels->symbolName(
        (mutates ? reels->getOriginalReel(reel) : slotReel(reel)).symbolAt(stop));
}

std::uint8_t ZDCheatsDialog::nextOf(const std::vector<std::uint8_t>& symbols)
{
    // Wilds and scatters share this counter, so asking for one also moves the other's turn on. An
    // empty list gives 255 and leaves the counter alone.
    return symbols.empty() ? noSymbol : symbols[pickIndex++ % symbols.size()];
}

std::uint8_t ZDCheatsDialog::wildSymbol() { return nextOf(reels->wildSymbols); }
std::uint8_t ZDCheatsDialog::scatterSymbol() { return nextOf(reels->scatterSymbols); }
std::uint8_t ZDCheatsDialog::bonusSymbol() const { return reels->getBonusSymbol(); }

// --- moving the strips

void ZDCheatsDialog::addOffset(float dy, int reel, int cell)
{
    const auto& [picture, stopLabel, nameLabel] = strips[reel][cell];
    const int cells = rows + 1;
    const float length = offset.y * static_cast<float>(cells);
    // The strip is a ring of rows + 1 pictures. With three rows, offset.y 100 and start.y 300, its
    // length is 400 and heights run from 0 to just under 400. A picture at 0 moved by -30 makes
    // laps -1: it reappears at 370, and its stop goes back by 4.
    const float lowest = start.y + offset.y - length;
    const float moved = picture->getPositionY() + dy;
    const float laps = std::floor((moved - lowest) / length);
    const float y = moved - laps * length;
    const int stop = slotReel(reel).normalize(picture->getTag() + static_cast<int>(laps) * cells);

    picture->setTag(stop);
    picture->setSymbol(slotReel(reel).symbolAt(stop));
    picture->setPositionY(y);
    // The labels hang in another node than the pictures, so the shift of the pictures' parent has
    // to be added.
    const float x = picture->getParent()->getPositionX() + picture->getPositionX();
    stopLabel->setPosition(x - 0.4f * cellSize.width, y);
    stopLabel->setString(std::to_string(stop));
    nameLabel->setPosition(x + 0.4f * cellSize.width, y);
    nameLabel->setString(symbolNameAt(reel, stop));
}

void ZDCheatsDialog::moveStrip(int reel, float dy)
{
    for (int cell = 0; cell <= rows; ++cell)
        addOffset(dy, reel, cell);
}

void ZDCheatsDialog::scrollReel(int cells, int reel)
{
    // Positive cells move the pictures up, which brings later stops into the window.
    moveStrip(reel, static_cast<float>(cells) * offset.y);
}

void ZDCheatsDialog::stopStrip(int reel) { container->stopActionsByTag(reel); }

void ZDCheatsDialog::glideStrip(int reel, float dy, float seconds)
{
    // Two glides on one reel would add up, so the old one ends first, wherever it stands. The
    // reel's number as the tag leaves the other reels gliding.
    stopStrip(reel);
    container->runAction(glide(dy, seconds, [this, reel](float bit) { moveStrip(reel, bit); }))
        ->setTag(reel);
}

float ZDCheatsDialog::fixOffsetForReelAt(int reel, float delta) const
{
    float top = 0;
    for (const StripCell& cell : strips[reel])
        top = std::max(top, cell.picture->getPositionY());
    const int fling = std::clamp(static_cast<int>(delta / 10), -farthestFling, farthestFling);
    // Without a fling the nearer row wins. With start.y 300 and cells of 100, a top picture at 370
    // is past 350, so the strip moves up 30 and the next picture takes the top row; at 320 it
    // moves down 20. A last delta of 25 makes fling 2: -70 plus three cells gives 230, again a
    // full row.
    const bool upwards = fling == 0 ? top > start.y + cellSize.height / 2 : fling > 0;
    return start.y - top + static_cast<float>(fling + upwards) * cellSize.height;
}

bool ZDCheatsDialog::onTouchBegan(stage::Touch* touch)
{
    const Vec2 point = container->toNode(touch->getLocation());
    draggedReel = -1;
    for (int reel = 0; reel < std::ssize(strips); ++reel)
        if (getReelArea(reel).contains(point)) {
            draggedReel = reel;
            lastTouchY = point.y;
            lastDelta = 0;
            // A touch catches a strip that is still gliding; onTouchEnded brings it back to a full
            // row.
            stopStrip(reel);
            return true;
        }
    // A touch beside the strips accepts the choice. With draggedReel at -1, the rest of that touch
    // moves nothing.
    applyAndClose();
    return true;
}

void ZDCheatsDialog::onTouchMoved(stage::Touch* touch)
{
    if (draggedReel < 0)
        return;
    const float y = container->toNode(touch->getLocation()).y;
    // Only the last movement is kept, so a finger that slows down before it lifts gives a weak
    // fling or none.
    lastDelta = y - std::exchange(lastTouchY, y);
    moveStrip(draggedReel, lastDelta);
}

void ZDCheatsDialog::onTouchEnded()
{
    if (draggedReel < 0)
        return;
    const float distance = fixOffsetForReelAt(draggedReel, lastDelta);
    glideStrip(draggedReel, distance, throwTime(distance));
}

// --- the choice

void ZDCheatsDialog::forceSymbol(std::uint8_t symbol, int reel)
{
    const std::vector<int> positions = getNewReelPositions();
    for (int each = 0; each < std::ssize(strips); ++each) {
        if (reel != ZDReelsNode::everyReel && reel != each)
            continue;
        const Reel& strip = slotReel(each);
        int steps = 0;
        while (steps <= strip.length()
               && strip.symbolAt(positions[each] + rows / 2 + steps) != symbol)
            ++steps;
        // In a sped-up game the strip jumps, so its new stops can be read at once. Otherwise the
        // glide also makes up for a strip caught between two rows.
        if (stage::Stage::current().getTimeScale() > 1)
            scrollReel(steps, each);
        else
            glideStrip(each, offset.y * static_cast<float>(steps) + fixOffsetForReelAt(each, 0),
                       1.5f);
    }
    // A finger that is still down must not pull a strip away from the symbol just sought.
    draggedReel = -1;
}

void ZDCheatsDialog::forceSymbolBtn(ButtonSprite* button)
{
    forceSymbol(static_cast<std::uint8_t>(button->getTag()), ZDReelsNode::everyReel);
}

void ZDCheatsDialog::mutate(const MutateSymbolsRule::Mutations& option, std::uint8_t shown)
{
    if (reels->isBusy())
        return;
    // Only this rule's placeholders change; what was chosen in other rows stays.
    for (const auto& [placeholder, target] : option)
        mutationChoice[placeholder] = target;
    reels->stopShowingPrizes();
    reels->forceMutations(mutationChoice);
    // This has to come before the search, which looks for the target on the slot's reels. Moving
    // the strips then also renews their pictures, as addOffset reads the symbols afresh.
    reels->mutateSymbols();
    forceSymbol(shown, ZDReelsNode::everyReel);
}

std::vector<int> ZDCheatsDialog::getNewReelPositions() const
{
    const auto fromTopRow = [this](const StripCell& cell) {
        // The picture nearest to the top row counts, so a strip in mid-glide has an answer too:
        // with the row at 300, a picture at 270 beats one at 370.
        return std::abs(cell.picture->getPositionY() - start.y);
    };
    std::vector<int> positions;
    for (const Strip& strip : strips)
        positions.push_back(std::ranges::min(strip, {}, fromTopRow).picture->getTag());
    return positions;
}

void ZDCheatsDialog::applyCheat()
{
    // While the reels are busy nothing is stored or forced, though applyAndClose still closes the
    // dialog.
    if (reels->isBusy())
        return;
    const std::vector<int> positions = getNewReelPositions();
    // Remembered for the next opening, which lays out its strips from these stops.
    std::ranges::copy(positions, reelTopSymbol(*reels).begin());
    reels->getSlot()->forceReelPosition(positions);
    reels->forceMutations(mutationChoice);
}

void ZDCheatsDialog::applyAndClose()
{
    applyCheat();
    close();
}

void ZDCheatsDialog::showGameRecall()
{
    // Leaves without applyCheat, so stops chosen on the strips are dropped; a mutation tapped
    // before has already reached the machine.
    close();
    if (auto* const viewer = stage::create<ZDGameRecallDialog>(reels, history))
        viewer->open();
}
