#pragma once

#include "tests/titles/playthrough/Signs.h"
#include "tests/titles/playthrough/Ways.h"

// A title's row in the play-through: its short code, and what happens at this title alone.
//
//     ROW("cs");
//     ROW("vez", happening("mini pot", extraCoins() && heard("vez_jackpot.caf"))
//                    .by(prize("JACKPOT J3")));
//     ROW("sp", happening("respin", freePlays()).showing(lastPlay));
//
// Every title also gets a "loss", a "line win" and a "big win" without free plays or extra coins; a
// happening of the same name takes the place of one of these. Rows stand in rows/<family>.cpp, in
// the order of their codes, and include no title's header: they are compiled without their titles.

// What the win label shows when the round is over.
using ShownWin = std::function<std::int64_t(const Round&)>;
std::int64_t allPaid(const Round& round);
std::int64_t lastPlay(const Round& round);
std::int64_t allButFirstPlay(const Round& round);
std::int64_t onlyExtraCoins(const Round& round);

// Something that a round can bring.
struct Happening {
    std::string name;
    Sign sign;
    std::vector<Way> ways; // without any, the player bets until it comes by itself
    ShownWin shownWin = allPaid;

    // For what is rare; several ways are taken in their order.
    Happening by(Way way) const;
    Happening showing(ShownWin win) const;
};
Happening happening(std::string name, Sign sign);

bool addRow(const std::string& code, std::vector<Happening> happenings);
// Those that every title has.
std::vector<Happening> commonHappenings();
// These, then its own. Empty without a row.
std::vector<Happening> happeningsOf(const std::string& code);
std::vector<std::string> codesWithRows();

#define ROW_NAMED(line) rowInLine##line
#define ROW_IN(line) ROW_NAMED(line)
#define ROW(code, ...) static const bool ROW_IN(__LINE__) = addRow(code, {__VA_ARGS__})
