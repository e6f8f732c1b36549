#pragma once

#include "tests/support/players/Player.h"

// Tries the rules of a play on any title: whatever he presses, and whenever, a round pays what it
// pays a patient player, and the machine comes to rest. What is amiss fails the running test.
class ImpatientPlayer: public Player {
protected:
    // Plays the round patiently, and looks after every frame at what a kill would leave: never less
    // than he has, never more than he will have, and all of it once the last draw or pick is made.
    // Then the displays must come to what was paid.
    Round playPatiently(const Round::Start& start, const std::function<void()>& look = {});
    // Plays it again with all buttons pressed every few frames; again with leaving as soon as the
    // machine lets him; and again in autoplay, which he stops at several moments. At last he walks
    // away.
    Round disturb(const Round::Start& start, const Round& patient,
                  const std::function<void()>& look = {});
    // He holds the spin button, and then presses only what the machine waits for, until it makes
    // the next bet or has ended autoplay by itself. That round is the answer, and `look` is called
    // after each of its frames.
    Round walkAway(const Round::Start& start, const Round& patient,
                   const std::function<void()>& look = {});

    // What the next start of the game would find in the player's file, owed coins included.
    std::int64_t coinsAfterKill();

    float step = 0.1f;
    int framesBetweenPresses = 2;
    int autoplayStops = 2; // at so many moments he stops autoplay

private:
    void pressEverything();
    Round playInAutoplay(const Round::Start& start, const Round& patient, const std::string& how,
                         const std::function<void(int step)>& look);
    void expectTheSame(const Round& disturbed, const Round& patient, const std::string& how);

    std::string savedText;
    std::int64_t savedCoins = 0;
};
