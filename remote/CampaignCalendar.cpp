/*
 * Works out from a schedule and the current date which run of a campaign counts now. The first end
 * leads, through repetitions by interval or by listed dates, to the end that counts, and the start
 * is then moved by the same whole seconds. Nothing is kept between calls.
 */
#include "remote/CampaignCalendar.h"

#include "base/Dates.h"

#include <algorithm>
#include <cmath>

namespace {

// Bounds the search: steps of a day reach about 27 years past the first end, steps of a minute
// only about a week.
constexpr int mostRepetitions = 10000;

double asTold(const Value& date, const ValueMap& schedule)
{
    bool isLocal = false;
    map_get(schedule, "ConvertToLocalDateTime", isLocal);
    return isLocal ? toLocalDate(date.asDouble()) : date.asDouble();
}

std::vector<double> readDates(const std::string& key, const ValueMap& schedule)
{
    ValueList list;
    map_get(schedule, key, list);
    std::vector<double> dates;
    for (const Value& date : list)
        dates.push_back(asTold(date, schedule));
    return dates;
}

// The first listed date whose run isn't over wins, so the order of the list matters. With a first
// run from 100 to 160, dates 300 and 500, and now 350, the answer is 360.
double endOfRepetitionAtDates(const ValueMap& schedule, double end)
{
    const double duration = end - readDate("StartDateTime", schedule);
    for (const double start : readDates("RepeatAt", schedule))
        if (start + duration >= currentDate())
            return start + duration;
    return end;
}

double endOfRepetitionWithInterval(const ValueMap& schedule, double end, int interval)
{
    std::vector<double> excluded = readDates("ExcludeDates", schedule);
    // The check in dateIsExcludedFrom is for equality, so these dates must lose their time of day
    // first.
    std::ranges::transform(excluded, excluded.begin(), removeTimeInfo);
    const double now = currentDate();
    double candidate = end;
    for (int i = 0; i <= mostRepetitions; ++i) {
        if (candidate >= now && !dateIsExcludedFrom(candidate, excluded))
            return candidate;
        candidate = addTimeOffset(interval, candidate);
    }
    return end;
}

}

double readDate(const std::string& key, const ValueMap& schedule)
{
    Value date;
    map_get(schedule, key, date);
    return asTold(date, schedule);
}

double addTimeOffset(std::int64_t seconds, double time)
{
    return std::trunc(time) + static_cast<double>(seconds);
}

bool dateIsExcludedFrom(double time, const std::vector<double>& days)
{
    return std::ranges::count(days, removeTimeInfo(time)) > 0;
}

double endDateFutureRepetition(const ValueMap& schedule)
{
    const double end = readDate("EndDateTime", schedule);
    // A first run that isn't over is taken as it is, without a look at "ExcludeDates".
    if (end > currentDate())
        return end;
    int interval = 0;
    map_get(schedule, "RepeatWithInterval", interval);
    return interval < 1 ? endOfRepetitionAtDates(schedule, end)
                        : endOfRepetitionWithInterval(schedule, end, interval);
}

Occurrence currentOccurrence(const ValueMap& schedule)
{
    const Occurrence first{readDate("StartDateTime", schedule), readDate("EndDateTime", schedule)};
    const double end = endDateFutureRepetition(schedule);
    if (end <= first.end)
        return first;
    // A first run from 100 to 160 and an end of 360 give a shift of 200, so the start becomes 300.
    const auto shift = static_cast<std::int64_t>(end - first.end);
    return {addTimeOffset(shift, first.start), end};
}
