// A lucky cat pays wherever it stands: it waves, the longer the more it brings, and counts its coins.

#include "shell/SoundManager.h"
#include "stage/actions/Actions.h"
#include "titles/basic/RuzoradUve/CatSymbol.h"
#include "titles/common/Title.h"
#include "titles/common/prizes/ScatterCredits.h"

namespace {

constexpr const char* wavingSound = "zd_fc_feature.caf";
constexpr const char* closingSound = "zd_fc_feature_ends.caf";
constexpr float countUpTime = 1;
constexpr float timeToRead = 0.5f;

class ZDRuzoradUvePayTableDialog: public ScatterRangePayTable {
public:
    PAY_TABLE_DESIGN({})

private:
    // A single scatter already pays, so only the prizes for one cat make up the range.
    bool countsForRange(int count) const override { return count == 1; }

    void createPayTableRows() override
    {
        ScatterRangePayTable::createPayTableRows();
        addRow(makeRangeRow("PAYTABLE_FC_SCATTER", {}));
    }
};

// The cats' coins join the shown win only when the lines are over.
class ZDRuzoradUveReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"7red", "7yellow", "bar2", "bar1", "pic1",
                              forEachName("SCATTER", "scatter_whole")},
                  .tunes = {3, 6},
                  .payTable = payTableOf<ZDRuzoradUvePayTableDialog>,
                  .extraLines = {paysScatterCredits, ExtraLines::reversedAfterLines}})

    void createSymbols() override
    {
        // The reels have to be there first, since each cat asks for its reel's clip and the symbol
        // size. Cats are added in reel order, so that cats[reel] finds the right one.
        DeclaredReelsNode::createSymbols();
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            cats.push_back(stage::create<CatSymbol>(reel, this));
    }

    void willPlay() override
    {
        // The waving sound is looped and may still be running from the last play.
        stopCatSound();
        scatterCredits = 0;
        isHeldBack = false;
        for (CatSymbol* cat : cats)
            cat->hide();
    }

    void gatherMatchedPaylines() override
    {
        DeclaredReelsNode::gatherMatchedPaylines();
        // Adds up all scatter prizes on top of the 0 that willPlay has set, so gathering belongs
        // once in each play.
        for (const MatchedPrize* prize : matchedPrizes(*this, paysScatterCredits))
            scatterCredits += creditsOfPrize(*this, *prize);
        isHeldBack = scatterCredits > 0;
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        const MatchedPrize* const prize = prizeOfLine(*this, line, paysScatterCredits);
        // Ordinary lines keep their usual action; only scatter prizes bring out the cats.
        if (!prize)
            return DeclaredReelsNode::getMatchedPrizeAction(line);
        return showCatAnimationAt(line.cells, shareOfEachCell(*this, *prize));
    }

    void showPrizesFinished() override
    {
        // Has to be asked before the release below, which lowers the flag. A play without scatter
        // coins gets no closing sound.
        if (isHeldBack)
            playCatSound(closingSound, Played::once);
        releaseScatterCredits();
        DeclaredReelsNode::showPrizesFinished();
    }

    void stopShowingPrizes() override
    {
        DeclaredReelsNode::stopShowingPrizes();
        // When the show is cut short the coins still have to join the win. After a finished show
        // the flag is already down and this does nothing.
        releaseScatterCredits();
    }

    long long visualWonCredits() const override
    {
        // Of a win of 500 with 300 from cats, 200 is shown until the release and 500 after it.
        return DeclaredReelsNode::visualWonCredits() - (isHeldBack ? scatterCredits : 0);
    }

    void updateWinAndCredits(float seconds) const override
    {
        // With scatter coins in the play the usual update is skipped altogether;
        // releaseScatterCredits calls the inherited one itself when the time has come.
        if (scatterCredits == 0)
            DeclaredReelsNode::updateWinAndCredits(seconds);
    }

private:
    enum class Played { once, looped };

    stage::FiniteTimeAction* showCatAnimationAt(const std::vector<Cell>& cells, std::int64_t share)
    {
        // Runs only when the prize has its turn, so the cells and the share are captured by value.
        // All cats get the same share and so wave equally long, which is why the last duration
        // will do for all.
        return stage::call([this, cells, share] {
            float seconds = 0;
            for (const Cell& cell : cells)
                seconds = cats[cell.first]->animateAt(cell, share);
            if (isAutoplayActive()) // else the player himself says when he has seen enough
                runAction(holding(stage::wait(seconds + timeToRead)));
            playCatSound(wavingSound, Played::looped);
        });
    }

    void releaseScatterCredits()
    {
        // The flag goes down before the update, so visualWonCredits already includes the coins
        // when the win is counted up. A second call finds it down and changes nothing.
        if (std::exchange(isHeldBack, false))
            DeclaredReelsNode::updateWinAndCredits(countUpTime);
    }

    void playCatSound(const char* file, Played played)
    {
        // One cat sound at a time: the closing sound has to end the looped waving, whose id would
        // otherwise be lost.
        stopCatSound();
        catSound = SoundManager::getInstance().play(sound(file), played == Played::looped);
    }

    void stopCatSound() { SoundManager::getInstance().stopSound(std::exchange(catSound, -1)); }

    std::vector<CatSymbol*> cats; // one in each reel's clip
    std::int64_t scatterCredits = 0; // of this play
    // True from gathering a scatter win until its release.
    bool isHeldBack = false;
    int catSound = -1; // the one that plays
};
IN_CATALOGUE(ZDRuzoradUveReelsNode)

}
