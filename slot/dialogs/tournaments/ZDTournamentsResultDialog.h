#pragma once

#include "slot/dialogs/ZDDialogWithFBShare.h"

// Tells the player his place and prize in a tournament that is over. He has the coins already.
class ZDTournamentsResultDialog: public ZDDialogWithFBShare {
public:
    using ZDDialogWithFBShare::init;
    bool init(int rank, int prize, int gameId);

    // Shares the result first, if the player wants that; stays while he is asked to sign in for it.
    void close() override;
    const char* dialogName() const override { return "ZDTournamentsResultDialog"; }
    stage::Node* okButton() override { return okBtn; }
    bool canClose() override { return true; }
    void onEnter() override;

private:
    void createDialogContent(design::Builder builder);

    int prize = 0;
    int rank = 0;
    int gameId = 0;
    stage::Node* okBtn = nullptr; // a child
};
