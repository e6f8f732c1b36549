/*
 * Finds out which campaigns run for this player and which values they bring to the tuning. Names
 * from the tuning values lead to schedules on disk, which are cached, then to the calendar and the
 * conditions; what is left is sorted by priority and its values are merged. A full calculation
 * also refills the table of expirations, and activeCampaigns keeps the list of shown ones for up
 * to a minute. Tuning values and campaigns ask each other, so a flag stops calls that come back
 * during a calculation.
 */
#include "remote/CampaignManager.h"

#include "base/Dates.h"
#include "base/Lookup.h"
#include "base/Paths.h"
#include "edition/AppInfo.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignCalendar.h"
#include "remote/CampaignValues.h"
#include "remote/Defaults.h"
#include "remote/StorageNames.h"
#include "stage/Events.h"
#include "stage/Timers.h"
#include "stage/device/Files.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double secondsBetweenLooks = 60;

// Holds a flag true for the length of a scope, so that each way out of it clears the flag, early
// returns and exceptions too. It doesn't nest: an inner one on the same flag would clear it while
// the outer one still runs. A copy would do the same, hence the deleted constructor.
class Marked {
public:
    explicit Marked(bool& mark): mark(mark) { mark = true; }
    ~Marked() { mark = false; }
    Marked(const Marked&) = delete;
    Marked& operator=(const Marked&) = delete;

private:
    bool& mark;
};

// A missing key gives an empty map, which as a condition holds for everybody.
ValueMap mapIn(const ValueMap& schedule, const std::string& key)
{
    return valueOr(schedule, key, ValueMap());
}

int priorityOf(const ValueMap& schedule) { return valueOr(schedule, "Priority", 0); }

// Gives the list as text, the form in which campaign values carry their lists. Entry 25 at place 1
// turns 10, 20, 30 into 10, 25, 30. A place outside the list, such as -1, leaves the numbers as
// they are; fractions are cut off.
template<class Number>
Value withEntry(const std::vector<Number>& list, int place, std::int64_t entry)
{
    std::vector<std::int64_t> numbers(list.begin(), list.end());
    if (place >= 0 && place < static_cast<int>(numbers.size()))
        numbers[static_cast<std::size_t>(place)] = entry;
    return strFromInts(numbers);
}

}

CampaignManager::CampaignManager()
{
    // The listeners capture this, so each one is kept for the destructor to remove.
    const auto listen = [this](const char* event, std::function<void(void*)> heard) {
        listeners.emplace_back(stage::events().listen(event, std::move(heard)));
    };
    listen("BUY_DIALOG_MANUALLY_CLOSED", [this](void*) { setBuyDialogManuallyClosed(); });
    listen("CAMPAIGN_DIALOG_MANUALLY_CLOSED", [this](void*) { runNextCampaign(); });
    listen("ApplicationDidEnterBackground", [this](void*) { registerCampaignNotifications(); });
    listen("GD_FILE_DOWNLOADED_NOTIFICATION",
           [this](void* file) { fileDownloaded(*static_cast<const ValueMap*>(file)); });
    listen("GD_FILE_MISSING_NOTIFICATION", [this](void* file) {
        // Few tags have a tuning file; but without the main one nobody knows what is gone.
        if (const std::string name = textOf(*static_cast<const ValueMap*>(file), "FileName");
            isTuningFile(name) && name != tuningFileName)
            tuningAnswered(name);
    });
    // All are asked again: a tag that had no tuning file may have one by now.
    listen("ApplicationWillEnterForeground", [this](void*) { answeredTuning.clear(); });
}

CampaignManager::~CampaignManager()
{
    // Timers set by runNextCampaign and tellNextFrame are registered under this object; one left
    // behind would call into a destroyed manager.
    stage::timers().cancelAll(this);
    for (const auto& listener : listeners)
        stage::events().remove(listener.get());
}

// --- which campaigns there are

// Files are named after them, so nothing else may be a name.
CampaignManager::Names CampaignManager::availableCampaigns() const
{
    Names names;
    for (const Value& name : Defaults::getInstance().availableCampaigns())
        if (isFileName(name.asString()))
            names.push_back(name.asString());
    return names;
}

std::string CampaignManager::schedulleFileNameFrom(const std::string& campaign)
{
    return campaign + "-schedulle.plist";
}

// The file is looked for on each call, so a deleted schedule is gone at once even if it is cached.
// A changed file is not noticed: whoever replaces one must erase its cache entry, as
// fileDownloaded does. The pointer stays good while other schedules are added, but not past the
// erasing of its own entry.
const ValueMap* CampaignManager::getScheduleFor(const std::string& campaign)
{
    const std::string name = schedulleFileNameFrom(campaign);
    if (!stage::files().exists(udocs(name)))
        return nullptr;
    auto schedule = scheduleCache.find(name);
    if (schedule == scheduleCache.end())
        schedule = scheduleCache.emplace(name, stage::files().readMap(udocs(name))).first;
    return &schedule->second;
}

bool CampaignManager::isCampaignActive(const std::string& campaign)
{
    const ValueMap* schedule = getScheduleFor(campaign);
    return schedule && currentOccurrence(*schedule).isAt(currentDate());
}

CampaignManager::Current CampaignManager::currentCampaign()
{
    // Going on here would clear the expirations that the outer call is just filling in, and could
    // recurse without end.
    if (calculating)
        return {};
    const Marked whileCalculating(calculating);
    // From here on a campaign has an expiration only if this calculation finds it shown; others
    // read as 0.
    campaignExpirations.clear();

    Current current;
    Names active;
    for (const std::string& name : availableCampaigns()) {
        if (!isCampaignActive(name))
            continue;
        const ValueMap& schedule = *getScheduleFor(name);
        if (!evaluateCondition(mapIn(schedule, "Condition"), name))
            continue;
        // Counts as active before "ShowCondition" is asked: a campaign that isn't shown still
        // brings its values.
        active.push_back(name);
        if (!evaluateCondition(mapIn(schedule, "ShowCondition"), name))
            continue;
        current.shown.push_back(name);
        campaignExpirations[name] = currentOccurrence(schedule).end;
        if (!shownCampaigns.contains(name))
            current.unseen.push_back(name);
    }
    // Without any active campaign, last + 1 below would step past the end.
    if (active.empty())
        return current;
    // Highest priority first. The sort is stable, so equal ones keep the order in which the tuning
    // values name them.
    std::ranges::stable_sort(current.unseen, std::greater(), [this](const std::string& name) {
        return priorityOf(*getScheduleFor(name));
    });
    // The current one's values win, so they come last.
    const auto last = current.unseen.empty() ? active.begin()
                                             : std::ranges::find(active, current.unseen.front());
    // With A, B, C active and B current, the order becomes A, C, B. When all have been seen, the
    // first one moves to the end instead: B, C, A.
    std::rotate(last, last + 1, active.end());
    current.values = mergedValues(active);
    return current;
}

CampaignManager::Names CampaignManager::activeCampaigns()
{
    const double now = currentDate();
    // An expiration of 0, meaning not shown any more, counts as ended too and leads to a new
    // calculation.
    const auto hasEnded
        = [this, now](const std::string& name) { return iapCampaignExpiration(name) <= now; };
    // A clock that was set back counts as time gone by, too.
    if (!calculating
        && (std::abs(now - activeCampaignsTime) >= secondsBetweenLooks
            || std::ranges::any_of(activeCampaignsCache, hasEnded))) {
        // During a calculation this isn't reached, and callers get the list from before.
        activeCampaignsCache = currentCampaign().shown;
        activeCampaignsTime = now;
        // What they bring comes and goes with them.
        Defaults::getInstance().invalidateCache();
    }
    return activeCampaignsCache;
}

void CampaignManager::lookAnew()
{
    // Zero lies far more than a minute from now, so the next activeCampaigns calculates again.
    activeCampaignsTime = 0;
    Defaults::getInstance().invalidateCache();
}

bool CampaignManager::isOffered(const std::string& campaign)
{
    // Goes past the cached list on purpose of being exact, at the price of a full calculation;
    // asked during one, it says false.
    return std::ranges::count(currentCampaign().shown, campaign) > 0;
}

double CampaignManager::currentIAPCampaignExpiration()
{
    return iapCampaignExpiration(countedSale);
}

double CampaignManager::iapCampaignExpiration(const std::string& campaign)
{
    const auto expiration = campaignExpirations.find(campaign);
    return expiration == campaignExpirations.end() ? 0 : expiration->second;
}

// --- what campaigns bring

Value CampaignManager::propOf(const std::string& campaign, const std::string& key)
{
    // Starts as an empty map so that valuesOf, actionOf and widgetsOf have a map to return when
    // the schedule or the key is missing.
    Value value = ValueMap();
    if (const ValueMap* schedule = getScheduleFor(campaign))
        map_get(*schedule, key, value);
    return value;
}

ValueMap CampaignManager::valuesOf(const std::string& campaign)
{
    ValueMap values = propOf(campaign, "Values").asMap();
    // Worked in at each read, so the numbers follow the tuning values of the moment and not those
    // at the time the schedule was loaded.
    applySuggestionsToValues(values);
    return values;
}

ValueMap CampaignManager::actionOf(const std::string& campaign)
{
    return propOf(campaign, "Action").asMap();
}

ValueMap CampaignManager::widgetsOf(const std::string& campaign)
{
    return propOf(campaign, "Widgets").asMap();
}

std::string CampaignManager::messageOf(const std::string& campaign)
{
    return propOf(campaign, "Message").asString();
}

int CampaignManager::campaignKind(const std::string& campaign)
{
    return valuesOf(campaign).contains("IAPCredits") ? 0 : 1;
}

ValueMap CampaignManager::mergedValues(const Names& campaigns)
{
    ValueMap merged;
    for (const std::string& campaign : campaigns)
        addEntriesFromDictionary(valuesOf(campaign), merged);

    const Defaults& tuning = Defaults::getInstance();
    ValueMap values;
    // Only keys that some campaign sets are taken from the tuning files, so the result never holds
    // a key that no campaign brought.
    for (const auto& [key, value] : tuning.defaults())
        if (tuning.isKey(key) && merged.contains(key))
            values.emplace(key, value);
    addEntriesFromDictionary(merged, values);
    return values;
}

void CampaignManager::applySuggestionsToValues(ValueMap& values)
{
    bool isAsked = false;
    map_get(values, "ApplySuggestions", isAsked);
    if (!isAsked)
        return;
    Defaults& tuning = Defaults::getInstance();
    // Packs are counted from 1 and list places from 0: suggested pack 3 is place 2.
    const int pack = tuning.suggestedCoinsPack() - 1;
    // Replaces only what the campaign already has. Adding "IAPCredits" here would turn an
    // announcement into a sale for campaignKind.
    const auto replace = [&values](const char* key, Value value) {
        if (const auto entry = values.find(key); entry != values.end())
            entry->second = std::move(value);
    };
    // Built on the usual amounts, not the campaign's own: packs other than the suggested one go
    // back to their usual coins.
    replace("IAPCredits",
            withEntry(tuning.default_iapCredits(), pack, tuning.suggestedCoinsPackCredits()));
    replace(
        "IAPPercentFree",
        withEntry(tuning.default_iapPercentFree(), pack, tuning.suggestedCoinsPackPercentFree()));
    replace("IAPBestOption", pack);
}

std::string CampaignManager::campaignAffectingProduct(const std::string& productId,
                                                      std::int64_t amount)
{
    Defaults& tuning = Defaults::getInstance();
    // A negative index becomes a huge one here and so fails the size check in coinsIn, which then
    // gives the fallback.
    const auto pack = static_cast<std::size_t>(AppInfo::getIAPIndex(productId));
    const auto coinsIn = [pack](const std::vector<std::int64_t>& list, std::int64_t missing) {
        return pack < list.size() ? list[pack] : missing;
    };
    const std::int64_t usual = coinsIn(tuning.default_iapCredits(), amount);
    std::string affecting;
    for (const std::string& name : activeCampaigns()) {
        std::string credits;
        if (!map_get(valuesOf(name), "IAPCredits", credits))
            continue;
        const std::int64_t own = coinsIn(vIntsFromStr(credits), usual);
        // It must give more than usual and exactly what the tuning values give now. With 100 as
        // usual and 150 now, a campaign with 120 is passed over and one with 150 is named. If
        // several match, the last one in the list is.
        if (own > usual && own == coinsIn(tuning.iapCredits(), usual))
            affecting = name;
    }
    return affecting;
}
