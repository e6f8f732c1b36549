#pragma once

#include "slot/machine/course/Mechanism.h"

#include <string>

class OwedCoins;

// What a pot is worth at the present bet before anything is stored in it.
using PotBase = std::function<std::int64_t(int pot)>;

// "JACKPOT J1" for pot 0: what the names of its patterns contain, as a rule.
std::string potPatternName(int pot);

// Credits what is owed as a part of the last play's win, and answers it. No label is told.
std::int64_t payWithPlay(const ZDReelsNode& title, OwedCoins& owed);

struct PotsDesign {
    enum Fed {
        byEveryPlay, // a share of the total bet, also on a free spin
        byPaidPlays,
        byWins, // a share of what the slot pays
        byTitle // which calls `feed`
    };

    int count = 1;
    Fed fed = byEveryPlay;
    bool showsFeedWithPrizes = false; // else the labels grow at once, unless wins feed them
    bool showsNextShare = false; // the labels are one bet ahead: that of the play which may win
    // Of the stored state, and of the definition's shares. One key holds all pots, as a number or,
    // for several, a list; or each pot has a key of its own.
    std::vector<std::string> storedAs{"accumulated_jackpot_credits"};
    std::vector<std::string> shares{}; // "PotContribution" for one pot, "PotContributions" for more

    // The bases, in one of three ways; without any they are 0.
    std::string totalBetsIn{}; // a key of the definition: "PotBases"
    std::vector<int> patternMatchings{}; // for which each pot's pattern pays; one number for all
    PotBase base{};

    // What the names of each pot's patterns contain; else its `potPatternName`.
    std::vector<std::string> patterns{};
    // While this is false the pots grow, but show and pay their bases only.
    std::function<bool()> storedCounts{};
};

// A title's progressive pots, from 0: each stores a share of the bets, from run to run, on top of
// a base that follows the bet.
//
//     Pots pots{*this, {.count = 3, .totalBetsIn = "PotBases"}};
//     PotBox box{pots, {...}};                   // shows them
//
//     pots.take(pot, owed);                      // as soon as it is decided
//     owed.pay(); pots.showEmptied();            // when the player has seen it
//
// `PatternPots` does the last two for pots that a pattern wins.
class Pots: public Mechanism {
public:
    enum class Change { rolling, atOnce };

    Pots(ZDReelsNode& reels, PotsDesign design = {});

    ZDReelsNode& title() const { return reels; }
    int count() const { return design.count; }
    std::int64_t base(int pot) const;
    std::int64_t stored(int pot) const;
    // For its label: base and stored coins. One that was taken still shows what it held.
    std::int64_t shown(int pot) const;
    // By its pattern's name; -1 for none.
    int potOf(const MatchedPrize& prize) const;

    // Each pot gets its share of the coins, without the fraction.
    void feed(std::int64_t coins);

    // The pot is won: it is emptied, and `owed` grows by base and stored coins, in one save.
    // Answers that amount. The second is for a pot whose base the slot pays as a prize.
    std::int64_t take(int pot, OwedCoins& owed);
    std::int64_t takeStored(int pot, OwedCoins& owed);
    // The labels let go of what was taken; at the latest they do so with the next play or bet.
    void showEmptied();

    // For whatever shows the pots. `refresh` is needed only where a title's own base has changed.
    void watch(std::function<void(Change)> watcher) { watchers.push_back(std::move(watcher)); }
    void refresh(Change change = Change::atOnce) const;

    void readDefinition(const Definition& definition) override;
    void draw() override;
    void betChanged() override { showEmptied(); }
    void willPlay() override;
    void playSettled() override;
    void didPlay() override;
    void prizesStarted() override;

private:
    bool storedCounts() const { return !design.storedCounts || design.storedCounts(); }
    bool showsTaken() const;
    std::int64_t shareOf(int pot, std::int64_t coins) const;
    std::vector<std::int64_t> load() const;
    void store(const std::vector<std::int64_t>& coins);

    PotsDesign design;
    std::vector<double> shares;
    std::vector<std::int64_t> totalBets;
    std::vector<std::int64_t> taken; // and still shown
    std::vector<std::function<void(Change)>> watchers;
};
