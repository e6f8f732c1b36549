#include "game/ZumoraGame.h"
#include "stage/GameThread.h"
#include "stage/Geometry.h"

void ZumoraGame::runOnMainThread(std::function<void()> work) { stage::post(std::move(work)); }
std::string ZumoraGame::validateEmail(const std::string& text) { return text; }
void ZumoraGame::setOneSignalUserId(const std::string&) {}
void ZumoraGame::showTouchParticles(stage::Vec2) {}
void ZumoraGame::getFreeCoinsByEmail(int, bool) {}
void ZumoraGame::sendFreeCoinsByEmail(int, const std::string&) {}
