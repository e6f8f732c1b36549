// From the minimum bet on, a window full of gorillas wins the pot that every bet feeds.

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/features/Feature.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/celebrations/LogoCelebration.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/Patterns.h"
#include "ui/numbers/NumericLabelSprite.h"

namespace {

// Pays a pot on top of the line wins when the whole visible window shows one symbol and the gate
// is open. didPlay takes the pot into owed coins as soon as the play is known, and
// showBigWinDialog then shows line wins and pot as one amount and pays what is owed when the
// celebration ends. potWin links the two steps: while it is empty, big wins take their usual
// course.
constexpr std::uint8_t GorillaSymbol = 7;

PAY_TABLE(ZDZevurovUriduPayTableDialog,
          {.rows = {{.symbols = {GorillaSymbol}, .text = "PAYTABLE_ZEVUROVURIDU_JACKPOT",
                     .symbolScale = {0.25, 0.3}, .layout = Arranged::onMarker,
                     .lineMarker = '|'}}})

class ZDGGCelebrationNode: public LogoCelebration {
public:
    const char* dialogName() const override { return "ZDGGCelebrationNode"; }

    LogoCelebrationDesign design(int) const override
    {
        std::vector<LogoCelebrationDesign::Coins> coins;
        // Makes eight coins, four on each side, by mirroring x. The second point of each pair is
        // half the first, for the smaller layout: {320, -26} on the left becomes {-320, -26} and
        // {-160, -13}.
        for (const float side : {-1.0f, 1.0f})
            for (const auto [x, y] : {stage::Vec2{320, -26}, {220, 0}, {280, -54}, {360, -80}})
                coins.push_back({"winnercoin", {{side * x, y}, {side * x / 2, y / 2}}});
        return {.sound = "gg_wild_bigwin.caf", .logo = "winnergorilla", .logoLevel = 0.91f,
                .coins = coins, .coinsLevel = 0.3f,
                .plate = "winnerlabel", .plateLevel = 0.33f, .font = "winnernumbers",
                .title = "winnertitle", .spark = "winnerspark"};
    }
};

class ZDZevurovUriduReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"7blue", "7green", "7yellow", "bar3", "bar2", "bar1", "wild"},
                  .upperSymbolsInFront = true,
                  .tunes = {5, 6},
                  .payTable = payTableOf<ZDZevurovUriduPayTableDialog>})

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        gate.greys({box[0].plate, box[0].title, box[0].label});
        gate.buildUsualTips(*box[0].title, *box[0].plate, "titlehottip", "wild");
    }

    // The old win is cleared first, or a later big win would be celebrated as a pot again. The pot
    // is taken only together with a big win, because the owed coins are paid at the end of that
    // dialog.
    void didPlay() override
    {
        potWin.reset();
        if (hasWonJackpot() && wonBigWin())
            potWin = pots.takeStored(0, owed);
    }

    void showBigWinDialog(long long credits, float seconds) override
    {
        if (!potWin)
            return DeclaredReelsNode::showBigWinDialog(credits, seconds);
        // Shows visualWonCredits instead of the credits passed in, so the pot is part of the
        // amount. The box is emptied on screen only after the coins are paid.
        openLogoCelebration<ZDGGCelebrationNode>(
            *this, {.coins = visualWonCredits(), .delay = prizeSequenceDuration()}, [this] {
                owed.pay();
                pots.showEmptied();
            });
    }

    // Adds the pot to what the lines won, capped so that a huge pot cannot overflow. Without a pot
    // it is the plain win.
    long long visualWonCredits() const override
    {
        return cappedSum<std::int64_t>(DeclaredReelsNode::visualWonCredits(), potWin.value_or(0));
    }

private:
    // What gorillas on all lines pay, at the minimum bet or more.
    std::int64_t potBase() const
    {
        // A bet below the minimum is raised to it, so the box shows what could be won once the
        // gate is open. With a total bet of 30, a minimum of 90 and betForLines of 30, the factor
        // is 3. The inner max guards against a division by zero.
        const Slot& slot = *getSlot();
        const int bet = std::max(slot.totalBet(), gate.minimumBet());
        return cappedProduct(fullLinePay(slot, 0, bet / std::max(slot.betForLines(), 1)),
                             std::int64_t{getLineCount()});
    }

    bool hasWonJackpot() const
    {
        const Window& window = getSlot()->window();
        // Leaves out the first and last row of the engine's window: of 5 rows, 1 to 3 are checked.
        // One other symbol, even a blank, is enough to lose.
        for (int reel = 0; reel < window.width(); ++reel)
            for (int row = 1; row < window.height() - 1; ++row)
                if (window.symbolAt(reel, row) != GorillaSymbol)
                    return false;
        return gate.isOpen();
    }

    BetGate gate{*this, {.onSound = "zd_featureon.caf", .offSound = "zd_featureoff.caf",
                         .banners = BetGateDesign::Banners{.y = {168, 84}}}};
    // The base is a function because it depends on the bet, which can change between plays. The
    // pots have to be declared before the box that refers to them.
    Pots pots{*this, {.showsFeedWithPrizes = true, .base = [this](int) { return potBase(); }}};
    PotBox box{pots, {.y = {50, 27}, .plate = "jackpotlabel",
                      .title = "jackpottitle", .titleAt = {{0, 56}, {0, 26}},
                      .titleAnchor = {0.5f, 0.3f},
                      .font = "jackpotlabelfont", .labelOn = {0.5f, 0.5f},
                      .labelAnchor = {0.5f, 0.5f}, .labelWidth = 0.8f, .longestRoll = 1,
                      .stacks = eightStacks(), .glints = {.everyPlays = 10}}};
    std::optional<std::int64_t> potWin; // of the play that runs, or the last one; without the base
    OwedCoins owed;
};
IN_CATALOGUE(ZDZevurovUriduReelsNode)

}
