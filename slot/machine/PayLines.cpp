// The lines over a machine with three reels.

#include "slot/machine/ZDPayLine.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "ui/Layout.h"

#include <array>

namespace {

// As parts of the reels' area, from its bottom left corner.
const std::array<std::vector<stage::Vec2>, 9> ways{{
    {{0, 0.5f}, {1, 0.5f}},
    {{0, 0.8f}, {1, 0.8f}},
    {{0, 0.2f}, {1, 0.2f}},
    {{0, 0.95f}, {1, 0.05f}},
    {{0, 0.05f}, {1, 0.95f}},
    {{0, 0.95f}, {0.15f, 0.95f}, {0.5f, 0.52f}, {0.85f, 0.95f}, {1, 0.95f}},
    {{0, 0.05f}, {0.15f, 0.05f}, {0.5f, 0.48f}, {0.85f, 0.05f}, {1, 0.05f}},
    {{0, 0.55f}, {0.15f, 0.55f}, {0.5f, 0.95f}, {0.85f, 0.55f}, {1, 0.55f}},
    {{0, 0.45f}, {0.15f, 0.45f}, {0.5f, 0.05f}, {0.85f, 0.45f}, {1, 0.45f}},
}};
// The ways were drawn for rows as far apart as this part of the area's height.
constexpr float drawnRowDistance = 0.36f;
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

std::vector<stage::Vec2> ZDReelsNode::wayOfPayLine(int line) const
{
    const stage::Vec2 corner{reelsX, reelsBaseY + pick(9.0f, 4.0f)};
    const float middle = reelsAreaSize.height / 2;
    std::vector<stage::Vec2> way;
    for (const stage::Vec2 part : ways.at(line)) {
        stage::Vec2 point{part.x * reelsAreaSize.width, part.y * reelsAreaSize.height};
        // A bend moves with its row. The numbers at the ends keep their places.
        if (part.x > 0 && part.x < 1)
            point.y = middle + (part.y - 0.5f) / drawnRowDistance * symbolOffset.y;
        way.push_back(corner + point);
    }
    return way;
}

void ZDReelsNode::mkPayLines()
{
    const int drawn = linesDrawnFor(lineCount);
    for (int line = 0; line < drawn; ++line) {
        // Nine lines share the two sides.
        const bool atStart = drawn < allLines || line < straightLines;
        const bool atEnd = drawn < allLines || line >= straightLines;
        payLines.emplace_back(this, frameSheet.get(), line, wayOfPayLine(line), atStart, atEnd,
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
