// Free games begin with a tall wild that drops onto the middle reel, and stays there.

#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/respins/HeldReels.h"
#include "titles/common/symbols/TallSymbols.h"
#include "ui/Design.h"
#include "ui/text/Labels.h"

namespace {

// Symbol numbers are places in the title's symbol list, counted from 1. When a line awards free
// games, its action is replaced by a transition: an effect plays over the middle reel, the symbols
// there fall away and a sprite of the tall wild drops in. At the end real symbols take the
// sprite's place, and when the bonus starts the middle reel is held so that they stay through the
// games. The tall wild is one marker on the strip that is shown as three symbols, of which the
// middle one carries the picture.
constexpr std::uint8_t ExtendedWildSymbol = 2;
constexpr std::uint8_t BonusSymbol = 9;
// A and C are listed with the "blank" picture, so the top and bottom cells leave room for the
// picture that B spreads over them.
constexpr std::uint8_t ExtendedWildSymbol_A = 11;
constexpr std::uint8_t ExtendedWildSymbol_B = 12; // has the whole picture
constexpr std::uint8_t ExtendedWildSymbol_C = 13;

constexpr FrameRun effectFrames{.first = 1, .last = 25, .perSecond = 15};
constexpr float dropDelay = 1 / 3.0f;
// The drop ends together with the effect: 25 frames at 15 a second last 5/3 seconds, and less the
// delay of 1/3 that leaves 4/3. The free games' look fades in over the same time.
constexpr float dropSeconds = effectFrames.seconds() - dropDelay;

TIP(ZDRAFeature0,
    {.name = "RA.Bonus", .width = {380, 180}, .y = {48, 22}, .title = "otitle",
     .content = {Text{.key = "HOTTIP_RA_F0_LINE1", .size = {45, 20.25}, .at = {{0, 88}, {0, 44}},
                      .onMarkers = {{.name = "bonus", .scale = 0.3}}},
                 Text{.key = "HOTTIP_RA_F0_LINE2", .size = {45, 20.25}, .at = {{0, 51}, {0, 27}}}}})

TIP(ZDRAFeature1,
    {.name = "RA.Wild", .width = {370, 160}, .y = {48, 22},
     .title = "otitle", .titleAt = {{-40, 0}, {-18, 0}},
     .content = {Text{.key = "HOTTIP_RA_F1_LINE1", .size = {45, 20.25},
                      .at = {{-40, 78}, {-20, 39}}},
                 Text{.key = "HOTTIP_RA_F1_LINE2", .size = {45, 20.25},
                      .at = {{-40, 54}, {-20, 27}}},
                 Image{.name = "wildx3", .at = {{125, 105}, {54, 53}}, .scale = 0.3}}})

PAY_TABLE(ZDDuzIderidPayTableDialog,
          {.anyOf = {{.when = {.firstIsWild = true}, .show = Show::firstSymbol}},
           .multipliers = {.rows = Multipliers::together,
                           .row = {.symbols = {ExtendedWildSymbol_B},
                                   .text = "PAYTABLE_DUZIDERID_FEATURE_1", .symbolsScale = 0.75,
                                   .height = 150}},
           .rows = {{.symbols = {BonusSymbol}, .text = "PAYTABLE_DUZIDERID_FEATURE_0",
                     .place = 9}}})

// It waits for its button, and says in words what others say in pictures.
class ZDRACelebrationNode: public DeclaredCelebration {
public:
    // The base's usual subtitle picture and button are replaced below, so the words and the way to
    // close the dialog are this class's own.
    CELEBRATION_DESIGN({.sound = "zd_big_win.caf", .duration = 60,
                        .titleDown = {60, 20}, .labelUp = {60, 27},
                        .letters = "prize", .title = "prizetitle"})

private:
    void addSubtitle(TextureManager*, const std::string&) override
    {
        addWords("DUZIDERID_CELEBRATION_SUBTITLE0", pick(125.0f, 52.0f));
        addWords("DUZIDERID_CELEBRATION_SUBTITLE1", pick(325.0f, 141.0f));
    }
    // The distance is measured down from the title's position, so the title sprite must exist
    // before this is called.
    void addWords(const std::string& key, float belowTitle)
    {
        stage::Label* const words = GetLabel(
            key, design::condensedFont, pick(70.0f, 31.5f),
            titleSprite->getPosition() - stage::Vec2(0, belowTitle), design::middle,
            stage::Color::white);
        words->setShadow(stage::Color::black, 255, {0, 2}, 0);
        addElement(words);
    }
    std::string getBtnPath() override { return "ra_b_dok_%s.png"; }
    ButtonAction getBtnAction() override
    {
        // Pressing the button ends the celebration through the base's callback.
        return [this](ButtonSprite*) { callEndCallback(); };
    }
};

bool celebrateWin(ZDReelsNode& title)
{
    // The credits are read once, as the dialog opens, and kept in the callback, so it gives the
    // same sum however late it is asked.
    return openCelebration<ZDRACelebrationNode>(
        title, {.prize = [won = title.lastPlayedSlot()->wonCredits()] { return won; }});
}

// Its reels start with their strip as far as the next tall wild, and then with single symbols.
class LongWild: public TallSymbols {
public:
    using TallSymbols::TallSymbols;

private:
    // Counts back along the strip from the start until it meets a tall wild, and no further than
    // the window's height. With a height of 5 and a wild two places back the result is 2, with a
    // wild at the start itself it is 0, and with none in reach it is 5.
    int placesOfLeadIn(const Reel& strip, int start) const override
    {
        int places = 0;
        while (places < reels.visualWindowHeight() && !isLongSymbol(strip.symbolAt(start - places)))
            ++places;
        return places;
    }
};

class ZDDuzIderidReelsNode: public FreeGamesReelsNode<> {
public:
    // The order is fixed by the symbol constants above: entry 2 is the marker, 9 the bonus and 11
    // to 13 the parts of the tall wild. An entry added in the middle would shift them.
    TITLE_DESIGN({.symbols = {"wild", "wildx3recall", "pic1", "pic2", "pic3", "bar3", "bar2",
                              "bar1", "bonus", "blank", "blank", "wildx3", "blank"},
                  .tunes = {1},
                  .tips = {tipOf<ZDRAFeature0>, tipOf<ZDRAFeature1>},
                  .payTable = payTableOf<ZDDuzIderidPayTableDialog>,
                  .bigWin = celebrateWin,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.total = withTrigger,
                       .startMessage = {atOnce, afterAward}, .moreMessage = {afterAward},
                       .awardSound = "ra_feature.caf",
                       .look = {.background = true, .in = withAward, .inSeconds = dropSeconds}})

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // The award line shows the transition instead of its symbols' own animation, and other
        // lines keep the base's.
        return freeGames.isAwardLine(line) ? holding(transitionAction())
                                           : FreeGamesReelsNode::getMatchedPrizeAction(line);
    }

    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        // Only the middle reel is held, so the tall wild stays there while the others spin.
        held.hold({centreReel});
    }

private:
    // The middle reel's symbols fall away before the tall wild.
    stage::FiniteTimeAction* transitionAction()
    {
        using namespace stage;
        const Vec2 middle = symbolSpriteAt(centreReel, centreRow)->getPosition();
        // The sprite starts five symbol steps above the middle, to fall into view from outside.
        const Vec2 above{0, 5 * getSymbolOffset(centreReel).y};
        Sprite* const wild = titlePicture(*this, "wildx3", middle + above);
        // Inside the reel's clipping rectangle the wild can't be seen beyond the window. The
        // effect is added to the title itself, as it may spread past the reel.
        clippingRectangle(centreReel)->addChild(wild);
        Sprite* const effect = titlePicture(*this, "ra_a_transitionfx_01.png", middle);
        effect->setScale(2);
        // Sprites are added while the action is built, so the effect stays hidden until its
        // sequence starts.
        effect->setVisible(false);
        addChild(effect);

        Actions falls{on(wild, easeIn(moveTo(dropSeconds, middle), 2))};
        // The old symbols move down by three symbol heights in the same time and with the same
        // easing as the wild, so it seems to push them out. Row 0 is left where it is.
        for (int row = 1; row < visualWindowHeight(); ++row)
            falls.push_back(on(symbolSpriteAt(centreReel, row),
                               easeIn(moveBy(dropSeconds, {0, -3 * symbolSize.height}), 2)));
        // The effect and the drop run side by side, the drop starting after its delay. The real
        // symbols are set before the sprite is removed, or the reel would be without its wild for
        // a moment.
        return together(
            {on(effect, sequence({show(),
                                  titleAnimation(*this, "ra_a_transitionfx_%02d.png", effectFrames),
                                  removeSelf()})),
             sequence({wait(dropDelay), together(falls), call([this] { showTallWild(); }),
                       on(wild, removeSelf())})});
    }

    // One symbol holds the whole picture, so the other rows must be blank or they would show
    // around it or through it.
    void showTallWild()
    {
        for (int row = 0; row < visualWindowHeight(); ++row)
            setSymbol(row == centreRow ? ExtendedWildSymbol_B : getBlankSymbol(), centreReel, row);
    }

    // Maps the marker on the strip to the three parts it is shown as.
    LongWild longWild{*this, {.symbols = {{.marker = ExtendedWildSymbol,
                                           .top = ExtendedWildSymbol_A,
                                           .middle = ExtendedWildSymbol_B,
                                           .bottom = ExtendedWildSymbol_C}}}};
    HeldReels held{*this, {}};
};
IN_CATALOGUE(ZDDuzIderidReelsNode)

}
