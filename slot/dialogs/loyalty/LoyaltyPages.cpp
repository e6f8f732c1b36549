/*
 * Builds the two pages of the rewards dialog as plain nodes, which the caller has to add to its
 * own tree. Both read the player's status and points from the game and the limits and multipliers
 * from the defaults while they are built, so a page doesn't follow later changes. Elements are
 * placed through builders whose origin is a point of the page, which lets one function draw a
 * medal or a table column anywhere. The status number, from 0 up, ties it together: it picks the
 * names, pictures, limits and multipliers.
 */
#include "slot/dialogs/loyalty/LoyaltyPages.h"

#include "base/Lookup.h"
#include "game/ZumoraGame.h"
#include "game/loyalty/Rewards.h"
#include "remote/Defaults.h"
#include "slot/dialogs/loyalty/LoyaltyDisplay.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

using namespace design;

namespace {

// Statuses run from 0 to 4. The number sets the medals, the length of the progress bar and the
// table's columns, so a change needs names, pictures and texts for the new status and room in both
// layouts.
constexpr int statuses = 5;
// Shared by the status name and the points, so that both displays are equally wide. A longer text
// than this has no cell of its own to go to.
constexpr int displayCells = 8;

std::string medalOf(int status) { return "zd_s_dzr" + ZumoraGame::zrStatusName(status) + ".png"; }
// The points at which a status begins. A status that the limits don't list counts as 0 points.
int pointsFor(int status)
{
    return entryOr(Defaults::getInstance().zumoraRewardsLimits(), status, 0);
}

// Its places count from this point.
Builder builderAt(stage::Node* page, stage::Vec2 origin)
{
    return {page, TextureManager::textureManagerWithAsset("zd_t_general"), {origin, {}}};
}

// --- the status

// A heading over a sunken field.
void addField(stage::Node* page, stage::Vec2 place, const char* heading)
{
    builderAt(page, place)
        .add({
            Text{.key = heading, .anchor = top, .size = shrunk(60), .room = {{240, 0}, {150, 0}}},
            Bar{.frames = "zd_s_ilabela", .at = shrunk(0, -73), .width = shrunk(185)},
        });
}

// Takes a part off the cover's left side; its right edge stays.
void uncover(stage::Sprite* cover, float part)
{
    // Works on the cover's rectangle within the sheet. A frame that is stored turned has its width
    // running along the sheet's y axis, so there the origin moves in y. With a width of 80 and a
    // part of 0.25 the origin moves by 20 and the width becomes 60. The part should lie between 0
    // and 1.
    stage::Rect rect = cover->getTextureRect();
    const bool rotated = cover->isTextureRectRotated();
    (rotated ? rect.origin.y : rect.origin.x) += rect.size.width * part;
    // Comes after the origin's move, which is measured by the full width.
    rect.size.width *= 1 - part;
    // The sprite's size shrinks along with the rectangle. As the cover is anchored at its right,
    // its left edge is the one that moves.
    cover->setTextureRect(rect, rotated, rect.size);
}

// Draws one medal of the progress bar around the builder's origin. If status 1 is reached, medal 0
// is plain, 1 glows, 2 is partly covered, and 3 and 4 are covered whole.
void addMedal(Builder place, int status)
{
    ZumoraGame& game = ZumoraGame::getInstance();
    const int reached = game.zrStatus();
    // The bounding box includes the scale of 0.58, so the cover and the caption are placed by the
    // medal as it is seen, not by its frame.
    const stage::Size medal
        = place.add(Picture{.frame = medalOf(status), .scale = both(0.58f)})->getBoundingBox().size;
    if (status == reached)
        place.add(Picture{.frame = "zd_s_dzrglow.png"});
    if (status > reached) {
        // Pinned to the medal's right edge, half its width from the middle, so that progress
        // clears the medal from left to right.
        stage::Sprite* cover = place.add(Picture{
            .frame = "zd_s_dzrdimmed.png", .at = both(medal.width / 2, 0), .anchor = right});
        // Progress towards the next status shows on that medal alone; the ones beyond it stay
        // fully covered.
        if (status == reached + 1)
            uncover(cover,
                    progressToNextStatus(game.zrPoints(),
                                         Defaults::getInstance().zumoraRewardsLimits()));
    }
    // The localized caption has a place for a number, which `fillText` fills with the points that
    // the status needs.
    const std::string caption
        = LocalizedString("DIALOG_ZR_LEVEL_" + ZumoraGame::zrStatusName(status));
    place.add(Text{.key = fillText(caption, {pointsFor(status)}),
                   .at = both(0, shrunk(-100) + medal.height / 2),
                   .anchor = top,
                   .size = shrunk(40),
                   .room = {{116, 0}, {65, 0}}});
}

// --- the benefits, in points below the table's top

constexpr float pointsRow = -120;
constexpr float packsRow = -185;
// The table's shadow, the note and its icon are placed relative to this last row, so they move
// along with it.
constexpr float bonusRow = -250;
constexpr Length tableText = shrunk(55);

// Draws one status from the top down: medal, name, coloured strip, points and the two bonuses. The
// builder's origin is the middle of the column at the table's top, hence the negative heights.
void addColumn(Builder column, int status)
{
    // A status without a multiplier counts as 1.
    const float multiplier
        = entryOr(Defaults::getInstance().zumoraRewardsMultipliers(), status, 1.0f);
    // One text serves both the coin packs and the daily bonus. The doubled sign prints a single
    // percent sign, so 20 becomes "+20%".
    const std::string bonus = fillText("+%d%%", {bonusPercent(multiplier)});
    constexpr Extent cell{{84, 0}, {47, 0}};
    column.add({
        Picture{.frame = medalOf(status), .at = shrunk(0, -16), .anchor = top, .scale = both(0.4f)},
        Text{.key = "DIALOG_ZR_STATUS_" + ZumoraGame::zrStatusName(status),
             .at = shrunk(0, -80),
             .size = shrunk(25),
             .font = boldFont,
             .room = cell},
        Picture{.frame = "zd_s_dtable" + ZumoraGame::zrStatusName(status) + ".png",
                .at = shrunk(0, -94),
                .anchor = top},
        Text{.key = ZumoraGame::fmt_size(pointsFor(status), true, -1),
             .at = shrunk(0, pointsRow),
             .size = tableText,
             .room = cell},
        Text{.key = bonus, .at = shrunk(0, packsRow), .size = tableText, .room = cell},
        Text{.key = bonus, .at = shrunk(0, bonusRow), .size = tableText, .room = cell},
    });
    // Marks the column of the player's present status.
    if (status == ZumoraGame::getInstance().zrStatus())
        column.add(Picture{.frame = "zd_s_dframe.png", .anchor = top});
}

}

stage::Node* makeStatusPage(const stage::Rect& box)
{
    ZumoraGame& game = ZumoraGame::getInstance();
    const int status = game.zrStatus();
    const stage::Vec2 center = box.center();
    auto* page = stage::create<stage::Node>();
    // The medal and its "ref" picture meet at the same height, one standing on that line and the
    // other hanging from it.
    builderAt(page, center)
        .add({
            Picture{.frame = medalOf(status), .at = both(0, 40), .anchor = bottom},
            Picture{.frame = "zd_s_dzr" + ZumoraGame::zrStatusName(status) + "ref.png",
                    .at = both(0, 40),
                    .anchor = top},
        });

    // The two fields stand at equal distances left and right of the box's middle. With a share of
    // 0.25 and a box 800 wide, that is 200 to either side.
    const stage::Vec2 heading = center + stage::Vec2{0, pick(152.0f, 110.0f)};
    const stage::Vec2 aside{pick(0.25f, 0.28f) * box.size.width, 0};
    addField(page, heading - aside, "DIALOG_ZR_YOUR_STATUS");
    addLoyaltyDisplay(page, LocalizedString("SNAME_" + ZumoraGame::zrStatusName(status)),
                      displayCells, heading - aside + shrunk(0, -75), middle);
    addField(page, heading + aside, "DIALOG_ZR_YOUR_POINTS");
    // Anchored at the right, so the number ends at a fixed place and grows to the left, while the
    // status name beside it is centred.
    addLoyaltyDisplay(page, std::to_string(game.zrPoints()), displayCells,
                      heading + aside + shrunk(80, -75), right);

    // The distance between neighbouring medals. The bar is five steps long and the medals stand at
    // -2, -1, 0, 1 and 2 steps from its middle, which leaves half a step at either end.
    const float step = shrunk(125);
    const stage::Vec2 way = center - stage::Vec2{0, pick(32.0f, 4.0f)};
    builderAt(page, way).add(Bar{.frames = "zd_s_dprogressbase", .width = both(statuses * step)});
    for (int each = 0; each < statuses; ++each)
        addMedal(
            builderAt(page, way + stage::Vec2{static_cast<float>(each - statuses / 2) * step, 0}),
            each);
    return page;
}

stage::Node* makeBenefitsPage(const stage::Rect& box)
{
    // A fixed height on the page, not taken from the box; the table's width does follow the box.
    // Rows are counted downwards from here.
    const float tableTop = halved(566);
    // The first status column stands near the middle, and the others follow to its right. That
    // leaves the left half to the row titles.
    const float firstColumn = box.size.width / 2 + pick(16.0f, -8.0f);
    const Length width = both(box.size.width);
    auto* page = stage::create<stage::Node>();
    builderAt(page, {box.center().x, tableTop})
        .add({
            Bar{.frames = "zd_s_dtable", .at = shrunk(0, -60), .width = width},
            Bar{.frames = "zd_s_dtabledivider", .at = shrunk(0, packsRow), .width = width},
            Bar{.frames = "zd_s_dtableshadow",
                .at = shrunk(0, bonusRow - 30),
                .width = width,
                .hangs = true},
            Text{.key = "DIALOG_ZR_BENEFITS_INCREASE",
                 .at = shrunk(0, bonusRow - 75),
                 .size = tableText,
                 .room = {{740, 0}, {415, 0}}},
            Picture{.frame = "zd_s_dzricon.png", .at = shrunk(0, bonusRow - 75), .onMarker = true},
        });

    // All titles begin at one left edge, set back from the first column. They use the same row
    // heights as `addColumn`, which keeps them level with their figures.
    Builder titles = builderAt(page, {firstColumn - halved(240), tableTop});
    for (const auto& [key, row] : {std::pair{"DIALOG_ZR_POINTS", pointsRow},
                                   {"DIALOG_ZR_COIN_PACKS", packsRow},
                                   {"DIALOG_ZR_DAILY_BONUS", bonusRow}})
        titles.add(Text{.key = key,
                        .at = shrunk(0, row),
                        .anchor = left,
                        .size = tableText,
                        .room = {{185, 0}, {90, 0}}});
    for (int status = 0; status < statuses; ++status)
        addColumn(
            builderAt(page, {firstColumn + static_cast<float>(status) * shrunk(94), tableTop}),
            status);
    return page;
}
