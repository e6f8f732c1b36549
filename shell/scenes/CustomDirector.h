#pragma once

#include "stage/Scenes.h"

#include <functional>

// The stack of scenes, for those who leave a scene in a way of their own.
class CustomDirector {
public:
    // Leaves the top scene through what the factory makes of the scene below it. Without one below,
    // the app ends.
    static void
    popSceneWithTransition(const std::function<stage::Scene*(stage::Scene* revealed)>& factory);

    static stage::Scene* topScene() { return stage::scenes().getTop(); }
    static bool isSceneStacked(const stage::Scene* scene);
    // The stack itself goes by two names.
    static const std::vector<stage::Ref<stage::Scene>>& sceneStack()
    {
        return stage::scenes().getStack();
    }
    static const std::vector<stage::Ref<stage::Scene>>& scenesStack() { return sceneStack(); }
};
