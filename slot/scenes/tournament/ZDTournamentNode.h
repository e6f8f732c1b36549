#pragma once

#include "slot/scenes/tournament/Standings.h"
#include "stage/Node.h"

#include <array>
#include <vector>

namespace stage {
class EventListener;
}

class ButtonSprite;
class NumericDigitalLabel;
class StringDigitalLabel;
class TextureManager;
class TournamentTicket;
class ZDHotTip;
class ZDTournamentPlayer;

// The panel at the left edge of a machine that follows the running tournament: its pot, the time
// that is left, and the ranks around the player's. It is placed slid out, and slides in by itself
// unless the player has put it away. A new player, who takes part from the game's next start on,
// is told so. Where there are no tournaments it doesn't show. TournamentLayout.cpp builds it.
class ZDTournamentNode: public stage::Node {
public:
    ZDTournamentNode();
    ~ZDTournamentNode() override;
    bool init() override;
    void setVisible(bool visible) override;

    // Slides in or out and keeps that in the options; does nothing while it slides.
    void toggleVisibility();
    bool isShown() const { return shown; }
    static float getWidth();
    // How far it reaches into the screen when it is open, without its arrow.
    float openEdge() const;

    // Runs every second.
    void updateScores();
    void showAllPrizes();
    // Tells a newcomer, once, that wins are points.
    void showHotTipWinBig();
    void hideHotTipWinBig();

    // As of the last update.
    std::int64_t getPrize() const { return pot; }
    int playerCount() const { return players; }
    const std::vector<TPlayerInfo>& topPlayers() const { return leaders; } // three at most

    void onEnter() override;
    void onLeft() override;

private:
    void mkFrame(TextureManager* sheet);
    void mkConsole(TextureManager* sheet);
    void mkRows();
    void mkBadge(TextureManager* sheet);
    void mkTips();
    static float rowY(int placeFromTop);

    void showRanking(const TournamentTicket& ticket, int coinsPerPoint);
    void showInactiveTournament();

    std::int64_t pot = 0;
    int players = 0;
    std::vector<TPlayerInfo> leaders;
    bool shown = false;
    bool moving = false;
    bool wanted = true; // by the machine
    bool offered = true; // there are tournaments
    stage::Ref<stage::EventListener> overListener;

    // All of these are descendants.
    stage::Node* content = nullptr; // what fades with the slide
    stage::Node* console = nullptr;
    StringDigitalLabel* timerLabel = nullptr;
    NumericDigitalLabel* potLabel = nullptr;
    ButtonSprite* prizesButton = nullptr;
    stage::Node* ranking = nullptr; // the rows
    stage::Node* invitation = nullptr; // in their place, for who can't take part yet
    ZDTournamentPlayer* ownRow = nullptr;
    std::array<ZDTournamentPlayer*, 2> otherRows{};
    ButtonSprite* arrow = nullptr;
    stage::Node* badge = nullptr;
    ZDHotTip* notificationsTip = nullptr;
    ZDHotTip* winBigTip = nullptr;
};
