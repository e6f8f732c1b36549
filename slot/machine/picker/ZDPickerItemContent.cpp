#include "slot/machine/picker/ZDPickerItemContent.h"

#include "base/Formats.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "stage/actions/Actions.h"

void ZDPickerItemContent::fadeIn(float seconds) { runAction(stage::fadeIn(seconds)); }

void ZDPickerItemContent::fadeOut(float seconds) { runAction(stage::fadeOut(seconds)); }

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
    constexpr std::string_view marks = ".,Mk";
    std::string text = credits == 0 ? "" : formatSize(credits, true);
    for (char& character : text)
        if (const std::size_t mark = marks.find(character); mark != marks.npos)
            character = static_cast<char>('9' + 1 + mark);
    return text;
}

std::string ZDPickerItemContent::getLabelMultiplierValue(std::int64_t multiplier)
{
    return ':' + std::to_string(multiplier);
}
