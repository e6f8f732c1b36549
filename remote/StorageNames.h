#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// Where the files that players download lie. Each has a path such as "games/rudirav/symbols.png".
// Remotely it is scattered over 26 buckets, on the device it lies flat in the documents folder.

// The main file of the tuning values.
constexpr const char* tuningFileName = "zumoradovel-defaults.plist";
// That file, or the overlay of a tag.
bool isTuningFile(std::string_view name);
// When a campaign runs, and what it brings.
bool isSchedule(std::string_view name);

// An object of the remote storage: "d.zk" and "8542-symbols.png".
struct StoredObject {
    std::string bucket;
    std::string key;
};

// The object of a path; the folder is the edition's own ("zk" has none).
StoredObject hash_prefix(const std::string& path, const std::string& folder);
std::uint32_t hashOn(std::string_view text);

// The name that the file of a path gets on the device. "" for one that may not lie there: paths
// come from outside, and the folder holds files that decide over the game. Those are taken only
// from the remote folder where they belong.
std::string nameOnDevice(const std::string& path);
