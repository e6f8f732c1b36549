/*
 * Asks whether to remove a game, showing its title and picture, and carries out the answer. init()
 * keeps the caller's callback and wires the two buttons: the refusing one just closes, the
 * agreeing one goes through removeGame(), which runs the callback and then closes.
 */
#include "slot/dialogs/notices/ZDRemoveGameDialog.h"

#include "base/Strings.h"
#include "game/ZumoraGame.h"
#include "ui/Design.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/sheets/MultipackedTextureManager.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

using namespace design;

bool ZDRemoveGameDialog::init(int gameId, std::function<void()> remove)
{
    if (!ZDDialog::init())
        return false;
    doRemoveGame = std::move(remove);
    // Set after the base class's init and before createBox(), so that the width is in place when
    // the box is made.
    boxWidth = halved(820);
    ZumoraGame& game = ZumoraGame::getInstance();
    // This is a finished text, already translated and with the title in capitals, though it is
    // handed on below as a `key`.
    const std::string question = fillText(LocalizedString("DIALOG_REMOVE_GAME_QUESTION"),
                                          {toUpper(game.gameTitle(gameId))});
    const Extent line{{740, 0}, {370, 0}};

    Builder box = createBox("DIALOG_REMOVE_GAME_TITLE", CloseButton::None);
    // The picture is found by the game's name, not by the title shown to the player: the name
    // "abc" leads to "zd_s_abc_u.png".
    box.from(MultipackedTextureManager::textureManagerWithAsset("zd_t_moregames%d"))
        .add(Picture{.frame = "zd_s_" + game.gameName(gameId) + "_u.png",
                     .scale = both(14.0f / 15)});
    box.add({
        Text{.key = question,
             .share = {0, 0.3f},
             .anchor = top,
             .size = shrunk(90),
             .color = gold,
             .room = line},
        Text{.key = "DIALOG_REMOVE_GAME_AGAIN",
             .share = {0, -0.25f},
             .anchor = bottom,
             .size = shrunk(60),
             .color = gold,
             .room = line},
        Picture{.frame = "zk_b_download_u.png",
                .share = {0, -0.22f},
                .scale = both(0.7f),
                .onMarker = true},
        Button{.pattern = "zd_b_dreturntogame_%s.png",
               .key = "DIALOG_REMOVE_GAME_CANCEL",
               .share = {-0.025f, -0.42f},
               .anchor = bottomRight,
               .size = shrunk(60),
               .color = stage::Color::black,
               .clicked = [this] { close(); }},
    });
    // Added apart from the others because okButton() needs its node. It starts at 0.025 and the
    // other button ends at -0.025, so the gap between them doesn't depend on how wide their
    // pictures are.
    okButtonSprite = box.add(Button{.pattern = "zd_b_dok_%s.png",
                                    .key = "DIALOG_REMOVE_GAME_OK",
                                    .share = {0.025f, -0.42f},
                                    .anchor = bottomLeft,
                                    .size = shrunk(60),
                                    .clicked = [this] { removeGame(); }});
    return true;
}

void ZDRemoveGameDialog::removeGame()
{
    // A further tap after closing must not remove the game again. The callback given to init() has
    // to be callable, since an empty std::function throws here.
    if (isOpen())
        doRemoveGame();
    close();
}
