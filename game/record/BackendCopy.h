#pragma once

#include "platform/android/Backend.h"
#include "stage/Counted.h"

#include <functional>
#include <string>
#include <vector>

class State;

namespace stage {
class EventListener;
}

// The backend's copy of the player's record, and the rules by which the two come together.
//
// The player may have played on another device meanwhile. Nothing is saved to the backend before
// its copy has been read, or the richer record would be lost; a save that comes too early waits.
// The record that stays gets the purchases that only the other one has, and what the player has
// agreed to here.
//
// What was read holds only while the backend keeps other devices out, that is while this one goes
// on saving. Any answer can be late, lost or wrong, so each counts for the moment at which it was
// asked for.
class BackendCopy {
public:
    explicit BackendCopy(State& record);
    ~BackendCopy();

    // The record is another one than the backend knows. Without a save it goes there by itself,
    // a while later.
    void recordChanged();
    // At once, or as soon as the copy has been read; then the completion isn't called.
    void save(const ParseResult& completion, bool closeSession);
    // What every save ends in; `State::parseUserErrorHandler` tells more.
    void saveAnswered(const ParseError* error);

    // The operations of `State`.
    void read(std::function<void()> completion);
    void writeFirst(std::function<void()> completion);
    void whenMerged(std::function<void()> work);
    void saveBefore(std::function<void()> work);
    void eraseIdentity(const std::function<void(bool erased)>& completion);
    bool isSynching() const { return synching; }

private:
    enum class Phase {
        Unread, // another device may have saved
        Reading,
        Merged, // the record includes it, and may be saved while `holds` says so
        Erasing, // nothing may be saved that would put the names back
    };
    struct Standing {
        Phase phase = Phase::Unread;
        std::string user; // whose copy it is
        double since = 0; // when the copy was asked for, or the last accepted save set out
        double holds = 0; // the seconds for which that keeps other devices out
        int turn = 0; // an answer that belongs to an earlier one says nothing
    };

    void enter(Phase phase);
    bool mayBeSaved() const;
    void send(ParseHandle user, const ParseResult& completion);
    void ask();
    void endReading(ParseHandle copy); // null without an answer
    ValueList take(ParseHandle user);
    enum class Owner { Same, FirstKnown, Other }; // FirstKnown: nobody has noted whose it was
    Owner changeOwner();
    void takeOverPurchases(const ValueList& ofOtherRecord);

    State& record;
    Standing now;
    bool synching = false;

    // The user's object keeps every edit until a save has succeeded. Until then it hides what the
    // backend knows.
    int lastSave = 0;
    int lastAcceptedSave = 0;
    bool isRecordSent = true; // as it is now

    // What waits for the copy.
    enum class Save { None, Plain, Closing };
    Save waitingSave = Save::None;
    std::vector<std::function<void()>> afterRead; // whatever it answers
    std::vector<std::function<void()>> afterMerge;

    stage::Ref<stage::EventListener> networkListener;
};
