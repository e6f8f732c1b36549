/*
 * Shows two pages over one backdrop: the main page with the offer to sign in, and the reasons,
 * which replace it when the player taps the question. The switch goes one way, and both pages
 * carry a sign-in button. How the dialog is left matters: close() switches story sharing off,
 * while signing in bypasses that.
 */
#include "slot/dialogs/offers/ZDWhyConnectDialog.h"

#include "game/ZumoraGame.h"
#include "shell/Config.h"
#include "slot/dialogs/Hostess.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"
#include "ui/text/Labels.h"

using namespace design;

namespace {

constexpr const char* golden = "zd_f_whyfont.fnt";
constexpr stage::Vec2 glowPlace{0, 0.1f};
constexpr stage::Vec2 headLine{0, 0.3f};

Text goldenText(std::string key, float scale, stage::Vec2 share, Place at = {},
                stage::Vec2 anchor = middle)
{
    return {.key = std::move(key),
            .share = share,
            .at = at,
            .anchor = anchor,
            .size = both(displayScale(scale)),
            .font = golden,
            .room = besideHostess};
}

}

bool ZDWhyConnectDialog::init()
{
    if (!ZDDialog::init())
        return false;
    Builder box = createBox("", CloseButton::AtCorner)
                      .from(TextureManager::textureManagerWithAsset("zd_t_connect"));
    box.add({
        Picture{.frame = "zd_s_dcconfeti.png", .stretch = {2.13f, 2}},
        Picture{
            .frame = "zd_s_dcconfetistars.png", .share = {-0.27f, 0.1f}, .stretch = {1.065f, 1}},
        Picture{.frame = "zd_s_dcconfetistars.png",
                .share = {0.27f, 0.1f},
                .stretch = {1.065f, 1},
                .mirrored = true},
        Picture{.frame = "zd_s_dcbottomcoins.png",
                .share = {0, -0.481f},
                .anchor = bottom,
                .stretch = {1.065f, 1}},
        Picture{.frame = "zd_s_dclinegradient.png", .share = headLine, .anchor = bottom},
    });
    // Kept because its rectangle is the area in which the reasons are laid out later.
    const stage::Node* glow
        = box.add(Picture{.frame = "zd_s_dcglowbase.png", .share = glowPlace, .scale = both(2)});

    // Each page is a node of its own, so that one setVisible() switches all its parts. The pages
    // aren't moved after creation, so places worked out for the dialog, such as the glow's
    // rectangle, hold inside them too.
    mainPage = stage::create<stage::Node>();
    addChild(mainPage);
    fillMainPage(box.on(mainPage));
    reasonsPage = stage::create<stage::Node>();
    reasonsPage->setVisible(false);
    addChild(reasonsPage);
    fillReasonsPage(box.on(reasonsPage), glow->getBoundingBox());

    // Added last so that she stands in front of both pages.
    box.add(hostess());
    return true;
}

void ZDWhyConnectDialog::fillMainPage(Builder page)
{
    page.add({
        Picture{.frame = "zd_s_dccoinsgift.png",
                .share = headLine,
                .at = halved(0, 4.5f),
                .anchor = {0.6f, 0}},
        goldenText("DIALOG_WHYCONNECT_WINNER", 0.4f, glowPlace),
    });
    addSignInButton(page);
    const stage::Label* why
        = page.add(goldenText("DIALOG_WHYCONNECT_WHY", 0.28f, {0, -0.1f}, halved(0, -140)));
    // The button hangs on the page rather than on the dialog, so it goes out of sight together
    // with the label it covers.
    AddInvisibleBtn(
        mainPage, [this](ButtonSprite*) { showWhyConnect(); }, why->getBoundingBox(), clickSound());
}

void ZDWhyConnectDialog::fillReasonsPage(Builder page, const stage::Rect& glow)
{
    page.add(goldenText("DIALOG_WHYCONNECT_WHYTITLE", 0.48f, headLine, halved(0, 10), bottom));
    // Shares count within the glow here, not within the box. If the glow is 500 high, the first
    // reason lies 100 above its middle and the last 100 below.
    page.in(glow).add({
        goldenText("DIALOG_WHYCONNECT_REASON_0", 0.28f, {0, 0.2f}),
        goldenText("DIALOG_WHYCONNECT_REASON_1", 0.28f, {0, 0}),
        goldenText("DIALOG_WHYCONNECT_REASON_2", 0.28f, {0, -0.2f}),
    });
    addSignInButton(page);
}

void ZDWhyConnectDialog::addSignInButton(Builder& page)
{
    // Called for each page, since a button that belonged to the main page would vanish with it.
    page.add(Button{.pattern = "zd_s_dclogin.png",
                    .key = "LOGIN_WITH_FB",
                    .share = {0, -0.1f},
                    .anchor = top,
                    .size = shrunk(85),
                    .clicked = [this] { loginWithFacebook(); }});
}

void ZDWhyConnectDialog::showWhyConnect()
{
    mainPage->setVisible(false);
    reasonsPage->setVisible(true);
}

void ZDWhyConnectDialog::loginWithFacebook()
{
    // The callback is empty and captures nothing, so it can run even after this dialog is gone.
    ZumoraGame::getInstance().loginWithFacebook([](bool) {});
    // Calls the base class directly because this class's own close() would switch sharing off for
    // a player who is just signing in.
    ZDDialog::close();
}

void ZDWhyConnectDialog::close()
{
    // Only a close that really ends the dialog counts as a refusal. A late call, say after signing
    // in has closed it, must leave the option alone.
    if (isOpen())
        Config::getInstance().setShareStories(false);
    ZDDialog::close();
}
