#pragma once

#include "slot/dialogs/store/BuyDialogCell.h"

// The card of a coin pack: its coins, its bonus and its loyalty points, as they are for this player
// when the card is made.
class CoinsBuyDialogCell: public BuyDialogCell {
public:
    // The index is the pack's number less 1. False for a pack without a price or without coins.
    bool init(ZDBuyDialog* store, int index);
    void refreshState() override;
    void animate() override;

private:
    struct Look;
    void addBonus(const Look& look);
    void addBadge();

    int packIndex = 0;
    stage::Node* coinsLabel = nullptr; // a child
};
