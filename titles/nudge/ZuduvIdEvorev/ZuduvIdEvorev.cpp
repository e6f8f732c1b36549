// When one of the pictures shows on every reel, the blanks at the window's edges slide out of view.

#include "slot/machine/definition/Definition.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/reels/Nudge.h"

#include <algorithm>

namespace {

// Reads from the definition which pictures can set off a nudge, and uses that list for the nudge,
// its sound, the tip and the pay table. The set lives in the nudge object, and NudgeSymbols,
// declared here and defined at the end, fetches it through the title. A picture on every reel
// starts the nudge, after which each reel moves away from a blank at its edge. The definition has
// to be read before tip or pay table is built, or they have no pictures to show.
paytable::Symbols NudgeSymbols(const ZDReelsNode& title);

// Upwards, and to the right and left in turn.
stage::Node* pileOfNudgeSymbols(ZDReelsNode& title)
{
    constexpr float scale = 0.33f;
    auto* const pile = stage::create<stage::Node>();
    // Lets a fade of the pile reach the pictures in it.
    pile->setCascadeOpacity(true);
    stage::Vec2 next;
    for (const std::size_t symbol : NudgeSymbols(title)) {
        // Ids count from 1 and the paths from 0; an id beyond the list would read past its end.
        if (symbol > title.getSymbolPaths().size())
            continue;
        stage::Sprite* const picture = titlePicture(title, title.getSymbolPaths()[symbol - 1], next);
        picture->setScale(scale);
        pile->addChild(picture);
        // An odd id moves the next picture right and an even one left, so ids 1, 2 and 3 stand at
        // x 0, 40 and 0 with the larger step. Two odd ids in a row would both step right.
        next += stage::Vec2(pick(40.0f, 20.0f) * (symbol % 2 ? 1 : -1),
                            scale * picture->getBoundingBox().size.height);
    }
    return pile;
}

TIP(ZDWOWFeature0,
    {.name = "WOW.Feature0", .width = {480, 220},
     .title = "otitlefeatnudge", .titleAt = {{0, 6}, {0, 0}},
     .content = {Row{.items = {Item(pileOfNudgeSymbols),
                               Text{.key = "HOTTIP_WOW_NUDGE", .size = {52, 23.4}}},
                     .y = {80, 40}}}})

TIP(ZDWOWFeature1,
    {.name = "WOW.Feature1", .width = {400, 180},
     .title = "otitlefeatstacked", .titleAt = {{0, -92}, {0, -44}},
     .content = {Text{.key = "HOTTIP_WOW_STACKED", .size = {54, 24.3}, .at = {{0, 136}, {0, 66}}}}})

paytable::Symbols nudgeSymbolsOf(const DeclaredPayTable& table)
{
    // Gives the pay table design the same list in the form it calls, with a table as its argument.
    return NudgeSymbols(*table.getReelsNode());
}

PAY_TABLE(ZDZuduvIdEvorevPayTableDialog,
          {.rows = {{.symbols = nudgeSymbolsOf, .text = "PAYTABLE_WOW_NUDGE",
                     .centredOnPage = true, .place = 0},
                    {.place = 5},
                    {.text = "PAYTABLE_ALL_WAYS_3x3"}},
           .columnDivider = {.level = 0.56, .anchor = {0.37f, 0.5f}, .scale = {1.1f, 2}}})

CELEBRATION(ZDWOWCelebrationNode,
            {.sound = "wow_awesome_sign.caf", .delay = Delay::afterPrizes(3),
             .titleDown = {120, 50}, .labelUp = {10, 4},
             .youveWonAbove = {80, 35}, .coinsBelow = {150, 70}})

class WOWTWithNudge: public Nudge {
public:
    using Nudge::Nudge;

    void readDefinition(const Definition& definition) override
    {
        // Emptied first, so that reading a definition again leaves no symbols of the last one.
        nudgeSymbols.clear();
        // A name that the title does not know gives 0 and is skipped.
        for (const std::string& name : definition.list("NudgeSymbol"))
            if (const std::uint8_t symbol = reels.symbolNamed(name))
                nudgeSymbols.insert(symbol);
        // Has to follow the loop, because NudgeSymbols(reels) leads back to the set that was just
        // filled.
        lines.sounds = {{.symbols = {.ids = NudgeSymbols(reels)}, .sound = "wow_nudge_symbols.caf",
                         .played = LineSound::withLine}};
    }

private:
    // The nudge is heard even when no reel has a blank to lose.
    bool calculateNudgeAmounts() override
    {
        // An empty set also ends here, since none_of holds for it.
        if (std::ranges::none_of(nudgeSymbols, [this](auto each) { return isOnEveryReel(each); }))
            return false;
        // The base class's answer is ignored on purpose: its amounts count, but true is returned
        // even if they are all 0.
        Nudge::calculateNudgeAmounts();
        return true;
    }

    int amountFor(int reel) const override
    {
        // A blank in the first row leaves by moving up, one in the last row by moving down. With
        // blanks at both edges the first row decides and the reel moves by -1.
        if (symbolAt(reels, reel, rowFrom) == reels.getBlankSymbol())
            return -1;
        return symbolAt(reels, reel, rowTo) == reels.getBlankSymbol() ? 1 : 0;
    }

    bool isOnEveryReel(std::uint8_t symbol) const
    {
        // One reel without the symbol is enough to fail; its row on the reel does not matter.
        for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
            if (!reels.hasSymbolOnReel(symbol, reel))
                return false;
        return true;
    }

    Lines lines{reels};
};

class ZDZuduvIdEvorevReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"pic1", "pic2", "pic3", "bar3", "bar2", "bar1"},
                  .tunes = {1, 2, 3},
                  .tips = {tipOf<ZDWOWFeature0>, tipOf<ZDWOWFeature1>},
                  .payTable = payTableOf<ZDZuduvIdEvorevPayTableDialog>,
                  .bigWin = celebratedBy<ZDWOWCelebrationNode>})

    WOWTWithNudge nudge{*this, {.sound = "wow_reel_nudge.caf"}};
};
IN_CATALOGUE(ZDZuduvIdEvorevReelsNode)

paytable::Symbols NudgeSymbols(const ZDReelsNode& title)
{
    // The cast holds only for this title's own node, so the tip, pay table and nudge above must
    // not be used with another. It needs the complete class and a public nudge member, and the
    // caller gets a copy of the set.
    const auto& symbols = static_cast<const ZDZuduvIdEvorevReelsNode&>(title).nudge.nudgeSymbols;
    return {symbols.begin(), symbols.end()};
}

}
