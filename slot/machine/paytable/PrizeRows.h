#pragma once

#include "slot/machine/paytable/ZDPayTablePrizeRow.h"

// The rows that tell what a prize pays: symbols on the left, coins on the right. `init` builds a
// row from the virtual operations, so a title changes one of them and keeps the rest.

// So many of one symbol, and a dash for each reel that is left unless the prize is scattered.
class SinglePayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, std::uint8_t symbol, std::int64_t value, int count,
              bool scattered);

    // Children; null where a subclass makes none.
    stage::Node* symbolsNode = nullptr;
    stage::Label* coinsLabel = nullptr;

protected:
    // Of so many items the first stands here, and each so far from it.
    virtual stage::Vec2 getSymbolStartPos(int count);
    virtual stage::Vec2 getSymbolPos(int index);
    virtual stage::Label* getCoinsLabel(std::int64_t value); // added to the row
    virtual void createSymbols(ZDPayTableDialog* dialog, std::uint8_t symbol, std::int64_t value,
                               int count, bool scattered);

    // The symbols and then the dashes, not added.
    static std::vector<stage::Node*> itemsFor(ZDPayTableDialog* dialog, std::uint8_t symbol,
                                              int count, bool scattered);
    static stage::Node* makeDash();
    // Adds them side by side, in a new `symbolsNode`.
    void lineUp(const std::vector<stage::Node*>& items);
};

// The same for a prize that counts from the last reel: the dashes come first.
class SingleRightToLeftPayTablePrizeRow: public SinglePayTablePrizeRow {
protected:
    void createSymbols(ZDPayTableDialog* dialog, std::uint8_t symbol, std::int64_t value, int count,
                       bool scattered) override;
};

// "Any 3" of several symbols, which lie in a zigzag.
class AnyPayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    // With placement text, symbols and coins are spread evenly over the row, and no symbol covers
    // another.
    bool init(ZDPayTableDialog* dialog, const Symbols& symbols, std::int64_t value, int count,
              bool withPlacement);

    // Children.
    stage::Label* textLabel = nullptr;
    stage::Node* symbolsNode = nullptr;
    stage::Label* coinsLabel = nullptr;

protected:
    virtual float getLeftmostPos() { return pick(-30.0f, -15.0f); }
    virtual float getRightmostPos() { return pick(290.0f, 145.0f); }
    // Three nodes between those two; the middle one shrinks where they need more room.
    virtual void placeElements(const std::vector<stage::Node*>& nodes);
    virtual stage::Label* getTextLabel(int count); // not added
    virtual stage::Label* getCoinsLabel(std::int64_t value); // added to the row
    // Of `symbolCount` symbols; only their places among each other count.
    virtual stage::Vec2 getSymbolPos(int index);
};

// The count as a word, then the symbol: for prizes of more symbols than there are reels.
class ZDSplitSymbolPayTablePrizeRow: public AnyPayTablePrizeRow {
public:
    using AnyPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, const Symbols& symbols, std::int64_t value, int count);

protected:
    stage::Label* getTextLabel(int count) override;
    stage::Vec2 getSymbolPos(int index) override;
};
