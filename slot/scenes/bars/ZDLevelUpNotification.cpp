/*
 * Builds the whole banner in init: a box, an icon with turning glows behind it, and three lines of
 * text beside it. fire only puts the banner in the notification queue; fired does the work that
 * belongs to its turn, the callback and then the sound.
 */
#include "slot/scenes/bars/ZDLevelUpNotification.h"

#include "game/ZumoraGame.h"
#include "shell/SoundManager.h"
#include "slot/scenes/bars/TurningGlows.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/pictures/Boxes.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <utility>

using namespace design;

namespace {

constexpr Extent textRoom{{170, 0}, {85, 0}};

const int levelUpSnd = SoundManager::newSoundId("Menu", "zd_level_up.caf");

}

bool ZDLevelUpNotification::init(int level, std::int64_t coins)
{
    if (!Node::init())
        return false;
    TextureManager* const sheet = TextureManager::textureManagerWithAsset("zd_t_general");
    addChild(sheet->getBatchNode());
    const auto corner = pick<stage::Vec2>({751, 678}, {sideMargin() + 431.5f, 275});
    const float height = mkBoxWithSides(sheet, corner, halved(294), "zd_s_levelupbasec.png",
                                        "zd_s_levelupbasel.png")
                             ->getContentSize()
                             .height;
    const stage::Vec2 iconMiddle = corner + stage::Vec2{halved(48), -height / 2};
    // The box has no size, so whatever share a picture asks for, it lands on the icon's middle.
    // The glows are added before the icon to lie behind it.
    Builder builder(this, sheet, {iconMiddle, stage::Size{}});
    addTurningGlows(builder, {}, 0.54f, 0);
    const stage::Rect icon
        = builder.add(Picture{.frame = "zd_s_dlevelicon.png", .scale = both(0.5f)})
              ->getBoundingBox();
    // The text may be a key or finished words: the level's line is looked up and filled in
    // beforehand, and the coins arrive as formatted money.
    const auto line = [](std::string text, float y, float size, stage::Color color) {
        return Text{.key = std::move(text),
                    .share = {0.5f, y},
                    .at = halved(88, 0),
                    .size = halved(size),
                    .color = color,
                    .room = textRoom};
    };
    builder.in(icon).add({
        line(fillText(LocalizedString("NOTIFICATION_LEVELUP_YOUVE_REACHED"), {level}), 0.36f, 66,
             gold),
        line("NOTIFICATION_LEVELUP_BONUS_COINS", 0, 40, stage::Color::white),
        line(ZumoraGame::fmt_money(coins), -0.36f, 66, gold),
    });
    return true;
}

void ZDLevelUpNotification::fired()
{
    // The callback is taken out before it is called, so it runs once at most, even if fired comes
    // again.
    if (const auto callback = std::exchange(shownCallback, nullptr))
        callback();
    playSound(levelUpSnd);
}
