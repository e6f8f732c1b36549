#include "game/record/BackendCopy.h"

#include "base/Dates.h"
#include "base/Lookup.h"
#include "game/ZumoraGame.h"
#include "game/record/Overdue.h"
#include "game/record/RecordMerge.h"
#include "game/record/State.h"
#include "game/store/PurchaseHistory.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "stage/Events.h"
#include "stage/Timers.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

constexpr const char* ownerKey = "RecordOwner"; // the user whose record this device has
constexpr const char* forgottenKey = "forgotten"; // the player has asked to be
constexpr const char* sessionKey = "currentInstallationId";
constexpr const char* closedSession = "<close-session>";
constexpr const char* saveTimer = "BackendCopy::recordChanged";
constexpr const char* readTimer = "BackendCopy::ask";
constexpr const char* firstSaveTimer = "BackendCopy::writeFirst";
constexpr const char* erasingTimer = "BackendCopy::eraseIdentity";

// The backend keeps other devices out for three minutes after a save. The next one needs some of
// that time to get there.
constexpr double heldBySave = 150;
// A read keeps nobody out: the save that follows it does.
constexpr double heldByRead = answerOverdue;

bool isOnline() { return GameDownloader::getInstance().internetConnectionStatus(); }

// One call for all that waits; what is added meanwhile waits on.
std::function<void()> takeAll(std::vector<std::function<void()>>& waiting)
{
    return [taken = std::exchange(waiting, {})] {
        for (const auto& work : taken)
            work();
    };
}

void tell(const char* event, const ParseError* error = nullptr)
{
    CurrentDevice::forceDispatchEvent(event, const_cast<ParseError*>(error));
}

}

BackendCopy::BackendCopy(State& record)
    : record(record), networkListener(stage::events().listen(
                          "kNetworkReachabilityChangedNotification", [this](void*) {
                              // The next save may be the one for the background, where no answer is
                              // heard.
                              if (waitingSave != Save::None && now.phase != Phase::Erasing
                                  && isOnline() && parse_CurrentUser())
                                  ask();
                          }))
{
}

BackendCopy::~BackendCopy()
{
    stage::timers().cancelAll(this);
    stage::events().remove(networkListener.get());
}

void BackendCopy::enter(Phase phase)
{
    now = {.phase = phase,
           .user = record.userId(),
           .since = currentDate(),
           .holds = heldByRead,
           .turn = now.turn + 1};
}

bool BackendCopy::mayBeSaved() const
{
    return now.phase == Phase::Merged && now.user == record.userId()
        && std::abs(currentDate() - now.since) < now.holds;
}

// --- saving

// After a long rest the save for the background would have to read first, and couldn't.
void BackendCopy::recordChanged()
{
    isRecordSent = false;
    const auto rate = static_cast<float>(Defaults::getInstance().parseSaveRate());
    stage::timers().setOnce(this, saveTimer, std::max(rate, answerOverdue),
                            [this] { record.saveParseState(false); });
}

void BackendCopy::save(const ParseResult& completion, bool closeSession)
{
    const ParseHandle user = parse_CurrentUser();
    // What is saved without a network arrives whenever there is one again, maybe after another
    // device's.
    if (now.phase == Phase::Merged && !isOnline())
        enter(Phase::Unread);
    if (!mayBeSaved()) {
        waitingSave = closeSession ? Save::Closing : Save::Plain;
        if (now.phase != Phase::Reading && now.phase != Phase::Erasing && isOnline())
            ask();
        return;
    }
    waitingSave = Save::None;
    record.copyStateToParseState(user);
    if (closeSession) {
        parse_SetValue(user, sessionKey, closedSession);
        enter(Phase::Unread);
    } else if (parse_GetValue(user, sessionKey).asString() == closedSession) {
        parse_UnsetValue(user, sessionKey); // the player is back
    }
    send(user, completion);
}

// All that this device has changed of its user goes along.
void BackendCopy::send(ParseHandle user, const ParseResult& completion)
{
    isRecordSent = true;
    const auto answered = [this, completion, save = ++lastSave, then = now,
                           sent = currentDate()](bool succeeded, const ParseError* error) {
        if (succeeded) {
            lastAcceptedSave = std::max(lastAcceptedSave, save);
            if (then.turn == now.turn && sent >= now.since) {
                now.since = sent;
                now.holds = heldBySave;
            }
            if (save == lastSave && isRecordSent)
                stage::timers().cancel(this, saveTimer);
        }
        if (then.user == record.userId()) // or it is no news of this player
            completion(succeeded, error);
    };
    parse_SaveEventually(user, answered);
}

void BackendCopy::saveAnswered(const ParseError* error)
{
    if (!error) {
        tell("STATE_DATA_SAVED");
    } else if (error->code == 1002) {
        if (now.phase == Phase::Merged)
            enter(Phase::Unread);
        recordChanged(); // the notice stays until a save succeeds, and behind it nobody plays
        tell("STATE_SESSION_ALREADY_OPENED", error);
    } else if (error->code == 1001) {
        tell("STATE_UNABLE_TO_SAVE", error);
    } else if (error->code == 203) {
        // The address is another player's.
        const bool isSaved = !parse_GetValue(parse_CurrentUser(), "email").isNone();
        ZumoraGame::getInstance().setUserEmail("");
        if (isSaved)
            record.saveParseState(false);
    }
}

void BackendCopy::writeFirst(std::function<void()> completion)
{
    const ParseHandle user = parse_CurrentUser();
    if (!user || !isOnline()) {
        completion();
        return;
    }
    enter(Phase::Merged); // nobody else knows of this user
    changeOwner();
    record.copyStateToParseState(user);
    send(user, orWhenOverdue(this, firstSaveTimer, [completion](bool, const ParseError*) {
             completion();
         }));
    takeAll(afterMerge)();
}

// --- reading

void BackendCopy::read(std::function<void()> completion)
{
    enter(Phase::Unread);
    synching = true;
    afterRead.push_back(std::move(completion));
    tell("STATE_SYNCH_STARTED");
    if (isOnline() && parse_CurrentUser())
        ask();
    else
        endReading(nullptr);
}

void BackendCopy::whenMerged(std::function<void()> work)
{
    if (!parse_CurrentUser() || mayBeSaved()) {
        work();
        return;
    }
    afterMerge.push_back(std::move(work));
    record.saveParseState(false); // which reads first, and tries until it can
}

void BackendCopy::saveBefore(std::function<void()> work)
{
    record.saveParseState(false);
    if (waitingSave != Save::None && now.phase == Phase::Reading)
        afterRead.push_back(std::move(work)); // and so after the save
    else
        work();
}

void BackendCopy::ask()
{
    enter(Phase::Reading);
    const auto isAwaited = [this, turn = now.turn] { return turn == now.turn; };
    stage::timers().cancel(this, readTimer);
    stage::timers().setOnce(this, readTimer, answerOverdue, [this, isAwaited] {
        if (isAwaited())
            endReading(nullptr);
    });
    const auto takeCopy = [this, isAwaited](ParseHandle user, const ParseError*) {
        if (!isAwaited())
            return;
        if (parse_GetValue(parse_CurrentUser(), forgottenKey).asBool())
            ZumoraGame::getInstance().forgetPlayer();
        // Somebody else may have signed in meanwhile.
        endReading(now.user == record.userId() ? user : nullptr);
    };
    parse_QueryCurrentUser([this, isAwaited, takeCopy](ParseHandle user, const ParseError* error) {
        if (!isAwaited())
            return;
        if (error || !user) {
            enter(Phase::Unread);
            parse_log(error, "State::readParseState");
            ZumoraGame::getInstance().renewSessionIfNeeded(error, takeAll(afterRead));
        } else if (lastAcceptedSave != lastSave) {
            parse_GetObjectInBackgroundWithId("_User", parse_GetObjectId(user), takeCopy);
        } else {
            takeCopy(user, nullptr);
        }
    });
}

// Another player may have signed in on this device.
BackendCopy::Owner BackendCopy::changeOwner()
{
    const Value player = record.userId();
    const Value former = userDefaults_GetValueForKey(ownerKey);
    if (former == player)
        return Owner::Same;
    userDefaults_SetValueForKey(ownerKey, player);
    return former.isNone() ? Owner::FirstKnown : Owner::Other;
}

void BackendCopy::endReading(ParseHandle copy)
{
    const auto completions = takeAll(afterRead);
    const Save waited = copy ? std::exchange(waitingSave, Save::None) : Save::None;
    {
        // A kill between two of them would lose what only the given-up record has.
        const UserDefaultsTogether oneWrite;
        ValueList bought;
        if (copy)
            bought = take(copy);
        else
            enter(Phase::Unread);
        synching = false;
        // The game sees first to the purchases that this device still has on their way, and to
        // their gifts.
        tell("STATE_SYNCHED");
        takeOverPurchases(bought);
    }
    // First: what it pays goes into this save. Another player may be about to sign in.
    if (mayBeSaved())
        takeAll(afterMerge)();
    if (waited != Save::None)
        record.saveParseState(waited == Save::Closing);
    completions();
}

// Answers what the record has bought that is given up.
ValueList BackendCopy::take(ParseHandle user)
{
    ValueMap local;
    ValueMap server;
    ValueMap mixed;
    parse_ConvertToValueMap(user, server);
    const Owner owner = changeOwner();
    if (owner != Owner::Other)
        record.keepConsentsIn(server);
    if (owner != Owner::Same)
        record.takeIdentity(server);
    if (owner == Owner::Other)
        ZumoraGame::getInstance().playerChanged();
    record.getCurrentState(local);
    const ValueMap& result = mergeState(local, server, mixed);
    if (&result != &local) {
        // Also what it has no more, unless it never heard of a sign-in.
        if (&result == &server && server.contains("firstname"))
            record.takeIdentity(server);
        record.readStateFrom(result);
        tell("STATE_UPDATED");
        googleAnalytics_stateUpdated();
    }
    if (owner != Owner::Same)
        record.writeState(false, {}, false); // in one with its owner
    const double asked = now.since;
    enter(Phase::Merged);
    now.since = asked;
    return valueOr(&result == &server ? local : server, "IAPsBought", ValueList());
}

// What the player has paid for is his, whichever record has stayed.
void BackendCopy::takeOverPurchases(const ValueList& ofOtherRecord)
{
    const ValueList lacked = purchasesLackedBy(record.iapsBought, ofOtherRecord);
    for (const Value& entry : lacked) {
        const ValueMap& purchase = entry.asMap();
        IAPProduct product;
        product.productId = textOf(purchase, "ProductID");
        product.transactionId = textOf(purchase, "PaymentId");
        ZumoraGame::getInstance().creditPurchase(
            product, valueOr(purchase, "Coins", std::int64_t{0}), PurchaseNotValidated);
    }
    if (!lacked.empty())
        record.saveParseState(false);
}

// --- the right to be forgotten

void BackendCopy::eraseIdentity(const std::function<void(bool erased)>& completion)
{
    const ParseHandle user = parse_CurrentUser();
    if (!user || !isOnline() || now.phase == Phase::Erasing) {
        completion(!user);
        return;
    }
    // No save may follow and put it all back; after a failure the next one does just that.
    enter(Phase::Erasing);
    const auto end = [this, completion, turn = now.turn](bool saved, const ParseError*) {
        const bool isUndisturbed = turn == now.turn;
        if (isUndisturbed)
            enter(Phase::Unread);
        const bool isErased = saved && isUndisturbed;
        if (!isErased)
            parse_UnsetValue(parse_CurrentUser(), forgottenKey);
        completion(isErased);
    };
    // The player's other devices have his names, too.
    parse_SetValue(user, forgottenKey, true);
    // Without the device's id nobody gets this user back at the next start.
    for (const char* key :
         {"firstname", "lastname", "facebookId", "email", "IDFA", "oneSignalUserIds"})
        parse_UnsetValue(user, key);
    send(user, orWhenOverdue(this, erasingTimer, end));
}
