// A scatter holds its reel for three free spins. Every further scatter or wild holds its reel too
// and gives the three spins back; only the last window pays.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/respins/HeldReels.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace {

constexpr std::uint8_t ScatterSymbol = 7;
// The ids are places in the symbol list of TITLE_DESIGN, counted from 1: the two wilds and the
// scatter.
constexpr std::uint8_t StickySymbols[] = {1, 2, ScatterSymbol};
constexpr int spinsGiven = 3;
// A line number of the title's own, under which gatherMatchedPaylines enters the held cells and by
// which getMatchedPrizeAction knows them again.
constexpr int heldCellsLine = ZDReelsNode::ownLine(0);
constexpr int rowHeight = 66;

bool isSticky(std::uint8_t symbol) { return std::ranges::count(StickySymbols, symbol) > 0; }

TIP(ZD3DLFeature,
    {.name = "3DL.Feature", .width = {400, 190},
     .content = {Column{.items = {Text{.key = "HOTTIP_3DL_FEATURE", .size = {54, 24.3},
                                       .onMarkers = {{.name = "scatter", .scale = 0.33}}},
                                  Image{.name = "otitlefg"}},
                        .y = {100, 44}, .gap = {10, 4}}}})

class ZD3ZavazePayTableDialog: public DeclaredPayTable {
    // The scatter's prizes are left out here because createPayTableRows adds rows for them itself.
    PAY_TABLE_DESIGN({.singles = {{.when = {.withOneOf = {ScatterSymbol}}, .show = Show::nothing}},
                      .multipliers = {.rows = Multipliers::together, .atLeast = 2,
                                      .row = {.text = "PAYTABLE_MANY_MULTIPLIERS_2LINES",
                                              .textScale = 0.9, .layout = Arranged::overText,
                                              .gap = {8, 4}, .height = 120}},
                      .prizeRowHeight = rowHeight})

    void createPayTableRows() override
    {
        DeclaredPayTable::createPayTableRows();
        // The scatter's prizes are read from the first pattern alone, so a slot has to list that
        // one first. Without patterns just the feature row is added.
        const auto patterns = patternsOf(*reelsNode->getSlot());
        if (!patterns.empty())
            addScatterRows(*patterns.front());
        addRow(makeRow({.symbols = {ScatterSymbol}, .text = "PAYTABLE_3DL_FEATURE",
                        .textScale = 0.9, .layout = paytable::Arranged::nextToText, .gap = {6, 3},
                        .height = rowHeight}),
               0);
    }

    void addScatterRows(const PrizePattern& pattern)
    {
        for (const auto& [count, action] : pattern.actions()) {
            Row* const row = ZDPayTableDialog::createPayTableRowForSingle(
                ScatterSymbol, action->value(*reelsNode->getSlot()), count, true);
            if (row)
                row->height = rowHeight;
            addRow(row, 0);
        }
    }
};

CELEBRATION(ZD3DLCelebrationNode,
            {.sound = "3dl_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {40, 6}, .labelUp = {50, 30},
             .youveWonAbove = {130, 67}, .coinsBelow = {100, 37}, .baseMove = {{0, 40}, {0, 25}}})

class ZD3ZavazeReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild33x", "wild3x", "pic1", "bar3", "bar2", "bar1", "scatter"},
                  .tunes = {1, 3},
                  .tips = {tipOf<ZD3DLFeature>},
                  .payTable = payTableOf<ZD3ZavazePayTableDialog>,
                  .bigWin = celebratedBy<ZD3DLCelebrationNode>})

    FREE_GAMES_DESIGN({.startMessage = {}, .bigWinsInGames = false,
                       .celebration = celebrationOf<ZD3DLCelebrationNode>})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        for (const Slot* games : bonusSlots) {
            // Held reels are carried from the paid play into the games by their index, so both
            // windows need the same width.
            definition.require(games->window().width() == visualWindowWidth(), "bonus",
                               "has another number of reels");
            // bonusStarted looks up a held symbol on the games' strip for the same reel. A strip
            // without that symbol would give it no stop to find.
            for (const Reel& strip : games->reels())
                for (const std::uint8_t symbol : StickySymbols)
                    definition.require(strip.contains(symbol), "bonus",
                                       "has a reel that lacks a sticky symbol");
        }
    }

    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        // A window with spins still to come pays nothing. None left means the last window, whether
        // the count has run out or every reel is held.
        if (isBonusPlay() && spinsLeftAfterThis() > 0)
            prizes.clear();
    }

    void playSettled() override
    {
        Outcome& outcome = getSlot()->outcome();
        if (isBonusPlay()) {
            // Compares the window with the reels held before this spin, so it has to happen before
            // gatherMatchedPaylines holds the new ones. A reel that completes the window renews
            // nothing, as the games end there.
            respinsRenewed = addsHeldReel() && !holdsAllReels();
            outcome.freeSpins = spinsLeftAfterThis();
        } else {
            // With every reel held there is nothing left to spin for.
            outcome.bonus = outcome.bonus && !holdsAllReels();
            // The play that starts the games counts as a renewal, so its sticky reels are held and
            // shown in the same way.
            respinsRenewed = outcome.bonus;
        }
    }

    void gatherMatchedPaylines() override
    {
        FreeGamesReelsNode::gatherMatchedPaylines();
        if (!respinsRenewed)
            return;
        // Holding comes first, so that the line made below includes the reels this window has
        // added.
        held.hold(stickyReels());
        std::vector<Cell> cells;
        for (const int reel : held.lockedReels())
            cells.push_back(cellAt(reel, centreRow));
        matchedPaylines.addMatching(heldCellsLine, cells);
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        stage::FiniteTimeAction* const shown = FreeGamesReelsNode::getMatchedPrizeAction(line);
        if (line.line != heldCellsLine)
            return shown;
        // The message runs alongside the show of the held cells, both when the games begin and
        // when a further reel renews them.
        return stage::together({shown, stage::call([this] { showBonusStartedMessage(); })});
    }

    // The held reels of the games show what those of the paid play do.
    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        for (const int reel : held.lockedReels()) {
            Reel& strip = bonusSlot->reelAt(reel);
            // The games have strips of their own, so the paid play's stop can't simply be copied.
            // The symbol in its centre row is read instead, and the games' strip is set to a stop
            // that shows it there.
            const std::uint8_t symbol = mainSlot->reelAt(reel).topSymbol(centreRow);
            strip.setPosition(stopShowing(strip, symbol, centreRow, strip.position()));
        }
    }

    std::string getFSMessage() const override
    {
        // Counts upwards from what was left: 3 at the start of the spin reads as 1 of 3, and 1 as
        // 3 of 3. After a renewal it begins again at 1.
        return fillText(LocalizedString("FREE_SPINS_X_OF_Y"),
                        {spinsGiven - freeSpinsAtSpinStart() + 1, spinsGiven});
    }

private:
    int gamesToStartWith() override { return spinsGiven; }

    HeldReels::Reels stickyReels() const
    {
        // Taken from the window as it stands and not from `held`, so it includes reels that have
        // only just got a sticky symbol.
        HeldReels::Reels sticky;
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            if (hasSymbolOnReel(isSticky, reel))
                sticky.insert(reel);
        return sticky;
    }
    bool holdsAllReels() const { return std::ssize(stickyReels()) == visualWindowWidth(); }
    // Comparing sizes is enough as long as held reels keep their sticky symbols, since the
    // window's set then contains the held one. With reel 0 held and sticky symbols on reels 0 and
    // 2, 2 > 1 tells of a new reel.
    bool addsHeldReel() const { return stickyReels().size() > held.lockedReels().size(); }

    // With 2 spins at the start, a window without a new reel leaves 1, one with a new reel leaves
    // 3, and a full one leaves 0. The full window is checked first, because the reel that
    // completes it is also a new one. Ask before gatherMatchedPaylines has held the new reels:
    // afterwards they no longer count as added, and the same window would give 1 instead of 3.
    int spinsLeftAfterThis() const
    {
        if (holdsAllReels())
            return 0;
        return addsHeldReel() ? spinsGiven : freeSpinsAtSpinStart() - 1;
    }

    HeldReels held{*this, {}};
    bool respinsRenewed = false; // or given for the first time
};
IN_CATALOGUE(ZD3ZavazeReelsNode)

}
