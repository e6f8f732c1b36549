#include "game/account/FBProfilePictureSprite.h"

#include "base/Value.h"
#include "game/account/FBFileDownloader.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Sprite.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

#include <algorithm>

namespace {

// The file with the picture; "" when it must be fetched first.
std::string pictureOf(const std::string& userId)
{
    const std::string path = FBFileDownloader::fbProfilePicturePathFor(userId);
    if (path.empty())
        return path;
    if (const std::string packaged = userId + ".jpg"; stage::files().exists(packaged))
        return packaged;
    return stage::files().getSize(path) > 0 ? path : std::string();
}

}

FBProfilePictureSprite::FBProfilePictureSprite() = default;

FBProfilePictureSprite::~FBProfilePictureSprite() { removeListener(); }

bool FBProfilePictureSprite::init(const std::string& userId, stage::Size size)
{
    pictureNode = createSprite(Hdname("FBProfilePictureBlank.png"));
    if (!pictureNode)
        return false;
    addChild(pictureNode);
    pictureSize = size;
    setUserId(userId);
    return true;
}

void FBProfilePictureSprite::setUserId(const std::string& userId)
{
    if (!userId.empty() && userId == pictureUserId)
        return;
    pictureUserId = userId;
    removeListener();
    const std::string picture = pictureOf(userId);
    show(picture.empty() ? Hdname("FBProfilePictureBlank.png") : picture);
    if (!picture.empty() || userId.empty())
        return;
    downloadListener = stage::events().listen("FB_FILE_DOWNLOADED", [this](void* file) {
        fileDownloaded(required(*static_cast<const ValueMap*>(file), "id").asString());
    });
    FBFileDownloader::getInstance().addToFBDownloadQueue(userId, true);
}

void FBProfilePictureSprite::setSizeInPoints(stage::Size size)
{
    pictureSize = size;
    fillGivenSize();
}

// A file that is no picture changes nothing.
void FBProfilePictureSprite::show(const std::string& file)
{
    if (stage::Texture* texture = stage::textures().get(file))
        pictureNode->setTexture(texture);
    fillGivenSize();
}

void FBProfilePictureSprite::fillGivenSize()
{
    const stage::Size whole = pictureNode->getTexture()->getContentSize();
    const float scale
        = std::max(pictureSize.width / whole.width, pictureSize.height / whole.height);
    const stage::Size shown = pictureSize / scale;
    pictureNode->setTextureRect({(whole.width - shown.width) / 2, (whole.height - shown.height) / 2,
                                 shown.width, shown.height});
    pictureNode->setScale(scale);
}

void FBProfilePictureSprite::fileDownloaded(const std::string& id)
{
    if (id != pictureUserId)
        return;
    show(FBFileDownloader::fbProfilePicturePathFor(id));
    removeListener();
}

void FBProfilePictureSprite::removeListener()
{
    stage::events().remove(downloadListener.get());
    downloadListener = nullptr;
}
