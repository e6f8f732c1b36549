#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"
#include "stage/Program.h"
#include "stage/Texture.h"

#include <functional>
#include <span>
#include <vector>

namespace stage {

class Node;

// How new colours meet those below. Colours are multiplied by their opacity on the way, so
// "additive" fades out like everything else.
enum class Blend { Normal, Additive, None };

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

// Where drawing is allowed: a world-space box, a shape from other pictures, or both. Clips are
// kept by what is drawn, so re-ordering by global z leaves them right.
struct Clip : Counted {
    Ref<Clip> outer;
    bool hasRect = false;
    Rect rect; // in world points
    std::vector<struct DrawItem> mask; // pixels of it above the threshold are allowed
    float alphaThreshold = 0;
    bool inverted = false;
};

// One piece of a frame: triangles of one look, or a function to run at this place.
struct DrawItem {
    float globalZ = 0;
    Ref<Texture> texture; // null: plain colour
    Ref<Program> program;
    Uniforms uniforms;
    Blend blend = Blend::Normal;
    Ref<Clip> clip;
    std::vector<Vertex> triangles; // in world points, three vertices each
    std::function<void()> custom;
};

// The look that a picture is drawn with.
struct Look {
    Texture* texture = nullptr;
    Program* program = nullptr; // null: the standard one
    const Uniforms* uniforms = nullptr;
    Blend blend = Blend::Normal;
};

// What one pass draws, in order: nodes add to it as the tree is walked, the painter plays it, and
// a test can read it without any screen. Neighbours of one look become one item.
//
// While a node draws, the canvas stands in that node's space; colours come in as the node's own
// and leave with the opacity that shows.
class Canvas {
public:
    // Walking the tree: everything until `leave` belongs to this node.
    void enter(const Node& node);
    void leave();

    const Transform& getTransform() const { return places.back().transform; }
    // Of the node that is being drawn, 0 to 1, with all that parents pass on.
    float getOpacity() const { return places.back().opacity; }

    void addQuads(std::span<const Quad> quads, const Look& look);
    void addTriangles(std::span<const Vertex> vertices, const Look& look);
    // Runs in the drawing pass at this place in the order; not while nothing is painted.
    void addCustom(std::function<void()> function);

    // In the current node's space. Clips nest.
    void pushClip(const Rect& rect);
    // What `drawMask` adds is the shape, not a picture.
    void pushMask(const std::function<void(Canvas&)>& drawMask, float alphaThreshold,
                  bool inverted);
    void popClip();

    // Sorted by global z, equal ones in the order of adding.
    const std::vector<DrawItem>& getItems();
    void clear();

private:
    struct Place {
        Transform transform;
        float opacity = 1;
        float passedOn = 1;
        float globalZ = 0;
    };
    std::vector<Place> places{1};
    std::vector<Ref<Clip>> clips;
    std::vector<DrawItem> items;
    bool sorted = true;
};

}
