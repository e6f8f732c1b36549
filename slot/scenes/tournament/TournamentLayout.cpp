// Where the parts of the tournament panel stand, and how they look.

#include "shell/SoundManager.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "slot/scenes/tournament/ZDTournamentPlayer.h"
#include "stage/actions/Actions.h"
#include "ui/Design.h"
#include "ui/Nodes.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/pictures/Boxes.h"
#include "ui/text/LocalizedString.h"

using namespace design;
using stage::Color;

namespace {

// One click sound serves the arrow, the wider area around it, the badge and the builder that makes
// the prizes button.
const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");

// The panel is drawn for tablets.
constexpr float phoneScale = 0.42f;
// A phone gets 0.42 of the tablet's measure: scaled(100) is 100 on a tablet and 42 on a phone.
// Lengths that don't keep this ratio, such as the panel's width, are given as pairs instead.
constexpr Length scaled(float points) { return {points, phoneScale * points}; }
constexpr Place scaled(float x, float y) { return {{x, y}, {phoneScale * x, phoneScale * y}}; }

constexpr Length panelWidth{.tablet = 305, .phone = 136};
// 198.25 on a tablet and 88.4 on a phone. The captions get nine tenths of this, so they keep clear
// of the console's edges.
constexpr Length consoleWidth{0.65f * panelWidth.tablet, 0.65f * panelWidth.phone};
constexpr Extent captionRoom{{0.9f * consoleWidth.tablet, 0}, {0.9f * consoleWidth.phone, 0}};

// Its glow is as long as its text.
void addCaption(Builder& builder, const char* key, float glowY, float textY)
{
    // Counts characters, not bytes, so a letter that takes several bytes in UTF-8 doesn't lengthen
    // the glow. The picture keeps its own length at 11 letters; 22 letters stretch it to double.
    // The cast keeps the division by 11 from dropping the fraction.
    const auto letters = static_cast<float>(stage::decodeUtf8(LocalizedString(key)).size());
    builder
        .add(Picture{.frame = "zd_s_titlesglowb.png",
                     .at = scaled(0, glowY),
                     .anchor = top,
                     .stretch = {letters / 11, 1}})
        ->setColor(Color::green);
    builder.add(Text{.key = key,
                     .at = scaled(0, textY),
                     .anchor = bottom,
                     .size = scaled(35),
                     .color = Color::green,
                     .room = captionRoom});
}

Text tipLine(const char* key, float y, float size, float width)
{
    // On a phone the room is halved but the letters shrink to 0.42, which leaves the text a little
    // more room for its size: 290 for letters of 46 becomes 145 for letters of 19.32.
    return {
        .key = key, .at = halved(0, y), .size = scaled(size), .room = {{width, 0}, {width / 2, 0}}};
}

}

float ZDTournamentNode::getWidth() { return panelWidth; }

// Place 0 is the top row. On a tablet places 0, 1 and 2 give 246, 164 and 82, so a greater place
// stands lower.
float ZDTournamentNode::rowY(int placeFromTop)
{
    return static_cast<float>(3 - placeFromTop) * scaled(82);
}

// The order matters: the console and the rows go into content, the badge is placed from the arrow
// that mkFrame makes, and the tips are placed from the badge and the console.
bool ZDTournamentNode::init()
{
    if (!Node::init())
        return false;
    setName("ZDTournamentNode");
    TextureManager* const sheet = TextureManager::textureManagerWithAsset("zd_t_tournaments");
    mkFrame(sheet);
    content = stage::create<Node>();
    addChild(content);
    mkConsole(sheet);
    mkRows();
    // Has to follow mkConsole and mkRows, as it reaches just the nodes that exist by now. With it
    // the opacity of content carries down to its parts. The frame, badge and tips are outside
    // content and don't fade with it.
    applyToHierarchy(content, [](Node* node) { node->setCascadeOpacity(true); });
    // Matches shown, which starts as false: the first toggleVisibility shows content and fades it
    // in.
    content->setOpacity(0);
    content->setVisible(false);
    mkBadge(sheet);
    mkTips();
    return true;
}

// On a tall phone it reaches on into the margin.
void ZDTournamentNode::mkFrame(TextureManager* sheet)
{
    // With a margin of 100 the box moves 21 to the left and grows 40 wider; without a margin it is
    // just panelWidth wide.
    mkBoxWithSides(this, sheet, {-0.21f * sideMargin(), scaled(515)},
                   panelWidth + 0.4f * sideMargin(), "zd_s_tbasel.png", "zd_s_tbaser.png", true);
    const auto toggle = [this](auto) { toggleVisibility(); };
    arrow = GetButton(sheet, {0.45f * panelWidth, scaled(473)}, "zd_s_tcollapse.png", toggle,
                      clickSnd);
    arrow->setAnchorPoint(topRight);
    // Flipped is how the arrow looks while the panel is closed; toggleVisibility turns it with
    // each slide.
    arrow->setFlippedX(true);
    addChild(arrow, 0, "Arrow");
    // Measured after the anchor is set, since the anchor moves the box. The area that takes clicks
    // is twice as wide and three times as high as the arrow, with the arrow in its middle: an
    // arrow from 0 to 40 across and 0 to 50 up gives -20 to 60 and -50 to 100.
    const stage::Rect box = arrow->getBoundingBox();
    const auto [width, height] = box.size;
    AddInvisibleBtn(this, toggle,
                    {box.minX() - width / 2, box.minY() - height, 2 * width, 3 * height}, clickSnd);
}

void ZDTournamentNode::mkConsole(TextureManager* sheet)
{
    Builder builder(content, sheet, {}, clickSnd);
    builder.add({
        Picture{.frame = "zd_s_tcup.png", .at = scaled(0, 536), .anchor = top},
        Text{.key = "TOURNAMENT_TITLE",
             .at = scaled(0, 435),
             .anchor = bottom,
             .size = scaled(40),
             .shadow = true,
             .room = captionRoom},
    });
    // Kept because mkTips places a tip beside its bounds.
    console = builder.add(Bar{
        .frames = "zd_s_tconsolea", .at = scaled(0, 435), .width = consoleWidth, .hangs = true});

    addCaption(builder, "TOURNAMENT_WINNER_PRIZE", 429.5f, 400);
    // The label fetches its number through this callback, so pot has to be set before the label is
    // updated.
    potLabel = stage::create<NumericDigitalLabel>(
        "zd_f_digital80.fnt", 9, labelFormatterWithSeparator, [this] { return pot; });
    potLabel->setPosition(Place{{83, 365}, {41, 150}}, bottomRight, 0.42f);
    potLabel->setColor(Color::red);
    potLabel->setUpdateWithRamp(false);
    content->addChild(potLabel, 0, "Pot");

    addCaption(builder, "TOURNAMENT_TIME_REMAINING", 368, 339);
    // Five cells hold the minutes and seconds that timeOnDisplay writes below 100 minutes.
    timerLabel = stage::create<StringDigitalLabel>("zd_f_digital90.fnt", 5, "00:00");
    timerLabel->setPosition(scaled(0, 298), bottom, 0.42f);
    timerLabel->setColor(Color::red);
    content->addChild(timerLabel, 0, "Time");

    prizesButton = builder.add(Button{.pattern = "zd_b_tseeallprizes_u.png",
                                      .key = "TOURNAMENT_SHOW_PRIZES",
                                      .at = scaled(0, 284),
                                      .anchor = top,
                                      .size = scaled(32),
                                      .color = {0, 196, 35},
                                      .clicked = [this] { showAllPrizes(); }});
    prizesButton->setName("All prizes");
}

void ZDTournamentNode::mkRows()
{
    // The rows have a parent of their own, so updateScores can hide them together when the
    // invitation takes their place.
    ranking = stage::create<Node>();
    content->addChild(ranking);
    const auto addRow = [this](int place, bool highlighted) {
        auto* const row = stage::create<ZDTournamentPlayer>(highlighted);
        row->setPosition(0, rowY(place));
        // The names count from the bottom: place 0 becomes "TPlayer 2" and place 2 "TPlayer 0".
        // They stay as they are when showRanking moves the rows.
        ranking->addChild(row, 0, "TPlayer " + std::to_string(2 - place));
        return row;
    };
    // These places hold until the first showRanking, which puts the player's row wherever the rank
    // falls among the three.
    otherRows = {addRow(0, false), addRow(2, false)};
    ownRow = addRow(1, true);

    invitation = Builder(content, nullptr)
                     .add(Text{.key = "TOURNAMENT_NEXT_START",
                               .at = scaled(0, 130),
                               .size = scaled(48),
                               .color = gold,
                               .shadow = true,
                               .wrap = scaled(172),
                               .room = {{0, 220}, {0, 92}}});
}

void ZDTournamentNode::mkBadge(TextureManager* sheet)
{
    using stage::scaleTo;
    using stage::wait;
    badge = stage::create<Node>();
    badge->setPosition(arrow->getPosition() + scaled(-62, 40).get());
    addChild(badge, 0, "Badge");
    // The tip doesn't exist yet. The callback holds the panel and looks the tip up when clicked,
    // by which time mkTips has set it.
    ButtonSprite* const button = GetButton(
        sheet, {}, "zk_s_badge.png", [this](auto) { notificationsTip->show(15); }, clickSnd);
    button->setAnchorPoint(middle);
    button->setScale(0.9f);
    badge->addChild(button);
    Builder(badge, sheet)
        .add(Text{.key = "1", .anchor = {0.5f, 0.45f}, .size = scaled(60), .font = boldFont});
    // One round takes 6 seconds: a rest of 5, then two beats of 0.4 with 0.2 between them. It ends
    // at 0.9, where the next round begins.
    badge->runAction(stage::repeatForever(
        stage::sequence({wait(5), scaleTo(0.15f, 1.05f), scaleTo(0.25f, 0.9f), wait(0.2f),
                         scaleTo(0.15f, 1.05f), scaleTo(0.25f, 0.9f)})));
}

void ZDTournamentNode::mkTips()
{
    notificationsTip = stage::create<ZDHotTip>("Tournaments AlwaysWin", ArrowLeftCenter);
    notificationsTip->setPosition(badge->getPosition() + scaled(20, -10).get());
    notificationsTip->addTitlePicture("zd_s_htalwayswin.png");
    // This builder has no parent: what it makes is handed to a tip as its content.
    Builder builder(nullptr, nullptr);
    notificationsTip->addContent(builder.add({
        tipLine("HOTTIP_TOURNAMENT_NOTIFICATIONS_LINE1", 124, 46, 290),
        tipLine("HOTTIP_TOURNAMENT_NOTIFICATIONS_LINE2", 100, 46, 290),
    }));
    notificationsTip->addNotifyButton(halved(88), scaled(40));
    addChild(notificationsTip);

    // Content is never moved within the panel, so a place found from the console also fits the
    // tip, which is a child of the panel itself.
    const stage::Rect box = console->getBoundingBoxOfAll();
    winBigTip = stage::create<ZDHotTip>("Tournament WinBig", ArrowLeftCenter, halved(300).get());
    winBigTip->setPosition(box.maxX() + halved(20), box.center().y);
    winBigTip->addTitlePicture("zd_s_htwinbig.png");
    winBigTip->addContent(builder.add(
        {tipLine("HOTTIP_WINBIG_L1", 110, 52, 270), tipLine("HOTTIP_WINBIG_L2", 66, 46, 270)}));
    addChild(winBigTip);
}
