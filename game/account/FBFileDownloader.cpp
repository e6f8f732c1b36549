#include "game/account/FBFileDownloader.h"

#include "base/Paths.h"
#include "base/Strings.h"
#include "base/Value.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/PluginFacebook.h"
#include "remote/Defaults.h"
#include "stage/device/Files.h"
#include "stage/device/Http.h"
#include "stage/drawing/Texture.h"
#include "ui/text/FillText.h"

namespace {

constexpr const char* freeGiftSender = "FBFreeGift";

bool isAddress(const std::string& id) { return id.find("http") != std::string::npos; }

// Only ever the name of a picture: the folder holds files that decide over the game.
std::string pictureName(const std::string& id)
{
    if (!isAddress(id))
        return id.empty() ? id : id + ".jpg";
    const std::string name = getLastPathComponent(id.substr(0, id.rfind('?')));
    const std::string extension = getPathExtension(name, true);
    const bool isPicture = extension == "jpg" || extension == "jpeg" || extension == "png";
    return name.empty() || isPicture ? name : name + ".jpg";
}

std::string pictureAddress(const std::string& id)
{
    if (isAddress(id))
        return id;
    if (FBFileDownloader::isVirtualPlayer(id))
        return fillText(Defaults::getInstance().virtualPlayersPicPathMask(), {url_encode(id)});
    return PluginFacebook::graphUrl(url_encode(id) + "/picture", {{"type", "large"}});
}

}

std::string FBFileDownloader::fbProfilePicturePathFor(const std::string& id)
{
    if (id == freeGiftSender)
        return stage::files().getFullPath("zkpic.jpg");
    const std::string name = pictureName(id);
    const bool isSafe = !name.empty() && name.find('/') == std::string::npos
        && name.find("..") == std::string::npos && name.find('\0') == std::string::npos;
    return isSafe ? udocs(name) : std::string();
}

bool FBFileDownloader::isAccount(const std::string& id)
{
    return !id.empty() && id.find_first_not_of("0123456789") == std::string::npos;
}

bool FBFileDownloader::isVirtualPlayer(const std::string& id)
{
    return !id.empty() && id.size() <= 4;
}

void FBFileDownloader::addToFBDownloadQueue(const std::string& id, bool force)
{
    const std::string path = fbProfilePicturePathFor(id);
    if (path.empty() || id == freeGiftSender || pendingIds.contains(id))
        return;
    if (force || stage::files().getSize(path) <= 0) {
        pendingIds.insert(id);
        downloadFile(id);
    }
}

void FBFileDownloader::forget(const std::string& id)
{
    pendingIds.erase(id);
    const std::string path = fbProfilePicturePathFor(id);
    if (path.empty() || !stage::files().exists(path))
        return;
    stage::files().remove(path);
    stage::textures().drop(path);
}

void FBFileDownloader::downloadFile(const std::string& id)
{
    stage::http().send({.url = pictureAddress(id)}, [this, id](const stage::HttpAnswer& answer) {
        fileDownloaded(id, answer.succeeded ? answer.body : "");
    });
}

void FBFileDownloader::fileDownloaded(const std::string& id, const std::string& picture)
{
    if (pendingIds.erase(id) == 0)
        return; // nobody wants it any more
    const std::string path = fbProfilePicturePathFor(id);
    // A page of somebody's network instead would stay for ever.
    if (stage::Image::decode(picture).isEmpty() || !stage::files().write(path, picture))
        return;
    stage::textures().drop(path);
    ValueMap file{{"id", id}};
    CurrentDevice::forceDispatchEvent("FB_FILE_DOWNLOADED", &file);
}
