/*
 * Checks where sprites come from: the loader's lookups by id and by name, run against the avatar
 * table, and the cutting of a rectangle out of a texture. The loader finds avatars only after its
 * load has run.
 */
#include "SceneTest.h"

#include "asleep/screens/ZQTexture2DExtensions.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "player/rewards/AvatarConfig.h"
#include "ui/sprites/ZQResourceLoader.h"

using SpriteSourcesTest = SceneTest;

TEST_F(SpriteSourcesTest, EveryAvatarAndFrameHasItsSprite)
{
    ZQResourceLoader& loader = ZQResourceLoader::Instance();
    EXPECT_FALSE(loader.GetAvatarSprite(8010)) << "not loaded yet";
    for (int i = 0; i < 2; i++) loader.LoadResourceAsync();
    EXPECT_EQ(logged, Story{}) << "a second load replaces the first";

    const auto table = AssetKind<TableAsset<AvatarConfig>>::Load("Assets/Duviriz/CD/Assets/AvatarConfig.asset");
    // An empty table would make the loop below pass without a single lookup.
    ASSERT_TRUE(table && !table->data.empty());
    for (const AvatarConfig& row : table->data) EXPECT_TRUE(loader.GetAvatarSprite(row.id)) << row.id;
    EXPECT_FALSE(loader.GetAvatarSprite(1));
    EXPECT_FALSE(loader.GetSpriteAsync("8010")) << "names aren't looked up in the atlases";
    EXPECT_TRUE(loader.GetSpriteAsync("gold_icon"));
}

TEST_F(SpriteSourcesTest, GetSpliteClipsToTheTexture)
{
    // Three wide, two high; rows from the top.
    const Texture picture(3, 2, {1, 2, 3, 4, 5, 6});
    // Turns a missing part into an empty list, so that one comparison serves both outcomes.
    const auto cut = [&](int left, int top, int width, int height) {
        const auto part = ZQTexture2DExtensions::GetSplite(picture, left, top, width, height);
        return part ? std::vector<std::uint32_t>(part->Pixels().begin(), part->Pixels().end())
                    : std::vector<std::uint32_t>{};
    };
    using Pixels = std::vector<std::uint32_t>;
    // The second argument counts rows from the bottom, although the pixels are stored from the
    // top: 0 means the row 4, 5, 6.
    EXPECT_EQ(cut(1, 0, 2, 1), (Pixels{5, 6})) << "the lowest row";
    // Columns -5 to 1 are asked for, of which 0 and 1 exist, and from row 1 upwards there is only
    // the top row.
    EXPECT_EQ(cut(-5, 1, 7, 10), (Pixels{1, 2}));
    EXPECT_EQ(cut(0, 0, 3, 2), (Pixels{1, 2, 3, 4, 5, 6}));
    // Starts just past the last column, so nothing is left to cut.
    EXPECT_EQ(cut(3, 0, 5, 5), Pixels{});
}
