// The way between the lobby and the machines, and what covers the lobby while the game connects.

#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Corrections.h"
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
    // If no transition can be made, the running scene simply stays.
    if (stage::Scene* transition = stage::create<GameTransition>(scene))
        stage::scenes().replace(transition);
}

// They leave the memory with the last node that shows them.
void forgetPicturesOf(const std::string& title)
{
    for (const std::string& name : GameDownloader::pictureNames(title))
        stage::textures().drop(udocs(name));
}

// The machine would open without what is damaged: without symbols, even, and take bets. Its
// pictures stay loaded for it.
bool areFilesSound(const std::string& title)
{
    const std::vector<std::string> pictures = GameDownloader::pictureNames(title);
    return std::ranges::all_of(corrections::filesOf(title), [&](const std::string& path) {
        const std::string name = nameOnDevice(path);
        const std::string file = udocs(name);
        // A file that was never downloaded is fine only if the game itself brings one of the same
        // name.
        if (!stage::files().exists(file))
            return stage::files().exists(name); // it came with the game
        // Pictures are tested by loading them, where null means damaged; other files go through
        // isDamaged.
        return std::ranges::count(pictures, name) > 0 ? stage::textures().get(file) != nullptr
                                                      : !GameDownloader::isDamaged(file);
    });
}

}

SceneProtocol* ZumoraGame::cleanUpGameScene()
{
    // Whatever lies over the machine has to go first, so that the top scene is the machine or the
    // lobby itself.
    stage::scenes().popToFirst();
    stage::Scene* left = stage::scenes().getTop();
    // From the lobby there is nothing to unload and only the statistics are written. currentGame
    // must still be the game being left, as its sounds and pictures are found by it.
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
    // Keeps at most one connection dialog: the former is closed before its reference is
    // overwritten.
    clearConnectionDialog();
    connectionDialog = screens::makeConnectionDialog();
    if (connectionDialog)
        connectionDialog->open(scene);
}

void ZumoraGame::clearConnectionDialog()
{
    // The member is emptied before the close, so a call back into this method finds nothing to
    // close twice. The local reference keeps the dialog alive meanwhile.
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
    // The lobby is put in place before the dialog opens on it.
    stage::scenes().replace(lobby);
    showConnectionDialog(lobby);
}

void ZumoraDovelGame::changeToGame(int id)
{
    const auto change = [this, id] {
        // Must come before the files are checked: on a change to the same game it would otherwise
        // drop the pictures that areFilesSound has just loaded.
        cleanUpGameScene();
        corrections::takeFor(gameName(id));
        GameDownloader& downloader = GameDownloader::getInstance();
        // The repair is asked for only when a file is missing or damaged. If repairGame returns
        // false, the machine is tried all the same.
        if (!areFilesSound(gameName(id)) && downloader.repairGame(id))
            return showMainScene();
        if (stage::Scene* machine = screens::makeMachine(id))
            return goTo(machine);
        // No machine could be made, so its files are repaired and the player goes to the lobby.
        downloader.repairGame(id);
        showMainScene();
    };
    constexpr float longestWait = 3;
    runWhenConditionHolds(GameDownloader::getInstance().gameIsUpToDateCondition(id), change,
                          nullptr, true, longestWait);
}
