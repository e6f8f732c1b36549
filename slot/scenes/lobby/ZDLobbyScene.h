#pragma once

#include "shell/scenes/CommonScene.h"
#include "slot/scenes/lobby/LobbyOrder.h"

#include <string>
#include <vector>

class ButtonSprite;
class HotTip;
class PanGestureRecognizer;
class TextureManager;
class ZDCampaignThumb;
class ZDGameThumb;
class ZDTopBar;

namespace stage {
class EventListener;
class Label;
class Particles;
}

// The game's home: the pictures of all titles on pages, between the top bar and the hourly bonus.
// Each visit has a new one; only the page in view is kept from one to the next.
class ZDLobbyScene: public CommonScene {
public:
    ZDLobbyScene();
    ~ZDLobbyScene() override;
    bool init() override;
    int sceneKindMask() const override { return lobbyKind; }
    std::vector<TestData> getAvailableTests() override;
    void onEntered() override;
    void onLeave() override;
    void update(float seconds) override;

    // The specks that drift over the background; not added to a parent.
    static stage::Particles* createParticles();
    // Null without its picture.
    static stage::Node* addHall(stage::Node* parent);
    ButtonSprite* getSettingsBtn() const;

    // -- The pages (ThumbGrid.cpp).
    static int viewingPage() { return _viewingPage; }
    int pageCount() const { return grid.pageCount(); }
    // The speed is that of the finger that let go; with 0 the page is there at once.
    void changePage(int page, float speed);
    void moveToNextPage();
    void moveToPrevPage();
    ButtonSprite* pageBtn(int page) const;
    // In the order of their places.
    const std::vector<ZDGameThumb*>& thumbs() const { return gameThumbs; }
    // Of a title that has several, the last; null when it has none.
    ZDGameThumb* thumbOf(int gameId) const;
    int thumbPage(int gameId) const;
    // Its middle in the layout while its page is in view.
    stage::Vec2 thumbPosOnPage(int gameId) const;

    // -- The hourly bonus (HourlyBonus.cpp).
    ButtonSprite* hourlyBonusButton() const { return collectButton; }
    static std::string fmtTime(double seconds);

private:
    void addGlows();
    void startMusic();
    void forgetPicturesOfOtherScenes() const;

    void createGameThumbs(TextureManager* sheet, const stage::Rect& area);
    void addThumb(const LobbySlot& slot, TextureManager* sheet);
    void addPageDot(int page, TextureManager* sheet);
    void followTitles();
    void showThumbsForRange(int first, int last);
    void showPicturesOn(int page);
    void showNextPicture();
    void panning(PanGestureRecognizer* drag);
    void thumbClicked(int gameId);

    void addHourlyBonus();
    void addCountdown(TextureManager* sheet, stage::Vec2 place);
    void addCollectButton(TextureManager* sheet, stage::Vec2 place);
    void addHotTips(stage::Vec2 place);
    void updateTimers();
    void collectHourlyBonus();
    static bool checkDateTime(bool showAlert);
    void showHotTipFreeCoins();

    // What a collected bonus looks like (CoinShower.cpp).
    void generateCoins();
    static stage::Particles* trailParticles();

    static constexpr float tipSeconds = 15;
    static int _viewingPage;

    ZDTopBar* topBar = nullptr;
    stage::Particles* backgroundParticles = nullptr;

    LobbyGrid grid;
    stage::Vec2 gridOrigin;
    stage::Node* thumbsStrip = nullptr;
    ZDCampaignThumb* campaignThumb = nullptr;
    std::vector<ZDGameThumb*> gameThumbs;
    std::vector<ButtonSprite*> pageButtons;
    bool dragging = false;
    bool turningBack = false; // the way in which the player last turned a page
    std::vector<stage::Ref<stage::EventListener>> listeners;

    stage::Ref<TextureManager> coinsSheet; // its batch node lies above the top bar
    ButtonSprite* collectButton = nullptr;
    stage::Node* collectShine = nullptr;
    stage::Node* timerNode = nullptr;
    stage::Label* timerLabel = nullptr;
    HotTip* freeCoinsTip = nullptr;
    HotTip* notifyTip = nullptr;
};
