/*
 * Builds the jackpot celebration: a titled box with the amount, a hostess, a box to tick for
 * sharing and an OK button, over a steady drop of coins. `init` stores the amount and the action
 * before it builds the content, because the texts read the amount at once. OK leads to
 * `checkAndClose`, which may keep the dialog open, and from there to `close`, which runs the
 * stored action and then shuts the dialog.
 */
#include "slot/dialogs/celebrations/ZDJackpotDialog.h"

#include "game/ZumoraDovelGame.h"
#include "shell/SoundManager.h"
#include "slot/dialogs/Hostess.h"
#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "ui/Design.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/text/Labels.h"

#include <utility>

using namespace design;

namespace {

const int wonSnd = SoundManager::newSoundId("Menu", "zd_jackpotwon.caf");

// One golden line of the message. The height is a share of the box, and the text keeps to the room
// beside the hostess.
Text message(const std::string& key, float height, float size)
{
    return {.key = key,
            .share = {0, height},
            .size = shrunk(size),
            .color = gold,
            .room = besideHostess};
}

}

bool ZDJackpotDialog::init(std::int64_t amount, const std::string& levelName,
                           std::function<void()> closeAction)
{
    if (!ZDDialogWithFBShare::init())
        return false;
    jackpotAmount = amount;
    this->closeAction = std::move(closeAction);

    if (auto* coins = stage::create<SpinningCoins>()) {
        addChild(coins, -1);
        // The callback holds a bare pointer, so `coins` has to stay a child for as long as this
        // schedule runs. At 0.02 seconds it comes to about 50 calls a second.
        schedule(
            "ZDJackpotDialog::dropCoin", [coins](float) { coins->dropTwo(); }, 0.02f);
    }
    createBox(levelName.empty() ? "DIALOG_JACKPOT_TITLE_B" : "DIALOG_JACKPOT_TITLE_A",
              CloseButton::None);
    createDialogContent(levelName);

    SoundManager::getInstance().vibrate(0.4f);
    playSound(wonSnd);
    return true;
}

void ZDJackpotDialog::createDialogContent(const std::string& levelName)
{
    // With a level name, a smaller line (80) leads to the name in large type (120). Without one, a
    // fixed large line comes first and a smaller one follows, so both rows are filled either way.
    const bool named = !levelName.empty();
    Builder box = builder();
    box.add(coinHeaps());
    box.add({
        hostess(),
        named ? message("DIALOG_JACKPOT_MESSAGE_A1", 0.255f, 80)
              : message("DIALOG_JACKPOT_MESSAGE_B1", 0.255f, 120),
        named ? message(levelName, 0.16f, 120) : message("DIALOG_JACKPOT_MESSAGE_B2", 0.16f, 80),
        Text{.key = ZumoraGame::fmt_money(jackpotAmount),
             .size = both(displayScale(0.504f)),
             .font = "congratulations.fnt",
             .room = besideHostess},
    });
    closeButton = box.add(Button{.pattern = "zd_b_dok_%s.png",
                                 .key = "DIALOG_TOURNAMENT_OVER_OK",
                                 .share = {0, -0.33f},
                                 .anchor = bottom,
                                 .size = shrunk(60),
                                 .clicked = [this] { checkAndClose(); }});
    mkCheckBox(TextureManager::textureManagerWithAsset("zd_t_general"),
               "DIALOG_TOURNAMENT_OVER_SHARE", this);
}

void ZDJackpotDialog::checkAndClose()
{
    // Runs when `shareIfTicked` calls for it, and its result goes back there. A false answer from
    // `shareIfTicked` leaves the dialog open, and OK can be pressed again.
    const auto share = [this] {
        ZumoraDovelGame& game = ZumoraDovelGame::getInstance();
        return game.fbJackpotShare(ZumoraGame::fmt_money(jackpotAmount), game.currentGame);
    };
    if (isOpen() && shareIfTicked(share))
        close();
}

// The member is emptied before the action runs, so an action that itself calls `close` doesn't
// start a second time.
void ZDJackpotDialog::close()
{
    // Once, also when OK and the back key meet in one frame.
    if (const auto action = std::exchange(closeAction, nullptr))
        action();
    Dialog::close();
}
