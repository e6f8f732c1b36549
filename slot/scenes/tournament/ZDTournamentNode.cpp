/*
 * Keeps the tournament panel up to date and slides it in and out. While the panel is on stage, a
 * timer runs updateScores each second; it reads the player's ticket and either fills the console
 * and the rows or blanks the console. The slide is separate from visibility: shown and moving
 * track the slide, while wanted and offered together decide whether the node is visible at all.
 * The children that init builds are used without checks, so init must have succeeded first.
 */
#include "slot/scenes/tournament/ZDTournamentNode.h"

#include "game/ZDConfig.h"
#include "game/ZumoraGame.h"
#include "game/contests/TournamentTicket.h"
#include "platform/android/CurrentDevice.h"
#include "slot/dialogs/tournaments/ZDTournamentsAllPrizes.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/tournament/ZDTournamentPlayer.h"
#include "stage/actions/Actions.h"
#include "ui/Layout.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/text/FillText.h"

namespace {

// Names the timer for both schedule and unschedule, which have to agree on it.
constexpr const char* scoresTimer = "ZDTournamentNode::updateScores";
constexpr int shownRanks = 3;
constexpr Length slide{.tablet = 202, .phone = 92};
constexpr float slideSeconds = 0.5f;
constexpr float fadeSeconds = 0.3f;

// The display has room for 99 minutes.
std::string timeOnDisplay(std::int64_t seconds)
{
    // 5999 seconds read 99:59; from 6000 on, the game's own format takes over.
    return seconds < 100 * 60 ? fillText("%02d:%02d", {seconds / 60, seconds % 60})
                              : ZumoraGame::fmt_time(static_cast<double>(seconds), true);
}

}

ZDTournamentNode::ZDTournamentNode() = default;
// The listener's callback holds a bare pointer to the panel, so it must not outlast it.
ZDTournamentNode::~ZDTournamentNode() { stage::events().remove(overListener.get()); }

void ZDTournamentNode::onEnter()
{
    Node::onEnter();
    // Fills the panel at once instead of leaving it stale until the timer's first second is over.
    updateScores();
    schedule(
        scoresTimer, [this](float) { updateScores(); }, 1);
    overListener
        = stage::events().listen("TOURNAMENT_OVER", [this](void*) { showInactiveTournament(); });
    // Without the test of shown, a panel that comes back on stage open would slide shut.
    if (!shown && ZDConfig::getInstance().tournamentPanelVisible)
        toggleVisibility();
}

void ZDTournamentNode::onLeft()
{
    Node::onLeft();
    unschedule(scoresTimer);
    stage::events().remove(overListener.get());
}

void ZDTournamentNode::setVisible(bool visible)
{
    // Remembers the wish even while nothing is offered, so updateScores can apply it once
    // tournaments appear.
    wanted = visible;
    Node::setVisible(wanted && offered);
}

void ZDTournamentNode::toggleVisibility()
{
    using namespace stage;
    // The slide is relative: a second one begun midway would start from the wrong place and leave
    // the panel off its two resting positions.
    if (moving)
        return;
    moving = true;
    // Fixed now for the whole slide. shown itself changes on arrival, so until then isShown still
    // gives the old state.
    const bool comes = !shown;
    const auto arrive = [this, comes] {
        shown = comes;
        moving = false;
    };
    // The position counts in the parent's units, so the way shrinks with the panel: 202 at a scale
    // of 0.5 is 101.
    const float way = slide * getScaleX();
    runAction(sequence({moveBy(slideSeconds, {comes ? way : -way, 0}), call(arrive)}));
    arrow->setFlippedX(!comes);
    // Content has to be shown before it can be seen fading in, and is hidden only after it has
    // faded out.
    content->runAction(comes ? sequence({show(), fadeIn(fadeSeconds)})
                             : sequence({fadeOut(fadeSeconds), hide()}));

    ZDConfig& options = ZDConfig::getInstance();
    // When onEnter opens the panel because of the stored option, there is nothing new to write.
    if (options.tournamentPanelVisible == comes)
        return;
    options.tournamentPanelVisible = comes;
    options.writeConfig();
}

float ZDTournamentNode::openEdge() const
{
    constexpr Length halfBody{.tablet = 108, .phone = 45};
    // Gives the same edge open or closed. On a tablet at full scale, a panel closed at 0 gives 0 +
    // 202 + 108 = 310, and open at 202 it gives 202 + 108 = 310.
    return getPositionX() + (slide * (shown ? 0 : 1) + halfBody) * getScaleX();
}

void ZDTournamentNode::updateScores()
{
    badge->setVisible(!CurrentDevice::isRegisterForRemoteNotifications());
    ZumoraGame& game = ZumoraGame::getInstance();
    // Has to come before offered, which counts an invitation as an offer.
    invitation->setVisible(game.newPlayer && game.showTournaments());
    offered = invitation->isVisible() || game.tournamentsEnabled();
    setVisible(wanted);
    ranking->setVisible(!invitation->isVisible());
    const TournamentTicket* const ticket = game.tournamentTicket();
    const ParseHandle tournament = ticket ? ticket->getActiveTournament() : nullptr;
    if (!tournament || !parse_IsDataAvailable(tournament)) {
        showInactiveTournament();
        return;
    }
    const auto left
        = static_cast<std::int64_t>(game.timeLeftAndProgressForActiveTournament(tournament).first);
    timerLabel->setValue(timeOnDisplay(left));
    // Set before the update below, as the label reads this field.
    pot = parse_GetValue(tournament, "pot").asInt64();
    potLabel->update();
    players = parse_GetValue(tournament, "playerCount").asInt();
    showRanking(*ticket,
                parse_GetValue(parse_GetObject(tournament, "info"), "coinsPerPoint").asInt());
    prizesButton->setEnable(true);
}

void ZDTournamentNode::showRanking(const TournamentTicket& ticket, int coinsPerPoint)
{
    const ValueList& listed = ticket.playersData();
    const int first = firstShownRank(ticket.rank(), static_cast<int>(listed.size()));
    auto nextOther = otherRows.begin();
    leaders.clear();
    for (int place = 0; place < shownRanks; ++place) {
        // The two other rows suffice only because the player's rank is among the three shown;
        // otherwise nextOther would run past its end. With first 4 and rank 5, the places take
        // another row, the player's and another.
        ZDTournamentPlayer* const row = first + place == ticket.rank() ? ownRow : *nextOther++;
        row->setPositionY(rowY(place));
        if (const auto player = playerAtRank(listed, first + place, coinsPerPoint))
            row->update(*player);
        else
            row->cleanData();
        // The leaders count from rank 1 whichever ranks the rows show; a missing player is left
        // out, so the list may be shorter.
        if (const auto leader = playerAtRank(listed, 1 + place, coinsPerPoint))
            leaders.push_back(*leader);
    }
}

// Blanks the console alone; the rows, pot, players and leaders keep their last values.
void ZDTournamentNode::showInactiveTournament()
{
    prizesButton->setEnable(false);
    potLabel->setString("");
    timerLabel->setValue("00:00");
}

void ZDTournamentNode::showAllPrizes()
{
    if (ZumoraGame::getInstance().tournamentTicket())
        stage::create<ZDTournamentsAllPrizes>(this)->open();
}

void ZDTournamentNode::showHotTipWinBig()
{
    if (isVisible() && shown && !invitation->isVisible())
        winBigTip->showOnceToNewcomer();
}

void ZDTournamentNode::hideHotTipWinBig() { winBigTip->hide(); }
