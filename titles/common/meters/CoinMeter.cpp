/*
 * Counts coins for symbols on the centre row and keeps both total and capacity in stored values.
 * `readDefinition` has to come first, as `draw` stores the defined capacity when there is none
 * yet. From then on `collect` adds to the total until `empty` starts over.
 */
#include "titles/common/meters/CoinMeter.h"

#include "platform/android/UserDefaults.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/StoredState.h"

#include <algorithm>

namespace {

constexpr const char* capacityKey = "max_coins";
constexpr const char* coinsKey = "accumulated_coins";

}

void CoinMeter::readDefinition(const Definition& definition)
{
    collected = definition.symbol("SymbolToAccumulate");
    coinsToAccumulate = definition.whole("CoinsToAccumulate", Definition::positive);
    extraCoins = definition.wholeOr("ExtraCoins", 0);
}

void CoinMeter::draw()
{
    if (storedValue(reels, capacityKey).isNone())
        empty();
}

int CoinMeter::centreRow() const { return reels.getSlot()->window().height() / 2; }

bool CoinMeter::showsSymbol(int reel) const
{
    return reels.getSlot()->window().symbolAt(reel, centreRow()) == collected;
}

int CoinMeter::capacity() const
{
    const int stored = storedValue(reels, capacityKey).asInt();
    // A stored capacity outlives a changed definition until the meter is emptied. The fallback
    // keeps a missing one from becoming a 0 that `share` would divide by.
    return stored > 0 ? stored : coinsToAccumulate;
}

int CoinMeter::coins() const
{
    return std::clamp(storedValue(reels, coinsKey).asInt(), 0, capacity());
}

Collected CoinMeter::collect()
{
    Collected play{.total = coins(), .capacity = capacity()};
    const int width = reels.getSlot()->window().width();
    for (int reel = 0; reel < width; ++reel)
        if (showsSymbol(reel))
            play.reels.push_back(reel);
    // Without a symbol nothing is stored, and as `reels` is empty, `fillsMeter` is false even for
    // a full meter.
    if (play.reels.empty())
        return play;

    play.onEveryReel = std::ssize(play.reels) == width;
    const int room = play.capacity - play.total;
    const std::int64_t offered = std::ssize(play.reels) + (play.onEveryReel ? extraCoins : 0);
    // With 48 of 50 in the meter, 5 reels and 3 extra coins offer 8, but only 2 go in. The sum has
    // 64 bits, so it can't overflow before it is cut.
    play.coins = static_cast<int>(std::min<std::int64_t>(offered, room));
    play.total += play.coins;
    storeValue(reels, coinsKey, play.total);
    return play;
}

void CoinMeter::empty()
{
    const UserDefaultsTogether oneSave;
    storeValue(reels, capacityKey, coinsToAccumulate);
    storeValue(reels, coinsKey, 0);
}
