#pragma once

// Whether the machine goes on by itself: off, active, or paused until the open dialogs have closed.
class Autoplay {
public:
    bool isActive() const { return on && !paused; }
    bool isPaused() const { return on && paused; }

    void begin()
    {
        end();
        on = true;
    }
    void end() { *this = {}; }
    void pause() { paused = true; }
    void resume() { paused = false; }

    // Free spins play themselves: a player who has had enough gets them first.
    void endAfterFreeSpins() { ending = true; }
    bool isToEnd(int freeSpins) const { return ending && freeSpins <= 0; }

    bool startsNextPlay(int freeSpins) const { return freeSpins > 0 || isActive(); }

private:
    bool on = false;
    bool paused = false;
    bool ending = false;
};
