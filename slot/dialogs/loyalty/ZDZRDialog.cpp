/*
 * Shows the two rewards pages in a clipped window and slides between them. Both pages hang side by
 * side on `pagesNode`, so turning a page means moving that one node: x is 0 for the first page and
 * minus the box's width for the second. A click on a dot and the end of a drag both set
 * `currentPage` and then call `changePage`, which reads it for the target and for the dots.
 */
#include "slot/dialogs/loyalty/ZDZRDialog.h"

#include "slot/dialogs/loyalty/LoyaltyPages.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"
#include "ui/gestures/PanGestureRecognizer.h"

#include <algorithm>
#include <cmath>

using namespace design;

namespace {

// The longest time, in seconds, that a swing to a page may take; a dot's click asks for all of it.
constexpr float longestSwing = 0.9f;
constexpr float briefly = 0.1f;
constexpr Length flickSpeed = halved(2000);
// Beyond this distance from the resting place the page swings back or over, however slowly it was
// let go. A shorter and slower move ends in a brief straight slide.
constexpr Length longWay = halved(260);
constexpr Length swingSpeed = halved(800);

}

bool ZDZRDialog::init()
{
    if (!ZDDialog::init())
        return false;
    createBox("DIALOG_ZR_TITLE", CloseButton::AtCorner, "DIALOG_ZR_SUBTITLE");

    // The window is smaller than the box by this rim on all four sides, so a sliding page is cut
    // off inside the border.
    const float rim = shrunk(9);
    auto* window = stage::create<stage::RectClip>(
        stage::Rect(boxRect.minX() + rim, boxRect.minY() + rim, boxRect.size.width - 2 * rim,
                    boxRect.size.height - 2 * rim));
    addChild(window);
    pagesNode = stage::create<stage::Node>();
    pagesNode->setPosition(0, -25);
    window->addChild(pagesNode);
    pagesNode->addChild(makeStatusPage(boxRect));
    stage::Node* benefits = makeBenefitsPage(boxRect);
    benefits->setPositionX(boxWidth);
    pagesNode->addChild(benefits);
    addDot(0);
    addDot(1);

    auto* fingers = PanGestureRecognizer::create();
    fingers->dragArea = boxRect;
    fingers->panCallback = [this](PanGestureRecognizer* drag) { panning(drag); };
    addChild(fingers);
    return true;
}

void ZDZRDialog::addDot(int page)
{
    const Place at = both(boxCenterX + shrunk(page == 0 ? -12 : 19), pick(163.0f, 40.0f));
    Builder screen = builder().in({});
    screen.add(Picture{.frame = "zd_b_dpage_u.png", .at = at, .anchor = bottom});
    // Lies on the picture of the unlit dot at the same spot. Its opacity shows whether its page is
    // the current one.
    ButtonSprite* dot = screen.add(
        Button{.pattern = "zd_b_dpage_o.png", .at = at, .anchor = bottom, .clicked = [this, page] {
                   dotClicked(page);
               }});
    dot->clickSound = noSound;
    dot->setOpacity(page == currentPage ? 255 : 0);
    pageDots[page] = dot;
}

void ZDZRDialog::dotClicked(int page)
{
    currentPage = page;
    changePage(true, longestSwing);
}

// During a drag the pages follow the finger from the current page's resting place, with resistance
// at the ends, but not while a swing is still running. Letting go picks the page and sends it to
// rest.
void ZDZRDialog::panning(PanGestureRecognizer* drag)
{
    if (drag->isDragging()) {
        if (pagesNode->getRunningActionCount() == 0)
            pagesNode->setPositionX(withResistance(restingX() + drag->translation.x, -boxWidth, 0));
        return;
    }
    const float x = pagesNode->getPositionX();
    const float speed = drag->velocity.x;
    // The velocity is added to the position, so a quick flick turns the page from a short way.
    // With a box 400 wide, x at -150 and a speed of -100 give -250, which is past -200, so page 1
    // wins.
    currentPage = x + speed <= -boxWidth / 2 ? 1 : 0;
    // Measured after the page was chosen, since `restingX` depends on it.
    const float way = std::abs(restingX() - x);
    changePage(std::abs(speed) > flickSpeed || way > longWay, way / swingSpeed);
}

void ZDZRDialog::changePage(bool animated, float duration)
{
    // Keeps the node's height, which `init` has lowered by 25.
    const stage::Vec2 target{restingX(), pagesNode->getPositionY()};
    // Without this an earlier slide would go on pulling the node to its own target.
    pagesNode->stopAllActions();
    // The given duration counts for the swing alone, cut to `longestSwing`; the straight slide
    // takes `briefly`.
    pagesNode->runAction(animated ? stage::easeElasticOut(
                             stage::moveTo(std::min(duration, longestSwing), target), 0.6f)
                                  : stage::moveTo(briefly, target));
    for (stage::Node* dot : pageDots) {
        dot->stopAllActions();
        dot->runAction(stage::fadeTo(briefly, dot == pageDots[currentPage] ? 255 : 0));
    }
}
