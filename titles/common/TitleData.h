#pragma once

#include "stage/Geometry.h"
#include "titles/common/celebrations/DeclaredCelebration.h"
#include "titles/common/prizes/Lines.h"
#include "titles/common/reels/Expectant.h"
#include "titles/common/tips/DeclaredTip.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

// The picture of one symbol: "wild" is "%s_s_wild.png" with the title's short code; a name with an
// extension stands as it is.
struct SymbolPicture {
    SymbolPicture(const char* name, std::string forNames = {});

    std::string name;
    std::string forNames; // see `forEachName`
};

// One picture for as many ids as the definition has names that start with these letters.
inline SymbolPicture forEachName(const char* letters, const char* picture)
{
    return {picture, letters};
}

// Where the rows of symbols stand otherwise than on the common machine; negative is the other way.
struct RowSpacing {
    Measure firstUp{};
    Measure furtherApart{};
};

// Flames for the reels that can be expectant.
struct Flames {
    std::vector<int> reels{};
    std::optional<stage::ColorF> color{}; // with which they start
    expectant::Rule when{}; // or the title overrides `isNextReelExpectant`
};

// What a title adds to the common machine, as its design sheet says it. Fields that are named
// stand in the order of this file.
struct TitleData {
    using TipMaker = std::unique_ptr<DeclaredTip> (*)(int id, ZDReelsNode&);
    using PayTableMaker = Dialog* (*)(ZDReelsNode&);
    // False leaves the big win to the common dialog.
    using BigWin = bool (*)(ZDReelsNode&);

    std::vector<SymbolPicture> symbols{}; // in the order of their ids, from 1
    bool upperSymbolsInFront = false;
    RowSpacing rows{};
    std::vector<int> tunes{}; // which its spins play in turn

    std::vector<TipMaker> tips{}; // its features, from 0; only a `BetGate` gives them a minimum
    PayTableMaker payTable = nullptr; // else the common one
    BigWin bigWin = nullptr; // else the common dialog

    ExtraLines extraLines{};
    std::vector<LineSound> lineSounds{};
    Flames flames{};

    // The steps of `DeclaredReelsNode`.
    std::vector<int> spinSounds(const ZDReelsNode& title) const;
    void setUp(ZDReelsNode& title, Lines& lines) const;
    void draw(ZDReelsNode& title) const;
    std::unique_ptr<Feature> buildFeature(int id, ZDReelsNode& title) const;
};

// How a declaration names classes: `.tips = {tipOf<ZDSomeFeature>}`.
template<class Tip>
std::unique_ptr<DeclaredTip> tipOf(int id, ZDReelsNode& title)
{
    return std::make_unique<Tip>(id, title);
}

template<class PayTable>
Dialog* payTableOf(ZDReelsNode& title)
{
    return stage::create<PayTable>(&title);
}

template<class Celebration>
bool celebratedBy(ZDReelsNode& title)
{
    return openCelebration<Celebration>(title);
}

inline bool notCelebrated(ZDReelsNode&) { return true; }
