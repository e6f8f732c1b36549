#pragma once

#include "game/coins/OwedCoins.h"
#include "shell/dialogs/ZDDialog.h"

// Announces a gift of coins. The only way out is the button that collects it.
class ZDGiftDialog: public ZDDialog {
public:
    // Pays the coins, once.
    void close() override;
    // So does the end of its screen; when the whole game ends, its next start does.
    void cleanUp() override;

protected:
    // The box with its heaps of coins; what a kind of gift adds to it lies under the hostess.
    bool initGift(OwedCoins coins, const std::string& title);
    void addHostessAndButton(const std::string& buttonText);
    // A whole dialog: the amount in golden digits between the lines "..._MESSAGE_LINE1" and 2.
    bool initWithFanfare(OwedCoins coins, const std::string& keys);

private:
    OwedCoins giftCoins;
};

// For a purchase that has lifted the player to a higher step of loyal customers.
class ZDLoyalCustomerGiftDialog: public ZDGiftDialog {
public:
    bool init(OwedCoins coins);
    const char* dialogName() const override { return "ZDLoyalCustomerGiftDialog"; }
};

// For following a link or a notification.
class ZDReengageGiftDialog: public ZDGiftDialog {
public:
    bool init(OwedCoins coins) { return initWithFanfare(coins, "DIALOG_REENGAGE"); }
    const char* dialogName() const override { return "ZDReengageGiftDialog"; }
};

// For having updated the app.
class ZDUpdateGiftDialog: public ZDGiftDialog {
public:
    bool init(OwedCoins coins) { return initWithFanfare(coins, "DIALOG_UPDATE"); }
    const char* dialogName() const override { return "ZDUpdateGiftDialog"; }
};
