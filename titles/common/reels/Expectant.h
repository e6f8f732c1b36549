#pragma once

#include "titles/common/symbols/WhichSymbols.h"

#include <functional>

// When the reel after a stopped one runs on in flames: `.flames = {.reels = {2}, .when = ...}` in a
// title's design. Only what is in view on the reels up to the stopped one counts.
namespace expectant {

using Rule = std::function<bool(ZDReelsNode& title, int stopped)>;

// The last reel, when all before it show one of the symbols.
Rule lastReelAfter(WhichSymbols symbols);
// Any reel, when so many of them are there, or more.
Rule afterAtLeast(int count, WhichSymbols symbols);

// For rules of a title's own.
int reelsShowing(const ZDReelsNode& title, const WhichSymbols& symbols, int stopped);
int cellsShowing(const ZDReelsNode& title, const WhichSymbols& symbols, int stopped);

}
