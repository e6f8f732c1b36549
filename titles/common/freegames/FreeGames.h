#pragma once

#include "titles/common/freegames/FreeGamesLook.h"

// The title's side of free games on a bonus slot: their total, their messages and sounds, their
// look and their celebration. A title gets it by standing on `FreeGamesReelsNode`.
class FreeGames: public Mechanism {
public:
    FreeGames(ZDReelsNodeWithBonus& title, FreeGamesLook::Fade fade);
    // Before the machine's own `init`.
    void setUp(const FreeGamesDesign& declared);

    // Of the games that run, or of the last ones.
    std::int64_t total() const { return won; }
    // What a game wins beside its slot's prizes; it is only counted here, not paid.
    void addToTotal(std::int64_t coins);
    // For a title that shows the award in a way of its own, in `getMatchedPrizeAction`. Sound,
    // messages and look are put about whatever it answers.
    bool isAwardLine(const MatchedPaylines::MP& line) const;

    FreeGamesLook look;

    // The steps of `FreeGamesReelsNode`.
    void start(int count);
    void finish(bool celebrated);
    bool celebratesBigWin() const;

    void willPlay() override;
    void playSettled() override;
    void didPlay() override;
    Action* lineAction(const MatchedPaylines::MP& line, Action* shown) override;
    void prizesStarted() override;
    std::optional<std::int64_t> visualWonCredits() const override;

private:
    Action* stepsAt(games::When moment);
    Action* messageAt(games::When moment) const;
    void celebrateTotal(std::optional<Delay> delay);

    ZDReelsNodeWithBonus& title;
    FreeGamesDesign design;
    std::int64_t won = 0;
    bool awaitsFirstGame = false;
    Hold celebratesLater; // the total, when the last game's own win has been celebrated
};
