#pragma once

#include "game/coins/OwedCoins.h"
#include "shell/scenes/CommonScene.h"
#include "slot/scenes/machine/IdleMessages.h"
#include "slot/scenes/machine/ZDMessageWindow.h"

#include <cstdint>

namespace stage {
class EventListener;
}

class ButtonSprite;
class NumericDigitalLabel;
class TextureManager;
class WinLabel;
class ZDReelsNode;
class ZDTopBar;
class ZDTournamentNode;

// The screen in which one machine is played: the casino behind it, the machine's reels, and the
// bars with their buttons and displays. Another machine has a scene of its own.
//
// The reels and the scene know each other: the scene's buttons play the reels (BottomBar.cpp), and
// the reels say what the displays and buttons show.
class ZDMainScene: public GameScene {
public:
    ZDMainScene();
    ~ZDMainScene() override;
    using GameScene::init;
    // False when the machine can't be played.
    bool init(int gameId);

    // -- During a play. Which buttons show and work follows from the reels' state alone: nobody
    // switches them by hand.
    void playBegin();
    void playEnd();
    void updateButtons();
    bool readyToSpin() const;
    bool spinButtonIsUp() const; // no finger rests on it
    bool isSpinButtonEnabled() const { return readyToSpin() && spinButtonIsUp(); }
    bool freeGamesAvailable() const;
    // The bet has brought a new level: its rewards are paid when its banner has shown.
    void showLevelUp(OwedCoins coins);

    // -- The displays. Values that come from the reels or the game roll; given ones show at once.
    void updateWinLabel();
    void updateWinLabelWithDuration(float seconds);
    void updateWinLabelWithValue(std::int64_t value);
    void updateTotalBetLabel();
    void updateCredits();
    void updateCreditsWithValue(std::int64_t value);
    void updateCreditsWithDuration(float seconds);
    void stopLabelsRamp();
    void hideWinText();
    void finishWinCount();
    bool winHasBeenRead() const; // see `WinLabel`
    void refresh();

    // -- The message window (SceneMessages.cpp). Texts are those that the player reads.
    void showActiveMessage(const std::string& text, ZDMessageWindow::TransitionStyle style,
                           float seconds);
    // One after the other, each for so long.
    void showActiveMessages(const std::vector<std::string>& texts,
                            ZDMessageWindow::TransitionStyle style, float seconds);
    // The same for what the player has to do. Until he has done it, the window says it again and
    // again in place of its idle messages.
    void askPlayer(const std::string& text, ZDMessageWindow::TransitionStyle style, float seconds);
    void playerAnswered() { messages->request.clear(); }
    // How the next ones take the window over; see there.
    void setClearMessageStyle(ZDMessageWindow::TransitionStyle style);
    void clearActiveMessage(float delay);
    // What the window says while nothing happens.
    std::string getNextMWMessage();

    // -- What the displays and the reels ask.
    void setBetPerLine(int bet);
    int totalBet() const;
    std::int64_t wonCredits() const;
    int betPerLine() const;
    std::int64_t credits() const;
    std::int64_t jackpotValue() const;
    int level() const;
    void buyCoins();

    ZDReelsNode* reelsNode() const { return reels; }
    ZDTopBar* topBar() const { return top; }
    ZDTournamentNode* tournamentNode() const { return tournament; }
    stage::Node* bottomBar() const { return bar; }
    ZDMessageWindow* messageWindow() const { return messages; }
    ButtonSprite* spinButton() const { return spinBtn; }
    ButtonSprite* stopButton() const { return stopBtn; }
    ButtonSprite* betIncButton() const { return betUpBtn; }
    ButtonSprite* betDecButton() const { return betDownBtn; }
    ButtonSprite* helpButton() const { return helpBtn; }
    // Between the bars, and inside the machine's frame.
    const stage::Rect& getPlayArea() const { return playArea; }
    const stage::Rect& getMachineArea() const { return machineArea; }

    // -- The buttons of the bottom bar (BottomBar.cpp).
    void spinClicked();
    void activateAutoplay();
    void stopClicked();
    void stopAutoplayClicked();
    void endAutoplay();
    void betDown();
    void betUp();
    void maxBetClicked();
    void helpClicked();

    // Whether the player may go back to the lobby now.
    bool mayLeave() const;

    std::vector<TestData> getAvailableTests() override;
    void onEnter() override;

private:
    void mkBackground();
    float mkTopBar();
    float mkBottomBar();
    void mkBetWindow();
    void mkMessageWindow();
    void mkWinWindow();
    void mkPlayButtons();
    void mkTournamentsArea();
    bool changeToGame(int gameId);
    void enableButtons(bool on);
    void updateBetButtons();
    void betStepped();
    void loadMessages();
    std::vector<std::string> activeCampaignsMessages() const;
    void tournamentOver();
    void willEnterForeground();

    stage::Rect playArea;
    stage::Rect machineArea;
    float machineWidth = 0;
    bool barEnabled = false;
    bool showsAutoplayStopped = false; // for a moment after the press

    IdleMessages idleMessages;
    std::vector<stage::Ref<stage::EventListener>> listeners;

    stage::Ref<TextureManager> barSheet;
    // All of these are children.
    ZDTopBar* top = nullptr;
    ZDTournamentNode* tournament = nullptr;
    stage::Node* bar = nullptr;
    ZDReelsNode* reels = nullptr;
    ButtonSprite* helpBtn = nullptr;
    ButtonSprite* maxBetBtn = nullptr;
    ButtonSprite* spinBtn = nullptr;
    ButtonSprite* stopBtn = nullptr;
    ButtonSprite* stopAutoplayBtn = nullptr;
    ButtonSprite* betUpBtn = nullptr;
    ButtonSprite* betDownBtn = nullptr;
    NumericDigitalLabel* totalBetLabel = nullptr;
    WinLabel* winLabel = nullptr;
    stage::Node* winText = nullptr;
    ZDMessageWindow* messages = nullptr;
};
