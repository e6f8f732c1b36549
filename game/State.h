#pragma once

#include "base/Singleton.h"
#include "base/Value.h"
#include "platform/android/Backend.h"
#include "stage/Counted.h"

#include <cstdint>
#include <functional>
#include <string>

namespace stage {
class EventListener;
}

// The player's record: all that he has earned, bought and agreed to. It is kept on the device and
// mirrored to his user at the backend; whoever changes it calls `writeState`.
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
    ValueList iapsBought; // a map for each purchase; old ones are summed up by month
    ValueList wonTournaments; // a map for each, the last 50
    ValueMap gamesState; // what a machine keeps, by its short code
    std::string email;
    std::string firstName;
    std::string lastName;
    std::string facebookId;

    // A backend read of the record is running.
    bool isSynching() const { return synching; }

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

    // Takes the backend's copy where it is the richer one.
    virtual void readParseState(std::function<void()> completion);
    // The first copy of a new user.
    virtual void writeParseState(std::function<void()> completion);

    bool isNew() const;
    std::string userId() const;
    ParseHandle parseState() const;

    // Consecutive days on which the daily spin was taken.
    virtual int getDsReturnDayCount();
    void setDsReturnDayCount(int days) { dsReturnDayCount = days; }

    // These don't save.
    void addWonTournament(const ValueMap& tournament);
    void addPromoGiftCollected(const std::string& id);
    void setGameState(const std::string& shortName, const Value& state);
    void compressPurchases();

private:
    void copyStateToParseState(ParseHandle user) const;
    ParseResult parseUserErrorHandler();
    void synched(const std::function<void()>& completion);

    bool synching = false;
    int dsReturnDayCount = 1;
    stage::Ref<stage::EventListener> backgroundListener;
};

// The player record of this edition.
class ZDState: public SingletonImpl<ZDState, State> {};
