/*
 * Draws a share of a sprite as a fan of triangles for a sector or as one smaller quad for a bar.
 * The sprite is held without becoming a child; draw asks it for quad and look each time, so
 * changes to it show. Both shapes are worked out in fractions of the unit square, which inside()
 * turns into positions and texture coordinates.
 */
#include "stage/nodes/ProgressPicture.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace stage {

bool ProgressPicture::init(Sprite* picture)
{
    if (!picture || !Node::init())
        return false;
    this->picture = picture;
    setAnchorPoint({0.5f, 0.5f});
    setContentSize(picture->getContentSize());
    return true;
}

void ProgressPicture::setPercentage(float percentage)
{
    this->percentage = std::clamp(percentage, 0.0f, 100.0f);
}

void ProgressPicture::setColor(Color color)
{
    // The vertices take their color from the sprite's quad, so the color has to reach the sprite
    // too.
    Node::setColor(color);
    picture->setColor(color);
}

namespace {

// The place at fractions of a quad, both from the bottom left corner.
Vertex inside(const Quad& quad, Vec2 at)
{
    const Vec2 right = quad.bottomRight.position - quad.bottomLeft.position;
    const Vec2 up = quad.topLeft.position - quad.bottomLeft.position;
    const Vec2 textureRight = quad.bottomRight.texture - quad.bottomLeft.texture;
    const Vec2 textureUp = quad.topLeft.texture - quad.bottomLeft.texture;
    return {quad.bottomLeft.position + right * at.x + up * at.y, quad.bottomLeft.color,
            quad.bottomLeft.texture + textureRight * at.x + textureUp * at.y};
}

// Where the ray from the middle at a part of a whole turn, clockwise from the top, leaves the
// unit square.
Vec2 onEdge(float turn)
{
    const float angle = turn * 2 * std::numbers::pi_v<float>;
    const Vec2 ray{std::sin(angle), std::cos(angle)};
    // The longer component is scaled to half a side: an eighth of a turn gives {1, 1}, a quarter
    // {1, 0.5}. Sine and cosine are never zero together, so neither is the divisor.
    return Vec2{0.5f, 0.5f} + ray * (0.5f / std::max(std::abs(ray.x), std::abs(ray.y)));
}

std::vector<Vertex> sector(const Quad& quad, float part, bool reversed)
{
    // The outline bends at the corners, so a triangle has to end at those passed: 0.3 gives the
    // turns 0, 0.125 and 0.3, thus two triangles.
    std::vector<float> turns{0};
    for (const float corner : {0.125f, 0.375f, 0.625f, 0.875f})
        if (corner < part)
            turns.push_back(corner);
    turns.push_back(part);

    std::vector<Vertex> triangles;
    for (std::size_t at = 1; at < turns.size(); ++at)
        for (const Vec2 corner : {Vec2{0.5f, 0.5f}, onEdge(turns[at - 1]), onEdge(turns[at])})
            triangles.push_back(inside(quad, {reversed ? 1 - corner.x : corner.x, corner.y}));
    return triangles;
}

}

void ProgressPicture::draw(Canvas& canvas)
{
    const float part = percentage / 100;
    if (part <= 0 || picture->getTextureRect().isEmpty())
        return;
    const Quad whole = picture->getQuad();
    const Look look{picture->getTexture(), picture->getProgram(), nullptr, picture->getBlend()};
    if (shape == Shape::Radial) {
        canvas.addTriangles(sector(whole, part, reversed), look);
        return;
    }
    const float shown = reversed ? 1 - part : part;
    // With a change of {1, 0}, the midpoint {0, 0.5} and 0.25 shown, the bar runs from {0, 0} to
    // {0.25, 1}; a midpoint x of 1 would start it at 0.75.
    const Vec2 size{1 - barChange.x * (1 - shown), 1 - barChange.y * (1 - shown)};
    const Vec2 from{midpoint.x * (1 - size.x), midpoint.y * (1 - size.y)};
    const Vec2 to = from + size;
    canvas.addQuad({inside(whole, from), inside(whole, {to.x, from.y}),
                    inside(whole, {from.x, to.y}), inside(whole, to)},
                   look);
}

}
