/*
 * Builds a base and a strip across the screen, then three jackpots from one table, each with a
 * frame, a value, a glow and a title. The labels are kept in a list, and refresh makes them read
 * their values again. Nothing here runs a timer: the owner calls refresh, and ZDTopBar does so
 * while the bar is visible.
 */
#include "slot/scenes/bars/ZDJackpotsBar.h"

#include "game/ZumoraDovelGame.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/pictures/Boxes.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"

using stage::Color;

struct ZDJackpotsBar::Jackpot {
    const char* title;
    // Selects the value that jackpotValueForLevel returns; the largest title, JACKPOT_MEGA, has 0.
    int level;
    Color glow;
    // Parts of the layout's width.
    float left;
    float width;
    float labelX;
    // Null means no cap on that side.
    const char* leftCap = nullptr;
    const char* rightCap = nullptr;
};

bool ZDJackpotsBar::init()
{
    constexpr const char* outerCap = "zd_s_jackpotlabelsl.png";
    constexpr const char* innerCap = "zd_s_jackpotlabelsr.png";
    // The frames must join without gaps: 0.18 + 0.24 = 0.42, 0.42 + 0.16 = 0.58, and the last ends
    // at 0.82. The middle one has no caps, as its neighbours' inner caps close the joints. The
    // outer labels stand slightly outwards of their frames' centres, 0.288 against 0.30 and 0.714
    // against 0.70.
    constexpr Jackpot jackpots[] = {
        {"JACKPOT_MINI", 2, Color::blue, 0.18f, 0.24f, 0.288f, outerCap, innerCap},
        {"JACKPOT_MAJOR", 1, {255, 0, 255}, 0.42f, 0.16f, 0.5f},
        {"JACKPOT_MEGA", 0, Color::red, 0.58f, 0.24f, 0.714f, innerCap, outerCap},
    };
    if (!Node::init())
        return false;
    setName("Jackpots Bar");
    TextureManager* const sheet = TextureManager::textureManagerWithAsset("zd_t_ibar_and_buttons");
    addChild(sheet->getBatchNode());
    const float width = layoutSize().width;
    mkBoxWithSides(sheet, {-sideMargin(), 0}, screenArea().size.width, "zd_s_jackpotbasel.png", "");
    const stage::Sprite* const strip
        = mkBoxWithSides(sheet, {width / 2, pick(-1.0f, -0.45f)}, 0.8f * width,
                         "zd_s_jackpotbaser.png", "zd_s_jackpotbasec.png", true);
    for (const Jackpot& jackpot : jackpots)
        mkJackpot(sheet, jackpot, -strip->getContentSize().height);
    return true;
}

void ZDJackpotsBar::mkJackpot(TextureManager* sheet, const Jackpot& jackpot, float frameY)
{
    const float width = layoutSize().width;
    const auto piece
        = [sheet](const char* frame) { return frame ? GetImage(sheet, {}, frame) : nullptr; };
    Node* const frame = assembleBox(jackpot.width * width, piece("zd_s_jackpotlabelsc.png"),
                                    piece(jackpot.leftCap), piece(jackpot.rightCap));
    frame->setPosition(jackpot.left * width, frameY);
    frame->setAnchorPoint({0, 0.25f});
    addChild(frame);

    // Read after the frame has its position and anchor, as both move its box. Value, glow and
    // title share this point and are set apart by their anchors.
    const stage::Vec2 middle{jackpot.labelX * width, frame->getBoundingBox().center().y};
    // The level is copied into the function, because the table is local to init and gone by later
    // updates.
    auto* const label = stage::create<NumericDigitalLabel>(
        "zd_f_digital70.fnt", 9,
        composeFormatters(alignRightFormatter<11>, labelFormatterWithSeparator),
        [level = jackpot.level] {
            return ZumoraDovelGame::getInstance().jackpotValueForLevel(level);
        });
    label->setName(jackpot.title);
    label->setPosition(middle, {0.5f, 0.7f}, 0.45f);
    label->setColor(Color::red);
    addChild(label);
    labels.push_back(label);

    stage::Sprite* const glow = GetImage(sheet, middle, "zd_s_titlesglowa.png");
    glow->setAnchorPoint({0.5f, -0.25f});
    glow->setColor(jackpot.glow);
    glow->setScale(0.675f, 0.495f);
    addChild(glow);
    addChild(GetLabel(jackpot.title, design::condensedFont, pick(26.0f, 11.7f), middle,
                      {0.5f, -0.4f}, Color::white));
}

void ZDJackpotsBar::refresh()
{
    for (NumericDigitalLabel* label : labels)
        label->update();
}
