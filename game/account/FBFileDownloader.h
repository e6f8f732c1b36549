#pragma once

#include "base/Singleton.h"

#include <set>
#include <string>

// Fetches the pictures of players, each once, and posts "FB_FILE_DOWNLOADED" with a `ValueMap` that
// has the player's "id".
//
// An id is that of an account of the social network, a short one that of a made-up player. It may
// be the address of any other picture, too, and it often comes from another player's game.
class FBFileDownloader: public Singleton<FBFileDownloader> {
public:
    // Where the picture is or will be; "" for an id that can't have any.
    static std::string fbProfilePicturePathFor(const std::string& id);
    // Fetches a picture that isn't there yet, or any when forced.
    void addToFBDownloadQueue(const std::string& id, bool force);
    // The picture goes, also one that is on its way.
    void forget(const std::string& id);
    // Digits only. Another player's id has to be one before anything is fetched for it.
    static bool isAccount(const std::string& id);
    static bool isVirtualPlayer(const std::string& id);

private:
    void downloadFile(const std::string& id);
    void fileDownloaded(const std::string& id, const std::string& picture);

    std::set<std::string> pendingIds;
};
