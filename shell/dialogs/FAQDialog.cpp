/*
 * Lays out a scrolling help page from top to bottom and carries out what its links ask for. `y` is
 * the writing position: the methods that add text lower it by amounts from `metrics`, so the order
 * of the calls in `init` is the order on the page, and the last `y` tells how far it can scroll.
 * Links keep their whole areas in `links`, and `placeLinks` cuts these to the visible part
 * whenever the content moves. The rest asks about deleting the player's data and composes the mail
 * to support.
 */
#include "shell/dialogs/FAQDialog.h"

#include "base/Random.h"
#include "base/Strings.h"
#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"
#include "platform/android/AlertView.h"
#include "platform/android/CurrentDevice.h"
#include "shell/dialogs/Hyperlink.h"
#include "stage/Timers.h"
#include "stage/actions/Actions.h"
#include "stage/device/View.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/buttons/InvisibleButton.h"
#include "ui/gestures/PanGestureRecognizer.h"
#include "ui/pictures/Images.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>
#include <sys/utsname.h>

namespace {

using design::middle;
using design::topLeft;

constexpr float leastGap = 12; // between links on one line

struct Question {
    const char* title;
    std::vector<const char*> paragraphs; // "%s" is the game's name
};
const Question questions[] = {
    {"FAQ_MANAGE_GAMES_TITLE", {"FAQ_MANAGE_GAMES_P1"}},
    {"FAQ_GAMES_NOT_LOADING_TITLE", {"FAQ_GAMES_NOT_LOADING_P1"}},
    {"FAQ_TROUBLE_LOGGING_TITLE", {"FAQ_TROUBLE_LOGGING_P1"}},
    {"FAQ_NOTIFICATIONS_TITLE", {"FAQ_NOTIFICATIONS_ANDROID_P1"}},
    {"FAQ_ZR_TITLE", {"FAQ_ZR_P1", "FAQ_ZR_P2", "FAQ_ZR_P3"}},
    {"FAQ_ACCOUNT_DELETION_TITLE", {"FAQ_ACCOUNT_DELETION_P1"}},
};

const std::string& gameName() { return AppInfo::getInstance().displayName; }

float textSize() { return pick(16.0f, 14.0f); }

void openPage(const std::string& url) { stage::view().openUrl(url); }

// The alerts of the deletion share a pattern: "FAQ_ACCOUNT_DELETION_" and the step.
std::string deletionKey(const std::string& key) { return "FAQ_ACCOUNT_DELETION_" + key; }

// The step "FAILED", for example, shows the texts "FAQ_ACCOUNT_DELETION_FAILED_TITLE",
// "..._MESSAGE" and "..._BUTTON".
void tell(const std::string& step)
{
    showNotice(deletionKey(step + "_TITLE"), deletionKey(step + "_MESSAGE"),
               deletionKey(step + "_BUTTON"));
}

// Buttons count from 0 in the order given; an answer other than `buttonThatActs` does nothing.
void ask(const std::string& step, const char* firstButton, const char* secondButton,
         int buttonThatActs, std::function<void()> act)
{
    showQuestion(deletionKey(step + "_TITLE"), deletionKey(step + "_MESSAGE"),
                 {deletionKey(step + firstButton), deletionKey(step + secondButton)},
                 [buttonThatActs, act = std::move(act)](int button) {
                     if (button == buttonThatActs)
                         act();
                 });
}

// The hardware name the kernel reports, such as "aarch64"; empty when the call fails.
std::string machineName()
{
    utsname system{};
    return uname(&system) == 0 ? system.machine : "";
}

}

std::string fillTextGaps(std::string text)
{
    const AppInfo& app = AppInfo::getInstance();
    const std::pair<const char*, std::string> gaps[] = {
        {"<CCLICK>", "Tap"},
        {"<CLICK>", "tap"},
        {"<CLICKING>", "tapping"},
        {"<COPYRIGHT_DATE>", app.copyrightYear},
        {"<DEVICE>", CurrentDevice::deviceModel()},
        {"<VERSION>", app.appVersion},
    };
    // The gaps are filled one after another over the whole text, so a filling that held a later
    // gap would have it filled too.
    for (const auto& [gap, filling] : gaps)
        text = stringByReplacingOccurrencesOfString(text, gap, filling);
    return text;
}

bool FAQDialog::init(const stage::Rect& page)
{
    if (!ZDDialog::init())
        return false;
    this->page = page;
    auto* clip = stage::create<stage::RectClip>(page);
    addChild(clip, 1);
    content = stage::create<stage::Node>();
    clip->addChild(content);

    createTextUtils();
    y = metrics.top;
    addTitle(LocalizedString("FAQ_TITLE"));
    loadFAQText();
    addQuestions();
    addDeletionLink();
    addImprint();

    scroll.content = content;
    // `y` has gone down from `top`, so the difference is the height of the content, with two gaps
    // of room at the end. With top 300, itemGap 20, y at -500 and a page 280 high, it is 300 + 40
    // + 500 - 280 = 560. Content shorter than the page gives 0 and doesn't scroll.
    scroll.highest = std::max(0.0f, metrics.top + 2 * metrics.itemGap - y - page.size.height);
    scroll.moved = [this] { placeLinks(); };
    auto* fingers = PanGestureRecognizer::create();
    fingers->panCallback = [this](PanGestureRecognizer* drag) {
        // Whoever scrolls with the finger on a link doesn't mean it.
        if (drag->state == PanGestureRecognizer::Began)
            for (const Link& link : links)
                link.button->cancelTouch();
        panWithGesture(*drag, scroll.highest, content);
    };
    addChild(fingers, 2); // above the links, which keep what they take
    // Needed before the first scroll as well: links below the visible part would otherwise take
    // touches there.
    placeLinks();
    return true;
}

void FAQDialog::createTextUtils()
{
    const float width = layoutSize().width;
    metrics = pick(Metrics{625, 40, 20, 200, 20}, Metrics{290, 26, 17, 89, 17});
    metrics.centerX = width / 2;
    // The margin counts on both sides, the indent once: a width of 320 with margin 20 and indent
    // 15 leaves 265.
    metrics.textWidth = width - 2 * metrics.leftMargin - metrics.indent;
}

void FAQDialog::addQuestions()
{
    for (const Question& question : questions) {
        addItem(LocalizedString(question.title));
        for (const char* paragraph : question.paragraphs)
            addParagraph(fillText(LocalizedString(paragraph), {gameName()}));
    }
}

void FAQDialog::addDeletionLink()
{
    ZumoraGame& game = ZumoraGame::getInstance();
    // "Ready" is asked first, because a request that has become ready may still count as
    // requested. The text is fixed when the page is built, while the tap looks at the state again.
    addLink(LocalizedString(deletionKey(game.deletePersonalDataReady()           ? "READY_LINK"
                                            : game.deletePersonalDataRequested() ? "REQUESTED_LINK"
                                                                                 : "LINK")),
            [this] { deletePersonalData(); });
}

void FAQDialog::addImprint()
{
    addParagraph(" ");
    addParagraph(" ");
    addFootnote(LocalizedString("FAQ_GAME_INTENT"), false);
    addFootnote(LocalizedString("FAQ_GAME_CONTACT"), false);
    addLink(AppInfo::getInstance().supportEmail, [this] { feedback(); });
    addHLine();
    addFootnote(gameName() + " <VERSION> - © <COPYRIGHT_DATE> Pellwyn", false);

    struct Page {
        const char* text;
        float offset; // from the middle, on a phone
        void (FAQDialog::*open)();
    };
    constexpr Page pages[] = {{"FAQ_WEB_PAGE", -120, &FAQDialog::openWebPage},
                              {"FAQ_PRIVACY_POLICY", -16, &FAQDialog::openPrivacyPolicy},
                              {"FAQ_TERMS_OF_SERVICE", 110, &FAQDialog::openTermsOfService}};
    // The row of links is made by changing `metrics` for a while, since `addLink` takes its place
    // from there; the copy restores it at the end.
    const Metrics before = metrics;
    const float scale = pick(2.0f, 1.0f) * metrics.offsetScale;
    // Measured from the middle, so this is the left edge of the dialog. A link fits if it starts
    // no further left than `end`, the previous link's right edge plus the gap. At scale 1 and
    // centerX 160, half widths of 30, 50 and 40 give starts of -150, -66 and 70 against ends of
    // -160, -78 and 46, so all stand on one line. If one doesn't fit, all three go below each
    // other, centred.
    float end = -before.centerX;
    bool fitsOneLine = true;
    for (const Page& legal : pages) {
        const float half
            = makeLabel(LocalizedString(legal.text), true, textSize())->getContentSize().width / 2;
        fitsOneLine &= legal.offset * scale - half >= end;
        end = legal.offset * scale + half + leastGap;
    }
    for (const Page& legal : pages) {
        if (fitsOneLine)
            metrics.centerX = before.centerX + legal.offset * scale;
        // The member pointer is copied into the callback, because `pages` no longer exists when
        // the link is tapped.
        addLink(LocalizedString(legal.text), [this, open = legal.open] { (this->*open)(); });
        if (fitsOneLine)
            metrics.lineHeight = 0; // the others stand beside the first
    }
    metrics = before;
}

// Doesn't attach the label, so `addImprint` can use it just to measure a text.
stage::Label* FAQDialog::makeLabel(const std::string& text, bool bold, float size) const
{
    return stage::create<stage::Label>(text, bold ? design::boldFont : design::regularFont,
                                       size * metrics.fontScale);
}

stage::Label* FAQDialog::addLine(const std::string& text, bool bold, float size, stage::Vec2 anchor,
                                 stage::Vec2 position)
{
    stage::Label* label = makeLabel(text, bold, size);
    label->setAnchorPoint(anchor);
    label->setPosition(position);
    content->addChild(label);
    return label;
}

stage::Label* FAQDialog::addTitle(const std::string& text)
{
    // The label is placed by its middle: half a line before it and half after make one full line.
    y -= metrics.lineHeight / 2;
    stage::Label* label = addLine(text, true, pick(24.0f, 20.0f), middle, {metrics.centerX, y});
    y -= metrics.lineHeight / 2;
    return label;
}

stage::Label* FAQDialog::addItem(const std::string& text)
{
    // From here on `y` lies half a line above the top of the next paragraph. With itemGap 26,
    // lineHeight 20 and y = 100, y becomes 74, the heading's top is at 84 and the paragraph's at
    // 64. A paragraph 48 high leaves y at 26, and the next one starts at 16, right below it.
    y -= metrics.itemGap;
    return addLine("●  " + text, true, textSize(), topLeft,
                   {metrics.leftMargin, y + metrics.lineHeight / 2});
}

stage::Label* FAQDialog::addParagraph(const std::string& text)
{
    stage::Label* label
        = addLine(fillTextGaps(text), false, textSize(), topLeft,
                  {metrics.leftMargin + metrics.indent, y - metrics.lineHeight / 2});
    label->setBox({metrics.textWidth, 0});
    label->setBreaksOnlyAtSpaces(true);
    // Read after the box is set, since the height depends on where the text wraps.
    y -= label->getContentSize().height;
    return label;
}

stage::Label* FAQDialog::addFootnote(const std::string& text, bool bold)
{
    y -= metrics.lineHeight;
    stage::Label* label
        = addLine(fillTextGaps(text), bold, textSize(), middle, {metrics.centerX, y});
    // Measured as a single line, before any box is set. If it has to wrap, the label's middle goes
    // down by half the added height, which keeps the first line where it was, and `y` by all of
    // it, to the middle of the last line. Three lines of 20 add 40: the middle moves by 20, `y` by
    // 40.
    const stage::Size line = label->getContentSize();
    if (line.width > metrics.textWidth) {
        label->setAlignment(stage::TextAlign::Center);
        label->setBox({metrics.textWidth, 0});
        const float more = label->getContentSize().height - line.height;
        label->setPositionY(y - more / 2);
        y -= more;
    }
    return label;
}

stage::Label* FAQDialog::addHLine()
{
    y -= metrics.lineHeight;
    stage::Label* line = addLine("-", false, textSize(), middle, {metrics.centerX, y});
    // Without a glyph there is nothing to measure or stretch.
    if (line->getQuads().empty())
        return line;
    // The dash doesn't fill its label, and what lies beside it would be stretched as well.
    const stage::Quad& dash = line->getQuads().front();
    const float left = dash.bottomLeft.position.x;
    const float right = dash.topRight.position.x;
    const float scale = metrics.textWidth / (right - left);
    line->setScaleX(scale);
    // Scaling happens about the label's middle, so a dash that is off it would drift away. In a
    // label 10 wide with the dash from 2 to 6, a textWidth of 200 gives scale 50; the dash's
    // middle is 1 left of the label's, so the label moves 50 to the right.
    line->setPositionX(metrics.centerX + scale * (line->getContentSize().width - left - right) / 2);
    return line;
}

stage::Label* FAQDialog::addLink(const std::string& text, std::function<void()> open)
{
    stage::Label* label = addFootnote(text, true);
    InvisibleButton* button = makeHyperlink(label, std::move(open));
    // The whole area is kept here because `placeLinks` overwrites the button's own; cutting that
    // one again would never let it grow back.
    links.push_back({button, button->getClickableArea()});
    return label;
}

// Puts a picture over one of the "·" in a label; `separator` counts them from 0, so 1 means the
// second. With too few of them it returns null and leaves the label as it was.
stage::Sprite* FAQDialog::addImage(stage::Label* label, int separator, const std::string& picture)
{
    const std::string text = label->getString();
    const std::string dot = "·";
    std::size_t place = text.find(dot);
    while (separator-- > 0 && place != std::string::npos)
        place = text.find(dot, place + dot.size());
    if (place == std::string::npos)
        return nullptr;

    const stage::Size box = label->getBox();
    const auto sizeOf = [label](const std::string& part) {
        label->setString(part);
        return label->getContentSize();
    };
    // The label itself is used for measuring, without its box so that nothing wraps; box and text
    // are put back before the picture is placed.
    label->setBox({});
    const stage::Size before = sizeOf(text.substr(0, place));
    const stage::Size gap = sizeOf(dot);
    label->setBox(box);
    label->setString(text);

    // The offset runs right and down from the label's position, so it suits a label anchored at
    // its top left, with the dot on its first line.
    stage::Sprite* sprite = SpriteAt(
        content, picture,
        label->getPosition() + stage::Vec2(before.width + gap.width / 2, -before.height / 2));
    if (sprite) {
        sprite->setAnchorPoint(middle);
        sprite->setScale(pick(0.3f, 0.25f) * stage::view().getContentScaleFactor());
    }
    return sprite;
}

void FAQDialog::panWithGesture(const PanGestureRecognizer& drag, float maxScroll, stage::Node* page)
{
    scroll.content = page;
    scroll.highest = maxScroll;
    scroll.follow(drag);
}

// A link acts only where it shows.
void FAQDialog::placeLinks()
{
    // The visible page in the content's own coordinates, in which the link areas are kept: with
    // the page at y = 40 and the content moved up by 100, it starts at -60.
    const stage::Rect shown{page.origin - content->getPosition(), page.size};
    for (const Link& link : links) {
        const stage::Rect area = link.area.cutTo(shown);
        link.button->setEnable(!area.isEmpty());
        link.button->setClickableArea(area);
    }
}

void FAQDialog::deletePersonalData()
{
    ZumoraGame& game = ZumoraGame::getInstance();
    // A request that is still waiting can be cancelled; in the other states, "ready" among them,
    // the question is about deleting. "Yes" is button 0 in the first question and button 1 in the
    // second.
    if (game.deletePersonalDataRequested() && !game.deletePersonalDataReady())
        ask("CANCELATION", "_YES", "_NO", 0, [&game] { game.cancelDeletePersonalDataRequest(); });
    else
        ask("DIALOG", "_NO", "_YES", 1, [&game] {
            using Deletion = ZumoraGame::Deletion;
            // The callbacks hold the game and not the dialog, which is closed below and may be
            // gone before the answer comes.
            game.deletePersonalData([](Deletion outcome) {
                tell(outcome == Deletion::Done            ? "CONFIRMATION"
                         : outcome == Deletion::Requested ? "REQUESTED"
                                                          : "FAILED");
            });
        });
    close();
}

void FAQDialog::openWebPage() { openPage(AppInfo::getInstance().webSiteUrl); }
void FAQDialog::openPrivacyPolicy() { openPage(AppInfo::getInstance().privacyPolicyUrl); }
void FAQDialog::openTermsOfService() { openPage(AppInfo::getInstance().termsOfServiceUrl); }

void FAQDialog::feedback()
{
    if (!CurrentDevice::canSendMail(true))
        return;
    // The empty lines leave the player room to write above the technical details.
    CurrentDevice::sendEmail(
        {AppInfo::getInstance().supportEmail}, generateSubject(),
        LocalizedString("Please tell us how we can help you:") + "\n\n\n\n" + generateBodyPrefill(),
        "", [] {}, false);
}

std::string FAQDialog::generateCaseNumber()
{
    constexpr char digits[] = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    std::string number;
    // The indices 0 to 35 cover the ten digits and 26 letters; 36 would be the string's closing
    // zero. The number is random and isn't compared with earlier ones.
    for (int i = 0; i < 12; ++i)
        number += digits[randi(0, 35)];
    return number;
}

std::string FAQDialog::generateSubject()
{
    // A player with any purchase on record writes a "Ticket", others a "Case", so the subject
    // alone tells them apart.
    const bool hasPaid = !State::getInstance().iapsBought.empty();
    return "Feedback - " + AppInfo::getInstance().appName + " | " + (hasPaid ? "Ticket" : "Case")
        + " #" + generateCaseNumber();
}

std::string FAQDialog::generateBodyPrefill()
{
    const AppInfo& app = AppInfo::getInstance();
    const std::string lines[] = {
        LocalizedString("Do not remove the following lines:"),
        "Application: " + app.appName + " - v" + app.appVersion,
        "Device: " + machineName(),
        "CPU ABI: " + CurrentDevice::nativeCPUABI() + "-neon:" + CurrentDevice::neonSupport(),
        "Model: " + CurrentDevice::nativeModel(),
        "Manufacturer: " + CurrentDevice::nativeManufacturer(),
        "System Version: " + CurrentDevice::nativeSystemVersion(),
        "User: " + State::getInstance().userId(),
    };
    std::string text;
    for (const std::string& line : lines)
        text += line + "\n";
    return text;
}

void FAQDialog::close()
{
    // `deletePersonalData` calls this from the callback of a link that is a child of the dialog,
    // so the closing waits for the next frame. Until then `isOpen` stays true and "DIALOG_CLOSED"
    // isn't sent. A second call in that time is harmless: `Dialog::close` returns when the dialog
    // is already closed.
    runAction(stage::sequence(
        {stage::wait(stage::Timers::nextFrame), stage::call([this] { Dialog::close(); })}));
}
