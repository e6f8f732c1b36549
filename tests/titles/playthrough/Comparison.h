#pragma once

#include <vector>

struct Estimate {
    double mean = 0;
    double error = 0;
    // Near 1 when a single win makes the whole error, near 0 when many share it.
    double lopsidedness = 0;
};

// Wins beside those of a yardstick that has had the same draws. What the yardstick wins on average
// is known, so it tells how much of their sum was mere luck.
class Comparison {
public:
    explicit Comparison(Estimate ofYardstick = {}): ofYardstick(ofYardstick) {}

    void add(double yardstickWin, double win) { pairs.push_back({yardstickWin, win}); }
    int count() const { return static_cast<int>(pairs.size()); }
    double win(int round) const { return pairs[round].win; }

    Estimate average() const;
    // The part of its error that more rounds would lessen.
    double ownError() const { return fit().error; }

private:
    struct Pair {
        double yardstickWin;
        double win;
    };
    // The line that comes nearest to the pairs.
    struct Fit {
        double slope = 0;
        double added = 0;
        double error = 0;
        double cubes = 0; // of what each pair adds to the error
    };
    Fit fit() const;

    Estimate ofYardstick;
    std::vector<Pair> pairs;
};
