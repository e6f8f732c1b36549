#include "remote/GameDownloader.h"

#include "platform/android/ReachabilityMonitor.h"

bool GameDownloader::internetConnectionStatus()
{
    return ReachabilityMonitor::getInstance()->currentReachabilityStatus() != 0;
}
