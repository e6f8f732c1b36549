/*
 * Checks the geometry, child order, opacity and life cycle of nodes. The geometry tests compare
 * boxes and converted points with values worked out by hand; the others build small families of
 * nodes and look at order, shown opacity or a log. The life cycle tests use subclasses that record
 * their callbacks, because it is the order of these calls and their pairing that other code builds
 * on, even when a callback changes the family halfway.
 */
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using namespace stage;
using testing::ElementsAre;

void expectNear(const Rect& actual, const Rect& expected, const std::string& what)
{
    // Turned boxes go through float arithmetic, so exact equality would be too strict.
    EXPECT_NEAR(actual.origin.x, expected.origin.x, 1e-3) << what;
    EXPECT_NEAR(actual.origin.y, expected.origin.y, 1e-3) << what;
    EXPECT_NEAR(actual.size.width, expected.size.width, 1e-3) << what;
    EXPECT_NEAR(actual.size.height, expected.size.height, 1e-3) << what;
}

class NodeTest: public OnStage {
protected:
    // Without an anchor given, the position is that of the bottom left corner.
    static Node* box(float x, float y, float width, float height, Vec2 anchor = {})
    {
        auto* node = create<Node>();
        node->setContentSize({width, height});
        node->setAnchorPoint(anchor);
        node->setPosition(x, y);
        return node;
    }
};

TEST_F(NodeTest, TheBoxFollowsAnchorScaleAndRotation)
{
    struct Case {
        const char* what;
        Vec2 anchor;
        float scaleX, scaleY;
        Vec3 rotation;
        Rect expected;
    };
    // The anchor is a fraction of the size and stays where the position puts it. With {0, 2} the
    // box starts at 20 - 2 * 20 = -20. With {1, 0} and a double width the right edge stays at 10,
    // so the left one is at -70. After a clockwise quarter turn about the bottom left corner the
    // width of 40 points down, from 20 to -20, and the height of 20 points right.
    const Case cases[] = {
        {"plain", {0, 0}, 1, 1, {}, {10, 20, 40, 20}},
        {"anchor in the middle", {0.5f, 0.5f}, 1, 1, {}, {-10, 10, 40, 20}},
        {"anchor outside", {0, 2}, 1, 1, {}, {10, -20, 40, 20}},
        {"the anchor is the pivot of the scale", {1, 0}, 2, 0.5f, {}, {-70, 20, 80, 10}},
        {"a quarter turn is clockwise", {0, 0}, 1, 1, {0, 0, 90}, {10, -20, 20, 40}},
        {"upside down", {0.5f, 0.5f}, 1, 1, {0, 0, 180}, {-10, 10, 40, 20}},
        {"on edge", {0, 0}, 1, 1, {90, 0, 0}, {10, 20, 40, 0}},
    };
    for (const Case& row : cases) {
        Node* node = box(10, 20, 40, 20, row.anchor);
        node->setScale(row.scaleX, row.scaleY);
        node->setRotation3D(row.rotation);
        expectNear(node->getBoundingBox(), row.expected, row.what);
    }
}

TEST_F(NodeTest, ChildrenStandFromTheirParentsBottomLeftWhateverItsAnchor)
{
    Node* parent = box(100, 100, 40, 20, {0.5f, 0.5f});
    Node* child = box(5, 5, 10, 10);
    scene->addChild(parent);
    parent->addChild(child);
    // The parent's bottom left corner is at 100 - 20, 100 - 10; the child's 5, 5 is added to that.
    EXPECT_EQ(child->toWorld({}), (Vec2{85, 95}));
    parent->setScale(2);
    parent->setRotation(90);
    const Vec2 inWorld = child->toWorld({3, 4});
    // The point is {8, 9} in the parent and {-12, -1} from its anchor. Doubled that is {-24, -2},
    // a clockwise quarter turn makes it {-2, 24}, and the parent's position brings it to {98,
    // 124}.
    EXPECT_EQ(inWorld, (Vec2{98, 124}));
    EXPECT_EQ(child->toNode(inWorld), (Vec2{3, 4}));

    child->setVisible(false);
    child->setPosition(35, 5);
    // The child reaches to 45, beyond the parent's width of 40. Those 45 doubled give the height
    // of 90 after the quarter turn, and the 20 doubled the width of 40.
    expectNear(parent->getBoundingBoxOfAll(), {80, 50, 40, 90}, "hidden children count");
}

// A subclass may answer for its picture; the node itself stands where it was put.
TEST_F(NodeTest, WhatASubclassAnswersDoesNotMoveIt)
{
    struct Thumb: Node {
        Vec2 getPosition() const override { return {1000, 1000}; }
        float getScale() const override { return 7; }
    };
    auto* thumb = create<Thumb>();
    scene->addChild(thumb);
    EXPECT_EQ(thumb->toWorld({1, 1}), (Vec2{1, 1}));
    // Has to start from the stored position; starting from the answered 1000 would end at 1010.
    thumb->runAction(moveBy(1, {10, 0}));
    thumb->runAction(moveTo(0, {10, 0}));
    frames(2, 1);
    EXPECT_EQ(thumb->toWorld({}), (Vec2{10, 0}));
}

TEST_F(NodeTest, ChildrenKeepTheOrderOfTheirZAndOfTheirAdding)
{
    const auto names = [this] {
        std::string all;
        for (const auto& child : scene->getChildren())
            all += child->getName();
        return all;
    };
    for (const auto& [name, z] : {std::pair("a", 0), {"b", 1}, {"c", 0}, {"d", -1}, {"e", 1}})
        scene->addChild(create<Node>(), z, name);
    EXPECT_EQ(names(), "dacbe");
    // The value is the same as before, yet setting it moves the node behind all others of equal z
    // in the list.
    scene->getChildByName("a")->setLocalZ(0);
    EXPECT_EQ(names(), "dcabe") << "in front of its equals";
    scene->getChildByName("d")->setLocalZ(5);
    EXPECT_EQ(names(), "cabed");
    scene->addChild(nullptr);
    scene->addChild(nullptr, 1);
    EXPECT_EQ(names(), "cabed") << "a missing picture adds nothing";
}

TEST_F(NodeTest, OpacityPassesOnlyWhereItIsSwitchedOn)
{
    auto* parent = create<Node>();
    auto* child = create<Node>();
    auto* grandchild = create<Node>();
    parent->addChild(child);
    child->addChild(grandchild);
    parent->setOpacity(128);
    child->setOpacity(128);
    EXPECT_EQ(child->getShownOpacity(), 128);
    parent->setCascadeOpacity(true);
    // 128 * 128 / 255 is about 64. The grandchild keeps its 255 until the child passes opacity on
    // as well.
    EXPECT_EQ(child->getShownOpacity(), 64);
    EXPECT_EQ(grandchild->getShownOpacity(), 255);
    child->setCascadeOpacity(true);
    EXPECT_EQ(grandchild->getShownOpacity(), 64);
    EXPECT_EQ(grandchild->getOpacity(), 255);
}

// The register of open dialogs is kept by the parent.
TEST_F(NodeTest, EveryDetachmentIsToldWhileTheParentCanStillBeRead)
{
    struct Dialog: Node {
        void setParent(Node* parent) override
        {
            // The old parent is read before the base class replaces it; afterwards there would be
            // no name to ask for.
            if (!parent)
                lost.push_back(getParent()->getName());
            Node::setParent(parent);
        }
        std::vector<std::string> lost;
    };
    // Held here so that the dialog outlives each of the three parents.
    const Ref<Dialog> dialog = create<Dialog>();
    const std::pair<const char*, std::function<void(Ref<Node>&)>> ways[] = {
        {"removed", [&](Ref<Node>&) { dialog->removeFromParent(); }},
        {"all removed", [](Ref<Node>& parent) { parent->removeAllChildren(false); }},
        {"destroyed", [](Ref<Node>& parent) { parent = nullptr; }},
    };
    for (const auto& [name, lose] : ways) {
        // Made with new so that this Ref is the only holder. A node from create may live until the
        // frame is over, but the last case needs the parent to die as soon as the Ref is cleared,
        // with its name still readable.
        Ref<Node> parent(new Node);
        parent->setName(name);
        parent->addChild(dialog.get());
        lose(parent);
        EXPECT_FALSE(dialog->getParent());
    }
    EXPECT_THAT(dialog->lost, ElementsAre("removed", "all removed", "destroyed"));
}

// Tells of its comings and goings, and does something at the first one.
struct Visitor: Node {
    // The base class goes first and passes the event to the children, which is why a child's line
    // comes before its parent's in the logs.
    void onEnter() override { Node::onEnter(), tell("enters"); }
    void onEntered() override { Node::onEntered(), tell("has entered"); }
    void onLeave() override { Node::onLeave(), tell("leaves"); }
    void onLeft() override { Node::onLeft(), tell("has left"); }
    void tell(const char* what)
    {
        log->push_back(getName() + " " + what);
        // The deed is taken out before it runs. It may cause further events on this same node, and
        // those must not start it again.
        if (deed)
            std::exchange(deed, nullptr)();
    }
    std::vector<std::string>* log = nullptr;
    std::function<void()> deed;
};

TEST_F(NodeTest, ComingAndGoingIsToldInPairsEvenWhenTheFamilyChangesMeanwhile)
{
    std::vector<std::string> log;
    const auto visitor = [&log](const char* name) {
        auto* made = create<Visitor>();
        made->setName(name);
        made->log = &log;
        return made;
    };
    const Ref<Visitor> parent = visitor("parent");
    Visitor* child = visitor("child");
    parent->addChild(child);
    // Runs while the parent is still in the middle of entering its children, so one child is added
    // and another removed from the very list being worked through.
    child->deed = [&] {
        parent->addChild(visitor("late one"));
        child->removeFromParent();
    };
    scene->addChild(parent.get());
    // The late one enters at once and only once. The child was gone before the second round, so it
    // never "has entered", but it is still told that it leaves and has left.
    EXPECT_THAT(log,
                ElementsAre("child enters", "late one enters", "child leaves", "child has left",
                            "parent enters", "late one has entered", "parent has entered"));
    log.clear();
    parent->removeFromParent();
    EXPECT_THAT(
        log,
        ElementsAre("late one leaves", "parent leaves", "late one has left", "parent has left"));
}

TEST_F(NodeTest, TheShapeOfAClipComesAndGoesWithIt)
{
    std::vector<std::string> log;
    auto* shape = create<Visitor>();
    // The shape is given to the clip and not added as a child, so its events arrive only if the
    // clip passes them on.
    shape->setName("shape");
    shape->log = &log;
    auto* clip = create<ShapeClip>(shape);
    scene->addChild(clip);
    clip->removeFromParent();
    EXPECT_THAT(log,
                ElementsAre("shape enters", "shape has entered", "shape leaves", "shape has left"));
}

}
