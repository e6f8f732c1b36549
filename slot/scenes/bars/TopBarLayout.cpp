// Where the top bar's windows and buttons stand, and how they look.

#include "game/ZumoraDovelGame.h"
#include "shell/SoundManager.h"
#include "slot/engine/Game.h"
#include "slot/scenes/bars/ButtonGlow.h"
#include "slot/scenes/bars/ExperienceBar.h"
#include "slot/scenes/bars/FBThumbButtonSprite.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "slot/scenes/bars/ZDJackpotsBar.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "stage/nodes/Particles.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/pictures/Boxes.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"

using design::condensedFont;
using stage::Color;

namespace {

constexpr const char* windowMiddle = "zd_s_labeltopbarc.png";
constexpr const char* windowCap = "zd_s_labeltopbarl.png";
constexpr float textPart = 0.82f; // of a button, for its text

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");
const int homeSnd = SoundManager::newSoundId("Menu", "zd_button_back.caf");

// The bar is drawn for tablets.
float scaled(float points) { return points * pick(1.0f, 0.45f); }
float middleX() { return layoutSize().width / 2; }
float rowY() { return 0.945f * layoutSize().height; }
// Comes to 370 points on tablets and 166.5 elsewhere, by the factor 0.45. The background leaves
// this much room between its side panels, and mkBuyButtons fills it.
float buyAreaWidth() { return scaled(370); }

}

// Has to run before the other mk methods, since it sets the sheet that they draw from. The
// jackpots bar is added ahead of the sheet's batch, so the strip is drawn over it while it slides.
void ZDTopBar::mkBackground()
{
    const stage::Size layout = layoutSize();
    jackpotsBar = stage::create<ZDJackpotsBar>();
    // Starts above the layout's top edge: openJackpotsClicked moves it by 0.09 of the height, from
    // 1.05 down to 0.96.
    jackpotsBar->setPosition(0, 1.05f * layout.height);
    jackpotsBar->setVisible(false);
    addChild(jackpotsBar);

    sheet = TextureManager::textureManagerWithAsset("zd_t_ibar_and_buttons");
    addChild(sheet->getBatchNode());
    const stage::Rect screen = screenArea();
    const stage::Sprite* const back
        = mkBoxWithSides(sheet.get(), {screen.minX(), layout.height}, screen.size.width,
                         isLobby ? "zd_s_bartoplobbyl.png" : "zd_s_bartopgamel.png", "");
    setContentSize({layout.width, back->getContentSize().height});
    // Two equal panels flank the buy area. On a tablet layout 1024 wide with no side margins, each
    // is (1024 - 370) / 2 = 327 wide; the left one starts at 0, the right one at 512 + 185 = 697,
    // and so it ends at 1024.
    for (const float left : {screen.minX(), middleX() + buyAreaWidth() / 2})
        mkBoxWithSides(sheet.get(), {left, layout.height + pick(0.25f, 0.125f)},
                       (screen.size.width - buyAreaWidth()) / 2, "zd_s_buybarl.png", "");
}

ButtonSprite* ZDTopBar::addButton(const char* name, const char* frames, float x, float anchorX,
                                  void (ZDTopBar::*clicked)(), int sound)
{
    // A call through the member pointer still reaches an override, so a derived bar's homeClicked
    // is the one that runs.
    ButtonSprite* const button = GetButton(
        sheet.get(), {x, rowY()}, frames, [this, clicked](auto) { (this->*clicked)(); }, sound);
    // x is the button's left edge with an anchor of 0 and its right edge with 1, which keeps the
    // button at its side whatever its width.
    button->setAnchorPoint({anchorX, 0.5f});
    addChild(button, 0, name);
    return button;
}

// Fills firstBtn in both kinds of bar, but profilePicture in the lobby alone. Elsewhere that
// pointer stays null, which is why refreshFBState returns early there.
void ZDTopBar::mkFirstButton()
{
    const float x = 0.005f * layoutSize().width;
    if (!isLobby) {
        firstBtn = addButton("Home", "zd_b_home_%s.png", x, 0, &ZDTopBar::homeClicked, homeSnd);
        return;
    }
    firstBtn = addButton("Log in", "zd_b_facebook_%s.png", x, 0, &ZDTopBar::fbClicked, clickSnd);
    profilePicture = stage::create<FBThumbButtonSprite>(
        sheet->getReader(), sheet->getBatchNode(), "zd_s_fbpicframe.png", "zd_s_fbpicshine.png");
    // The picture takes the login button's place and anchor, as refreshFBState shows just one of
    // the two.
    profilePicture->setPosition(firstBtn->getPosition());
    profilePicture->setAnchorPoint({0, 0.5f});
    // The picture is a button, but a tap on it has nothing to do.
    profilePicture->clickCallback = [](auto) {};
    profilePicture->clickSound = clickSnd;
    addChild(profilePicture, 0, "Profile picture");
}

// The window ends at the middle of the layout and stretches left. With a width of 1000 on a tablet
// it is 420 wide, and creditsPosition lies 280 left of the middle, a third of the way in from the
// window's left edge.
void ZDTopBar::mkCreditsWindow(float width)
{
    const float boxWidth = width * pick(0.42f, 0.43f);
    const stage::Rect box = mkBoxWithSides(sheet.get(), {middleX() - boxWidth, rowY()}, boxWidth,
                                           windowMiddle, windowCap, false, true)
                                ->getBoundingBox();
    creditsPosition = {middleX() - 2 * boxWidth / 3, rowY()};

    // Fifteen places hold twelve digits and their three separators, as in 999,999,999,999.
    creditsLabel = stage::create<NumericDigitalLabel>(
        "zd_f_digital80.fnt", 12,
        composeFormatters(alignRightFormatter<15>, labelFormatterWithSeparator),
        [] { return Game::sharedGame().credits(); });
    creditsLabel->setPosition({box.minX() - pick(10.0f, 5.0f), rowY()}, {0, 0.6f}, 0.405f);
    creditsLabel->setColor(Color::red);
    auto counting = std::make_unique<RampUpdateStrategy>();
    // Lets the bar hear the ticks of the count, which rampTick answers with a sound.
    counting->delegate = this;
    creditsLabel->setStrategy(std::move(counting));
    addChild(creditsLabel, 0, "Coins");
    // The tap area has a fixed width from the window's left edge, so it does not grow with the
    // window. buyCoins is virtual, so a derived bar can answer the tap in its own way.
    AddInvisibleBtn(
        this, [this](auto) { buyCoins(); },
        {box.minX(), box.minY(), pick(210.0f, 105.0f), box.size.height}, noSound);

    zrBtn = addButton("Loyalty", "zd_b_zr_%s.png", middleX() - pick(216.0f, 98.0f), 0,
                      &ZDTopBar::zrClicked, clickSnd);
}

void ZDTopBar::mkLevelWindow(float width)
{
    const stage::Rect box = mkBoxWithSides(sheet.get(), {middleX(), rowY()}, 0.24f * width,
                                           windowMiddle, windowCap, false, true)
                                ->getBoundingBox();
    experience = stage::create<ExperienceBar>(sheet.get());
    experience->setPosition(middleX() + pick(145.0f, 66.0f), rowY());
    addChild(experience);

    levelLabel = stage::create<NumericDigitalLabel>(
        "zd_f_digital60.fnt", 3,
        composeFormatters(alignRightFormatter<3>, labelFormatterWithoutSeparator),
        [] { return ZumoraGame::getInstance().level(); });
    levelLabel->setPosition({box.maxX(), rowY()}, {0.8f, 0.6f}, 0.45f);
    levelLabel->setColor(Color::red);
    // A new level appears at once instead of being counted up to.
    levelLabel->setUpdateWithRamp(false);
    addChild(levelLabel, 0, "Level");
}

// Puts both buttons on the same spot. updateSaleCountdown decides which of them is seen, so init
// has to call it after this.
void ZDTopBar::mkBuyButtons()
{
    const float height = layoutSize().height;
    mkBoxWithSides(sheet.get(), {middleX(), height}, buyAreaWidth(), "zd_s_buybarr.png",
                   "zd_s_buybarc.png", true);
    const stage::Vec2 place{middleX(), 0.94f * height};
    const auto add
        = [&](const char* name, const char* frames, const char* text, stage::ColorF glow) {
              TTFButtonSprite* const button = mkTextButton(
                  sheet.get(), place, frames, [this](auto) { buyCoins(); }, clickSnd,
                  {TextLine(text, condensedFont, scaled(75), {0, 1})}, Color::white, Color::white);
              button->setAnchorPoint({0.5f, 0.5f});
              // Long translations are made smaller, to keep within 0.82 of the button in both
              // directions.
              button->shrinkTextToFit(textPart, textPart);
              addChild(button, 0, name);
              const stage::Size size = button->getContentSize();
              stage::Particles* const sparks = buttonsParticles(size, glow);
              sparks->setPosition(0.6f * size.width, 0.7f * size.height);
              addButtonGlow(button, sheet.get(), "zd_b_buy_u.png", sparks);
              return button;
          };
    buyBtn = add("Buy", "zd_b_buy_%s.png", "TOP_BAR_BUY_L1", {0.8f, 1, 0.8f, 0.7f});
    saleBtn = add("Sale", "zd_b_sale_%s.png", "TOP_BAR_BUY_L2", {1, 0.8f, 0.8f, 0.7f});

    // Added after both buttons, and to the bar itself, so it lies over whichever of them is
    // visible.
    Node* const shine = mkButtonShine(sheet.get(), "buy");
    shine->setPosition(place + stage::Vec2{0, scaled(2)});
    addChild(shine);
}

void ZDTopBar::showSaleCountdown(const std::string& time)
{
    // Two smaller lines take the place of the single one of size 75. On a tablet the caption sits
    // 11 above the middle and the time 12 below it; elsewhere both offsets shrink by 0.45.
    saleBtn->setLines({TextLine("TOP_BAR_BUY_L2", condensedFont, scaled(58), {0, scaled(11)}),
                       TextLine(time, condensedFont, scaled(40), {0, scaled(-12)})});
}

// With the settings beside it.
void ZDTopBar::mkJackpotWindow()
{
    // The window is a node whose origin is the middle of its box, so its parts are placed up or
    // down from zero by a share of the height.
    const float width = layoutSize().width;
    auto* const window = stage::create<Node>();
    window->setPosition(0.83f * width, rowY());
    addChild(window, 0, "Jackpot Window");
    const float height
        = mkBoxWithSides(window, sheet.get(), {}, scaled(170), windowMiddle, windowCap, true, true)
              ->getContentSize()
              .height;
    stage::Sprite* const glow = GetImage(sheet.get(), {0, height / 2 - 1}, "zd_s_titlesglowa.png");
    glow->setAnchorPoint({0.5f, 0.8f});
    glow->setColor(Color::red);
    glow->setScale(0.675f, 0.585f);
    window->addChild(glow);
    window->addChild(GetLabel("TOP_BAR_JACKPOT", condensedFont, scaled(26),
                              {0, height / 2 - pick(4.0f, 2.0f)}, {0.5f, 0.75f}, Color::yellow));

    // Level 0 is the jackpot that ZDJackpotsBar titles JACKPOT_MEGA, so both places show the same
    // value.
    jackpotLabel = stage::create<NumericDigitalLabel>(
        "zd_f_digital60.fnt", 9,
        composeFormatters(alignRightFormatter<11>, labelFormatterWithSeparator),
        [] { return ZumoraDovelGame::getInstance().jackpotValueForLevel(0); });
    jackpotLabel->setPosition({0, -0.47f * height}, {0.5f, 0}, 0.45f);
    jackpotLabel->setColor(Color::red);
    auto counting = std::make_unique<RampUpdateStrategy>();
    // A count lasts as long as the pause between two calls of updateJackpotLabel, 0.05 seconds, so
    // one ends about when the next begins.
    counting->minDuration = counting->maxDuration = 0.05f;
    jackpotLabel->setStrategy(std::move(counting));
    window->addChild(jackpotLabel);

    // Measured after the last part has been added, so that the tap area and the tip's place take
    // in the heading as well as the box.
    const stage::Rect area = window->getBoundingBoxOfAll();
    AddInvisibleBtn(
        this, [this](auto) { openJackpotsClicked(); }, area, clickSnd);
    settingsBtn = addButton("Settings", "zd_b_settings_%s.png", 0.995f * width, 1,
                            &ZDTopBar::settingsClicked, clickSnd);
    mkJackpotTip(area);
}

// The arrow is at the top centre of the bubble, so the tip hangs from the middle of the window's
// lower edge.
void ZDTopBar::mkJackpotTip(const stage::Rect& window)
{
    using namespace design;
    jackpotTip = stage::create<ZDHotTip>("TopBar.Jackpot", ArrowTopCenter, pick(340.0f, 155.0f));
    jackpotTip->setPosition(window.center().x, window.minY());
    jackpotTip->addTitlePicture("zd_s_htjackpot.png", halved(0, -7));
    // The builder gets neither parent nor sheet: the content is text alone, and addContent is
    // handed what it makes.
    jackpotTip->addContent({Builder(nullptr, nullptr)
                                .add(Text{.key = "HOTTIP_JACKPOT",
                                          .at = halved(0, 80),
                                          .size = {60, 27},
                                          .room = {{296, 0}, {134, 0}}})});
    addChild(jackpotTip);
}
