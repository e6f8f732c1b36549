/*
 * Keeps a queue of banners and slides them through one after another. A banner's own action
 * sequence drives the queue: near its end it calls processNextNotification, which starts the next
 * one. The queue and the current banner are shared by the whole program.
 */
#include "shell/NotificationManager.h"

#include "stage/Scenes.h"
#include "stage/actions/Actions.h"
#include "ui/Layout.h"

#include <deque>

using stage::Ref;

namespace {

std::deque<Ref<NotificationBanner>> _notificationsQueue;
Ref<NotificationBanner> _currentNotification;

}

void NotificationManager::queueNotification(NotificationBanner* banner)
{
    _notificationsQueue.emplace_back(banner);
    processNotificationQueue();
}

void NotificationManager::processNotificationQueue()
{
    // Running actions are the sign that a banner is still on its way; a newly queued one then just
    // waits.
    if (_currentNotification && _currentNotification->getRunningActionCount() > 0)
        return;
    if (_currentNotification)
        _currentNotification->removeFromParent(); // its scene has gone, and its way with it
    _currentNotification = nullptr;
    if (_notificationsQueue.empty())
        return;
    // Held here before the queue lets go of it, so the banner stays alive until it has a parent.
    _currentNotification = _notificationsQueue.front();
    _notificationsQueue.pop_front();

    NotificationBanner* banner = _currentNotification.get();
    stage::Node* above = stage::scenes().getNotificationNode();
    const float rest = above ? sideMargin() : 0;
    const float away = rest + pick(350.0f, 175.0f);
    banner->setPosition(away, 0);
    (above ? above : stage::scenes().getRunning())->addChild(banner);
    // The way takes 0.5 + 3 + 0.75 = 4.25 seconds. The next banner is started before this one
    // removes itself.
    banner->runAction(stage::sequence({
        stage::call([banner] { banner->fired(); }),
        stage::place({away, 0}),
        stage::easeOut(stage::moveTo(0.5f, {rest, 0}), 2),
        stage::wait(3),
        stage::easeIn(stage::moveTo(0.75f, {away, 0}), 2),
        stage::hide(),
        stage::call(processNextNotification),
        stage::removeSelf(),
    }));
}

void NotificationManager::processNextNotification()
{
    // Cleared first, because the calling sequence is still running and processNotificationQueue
    // would otherwise take the banner for busy and return.
    _currentNotification = nullptr;
    processNotificationQueue();
}

void NotificationManager::forgetAll()
{
    _notificationsQueue.clear();
    _currentNotification = nullptr;
}
