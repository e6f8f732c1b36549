// Which machines the lobby shows where.

#include "base/Dates.h"
#include "base/Strings.h"
#include "edition/AppInfo.h"
#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "shell/Config.h"
#include "shell/StoredValue.h"
#include "ui/text/FillText.h"

#include <algorithm>
#include <cmath>
#include <ranges>

namespace {

constexpr const char* hotListKey = "hot-games-list";
constexpr const char* hotTimeKey = "hot-games-datetime";

// Whole days since 1970: 172,799 is still in day 1, 172,800 begins day 2.
double dayOf(double time) { return std::trunc(time / 86400); } // by universal time

// Titles that are shown only while they are promoted. There are none at present.
const std::set<int> promotionalTitles;

}

// Asks the backend again only when the last good answer is from another day. A failed call stores
// no time, so the next launch or return tries again.
void ZumoraGame::queryHotGames()
{
    const double last = getUserDefaults(hotTimeKey, 0.0);
    if (last != 0 && dayOf(last) == dayOf(currentTime()))
        return;
    parse_CallFunc("hotGames", {}, [this](ParseHandle answer, const ParseError* error) {
        if (error || !answer) {
            parse_log(error, "ZumoraGame::queryHotGames");
            return;
        }
        userDefaults_SetValueForKey(hotListKey, parse_AsValue(answer).asString());
        userDefaults_SetValueForKey(hotTimeKey, DateTime{currentTime()});
        userDefaults_Synchronize();
        // The next hotGames call then builds the ids from the list that was just stored.
        hotGameIds.clear();
        CurrentDevice::forceDispatchEvent("HOT_GAMES_CHANGED");
    });
}

const std::vector<int>& ZumoraGame::hotGames()
{
    // The ids are built once from the stored names and kept until queryHotGames clears them. Names
    // that give no valid id are left out. While the result is empty, the stored list is read again
    // at each call.
    if (hotGameIds.empty())
        for (const std::string& shortName :
             tokenize(getUserDefaults(hotListKey, std::string()), ","))
            if (const int id = gameForShortName(shortName); id < noGame)
                hotGameIds.push_back(id);
    return hotGameIds;
}

std::vector<std::string> ZumoraGame::favouritesGames(const std::set<std::string>& featured)
{
    constexpr int most = 12;
    constexpr int mostRecent = 2;
    const auto& played = Config::getInstance().lastPlayedGames();
    std::vector<std::string> classics;
    for (int id = 0; id < most; ++id)
        classics.push_back(shortNameForGame(id));

    // The featured games stand in front just so that addNewGamesTo skips them; they are cut off
    // again at the end.
    std::vector<std::string> list(featured.begin(), featured.end());
    addNewGamesTo(list, {played.rbegin(), played.rend()}, mostRecent);
    // Fills up to twelve, not counting the featured ones. With 3 featured and 2 recent games the
    // list has 5, so 12 + (3 - 5) = 10 places are left. The difference is unsigned and wraps, but
    // the cast makes it -2 again.
    addNewGamesTo(list, classics, most + static_cast<int>(featured.size() - list.size()));
    list.erase(list.begin(), list.begin() + static_cast<std::ptrdiff_t>(featured.size()));
    return list;
}

void ZumoraGame::addNewGamesTo(std::vector<std::string>& list, const std::vector<std::string>& from,
                               int max)
{
    // A name that is in the list already uses up none of the places, so max counts what is really
    // added.
    for (const std::string& name : from) {
        if (max <= 0)
            return;
        if (std::ranges::find(list, name) != list.end())
            continue;
        list.push_back(name);
        --max;
    }
}

// --- this edition

bool ZumoraDovelGame::gameIsUnderMaintenance(int id)
{
    // An id from noGame on isn't called closed here, which is why gameIsSelectable tests for
    // noGame itself. A game without a short name counts as closed.
    if (id >= noGame)
        return false;
    const std::string shortName = shortNameForGame(id);
    const std::string& closed = Defaults::getInstance().gamesUnderMaintenance();
    return shortName.empty() || closed.find(shortName) != std::string::npos;
}

bool ZumoraDovelGame::gameIsSelectable(int id)
{
    // A progress of 1 is a complete download; a partial one isn't enough.
    return id != noGame && !gameIsUnderMaintenance(id)
        && GameDownloader::getInstance().downloadProgressForGame(id) == 1;
}

int ZumoraDovelGame::getLastGamePlayed()
{
    // The list has its newest game at the end, so it is searched from there.
    for (const std::string& shortName :
         Config::getInstance().lastPlayedGames() | std::views::reverse)
        if (const int id = gameForShortName(shortName); gameIsSelectable(id))
            return id;
    return getFirstSelectableGame(0);
}

int ZumoraDovelGame::getFirstSelectableGame(int id)
{
    if (gameIsSelectable(id))
        return id;
    // When no game can be selected the loop ends at noGame, which callers must expect.
    int first = 0;
    while (first < noGame && !gameIsSelectable(first))
        ++first;
    return first;
}

bool ZumoraDovelGame::isPromoGame(int id) const { return promotionalTitles.contains(id); }

std::vector<int> ZumoraDovelGame::promoGames() const
{
    return {promotionalTitles.begin(), promotionalTitles.end()};
}

const PromoGame* ZumoraDovelGame::activePromoGame()
{
    const double now = currentTime();
    // The answer holds for a second, also when it is that there is no promotion: one found at 100
    // serves until 101. The pointer leads into the member, so it mustn't be kept beyond the next
    // call.
    if (now <= promotionIsKnownUntil)
        return promotion ? &*promotion : nullptr;
    promotionIsKnownUntil = now + 1;
    promotion.reset();

    const ValueMap& tuning = Defaults::getInstance().promoGame();
    std::string shortName;
    PromoGame promo{};
    map_get(tuning, "Game", shortName);
    map_get(tuning, "StartDate", promo.startDate);
    map_get(tuning, "EndDate", promo.endDate);
    promo.game = gameForShortName(shortName);
    // The start belongs to the promotion, the end doesn't. A name that isn't among the promotional
    // titles gives no promotion, whatever its dates.
    if (isPromoGame(promo.game) && promo.startDate <= now && now < promo.endDate)
        promotion = promo;
    return promotion ? &*promotion : nullptr;
}

std::string ZumoraDovelGame::gameFeedImage(int id)
{
    return id < noGame ? fillText(AppInfo::getInstance().shareImageFormat, {shortNameForGame(id)})
                       : std::string();
}
