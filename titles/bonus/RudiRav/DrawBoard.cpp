/*
 * Runs a bonus as a loop of presses: restart() offers the spin button, spinClicked() draws a prize
 * and hands it to the title's showDraw(), and the title calls payPrize() and then goOn(), which
 * restarts or ends. The prize is owed before its show begins, so payPrize() only brings the shown
 * win up to it. A title that leaves out goOn() would stop the loop.
 */
#include "titles/bonus/RudiRav/DrawBoard.h"

#include "platform/android/UserDefaults.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/pots/Pots.h"
#include "ui/text/LocalizedString.h"

bool DrawBoard::init(const BonusGameDesign& design, PrizeDraws& draws, Pots& pots)
{
    this->draws = &draws;
    this->pots = &pots;
    return init(pots.title(), design);
}

void DrawBoard::started()
{
    fadeInTitleMusic(*reels, course.music);
    restart();
}

void DrawBoard::restart()
{
    reels->mainScene()->askPlayer(LocalizedString(course.touchToStart), ZDMessageWindow::Slide, 1);
    reels->offerSpin([this] { spinClicked(); });
}

void DrawBoard::spinClicked()
{
    const UserDefaultsTogether oneSave;
    reels->mainScene()->clearActiveMessage(0);
    // The count goes up with each draw, so that every press uses the next step of the strips.
    current = draws->draw(drawsMade++);
    owe(current.coins);
    // The pot is taken on top of the coins just owed, which for a pot are its base.
    if (current.kind == DrawnPrize::jackpot)
        pots->takeStored(current.pot, owed);
    showDraw(current);
}

void DrawBoard::payPrize()
{
    payWon(current.kind == DrawnPrize::jackpot ? 2 : 1);
    pots->showEmptied();
}

void DrawBoard::goOn() { current.kind == DrawnPrize::end ? end() : restart(); }

