// Twins whose wheel of fortune has slices with free games. Those of Zuziz Uzeredod multiply every
// win by what their slice says.

#include "slot/machine/TitleFiles.h"
#include "slot/machine/mixins/ZDReelsNodeWithWoF.h"
#include "slot/machine/wheel/WheelParts.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/freegames/GamesFactor.h"
#include "titles/common/wheels/Announcement.h"
#include "ui/sheets/AssetNames.h"

namespace {

// The common base of both titles: it joins the free games and the wheel, and settles what happens
// when the player comes back from the wheel. The titles themselves add their wheel, its
// announcement and their design.
class WheelAndGames: public ZDReelsNodeWithBonus, public ZDReelsNodeWithWoF {
public:
    WheelAndGames() { preloadStandardWheel(); }

private:
    void wofReturnToMain() override
    {
        // Needs its name: a hold without one would end on this line. As a local it lasts to the
        // end of the method and so covers the three calls below.
        const Hold untilGamesStart = hold();
        ZDReelsNodeWithWoF::wofReturnToMain();
        // Runs after the return from the wheel and before autospin(), so that the next spin is
        // decided with the bonus state already brought up to date.
        updateBonusState();
        autospin();
    }
};

// Both titles have the same rules for their games and differ in the sound, which is played at the
// start and again when more games are won.
FreeGamesDesign gamesWith(const std::string& sound)
{
    return {.total = games::withTrigger, .startSound = sound, .moreMessage = {games::atOnce},
            .moreSound = sound};
}

// --- Rero Zazodiru

class ZDReroZazodiruWoF: public ZDWheelOfFortuneNode {
    std::string getBackgroundPath() override
    {
        // The placeholder is filled in from the reels, so a wheel derived from this one gets the
        // background of its own title without an override.
        return titleFile(HDname(reels->replaceShort("%s_s_wobackground.jpg")));
    }
};

PAY_TABLE(ZDReroZazodiruPayTableDialog,
          {.rows = {{.symbols = {6}, .text = "PAYTABLE_WOF_SYMBOL", .centredOnPage = true,
                     .place = 3}},
           .columnDivider = {.level = 0.56, .scale = {1.2f, 2}}})

class ZDReroZazodiruReelsNode: public FreeGamesReelsNode<WheelAndGames> {
public:
    TITLE_DESIGN({.symbols = {"wild", "tiki", "bar3", "bar2", "bar", "wof"},
                  .tunes = {1, 6},
                  .payTable = payTableOf<ZDReroZazodiruPayTableDialog>})
    FREE_GAMES_DESIGN(gamesWith("tf_fg_wild_symbol.caf"))

private:
    ZDWheelOfFortuneNode* createWoF() override { return stage::create<ZDReroZazodiruWoF>(this); }
    stage::FiniteTimeAction* getWoFMatchedAction() override { return announceWheel(*this); }
};
IN_CATALOGUE(ZDReroZazodiruReelsNode)

// --- Zuziz Uzeredod

constexpr std::uint8_t WoFSymbol = 7;

class ZDZuzizUzeredodWoF: public ZDReroZazodiruWoF {
    std::string getTexturePath() override
    {
        return titleFile(Hdname("zd_t_zuzizuzeredod_wof.png"));
    }
};

PAY_TABLE(ZDZuzizUzeredodPayTableDialog,
          {.rows = {{.symbols = {WoFSymbol}, .text = "PAYTABLE_WOF_SYMBOL_2LINES"}}})

class ZDZuzizUzeredodReelsNode: public FreeGamesReelsNode<WheelAndGames> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "wof"},
                  .tunes = {1, 6},
                  .payTable = payTableOf<ZDZuzizUzeredodPayTableDialog>})
    FREE_GAMES_DESIGN(gamesWith("zd_fg_wild_symbol.caf"))

    void wofPrizeFreeSpins(int spins, int multiplier) override
    {
        // The base deals with the games themselves; the factor is started after that, with the
        // number from the same slice. A slice with a multiplier of 3 makes a win of 100 during its
        // games 300.
        ZDReelsNodeWithWoF::wofPrizeFreeSpins(spins, multiplier);
        factor.startWith(multiplier);
    }

private:
    ZDWheelOfFortuneNode* createWoF() override { return stage::create<ZDZuzizUzeredodWoF>(this); }

    stage::FiniteTimeAction* getWoFMatchedAction() override
    {
        // The search is made for the row that it writes, so that the announcement can be placed by
        // the symbol's row on the centre reel. It starts at 0 to have a value in any case.
        int row = 0;
        hasSymbolOnReel(WoFSymbol, centreReel, &row);
        return announceWheel(*this, row);
    }

    GamesFactor factor{*this, {}};
};
IN_CATALOGUE(ZDZuzizUzeredodReelsNode)

}
