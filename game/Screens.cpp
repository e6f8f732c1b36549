/*
 * Builds the concrete scenes and dialogs behind the functions that the rest of the game calls, so
 * callers need only the base types. The make functions return a scene or dialog that the caller
 * must place or open. The show functions pass through one helper that opens the dialog and reports
 * whether it is really open. Gifts take a further step that pays the coins directly when their
 * dialog doesn't appear. No state is kept here; what is running is asked of the scene stack each
 * time.
 */
#include "game/Screens.h"

#include "shell/scenes/VideoStillScene.h"
#include "slot/dialogs/loyalty/ZDZRDialog.h"
#include "slot/dialogs/notices/ZDAppNotAllowedDialog.h"
#include "slot/dialogs/notices/ZDConnectionDialog.h"
#include "slot/dialogs/notices/ZDGDPRConsentDialog.h"
#include "slot/dialogs/notices/ZDRemoveGameDialog.h"
#include "slot/dialogs/notices/ZDSessionAlreadyOpenDialog.h"
#include "slot/dialogs/notices/ZDTermsOfServiceDialog.h"
#include "slot/dialogs/notices/ZDUpdateAppDialog.h"
#include "slot/dialogs/offers/ZDCampaignDialog.h"
#include "slot/dialogs/offers/ZDExpiredPromoDialog.h"
#include "slot/dialogs/offers/ZDGiftDialog.h"
#include "slot/dialogs/offers/ZDStayTunedDialog.h"
#include "slot/dialogs/offers/ZDWhyConnectDialog.h"
#include "slot/dialogs/settings/ZDSettingsDialog.h"
#include "slot/dialogs/store/ZDBuyDialog.h"
#include "slot/dialogs/tournaments/ZDTournamentsResultDialog.h"
#include "slot/scenes/ZDAgeSelectorScene.h"
#include "slot/scenes/bars/ZDWonJackpotNotification.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/wheels/ZDDailySpinScene.h"
#include "slot/scenes/wheels/ZDJackpotTransition.h"
#include "slot/scenes/wheels/ZDJackpotWheelScene.h"
#include "ui/Layout.h"

namespace {

// On the running scene, unless a parent is given.
bool show(Dialog* dialog, stage::Node* parent = nullptr)
{
    // Creation may give null and open may fail to show the dialog, so the answer comes from the
    // dialog afterwards and not from the call.
    if (dialog)
        dialog->open(parent);
    return dialog && dialog->isOpen();
}

// Where there is no screen to tell of it, the coins come without a word. So do none.
template<class Gift>
bool showGift(OwedCoins coins)
{
    // With no coins the dialog isn't even created. Otherwise the coins are handed to the dialog,
    // and pay is called here only if it didn't open.
    const bool shown = coins.coins() > 0 && show(stage::create<Gift>(coins));
    if (!shown)
        coins.pay();
    return shown;
}

}

namespace screens {

bool mayBeLeft()
{
    const stage::Scenes& scenes = stage::scenes();
    const auto* machine = dynamic_cast<const ZDMainScene*>(scenes.getRunning());
    // Something pushed over the screen makes the stack deeper than one, and a scene about to
    // follow shows as next; both refuse. A machine has the last word through mayLeave, while other
    // scenes pass.
    return SceneProtocol::contentNode() && !scenes.getNext() && scenes.getStack().size() == 1
        && (!machine || machine->mayLeave());
}

stage::Scene* makeLobby() { return stage::create<ZDLobbyScene>(); }

stage::Scene* makeMachine(int game) { return stage::create<ZDMainScene>(game); }

stage::Scene* makeAgeGate(std::function<void()> adult)
{
    // When null is returned, `adult` isn't called, so the caller has to go on by itself.
    return AgeSelectorScene::shouldShowAgeScene()
        ? stage::create<ZDAgeSelectorScene>(std::move(adult))
        : nullptr;
}

bool isAgeGateRunning()
{
    // Only the running scene is looked at; a gate underneath another scene gives false.
    return dynamic_cast<AgeSelectorScene*>(stage::scenes().getRunning()) != nullptr;
}

stage::Scene* makeDailySpin() { return stage::create<ZDDailySpinScene>(); }

stage::Scene* makeVideoStill() { return VideoStillScene::create(); }

void playJackpotWheel(std::int64_t totalBet, OwedCoins owed)
{
    auto* wheel = stage::create<ZDJackpotWheelScene>(totalBet, owed);
    // Pushed, not replaced: the machine stays beneath the wheel, and mayBeLeft is false until the
    // wheel is gone.
    stage::scenes().push(stage::create<ZDJackpotTransition>(2.5f, wheel));
}

void showWonJackpot(const std::string& facebookId, const std::string& winner, std::int64_t amount,
                    int game)
{
    stage::create<ZDWonJackpotNotification>(facebookId, winner, amount, game)->fire();
}

// Returned unopened; ZumoraGame::showConnectionDialog opens it on its scene and keeps it to close
// later.
Dialog* makeConnectionDialog() { return stage::create<ZDConnectionDialog>(); }
Dialog* makeAppNotAllowedDialog(AppNotAllowedMode mode)
{
    return stage::create<ZDAppNotAllowedDialog>(mode);
}

bool showBuyDialog() { return show(stage::create<ZDBuyDialog>()); }
bool showZRDialog() { return show(stage::create<ZDZRDialog>()); }
bool showSettings() { return show(stage::create<ZDSettingsDialog>()); }
bool showRemoveGame(int game, std::function<void()> remove)
{
    return show(stage::create<ZDRemoveGameDialog>(game, std::move(remove)));
}
bool showCampaign(const std::string& banner, const std::string& campaign)
{
    return show(stage::create<ZDCampaignDialog>(banner, campaign));
}
bool showUpdateApp(bool mandatory) { return show(stage::create<ZDUpdateAppDialog>(mandatory)); }
bool showTermsOfService() { return show(stage::create<ZDTermsOfServiceDialog>()); }
bool showGDPRConsent() { return show(stage::create<ZDGDPRConsentDialog>()); }
bool showStayTuned() { return show(stage::create<ZDStayTunedDialog>()); }
bool showExpiredPromo() { return show(stage::create<ZDExpiredPromoDialog>()); }
bool showWhyConnect() { return show(stage::create<ZDWhyConnectDialog>()); }
// The gifts differ only in the dialog type; false means that the coins were paid without a dialog.
bool showUpdateGift(OwedCoins coins) { return showGift<ZDUpdateGiftDialog>(coins); }
bool showReengageGift(OwedCoins coins) { return showGift<ZDReengageGiftDialog>(coins); }
bool showLoyalCustomerGift(OwedCoins coins) { return showGift<ZDLoyalCustomerGiftDialog>(coins); }

bool showSessionAlreadyOpen(const std::string& message)
{
    Dialog* notice = stage::create<ZDSessionAlreadyOpenDialog>(message);
    // The position needs a real dialog, so null is checked here already and not left to show. The
    // notification node is given as parent, so the notice doesn't open on the running scene.
    if (notice)
        notice->setPositionX(sideMargin());
    return show(notice, stage::scenes().getNotificationNode());
}

bool showTournamentsResult(int rank, int prize, int game)
{
    return show(stage::create<ZDTournamentsResultDialog>(rank, prize, game));
}

}
