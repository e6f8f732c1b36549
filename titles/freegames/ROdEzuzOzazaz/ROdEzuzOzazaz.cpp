// Every win is multiplied by a number that a small reel draws; free games draw from a better list.

#include "base/Formats.h"
#include "base/Random.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/machine/definition/Definition.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Program.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/PrizeChanges.h"
#include "ui/Design.h"
#include "ui/text/Labels.h"

#include <algorithm>

namespace {

// Each play draws a multiplier before it runs, from the list of the paid or of the free games, and
// the credit prizes are then changed by it whether or not the player sees it drawn. When there is
// something to show, an action that runs the small reel is put ahead of the usual prize actions.
// The small reel is a strip of number labels that moves up behind a clipping window, with the
// drawn value placed in the last label. A flag remembers that a number is on view, and the next
// play uses it to scroll that number out.
constexpr float stepTime = 0.15f; // from one number to the next
constexpr Length stepHeight{.tablet = 66, .phone = 33};

PAY_TABLE(ZDROdEzuzOzazazPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_RIRAVURAVO_FREESPINS", .centredOnPage = true,
                             .place = 3},
                     .oneSymbol = true},
           .rows = {{.pictures = {{.name = "ftitle", .scale = 0.8}},
                     .text = "PAYTABLE_RIRAVURAVO_MULTIPLIER", .layout = Arranged::onMarker,
                     .centredOnPage = true, .place = 4}},
           .columnDivider = {.level = 0.55, .anchor = {0.75f, 0.5f}, .scale = {0.8f, 2}},
           .wideDividers = {{.number = 3, .scale = 2}, {.number = 4, .scale = 1}},
           .rowsPerColumn = 5})

// A window under the middle reel, through which numbers run.
class MultiplierReel {
public:
    // Makes one label per count and starts greyed. The labels hang below one another in the strip,
    // and the strip is a child of the clip, so they are seen only inside the frame's box.
    void draw(ZDReelsNode& reels, int count)
    {
        using namespace stage;
        frame = titlePicture(reels, "flabel", {reels.centerOfReel(1), pick(62.0f, 27.0f)},
                             design::bottom);
        const Rect box = frame->getBoundingBox();
        // One step below the centre, so the first label waits under the middle of the window. A
        // move of as many steps as there are labels then brings the last one to the centre. With
        // five labels on a tablet the strip goes from -66 to +264, and the last label sits 264
        // below its origin.
        stripStart = box.center() - Vec2(0, stepHeight);
        strip = create<Node>();
        strip->setName("Multipliers node");
        strip->setPosition(stripStart);
        clip = create<RectClip>(box);
        clip->setName("Multipliers node clipping");
        clip->addChild(strip);
        for (int index = 0; index < count; ++index)
            addLabel(titleFont(reels, "ffont"), box.size.width);
        title = titlePicture(reels, "ftitle", {box.center().x, box.maxY()}, {0.5f, 0.25f});
        ornaments = titlePicture(reels, "fornaments", box.center());
        for (Node* part : std::initializer_list<Node*>{frame, clip, title, ornaments})
            reels.addChild(part);
        setMultiplierEnabled(false);
    }

    // Ten labels take 1.5 seconds. The time follows the labels really made, not the count that was
    // asked for.
    float duration() const { return stepTime * static_cast<float>(labels.size()); }

    // Greys the frame, the title and the ornaments, or gives them their colour back. The numbers
    // are not touched.
    void setMultiplierEnabled(bool enabled) const
    {
        for (stage::Sprite* part : {frame, title, ornaments})
            part->setProgram(enabled ? nullptr : stage::programs().getGrayScale());
    }

    // Runs through the values, which are no fewer than its labels, up to the drawn one.
    stage::FiniteTimeAction* multiplierAnimation(std::vector<std::int64_t> values, int drawn) const
    {
        using namespace stage;
        // Nothing to run, and labels.size() - 1 below would wrap round to a huge index.
        if (labels.empty())
            return nullptr;
        // values is a copy, so the shuffle leaves the list of the definition, and its weights, in
        // order.
        std::ranges::shuffle(values, sharedRandom());
        // The drawn value has to be in the list. It goes to the last label, where the run ends,
        // and values beyond the labels are not shown. With three labels, a shuffled 10, 3, 2, 5
        // and 5 drawn, the labels get 10, 3, 5.
        std::swap(*std::ranges::find(values, drawn), values[labels.size() - 1]);
        // Called when the action starts, not when it is built, so the strip jumps back and takes
        // its new numbers only then. It keeps its own copy of the values for that.
        const auto rewind = [this, values] {
            for (std::size_t index = 0; index < labels.size(); ++index)
                labels[index]->setValue(values[index]);
            strip->setPosition(stripStart);
            setMultiplierEnabled(true);
        };

        // What is left of the run after the quarter second up and the quarter second down. A run
        // of 1.5 seconds rests for 1, while three labels run for only 0.45 and rest for 0.
        const float rest = std::max(duration() - 0.5f, 0.0f);
        const float lift = pick(11.0f, 5.0f);
        const Vec2 way{0, stepHeight * static_cast<float>(labels.size())};
        // The title shrinks and swells in two eighths of a second, rests, and returns to its size
        // in a quarter, so it ends together with the lift below.
        ActionList moves{on(strip, easeInOut(moveBy(duration(), way), 2)),
                         on(title, sequence({scaleTo(0.125f, 0.8f), scaleTo(0.125f, 1.1f),
                                             wait(rest), scaleTo(0.25f, 1)}))};
        // The strip is not in this list because it is lifted with the clip, its parent.
        for (Node* part : std::initializer_list<Node*>{frame, clip, title, ornaments})
            moves.push_back(on(
                part, sequence({moveBy(0.25f, {0, lift}), wait(rest), moveBy(0.25f, {0, -lift})})));
        return sequence({call(rewind), together(moves)});
    }

    // One step more than the run, which takes the last number up from the centre. The strip goes
    // back to its start at the next rewind.
    stage::FiniteTimeAction* scrollOut() const
    {
        return stage::on(strip, stage::moveBy(0.25f, {0, stepHeight}));
    }

private:
    void addLabel(const std::string& font, float width)
    {
        // The place comes from the labels made so far, so one that fails leaves no gap in the
        // strip. The number 1 only stands in until rewind sets the real values.
        NumericLabelSprite* const label = AddLabel(
            strip, [] { return 1; }, font, {0, -stepHeight * static_cast<float>(labels.size())});
        if (!label)
            return;
        label->setFormatter(formatNum);
        label->setAnchorPoint({0.5f, 0.5f});
        label->setMaxWidth(static_cast<int>(width));
        labels.push_back(label);
    }

    // Below the reels node.
    stage::Sprite* frame = nullptr;
    stage::Sprite* title = nullptr;
    stage::Sprite* ornaments = nullptr;
    stage::RectClip* clip = nullptr; // the window
    stage::Node* strip = nullptr;
    std::vector<NumericLabelSprite*> labels;
    stage::Vec2 stripStart;
};

class ZDROdEzuzOzazazReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7blue", "7red", "7violet", "7yellow", "7pic1"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDROdEzuzOzazazPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.startMessage = {atOnce, afterAward}, .moreMessage = {afterAward},
                       .awardSound = "tp_freespins.caf"})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        // The free games have a list under the same key in their own part of the definition.
        const Definition bonus = definition.part("bonus");
        baseMultipliers = definition.weightedWholes("multipliers");
        bonusMultipliers = bonus.weightedWholes("multipliers");
        // The small reel gets one label for each paid multiplier, and its animation needs a value
        // for every label, also in the free games.
        bonus.require(bonusMultipliers.size() >= baseMultipliers.size(), "multipliers",
                      "has fewer entries than that of the paid games");
        // The lists hold 64-bit numbers, while willPlay narrows the draw to int.
        for (const auto* list : {&baseMultipliers, &bonusMultipliers})
            definition.require(std::ranges::max(list->values) <= Definition::positive.most,
                               "multipliers", "has too large a value");
    }

    void drawWithTournament() override
    {
        FreeGamesReelsNode::drawWithTournament();
        // The count comes from the paid list, so the definition must have been read by now.
        display.draw(*this, baseMultipliers.size());
    }

    void willPlay() override
    {
        // The exchange clears the flag while testing it, so a number is scrolled out once. The
        // colour is settled after that: it stays in a free game and goes in a paid one.
        if (std::exchange(showsMultiplier, false))
            runAction(stage::sequence({display.scrollOut(), stage::call([this] {
                                           display.setMultiplierEnabled(isBonusPlay());
                                       })}));
        // Drawn for every play, won or not, since adjustPrizes needs it before the wins are shown.
        drawnMultiplier = static_cast<int>(getMultipliers().draw());
    }

    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        // Awards of free games are left out and only credit prizes get the number.
        replaceMultipliers(prizes, drawnMultiplier, isCreditPrize);
    }

    // Beside an award the multiplier is paid, but not shown.
    void gatherMatchedPrizesActions(Actions& actions) override
    {
        const auto won = matchedPrizes(*this, isCreditPrize);
        // A multiplier of 1 would change nothing, and without a credit win there is nothing to
        // multiply.
        showsMultiplier
            = drawnMultiplier > 1 && !won.empty() && matchedPrizes(*this, isAward).empty();
        // Pushed before the base adds its own actions, so the small reel stands first in the list.
        // The message names the first credit win only.
        if (showsMultiplier)
            actions.push_back(holding(multiplied(won.front()->action->value(*getSlot()))));
        FreeGamesReelsNode::gatherMatchedPrizesActions(actions);
    }

    // As long as the numbers run, so with ten labels the win waits 1.5 seconds. There is no wait
    // when nothing is shown.
    float getUpdateWinDelay() override { return showsMultiplier ? display.duration() : 0; }

    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        display.setMultiplierEnabled(true);
    }

    void bonusFinished() override
    {
        FreeGamesReelsNode::bonusFinished();
        display.setMultiplierEnabled(false);
    }

private:
    const Weighted<std::int64_t>& getMultipliers() const
    {
        // Both the draw and the animation ask here, which keeps the drawn number among the values
        // that run.
        return isBonusPlay() ? bonusMultipliers : baseMultipliers;
    }

    stage::FiniteTimeAction* multiplied(std::int64_t credits)
    {
        const auto tell = [this, credits] {
            mainScene()->showActiveMessage(
                std::to_string(credits) + " x " + std::to_string(drawnMultiplier),
                ZDMessageWindow::Slide, 1);
        };
        // The message comes last so as not to give the number away while the reel still runs. For
        // 20 credits and a draw of 5 it reads "20 x 5".
        return stage::sequence(
            {titleSoundAction(*this, "tp_feature_multiplier.caf"),
             display.multiplierAnimation(getMultipliers().values, drawnMultiplier),
             stage::call(tell)});
    }

    Weighted<std::int64_t> baseMultipliers;
    Weighted<std::int64_t> bonusMultipliers;
    int drawnMultiplier = 1; // for the play that runs, or the last one
    // Set when the prize actions are gathered and cleared by the next willPlay. Until then it also
    // decides the delay of the win.
    bool showsMultiplier = false;
    MultiplierReel display;
};
IN_CATALOGUE(ZDROdEzuzOzazazReelsNode)

}
