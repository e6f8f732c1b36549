#pragma once

#include "titles/common/celebrations/DeclaredCelebration.h"

// How the design of a mechanism names the celebration that it shall open:
// `.celebration = celebrationOf<ZDSomeCelebrationNode>`.
using CelebrationOpener = bool (*)(ZDReelsNode&, const Occasion&);

template<class Celebration>
bool celebrationOf(ZDReelsNode& title, const Occasion& occasion)
{
    return openCelebration<Celebration>(title, occasion);
}
