/*
 * Checks the extension functions for nodes: moving the edges of a box, hit tests, removing and
 * searching children, sizing images and choosing a camera. The box tests work on a bare Node,
 * while the others use SceneTest because they need a tree, components or cameras in a scene.
 */
#include "SceneTest.h"

#include "asleep/framework/ZQCoreExtensions.h"
#include "asleep/framework/ZQRectTransformExtensions.h"
#include "engine/assets/Sprite.h"
#include "engine/drawing/Screen.h"
#include "engine/ui/Image.h"
#include "framework/scene/ZQGameObjectExtensions.h"

using namespace ZQRectTransformExtensions;

TEST(NodeExtensionsTest, SettersMoveOneEdgeOrTheWholeBox)
{
    struct Case
    {
        Node& (*set)(Node&, float);
        float value;
        Rect offsets;
    };
    // The box starts at (1, 2) to (11, 12). SetX(5) puts its left edge at 5, although the pivot
    // lies a quarter of the way across, and keeps the width of 10. SetAnchoredTop and SetRight
    // take a distance inwards, so 3 and 7 are stored as -3 and -7.
    const Case cases[] = {
        {&SetX, 5, {{5, 2}, {15, 12}}},           {&SetY, 20, {{1, 10}, {11, 20}}},
        {&SetTop, 21, {{1, 11}, {11, 21}}},       {&SetBottom, 8, {{1, 2}, {11, 8}}},
        {&SetAnchoredTop, 3, {{1, 2}, {11, -3}}}, {&SetAnchoredBottom, 4, {{1, 4}, {11, 12}}},
        {&SetLeft, 6, {{6, 2}, {11, 12}}},        {&SetRight, 7, {{1, 2}, {-7, 12}}},
    };
    for (const Case& wanted : cases)
    {
        Node rt("panel");
        rt.SetPivot({0.25f, 1});
        SetOffsets(rt, {{1, 2}, {11, 12}});
        wanted.set(rt, wanted.value);
        EXPECT_EQ(Offsets(rt), wanted.offsets) << wanted.value;
    }
}

TEST(NodeExtensionsTest, ABoxContainsItsLeftAndBottomEdges)
{
    Node rt("panel");
    SetSize(rt, 4, 2);
    // The box spans 8 to 12 across and 9 to 11 upwards. Its right and top edges are outside, so of
    // two boxes side by side only one contains a point on the shared edge.
    rt.SetAt({10, 10});
    EXPECT_TRUE(IsPositionInRect(rt, {8, 9}));
    EXPECT_FALSE(IsPositionInRect(rt, {12, 10}));
    EXPECT_FALSE(IsPositionInRect(rt, {10, 11}));
}

using NodeTreeTest = SceneTest;

TEST_F(NodeTreeTest, RemovesAllChildrenButTheNamedOnes)
{
    Node& slot = Node::New("slot");
    Node& kept = Node::New("fix_node", &slot);
    Node::New("vase", &slot);
    Node& alsoKept = Node::New("fix_node", &slot);
    ZQGameObjectExtensions::RemoveChildren(slot, "fix_node");
    // Every child of that name stays, not just the first, and in the old order.
    EXPECT_EQ(slot.Children(), (std::vector{&kept, &alsoKept}));
    ZQGameObjectExtensions::SetAllChildrenActive(slot, false);
    EXPECT_FALSE(kept.IsActive() || alsoKept.IsActive());
    // Without a name nothing is spared, not even the children just made inactive.
    ZQGameObjectExtensions::RemoveChildren(slot);
    EXPECT_TRUE(slot.Children().empty());
}

TEST_F(NodeTreeTest, RoutesAndSearchesFollowTheTree)
{
    using namespace ZQGameObjectExtensions;
    Node& a = Node::New("A");
    Node& c = Node::New("C", &Node::New("B", &a));
    EXPECT_EQ(GetRoute(c, "."), "A.B.C");
    EXPECT_EQ(GetRoute(a), "A");

    Image& image = GetOrAddComponent<Image>(c);
    c.SetActive(false);
    // The image is two levels below A on an inactive node, and is still found.
    EXPECT_EQ(GetComponentOrInChindren<Image>(a), &image);
    // The entry already there shows that results are appended. The first search adds nothing
    // because C is inactive; the second adds the image once.
    std::vector<Image*> found{nullptr};
    GetComponentsInScene(found);
    GetComponentsInScene(found, Node::Which::All);
    EXPECT_EQ(found, (std::vector<Image*>{nullptr, &image}));
}

TEST_F(NodeTreeTest, AnImageTakesTheSizeOfItsSpriteIfItHasOne)
{
    Node& node = SetSize(Node::New("icon"), 3, 4);
    Image& image = node.Add<Image>();
    // Without a sprite there is no size to take, so the node keeps its 3 by 4.
    UpdateImageSpriteSize(image);
    EXPECT_EQ(node.Size(), (Vec2{3, 4}));
    image.SetSprite(Sprite::Load("btn_close"));
    UpdateImageSpriteSize(image);
    EXPECT_EQ(node.Size(), image.GetSprite()->Size());
}

TEST_F(NodeTreeTest, TheMainCameraIsPreferred)
{
    Camera& ui = Node::New("ui").Add<Camera>();
    // A camera that draws only the UI layer is returned for want of another, but ToWorldPosition
    // gives no position with it.
    ui.layers = {Layer::UI};
    EXPECT_EQ(ZQGameObjectExtensions::GetCurrentSceneCamera(), &ui);
    EXPECT_EQ(ZQCoreExtensions::ToWorldPosition({}), std::nullopt);

    Camera& main = Node::New("main").Add<Camera>();
    main.GetNode().SetPosition(Vec3{5, 0, -10});
    EXPECT_EQ(ZQGameObjectExtensions::GetCurrentSceneCamera(), &main);
    // The middle of the screen, 4 units in front of a camera at z = -10, lies at z = -6.
    const Vec3 center = *ZQCoreExtensions::ToWorldPosition(Screen::Size() / 2, 4);
    EXPECT_NEAR((center - Vec3{5, 0, -6}).Length(), 0, 1e-4);
}
