/*
 * Keeps each mechanism in its reels' list while it lives.
 */
#include "slot/machine/course/Mechanism.h"

#include "slot/machine/ZDReelsNode.h"

Mechanism::Mechanism(ZDReelsNode& reels): reels(reels) { reels.mechanisms.push_back(this); }

Mechanism::~Mechanism() { std::erase(reels.mechanisms, this); }
