// In the free games each reel carries coins. Thunder on its middle row draws lightning, which pays
// them and raises them for the next time.

#include "base/Formats.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/celebrations/WildPrizeCelebration.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/reels/Stops.h"
#include "ui/Design.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/text/Labels.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace {

// Plays free games in which a thunder symbol on a reel's middle row pays that reel's credits and
// raises them. didPlay fixes what is owed, gatherMatchedPaylines adds the struck cells as a line
// of their own, and getMatchedPrizeAction turns that line into strikes, during which the coins are
// paid and after which the multiplier goes up. The charges, one for each reel, are shared by all
// of this: readDefinition fills them and drawWithTournament gives them their labels, so both must
// have run before bonusStarted resets them.
constexpr std::uint8_t ThunderSymbol = 2;
constexpr int lightningLine = ZDReelsNode::ownLine(0);
// A strike takes the label through 0.675 and 0.9 and back to this scale, so those two numbers in
// lighningAnimations go with this one.
constexpr float labelScale = 0.75f;

// Seconds from the start of a strike.
constexpr float raysPerSecond = 15;
// The 9, 11 and 31 in these sums are frame counts from the rays below and must change with them.
// Here about two thirds of the first ray have run: 0.66 * 9 / 15 is about 0.4 s.
constexpr float reachesSymbol = 0.66f * 9 / raysPerSecond;
constexpr float leavesSymbol = reachesSymbol + 0.9f * 11 / raysPerSecond;
constexpr float symbolBlinks = reachesSymbol + 0.33f * 11 / raysPerSecond;
// About 1.46 s: 0.396 until the symbol is reached, 0.66 on it and 0.4 more. getUpdateWinDelay
// counts on the same moment.
constexpr float paysAt = leavesSymbol + 0.4f;
// 1.056 + 1.447, about 2.5 s. The ray that starts here has 14 frames, so it ends the strike at
// about 3.4 s.
constexpr float fadesAt = leavesSymbol + 0.7f * 31 / raysPerSecond;

// One animation of a strike: count frames, numbered from 01, played at the symbol of the given row
// once starts seconds have passed.
struct Ray {
    const char* frames; // before the number
    int count;
    int row;
    float starts;
};
// Listed in the order in which the pictures are added to the node, not in that of their starts:
// the last to play comes first.
constexpr Ray rays[] = {
    {.frames = "4/th_a_ray4_", .count = 14, .row = 2, .starts = fadesAt},
    {.frames = "1/th_a_ray1_", .count = 9, .row = 0, .starts = 0},
    {.frames = "2/th_a_rayonsymbol_", .count = 11, .row = 2, .starts = reachesSymbol},
    {.frames = "3/th_a_ray3_", .count = 31, .row = 3, .starts = leavesSymbol},
};

TIP(ZDTHBonusFeature,
    {.name = "TH.Bonus", .width = {420, 200}, .title = "obonus",
     .content = {Text{.key = "HOTTIP_TH_BONUS_LINE1", .size = {54, 24.3}, .at = {{0, 60}, {0, 30}},
                      .onMarkers = {{.name = "bonus", .scale = 0.4}}}}})

TIP(ZDTHThunderFeature,
    {.name = "TH.Thunder", .width = {420, 200}, .title = "ofeature",
     .content = {Text{.key = "HOTTIP_TH_THUNDER_LINE1", .size = {55, 24.75},
                      .at = {{0, 92}, {0, 45}}, .onMarkers = {{.name = "pic1", .scale = 0.3}}},
                 Text{.key = "HOTTIP_TH_THUNDER_LINE2", .size = {55, 24.75},
                      .at = {{0, 52}, {0, 26}}}}})

class ZDVoraduvuvoVeviPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.bonus = {.row = {.text = "PAYTABLE_FREE_GAMES"}}})

    void createPayTableRows() override
    {
        DeclaredPayTable::createPayTableRows();
        addRow(makeRow({.symbols = {ThunderSymbol},
                        .text = LocalizedString("PAYTABLE_VORADUVUVOVEVI_L1") + "\n"
                            + LocalizedString("PAYTABLE_VORADUVUVOVEVI_L2") + "\n"
                            + LocalizedString("PAYTABLE_VORADUVUVOVEVI_L3"),
                        .symbolScale = {0.25, 0.3}, .layout = paytable::Arranged::onMarker,
                        .lineMarker = '|', .height = 110}));
    }
};

class ZDTHCelebrationNode: public DeclaredCelebration {
public:
    CELEBRATION_DESIGN({.delay = Delay::of(0), .titleDown = {56, 28},
                        .letters = "fp", .title = "fptitle", .font = "fontprize",
                        .character = "fpchar", .subtitle = "DIALOG_VORADUVUVOVEVI_SUB"})

private:
    void decorate(TextureManager*) override
    {
        subtitleLabel->setPositionY(subtitleLabel->getPositionY() - pick(36.0f, 18.0f));
    }
};

class ZDVoraduvuvoVeviReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "bar3", "bar2", "bar1", "bonus"},
                  .tunes = {6},
                  .tips = {tipOf<ZDTHBonusFeature>, tipOf<ZDTHThunderFeature>},
                  .payTable = payTableOf<ZDVoraduvuvoVeviPayTableDialog>,
                  .bigWin = wildPrizeCelebratedBy<ZDTHCelebrationNode>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.look = {.background = true, .borderLettersLast = true, .in = withAward}})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        // Each value is a reel's credits in total bets. One charge is made for each value read,
        // and the later loops run over the charges.
        for (const std::int64_t bets :
             definition.part("bonus").wholes("ReelCredits", visualWindowWidth()))
            charges.push_back({.bets = bets});
    }

    void drawWithTournament() override
    {
        FreeGamesReelsNode::drawWithTournament();
        for (int reel = 0; reel < std::ssize(charges); ++reel) {
            charges[reel].plate = addCreditPlate(reel);
            charges[reel].label = addCreditLabel(reel, "fontfeature1");
            charges[reel].flash = addCreditLabel(reel, "fontfeature2");
        }
    }

    void bonusStarted() override
    {
        FreeGamesReelsNode::bonusStarted();
        // Each round of free games begins with the plain credits. This writes to the labels, so
        // they must exist by now.
        for (int reel = 0; reel < std::ssize(charges); ++reel)
            setMultiplier(reel, 1);
    }

    void didPlay() override
    {
        // Cleared in ordinary play too, where the loop ends at once, so that no strike is left
        // over from the last free game.
        struck.clear();
        for (int reel = 0; isBonusPlay() && reel < std::ssize(charges); ++reel)
            if (symbolAt(*this, reel, centreRow) == ThunderSymbol) {
                struck.push_back(cellAt(reel, centreRow));
                // The amount is fixed before the strike raises the multiplier: 5 bets, a
                // multiplier of 2 and a total bet of 100 owe 1000, and the label later moves on to
                // 1500.
                oweWin(charges[reel].owed, reelCreditsAt(reel));
            }
    }

    void gatherMatchedPaylines() override
    {
        FreeGamesReelsNode::gatherMatchedPaylines();
        // The line is added only with cells in it, which getMatchedPrizeAction relies on when it
        // takes the first strike.
        if (!struck.empty())
            matchedPaylines.addMatching(lightningLine, struck);
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        if (freeGames.isAwardLine(line))
            return stage::wait(freeGamesDesign().look.inSeconds);
        if (line.line != lightningLine)
            return FreeGamesReelsNode::getMatchedPrizeAction(line);
        Actions strikes;
        for (const auto& [reel, row] : line.cells)
            strikes.push_back(lighningAnimations(reel));
        // The strikes are built of the same steps with the same waits, so the first one's length
        // stands for them all. getUpdateWinDelay needs it later.
        strikeSeconds = strikes.front()->getDuration();
        return holding(stage::together(strikes));
    }

    // The strikes are the last line, and the count-up must find them paid.
    float getUpdateWinDelay() override
    {
        // The sequence's length less one strike is where the strikes begin. If that is 4 s, the
        // count-up waits 4 + 1.456 + 0.25, about 5.7 s; if it is 0, the sum is 1.7 s and the floor
        // of 2 applies.
        return struck.empty()
            ? 0
            : std::max(2.0f, prizeSequenceDuration() - strikeSeconds + paysAt + 0.25f);
    }

private:
    struct Charge {
        std::int64_t bets = 0;
        int multiplier = 1;
        OwedCoins owed{}; // from the spin until the lightning reaches the label
        // Children.
        stage::Sprite* plate = nullptr;
        NumericLabelSprite* label = nullptr;
        NumericLabelSprite* flash = nullptr;
    };

    std::int64_t reelCreditsAt(int reel) const
    {
        // The multiplier is widened first so that its product with the bet is taken in 64 bits,
        // and the product with the reel's bets is capped.
        return cappedProduct(charges[reel].bets,
                             std::int64_t{charges[reel].multiplier} * getSlot()->totalBet());
    }

    void setMultiplier(int reel, int multiplier)
    {
        charges[reel].multiplier = multiplier;
        for (NumericLabelSprite* label : {charges[reel].label, charges[reel].flash}) {
            // Ends a count-down begun by payReelCreditsAt before the new amount is set.
            label->stop();
            label->setValue(reelCreditsAt(reel));
        }
    }

    void payReelCreditsAt(int reel)
    {
        Charge& charge = charges[reel];
        freeGames.addToTotal(charge.owed.pay(false));
        // The label's selector returns 0, so this counts from the amount shown down to nothing.
        // That is set to take a second at most, and the strike raises the multiplier about two
        // seconds after paying.
        charge.label->update(0, 0);
    }

    stage::Vec2 placeOfCredits(int reel) { return {centerOfReel(reel), pick(86.0f, 39.0f)}; }

    // Without it the amount would be lost in the symbols behind it.
    stage::Sprite* addCreditPlate(int reel)
    {
        stage::Sprite* const plate = titlePicture(*this, "creditplate", placeOfCredits(reel));
        plate->setOpacity(0);
        addChild(plate, 1);
        return plate;
    }

    // It is given its amounts, and by itself only ever counts down to 0.
    NumericLabelSprite* addCreditLabel(int reel, const std::string& font)
    {
        auto countDown = std::make_unique<RampUpdateStrategy>();
        countDown->maxDuration = 1;
        countDown->direction = -1;
        auto* const label = stage::create<NumericLabelSprite>(std::move(countDown));
        label->setBitmapFont(titleFont(*this, font));
        label->setSelector([] { return 0; });
        label->setFormatter(sizeFormatter());
        label->setPosition(placeOfCredits(reel));
        label->setAnchorPoint(design::middle);
        label->setScale(labelScale);
        // lookAction fades in the plain label but not the flash, which stays unseen except for 0.1
        // s in a strike.
        label->setOpacity(0);
        addChild(label, 1);
        return label;
    }

    stage::FiniteTimeAction* lookAction(bool in, float seconds) override
    {
        // Longer than a strike of about 3.4 s, so the credits stay in view until the last free
        // game's lightning is over. Fading in, or ending with nothing struck, needs no wait.
        constexpr float afterLastStrike = 4.5f;
        Actions fades{FreeGamesReelsNode::lookAction(in, seconds)};
        for (const Charge& charge : charges)
            for (Node* part : std::initializer_list<Node*>{charge.plate, charge.label})
                fades.push_back(stage::on(part, stage::fadeTo(seconds, in ? 255 : 0)));
        return stage::sequence(
            {stage::wait(in || struck.empty() ? 0 : afterLastStrike), stage::together(fades)});
    }

    // The steps start together and find their moment by their own waits; the raise of the
    // multiplier alone follows when the longest has ended. The callbacks take the reel's number,
    // not the charge, and look the charge up when they run.
    stage::FiniteTimeAction* lighningAnimations(int reel)
    {
        using namespace stage;
        const Charge& charge = charges[reel];
        Actions steps{
            titleSoundAction(*this, "th_feature_symbol.caf"),
            on(addUnseen("pic1inverted", reel, centreRow),
               sequence({wait(symbolBlinks), blink(0.25f, 2), removeSelf()})),
            sequence({wait(paysAt), call([this, reel] { payReelCreditsAt(reel); })}),
            on(charge.label,
               sequence({wait(leavesSymbol + 0.2f), scaleTo(0.05f, 0.675f), wait(0.1f),
                         scaleTo(0.05f, 0.9f), wait(0.9f), scaleTo(0.05f, labelScale)})),
            on(charge.flash,
               sequence({wait(leavesSymbol + 0.1f), fadeIn(0), wait(0.1f), fadeOut(0)}))};
        for (const Ray& ray : rays) {
            const std::string frames = ray.frames;
            Sprite* const picture = addUnseen(frames + "01.png", reel, ray.row);
            picture->setScale(2);
            auto* const played = titleAnimation(*this, frames + "%02d.png",
                                                {.last = ray.count, .perSecond = raysPerSecond});
            steps.push_back(
                on(picture, sequence({wait(ray.starts), show(), played, removeSelf()})));
        }
        const auto incrementMultiplier
            = [this, reel] { setMultiplier(reel, charges[reel].multiplier + 1); };
        return sequence({together(steps), call(incrementMultiplier)});
    }

    // Takes the position the symbol has at this moment. The picture stays a child of the node
    // until its own sequence removes it, so a caller must end that with removeSelf.
    stage::Sprite* addUnseen(const std::string& name, int reel, int row)
    {
        stage::Sprite* const picture
            = titlePicture(*this, name, symbolSpriteAt(reel, row)->getPosition());
        picture->setVisible(false);
        addChild(picture);
        return picture;
    }

    std::vector<Charge> charges; // of each reel
    std::vector<Cell> struck; // in the play that runs, or the last one
    float strikeSeconds = 0;
};
IN_CATALOGUE(ZDVoraduvuvoVeviReelsNode)

}
