#pragma once

#include <cstdint>

// Counting, for bonuses that weigh their outcomes.

long double fact(int n);
// The ways to choose k of n, 0 where there are none; remembered, as bonuses ask for the same few
// again and again.
long double combin(int n, int k);

// The chance of k successes in n draws from N items of which K are successes.
long double hypergeom(int k, int N, int K, int n);
// The chance of k successes in n trials that each succeed with the probability p.
long double binomial(int k, int n, double p);

// The ways to arrange a, b and c items of three kinds, and the chance of such a result when the
// first two kinds have the probabilities p1 and p2.
std::uint64_t multinomialCoefficient(int a, int b, int c);
double multinomialProbability(int a, int b, int c, double p1, double p2);
