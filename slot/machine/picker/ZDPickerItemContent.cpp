/*
 * Runs the fades that picker contents share, finds the item and picker above them in the node
 * tree, and writes amounts as label text.
 */
#include "slot/machine/picker/ZDPickerItemContent.h"

#include "slot/machine/picker/ZDPickerItem.h"
#include "stage/actions/Actions.h"
#include "ui/text/LabelAtlasWithGap.h"

void ZDPickerItemContent::fadeIn(float seconds) { runAction(stage::fadeIn(seconds)); }

void ZDPickerItemContent::fadeOut(float seconds) { runAction(stage::fadeOut(seconds)); }

// The cast is unchecked, so the only parent a content may have is a ZDPickerItem.
ZDPickerItem* ZDPickerItemContent::getItem() const
{
    return static_cast<ZDPickerItem*>(getParent());
}

ZDBonusPicker* ZDPickerItemContent::getPicker() const
{
    return getItem() ? getItem()->getPicker() : nullptr;
}

std::string ZDPickerItemContent::getLabelValue(std::int64_t credits)
{
    return shortAmountIn(".,Mk", credits);
}

std::string ZDPickerItemContent::getLabelMultiplierValue(std::int64_t multiplier)
{
    return ':' + std::to_string(multiplier);
}
