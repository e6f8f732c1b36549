/*
 * Turns the pictures of a tree walk into flat lists: vertices in world points, items that name a
 * range of them, and clips that items name by index. Places, open clips and defaults are stacks,
 * so what is entered or pushed must be left or popped in turn. Triangles pass through itemFor,
 * which lengthens the last item or starts another; while a shape is drawn they go to a second list
 * of items. Sorting waits until the items are asked for.
 */
#include "stage/drawing/Canvas.h"

#include "stage/Node.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace stage {
namespace {

std::uint8_t toByte(float part)
{
    // Adding 0.5 rounds to the nearest: a part of 0.5 gives 127.5 + 0.5 = 128.
    return static_cast<std::uint8_t>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f);
}

bool isUpright(const Transform& transform)
{
    const float size = std::abs(transform.a) + std::abs(transform.b) + std::abs(transform.c)
        + std::abs(transform.d);
    // A rectangle stays parallel to the axes when b and c are nearly 0, or a and d are, as after a
    // quarter turn. The limit is relative, so scaling doesn't change the answer.
    const float slant = std::min(std::abs(transform.b) + std::abs(transform.c),
                                 std::abs(transform.a) + std::abs(transform.d));
    return slant <= size * 1e-4f;
}

Quad solidQuad(const Rect& rect)
{
    Quad quad;
    quad.bottomLeft.position = {rect.minX(), rect.minY()};
    quad.bottomRight.position = {rect.maxX(), rect.minY()};
    quad.topLeft.position = {rect.minX(), rect.maxY()};
    quad.topRight.position = {rect.maxX(), rect.maxY()};
    return quad;
}

}

Canvas::Canvas() { clear(); }

void Canvas::clear()
{
    // Each stack keeps a base entry, so that back() is valid before the first node enters; clip 0
    // is the one that allows everything.
    places.assign(1, Place());
    clips.assign(1, Clip());
    openClips.assign(1, 0);
    defaults.assign(1, Look());
    items.clear();
    shapeItems.clear();
    vertices.clear();
    shapeDepth = 0;
    layerStart = 0;
    sorted = true;
}

void Canvas::enter(const Node& node)
{
    const Place outer = places.back();
    Place place;
    place.transform = outer.transform * node.getNodeToParentTransform();
    place.opacity = outer.passedOn * static_cast<float>(node.getOpacity()) / 255;
    // A node that doesn't cascade lets its children start from 1 again, however faded its own
    // parents are.
    place.passedOn = node.cascadesOpacityToChildren() ? place.opacity : 1;
    place.globalZ = node.getGlobalZ();
    places.push_back(place);
}

CanvasVertex Canvas::toWorld(const Vertex& vertex) const
{
    const Place& place = places.back();
    const float opacity = vertex.color.a * place.opacity;
    return {place.transform.apply(vertex.position),
            {toByte(vertex.color.r * opacity), toByte(vertex.color.g * opacity),
             toByte(vertex.color.b * opacity), toByte(opacity)},
            vertex.texture};
}

bool Canvas::isClippedAway(std::span<const CanvasVertex> corners) const
{
    const Clip& clip = clips[openClips.back()];
    if (!clip.hasBox)
        return false;
    // Only corners that all lie beyond the same side prove that nothing shows. A quad that passes
    // a corner of the box diagonally is kept and left to the painter's clipping.
    const auto all = [&](auto outside) { return std::ranges::all_of(corners, outside); };
    return clip.box.isEmpty()
        || all([&](const CanvasVertex& at) { return at.position.x <= clip.box.minX(); })
        || all([&](const CanvasVertex& at) { return at.position.x >= clip.box.maxX(); })
        || all([&](const CanvasVertex& at) { return at.position.y <= clip.box.minY(); })
        || all([&](const CanvasVertex& at) { return at.position.y >= clip.box.maxY(); });
}

// What has faded out completely leaves no trace, unless a program thinks otherwise.
bool Canvas::isFadedOut(const Look& look) const { return getOpacity() <= 0 && !look.program; }

void Canvas::addQuads(std::span<const Quad> quads, const Look& look)
{
    if (isFadedOut(look))
        return;
    for (const Quad& quad : quads) {
        const CanvasVertex corners[] = {toWorld(quad.bottomLeft), toWorld(quad.bottomRight),
                                        toWorld(quad.topLeft), toWorld(quad.topRight)};
        if (isClippedAway(corners))
            continue;
        // The item comes before its vertices, because a new one takes the present end of the list
        // as its first.
        itemFor(look).count += 6;
        for (const int corner : {0, 1, 2, 1, 3, 2})
            vertices.push_back(corners[corner]);
    }
}

void Canvas::addTriangles(std::span<const Vertex> triangles, const Look& look)
{
    if (triangles.empty() || isFadedOut(look))
        return;
    itemFor(look).count += static_cast<int>(triangles.size());
    for (const Vertex& vertex : triangles)
        vertices.push_back(toWorld(vertex));
}

void Canvas::addCustom(std::function<void()> function)
{
    if (shapeDepth == 0)
        addItem().custom = std::move(function);
}

void Canvas::pushDefaults(Program* program, Blend blend)
{
    // Starts from the outer defaults, so a null program or Normal blending keeps what is already
    // set.
    Look look = defaults.back();
    if (program)
        look.program = program;
    if (blend != Blend::Normal)
        look.blend = blend;
    defaults.push_back(look);
}

DrawItem& Canvas::itemFor(Look look)
{
    // Defaults are filled in before the comparison, so that a picture that names a look and one
    // that inherits it can share an item.
    if (!look.program)
        look.program = defaults.back().program;
    if (look.blend == Blend::Normal)
        look.blend = defaults.back().blend;

    std::vector<DrawItem>& list = shapeDepth ? shapeItems : items;
    // An earlier shape's items are closed: its clip has already counted them.
    const std::size_t firstOpen = shapeDepth ? firstShapeItem : 0;
    if (list.size() > firstOpen) {
        // The vertices must join on directly as well. A shape drawn in between puts its own into
        // the same list, and a longer range would take them in.
        DrawItem& last = list.back();
        const bool goesOn = !last.custom && last.texture == look.texture
            && last.program == look.program && last.uniforms == look.uniforms
            && last.blend == look.blend && last.globalZ == places.back().globalZ
            && last.clip == openClips.back()
            && last.first + last.count == static_cast<int>(vertices.size());
        if (goesOn)
            return last;
    }
    DrawItem& item = addItem();
    item.texture = look.texture;
    item.program = look.program;
    item.uniforms = look.uniforms;
    item.blend = look.blend;
    return item;
}

DrawItem& Canvas::addItem()
{
    std::vector<DrawItem>& list = shapeDepth ? shapeItems : items;
    DrawItem& item = list.emplace_back();
    item.globalZ = places.back().globalZ;
    item.order = static_cast<int>(list.size());
    item.clip = openClips.back();
    item.first = static_cast<int>(vertices.size());
    // Comparing with the neighbour is enough: one step down in global z calls for a sort.
    if (shapeDepth == 0 && items.size() > 1)
        sorted = sorted && items[items.size() - 2].globalZ <= item.globalZ;
    return item;
}

void Canvas::openClip(Clip clip)
{
    clip.outer = openClips.back();
    const Clip& outer = clips[clip.outer];
    // The box is cut to the outer one here, so the painter needs a single box and no walk through
    // the outer clips.
    if (outer.hasBox)
        clip.box = clip.hasBox ? clip.box.cutTo(outer.box) : outer.box;
    clip.hasBox = clip.hasBox || outer.hasBox;
    openClips.push_back(static_cast<int>(clips.size()));
    clips.push_back(clip);
}

void Canvas::pushClip(const Rect& rect)
{
    if (shapeDepth > 0) {
        // Repeats the open clip, so that the matching popClip finds an entry to remove.
        openClips.push_back(openClips.back());
        return;
    }
    if (isUpright(getTransform())) {
        Clip clip;
        clip.hasBox = true;
        clip.box = getTransform().apply(rect);
        openClip(clip);
        return;
    }
    // A turned rectangle can't be a box along the axes, so its solid quad becomes a shape.
    const Quad quad = solidQuad(rect);
    pushShape([&](Canvas& canvas) { canvas.addQuad(quad, {}); }, 0);
}

void Canvas::pushShape(const std::function<void(Canvas&)>& drawShape, float alphaThreshold)
{
    if (shapeDepth > 0) {
        openClips.push_back(openClips.back());
        return;
    }
    Clip clip;
    clip.hasShape = true;
    clip.alphaThreshold = alphaThreshold;
    firstShapeItem = shapeItems.size();
    clip.firstShapeItem = static_cast<int>(firstShapeItem);

    // Same transform, but full opacity: a faded parent would otherwise make the shape vanish and
    // clip away everything.
    Place place = places.back();
    place.opacity = place.passedOn = 1;
    places.push_back(place);
    openClips.push_back(0);
    ++shapeDepth;
    drawShape(*this);
    --shapeDepth;
    openClips.pop_back();
    places.pop_back();

    clip.shapeItemCount = static_cast<int>(shapeItems.size()) - clip.firstShapeItem;
    // Opened only after drawing, so that the shape isn't clipped by itself and its item count is
    // known.
    openClip(clip);
}

// Sorts what is there first; later sorts begin at layerStart and leave it in place.
void Canvas::beginLayer() { layerStart = getItems().size(); }

const std::vector<DrawItem>& Canvas::getItems()
{
    // The order breaks ties, as this sort alone doesn't keep equal items in place: global z 0, 1,
    // 0 with orders 1, 2, 3 comes out as 1, 3, 2.
    if (!sorted)
        std::ranges::sort(items.begin() + static_cast<std::ptrdiff_t>(layerStart), items.end(), {},
                          [](const DrawItem& item) { return std::pair(item.globalZ, item.order); });
    sorted = true;
    return items;
}

}
