#include "game/Screens.h"

#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "shell/VideoStillScene.h"
#include "slot/dialogs/tournaments/ZDTournamentsResultDialog.h"
#include "slot/scenes/ZDAgeSelectorScene.h"
#include "slot/scenes/bars/ZDWonJackpotNotification.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/wheels/ZDDailySpinScene.h"
#include "slot/scenes/wheels/ZDJackpotTransition.h"
#include "slot/scenes/wheels/ZDJackpotWheelScene.h"
#include "stage/GameThread.h"

namespace {

// What a gift's dialog does when it closes.
bool give(OwedCoins coins)
{
    coins.pay();
    return false;
}

bool tellThatItWasClosed(const char* event)
{
    stage::post([event] { CurrentDevice::forceDispatchEvent(event); });
    return false;
}

}

namespace screens {

stage::Scene* makeLobby() { return stage::create<ZDLobbyScene>(); }

stage::Scene* makeMachine(int game) { return stage::create<ZDMainScene>(game); }

stage::Scene* makeAgeGate(std::function<void()> adult)
{
    return AgeSelectorScene::shouldShowAgeScene()
        ? stage::create<ZDAgeSelectorScene>(std::move(adult))
        : nullptr;
}

bool isAgeGateRunning()
{
    return dynamic_cast<AgeSelectorScene*>(stage::scenes().getRunning()) != nullptr;
}

stage::Scene* makeDailySpin() { return stage::create<ZDDailySpinScene>(); }

stage::Scene* makeVideoStill() { return VideoStillScene::create(); }

void playJackpotWheel(std::int64_t totalBet, OwedCoins owed)
{
    auto* wheel = stage::create<ZDJackpotWheelScene>(totalBet, owed);
    stage::scenes().push(stage::create<ZDJackpotTransition>(2.5f, wheel));
}

void showWonJackpot(const std::string& facebookId, const std::string& winner, std::int64_t amount,
                    int game)
{
    stage::create<ZDWonJackpotNotification>(facebookId, winner, amount, game)->fire();
}

Dialog* makeConnectionDialog() { return nullptr; }
Dialog* makeAppNotAllowedDialog(AppNotAllowedMode) { return nullptr; }

bool showBuyDialog() { return tellThatItWasClosed("BUY_DIALOG_MANUALLY_CLOSED"); }
bool showZRDialog() { return false; }
bool showSettings() { return false; }
bool showRemoveGame(int, std::function<void()>) { return false; }
bool showCampaign(const std::string&, const std::string& campaign)
{
    CampaignManager::getInstance().markCampaignAsShown(campaign);
    return tellThatItWasClosed("CAMPAIGN_DIALOG_MANUALLY_CLOSED");
}
bool showUpdateApp(bool) { return false; }
bool showTermsOfService() { return false; }
bool showGDPRConsent() { return false; }
bool showStayTuned() { return false; }
bool showExpiredPromo() { return false; }
bool showSessionAlreadyOpen(const std::string&) { return false; }
bool showWhyConnect() { return false; }
bool showTournamentsResult(int rank, int prize, int game)
{
    Dialog* const dialog = stage::create<ZDTournamentsResultDialog>(rank, prize, game);
    dialog->open();
    return dialog->isOpen();
}
bool showUpdateGift(OwedCoins coins) { return give(coins); }
bool showReengageGift(OwedCoins coins) { return give(coins); }
bool showLoyalCustomerGift(OwedCoins coins) { return give(coins); }

}
