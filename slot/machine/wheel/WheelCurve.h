#pragma once

// How a prize wheel moves, as numbers alone. Angles are degrees clockwise.

// The slices that pass the pointer when a wheel of so many turns clockwise from one to another,
// after some whole laps.
int slicesToTurn(int from, int to, int count, int laps);

// How far a wheel that turns evenly is into its lap after some seconds; negative before the start.
float lapFraction(float seconds, float lapsPerSecond);

// A needle that is pushed aside by every peg and snaps back.
struct NeedleSwing {
    float degrees = 0;
    bool snapsBack = false; // that is when it ticks
};
// `pegs` counts those that have passed; while the wheel winds back it is negative.
NeedleSwing needleSwing(float pegs);

// The course of one spin: the wheel winds back half a peg, runs up, slows down and settles in its
// last second.
struct WheelCurve {
    float seconds = 0;
    float pegs = 0; // on the whole way
    bool overshoot = false; // swings past its goal and returns, or else creeps over the last peg

    // The part of the way that lies behind it at a part of the time, both 1 at the end.
    float wayAt(float t) const;
};
