#pragma once

#include "slot/machine/SpinAction.h"

// A reel that spins longer while something is announced.
class PreannounceSpinAction: public SpinAction {
public:
    // The time is in seconds.
    bool init(int reel, SpinActionProtocol* owner, float preannounceTime);
    // For the next spin.
    void setPreannounce(bool announced) { announces = announced; }
    int loopCountForOrder(int order) override;

private:
    bool announces = false;
    float preannounceTime = 0;
};
