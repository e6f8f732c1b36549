#pragma once

#include "stage/Node.h"

#include <functional>
#include <string>

namespace stage {

// Shows a movie file. On a desktop there is no player: it reports the end right after the start.
class VideoNode: public Node {
public:
    enum class Event { Playing = 0, Paused = 1, Stopped = 2, Completed = 3 };

    void setFile(const std::string& file) { this->file = file; }
    void setFullScreen(bool full) { fullScreen = full; }
    void setKeepsAspectRatio(bool keeps) { keepsAspectRatio = keeps; }
    std::function<void(VideoNode*, Event)> eventHandler;

    void play();
    void stop();

private:
    void report(Event event);
    std::string file;
    bool fullScreen = false;
    bool keepsAspectRatio = true;
};

}
