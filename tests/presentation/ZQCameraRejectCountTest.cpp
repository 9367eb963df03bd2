#include "presentation/camera/ZQCameraRejectCount.h"

#include "SceneTest.h"
#include "engine/drawing/Camera.h"

namespace
{
// The view reaches 7.2 units to the sides and 3.6 up and down.
class CameraRejectTest : public SceneTest
{
protected:
    CameraRejectTest() : eye(Node::New("eye"))
    {
        eye.Add<Camera>();
        eye.Add<ZQCameraRejectCount>();
    }

    static SpriteRenderer& Picture(Vec2 at)
    {
        Node& node = Node::New("picture");
        node.SetPosition(at);
        node.SetPivot({0.5f, 0.5f});
        return node.Add<SpriteRenderer>();
    }

    Node& eye;
};

TEST_F(CameraRejectTest, SwitchesOffWhatIsFarAway)
{
    const SpriteRenderer &near = Picture({16.2f, 0}), &far = Picture({18.2f, 0}), &above = Picture({0, 14.6f});
    SpriteRenderer& kept = Picture({50, 0});
    kept.GetNode().Add<ZQCameraRejectDisable>();
    Run(0.2);
    EXPECT_TRUE(near.IsEnabled());
    EXPECT_FALSE(far.IsEnabled());
    EXPECT_FALSE(above.IsEnabled());
    EXPECT_TRUE(kept.IsEnabled());

    // Step by step it takes up to ten frames; after a jump nothing may be missing.
    eye.SetPosition(Vec2{0.9f, 0});
    Run(0.2);
    EXPECT_FALSE(far.IsEnabled());
    eye.SetPosition(Vec2{1.1f, 0});
    Run(0.2);
    EXPECT_TRUE(far.IsEnabled());
    eye.SetPosition(Vec2{0, 30});
    Run(0);
    EXPECT_FALSE(far.IsEnabled());
    eye.SetPosition(Vec2{0, 0});
    Run(0);
    EXPECT_TRUE(near.IsEnabled());

    // Later ones are noticed in the end.
    const SpriteRenderer& late = Picture({30, 0});
    Run(5.2);
    EXPECT_FALSE(late.IsEnabled());
}

TEST_F(CameraRejectTest, CharactersRestFarAway)
{
    Node &above = Node::New("above"), &beyond = Node::New("beyond");
    for (Node* node : {&above, &beyond}) node->Add<Figure>();
    above.SetPosition(Vec2{0, 17});
    beyond.SetPosition(Vec2{0, 17.5f});
    Run(0.2);
    EXPECT_TRUE(above.Get<Figure>()->IsEnabled());
    EXPECT_FALSE(beyond.Get<Figure>()->IsEnabled());
}
} // namespace
