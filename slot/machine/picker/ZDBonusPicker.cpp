/*
 * Runs a picking bonus from the fade-in to the payout. A tapped item reports to `clicked`, and
 * `choose` locks the buttons, books the win and marks the item chosen. The item then plays its
 * reveal and calls back to show its win and to go on, restart or end. Two totals are kept apart:
 * `owed` grows at the tap, while `won` follows once the item has been revealed. Ending passes
 * through `end`, `closeBonus`, `close` and `bonusPickerClosed`, with delays that let the player
 * see the open items.
 */
#include "slot/machine/picker/ZDBonusPicker.h"

#include "platform/android/UserDefaults.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Draws.h"
#include "slot/machine/mixins/WithPicker.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "slot/machine/picker/ZDPickerItemContent.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace {

constexpr float fadeTime = 0.5f;
constexpr float timeToLook = 2; // at the open items, before they go
constexpr float closingTime = 0.45f; // of the items, before they are mixed

}

bool ZDBonusPicker::init(WithPicker* companion)
{
    if (!Node::init())
        return false;
    setName("ZDBonusPicker");
    this->companion = companion;
    // The items take their prizes and actions from the lists filled here, so this comes before
    // `initItems`; the buttons can be disabled only once the items exist.
    readConfig();
    initItems();
    disableButtons();
    return true;
}

ZDReelsNode& ZDBonusPicker::getReelsNode() const { return companion->getReelsNode(); }

TextureManager* ZDBonusPicker::getPickerTexture() const { return companion->getPickerTexture(); }

void ZDBonusPicker::after(float seconds, std::function<void()> step)
{
    runAction(stage::sequence({stage::wait(seconds), stage::call(std::move(step))}));
}

// --- the items

void ZDBonusPicker::readConfig()
{
    const PickerConfig& config = companion->getPickerConfig();
    const std::int64_t bet = getReelsNode().getSlot()->totalBet();
    // A prize of 3 at a total bet of 200 becomes 600 credits. The bet is read once, so later steps
    // work with fixed amounts.
    for (const std::int64_t bets : config.prizes)
        prizes.push_back(cappedProduct(bets, bet));
    actions = config.actions;
    drawOrder(prizes);
    drawOrder(actions);
}

std::vector<Cell> ZDBonusPicker::usualCells()
{
    std::vector<Cell> cells;
    // Starts with row 3 and goes from left to right, so the first cell is (0,3) and the last is
    // (2,1).
    for (int row = 3; row >= 1; --row)
        for (int column = 0; column < 3; ++column)
            cells.push_back(cellAt(column, row));
    return cells;
}

void ZDBonusPicker::initItems()
{
    // The size of `items` is the index of the item being made, because `addItem` appends it only
    // afterwards. Both lists need an entry for each cell.
    for (const Cell& cell : usualCells())
        addItem(createItem(getPickerTexture(), actions[items.size()], prizes[items.size()]), cell);
}

int ZDBonusPicker::rowHeight() const
{
    return static_cast<int>(getReelsNode().reelsAreaSize.height / 3);
}

stage::Vec2 ZDBonusPicker::getItemPosition(int column, int row, int rowHeight)
{
    // Measured from the symbol in row 2 of the same reel: with a row height of 100, row 3 lies 100
    // points above it and row 1 lies 100 below.
    return getReelsNode().symbolSpriteAt(column, 2)->getPosition()
        - stage::Vec2(0, static_cast<float>((2 - row) * rowHeight));
}

void ZDBonusPicker::addItem(ZDPickerItem* item, Cell cell)
{
    const stage::Size size{getReelsNode().reelWidth, static_cast<float>(rowHeight())};
    item->cell = cell;
    item->setName(fillText("Item (%d,%d) ", {cell.first, cell.second}));
    item->setPosition(getItemPosition(cell.first, cell.second, rowHeight()));
    // The region is relative to the item's own origin, which lies in the middle of the cell.
    item->setClippingRegion({{-size.width / 2, -size.height / 2}, size});
    items.push_back(item);
    addChild(item);
}

std::vector<ZDPickerItem*> ZDBonusPicker::closedItems() const
{
    std::vector<ZDPickerItem*> closed = items;
    std::erase_if(closed, [](const ZDPickerItem* item) { return item->isChosen(); });
    return closed;
}

ZDPickerItem* ZDBonusPicker::getChoosableItem(const ZDPickerItem* besides) const
{
    std::vector<ZDPickerItem*> others = closedItems();
    std::erase_if(
        others, [&](const ZDPickerItem* item) { return item == besides || !item->canBeChosen(); });
    // Draws an index only when something is left to draw from.
    return others.empty() ? nullptr : others[drawBelow(others.size())];
}

// Trades everything that belongs to a place: position, clipping region, cell and index in `items`.
// Both must be in `items`, as the found iterators are used unchecked. Swapping an item with itself
// changes nothing, which `restart` relies on.
void ZDBonusPicker::swapItems(ZDPickerItem* one, ZDPickerItem* other)
{
    const stage::Vec2 place = one->getPosition();
    const stage::Rect region = one->getClippingRegion();
    one->setPosition(other->getPosition());
    one->setClippingRegion(other->getClippingRegion());
    other->setPosition(place);
    other->setClippingRegion(region);
    std::swap(one->cell, other->cell);
    std::iter_swap(std::ranges::find(items, one), std::ranges::find(items, other));
    // The order of the children goes with the places too, or it would tell where an item went.
    for (ZDPickerItem* item : items)
        item->setLocalZ(item->getLocalZ());
}

// --- picking

void ZDBonusPicker::open()
{
    for (ZDPickerItem* item : items)
        item->getContent()->fadeIn(fadeTime);
    // Picking starts when the items have fully appeared.
    after(fadeTime, [this] { enableButtons(); });
}

void ZDBonusPicker::enableButtons()
{
    if (closedItems().empty())
        return end(nullptr);
    takesPick = true;
    for (ZDPickerItem* item : items)
        item->enable();
    getReelsNode().mainScene()->askPlayer(LocalizedString(promptKey), ZDMessageWindow::Slide, 1);
}

void ZDBonusPicker::disableButtons()
{
    takesPick = false;
    getReelsNode().mainScene()->playerAnswered();
    for (ZDPickerItem* item : items)
        item->disable();
}

// A second finger may have been resting on another item.
void ZDBonusPicker::clicked(ZDPickerItem* item)
{
    // `takesPick` stays false from `choose` until the next `enableButtons`, so one reveal is
    // finished before another pick counts.
    if (!takesPick || item->isChosen())
        return;
    if (item->canBeChosen())
        choose(item);
    else
        cantChoose(item);
}

void ZDBonusPicker::chooseAnotherInPlaceOf(ZDPickerItem* item)
{
    ZDPickerItem* const other = getChoosableItem(item);
    if (other)
        swapItems(item, other);
    choose(other ? other : item);
}

void ZDBonusPicker::choose(ZDPickerItem* item)
{
    const UserDefaultsTogether oneSave;
    // The order matters: the item picks its sound by this count, and `setChosen` starts the
    // reveal, so the pick must be counted, the buttons locked and the win owed before it.
    ++picks;
    disableButtons();
    updateWinLabel(0);
    decide(item);
    item->setChosen(true);
}

void ZDBonusPicker::decide(ZDPickerItem* item) { owe(item->worth()); }

void ZDBonusPicker::owe(std::int64_t more)
{
    if (more > 0)
        getReelsNode().oweWin(owed, more);
}

void ZDBonusPicker::restart(ZDPickerItem*, int level)
{
    closeAllItems();
    // Mixing waits until the items have closed, or the player could see where each one goes. They
    // keep their prizes and kinds; only places and multiplier change.
    after(closingTime, [this, level] {
        picks = 0;
        for (std::size_t place = 0; place < items.size(); ++place) {
            // Draws the item for this place from those not yet placed: at place 2 of 9 the partner
            // is one of 2 to 8. Later steps don't touch this place again, so each item gets the
            // new multiplier once.
            swapItems(items[place], items[place + drawBelow(items.size() - place)]);
            items[place]->setMultiplier(level);
        }
        enableButtons();
    });
}

void ZDBonusPicker::closeAllItems()
{
    for (ZDPickerItem* item : items)
        if (item->isChosen())
            item->close();
}

// --- the win

void ZDBonusPicker::showWon(std::int64_t more)
{
    won = cappedSum(won, more);
    updateWinLabel(0);
}

// Adds only the difference: with 500 owed and 200 shown, 300 more are shown.
void ZDBonusPicker::showAllWon() { showWon(owed.coins() - won); }

void ZDBonusPicker::payCredits(ZDPickerItem* item) { showWon(item->credits()); }

void ZDBonusPicker::payJackpot(ZDPickerItem*) { showAllWon(); }

void ZDBonusPicker::payAllCredits(ZDPickerItem* item)
{
    // Set rather than added, because the reveal has already shown this item's own credits through
    // `payCredits` and they are part of `owed` too.
    won = owed.coins();
    end(item);
}

void ZDBonusPicker::updateWinLabel(float seconds)
{
    if (ZDMainScene* const scene = getReelsNode().mainScene(); seconds > 0)
        scene->updateWinLabelWithDuration(seconds);
    else
        scene->updateWinLabel();
}

void ZDBonusPicker::end(ZDPickerItem*)
{
    // The time the remaining items need to open also drives the win label and the delay before
    // closing, so all three finish together. With none left it is 0 and the label is updated at
    // once.
    const float seconds = openAllItems(0.05f);
    updateWinLabel(seconds);
    closeBonus(seconds);
}

float ZDBonusPicker::openAllItems(float step)
{
    float pause = 0;
    float seconds = 0;
    for (ZDPickerItem* item : closedItems()) {
        // The pause itself grows: with a step of 0.05 the items open after 0.05, 0.15 and 0.30
        // seconds, and 0.30 is answered for three items.
        pause += step;
        seconds += pause;
        after(seconds, [item] { item->open(); });
    }
    return seconds;
}

void ZDBonusPicker::closeBonus(float delay)
{
    // Paid before the delay, so the credits don't depend on the closing animation being played to
    // its end.
    owed.pay();
    getReelsNode().mainScene()->updateCredits();
    // The message goes when the items start to fade, since `close` waits `timeToLook` once more
    // after the delay.
    getReelsNode().mainScene()->clearActiveMessage(delay + timeToLook);
    after(delay, [this] { close(); });
}

void ZDBonusPicker::close()
{
    after(timeToLook, [this] {
        for (ZDPickerItem* item : items)
            item->getContent()->fadeOut(fadeTime);
        after(fadeTime, [this] { bonusPickerClosed(); });
    });
}

void ZDBonusPicker::bonusPickerClosed()
{
    // Keeps the picker alive until this returns, even if the companion lets go of it in its
    // callback.
    const stage::Ref<ZDBonusPicker> kept = this;
    owed.pay(); // for one that closes without `closeBonus`
    companion->bonusPickerClosed();
}
