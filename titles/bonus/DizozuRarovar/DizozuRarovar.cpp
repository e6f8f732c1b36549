// Feature stacks on all three reels slide into view and open a picker, which pays a multiplier,
// free games or, from a minimum bet on, the pot.

#include "slot/engine/Slot.h"
#include "slot/machine/TitleFiles.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/mixins/WithPicker.h"
#include "stage/actions/Actions.h"
#include "titles/bonus/DizozuRarovar/Picker.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/reels/FeatureNudge.h"
#include "ui/sheets/AssetNames.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

constexpr std::uint8_t FeatureSymbol = 2;
constexpr Measure tipY{94, 48};

// Both tips count from the minimum bet on, and ask for it in the same words.
class GatedTip: public DeclaredTip {
public:
    using DeclaredTip::DeclaredTip;

    void build() override
    {
        using tip::Text;
        const TipDesign raise{
            .width = {400, 180}, .y = tipY, .title = "otitlefeature",
            .content = {
                Text{.key = "HOTTIP_MA_RAISE_LINE1", .size = {46, 20.7}, .at = {{0, 105}, {0, 53}}},
                Text{.key = "HOTTIP_MA_RAISE_LINE2", .size = {40, 18}, .at = {{0, 80}, {0, 40}}},
                Text{.key = std::to_string(minimumBet), .size = {66, 29.7},
                     .at = {{0, 50}, {0, 26}}, .color = {255, 217, 0}}}};
        buildInfoBtn(placeOf(raise) + stage::Vec2(pick(150.0f, 68.0f), 0), "jj_s_info.png");
        // The id keeps the two tips' names apart: 1 gives "Feature_01.RaiseBet".
        raiseBetTip = addDeclaredTip(fillText("Feature_%02d.RaiseBet", {id}), raise, placeOf(raise));
        DeclaredTip::build();
    }
};

class ZDJJFeature: public GatedTip {
public:
    using GatedTip::GatedTip;
    TIP_DESIGN({.name = "JJ.Feature0", .width = {420, 190}, .y = tipY,
                .title = "otitlefeature", .titleAt = {{0, -8}, {0, -4}},
                .content = {Row{.items = {Image{.name = "feature", .scale = 0.45},
                                          Text{.key = "HOTTIP_JJ_FEATURE0"}},
                                .y = {76, 36}, .gap = {8, 4}}}})
};

class ZDJJFeature1: public GatedTip {
public:
    using GatedTip::GatedTip;
    TIP_DESIGN({.name = "JJ.Feature1", .width = {420, 190}, .y = tipY,
                .title = "otitlefeature", .titleAt = {{0, -8}, {0, -4}},
                .content = {Text{.key = "HOTTIP_JJ_FEATURE1", .at = {{0, 76}, {0, 36}}}}})
};

PAY_TABLE(ZDDizozuRarovarPayTableDialog,
          {.rows = {{.symbols = {FeatureSymbol}, .copies = 3,
                     .text = "PAYTABLE_REDAZEREDERI_BONUS", .layout = Arranged::overText}}})

CELEBRATION(ZDJJCelebrationNode,
            {.sound = "jj_total_bonus_win.caf", .titleDown = {90, 40}, .youveWonAbove = {70, 31},
             .coinsBelow = {150, 67}, .letters = "bpwin", .font = "bpfont"})

using JJWithNudge = FeatureNudge;

// Joins the nudge, the gated pot, the picker and the free games. The picker reports games through
// wonFreeGames(), which keeps them in pickedGames; the start message and gamesToStartWith() read
// them from there. Credits picked during free games are added to the running total when the picker
// closes.
class ZDDizozuRarovarReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "feature", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6"},
                  .tunes = {3, 6},
                  .tips = {tipOf<ZDJJFeature>, tipOf<ZDJJFeature1>},
                  .payTable = payTableOf<ZDDizozuRarovarPayTableDialog>,
                  .bigWin = celebratedBy<ZDJJCelebrationNode>})
    // The picker announces the games, and the second look is the picker's.
    FREE_GAMES_DESIGN({.startMessage = {}, .look = {.borders = true}})

    std::string alternativeBackgroundFileName() override
    {
        return titleFile(HDname("jj_s_bonusback.jpg"));
    }
    void readDefinition(const Definition& definition) override
    {
        minFeatureCount = 3;
        // Both the picker's draw and largestJackpot() use these sets, so they must be read before
        // either is asked for.
        sets = ZDJJBonusPicker::readSets(definition.part("bonus"));
        FreeGamesReelsNode::readDefinition(definition);
    }
    void drawWithTournament() override
    {
        FreeGamesReelsNode::drawWithTournament();
        gate.greys(box.node());
    }

    bool bonusWillStart() const override
    {
        // wonFreeGames() marks the outcome as a bonus while the picker is still up. Without this
        // check the games could start underneath it.
        return !picker.isActive() && FreeGamesReelsNode::bonusWillStart();
    }
    bool bonusWillEnd() const override
    {
        // A picker opened in the last free game may still add games, so the end has to wait for it
        // as well.
        return !picker.isActive() && FreeGamesReelsNode::bonusWillEnd();
    }
    std::string getBonusStartedMessage() const override
    {
        return fillText(LocalizedString("FREE_SPINS_COUNT_MSG"), {pickedGames});
    }

private:
    class JJWithPicker: public WithPicker {
    public:
        explicit JJWithPicker(ZDDizozuRarovarReelsNode& title): WithPicker(title), title(title) {}

    private:
        void readDefinition(const Definition& definition) override
        {
            requireUsualWindow(definition);
        }
        ZDBonusPicker* createPicker() override
        {
            // Sets, pots and box are passed by address and stay the title's. The gate's state is
            // passed by value, so it is settled for this picker when it is created.
            return stage::create<ZDJJBonusPicker>(
                this, ZDJJBonusPicker::Table{&title.sets, &title.pots, &title.box,
                                             title.gate.isOpen(),
                                             [this](int games) { title.wonFreeGames(games); }});
        }
        void openBonusPicker() override
        {
            title.runAction(title.alternativeBackgroundFadeAction(true, 0.25f));
            WithPicker::openBonusPicker();
        }
        void bonusPickerClosed() override
        {
            // Outside the free games there is no running total to add to, and the base's closing
            // is enough.
            if (title.isBonusPlay())
                title.freeGames.addToTotal(pickedCredits());
            WithPicker::bonusPickerClosed();
            title.pots.showEmptied();
            // Comes after the base's closing, because bonusWillStart() and bonusWillEnd() both
            // answer no as long as the picker is active.
            title.updateBonusState();
            title.runAction(title.alternativeBackgroundFadeAction(false, 0.5f));
        }
        std::optional<std::int64_t> visualWonCredits() const override
        {
            // During free games the display runs on from their total: 500 won so far and 200
            // picked show as 700.
            return title.isBonusPlay() ? title.freeGames.total() + pickedCredits()
                                       : WithPicker::visualWonCredits();
        }

        ZDDizozuRarovarReelsNode& title;
    };

    int gamesToStartWith() override { return pickedGames; }
    // An action of no length: the companion fades the background itself, so there is no look left
    // to change here.
    stage::FiniteTimeAction* lookAction(bool, float) override { return stage::wait(0); }

    void wonFreeGames(int count)
    {
        // Set before either branch, since the start message takes its number from here.
        pickedGames = count;
        if (isBonusPlay()) {
            // The slot's remaining games and the displayed total must grow by the same count: 5
            // more in a run of 10 make a total of 15.
            bonusSlot->addFreeSpins(count);
            totalFreeSpins += count;
            showSBMessage();
        } else {
            // Picked in a paid play, the games do not exist yet. Marking the main slot's outcome
            // is what lets them start once the picker has closed.
            mainSlot->outcome().bonus = true;
            showBonusStartedMessage();
        }
    }

    // The highest jackpot value of all sets, in total bets, turned into coins: values of 50 and
    // 100 at a total bet of 200 give 20000. It is 0 if no set holds a jackpot.
    std::int64_t largestJackpot() const
    {
        std::int64_t bets = 0;
        for (const auto& set : sets.values)
            for (const auto& [kind, value] : set.values)
                if (kind == ZDJJBonusPicker::Jackpot)
                    bets = std::max<std::int64_t>(bets, value);
        return bets * getSlot()->totalBet();
    }

    PrizeSets<MatchPicker::Prize> sets;
    int pickedGames = 0;

    JJWithNudge nudge{*this, {.symbols = {FeatureSymbol}, .sound = "jj_reelsmove.caf"}};
    // Members are built in the order of their declaration, so the picker's constructor gets a
    // title whose gate, pots and box do not exist yet. It may keep the reference but must not use
    // them.
    JJWithPicker picker{*this};
    BetGate gate{*this, {.features = {0, 1}, .onSound = "jj_featureoon.caf",
                         .offSound = "jj_featureoff.caf",
                         .banners = BetGateDesign::Banners{.y = {168, 84}}}};
    // Both callbacks are evaluated when called, so they follow the current bet and gate. The pot's
    // index is ignored, as the picker uses pot 0 throughout.
    Pots pots{*this, {.fed = PotsDesign::byPaidPlays,
                      .base = [this](int) { return largestJackpot(); },
                      .storedCounts = [this] { return gate.isOpen(); }}};
    // Built from pots, and so has to be declared after it.
    PotBox box{pots, {.y = {66, 29}, .plate = "potlabel",
                      .title = "pottitlejackpot", .titleAt = {{0, 40}, {0, 18}},
                      .titleAnchor = {0.5f, 0.3f},
                      .font = "potfont", .labelOn = {0.5f, 0.5f}, .labelAt = {{0, -2}, {0, -1}},
                      .labelAnchor = {0.5f, 0.5f}, .longestRoll = 1}};
};
IN_CATALOGUE(ZDDizozuRarovarReelsNode)

}
