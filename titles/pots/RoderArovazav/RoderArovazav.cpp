// A special symbol steps the meter under its reel, and each step may release that pot. With
// multiplying wilds three rows tall, and free games.

#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/StoredState.h"
#include "titles/common/symbols/TallSymbols.h"
#include "titles/pots/RoderArovazav/JackpotInfo.h"
#include "ui/actions/EffectActions.h"

namespace {

// Also the number of reels: didPlay walks the reels with it, and readDefinition refuses a window
// of another width.
constexpr int potCount = 3;
// In the order of the pot indexes. The names complete the meter pictures, as in
// "jackpotmeterfillminor".
const std::string JackpotNames[potCount] = {"minor", "major", "grand"};
// Ids count from 1 through the symbols of TITLE_DESIGN, so "special" is the 12th there. Moving a
// symbol in that list means changing these three constants and the ids in tall.
constexpr std::uint8_t FeatureSymbol = 12;
constexpr std::uint8_t blank = 13;
constexpr std::uint8_t WildForHelpSymbol = 20;

TIP(ZDFKJFeature0,
    {.name = "ZUD.Feature0", .width = {430, 190}, .y = {140, 62},
     .content = {Column{.items = {Image{.name = "ofeatfg"},
                                  Text{.key = "HOTTIP_ZUD_FEATURE0", .size = {54, 24.3},
                                       .onMarkers = {{.name = "scatter", .scale = 0.4}}}},
                        .y = {102, 47}, .gap = {14, 9}}}})

TIP(ZDFKJFeature1,
    {.name = "ZUD.Feature1", .width = {420, 190}, .y = {140, 62},
     .content = {Column{.items = {Text{.key = "HOTTIP_ZUD_FEATURE1", .size = {54, 24.3},
                                       .onMarkers = {{.name = "special", .scale = 0.4}}},
                                  Image{.name = "ofeatjackpots"}},
                        .y = {102, 47}, .gap = {14, 9}}}})

TIP(ZDFKJFeature2,
    {.name = "ZUD.Feature2", .width = {420, 190}, .y = {140, 62},
     .content = {Column{.items = {Text{.key = "HOTTIP_ZUD_FEATURE2"},
                                  Image{.name = "ofeatmultiplier"}},
                        .y = {102, 47}, .gap = {10, 9}}}})

PAY_TABLE(ZDRoderArovazavPayTableDialog,
          {.anyOf = {{.when = {.exactly = 4}, .show = Show::firstSymbol,
                      .instead = {WildForHelpSymbol}}},
           .bonus = {.row = {.text = "PAYTABLE_ZUD_FEATURE0", .layout = Arranged::overText}},
           .multipliers = noMultiplierRows,
           .rows = {{.pictures = {{.name = "wild", .scale = 0.5, .anchor = {0, 0.55f}}},
                     .text = "PAYTABLE_ZUD_MULTIPLIERS", .layout = Arranged::nextToText}}})

CelebrationDesign celebrationWith(const char* sound)
{
    // Both celebrations share this layout and differ only in their sound.
    return {.sound = sound, .titleDown = {10, 5}, .labelUp = {10, 0},
            .youveWonAbove = {100, 43}, .coinsBelow = {170, 77}, .baseScale = 1.25f};
}
CELEBRATION(ZDFKJCelebrationNode, celebrationWith("zud_total_bonus_win.caf"))
CELEBRATION(ZDFKJJackpotCelebrationNode, celebrationWith("zud_jackpots_sign.caf"))

class ZDRoderArovazavReelsNode: public FreeGamesReelsNode<> {
public:
    // Ids 14 to 17 show the same pictures as 1 to 4. They exist so that tall can tell the parts of
    // the tall wilds apart.
    TITLE_DESIGN({.symbols = {"wildx2_a", "wildx3_a", "wildx4_a", "wildx5_a", "pic1", "pic2",
                              "pic4", "bar3", "bar2", "bar1", "scatter", "special",
                              "blank_symbol.png", "wildx2_a", "wildx3_a", "wildx4_a", "wildx5_a",
                              "wild_b", "wild_c", "wild"},
                  .tunes = {1, 3, 5},
                  .tips = {tipOf<ZDFKJFeature0>, tipOf<ZDFKJFeature1>, tipOf<ZDFKJFeature2>},
                  .payTable = payTableOf<ZDRoderArovazavPayTableDialog>,
                  .bigWin = celebratedBy<ZDFKJCelebrationNode>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines}})
    FREE_GAMES_DESIGN({.moreMessage = {withAward}})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        blankSymbol = blank;
        definition.require(visualWindowWidth() == potCount, "window", "needs three reels");
        const Definition feature = definition.part("feature");
        // Without this entry the power is 0, which makes every chance 1: each step then releases
        // its pot.
        inverseProbPower = feature.realOr("InverseProbPower", 0);
        reelToJackpot = feature.wholes("ProgressiveForReel", potCount);
        // didPlay uses these numbers as indexes without another check, so one past the last pot is
        // stopped here.
        feature.require(std::ranges::max(reelToJackpot) < potCount, "ProgressiveForReel",
                        "names a pot that isn't there");
        // This replaces each meter whole, with progress and bets back at 0. loadState must
        // therefore come later, and it needs the triggers set here.
        for (int pot = 0; pot < potCount; ++pot)
            jackpots[pot] = {.base = feature.wholes("PotBases", potCount)[pot],
                             .trigger = Value(feature.wholes("Triggers", potCount)[pot]).asInt()};
    }

    void drawWithTournament() override
    {
        // Loaded before anything is drawn, so that potBase already works from the stored meters.
        loadState();
        FreeGamesReelsNode::drawWithTournament();
        for (int pot = 0; pot < potCount; ++pot)
            addMeter(pot);
        // Each clip is made as wide as its full bar, and this brings it to its real share.
        updateJackpotProgress(jackpots);
    }

    void didPlay() override
    {
        // By pot, not by reel, as reelToJackpot may send a reel to another pot than the one with
        // its own number.
        std::array<bool, potCount> hit{};
        specialCells.clear();
        for (int reel = 0, row = 0; reel < potCount; ++reel)
            if ((hit[reelToJackpot[reel]] = hasSymbolOnReel(FeatureSymbol, reel, &row))) {
                // The step comes before the draw below, so this play's symbol already counts
                // towards the chance.
                jackpots[reelToJackpot[reel]].step(getSlot()->betPerLine());
                specialCells.push_back(cellAt(reel, row));
            }
        // Taken after the steps and before a release, so that doShowPrizes can show how far a
        // released meter had come.
        stepped = jackpots;
        // With a trigger of 10 and a power of 2, a progress of 8 gives a chance of 1 in 4. A
        // progress of 9 gives 1, so the pot can't be missed there.
        for (int pot = 0; pot < potCount; ++pot)
            if (hit[pot] && drawChance(jackpots[pot].jackpotProb(inverseProbPower))) {
                // Must come before the meter is cleared, since potBase works out the pot from its
                // progress and bets.
                pots.take(pot, owed);
                jackpots[pot].progress = 0;
                jackpots[pot].bets = 0;
            }
        // Saved after the release, so a pot that was paid out comes back with an empty meter.
        saveState();
    }

    void gatherMatchedPaylines() override
    {
        FreeGamesReelsNode::gatherMatchedPaylines();
        if (!specialCells.empty())
            matchedPaylines.addMatching(specialLineId, specialCells);
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // The sound goes with the line of the special symbols only. The common action runs for
        // every line.
        return stage::together(
            {line.line == specialLineId ? titleSoundAction(*this, "zud_progressbar.caf") : nullptr,
             FreeGamesReelsNode::getMatchedPrizeAction(line)});
    }

    // A pot's celebration shows the whole win.
    bool wonBigWin() override { return owed.coins() == 0 && FreeGamesReelsNode::wonBigWin(); }

    void doShowPrizes() override
    {
        FreeGamesReelsNode::doShowPrizes();
        // Shows the meters before the release. The live ones would already have dropped to empty
        // before the player saw the pot won.
        updateJackpotProgress(stepped);
        const std::int64_t released = payWithPlay(*this, owed);
        if (released == 0)
            return;
        // In free games the pot also has to count in their total, which would otherwise miss it.
        if (isBonusPlay())
            freeGames.addToTotal(released);
        updateWinAndCredits(0);
        // Only when the celebration closes do the released meters fall back and the pots show as
        // emptied.
        openCelebration<ZDFKJJackpotCelebrationNode>(*this, {.then = [this] {
            updateJackpotProgress(jackpots);
            pots.showEmptied();
        }});
    }

    std::vector<Cheat> customCheats() override
    {
        return {{"WIN JACKPOT MINOR", [this] { forceJackpot(0); }},
                {"WIN JACKPOT MAJOR", [this] { forceJackpot(1); }},
                {"WIN JACKPOT GRAND", [this] { forceJackpot(2); }}};
    }

private:
    using Jackpots = std::array<JackpotInfo, potCount>;
    static constexpr int specialLineId = ownLine(1);

    void loadState()
    {
        // On the first run the lists are empty. Resizing gives each pot an entry, so the loop
        // below can index them.
        ValueList counters = storedValue(*this, "counters").asList();
        ValueList bets = storedValue(*this, "bets").asList();
        counters.resize(potCount);
        bets.resize(potCount);
        for (int pot = 0; pot < potCount; ++pot) {
            // If the trigger has been lowered since the last run, a larger stored progress is cut
            // down to it.
            jackpots[pot].progress = std::clamp(counters[pot].asInt(), 0, jackpots[pot].trigger);
            jackpots[pot].bets = std::max<std::int64_t>(bets[pot].asInt64(), 0);
        }
    }

    void saveState()
    {
        // The lists hold one entry for each pot in index order, which is how loadState reads them
        // back.
        ValueList counters;
        ValueList bets;
        for (const JackpotInfo& jackpot : jackpots) {
            counters.emplace_back(jackpot.progress);
            bets.emplace_back(jackpot.bets);
        }
        storeValue(*this, "counters", counters);
        storeValue(*this, "bets", bets);
    }

    std::int64_t potBase(int pot) const
    {
        const Slot& slot = *getSlot();
        // Say trigger 10, progress 4, bets 40 and a bet per line of 20. The 5 missing steps add
        // 100, and 140 / 9 gives an average of 15. With a betForLines of 25 and a base of 10, the
        // pot is 15 * 25 * 10 = 3750.
        return cappedProduct(jackpots[pot].base,
                             jackpots[pot].avgBetPerLine(slot.betPerLine()) * slot.betForLines());
    }

    void addMeter(int pot)
    {
        // The left middle of the bar, as the fill is anchored there. A narrower clip thus uncovers
        // it from the left.
        const stage::Vec2 start
            = box[pot].plate->getBoundingBox().origin + Place{{17, 11}, {7, 5}};
        stage::Sprite* const fill
            = titlePicture(*this, "jackpotmeterfill" + JackpotNames[pot], start, {0, 0.5f});
        const stage::Rect whole = fill->getBoundingBox();
        // The full rectangle is kept beside the clip, because the clip's own region changes with
        // each update.
        meters[pot] = {stage::create<stage::RectClip>(whole), whole};
        meters[pot].clip->addChild(fill);
        box.node()->addChild(meters[pot].clip);
    }

    void updateJackpotProgress(const Jackpots& shown)
    {
        for (int pot = 0; pot < potCount; ++pot) {
            // A copy, not a reference: narrowing it leaves the stored rectangle whole. Otherwise
            // each update would shrink the bar further. A bar 200 wide at progress 6 of 12 is
            // clipped to 100.
            auto [clip, filled] = meters[pot];
            filled.size.width *= static_cast<float>(shown[pot].jackpotProgress());
            // An earlier change may still be running and would pull the clip towards its old
            // width.
            clip->stopAllActions();
            clip->runAction(stage::easeBackOut(stage::create<ChangeClippingAction>(0.66f, filled)));
        }
    }

    void forceJackpot(int pot)
    {
        const auto reel = std::ranges::find(reelToJackpot, pot) - reelToJackpot.begin();
        // Without the symbol the next play wouldn't step this pot, so the meter is left as it is.
        if (!forceSymbol(FeatureSymbol, static_cast<int>(reel)))
            return;
        // Stops one short of the trigger: from 9 of 10, the forced symbol makes the last step and
        // the chance is 1.
        while (jackpots[pot].progress < jackpots[pot].trigger - 1)
            jackpots[pot].step(getSlot()->game().betSequence().front());
        repeatBet();
    }

    TallSymbols tall{*this, {.symbols = {{1, 14, 18, 19}, {2, 15, 18, 19}, {3, 16, 18, 19},
                                         {4, 17, 18, 19}},
                             .partOffset = {15, 6.25}}};
    // The amount is worked out when asked for, so it follows the current bet and meter. The
    // callback reads jackpots, which is declared below, and so must not run before the title is
    // built.
    Pots pots{*this, {.count = potCount, .fed = PotsDesign::byPaidPlays,
                      .base = [this](int pot) { return potBase(pot); }}};
    PotBox box{pots, {.pots = {{.name = "minor", .reel = 0, .color = {190, 120, 255}},
                               {.name = "major", .reel = 1, .color = {132, 250, 77}},
                               {.name = "grand", .reel = 2, .color = {227, 49, 31}}},
                      .plate = "jackpotbase%s",
                      .title = "jackpotword%s", .titleAt = {{0, 50}, {0, 23}},
                      .font = "jackpotfont", .labelAt = {{0, 17}, {0, 7}}}};
    struct Meter {
        stage::RectClip* clip = nullptr; // in the box
        stage::Rect whole;
    };
    std::array<Meter, potCount> meters;

    // The live meters, which are the ones saved. stepped is only for show.
    Jackpots jackpots;
    // The index is the reel, the value is the pot it feeds.
    std::vector<std::int64_t> reelToJackpot;
    double inverseProbPower = 0;
    // Of the play that runs, or the last one.
    Jackpots stepped; // before any was released
    std::vector<Cell> specialCells;
    // Filled in didPlay and paid in doShowPrizes. While it holds coins, wonBigWin is false.
    OwedCoins owed;
};
IN_CATALOGUE(ZDRoderArovazavReelsNode)

}
