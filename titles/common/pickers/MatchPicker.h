#pragma once

#include "slot/machine/picker/ZDBonusPicker.h"
#include "ui/Layout.h"

#include <map>

class ZDPickerItemContent;

struct MatchPickerDesign {
    int itemsToMatch = 3; // so many of each prize are dealt
    std::string prompt = "REDAZEREDERI_PICK_AN_ITEM";
    std::string tapSound{};
    std::string music{}; // fades in with the items, and out in `finish`

    // From the symbols that the items cover.
    Place moved{};
    Length rowsCloser{}; // to the middle row
};

// A picker whose result is drawn before the first pick: the player opens items until he has so many
// of one kind. An item that would complete another kind than the drawn one doesn't open; another
// one takes its place unseen. A title derives from it:
//
//     void readConfig() override { deal(prizes, drawnKind); }
//     ZDPickerItemContent* createContent(Cell, const Prize&) override;   // a MatchItemContent
//     void decideMatch(ZDPickerItem* last) override { pots.take(0, owed); }  // else its credits
//     void matched(ZDPickerItem* last) override { ...; finish(); }       // sounds, a celebration
//
// An item's `kind` is its prize's, and its `credits()` are the prize's value in total bets.
class MatchPicker: public ZDBonusPicker {
public:
    struct Prize {
        int kind = 0;
        int value = 0;
    };

    virtual const MatchPickerDesign& design() const = 0;

    int picksOf(int kind) const;
    bool isMatch(int kind) const { return picksOf(kind) >= design().itemsToMatch; }
    // The item that completes the match has opened.
    bool hasEnded() const { return ended; }

    // The contents `begin`; whenever the player may pick the closed ones get `fadeIn(0)`, and when
    // he may not, `fadeOut(0)`.
    void open() override;
    void enableButtons() override;
    void disableButtons() override;
    void payCredits(ZDPickerItem* item) override;

protected:
    // One of the prizes has the winning kind. Their copies are as many as `cells`.
    void deal(const std::vector<Prize>& prizes, int winningKind);
    void readConfig() override = 0;
    virtual std::vector<Cell> cells() const { return usualCells(); }
    virtual ZDPickerItemContent* createContent(Cell cell, const Prize& prize) = 0;

    // At the tap that completes the match: owes its coins.
    virtual void decideMatch(ZDPickerItem* last);
    // An item has opened, the last one too.
    virtual void revealed(ZDPickerItem*) {}
    // The win is on the label. An override calls `finish`, now or later.
    virtual void matched(ZDPickerItem*) { finish(); }
    void finish();
    void announceJackpot();

    void initItems() override;
    stage::Vec2 getItemPosition(int column, int row, int) override;

private:
    ZDPickerItem* createItem(TextureManager*, ZDPickerItemKind, std::int64_t) final { return {}; }
    void cantChoose(ZDPickerItem* item) override { chooseAnotherInPlaceOf(item); }
    void decide(ZDPickerItem* item) final;

    std::vector<Prize> deck;
    std::map<int, int> picksOfKind;
    int winningKind = 0;
    bool ended = false;
};

// Inside a class that derives from `MatchPicker`.
#define MATCH_PICKER_DESIGN(...)                                                                   \
    const MatchPickerDesign& design() const override                                               \
    {                                                                                              \
        static const MatchPickerDesign declared = __VA_ARGS__;                                     \
        return declared;                                                                           \
    }
