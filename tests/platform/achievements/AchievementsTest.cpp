/*
 * Follows achievement progress from the game's events to the phone's store and back to the save.
 * The controller turns passed levels, restaurants and days into steps and reports them; the
 * store's answer then raises the confirmed progress, which decides whether a later step is sent at
 * all. The tests read both ends: InTheStore shows what the phone holds, Confirmed what the save
 * believes. The fixture loads the achievement and map tables first, since the progress is worked
 * out from them.
 */
#include "config/AddressableAssetManager.h"
#include "config/ZQGameConfigManager.h"
#include "map/MapTables.h"
#include "platform/PhoneTest.h"
#include "platform/achievements/ZQAchievementController.h"
#include "player/stores/GUserLocalData.h"

namespace
{
class AchievementsTest : public PhoneTest
{
protected:
    using Progress = std::map<std::string, int>;
    static constexpr int FirstRestaurant = 5, KitchenHand = 8; // a one-shot row, and one with ten steps

    AchievementsTest()
    {
        AddressableAssetManager::Instance().LoadAssetConfig(AddressableAssetManager::AddressOf("AchievementConfig"));
        LoadMapTables();
        // PhoneTest has set the clock to 8:30 on 18 December, and the day count below starts from
        // there.
        ZQGameConfigManager::Instance(); // the game is installed now
        Run(1);
    }

    static Progress InTheStore() { return Phone::LoadState<Progress>("achievements"); }
    static float Confirmed(const std::string& id)
    {
        // -1 stands for no entry, which a confirmed progress of 0 must not be mistaken for.
        return GUserLocalData::Instance().GetDataBase().ReadFloat("ach_progress_" + id, -1);
    }
    // Judged by the answer: a report that went out brings HandleAchievementResult into the log
    // within half a second, whether the store accepted or refused it. The log is emptied first, so
    // an older answer can't count.
    bool IsSent(int id, int step)
    {
        TakeLog();
        achievements.ReportProgressById(id, step);
        Run(0.5);
        return TakeLog().find("HandleAchievementResult") != std::string::npos;
    }

    ZQAchievementController& achievements = ZQAchievementController::Instance();
};

TEST_F(AchievementsTest, WinsOnTheMapCountLevelsAndRestaurants)
{
    MapDataManager& map = MapDataManager::Instance();
    // await_resume takes the result without waiting, so the map tables must be loaded by now.
    const MapWorldConfig& world = *map.GetMapWorldInfo(1).await_resume();
    // Unlocking level 14 counts the levels before it too, hence 14 for each of the three.
    world.GetLevelCfg(1, 14)->UnlockToStarGrade(1);
    EXPECT_EQ(InTheStore(), (Progress{{"kitchen_hand", 14}, {"sous_chef", 14}, {"head_chef", 14}}));
    world.GetKitchenCfg(2)->Unlock();
    EXPECT_EQ(InTheStore()["first_restaurant"], 100);
    EXPECT_EQ(InTheStore()["small_chain"], 1);
}

TEST_F(AchievementsTest, WhoHasOpenedAllRestaurantsHasWonTheirAchievements)
{
    int opened = 0;
    for (const MapWorldConfig& world : MapDataManager::Instance().WorldConfigs())
        opened += static_cast<int>(std::ranges::count_if(world.KitchenConfigs(), &MapKitchenConfig::IsKitchenOpened));
    // The newest restaurant can't be completed yet, so a row that asks for 5 needs at least 6 open
    // ones. With an equal number it could never be won.
    for (const AchievementConfig& row : AddressableAssetManager::Instance().GetRows<AchievementConfig>())
        if (row.achievement_type == ZQAchievementController::Type::CompletedRestaurants)
            EXPECT_LT(row.step, opened) << row.name_en << ": the last one doesn't count";
}

TEST_F(AchievementsTest, OldProgressIsCaughtUpOnceAndDaysCountFromTheInstallation)
{
    int passed = 12;
    Replace(ZQAchievementController::highestPassedLevel, [&] { return passed; });
    achievements.ReportPlayDaysProgress();
    EXPECT_FALSE(InTheStore().contains("back_for_seconds"));

    passed = 13;
    // Makes the day count follow the phone's clock, which is set next.
    ZQBaseSDKManager::SetEnableNetWorkTime(false);
    // From 8:30 on the 18th to 8:00 on the 21st is 71.5 hours, so 2 full days count, although the
    // date has moved by three.
    Clock::SetLocalTime({2026, 12, 21, 8}); // half an hour short of three days
    achievements.ReportPlayDaysProgress();
    EXPECT_EQ(InTheStore()["weekly_special"], 2);
    // Still 12: the first report caught up with the 12 levels passed then, and the second doesn't
    // do so again for the 13th.
    EXPECT_EQ(InTheStore()["kitchen_hand"], 12);
}

TEST_F(AchievementsTest, ProgressIsReportedWhileTheSaveCantBeRead)
{
    // A closed store stands in for a save that can't be read. Reports must get past it and still
    // go out.
    ZQKVDataBase closed(std::span<const std::uint8_t>{});
    closed.Close();
    Replace(ZQAchievementController::localStore, [&] { return &closed; });
    achievements.ReportLevelProgress();
    EXPECT_TRUE(IsSent(KitchenHand, 5));
}

TEST_F(AchievementsTest, ProgressIsSentUntilTheStoreConfirmsIt)
{
    // A refused step stays unconfirmed, so step 5 goes out again. Once accepted it is held back,
    // and only a higher step is sent. The one-shot row is complete after step 1, so its step 2
    // isn't sent.
    Phone::SetAnswers(Phone::Service::Achievements, Phone::Answers::Fail);
    EXPECT_TRUE(IsSent(KitchenHand, 5));
    Phone::SetAnswers(Phone::Service::Achievements, Phone::Answers::Ok);
    EXPECT_TRUE(IsSent(KitchenHand, 5));
    EXPECT_FALSE(IsSent(KitchenHand, 5));
    EXPECT_TRUE(IsSent(KitchenHand, 6));
    EXPECT_TRUE(IsSent(FirstRestaurant, 1));
    EXPECT_FALSE(IsSent(FirstRestaurant, 2));

    ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_Android_CN);
    // Step 7 would be new, so it is the channel that holds it back.
    EXPECT_FALSE(IsSent(KitchenHand, 7));
    achievements.ResetAchievements();
    EXPECT_EQ(Confirmed("kitchen_hand"), -1);
}

TEST_F(AchievementsTest, OnlyASuccessRaisesTheConfirmedProgress)
{
    // The rows share one save and build on each other. A success given as text changes nothing,
    // and progress that is no number counts as 0. Then 7.5 is kept against the lower 3 and against
    // JSON that breaks off. A success without any progress means 100.
    const std::pair<std::string, float> answers[] = {
        {R"("success":"true","progress":5)", -1},     {R"("success":true,"progress":"many")", 0},
        {R"("success":true,"progress":"7.5")", 7.5f}, {R"("success":true,"progress":3)", 7.5f},
        {R"("success":true,"progress":)", 7.5f},      {R"("success":true)", 100},
    };
    for (const auto& [members, confirmed] : answers)
    {
        achievements.OnReportResult(R"({"data":{"achievementId":"a",)" + members + "}}");
        EXPECT_EQ(Confirmed("a"), confirmed) << members;
    }
}
} // namespace
