/*
 * Deals a deck of prizes onto the cells and lets the player open items until one kind is complete.
 * A tap goes through `decide`, which counts the pick and settles what is owed; when the item has
 * opened, `payCredits` reads that count and ends the game on a match. `deal` has to come before
 * `initItems`, which takes its prizes from the deck.
 */
#include "titles/common/pickers/MatchPicker.h"

#include "shell/SoundManager.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Draws.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "slot/machine/picker/ZDPickerItemContent.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/reels/Stops.h"
#include "ui/text/LocalizedString.h"

void MatchPicker::deal(const std::vector<Prize>& prizes, int winningKind)
{
    this->winningKind = winningKind;
    for (const Prize& prize : prizes)
        deck.insert(deck.end(), design().itemsToMatch, prize);
    drawOrder(deck);
}

void MatchPicker::initItems()
{
    ZDReelsNode& reels = getReelsNode();
    promptKey = design().prompt;
    std::vector<int> sounds;
    if (!design().tapSound.empty())
        sounds.push_back(reels.sound(design().tapSound));

    for (const Cell& cell : cells()) {
        // The number of items added so far is the index of the next prize, so each item must be
        // added before the following cell is dealt. A deck shorter than the cells throws here.
        const Prize& prize = deck.at(items.size());
        auto* const item = stage::create<ZDPickerItemContinue>(this, reels.getSlot()->totalBet(),
                                                               sounds, createContent(cell, prize));
        item->kind = prize.kind;
        item->setMultiplier(prize.value);
        item->choosable = [this](const ZDPickerItem& asked) {
            // With three to match, a losing kind can be opened twice: at two picks 2 + 1 is no
            // longer below 3. The winning kind has no such limit.
            return asked.kind == winningKind || picksOf(asked.kind) + 1 < design().itemsToMatch;
        };
        addItem(item, cell);
        const stage::Rect reel = reels.clippingRectangle(cell.first)->getClippingRegion();
        // The reel's region is made relative to the item, so it is set once the item has its
        // position.
        item->setClippingRegion({reel.origin - item->getPosition(), reel.size});
    }
}

stage::Vec2 MatchPicker::getItemPosition(int column, int row, int)
{
    // The centre row stays where it is, and rows on either side move in proportion to their
    // distance from it.
    return getReelsNode().symbolSpriteAt(column, row)->getPosition() + design().moved.get()
        + stage::Vec2(0, static_cast<float>(row - centreRow) * design().rowsCloser);
}

int MatchPicker::picksOf(int kind) const
{
    return picksOfKind.contains(kind) ? picksOfKind.at(kind) : 0;
}

void MatchPicker::open()
{
    fadeInTitleMusic(getReelsNode(), design().music);
    for (ZDPickerItem* item : items)
        item->getContent()->begin();
    after(0.5f, [this] { enableButtons(); });
}

void MatchPicker::enableButtons()
{
    // The delayed call from `open`, or a later one, must not wake the buttons after the match.
    if (ended)
        return;
    ZDBonusPicker::enableButtons();
    for (ZDPickerItem* item : closedItems())
        item->getContent()->fadeIn(0);
}

void MatchPicker::disableButtons()
{
    ZDBonusPicker::disableButtons();
    for (ZDPickerItem* item : closedItems())
        item->getContent()->fadeOut(0);
}

void MatchPicker::decide(ZDPickerItem* item)
{
    ++picksOfKind[item->kind];
    if (isMatch(item->kind))
        decideMatch(item);
}

void MatchPicker::decideMatch(ZDPickerItem* last) { owe(last->credits()); }

void MatchPicker::payCredits(ZDPickerItem* item)
{
    revealed(item);
    if (!isMatch(item->kind))
        return;
    // Set before the buttons go off, so that enableButtons does nothing from here on.
    ended = true;
    disableButtons();
    getReelsNode().mainScene()->clearActiveMessage(0);
    showAllWon();
    matched(item);
}

void MatchPicker::finish()
{
    SoundManager::getInstance().fadeOutBackgroundMusic();
    closeBonus(0);
}

void MatchPicker::announceJackpot()
{
    getReelsNode().mainScene()->showActiveMessage(LocalizedString("JACKPOT!"),
                                                  ZDMessageWindow::InstantBlink, 1);
}
