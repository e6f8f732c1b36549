#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <cstdint>
#include <optional>
#include <vector>

class ZDTournamentNode;
struct TournamentPrizeScheme;
struct TPlayerInfo;

// The running tournament as the panel knows it when this opens: its leaders, and beside them what
// each rank would win, in a list that a finger can move.
class ZDTournamentsAllPrizes: public ZDDialog {
public:
    using ZDDialog::init;
    bool init(const ZDTournamentNode* panel);
    const char* dialogName() const override { return "ZDTournamentsAllPrizes"; }
    bool onTouchBegan(stage::Touch* touch) override;

    // Fills the list; without a scheme for so many players it stays empty.
    void prizeSchemeReceived(const TournamentPrizeScheme& scheme);

private:
    void mkPlayersTable(const std::vector<TPlayerInfo>& leaders);
    void mkPlayerRow(const TPlayerInfo& player, bool isLast);
    void mkPrizesTable();
    void onTouchMoved(stage::Touch* touch);

    std::int64_t pot = 0;
    stage::Node* listContent = nullptr; // a descendant; its y is how far the list is moved
    stage::Rect listArea;
    float maxListOffset = 0;
    std::optional<float> lastTouchY; // of a finger that came down on the list
};
