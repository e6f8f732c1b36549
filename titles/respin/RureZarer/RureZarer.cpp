// A wild in the centre is held for one respin in which the outer reels are twins.

#include "slot/engine/Slot.h"
#include "titles/common/Title.h"
#include "titles/common/respins/HeldReels.h"
#include "titles/common/respins/SeriesWin.h"

namespace {

// They look alike; only the second awards a respin.
constexpr std::uint8_t heldWild = 1;
constexpr std::uint8_t twinWild = 2;

class ZDRureZarerPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.columnDivider = {.level = 0.56, .scale = {1.2f, 2}}})

private:
    // Catches the row for exactly these two wilds, keeps its value and returns no row for it.
    // Other combinations go to the base class unchanged.
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        if (symbols != Symbols{heldWild, twinWild})
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        wildsPrize = value;
        return nullptr;
    }

    void createPayTableRows() override
    {
        // Comes first because the value caught while the ordinary rows are made is printed in the
        // row below; in the other order it would still be 0.
        DeclaredPayTable::createPayTableRows();
        addRow(makeRow({.symbols = {twinWild}, .text = "PAYTABLE_TWIN_REELS", .number = wildsPrize,
                        .centredOnPage = true, .place = 3}));
    }

    std::int64_t wildsPrize = 0;
};

class TwinRespin: public HeldReels {
public:
    using HeldReels::HeldReels;

    void willShowPrizes() override
    {
        // Free spins left on the slot are the sign that a respin was awarded.
        if (reels.freeSpins() == 0)
            return;
        hold({centreReel});
        announceRespin(reels);
    }

    void willPlay() override
    {
        // Puts the wild that awards nothing in the centre, so the respin can't award another. A
        // twinWild there becomes heldWild, and its id 2 is kept for didPlay() to put back.
        if (reels.isFreePlay())
            replaced = exchangeCentre(reels, heldWild);
        HeldReels::willPlay();
    }

    // One respin, however many were awarded.
    void didPlay() override
    {
        if (!respinning())
            return;
        exchangeCentre(reels, replaced);
        reels.getSlot()->clearFreeSpins();
    }

private:
    // Makes the twins by giving the first reel the stop of the last one. Equal stops show equal
    // symbols only where both reels carry the same strip.
    void placeStops(std::vector<int>& stops) override { stops.front() = stops.back(); }

    std::uint8_t replaced = twinWild;
};

class ZDRureZarerReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "wild", "pic1", "pic2", "pic3", "pic4"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDRureZarerPayTableDialog>})

    void setSpinOrder() override
    {
        if (respin.respinning())
            stopAllReelsTogether(*this);
        else
            DeclaredReelsNode::setSpinOrder();
    }

private:
    TwinRespin respin{*this, {.sound = "tr_respin.caf"}};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDRureZarerReelsNode)

}
