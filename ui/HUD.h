#pragma once

#include "stage/Events.h"
#include "stage/Node.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/numbers/RampUpdateStrategy.h"

#include <array>
#include <cstdint>

// The base of a header with the player's coins and level. It follows the player's record and rolls
// the coins up; how all that looks, and the two labels, are a subclass's.
class HUD: public stage::Node, public RampUpdateStrategyProtocol {
public:
    ~HUD() override;
    bool init() override;
    void onEnter() override;

    // Rolls to the player's coins.
    virtual void updateCredits();
    void updateCreditsWithDelay(float seconds);
    // Shows a value now, whatever the player has.
    void updateCreditsWithValue(std::int64_t value);
    void stopUpdatingCredits();
    void setCreditsLabelStrategyMaxTime(float seconds);
    // In the world.
    stage::Vec2 levelLabelPosition() const;

    void rampTick(NumericLabelSprite* label) override;
    void rampEnded(NumericLabelSprite* label) override;

protected:
    // The player's record has changed: everything shows at once.
    virtual void stateUpdated();
    virtual int rampSnd() const; // the sound of a tick

    virtual void refresh(bool entering) = 0;
    virtual void stateShown() = 0; // after a change of the record
    virtual void statusChanged() = 0; // the loyalty status, or anything of the record
    virtual void creditsGrew() = 0;
    virtual void creditsRollEnded() = 0;

    std::int64_t creditsShown = -1;
    int levelShown = -1;
    NumericLabelSprite* creditsLabel = nullptr;
    NumericLabelSprite* levelLabel = nullptr;

private:
    std::array<stage::Ref<stage::EventListener>, 3> listeners;
};
