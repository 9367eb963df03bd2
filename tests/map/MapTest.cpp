/*
 * Loads the whole main map scene from its prefab for each test and checks what a player sees: the
 * state that a level's item shows, and the road drawn between levels. The fixture changes to the
 * scene and runs it for a tenth of a second; the second test also renders a frame and reads its
 * pixels.
 */
#include "SceneTest.h"
#include "engine/assets/Assets.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Painter.h"
#include "engine/drawing/Pixel.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "engine/ui/Text.h"
#include "map/scene/MapLevelItem.h"

namespace
{
class MapTest : public SceneTest
{
protected:
    MapTest()
    {
        scene.Change("SceneMain", *Assets::LoadTemplate("Assets/Duviriz/GameMap/base/Prefabs/SceneMain.prefab"));
        Run(0.1);
    }
};

TEST_F(MapTest, LoadsWithoutErrorsAndALevelShowsItsFaceAndStars)
{
    EXPECT_EQ(logged, std::vector<std::string>{});
    const std::vector<MapLevelItem*> levels = scene.FindAll<MapLevelItem>();
    ASSERT_EQ(levels.size(), 120u);

    MapLevelItem& level = *levels[11];
    const auto isShown = [&](const char* path) { return level.GetNode().Find(path)->IsActive(); };
    level.Show(MapLevelFace::Pink, 2);
    // Index 11 holds the twelfth level, and the number on its face counts from 1.
    EXPECT_EQ(level.GetNode().Find("touchNode/icon/number")->Get<Text>()->GetText(), "12");
    EXPECT_TRUE(isShown("touchNode/icon/pink"));
    EXPECT_FALSE(isShown("touchNode/icon/gray"));
    EXPECT_TRUE(isShown("stars/level_2"));
    EXPECT_FALSE(isShown("stars/level_1"));
}

TEST_F(MapTest, TheRoadLeadsFromLevelToLevel)
{
    PicturePainter painter;
    scene.Frame(0.01, &painter);
    const auto redAt = [&](Vec2 place) {
        const Vec2 at = Camera::Main()->ToScreen(place);
        // The picture is 1440 wide and its rows run downwards while screen y runs upwards, hence
        // 720 - y; the lowest byte of a pixel is its red.
        return painter.Pixels()[static_cast<int>(720 - at.y) * 1440 + static_cast<int>(at.x)] & 255;
    };
    const std::vector<MapLevelItem*> levels = scene.FindAll<MapLevelItem>();
    for (int i = 0; i < 9; i++)
    {
        // The meadow has little red in it, the road a lot.
        const Vec2 from = levels[i]->GetNode().Position().xy(), to = levels[i + 1]->GetNode().Position().xy();
        EXPECT_GT(redAt(Lerp(from, to, 0.5f)), 215u) << "after level " << i + 1;
    }
    EXPECT_LT(redAt({1, -1.8f}), 200u);
}
} // namespace
