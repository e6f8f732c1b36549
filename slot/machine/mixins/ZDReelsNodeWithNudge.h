#pragma once

#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/mixins/WithNudge.h"

// A machine with the usual nudge. One with rules of its own has its `WithNudge` as a member, on any
// base.
class ZDReelsNodeWithNudge: public virtual ZDReelsNode {
public:
    WithNudge nudge{*this};
};
