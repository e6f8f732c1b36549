// Stacks of scatters show their coins, slide into view and lock. The first lock gives a few respins
// for more of them, and only the last window pays.

#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/Title.h"
#include "titles/common/art/TitleDigits.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/reels/Nudge.h"
#include "titles/common/respins/HeldReels.h"

namespace {

// Holds the reels that show a scatter and respins the others until the respins run out or every
// reel is locked. featureGoesOn decides this for each window, and adjustPrizes, didPlay and
// showPrizes all ask it: while it holds, the window's prizes are dropped and its locked coins are
// only owed. Once it fails, the prizes stay and showPrizes ends the feature. The answer depends on
// the held reels and the free spins left, so neither may change before all three have asked.
const std::set<std::uint8_t> scatters{7, 8, 9, 10, 11, 12};

// Declared early because the pay table needs it, while its body needs the reels class further
// down.
std::int64_t respinCount(const DeclaredPayTable& table);

PAY_TABLE(ZDDivodirEvuZazivuPayTableDialog,
          {.singles = {{.when = {.scattered = true}, .show = Show::nothing}},
           .rows = {{.symbols = scatterOfPrizes, .text = "PAYTABLE_DIVODIREVUZAZIVU_SCATTER",
                     .number = respinCount, .centredOnPage = true, .place = 3}},
           .columnDivider = {.level = 0.55, .scale = {1.33f, 2}}})

class IISymbol: public ZDSymbolSprite {
public:
    bool init(ZDReelsNode* reels)
    {
        if (!ZDSymbolSprite::init(reels))
            return false;
        prizeLabel = addDigits(*this, *reels,
                               {.file = "ii_s_numbers.png",
                                .cell = {.tablet = {72, 104}, .phone = {36, 52}},
                                .gap = {-20, -10}});
        // The digits may be missing, in which case the symbol works without a label. setSymbol
        // checks for the same reason.
        if (prizeLabel) {
            prizeLabel->setScale(0.747f);
            prizeLabel->maxWidth = pick(210, 90);
        }
        return true;
    }

    void setSymbol(std::uint8_t id) override
    {
        // The inherited call comes first: the blur, the visibility and the size used below belong
        // to the new symbol.
        ZDSymbolSprite::setSymbol(id);
        if (!prizeLabel)
            return;
        prizeLabel->setVisible(!blurred && scatters.contains(id));
        if (!prizeLabel->isVisible())
            return;
        // Each scatter id has its own prize, though all six share one picture, so the number has
        // to be set with the id.
        prizeLabel->setString(getLabelValue(prizeForOne(*reelsNode, id)));
        prizeLabel->setPosition(getContentSize().width / 2,
                                getContentSize().height / 2 + pick(16.0f, 8.0f));
    }

private:
    static std::string getLabelValue(std::int64_t coins) { return shortAmountIn(".,kM", coins); }

    LabelAtlasWithGap* prizeLabel = nullptr; // a child
};

class IIWithNudge: public Nudge {
public:
    using Nudge::Nudge;

    // Before the slide as after it.
    HeldReels::Reels calculateLockedReels() const
    {
        HeldReels::Reels locked;
        for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
            if (lowestRow(reel))
                locked.insert(reel);
        return locked;
    }
};

class ZDDivodirEvuZazivuReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7", "bar", "pic1", "pic2", "pic3", "scatter", "scatter",
                              "scatter", "scatter", "scatter", "scatter"},
                  .upperSymbolsInFront = true,
                  .rows = {.firstUp = {20, 10}, .furtherApart = {14, 7}},
                  .tunes = {1, 5},
                  .payTable = payTableOf<ZDDivodirEvuZazivuPayTableDialog>})

    int freeGamesPerFeature = 0;

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        // A count that is not positive is refused. respinCount shows the same number in the pay
        // table.
        freeGamesPerFeature = definition.whole("freegames", Definition::positive);
    }

    SymbolNode* createSymbolNode(int, int) override { return stage::create<IISymbol>(this); }

    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        // Without this the locked scatters would pay again in each window of the feature.
        if (featureGoesOn())
            prizes.clear();
    }

    void didPlay() override
    {
        // The debt is replaced and not added to, since locked stacks stay in view and are counted
        // afresh each time. With 50 coins locked and then 80 in all, 80 are owed and not 130.
        // After the last window nothing is owed, as its own prizes pay.
        lockedCoins.forget();
        if (featureGoesOn())
            oweWin(lockedCoins, coinsOfLockedStacks());
    }

    void showPrizes() override
    {
        // The first lock gives the full number of respins. Later calls pass 0, so new stacks are
        // held without adding respins.
        if (featureGoesOn())
            held.awardRespins(withNudge.calculateLockedReels(),
                              held.respinning() ? 0 : freeGamesPerFeature);
        else if (held.respinning())
            featureEnded();
        DeclaredReelsNode::showPrizes();
    }

private:
    bool featureGoesOn() const
    {
        // Of five reels, two locked ones start or continue the feature, while none or all five do
        // not. During the respins a free spin must also be left, so the window of the last one
        // counts as final.
        const auto locked = std::ssize(withNudge.calculateLockedReels());
        return locked > 0 && locked < visualWindowWidth()
            && (!held.respinning() || freeSpins() > 0);
    }

    void featureEnded()
    {
        // Respins can be left over when all reels lock early; they must go, or the title would
        // keep spinning.
        getSlot()->clearFreeSpins();
        held.release();
    }

    // As they will stand after the slide.
    std::int64_t coinsOfLockedStacks() const
    {
        std::int64_t sum = 0;
        for (const int reel : withNudge.calculateLockedReels())
            for (int row = withNudge.rowFrom; row <= withNudge.rowTo; ++row) {
                // Turns a row after the slide back into the row where its symbol stands now. For a
                // reel that moves by 2, row 3 after the slide reads row 1.
                const int drawnRow = row - withNudge.getNudgeAmounts()[reel];
                sum = cappedSum(sum, prizeForOne(*this, symbolAt(*this, reel, drawnRow)));
            }
        return sum;
    }

    IIWithNudge withNudge{*this, {.symbols = scatters, .reelSound = "ii_instantwin_nudge.caf"}};
    HeldReels held{
        *this, {.sound = "ii_respin.caf", .message = "FEATURE_FREE_SPIN", .locksStopButton = true}};
    OwedCoins lockedCoins; // for a player who never sees the last window
};
IN_CATALOGUE(ZDDivodirEvuZazivuReelsNode)

std::int64_t respinCount(const DeclaredPayTable& table)
{
    // The cast is valid because this function is used by this title's own pay table.
    return static_cast<ZDDivodirEvuZazivuReelsNode*>(table.getReelsNode())->freeGamesPerFeature;
}

}
