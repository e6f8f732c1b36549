/*
 * Passes the plays of a machine on to a listener from outside. join() hangs a named node on the
 * reels, and the mechanism inside it forwards the machine's calls to whichever of the listener's
 * functions are set.
 */
#include "tests/titles/playthrough/Onlooker.h"

#include "slot/machine/ZDReelsNode.h"

namespace {

constexpr const char* seatName = "Onlooker";

struct Listening: Mechanism {
    Listening(ZDReelsNode& reels, const Onlooker& onlooker): Mechanism(reels), onlooker(onlooker) {}

    void willPlay() override
    {
        if (onlooker.willPlay)
            onlooker.willPlay();
    }
    void reelsStarted() override
    {
        if (onlooker.willDraw)
            onlooker.willDraw();
    }

    // A copy, so the caller's own Onlooker may go at once.
    Onlooker onlooker;
};

// A mechanism must go before its reels do.
struct Seat: stage::Node {
    void cleanUp() override
    {
        listening.reset();
        Node::cleanUp();
    }

    std::optional<Listening> listening;
};

}

void Onlooker::join(ZDReelsNode& reels) const
{
    if (!reels.getChildByName(seatName))
        reels.addChild(stage::create<Seat>(), 0, seatName);
    // emplace() destroys an earlier Listening first, so one seat never holds two.
    static_cast<Seat*>(reels.getChildByName(seatName))->listening.emplace(reels, *this);
}
