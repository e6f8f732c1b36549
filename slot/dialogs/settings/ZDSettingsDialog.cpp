/*
 * Builds a row for each sign-in provider on offer, then three fixed rows, then the footer. The
 * buttons' texts are read from the present state of the account or of Config, so each handler
 * changes that state before it rewrites a text. Signing in is answered later: the callback holds a
 * weak pointer to the dialog, and until then the "FB_STATE_CHANGED" listener keeps the sign-in
 * buttons up to date.
 */
#include "slot/dialogs/settings/ZDSettingsDialog.h"

#include "edition/AppInfo.h"
#include "shell/Config.h"
#include "shell/RatingPrompt.h"
#include "shell/SoundManager.h"
#include "shell/dialogs/Hyperlink.h"
#include "slot/dialogs/settings/SignInProviders.h"
#include "slot/dialogs/settings/ZDFAQDialog.h"
#include "stage/Events.h"
#include "stage/device/View.h"
#include "ui/Design.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

using namespace design;

namespace {

constexpr Length rowText = shrunk(60);
constexpr Length rowStep{.tablet = 66, .phone = 38};
constexpr Length liftOfManyRows{.tablet = 24, .phone = 15};
// Reached with three providers, as three rows are there for everybody.
constexpr int manyRows = 6;
// Must equal the number of rows that addRows adds after the providers, because the count decides
// the lift before the first row is made.
constexpr int rowsForEverybody = 3;

// One pair of keys serves all providers, whatever the keys' names say.
const char* signInText(const SignInProvider& provider)
{
    return provider.isLinked() ? "DIALOG_SETTINGS_FACEBOOK_LOGOUT"
                               : "DIALOG_SETTINGS_FACEBOOK_LOGIN";
}

const char* soundText()
{
    return Config::getInstance().sfx() ? "DIALOG_SETTINGS_SOUND_ON" : "DIALOG_SETTINGS_SOUND_OFF";
}

}

struct ZDSettingsDialog::RowContents {
    const char* icon;
    const char* label;
    const char* buttonImage = "zd_b_dgift_%s.png";
    const char* buttonText;
    std::function<void()> action;
};

// The listener's callback captures the bare dialog, so it has to go before the dialog does.
ZDSettingsDialog::~ZDSettingsDialog() { stage::events().remove(fbStateListener.get()); }

bool ZDSettingsDialog::init()
{
    if (!ZDDialog::init())
        return false;
    createBox("DIALOG_SETTINGS_TITLE", CloseButton::AtCorner);
    addRows();
    addFooter();
    fbStateListener
        = stage::events().listen("FB_STATE_CHANGED", [this](void*) { refreshSignInButtons(); });
    return true;
}

void ZDSettingsDialog::addRows()
{
    // The vector is local, but the pointers in it stay in signInButtons and in the buttons'
    // actions. The providers must outlive the dialog.
    const std::vector<const SignInProvider*> providers = signInProvidersToShow();
    const int count = static_cast<int>(providers.size()) + rowsForEverybody;
    int index = 0;
    // The index counts up with each call, so the order of the calls is the order of the rows from
    // the top.
    const auto add = [&](const RowContents& row) { return addRow(row, index++, count); };

    for (const SignInProvider* provider : providers) {
        TTFButtonSprite* button
            = add({.icon = provider->icon,
                   .label = provider->isLinked() ? provider->labelWhenLinked : provider->label,
                   .buttonText = signInText(*provider),
                   .action = [this, provider] { toggleSignIn(*provider); }});
        signInButtons.push_back({provider, button});
    }
    soundButton = add({.icon = "zd_s_soundicon.png",
                       .label = "DIALOG_SETTINGS_SOUND",
                       .buttonText = soundText(),
                       .action = [this] { toggleSound(); }});
    soundButton->clickSound = noSound; // it clicks once the new setting holds
    add({.icon = "zd_s_drateicon.png",
         .label = "DIALOG_SETTINGS_LIKE?",
         .buttonImage = "zd_b_dcollect_%s.png",
         .buttonText = "DIALOG_SETTINGS_LIKE?_BTN",
         .action = RatingPrompt_RateApp});
    add({.icon = "zd_s_dsupporticon.png",
         .label = "DIALOG_SETTINGS_HELP",
         .buttonText = "DIALOG_SETTINGS_HELP_BTN",
         .action = [this] { support(); }});
}

TTFButtonSprite* ZDSettingsDialog::addRow(const RowContents& row, int index, int count)
{
    const float lift = count >= manyRows ? liftOfManyRows.get() : 0;
    // The first row stands highest. On a tablet the last of six is 5 * 66 = 330 below it, and the
    // lift raises all six by 24.
    const float y = boxCenterY + 0.23f * boxHeight + lift - static_cast<float>(index) * rowStep;
    Builder line = builder().in({boxRect.minX(), y, boxWidth, 0});
    // Rows 0, 2, 4 get a bar, which makes stripes. It is added first so that the icon and the
    // texts lie over it.
    if (index % 2 == 0)
        line.add(Bar{.frames = "zd_s_dtable", .width = both(0.98f * boxWidth)});
    const stage::Node* icon
        = line.add(Picture{.frame = row.icon, .share = {-0.43f, 0}, .anchor = left});
    // The label begins behind the icon, whose real width has to be known by now: an icon 50 wide
    // on a tablet puts the text 50 + 30 = 80 from the icon's left edge.
    line.add(Text{.key = row.label,
                  .share = {-0.43f, 0},
                  .at = both(icon->getContentSize().width + halved(30), 0),
                  .anchor = left,
                  .size = rowText,
                  .room = {{415, 0}, {230, 0}}});
    return line.add(Button{.pattern = row.buttonImage,
                           .key = row.buttonText,
                           .share = {0.43f, 0},
                           .anchor = right,
                           .size = rowText,
                           .clicked = row.action});
}

void ZDSettingsDialog::addFooter()
{
    const AppInfo& app = AppInfo::getInstance();
    constexpr stage::Vec2 foot{0, -0.395f};
    Builder box = builder();
    box.add({
        Bar{.frames = "zd_s_dtableshadow",
            .share = {0, -0.5f},
            .at = {{0, 40}, {0, 25}},
            .width = both(0.98f * boxWidth),
            .hangs = true},
        Text{.key = fillText(LocalizedString("DIALOG_SETTINGS_COPYRIGHT"), {app.appVersion, "©"}),
             .share = foot,
             .at = {{0, -8}, {0, -1}},
             .size = shrunk(35),
             .font = regularFont},
    });
    // The texts stand 200 apart on a tablet with room for 190 each, so neighbours keep 10 between
    // them; on the phone it is 100 and 95.
    const struct {
        const char* text;
        std::string url;
        float x;
    } links[] = {{"FAQ_WEB_PAGE", app.webSiteUrl, -200},
                 {"FAQ_PRIVACY_POLICY", app.privacyPolicyUrl, 0},
                 {"FAQ_TERMS_OF_SERVICE", app.termsOfServiceUrl, 200}};
    for (const auto& link : links) {
        stage::Label* label = box.add(Text{.key = link.text,
                                           .share = foot,
                                           .at = halved(link.x, -32),
                                           .size = {.tablet = 32, .phone = 20},
                                           .font = boldFont,
                                           .room = {{190, 0}, {95, 0}}});
        // The action keeps its own copy of the address, since the array is gone when the tap
        // comes.
        makeHyperlink(label, [url = link.url] { stage::view().openUrl(url); });
    }
}

void ZDSettingsDialog::toggleSound()
{
    // The effects alone decide the new state of both: with effects on and music off, both go off.
    Config& options = Config::getInstance();
    const bool on = !options.sfx();
    options.setSfx(on);
    options.setMusic(on);
    options.writeConfig();
    // soundText reads Config again, so this has to follow the setters.
    relabel(soundButton, soundText(), rowText);
    SoundManager::getInstance().play(clickSound());
}

void ZDSettingsDialog::support()
{
    // If no help page could be made, the settings close all the same.
    if (Dialog* help = stage::create<ZDFAQDialog>())
        help->open();
    close();
}

void ZDSettingsDialog::toggleSignIn(const SignInProvider& provider)
{
    ZumoraGame& game = ZumoraGame::getInstance();
    // Signing out needs no answer and closes at once. A provider without an unlink method goes on
    // to logIn, even when it is linked.
    if (provider.unlink && provider.isLinked()) {
        (game.*provider.unlink)(parse_CurrentUser());
        return close();
    }
    // No second sign-in can be started from here while one is under way. Nothing enables the
    // buttons again, because any answer, a refusal too, closes the dialog.
    for (const SignInButton& each : signInButtons)
        each.button->setEnable(false);
    (game.*provider.logIn)([waiting = std::weak_ptr(alive)](bool) {
        // The dialog holds the sole lasting reference to this pointer, so lock gives null once the
        // dialog is destroyed, and the answer is dropped.
        if (const auto dialog = waiting.lock())
            (*dialog)->close();
    });
}

// The event's data is ignored; each provider is asked again whether it is linked.
void ZDSettingsDialog::refreshSignInButtons()
{
    for (const auto& [provider, button] : signInButtons)
        relabel(button, signInText(*provider), rowText);
}
