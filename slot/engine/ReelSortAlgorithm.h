#pragma once

#include <cstdint>
#include <map>
#include <random>
#include <set>
#include <vector>

// How often each symbol is in it, by id.
using SymbolMultiset = std::vector<int>;
void addToMultiset(SymbolMultiset& multiset, const std::vector<std::uint8_t>& symbols);
// Takes each symbol out once; what isn't in it doesn't matter.
void removeFromMultiset(SymbolMultiset& multiset, const std::vector<std::uint8_t>& symbols);

// The generators that put a reel's symbols in order. A definition says how many of each symbol a
// reel holds, not where they stand: a generator lays them out at random, but from a seed of its
// own, so that the same definition has the same strips everywhere and at all times. One generator
// serves all reels of a machine, one after the other.
class ReelSortAlgorithm {
public:
    using Strip = std::vector<std::uint8_t>;

    virtual ~ReelSortAlgorithm() = default;
    virtual void sort(Strip& strip) = 0;
};

// Leaves the listed order.
class ManualReelSortAlgorithm: public ReelSortAlgorithm {
public:
    void sort(Strip&) override {}
};

// Shuffles.
class RandomReelSortAlgorithm: public ReelSortAlgorithm {
public:
    void sort(Strip& strip) override;
    void setSeed(int seed) { engine.seed(static_cast<std::uint32_t>(seed)); }

protected:
    std::mt19937 engine{0};
};

// Shuffles so that no column of the window can show a symbol twice.
class NoRepeatRandomReelSortAlgorithm: public RandomReelSortAlgorithm {
public:
    explicit NoRepeatRandomReelSortAlgorithm(int windowHeight): height(windowHeight) {}

    void sort(Strip& strip) override;

    // The symbols that may not share a column with one, in ascending order: itself, unless a
    // subclass knows more.
    virtual std::vector<std::uint8_t> excludesFor(std::uint8_t symbol) const { return {symbol}; }

    // Whether a symbol could stand at a place: nothing that it excludes is within the window's
    // height of it, the place itself included.
    bool canChange(const Strip& strip, int position, std::uint8_t symbol) const;

    // The fallback without random numbers: always the most frequent symbol that may stand next. It
    // puts in more of a symbol where only that keeps repeats apart.
    void deterministic_sort(Strip& strip) const;

protected:
    int height;

private:
    bool makeRoom(Strip& strip, Strip& waiting, std::size_t& candidate,
                  const SymbolMultiset& excluded) const;
};

// The same with groups of symbols that are kept out of each other's columns.
class CustomizableNoRepeatRandomReelSortAlgorithm: public NoRepeatRandomReelSortAlgorithm {
public:
    using NoRepeatRandomReelSortAlgorithm::NoRepeatRandomReelSortAlgorithm;

    std::vector<std::uint8_t> excludesFor(std::uint8_t symbol) const override;
    void addConstraint(const std::set<std::uint8_t>& group);

protected:
    // Takes some symbols off the strip and counts them.
    static std::map<std::uint8_t, int> takeOut(Strip& strip, const std::set<std::uint8_t>& symbols);

private:
    std::map<std::uint8_t, std::set<std::uint8_t>> constraints;
};

// Lays chosen symbols in stacks between the others.
class StackedNoRepeatRandomReelSortAlgorithm: public CustomizableNoRepeatRandomReelSortAlgorithm {
public:
    StackedNoRepeatRandomReelSortAlgorithm(int windowHeight,
                                           const std::set<std::uint8_t>& stackedSymbols)
        : CustomizableNoRepeatRandomReelSortAlgorithm(windowHeight), stacked(stackedSymbols)
    {
    }

    void sort(Strip& strip) override;
    // 0 lets the generator choose.
    void setChunkSize(int size) { chunkSize = size; }
    // How high the stacks of a symbol are at least, by its count on the reel.
    virtual int minChunkSize(int count) const;

private:
    std::vector<int> chunksOf(int count) const;
    void insertChunk(Strip& strip, std::uint8_t symbol, int length);

    std::set<std::uint8_t> stacked;
    int chunkSize = 0;
};

// Lays all copies of a chosen symbol in one stack.
class StickyStackedNoRepeatRandomReelSortAlgorithm: public StackedNoRepeatRandomReelSortAlgorithm {
public:
    using StackedNoRepeatRandomReelSortAlgorithm::StackedNoRepeatRandomReelSortAlgorithm;
    int minChunkSize(int count) const override;
};

// Spreads chosen symbols between the others, one apart.
class IntersperseNoRepeatRandomReelSortAlgorithm
    : public CustomizableNoRepeatRandomReelSortAlgorithm {
public:
    IntersperseNoRepeatRandomReelSortAlgorithm(int windowHeight,
                                               const std::set<std::uint8_t>& spreadSymbols)
        : CustomizableNoRepeatRandomReelSortAlgorithm(windowHeight), interspersed(spreadSymbols)
    {
    }

    void sort(Strip& strip) override;

private:
    std::set<std::uint8_t> interspersed;
};
