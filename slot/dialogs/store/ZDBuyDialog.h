#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <vector>

class BuyDialogCell;
class PanGestureRecognizer;

namespace stage {
class EventListener;
}

// The coin store: the whole screen, with a top bar of its own and a row of cards to drag sideways.
// The tuning values say which packs there are. It closes when a purchase has been credited.
class ZDBuyDialog: public ZDDialog {
public:
    ~ZDBuyDialog() override;
    bool init() override;
    const char* dialogName() const override { return "ZDBuyDialog"; }
    // A frame later "BUY_DIALOG_MANUALLY_CLOSED" calls for the next campaign.
    void close() override;

    // The game tells the player when it can't be bought now.
    void buy(int index);
    // From left to right.
    const std::vector<BuyDialogCell*>& cards() const { return cells; }

private:
    void createDialogBackground();
    void addLoyaltyStatus();
    void addCards();
    void refreshCellsState();
    // A sale has begun or ended: the cards tell the coins of now.
    void followSales();

    void panning(PanGestureRecognizer* drag);
    void scrollToPosition(float x, float duration);

    stage::Node* scrollNode = nullptr; // a child
    std::vector<BuyDialogCell*> cells; // its children
    std::vector<std::int64_t> shownCoins; // on them, by pack
    float leftmostX = 0; // of the scroll node, when the row's end meets the screen's
    float dragStartX = 0;
    bool dragging = false;
    std::vector<stage::Ref<stage::EventListener>> listeners;
};

// The store's product for a coin pack; the index is its number less 1.
std::string getPackIdForIx(int index);
