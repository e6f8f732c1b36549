#include "game/ZumoraGame.h"

#include "shell/LoadingSprite.h"
#include "shell/SoundManager.h"
#include "stage/Events.h"
#include "stage/GameThread.h"
#include "stage/Scenes.h"
#include "stage/Sprite.h"
#include "ui/Layout.h"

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

void ZumoraGame::finishIAPTransactionWait()
{
    waitingForStoreTransaction = false;
    stage::events().setEnabled(true);
}
