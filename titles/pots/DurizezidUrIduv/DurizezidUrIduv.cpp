// One pot that every win feeds: a line of wilds flies into it, and wins it.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/art/Flare.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/Patterns.h"
#include "ui/Nodes.h"

namespace {

using namespace stage;

// A line of wilds is looked for once per play, in `didPlay`, which moves the pot into `owed` and
// remembers the line in `jackpotLine`. When the prizes are shown, `getMatchedPrizeAction` swaps
// that line's usual action for the flight of the wilds, the glow of the label and the celebration.
// The coins in `owed` are paid at that last step, so the player sees the pot emptied and the
// credits rise together. `pots`, `box` and the actions all deal with pot 0, the one there is.
constexpr std::uint8_t WildSymbol = 1;

TIP(ZDGLFeature,
    {.name = "XG.Feature", .width = {440, 200}, .y = {115, 51},
     .title = "otitle", .titleAt = {{0, -72}, {0, -36}},
     .content = {Text{.key = "HOTTIP_GL_JACKPOT_LINE", .size = {56, 25.2},
                      .at = {{0, 132}, {0, 66}},
                      .onMarkers = {{.name = "wild", .scale = 0.4, .marker = '1'},
                                    {.name = "wild", .scale = 0.4, .marker = '2'},
                                    {.name = "wild", .scale = 0.4, .marker = '3'}}}}})

PAY_TABLE(ZDDurizezidUrIduvPayTableDialog,
          {.rows = {{.symbols = {WildSymbol}, .text = "PAYTABLE_GL_IS_WILD"},
                    {.symbols = {WildSymbol}, .copies = 3, .text = "PAYTABLE_GL_FEATURE",
                     .centredOnPage = true, .place = 4}},
           .columnDivider = {.level = 0.56, .scale = {1.3f, 2}},
           .wideDividers = {{.number = 4}}})

CELEBRATION(ZDGLCelebrationNode,
            {.sound = "gl_jackpotwin.caf", .duration = 8, .delay = Delay::of(0),
             .titleDown = {70, 10}, .youveWonAbove = {70, 31}, .coinsBelow = {150, 67},
             .baseScale = 1.25f, .letters = "fp", .title = "fptitle"})

Particles* symbolParticles()
{
    // At 100 a second for 0.2 seconds the burst emits 20 particles, just its total.
    Particles* const burst = titleParticles(
        20, "zk_s_ball.png", Blend::Additive,
        {.duration = 0.2f, .emissionRate = 100, .life = {0.6f, 0.3f}, .angle = {0, 360},
         .positionVariance = {22, 16}, .startSize = {6, 5},
         .startColor = {0.9f, 0.1f, 0.9f, 1}, .startColorVariance = {0, 0, 0, 0.2f},
         .endColor = {1, 0.9f, 1, 0.4f}, .endColorVariance = {0.1f, 0.1f, 0.1f, 0.4f},
         .speed = {50, 3}});
    // Nobody keeps a pointer to the burst, so it has to remove itself.
    burst->removesAtEnd = true;
    return burst;
}

class ZDDurizezidUrIduvReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "bar3", "bar2", "bar1"},
                  .tunes = {2, 6},
                  .tips = {tipOf<ZDGLFeature>},
                  .payTable = payTableOf<ZDDurizezidUrIduvPayTableDialog>})

    void didPlay() override
    {
        // Assigned on each play, also when there is no such line, so that an earlier jackpot can't
        // leak into this play's prizes.
        jackpotLine = firstLineOfWilds();
        if (jackpotLine)
            pots.takeStored(0, owed);
    }

    // The pot has a celebration of its own, so a play that wins it doesn't count as a big win too.
    bool wonBigWin() override { return !jackpotLine && DeclaredReelsNode::wonBigWin(); }

    FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // An empty `jackpotLine` equals no number, so without a jackpot all lines take the usual
        // action.
        if (line.line != jackpotLine)
            return DeclaredReelsNode::getMatchedPrizeAction(line);
        // The cells are copied into the lambda because it runs later, when `line` may be gone.
        const auto flyWilds = [this, cells = line.cells] {
            for (const auto& [reel, row] : cells)
                flyIntoPot(symbolSpriteAt(reel, row)->getPosition());
        };
        return holding(sequence({titleSoundAction(*this, "gl_jackpot_symbol.caf"), wait(0.15f),
                                 call(flyWilds), jackpotLabelAction(),
                                 call([this] { showJackpotCelebration(); })}));
    }

private:
    // Finds the first matched prize with wilds on the whole width of the window, and gives its
    // line's index, counted from 0. Lines beyond those played are passed over: with 5 lines, index
    // 4 can win and index 5 can't. Empty if there is none.
    std::optional<int> firstLineOfWilds() const
    {
        const Window& window = getSlot()->window();
        for (const MatchedPrize* prize : getSlot()->getMatchedPrizes()->prizes()) {
            const auto wilds = std::ranges::count(
                cellsOf(prize), WildSymbol, [&](Cell cell) { return window.symbolAt(cell); });
            if (wilds == window.width() && prize->payLine->index() < getLineCount())
                return prize->payLine->index();
        }
        return {};
    }

    // The wilds fly to this point and the glow appears on it, so both must take it from here.
    Vec2 labelPlace() const { return box[0].plate->getPosition() + Vec2(0, pick(26.0f, 12.0f)); }

    void flyIntoPot(Vec2 cell)
    {
        // Twelve bursts, at 0, 30 and so on up to 330 degrees, form a ring around the cell, each
        // turned by its own angle.
        for (float degrees = 0; degrees < 360; degrees += 30) {
            Particles* const burst = symbolParticles();
            burst->setPosition(cell + posForAngle(degrees, pick(80.0f, 40.0f)));
            burst->setRotation(degrees);
            addChild(burst);
        }
        symbolGlow.show(*this, cell, 0.15f);

        Sprite* const wild = titlePicture(*this, "wild", cell);
        wild->setOpacity(128);
        wild->setBlend(Blend::Additive);
        // Hidden until its wait is over, so that the glow and the bursts come first.
        wild->setVisible(false);
        addChild(wild, 2);
        // The copy arrives after 0.8 + 0.5 = 1.3 seconds; the label's glow starts at 1.2, just
        // before. Changing one of these times means changing the other.
        wild->runAction(sequence({wait(0.8f), show(),
                                  together({easeInOut(moveTo(0.5f, labelPlace()), 2),
                                            easeInOut(scaleTo(0.5f, 0.5f), 2)}),
                                  removeSelf()}));
    }

    FiniteTimeAction* jackpotLabelAction()
    {
        const auto glow = [this] {
            symbolGlow.show(*this, labelPlace());
            for (const bool mirrored : {false, true})
                Flare{.frames = "gl_a_flabel_%05d.png", .run = {.last = 23, .perSecond = 15},
                      .additive = true, .mirrored = mirrored}.show(*this, labelPlace());
        };
        // The title shrinks a little, swells, rests and ends at scale 1 again, so the next jackpot
        // starts from the same size.
        return sequence({wait(1.2f), call(glow), wait(0.7f),
                         on(box[0].title,
                            sequence({scaleTo(0.1f, 0.9f), scaleTo(0.225f, 1.35f), wait(0.5f),
                                      scaleTo(0.225f, 0.8f), scaleTo(0.1f, 1)}))});
    }

    void showJackpotCelebration()
    {
        // Read before `showEmptied` changes what the pot shows, and copied into the celebration,
        // which asks for the amount later.
        const std::int64_t whole = pots.shown(0);
        payWithPlay(*this, owed);
        updateWinAndCredits(0);
        pots.showEmptied();
        openCelebration<ZDGLCelebrationNode>(*this, {.prize = [whole] { return whole; }});
    }

    // Shared by the wilds' cells and the pot's label.
    const Flare symbolGlow{.frames = "gl_a_fsymbol_%02d.png", .run = {.last = 17, .perSecond = 15},
                           .additive = true};
    // The base is worked out from the current bet per line, so it changes with the bet. The pot's
    // number is ignored, as there is a single pot.
    Pots pots{*this, {.fed = PotsDesign::byWins, .shares = {"PotContributions"},
                      .base = [this](int) {
                          return fullLinePay(*getSlot(), 0, getSlot()->betPerLine());
                      }}};
    // Has one entry, the `box[0]` whose plate and title the actions above use.
    PotBox box{pots, {.y = {55, 25}, .plate = "flabel",
                      .title = "flabeltitle", .titleAt = {{0, 66}, {0, 30}},
                      .titleAnchor = {0.5f, 0.5f},
                      .font = "fjackpotfont", .labelOn = {0.5f, 0.5f}, .labelAnchor = {0.5f, 0.5f},
                      .labelWidth = 0.8f, .longestRoll = 1, .stacks = eightStacks(10)}};
    std::optional<int> jackpotLine; // of the play that runs, or the last one
    // Filled by `takeStored` in `didPlay` and paid in `showJackpotCelebration`; between the two
    // the coins have left the pot but aren't in the credits yet.
    OwedCoins owed;
};
IN_CATALOGUE(ZDDurizezidUrIduvReelsNode)

}
