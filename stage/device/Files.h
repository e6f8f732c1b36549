#pragma once

#include "base/Value.h"

#include <string>
#include <unordered_map>
#include <vector>

namespace stage {

// The files that ship with the game, and the game's private folder.
class Files {
public:
    // Makes "Documents/" in the private folder.
    Files(const std::string& packagedFolder, const std::string& writablePath);

    // Ends in "/".
    const std::string& getWritablePath() const { return writablePath; }

    // The path of a packaged file by its name, or "" when there is none; an absolute path that
    // exists is its own. The documents folder is never searched: who wants a downloaded file
    // first asks for it by its path.
    std::string getFullPath(const std::string& name) const;
    // Further folders of packaged files, searched first to last before the main one.
    void addSearchFolder(const std::string& folder);
    void setMissingFilesReported(bool reported) { missingReported = reported; }
    bool areMissingFilesReported() const { return missingReported; }
    // Looks for the packaged files anew.
    void forgetIndex() { index.clear(); }

    // By name or path.
    bool exists(const std::string& file) const; // false for a folder
    bool folderExists(const std::string& path) const;
    bool makeFolder(const std::string& path) const;
    std::int64_t getSize(const std::string& file) const; // -1 without a file
    std::string read(const std::string& file) const; // "" on failure
    // Written whole under another name and moved into place: a file is the old one or the new.
    bool write(const std::string& path, const std::string& content) const;
    bool remove(const std::string& path) const;
    bool rename(const std::string& from, const std::string& to) const;
    std::string md5(const std::string& file) const; // lower-case hexadecimal

    // Property lists; an unreadable file gives an empty map.
    ValueMap readMap(const std::string& file) const;
    bool writeMap(const std::string& path, const ValueMap& map) const;

private:
    std::string find(const std::string& name) const;

    std::string packagedFolder;
    std::string writablePath;
    std::vector<std::string> searchFolders;
    bool missingReported = true;
    // Packaged files that were found, name -> path. What is missing is asked for again each time:
    // files arrive while the game runs.
    mutable std::unordered_map<std::string, std::string> index;
};

Files& files();

// As long as it stands, a missing file is no news: for whoever looks for many that may be missing.
class MissingFilesUnreported {
public:
    MissingFilesUnreported() { files().setMissingFilesReported(false); }
    ~MissingFilesUnreported() { files().setMissingFilesReported(before); }
    MissingFilesUnreported(const MissingFilesUnreported&) = delete;
    MissingFilesUnreported& operator=(const MissingFilesUnreported&) = delete;

private:
    const bool before = files().areMissingFilesReported();
};

}
