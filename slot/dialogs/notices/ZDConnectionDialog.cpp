/*
 * Shows the loading picture with a bar and a percentage that grow with time alone. `init` builds
 * the parts, notes the bar's full width and starts the updates; `update` then adds up the seconds
 * and sets both bar and text from them. Nothing here closes the dialog, and once full the bar
 * stays at 100%.
 */
#include "slot/dialogs/notices/ZDConnectionDialog.h"

#include "shell/scenes/LoadingSprite.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>
#include <cmath>

using namespace design;

namespace {

constexpr double secondsUntilFull = 5;

}

bool ZDConnectionDialog::init()
{
    if (!ZDDialog::init())
        return false;
    addChild(createLoadingSprite());

    Builder foot = builder().in({0, halved(60), layoutSize().width, 0});
    const stage::Node* base = foot.add(Picture{.frame = "zd_s_loadbarbase.png"});
    stage::Sprite* bar = foot.add(Picture{.frame = "zd_s_loadbar.png", .anchor = left});
    const stage::Size full = bar->getContentSize();
    // The bar is anchored at its left, so half its full width is taken off to centre it on its
    // base. From there it grows to the right.
    bar->setPositionX(bar->getPositionX() - full.width / 2);
    // The middle 86% of the picture stretches while 7% at either end keeps its shape.
    bar->setCenterRect({0.07f, 0, 0.86f, 1});
    loadBar = bar;
    loadBarWidth = full.width;
    percentLabel = foot.add(Text{.at = both(0, -base->getContentSize().height / 2),
                                 .anchor = top,
                                 .size = shrunk(35),
                                 .color = {237, 14, 229},
                                 .font = "Roboto-BoldItalic.ttf",
                                 .shadow = true});
    scheduleUpdate();
    // Sets the bar to zero width and the text to 0% before the first frame. It needs the bar, its
    // width and the label, so it comes last.
    update(0);
    return true;
}

void ZDConnectionDialog::update(float seconds)
{
    elapsed += seconds;
    // The cube root makes the bar start fast and slow down: after 0.625 of the 5 seconds, an
    // eighth, it already stands at 50%.
    const double part = std::min(1.0, std::cbrt(elapsed / secondsUntilFull));
    loadBar->setContentSize(
        {loadBarWidth * static_cast<float>(part), loadBar->getContentSize().height});
    percentLabel->setString(LocalizedString("DIALOG_CONNECTING_TEXT2") + " "
                            + std::to_string(std::lround(100 * part)) + "%");
}
