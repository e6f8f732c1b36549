// Two pots: a line of a pot's symbols flies to its display and wins it, and one play can win both.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/Flare.h"
#include "titles/common/celebrations/LogoCelebration.h"
#include "titles/pots/ZazeDidaVedovir/MaxiMiniReelsNode.h"
#include "ui/Nodes.h"
#include "ui/text/FillText.h"

namespace {

using namespace stage;

// Each pot's two tips name its minimum bet, at its side of the middle.
class MinimumBetTips: public DeclaredTip {
public:
    using DeclaredTip::DeclaredTip;

    void build() override
    {
        const Vec2 middle = placeOf(design());
        // The tip with id 0 goes to the left of the middle and the other to the right, by 200 or
        // 100 depending on the layout.
        const Vec2 place = middle + Vec2(pick(200.0f, 100.0f) * (id == 0 ? -1.0f : 1.0f), 0);
        buildInfoBtn(middle, titlePictureName(reels, "info"));
        raiseBetTip = addDeclaredTip(
            fillText("Feature_%02d.RaiseBet", {id}),
            {.width = {400, 180}, .title = design().title,
             .content = lines("HOTTIP_MA_RAISE_LINE", {46, 20.7}, {66, 29.7})}, place);
        // A copy of the design, so that its content can be replaced while name, size and title
        // stay those of the declared tip. The tip for raising the bet above gets its own design
        // and takes over just the title.
        TipDesign initial = design();
        initial.content = lines("HOTTIP_MA_INITIAL_LINE", {50, 22.5}, {50, 22.5});
        initialTip = addDeclaredTip("[hottip] " + initial.name, initial, place);
    }

private:
    std::vector<tip::Item> lines(const std::string& key, Measure firstSize, Measure betSize) const
    {
        // The first two rows are texts looked up by number, such as HOTTIP_MA_RAISE_LINE1 and
        // HOTTIP_MA_RAISE_LINE2. The third is the minimum bet itself, turned into digits while the
        // tip is being built, so a later change of the bet would not appear in it.
        return {tip::Text{.key = key + "1", .size = firstSize, .at = {{0, 105}, {0, 49}}},
                tip::Text{.key = key + "2", .size = {40, 18}, .at = {{0, 78}, {0, 36}}},
                tip::Text{.key = std::to_string(minimumBet), .size = betSize,
                          .at = {{0, 50}, {0, 23}}, .color = {255, 217, 0}}};
    }
};

class ZDMAFeatureMaxi: public MinimumBetTips {
public:
    using MinimumBetTips::MinimumBetTips;
    TIP_DESIGN({.name = "MA.Maxi", .width = {380, 190}, .y = {94, 48},
                .title = "otitlegrandjackpot"})
};

class ZDMAFeatureMini: public MinimumBetTips {
public:
    using MinimumBetTips::MinimumBetTips;
    TIP_DESIGN({.name = "MA.Mini", .width = {380, 190}, .y = {94, 48},
                .title = "otitleminijackpot"})
};

PAY_TABLE(ZDZedodaVovivPayTableDialog,
          {.rows = maxiMiniRows("PAYTABLE_MA_JACKPOTMAXI", "PAYTABLE_MA_JACKPOTMINI")})

class ZDMACelebrationNode: public LogoCelebration {
public:
    const char* dialogName() const override { return "ZDMACelebrationNode"; }

    LogoCelebrationDesign design(int pot) const override
    {
        // Both pots share the sound, the coins and the plate; the logo alone tells them apart.
        return {.sound = "ma_jackpot_sign.caf",
                .logo = pot == MaxiMiniReelsNode::maxi ? "pgrandjackpot" : "pminijackpot",
                .coins = {{"pcoinsl", {{-293, 0}, {-126, 0}}}, {"pcoinsr", {{293, 0}, {126, 0}}}},
                .coinsLevel = 0.35f,
                .plate = "plabel", .font = "pfont", .labelScale = {0.8, 0.7}, .labelWidth = 0.85f};
    }
};

class ZDZedodaVovivReelsNode: public MaxiMiniReelsNode {
public:
    // The two jackpot symbols have to stay second and third here, because the rows of the pay
    // table name them by the ids 2 and 3 from the base class.
    TITLE_DESIGN({.symbols = {"wild", "grandjackpot", "minijackpot", "bar3", "bar2", "bar1"},
                  .tunes = {2},
                  .tips = {tipOf<ZDMAFeatureMaxi>, tipOf<ZDMAFeatureMini>},
                  .payTable = payTableOf<ZDZedodaVovivPayTableDialog>})

    ZDZedodaVovivReelsNode()
        : MaxiMiniReelsNode(
              {.pots = {{.moved = {{-220, 0}, {-100, 0}}, .color = {255, 90, 80},
                         .labelMoved = {{30, 0}, {15, 0}}},
                        {.moved = {{220, 0}, {100, 0}}, .color = {10, 153, 255},
                         .labelMoved = {{-30, 0}, {-15, 0}}}},
               .y = {57, 27}, .plate = "potlabel", .font = "potfont", .labelWidth = 0.7f,
               .longestRoll = 1,
               .ornaments = {{.picture = "potcoins", .at = {{512, 54}, {240, 28}}, .z = -1}}})
    {
    }

    FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // A line that won a pot gets the flight to its display on top of the usual action. If
        // several lines win the same pot, jackpotLine names the last, and the others are shown
        // like ordinary lines.
        for (const Pot pot : {maxi, mini})
            if (jackpotLine(pot) == line.line)
                return together({titleSoundAction(*this, "ma_jackpot_particles.caf"),
                                 getMatchedActionForOneLine(line),
                                 jackpotMatchedAction(pot, line.cells)});
        return MaxiMiniReelsNode::getMatchedPrizeAction(line);
    }

private:
    // The pictures of the maxi pot are called grand, as in "grandjackpot", "poticongrand" and
    // "pottitlegrand".
    static std::string nameOf(Pot pot) { return pot == maxi ? "grand" : "mini"; }

    JackpotDisplay addDisplay(Pot pot, const Rect& plate) override
    {
        // The sign mirrors the layout and the factor shrinks it for the small one. On the large
        // layout maxi's icon stands 150 left of its plate's centre and its title 30 right of it;
        // for mini the sides are swapped.
        const float inwards = pick(1.0f, 0.45f) * (pot == maxi ? 1.0f : -1.0f);
        const Vec2 foot{plate.center().x, plate.minY()};
        return {.icon = addToBox("poticon" + nameOf(pot),
                                 foot + Vec2(-150 * inwards, pick(40.0f, 18.0f)), {0.5f, 0.5f}),
                .title = addToBox("pottitle" + nameOf(pot),
                                  foot + Vec2(30 * inwards, pick(54.0f, 26.0f)), {0.5f, 0.5f})};
    }

    // The last line with the pot's pattern.
    std::optional<int> jackpotLine(Pot pot) const
    {
        // Stays empty if no prize has the pot's pattern, and that is how hasWonJackpot learns that
        // the pot was not won. The search does not stop at the first match, so a later line
        // replaces an earlier one.
        std::optional<int> line;
        for (const MatchedPrize* prize : getSlot()->getMatchedPrizes()->prizes())
            if (prize->pattern->name() == (pot == maxi ? "JACKPOT MAXI" : "JACKPOT MINI"))
                line = prize->payLine->index();
        return line;
    }

    bool hasWonJackpot(Pot pot) override { return jackpotLine(pot).has_value(); }

    FiniteTimeAction* jackpotMatchedAction(Pot pot, const std::vector<Cell>& cells)
    {
        // Runs later than this method, so it keeps its own copy of the cells instead of a
        // reference to those of the caller's line.
        const auto fly = [this, pot, cells] {
            for (const auto& [reel, row] : cells)
                flyToDisplay(pot, symbolSpriteAt(reel, row)->getPosition());
        };
        // Starting the flight takes no time in itself, so the wait makes the action last as long
        // as the particles do. The display answers at 0.5 s, just before the copies reach it at
        // 0.1 + 0.5 = 0.6 s.
        return together({sequence({call(fly), wait(particles.run.seconds())}),
                         sequence({wait(0.5f), call([this, pot] { matchedAnimation(pot); })})});
    }

    void flyToDisplay(Pot pot, Vec2 cell)
    {
        particles.show(*this, cell);
        symbolEffect.show(*this, cell);
        Sprite* const copy = titlePicture(*this, nameOf(pot) + "jackpot", cell);
        copy->setOpacity(128);
        // Hidden for the first 0.1 s, so that the effects on the cell start before the copy leaves
        // it. It then shrinks to 0.4 of its size on the way to the icon, and removes itself after
        // the sound has been started.
        copy->setVisible(false);
        addChild(copy, 2);
        const Curve path = twoCurvesPath(cell, displays[pot].icon->getPosition(), 1);
        copy->runAction(sequence({wait(0.1f), show(),
                                  together({curveTo(0.5f, path), scaleTo(0.5f, 0.4f)}),
                                  titleSoundAction(*this, "ma_jackpot_music.caf"), removeSelf()}));
    }

    void matchedAnimation(Pot pot)
    {
        const auto [icon, title] = displays[pot];
        symbolEffect.show(*this, icon->getPosition());
        // One flare on either side of the title, the left one mirrored. The offsets are 20 to the
        // side and 34 down on the large layout, and 9 and 15.3 on the small one.
        for (const float side : {-1.0f, 1.0f})
            Flare{.frames = "ma_a_flabel_%02d.png", .run = {.last = 21, .perSecond = 12},
                  .mirrored = side < 0}
                .show(*this, title->getPosition() + Vec2(side * 20, -34) * pick(1.0f, 0.45f), 0.1f);
        icon->runAction(potTitlePulse(0.5f));
        title->runAction(potTitlePulse(0.55f));
    }

    void celebratePots() override
    {
        float delay = prizeSequenceDuration();
        // mini goes first because payout empties the displays with maxi when both are won. The
        // delay adds up over the loop: if the prizes take 3 s, mini opens at 3 s, and maxi 1 s
        // after mini's show time has passed. If maxi is won alone, it opens at 4 s.
        for (const Pot pot : {mini, maxi}) {
            if (!won[pot])
                continue;
            delay += pot == maxi ? 1 : 0;
            // Takes whole, the pot with its base, since each dialog shows the amount of its own
            // pot and not the win of the play.
            openLogoCelebration<ZDMACelebrationNode>(
                *this, {.pot = pot, .coins = won[pot]->whole, .delay = delay}, payout(pot));
            delay += LogoCelebration::showTime;
        }
    }

    // Kept as a member because its running time is needed as well: jackpotMatchedAction waits for
    // it.
    const Flare particles{"ma_a_fparticles_%02d.png", {.last = 28, .perSecond = 12}};
    const Flare symbolEffect{"ma_a_fsymbol_%02d.png", {.last = 16, .perSecond = 12}};
};
IN_CATALOGUE(ZDZedodaVovivReelsNode)

}
