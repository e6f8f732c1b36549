#include "game/record/State.h"

#include "base/Dates.h"
#include "game/ZumoraGame.h"
#include "game/coins/DailySpin.h"
#include "game/record/RecordMerge.h"
#include "game/store/PurchaseHistory.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "slot/engine/Game.h"
#include "stage/Events.h"
#include "stage/Timers.h"

#include <algorithm>
#include <cmath>
#include <memory>
#include <utility>

namespace {

constexpr const char* recordKey = "state.cfg";
constexpr const char* sessionKey = "currentInstallationId";
constexpr const char* closedSession = "<close-session>";
constexpr const char* saveTimer = "State::saveSoon";
constexpr const char* erasingTimer = "State::eraseIdentityAtBackend";

// The backend keeps other devices out for three minutes after a save. The next one needs some of
// that time to get there.
constexpr double sessionHeld = 150;
constexpr float answerOverdue = 30;

bool isOnline() { return GameDownloader::getInstance().internetConnectionStatus(); }

// One call for all that waits; what is added meanwhile waits on.
std::function<void()> takeAll(std::vector<std::function<void()>>& waiting)
{
    return [taken = std::exchange(waiting, {})] {
        for (const auto& work : taken)
            work();
    };
}

void setCoins(std::int64_t coins)
{
    Game& game = Game::sharedGame();
    game.cashout();
    game.addCredits(coins);
}

void tell(const char* event) { CurrentDevice::forceDispatchEvent(event); }

void tell(const char* event, const ParseError* error)
{
    CurrentDevice::forceDispatchEvent(event, const_cast<ParseError*>(error));
}

}

// One key of the record: how it is read into its member, and how it is written.
struct State::Key {
    const char* name;
    void (*read)(State& state, const ValueMap& record, const char* name);
    Value (*write)(const State& state); // nothing: the record goes without the key

    // A member that is always written as it is.
    template<auto member>
    static constexpr Key plain(const char* name)
    {
        return {name, take<member>, [](const State& state) { return Value(state.*member); }};
    }
    // A text that is left out when it is empty.
    template<auto member>
    static constexpr Key text(const char* name)
    {
        return {name, take<member>, [](const State& state) {
                    return (state.*member).empty() ? Value() : Value(state.*member);
                }};
    }
    // A moment that is left out when it never was; the backend knows whole seconds.
    template<auto member>
    static constexpr Key consent(const char* name)
    {
        return {name, take<member>, [](const State& state) {
                    const double time = std::floor(state.*member);
                    return time > 0 ? Value(DateTime{time}) : Value();
                }};
    }

private:
    template<auto member>
    static void take(State& state, const ValueMap& record, const char* name)
    {
        map_get(record, name, state.*member);
    }
};

const State::Key State::keys[] = {
    {"Money",
     [](State&, const ValueMap& record, const char* name) {
         std::int64_t coins = 0;
         map_get(record, name, coins);
         setCoins(coins);
     },
     [](const State&) { return Value(Game::sharedGame().credits()); }},
    Key::plain<&State::zrPoints>("ZRPoints"),
    Key::plain<&State::xp>("XP"),
    {"GameRecall", [](State&, const ValueMap&, const char*) {},
     [](const State&) { return Value(ValueList()); }},
    Key::plain<&State::promoGiftCollected>("PromoGiftCollected"),
    Key::plain<&State::iapsBought>("IAPsBought"),
    Key::plain<&State::spinsDone>("SpinsDone"),
    Key::plain<&State::collectedBonusTime>("CollectedBonusTime"),
    Key::plain<&State::spinsWon>("SpinsWon"),
    Key::plain<&State::biggestWin>("BiggestWin"),
    Key::plain<&State::totalWinnings>("TotalWinnings"),
    Key::plain<&State::wonTournaments>("WonTournaments"),
    {"Tags",
     [](State& state, const ValueMap& record, const char* name) {
         Value tags;
         if (map_get(record, name, tags) && !tags.isNone())
             state.tags = tags.asList();
     },
     [](const State& state) { return Value(state.tags); }},
    Key::plain<&State::fbSharedTime>("FBSharedTime"),
    Key::plain<&State::gamesState>("GamesState"),
    Key::plain<&State::lastDSTime>("LastDSTime"),
    Key::plain<&State::dsReturnDayCount>("DSReturnDayCount"),
    Key::plain<&State::lastHBTime>("LastHBTime"),
    {"DeviceModel",
     [](State& state, const ValueMap& record, const char* name) {
         map_get(record, name, state.deviceModel);
     },
     [](const State&) { return Value(CurrentDevice::deviceModel()); }},
    Key::consent<&State::termsOfServiceConsent>("TermsOfServiceConsent"),
    Key::consent<&State::gdprConsent>("GDPRConsent"),
    Key::text<&State::email>("email"),
    Key::text<&State::firstName>("firstname"),
    Key::text<&State::lastName>("lastname"),
    Key::text<&State::facebookId>("facebookId"),
};

State::State()
    : backgroundListener(
        stage::events().listen("ApplicationDidEnterBackground",
                               [this](void*) { writeState(true, parseUserErrorHandler(), true); })),
      networkListener(
          stage::events().listen("kNetworkReachabilityChangedNotification", [this](void*) {
              // The next save may be the one for the background, where no answer is heard.
              if (waitingSave != Save::None && copy != Copy::Erasing && isOnline()
                  && parse_CurrentUser())
                  readBackendCopy();
          }))
{
}

State::~State()
{
    stage::timers().cancelAll(this);
    stage::events().remove(backgroundListener.get());
    stage::events().remove(networkListener.get());
}

void State::readState()
{
    readStateFrom(userDefaults_GetValueForKey(recordKey).asMap());
    // The tags select tuning values.
    if (!tags.empty())
        Defaults::getInstance().readDefaults();
}

void State::readStateFrom(const ValueMap& record)
{
    isRead = true;
    if (record.empty()) {
        reset();
        return;
    }
    for (const Key& key : keys)
        key.read(*this, record, key.name);
}

void State::reset()
{
    setCoins(Defaults::getInstance().initialCredits());
    deviceModel = CurrentDevice::deviceModel();
    xp = 0;
    zrPoints = 0;
    dsReturnDayCount = 0;
    spinsDone = 0;
    spinsWon = 0;
    biggestWin = 0;
    totalWinnings = 0;
    lastDSTime = 0;
    lastHBTime = 0;
    fbSharedTime = 0;
    collectedBonusTime = 0;
    termsOfServiceConsent = 0;
    gdprConsent = 0;
    wonTournaments.clear();
    promoGiftCollected.clear();
    iapsBought.clear();
    tags.clear();
    gamesState.clear();
}

void State::getCurrentState(ValueMap& record) const
{
    for (const Key& key : keys)
        if (Value value = key.write(*this); !value.isNone())
            record[key.name] = std::move(value);
}

// --- saving

void State::writeState()
{
    const double now = currentDate();
    if (lastBackendSave == 0)
        lastBackendSave = now;
    const bool toBackend = now - lastBackendSave >= Defaults::getInstance().parseSaveRate();
    if (toBackend)
        lastBackendSave = now;
    writeState(toBackend, parseUserErrorHandler(), false);
}

void State::writeState(bool toBackend, const ParseResult& completion, bool closeSession)
{
    if (!isRead) // the player has left before the game was there
        return;
    ValueMap record;
    getCurrentState(record);
    userDefaults_SetValueForKey(recordKey, record);
    userDefaults_Synchronize();

    const ParseHandle user = parse_CurrentUser();
    if (!user)
        return;
    saveSoon();
    if (!toBackend)
        return;
    // What is saved without a network arrives whenever there is one again, maybe after another
    // device's.
    if (copy == Copy::Merged && !isOnline())
        setCopy(Copy::Unread);
    if (isMerged()) {
        saveToBackend(user, completion, closeSession);
        return;
    }
    waitingSave = closeSession ? Save::Closing : Save::Plain;
    askForBackendCopy();
}

// What hasn't gone to the backend follows by itself: after a long rest the save for the background
// would have to read first, and couldn't.
void State::saveSoon()
{
    const auto rate = static_cast<float>(Defaults::getInstance().parseSaveRate());
    stage::timers().setOnce(this, saveTimer, std::max(rate, answerOverdue), [this] {
        lastBackendSave = currentDate();
        saveParseState(false);
    });
}

void State::saveToBackend(ParseHandle user, const ParseResult& completion, bool closeSession)
{
    stage::timers().cancel(this, saveTimer);
    waitingSave = Save::None;
    copyStateToParseState(user);
    if (closeSession) {
        parse_SetValue(user, sessionKey, closedSession);
        setCopy(Copy::Unread);
    } else if (hasRefusedEdits && parse_GetValue(user, sessionKey).asString() == closedSession) {
        parse_UnsetValue(user, sessionKey); // the player is back
    }
    parse_SaveEventually(user,
                         [this, completion, turn = copyTurn,
                          sent = currentDate()](bool succeeded, const ParseError* error) {
                             if (succeeded && turn == copyTurn)
                                 copyTime = std::max(copyTime, sent);
                             completion(succeeded, error);
                         });
}

void State::saveParseState(bool closeSession)
{
    writeState(true, parseUserErrorHandler(), closeSession);
}

void State::saveThen(const std::function<void()>& saved)
{
    const auto answered
        = [told = parseUserErrorHandler(), saved](bool succeeded, const ParseError* error) {
              told(succeeded, error);
              if (succeeded)
                  saved();
          };
    writeState(true, answered, false);
}

ParseResult State::parseUserErrorHandler()
{
    return [this](bool, const ParseError* error) {
        hasRefusedEdits = error != nullptr;
        if (!error) {
            tell("STATE_DATA_SAVED");
        } else if (error->code == 1002) {
            if (copy == Copy::Merged)
                setCopy(Copy::Unread);
            saveSoon(); // the notice stays until a save succeeds, and behind it nobody plays
            tell("STATE_SESSION_ALREADY_OPENED", error);
        } else if (error->code == 1001) {
            tell("STATE_UNABLE_TO_SAVE", error);
        } else if (error->code == 203) {
            // The address is another player's.
            ZumoraGame::getInstance().setUserEmail("");
            const ParseHandle user = parse_CurrentUser();
            if (user && !parse_GetValue(user, "email").isNone()) {
                parse_UnsetValue(user, "email");
                parse_SaveEventually(user, parseUserErrorHandler());
            }
        }
    };
}

void State::copyStateToParseState(ParseHandle user) const
{
    ValueMap record;
    getCurrentState(record);
    for (const auto& [key, value] : record)
        if (!compareValues(value, parse_GetValue(user, key)))
            parse_SetValue(user, key, value);
    if (const std::string device = CurrentDevice::deviceID(); !device.empty())
        parse_AddUnique(user, "IDFA", device);
}

// --- the backend's copy

void State::setCopy(Copy state)
{
    copy = state;
    copyUser = userId();
    copyTime = currentDate();
    copyTurn++;
}

bool State::isMerged() const
{
    const double age = currentDate() - copyTime;
    return copy == Copy::Merged && copyUser == userId() && std::abs(age) < sessionHeld;
}

void State::readParseState(std::function<void()> completion)
{
    setCopy(Copy::Unread);
    synching = true;
    afterRead.push_back(std::move(completion));
    tell("STATE_SYNCH_STARTED");
    if (isOnline() && parse_CurrentUser())
        readBackendCopy();
    else
        endSynching();
}

void State::whenMerged(std::function<void()> work)
{
    if (!parse_CurrentUser() || isMerged()) {
        work();
        return;
    }
    afterMerge.push_back(std::move(work));
    saveParseState(false); // which reads first, and tries until it can
}

// Unless an answer is on its way.
void State::askForBackendCopy()
{
    const bool isAsked = copy == Copy::Reading && currentDate() - copyTime < answerOverdue;
    if (!isAsked && copy != Copy::Erasing && isOnline())
        readBackendCopy();
}

void State::readBackendCopy()
{
    setCopy(Copy::Reading);
    const auto take = [this, turn = copyTurn](ParseHandle user, const ParseError*) {
        if (turn != copyTurn)
            return;
        if (user)
            merge(user);
        else
            setCopy(Copy::Unread);
        endSynching();
    };
    parse_QueryCurrentUser(
        [this, take, turn = copyTurn](ParseHandle user, const ParseError* error) {
            if (turn != copyTurn)
                return;
            if (error || !user) {
                setCopy(Copy::Unread);
                parse_log(error, "State::readParseState");
                ZumoraGame::getInstance().renewSessionIfNeeded(error, takeAll(afterRead));
            } else if (hasRefusedEdits) {
                parse_GetObjectInBackgroundWithId("_User", parse_GetObjectId(user), take);
            } else {
                take(user, nullptr);
            }
        });
}

void State::merge(ParseHandle user)
{
    ValueMap local;
    ValueMap server;
    ValueMap mixed;
    getCurrentState(local);
    parse_ConvertToValueMap(user, server);
    const ValueMap& result = mergeState(local, server, mixed);
    if (&result != &local) {
        readStateFrom(result);
        tell("STATE_UPDATED");
        googleAnalytics_stateUpdated();
    }
    setCopy(Copy::Merged);
    if (waitingSave != Save::None)
        saveParseState(waitingSave == Save::Closing);
    takeAll(afterMerge)();
}

void State::endSynching()
{
    const auto completions = takeAll(afterRead);
    synching = false;
    tell("STATE_SYNCHED");
    completions();
}

void State::writeParseState(std::function<void()> completion)
{
    const ParseHandle user = parse_CurrentUser();
    if (!user || !isOnline()) {
        completion();
        return;
    }
    setCopy(Copy::Merged);
    saveToBackend(
        user,
        [this, completion](bool, const ParseError* error) {
            hasRefusedEdits = error != nullptr;
            completion();
        },
        false);
    takeAll(afterMerge)();
}

void State::eraseIdentityAtBackend(const std::function<void(bool erased)>& completion)
{
    const ParseHandle user = parse_CurrentUser();
    if (!user || !isOnline() || stage::timers().isPending(this, erasingTimer)) {
        completion(!user);
        return;
    }
    // No save may follow and put it all back; after a failure the next one does just that.
    setCopy(Copy::Erasing);
    const auto end
        = [this, completion, turn = copyTurn, isOver = std::make_shared<bool>()](bool saved) {
              if (std::exchange(*isOver, true))
                  return;
              stage::timers().cancel(this, erasingTimer);
              const bool isUndisturbed = turn == copyTurn;
              if (isUndisturbed)
                  setCopy(Copy::Unread);
              completion(saved && isUndisturbed);
          };
    stage::timers().setOnce(this, erasingTimer, answerOverdue, [end] { end(false); });
    // Without the device's id nobody gets this user back at the next start.
    for (const char* key : {"firstname", "lastname", "facebookId", "email", "IDFA"})
        parse_UnsetValue(user, key);
    parse_SaveEventually(user, [this, end](bool succeeded, const ParseError*) {
        hasRefusedEdits = !succeeded;
        end(succeeded);
    });
}

namespace {

double consentDate(double& known, const char* key)
{
    if (known == 0) {
        const Value atBackend = parse_GetValue(parse_CurrentUser(), key);
        if (atBackend.kind() == Value::Kind::Date)
            known = atBackend.asDouble();
    }
    return known;
}

}

double State::readTermsConsentDate()
{
    return consentDate(termsOfServiceConsent, "TermsOfServiceConsent");
}

double State::readGDPRConsentDate() { return consentDate(gdprConsent, "GDPRConsent"); }

bool State::isNew() const { return parse_CurrentUserIsNew(); }

std::string State::userId() const { return parse_GetObjectId(parse_CurrentUser()); }

ParseHandle State::parseState() const { return parse_CurrentUser(); }

// --- what the record keeps

int State::getDsReturnDayCount()
{
    if (!isDailySpinStreakAlive(lastDSTime, currentDate()))
        dsReturnDayCount = 1;
    return dsReturnDayCount;
}

void State::addWonTournament(const ValueMap& tournament)
{
    constexpr std::size_t most = 50;
    wonTournaments.push_back(tournament);
    if (wonTournaments.size() > most)
        wonTournaments.erase(wonTournaments.begin(), wonTournaments.end() - most);
}

bool State::hasWonTournament(const ValueMap& tournament) const
{
    return std::ranges::any_of(
        wonTournaments, [&tournament](const Value& won) { return compareValues(won, tournament); });
}

void State::addPromoGiftCollected(const std::string& name) { promoGiftCollected.push_back(name); }

bool State::hasPromoGiftCollected(const std::string& name) const
{
    return std::ranges::any_of(promoGiftCollected,
                               [&name](const Value& gift) { return gift.asString() == name; });
}

void State::setGameState(const std::string& shortName, const Value& state)
{
    gamesState[shortName] = state;
}

void State::compressPurchases()
{
    iapsBought = ::compressPurchases(iapsBought, ZumoraGame::getInstance().purchasePrices(),
                                     currentDate());
}
