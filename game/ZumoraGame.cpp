#include "game/ZumoraGame.h"

#include "game/TournamentPrizeScheme.h"
#include "game/TournamentTicket.h"
#include "platform/android/ActivityIndicator.h"
#include "platform/android/Movie.h"
#include "shell/Dialog.h"
#include "shell/LoadingSprite.h"
#include "shell/SoundManager.h"
#include "slot/engine/Game.h"
#include "stage/Events.h"
#include "stage/GameThread.h"
#include "stage/Scenes.h"
#include "stage/Sprite.h"
#include "ui/Layout.h"

ZumoraGame::ZumoraGame() = default;
ZumoraGame::~ZumoraGame() = default;

void ZumoraGame::addRunTasks(std::vector<RunTask>& tasks)
{
    tasks.push_back({"Loading sounds", [] { SoundManager::getInstance().loadSounds(); }});
}

void ZumoraGame::run()
{
    auto* scene = stage::create<stage::Scene>();
    if (stage::Sprite* picture = createLoadingSprite()) {
        picture->setPosition(layoutSize().width / 2 + sideMargin(), layoutSize().height / 2);
        scene->addChild(picture);
    }
    stage::scenes().run(scene);
    if (!stage::scenes().getNotificationNode())
        stage::scenes().setNotificationNode(stage::create<stage::Node>());
    stage::events().setEnabled(false);

    std::vector<RunTask> tasks;
    addRunTasks(tasks);
    tasks.push_back({"Finishing", [] { stage::events().setEnabled(true); }});
    runTasks(std::move(tasks));
}

void ZumoraGame::runTasks(std::vector<RunTask> tasks)
{
    if (tasks.empty())
        return;
    const RunTask first = std::move(tasks.front());
    tasks.erase(tasks.begin());
    first.action();
    stage::post([this, tasks = std::move(tasks)] { runTasks(tasks); });
}

void ZumoraGame::runWithParseUser() {}
void ZumoraGame::performLaunchTasks(bool) {}
void ZumoraGame::appWillEnterForeground() {}
void ZumoraGame::appDidEnterBackground() {}
void ZumoraGame::registerPopUps(bool) {}
bool ZumoraGame::shouldRegisterCampaignPopUps() { return !newPlayer; }
void ZumoraGame::dateTimeVerifiedNotification() {}
void ZumoraGame::showGDPRConsentRequestDialog() {}
bool ZumoraGame::checkNotificationData() { return false; }
void ZumoraGame::registerForRemoteNotifications(float) {}
std::string ZumoraGame::getPushChannel() { return {}; }
void ZumoraGame::playMovie(const std::string& file, Completion completion, float closeButtonDelay)
{
    ::playMovie(file, std::move(completion), closeButtonDelay);
}
void ZumoraGame::postLocalMovieWatched() {}
void ZumoraGame::videoWatched(bool) {}
void ZumoraGame::setGameState(const Value&, int) {}
void ZumoraGame::addCredits(std::int64_t amount, const std::string&, bool)
{
    Game::sharedGame().addCredits(amount);
}
void ZumoraGame::addHourlyBonusCredits(bool) {}
ValueMap ZumoraGame::mathInfoForGame(int) { return {}; }
void ZumoraGame::refreshJackpots() {}
