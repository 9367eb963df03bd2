/*
 * Takes snapshots of a node into a PNG file, loads the file again and checks its size and single
 * pixels. The fixture supplies a camera, the node to be pictured and a plain sprite, and Plant
 * adds coloured copies of that sprite in or beside the node.
 */
#include "framework/scene/ZQSnapShotUtil.h"

#include "SceneTest.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/drawing/Texture.h"

#include "engine/drawing/Pixel.h"

namespace
{
class SnapShotTest : public SceneTest
{
protected:
    SnapShotTest() : camera(Node::New("camera").Add<Camera>()), garden(Node::New("garden")) {}

    SpriteRenderer& Plant(Vec2 at, Node* parent)
    {
        Node& node = Node::New("plant", parent);
        node.SetPosition(at);
        SpriteRenderer& picture = node.Add<SpriteRenderer>();
        picture.SetSprite(leaf.get());
        picture.color = {1, 0, 0, 1};
        return picture;
    }

    // 100 by 50 opaque white pixels, so the red tint comes out as pure red. The renderers get a
    // bare pointer, so the fixture holds the sprite.
    std::unique_ptr<Sprite> leaf =
        Sprite::Make("leaf", std::make_shared<Texture>(100, 50, std::vector<std::uint32_t>(5000, ~0u)));
    Camera& camera;
    Node& garden;
    const std::string file = testing::TempDir() + "garden.png";
};

TEST_F(SnapShotTest, RendersTheNodeAloneAtItsOwnSize)
{
    Plant({30, 0}, &garden).SetEnabled(false); // culled, but still part of the snapshot
    Plant({32.2f, 1}, &garden);
    Plant({31, 0}, nullptr);
    ASSERT_TRUE(ZQSnapShotUtil::SnapShotToFile(camera, garden, file));
    const auto picture = Texture::Load(file);
    ASSERT_TRUE(picture);
    // The plants are 1 by 0.5 units and reach from 29.5 to 32.7 across and from -0.25 to 1.25
    // upwards: 3.2 by 1.5 units, at 100 pixels each.
    EXPECT_EQ(picture->Width(), 320);
    EXPECT_EQ(picture->Height(), 150);
    // Row 0 is the top of the picture, so the higher plant is found at y = 20 and the lower one at
    // y = 120.
    const auto pixel = [&](int x, int y) { return picture->Pixels()[y * 320 + x]; };
    EXPECT_EQ(pixel(50, 120), Pixel(255, 0, 0));
    EXPECT_EQ(pixel(300, 20), Pixel(255, 0, 0));
    EXPECT_EQ(pixel(150, 120), 0u); // the neighbour isn't in the picture, and nothing is behind it

    const SpriteRenderer& wide = Plant({50, 0}, &garden);
    // Counting this plant, the picture would reach to 50.5 and be 2100 pixels wide; leaving it out
    // keeps 320.
    const SpriteRenderer* without[] = {&wide};
    ASSERT_TRUE(ZQSnapShotUtil::SnapShotToFile(camera, garden, file, without));
    EXPECT_EQ(Texture::Load(file)->Width(), 320);
}

TEST_F(SnapShotTest, FailsForANodeWithoutSprites)
{
    EXPECT_FALSE(ZQSnapShotUtil::SnapShotToFile(camera, garden, file));
    EXPECT_EQ(logged.size(), 1u);
}
} // namespace
