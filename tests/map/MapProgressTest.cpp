/*
 * Checks the rules of progress on the map by moving the player with wins, unlocks and jumps, and
 * reading back what follows from them: keys, boxes, kitchens, coins, the blue, pink and flagged
 * levels, and the stored position. The map manager holds the worlds and their tables, while the
 * store keeps stars, unlocks and the latest place. Both are shared instances, so the fixture first
 * gives them an empty player folder. Asynchronous calls are read at once with await_resume(),
 * without running frames.
 */
#include "AssetsTest.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/assets/Assets.h"
#include "engine/base/Folders.h"
#include "engine/scene/Template.h"
#include "framework/time/ClockHooks.h"
#include "map/MapTables.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapProgressHooks.h"
#include "map/progress/MapUnlocks.h"
#include "player/CurrencyEvents.h"
#include "player/stores/GUserData.h"

#include <nlohmann/json.hpp>

namespace
{
// The rules of the map, on the game's own rows.
class MapProgressTest : public AssetsTest
{
protected:
    MapProgressTest()
    {
        // A folder of its own, removed before the tables and the stores are used, so no progress
        // of an earlier test is read.
        Folders::SetPlayer(testing::TempDir() + "progress");
        Files::Remove(testing::TempDir() + "progress");
        LoadMapTables();
        CurrencyEvents::Instance();
    }

    static MapDataManager& Map() { return MapDataManager::Instance(); }
    static GUserMapData& Store() { return GUserMapData::Instance(); }
    // Dereferences the result, so it is only for worlds that load. The test of a broken table asks
    // the manager itself and compares with null.
    static const MapWorldConfig& World(int id = 1) { return *Map().GetMapWorldInfo(id).await_resume(); }
    static bool Jump(LevelPlace place) { return Map().JumpToLevle(place, {}).await_resume(); }
    static void Win(int kitchen, int level, int stars)
    {
        World().GetLevelCfg(kitchen, level)->UnlockToStarGrade(stars);
    }
    static int Coins(int world) { return GUserData::Instance().GetConfigValueIntP2(GUserData::Key::S_Coin, world); }
    // FindBlueLevel() gives null when a world is complete, so this needs a world with a level left
    // to play.
    static int Blue() { return World().FindBlueLevel()->level; }
    static std::vector<int> Numbers(const MapLevels& levels)
    {
        std::vector<int> numbers;
        for (const MapLevelConfig* level : levels) numbers.push_back(level->level);
        return numbers;
    }
};

// This also checks the tables: every box can be filled, every level is met once, and all keys complete the world.
TEST_F(MapProgressTest, FollowingTheBlueLevelLeadsThroughEveryBoxAndKitchen)
{
    // Declared outside the loop over the worlds, because the level numbers run on from one world
    // to the next.
    int nextLevel = 1;
    for (int id = 1; id <= Map().GetLastOpenedWorldID(); id++)
    {
        const MapWorldConfig& world = World(id);
        world.Unlock();
        for (const MapKitchenConfig& kitchen : world.KitchenConfigs())
        {
            int keys = 0;
            for (const MapStageConfig& stage : kitchen.StageConfigs()) keys += stage.key_count;
            // Only opened kitchens have to match: the keys that their boxes take add up to the
            // keys that their levels give.
            if (kitchen.IsKitchenOpened())
                ASSERT_EQ(keys, kitchen.GetTotalKeyCount())
                    << "MapStageConfig: the boxes of kitchen " << id << "-" << kitchen.kitchen << " take them together";
        }
        for (const MapStageConfig* stage : world.GetStages())
        {
            SCOPED_TRACE(testing::Message() << "stage " << id << "-" << stage->id);
            // A kitchen that is due comes before its first stage: until it is unlocked, that stage
            // is not the latest one.
            if (const MapKitchenConfig* kitchen = MapUnlocks::FindKitchenToUnlock(world))
            {
                // The kitchen is offered when the keys collected equal the total of all the
                // kitchens before it, with none missing or left over.
                EXPECT_EQ(world.GetCurrentKeyCount(), world.GetTotalKeyCountBeforeKitchen(kitchen->kitchen));
                const int coins = Coins(id);
                EXPECT_TRUE(MapUnlocks::UnlockKitchen(world, *kitchen));
                // The second call has to refuse, and the coins below may have grown by one reward
                // only.
                EXPECT_FALSE(MapUnlocks::UnlockKitchen(world, *kitchen));
                EXPECT_EQ(Coins(id), coins + kitchen->coin);
            }
            ASSERT_EQ(world.GetLatestUnlockedStage(), stage);
            EXPECT_FALSE(world.IsWorldComplete());
            for (int number = stage->MinLevel(); number <= stage->MaxLevel(); number++)
            {
                const MapLevelConfig* blue = world.FindBlueLevel();
                ASSERT_TRUE(blue && blue->IsLatestLevel());
                EXPECT_EQ(blue->level, nextLevel++);
                // Wins with just the stars that hold the level's key, so the blue level moves on
                // instead of staying for a missing key.
                blue->UnlockKeyGrade();
            }
            // The key of the last win is still recorded as flying, and the box doesn't count such
            // a key. Clearing the record lets the box be full.
            Store().UpdateCurrentKeyAnimationLevelRecord(0);
            EXPECT_EQ(MapUnlocks::CountKeysInBox(World(id), *stage), stage->key_count);
            const int coins = Coins(id);
            EXPECT_TRUE(MapUnlocks::OpenStageBox(world, *stage));
            // An opened box refuses a second time, so its coins are paid once.
            EXPECT_FALSE(MapUnlocks::OpenStageBox(world, *stage));
            EXPECT_EQ(Coins(id), coins + stage->coin);
        }
        EXPECT_EQ(world.GetCurrentKeyCount(), world.GetTotalKeyCount());
        EXPECT_EQ(world.FindBlueLevel(), nullptr);
        EXPECT_EQ(MapUnlocks::FindKitchenToUnlock(world), nullptr);
    }
    EXPECT_TRUE(Map().IsAllWorldComplete());
}

TEST_F(MapProgressTest, EachLevelHasItsPlaceOnTheMapAndInAKitchen)
{
    using Levels = std::set<int>;
    const auto rowsOf = [](const std::string& table) {
        return nlohmann::json::parse(Assets::LoadText("Assets/Duviriz/" + table).value_or("")).at("data");
    };
    // Gives the numbers that only one of the sets has, so a failure prints the strays themselves:
    // {1, 2, 3} and {2, 3, 4} give {1, 4}. The algorithm needs sorted ranges, which std::set
    // provides.
    const auto onlyInOne = [](const Levels& a, const Levels& b) {
        Levels levels;
        std::ranges::set_symmetric_difference(a, b, std::inserter(levels, levels.end()));
        return levels;
    };
    for (int world = 1; world <= Map().GetLastOpenedWorldID(); world++)
    {
        const std::string folder = Format("GameMap/world_{0}/", world);
        Levels listed, drawn;
        std::map<int, Levels> listedByKitchen;
        // Each row carries two numbers: its level within the world, to compare with the map's
        // buttons, and its level within the kitchen, to compare with that kitchen's own table.
        for (const auto& row : rowsOf(folder + "CD/MapLevelConfig.json"))
        {
            listed.insert(row.at("level").get<int>());
            listedByKitchen[row.at("kitchen")].insert(row.at("kitchen_level").get<int>());
        }
        const auto map = Assets::LoadTemplate("Assets/Duviriz/" + folder + "Prefabs/world.prefab");
        // The buttons are named by their level numbers. std::stoi throws on a name that doesn't
        // begin with a number, which fails the test too.
        for (const Node* button : map->Root().Find("levels")->Children()) drawn.insert(std::stoi(button->Name()));
        EXPECT_EQ(onlyInOne(listed, drawn), Levels()) << "MapLevelConfig, and the districts of " << folder;

        for (const auto& [kitchen, levels] : listedByKitchen)
        {
            const std::string cooked = Format("RidurovOzaze_{0}_{1}/", world, kitchen);
            Levels played;
            for (const auto& row : rowsOf(cooked + "CD/CF2_1.json")) played.insert(row.at("lv").get<int>());
            EXPECT_EQ(onlyInOne(levels, played), Levels()) << "MapLevelConfig, and the kitchen.mjs of " << cooked;
        }
    }
}

// As version 1.0.1 left them after a death between opening a box and unlocking the stage behind it.
TEST_F(MapProgressTest, LostStagesComeBack)
{
    const auto countUnlocked = [] { return std::ranges::count_if(World().GetStages(), &MapStageConfig::IsUnlocked); };
    // Sets only the award of the first box, without the unlock that normally follows. The count of
    // 2 shows that the second stage was unlocked afterwards, and the latest level is then 6.
    World().GetStages()[0]->SetAwardObtained(true);
    EXPECT_EQ(MapUnlocks::FindKitchenToUnlock(World()), nullptr);
    EXPECT_EQ(countUnlocked(), 2);
    EXPECT_TRUE(World().GetLevelCfg(1, 6)->IsLatestLevel());

    // Now the first kitchen has no unlocked stage although the second kitchen is open. Its three
    // stages return along with the first one of the second kitchen, which makes 4.
    for (const MapStageConfig& stage : World().GetKitchenCfg(1)->StageConfigs()) stage.Lock();
    World().GetKitchenCfg(2)->Unlock(); // which was offered then
    EXPECT_EQ(countUnlocked(), 4) << "all of the first kitchen's, and the next one's first";
}

TEST_F(MapProgressTest, AKeyStaysWithWhoeverWonItBeforeItMovedToTheSecondStar)
{
    // Goes straight to the store instead of through a win, so that a single star is all there is
    // on record for level 4 of kitchen 3.
    Store().SetLevelStarNum(1, 3, 4, 1);
    Store().GetDataBase().Delete("keeps_moved_keys_1"); // as version 1.0.1 left it
    EXPECT_EQ(World().GetLevelCfg(3, 4)->GetCurrentObtainedKeyCount(), 1);
    Win(3, 4, 1);
    EXPECT_EQ(World().GetLevelCfg(3, 4)->GetCurrentObtainedKeyCount(), 0);
}

TEST_F(MapProgressTest, AWinMovesThePlayerOnButNotOutOfTheStage)
{
    // The player stands at latest and wins the level won with that many stars. The strings are the
    // stored places, world_kitchen_level_stars and level_stars, and flyingKey is the level whose
    // key is on its way, or 0.
    struct Case
    {
        int latest, won, stars;
        const char *level, *global;
        int flyingKey;
    };
    // Winning 7 moves the player to 8, and the stars of that win stay in the last field. Level 10
    // ends its stage, so the player remains there. Winning 3 again leaves the place at 7. In these
    // rows a key flies only if the stars are exactly those that hold it: level 11 records its key
    // with 2 stars, but not with 1 or 3.
    const Case cases[] = {
        {7, 7, 1, "1_1_8_1", "8_1", 7},      {10, 10, 2, "1_1_10_2", "10_2", 0},
        {7, 3, 2, "1_1_7_0", "7_0", 0},      {11, 11, 1, "1_1_12_1", "12_1", 0}, // its key is on the second star
        {11, 11, 2, "1_1_12_2", "12_2", 11}, {11, 11, 3, "1_1_12_3", "12_3", 0},
    };
    for (const Case& test : cases)
    {
        SCOPED_TRACE(test.level);
        // A jump rewrites all progress, so no case depends on the wins of the one before.
        Jump({.level = test.latest});
        Win(1, test.won, test.stars);
        EXPECT_EQ(Store().GetLatestLevelString(), test.level);
        EXPECT_EQ(Store().GetLatestGlobalLevelString(), test.global);
        EXPECT_EQ(Store().GetCurrentKeyAnimationLevelRecord(), test.flyingKey);
    }
}

TEST_F(MapProgressTest, TheBlueLevelGoesBackForAMissingKeyAndOnlyAKeyOfThisWorldIsAwaited)
{
    Jump({.level = 15, .stars = 1});
    const MapStageConfig& stage = *World().GetLatestUnlockedStage();
    // One star leaves the key of level 11 behind, so the blue level returns there from the end of
    // the stage. The second star brings the key, and 16 is next.
    Win(1, 11, 1);
    EXPECT_EQ(Blue(), 11);
    Win(1, 11, 2);
    EXPECT_EQ(Blue(), 16);
    // The key of level 11 is still flying, so the box counts 4 of its 5. Level 121 is not of this
    // world, so with that record nothing is held back and all 5 count.
    EXPECT_EQ(MapUnlocks::CountKeysInBox(World(), stage), 4);
    Store().UpdateCurrentKeyAnimationLevelRecord(121);
    EXPECT_EQ(MapUnlocks::CountKeysInBox(World(), stage), 5);
}

TEST_F(MapProgressTest, PinkLevelsAlternateAndFlagsNeedTheirEvent)
{
    Jump({.level = 5});
    Win(1, 1, 3);
    EXPECT_TRUE(World().GetPinkLevels().empty());
    Win(1, 3, 3);
    // The candidates are levels 1 and 3, the two with three stars. They add up to 4, which gives
    // the one that wasn't chosen.
    const int pink = World().GetPinkLevels().at(0)->level, other = 4 - pink;
    EXPECT_TRUE(World().IsPinkLevel(1, pink));
    EXPECT_FALSE(World().IsPinkLevel(1, other));
    // A new choice avoids the current one, so with two candidates they take turns, starting with
    // the other.
    for (const int expected : {other, pink, other, pink}) EXPECT_EQ(Map().RandomPinkLevel(1, 1)->level, expected);

    EXPECT_FALSE(Map().IsFlagLevel(1, 1, 5));
    Replace(MapProgressHooks::isFlagEventRunning, [] { return true; });
    // The blue level comes first, then the pink one, then the levels that still lack stars. The
    // other level with three stars gets no flag.
    EXPECT_EQ(Numbers(World().FindFlagLevels()), (std::vector{5, pink, 2, 4}));
    Jump({2, 1, 1});
    EXPECT_TRUE(World().FindFlagLevels().empty());
    EXPECT_TRUE(Map().IsFlagLevel(2, 1, 1));
}

TEST_F(MapProgressTest, AJumpRewritesAllProgressInBothDirections)
{
    ASSERT_TRUE(Jump({2, 1, 8}));
    EXPECT_TRUE(World().IsAllStageAwardObtained() && World().IsWorldComplete());
    // Levels 1 to 7 count as won with a key each, while level 8 is where the player stands and has
    // no stars yet.
    EXPECT_EQ(World(2).GetCurrentKeyCount(), 7);
    EXPECT_EQ(World(2).GetAwardUnobtainedStage()->id, 2);
    EXPECT_EQ(Map().GetLatestGloablLevel(), World(2).GetLevelCfg(1, 8)->level);

    // A place with stars means that the level is won, so level 7 with 2 stars puts the player on
    // level 8. The stars are three for each of the six levels before it and 2 for level 7, 20 in
    // all.
    ASSERT_TRUE(Map().JumpToLevle("1_1_7_2", {.preLevelAllThreeStar = true}).await_resume());
    EXPECT_EQ(Map().GetLatestLevelString(), "1_1_8_2");
    EXPECT_EQ(World().GetCurrentStarCount(), 6 * 3 + 2);
    EXPECT_EQ(World().GetNextLockedStage()->id, 3);
    EXPECT_EQ(World().GetNextLockedKitchen()->kitchen, 2);
    // Jumping back also takes away what lies ahead: the second world is locked again, with no keys
    // and no stars.
    EXPECT_FALSE(World(2).IsWorldUnlocked());
    EXPECT_EQ(World(2).GetCurrentKeyCount() + World(2).GetCurrentStarCount(), 0);
    EXPECT_EQ(Store().GetCurrentKeyAnimationLevelRecord(), 0);

    // The first three name a level, a kitchen and a world that don't exist, and the last lacks its
    // fourth field. Kitchens that aren't open yet join them below.
    Story places{"1_1_99_0", "1_99_1_0", "99_1_1_0", "1_1_3"};
    for (int world = 1; Map().IsWorldExist(world); world++)
        for (const MapKitchenConfig& kitchen : Map().GetWorldCfg(world)->KitchenConfigs())
            if (!kitchen.IsKitchenOpened()) places.push_back(Format("{0}_{1}_1_0", world, kitchen.kitchen));
    for (const std::string& nowhere : places)
    {
        EXPECT_FALSE(Map().JumpToLevle(nowhere, {}).await_resume()) << nowhere;
        // A refused jump must leave the player where the last good one did.
        EXPECT_EQ(Map().GetLatestLevelString(), "1_1_8_2") << nowhere;
    }
}

TEST_F(MapProgressTest, ALostPositionIsFoundAgainFromTheStarsAndUnlocks)
{
    // At the start of the new kitchen none of its levels has a star, so only the unlocks can tell
    // that the player has reached it.
    constexpr LevelPlace Start, InAStage{.level = 8}, NewKitchen{.kitchen = 2}, SecondWorld{2, 1, 8};
    for (const LevelPlace& place : {Start, InAStage, NewKitchen, SecondWorld})
    {
        ASSERT_TRUE(Jump(place));
        const int level = Map().GetLatestGloablLevel(), keys = World().GetCurrentKeyCount();
        // Both forms of the place have to go, or the recovery could read one from the other.
        for (const char* text : {"key_latest_level", "key_latest_global_level"}) Store().GetDataBase().Delete(text);
        Map().RecoverLatestPlace().await_resume();
        EXPECT_EQ(Map().GetLatestGloablLevel(), level);
        EXPECT_EQ(Map().GetLatestLevel(), place.level) << level;
        EXPECT_EQ(World().GetCurrentKeyCount(), keys) << level;
    }
}

TEST_F(MapProgressTest, TheNextLevelMayLieInTheNextKitchenOrWorld)
{
    // The dictionary is ordered by level, so its last key is the kitchen's last level.
    const auto lastOf = [](int kitchen) { return World().GetKitchenCfg(kitchen)->LevelDictionary().rbegin()->first; };
    const int lastKitchen = World().KitchenConfigs().back().kitchen;
    EXPECT_EQ(World().GetNextLevelString(1, 14), "1_1_15");
    EXPECT_EQ(World().GetNextLevelString(1, lastOf(1)), "1_2_1");
    EXPECT_EQ(World().GetNextLevelString(lastKitchen, lastOf(lastKitchen)), "2_1_1");
    // An empty string says that no level follows.
    EXPECT_EQ(Map().GetWorldCfg(3)->GetNextLevelString(1, 40), "");
}

TEST_F(MapProgressTest, AReleaseDateNeedsNetworkTimeOnceAndNeverOpensAClosedKitchen)
{
    bool isOnline = false;
    DateTime now(2027, 3, 2);
    // Both hooks capture by reference, so the assignments below change the time and the connection
    // without replacing the hooks again.
    Replace(ClockHooks::networkTimeValid, [&] { return isOnline; });
    Replace(ClockHooks::currentTime, [&] { return now; });
    // A copy, so that the date and the closed flag set here don't reach the shared tables.
    MapKitchenConfig kitchen = *Map().GetWorldCfg(2)->GetKitchenCfg(1);
    kitchen.availableDate = "20270301";
    // The clock already says March 2, a day after the release, but without network time this
    // doesn't count.
    EXPECT_FALSE(kitchen.IsKitchenOpened()) << "by the device's clock";
    isOnline = true;
    now = {2027, 2, 28};
    EXPECT_FALSE(kitchen.IsKitchenOpened());
    now = {2027, 3, 1, 8};
    EXPECT_TRUE(kitchen.IsKitchenOpened());
    // Once network time has confirmed the release, the kitchen stays open offline.
    isOnline = false;
    EXPECT_TRUE(kitchen.IsKitchenOpened());
    // The closed flag outranks a release date that has passed.
    kitchen.closed = 1;
    EXPECT_FALSE(kitchen.IsKitchenOpened());
}

TEST_F(MapProgressTest, AWorldWithABrokenTableIsTriedAgain)
{
    const std::string table = "Assets/Duviriz/GameMap/world_2/CD/MapLevelConfig.json";
    Write(table, "{");
    EXPECT_EQ(Map().GetMapWorldInfo(2).await_resume(), nullptr);
    // A failed load must not be kept as an empty world, because the next request has to read the
    // table again.
    EXPECT_EQ(Map().GetMapCachedWorldInfo(2), nullptr);
    // Takes away the broken copy, so the next load finds the game's own table.
    Remove(table);
    EXPECT_FALSE(World(2).GetStages().empty());
}

TEST_F(MapProgressTest, TheStoreWritesItsDefaultsAndSurvivesDamage)
{
    // The order of these reads matters: the number is 0 while nothing is stored, reading the
    // string stores the default "1_0", and after that the number is 1.
    EXPECT_EQ(Store().GetLatestGlobalLevelInt(), 0);
    EXPECT_EQ(Store().GetLatestGlobalLevelString(), "1_0");
    EXPECT_EQ(Store().GetLatestGlobalLevelInt(), 1);
    EXPECT_FALSE(Store().IsUnlocked(1, 2, 1));
    Store().Unlock(3, 0, 5);
    EXPECT_TRUE(Store().GetDataBase().ReadBool("unlocked_1") && Store().GetDataBase().ReadBool("unlocked_3"));

    // No text, too few fields, one that isn't a number with one too many, and a number too large
    // for 32 bits. Each counts as no place at all, and the map falls back to the default one.
    for (const char* damaged : {"", "1_2", "1_x_2_3_1", "1_2_99999999999_0"})
    {
        Store().GetDataBase().WriteString("key_latest_level", damaged);
        EXPECT_FALSE(Store().TryGetLatestLevel()) << damaged;
        EXPECT_EQ(Map().GetLatestPlace(), LevelPlace());
    }

    Store().SetLatestLevel({1, 2, 3, 1});
    // These bytes are no database. The store has to refuse them and keep the place written just
    // before.
    EXPECT_FALSE(Store().WriteFileFromMemory(std::vector<std::uint8_t>(2000, 7)));
    EXPECT_EQ(Store().GetLatestLevelString(), "1_2_3_1");
}
} // namespace
