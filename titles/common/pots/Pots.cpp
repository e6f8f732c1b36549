/*
 * Works out what each pot is worth, lets it grow and empties it when it is won. The stored coins
 * are loaded from the saved state whenever they are needed and written back at once; memory holds
 * only the coins that were taken but are still shown. Feeding starts from playSettled, didPlay or
 * the title, and whatever shows the pots is told through refresh and then asks for the new
 * amounts. The shares come from readDefinition, which must have run before a pot is fed.
 */
#include "titles/common/pots/Pots.h"

#include "platform/android/UserDefaults.h"
#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/StoredState.h"
#include "titles/common/prizes/Patterns.h"

#include <algorithm>

std::string potPatternName(int pot) { return "JACKPOT J" + std::to_string(pot + 1); }

std::int64_t payWithPlay(const ZDReelsNode& title, OwedCoins& owed)
{
    const std::int64_t coins = owed.pay(false);
    title.lastPlayedSlot()->payCredits(coins);
    return coins;
}

// Fills in what the design leaves out. `taken` takes its size from `design`, so `design` must stay
// declared before it in the class.
Pots::Pots(ZDReelsNode& reels, PotsDesign declared)
    : Mechanism(reels), design(std::move(declared)), taken(design.count)
{
    if (design.shares.empty())
        design.shares = {count() == 1 ? "PotContribution" : "PotContributions"};
    // Patterns that were given stay with the first pots: with three pots and one pattern, only J2
    // and J3 are added.
    for (int pot = static_cast<int>(design.patterns.size()); pot < count(); ++pot)
        design.patterns.push_back(potPatternName(pot));
    // One number serves all pots: {5} becomes {5, 5, 5} for three. The braces make a copy, since
    // assign must not get a reference into the vector that it overwrites.
    if (design.patternMatchings.size() == 1)
        design.patternMatchings.assign(count(), int{design.patternMatchings.front()});
}

void Pots::readDefinition(const Definition& definition)
{
    // With as many keys as pots each key holds one number, so a single pot's share is read as a
    // number and not as a list.
    if (std::ssize(design.shares) == count())
        for (const std::string& key : design.shares)
            shares.push_back(definition.realOr(key, 0));
    else
        shares = definition.reals(design.shares.front(), count());
    if (!design.totalBetsIn.empty())
        totalBets = definition.wholes(design.totalBetsIn, count());
}

std::vector<std::int64_t> Pots::load() const
{
    ValueList values;
    if (std::ssize(design.storedAs) == count())
        for (const std::string& key : design.storedAs)
            values.push_back(storedValue(reels, key));
    else
        values = storedValue(reels, design.storedAs.front()).asList();
    // A list that is missing or too short is filled up, and one too long is cut, so callers may
    // index the result by any pot.
    values.resize(count());

    std::vector<std::int64_t> coins;
    // A negative amount counts as 0.
    for (const Value& value : values)
        coins.push_back(std::max<std::int64_t>(value.asInt64(), 0));
    return coins;
}

void Pots::store(const std::vector<std::int64_t>& coins)
{
    const UserDefaultsTogether oneSave;
    if (std::ssize(design.storedAs) == count())
        for (int pot = 0; pot < count(); ++pot)
            storeValue(reels, design.storedAs[pot], coins[pot]);
    else
        storeValue(reels, design.storedAs.front(), ValueList(coins.begin(), coins.end()));
}

void Pots::draw()
{
    // Writes a first state where there is none yet; the first key stands for all of them.
    if (storedValue(reels, design.storedAs.front()).isNone())
        store(load());
}

// The first way that the design declares decides: its function, then the total bets, then the
// patterns. A pot of 20 total bets is worth 1000 at a bet of 50.
std::int64_t Pots::base(int pot) const
{
    const Slot& slot = *reels.getSlot();
    if (design.base)
        return design.base(pot);
    if (!totalBets.empty())
        return cappedProduct(totalBets[pot], std::int64_t{slot.totalBet()});
    if (!design.patternMatchings.empty())
        return patternPay(reels.getMainSlot(), design.patterns[pot], design.patternMatchings[pot]);
    return 0;
}

std::int64_t Pots::stored(int pot) const { return load()[pot]; }

// With base 1000 and 240 stored it shows 1240. After a take the 240 have moved to `taken`, so it
// still shows 1240 until showEmptied.
std::int64_t Pots::shown(int pot) const
{
    const std::int64_t held = storedCounts() ? cappedSum(stored(pot), taken[pot]) : 0;
    const std::int64_t next = design.showsNextShare ? shareOf(pot, reels.getSlot()->totalBet()) : 0;
    return cappedSum(base(pot), cappedSum(held, next));
}

// The fraction is lost, not carried over: a share of 0.01 adds 2 for 250 coins and nothing for 50.
std::int64_t Pots::shareOf(int pot, std::int64_t coins) const
{
    return Value(shares[pot] * static_cast<double>(coins)).asInt64();
}

// The first pot whose words occur in the name is answered, so order matters where one pot's words
// contain another's.
int Pots::potOf(const MatchedPrize& prize) const
{
    for (int pot = 0; pot < count(); ++pot)
        if (isNamed(*prize.pattern, design.patterns[pot]))
            return pot;
    return -1;
}

void Pots::feed(std::int64_t coins)
{
    std::vector<std::int64_t> held = load();
    for (int pot = 0; pot < count(); ++pot)
        held[pot] = cappedSum(held[pot], shareOf(pot, coins));
    store(held);
    const bool tellsWin = design.fed == PotsDesign::byWins;
    // While a result is awaited, growth that is due with the prizes stays untold; prizesStarted
    // tells it then.
    if (!reels.awaitsResult() || !(tellsWin || design.showsFeedWithPrizes))
        refresh(Change::rolling);
}

void Pots::willPlay()
{
    if (showsTaken())
        showEmptied();
}

bool Pots::showsTaken() const
{
    return std::ranges::any_of(taken, [](std::int64_t coins) { return coins > 0; });
}

void Pots::playSettled()
{
    if (design.fed == PotsDesign::byWins)
        feed(reels.lastPlayedSlot()->wonCredits());
}

void Pots::didPlay()
{
    if (design.fed == PotsDesign::byEveryPlay
        || (design.fed == PotsDesign::byPaidPlays && !reels.isFreePlay()))
        feed(reels.getSlot()->totalBet());
}

void Pots::prizesStarted()
{
    // While a taken pot is still shown, growth from bets waits for showEmptied, which refreshes
    // anyway.
    if (design.fed == PotsDesign::byWins || (design.showsFeedWithPrizes && !showsTaken()))
        refresh(Change::rolling);
}

std::int64_t Pots::takeStored(int pot, OwedCoins& owed)
{
    const UserDefaultsTogether oneSave;
    std::vector<std::int64_t> held = load();
    // While stored coins don't count they stay in the pot for later, and nothing is taken.
    const std::int64_t coins = storedCounts() ? std::exchange(held[pot], 0) : 0;
    taken[pot] = cappedSum(taken[pot], coins);
    store(held);
    reels.oweWin(owed, coins);
    return coins;
}

std::int64_t Pots::take(int pot, OwedCoins& owed)
{
    // Spans the save inside takeStored too, so that the debt for the base and the emptied pot are
    // written together.
    const UserDefaultsTogether oneSave;
    const std::int64_t least = base(pot);
    reels.oweWin(owed, least);
    return cappedSum(least, takeStored(pot, owed));
}

void Pots::showEmptied()
{
    // Cleared before the refresh, because the watchers then ask for `shown`, which adds `taken`.
    std::ranges::fill(taken, 0);
    refresh();
}

void Pots::refresh(Change change) const
{
    for (const auto& watcher : watchers)
        watcher(change);
}
