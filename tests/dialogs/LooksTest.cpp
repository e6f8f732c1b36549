/*
 * Opens every page in a list of dialogs and checks that its texts are translated, stay inside
 * their box and don't overlap. The list pairs a name with a function that brings the page up, and
 * two users share it: a test that runs once for each language on a phone and a tablet, and a
 * disabled one that keeps pictures. Each page starts on a fresh screen, so none depends on the one
 * before.
 */
#include "shell/dialogs/AppNotAllowedBaseDialog.h"
#include "slot/dialogs/ZDNotEnoughDialog.h"
#include "slot/dialogs/celebrations/ZDBigWinDialog.h"
#include "slot/dialogs/celebrations/ZDJackpotDialog.h"
#include "slot/dialogs/loyalty/ZDNewStatusDialog.h"
#include "slot/dialogs/settings/ZDFAQDialog.h"
#include "slot/dialogs/settings/ZDSupportDialog.h"
#include "slot/dialogs/store/BuyDialogCell.h"
#include "stage/drawing/Painter.h"
#include "tests/dialogs/WithDialogs.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/Reading.h"
#include "ui/Layout.h"

namespace {

// Every page of every dialog, on every device and in every language.
class DialogLooks: public WithDialogs {
protected:
    struct Page {
        std::string name;
        std::function<void()> show;
        float reach = 0.4f; // of its texts from the middle, in widths of the screen
    };
    // A reach is measured from the middle to one side, so 0.5 spans the full width and 0.3 the
    // middle 60 percent.
    static constexpr float wholeScreen = 0.5f;
    static constexpr float besideHostess = 0.3f;

    DialogLooks()
    {
        State::getInstance().zrPoints = 1200;
        // The backend writes in the player's language.
        tell("DisableApp",
             ValueMap{{"InAppPurchasesText", "FAQ_GAME_INTENT"},
                      {"TermsOfService", "FAQ_TERMS_OF_SERVICE"}});
    }
    void open(const Page& page, stage::Size device)
    {
        freshScreen(device);
        page.show();
        // Two seconds, so that the dialog is measured at rest and not while it opens.
        frames(4, 0.5f);
    }
    void swipe(int times)
    {
        for (; times > 0; --times)
            drag({450, 200}, {120, 200}, 6);
    }

    // The functions run only when a page is opened, so those that swipe or tap find a finished
    // fixture. They bring up the dialog first and then move within it. The names end up in failure
    // messages and in the names of pictures.
    const std::vector<Page> pages{
        {"store", screens::showBuyDialog, wholeScreen},
        {"store-end", [this] { screens::showBuyDialog(), swipe(8); }, wholeScreen},
        {"status", screens::showZRDialog},
        {"benefits", [this] { screens::showZRDialog(), swipe(1); }},
        {"new-status", [] { stage::create<ZDNewStatusDialog>()->open(); }},
        {"settings", screens::showSettings},
        {"help", [] { stage::create<ZDFAQDialog>()->open(); }},
        {"help-end",
         [this] {
             stage::create<ZDFAQDialog>()->open();
             for (int i = 0; i < 12; ++i)
                 drag({284, 40}, {284, 280}, 6);
         }},
        {"support", [] { stage::create<ZDSupportDialog>()->open(); }},
        {"loyal-gift",
         [] {
             screens::showLoyalCustomerGift({1'000'000, "Testing"});
         },
         besideHostess},
        {"link-gift",
         [] {
             screens::showReengageGift({500, "Testing"});
         },
         besideHostess},
        {"update-gift",
         [] {
             screens::showUpdateGift({12'000'000, "Testing"});
         },
         besideHostess},
        {"tournament-won", [] { screens::showTournamentsResult(12, 250'000, 1); }, besideHostess},
        {"jackpot",
         [] { stage::create<ZDJackpotDialog>(12'345'678, "JACKPOT_MAJOR", nullptr)->open(); },
         besideHostess},
        {"jackpot-coins", [] { stage::create<ZDJackpotDialog>(4500, "", nullptr)->open(); },
         besideHostess},
        {"big-win", [] { stage::create<ZDBigWinDialog>(123'456, 0.0f, 1.0f)->open(); }},
        {"not-enough", [] { stage::create<ZDNotEnoughDialog>()->open(); }},
        {"expired", screens::showExpiredPromo},
        {"remove", [] { screens::showRemoveGame(17, {}); }},
        {"connect", screens::showWhyConnect},
        {"why-connect", [this] { screens::showWhyConnect(), tap("DIALOG_WHYCONNECT_WHY"); }},
        {"stay-tuned", screens::showStayTuned},
        {"terms", screens::showTermsOfService},
        {"privacy", screens::showGDPRConsent},
        {"connecting", [] { screens::makeConnectionDialog()->open(); }},
        {"session",
         [] {
             screens::showSessionAlreadyOpen(
                 "Your game is open on another device. Close it there to continue here.");
         }},
        {"update", [] { screens::showUpdateApp(false); }},
        {"forced-update", [] { screens::showUpdateApp(true); }},
        {"region", [] { screens::makeAppNotAllowedDialog(AppNotAllowedMode::Purchases)->open(); }},
    };
};

class DialogTexts: public DialogLooks, public testing::WithParamInterface<const char*> {
protected:
    // Without the air above and below the letters.
    static stage::Rect inkOf(const stage::Label* label)
    {
        const stage::Rect box = boxOnScreen(label);
        // A fifth of the height is taken off at both ends, so a label 50 high keeps 30. The height
        // is capped at 60 or 120, depending on the device, because a text of many lines has no
        // more air at its edges than a short one: with the cap at 60 it loses 12 at each end.
        const float air = 0.2f * std::min(box.size.height, pick(120.0f, 60.0f));
        return {box.minX(), box.minY() + air, box.size.width, box.size.height - 2 * air};
    }
    // A display's text lies on its unlit segments, a link in the gap of its sentence.
    static bool mayLieUnder(const stage::Label* label)
    {
        return label->getOpacity() < 255 || label->getString().find("     ") != std::string::npos;
    }
    // The store's card that a text stands on, or null.
    static const BuyDialogCell* cardUnder(const stage::Node* node)
    {
        // The search begins with the node itself and climbs through its parents.
        for (; node; node = node->getParent())
            if (const auto* card = dynamic_cast<const BuyDialogCell*>(node))
                return card;
        return nullptr;
    }
    // Takes the list by value because it strikes out labels before it compares the rest. The reach
    // is a share of the screen's width: 0.4 of 1000 allows 400 to either side.
    static void checkPlaces(std::vector<stage::Label*> labels, float reach)
    {
        const float halfBox = reach * layoutSize().width;
        const auto aside = [](const stage::Label* label) {
            const BuyDialogCell* card = cardUnder(label);
            // Texts on a card are measured from that card's origin, which lies in its middle, and
            // all others from the middle of the screen.
            const float middle = card ? card->toWorld({}).x : layoutSize().width / 2;
            return std::abs(boxOnScreen(label).center().x - middle);
        };
        // The other page of a dialog that has two.
        std::erase_if(labels, [&](const stage::Label* label) { return aside(label) > halfBox; });
        for (const stage::Label* label : labels) {
            const stage::Rect ink = inkOf(label);
            const BuyDialogCell* card = cardUnder(label);
            // The distance of the centre plus half the width is how far a text extends: one that
            // is 500 wide and 100 off the middle reaches 350, which is within 400.
            EXPECT_LT(aside(label) + ink.size.width / 2, card ? card->cellWidth() / 2 : halfBox)
                << label->getString() << " leaves its box";
            for (const stage::Label* other : labels)
                EXPECT_TRUE(other <= label || mayLieUnder(label) || mayLieUnder(other)
                            || ink.cutTo(inkOf(other)).isEmpty())
                    << label->getString() << " overlaps " << other->getString();
        }
    }
};

TEST_P(DialogTexts, AreTranslatedAndKeepToTheirPlaces)
{
    // The language has to be set before a page opens, as the labels get their texts then.
    speak(GetParam());
    for (const stage::Size device : {phone, tablet}) {
        for (const Page& page : pages) {
            SCOPED_TRACE(page.name + (device == phone ? " on a phone" : " on a tablet"));
            open(page, device);
            const std::vector<stage::Label*> labels = labelsOn(dialog());
            // Without this a page that failed to show any text would pass, since there would be
            // nothing to check.
            ASSERT_FALSE(labels.empty());
            for (const stage::Label* label : labels)
                EXPECT_EQ(faultOf(*label), "");
            checkPlaces(labels, page.reach);
        }
    }
}

// The language is the last part of each test's name, so a single one can be picked with a filter.
// GoogleTest needs these names to be unique and made of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(In, DialogTexts, testing::ValuesIn(languages),
                         [](const auto& info) { return std::string(info.param); });

// For people to look at: run it with --gtest_also_run_disabled_tests.
TEST_F(DialogLooks, DISABLED_Pictures)
{
    openDrawingContext();
    stage->attachPainter();
    const auto draw
        = [this](const std::string& language, const std::string& name, stage::Size device) {
              speak(language);
              for (const Page& page : pages) {
                  open(page, device);
                  // The window gets its size after the page has opened on its fresh screen, and
                  // one more frame draws it at that size before the picture is read.
                  stage::view().setWindowPixels(device * (device == tablet ? 0.75f : 1.25f));
                  frame();
                  keepPicture(stage->getPainter()->readFrame(),
                              "dialog-" + name + "-" + language + "-" + page.name);
              }
          };
    draw("en", "tall", tallPhone);
    for (const char* language : {"en", "de", "ru", "zh", "ko", "ja"}) {
        draw(language, "phone", phone);
        draw(language, "tablet", tablet);
    }
}

}
