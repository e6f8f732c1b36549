/*
 * Maps progress to a point on a chain of segments, and a position back to its distance along the
 * chain. setPoints stores the segment lengths that both directions read, then looks up the last
 * emitted position on the new path to choose the step from which emission goes on.
 */
#include "ui/particles/PolyLinePathParticleSystem.h"

#include <algorithm>
#include <limits>

using stage::Vec2;

namespace {

constexpr float onTheLine = 0.25f; // points

float distanceToSegment(Vec2 point, Vec2 from, Vec2 to, float length, float& along)
{
    const Vec2 way = point - from;
    const Vec2 ahead = (to - from).unit();
    // The clamp keeps the foot point on the segment, so a point beyond an end is measured to that
    // end.
    along = std::clamp(way.x * ahead.x + way.y * ahead.y, 0.0f, length);
    return point.distanceTo(from + ahead * along);
}

}

void PolyLinePathParticleSystem::setPoints(std::vector<Vec2> newPoints)
{
    // Without earlier points there is no place to resume from, and the step stays 0.
    const bool first = points.empty();
    points = std::move(newPoints);
    // The closed flag takes effect here, so it has to be set before the points.
    if (closed && !points.empty())
        points.push_back(points.front());
    segmentLengths.clear();
    totalLength = 0;
    for (std::size_t i = 1; i < points.size(); ++i) {
        segmentLengths.push_back(points[i - 1].distanceTo(points[i]));
        totalLength += segmentLengths.back();
    }
    step = 0;
    // Halfway along a path of 40 steps this resumes at step 20; the modulo turns the very end into
    // step 0.
    if (!first && totalLength > 0 && steps > 0)
        step = static_cast<int>(distanceOf(lastPosition) / totalLength * static_cast<float>(steps))
            % steps;
}

float PolyLinePathParticleSystem::distanceOf(Vec2 position) const
{
    float start = 0;
    float nearest = std::numeric_limits<float>::max();
    float distance = 0;
    for (std::size_t i = 0; i < segmentLengths.size(); ++i) {
        float along = 0;
        if (distanceToSegment(position, points[i], points[i + 1], segmentLengths[i], along)
            <= onTheLine)
            return start + along;
        // Off the line, the nearest corner decides, and its distance from the start is remembered.
        if (position.distanceTo(points[i]) < nearest) {
            nearest = position.distanceTo(points[i]);
            distance = start;
        }
        start += segmentLengths[i];
    }
    // The last point starts no segment, so it is compared here; the caller's check for a positive
    // length guarantees that it exists.
    return position.distanceTo(points.back()) < nearest ? start : distance;
}

Vec2 PolyLinePathParticleSystem::getPosForProgress(float progress)
{
    // With segments of 30 and 10, progress 0.875 is a way of 35: 30 are used up by the first
    // segment and the point lies 5 into the second.
    float way = std::clamp(progress, 0.0f, 1.0f) * totalLength;
    for (std::size_t i = 0; i < segmentLengths.size(); ++i) {
        if (way <= segmentLengths[i])
            return points[i] + (points[i + 1] - points[i]).unit() * way;
        way -= segmentLengths[i];
    }
    return points.empty() ? Vec2() : points.back();
}
