#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"
#include "stage/drawing/Program.h"
#include "stage/drawing/Texture.h"

#include <cstdint>
#include <functional>
#include <span>
#include <vector>

namespace stage {

class Node;

// How new colours meet those below. Colours are multiplied by their opacity on the way, so
// "additive" fades out like everything else.
enum class Blend { Normal, Additive };

struct Vertex {
    Vec2 position;
    ColorF color;
    Vec2 texture; // 0 to 1, rows from the top
};

struct Quad {
    Vertex bottomLeft;
    Vertex bottomRight;
    Vertex topLeft;
    Vertex topRight;
};

// The look that a picture is drawn with.
struct Look {
    Texture* texture = nullptr; // null: plain colour
    Program* program = nullptr; // null: the standard one
    const Uniforms* uniforms = nullptr;
    Blend blend = Blend::Normal;
};

// A corner on its way to the screen: in world points, its colour multiplied by its opacity.
struct CanvasVertex {
    Vec2 position;
    std::uint8_t color[4]; // red, green, blue, opacity
    Vec2 texture;
};

// One piece of a frame: triangles of one look, or a function to run at this place.
struct DrawItem {
    float globalZ = 0;
    int order = 0;
    Ref<const Texture> texture;
    Ref<const Program> program;
    Ref<const Uniforms> uniforms;
    Blend blend = Blend::Normal;
    int clip = 0; // its place among the canvas's clips
    int first = 0; // of the canvas's vertices, three for a triangle
    int count = 0;
    std::function<void()> custom;
};

// Where drawing is allowed: inside a world-space box, inside a shape made of other pictures, and
// inside the outer clip. Items name their clip, so sorting by global z leaves them right.
struct Clip {
    int outer = -1; // the first clip, which allows everything, has none
    bool hasBox = false;
    Rect box; // already cut to the outer ones
    bool hasShape = false;
    int firstShapeItem = 0;
    int shapeItemCount = 0;
    float alphaThreshold = 0; // pixels of the shape above it are allowed
};

// What one pass draws, in order: nodes add to it as the tree is walked, the painter plays it, and
// a test can read it without any screen. Neighbours of one look become one item. A canvas is
// cleared and used again from frame to frame, and then needs no new memory.
//
// While a node draws, the canvas stands in that node's space; colours come in as the node's own
// and leave with the opacity that shows.
class Canvas {
public:
    Canvas();

    // Walking the tree: everything until `leave` belongs to this node.
    void enter(const Node& node);
    void leave() { places.pop_back(); }

    const Transform& getTransform() const { return places.back().transform; }
    // Of the node that is being drawn, 0 to 1, with all that parents pass on. Vertices don't
    // hold it yet: the canvas multiplies them by it.
    float getOpacity() const { return places.back().opacity; }

    void addQuad(const Quad& quad, const Look& look) { addQuads({&quad, 1}, look); }
    void addQuads(std::span<const Quad> quads, const Look& look);
    void addTriangles(std::span<const Vertex> vertices, const Look& look);
    // Runs in the drawing pass at this place in the order; not while nothing is painted.
    void addCustom(std::function<void()> function);

    // Program and blending for pictures that have none of their own, until `popDefaults`.
    void pushDefaults(Program* program, Blend blend);
    void popDefaults() { defaults.pop_back(); }

    // In the current node's space. Clips nest.
    void pushClip(const Rect& rect);
    // What `drawShape` adds is the shape, not a picture. It counts at its own opacity, whatever
    // its surroundings pass on, and clips inside it have no effect.
    void pushShape(const std::function<void(Canvas&)>& drawShape, float alphaThreshold);
    void popClip() { openClips.pop_back(); }

    // What comes from now on stands above all that is there, whatever its global z.
    void beginLayer();

    // Sorted by global z, equal ones in the order of adding.
    const std::vector<DrawItem>& getItems();
    const std::vector<DrawItem>& getShapeItems() const { return shapeItems; }
    const std::vector<Clip>& getClips() const { return clips; }
    const std::vector<CanvasVertex>& getVertices() const { return vertices; }
    void clear();

private:
    struct Place {
        Transform transform;
        float opacity = 1;
        float passedOn = 1;
        float globalZ = 0;
    };

    // The item that new triangles of this look belong to.
    DrawItem& itemFor(Look look);
    DrawItem& addItem();
    CanvasVertex toWorld(const Vertex& vertex) const;
    bool isFadedOut(const Look& look) const;
    bool isClippedAway(std::span<const CanvasVertex> corners) const;
    void openClip(Clip clip);

    std::vector<Place> places;
    std::vector<Clip> clips;
    std::vector<int> openClips;
    std::vector<Look> defaults;
    std::vector<DrawItem> items;
    std::vector<DrawItem> shapeItems;
    std::vector<CanvasVertex> vertices;
    int shapeDepth = 0;
    std::size_t firstShapeItem = 0; // of the shape that is being drawn
    std::size_t layerStart = 0;
    bool sorted = true;
};

}
