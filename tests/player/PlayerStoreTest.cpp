#include "PlayerTest.h"

#include "config/CD2_1_Guide_Helper.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/UserGameCountManager.h"
#include "player/stores/GUserActivityData.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/GUserFlagSata.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/ZQSaveManager.h"

using PlayerStoreTest = PlayerTest;

TEST_F(PlayerStoreTest, TheCloudsCopyTakesTheFilesPlace)
{
    user.SetConfigValueIntP1(Key::S_Diamond, 500);
    GUserFightData& kitchens = GUserFightData::Instance();
    kitchens.SetUpgradeStar(1, 2, 7, 3);
    const std::vector<std::uint8_t> cloud = user.GetDataBase().GetBytes(),
                                    kitchensInCloud = kitchens.GetDataBase().GetBytes();
    EXPECT_EQ(GUserData::ReadFromMemory(cloud).GetConfigValueIntP1(Key::S_Diamond), 500);

    user.SetConfigValueIntP1(Key::S_Diamond, 2);
    kitchens.SetUpgradeStar(1, 2, 7, 1);
    EXPECT_TRUE(user.WriteFileFromMemory(cloud));
    EXPECT_TRUE(kitchens.WriteFileFromMemory(kitchensInCloud));
    user.AddConfigValueIntP1(Key::S_Diamond, 5);
    EXPECT_EQ(Content(), "k.119003=505");
    EXPECT_EQ(kitchens.GetUpgradeStar(1, 2, 7), 3);

    constexpr std::uint8_t Rubbish[] = {7, 7, 7};
    EXPECT_FALSE(user.WriteFileFromMemory(Rubbish));
    EXPECT_FALSE(user.WriteFileFromMemory({}));
    EXPECT_EQ(Content(), "k.119003=505") << "the old file stays";

    user.Clear();
    EXPECT_EQ(user.GetConfigValueIntP1(Key::S_Diamond), 30);
}

TEST_F(PlayerStoreTest, AWipedPlayerStartsAnew)
{
    user.SetConfigValueIntP1(Key::S_Diamond, 500);
    GUserActivityData::Instance().GetDataBase().WriteInt("album", 3);
    WriteFile(Folder + "/__pElmarDataV2__/__pr.jdb", "{\"a\":1}");
    ZQGameUserData::ClearCurrentDataFile();
    EXPECT_FALSE(Files::Exists(ZQGameUserData::gamePersistentDataPath()));
    GUserActivityData::Instance().GetDataBase().WriteInt("album", 1);
    EXPECT_EQ(Content("user_activity_data.ndb"), "album=1") << "written into the new file, not into the lost one";
    EXPECT_EQ(user.GetConfigValueIntP1(Key::S_Diamond), 30);
}

TEST_F(PlayerStoreTest, KitchensFlagsAndLessonsAreKept)
{
    GUserFightData& kitchens = GUserFightData::Instance();
    for (const int kitchen : {2, 20}) kitchens.SetUpgradeStar(1, kitchen, 7, 2);
    kitchens.SetUpgradeTargetStar(1, 2, 5, 3, true);
    kitchens.SetKitchenUpgradeAll(1, 2, true);
    EXPECT_EQ(Content("ud_fight.ndb"), "up_1_20_7=2 up_1_2_7=2 upall_1_2=1 upd_1_2_5=3 upde_1_2_5=1");
    EXPECT_TRUE(kitchens.IfUpgradeEffect(1, 2, 5));
    kitchens.ClearUpgradeEffect(1, 2, 5);
    kitchens.ClearAllUpgradeStar(1, 2);
    EXPECT_EQ(Content("ud_fight.ndb"), "up_1_20_7=2 upall_1_2=1 upd_1_2_5=3") << "also what was written before";

    GUserFlagSata::Instance().SetFlag(Enum_CD0_GEnum_flags::GoldenTicketScoreLevel, 4);
    EXPECT_EQ(Content("uflag.ndb"), "GoldenTicketScoreLevel=4");

    WriteTable("CD2_1_Guide", R"({"id":1,"gt":870})");
    GUserGuideData& lessons = GUserGuideData::Instance();
    lessons.Init();
    EXPECT_NE(CD2_1_Guide_Helper::Instance().GetCD10_GuideById(870), nullptr);
    lessons.SetGuideComplete(870, GUserGuideState::Doing);
    lessons.SetGuideComplete(871, GUserGuideState::Complete);
    lessons.SetCurrentGuideId(872);
    EXPECT_EQ(Content("u10.ndb"), "G_870=2 G_871=3 GuideCurrentId=872");
    EXPECT_FALSE(lessons.HasGuideComplete(870));
    EXPECT_TRUE(lessons.HasGuideComplete(871));
    lessons.SetAllDone();
    EXPECT_TRUE(lessons.HasGuideComplete(870));
    EXPECT_EQ(lessons.GetCurrentGuideId(), -1);
}

TEST_F(PlayerStoreTest, TheOffersFileTravelsWithTheEvents)
{
    const std::string file = Folder + "/__pElmarDataV2__/__pr.jdb";
    GUserActivityData& events = GUserActivityData::Instance();
    const std::pair<std::string, std::string> cases[] = {{"{}", ""}, {"[1]", ""}, {" {\"a\":1}\n", " {\"a\":1}\n"}};
    for (const auto& [text, kept] : cases)
    {
        WriteFile(file, text);
        events.SyncZQGiftData();
        EXPECT_EQ(events.GetDataBase().ReadString("_ZQGiftManagerSDK"), kept);
    }
    Files::Remove(file);
    events.RestoreZQGiftData();
    EXPECT_EQ(Files::Read(file), " {\"a\":1}\n");
    events.GetDataBase().WriteString("_ZQGiftManagerSDK", "{}");
    events.RestoreZQGiftData();
    EXPECT_EQ(Files::Read(file), " {\"a\":1}\n") << "without a copy the file stays";
    EXPECT_EQ(events.GetDataBase().ReadString("_ZQGiftManagerSDK"), " {\"a\":1}\n");
}

TEST_F(PlayerStoreTest, LevelsCountForOffersThatThePlayerCanSee)
{
    WriteTable("PopupDataConfig", R"({"id":1,"resourceName":"a","availableLevel":"2-1-5-0"},
        {"id":2,"resourceName":"b","availableLevel":"2-1-5-0"}, {"id":3,"resourceName":"c","availableLevel":"1-1-x-0"})");
    AddressableAssetManager::Instance().LoadConfigs();
    UserGameCountManager& counts = UserGameCountManager::Instance();
    for (const LevelPlace& latest : {LevelPlace{2, 1, 4, 3}, {2, 1, 5, 0}, {3, 1, 1, 0}})
    {
        Replace(PlayerHooks::latestLevel, [&] { return latest; });
        counts.UpdateUserFightSucceedCount();
    }
    EXPECT_EQ(counts.GetUserFightSucceedCount("2-1-5-0"), 2);
    EXPECT_EQ(counts.GetUserFightFailedCount("2-1-5-0"), 0);
    EXPECT_EQ(counts.GetUserFightSucceedCount("1-1-x-0"), 0);
    EXPECT_EQ(Faults().size(), 3u) << "of the row that makes no sense";
}

TEST_F(PlayerStoreTest, WhenThePlayerLeavesIsWrittenDown)
{
    int left = 0;
    Replace(PlayerHooks::updateExitTime, [&] { left++; });
    user.GetDataBase().WriteBool("EnableNetWorkTime", false);
    ZQSaveManager::Start();
    EXPECT_FALSE(ZQBaseSDKManager::EnableNetWorkTime());
    scene.AppPaused(true);
    EXPECT_EQ(left, 0) << "he has seen no map yet";
    ZQSaveManager::CanUpdateExitTime = true;
    scene.AppPaused(false);
    scene.AppPaused(true);
    EXPECT_EQ(left, 1);
    user.AddItemCount(Item::Cake, 1);
    scene.AppQuits();
    EXPECT_EQ(left, 2);
    EXPECT_EQ(ZQKVDataBase::FindOpen("/ud.ndb"), nullptr);
}
