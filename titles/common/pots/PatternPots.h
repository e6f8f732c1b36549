#pragma once

#include "slot/machine/ZDReelsNode.h"
#include "titles/common/celebrations/CelebrationOpener.h"
#include "titles/common/pots/Pots.h"

struct PatternPotsDesign {
    enum Winner { first, last, all };

    CelebrationOpener celebration = nullptr;
    std::optional<Delay> delay{}; // else the celebration's own
    Winner ofSeveral = first; // the other patterns pay their bases only
    // The pot that a prize wins, -1 for none; else by its pattern's name.
    std::function<int(const MatchedPrize&)> potOf{};
    std::function<std::vector<int>(const MatchedPrize&)> potsOf{}; // where it can win several
    bool paysBase = false; // true where the pattern's own pay isn't the pot's base
    std::function<void(std::int64_t coins)> paid{}; // before the win label shows them
};

// Pots that are won by a prize of the slot. The pot is taken with the play, this play's share
// included. After the winning lines it joins the win and is celebrated, in place of a big win; then
// its label starts anew. It stands after the pots among the members:
//
//     Pots pots{*this, {.count = 3, .patternMatchings = {3}}};
//     PatternPots jackpots{pots, {.celebration = celebrationOf<ZDSomeCelebrationNode>}};
class PatternPots: public Mechanism {
public:
    PatternPots(Pots& pots, PatternPotsDesign design);

    // By the play that runs, or the last one.
    const std::vector<int>& won() const { return wonPots; }
    // For a play that is settled later but decided now, once the pots are fed: takes those that the
    // slot wins as it stands.
    void takeAhead();

    void willPlay() override;
    void playSettled() override;
    void didPlay() override;
    void actionsGathered(Actions& actions) override;
    bool celebratesPlay() const override { return !wonPots.empty(); }

private:
    std::vector<int> potsOf(const MatchedPrize& prize) const;
    void takeWonPots();
    void payJackpot();

    Pots& pots;
    PatternPotsDesign design;
    std::vector<int> wonPots;
    bool fed = false; // this play
    bool unpaid = false;
    OwedCoins owed;
};
