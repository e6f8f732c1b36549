// Wilds in the middle of both outer reels hold them while the middle reel spins again and again.

#include "slot/machine/definition/Definition.h"
#include "titles/common/Title.h"
#include "titles/common/respins/HeldReels.h"
#include "titles/common/respins/SeriesWin.h"

namespace {

constexpr std::uint8_t wild = 1;
constexpr int leftReel = 0;
constexpr int rightReel = 2;

PAY_TABLE(ZDZovaVarureDorozePayTableDialog,
          {.rows = {{.symbols = {wild}, .text = "PAYTABLE_RESPIN_WITH_CENTER_SPIN", .number = 2}}})

class ZDZovaVarureDorozeReelNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7", "bar3", "bar2", "bar1"},
                  .tunes = {5, 5, 6, 6},
                  .payTable = payTableOf<ZDZovaVarureDorozePayTableDialog>})

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        freeGames = definition.wholeOr("freegames", 0);
    }

    void showPrizes() override
    {
        const bool triggers = !held.respinning() && symbolAt(*this, leftReel, centreRow) == wild
            && symbolAt(*this, rightReel, centreRow) == wild;
        // Free spins of the slot's own prizes are respins too.
        held.awardRespins({leftReel, rightReel}, triggers ? freeGames : 0);
        if (triggers)
            announceRespin(*this);
        DeclaredReelsNode::showPrizes();
    }

private:
    HeldReels held{*this, {.sound = "wd_respin.caf"}};
    SeriesWin series{*this};
    int freeGames = 0;
};
IN_CATALOGUE(ZDZovaVarureDorozeReelNode)

}
