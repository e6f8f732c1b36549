#pragma once

#include "titles/common/celebrations/CelebrationOpener.h"
#include "titles/common/prizes/Lines.h"

#include <optional>
#include <string>
#include <vector>

namespace games {

// When something is said or shown about games that have been won.
enum When {
    atOnce, // as the prizes of that play start to show
    withAward, // with the award's line, which the title's `extraLines` must list
    afterAward,
};

// What the win label shows during the games.
enum Total {
    ofGames, // their sum, from 0
    withTrigger, // on top of what the play that won them showed
    noTotal, // each game's own win
};

enum LookOut { atEnd, afterLastPrizes };

// The machine's dress for the games. `{}` is none; `{.background = true, .borders = true}` fades
// "%s_s_backgroundbonus.jpg" and "%s_s_reelborder{l,t,b}bonus.png" in and out.
struct Look {
    bool background = false;
    bool borders = false;
    std::string mainBorders{}; // "main": the usual ones are "%s_s_reelborderlmain.png" and so on
    bool borderLettersLast = false; // they are "%s_s_reelborderbonus{,t,b}.png" instead

    When in = atOnce;
    float inSeconds = 0.5f;
    LookOut out = atEnd;
};

}

// How a title's free games differ from the plainest, as its design sheet says it. Fields that are
// named stand in the order of this file; FreeGamesTitle.h has the macro and an example.
struct FreeGamesDesign {
    games::Total total = games::ofGames;

    // "10 free spins", at each of these moments.
    std::vector<games::When> startMessage{games::atOnce};
    std::string startSound{};
    // "5 more", when a game has won further ones.
    std::vector<games::When> moreMessage{};
    std::string moreSound{};

    // The award's line is the first that shows such a prize.
    PrizeFilter award = isAward;
    std::string awardSound{};

    games::Look look{};

    // A single game's big win is celebrated as a paid play's is: see `TitleData::bigWin`.
    bool bigWinsInGames = true;
    // Of the total, when the games end with one.
    CelebrationOpener celebration = nullptr;
    std::optional<Delay> celebrationDelay{}; // else its design's
};
