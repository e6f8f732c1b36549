/*
 * Lays out the support form and colours the address by its validity. createDialogContent sets the
 * inherited field pointers and the tick, which setEmailValidated uses without a check, so the
 * content must exist before the first validation. Both fields come from addField, which lays a
 * text field over a stretched backing.
 */
#include "slot/dialogs/settings/ZDSupportDialog.h"

#include "edition/AppInfo.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

using namespace design;

namespace {

constexpr Extent emailBox{.tablet = {700, 40}, .phone = {390, 20}};
constexpr Extent bodyBox{.tablet = {700, 260}, .phone = {390, 145}};
constexpr float emailLine = 0.26f;
constexpr stage::Color validColor{100, 220, 100};
constexpr stage::Color invalidColor{220, 100, 100};

}

void ZDSupportDialog::createDialogContent()
{
    Builder box = createBox(
        fillText(LocalizedString("DIALOG_SUPPORT_TITLE"), {AppInfo::getInstance().appName}),
        CloseButton::AtCorner);
    emailField = addField("DIALOG_SUPPORT_TYPE_EMAIL", shrunk(30), emailBox, emailLine);
    bodyField = addField("DIALOG_SUPPORT_TYPE_BODY", shrunk(25), bodyBox, -0.05f);
    bodyField->setMultiline(true);
    box.add(Button{.pattern = "zd_b_dok_%s.png",
                   .key = "DIALOG_SUPPORT_SUBMIT",
                   .share = {0, -0.46f},
                   .anchor = bottom,
                   .size = shrunk(60),
                   .clicked = [this] { submit(); }});
    // The tick's middle lies 22 inside the field's right end: 700 / 2 - 22 = 328 from the middle
    // on a tablet, 390 / 2 - 11 = 184 on the phone.
    emailCheckMark = box.add(Picture{.frame = "zd_s_checkboxemail.png",
                                     .share = {0, emailLine},
                                     .at = both(emailBox.get().width / 2 - halved(22), 0),
                                     .scale = {.tablet = 1, .phone = 0.9f}});
    emailCheckMark->setVisible(false);
}

// The height is a share of the box's, from its middle.
stage::TextField* ZDSupportDialog::addField(const char* placeholder, float fontSize,
                                            stage::Size size, float height)
{
    stage::Sprite* backing
        = builder().add(Picture{.frame = "zd_s_dzrdimmed.png", .share = {0, height}});
    // Just the middle third of the picture stretches, so its corners keep their shape at either
    // field's size.
    constexpr float third = 1.0f / 3;
    backing->setCenterRect({third, third, third, third});
    // The backing shows 5 on each side of the field on a tablet: 710 by 50 behind an address of
    // 700 by 40.
    backing->setContentSize({size.width + halved(10), size.height + halved(10)});
    backing->setOpacity(160);

    auto* field = stage::create<stage::TextField>(LocalizedString(placeholder), regularFont,
                                                  fontSize, size);
    field->setAlignment(stage::TextAlign::Center);
    field->setPosition(backing->getPosition());
    field->setDelegate(this);
    // Added after the backing, so that the text is drawn over it.
    addChild(field);
    return field;
}

void ZDSupportDialog::setEmailValidated(bool valid)
{
    emailCheckMark->setVisible(valid);
    emailField->setTextColor(valid ? validColor : invalidColor);
}
