/*
 * Fades the machine into the look of its free games and back. Every change goes through `show`,
 * which remembers the look in `shown` and lets a new fade replace the old one. The design sets the
 * moments, and `willPlay` corrects the look at the start of a play.
 */
#include "titles/common/freegames/FreeGamesLook.h"

#include "slot/machine/TitleFiles.h"
#include "slot/machine/mixins/ZDReelsNodeWithBonus.h"
#include "stage/actions/Actions.h"
#include "titles/common/reels/ReelDress.h"
#include "ui/sheets/AssetNames.h"

namespace {

constexpr float outSeconds = 0.5f;

}

FreeGamesLook::FreeGamesLook(ZDReelsNodeWithBonus& title, Fade fade)
    : Mechanism(title), title(title), fade(std::move(fade))
{
}

void FreeGamesLook::setUp(const games::Look& declared)
{
    design = declared;
    if (!design.mainBorders.empty())
        useBorders(title, design.mainBorders);
    if (design.borders)
        useBonusBorders(title);
    // Comes after `useBonusBorders`, so that these names stand whatever it has set.
    if (design.borderLettersLast) {
        ReelPictures& pictures = title.reelPictures;
        pictures.altBorderSide = "%s_s_reelborderbonus.png";
        pictures.altBorderTop = "%s_s_reelborderbonust.png";
        pictures.altBorderBottom = "%s_s_reelborderbonusb.png";
    }
}

std::string FreeGamesLook::backgroundFile() const
{
    return design.background ? titleFile(HDname(title.replaceShort("%s_s_backgroundbonus.jpg")))
                             : "";
}

Mechanism::Action* FreeGamesLook::stepAt(games::When moment)
{
    // The slot is asked when the step runs, not when it is built. The wait makes the line last as
    // long as the fade beside it.
    if (moment != design.in)
        return nullptr;
    // The fade runs beside the prizes, so that it isn't stopped with them.
    return stage::sequence({stage::call([this] { show(title.getSlot() != title.mainSlot); }),
                            stage::wait(design.inSeconds)});
}

void FreeGamesLook::gamesStarted()
{
    if (design.in == games::atOnce)
        show(true);
}

void FreeGamesLook::gamesFinished()
{
    if (design.out == games::atEnd)
        show(false);
    else
        lateFadeOut = title.postCallback([this] { show(false); }, title.prizeSequenceDuration());
}

void FreeGamesLook::willPlay()
{
    // A late fade-out that is still pending would otherwise strike during this play, even if new
    // games had begun.
    title.cancelCallback(lateFadeOut);
    show(title.isBonusPlay());
}

void FreeGamesLook::show(bool in)
{
    // Asking for the look that is already up or on its way does nothing, so a running fade isn't
    // started again.
    if (std::exchange(shown, in) == in)
        return;
    if (fading)
        title.stopAction(fading.get());
    fading = fade(in, in ? design.inSeconds : outSeconds);
    title.runAction(fading.get());
}
