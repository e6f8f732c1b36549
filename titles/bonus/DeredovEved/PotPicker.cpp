/*
 * Plays a bonus in which the player uncovers pots whose winner is settled beforehand. The table is
 * stored first, then dealt from; open() swaps the reels' symbols for items behind lowered covers
 * and enables the buttons last. Both kinds of item share one base for appearing, luring and
 * revealing, and differ in pictures and lures. A match takes the drawn pot, then sound, title
 * animation and celebration follow one another, and the celebration's callback finishes the
 * picker.
 */
#include "titles/bonus/DeredovEved/PotPicker.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/bonus/ReelCovers.h"
#include "titles/common/pickers/MatchItemContent.h"
#include "titles/common/pots/Pots.h"

using namespace stage;

namespace {

// A button over a pot's name.
class PotItemContent: public MatchItemContent {
public:
    Rect clickableArea() override { return button->getBoundingBox(); }
    void begin() override
    {
        // The wait grows with column plus row, so the items appear in a diagonal wave: a sum of 4
        // waits 0.2 seconds.
        for (Node* part : closedLook)
            part->runAction(sequence({wait(0.05f * (column() + row())), stage::fadeIn(0.2f)}));
    }
    void fadeOut(float) override
    {
        fadeLures(0.25f);
        // During the game a fadeOut dims just the lures; the button goes with them only once the
        // picker has ended.
        if (picker().hasEnded())
            takeButtonAway(0.2f);
    }
    // The base's colour tells the pot, so it stays unseen until now.
    FiniteTimeAction* firstAction() override
    {
        // Set at once and not faded in: the button above it still takes half a second to vanish,
        // and that uncovers the base gradually.
        potBase->setOpacity(255);
        fadeLures(0.5f);
        takeButtonAway(0.5f);
        // Only the pop is handed back for the caller to run. The fades above have already been
        // started on their own nodes.
        return on(potSymbol, popAction(0.35f, pick(1.0f, 0.8f)));
    }

protected:
    void addPotSymbol(const ZDReelsNode& title, const std::string& name)
    {
        addChild(potSymbol = titlePicture(title, name));
        // Hidden by scale and not by opacity, because the pop in firstAction() makes it grow.
        potSymbol->setScale(0);
    }
    virtual void takeButtonAway(float seconds) { button->runAction(fadeTo(seconds, 0)); }
    static void blink(Node* lure, float delay, float lit, float dark)
    {
        // One round lasts 0.4 seconds plus lit and dark: with 0.75 and 0.5 that is 1.65 seconds.
        lureWith(lure, delay,
                 sequence({fadeTo(0.25f, 255), wait(lit), fadeTo(0.15f, 0), wait(dark)}));
    }

    // Children.
    Sprite* potBase = nullptr;
    Sprite* button = nullptr;
    std::vector<Node*> closedLook;
    std::vector<Node*> lures; // seen while the player may pick

private:
    void fadeLures(float seconds) const
    {
        for (Node* lure : lures)
            fadeLure(lure, seconds);
    }

    Sprite* potSymbol = nullptr;
};

class ZDOTLPickerItemContent: public PotItemContent {
public:
    bool init(const ZDReelsNode& title, const std::string& pot)
    {
        if (!Node::init())
            return false;
        potBase = addUnseen(title, "pickmesymbase" + pot);
        potBase->setScale(5.0f / 3);
        closedLook = {button = addUnseen(title, "pickmebtn")};
        lures = {text = addUnseen(title, "pickmetxt")};
        addPotSymbol(title, "pickmesym" + pot);
        return true;
    }
    void begin() override
    {
        PotItemContent::begin();
        // Measured on the bounding box, which includes the scale of 5/3 set in init(), so the
        // particles cover the base as it is drawn.
        idleParticles = addIdleParticles(potBase->getBoundingBox().size, {26, 16}, {6, 4});
    }
    void fadeIn(float) override { blink(text, 0.2f * column(), 0.75f, 0.5f); }

private:
    void takeButtonAway(float seconds) override
    {
        PotItemContent::takeButtonAway(seconds);
        // Null until begin() has run. PotPicker::open() calls that for all items before it enables
        // the buttons.
        idleParticles->stop();
    }

    Sprite* text = nullptr;
    Particles* idleParticles = nullptr;
};

class ZDPYBPickerItemContent: public PotItemContent {
public:
    bool init(const ZDReelsNode& title, const std::string& pot)
    {
        if (!Node::init())
            return false;
        Sprite* const optionBase = addUnseen(title, "bjackpotoptionbase");
        potBase = addUnseen(title, "bjackpotoptionbase" + pot);
        // The same picture lies below and above the pot's base: the upper copy hides the colour
        // and fades as the button, the lower one stays.
        closedLook = {optionBase, button = addUnseen(title, "bjackpotoptionbase")};
        lures = {glow = addUnseen(title, "bjackpotoptionbaseglow"),
                 text = addUnseen(title, "bjackpottxtpickme")};
        addPotSymbol(title, "bjackpotoptiontxt" + pot);
        return true;
    }
    void fadeIn(float) override
    {
        blink(glow, 0.2f * column() + 0.05f * row(), 0.15f, 0.75f);
        // A fade still running from fadeLures() would pull the opacity the other way.
        text->stopAllActions();
        text->runAction(fadeTo(0.25f, 255));
    }

private:
    Sprite* glow = nullptr;
    Sprite* text = nullptr;
};

}

bool PotPicker::init(WithPicker* companion, Table given)
{
    // Has to precede the base's init, since readConfig() and createContent() read the table.
    table = std::move(given);
    if (!init(companion))
        return false;
    // Opacity must cascade at each level, from picker to item to content, or the fade in close()
    // would not reach the pictures.
    setCascadeOpacity(true);
    for (ZDPickerItem* item : items) {
        item->setCascadeOpacity(true);
        item->getContent()->setCascadeOpacity(true);
    }
    return true;
}

// The kinds double as indices into table.names, so that needs three entries and jackpotIndex must
// lie between 0 and 2.
void PotPicker::readConfig() { deal({{.kind = 0}, {.kind = 1}, {.kind = 2}}, table.jackpotIndex); }

void PotPicker::open()
{
    ZDReelsNode& reels = getReelsNode();
    fadeInTitleMusic(reels, design().music);
    auto* const covers = create<ReelCovers>(reels, ReelCovers::Design{look().covers});
    addChild(covers);
    const auto covered = [this] {
        showSymbols(false);
        for (ZDPickerItem* item : items)
            item->getContent()->begin();
    };
    // The swap happens while the covers are down, and the buttons come last so that no tap can
    // land on an item still hidden.
    runAction(sequence({covers->dropAction(0.75f, 0.05f), call(covered), wait(0.25f),
                        covers->riseAction(0.5f), call([this] { enableButtons(); })}));
}

void PotPicker::close()
{
    // The symbols return before the fade, so they are already there behind the vanishing items.
    showSymbols(true);
    runAction(sequence({fadeOut(0.25f), call([this] { bonusPickerClosed(); })}));
}

// They would peep out between the items.
void PotPicker::showSymbols(bool shown) const
{
    for (int reel = 0; reel < getReelsNode().visualWindowWidth(); ++reel)
        getReelsNode().clippedNode(reel)->setVisible(shown);
}

void PotPicker::decideMatch(ZDPickerItem*) { table.pots->take(table.jackpotIndex, owed); }

void PotPicker::matched(ZDPickerItem*)
{
    ZDReelsNode& reels = getReelsNode();
    announceJackpot();
    reels.updateWinAndCredits(0.2f);
    const auto showJackpotCelebration = [this] {
        // The picker stays open until the celebration calls back, so whoever supplies celebrate
        // must call it even when nothing is shown.
        table.celebrate(wonCredits(), [this] { finish(); });
    };
    runAction(sequence({titleSoundAction(reels, look().matchSound), table.animateJackpotTitle(),
                        call(showJackpotCelebration)}));
}

ZDPickerItemContent* ZDOTLBonusPicker::createContent(Cell, const Prize& prize)
{
    return create<ZDOTLPickerItemContent>(getReelsNode(), table.names[prize.kind]);
}

ZDPickerItemContent* ZDPYBBonusPicker::createContent(Cell, const Prize& prize)
{
    return create<ZDPYBPickerItemContent>(getReelsNode(), table.names[prize.kind]);
}
