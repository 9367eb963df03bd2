/*
 * Walks through the stages of a world with one running index into its levels, and checks that each
 * stage asks for exactly as many keys as its levels hold. Both tables must list their levels in
 * the same order.
 */
#include "engine/tables/Table.h"
#include "map/progress/MapLevelConfig.h"
#include "map/progress/MapStageConfig.h"

#include <gtest/gtest.h>

// Spans two tables, so the check of single rows can't catch it.
TEST(MapTablesTest, EveryChestCanBeOpened)
{
    const auto load = [](const char* name) {
        return TableKind::Load("Assets/Duviriz/GameMap/world_1/CD/" + std::string(name) + ".json");
    };
    const auto levels = std::dynamic_pointer_cast<TableAsset<MapLevelConfig>>(load("MapLevelConfig"));
    const auto stages = std::dynamic_pointer_cast<TableAsset<MapStageConfig>>(load("MapStageConfig"));
    ASSERT_TRUE(levels && stages);

    std::size_t level = 0;
    for (const MapStageConfig& stage : stages->data)
    {
        int first = 0, last = 0, keys = 0;
        // Both ends belong to the stage: "5_8" would cover levels 5, 6, 7 and 8.
        ASSERT_EQ(std::sscanf(stage.stageLevels.c_str(), "%d_%d", &first, &last), 2);
        for (int number = first; number <= last; number++, level++)
        {
            // Stops the test before it reads past the last level if the stages name too many.
            ASSERT_LT(level, levels->data.size());
            const MapLevelConfig& row = levels->data[level];
            EXPECT_EQ(std::pair(row.kitchen, row.kitchen_level), std::pair(stage.kitchen_id, number));
            keys += row.key_count_lv1 + row.key_count_lv2 + row.key_count_lv3;
        }
        EXPECT_EQ(stage.key_count, keys) << "stage " << stage.id;
    }
    EXPECT_EQ(level, levels->data.size()) << "every level belongs to a stage";
}
