// Free games that go on until STOP stands in the centre. In the twin, a wild there multiplies by
// the game's number.

#include "slot/engine/Slot.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "slot/machine/definition/Definition.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "titles/common/art/TitleDigits.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/PrizeChanges.h"
#include "titles/common/reels/ReelDress.h"
#include "titles/common/reels/Stops.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// Both titles here share one free games rule, held in a base class: the feature starts with a
// single game, and what stands in the centre after each free game either ends it or grants one
// more. The base class also takes the picture prefix and closing sound of each title, so the
// titles differ mainly in their designs. The twin keeps a counter on top of this. It is moved on
// before a play, then read when the prizes are adjusted, when the message is built and, through a
// pointer, when a wild sprite gets its symbol.
constexpr std::uint8_t wildSymbol = 1;
constexpr std::uint8_t goSymbol = 6;
constexpr std::uint8_t stopSymbol = 7;
constexpr Place labelPlace{.tablet = {95, 52}, .phone = {40, 22}}; // on the twin's wild

class GamesUntilStop: public FreeGamesReelsNode<> {
public:
    struct Own {
        std::string frames; // before "l.png", "basec.png" and the others
        std::string stopSound;
    };

    explicit GamesUntilStop(Own own): own(std::move(own)) {}

    void readDefinition(const Definition& definition) override
    {
        // The base reads first, and the checks then go over the slots of the free games.
        FreeGamesReelsNode::readDefinition(definition);
        // Each game without STOP grants another, so a slot that could never draw it would play on
        // without end. The width is tested first, so the weight is not asked for a reel that a
        // narrow window lacks.
        for (const Slot* games : bonusSlots)
            definition.require(games->window().width() > centreReel
                                   && games->weightForSymbol(centreReel, stopSymbol) > 0,
                               "bonus", "has no STOP on its second reel");
    }

    void mkReelsArea() override { mkOwnReelsArea(*this, own.frames); }

    void gatherMatchedPaylines() override
    {
        FreeGamesReelsNode::gatherMatchedPaylines();
        // A paid play may show STOP too, but it must not touch the count of free games.
        if (!isBonusPlay())
            return;
        // STOP drops whatever games are left, and anything else adds one to follow the game just
        // played. With STOP in the third game, the first two have added one each and the third
        // adds none.
        if (centreSymbol(*this) == stopSymbol)
            bonusSlot->clearFreeSpins();
        else
            bonusSlot->addFreeSpins(1);
    }

    void bonusFinished() override
    {
        FreeGamesReelsNode::bonusFinished();
        mainScene()->showActiveMessage(LocalizedString("GO_FREEGAMES_FINISHED"),
                                       ZDMessageWindow::Slide, 1);
        playTitleSound(*this, own.stopSound);
    }

    // No text in the plain title. The twin overrides this with the number of its game.
    std::string getFSMessage() const override { return {}; }
    std::string getBonusStartedMessage() const override
    {
        return LocalizedString("GO_FREEGAMES_STARTED");
    }

private:
    // One is enough, since gatherMatchedPaylines grants the others one at a time.
    int gamesToStartWith() override { return 1; }

    Own own;
};

PAY_TABLE(ZDGoPayTableDialog,
          {.rows = {{.symbols = {goSymbol}, .text = "PAYTABLE_GO_START"},
                    {.symbols = {stopSymbol}, .text = "PAYTABLE_GO_STOP"}}})

class ZDGoReelsNode: public GamesUntilStop {
public:
    // The prefix is joined to the endings, so the left frame's picture is "zd_s_reeldarkl.png".
    ZDGoReelsNode()
        : GamesUntilStop({.frames = "zd_s_reeldark", .stopSound = "go_feature_stops.caf"})
    {
    }

    // The names stand in the order of the symbol ids, counted from 1: "go" is the sixth and "stop"
    // the seventh, as goSymbol and stopSymbol say. Moving a name means changing the constants as
    // well.
    TITLE_DESIGN({.symbols = {"wild", "7blue", "7yellow", "bar2", "bar1", "go", "stop"},
                  .tunes = {5},
                  .payTable = payTableOf<ZDGoPayTableDialog>})

    FREE_GAMES_DESIGN({.startSound = "go_feature_starts.caf"})
};
IN_CATALOGUE(ZDGoReelsNode)

// A wild shows the free game's number.
class ZDG2SymbolSprite: public ZDSymbolSprite {
public:
    // The sprite keeps the pointer, not the number, so the counter has to outlive it and its
    // current value is read at each setSymbol.
    bool init(ZDReelsNode* reels, const int* freeSpinNumber)
    {
        if (!ZDSymbolSprite::init(reels))
            return false;
        number = freeSpinNumber;
        multiplierLabel = addDigits(*this, *reels,
                                    {.file = "g2_s_numbers0.png",
                                     .cell = {.tablet = {60, 74}, .phone = {30, 37}},
                                     .gap = {-26, -13}});
        // Without the digits the sprite still works and init succeeds. It just shows no number.
        if (multiplierLabel)
            multiplierLabel->setPosition(labelPlace);
        return true;
    }

    void setSymbol(std::uint8_t id) override
    {
        ZDSymbolSprite::setSymbol(id);
        // This also covers a call made before init has added the label, when number is still null.
        if (!multiplierLabel)
            return;
        // The counter is 0 in a paid play, which hides the label there. It is read only when a
        // symbol is set, so a wild already in place keeps its old text when the counter moves on.
        multiplierLabel->setVisible(id == wildSymbol && !blurred && *number > 0);
        if (multiplierLabel->isVisible())
            multiplierLabel->setString(":" + std::to_string(*number)); // the map's "x"
    }

private:
    // Points at the counter of the reels node, which all its symbol sprites share.
    const int* number = nullptr;
    LabelAtlasWithGap* multiplierLabel = nullptr; // a child
};

PAY_TABLE(ZDRaZividuruPayTableDialog,
          {.rows = {{.symbols = {goSymbol}, .text = "PAYTABLE_RAZIVIDURU_START"},
                    {.symbols = {stopSymbol}, .text = "PAYTABLE_RAZIVIDURU_STOP"},
                    {.symbols = {wildSymbol}, .text = "PAYTABLE_RAZIVIDURU_WILD"}}})

class ZDRaZividuruReelsNode: public GamesUntilStop {
public:
    ZDRaZividuruReelsNode()
        : GamesUntilStop({.frames = "zd_s_reeldark2", .stopSound = "g2_feature_stops.caf"})
    {
    }

    TITLE_DESIGN({.symbols = {"wild", "7blue", "7violet", "bar2", "bar", "go", "stop"},
                  .tunes = {1, 2, 2},
                  .payTable = payTableOf<ZDRaZividuruPayTableDialog>})

    FREE_GAMES_DESIGN({.startSound = "g2_feature_starts.caf"})

    SymbolNode* createSymbolNode(int, int) override
    {
        return stage::create<ZDG2SymbolSprite>(this, &freeSpinNumber);
    }

    void willPlay() override
    {
        // A paid play sets the counter back to 0, so the first free game after it gets 1, the
        // second 2 and so on. This has to come before the prizes are adjusted, which use the
        // number of the running game.
        freeSpinNumber = isBonusPlay() ? freeSpinNumber + 1 : 0;
    }

    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        // With a wild in the centre of the fourth free game the multiplier becomes 4. Any other
        // centre leaves the prizes as they are.
        if (isBonusPlay() && centreSymbol(*this) == wildSymbol)
            replaceMultipliers(prizes, freeSpinNumber);
    }

    std::string getFSMessage() const override
    {
        return fillText(LocalizedString("RAZIVIDURU_FREE_SPIN"), {freeSpinNumber});
    }

private:
    int freeSpinNumber = 0; // of the game that runs; 0 in a paid play
};
IN_CATALOGUE(ZDRaZividuruReelsNode)

}
