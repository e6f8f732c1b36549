/*
 * Shows a running tournament as two tables side by side: its leaders on the left, the prize for
 * each band of ranks on the right. What init needs it reads from the panel at once and keeps no
 * pointer to it, so the tables don't follow later changes. The right table begins as an empty,
 * clipped list, which is filled when the game hands over the prize scheme for that number of
 * players. Filling it also settles how far the list can move, and the touch handlers keep to that
 * limit.
 */
#include "slot/dialogs/tournaments/ZDTournamentsAllPrizes.h"

#include "game/ZumoraGame.h"
#include "game/account/FBProfilePictureSprite.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "stage/Events.h"
#include "stage/Touch.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"

#include <algorithm>

using namespace design;

namespace {

constexpr stage::Color ink = stage::Color::yellow;
constexpr float headerY = 0.22f; // of the box

// A double line, the first of which lies at the place.
void addDividers(Builder& builder, const Place& at)
{
    // The second line lies 5 lower. A Place holds a tablet and a phone part, so the gap is added
    // to both.
    constexpr Place apart = shrunk(0, -5);
    for (const Place& line : {at, Place{at.tablet + apart.tablet, at.phone + apart.phone}})
        builder.add(Picture{.frame = "zd_s_drowivider.png", .at = line, .stretch = {1.1f, 1}});
}

stage::Node* addCaption(Builder& builder, const char* key, float x, float room)
{
    // The room is given in tablet measure and a phone gets 0.56 of it: 250 becomes 140.
    return builder.add(Text{.key = key,
                            .share = {x, headerY},
                            .size = shrunk(60),
                            .room = {{room, 0}, {0.56f * room, 0}}});
}

void addIconBehind(const Builder& builder, const stage::Node* caption, const char* frame)
{
    // Shares count from the middle, so 0.5 is the caption's right edge. The icon starts a little
    // beyond it, however wide the translated text turns out.
    builder.in(caption->getBoundingBox())
        .add(Picture{.frame = frame, .share = {0.5f, 0}, .at = shrunk(6, 0), .anchor = left});
}

std::string placeText(const PrizeBand& band)
{
    // A band from 4 to 10 gives "#4 - #10", one from 1 to 1 just "#1"; the second rank is then
    // left over.
    return fillText(band.firstRank == band.lastRank ? "#%d" : "#%d - #%d",
                    {band.firstRank, band.lastRank});
}

}

bool ZDTournamentsAllPrizes::init(const ZDTournamentNode* panel)
{
    if (!ZDDialog::init())
        return false;
    createBox("DIALOG_TOURNAMENT_PRIZES_TITLE", CloseButton::AtCorner);
    mkPlayersTable(panel->topPlayers());
    // The table and the pot come before the request, because the scheme's handler adds to
    // listContent and reads listArea and pot.
    mkPrizesTable();
    pot = panel->getPrize();
    ZumoraGame::getInstance().prizeSchemeForPlayers(
        panel->playerCount(), [this](const auto& scheme) { prizeSchemeReceived(scheme); });
    touchListener->moved = [this](stage::Touch* touch) { onTouchMoved(touch); };
    return true;
}

void ZDTournamentsAllPrizes::mkPlayersTable(const std::vector<TPlayerInfo>& leaders)
{
    Builder builder = this->builder();
    builder.add(
        Bar{.frames = "zd_s_dtable", .share = {-0.22f, headerY}, .width = both(0.45f * boxWidth)});
    addIconBehind(builder, addCaption(builder, "DIALOG_TOURNAMENT_PRIZES_TOPPLAYERS", -0.275f, 250),
                  "zd_s_dtsmallcup.png");
    // The last row is known by its address, so the loop must go by reference; a copy would never
    // match.
    for (const TPlayerInfo& leader : leaders)
        mkPlayerRow(leader, &leader == &leaders.back());
}

void ZDTournamentsAllPrizes::mkPlayerRow(const TPlayerInfo& player, bool isLast)
{
    auto* const row = stage::create<Node>();
    // The height follows from the rank, not from the order of the list: rank 1 lies 0.05 of the
    // box's height above the middle, rank 2 lies 0.14 below it and rank 3 0.33. Ranks must start
    // at 1 and differ.
    const auto above = static_cast<float>(player.rank - 1);
    row->setPosition(boxCenterX - 0.245f * boxWidth,
                     boxCenterY + (0.05f - 0.19f * above) * boxHeight);
    addChild(row);
    Builder builder = this->builder().on(row).in({});
    builder.add(Bar{.frames = "zd_s_dtplayerbase", .width = both(0.3f * boxWidth)});
    auto* const picture = stage::create<FBProfilePictureSprite>(
        player.pictureId(), pick<stage::Size>({60, 60}, {33, 33}));
    picture->setPosition(Place{{-80, 2}, {-45.5f, 1.12f}});
    row->addChild(picture);

    constexpr Place caption = shrunk(67, 20);
    builder.add(Picture{.frame = "zd_s_titlesglowb.png", .at = caption, .stretch = {0.39f, 0.75f}})
        ->setColor(ink);
    builder.add(Text{.key = "TOURNAMENT_POINTS", .at = caption, .size = shrunk(25), .color = ink});
    const auto addDisplay = [row](const char* font, int cells, const std::string& text, Place at) {
        auto* const display = stage::create<StringDigitalLabel>(font, cells, text);
        display->setPosition(at, right, 0.56f);
        display->setColor(ink);
        row->addChild(display);
    };
    addDisplay("zd_f_digital60.fnt", 3, fillText("#%3d", {player.rank}), {{20, 2}, {8.4f, 1.12f}});
    addDisplay("zd_f_digital50.fnt", 5, player.pointsText(), shrunk(105, -10));
    if (!isLast)
        addDividers(builder, shrunk(0, -50));
}

void ZDTournamentsAllPrizes::mkPrizesTable()
{
    Builder builder = this->builder();
    stage::Sprite* const backdrop = builder.add(
        Picture{.frame = "zd_s_dtblackbase.png", .share = {0.22f, 0.3f}, .anchor = top});
    // Scaled before listArea is taken from its bounding box, or the area would have the picture's
    // own width.
    backdrop->setScaleX(0.46f * boxWidth / backdrop->getContentSize().width);
    const Node* const header = builder.add(
        Bar{.frames = "zd_s_dtable", .share = {0.22f, headerY}, .width = both(0.45f * boxWidth)});
    addCaption(builder, "DIALOG_TOURNAMENT_PRIZES_PLACE", 0.088f, 120);
    addIconBehind(builder, addCaption(builder, "DIALOG_TOURNAMENT_PRIZES_PRIZE", 0.286f, 130),
                  "zd_s_dtcoins.png");

    listArea = backdrop->getBoundingBox();
    // The area ends at the header's lower edge, whatever the height of the backdrop, so rows that
    // move up vanish beneath the header.
    listArea.size.height = header->getBoundingBoxOfAll().minY() - listArea.minY();
    auto* const clip = stage::create<stage::RectClip>(listArea);
    addChild(clip);
    listContent = stage::create<Node>();
    clip->addChild(listContent, 0, "Prizes");
}

void ZDTournamentsAllPrizes::prizeSchemeReceived(const TournamentPrizeScheme& scheme)
{
    const Builder list = builder().on(listContent);
    constexpr Place dividers{{125, -40}, {87.5f, -22.4f}};
    stage::Vec2 place{boxCenterX + 0.07f * boxWidth, boxCenterY + 0.11f * boxHeight};
    for (const PrizeBand& band : prizeBands(scheme, pot)) {
        // A box without size, so that the offsets below count from the row's own point.
        Builder builder = list.in({place, stage::Size{}});
        builder.add({
            Text{.key = placeText(band), .at = shrunk(0, -10), .anchor = left, .size = shrunk(60)},
            Text{.key = ZumoraGame::fmt_size(band.coins, true, -1),
                 .at = shrunk(250, -10),
                 .anchor = right,
                 .size = both(displayScale(0.56f)),
                 .font = "diapnumbers.fnt"},
        });
        addDividers(builder, dividers);
        // The list moves until its last row stands whole in the area.
        maxListOffset = std::max(0.0f, listArea.minY() - (place.y + dividers.get().y));
        // Lowered last, since the limit above belongs to the row just built. With the area's
        // bottom at 100 and the last divider at 40 the list can rise by 60; with the divider at
        // 130 it stays put.
        place.y -= 0.11f * boxHeight;
    }
}

bool ZDTournamentsAllPrizes::onTouchBegan(stage::Touch* touch)
{
    const stage::Vec2 finger = toNode(touch->getLocation());
    // A touch that begins outside the list leaves no value here, and onTouchMoved then ignores it
    // even when the finger slides onto the list.
    lastTouchY = listArea.contains(finger) ? std::optional(finger.y) : std::nullopt;
    return true;
}

void ZDTournamentsAllPrizes::onTouchMoved(stage::Touch* touch)
{
    if (!lastTouchY)
        return;
    const float y = toNode(touch->getLocation()).y;
    listContent->setPositionY(
        std::clamp(listContent->getPositionY() + y - *lastTouchY, 0.0f, maxListOffset));
    // Updated even when the list has hit its limit, so that it follows at once when the finger
    // turns back.
    lastTouchY = y;
}
