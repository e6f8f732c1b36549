/*
 * Builds the box that asks for consent: a title, a wrapped text, a sentence made of two labels,
 * and a button. The base class is set up first, and both taps end in methods inherited from it:
 * the green link calls showPrivacyPolicy(), the button giveConsent().
 */
#include "slot/dialogs/notices/ZDGDPRConsentDialog.h"

#include "shell/dialogs/Hyperlink.h"
#include "stage/text/Label.h"
#include "ui/Design.h"

#include <algorithm>

using namespace design;

bool ZDGDPRConsentDialog::init()
{
    if (!GDPRConsentDialog::init())
        return false;
    constexpr stage::Vec2 between{0, -1.0f / 7};
    constexpr Length size = shrunk(76);
    constexpr stage::Color green{8, 193, 11};

    Builder box = createBox("DIALOG_GDPR_TITLE", CloseButton::AtCorner);
    box.add(Text{.key = "DIALOG_GDPR_TEXT1",
                 .share = between,
                 .anchor = bottom,
                 .size = size,
                 .color = gold,
                 .wrap = shrunk(720),
                 .room = {{0, 230}, {0, 130}}});

    // The sentence with the link in it gets smaller as a whole.
    auto* sentence = stage::create<stage::Node>();
    // The labels hang on a node of their own, so that one scale shrinks both and the link keeps
    // its place within the sentence.
    sentence->setPosition(box.place(between));
    addChild(sentence);
    Builder words = box.on(sentence).in({});
    stage::Label* link = words.add(
        Text{.key = "DIALOG_GDPR_HYPERLINK", .anchor = topLeft, .size = size, .color = green});
    const stage::Label* rest
        = words.add(Text{.key = "DIALOG_GDPR_TEXT2", .anchor = top, .size = size, .color = gold});
    words.putOnMarker(link);
    makeHyperlink(link, [this] { showPrivacyPolicy(); });
    // The second label's width decides, and the sentence is never enlarged. In a box 700 wide, a
    // label of 900 gives 630 / 900 = 0.7; one of 500 would give 1.26 and is held at 1.
    sentence->setScale(std::min(1.0f, 0.9f * boxWidth / rest->getContentSize().width));

    box.add(Button{.pattern = "zd_b_dok_%s.png",
                   .key = "DIALOG_GDPR_OK",
                   .share = {0, -0.4f},
                   .anchor = bottom,
                   .size = shrunk(60),
                   .clicked = [this] { giveConsent(); }});
    return true;
}
