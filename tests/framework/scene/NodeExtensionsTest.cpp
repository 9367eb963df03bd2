#include "SceneTest.h"

#include "framework/scene/ZQGameObjectExtensions.h"
#include "framework/scene/ZQRectTransformExtensions.h"

using namespace ZQRectTransformExtensions;

TEST(NodeExtensionsTest, SidesMoveAloneAndBoxesKeepTheirSize)
{
    struct Case
    {
        void (*set)(Node&, float);
        float value;
        Rect offsets;
    };
    const Case cases[] = {
        {&SetX, 5, {{5, 2}, {15, 12}}},
        {&SetY, 20, {{1, 10}, {11, 20}}},
        {&SetAnchoredTop, 3, {{1, 2}, {11, -3}}},
        {&SetAnchoredBottom, 4, {{1, 4}, {11, 12}}},
        {&SetAnchoredLeft, 6, {{6, 2}, {11, 12}}},
        {&SetAnchoredRight, 7, {{1, 2}, {-7, 12}}},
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

TEST(NodeExtensionsTest, ABoxHoldsItsLeftAndLowerEdge)
{
    Node rt("panel");
    SetSize(rt, 4, 2);
    rt.SetAt({10, 10});
    EXPECT_TRUE(IsPositionInRect(rt, {8, 9}));
    EXPECT_FALSE(IsPositionInRect(rt, {12, 10}));
    EXPECT_FALSE(IsPositionInRect(rt, {10, 11}));
}

using NodeChildrenTest = SceneTest;

TEST_F(NodeChildrenTest, AllChildrenGoButTheOnesToKeep)
{
    Node& slot = Node::New("slot");
    Node& kept = Node::New("fix_node", &slot);
    Node::New("vase", &slot);
    Node& alsoKept = Node::New("fix_node", &slot);
    ZQGameObjectExtensions::RemoveChildren(slot, "fix_node");
    EXPECT_EQ(slot.Children(), (std::vector{&kept, &alsoKept}));
    ZQGameObjectExtensions::SetAllChildrenActive(slot, false);
    EXPECT_FALSE(kept.IsActive() || alsoKept.IsActive());
    ZQGameObjectExtensions::RemoveChildren(slot);
    EXPECT_TRUE(slot.Children().empty());
}
