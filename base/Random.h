#pragma once

#include <random>

// A real number from 0 up to, but never, 1, made of two outputs of the engine. Every uniform draw
// that must come out the same for the same seed goes through it.
double uniform(std::mt19937& engine);

// A real number between a and b, for everything that only has to look random.
float randf(float a, float b);

// A whole number from a to b, both included. With a seeded engine the sequence is always the same.
int randi(int a, int b, std::mt19937* engine = nullptr);

// The generator that scenes share for choices between equal presentations. It starts from a random
// seed; a test may seed it.
std::mt19937& sharedRandom();

// For tests: all generators above start anew, each from an output of this one.
void seedRandom(std::mt19937& seeds);
