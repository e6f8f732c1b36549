/*
 * Puts the opening of a picker into a play's actions when the outcome has the bonus flag, and
 * keeps the machine held until that picker has closed. actionsGathered takes the hold,
 * openBonusPicker consumes the flag and shows the picker, and bonusPickerClosed gives up both
 * picker and hold. The picker's credits count towards the shown win only while it is open.
 */
#include "slot/machine/mixins/WithPicker.h"

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/features/Features.h"
#include "slot/machine/picker/ZDBonusPicker.h"
#include "stage/actions/Actions.h"

WithPicker::WithPicker(ZDReelsNode& reels): Mechanism(reels) {}

WithPicker::~WithPicker() = default;

void WithPicker::readDefinition(const Definition& definition)
{
    requireUsualWindow(definition);
    config = PickerConfig::read(definition.part("bonus"), 9);
}

void WithPicker::requireUsualWindow(const Definition& definition) const
{
    definition.require(reels.visualWindowWidth() >= 3 && reels.visualWindowHeight() >= 4, "window",
                       "is too small for the picker");
}

TextureManager* WithPicker::getPickerTexture() { return reels.gameAtlas(); }

void WithPicker::actionsGathered(Actions& actions)
{
    if (!reels.lastPlayedSlot()->outcome().bonus)
        return;
    kept = reels.hold();
    reels.endAutoplay();
    // Goes in before the last action, so the list must not be empty here.
    actions.insert(actions.end() - 1, stage::call([this] { openBonusPicker(); }));
}

void WithPicker::openBonusPicker()
{
    reels.lastPlayedSlot()->outcome().bonus = false;
    reels.features().hideAllTips();
    reels.cancelPaylineAutoShow();
    picker = createPicker();
    addBonusPicker();
    picker->open();
}

void WithPicker::addBonusPicker() { reels.addToSymbolLayer(picker.get()); }

void WithPicker::removeBonusPicker() { picker->removeFromParent(); }

void WithPicker::bonusPickerClosed()
{
    reels.showPayLinesWithFade(0.5f);
    removeBonusPicker();
    picker = nullptr;
    // Comes last, so that isActive stays true until the picker is gone.
    kept.release();
}

std::int64_t WithPicker::pickedCredits() const { return picker ? picker->wonCredits() : 0; }

std::optional<std::int64_t> WithPicker::visualWonCredits() const
{
    // An empty result, not 0, when no picker is open.
    if (!picker)
        return {};
    return cappedSum<std::int64_t>(reels.lastPlayedSlot()->wonCredits(), pickedCredits());
}
