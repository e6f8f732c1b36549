#pragma once

#include "slot/machine/mixins/ZDReelsNodeWithBonus.h"
#include "titles/common/Title.h"
#include "titles/common/freegames/FreeGames.h"

// A declared title with free games, on `ZDReelsNodeWithBonus` or a base that has it. A plain one is
// two designs:
//
//     class ZDSomeReelsNode: public FreeGamesReelsNode<> {
//     public:
//         TITLE_DESIGN({..., .bigWin = celebratedBy<ZDSomeCelebrationNode>,
//                       .extraLines = {isAward}})
//         FREE_GAMES_DESIGN({.total = withTrigger, .moreMessage = {atOnce},
//                            .look = {.background = true, .in = afterAward},
//                            .bigWinsInGames = false,
//                            .celebration = celebrationOf<ZDSomeCelebrationNode>})
//     };
//     IN_CATALOGUE(ZDSomeReelsNode)
//
// Further steps at the start or the end go into overrides of `bonusStarted` and `bonusFinished`
// that call these; other words into those of `getFSMessage` and its like. "In the free games" is
// `isBonusPlay()`, which holds for the last one too. A multiplier is a `GamesFactor`.
template<class Base = ZDReelsNodeWithBonus>
class FreeGamesReelsNode: public DeclaredReelsNode<Base> {
public:
    virtual const FreeGamesDesign& freeGamesDesign() const = 0;

    bool init(int gameId, ZDMainScene* scene) override
    {
        freeGames.setUp(freeGamesDesign());
        return DeclaredReelsNode<Base>::init(gameId, scene);
    }
    std::string alternativeBackgroundFileName() override { return freeGames.look.backgroundFile(); }
    void bonusStarted() override { freeGames.start(gamesToStartWith()); }
    void bonusFinished() override { freeGames.finish(celebratesTotal()); }
    void showBigWinDialog(long long credits, float seconds) override
    {
        if (freeGames.celebratesBigWin())
            DeclaredReelsNode<Base>::showBigWinDialog(credits, seconds);
    }

protected:
    // For games that are chosen, summed or won on a wheel.
    virtual int gamesToStartWith() { return this->awardedFreeGames(); }
    virtual bool celebratesTotal() { return freeGames.total() > 0; }
    // For a look of other parts than the design's, or for several; the design says when.
    virtual stage::FiniteTimeAction* lookAction(bool in, float seconds)
    {
        return this->alternativeBackgroundFadeAction(in, seconds);
    }

    FreeGames freeGames{*this, [this](bool in, float seconds) { return lookAction(in, seconds); }};
};

// Inside a class that derives from `FreeGamesReelsNode`. The names of `games` need no prefix.
#define FREE_GAMES_DESIGN(...)                                                                     \
    const FreeGamesDesign& freeGamesDesign() const override                                        \
    {                                                                                              \
        using namespace games;                                                                     \
        static const FreeGamesDesign declared = __VA_ARGS__;                                       \
        return declared;                                                                           \
    }
