#pragma once

#include "game/coins/OwedCoins.h"

#include <cstdint>
#include <functional>
#include <string>

class Dialog;
enum class AppNotAllowedMode : int;

namespace stage {
class Scene;
}

// The screens that the game opens by itself: this is the one place that makes them.
//
// A gift or a wheel pays what is owed when it closes or stops.
namespace screens {

// Whether another screen may take the place of the running one: nothing that the player has won
// there is still to come. What lies over a screen, such as a wheel or a movie, ends by itself.
bool mayBeLeft();

// Full screens. A machine is null when its title can't be played.
stage::Scene* makeLobby();
stage::Scene* makeMachine(int game);
// Calls back once the player has told an age of 18 or more; null when he has done so before.
stage::Scene* makeAgeGate(std::function<void()> adult);
bool isAgeGateRunning();
stage::Scene* makeDailySpin(); // posts "DAILY_SPIN_CLOSED"
// The picture of the promoted app after its movie; calls `ZumoraGame::videoWatched` when left.
stage::Scene* makeVideoStill();

// The wheel that draws the level of a jackpot that was just won, and pays it.
void playJackpotWheel(std::int64_t totalBet, OwedCoins owed);
void showWonJackpot(const std::string& facebookId, const std::string& winner, std::int64_t amount,
                    int game);

// Dialogs that the game closes itself; they open on a scene of the caller's choice.
Dialog* makeConnectionDialog();
Dialog* makeAppNotAllowedDialog(AppNotAllowedMode mode);

// Dialogs over the running scene. False when none was opened. The coin store and a campaign tell a
// frame after the player has closed them: "BUY_DIALOG_MANUALLY_CLOSED" and
// "CAMPAIGN_DIALOG_MANUALLY_CLOSED".
bool showBuyDialog();
bool showZRDialog();
bool showSettings();
// Asks first; `remove` is called when the player agrees.
bool showRemoveGame(int game, std::function<void()> remove);
bool showCampaign(const std::string& banner, const std::string& campaign);
bool showUpdateApp(bool mandatory);
bool showTermsOfService();
bool showGDPRConsent();
bool showStayTuned();
bool showExpiredPromo();
bool showSessionAlreadyOpen(const std::string& message); // above all scenes
bool showWhyConnect();
bool showTournamentsResult(int rank, int prize, int game);
bool showUpdateGift(OwedCoins coins);
bool showReengageGift(OwedCoins coins);
bool showLoyalCustomerGift(OwedCoins coins);

}
