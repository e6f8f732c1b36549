/*
 * Adds laps to a reel's spin while it announces: 2.5 seconds at 4 laps a second make 10 more, part
 * laps dropped.
 */
#include "slot/machine/PreannounceSpinAction.h"

bool PreannounceSpinAction::init(int reel, SpinActionProtocol* owner, float seconds)
{
    preannounceTime = seconds;
    return SpinAction::init(reel, owner);
}

int PreannounceSpinAction::loopCountForOrder(int order)
{
    const float more = announces ? laps.pace.lapsPerSecond * preannounceTime : 0;
    return SpinAction::loopCountForOrder(order) + static_cast<int>(more);
}
