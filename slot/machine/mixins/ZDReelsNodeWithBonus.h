#pragma once

#include "slot/machine/ZDReelsNode.h"

// A machine with free games, which are played on a slot of their own: "bonus" of the definition,
// or "bonus1" to "bonus10". That slot is the current one from the moment when the prizes of the
// play that won the games start to show, until those of the last game do. What the games award and
// how they look is the title's business.
class ZDReelsNodeWithBonus: public virtual ZDReelsNode {
public:
    void initializeSlot() override;
    void doShowPrizes() override;

    // The bonus slot has games left; so not while the last one spins.
    virtual bool bonusActive() const;
    // The play that runs, or the last one, is one of the bonus slot.
    bool isBonusPlay() const { return lastPlayedSlot() != mainSlot; }
    // The bonus slot is the current one now: gives it the games that `awardedFreeGames` names.
    virtual void bonusStarted();
    // The main slot is the current one again.
    virtual void bonusFinished() {}
    // The last argument of the main slot's first bonus prize; 0 without one.
    int awardedFreeGames() const;
    // The slot of the first bonus that the current slot's outcome names; sets `bonusIndex`.
    virtual Slot* selectBonusSlot();
    virtual bool bonusWillStart() const;
    virtual bool bonusWillEnd() const;
    // Starts or ends the bonus when one of the two above says so. For titles whose games are won
    // later than with the prizes, on a wheel or in a picker.
    void updateBonusState();
    // The last play was a free game that has won more of them.
    bool newFreeSpins() const;

    virtual std::string getFSMessage() const; // "3 of 10"
    virtual std::string getSBMessage() const; // "5 more"
    virtual std::string getBonusStartedMessage() const;
    void showFSMessage();
    // The next game, whose own message takes their place, waits until these two have been read.
    void showSBMessage();
    void showBonusStartedMessage();

    Slot* mainSlot = nullptr;
    Slot* bonusSlot = nullptr; // the one chosen last
    std::vector<Slot*> bonusSlots;
    int bonusIndex = 0;
    int totalFreeSpins = 0; // of the running bonus, with those won in it

private:
    // By the last play, whichever slot it was of.
    int wonFreeSpins() const;
    void showAward(const std::string& text);
    void startBonus();
    void finishBonus();
};
