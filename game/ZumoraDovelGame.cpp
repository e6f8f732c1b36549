#include "game/ZumoraDovelGame.h"

#include "edition/AppInfo.h"
#include "remote/Defaults.h"
#include "shell/SkinManager.h"
#include "shell/SoundManager.h"

void ZumoraDovelGame::createInstances()
{
    AppInfo::getInstance();
    ZDDefaults::getInstance();
    ZDSoundManager::getInstance();
    SkinManager::getInstance();
}

void ZumoraDovelGame::addRunTasks(std::vector<RunTask>& tasks)
{
    tasks.push_back({"Creating singletons", [] { Defaults::getInstance().readDefaults(); }});
    ZumoraGame::addRunTasks(tasks);
}
