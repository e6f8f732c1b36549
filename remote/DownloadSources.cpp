// Which files there are to fetch: tuning values, what has become too old, adverts, skins, and the
// files of the titles.

#include "base/Paths.h"
#include "game/ZumoraDovelGame.h"
#include "remote/Corrections.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "remote/StorageNames.h"
#include "shell/SkinManager.h"
#include "stage/device/Files.h"
#include "ui/sheets/AssetNames.h"

namespace {

std::string joined(const std::string& folder, const std::string& name)
{
    return stringByAppendingPathComponent(folder, name);
}

// Folders are maps with something in them; the value of a file doesn't matter.
void collectFilesFromDirectory(const ValueMap& folder, const std::string& path,
                               std::vector<std::string>& paths)
{
    // The path grows by one name per level: "games/a" with a folder "sounds" that holds "win.ogg"
    // gives "games/a/sounds/win.ogg". The platform's form of a name is made only at the end, from
    // the full path.
    for (const auto& [name, content] : folder)
        if (!content.asMap().empty())
            collectFilesFromDirectory(content.asMap(), joined(path, name), paths);
        else
            paths.push_back(getFilenameByPlatform(joined(path, name)));
}

void addAdverts(std::vector<GDFile>& files)
{
    // The copy is looked for under the bare name; the folder belongs only to the path to fetch.
    const auto add = [&files](const std::string& name) {
        if (!GameDownloader::getInstance().hasSoundCopy(name))
            files.push_back({joined("misc/ads", name), miscellaneous});
    };
    // An app without a video or a still is passed over as a whole, even if it has a banner. The
    // banner alone is optional.
    for (const Value& app : Defaults::getInstance().promotedApps()) {
        std::string video;
        std::string still;
        std::string banner;
        if (!map_get(app.asMap(), "FileAdVideo", video)
            || !map_get(app.asMap(), "FileAdStill", still))
            continue;
        add(video);
        add(dname(still));
        if (map_get(app.asMap(), "PlayBanner", banner))
            add(banner);
    }
}

void addSkins(std::vector<GDFile>& files)
{
    for (const SkinManager::SkinCfg& skin : SkinManager::getInstance().skins()) {
        const auto add = [&](const std::string& name) {
            if (!GameDownloader::getInstance().hasSoundCopy(name))
                files.push_back({joined(joined("misc/skins", skin.folder), name), "skins"});
        };
        // Both pictures are optional: an empty name must not get as far as add(), which would
        // queue the skin's folder as if it were a file.
        if (!skin.launchScreen.empty())
            add(Hdname(skin.launchScreen));
        if (!skin.tapParticle.empty())
            add(skin.tapParticle);
    }
}

}

std::vector<std::string> GameDownloader::collectFiles(const std::string& gameName)
{
    std::vector<std::string> paths;
    const std::string list = HDname(gameName + "-resources.plist");
    collectFilesFromDirectory(stage::files().readMap(list), joined("games", gameName), paths);
    return paths;
}

std::vector<std::string> GameDownloader::pictureNames(const std::string& gameName)
{
    std::vector<std::string> names;
    // The ending is compared after the platform's form of the name was made, and case counts.
    for (const std::string& path : collectFiles(gameName))
        if (path.ends_with(".png") || path.ends_with(".jpg"))
            names.push_back(nameOnDevice(path));
    return names;
}

std::vector<GDFile> GameDownloader::collectFilesToDownload()
{
    std::vector<GDFile> files;
    // Tuning files are listed even when the device has them, since their content may have changed.
    // Adverts and skins are listed only without a sound copy.
    for (const std::string& name : Defaults::getInstance().fileNames())
        files.push_back({name, miscellaneous});
    countFilesOfGames();
    std::ranges::move(corrections::missing(), std::back_inserter(files));
    addAdverts(files);
    addSkins(files);
    return files;
}

std::vector<GDFile> ZDGameDownloader::collectFilesToDownload()
{
    // This has to come first: it fills the sets of missing files from which downloadGame() takes
    // its paths.
    std::vector<GDFile> files = GameDownloader::collectFilesToDownload();
    // These files aren't in the returned list. downloadGame() puts them at the front of the queue
    // itself, while the caller adds the returned ones at the back.
    for (const int gameId : ZumoraDovelGame::getInstance().promoGames())
        downloadGame(gameId, true);
    return files;
}
