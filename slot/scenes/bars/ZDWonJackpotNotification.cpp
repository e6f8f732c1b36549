/*
 * Builds a banner of a box, a picture and two or three lines of text, all of them placed as
 * offsets from one corner, so the whole banner moves with that point. init makes every child once,
 * and nothing here changes them later. Showing it is separate: fire only puts the banner into the
 * queue, and the sound belongs to fired.
 */
#include "slot/scenes/bars/ZDWonJackpotNotification.h"

#include "game/ZumoraDovelGame.h"
#include "game/account/FBFileDownloader.h"
#include "game/account/FBProfilePictureSprite.h"
#include "shell/SoundManager.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/pictures/Boxes.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"
#include "ui/text/LocalizedString.h"

using namespace design;

namespace {

constexpr const char* mediumFont = "Roboto-Medium.ttf";

const int jackpotSnd = SoundManager::newSoundId("Menu", "zd_jackpot_notification.caf");

}

bool ZDWonJackpotNotification::init(const std::string& facebookId, const std::string& winnerName,
                                    std::int64_t amount, int game)
{
    if (!Node::init())
        return false;
    auto& zumora = ZumoraDovelGame::getInstance();
    TextureManager* const sheet = TextureManager::textureManagerWithAsset("zd_t_general");
    addChild(sheet->getBatchNode());
    const auto corner = pick<stage::Vec2>({651, 678}, {sideMargin() + 381.5f, 275});
    mkBoxWithSides(sheet, corner, halved(414), "zd_s_jlabelc.png", "zd_s_jlabell.png");

    auto* const picture = stage::create<FBProfilePictureSprite>(
        FBFileDownloader::isAccount(facebookId) ? facebookId : zumora.gamePictureId(game),
        stage::Size{halved(66), halved(66)});
    picture->setPosition(corner + halved(46, -46.5f).get());
    addChild(picture);

    // A player's name is no key: it is never translated.
    const auto addLine = [&](const std::string& text, const char* font, float size, float y) {
        // Offsets are halved together with the font size, so the lines keep their spacing relative
        // to the box.
        Node* const line = _getLabel(text, font, halved(size), corner + halved(90, y).get(), left,
                                     stage::Color::white);
        // Names and translated texts can be of any length; each line is fitted to its own width,
        // so a long name does not make the amount smaller.
        shrinkToFit(line, {halved(274), 0});
        addChild(line);
    };
    const auto news
        = [&](const char* key) { return fillText(LocalizedString(key), {zumora.gameTitle(game)}); };
    // Without a name two lines stand 28 apart, at -26 and -54; with one, three lines stand 26
    // apart, at -20, -46 and -72.
    if (winnerName.empty()) {
        addLine(news("JACKPOT_WON_NOTIFICATION_ANONYMOUSLY"), mediumFont, 30, -26);
        addLine(ZumoraGame::fmt_num(amount), condensedFont, 40, -54);
    } else {
        addLine(winnerName, condensedFont, 38, -20);
        addLine(news("JACKPOT_WON_NOTIFICATION_WITH_USER"), mediumFont, 30, -46);
        addLine(ZumoraGame::fmt_num(amount), condensedFont, 38, -72);
    }
    return true;
}

void ZDWonJackpotNotification::fired() { playSound(jackpotSnd); }
