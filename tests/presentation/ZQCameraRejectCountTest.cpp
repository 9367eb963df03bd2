/*
 * Checks that sprites, figures and animators are switched off when they are far outside the
 * camera's view and on again when they return. The fixture puts the culling component on a camera
 * at the origin, and the tests place objects at chosen distances, run some frames and read their
 * enabled state. Marker components exempt an object or only its animator, and another marks
 * sprites that come back after a long absence.
 */
#include "presentation/camera/ZQCameraRejectCount.h"

#include "SceneTest.h"
#include "engine/drawing/Camera.h"

namespace
{
// The view reaches 7.2 units to the sides and 3.6 up and down.
class CameraRejectTest : public SceneTest
{
protected:
    CameraRejectTest() : camera(Node::New("camera"))
    {
        camera.Add<Camera>();
        camera.Add<ZQCameraRejectCount>();
    }

    static SpriteRenderer& AddSprite(Vec2 at)
    {
        Node& node = Node::New("sprite");
        node.SetPosition(at);
        node.SetPivot({0.5f, 0.5f});
        return node.Add<SpriteRenderer>();
    }

    Node& camera;
};

TEST_F(CameraRejectTest, CullsSpritesOutsideTheMargin)
{
    const SpriteRenderer &near = AddSprite({16.2f, 0}), &far = AddSprite({18.2f, 0}), &above = AddSprite({0, 14.6f});
    SpriteRenderer& kept = AddSprite({50, 0});
    kept.GetNode().Add<ZQCameraRejectDisable>();
    Run(0.2);
    EXPECT_TRUE(near.IsEnabled());
    EXPECT_FALSE(far.IsEnabled());
    EXPECT_FALSE(above.IsEnabled());
    EXPECT_TRUE(kept.IsEnabled());

    // A slow pan takes effect within ten frames, a jump at once.
    camera.SetPosition(Vec2{0.9f, 0});
    Run(0.2);
    // From 0.9 the sprite is 17.3 units away and stays off, while from 1.1 it is 17.1 away and
    // comes on. The limit thus lies about 10 units beyond the view's 7.2.
    EXPECT_FALSE(far.IsEnabled());
    camera.SetPosition(Vec2{1.1f, 0});
    Run(0.2);
    EXPECT_TRUE(far.IsEnabled());
    camera.SetPosition(Vec2{0, 30});
    Run(0);
    EXPECT_FALSE(far.IsEnabled());
    camera.SetPosition(Vec2{0, 0});
    Run(0);
    EXPECT_TRUE(near.IsEnabled());

    // A new sprite joins when the list is rebuilt.
    const SpriteRenderer& late = AddSprite({30, 0});
    Run(5.2);
    EXPECT_FALSE(late.IsEnabled());
}

TEST_F(CameraRejectTest, CullsFiguresByPosition)
{
    Node &above = Node::New("above"), &beyond = Node::New("beyond");
    Node& animated = Node::New("animated");
    for (Node* node : {&above, &beyond, &animated})
    {
        node->Add<Figure>();
        node->GetOrAdd<Animator>();
    }
    animated.Add<ZQCameraRejectDisableAnimator>();
    animated.SetPosition(Vec2{30, 0});
    above.SetPosition(Vec2{0, 17});
    above.Get<Animator>()->SetEnabled(false);
    // Figures get more room than sprites: one at height 17 stays on, though a sprite at 14.6 is
    // culled.
    beyond.SetPosition(Vec2{0, 17.5f});
    Run(0.2);
    EXPECT_TRUE(above.Get<Figure>()->IsEnabled());
    EXPECT_FALSE(above.Get<Animator>()->IsEnabled()) << "paused by the game, and never culled";
    EXPECT_FALSE(beyond.Get<Figure>()->IsEnabled());
    EXPECT_FALSE(beyond.Get<Animator>()->IsEnabled());
    EXPECT_TRUE(animated.Get<Animator>()->IsEnabled());
}

TEST_F(CameraRejectTest, MarksASpriteThatReturnsAfterALongTime)
{
    Node& sprite = AddSprite({0, 0}).GetNode();
    // The short absence comes first, because a mark left by the long one could make the check for
    // no mark fail.
    for (const auto& [secondsAway, isMarked] : {std::pair{1, false}, {3, true}})
    {
        sprite.SetPosition(Vec2{50, 0});
        Run(secondsAway);
        sprite.SetPosition(Vec2{0, 0});
        Run(0.2);
        EXPECT_TRUE(sprite.Get<SpriteRenderer>()->IsEnabled());
        EXPECT_EQ(sprite.Get<ZQCameraRejectShow>() != nullptr, isMarked) << secondsAway;
    }
}

TEST(RectIntersectionTest, TouchingEdgesCount)
{
    // The first box spans 0 to 4 and 0 to 2, the second 3 to 5 and top to top + 3. At 2 they share
    // an edge, at 2.1 a gap opens above, and at -3.1 the second ends at -0.1, just below.
    for (const auto& [top, intersects] : {std::pair{1.0f, true}, {2.0f, true}, {2.1f, false}, {-3.1f, false}})
        EXPECT_EQ(ZQCameraRejectCount::IsRectIntersects(0, 0, 4, 2, 3, top, 5, top + 3), intersects) << top;
}
} // namespace
