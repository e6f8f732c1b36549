// Shares: a link on the player's page of the social network. The backend makes the link, the
// network's own dialog publishes it; one share at a time.

#include "base/KeptTime.h"
#include "base/Random.h"
#include "edition/AppInfo.h"
#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "platform/android/AlertView.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/PluginFacebook.h"
#include "remote/Defaults.h"
#include "stage/Timers.h"
#include "stage/device/Language.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace {

// Sent however a share ends once fbFeedShare has begun it: no link from the backend, published,
// failed or cancelled.
void tellShareDone() { CurrentDevice::forceDispatchEvent("FB_SHARE_DONE"); }

// Gives the bare bool in the calls of publish a name.
constexpr bool paid = true;

// False when the player isn't logged in; he is asked to.
bool publish(const std::string& text, const std::string& picture, const char* kind,
             bool isPaid = false, bool thanks = false)
{
    ZumoraGame& game = ZumoraGame::getInstance();
    // Without a login nothing is started here: the pending fields stay as they are and no share
    // follows that could send FB_SHARE_DONE. The caller has only the returned false to go by.
    if (!game.checkFBSession(true))
        return false;
    game.fbFeedShare(picture, text, kind, isPaid, thanks);
    return true;
}

// "1st" is English; the other languages' texts are written around the bare number.
std::string placeInText(int rank)
{
    switch (stage::getDeviceLanguage()) {
    case stage::Language::English:
    case stage::Language::Dutch: // these two have no texts of their own
    case stage::Language::Other: return ZumoraGame::fmt_ord(rank);
    default: return std::to_string(rank);
    }
}

std::string filled(const char* key, std::initializer_list<TextValue> values)
{
    return fillText(LocalizedString(key), values);
}

}

// What the share is for is noted in the pending fields, because the answer of the dialog comes
// later through the onShared methods, which read the reward and the feedback from there. There is
// one set of fields, so a second share begun before the first has ended would overwrite them.
void ZumoraGame::fbFeedShare(const std::string& picture, const std::string& text,
                             const std::string& kind, bool rewarded, bool feedback)
{
    pendingShareKind = kind;
    pendingShareRewarded = rewarded;
    pendingShareFeedback = feedback;
    FBShareInfo share{.shareAppName = AppInfo::getInstance().displayName,
                      .shareText = text,
                      .sharePicture = Defaults::getInstance().shareImagePath() + picture};
    // The answer comes after this method has returned, so the function holds its own copy of
    // `share`. It is mutable because the link is written into that copy.
    const auto linked = [share](ParseHandle answer, const ParseError* error) mutable {
        if (error) {
            parse_log(error, "ZumoraGame::fbFeedShare");
            // The dialog isn't opened in this case, so none of its answers will come to send the
            // event.
            tellShareDone();
            return;
        }
        map_get(parse_AsValue(answer).asMap(), "link", share.shareLink);
        PluginFacebook::shareDialog(share);
    };
    parse_CallFunc(
        "generateFreeCoinsLink",
        {{"app", share.shareAppName}, {"pic", share.sharePicture}, {"text", share.shareText}},
        linked);
}

// Once the fields are empty, a further success without a new share pays nothing and shows no
// notice.
void ZumoraGame::clearFBShareInfo()
{
    pendingShareKind.clear();
    pendingShareRewarded = false;
    pendingShareFeedback = false;
}

void ZumoraGame::onSharedSuccess(const std::string&)
{
    if (pendingShareRewarded) {
        Defaults& tuning = Defaults::getInstance();
        // fbShareRemainingSeconds counts the wait until the next paid share from this time.
        State::getInstance().fbSharedTime = currentTime();
        addCredits(valueWithSlope(tuning.fbShareCredits(), tuning.fbShareCreditsSlope()),
                   "ShareGift", true);
    }
    // With feedback the notice and the event wait for the next frame, the notice first. The
    // function captures nothing, so it doesn't matter to it that the fields are cleared before it
    // runs.
    if (pendingShareFeedback)
        stage::timers().setOnce(this, "ZumoraGame::onSharedSuccess", stage::Timers::nextFrame, [] {
            showNotice("FB_DIALOG_SHARED_FEEDBACK_TITLE", "FB_DIALOG_SHARED_FEEDBACK_MESSAGE",
                       "FB_DIALOG_SHARED_FEEDBACK_BUTTON");
            tellShareDone();
        });
    else
        tellShareDone();
    // Comes after both flags have been read; clearing them earlier would lose the reward and the
    // notice.
    clearFBShareInfo();
}

// No coins and no new fbSharedTime, so a failed share doesn't start the wait. The fields are
// cleared before the event, so that a share begun in answer to it keeps its own.
void ZumoraGame::onSharedFailed(const std::string&)
{
    clearFBShareInfo();
    tellShareDone();
}

// Ends as a failure does: nothing is paid and the player can try again without a wait.
void ZumoraGame::onSharedCancel()
{
    clearFBShareInfo();
    tellShareDone();
}

// --- what this edition shares

std::string ZumoraDovelGame::fbUserName() { return State::getInstance().firstName; }

double ZumoraDovelGame::fbShareRemainingSeconds()
{
    const double last = keptTime(State::getInstance().fbSharedTime, currentTime());
    // With a last share at 1000 and a disable time of 600, 400 seconds are left at 1200. From 1600
    // on it is 0, never a negative number.
    return std::max(last + Defaults::getInstance().shareDisableTime() - currentTime(), 0.0);
}

std::string ZumoraDovelGame::defaultFeedImage()
{
    const ValueList& pictures = Defaults::getInstance().shareImageFiles();
    // An empty list would make `last` -1, so the fixed picture steps in before the draw.
    if (pictures.empty())
        return "gen/zd_s_zd.jpg";
    const int last = static_cast<int>(pictures.size()) - 1;
    return pictures[static_cast<std::size_t>(randi(0, last, &sharedRandom()))].asString();
}

// The one share in here that is paid; the others leave the reward out.
bool ZumoraDovelGame::fbShare()
{
    return publish(LocalizedString("FB_SHARE_TEXT"), defaultFeedImage(), "Facebook Share", paid);
}

bool ZumoraDovelGame::fbLevelUpShare()
{
    return publish(filled("FB_SHARE_LEVELUP_LEVEL", {fbUserName(), level()}),
                   gameFeedImage(currentGame), "Facebook LevelUp Share");
}

bool ZumoraDovelGame::fbDailySpinShare(std::int64_t amount)
{
    return publish(filled("FB_SHARE_DAILY_SPIN", {fbUserName(), fmt_num(amount)}),
                   gameFeedImage(currentGame), "Facebook DailySpin Share");
}

bool ZumoraDovelGame::fbZRStatusShare(const std::string& status)
{
    return publish(filled("FB_SHARE_ZR_STATUS", {fbUserName(), status}), defaultFeedImage(),
                   "Facebook ZR Status Share");
}

// The prize comes as finished text, the rank as a number that placeInText puts into the player's
// language.
bool ZumoraDovelGame::fbTournamentShareWithCoins(const std::string& prize, int rank, int game,
                                                 bool feedback)
{
    // A game number of noGame or more is brought down to the last one before it, so that a picture
    // of a game is asked for. `!paid` has to be written out because `feedback` stands behind it.
    return publish(filled("FB_SHARE_TOURNAMENT_RANK", {fbUserName(), placeInText(rank), prize}),
                   gameFeedImage(std::min(game, noGame - 1)), "Facebook Tournament Share", !paid,
                   feedback);
}

// Unlike the daily spin, which formats its number here, this and the jackpot share get the amount
// as finished text.
bool ZumoraDovelGame::fbBigWinShare(const std::string& amount, int game)
{
    return publish(filled("FB_SHARE_BIG_WIN", {fbUserName(), amount, gameTitle(game)}),
                   gameFeedImage(game), "Facebook BigWin Share");
}

bool ZumoraDovelGame::fbJackpotShare(const std::string& amount, int game)
{
    return publish(filled("FB_SHARE_JACKPOT_WIN", {fbUserName(), amount, gameTitle(game)}),
                   gameFeedImage(game), "Facebook Jackpot Share");
}
