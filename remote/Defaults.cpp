/*
 * Builds the tuning values in layers and hands them to the keys. readDefaults() starts with the
 * packaged file, lays the downloaded files over it in the order of fileNames(), and gives each key
 * its base value. updateCampaignValues() adds the values of running campaigns, at most once a
 * minute, whenever a value is asked for. Two listeners repeat the reading when a tuning file
 * arrives or the player's tags change the list of files.
 */
#include "remote/Defaults.h"

#include "base/Dates.h"
#include "base/Lookup.h"
#include "base/Paths.h"
#include "platform/android/CurrentDevice.h"
#include "remote/StorageNames.h"
#include "stage/Events.h"
#include "stage/device/Files.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr double secondsBetweenCampaignLooks = 60;

// A source that nobody has set answers with an empty value: no tags, no version, no campaign.
template<class Answer>
Answer ask(const std::function<Answer()>& source)
{
    return source ? source() : Answer();
}

std::string overlayName(const std::string& tag)
{
    return stringByDeletingPathExtension(tuningFileName) + "[" + tag + "]."
        + getPathExtension(tuningFileName, true);
}

// What a key's special forms end in; of those that a map holds, the last one counts.
std::array<std::string, 3> formEndings(const std::string& appVersion)
{
    const std::string platform = "-" + CurrentDevice::platform();
    return {"", platform, platform + "-" + appVersion};
}

}

// Reads no file itself; the values come with readDefaults(), which needs the sources for tags and
// version.
Defaults::Defaults()
{
    // Below zero these numbers have a meaning of their own, such as -1 for any clock difference.
    clientTimeDiffToleranceKey.mayBeNegative = true;
    purchaseValidationMethodKey.mayBeNegative = true;
    hourlyBonusVideoFrequencyKey.mayBeNegative = true;
    const auto fileArrived = [this](void* file) {
        if (isTuningFile(textOf(*static_cast<const ValueMap*>(file), "FileName")))
            readDefaults();
    };
    const auto playerChanged = [this](void*) {
        // The player's state changes often, but the files matter only when the tags lead to other
        // names.
        if (fileNames() != namesRead)
            readDefaults();
    };
    downloads = stage::events().listen("GD_FILE_DOWNLOADED_NOTIFICATION", fileArrived);
    playerChanges = stage::events().listen("STATE_UPDATED", playerChanged);
}

Defaults::~Defaults()
{
    // The listeners hold a bare pointer to this object, so they must go with it.
    stage::events().remove(downloads);
    stage::events().remove(playerChanges);
}

std::vector<std::string> Defaults::fileNames() const
{
    std::vector<std::string> names{tuningFileName};
    // Later names win over earlier ones, so the order of the tags decides between overlays. A tag
    // that doesn't make a proper file name is skipped.
    for (const Value& tag : ask(sources.playerTags))
        if (const std::string name = overlayName(tag.asString()); isFileName(name))
            names.push_back(name);
    return names;
}

void Defaults::readDefaults()
{
    files = stage::files().readMap(tuningFileName);
    namesRead = fileNames();
    for (const std::string& name : namesRead) {
        if (!stage::files().exists(udocs(name)))
            continue;
        ValueMap downloaded = stage::files().readMap(udocs(name));
        // Blanks must go before the merge, or they would hide the values of earlier files.
        dropBlanks(downloaded);
        // merge() moves over only the keys that the downloaded map lacks. {A: 5} over {A: 1, B: 2}
        // becomes {A: 5, B: 2}.
        downloaded.merge(files);
        files = std::move(downloaded);
    }

    const auto endings = formEndings(ask(sources.appVersion));
    // The forms are read after all files are merged, so a platform's value from the main file
    // beats a plain value from an overlay.
    for (TuningKey* key : keys)
        for (const std::string& ending : endings)
            key->readBase(files, key->name + ending);
}

void Defaults::updateCampaignValues()
{
    // A clock that was set back counts as time gone by, too.
    const double now = currentDate();
    // While a campaign is being found the time isn't marked, so the next getter tries again.
    if (std::abs(now - campaignsAsked) <= secondsBetweenCampaignLooks
        || ask(sources.isFindingCampaign))
        return;
    // Marked first: whoever finds the campaigns asks for tuning values.
    campaignsAsked = now;

    ValueMap values = ask(sources.campaignValues);
    dropBlanks(values);
    const auto endings = formEndings(ask(sources.appVersion));
    for (TuningKey* key : keys) {
        for (const std::string& ending : endings)
            key->readCampaign(values, key->name + ending);
        // Set for every key at each look, so that a key leaves the campaign when the values no
        // longer name it.
        key->isInCampaign = values.contains(key->name);
    }
}

void Defaults::invalidateCache()
{
    // Minus infinity makes the time gone by infinite, so the look is due whatever the clock says.
    campaignsAsked = never;
    updateCampaignValues();
}

std::string Defaults::text(const std::string& key, std::size_t piece)
{
    // Getters do this by themselves; a key found by its name has to be brought up to date here.
    updateCampaignValues();
    const TuningKey* found = find(key);
    return found ? found->text(piece) : "";
}

TuningKey* Defaults::find(const std::string& name) const
{
    const auto found = std::ranges::find(keys, name, &TuningKey::name);
    return found == keys.end() ? nullptr : *found;
}

void Defaults::dropBlanks(ValueMap& values) const
{
    std::erase_if(values, [this](const auto& entry) {
        // Cuts the platform and version off: "IAPCredits-Android-1.2" is judged by the rule of
        // "IAPCredits". Entries that belong to no key are kept.
        const TuningKey* key = find(entry.first.substr(0, entry.first.find('-')));
        return key && !key->mayBeBlank() && entry.second.asString().empty();
    });
}
