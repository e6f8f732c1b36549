#pragma once

#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Draws.h"
#include "slot/machine/wheel/ZDWheelOfFortuneNode.h"

// A machine with a prize wheel. When a play goes to the bonus, the wheel slides down over the reels
// after the winning lines, takes one press of the spin button, pays, and slides away. The machine
// is held from the reels' stop until it has gone. The wheel's coins are no part of the slot's
// outcome.
class ZDReelsNodeWithWoF: public virtual ZDReelsNode {
public:
    void readDefinition(const Definition& definition) override;
    void allReelsStopped() override;
    void gatherMatchedPrizesActions(Actions& actions) override;

    ZDWheelOfFortuneNode* getWoF() const { return wheel.get(); } // null unless one is up
    bool isWoFStarted() const { return getWoF() != nullptr; }

    // "WoFPrizes" and "WoFMultiplier" of the definition's "bonus".
    const Weighted<std::string>& wofPrizes() const { return prizeEntries; }
    int wofMultiplier() const { return prizeMultiplier; }
    // "WoFPrizes" of any map: "prize" or "prize:weight", one for each slice.
    static Weighted<std::string> readWoFPrizes(const Definition& bonus, int sliceCount);

    // -- For the wheel. What a slice is worth is asked when it is drawn and again when it is paid.
    virtual std::int64_t wofPrizeWonMultiplier(int times) const;
    virtual std::int64_t wofPrizeWonCredits(std::int64_t value) const;
    virtual std::int64_t wofPrizeWonJackpot(std::int64_t value) const;
    // Sends the outcome to the bonus again, with the games as its bonus's last argument. A title
    // that has free games starts them in `wofReturnToMain`.
    virtual void wofPrizeFreeSpins(int spins, int multiplier);
    // Lets the machine's spin button spin the wheel. Overridden where only the wheel's own does.
    virtual void offerWoFSpin();
    // The wheel leaves after so many seconds.
    virtual void wofEnded(float delay);

protected:
    // Here the two keys above, for a wheel of `wofSliceCount`.
    virtual void readWoFDefinition(const Definition& definition);
    virtual int wofSliceCount() const { return ZDWheelOfFortuneNode::standardSliceCount; }

    virtual bool showWoF(); // asked when the reels have stopped
    // Makes the wheel, adds it and holds the machine.
    void buildWoFNode();
    virtual ZDWheelOfFortuneNode* createWoF();
    virtual void addWoF(ZDWheelOfFortuneNode* made); // above the screen
    // What announces the wheel; may be null.
    virtual stage::FiniteTimeAction* getWoFMatchedAction() { return nullptr; }
    virtual stage::FiniteTimeAction* getSlideAction();
    virtual void wofArrived();
    // Hides or shows the tournament panel and the message window, which the wheel covers.
    virtual stage::FiniteTimeAction* surroundingsAction(bool shown, float delay) const;

    // What `wofEnded` does, with the action by which the wheel goes.
    void dismissWoF(stage::FiniteTimeAction* out, float delay);
    virtual void udpateWonCredits(float delay);
    virtual void removeWoF(ZDWheelOfFortuneNode* leaving);
    virtual void wofReturnToMain(); // the hold ends here

    stage::Ref<ZDWheelOfFortuneNode> wheel;
    std::string wofMessage; // of the last slice with free games, for the title to show

private:
    Weighted<std::string> prizeEntries;
    int prizeMultiplier = 0;
    Hold wheelHold;
};
