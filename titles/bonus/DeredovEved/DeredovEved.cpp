// A middle reel full of wilds may open a picker, in which three of a kind win one of three pots.

#include "slot/machine/TitleFiles.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/bonus/DeredovEved/PotPickerReelsNode.h"
#include "titles/common/reels/ReelDress.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/sheets/AssetNames.h"

namespace {

constexpr std::uint8_t FeatureSymbol = PotPickerReelsNode::FeatureSymbol;
// Wilds go by their names in the definition: "WI" itself and names that begin with J. Both pay
// tables use this.
const WhichSymbols wilds{.named = {"WI"}, .startingWith = {"J"}};
// Shared by both titles. The first and the last three entries have the same picture, so symbols 1,
// 8, 9 and 10 look alike on the reels though they are different symbols to the game.
const std::vector<SymbolPicture> symbols{"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6",
                                         "wild", "wild", "wild"};

// Of a big win, or of the pot that is named.
class PotCelebration: public DeclaredCelebration {
public:
    // One class serves two occasions: without a pot name it celebrates a big win, with one it
    // celebrates that pot. The name is stored before the base's init, so that the overrides that
    // add pictures can already read it there.
    bool init(ZDReelsNode& title, const Occasion& occasion, const std::function<void()>& onEnd,
              const std::string& potName = {})
    {
        pot = potName;
        return DeclaredCelebration::init(title, occasion, onEnd);
    }

protected:
    void addAtBase(TextureManager* sheet, const std::string& name, Place place)
    {
        // `place` is an offset from the base sprite, so the pictures keep their places on it
        // wherever it stands.
        addPicture(sheet, titlePictureName(*reelsNode, name), baseSprite->getPosition() + place);
    }

    std::string pot;
};

// --- with a pot that glows

TIP(ZDOTLFeature,
    {.name = "OTL.Feature", .width = {420, 190}, .y = {105, 45},
     .title = "otitlejackpots", .titleAt = {{0, -76}, {0, -42}},
     .content = {Row{.items = {Image{.name = "wild", .scale = 0.5},
                               Text{.key = "HOTTIP_OTL_FEATURE", .size = {46, 22.05}}},
                     .y = {128, 63}}}})

PAY_TABLE(ZDDeredovEvedPayTableDialog,
          {.wilds = wilds, .rows = {{.symbols = {FeatureSymbol}, .text = "PAYTABLE_OTL_BONUS"}}})

class ZDOTLCelebrationNode: public PotCelebration {
public:
    CELEBRATION_DESIGN({.sound = "otl_jackpot.m4a", .delay = Delay::afterPrizes(3),
                        .titleDown = {110, 46}, .youveWonAbove = {90, 35}, .coinsBelow = {170, 77}})

private:
    void addSubtitle(TextureManager* sheet, const std::string& key) override
    {
        // A big win keeps the usual subtitle. For a pot the three pictures below replace it and
        // `key` goes unused.
        if (pot.empty())
            return PotCelebration::addSubtitle(sheet, key);
        addAtBase(sheet, "pyouvewonthejackpot", {{0, 90}, {0, 35}});
        // The pot's name is part of the picture's name: "mini" gives "ptitlemini". A pot added to
        // the title needs such a picture too.
        addAtBase(sheet, "ptitle" + pot, {{-60, 75}, {-28, 29}});
        addAtBase(sheet, "pcoins", {{0, -170}, {0, -77}});
    }
};

// Pot numbers follow the list given to the base, not the reels: 0 is "mini" on reel 2, 1 is
// "minor" on reel 0 and 2 is "grand". The overrides below that take a pot number count in this
// way.
class ZDDeredovEvedReelsNode: public PotPickerReelsNode {
public:
    // `bigWin` opens the same celebration as `celebratePot`, but without a pot name, which is how
    // the celebration tells the two apart.
    TITLE_DESIGN({.symbols = symbols,
                  .tunes = {6, 5},
                  .tips = {tipOf<ZDOTLFeature>},
                  .payTable = payTableOf<ZDDeredovEvedPayTableDialog>,
                  .bigWin = celebratedBy<ZDOTLCelebrationNode>,
                  .extraLines = {isBonusPrize}})

    ZDDeredovEvedReelsNode()
        : PotPickerReelsNode(
              {.box = {.pots = {{.name = "mini", .reel = 2}, {.name = "minor", .reel = 0},
                                {.name = "grand", .z = 1}},
                       .plate = "potbase%s", .title = "pottitle%s", .titleAt = {{4, 14}, {2.5, 5}},
                       .font = "potfont", .labelAnchor = {0.5f, -0.05f}, .labelWidth = 0.8f,
                       .ornaments = {{"potbasegrandcoinsl", {{380, 56}, {183, 26}}, 2},
                                     {"potbasegrandcoinsr", {{650, 56}, {300, 26}}, 2},
                                     {"potbaseminorcoins", {{894, 56}, {400, 26}}},
                                     {"potbaseminicoins", {{130, 56}, {80, 26}}}},
                       .onScene = true},
               .glow = "potbase%sglow",
               .sparksSound = "otl_wild_particles.m4a",
               .transitionSound = "otl_bonus_transition.m4a"})
    {
    }

    void drawWithTournament() override
    {
        // The base goes first, so that the glows exist when the loop changes them; with an empty
        // list the loop would do nothing.
        PotPickerReelsNode::drawWithTournament();
        for (stage::Sprite* glow : glows) {
            glow->setScale(2);
            // Additive blending brightens what lies beneath the glow instead of covering it.
            glow->setBlend(stage::Blend::Additive);
        }
    }

private:
    ZDBonusPicker* createPicker(WithPicker* companion, const PotPicker::Table& table) override
    {
        // Supplies just the picker class of this title; the table comes ready from the base and is
        // passed on as it is.
        return stage::create<ZDOTLBonusPicker>(companion, table);
    }
    bool celebratePot(const Occasion& occasion, const std::string& name) override
    {
        // Returns whether a celebration was opened, and passes the pot's name on, without which it
        // would look like a plain big win.
        return openCelebration<ZDOTLCelebrationNode>(*this, occasion, name);
    }
    stage::FiniteTimeAction* animateJackpotTitle(int pot) override
    {
        return blinkAction(pot, 0.25f);
    }
};
IN_CATALOGUE(ZDDeredovEvedReelsNode)

// --- with a pot that bounces, and a look for the picker

TIP(ZDPYBFeature,
    {.name = "PYB.Feature", .width = {440, 200}, .y = {90, 40},
     .title = "otitlejackpots", .titleAt = {{0, -76}, {0, -42}},
     .content = {Row{.items = {Image{.name = "wild", .scale = 0.5},
                               Text{.key = "HOTTIP_PYB_FEATURE", .size = {46, 22.05}}},
                     .y = {128, 63}}}})

PAY_TABLE(ZDVozaravevuZodevazoPayTableDialog,
          {.wilds = wilds,
           .rows = {{.place = 3},
                    {.symbols = {FeatureSymbol}, .text = "PAYTABLE_PYB_BONUS", .symbolsScale = 1.5,
                     .layout = Arranged::nextToText, .gap = {4, 2}, .centredOnPage = true,
                     .place = 0}},
           .columnDivider = {.anchor = {0.37f, 0.5f}, .scale = {1, 2}}})

class ZDPYBCelebrationNode: public PotCelebration {
public:
    CELEBRATION_DESIGN({.sound = "pyb_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
                        .titleDown = {110, 46}, .youveWonAbove = {90, 35}, .coinsBelow = {170, 77}})

private:
    void decorate(TextureManager* sheet) override
    {
        // Without a pot the celebration stays as the base has laid it out, prize label included.
        if (pot.empty())
            return;
        addAtBase(sheet, "pjackpot" + pot, {{0, 40}, {0, 15}});
        // Makes room for the pot's picture above. The shift is relative to where the label stands,
        // so this must run once for each celebration; a second run would lower it by 20 or 10
        // again.
        prizeLabel->setPositionY(prizeLabel->getPosition().y - pick(20.0f, 10.0f));
    }
};

// The pots differ from those of the title above: 0 is "minor" on reel 2, 1 is "major" on reel 0
// and 2 is "grand". These names also complete the celebration's picture names, as in
// "pjackpotmajor".
class ZDVozaravevuZodevazoReelsNode: public PotPickerReelsNode {
public:
    TITLE_DESIGN({.symbols = symbols,
                  .tunes = {3},
                  .tips = {tipOf<ZDPYBFeature>},
                  .payTable = payTableOf<ZDVozaravevuZodevazoPayTableDialog>,
                  .bigWin = celebratedBy<ZDPYBCelebrationNode>,
                  .extraLines = {isBonusPrize}})

    ZDVozaravevuZodevazoReelsNode()
        : PotPickerReelsNode(
              {.box = {.pots = {{.name = "minor", .reel = 2}, {.name = "major", .reel = 0},
                                {.name = "grand", .z = 1}},
                       .plate = "jackpotbase%s",
                       .title = "jackpottitle%s", .titleAt = {{4, 25}, {2.5, 12}},
                       .font = "jackpotfont", .labelWidth = 0.8f,
                       .ornaments = {{"jackpotgrandcoinsl", {{380, 56}, {183, 26}}, 2},
                                     {"jackpotgrandcoinsr", {{650, 56}, {300, 26}}, 2},
                                     {"jackpotcoinsl", {{894, 56}, {400, 26}}},
                                     {"jackpotcoinsr", {{130, 56}, {80, 26}}}},
                       .onScene = true},
               .glow = "jackpotbase%sglow",
               .sparksSound = "pyb_wild_particles.m4a", .sparksTime = 1.7f,
               .transitionSound = "pyb_feature_trasition.m4a"})
    {
        useBorders(*this, "main");
        useBonusBorders(*this);
    }

    std::string alternativeBackgroundFileName() override
    {
        // The background that `changeToBonusBackground` fades in for the picker and out again
        // after it.
        return titleFile(HDname("pyb_s_backgroundbonus.jpg"));
    }

private:
    ZDBonusPicker* createPicker(WithPicker* companion, const PotPicker::Table& table) override
    {
        return stage::create<ZDPYBBonusPicker>(companion, table);
    }
    bool celebratePot(const Occasion& occasion, const std::string& name) override
    {
        return openCelebration<ZDPYBCelebrationNode>(*this, occasion, name);
    }
    stage::FiniteTimeAction* animateJackpotTitle(int pot) override
    {
        // Called once for the title and once for the label, so each part gets an action of its
        // own.
        const auto bounce = [](stage::Node* part) {
            return stage::on(part, stage::repeat(bounceActionFor(nullptr, false), 3));
        };
        // Both parts make the same three bounces side by side, so the pot's word and its amount
        // move as one.
        return stage::together({bounce(box[pot].title), bounce(box[pot].label)});
    }
    // The pot blinks when the sparks reach it; the bounce above is kept for its title.
    stage::FiniteTimeAction* sparksArriveAction(int pot) override { return blinkAction(pot, 0.2f); }
    void changeToBonusBackground(bool on) override
    {
        // Runs on the title itself and returns at once, so the caller doesn't wait. The fade
        // starts after half a second and lasts another half, in either direction, so the new
        // background is fully there one second after the call.
        runAction(stage::sequence({stage::wait(0.5f), alternativeBackgroundFadeAction(on, 0.5f)}));
    }
};
IN_CATALOGUE(ZDVozaravevuZodevazoReelsNode)

}
