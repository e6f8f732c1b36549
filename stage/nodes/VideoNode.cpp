/*
 * Reports a movie as playing and, by a timer, as completed on the next frame; a stop before that
 * cancels the timer.
 */
#include "stage/nodes/VideoNode.h"

#include "stage/Timers.h"

namespace stage {
namespace {

const std::string endOfMovie = "VideoNode::end";

}

void VideoNode::play()
{
    report(Event::Playing);
    scheduleOnce(endOfMovie, Timers::nextFrame, [this] { report(Event::Completed); });
}

void VideoNode::stop()
{
    if (!isScheduled(endOfMovie))
        return;
    unschedule(endOfMovie);
    report(Event::Stopped);
}

void VideoNode::report(Event event)
{
    // The handler may release this node or replace eventHandler, so both are held until it
    // returns.
    const Ref<VideoNode> alive(this);
    const auto handler = eventHandler;
    if (handler)
        handler(this, event);
}

}
