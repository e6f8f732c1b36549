#pragma once

#include "base/Singleton.h"
#include "base/Value.h"
#include "platform/android/Backend.h"
#include "stage/Counted.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

class BackendCopy;

namespace stage {
class EventListener;
}

// The player's record: all that he has earned, bought and agreed to. It is kept on the device and
// mirrored to his user at the backend, by the rules of `BackendCopy`; whoever changes it calls
// `writeState`.
//
// The coins are not here: the slot engine has them, and they are written and read with the record.
class State: public AbstractSingleton<State> {
public:
    State();
    ~State() override;

    std::int64_t xp = 0;
    int zrPoints = 0;
    ValueList tags; // texts; only the backend gives them
    int spinsDone = 0;
    int spinsWon = 0;
    std::int64_t biggestWin = 0;
    std::int64_t totalWinnings = 0;
    std::string deviceModel;
    // Seconds since 1970, 0 for never.
    double lastDSTime = 0; // daily spin
    double lastHBTime = 0; // hourly bonus
    double fbSharedTime = 0; // the last share that paid
    double collectedBonusTime = 0;
    double termsOfServiceConsent = 0;
    double gdprConsent = 0;
    ValueList promoGiftCollected; // names of campaigns, and ids of gifts in braces
    ValueList iapsBought; // a map for each purchase, see PurchaseHistory.h
    ValueList wonTournaments; // a map for each, the last 50
    ValueMap gamesState; // what a machine keeps, by its short code
    std::string email;
    std::string firstName;
    std::string lastName;
    std::string facebookId;

    // A backend read of the record is running.
    bool isSynching() const;

    // The device's copy; a new player's record without one.
    void readState();
    virtual void readStateFrom(const ValueMap& record);
    virtual void reset();
    virtual void getCurrentState(ValueMap& record) const;

    // Keeps the record on the device at once, and at the backend as often as the tuning allows.
    void writeState();
    // The completion runs only when the record went to the backend.
    void writeState(bool toBackend, const ParseResult& completion, bool closeSession);
    // To the backend at once.
    void saveParseState(bool closeSession);
    // The same, and `saved` runs when the backend has the record as it is now. It never does when
    // the backend's copy had to be read first: that may exchange the record.
    void saveThen(const std::function<void()>& saved);
    // What every save of the user ends in: "STATE_DATA_SAVED" or, with the `const ParseError*` as
    // their data, "STATE_SESSION_ALREADY_OPENED" and "STATE_UNABLE_TO_SAVE".
    ParseResult parseUserErrorHandler();

    // Takes the backend's copy where it is the richer one ("STATE_UPDATED").
    virtual void readParseState(std::function<void()> completion);
    // The first copy of a new user.
    virtual void writeParseState(std::function<void()> completion);
    // Prepares a save of the user. It always has the whole record but for the tags: another device
    // may have saved meanwhile, and a mixture would have the purchases of one and the coins of the
    // other.
    void copyStateToParseState(ParseHandle user) const;
    // For coins that must not go into a record that is about to be exchanged: runs once the record
    // includes the backend's copy; at once when it does, or when there is no user.
    void whenMerged(std::function<void()> work);
    // For what may bring another player: runs once this one's record is on its way to the backend,
    // or can't get there now.
    void saveBefore(std::function<void()> work);
    // Takes from the backend's user all that tells who he is and where he plays. The completion
    // runs once; false when the backend hasn't said that it is done.
    void eraseIdentityAtBackend(const std::function<void(bool erased)>& completion);

    // Who he is and what he has agreed to, as that record says: nothing of the present stays.
    void takeIdentity(const ValueMap& from);
    // Of what he has agreed to twice, the later date counts.
    void keepConsentsIn(ValueMap& otherRecord) const;
    // What a new player starts with is tuned, and the values may have come since `reset`. Nothing
    // changes when he has begun to play.
    void updateInitialCredits();

    // When the player agreed, also if only the backend knows; 0 for never.
    double readTermsConsentDate();
    double readGDPRConsentDate();

    bool isNew() const;
    std::string userId() const;
    ParseHandle parseState() const;

    // Consecutive days on which the daily spin was taken.
    virtual int getDsReturnDayCount();
    void setDsReturnDayCount(int days) { dsReturnDayCount = days; }
    // Whether it has the daily spin of that day.
    bool hasSpunOn(double time) const;

    // These don't save.
    void addWonTournament(const ValueMap& tournament);
    bool hasWonTournament(const ValueMap& tournament) const;
    void addPromoGiftCollected(const std::string& name);
    bool hasPromoGiftCollected(const std::string& name) const;
    void setGameState(const std::string& shortName, const Value& state);
    void compressPurchases();

private:
    struct Key;
    static const Key keys[];

    bool isRead = false; // until then there is nothing to write
    int dsReturnDayCount = 1;
    std::int64_t initialCredits = -1; // what he has begun with, if known
    double lastBackendSave = 0;
    std::unique_ptr<BackendCopy> backendCopy;
    stage::Ref<stage::EventListener> backgroundListener;
};

// The player record of this edition.
class ZDState: public SingletonImpl<ZDState, State> {};
