/*
 * Turns the path of a file into its object in the remote storage and into its name on the device.
 * One hash of the path gives both the bucket and the number in the key, so a change to the
 * arithmetic would look for the files elsewhere. The name on the device drops the folder, so the
 * folder is checked first for the kinds of file that decide over the game.
 */
#include "remote/StorageNames.h"

#include "base/Paths.h"

#include <cstdio>

namespace {

struct Kind {
    std::string_view start;
    std::string_view end;
    std::string_view folder;

    constexpr bool includes(std::string_view name) const
    {
        return name.starts_with(start) && name.ends_with(end);
    }
};

constexpr Kind tuningValues{"zumoradovel-defaults", ".plist", ""};
constexpr Kind schedules{"", "-schedulle.plist", "campaign/"};
constexpr Kind definitions{"", "-math.plist", "games/"};
constexpr Kind kindsThatDecide[] = {tuningValues, schedules, definitions};
// What the player has chosen.
constexpr std::string_view ownFile = "options.cfg";

bool comesFrom(std::string_view folder, const Kind& kind)
{
    return kind.folder.empty() ? folder.empty() : folder.starts_with(kind.folder);
}

}

bool isTuningFile(std::string_view name) { return tuningValues.includes(name); }

bool isSchedule(std::string_view name) { return schedules.includes(name); }

std::uint32_t hashOn(std::string_view text)
{
    std::uint32_t hash = 0;
    for (const char letter : text) {
        // The sign is forced because plain char is unsigned on ARM Android: a byte above 127 would
        // give another hash there.
        hash += static_cast<std::uint32_t>(static_cast<signed char>(letter));
        hash += hash << 10;
        hash ^= hash >> 6;
    }
    hash += hash << 3;
    hash ^= hash >> 11;
    hash += hash << 15;
    return hash;
}

StoredObject hash_prefix(const std::string& path, const std::string& folder)
{
    // A hash of 1234567 gives the number 4567; the 123 before it leaves 19 modulo 26, so the
    // bucket is "t.zk".
    const std::uint32_t hash
        = hashOn(folder == "zk" ? path : stringByAppendingPathComponent(folder, path));
    char number[5];
    std::snprintf(number, sizeof number, "%04u", hash % 10000);
    return {static_cast<char>('a' + hash / 10000 % 26) + std::string(".zk"),
            std::string(number) + "-" + getLastPathComponent(path)};
}

std::string nameOnDevice(const std::string& path)
{
    const std::string name = getLastPathComponent(path);
    // Names that merely begin with "options.cfg" are refused too.
    if (!isFileName(name) || name.starts_with(ownFile))
        return {};
    // Keeps its slash at the end, so "games2/" doesn't pass for "games/".
    const std::string_view folder = std::string_view(path).substr(0, path.size() - name.size());
    // "campaign/zumoradovel-defaults.plist" gives "", since tuning values must come without a
    // folder.
    for (const Kind& kind : kindsThatDecide)
        if (kind.includes(name) && !comesFrom(folder, kind))
            return {};
    return name;
}
