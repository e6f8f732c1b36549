// Three machines on which ten symbols show coins, and the collect symbol wins all that are in view.

#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/symbols/LabelledSymbol.h"
#include "ui/numbers/NumericLabelSprite.h"

namespace {

using namespace stage;

// Three titles share one reels node template and one symbol sprite, and differ in the CollectLook
// passed as template argument. The sprite lays badge, coins and glow over the common picture
// according to the symbol's id, and its label asks getCreditsFor for the amount. For a line with a
// scatter prize the reels node plays the look's sound and lets the sprites glow; stopShowingPrizes
// puts the glow out. Helper functions build the symbol lists, labels, tips and pay table rows that
// the three declarations have in common.
constexpr std::uint8_t CollectSymbol = 1;
constexpr std::uint8_t lastCreditsSymbol = 11; // the others follow the collect symbol

// What the first scatter prize with this symbol pays at the least.
std::int64_t getCreditsFor(ZDReelsNode& title, std::uint8_t symbol)
{
    // Ids 2 to 11 carry credits, ten symbols in all; the collect symbol itself and those from 12
    // on give 0.
    if (symbol <= CollectSymbol || symbol > lastCreditsSymbol)
        return 0;
    const Slot& slot = *title.getSlot();
    // The first fitting pattern decides, so the order of the patterns matters. Patterns without
    // actions are passed over, as there would be no first action to read.
    for (const PrizePattern* pattern : patternsOf(slot))
        if (pattern->kind() == PrizePattern::Scatter && pattern->symbolSet()[symbol]
            && !pattern->actions().empty())
            return pattern->actions().begin()->second->value(slot);
    return 0;
}

// The collect symbol and those with coins share one picture; what tells them apart lies on it.
struct CollectLook {
    SymbolLabel label{};
    std::string badge{}; // of the collect symbol
    std::string coinsBase{}; // under an amount
    std::string glow{}; // blinks when they are collected
    std::string sound{}; // for each collected prize
};

class CollectSymbolSprite: public LabelledSymbol {
public:
    bool init(ZDReelsNode* reels, const CollectLook* declared)
    {
        // design() reads through look, so it must be set before the base class gets a chance to
        // ask for the label's design.
        look = declared;
        if (!LabelledSymbol::init(reels))
            return false;
        glowSprite = addDecoration(look->glow);
        collectSprite = addDecoration(look->badge);
        coinsBase = addDecoration(look->coinsBase);
        // The decorations are added after the label and would cover it at equal depth. The label
        // can be missing, hence the check.
        if (getLabel())
            getLabel()->setLocalZ(1);
        return true;
    }

    const SymbolLabel& design() const override { return look->label; }

    // The pulse takes 0.15 + 1.2 + 0.15 = 1.5 seconds. Two flashes of 0.6 seconds fit into it, so
    // the action lasts 1.5 seconds with or without a glow picture.
    FiniteTimeAction* showGlowAction()
    {
        FiniteTimeAction* const pulse
            = on(this, sequence({scaleTo(0.15f, 1.15f), wait(1.2f), scaleTo(0.15f, 1)}));
        if (!glowSprite)
            return pulse;
        FiniteTimeAction* const flash
            = easeIn(sequence({fadeIn(0.2f), wait(0.1f), fadeOut(0.3f)}), 2);
        return together({pulse, on(glowSprite, repeat(flash, 2))});
    }

    void stopGlow()
    {
        if (glowSprite)
            glowSprite->setOpacity(0);
    }

private:
    void updateLabel() override
    {
        LabelledSymbol::updateLabel();
        // Only a look whose label is hidden while spinning loses badge and coins on blurred
        // pictures. That is the glowing one; the other two keep theirs.
        const bool shown = !blurred || design().whileSpinning != SymbolLabel::hidden;
        // The glow counts as shown for any symbol, but stopGlow below sets its opacity to 0, so it
        // is seen only while showGlowAction runs. That call also clears a glow left over from the
        // symbol before.
        decorate(glowSprite, true);
        decorate(collectSprite, shown && symbol == CollectSymbol);
        decorate(coinsBase, shown && symbol > CollectSymbol && symbol <= lastCreditsSymbol);
        stopGlow();
    }

    // Gives null for a name the look leaves empty, and the other methods take null as "no such
    // decoration". A new picture stays invisible until updateLabel has decided by the symbol's id.
    Sprite* addDecoration(const std::string& name)
    {
        if (name.empty())
            return nullptr;
        Sprite* const picture = titlePicture(*reelsNode, name);
        picture->setVisible(false);
        addChild(picture);
        return picture;
    }

    void decorate(Sprite* picture, bool shown) const
    {
        // Null where the look has no such picture, and also for an update that comes before init
        // has added it.
        if (!picture)
            return;
        picture->setVisible(shown);
        picture->setPosition(getContentSize().width / 2, getContentSize().height / 2);
        picture->setScale(blurred ? 1 / SymbolPictures::blurredScale : 1);
    }

    const CollectLook* look = nullptr;
    // Children; null where the look has none.
    Sprite* glowSprite = nullptr;
    Sprite* collectSprite = nullptr;
    Sprite* coinsBase = nullptr;
};

// The look is a template argument, so each machine gets a class of its own. A reference argument
// needs an object with static storage, which is also why the sprites can keep its address without
// owning it.
template<const CollectLook& look>
class CollectReelsNode: public DeclaredReelsNode<> {
public:
    SymbolNode* createSymbolNode(int, int) override
    {
        return create<CollectSymbolSprite>(this, &look);
    }

    FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // Lines without a scatter prize keep the ordinary display. For the others the sound is
        // played once per line, while its cells glow together.
        if (!prizeOfLine(*this, line, isScatterPrize))
            return DeclaredReelsNode::getMatchedPrizeAction(line);
        Actions all{titleSoundAction(*this, look.sound)};
        for (const auto& [reel, row] : line.cells)
            all.push_back(spriteAt(reel, row)->showGlowAction());
        return together(all);
    }

    void stopShowingPrizes() override
    {
        DeclaredReelsNode::stopShowingPrizes();
        // Goes through the whole window instead of the cells that won, so nothing has to remember
        // which sprites were glowing.
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            for (int row = 0; row < visualWindowHeight(); ++row)
                if (CollectSymbolSprite* const sprite = spriteAt(reel, row))
                    sprite->stopGlow();
    }

private:
    // The cast relies on createSymbolNode making only CollectSymbolSprite. A null node stays null,
    // which stopShowingPrizes checks for.
    CollectSymbolSprite* spriteAt(int reel, int row) const
    {
        return static_cast<CollectSymbolSprite*>(getSymbolNodeAt(reel, row));
    }
};

// -- What their design sheets have in common.

std::vector<SymbolPicture> collectSymbols(const char* base, const char* lowestBar)
{
    // Fills ids 1 to 11 with the same picture; "wild" then gets 12, "pic1" 13, the bars 14 to 16.
    // The length comes from lastCreditsSymbol, so the list moves along if that constant changes.
    std::vector<SymbolPicture> symbols(lastCreditsSymbol, base);
    symbols.insert(symbols.end(), {"wild", "pic1", "bar3", "bar2", lowestBar});
    return symbols;
}

// The label holds getCreditsFor itself, not an amount, so the value is worked out for the title
// and symbol at hand.
SymbolLabel creditsLabel(const char* font, SymbolLabel::WhileSpinning whileSpinning)
{
    return {.value = getCreditsFor, .font = font, .formatter = sizeFormatter(),
            .maxWidth = {124, 52}, .whileSpinning = whileSpinning};
}

// Shares its height, 140 on tablets and 70 on phones, with besidePicture, so picture and text form
// one line; change both together.
tip::Image tipPicture(const char* name, Measure x)
{
    return {.name = name, .at = {{x.tablet, 140}, {x.phone, 70}}, .scale = 0.45};
}

tip::Text besidePicture(const char* key)
{
    return {.key = key, .size = {54, 24.3}, .at = {{40, 140}, {20, 70}}};
}

tip::Text underTitle(const char* key)
{
    return {.key = key, .size = {54, 24.3}, .at = {{0, 52}, {0, 26}}};
}

// Keeps prizes with the collect symbol out of the generated rows, because collectRow describes
// them in a row of its own. A pay table here needs both.
const paytable::PrizeRule noRowForCollecting{.when = {.withOneOf = {CollectSymbol}},
                                             .show = paytable::Show::nothing};

// The badge is laid over the symbol because the picture of id 1 is only the shared base; without
// it the row would not show which symbol collects.
paytable::Row collectRow(const char* text, paytable::Picture title, const char* badge, int place)
{
    return {.symbols = {CollectSymbol}, .text = text, .symbolsScale = 1.2,
            .onMarker = std::move(title), .overSymbols = {.name = badge, .scale = {0.45, 0.55}},
            .centredOnPage = true, .place = place};
}

// -- Rarude Rizoror: the collected symbols glow.

const CollectLook glowing{.label = creditsLabel("specialfont", SymbolLabel::hidden),
                          .badge = "specialcollect", .glow = "specialglow"};

// Base and badge are put at the same spot, base first, which rebuilds the collect symbol as it
// looks on the reels.
TIP(ZDDEFeature,
    {.name = "DE.Feature", .width = {420, 200},
     .title = "otitlefeature", .titleAt = {{0, -60}, {0, -30}},
     .content = {tipPicture("specialbase", {-80, -40}), tipPicture("specialcollect", {-80, -40}),
                 besidePicture("HOTTIP_DE_AWARDS"), underTitle("HOTTIP_DE_ONSCREEN")}})

PAY_TABLE(ZDRarudeRizororPayTableDialog,
          {.anyOf = {noRowForCollecting},
           .rows = {collectRow("PAYTABLE_DE_INSTANTCREDITS", {"otitlefeature", 0.8},
                               "specialcollect", 3)},
           .columnDivider = {.level = 0.56, .anchor = {0.6f, 0.5f}, .scale = {1, 2}},
           .wideDividers = {{.number = 3}}})

CELEBRATION(ZDDECelebrationNode,
            {.sound = "zd_big_win.caf", .duration = 5, .titleDown = {180, 80},
             .youveWonAbove = {70, 25}, .coinsBelow = {150, 70}})

TITLE_ON(CollectReelsNode<glowing>, ZDRarudeRizororReelsNode,
         {.symbols = collectSymbols("specialbase", "bar1"),
          .tunes = {1, 2},
          .tips = {tipOf<ZDDEFeature>},
          .payTable = payTableOf<ZDRarudeRizororPayTableDialog>,
          .bigWin = celebratedBy<ZDDECelebrationNode>,
          .extraLines = {.prizes = isScatterPrize}})

// -- Rada'z Ovarudur: they ring.

const CollectLook ringing{.label = creditsLabel("creditsfonts", SymbolLabel::kept),
                          .badge = "collect", .sound = "kt_collect_symbol.caf"};

// The badge is enough here, since the shared picture of this machine is "blank".
TIP(ZDKTFeature,
    {.name = "KT.Feature", .width = {430, 210}, .title = "otitle", .titleAt = {{0, -52}, {0, -26}},
     .content = {tipPicture("collect", {-80, -35}), besidePicture("HOTTIP_KT_AWARDS"),
                 underTitle("HOTTIP_KT_ONSCREEN")}})

PAY_TABLE(ZDRadazOvarudurPayTableDialog,
          {.anyOf = {noRowForCollecting},
           .rows = {collectRow("PAYTABLE_KT_INSTANTCREDITS", {"otitle", {0.8, 0.9}, {0.5f, 0.45f}},
                               "collect", 3)},
           .columnDivider = {.level = 0.56, .anchor = {0.6f, 0.5f}, .scale = {1, 2}},
           .wideDividers = {{.number = 3}}})

CELEBRATION(ZDKTCelebrationNode,
            {.sound = "kt_total_bonus_win.caf", .titleDown = {110, 46}, .labelUp = {-20, -10},
             .youveWonAbove = {50, 23}, .coinsBelow = {170, 77}})

TITLE_ON(CollectReelsNode<ringing>, ZDRadazOvarudurReelsNode,
         {.symbols = collectSymbols("blank", "bar"),
          .tunes = {1, 2},
          .tips = {tipOf<ZDKTFeature>},
          .payTable = payTableOf<ZDRadazOvarudurPayTableDialog>,
          .bigWin = celebratedBy<ZDKTCelebrationNode>,
          .extraLines = {.prizes = isScatterPrize}})

// -- Rariderev Irad: all ways pay, and the amounts stand on coins.

const CollectLook onCoins{.label = creditsLabel("coinsfont", SymbolLabel::kept),
                          .badge = "collect", .coinsBase = "coinsbase"};

// Shows just the badge as well: the shared picture is "blank", and coins lie only under ids 2 to
// 11, not under the collect symbol.
TIP(ZDLZFeature,
    {.name = "LZ.Feature", .width = {490, 222},
     .title = "ofeaturetitle", .titleAt = {{0, -52}, {0, -26}},
     .content = {tipPicture("collect", {-80, -35}), besidePicture("HOTTIP_LZ_AWARDS"),
                 underTitle("HOTTIP_LZ_ONSCREEN")}})

PAY_TABLE(ZDRariderevIradPayTableDialog,
          {.anyOf = {noRowForCollecting},
           .rows = {collectRow("PAYTABLE_LZ_INSTANTCREDITS",
                               {"ofeaturetitle", {0.8, 0.9}, {0.5f, 0.45f}}, "collect", 0),
                    {.text = "PAYTABLE_ALL_WAYS_3x3", .height = 60, .centredOnPage = true,
                     .place = 4},
                    {.place = 5}},
           .columnDivider = {.level = 0.56, .anchor = {0.4f, 0.5f}, .scale = {1, 1.5f}},
           .wideDividers = {{.number = 4}}, .rowsPerColumn = 5, .rowsPerPage = 10})

CELEBRATION(ZDLZCelebrationNode,
            {.sound = "lz_total_bonus_win.caf", .titleDown = {60, 26}, .labelUp = {10, 6},
             .youveWonAbove = {90, 38}, .coinsBelow = {155, 70}})

TITLE_ON(CollectReelsNode<onCoins>, ZDRariderevIradReelsNode,
         {.symbols = collectSymbols("blank", "bar1"),
          .tunes = {1, 2},
          .tips = {tipOf<ZDLZFeature>},
          .payTable = payTableOf<ZDRariderevIradPayTableDialog>,
          .bigWin = celebratedBy<ZDLZCelebrationNode>,
          .extraLines = {.prizes = isScatterPrize}})

}
