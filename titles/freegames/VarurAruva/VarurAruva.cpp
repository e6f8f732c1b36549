// Free games on golden reels, whose multiplier grows with every game that has won.

#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/freegames/GamesFactor.h"
#include "ui/particles/StaticRectParticleSystem.h"
#include "ui/sheets/TextureManager.h"

namespace {

// Lays a second, golden set of reel pictures and borders over the usual ones and fades it in for
// the free games. mkReelsArea and mkReelsBorders make that set, lookAction fades it, and the
// particles hang on the golden borders. An award line starts the flashes and the particles
// together, and bonusFinished stops the particles. A factor kept beside the games supplies their
// message once it has reached 2.
constexpr std::uint8_t ScatterSymbol = 6;

// From the back; all of it lies behind flames, pay lines and tips.
enum Layer { bases = -6, goldFrames, borders, symbols, frames, goldBorders, flashes = 1 };

constexpr float firstSparkles = 800; // a second, for one second
constexpr float laterSparkles = 400;

TIP(ZDMIFeature,
    {.name = "MI.Feature", .width = {440, 200}, .y = {55, 20},
     .content = {Text{.key = "HOTTIP_MI_FEATURE_L1", .size = {40, 18}, .at = {{0, 156}, {0, 78}}},
                 Text{.key = "HOTTIP_MI_FEATURE_L2", .size = {40, 18}, .at = {{0, 132}, {0, 66}}},
                 Image{.name = "otitle", .at = {{0, 44}, {0, 22}}, .anchor = {0.5f, 0}}}})

PAY_TABLE(ZDVarurAruvaPayTableDialog,
          {.anyOf = {{.without = {.endingWith = {"G"}}}},
           .bonus = {.row = {.text = "PAYTABLE_MI_3_FREE_GAMES", .layout = Arranged::onMarker},
                     .textForTwo = "PAYTABLE_MI_2_FREE_GAMES", .oneSymbol = true},
           .rows = {{.text = "PAYTABLE_MI_MULTIPLIER"}}})

CELEBRATION(ZDMICelebrationNode,
            {.sound = "mi_awesone_sign.caf", .titleDown = {127, 47},
             .youveWonAbove = {70, 31}, .coinsBelow = {150, 67},
             .letters = "fp", .title = "fptitle"})

class ZDVarurAruvaReelsNode: public FreeGamesReelsNode<> {
public:
    // Ids count from 1: the scatter is 6, as ScatterSymbol says, and the golden faces take 7 to
    // 12. The flames look for id 6 alone, so a golden scatter doesn't count towards them.
    TITLE_DESIGN({.symbols = {"wild", "7", "bar3", "bar2", "bar1", "scatter", "scattergold",
                              "wildgold", "7gold", "bar3gold", "bar2gold", "bar1gold"},
                  .tunes = {5, 6},
                  .tips = {tipOf<ZDMIFeature>},
                  .payTable = payTableOf<ZDVarurAruvaPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines},
                  .flames = {.reels = {2}, .color = stage::ColorF{1, 0.9f, 0.6f, 0.5f},
                             .when = expectant::lastReelAfter({.ids = {ScatterSymbol}})}})

    FREE_GAMES_DESIGN({.look = {.in = withAward}, .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDMICelebrationNode>})

    void mkReelsArea() override
    {
        // Comes first because the lines below reorder what it makes. The layers count up from
        // bases at -6: goldFrames -5, borders -4, symbols -3, frames -2, goldBorders -1. Flashes
        // jump to 1.
        FreeGamesReelsNode::mkReelsArea();
        basesAtlas()->getBatchNode()->setLocalZ(Layer::bases);
        gameAtlas()->getBatchNode()->setLocalZ(Layer::borders);
        symbolLayer->setLocalZ(Layer::symbols);
        framesAtlas()->getBatchNode()->setLocalZ(Layer::frames);

        TextureManager* const gold = TextureManager::textureManagerWithPNG(gameTextureName());
        bonusFrames = gold->getBatchNode();
        // Lets the pictures in the batch node follow its opacity, so that lookAction can fade them
        // all through this one node. They start out transparent.
        bonusFrames->setCascadeOpacity(true);
        bonusFrames->setOpacity(0);
        addChild(bonusFrames, Layer::goldFrames);
        ReelPictures pictures;
        pictures.baseLeft = "mi_s_reelbaselfeat.png";
        pictures.baseCenter = "mi_s_reelbasec.png";
        pictures.frameCenter = "mi_s_reelcfeature.png";
        pictures.frameLeft = "mi_s_reellfeature.png";
        pictures.frameRight = "mi_s_reelrfeature.png";
        // A second run of the base's builder over the same reels, with the golden sheet serving
        // both the bases and the frames.
        FreeGamesReelsNode::mkReelsArea(gold, gold, pictures);
    }

    void mkReelsBorders() override
    {
        FreeGamesReelsNode::mkReelsBorders();
        bonusBorders = addBonusBorders("mi_s_reelborderlfeature.png", "mi_s_reelbordertfeature.png",
                                       "mi_s_reelborderbfeature.png");
        bonusBorders->setLocalZ(Layer::goldBorders);
        // The particles are children of the golden borders and share their layer. Each one reads
        // its reel's clipping window, so the reels must exist by now.
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            bonusBorders->addChild(sparkles.emplace_back(bonusReelParticles(reel)));
    }

    // The scatters flash one after the other; the games wait for that.
    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        if (!freeGames.isAwardLine(line))
            return FreeGamesReelsNode::getMatchedPrizeAction(line);
        // All the steps run together, so the particles start at once, along with the first flash.
        Actions steps{stage::call([this] { showBonusReelParticles(); })};
        float delay = 0;
        for (const Cell& cell : line.cells) {
            steps.push_back(stage::sequence({stage::wait(delay), flash(cell)}));
            // The line is cut down to a single cell so that each symbol moves in its own time, 0.3
            // seconds after its flash. With three scatters the flashes start at 0, 0.1 and 0.2 and
            // the symbols at 0.3, 0.4 and 0.5.
            steps.push_back(stage::sequence(
                {stage::wait(delay + 0.3f), getMatchedActionForOneLine({line.line, {cell}})}));
            delay += 0.1f;
        }
        return holding(stage::together(steps));
    }

    std::string getFSMessage() const override
    {
        // A factor of 1 changes nothing, so the usual message stays until the factor is 2.
        return factor.value() < 2 ? FreeGamesReelsNode::getFSMessage() : factor.message();
    }

    void bonusFinished() override
    {
        // Once started, the particles go on through all the games; this is where they are told to
        // stop.
        for (stage::Particles* each : sparkles)
            each->stop();
        FreeGamesReelsNode::bonusFinished();
    }

private:
    // Both golden nodes take the same time, so frames and borders change as one. It needs the
    // nodes from mkReelsArea and mkReelsBorders.
    stage::FiniteTimeAction* lookAction(bool in, float seconds) override
    {
        return stage::together({stage::on(bonusFrames, stage::fadeTo(seconds, in ? 255 : 0)),
                                stage::on(bonusBorders, stage::fadeTo(seconds, in ? 255 : 0))});
    }

    stage::FiniteTimeAction* flash(Cell cell)
    {
        const stage::Node* const symbol = symbolSpriteAt(cell.first, cell.second);
        // The symbol's position counts within its own parent, while the light becomes a child of
        // this node; going through world coordinates puts the one over the other.
        const stage::Vec2 place = toNode(symbol->getParent()->toWorld(symbol->getPosition()));
        stage::Sprite* const light = titlePicture(*this, "mi_a_fsymbol_01.png", place);
        light->setBlend(stage::Blend::Additive);
        // The lights for all the cells are made while the action is being put together, some of
        // them well before their turn. Each stays hidden until its own sequence shows it, and
        // leaves the title at the end.
        light->setVisible(false);
        addChild(light, Layer::flashes);
        return stage::on(
            light, stage::sequence({stage::show(), titleSoundAction(*this, "mi_scatter_symbol.caf"),
                                    titleAnimation(*this, "mi_a_fsymbol_%02d.png", {1, 12, 15}),
                                    stage::removeSelf()}));
    }

    stage::Particles* bonusReelParticles(int reel)
    {
        const stage::Rect window = clippingRectangle(reel)->getClippingRegion();
        // Scales the sizes and speeds: at 0.5 a start size of 20 becomes 10. The area needs no
        // scaling, as it is taken from the reel's window.
        const float size = pick(1.0f, 0.5f);
        const stage::ColorF gold{1, 0.96f, 0.52f, 1};
        // Only the opacity varies; the zeros keep the particles from straying from the gold.
        const stage::ColorF paler{0, 0, 0, 0.5f};
        auto* const made = stage::create<StaticRectParticleSystem>(2000);
        made->settings = {.life = {0.5f, 0.2f}, .angle = {0, 360},
                          .startSize = {20 * size, 10 * size}, .endSize = {14 * size, 41 * size},
                          .startColor = gold, .startColorVariance = paler,
                          .endColor = gold, .endColorVariance = paler,
                          .speed = {5 * size, 2.5f * size}};
        made->setSpriteFrame(
            bindFrame(gameAtlas()->getBatchNode(), gameAtlas()->getReader(), "et_s_flash1.png"));
        made->setBlend(stage::Blend::Additive);
        made->width = window.size.width;
        made->height = window.size.height;
        // The position is the middle of the area: a window that starts at 100 and is 200 wide
        // gives 200.
        made->setPosition({window.minX() + made->width / 2, window.minY() + made->height / 2});
        // Stays still until showBonusReelParticles starts it.
        made->stop();
        return made;
    }

    void showBonusReelParticles()
    {
        for (stage::Particles* each : sparkles) {
            each->settings.emissionRate = firstSparkles;
            each->start();
            // The rate drops from 800 to 400 after a second without a restart, so the burst passes
            // into a steady glitter. The callback holds the particles' pointer and doesn't use the
            // title.
            postCallback([each] { each->settings.emissionRate = laterSparkles; }, 1);
        }
    }

    // Credit prizes are what counts as a win here, so a game that brings nothing but more free
    // games leaves the factor as it is.
    GamesFactor factor{*this, {.grows = GamesFactor::afterGameWithPrize, .prizes = isCreditPrize,
                               .message = "MI_FREE_SPIN_WITH_MULT",
                               .lastMessage = "MI_FREE_SPIN_WITH_MULT_LAST"}};
    // Children.
    stage::Node* bonusFrames = nullptr;
    // Null until mkReelsBorders has run.
    stage::Node* bonusBorders = nullptr;
    // One for each reel, from the left; the golden borders hold them as children.
    std::vector<stage::Particles*> sparkles;
};
IN_CATALOGUE(ZDVarurAruvaReelsNode)

}
