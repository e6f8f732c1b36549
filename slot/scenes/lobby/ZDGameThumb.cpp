/*
 * Draws one title of the lobby, first as a plain tile and later as a picture with its button,
 * download ring and labels. drawPicture builds everything from the title's state, and
 * followMaintenance clears and rebuilds it when that state changes. While a title loads,
 * downloader events and a timer call updateDownloadProgress, which brings ring, button and arrow
 * in line with the downloader. The ring and the download button exist only together with the main
 * button, so a closed or coming title has none of them.
 */
#include "slot/scenes/lobby/ZDGameThumb.h"

#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "remote/GameDownloader.h"
#include "shell/SoundManager.h"
#include "slot/scenes/lobby/LobbyLook.h"
#include "slot/scenes/lobby/MarqueeLights.h"
#include "stage/Events.h"
#include "stage/actions/Actions.h"
#include "stage/actions/Animation.h"
#include "stage/nodes/DrawNode.h"
#include "stage/nodes/ProgressPicture.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/actions/EffectActions.h"
#include "ui/buttons/Buttons.h"
#include "ui/pictures/Images.h"
#include "ui/pictures/Shaders.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"

using design::halved;

namespace {

const int openSnd = SoundManager::newSoundId("Menu", "zd_open_game.caf");

constexpr float pictureScale = 4.0f / 3;
// An action with this tag on the download button is what downloading() looks for; there is no
// separate flag.
constexpr int downloadTag = 2;
constexpr const char* watchKey = "ZDGameThumb::watchDownload";

struct Banner {
    const char* frame;
    const char* text;
    stage::Color color;
};

Banner bannerOf(GameThumbLabel label)
{
    if (label == GameThumbLabel::New)
        return {"zd_b_newgame_u.png", "DIALOG_MORE_GAMES_NEW", stage::Color::white};
    if (label == GameThumbLabel::Hot)
        return {"zd_b_hotgame_u.png", "DIALOG_MORE_GAMES_HOT", {255, 245, 0}};
    // Whatever is neither New nor Hot ends here. Thumbs without a label don't ask, as addBanner is
    // called for featured ones only.
    return {"zd_b_favourite_u.png", "DIALOG_MORE_GAMES_FAV", stage::Color::white};
}

}

ZDGameThumb::ZDGameThumb() = default;

// A thumb can go while its title is still loading, and the callbacks hold a bare pointer to it.
ZDGameThumb::~ZDGameThumb() { removeDownloadProgressObservers(); }

bool ZDGameThumb::init(int gameId, stage::Vec2 position, const Opener& onClick,
                       TextureManager* sheet, GameThumbLabel label)
{
    if (!Node::init())
        return false;
    this->gameId = gameId;
    this->onClick = onClick;
    this->label = label;
    this->sheet = sheet;
    middle = position;
    addTile();
    // Labelled thumbs draw their picture right away; the others keep the tile until the lobby
    // calls showPicture.
    if (label != GameThumbLabel::None)
        showPicture();
    return true;
}

// Seen when the pages fly by. Its border makes the corners round.
void ZDGameThumb::addTile()
{
    constexpr stage::ColorF color{stage::Color{36, 26, 100}, 255};
    const float half = halved(86);
    auto* const shape = stage::create<stage::DrawNode>();
    shape->drawPolygon({{-half, -half}, {half, -half}, {half, half}, {-half, half}}, color,
                       halved(28), color);
    shape->setPosition(middle);
    tile = shape;
    addChild(tile);
}

void ZDGameThumb::showPicture()
{
    if (showsPicture())
        return;
    // Forgets the tile in the same step as removing it, so no pointer to a removed node is left.
    removeChild(std::exchange(tile, nullptr));
    drawPicture();
}

void ZDGameThumb::drawPicture()
{
    auto& game = ZumoraDovelGame::getInstance();
    const bool isTitle = gameId < ZumoraGame::noGame;
    // Remembered as drawn, so that followMaintenance can compare it with the present state.
    isClosed = game.gameIsUnderMaintenance(gameId);
    const bool isFeatured = label != GameThumbLabel::None;
    const std::string frame
        = fillText("zd_s_%s_u.png", {isTitle ? game.gameName(gameId) : "comingsoon"});
    // For a closed title or an id from noGame up, mainButton stays null. That alone leaves out
    // taps, holding to remove, and the download display.
    if (isTitle && !isClosed)
        mainButton = GetButton(
            sheet.get(), middle, frame, [this](auto*) { clicked(); }, noSound);
    mainImage = mainButton ? mainButton : GetImage(sheet.get(), middle, frame);
    // Without a picture there is nothing to measure or decorate; the steps below all rely on
    // mainImage.
    if (!mainImage)
        return;
    // Anchor and scale come before the glow and the particles, because the latter are laid out by
    // the picture's bounding box.
    mainImage->setAnchorPoint(design::middle);
    mainImage->setScale(pictureScale);

    if (isFeatured) {
        addFeaturedGlow(sheet.get());
        addFeaturedParticles();
    }
    addChild(mainImage);
    if (isClosed)
        addMaintenanceSign(sheet.get());
    if (mainButton) {
        mainButton->setHoldCallback([this](auto*) { removeGame(); });
        addDownloadDisplay();
        // A featured title fetches itself. This must follow addDownloadDisplay, since
        // updateDownloadProgress does nothing without the download button.
        if (isFeatured && progress() < 1)
            downloadGame();
    }
    if (isFeatured)
        addBanner(sheet.get());
}

void ZDGameThumb::followMaintenance()
{
    if (!showsPicture()
        || isClosed == ZumoraDovelGame::getInstance().gameIsUnderMaintenance(gameId))
        return;
    // Has to come before the children go, because it still needs the download button, and it also
    // ends the timer and the listeners.
    if (downloading())
        stopDownloadAnim();
    removeAllChildren();
    // drawPicture sets mainButton only for an open title, and other methods take null to mean that
    // a part is absent. Old pointers would mislead them.
    mainImage = nullptr;
    mainButton = nullptr;
    downloadButton = nullptr;
    progressRing = nullptr;
    drawPicture();
}

// Gives the middle of the picture within this node, not the place of the node in its parent. The
// parts added below are laid out around it.
stage::Vec2 ZDGameThumb::getPosition() const { return middle; }

stage::Rect ZDGameThumb::getBoundingBox() const
{
    // As long as the tile shows, this is an empty box at the middle.
    return mainImage ? mainImage->getBoundingBox() : stage::Rect(middle, stage::Size());
}

// --- its looks

stage::Sprite* ZDGameThumb::addPicture(TextureManager* sheet, const std::string& frame,
                                       stage::Vec2 place)
{
    stage::Sprite* const picture = GetImage(sheet, place, frame);
    picture->setAnchorPoint(design::middle);
    picture->setScale(pictureScale);
    addChild(picture);
    return picture;
}

void ZDGameThumb::addFeaturedGlow(TextureManager* sheet)
{
    stage::Sprite* const glow = addPicture(sheet, "zd_s_featured.png", getPosition());
    glow->setBlend(stage::Blend::Additive);
    glow->setOpacity(196);
    // One pulse takes 0.8 seconds, down to 100 and back to the 196 it starts from, so the loop has
    // no jump.
    glow->runAction(stage::repeatForever(
        stage::sequence({stage::fadeTo(0.4f, 100), stage::fadeTo(0.4f, 196)})));
}

void ZDGameThumb::addFeaturedParticles()
{
    const stage::Rect box = getBoundingBox();
    stage::Particles* const sparkles
        = lobby::glowingParticles(600, "zk_s_ball.png",
                                  {.emissionRate = 400,
                                   .life = {1, 0.5f},
                                   .angle = {0, 360},
                                   .positionVariance = {0.33f * box.size.width, 0},
                                   .startSize = {halved(1), halved(0.5f)},
                                   .endSize = {halved(8), halved(2)},
                                   .startColor = {0.8f, 0.8f, 1, 0.9f},
                                   .startColorVariance = {0.05f, 0.05f, 0, 0},
                                   .endColor = {0.9f, 0.9f, 1, 0.3f},
                                   .endColorVariance = {0, 0, 0, 0.3f},
                                   .gravity = {0, halved(160)},
                                   .speed = {halved(50), halved(10)},
                                   .radialAcceleration = {halved(-60), 0},
                                   .tangentialAcceleration = {halved(10), 0}});
    sparkles->positions = stage::Particles::Positions::Grouped;
    // The sparks start near the lower edge of the picture, spread sideways by a third of its width
    // to each side.
    sparkles->setPosition(getPositionX(), box.minY() + pick(15.0f, 5.0f));
    addChild(sparkles);
}

void ZDGameThumb::addMaintenanceSign(TextureManager* sheet)
{
    using namespace design;
    mainImage->setProgram(createBWShader());
    // Order 1 puts the sign, and the two lines of text below, above the greyed picture.
    addPicture(sheet, "zd_s_maintenance.png", getPosition())->setLocalZ(1);
    Builder sign(this, sheet, {getPosition(), stage::Size()});
    for (const auto& [key, y] : {std::pair{"DIALOG_MORE_GAMES_MAINTENANCE_LINE1", 20.0f},
                                 {"DIALOG_MORE_GAMES_MAINTENANCE_LINE2", -14.0f}})
        sign.add(Text{.key = key,
                      .at = halved(0, y),
                      .size = halved(62),
                      .color = stage::Color::black,
                      .room = {{160, 0}, {80, 0}}})
            ->setLocalZ(1);
}

void ZDGameThumb::addDownloadDisplay()
{
    // A black, see-through copy of the picture that covers the part still to come and shrinks as
    // the download grows.
    progressRing = stage::create<stage::ProgressPicture>(
        stage::create<stage::Sprite>(mainImage->getSpriteFrame()));
    progressRing->setPosition(getPosition());
    progressRing->setScale(pictureScale);
    progressRing->setColor(stage::Color::black);
    progressRing->setOpacity(164);
    progressRing->setReversed(true);
    addChild(progressRing);
    // Sets the ring to the true state first, so that the update at the end has no growth to
    // animate from a wrong start.
    setDownloadProgress(progress());

    // Kept in a member because startDownloadAnim reads the arrow's frames from it later.
    downloadSheet = TextureManager::textureManagerWithAsset("zd_t_download");
    downloadButton = GetButton(
        downloadSheet.get(), getPosition() + halved(60, -60), "zk_b_download_%s.png",
        [this](auto*) { downloadGame(); }, noSound);
    downloadButton->setAnchorPoint(design::middle);
    downloadButton->setScale(pick(0.8f, 0.7f));
    addChild(downloadButton);
    updateDownloadProgress();
}

void ZDGameThumb::addBanner(TextureManager* sheet)
{
    const Banner banner = bannerOf(label);
    const stage::Vec2 place = getPosition() + halved(0, -90);
    const stage::Rect box = addPicture(sheet, banner.frame, place)->getBoundingBox();
    addChild(GetLabel(banner.text, design::condensedFont, pick(54.0f, 30.24f), place,
                      design::middle, banner.color));
    // Moves the ring of lights inside the frame by the same amount left and right: 18 at the left
    // and 36 off the width leave 18 at the right.
    const stage::Rect around{
        box.origin + pick<stage::Vec2>({18, 17}, {8, 7.5f}),
        stage::Size(box.size.width - pick(36.0f, 16.0f), box.size.height - pick(34.0f, 15.5f))};
    addChild(stage::create<MarqueeLights>(
        sheet,
        MarqueeLights::Ring{
            .around = around, .across = 28, .down = 8, .glow = stage::Blend::Additive}));
}

// --- what the player does

void ZDGameThumb::clicked()
{
    // The regular check comes once a second, so a tap asks again and isClosed is up to date for
    // the next line.
    followMaintenance();
    if (isClosed || downloading())
        return;
    // A title that isn't complete is fetched instead of opened; opening takes another tap.
    if (progress() < 1)
        return downloadGame();
    SoundManager::getInstance().play(openSnd);
    onClick(gameId);
}

void ZDGameThumb::cancelTouch()
{
    // Either button may be missing, and one that isn't pressed is left alone.
    for (ButtonSprite* button : {mainButton, downloadButton})
        if (button && button->getState() == ButtonSprite::Pressed)
            button->cancelTouch();
}

void ZDGameThumb::downloadGame()
{
    if (downloading())
        return;
    GameDownloader::getInstance().downloadGame(gameId, true);
    // Shows the arrow at once instead of waiting for the first event.
    updateDownloadProgress();
}

void ZDGameThumb::removeGame()
{
    // The dialog's callback holds a reference, so the thumb still exists when the player answers,
    // even if the lobby has dropped it.
    if (!downloading() && GameDownloader::getInstance().isRemovable(gameId))
        screens::showRemoveGame(gameId, [thumb = stage::Ref(this)] { thumb->doRemoveGame(); });
}

void ZDGameThumb::doRemoveGame()
{
    // Asked again, because things may have changed while the dialog was open.
    if (!GameDownloader::getInstance().isRemovable(gameId))
        return;
    GameDownloader::getInstance().removeGame(gameId);
    updateDownloadProgress();
}

// --- following a download

float ZDGameThumb::progress() const
{
    return GameDownloader::getInstance().downloadProgressForGame(gameId);
}

float ZDGameThumb::shownProgress() const
{
    // Turns the ring's percentage back into a fraction, the reverse of setDownloadProgress: 75
    // covered means 0.25 done. Without a ring the title counts as complete.
    return progressRing ? 1 - progressRing->getPercentage() / 100 : 1;
}

bool ZDGameThumb::downloading() const
{
    return downloadButton && downloadButton->getActionByTag(downloadTag);
}

void ZDGameThumb::updateDownloadProgress()
{
    if (!downloadButton)
        return;
    const float present = progress();
    const bool isComing = present < 1 && GameDownloader::getInstance().isDownloadInProgress(gameId);
    // Progress that stands still, falls back or has ended is set directly. Growth is animated over
    // 0.2 seconds, and news during that time is left to a later update, which starts from what the
    // ring then shows.
    if (!isComing || present <= shownProgress()) {
        setDownloadProgress(present);
    } else if (progressRing->getRunningActionCount() == 0) {
        auto* const growth = stage::create<ProgressAction>(0.2f);
        growth->from = shownProgress();
        growth->to = present;
        progressRing->runAction(growth);
    }
    // Featured titles load by themselves, so their button stays hidden. It still exists, because
    // it carries the action that marks a download.
    downloadButton->setVisible(label == GameThumbLabel::None && present < 1);
    // Acts only when the state changes, so repeated updates neither restart the arrow nor add
    // listeners twice.
    if (isComing && !downloading())
        startDownloadAnim();
    else if (!isComing && downloading())
        stopDownloadAnim();
}

void ZDGameThumb::setDownloadProgress(float fraction)
{
    // A growth still running would overwrite the value set here.
    progressRing->stopAllActions();
    progressRing->setPercentage(100 - 100 * fraction);
    // At 0 the cover is hidden, so a title that hasn't been fetched shows its picture undimmed.
    progressRing->setVisible(fraction > 0);
}

void ZDGameThumb::startDownloadAnim()
{
    stage::Animation* const arrow
        = loadAnim(downloadSheet.get(), "zd_a_download_%02d.png", 1, 8, 15);
    // Appends the frames backwards without the last, so the arrow runs to and fro. With eight, 7
    // down to 1 are added, 15 in all; the count is read once, before the list grows.
    for (std::size_t frame = arrow->getFrames().size(); frame > 1; --frame)
        arrow->addFrame(arrow->getFrames()[frame - 2].get());
    // Taps on the button are shut out until stopDownloadAnim enables it again.
    downloadButton->setEnable(false);
    downloadButton->runAction(stage::repeatForever(stage::playFrames(arrow)))->setTag(downloadTag);
    addDownloadProgressObservers();
    // Nobody tells when the downloader gives a file up.
    schedule(
        watchKey, [this](float) { updateDownloadProgress(); }, 0.25f);
}

void ZDGameThumb::stopDownloadAnim()
{
    // Undoes startDownloadAnim piece by piece. Taking the tagged action off is what makes
    // downloading() false.
    unschedule(watchKey);
    removeDownloadProgressObservers();
    downloadButton->stopActionsByTag(downloadTag);
    downloadButton->setEnable(true);
}

void ZDGameThumb::addDownloadProgressObservers()
{
    // Clears earlier listeners first, so an event never calls the update twice.
    removeDownloadProgressObservers();
    for (const char* event :
         {"GD_FILE_DOWNLOADED_NOTIFICATION", "GD_DOWNLOAD_PROGRESS_NOTIFICATION"})
        listeners.emplace_back(
            stage::events().listen(event, [this](void*) { updateDownloadProgress(); }));
}

void ZDGameThumb::removeDownloadProgressObservers()
{
    // Empties the list before going through it, so a second call, as from the destructor, finds
    // nothing to remove.
    for (const auto& listener : std::exchange(listeners, {}))
        stage::events().remove(listener.get());
}
