/*
 * Builds one row of the ranking and fills it with a player's picture, rank and points. The row
 * starts out empty; update fills it and cleanData empties it again, so one row can serve different
 * players in turn. Whether it is highlighted is settled in init and decides its colors, its base
 * and how a rank beyond the list is written.
 */
#include "slot/scenes/tournament/ZDTournamentPlayer.h"

#include "game/account/FBProfilePictureSprite.h"
#include "remote/Defaults.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/tournament/Standings.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/text/FillText.h"

using namespace design;

namespace {

constexpr int pointsCells = 5;

}

bool ZDTournamentPlayer::init(bool highlighted)
{
    if (!Node::init())
        return false;
    // The parameter hides the field of the same name, which update reads later.
    this->highlighted = highlighted;
    const stage::Color ink = highlighted ? stage::Color::white : stage::Color::yellow;
    Builder builder(this, TextureManager::textureManagerWithAsset("zd_t_tournaments"));
    builder.add(Bar{.frames = highlighted ? "zd_s_tplayerabase" : "zd_s_tplayerbbase",
                    .width = {190, 80},
                    .hangs = true});

    const float side = pick(60.0f, 25.2f);
    picture = stage::create<FBProfilePictureSprite>("", stage::Size{side, side});
    picture->setPosition(-0.8f * side, -0.65f * side);
    addChild(picture);

    // Shared by the glow and the text, so the two stay on top of each other.
    constexpr Place caption{{40, -41}, {16, -17.7f}};
    builder.add(Picture{.frame = "zd_s_titlesglowb.png", .at = caption, .stretch = {0.39f, 0.75f}})
        ->setColor(ink);
    builder.add(Text{.key = "TOURNAMENT_POINTS", .at = caption, .size = {23, 9}, .color = ink});

    const auto addDisplay = [&](const char* name, const char* font, int cells, const Place& at) {
        auto* const display = stage::create<StringDigitalLabel>(font, cells, "");
        display->setPosition(at, middle, 0.42f);
        display->setColor(ink);
        addChild(display, 0, name);
        return display;
    };
    rankLabel = addDisplay("Rank", "zd_f_digital70.fnt", 4, {{40, -19}, {16, -7.6f}});
    pointsLabel = addDisplay("Points", "zd_f_digital50.fnt", pointsCells, {{40, -64}, {16, -27}});
    return true;
}

void ZDTournamentPlayer::update(const TPlayerInfo& player)
{
    // Only so many are asked for: the player may stand anywhere behind them.
    const bool isBeyondList
        = highlighted && player.rank > Defaults::getInstance().tournamentQueryLimit();
    rankLabel->setValue(fillText(isBeyondList ? "#+%03d" : "#%03d", {player.rank}));
    // Aligned within as many cells as the display was made with, so the last digits of all rows
    // stand in one column.
    pointsLabel->setValue(alignRightText(player.pointsText(), pointsCells));
    picture->setUserId(player.pictureId());
}

// Brings back the empty texts and the empty picture that init began with.
void ZDTournamentPlayer::cleanData()
{
    rankLabel->setValue("");
    pointsLabel->setValue("");
    picture->setUserId("");
}
