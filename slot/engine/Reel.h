#pragma once

#include <cstdint>
#include <map>
#include <vector>

class Game;
class ReelSortAlgorithm;

// One strip of symbols with the place where it stopped. The strip is a ring: every index counts
// around it, in both directions. A reel without symbols shows symbol 0.
class Reel {
public:
    // Appends copies of a symbol, or inserts them before an index of the strip.
    void add(std::uint8_t symbol, int copies);
    void insert(std::uint8_t symbol, int copies, int at);
    void removeAllSymbols();
    void removeSymbolAt(int index);
    void swap(int a, int b);
    void setSymbolAt(int index, std::uint8_t symbol);

    int length() const { return static_cast<int>(strip.size()); }
    std::uint8_t symbolAt(int index) const { return strip.empty() ? 0 : strip[normalize(index)]; }

    // The index brought into the strip; on an empty strip the index itself.
    int normalize(int index) const
    {
        // One comparison serves the usual case, an index that lies in the strip.
        return static_cast<unsigned>(index) < strip.size() ? index : wrapped(index);
    }

    // The index that the window's top row shows.
    int position() const { return stop; }
    void setPosition(int index) { stop = normalize(index); }
    // One step along the strip: every symbol shows one row higher, or one row lower.
    void setNextPos() { setPosition(stop + 1); }
    void setPrevPos() { setPosition(stop - 1); }
    // The symbol that a window row shows.
    std::uint8_t topSymbol(int row) const { return symbolAt(stop + row); }

    // Stops at a random place and returns the number drawn.
    std::uint32_t spin(Game& game);

    // Lets a generator put the strip in order.
    void sort(ReelSortAlgorithm& algorithm);

    bool contains(std::uint8_t symbol) const { return instancesOf(symbol) > 0; }
    int instancesOf(std::uint8_t symbol) const;
    // How often each symbol of the strip stands on it.
    const std::map<std::uint8_t, int>& instanceCount() const { return instances; }

    // The same symbols in the same order, wherever the reels stand.
    bool isEqualTo(const Reel& other) const { return strip == other.strip; }

private:
    int wrapped(int index) const;
    void count(std::uint8_t symbol, int change);

    std::vector<std::uint8_t> strip;
    int stop = 0;
    std::map<std::uint8_t, int> instances;
};

// Short ways to fill a reel in code: counts of symbol 1, 2, ..., or the strip itself.
void mkReel(Reel& reel, const std::vector<int>& counts);
void mkStrip(Reel& reel, const std::vector<std::uint8_t>& symbols);
