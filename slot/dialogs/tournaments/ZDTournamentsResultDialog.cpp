/*
 * Builds the closing message of a tournament from the rank, prize and game that init is given,
 * with a tick box for sharing the result. The OK button and any other caller end in the same
 * close(), which tries the sharing first and closes the dialog if that lets it.
 */
#include "slot/dialogs/tournaments/ZDTournamentsResultDialog.h"

#include "game/ZumoraDovelGame.h"
#include "shell/SoundManager.h"
#include "slot/dialogs/Hostess.h"
#include "slot/scenes/bars/TurningGlows.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "ui/Design.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

using namespace design;

namespace {

const int fanfareSnd = SoundManager::newSoundId("Menu", "zd_featureon.caf");

}

bool ZDTournamentsResultDialog::init(int rank, int prize, int gameId)
{
    if (!ZDDialogWithFBShare::init())
        return false;
    // Stored before the content is made, which prints the rank and the prize; close() needs all
    // three again for sharing.
    this->rank = rank;
    this->prize = prize;
    this->gameId = gameId;
    createDialogContent(createBox("DIALOG_TOURNAMENT_OVER_TITLE", CloseButton::None));
    mkCheckBox(TextureManager::textureManagerWithAsset("zd_t_general"),
               "DIALOG_TOURNAMENT_OVER_SHARE", this);
    return true;
}

void ZDTournamentsResultDialog::createDialogContent(Builder builder)
{
    auto* const behindTitle = stage::create<Node>();
    addChild(behindTitle, -1);
    addTurningGlows(builder.on(behindTitle), {0, 0.24f}, 1.3f, 0.5f);
    builder.add(coinHeaps(-0.35f));
    // The rank's text is filled in beforehand, so its key is the finished sentence and not a key
    // to look up.
    builder.add({
        Picture{.frame = "zd_s_dtbigcup.png", .share = {0, 0.24f}, .at = shrunk(-10, 0)},
        hostess(),
        Text{.key = "DIALOG_TOURNAMENT_OVER_ISOVER",
             .at = shrunk(0, 7),
             .anchor = bottom,
             .size = shrunk(90),
             .room = besideHostess},
        Text{.key = fillText(LocalizedString("DIALOG_TOURNAMENT_OVER_RANK"), {rank}),
             .at = shrunk(0, 12),
             .anchor = top,
             .size = shrunk(76),
             .color = gold,
             .room = besideHostess},
        Bar{.frames = "zd_s_ilabelb", .at = shrunk(0, -66), .width = both(0.4f * boxWidth)},
    });

    auto* const display = stage::create<StringDigitalLabel>(
        "zd_f_digital80.fnt", 16,
        fillText(LocalizedString("DIALOG_TOURNAMENT_OVER_PRIZE"), {prize}));
    display->setPosition(builder.place({-0.18f, 0}, shrunk(0, -69)), left, 0.448f);
    display->setColor(stage::Color::red);
    addChild(display);
    builder.add(Picture{.frame = "zd_s_dpack1.png", .share = {0.19f, 0}, .at = shrunk(0, -69)});
    okBtn = builder.add(Button{.pattern = "zd_b_dok_%s.png",
                               .key = "DIALOG_TOURNAMENT_OVER_OK",
                               .share = {0, -0.33f},
                               .anchor = bottom,
                               .size = shrunk(60),
                               .clicked = [this] { close(); }});
}

void ZDTournamentsResultDialog::onEnter()
{
    ZDDialogWithFBShare::onEnter();
    playSound(fanfareSnd);
}

void ZDTournamentsResultDialog::close()
{
    // Only a recipe: shareIfTicked decides whether it runs.
    const auto share = [this] {
        return ZumoraDovelGame::getInstance().fbTournamentShareWithCoins(
            ZumoraGame::fmt_money(prize), rank, gameId, false);
    };
    // isOpen() is asked first, so a second tap on a closing dialog shares nothing again. When
    // shareIfTicked returns false the dialog stays, and a later close() starts over.
    // Dialog::close() is named in full because a plain close() would call this method again.
    if (isOpen() && shareIfTicked(share))
        Dialog::close();
}
