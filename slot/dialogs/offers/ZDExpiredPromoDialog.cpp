/*
 * Builds a plain notice: a title, a wrapped message and one button that does nothing but close the
 * dialog. The box gets no close button, so that button is the way out it offers.
 */
#include "slot/dialogs/offers/ZDExpiredPromoDialog.h"

#include "ui/Design.h"

using namespace design;

bool ZDExpiredPromoDialog::init()
{
    if (!ZDDialog::init())
        return false;
    createBox("DIALOG_EXPIRED_PROMO_TITLE", CloseButton::None)
        .add({
            Text{.key = "DIALOG_EXPIRED_PROMO_MESSAGE",
                 .anchor = bottom,
                 .size = shrunk(80),
                 .color = gold,
                 .wrap = shrunk(720)},
            Button{.pattern = "zd_b_dok_%s.png",
                   .key = "DIALOG_EXPIRED_OK_BUTTON",
                   .share = {0, -0.4f},
                   .anchor = bottom,
                   .size = shrunk(60),
                   .clicked = [this] { close(); }},
        });
    return true;
}
