#pragma once

#include "tests/support/AtMachine.h"
#include "tests/support/players/Round.h"

class ButtonSprite;

// Plays any title with the shipped bets: he bets, and then presses what is offered to him, with his
// finger: the spin button for a wheel, a pick, OK. Whatever he can press is a `ButtonSprite`.
class Player: public AtMachine {
protected:
    struct Manner {
        float step = 0.1f; // seconds from frame to frame
        std::function<void()> begin; // in place of the press on spin
        // After every frame. When it answers false the round is over.
        std::function<bool()> watch;
    };

    // At a bet in the middle of the range. False when the title doesn't open.
    bool sitDown(int game);
    // He leaves and comes back to find the title's state as the start says.
    void comeBackTo(const Round::Start& start);
    Round::Start startWith(int seed, std::function<void(ZDReelsNode&)> arrange = {}) const;
    Round play(const Round::Start& start, const Manner& manner);

    float thinkingTime = 1; // seconds before each press
    int picks = 0; // presses outside of dialogs, which may decide something

private:
    bool isAtRest() const;
    bool pressWhatIsOffered();

    int title = 0;
    stage::Ref<stage::Node> pressedLast; // held for the round, or a new one might get its address
    std::size_t repeats = 0;
};

// In the middle of its area.
void tap(ButtonSprite* button);
