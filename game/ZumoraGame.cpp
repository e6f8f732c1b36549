/*
 * Starts the game and ties it to the events it lives by. `run` shows the loading scene, turns
 * input off and queues the tasks, which run one by one until the last turns input on again. On the
 * way they compare versions, set the bets, register the service listeners and subscribe to app,
 * network and record events. Subscriptions made through `listen` are kept in `listeners`, and the
 * destructor removes them.
 */
#include "game/ZumoraGame.h"

#include "edition/AppInfo.h"
#include "game/contests/TournamentDesk.h"
#include "platform/android/AWSDownloader.h"
#include "platform/android/ActivityIndicator.h"
#include "platform/android/AlertView.h"
#include "platform/android/PluginFacebook.h"
#include "platform/android/PushNotifications.h"
#include "platform/android/Store.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "shell/PopUpManager.h"
#include "shell/SoundManager.h"
#include "shell/dialogs/Dialog.h"
#include "shell/scenes/LoadingSprite.h"
#include "slot/engine/Game.h"
#include "stage/Events.h"
#include "stage/GameThread.h"
#include "stage/Scenes.h"
#include "stage/Timers.h"
#include "stage/Touch.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"

namespace {

constexpr const char* versionKey = "version";
constexpr int beforeAllButtons = -100;

}

ZumoraGame::ZumoraGame(): tournaments(std::make_unique<TournamentDesk>(*this))
{
    listen("STATE_SESSION_ALREADY_OPENED",
           [this](void* error) { sessionAlreadyOpened(static_cast<const ParseError*>(error)); });
    // Once in a run: nearly every spin saves.
    listen("USER_DEFAULTS_NOT_SAVED", [wasTold = std::make_shared<bool>()](void*) {
        // The exchange answers the old value: false at the first event, which shows the notice,
        // and true from then on. The flag is shared so that copies of the callback see the same
        // one.
        if (!std::exchange(*wasTold, true))
            showNotice("NOT_SAVED_TITLE", "NOT_SAVED_MESSAGE", "NOT_SAVED_BUTTON");
    });
    setDeviceListener(this);
}

ZumoraGame::~ZumoraGame()
{
    // Another object may have taken over as listener since; only this game's own registration is
    // withdrawn.
    if (deviceListener() == this)
        setDeviceListener(nullptr);
    if (PluginFacebook::getListener() == this)
        PluginFacebook::removeListener();
    iaps_removeListener();
    stage::timers().cancelAll(this);
    // The callbacks capture `this`, so none may stay registered once the game is gone.
    for (const auto& listener : listeners)
        stage::events().remove(listener.get());
}

void ZumoraGame::listen(const char* event, std::function<void(void* data)> heard, int priority)
{
    listeners.emplace_back(stage::events().listen(event, std::move(heard), priority));
}

void ZumoraGame::run()
{
    auto* scene = stage::create<stage::Scene>();
    // Without a picture the scene runs empty.
    if (stage::Sprite* picture = createLoadingSprite()) {
        picture->setPosition(layoutSize().width / 2 + sideMargin(), layoutSize().height / 2);
        scene->addChild(picture);
    }
    stage::scenes().run(scene);
    if (!stage::scenes().getNotificationNode())
        stage::scenes().setNotificationNode(stage::create<stage::Node>());
    // Input stays off until the "Finishing" task, so no touch reaches a game that is only half set
    // up.
    stage::events().setEnabled(false);

    std::vector<RunTask> tasks;
    // The edition decides what goes in here; logging in and finishing are appended afterwards and
    // so stay last.
    addRunTasks(tasks);
    tasks.push_back({"Logging in", [this] { logIn(); }});
    tasks.push_back({"Finishing", [] { stage::events().setEnabled(true); }});
    runTasks(std::move(tasks));
}

void ZumoraGame::runTasks(std::vector<RunTask> tasks)
{
    if (tasks.empty())
        return;
    // The first task is moved out before the erase, which would destroy it in the list.
    const RunTask first = std::move(tasks.front());
    tasks.erase(tasks.begin());
    // A task that fails must not keep the others from running.
    stage::post([this, tasks = std::move(tasks)] { runTasks(tasks); });
    // The rest is already posted by now. With nine tasks, this call runs one and leaves eight to
    // the next, until an empty list ends the chain.
    first.action();
}

void ZumoraGame::addRunTasks(std::vector<RunTask>& tasks)
{
    tasks.push_back({"Initializing base game", [this] { initializeBaseGame(); }});
    tasks.push_back({"Initializing APIs", [this] { initializeServices(); }});
    tasks.push_back({"Loading sounds", [] { SoundManager::getInstance().loadSounds(); }});
    tasks.push_back({"Collecting files to download",
                     [] { GameDownloader::getInstance().initializationComplete(); }});
    tasks.push_back({"Adding listeners", [this] { addListeners(); }});
}

void ZumoraGame::initializeBaseGame()
{
    // No stored version means a first launch, and the present one is stored at once. With "1.0"
    // stored and "1.1" running, appUpdated is set and "1.0" stays stored, so the next start sees
    // the update again until keepVersion is called.
    const std::string& version = AppInfo::getInstance().appVersion;
    const Value lastVersion = userDefaults_GetValueForKey(versionKey);
    firstLaunch = lastVersion.isNone();
    appUpdated = !firstLaunch && lastVersion.asString() != version;
    if (firstLaunch)
        keepVersion();

    clockVerified = false;
    sessionStartTime = currentTime();
    facebookSessionStarted = false;
    sessionActive = true;
    deepLinkPending = false;

    Game::sharedGame().randomize();
    std::vector<int> bets = Defaults::getInstance().betSequence();
    // A sequence of 0, 10, 20 becomes 10, 20. Positions count from the shortened list, as the
    // zeros go before the game gets it.
    std::erase(bets, 0); // nobody could play
    Game::sharedGame().setBetSequence(bets);
}

void ZumoraGame::keepVersion()
{
    appUpdated = false;
    userDefaults_SetValueForKey(versionKey, AppInfo::getInstance().appVersion);
}

void ZumoraGame::initializeServices()
{
    // The listener is in place before the products are requested, so an answer finds somebody to
    // hear it.
    iaps_setListener(this);
    requestProductsInfo();
    PluginFacebook::setListener(this);
    parse_Init();
    aws_Init();
    OneSignal_init();
}

void ZumoraGame::addListeners()
{
    listen("ApplicationWillEnterForeground", [this](void*) { appWillEnterForeground(); });
    // Before all others: it takes back the reminders that they may then set.
    listen(
        "ApplicationDidEnterBackground", [this](void*) { appDidEnterBackground(); }, -1);
    // The data must be a ValueMap that is valid during the call; it is taken by reference and not
    // checked for null.
    listen("GD_FILE_DOWNLOADED_NOTIFICATION",
           [this](void* file) { fileDownloaded(*static_cast<const ValueMap*>(file)); });
    listen("DATE_TIME_CHECKED", [this](void*) { dateTimeVerifiedNotification(); });
    listen("kNetworkReachabilityChangedNotification", [this](void*) {
        // A clock that was verified still counts as compared after a network change. One that
        // wasn't is open to a new comparison, and this must be settled before catchUp runs.
        isClockCompared = clockVerified;
        catchUp();
    });
    listen("STATE_SYNCHED", [this](void*) {
        // A synchronized record fulfils this condition for the pop-ups, and purchases still on
        // their way are taken up again.
        PopUpManager::getInstance().setConditionsFulfilled("ParseDataRead", true);
        resumePurchases();
        registerTournamentFinishedCallbacks(); // the player may have changed his account
    });
    listen("STATE_UNABLE_TO_SAVE",
           [this](void* error) { unableToSave(static_cast<const ParseError*>(error)); });
    listen("POPUPS_READY", [this](void*) { clearConnectionDialog(); });

    auto* const fingers = stage::create<stage::TouchListener>();
    fingers->began = [this](stage::Touch* touch) {
        showTouchParticles(touch->getLocationInView());
        // False leaves the touch unclaimed: this listener comes before all buttons, and they must
        // still get it.
        return false;
    };
    stage::events().add(fingers, beforeAllButtons);
    // Added to the events directly and not through `listen`, so it has to be kept here for the
    // destructor to remove.
    listeners.emplace_back(fingers);
}
