/*
 * Orders the symbols of a reel strip at random while keeping those that exclude each other apart.
 * The sort without repeats starts from a plain shuffle and falls back to a fixed order when it
 * gets stuck. The stacked and interspersed sorts take their own symbols out, have the rest sorted,
 * and then insert them. excludesFor tells what may not stand close together, and height how close.
 */
#include "slot/engine/ReelSortAlgorithm.h"

#include "base/Random.h"

#include <algorithm>
#include <cstdio>

namespace {

constexpr int symbolCount = 256;

}

void addToMultiset(SymbolMultiset& multiset, const std::vector<std::uint8_t>& symbols)
{
    multiset.resize(symbolCount);
    for (const std::uint8_t symbol : symbols)
        multiset[symbol]++;
}

void removeFromMultiset(SymbolMultiset& multiset, const std::vector<std::uint8_t>& symbols)
{
    multiset.resize(symbolCount);
    for (const std::uint8_t symbol : symbols)
        if (multiset[symbol] > 0)
            multiset[symbol]--;
}

void RandomReelSortAlgorithm::sort(Strip& strip)
{
    const int length = static_cast<int>(strip.size());
    for (int i = 0; i < length - 1; i++)
        std::swap(strip[i], strip[i + randi(0, length - 1 - i, &engine)]);
}

void NoRepeatRandomReelSortAlgorithm::sort(Strip& strip)
{
    RandomReelSortAlgorithm::sort(strip);
    Strip waiting;
    waiting.swap(strip);
    SymbolMultiset excluded(symbolCount);
    // excluded counts, for each symbol, how many of the last height - 1 placed ones keep it out.
    // It has to be a count, because two of them may exclude the same symbol and leave one at a
    // time. With height 3, placing index 4 drops the exclusions of index 2, so index 5 is checked
    // against 3 and 4.
    while (!waiting.empty()) {
        const int left = static_cast<int>(waiting.size());
        const int placed = static_cast<int>(strip.size());
        std::size_t candidate = 0;
        while (candidate < waiting.size() && excluded[waiting[candidate]] > 0)
            candidate++;
        if (candidate == waiting.size() && !makeRoom(strip, waiting, candidate, excluded)) {
            strip.insert(strip.end(), waiting.begin(), waiting.end());
            std::puts("FAIL: sorting reels randomly. Using deterministic sort.");
            deterministic_sort(strip);
            return;
        }

        const std::uint8_t symbol = waiting[candidate];
        waiting.erase(waiting.begin() + candidate);
        strip.push_back(symbol);
        if (height >= 2) {
            if (placed - height + 1 >= 0)
                removeFromMultiset(excluded, excludesFor(strip[placed - height + 1]));
            addToMultiset(excluded, excludesFor(symbol));
        }
        // Near the end the start of the strip comes into reach around the ring, for good.
        const int reached = height - left;
        // With height 3 and ten symbols, index 0 is added once index 7 is placed and index 1 after
        // index 8, so the last two symbols also fit the start.
        if (reached >= 0 && reached < static_cast<int>(strip.size()))
            addToMultiset(excluded, excludesFor(strip[reached]));
    }
}

// Exchanges a waiting symbol with a placed one that could stand next instead.
bool NoRepeatRandomReelSortAlgorithm::makeRoom(Strip& strip, Strip& waiting, std::size_t& candidate,
                                               const SymbolMultiset& excluded) const
{
    std::set<std::uint8_t> tried;
    for (std::size_t i = 0; i < waiting.size(); i++) {
        if (!tried.insert(waiting[i]).second)
            continue;
        // The first height places stay as they are, because their exclusions may already be
        // counted for the ring.
        for (int place = height; place < static_cast<int>(strip.size()); place++) {
            if (excluded[strip[place]] > 0 || !canChange(strip, place, waiting[i]))
                continue;
            std::swap(strip[place], waiting[i]);
            candidate = i;
            return true;
        }
    }
    return false;
}

bool NoRepeatRandomReelSortAlgorithm::canChange(const Strip& strip, int position,
                                                std::uint8_t symbol) const
{
    const int length = static_cast<int>(strip.size());
    if (length == 0)
        return true;
    const std::vector<std::uint8_t> excludes = excludesFor(symbol);
    // Looks height places to both sides, around the ring, and at the position itself. The binary
    // search needs excludes in ascending order, which a std::set yields.
    for (int i = position - height; i <= position + height; i++) {
        const std::uint8_t neighbour = strip[(i % length + length) % length];
        if (std::binary_search(excludes.begin(), excludes.end(), neighbour))
            return false;
    }
    return true;
}

void NoRepeatRandomReelSortAlgorithm::deterministic_sort(Strip& strip) const
{
    std::map<std::uint8_t, int> counts;
    for (const std::uint8_t symbol : strip)
        counts[symbol]++;
    // Ascending by count: the most frequent symbol is the last.
    std::vector<std::pair<int, std::uint8_t>> left;
    for (const auto& [symbol, count] : counts)
        left.emplace_back(count, symbol);
    std::sort(left.begin(), left.end());

    // Symbols that keep each other out for ever must not keep the sort going for ever.
    const std::size_t enough = strip.size() * std::max(height, 1);
    strip.clear();
    SymbolMultiset excluded(symbolCount);
    while (!left.empty() && left.back().first > 0) {
        // Takes the most frequent symbol that may stand here, on a tie the higher id. An entry
        // whose count has run out can still serve as a spacer, so the strip may grow: where
        // symbols exclude only themselves and height is 2, three of symbol 1 and one of symbol 2
        // become 1 2 1 2 1.
        auto next = std::find_if(left.rbegin(), left.rend(),
                                 [&](const auto& entry) { return excluded[entry.second] == 0; });
        if (next == left.rend() || strip.size() >= enough)
            break;
        const std::uint8_t symbol = next->second;
        strip.push_back(symbol);
        addToMultiset(excluded, excludesFor(symbol));
        if (static_cast<int>(strip.size()) >= height)
            removeFromMultiset(excluded, excludesFor(strip[strip.size() - height]));
        next->first--;
        // Only this entry has changed, and it became smaller, so moving it towards the front
        // restores the order.
        for (auto entry = next.base() - 1; entry != left.begin() && *entry < *(entry - 1); --entry)
            std::iter_swap(entry, entry - 1);
    }
    // Where no order satisfies the rule, the rest follows without it.
    for (auto rest = left.rbegin(); rest != left.rend() && rest->first > 0; ++rest)
        strip.insert(strip.end(), rest->first, rest->second);
}

std::vector<std::uint8_t>
CustomizableNoRepeatRandomReelSortAlgorithm::excludesFor(std::uint8_t symbol) const
{
    const auto found = constraints.find(symbol);
    if (found == constraints.end())
        return {symbol};
    return {found->second.begin(), found->second.end()};
}

void CustomizableNoRepeatRandomReelSortAlgorithm::addConstraint(const std::set<std::uint8_t>& group)
{
    // A member of two groups keeps only the last one added: after {1, 2} and {2, 3}, symbol 2
    // excludes 2 and 3, while 1 still excludes 1 and 2.
    for (const std::uint8_t member : group)
        constraints[member] = group;
}

std::map<std::uint8_t, int>
CustomizableNoRepeatRandomReelSortAlgorithm::takeOut(Strip& strip,
                                                     const std::set<std::uint8_t>& symbols)
{
    std::map<std::uint8_t, int> counts;
    std::erase_if(strip, [&](std::uint8_t symbol) {
        if (!symbols.count(symbol))
            return false;
        counts[symbol]++;
        return true;
    });
    return counts;
}

void StackedNoRepeatRandomReelSortAlgorithm::sort(Strip& strip)
{
    const auto counts = takeOut(strip, stacked);
    NoRepeatRandomReelSortAlgorithm::sort(strip);
    for (const auto& [symbol, count] : counts)
        for (const int chunk : chunksOf(count))
            insertChunk(strip, symbol, chunk);
}

int StackedNoRepeatRandomReelSortAlgorithm::minChunkSize(int count) const
{
    if (chunkSize > 0)
        return chunkSize;
    // With height 3, nine copies are more than 8 and get size 4, which chunksOf turns into chunks
    // of 5 and 4; eight copies get four chunks of 2.
    return count > 2 * (height + 1) ? height + 1 : height / 2 + 1;
}

std::vector<int> StackedNoRepeatRandomReelSortAlgorithm::chunksOf(int count) const
{
    const int size = minChunkSize(count);
    if (count < size)
        return {count};
    std::vector<int> chunks(count / size, size);
    for (int rest = 0; rest < count % size; rest++)
        chunks[rest % chunks.size()]++;
    return chunks;
}

void StackedNoRepeatRandomReelSortAlgorithm::insertChunk(Strip& strip, std::uint8_t symbol,
                                                         int length)
{
    const int places = static_cast<int>(strip.size());
    const int start = randi(0, places, &engine);
    int before = places > 0 ? (start + 1) % places : 0;
    // Goes around the ring from a random start to the first gap with no excluded symbol in reach
    // on either side. If none fits, the gap after the start is used all the same, so the chunk is
    // not lost.
    for (int i = 0; i < places; i++) {
        const int place = (start + i) % places;
        const int next = (place + 1) % places;
        if (canChange(strip, place, symbol) && canChange(strip, next, symbol)) {
            before = next;
            break;
        }
    }
    strip.insert(strip.begin() + before, length, symbol);
}

int StickyStackedNoRepeatRandomReelSortAlgorithm::minChunkSize(int count) const
{
    // One chunk holds all copies; the 1 keeps chunksOf from dividing by zero.
    return std::max(count, 1);
}

void IntersperseNoRepeatRandomReelSortAlgorithm::sort(Strip& strip)
{
    const auto counts = takeOut(strip, interspersed);
    NoRepeatRandomReelSortAlgorithm::sort(strip);
    for (const auto& [symbol, count] : counts) {
        int place = randi(0, static_cast<int>(strip.size()), &engine);
        for (int i = 0; i < count; i++) {
            strip.insert(strip.begin() + place, symbol);
            // A step of 2 passes the new symbol and one other: three X put into a b c d from place
            // 0 give X a X b X c d. After an insertion the size cannot be 0.
            place = (place + 2) % static_cast<int>(strip.size());
        }
    }
}
