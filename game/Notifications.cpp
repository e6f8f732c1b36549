// Push notifications, and the gifts that notifications and links bring.

#include "base/Lookup.h"
#include "edition/AppInfo.h"
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/coins/Claims.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "shell/Config.h"
#include "shell/PopUpManager.h"
#include "shell/dialogs/Dialog.h"
#include "stage/Scenes.h"
#include "stage/actions/Actions.h"

namespace {

constexpr const char* giftSource = "LinkCollect";
constexpr const char* popUp = "CollectableGift";
constexpr int popUpPriority = 50;
// Tags the waiting action, by which a second delayed request finds the first.
constexpr int registrationAction = 0x52454749; // one at a time

}

std::string ZumoraGame::getPushChannel() { return zrStatusName(zrStatus()); }

// True means that a code was taken and its gift asked for, not that the gift is good. When gifts
// can't be taken yet, the data stay as they are for a later call.
bool ZumoraGame::checkNotificationData()
{
    std::string gift = textOf(notificationData(), "code");
    if (gift.empty() || !canTakeGifts)
        return false;
    // Lets registerGiftNotices hold a place among the pop-ups before the answer is there.
    deepLinkPending = true;
    // The backend is asked by the plain id, while the player's record knows the gift by its
    // decorated name.
    if (CampaignManager::isReengagePromo(gift))
        gift = CampaignManager::undecorateReengagePromo(gift);
    const std::string address = textOf(notificationData(), "email");
    // Cleared before the call, so that the same code isn't sent again; the address has to be read
    // before this.
    notificationData().clear();
    // The collected gifts that are sent along must include those from the merged record.
    State::getInstance().whenMerged([this, gift, address] {
        parse_CallFunc("collectGift",
                       {{"objectId", gift}, {"collected", State::getInstance().promoGiftCollected}},
                       [this, address](ParseHandle answer, const ParseError* error) {
                           parse_log(error, "ZumoraGame::checkNotificationData");
                           // A failed call is shown to the player like an expired gift.
                           takeGift(error ? nullptr : answer, address);
                       });
    });
    return true;
}

void ZumoraGame::askForAddressedGift()
{
    parse_CallFunc("getAddressedGift", {}, [this](ParseHandle gift, const ParseError* error) {
        const std::string id = error ? std::string() : parse_GetObjectId(gift);
        // The backend may not know yet that he has it.
        if (id.empty()
            || State::getInstance().hasPromoGiftCollected(
                CampaignManager::decorateReengagePromo(id)))
            return;
        checkNotificationData(); // what has come meanwhile
        // Replaces the whole data, so a code that arrived during the call had to be taken first.
        // The gift then goes the same way as one from a link.
        notificationData() = {{"type", "Link"}, {"code", id}};
        checkNotificationData();
    });
}

// The gift is the player's from here on, whether or not its dialog ever shows.
void ZumoraGame::takeGift(ParseHandle gift, const std::string& address)
{
    // A stock of 0 still passes, -1 doesn't, and the expiration must lie in the future.
    const bool isGood = gift && parse_GetValue(gift, "stock").asInt() >= 0
        && parse_GetValue(gift, "expiration").asDouble() > currentTime();
    if (!isGood) {
        announceGift([this] { return showExpiredPromoDialog(); });
        return;
    }
    State& state = State::getInstance();
    const std::string name = CampaignManager::decorateReengagePromo(parse_GetObjectId(gift));
    const ValueMap claim = claims::gift(name);
    if (state.hasPromoGiftCollected(name) || owedCredits.owes(giftSource, claim))
        return; // asked for twice before the first answer
    // An address from the link is used only when it is valid and the player has none yet.
    if (const std::string valid = validateEmail(address); getUserEmail().empty() && !valid.empty())
        setUserEmail(valid);
    ValueMap data;
    parse_ConvertToValueMap(gift, data);
    const OwedCoins coins(parse_GetValue(gift, "coins").asInt64(), giftSource, claim);
    state.writeState();
    // The notice keeps its own copies of the coins and data, as it may wait in the queue long
    // after this answer is gone.
    announceGift([this, coins, data] { return showReengageGiftDialog(coins, data); });
}

void ZumoraGame::announceGift(std::function<bool()> show)
{
    // Queued in every case. What differs is who shows it: the coming registration of pop-ups, this
    // call itself when nothing is being collected, or the collection that is under way.
    giftNotices.push_back(std::move(show));
    // Alone in the queue it would start the showing before the others are in.
    if (isAboutToRegisterPopUps())
        return;
    PopUpManager& popUps = PopUpManager::getInstance();
    if (!popUps.isCollecting()) {
        showNextGiftNotice();
        return;
    }
    registerGiftNotices();
    popUps.setConditionsFulfilled(popUp, true);
}

void ZumoraGame::registerGiftNotices()
{
    // A gift that is still on its way gets a pop-up too, registered with true as its last argument
    // while there is no notice. When the notice comes, announceGift sets the condition fulfilled.
    const bool isExpected = deepLinkPending || !textOf(notificationData(), "code").empty();
    if (!isExpected && giftNotices.empty())
        return;
    PopUpManager& popUps = PopUpManager::getInstance();
    popUps.registerPopUp(popUp, popUpPriority, giftNotices.empty());
    popUps.setPopUpAction(popUp, [this] { return showNextGiftNotice(); });
}

bool ZumoraGame::showNextGiftNotice()
{
    if (giftNotices.empty())
        return false;
    // Copied, because erasing the entry destroys the original before it is called.
    const auto show = giftNotices.front();
    giftNotices.erase(giftNotices.begin());
    if (!giftNotices.empty())
        registerGiftNotices(); // each has a turn of its own
    return show();
}

void ZumoraGame::registerForRemoteNotifications(float delay)
{
    // A version noted in the settings blocks the request for as long as the app has that same
    // version.
    if (CurrentDevice::isRegisterForRemoteNotifications()
        || Config::getInstance().noNotificationsForVersion == AppInfo::getInstance().appVersion)
        return;
    if (delay <= 0) {
        CurrentDevice::registerForRemoteNotifications();
        return;
    }
    stage::Node* node = stage::scenes().getNotificationNode();
    // While one wait is running, further delayed requests are dropped; without a node to run it
    // on, nothing is planned.
    if (!node || node->getActionByTag(registrationAction))
        return;
    node->runAction(stage::sequence({stage::wait(delay),
                                     stage::call([this] { registerForRemoteNotifications(0); })}))
        ->setTag(registrationAction);
}

// --- this edition

// The end of a delay asks the player first.
void ZumoraDovelGame::registerForRemoteNotifications(float delay)
{
    // The sign of the delay decides: a positive one waits, zero shows the game's own question
    // unless a dialog is open, and a negative one goes to the base class and registers at once.
    if (delay != 0)
        ZumoraGame::registerForRemoteNotifications(delay);
    else if (Dialog::openDialogs() == 0)
        screens::showStayTuned();
}

bool ZumoraDovelGame::showReengageGiftDialog(OwedCoins coins, const ValueMap&)
{
    return screens::showReengageGift(coins);
}

bool ZumoraDovelGame::showExpiredPromoDialog() { return screens::showExpiredPromo(); }
