/*
 * Keeps a table of happenings by title code and hands them out. Rows are added through addRow()
 * while static objects are initialised; later happeningsOf() lays a title's own happenings over
 * the common ones, matching them by name.
 */
#include "tests/titles/playthrough/Row.h"

#include <algorithm>
#include <map>
#include <stdexcept>

namespace {

constexpr int bigWinBets = 21;

std::map<std::string, std::vector<Happening>>& rows()
{
    // Made at the first call, so a ROW in another file finds it ready whatever the order in which
    // files are initialised.
    static std::map<std::string, std::vector<Happening>> byCode;
    return byCode;
}

// From so many bets up to, but not including, so many.
Happening plainWin(const std::string& name, int least, int most)
{
    const auto fits = [=](const Round& round) {
        return round.paid > 0 && round.paid >= least * round.bet && round.paid < most * round.bet;
    };
    return happening(name, after(fits) && !freePlays() && !extraCoins());
}

}

std::vector<Happening> commonHappenings()
{
    const Sign nothingPaid = after([](const Round& round) { return round.paid == 0; });
    // The two wins meet without gap or overlap: at a bet of 50, 1000 is a line win and 1050, which
    // is 21 bets, a big win.
    return {happening("loss", nothingPaid && !freePlays()), plainWin("line win", 0, bigWinBets),
            plainWin("big win", bigWinBets, 1'000'000).by(winOf(bigWinBets))};
}

std::int64_t allPaid(const Round& round) { return round.paid; }
// Like allButFirstPlay(), this needs at least one play in the round.
std::int64_t lastPlay(const Round& round) { return round.playWins.back(); }
std::int64_t allButFirstPlay(const Round& round) { return round.paid - round.playWins.front(); }
std::int64_t onlyExtraCoins(const Round& round) { return round.extraCoins(); }

Happening Happening::by(Way way) const
{
    Happening changed = *this;
    changed.ways.push_back(std::move(way));
    return changed;
}

Happening Happening::showing(ShownWin win) const { return {name, sign, ways, std::move(win)}; }

Happening happening(std::string name, Sign sign) { return {std::move(name), std::move(sign)}; }

bool addRow(const std::string& code, std::vector<Happening> happenings)
{
    if (!rows().try_emplace(code, std::move(happenings)).second)
        throw std::logic_error("two rows for " + code);
    return true;
}

std::vector<Happening> happeningsOf(const std::string& code)
{
    // Asked first, because operator[] below would add an empty row for an unknown code.
    if (!rows().contains(code))
        return {};
    std::vector<Happening> all = commonHappenings();
    for (const Happening& own : rows()[code]) {
        const auto same = std::ranges::find(all, own.name, &Happening::name);
        (same == all.end() ? all.emplace_back() : *same) = own;
    }
    return all;
}

std::vector<std::string> codesWithRows()
{
    std::vector<std::string> codes;
    for (const auto& [code, happenings] : rows())
        codes.push_back(code);
    return codes;
}
