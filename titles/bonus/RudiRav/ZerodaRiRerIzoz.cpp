// Each bonus symbol of a bonus opens a small reel over its own, one after the other. Each press of
// the spin button turns it to credits, one of three pots or the end.

#include "base/Formats.h"
#include "slot/engine/Slot.h"
#include "slot/machine/cells/JackpotSpinAction.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/bonus/RudiRav/DrawBoard.h"
#include "titles/common/Title.h"
#include "titles/common/art/PrizeText.h"
#include "titles/common/art/Sparks.h"
#include "titles/common/bonus/BonusLine.h"
#include "titles/common/bonus/RunningBonus.h"
#include "titles/common/cells/BonusCell.h"
#include "titles/common/pots/PotBox.h"
#include "ui/buttons/Buttons.h"

#include <deque>

using namespace stage;

namespace {

// Plays one small board after another, each over a reel that showed a bonus symbol. The line's
// callback queues a node of sparks for each cell, and createBonus() takes the first, opens a board
// in its place and calls itself again when that board has ended, until the queue is empty and the
// celebration opens. Within a board, showDraw() sets the small reel turning, and its stop pays the
// prize and goes on. What finished boards have won is gathered in boardsWon, so that the shown win
// includes them.
constexpr Measure boardY{302, 126};
constexpr Extent reelWindow{{256, 187}, {110, 80}};

TIP(ZDLOLFeature,
    {.name = "LOL.Feature", .width = {400, 180}, .y = {110, 50}, .title = "otitlefeature",
     .content = {Row{.items = {Image{.name = "bonus", .scale = 0.5},
                               Text{.key = "HOTTIP_LOL_FEATURE", .size = {54, 24.3}}},
                     .y = {76, 36}, .gap = {4, 2}}}})

PAY_TABLE(ZDZerodaRiRerIzozPayTableDialog,
          {.rows = {{.pictures = {{.name = "bonus", .scale = 0.4}},
                     .text = "PAYTABLE_LOL_FEATURE"}}})

CELEBRATION(ZDLOLCelebrationNode,
            {.sound = "lol_total_bonus_win.caf", .titleDown = {120, 46}, .labelUp = {-20, 0},
             .youveWonAbove = {60, 33}, .coinsBelow = {150, 67}})

const BonusGameDesign bonusDesign{.transitionSound = "lol_bonus_reelsymbolexpands.caf",
                                  .music = "lol_bonus_music.m4a",
                                  .musicEnds = BonusGameDesign::afterExit,
                                  .touchToStart = "ZERODARIRERIZOZ_TOUCH_TO_START"};

// Ten symbols in two seconds.
class MiniSpinAction: public HRRSpinAction {
public:
    int loopCountForOrder(int) override { return 5; }
};

class ZDLOLFeatureReel: public BonusCell {
    HRRSpinAction* createSpinAction() override { return create<MiniSpinAction>(this, -1, 0.54f); }
};

class ZDLOLBonus: public DrawBoard {
public:
    using DrawBoard::init;
    bool init(PrizeDraws& draws, Pots& pots, Vec2 place)
    {
        if (!init(bonusDesign, draws, pots))
            return false;
        setPosition(place);
        // The cascade lets the fade of the board reach its pictures. It starts invisible because
        // transitionAction() fades it in.
        setCascadeOpacity(true);
        setOpacity(0);
        addChild(titlePicture(*reels, "symfeatbase"));
        addChild(spinToPlay = titlePicture(*reels, "symfeatspintoplay"));
        // Lies above the reel, which addReel() adds later but at the default depth; the sparks of
        // a stop come above both at 3.
        addChild(titlePicture(*reels, "symfeatbaseframe"), 2);
        addReel();
        return true;
    }

private:
    void addReel()
    {
        // The stencil cuts the reel to its shape, so that faces coming in and going out do not
        // show beyond the frame. Parts of it less than half opaque do not count as inside.
        Sprite* const stencil = titlePicture(*reels, "symfeatstencil");
        stencil->setScale(1.9f);
        auto* const clip = create<ShapeClip>(stencil);
        clip->setAlphaThreshold(0.5f);
        addChild(clip);
        // The reel knows only symbol numbers. It calls back for the look of a face, for something
        // to pass by and when it has stopped. Capturing this is fine as the reel is a descendant
        // of the board.
        reel = create<ZDLOLFeatureReel>(
            reelWindow.get(),
            BonusCell::Owner{.dress = [this](Node* face, int symbol) { dress(face, symbol); },
                             .passingPrize = [this] { return draws->anySymbol(); },
                             .bounced = [] {},
                             .stopped = [this] { reelStopped(); }});
        clip->addChild(reel);
    }
    void dress(Node* face, int symbol)
    {
        // 0 stands for a face without a symbol and stays empty.
        if (symbol == 0)
            return;
        // Passing faces come through here as well as the one the reel stops at. They belong to no
        // draw, so the amount shown is the one symbolToPrize() finds for the symbol.
        const DrawnPrize prize = draws->symbolToPrize(static_cast<std::uint8_t>(symbol));
        if (prize.kind == DrawnPrize::end)
            face->addChild(titlePicture(*reels, "symfeatendofbonus"));
        else if (prize.kind == DrawnPrize::jackpot)
            face->addChild(titlePicture(*reels, "symfeat" + JackpotNames[prize.pot]));
        else
            PrizeText{.text = formatSize(prize.coins, true), .font = "symfeatfont",
                      .maxWidth = 0.7f * reelWindow.get().width}.addTo(face, *reels);
    }

    FiniteTimeAction* transitionAction(bool entering) override
    {
        if (entering)
            return together({fadeIn(0.25f), bounceActionFor(this, true)});
        // A board stands at height boardY, so in the larger layout it moves by 20 - 604 = -584,
        // from 302 to -282, below the lower edge.
        return easeInOut(moveBy(0.4f, {0, pick(20.0f, 10.0f) - 2 * boardY}), 2);
    }
    void showDraw(const DrawnPrize& prize) override
    {
        // Chosen now and kept, because reelStopped() is called without the prize.
        sound = prize.kind == DrawnPrize::jackpot ? "lol_bonus_reelsymbol_jackpot.caf"
            : prize.kind == DrawnPrize::credits   ? "lol_bonus_reelsymbol_coinprize.caf"
                                                  : "";
        // The hint is only made invisible and stays a child, so the pointer holds for later draws,
        // where the same fade changes nothing.
        spinToPlay->runAction(fadeTo(0.2f, 0));
        reel->spin(0, prize.symbol);
    }
    void reelStopped()
    {
        addChild(goldenSparks(100, {.duration = 0.7f, .emissionRate = 500,
                                    .positionVariance = {120, 120}, .startSize = {14, 8},
                                    .speed = {40, 14}}, 0.6f), 3);
        playTitleSound(*reels, sound);
        // Paid when the reel stops, not after a fixed time, so the win does not rise before the
        // prize is seen. goOn() waits for the pulse to finish.
        payPrize();
        runAction(sequence({reel->pulseAction(), call([this] { goOn(); })}));
    }

    std::string sound; // of the prize that the reel turns to
    Node* spinToPlay = nullptr; // a child
    BonusCell* reel = nullptr;
};

class ZDZerodaRiRerIzozReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "bar3", "bar2", "bar", "bonus"},
                  .tunes = {2, 3},
                  .tips = {tipOf<ZDLOLFeature>},
                  .payTable = payTableOf<ZDZerodaRiRerIzozPayTableDialog>,
                  .bigWin = celebratedBy<ZDLOLCelebrationNode>})

    void willPlay() override
    {
        // The boards of the play before must not count in the new one.
        boardsWon = 0;
    }
    // As long as the line is pending there is no big win, whatever the base would say.
    bool wonBigWin() override { return !line.isPending() && DeclaredReelsNode::wonBigWin(); }
    long long visualWonCredits() const override
    {
        // Adds up the slot's win, the boards that have left and the one in play. With 50 from the
        // slot, 200 from a first board and 30 so far from the second, 280 is shown.
        return getSlot()->wonCredits() + boardsWon
            + (bonus.game() ? bonus.game()->wonCredits() : 0);
    }

private:
    void addWaitingParticles(const std::vector<Cell>& cells)
    {
        for (const Cell& cell : cells) {
            Particles* const sparks
                = goldenSparks(100, {.emissionRate = 50, .positionVariance = {80, 80},
                                     .startSize = {10, 2}, .speed = {20, 14}}, 0.6f);
            // Only the reel of the cell matters: the sparks, and later the board, stand at the
            // same height whatever the row.
            sparks->setPosition(centerOfReel(cell.first), boardY);
            addChild(waiting.emplace_back(sparks));
        }
    }
    void createBonus()
    {
        // Three bonus symbols lead to four calls: three open a board and the last finds the queue
        // empty. The celebration is opened here because it covers all boards together; bonusDesign
        // names none for a single one.
        if (waiting.empty()) {
            openCelebration<ZDLOLCelebrationNode>(*this, {.delay = Delay::of(0.5f)});
            return;
        }
        // The place is read from the sparks before they are removed, as the board opens exactly
        // there.
        running = create<ZDLOLBonus>(draws, pots, waiting.front()->getPosition());
        waiting.front()->removeFromParent();
        waiting.pop_front();
        bonus.start(running.get(), [this] {
            // The reference keeps the board alive until its win is read. exchange() empties
            // running first, and the board is let go at the end of this statement, before
            // createBonus() may put the next one there.
            boardsWon += std::exchange(running, nullptr)->wonCredits();
            createBonus();
        });
    }

    std::deque<Node*> waiting; // sparks where a board is still to come; children
    Ref<ZDLOLBonus> running;
    std::int64_t boardsWon = 0; // by those that have left

    // Here the pots' symbols are found by their names, "J1" for mini to "J3" for grand, so their
    // numbers need not follow that of the end. It is declared before the pots, whose base asks it.
    PrizeDraws draws{*this, PrizeDraws::byName};
    Pots pots{*this, {.count = 3, .base = [this](int pot) { return draws.getJackpotBase(pot); }}};
    PotBox box{pots, {.pots = {{.name = "mini", .reel = 0, .moved = {{-8, 0}, {-4, 0}}},
                               {.name = "major", .reel = 2, .moved = {{8, 0}, {4, 0}}},
                               {.name = "grand", .titleUp = {6, 3}}},
                      .plate = "pot%slabel", .title = "pot%s",
                      .font = "potfont", .labelOn = {0.5f, 0.45f}, .labelAnchor = {0.5f, 0.5f},
                      .ornaments = {{"potgrandcoinsl", {{380, 55}, {183, 26}}},
                                    {"potgrandcoinsr", {{650, 55}, {300, 26}}},
                                    {"potmajorcoins", {{914, 55}, {412, 26}}},
                                    {"potminicoins", {{116, 55}, {70, 26}}}}}};
    RunningBonus bonus{*this};
    // The sparks have to be queued first: with an empty queue createBonus() would open the
    // celebration at once.
    BonusLine line{*this, {.endsAutoplay = true}, [this](const auto& cells) {
                       addWaitingParticles(cells);
                       createBonus();
                   }};
};
IN_CATALOGUE(ZDZerodaRiRerIzozReelsNode)

}
