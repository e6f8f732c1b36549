#pragma once

#include <string_view>

// The value of an arithmetic expression: decimal numbers, + - * / and % (remainder), ^ (power),
// signs and parentheses; "pi" and "e"; and the usual functions, written floor(7/2) or sqrt 16: abs
// ceil floor exp ln log (to base 10) sqrt pow, fac ncr npr, and those of angles, in radians.
// Operators of one rank go from left to right, and a sign belongs to its number: -2^2 is 4. An
// expression that can't be read, or whose value is no finite number, gives
// not-a-number and the place of the fault, counted from 1; otherwise that place is 0.
double evaluateExpression(std::string_view text, int& errorPosition);
