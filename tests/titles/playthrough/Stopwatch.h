#pragma once

// The processor's time that this thread has used since the watch was made.
class Stopwatch {
public:
    Stopwatch(): start(now()) {}
    double milliseconds() const { return now() - start; }

    // No watch runs while one of these stands: the player's own work isn't the game's.
    class Pause {
    public:
        Pause(): start(now()) {}
        ~Pause() { leftOut += now() - start; }

    private:
        const double start;
    };

private:
    static double now();
    static inline double leftOut = 0;

    double start;
};
