/*
 * Builds a dialog with two buttons and no close button, and sends both presses through leaveBy.
 * That runs the callback which belongs to the button and then closes the dialog. The callbacks are
 * read at the press, not when the buttons are made, so they can be set after init.
 */
#include "slot/dialogs/ZDNotEnoughDialog.h"

#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"

using namespace design;

namespace {

constexpr stage::Color subtitleColor{255, 220, 0};
constexpr Extent lineRoom{.tablet = {760, 0}, .phone = {420, 0}};
constexpr stage::Vec2 buttonsLevel{0, -0.22f};
constexpr Length buttonTextSize = shrunk(50);

Text subtitleLine(const char* key, float y)
{
    return {.key = key,
            .share = {0, 0.15f},
            .at = halved(0, y),
            .size = shrunk(70),
            .color = subtitleColor,
            .room = lineRoom};
}

}

bool ZDNotEnoughDialog::init()
{
    if (!ZDDialog::init())
        return false;
    Builder box = createBox("", CloseButton::None);
    // The title stands on its level and grows upwards, while the two subtitle lines lie at equal
    // distances above and below theirs.
    box.add(Rows{
        Text{.key = "DIALOG_NOTENOUGH_TITLE",
             .share = {0, 0.25f},
             .anchor = bottom,
             .size = shrunk(90),
             .room = lineRoom},
        subtitleLine("DIALOG_NOTENOUGH_SUBTITLE_L1", 20),
        subtitleLine("DIALOG_NOTENOUGH_SUBTITLE_L2", -20),
        Picture{.frame = "zd_s_dnotenoughcoins.png", .anchor = top},
    });
    addReturnButton(box);
    // Its left edge is as far right of the middle as the other button's right edge is left of it,
    // so the gap stays centred whatever the widths.
    box.add(Button{.pattern = "zd_b_dok_%s.png",
                   .key = "DIALOG_NOTENOUGH_GET_BTN",
                   .share = buttonsLevel,
                   .at = halved(20, 0),
                   .anchor = topLeft,
                   .size = buttonTextSize,
                   .clicked = [this] { leaveBy(buyCoinsCallback); }})
        ->setName("Get coins");
    return true;
}

void ZDNotEnoughDialog::addReturnButton(Builder& box)
{
    TTFButtonSprite* button = box.add(Button{.pattern = "zd_b_dreturntogame_%s.png",
                                             .share = buttonsLevel,
                                             .at = halved(-20, 0),
                                             .anchor = topRight,
                                             .size = buttonTextSize,
                                             .color = stage::Color::black,
                                             .clicked = [this] { leaveBy(returnToGameCallback); }});
    button->setName("Return to game");
    // The button is made without a key; its caption comes from these two lines, above and below
    // its middle.
    button->setLines(
        {{"DIALOG_NOTENOUGH_RETURN1_BTN", condensedFont, buttonTextSize, halved(0, 14)},
         {"DIALOG_NOTENOUGH_RETURN2_BTN", condensedFont, buttonTextSize, halved(0, -14)}});
}

// The callback is taken by value, so it can replace or clear the dialog's own member while it
// runs.
void ZDNotEnoughDialog::leaveBy(std::function<void()> choice)
{
    if (!isOpen())
        return;
    // The callback may let go of the dialog; this reference keeps it alive for the close below.
    const stage::Ref<Node> held(this);
    // A callback that was never set is skipped, and the button just closes the dialog.
    if (choice)
        choice();
    close();
}
