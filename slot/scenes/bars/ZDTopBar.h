#pragma once

#include "stage/Node.h"
#include "ui/numbers/RampUpdateStrategy.h"

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace stage {
class EventListener;
class FiniteTimeAction;
}

class ButtonSprite;
class CoinTrail;
class ExperienceBar;
class FBThumbButtonSprite;
class NumericDigitalLabel;
class TextureManager;
class TTFButtonSprite;
class ZDHotTip;
class ZDJackpotsBar;

// The strip across the top of the lobby, the machines and the coin store: the player's coins and
// level, the jackpot, and the ways to the store, the loyalty programme and the settings. It keeps
// itself up to date, but for a machine's own bets and wins.
//
// Its space is the layout's: it is added at (0, 0). Its content height is that of the strip.
// TopBarLayout.cpp builds it.
class ZDTopBar: public stage::Node, public RampUpdateStrategyProtocol {
public:
    ZDTopBar();
    ~ZDTopBar() override;
    using Node::init;
    // The lobby's has the social network's button in place of the one that leads home. The windows
    // of coins and level take their share of the width.
    bool init(bool lobby, float width);

    // -- The coins. Each update brings the experience along.
    void updateCredits(); // counts up to what the player has
    void updateCreditsWithDuration(float seconds);
    void updateCreditsWithValue(std::int64_t value); // at once
    void stopCreditsRamp();
    // For a scene that keeps some back until the player has seen what brings them.
    void showCoinsOf(std::function<std::int64_t()> coins);
    const NumericDigitalLabel* coinsLabel() const { return creditsLabel; }
    stage::Vec2 creditsPos() const { return creditsPosition; }
    // Coins fly into the counter, or to another point; to be run by any node.
    stage::FiniteTimeAction* coinsTrailAction(stage::Vec2 from, float duration);
    stage::FiniteTimeAction* coinsTrailAction(stage::Vec2 from, stage::Vec2 to, float duration);

    // -- The level. A new one is celebrated, unless the update is forced or `refresh` has seen it.
    void updateXP(bool force);
    void refresh();

    // -- The buttons.
    void enableButtons(bool on);
    ButtonSprite* homeButton() const { return firstBtn; }
    ButtonSprite* settingsButton() const { return settingsBtn; }
    virtual void homeClicked();
    virtual void buyCoins();
    void fbClicked();
    void zrClicked();
    void settingsClicked();
    // The three jackpots slide down, or up again.
    void openJackpotsClicked();

    void rampTick(NumericLabelSprite* label) override;
    void onEnter() override;
    void onEntered() override;
    void onLeft() override;

private:
    void mkBackground();
    void mkFirstButton();
    void mkCreditsWindow(float width);
    void mkBuyButtons();
    void mkLevelWindow(float width);
    void mkJackpotWindow();
    void mkJackpotTip(const stage::Rect& window);
    ButtonSprite* addButton(const char* name, const char* frames, float x, float anchorX,
                            void (ZDTopBar::*clicked)(), int sound);
    void showSaleCountdown(const std::string& time);

    void stateUpdated();
    void updateLevelProgress();
    void updateJackpotLabel();
    void updateSaleCountdown();
    void refreshFBState();
    void showHotTipJackpot();

    bool isLobby = false;
    int shownLevel = 0;
    stage::Vec2 creditsPosition;
    std::vector<stage::Ref<stage::EventListener>> listeners;

    stage::Ref<TextureManager> sheet;
    // All of these are children.
    NumericDigitalLabel* creditsLabel = nullptr;
    NumericDigitalLabel* levelLabel = nullptr;
    NumericDigitalLabel* jackpotLabel = nullptr;
    ExperienceBar* experience = nullptr;
    ButtonSprite* firstBtn = nullptr;
    FBThumbButtonSprite* profilePicture = nullptr; // in the lobby
    ButtonSprite* zrBtn = nullptr;
    TTFButtonSprite* buyBtn = nullptr;
    TTFButtonSprite* saleBtn = nullptr;
    ButtonSprite* settingsBtn = nullptr;
    ZDJackpotsBar* jackpotsBar = nullptr;
    ZDHotTip* jackpotTip = nullptr;
    CoinTrail* coinTrail = nullptr;
};

class ZDTopGameBar: public ZDTopBar {
public:
    using ZDTopBar::init;
    bool init(float width) { return init(false, width); }
};

class ZDTopLobbyBar: public ZDTopBar {
public:
    using ZDTopBar::init;
    bool init(float width) { return init(true, width); }
};
