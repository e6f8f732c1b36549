/*
 * Supplies the parts of the terms dialog as overrides for the base class, which gets back a node
 * from each. addTitle() makes the box, so it has to run before the others for their parts to lie
 * on it. The checkbox's taps go to the inherited toggleCheckbox().
 */
#include "slot/dialogs/notices/ZDTermsOfServiceDialog.h"

#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"

using namespace design;

namespace {

constexpr Extent line{{760, 0}, {425, 0}};

}

stage::Node* ZDTermsOfServiceDialog::addTitle(const std::string& title)
{
    // The returned node is the whole dialog, not the title alone, so a change to it affects
    // everything inside.
    createBox(title, CloseButton::AtCorner);
    return this;
}

stage::Label* ZDTermsOfServiceDialog::addText(const std::string& text)
{
    return builder().add(Text{.key = text,
                              .at = halved(0, 100),
                              .anchor = bottom,
                              .size = shrunk(48),
                              .color = gold,
                              .room = line});
}

stage::Label* ZDTermsOfServiceDialog::addLink(const std::string& link)
{
    return builder().add(
        Text{.key = link, .at = halved(0, 40), .anchor = bottom, .size = shrunk(50), .room = line});
}

// It says the same as the button of the consent to the use of data, which is translated.
TTFButtonSprite* ZDTermsOfServiceDialog::addButton(const std::string&)
{
    // No action is set here; the returned button is the caller's means to attach one.
    return builder().add(Button{.pattern = "zd_b_dok_%s.png",
                                .key = "DIALOG_GDPR_OK",
                                .share = {0, -0.375f},
                                .anchor = bottom,
                                .size = shrunk(60)});
}

stage::Node* ZDTermsOfServiceDialog::addCheckbox(const std::string& text)
{
    constexpr stage::Vec2 row{0, -0.45f};
    Builder box = builder();
    stage::Node* square
        = box.add(Picture{.frame = "zd_b_dcheckbox_u.png", .share = row, .anchor = bottomLeft});
    // The mark covers the square at the same place. It is the node returned, so it can be shown or
    // hidden while the square stays.
    stage::Node* mark
        = box.add(Picture{.frame = "zd_b_dcheckbox_d.png", .share = row, .anchor = bottomLeft});
    stage::Node* caption
        = box.add(Text{.key = text, .share = row, .anchor = right, .size = shrunk(40)});

    // Centres square and caption as one row with a gap of 2% of their joint width. For widths of
    // 40 and 360, half is 204: the square spans -204 to -164 from the centre, the caption -156 to
    // 204.
    const float half = 0.51f * (square->getContentSize().width + caption->getContentSize().width);
    square->setPositionX(boxCenterX - half);
    mark->setPositionX(boxCenterX - half);
    caption->setPosition(boxCenterX + half, mark->getBoundingBox().center().y);
    // One button covers square, gap and caption, so a tap on the words counts too. It must come
    // after the moves above, as it takes the final rectangles.
    AddInvisibleBtn(
        this, [this](ButtonSprite*) { toggleCheckbox(); },
        square->getBoundingBox().unitedWith(caption->getBoundingBox()), clickSound());
    return mark;
}
