#pragma once

#include "titles/bonus/RudiRav/PrizeDraws.h"
#include "titles/common/bonus/BonusGame.h"

class Pots;

// A bonus in which each press of the spin button draws one prize, until the end is drawn. A title
// derives from it for the show:
//
//     showDraw(prize) ... payPrize() ... goOn()
class DrawBoard: public BonusGame {
public:
    using BonusGame::init;
    bool init(const BonusGameDesign& design, PrizeDraws& draws, Pots& pots);

protected:
    // It is owed already.
    virtual void showDraw(const DrawnPrize& prize) = 0;
    void payPrize();
    // To the next press, or to the end.
    void goOn();

    PrizeDraws* draws = nullptr;

private:
    void started() override;
    void restart();
    void spinClicked() override;

    Pots* pots = nullptr;
    DrawnPrize current;
    int drawsMade = 0;
};

