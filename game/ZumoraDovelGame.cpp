#include "game/ZumoraDovelGame.h"

#include "edition/AppInfo.h"
#include "game/JackpotInfo.h"
#include "game/State.h"
#include "remote/Defaults.h"
#include "shell/SceneProtocol.h"
#include "shell/SkinManager.h"
#include "shell/SoundManager.h"

ZumoraDovelGame::ZumoraDovelGame() = default;
ZumoraDovelGame::~ZumoraDovelGame() = default;

void ZumoraDovelGame::createInstances()
{
    AppInfo::getInstance();
    ZDDefaults::getInstance();
    ZDSoundManager::getInstance();
    ZDState::getInstance();
    SkinManager::getInstance();
}

void ZumoraDovelGame::addRunTasks(std::vector<RunTask>& tasks)
{
    tasks.push_back({"Creating singletons", [] { Defaults::getInstance().readDefaults(); }});
    ZumoraGame::addRunTasks(tasks);
}

void ZumoraDovelGame::performLaunchTasks(bool) {}
void ZumoraDovelGame::appDidEnterBackground() {}
void ZumoraDovelGame::registerPopUps(bool) {}
void ZumoraDovelGame::dateTimeVerifiedNotification() {}
void ZumoraDovelGame::registerForRemoteNotifications(float) {}
void ZumoraDovelGame::showReengageGiftDialog(std::int64_t, const ValueMap&) {}
void ZumoraDovelGame::showExpiredPromoDialog() {}
std::string ZumoraDovelGame::currentGameTitle() { return gameTitle(currentGame); }
bool ZumoraDovelGame::canOpenDailySpinOn(SceneProtocol* scene)
{
    return scene && (scene->sceneKindMask() & SceneProtocol::lobbyKind);
}
void ZumoraDovelGame::postLocalMovieWatched() {}
void ZumoraDovelGame::videoWatched(bool) {}
std::int64_t ZumoraDovelGame::levelUpLimitAt(int) { return 0; }
std::string ZumoraDovelGame::notificationSoundFile() { return "zk_credit_ramp_unit.caf"; }
void ZumoraDovelGame::showNewStatusDialog() {}
void ZumoraDovelGame::refreshJackpots() {}
void ZumoraDovelGame::showMainScene() {}
