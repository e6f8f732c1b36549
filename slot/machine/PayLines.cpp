// The lines over a machine with three reels.

#include "slot/machine/ZDPayLine.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "ui/Layout.h"

#include <algorithm>

namespace {

constexpr int paylineAutoShowTag = 123;
constexpr float paylineFade = 0.25f;
constexpr float paylineRest = 5;
constexpr int allLines = 9;
constexpr int straightLines = 5;

int linesDrawnFor(int count)
{
    if (count < 2 || count > allLines)
        return 0;
    return count <= 3 ? 3 : count <= straightLines ? straightLines : allLines;
}

}

void ZDReelsNode::mkPayLines()
{
    const int drawn = linesDrawnFor(lineCount);
    const stage::Vec2 corner{reelsX, reelsBaseY + pick(9.0f, 4.0f)};
    for (int line = 0; line < drawn; ++line) {
        std::vector<stage::Vec2> points;
        for (const stage::Vec2 point : wayOfPayLine(line))
            points.push_back(
                corner
                + stage::Vec2(point.x * reelsAreaSize.width, point.y * reelsAreaSize.height));
        // Nine lines share the two sides.
        const bool atStart = drawn < allLines || line < straightLines;
        const bool atEnd = drawn < allLines || line >= straightLines;
        payLines.emplace_back(this, frameSheet.get(), line, points, atStart, atEnd,
                              stage::Color::green);
    }
}

// The lines make room for the spin.
void ZDReelsNode::showPayLinesLater()
{
    hidePayLinesWithFade(paylineFade);
    cancelPaylineAutoShow();
    stage::Action* const show = stage::sequence(
        {stage::wait(paylineRest), stage::call([this] { showPayLinesWithFade(paylineFade); })});
    show->setTag(paylineAutoShowTag);
    runAction(show);
}

void ZDReelsNode::cancelPaylineAutoShow() { stopActionsByTag(paylineAutoShowTag); }

void ZDReelsNode::showAllPayLines()
{
    for (ZDPayLine& line : payLines)
        line.showEmpty();
}

void ZDReelsNode::hideAllPayLines()
{
    for (ZDPayLine& line : payLines)
        line.hide();
}

void ZDReelsNode::hidePayLinesWithFade(float seconds)
{
    for (ZDPayLine& line : payLines)
        line.hideWithFade(seconds);
}

void ZDReelsNode::showPayLinesWithFade(float seconds)
{
    for (ZDPayLine& line : payLines)
        line.showWithFade(seconds);
}

void ZDReelsNode::showAllPayLinesFilled()
{
    for (ZDPayLine& line : payLines)
        line.showFilled();
}

void ZDReelsNode::showPayLineFilled(int line)
{
    if (line >= 0 && line < static_cast<int>(payLines.size()))
        payLines[line].showFilled();
}
