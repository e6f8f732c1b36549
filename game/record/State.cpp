/*
 * Keeps the player's record in step between the members, the user defaults and the backend's user
 * object. One table of keys drives reading, writing and resetting; the coins are the exception
 * among the values, as they live in `Game`. The record has to be read before it can be saved,
 * since `writeState` does nothing until then. A save goes to the device first and then, when it is
 * due or demanded, through `BackendCopy`, which also hears the backend's answer.
 */
#include "game/record/State.h"

#include "base/Dates.h"
#include "base/KeptTime.h"
#include "base/Lookup.h"
#include "game/ZumoraGame.h"
#include "game/coins/DailySpin.h"
#include "game/record/BackendCopy.h"
#include "game/record/RecordMerge.h"
#include "game/store/PurchaseHistory.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "shell/StoredValue.h"
#include "slot/engine/Game.h"
#include "stage/Events.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

constexpr const char* recordKey = "state.cfg";
constexpr const char* tagsKey = "Tags";
constexpr const char* initialCreditsKey = "InitialCredits";

void setCoins(std::int64_t coins)
{
    Game& game = Game::sharedGame();
    game.cashout();
    game.addCredits(coins);
}

}

// One key of the record: how it is read into its member, how it is written, and how a new player
// starts with it.
struct State::Key {
    // The same name is used on the device and in the user's object at the backend. Renaming a key
    // would leave the values stored under the old name unread.
    const char* name;
    void (*read)(State& state, const ValueMap& record, const char* name);
    Value (*write)(const State& state); // nothing: the record goes without the key
    void (*reset)(State& state);

    // A member that is always written as it is.
    template<auto member>
    static constexpr Key plain(const char* name)
    {
        // The member is a template argument, so these functions capture nothing and fit into plain
        // function pointers.
        return {name, take<member>, [](const State& state) { return Value(state.*member); },
                clear<member>};
    }
    // Who the player is: left out when it is empty, and still true when he starts anew.
    template<auto member>
    static constexpr Key identity(const char* name)
    {
        // The empty reset is why `reset` keeps the name, email and Facebook ID; only
        // `takeIdentity` can empty them.
        return {name, take<member>,
                [](const State& state) {
                    return (state.*member).empty() ? Value() : Value(state.*member);
                },
                [](State&) {}};
    }
    // A moment that is left out when it never was; the backend knows whole seconds.
    template<auto member>
    static constexpr Key consent(const char* name)
    {
        return {name, take<member>,
                [](const State& state) {
                    // 1700000000.7 is written as 1700000000. Anything below one second becomes 0
                    // and is left out.
                    const double time = std::floor(state.*member);
                    return time > 0 ? Value(DateTime{time}) : Value();
                },
                clear<member>};
    }

private:
    template<auto member>
    static void take(State& state, const ValueMap& record, const char* name)
    {
        map_get(record, name, state.*member);
    }
    template<auto member>
    static void clear(State& state)
    {
        state.*member = {};
    }
};

// Reading, writing and resetting all walk this table in its order. A member without an entry here
// isn't part of the record.
const State::Key State::keys[] = {
    {"Money",
     [](State&, const ValueMap& record, const char* name) {
         std::int64_t coins = 0;
         map_get(record, name, coins);
         setCoins(coins);
     },
     [](const State&) { return Value(Game::sharedGame().credits()); },
     [](State& state) {
         // The starting amount is noted under a key of its own, so that after a restart
         // `updateInitialCredits` can still tell whether the coins are untouched.
         state.initialCredits = Defaults::getInstance().initialCredits();
         userDefaults_SetValueForKey(initialCreditsKey, state.initialCredits);
         setCoins(state.initialCredits);
     }},
    Key::plain<&State::zrPoints>("ZRPoints"),
    Key::plain<&State::xp>("XP"),
    {"GameRecall", [](State&, const ValueMap&, const char*) {},
     [](const State&) { return Value(ValueList()); }, [](State&) {}},
    Key::plain<&State::promoGiftCollected>("PromoGiftCollected"),
    Key::plain<&State::iapsBought>("IAPsBought"),
    Key::plain<&State::spinsDone>("SpinsDone"),
    Key::plain<&State::collectedBonusTime>("CollectedBonusTime"),
    Key::plain<&State::spinsWon>("SpinsWon"),
    Key::plain<&State::biggestWin>("BiggestWin"),
    Key::plain<&State::totalWinnings>("TotalWinnings"),
    Key::plain<&State::wonTournaments>("WonTournaments"),
    {tagsKey,
     [](State& state, const ValueMap& record, const char* name) {
         Value tags;
         // A key that holds nothing leaves the tags as they are.
         if (map_get(record, name, tags) && !tags.isNone())
             state.tags = tags.asList();
     },
     [](const State& state) { return Value(state.tags); },
     [](State& state) { state.tags.clear(); }},
    Key::plain<&State::fbSharedTime>("FBSharedTime"),
    Key::plain<&State::gamesState>("GamesState"),
    Key::plain<&State::lastDSTime>("LastDSTime"),
    Key::plain<&State::dsReturnDayCount>("DSReturnDayCount"),
    Key::plain<&State::lastHBTime>("LastHBTime"),
    {"DeviceModel",
     [](State& state, const ValueMap& record, const char* name) {
         // After reading, the member names the device that wrote the record, while writing always
         // puts in the present one.
         map_get(record, name, state.deviceModel);
     },
     [](const State&) { return Value(CurrentDevice::deviceModel()); },
     [](State& state) { state.deviceModel = CurrentDevice::deviceModel(); }},
    Key::consent<&State::termsOfServiceConsent>("TermsOfServiceConsent"),
    Key::consent<&State::gdprConsent>("GDPRConsent"),
    Key::identity<&State::email>("email"),
    Key::identity<&State::firstName>("firstname"),
    Key::identity<&State::lastName>("lastname"),
    Key::identity<&State::facebookId>("facebookId"),
};

State::State()
    : backendCopy(std::make_unique<BackendCopy>(*this)),
      backgroundListener(stage::events().listen("ApplicationDidEnterBackground", [this](void*) {
          // Android may kill a game in the background without further notice, so this save doesn't
          // wait for the save rate.
          writeState(true, parseUserErrorHandler(), true);
      }))
{
}

// The listener's function holds `this` and must not be called after the record is gone.
State::~State() { stage::events().remove(backgroundListener.get()); }

void State::readState()
{
    // An empty map, as on the first start, makes this a new player's record.
    readStateFrom(userDefaults_GetValueForKey(recordKey).asMap());
    // He may have left before he had a user.
    initialCredits = getUserDefaults(initialCreditsKey, initialCredits);
    // The tags select tuning values.
    if (!tags.empty())
        Defaults::getInstance().readDefaults();
}

// Fills the members from any record in the form that `getCurrentState` writes. From here on
// `writeState` may save, even if the record was empty, since the members then hold a new player's
// values.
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

// Starts the record anew, but for the identity. It changes only what is in memory, apart from the
// note of the initial credits; the caller has to save.
void State::reset()
{
    for (const Key& key : keys)
        key.reset(*this);
}

// Keys without a value aren't removed from the map, so it should be empty at the start, or an
// older entry would stay.
void State::getCurrentState(ValueMap& record) const
{
    for (const Key& key : keys)
        if (Value value = key.write(*this); !value.isNone())
            record[key.name] = std::move(value);
}

// Replaces the whole identity and both consents instead of adding to them. An empty map therefore
// wipes them, which is how `ZumoraGame::forgetPlayer` uses it.
void State::takeIdentity(const ValueMap& from)
{
    email = textOf(from, "email");
    firstName = textOf(from, "firstname");
    lastName = textOf(from, "lastname");
    facebookId = textOf(from, "facebookId");
    termsOfServiceConsent = valueOr(from, "TermsOfServiceConsent", 0.0);
    gdprConsent = valueOr(from, "GDPRConsent", 0.0);
}

// The later consent wins: 200 here replaces 100 there, while 300 there stays. One that was never
// given is 0 and can't pass the comparison, so it is never written.
void State::keepConsentsIn(ValueMap& otherRecord) const
{
    for (const auto& [key, time] : {std::pair("TermsOfServiceConsent", termsOfServiceConsent),
                                    std::pair("GDPRConsent", gdprConsent)})
        if (time > valueOr(otherRecord, key, 0.0))
            otherRecord[key] = DateTime{time};
}

// Lets a changed starting amount reach a player who hasn't begun. With 1000 at the start and 5000
// now, a balance of 1000 without experience becomes 5000, while a balance of 990 stays.
void State::updateInitialCredits()
{
    const std::int64_t tuned = Defaults::getInstance().initialCredits();
    if (xp > 0 || Game::sharedGame().credits() != initialCredits || tuned == initialCredits)
        return;
    initialCredits = tuned;
    setCoins(tuned);
    CurrentDevice::forceDispatchEvent("STATE_UPDATED");
}

// --- saving

void State::writeState()
{
    // The first call only starts the clock. With a rate of 60 and a first call at 1000, a call at
    // 1030 stays on the device and one at 1060 goes to the backend.
    const double now = currentDate();
    if (lastBackendSave == 0)
        lastBackendSave = now;
    const bool toBackend = now - lastBackendSave >= Defaults::getInstance().parseSaveRate();
    writeState(toBackend, parseUserErrorHandler(), false);
}

// The path that every save takes. The completion belongs to the backend's part alone: it isn't
// called when the record hasn't been read, when there is no user or when `toBackend` is false.
void State::writeState(bool toBackend, const ParseResult& completion, bool closeSession)
{
    // Saving now would replace the stored record with the members' initial values.
    if (!isRead) // the player has left before the game was there
        return;
    ValueMap record;
    getCurrentState(record);
    // The device's copy is written whatever becomes of the backend. Lists changed through
    // `KeptList` are only set in the user defaults and reach the file with this same write.
    userDefaults_SetValueForKey(recordKey, record);
    userDefaults_Synchronize();

    if (!parse_CurrentUser())
        return;
    // This comes before the check of `toBackend`, so that a record kept back for now still gets to
    // the backend later.
    backendCopy->recordChanged();
    if (!toBackend)
        return;
    // Counts from the moment of sending and not from the answer, so after a failed save, too,
    // `writeState()` waits for the whole rate.
    lastBackendSave = currentDate();
    backendCopy->save(completion, closeSession);
}

void State::saveParseState(bool closeSession)
{
    writeState(true, parseUserErrorHandler(), closeSession);
}

// Runs `saved` only after the backend has accepted the record. It doesn't run after a failure,
// without a user, or when the save has to wait for the copy to be read.
void State::saveThen(const std::function<void()>& saved)
{
    const auto answered
        = [told = parseUserErrorHandler(), saved](bool succeeded, const ParseError* error) {
              // `BackendCopy` hears the answer first, so that its own account is up to date when
              // `saved` runs.
              told(succeeded, error);
              if (succeeded)
                  saved();
          };
    writeState(true, answered, false);
}

// Any completion handed to `writeState` has to include this one, as `saveThen` does, or
// `BackendCopy` wouldn't learn how the save ended. The function holds `this`, so the record must
// outlive the answer.
ParseResult State::parseUserErrorHandler()
{
    return [this](bool, const ParseError* error) { backendCopy->saveAnswered(error); };
}

// Only edits the user's object; sending it is a separate step. A key that the record leaves out
// isn't touched, so emptying a name on the device doesn't remove it there.
void State::copyStateToParseState(ParseHandle user) const
{
    ValueMap record;
    getCurrentState(record);
    // The tags belong to the server, as in `mergeState`, and the device must not overwrite them.
    record.erase(tagsKey);
    for (const auto& [key, value] : record)
        parse_SetValue(user, key, value);
    // The list gathers each device the player uses, and adding the same one again doesn't lengthen
    // it.
    if (const std::string device = CurrentDevice::deviceID(); !device.empty())
        parse_AddUnique(user, "IDFA", device);
}

// --- the backend's copy

bool State::isSynching() const { return backendCopy->isSynching(); }

void State::readParseState(std::function<void()> completion)
{
    backendCopy->read(std::move(completion));
}

void State::writeParseState(std::function<void()> completion)
{
    backendCopy->writeFirst(std::move(completion));
}

void State::whenMerged(std::function<void()> work) { backendCopy->whenMerged(std::move(work)); }

void State::saveBefore(std::function<void()> work) { backendCopy->saveBefore(std::move(work)); }

void State::eraseIdentityAtBackend(const std::function<void(bool erased)>& completion)
{
    backendCopy->eraseIdentity(completion);
}

namespace {

// Looks at the backend's object only while the member is 0, and keeps a date it finds there, so
// that the next save includes it. Anything but a date leaves 0, and the next call looks again.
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
    // Asking has an effect: a broken streak is set back to 1 in the member itself.
    if (!isDailySpinStreakAlive(lastDSTime, currentDate()))
        dsReturnDayCount = 1;
    return dsReturnDayCount;
}

// The last one is known, and how many days before it had theirs.
bool State::hasSpunOn(double time) const
{
    // With a count of 4 and the last spin on day 100, days 100, 99 and 98 answer true and day 97
    // false. A day after the last spin gives a negative difference, and so false.
    const std::int64_t earlier = dayNumber(keptTime(lastDSTime, currentDate())) - dayNumber(time);
    return earlier == 0 || (earlier > 0 && earlier < dsReturnDayCount - 1);
}

void State::addWonTournament(const ValueMap& tournament)
{
    constexpr std::size_t most = 50;
    // The newest goes to the end and the oldest are dropped: a 51st entry pushes out the first.
    wonTournaments.push_back(tournament);
    if (wonTournaments.size() > most)
        wonTournaments.erase(wonTournaments.begin(), wonTournaments.end() - most);
}

bool State::hasWonTournament(const ValueMap& tournament) const
{
    // A stored tournament may have been to the backend, which changes the width of numbers and
    // cuts fractions of seconds, so a plain comparison could miss it.
    return std::ranges::any_of(
        wonTournaments, [&tournament](const Value& won) { return compareValues(won, tournament); });
}

// Doesn't check for duplicates; `hasPromoGiftCollected` tells beforehand whether the gift is
// there.
void State::addPromoGiftCollected(const std::string& name) { promoGiftCollected.push_back(name); }

bool State::hasPromoGiftCollected(const std::string& name) const
{
    return std::ranges::any_of(promoGiftCollected,
                               [&name](const Value& gift) { return gift.asString() == name; });
}

// Changes the record in memory only. `ZumoraGame::setGameState` follows it with `writeState`.
void State::setGameState(const std::string& shortName, const Value& state)
{
    gamesState[shortName] = state;
}

void State::compressPurchases()
{
    // The leading colons are needed: inside the class the plain name means this method and hides
    // the function that does the work.
    iapsBought = ::compressPurchases(iapsBought, ZumoraGame::getInstance().purchasePrices(),
                                     currentDate());
}
