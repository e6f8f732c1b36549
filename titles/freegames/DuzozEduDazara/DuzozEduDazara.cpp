// Free games begin behind a curtain, in a spray of sparks; three wilds have their own celebration.

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/celebrations/WildPrizeCelebration.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/reels/Stops.h"
#include "ui/Design.h"

namespace {

// The award of free games runs a transition in place of the usual line animation: sparks start at
// once, and after this delay two curtain halves are drawn over the reels while the awarded cells
// pulse. The change of look waits for the same delay, so that it happens behind the curtain. The
// middle of the reels and the particles are prepared once, when the title is drawn, and used again
// for each transition.
constexpr float curtainDelay = 0.5f; // the look comes with it
// Thirty frames at 15 a second make the curtain last two seconds, and bonusTransitionAction()
// waits that long for it.
constexpr FrameRun curtainFrames{.first = 1, .last = 30, .perSecond = 15};
constexpr float curtainScale = 2.5f;

TIP(ZDRJBonusFeature,
    {.name = "RJ.Bonus", .width = {395, 190}, .title = "orjbonus",
     .content = {Text{.key = "HOTTIP_RJ_BONUS_LINE1", .size = {54, 24.3}, .at = {{0, 60}, {0, 30}},
                      .onMarkers = {{.name = "bonus", .scale = 0.4}}}}})

TIP(ZDRJRewardsFeature,
    {.name = "RJ.Reward", .width = {395, 190},
     .title = "orjmegareward", .titleAt = {{0, -90}, {0, -45}},
     .content = {Image{.name = "orj3", .at = {{-140, 128}, {-66, 64}}},
                 Image{.name = "wild", .at = {{-70, 128}, {-34, 64}}, .scale = 0.45},
                 Text{.key = "HOTTIP_RJ_REWARD_LINE1", .size = {55, 24.75},
                      .at = {{76, 144}, {34, 72}}},
                 Text{.key = "HOTTIP_RJ_REWARD_LINE2", .size = {55, 24.75},
                      .at = {{76, 112}, {34, 56}}}}})

PAY_TABLE(ZDDuzozEduDazaraPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_FREE_GAMES", .centredOnPage = true, .place = 4}},
           .columnDivider = {.level = 0.55, .anchor = {0.6f, 0.5f}, .scale = {1, 2}},
           .wideDividers = {{.number = 4, .scale = 2}}})

CELEBRATION(ZDRJCelebrationNode,
            {.sound = "rj_total_bonus_win.caf", .letters = "fp", .title = "fptitle",
             .character = "fpchar", .subtitle = "DIALOG_DUZOZEDUDAZARA_SUB"})

class ZDDuzozEduDazaraReelsNode: public FreeGamesReelsNode<> {
public:
    // The big win hook takes the wild prize celebration, while the free games design below names
    // no celebration of its own.
    TITLE_DESIGN({.symbols = {"bonus", "wild", "romeo", "juliet", "bar3", "bar2", "bar1"},
                  .tunes = {3, 5},
                  .tips = {tipOf<ZDRJBonusFeature>, tipOf<ZDRJRewardsFeature>},
                  .payTable = payTableOf<ZDDuzozEduDazaraPayTableDialog>,
                  .bigWin = wildPrizeCelebratedBy<ZDRJCelebrationNode>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.awardSound = "rj_transition.caf",
                       .look = {.background = true, .borderLettersLast = true, .in = withAward}})

    void drawWithTournament() override
    {
        // The base must draw first, because the middle is taken from the centre symbol's sprite.
        // createParticles() then reads that position, so these three steps can't change places.
        FreeGamesReelsNode::drawWithTournament();
        middle = symbolSpriteAt(centreReel, centreRow)->getPosition();
        addChild(transitionParticles = createParticles(), 1);
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // The line's cells go along, since they are the symbols that pulse during the transition.
        return freeGames.isAwardLine(line) ? bonusTransitionAction(line.cells)
                                           : FreeGamesReelsNode::getMatchedPrizeAction(line);
    }

private:
    // Going in, the base's change is put off by half a second to meet the curtain. Coming out
    // there is no curtain, and the wait is zero.
    stage::FiniteTimeAction* lookAction(bool in, float seconds) override
    {
        return stage::sequence(
            {stage::wait(in ? curtainDelay : 0), FreeGamesReelsNode::lookAction(in, seconds)});
    }

    // The curtains run by themselves: a player who cuts this short doesn't leave them half drawn.
    stage::FiniteTimeAction* bonusTransitionAction(const std::vector<Cell>& cells)
    {
        using namespace stage;
        const auto drawCurtains = [this] {
            drawCurtain(design::right);
            drawCurtain(design::left);
        };
        // The wait after the curtains are started does nothing to them, but it keeps this action
        // going until they are done: 0.5 + 2 = 2.5 seconds in all. Without it, what follows could
        // begin under a drawn curtain.
        Actions steps{call([this] { transitionParticles->restart(); }),
                      sequence({wait(curtainDelay), call(drawCurtains),
                                wait(curtainFrames.seconds())})};
        // The pulse passes from left to right, as each reel waits 0.1 seconds more than the one
        // before: none for reel 0, 0.2 for reel 2. The easing covers the whole sequence, wait
        // included, so the real moments shift a little.
        for (const auto& [reel, row] : cells)
            steps.push_back(
                on(symbolSpriteAt(reel, row),
                   easeIn(sequence({wait(0.1f * static_cast<float>(reel)), scaleTo(0.15f, 0.8f),
                                    scaleTo(0.25f, 1.1f), scaleTo(0.1f, 1)}), 2)));
        return together(steps);
    }

    // The argument is the anchor, the edge of the picture that lies on the middle of the reels.
    // With the right edge there the picture covers the left half, and with the left edge it covers
    // the right half, mirrored so that one set of frames serves both. The sprite removes itself
    // after its last frame, so nothing needs to keep a pointer to it.
    void drawCurtain(stage::Vec2 edgeInMiddle)
    {
        stage::Sprite* const curtain
            = titlePicture(*this, "rj_a_transition_01.png", middle, edgeInMiddle);
        curtain->setScale(curtainScale);
        curtain->setFlippedX(edgeInMiddle == design::left);
        addChild(curtain);
        curtain->runAction(
            stage::sequence({titleAnimation(*this, "rj_a_transition_%02d.png", curtainFrames),
                             stage::removeSelf()}));
    }

    // The position comes from middle, which must be set by then.
    stage::Particles* createParticles() const
    {
        // At 300 a second for 1.5 seconds, one burst gives out about 450 sparks.
        stage::Particles* const made = titleParticles(
            800, "et_s_flash1.png", stage::Blend::Normal,
            {.duration = 1.5f, .emissionRate = 300, .life = {1, 0.25f},
             .positionVariance = {452, 376}, .startSize = {36, 20}, .endSize = {24, 14},
             .startColor = {1, 0.8f, 0.4f, 1}, .endColor = {1, 0.9f, 0.9f, 0.1f}});
        made->positions = stage::Particles::Positions::Relative;
        made->setPosition(middle);
        // Stopped here, so that no sparks fly when the title opens. The transition restarts them
        // each time.
        made->stop();
        return made;
    }

    stage::Vec2 middle; // of the reels
    stage::Particles* transitionParticles = nullptr; // a child
};
IN_CATALOGUE(ZDDuzozEduDazaraReelsNode)

}
