/*
 * Keeps a record of how far the work on each title has come and turns it into a panel and into
 * notices. The game id is the index into the table; developmentState reads that row, parses its
 * two dates, asks GameDownloader for the size of the resources and returns it all as one
 * GameDevelopmentState. The panel draws this state for the current game, while checkGameState
 * looks in it for gaps, repeated dates and dates in the wrong order. The dates already met stay in
 * static sets, so what checkGameState reports depends on the calls before it.
 */
#include "devtools/DevelopmentTracker.h"

#include "game/ZumoraGame.h"
#include "platform/android/AlertView.h"
#include "remote/GameDownloader.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"

#include <cstdio>
#include <ctime>
#include <set>

using stage::Color;
using Component = ComponentDevelopmentState;

namespace {

// A letter for each component that is done; a capital where one doesn't apply.
struct Row {
    // The order of the letters doesn't matter, as they are only searched for. A component whose
    // letter is missing in both forms counts as not done: "fahTs" means four done and Theoretical
    // not applicable, while "fats" would leave Helps open.
    std::string_view letters = "";
    // In the forms that parseDate takes, so "200208" is 8 February 2020. A row may stop after its
    // letters, as those of games 0 to 106 do.
    const char* startDate = "";
    const char* deadline = "";
};

// Each name becomes a key of `components` and the text on the panel. The letters must be small
// here, because developmentState makes the capital from them. A component added to this list
// counts as not done for each title until its letter stands in the rows.
constexpr std::pair<const char*, char> componentLetters[] = {
    {"Audio", 'a'},       {"Functionality", 'f'}, {"Helps", 'h'},
    {"Simulations", 's'}, {"Theoretical", 't'},
};

// clang-format off
constexpr Row table[] = {
    /*   0 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*   7 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  14 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  21 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  28 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  35 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  42 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  49 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  56 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahTs"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  63 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  70 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  77 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  84 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  91 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /*  98 */ {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"}, {"fahts"},
    /* 105 */ {"fahts"}, {"fahts"},
    /* 107 */ {"fahts", "200208", "200301"}, {"fahts", "200211", "200316"},
    /* 109 */ {"fahts", "200304", "200401"}, {"fahts", "200319", "200416"},
    /* 111 */ {"fahts", "200403", "200501"}, {"fahts", "200418", "200516"},
    /* 113 */ {"fahts", "200504", "200601"}, {"fahts", "200519", "200616"},
    /* 115 */ {"fahts", "200603", "200701"}, {"fahts", "200618", "200716"},
    /* 117 */ {"fahts", "200704", "200801"}, {"fahts", "200719", "200816"},
    /* 119 */ {"fahts", "200804", "200901"}, {"fahts", "200819", "200916"},
    /* 121 */ {"fahTs", "200915", "201001"}, {"fahts", "200918", "201016"},
    /* 123 */ {"fahts", "201004", "201101"}, {"fahts", "201019", "201116"},
    /* 125 */ {"fahts", "201103", "201201"}, {"fahts", "201118", "201216"},
    /* 127 */ {"fahts", "201204", "210101"}, {"fahts", "201219", "210116"},
    /* 129 */ {"fahts", "210104", "210201"}, {"fahts", "210119", "210216"},
    /* 131 */ {"fahts", "210201", "210301"}, {"fahts", "210216", "210316"},
    /* 133 */ {"fahTs", "210211", "210401"}, {"fahTs", "210319", "210416"},
    /* 135 */ {"fahts", "210403", "210501"}, {"fahts", "210418", "210516"},
    /* 137 */ {"fahts", "210504", "210601"}, {"fahTs", "210519", "210616"},
    /* 139 */ {"fahts", "210603", "210701"}, {"fahts", "210618", "210716"},
    /* 141 */ {"fahts", "210704", "210801"}, {"fahts", "210719", "210816"},
    /* 143 */ {"fahts", "210804", "210901"}, {"fahts", "210819", "210916"},
    /* 145 */ {"fahts", "210903", "211001"}, {"fahts", "210918", "211016"},
    /* 147 */ {"fahts", "211004", "211101"}, {"fahts", "211019", "211116"},
    /* 149 */ {"fahts", "211103", "211201"}, {"fahts", "211118", "211216"},
    /* 151 */ {"fahts", "211228", "220101"}, {"fahts", "211219", "220116"},
    /* 153 */ {"fahts", "220104", "220201"}, {"fahts", "220119", "220216"},
    /* 155 */ {"fahts", "220201", "220301"}, {"fahts", "220216", "220316"},
    /* 157 */ {"fahts", "220304", "220401"}, {"fahts", "220319", "220416"},
    /* 159 */ {"fahts", "220403", "220501"}, {"fahts", "220418", "220516"},
    /* 161 */ {"fahts", "220504", "220601"}, {"fahTs", "220519", "220616"},
    /* 163 */ {"fahts", "220603", "220701"}, {"fahts", "220618", "220716"},
    /* 165 */ {"fahts", "220704", "220801"}, {"fahts", "220719", "220816"},
    /* 167 */ {"fahts", "220804", "220901"}, {"fahts", "220819", "220916"},
    /* 169 */ {"fahts", "220903", "221001"}, {"fahts", "220918", "221016"},
    /* 171 */ {"fahts", "221004", "221101"}, {"fahts", "221019", "221116"},
    /* 173 */ {"fahTs", "221103", "221201"}, {"fahts", "221118", "221216"},
    /* 175 */ {"fahts", "221204", "230101"}, {"fahts", "221219", "230116"},
    /* 177 */ {"fahts", "230104", "230201"}, {"fahTs", "230119", "230216"},
    /* 179 */ {"fahTs", "230201", "230301"}, {"fahts", "230216", "230316"},
    /* 181 */ {"fahts", "230304", "230401"}, {"fahts", "230319", "230416"},
    /* 183 */ {"fahts", "230403", "230501"}, {"fahts", "230418", "230516"},
    /* 185 */ {"fahts", "230504", "230601"}, {"fahts", "230519", "230616"},
    /* 187 */ {"fahts", "230603", "230701"}, {"fahts", "230618", "230716"},
    /* 189 */ {"fahts", "230704", "230801"}, {"fahts", "230719", "230816"},
    /* 191 */ {"fahts", "230804", "230901"}, {"fahts", "230819", "230916"},
    /* 193 */ {"fahts", "230903", "231001"}, {"fahTs", "230918", "231016"},
    /* 195 */ {"fahTs", "231004", "231101"}, {"fahts", "231019", "231116"},
    /* 197 */ {"fahts", "231103", "231201"}, {"fahts", "231118", "231216"},
    /* 199 */ {"fahts", "231204", "240101"}, {"fahts", "231218", "240115"},
    /* 201 */ {"fahTs", "240104", "240201"}, {"fahts", "240118", "240215"},
    /* 203 */ {"fahts", "240202", "240301"}, {"fahts", "240216", "240315"},
    /* 205 */ {"fahts", "240304", "240401"}, {"fahts", "240318", "240415"},
    /* 207 */ {"fahts", "240403", "240501"}, {"fahts", "240417", "240515"},
    /* 209 */ {"fahts", "240504", "240601"}, {"fahTs", "240518", "240615"},
    /* 211 */ {"fahts", "240603", "240701"}, {"fahTs", "240617", "240715"},
    /* 213 */ {"fahTs", "240704", "240801"}, {"fahts", "240718", "240815"},
    /* 215 */ {"fahts", "240804", "240901"}, {"fahts", "240818", "240915"},
    /* 217 */ {"fahts", "240903", "241001"}, {"fahts", "240917", "241015"},
    /* 219 */ {"fahts", "241004", "241101"}, {"fahts", "241101", "241115"},
    /* 221 */ {"fahts", "241103", "241201"}, {"fahts", "241117", "241215"},
    /* 223 */ {"fahts", "241204", "250101"}, {"fahts", "241218", "250115"},
    /* 225 */ {"fahts", "250104", "250201"}, {"fahts", "250118", "250215"},
    /* 227 */ {"fahts", "250201", "250301"}, {"fahts", "250215", "250315"},
    /* 229 */ {"fahts", "250304", "250401"}, {"fahts", "250318", "250415"},
    /* 231 */ {"fahts", "250403", "250501"}, {"fahTs", "250417", "250515"},
    /* 233 */ {"fahTs", "250504", "250601"}, {"fahts", "250518", "250615"},
    /* 235 */ {"fahts", "250603", "250701"}, {"fahts", "250617", "250715"},
    /* 237 */ {"fahts", "250704", "250801"}, {"fahts", "250718", "250815"},
    /* 239 */ {"fahts", "250804", "250901"}, {"fahts", "250818", "250915"},
    /* 241 */ {"fahts", "250903", "251001"}, {"fahTs", "250917", "251015"},
    /* 243 */ {"fahts", "251004", "251101"}, {"fahts", "251018", "251115"},
    /* 245 */ {"fahTs", "251103", "251201"}, {"fahts", "251117", "251215"},
    /* 247 */ {"fahts", "251218", "260115"}, {"fahts", "260104", "260201"},
    /* 249 */ {"fahts", "260118", "260215"}, {"fahTs", "251230", "260301"},
    /* 251 */ {"fahts", "260113", "260316"},
};
// clang-format on
static_assert(std::size(table) == ZumoraGame::noGame);

// A value ready to be drawn, with the colour that judges it. The panel's headings use it too, in
// yellow.
struct Shown {
    std::string text;
    Color color;
};

// A component that doesn't apply needs no more work, so it is as green as a finished one; only No
// is red.
Shown shown(Component state)
{
    if (state == Component::No)
        return {"NO", Color::red};
    return {state == Component::Yes ? "YES" : "N/A", Color::green};
}

// Judges the size by two limits: green up to the lower one, yellow up to the upper one, red above.
// With 18.2 and 25.0 as the limits, 20971520 bytes become "20.0 MB" in yellow, and exactly 25 MB
// is still yellow.
Shown shownSize(double bytes)
{
    const double megabytes = bytes / 1024 / 1024;
    char text[32];
    std::snprintf(text, sizeof text, "%.1f MB", megabytes);
    // The limit is compared with the unrounded size, so 18.24 MB reads "18.2 MB" and yet is past a
    // limit of 18.2.
    if (megabytes <= pick(18.2, 11.3))
        return {text, Color::green};
    return {text, megabytes > pick(25.0, 14.5) ? Color::red : Color::yellow};
}

}

// Gives seconds since the epoch as a double, so that dates can be compared and kept in a set. 0
// doubles as "not set", which is what checkGameState tests for.
double tracker::parseDate(const char* text)
{
    std::string digits = text;
    // %Y reads up to four digits, so without the century "260316" would start with the year 2603.
    // With it the text becomes "20260316".
    if (digits.size() == 6)
        digits.insert(0, "20");
    // strptime fills in just the fields its format names; the zeroes here give mktime a defined
    // hour, minute and second.
    std::tm date{};
    const char* const rest = strptime(digits.c_str(), "%Y%m%d", &date);
    // The whole text has to be used up: strptime returns null on a mismatch and otherwise points
    // behind what it read, so "20260316x" stops at the "x" and gives 0.
    return rest && !*rest ? static_cast<double>(std::mktime(&date)) : 0;
}

// Builds the state afresh on each call. An id outside the table is allowed: it gets a default Row
// and a size of 0, and GameDownloader isn't asked about it.
GameDevelopmentState ZumoraGame::developmentState(int gameId)
{
    // The static_assert below the table ties its length to noGame, so this range is also that of
    // the valid indexes.
    const bool isTitle = gameId >= 0 && gameId < noGame;
    const Row row = isTitle ? table[gameId] : Row();
    // Takes an int because std::toupper returns one.
    const auto has = [&](int letter) {
        return row.letters.find(static_cast<char>(letter)) != row.letters.npos;
    };
    GameDevelopmentState state{
        .startDate = tracker::parseDate(row.startDate),
        .deadline = tracker::parseDate(row.deadline),
        .resourcesSize = isTitle ? GameDownloader::getInstance().getResourcesSize(gameId) : 0};
    // The capital is looked for first, so it would win if a row held both forms. For 't' in
    // "fahTs", 'T' is found and Theoretical becomes NotApplicable; for 'a' there is no 'A', but
    // the small letter makes Audio Yes.
    for (const auto& [name, letter] : componentLetters)
        state.components[name] = has(std::toupper(letter)) ? Component::NotApplicable
            : has(letter)                                  ? Component::Yes
                                                           : Component::No;
    return state;
}

// Collects the rows first and draws them afterwards, since the column of values can be placed only
// when the widest name is known.
stage::Node* ZumoraGame::createDevelopmentStateNode()
{
    const GameDevelopmentState state = developmentState(currentGame);
    std::vector<std::pair<std::string, Shown>> rows;
    // A std::map goes through its keys in alphabetical order, so the components stand from Audio
    // to Theoretical, with the size added below them.
    for (const auto& [name, component] : state.components)
        rows.emplace_back(name, shown(component));
    rows.emplace_back("Resources Size", shownSize(state.resourcesSize));

    auto* const node = stage::create<stage::Node>();
    const auto write = [node](const Shown& what, float x, std::size_t line) {
        const float y = pick(760.0f, 316.0f) - static_cast<float>(line) * design::halved(26);
        stage::Label* const label = _getLabel(what.text, design::regularFont, pick(40.0f, 18.0f),
                                              {x, y}, design::topLeft, what.color);
        node->addChild(label);
        return label->getBoundingBox().maxX();
    };
    write({gameTitle(currentGame) + " state:", Color::yellow}, 5, 0);
    // The first pass writes the names and keeps the furthest right edge; the second puts each
    // value 5 units beyond it, so that the values line up whatever the length of their names.
    float namesEnd = 0;
    for (std::size_t row = 0; row < rows.size(); ++row)
        namesEnd = std::max(namesEnd, write({rows[row].first + ":", Color::yellow}, 15, row + 1));
    for (std::size_t row = 0; row < rows.size(); ++row)
        write(rows[row].second, namesEnd + 5, row + 1);
    return node;
}

// Meant for one call per title in a run: the dates are recorded with either value of
// checkComponents, so a second call for the same title finds its own dates and reports them as
// used. One call can show several notices, as no check ends the method.
void ZumoraGame::checkGameState(int gameId, bool checkComponents)
{
    // Start dates and deadlines are kept apart because one title may start on the day another is
    // due: 210201 is the deadline of game 129 and the start of game 131. Comparing doubles exactly
    // works here, as equal dates come out of the same parse.
    static std::set<double> startDatesSeen;
    static std::set<double> deadlinesSeen;
    const GameDevelopmentState state = developmentState(gameId);
    const std::string title = gameTitle(gameId);
    const auto report = [&](const char* problem, const std::string& name) {
        showNotice(title, fillText(problem, {name}), "OK");
    };

    for (const auto& [name, component] : state.components)
        if (checkComponents && component == Component::No)
            report("Component '%s' not implemented!", name);
    // Missing dates are reported only when the components aren't being checked.
    if (!checkComponents && (state.startDate == 0 || state.deadline == 0))
        report("StartDate/Deadline is not set on game '%s'!", title);
    // insert gives false in `second` if the value was there already. Dates that aren't set are
    // kept out, or the second title without one would be reported as a repeat.
    if (state.startDate != 0 && !startDatesSeen.insert(state.startDate).second)
        report("StartDate on game '%s' is already used!", title);
    if (state.deadline != 0 && !deadlinesSeen.insert(state.deadline).second)
        report("Deadline on game '%s' is already used!", title);
    // Equal dates pass, and so do two that aren't set. A start without a deadline is reported,
    // since any later date is greater than 0.
    if (state.startDate > state.deadline)
        report("StartDate is greater than Deadline on game '%s'!", title);
}
