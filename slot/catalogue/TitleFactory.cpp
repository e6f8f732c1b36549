/*
 * Keeps a map from class names to factories, which registerTitle fills and createGameNode reads:
 * the id gives the class name, and that gives the factory.
 */
#include "slot/catalogue/TitleFactory.h"

#include "game/ZumoraDovelGame.h"
#include "slot/machine/ZDReelsNode.h"

#include <map>

namespace {

// Made on first use, since titles register before `main` runs.
std::map<std::string, TitleFactory>& factories()
{
    static std::map<std::string, TitleFactory> byClass;
    return byClass;
}

}

bool registerTitle(const std::string& reelsClass, TitleFactory factory)
{
    factories()[reelsClass] = std::move(factory);
    return true;
}

TitleFactory titleFactoryFor(const std::string& reelsClass)
{
    const auto found = factories().find(reelsClass);
    return found == factories().end() ? nullptr : found->second;
}

ZDReelsNode* ZumoraDovelGame::createGameNode(int id, ZDMainScene* scene)
{
    const TitleFactory factory = titleFactoryFor(gameClass(id));
    // A class that isn't registered yields an empty function, and calling that would throw.
    return factory ? factory(id, scene) : nullptr;
}
