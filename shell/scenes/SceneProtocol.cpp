/*
 * Finds the running scene and casts it dynamically, which gives null both for no scene and for one
 * of another type.
 */
#include "shell/scenes/SceneProtocol.h"

#include "shell/scenes/CommonScene.h"
#include "stage/Scenes.h"

SceneProtocol* SceneProtocol::runningScene()
{
    return dynamic_cast<SceneProtocol*>(stage::scenes().getRunning());
}

stage::Node* SceneProtocol::contentNode()
{
    const auto* scene = dynamic_cast<const CommonScene*>(stage::scenes().getRunning());
    return scene ? scene->contentNode() : nullptr;
}
