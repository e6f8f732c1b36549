/*
 * Handles one item of the picker, from the tap to what it sets off. The picker decides whether a
 * tap counts and calls `setChosen`, which runs `execute` of the item's kind. Each kind here hands
 * `reveal` a payment step, or none, and a final step, both of which lead back into the picker. The
 * content does the drawing and supplies the two animations around the payment.
 */
#include "slot/machine/picker/ZDPickerItem.h"

#include "slot/engine/Capped.h"
#include "slot/machine/picker/ZDBonusPicker.h"
#include "slot/machine/picker/ZDPickerItemContent.h"
#include "stage/actions/Actions.h"
#include "ui/buttons/InvisibleButton.h"

ZDPickerItem* ZDPickerItem::ofKind(ZDPickerItemKind kind, ZDBonusPicker* picker, std::int64_t value,
                                   const std::vector<int>& sounds, ZDPickerItemContent* content)
{
    using enum ZDPickerItemKind;
    using stage::create;
    switch (kind) {
    case Continue: return create<ZDPickerItemContinue>(picker, value, sounds, content);
    case End: return create<ZDPickerItemEnd>(picker, value, sounds, content);
    case WinAll: return create<ZDPickerItemWinAll>(picker, value, sounds, content);
    case LevelUp: return create<ZDPickerItemLevelUp>(picker, value, sounds, content);
    case Jackpot: return create<ZDPickerItemJackpot>(picker, value, sounds, content);
    }
    return nullptr;
}

bool ZDPickerItem::init(ZDBonusPicker* picker, std::int64_t value, const std::vector<int>& sounds,
                        ZDPickerItemContent* content)
{
    if (!RectClip::init())
        return false;
    this->picker = picker;
    this->value = value;
    this->sounds = sounds;
    this->content = content;
    addChild(content);
    // Only the size of the clickable area is used; the button is always centred on the item's
    // origin.
    const stage::Size area = content->clickableArea().size;
    button = stage::create<InvisibleButton>([this](ButtonSprite*) { clicked(); },
                                            stage::Rect({-area.width / 2, -area.height / 2}, area));
    addChild(button, 1);
    return true;
}

std::int64_t ZDPickerItem::credits() const
{
    // A value of 200 with a multiplier of 3 gives 600.
    return cappedProduct(value, std::int64_t{multiplier});
}

void ZDPickerItem::clicked() { picker->clicked(this); }

void ZDPickerItem::setChosen(bool picked)
{
    chosen = picked;
    content->enabled(picked);
    if (!picked)
        return;
    // `choose` has counted this pick already, so the first one plays sound 0; with two sounds the
    // third pick gives (3 - 1) % 2 and starts over. Calling this before a pick is counted would
    // break the index.
    if (!sounds.empty())
        playSound(sounds[static_cast<std::size_t>(picker->getPicks() - 1) % sounds.size()]);
    execute();
}

// Only shows what the item hides: unlike `setChosen` it plays no sound and runs no `execute`, so
// nothing is paid for it.
void ZDPickerItem::open()
{
    chosen = true;
    content->open();
}

void ZDPickerItem::close()
{
    chosen = false;
    content->close();
}

// An item that is already open stays off when the others are enabled again.
void ZDPickerItem::enable() { button->setEnable(!chosen); }

void ZDPickerItem::disable() { button->setEnable(false); }

void ZDPickerItem::setMultiplier(int factor)
{
    multiplier = factor;
    content->multiplierChanged();
}

void ZDPickerItem::reveal(Step pay, std::function<void()> then, float pause)
{
    using namespace stage;
    // The payment falls between the content's two animations, and `then` waits for both and the
    // pause. Without a payment step a null takes its place in the sequence.
    runAction(sequence({content->firstAction(),
                        pay ? call([this, pay] { (picker->*pay)(this); }) : nullptr,
                        content->secondAction(), wait(pause), call(std::move(then))}));
}

void ZDPickerItemContinue::execute()
{
    reveal(&ZDBonusPicker::payCredits, [this] { getPicker()->enableButtons(); });
}

void ZDPickerItemEnd::execute()
{
    reveal(&ZDBonusPicker::payCredits, [this] { getPicker()->end(this); });
}

void ZDPickerItemWinAll::execute()
{
    reveal(&ZDBonusPicker::payCredits, [this] { getPicker()->payAllCredits(this); });
}

std::int64_t ZDPickerItemWinAll::worth() const
{
    // Asked while this item still counts as closed, so the loop must leave it out: 200 here and
    // 100 and 300 in the other closed items make 600, not 800.
    std::int64_t sum = credits();
    for (const ZDPickerItem* other : getPicker()->closedItems())
        if (other != this)
            sum = cappedSum(sum, other->credits());
    return sum;
}

void ZDPickerItemLevelUp::execute()
{
    // Shows no win; after a pause of one second it restarts the picker with the multiplier raised
    // by one, from 1 to 2 for instance.
    reveal(
        nullptr, [this] { getPicker()->restart(this, getMultiplier() + 1); }, 1);
}

void ZDPickerItemJackpot::execute()
{
    // Shows all that is owed rather than the item's own credits, since the pot was added to `owed`
    // at the tap.
    reveal(&ZDBonusPicker::payJackpot, [this] { getPicker()->end(this); });
}
