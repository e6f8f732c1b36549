// Sevens, bars and multiplying wilds. Three scatters open an empty grid whose cells lock on their
// prizes; a full grid is banked and played again.

#include "base/Formats.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/art/FurtherSheet.h"
#include "titles/common/cells/WithCellBonus.h"

#include <algorithm>

namespace {

// Combinations of exactly four symbols are shown by their first symbol only, and the bonus text is
// placed on a picture of the scatter.
PAY_TABLE(ZDRizevEzAvuPayTableDialog,
          {.anyOf = {{.when = {.exactly = 4}, .show = Show::firstSymbol}},
           .rows = {{.text = "PAYTABLE_RIZEVEZAVU_BONUS",
                     .onMarker = {.name = "scatter", .scale = 0.3}}}})

const CellBonusDesign bonusDesign{
    .rules = {.fullGrid = CellRules::startsAnew, .assuresThree = true},
    .line = {.startsBeforeLine = true},
    .game = {.transitionSound = "zd_sa_transition.caf", .music = "zd_sa_bonus_music.m4a",
             .musicEnds = BonusGameDesign::afterExit,
             .touchToStart = "RIZEVEZAVU_TOUCH_TO_START",
             .firstMessage = "RIZEVEZAVU_LOCK_ALL_CELLS"},
    .anewMessage = "RIZEVEZAVU_RETRIGGER",
    .columns = {.base = "featurebase", .middleShadow = "featureshadowsCenter",
                .sideShadow = "featureshadowsLeft"},
    .faces = {.blank = "featureidle", .font = "featurecoins", .maxWidth = {171, 72}},
    .counter = {.base = "spinsbase", .active = "sa_b_spinsr%d_u.png",
                .inactive = "sa_b_spinsr%d_x.png"},
    .sounds = {.bounce = "zd_reel_stop.caf", .prize = "zk_credit_ramp_unit.caf",
               .counted = "zd_sa_credit_cell.caf", .anew = "zd_sa_retrigger.caf"}};

// Its pictures have a sheet of their own.
class ZDSABonus: public CellBonus {
public:
    // The sheet is opened before the base init because picture dereferences it, and the base may
    // ask for pictures while it builds the grid. It is optional since the title it needs is known
    // only here.
    bool init(ZDReelsNode& title, const CellBonusDesign& design, const CellConfig& config)
    {
        sheet.emplace(title, "bonus");
        return CellBonus::init(title, design, config);
    }

private:
    // However many are locked, each cell takes its own time.
    int orderOf(int cell, int) const override { return cell; }

    // Serves the names in bonusDesign from the bonus's own sheet. The counter's names are the
    // exception: each becomes a lamp with the digit on top. For 2 spins, "sa_b_spinsr2_u.png" goes
    // on the "_u" base and "sa_b_spinsr2_x.png" on the "_d" one, so the choice rests on the ending
    // alone.
    stage::Sprite* picture(const std::string& name) const override
    {
        if (!name.starts_with("sa_b_spinsr"))
            return sheet->picture(name);
        stage::Sprite* const lamp = sheet->picture(
            name.ends_with("_u.png") ? "sa_b_spinrbasa_u.png" : "sa_b_spinrbasa_d.png");
        // The digit is a child of the lamp; the cascade makes it fade along when the opacity of
        // the lamp changes.
        lamp->setCascadeOpacity(true);
        // The rectangle starts at the origin and has the lamp's size, so its centre is in the
        // lamp's own coordinates, as a child's place must be.
        lamp->addChild(sheet->picture(name, stage::Rect({}, lamp->getContentSize()).center()));
        return lamp;
    }
    // A prize of 0 means an empty cell, which is left to the base. Otherwise the prize is
    // converted to coins and printed in short form, with any capital M made small before the text
    // reaches the label.
    void dress(stage::Node* face, int cell, int prize) override
    {
        if (prize == 0)
            return CellBonus::dress(face, cell, prize);
        std::string amount = formatSize(coinsOf(prize), true);
        std::ranges::replace(amount, 'M', 'm');
        addAmount(face, amount);
    }
    // Adds what the design can't describe: the caption beside the counter, and for each column a
    // dressed cover and a border at its top edge. It relies on the counter, covers, grid and
    // cellsLayer having been built already.
    void decorate() override
    {
        counter->addChild(sheet->picture("spinsremaining", {}, {1, 0.5f}), 1);
        for (int column = 0; column < grid->config().width; ++column) {
            const stage::Rect area = columnArea(*reels, column);
            dressCover(covers->cover(column), area);
            stage::Sprite* const border
                = titlePicture(*reels, "reelbordert", {area.center().x, area.maxY()},
                               {0.5f, pick(0.375f, 0.22f)});
            // Stretches the border to the width of its column: a picture 300 wide over a column of
            // 150 is scaled by 0.5. The lower limit of 1 prevents a division by zero if the
            // picture has no width.
            border->setScaleX(area.size.width / std::max(border->getContentSize().width, 1.0f));
            cellsLayer->addChild(border);
        }
    }
    // The order of adding is the order of drawing: the shadow lies under the cover and the edge
    // shades lie on it. Each shade is anchored at the edge it belongs to, so it extends inwards
    // and stays within the column.
    void dressCover(stage::Node* cover, const stage::Rect& area) const
    {
        const stage::Vec2 middle = area.center();
        cover->addChild(stretched(picture("reelcovershadow"), area));
        cover->addChild(stretched(picture("reelcover"), area));
        const auto shade = [&](const char* name, stage::Vec2 place, stage::Vec2 anchor) {
            stage::Sprite* const edge = sheet->picture(name, place, anchor);
            cover->addChild(edge);
            return edge;
        };
        shade("reelcovertopshadowTop", {middle.x, area.maxY()}, {0.5f, 1});
        shade("reelcovertopshadowBottom", {middle.x, area.minY()}, {0.5f, 0});
        shade("reelcovertopshadowSides", {area.minX(), middle.y}, {0, 0.5f});
        // One picture serves both sides. The right one is mirrored, which is why shade returns the
        // sprite it has added.
        shade("reelcovertopshadowSides", {area.maxX(), middle.y}, {1, 0.5f})->setFlippedX(true);
    }

    std::optional<FurtherSheet> sheet;
};

class ZDRizevEzAvuReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"pic1", "pic2", "pic3", "bar3", "bar2", "bar1", "scatter",
                              "wild", "wildx2", "wildx3", "wildx4"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDRizevEzAvuPayTableDialog>})

    ZDRizevEzAvuReelsNode()
    {
        // Replaces the factory in the constructor, before a bonus is made, so that WithCellBonus
        // builds a ZDSABonus. Without it the overrides above would not be used. The design and the
        // config are passed on unchanged.
        bonus.make = [this](const auto& design, const auto& config) {
            return stage::create<ZDSABonus>(*this, design, config);
        };
    }

private:
    WithCellBonus bonus{*this, bonusDesign};
};
IN_CATALOGUE(ZDRizevEzAvuReelsNode)

}
