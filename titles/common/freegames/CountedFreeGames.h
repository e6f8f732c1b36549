#pragma once

#include "slot/machine/course/Mechanism.h"
#include "slot/scenes/machine/ZDMessageWindow.h"

#include <string>

// Free games that the main slot's own prizes award and that are played on it: the message window
// counts them, "FREE GAME 2 OF 5". For the sum of their wins add a `SeriesWin`.
class CountedFreeGames: public Mechanism {
public:
    struct Design {
        // Whether a game that was the last one when it began is called so although it wins more.
        enum Last { asItBegan, unlessItWinsMore };
        // The message leaves a second after this.
        enum Cleared { whenLastStarts, whenLastStops, atNextBet };

        Last last = asItBegan;
        Cleared cleared = whenLastStops;
    };

    CountedFreeGames(ZDReelsNode& reels, Design design);

    // Won by the play that has been settled last.
    int thisSpinFreeGames() const { return won; }
    // What the window says of the free game that runs.
    std::string getFSMessage() const;
    // Shows the text of this key with that number; the next game waits until it has been read.
    void announce(const std::string& key,
                  ZDMessageWindow::TransitionStyle style = ZDMessageWindow::Instant) const;
    // For `showPrizes`: the cell plays its winning animation first.
    void pulse(Cell cell, std::function<void()> then) const;

    void willPlay() override;
    void playSettled() override;
    void didPlay() override;
    void willShowPrizes() override;

private:
    void show(const std::string& text, ZDMessageWindow::TransitionStyle style) const;
    void clearMessage() const;

    Design design;
    int totalFreeSpins = 0; // of this series, as far as the player has been told
    int won = 0;
};
