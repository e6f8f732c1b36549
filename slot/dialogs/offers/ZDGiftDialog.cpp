/*
 * Holds what the gift dialogs share and the two layouts built on it. initGift() keeps the coins
 * and makes the box, so it has to succeed before anything else is added. The coins are paid when
 * the dialog closes, or in cleanUp() if it goes away without closing. Both call pay() without
 * checking whether the other has, so paying just once rests on OwedCoins.
 */
#include "slot/dialogs/offers/ZDGiftDialog.h"

#include "game/ZumoraGame.h"
#include "shell/SoundManager.h"
#include "slot/dialogs/Hostess.h"
#include "slot/scenes/bars/TurningGlows.h"
#include "stage/Scenes.h"
#include "ui/Design.h"
#include "ui/text/Labels.h"

using namespace design;

namespace {

const int fanfareSnd = SoundManager::newSoundId("Menu", "zd_level_up.caf");

constexpr stage::Vec2 amountPlace{0, 0.05f};

}

bool ZDGiftDialog::initGift(OwedCoins coins, const std::string& title)
{
    if (!ZDDialog::init())
        return false;
    giftCoins = coins;
    createBox(title, CloseButton::None).add(coinHeaps());
    return true;
}

void ZDGiftDialog::addHostessAndButton(const std::string& buttonText)
{
    builder().add({
        hostess(),
        Button{.pattern = "zd_b_dok_%s.png",
               .key = buttonText,
               .share = {0, -0.4f},
               .anchor = bottom,
               .size = shrunk(80),
               .clicked = [this] { close(); }},
    });
}

bool ZDGiftDialog::initWithFanfare(OwedCoins coins, const std::string& keys)
{
    // `keys` is a prefix: "DIALOG_UPDATE" gives "DIALOG_UPDATE_TITLE" here and
    // "DIALOG_UPDATE_MESSAGE_LINE1" below.
    if (!initGift(coins, keys + "_TITLE"))
        return false;
    addHostessAndButton("DIALOG_REENGAGE_COLLECT_BUTTON");
    builder().add({
        Text{.key = keys + "_MESSAGE_LINE1",
             .share = {0, 0.27f},
             .size = shrunk(100),
             .color = gold,
             .shadow = true,
             .room = besideHostess},
        Text{.key = ZumoraGame::fmt_money(coins.coins()),
             .share = amountPlace,
             .size = both(displayScale(0.504f)),
             .font = "congratulations.fnt",
             .room = besideHostess},
        Text{.key = keys + "_MESSAGE_LINE2",
             .share = {0, -0.175f},
             .size = shrunk(90),
             .color = gold,
             .shadow = true,
             .room = besideHostess},
    });
    // Played at the end of init, so a dialog that couldn't be set up stays silent.
    SoundManager::getInstance().play(fanfareSnd);
    return true;
}

void ZDGiftDialog::close()
{
    // Paying comes first because giftCoins is a member, and the dialog may not outlive its
    // closing.
    giftCoins.pay();
    ZDDialog::close();
}

void ZDGiftDialog::cleanUp()
{
    ZDDialog::cleanUp();
    // With a scene running the game goes on, so a gift not yet collected is paid now. Without one
    // pay() isn't called, and the coins stay owed.
    if (stage::scenes().getRunning())
        giftCoins.pay();
}

bool ZDLoyalCustomerGiftDialog::init(OwedCoins coins)
{
    if (!initGift(coins, "DIALOG_LOYALTY_GIFT_TITLE"))
        return false;
    Builder box = builder();
    // The glows go in before the hostess so that they lie beneath her. They share amountPlace with
    // the number, which is added later and so stands in front of them.
    addTurningGlows(box, amountPlace, 1.3f, 0.5f);
    addHostessAndButton("DIALOG_LOYALTY_GIFT_COLLECT_BUTTON");
    box.add({
        Text{.key = "DIALOG_LOYALTY_GIFT_MESSAGE_LINE1",
             .share = {0, 0.25f},
             .size = shrunk(75),
             .room = besideHostess},
        Text{.key = ZumoraGame::fmt_num(coins.coins()),
             .share = amountPlace,
             .size = shrunk(300),
             .color = gold,
             .shadow = true,
             .room = besideHostess},
        Text{.key = "DIALOG_LOYALTY_GIFT_MESSAGE_LINE2",
             .share = {0, -0.15f},
             .size = shrunk(140),
             .room = besideHostess},
    });
    return true;
}
