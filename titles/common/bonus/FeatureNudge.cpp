/*
 * Lets the base nudge only when every visible reel has the feature symbol. draw must come before
 * getExtraSymbol, as it gives each reel its hidden extra symbol.
 */
#include "titles/common/bonus/FeatureNudge.h"

#include "slot/machine/ZDReelsNode.h"
#include "ui/symbols/SymbolNode.h"

FeatureNudge::FeatureNudge(ZDReelsNode& reels, std::uint8_t symbol, const std::string& sound)
    : Nudge(reels, {.symbols = {symbol}, .sound = sound}), symbol(symbol)
{
}

void FeatureNudge::draw()
{
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel) {
        SymbolNode* const extra = reels.createSymbolNode(reel, 0);
        extra->setSymbol(symbol);
        extra->asNode()->setVisible(false);
        reels.clippedNode(reel)->addChild(extra->asNode());
        addExtraSymbolAtReel(reel, extra);
    }
}

bool FeatureNudge::calculateNudgeAmounts()
{
    // One reel without the symbol ends it before the base calculates anything.
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
        if (!reels.hasSymbolOnReel(symbol, reel))
            return false;
    return Nudge::calculateNudgeAmounts();
}

SymbolNode* FeatureNudge::getExtraSymbol(int reel, int, int)
{
    // Taking the front of an empty list would be undefined.
    return getExtraSymbols(reel).front();
}
