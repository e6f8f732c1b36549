#pragma once

#include "stage/Counted.h"

#include <functional>
#include <string>

class ZDMainScene;
class ZDReelsNode;

// Builds the reels of a title for a scene. Null when the title can't be played.
using TitleFactory = std::function<ZDReelsNode*(int gameId, ZDMainScene* scene)>;

template<class Reels>
TitleFactory instanceCreator()
{
    return [](int gameId, ZDMainScene* scene) -> ZDReelsNode* {
        return stage::create<Reels>(gameId, scene);
    };
}

// The catalogue knows each title by the name of its reels' class. A title makes itself known while
// the library is being loaded (`IN_CATALOGUE`); a later factory takes the place of an earlier one.
bool registerTitle(const std::string& reelsClass, TitleFactory factory);
// Empty for a title that isn't part of this build.
TitleFactory titleFactoryFor(const std::string& reelsClass);
