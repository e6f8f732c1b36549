#pragma once

#include "stage/Node.h"

#include <string>

namespace stage {
class EventListener;
class Sprite;
}

// The picture of a player, centred on the node's position. It covers the whole size and is cut to
// it; until it has been fetched, a blank one stands there. For the ids see FBFileDownloader.
class FBProfilePictureSprite: public stage::Node {
public:
    FBProfilePictureSprite();
    ~FBProfilePictureSprite() override;
    using Node::init;
    bool init(const std::string& userId, stage::Size size); // false without the blank picture

    void setUserId(const std::string& userId);
    void setSizeInPoints(stage::Size size);

private:
    void show(const std::string& file);
    void fillGivenSize();
    void fileDownloaded(const std::string& id);
    void removeListener();

    std::string pictureUserId;
    stage::Size pictureSize;
    stage::Sprite* pictureNode = nullptr;
    stage::Ref<stage::EventListener> downloadListener; // while the picture is being fetched
};
