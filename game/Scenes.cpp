// The way between the lobby and the machines, and what covers the lobby while the game connects.

#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "remote/GameDownloader.h"
#include "remote/StorageNames.h"
#include "shell/SoundManager.h"
#include "shell/dialogs/Dialog.h"
#include "shell/scenes/CommonScene.h"
#include "shell/scenes/CommonTransition.h"
#include "stage/device/Files.h"
#include "stage/drawing/Texture.h"
#include "ui/Nodes.h"

#include <algorithm>

namespace {

void goTo(stage::Scene* scene)
{
    if (stage::Scene* transition = stage::create<GameTransition>(scene))
        stage::scenes().replace(transition);
}

std::vector<std::string> downloadedPicturesOf(const std::string& title)
{
    std::vector<std::string> pictures;
    for (const std::string& name : GameDownloader::pictureNames(title))
        if (const std::string file = udocs(name); stage::files().exists(file))
            pictures.push_back(file);
    return pictures;
}

// They leave the memory with the last node that shows them.
void forgetPicturesOf(const std::string& title)
{
    for (const std::string& picture : downloadedPicturesOf(title))
        stage::textures().drop(picture);
}

// The machine would load them anyway, but open without those that are damaged.
bool loadPicturesOf(const std::string& title)
{
    return std::ranges::all_of(downloadedPicturesOf(title), [](const std::string& picture) {
        return stage::textures().get(picture) != nullptr;
    });
}

}

SceneProtocol* ZumoraGame::cleanUpGameScene()
{
    stage::scenes().popToFirst();
    stage::Scene* left = stage::scenes().getTop();
    if (auto* machine = dynamic_cast<GameScene*>(left)) {
        machine->removedFromGame();
        SoundManager::getInstance().unloadSoundsForSet(gameClass(currentGame));
        forgetPicturesOf(gameName(currentGame));
    }
    dumpGameSessionStats();
    return dynamic_cast<SceneProtocol*>(left);
}

void ZumoraGame::showConnectionDialog(stage::Node* scene)
{
    if (popUpsSuppressed)
        return;
    clearConnectionDialog();
    connectionDialog = screens::makeConnectionDialog();
    if (connectionDialog)
        connectionDialog->open(scene);
}

void ZumoraGame::clearConnectionDialog()
{
    if (const stage::Ref<Dialog> open = std::exchange(connectionDialog, nullptr))
        open->close();
}

void ZumoraDovelGame::showMainScene()
{
    const SceneProtocol* running = SceneProtocol::runningScene();
    if (running && (running->sceneKindMask() & SceneProtocol::lobbyKind))
        return;
    if (running) {
        cleanUpGameScene();
        goTo(screens::makeLobby());
        return;
    }
    // The loading screen: the lobby takes its place at once.
    stage::Scene* lobby = screens::makeLobby();
    stage::scenes().replace(lobby);
    showConnectionDialog(lobby);
}

void ZumoraDovelGame::changeToGame(int id)
{
    const auto change = [this, id] {
        cleanUpGameScene();
        GameDownloader& downloader = GameDownloader::getInstance();
        if (!loadPicturesOf(gameName(id)) && downloader.repairGame(id))
            return showMainScene();
        if (stage::Scene* machine = screens::makeMachine(id))
            return goTo(machine);
        downloader.repairGame(id);
        showMainScene();
    };
    constexpr float longestWait = 3;
    runWhenConditionHolds(GameDownloader::getInstance().gameIsUpToDateCondition(id), change,
                          nullptr, true, longestWait);
}
