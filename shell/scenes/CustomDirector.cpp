/*
 * Pops first, so that the scene below is on top, and then replaces that one with the transition
 * that leads back to it.
 */
#include "shell/scenes/CustomDirector.h"

#include <algorithm>

void CustomDirector::popSceneWithTransition(
    const std::function<stage::Scene*(stage::Scene* revealed)>& factory)
{
    stage::scenes().pop();
    if (stage::Scene* revealed = topScene())
        stage::scenes().replace(factory(revealed));
}

bool CustomDirector::isSceneStacked(const stage::Scene* scene)
{
    return std::find(sceneStack().begin(), sceneStack().end(), scene) != sceneStack().end();
}
