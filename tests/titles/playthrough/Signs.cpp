/*
 * Builds the tests by which a round is recognised. A sign has two halves: glimpses, which look()
 * tries on the live reels while the round runs, and `holds`, which judges the finished round
 * together with the glimpses caught. during() makes signs of the first kind and after() of the
 * second, and most others here are built on these two. The glimpses caught must belong to the same
 * round that is judged.
 */
#include "tests/titles/playthrough/Signs.h"

#include "base/Strings.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/text/TextHolder.h"
#include "tests/support/Finger.h"
#include "tests/titles/playthrough/Inspection.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>
#include <cstring>

namespace {

template<class Join>
Sign joined(const Sign& one, const Sign& other, Join join)
{
    Sign::Glimpses both = one.wanted;
    both.insert(other.wanted.begin(), other.wanted.end());
    // Both sides are always asked, as their answers are arguments of `join`. Each finds its own
    // glimpses in the common set.
    return {both, [=](const Round& round, const Sign::Glimpses& caught) {
                return join(one.holds(round, caught), other.holds(round, caught));
            }};
}

double storedUnder(const Value& stored, const std::string& key)
{
    const auto found = stored.asMap().find(key);
    // A missing key counts as 0, so one first stored with a positive number has grown.
    if (found == stored.asMap().end())
        return 0;
    double sum = found->second.asDouble();
    for (const Value& part : found->second.asList())
        sum += part.asDouble();
    return sum;
}

// The longest stretch of a text in which nothing is filled in.
std::string fixedPartOf(const std::string& text)
{
    std::string longest;
    std::size_t placeholder = 0;
    // The added space stands where later pieces have their placeholder's letter, so one character
    // is cut from each. "Win %d coins" gives "Win " and " coins", and the longer " coins" is
    // taken.
    for (const std::string& part : tokenize(" " + text, "%")) {
        const std::size_t start = placeholder++ == 0 ? 0 : part.find_first_of("ds@");
        if (start < part.size() && part.size() - start - 1 > longest.size())
            longest = part.substr(start + 1);
    }
    return longest;
}

}

void Sign::look(ZDReelsNode& reels, Glimpses& caught) const
{
    for (const Glimpse& glimpse : wanted)
        if (!caught.contains(glimpse) && (*glimpse)(reels))
            caught.insert(glimpse);
}

Sign operator&&(const Sign& one, const Sign& other)
{
    return joined(one, other, std::logical_and());
}

Sign operator||(const Sign& one, const Sign& other)
{
    return joined(one, other, std::logical_or());
}

// The glimpses stay wanted: only by looking for them can one tell that they never came.
Sign operator!(const Sign& sign) { return {sign.wanted, std::not_fn(sign.holds)}; }

Sign during(std::function<bool(ZDReelsNode&)> isSo)
{
    // The pointer is the glimpse's identity. Copies of a sign share it, so what look() caught for
    // one copy also counts for another.
    const auto glimpse = std::make_shared<const decltype(isSo)>(std::move(isSo));
    return {{glimpse}, [glimpse](const Round&, const Sign::Glimpses& caught) {
                return caught.contains(glimpse);
            }};
}

Sign after(std::function<bool(const Round&)> isSo)
{
    return {{}, [isSo](const Round& round, const Sign::Glimpses&) { return isSo(round); }};
}

Sign heard(const std::string& sound)
{
    return after([sound](const Round& round) { return round.sounds.contains(sound); });
}

Sign seen(const std::string& name)
{
    // Where type names are mangled with their length in front, "HotTip" is sought as "6HotTip",
    // which isn't found in "8ZDHotTip".
    const auto fits = [name, mangled = std::to_string(name.size()) + name](stage::Node& node) {
        return node.getName() == name || std::strstr(typeid(node).name(), mangled.c_str());
    };
    return during([name, fits](ZDReelsNode&) { return openDialog(name) || isOnScreen(fits); });
}

Sign said(const std::string& key)
{
    return during([key](ZDReelsNode&) {
        // The text is looked up at each glimpse, so it follows the language spoken then.
        return isOnScreen([words = fixedPartOf(LocalizedString(key))](stage::Node& node) {
            const auto* label = dynamic_cast<stage::TextHolder*>(&node);
            return label && label->getString().find(words) != std::string::npos;
        });
    });
}

Sign freePlays(int atLeast)
{
    return after([atLeast](const Round& round) { return round.freePlays() >= atLeast; });
}

Sign matched(const std::string& prize)
{
    // Asked while the round runs, so a prize once caught still counts when a later play has
    // matched others.
    return during([prize](ZDReelsNode& reels) {
        return std::ranges::any_of(
            reels.lastPlayedSlot()->getMatchedPrizes()->prizes(),
            [&](const MatchedPrize* each) { return each->pattern->name() == prize; });
    });
}

Sign extraCoins()
{
    return after([](const Round& round) { return round.extraCoins() != 0; });
}

Sign grew(const std::string& key)
{
    return after([key](const Round& round) {
        return storedUnder(round.storedAfter, key) > storedUnder(round.storedBefore, key);
    });
}

Sign fell(const std::string& key)
{
    return after([key](const Round& round) {
        return storedUnder(round.storedAfter, key) < storedUnder(round.storedBefore, key);
    });
}
