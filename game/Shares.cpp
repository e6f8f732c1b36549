/*
 * Sharing does nothing here: the share calls return false or just return, and the callbacks for
 * success, failure and cancelling leave no trace. Callers therefore can't count on a callback
 * after a share. Only the user's name and the default picture are real values.
 */
#include "game/State.h"
#include "game/ZumoraDovelGame.h"

void ZumoraGame::fbFeedShare(const std::string&, const std::string&, const std::string&, bool, bool)
{
}
void ZumoraGame::clearFBShareInfo() {}
void ZumoraGame::onSharedSuccess(const std::string&) {}
void ZumoraGame::onSharedFailed(const std::string&) {}
void ZumoraGame::onSharedCancel() {}

std::string ZumoraDovelGame::fbUserName() { return State::getInstance().firstName; }
// Zero means that there is no time left to wait.
double ZumoraDovelGame::fbShareRemainingSeconds() { return 0; }
std::string ZumoraDovelGame::defaultFeedImage() { return "gen/zd_s_zd.jpg"; }
bool ZumoraDovelGame::fbShare() { return false; }
bool ZumoraDovelGame::fbLevelUpShare() { return false; }
bool ZumoraDovelGame::fbDailySpinShare(std::int64_t) { return false; }
bool ZumoraDovelGame::fbZRStatusShare(const std::string&) { return false; }
bool ZumoraDovelGame::fbTournamentShareWithCoins(const std::string&, int, int, bool)
{
    return false;
}
bool ZumoraDovelGame::fbBigWinShare(const std::string&, int) { return false; }
bool ZumoraDovelGame::fbJackpotShare(const std::string&, int) { return false; }
