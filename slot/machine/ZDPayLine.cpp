/*
 * Turns the points of a pay line into four-cornered pieces with joined bends, and lays a strip of
 * the sheet along each, clipped to its piece. The constructor builds two hidden groups from the
 * same band, one filled and one outlined; later calls change their visibility or opacity. The
 * numbers are kept in a list apart, so they can outlast the lines.
 */
#include "slot/machine/ZDPayLine.h"

#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/DrawNode.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"

#include <cmath>
#include <numbers>

using design::middle;

namespace {

// Shares of a piece's length, not points: without numbers, a single piece 200 long starts 50 in
// and stops 8 short.
constexpr float startGap = 0.25f;
constexpr float endGap = 0.04f;
constexpr float stripStretch = 2000; // the strips are two points wide and cut to the band

struct Line {
    stage::Vec2 point;
    stage::Vec2 direction;
};

// Parallel lines don't meet: the point stays where it is.
stage::Vec2 meeting(const Line& a, const Line& b, stage::Vec2 otherwise)
{
    const float turn = a.direction.x * b.direction.y - a.direction.y * b.direction.x;
    if (std::abs(turn) < 1e-5f)
        return otherwise;
    const stage::Vec2 between = b.point - a.point;
    // The factor says how far along a's direction b is crossed. With a from (0, 1) along (10, 0)
    // and b from (9, 0) along (0, 10), turn is 100, the factor 90 / 100, and the lines meet at (9,
    // 1).
    return a.point + a.direction * ((between.x * b.direction.y - between.y * b.direction.x) / turn);
}

// A strip of the sheet along a piece of the line, cut to the band.
stage::ShapeClip* strip(TextureManager* sheet, const char* frame, const BandPiece& piece,
                        stage::Vec2 from, stage::Vec2 to, stage::Color color)
{
    auto* const shape = stage::create<stage::DrawNode>();
    shape->drawPolygon({piece.begin(), piece.end()}, stage::Color::black);
    auto* const clip = stage::create<stage::ShapeClip>(shape);
    if (stage::Sprite* const picture = GetImage(sheet, from, frame)) {
        picture->setAnchorPoint({0.5f, 0});
        picture->setScaleX(stripStretch);
        // A rising piece gets a negative angle: from (0, 0) to (10, 10) this is atan2(-10, 10), or
        // -45 degrees.
        picture->setRotation(std::atan2(from.y - to.y, to.x - from.x) * 180
                             / std::numbers::pi_v<float>);
        picture->setColor(color);
        clip->addChild(picture);
    }
    return clip;
}

stage::Node* addGroup(stage::Node* reels)
{
    auto* const group = stage::create<stage::Node>();
    group->setCascadeOpacity(true);
    group->setVisible(false);
    reels->addChild(group);
    return group;
}

}

std::vector<BandPiece> payLineBand(const std::vector<stage::Vec2>& points, float thickness,
                                   bool numberAtStart, bool numberAtEnd)
{
    std::vector<BandPiece> band;
    // Written as i + 1 so that no points, or a single one, give an empty band instead of wrapping
    // below zero.
    for (std::size_t i = 0; i + 1 < points.size(); ++i) {
        const stage::Vec2 way = points[i + 1] - points[i];
        const stage::Vec2 up = stage::Vec2(-way.y, way.x).unit() * (thickness / 2);
        const bool isFirst = i == 0;
        const bool isLast = i + 2 == points.size();
        const stage::Vec2 start = points[i] + way * (isFirst && !numberAtStart ? startGap : 0);
        const stage::Vec2 end = points[i + 1] - way * (isLast && !numberAtEnd ? endGap : 0);
        BandPiece piece{start + up, end + up, end - up, start - up};
        if (!isFirst) {
            // Both pieces end where their edges meet.
            const stage::Vec2 before = points[i] - points[i - 1];
            // The reference holds only until the push_back below, which may move the pieces.
            BandPiece& last = band.back();
            // Corners 1 and 2 end a piece, 0 and 3 begin the next. For (0, 0), (10, 0), (10, 10)
            // and thickness 2 the edges y = 1 and x = 9 meet at (9, 1), the others at (11, -1). On
            // a straight run the edges are parallel and the previous corner serves both.
            last[1] = piece[0] = meeting({last[0], before}, {piece[1], way}, last[1]);
            last[2] = piece[3] = meeting({last[3], before}, {piece[2], way}, last[2]);
        }
        band.push_back(piece);
    }
    return band;
}

ZDPayLine::ZDPayLine(stage::Node* reels, TextureManager* sheet, int index,
                     const std::vector<stage::Vec2>& points, bool numberAtStart, bool numberAtEnd,
                     stage::Color color)
    : fill(addGroup(reels)), outline(addGroup(reels))
{
    const auto band = payLineBand(points, pick(10.0f, 4.2f), numberAtStart, numberAtEnd);
    for (std::size_t i = 0; i < band.size(); ++i) {
        const stage::Vec2 from = points[i];
        const stage::Vec2 to = points[i + 1];
        // Fading the lines out leaves a lit one alone.
        fill->addChild(strip(sheet, "zd_s_linefill.png", band[i], from, to, color));
        stage::ShapeClip* const empty
            = strip(sheet, "zd_s_lineoutline.png", band[i], from, to, stage::Color::white);
        empty->setCascadeOpacity(true);
        outline->addChild(empty);
    }
    // A number needs at least one point, since front() and back() of an empty vector are
    // undefined.
    if (numberAtStart)
        addNumber(reels, sheet, index + 1, points.front());
    if (numberAtEnd)
        addNumber(reels, sheet, index + 1, points.back());
}

void ZDPayLine::addNumber(stage::Node* reels, TextureManager* sheet, int number, stage::Vec2 place)
{
    if (stage::Sprite* const disc = GetImage(sheet, place, "zd_s_lineindicator.png")) {
        disc->setAnchorPoint(middle);
        reels->addChild(disc);
        numbers.push_back(disc);
    }
    stage::Label* const label = _getLabel(std::to_string(number), design::condensedFont,
                                          pick(60.0f, 27.0f), place, middle, stage::Color::white);
    reels->addChild(label);
    numbers.push_back(label);
}

void ZDPayLine::showFilled()
{
    show(fill, outline);
    // An earlier fade may have left the numbers transparent, and visibility alone wouldn't bring
    // them back.
    for (stage::Node* node : numbers)
        node->setOpacity(255);
}

void ZDPayLine::showEmpty() { show(outline, fill); }

void ZDPayLine::show(stage::Node* shown, stage::Node* hidden)
{
    for (stage::Node* node : numbers)
        node->setVisible(true);
    shown->setVisible(true);
    hidden->setVisible(false);
}

void ZDPayLine::hide()
{
    fill->setVisible(false);
    outline->setVisible(false);
}

void ZDPayLine::hideCircles()
{
    for (stage::Node* node : numbers)
        node->setVisible(false);
}

// Fades both groups, as either may be showing. Visibility stays as it is, so fading in doesn't
// reveal a group that was hidden.
void ZDPayLine::fade(float seconds, int opacity)
{
    for (stage::Node* node : numbers)
        node->runAction(stage::fadeTo(seconds, opacity));
    for (stage::Node* node : {outline, fill})
        node->runAction(stage::fadeTo(seconds, opacity));
}
