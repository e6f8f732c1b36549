// In free games the coins on the middle row go into a bank, which pays by their number at the end.

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/mixins/ZDReelsNodeWithCumulative.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "titles/common/freegames/CountedFreeGames.h"
#include "titles/common/respins/SeriesWin.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

using namespace stage;

// One-based place of the coin in the symbol list. createSymbolSprite counts from zero, hence the
// subtraction where the row makes its picture.
constexpr std::uint8_t coinSymbol = 4;
constexpr float coinInterval = 0.33f; // from one coin's sound to the next
constexpr float pulseTime = 0.9f;
constexpr float lookTime = 1; // at the bank, before the prizes show
constexpr float messageTime = 10;

// So many coins, and what they pay.
class ZDCoinPaymentPayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    // An empty upper bound stands for "this many or more" and equal bounds for a single number;
    // anything else is a range. The 0 filled in for a missing bound merely completes the
    // arguments.
    bool init(ZDPayTableDialog* dialog, int from, std::optional<int> to, std::int64_t credits)
    {
        if (!init())
            return false;
        const char* const key = !to ? "PIGGYBANK_COINS_PAYS_MORE"
            : from == *to           ? "PIGGYBANK_COINS_PAYS_ONE"
                                    : "PIGGYBANK_COINS_PAYS_RANGE";
        Label* const count = makeText(fillText(LocalizedString(key), {from, to.value_or(0)}),
                                      doubledOnTablet({-15, 0}), {0, 0.5f});
        addChild(count);
        // A missing picture isn't an error: the row then has its text and credits alone. The coin
        // is placed from the measured edge of the text, whose width depends on the language and
        // the numbers.
        if (Sprite* const coin = dialog->createSymbolSprite(coinSymbol - 1)) {
            coin->setAnchorPoint({0, 0.5f});
            coin->setPositionX(count->getBoundingBox().maxX() + pick(12.0f, 6.0f));
            coin->setScale(coin->getScale() * 0.7f);
            addChild(coin);
        }
        addCoinsLabel(credits);
        return true;
    }
};

class ZDZaredEzarPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.rows = {{.symbols = {coinSymbol}, .text = "PIGGYBANK_COINS_ACCUMULATE",
                                .symbolsScale = 0.8}}})

private:
    Row* createPayTableRowForFreeSpin(std::uint8_t symbol, std::int64_t games, int count,
                                      bool) override
    {
        return makeRow({.symbols = {symbol}, .copies = count, .text = "PAYTABLE_FREE_GAMES",
                        .number = games});
    }

    void createPayTableRows() override
    {
        // The ordinary rows are made first, so that the bank's steps follow them.
        DeclaredPayTable::createPayTableRows();
        const auto& title = static_cast<const ZDReelsNodeWithCumulative&>(*reelsNode);
        const auto& steps = title.cumulativePrizes;
        for (std::size_t step = 0; step < steps.size(); ++step) {
            const int from = steps[step].threshold;
            // Each step reaches to one below the next threshold, and the last is open. Thresholds
            // 3, 4 and 8 give the rows 3, 4 to 7, and 8 or more. They must rise for this to hold.
            const auto to = step + 1 < steps.size() ? std::optional(steps[step + 1].threshold - 1)
                                                    : std::nullopt;
            addRow(create<ZDCoinPaymentPayTablePrizeRow>(this, from, to,
                                                         title.creditsForAccumulatedSymbols(from)));
        }
    }
};

std::string getMessageForCoins(int total, int previous)
{
    // With 7 coins now and 5 before, the text speaks of 2 more and adds the total of 7. The first
    // coins get a text without a total, as it would be the same number.
    const int more = total - previous;
    if (previous == 0)
        return fillText(
            LocalizedString(more == 1 ? "PIGGYBANK_FIRST_COIN" : "PIGGYBANK_FIRST_COINS"), {more});
    return fillText(LocalizedString(more == 1 ? "PIGGYBANK_MORE_COIN" : "PIGGYBANK_MORE_COINS"),
                    {more})
        + fillText(LocalizedString("PIGGYBANK_TOTAL_COINS"), {total});
}

class ZDZaredEzarReelsNode: public DeclaredReelsNode<ZDReelsNodeWithCumulative> {
public:
    TITLE_DESIGN({.symbols = {"7red", "7blue", "7yellow", "pb_s__0000_coin.png", "7bonus"},
                  .tunes = {1, 1, 3, 3},
                  .payTable = payTableOf<ZDZaredEzarPayTableDialog>})

    void didPlay() override
    {
        // The previous bank payment must not count towards this play's win.
        paidByBank = 0;
        // Free games add their coins to the count and any other play sets it back to 0, so 2 coins
        // and then 3 make 5. On the last game the bank's win is owed from the draw on, though it
        // is paid only when endSeries shows it.
        coinCount = isFreePlay() ? coinCount + cumulativeSymbolsMatchedCount() : 0;
        if (coinCount > 0 && freeSpins() == 0)
            oweWin(bank, creditsForAccumulatedSymbols(coinCount));
    }

    void showPrizes() override
    {
        if (!isFreePlay()) {
            // Free spins left after a play that wasn't free mean that this play has just won them.
            if (freeSpins() > 0)
                playTitleSound(*this, "pb_feature_starts.caf");
            return DeclaredReelsNode::showPrizes();
        }
        showCoinsAnimation();
        if (freeSpins() == 0)
            return endSeries();
        // didPlay has already added the new coins, so the earlier total is found by taking them
        // off again.
        if (const int more = cumulativeSymbolsMatchedCount(); more > 0)
            mainScene()->showActiveMessage(getMessageForCoins(coinCount, coinCount - more),
                                           ZDMessageWindow::Instant, messageTime);
        postCallback([this] { DeclaredReelsNode::showPrizes(); }, lookTime);
    }

    long long visualWonCredits() const override
    {
        // paidByBank is 0 until the bank pays, so the shown win doesn't give away the bank's
        // credits beforehand.
        return cappedSum(std::int64_t{DeclaredReelsNode::visualWonCredits()}, paidByBank);
    }

private:
    void showCoinsAnimation()
    {
        // Rows count from zero, so a window three rows high gives row 1.
        const int row = visualWindowHeight() / 2;
        float delay = 0;
        for (int reel = 0; reel < visualWindowWidth(); ++reel) {
            if (!cumulativeSymbols[getSlot()->window().symbolAt(reel, row)])
                continue;
            // The delay grows with each coin found and not with each reel: coins on reels 0, 2 and
            // 3 sound after 0, 0.33 and 0.66 seconds. The pulses below all start together.
            runAction(sequence({wait(delay), titleSoundAction(*this, "pb_accumulated_coin.caf")}));
            // The cell's match action, in the time that is left until its line may need it.
            FiniteTimeAction* const pulse = getMatchAction(reel, row);
            // Dividing by pulseTime makes any action last 0.9 seconds; one of 1.8 seconds runs at
            // double speed. That ends it within lookTime, before the prizes show.
            symbolSpriteAt(reel, row)->runAction(atSpeed(pulse, pulse->getDuration() / pulseTime));
            delay += coinInterval;
        }
    }

    void endSeries()
    {
        playTitleSound(*this, "pb_feature_ends.caf");
        // Without coins nothing is owed, so the prizes follow at once.
        if (coinCount == 0)
            return DeclaredReelsNode::showPrizes();
        mainScene()->showActiveMessage(
            fillText(LocalizedString("PIGGYBANK_CREDITS_COINS"), {coinCount, bank.coins()}),
            ZDMessageWindow::Slide, lookTime);
        postCallback(
            [this] {
                // Paying comes first, because visualWonCredits adds what was paid and the credits
                // update and the prizes should already include it.
                paidByBank = bank.pay();
                mainScene()->updateCreditsWithDuration(0.1f);
                DeclaredReelsNode::showPrizes();
            },
            lookTime);
    }

    using Games = CountedFreeGames::Design;
    CountedFreeGames games{*this, {.last = Games::asItBegan, .cleared = Games::atNextBet}};
    SeriesWin series{*this};
    // Still needed after the last free game, when endSeries names it in the message; the next play
    // that isn't free clears it.
    int coinCount = 0; // of this series
    OwedCoins bank; // from the last game's draw until the player has seen it
    std::int64_t paidByBank = 0;
};
IN_CATALOGUE(ZDZaredEzarReelsNode)

}
