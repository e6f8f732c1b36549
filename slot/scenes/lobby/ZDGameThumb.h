#pragma once

#include "slot/scenes/lobby/LobbyOrder.h"
#include "stage/Node.h"

#include <functional>
#include <vector>

class ButtonSprite;
class TextureManager;

namespace stage {
class EventListener;
class ProgressPicture;
class Sprite;
}

// The lobby's picture of one title. A tap fetches the title's files, with the missing part dark,
// and opens it once they are there; holding it offers to remove them. One with a label glows,
// sparkles and fetches its title unasked. A title under maintenance is grey and, like "coming
// soon", only a picture, as long as that lasts.
class ZDGameThumb: public stage::Node {
public:
    using Opener = std::function<void(int gameId)>;

    ZDGameThumb();
    ~ZDGameThumb() override;
    using Node::init;
    // The position is that of the picture's middle.
    bool init(int gameId, stage::Vec2 position, const Opener& onClick, TextureManager* sheet,
              GameThumbLabel label);

    // A thumb is a plain tile until this is called, for a picture takes long to read. One with a
    // label never is.
    void showPicture();
    bool showsPicture() const { return !tile; }
    // Draws the picture anew when the maintenance of its title has begun or ended since.
    void followMaintenance();

    // Those of the picture.
    stage::Vec2 getPosition() const override;
    stage::Rect getBoundingBox() const override;

    int getGameId() const { return gameId; }
    bool downloading() const;
    // The part of the picture that shows as present, 0 to 1.
    float shownProgress() const;

    void clicked();
    // The finger on it turns the pages: its lifting is no tap.
    void cancelTouch();
    void downloadGame();
    // Asks the player first.
    void removeGame();
    void doRemoveGame();
    // Shows what the downloader has of the title, and follows a download until it is over.
    void updateDownloadProgress();

    int page = 0; // of the lobby

private:
    void addTile();
    void drawPicture();
    stage::Sprite* addPicture(TextureManager* sheet, const std::string& frame, stage::Vec2 place);
    void addFeaturedGlow(TextureManager* sheet);
    void addFeaturedParticles();
    void addMaintenanceSign(TextureManager* sheet);
    void addDownloadDisplay();
    void addBanner(TextureManager* sheet);

    float progress() const;
    void setDownloadProgress(float fraction);
    void startDownloadAnim();
    void stopDownloadAnim();
    void addDownloadProgressObservers();
    void removeDownloadProgressObservers();

    int gameId = 0;
    GameThumbLabel label = GameThumbLabel::None;
    Opener onClick;
    stage::Vec2 middle;
    stage::Ref<TextureManager> sheet;
    stage::Node* tile = nullptr; // until the picture is read
    bool isClosed = false;
    stage::Sprite* mainImage = nullptr;
    // These are null where the thumb is only a picture.
    ButtonSprite* mainButton = nullptr;
    ButtonSprite* downloadButton = nullptr;
    stage::ProgressPicture* progressRing = nullptr;
    stage::Ref<TextureManager> downloadSheet;
    std::vector<stage::Ref<stage::EventListener>> listeners; // while a download is followed
};
