// Five wilds share one picture; a badge tells by how much each multiplies. The catalogue doesn't
// list this title yet.

#include "slot/machine/ZDDecoratedSymbolSprite.h"
#include "stage/drawing/SpriteFrame.h"
#include "titles/common/Title.h"

namespace {

// In the order of the wilds' ids, from 1.
struct Badge {
    int multiplier;
    const char* picture;
};
// The place in this table is the symbol's id less 1: id 4 is {5, "wildx5"}. The multipliers must
// differ from one another, as they are also the keys of the frames in createSymbolNode.
constexpr Badge badges[]
    = {{1, "wildword"}, {2, "wildx2"}, {3, "wildx3"}, {5, "wildx5"}, {10, "wildx10"}};
constexpr Place badgePlace{.tablet = {95, 6}, .phone = {41, 5}};

TIP(ZDBZCFeature,
    {.name = "BZC.Feature", .width = {400, 176},
     .content = {Column{.items = {Image{.name = "oimgfeat"}, Image{.name = "otitlefeat"}},
                        .y = {115, 55}, .gap = {-10, 0}}}})

PAY_TABLE(ZDZurOdeDedPayTableDialog,
          {.anyOf = {{.show = Show::firstSymbol}},
           .multipliers = noMultiplierRows,
           .rows = {{.symbols = firstWild, .text = "PAYTABLE_BZC_WILD"}}})

CELEBRATION(ZDBZCCelebrationNode,
            {.sound = "bzc_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {95, 40}, .labelUp = {-5, -5},
             .youveWonAbove = {70, 28}, .coinsBelow = {140, 67}})

class ZDZurOdeDedReelsNode: public DeclaredReelsNode<> {
public:
    // The five wilds must stay first and be as many as the badges, since setSymbol takes ids 1 to
    // 5 for wilds. All five have the same name, so the id alone tells which badge belongs to them.
    TITLE_DESIGN({.symbols = {"wildbase", "wildbase", "wildbase", "wildbase", "wildbase",
                              "pic1", "pic2", "pic3", "pic4"},
                  .tunes = {3, 2},
                  .tips = {tipOf<ZDBZCFeature>},
                  .payTable = payTableOf<ZDZurOdeDedPayTableDialog>,
                  .bigWin = celebratedBy<ZDBZCCelebrationNode>})

    SymbolNode* createSymbolNode(int, int) override
    {
        // Each sprite is given the frames of all five badges, as any wild may land on it later;
        // setSymbol then picks one by its multiplier.
        SymbolDecorations::Frames multiplierFrames;
        for (const auto& [multiplier, picture] : badges)
            multiplierFrames[multiplier] = titlePicture(*this, picture)->getSpriteFrame();
        auto* const sprite = stage::create<ZDDecoratedSymbolSprite>(this);
        sprite->addMultipliers(multiplierFrames, badgePlace);
        return sprite;
    }

    void setSymbol(std::uint8_t symbol, int reel, int row) override
    {
        // The cast holds because createSymbolNode makes no other kind of sprite.
        auto* const sprite = static_cast<ZDDecoratedSymbolSprite*>(getSymbolNodeAt(reel, row));
        // Id 0 must be kept out, or the index would fall before the table. Id 4 reads badges[3]
        // and shows 5; id 6, "pic1", goes to the other branch.
        if (symbol >= 1 && symbol <= std::size(badges))
            sprite->setMultiplier(badges[symbol - 1].multiplier);
        else
            sprite->hideMultiplier();
        DeclaredReelsNode::setSymbol(symbol, reel, row);
    }
};
IN_CATALOGUE(ZDZurOdeDedReelsNode)

}
