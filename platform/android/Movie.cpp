#include "platform/android/Movie.h"

#include "platform/android/Jni.h"
#include "stage/Events.h"
#include "stage/GameThread.h"
#include "stage/Scenes.h"
#include "stage/device/Files.h"
#include "stage/device/View.h"
#include "stage/nodes/DrawNode.h"
#include "stage/nodes/VideoNode.h"

using stage::create;

namespace {

// The one movie that plays. Never destroyed: at the end of the process its nodes have lost their
// stage.
struct Movie {
    std::function<void()> completion;
    stage::Ref<stage::Node> videoNode;
    stage::Ref<stage::EventListener> backgroundListener;
};
Movie& movie = *new Movie;

void addNativeCloseButton() { jni::callActivity("video_addCloseButton", "()V"); }

void removeNativeCloseButton() { jni::callActivity("video_removeCloseButton", "()V"); }

void itemDidFinishPlaying()
{
    removeVideoPlayer();
    if (const auto completion = std::exchange(movie.completion, nullptr))
        completion();
}

void endInBackground()
{
    if (!movie.videoNode)
        return;
    removeVideoPlayer();
    movie.completion = nullptr; // a late press on the close button must not leave another scene
    stage::scenes().pop();
}

stage::Node* makeVideoNode(const std::string& file, stage::VideoNode* player)
{
    const stage::Size size = stage::view().getVisibleRect().size;
    auto* const holder = create<stage::Node>();
    holder->addChild(create<stage::ColorBox>(stage::Color::black, 255, size));
    player->setContentSize(size);
    player->setAnchorPoint({0.5f, 0.5f});
    player->setPosition(size.width / 2, size.height / 2);
    player->setFile(file);
    player->setFullScreen(true);
    player->setKeepsAspectRatio(true);
    player->eventHandler = [](stage::VideoNode*, stage::VideoNode::Event event) {
        if (event == stage::VideoNode::Event::Completed)
            itemDidFinishPlaying();
    };
    holder->addChild(player);
    return holder;
}

}

void playMovie(const std::string& file, std::function<void()> completion, float closeButtonDelay)
{
    if (!stage::files().exists(file))
        return;
    removeVideoPlayer();
    auto* const scene = create<stage::Scene>();
    stage::scenes().push(scene);
    movie.completion = std::move(completion);

    auto* const player = create<stage::VideoNode>();
    movie.videoNode = makeVideoNode(file, player);
    movie.videoNode->scheduleOnce("showVideoCloseButton", closeButtonDelay, addNativeCloseButton);
    scene->addChild(movie.videoNode.get(), 1);
    player->play();
    movie.backgroundListener
        = stage::events().listen("ApplicationDidEnterBackground", [](void*) { endInBackground(); });
}

void removeVideoPlayer()
{
    removeNativeCloseButton();
    if (const auto listener = std::exchange(movie.backgroundListener, nullptr))
        stage::events().remove(listener.get());
    if (const auto node = std::exchange(movie.videoNode, nullptr))
        node->removeFromParent();
}

extern "C" JNIEXPORT void JNICALL
Java_net_pellwyn_zumora_ZumoraActivity_videoCloseButtonClicked(JNIEnv*, jobject)
{
    stage::post(itemDidFinishPlaying);
}
