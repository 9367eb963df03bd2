/*
 * Checks what the player's stores leave on disk, and how they recover when their files are
 * replaced, wiped or closed under them. A test writes through a store and then compares Content(),
 * which closes the stores first; later calls on the same references therefore also prove that a
 * store opens its file again. Key texts such as "up_1_2_7" are saved data, so an expectation that
 * has to change here means that existing players' files would be read differently.
 */
#include "PlayerTest.h"

#include "config/CD2_1_Guide_Helper.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "config/Enum_CD0_GEnum_flags.h"
#include "config/Enum_CD2_1_Guide_gt.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/UserGameCountManager.h"
#include "player/stores/GUserActivityData.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/GUserFlagSata.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/ZQSaveManager.h"

using PlayerStoreTest = PlayerTest;

TEST_F(PlayerStoreTest, ACloudImageReplacesTheFile)
{
    user.SetConfigValueIntP1(Key::S_Diamond, 500);
    GUserFightData& kitchens = GUserFightData::Instance();
    // The arguments end up in the key up_1_2_7, with the 3 as its value.
    kitchens.SetUpgradeStar(1, 2, 7, 3);
    const std::vector<std::uint8_t> cloud = user.GetDataBase().GetBytes(),
                                    kitchensInCloud = kitchens.GetDataBase().GetBytes();
    // Reads the image apart from the player's own file, which is replaced further down.
    EXPECT_EQ(GUserData::ReadFromMemory(cloud).GetConfigValueIntP1(Key::S_Diamond), 500);

    user.SetConfigValueIntP1(Key::S_Diamond, 2);
    kitchens.SetUpgradeStar(1, 2, 7, 1);
    EXPECT_TRUE(user.WriteFileFromMemory(cloud));
    EXPECT_TRUE(kitchens.WriteFileFromMemory(kitchensInCloud));
    // The 2 set above must be gone from memory as well as from disk: 500 + 5 gives 505, while a
    // cached 2 would give 7.
    user.AddConfigValueIntP1(Key::S_Diamond, 5);
    EXPECT_EQ(Content(), "k.119003=505");
    EXPECT_EQ(kitchens.GetUpgradeStar(1, 2, 7), 3);

    // An image that can't be read, or an empty one, has to be refused before the existing file is
    // touched.
    constexpr std::uint8_t Rubbish[] = {7, 7, 7};
    EXPECT_FALSE(user.WriteFileFromMemory(Rubbish));
    EXPECT_FALSE(user.WriteFileFromMemory({}));
    EXPECT_EQ(Content(), "k.119003=505") << "the old file stays";

    user.Clear();
    // With nothing stored, the amount falls back to the 30 that the fixture's config table gives a
    // new player.
    EXPECT_EQ(user.GetConfigValueIntP1(Key::S_Diamond), 30);
}

TEST_F(PlayerStoreTest, AWipedPlayerStartsAnew)
{
    user.SetConfigValueIntP1(Key::S_Diamond, 500);
    // Opens the activity store before the wipe, so that a handle to the old file exists when the
    // folder disappears.
    GUserActivityData::Instance().GetDataBase().WriteInt("album", 3);
    WriteFile(Folder + "/__pElmarDataV2__/__pr.jdb", "{\"a\":1}");
    ZQGameUserData::ClearCurrentDataFile();
    EXPECT_FALSE(Files::Exists(ZQGameUserData::gamePersistentDataPath()));
    GUserActivityData::Instance().GetDataBase().WriteInt("album", 1);
    EXPECT_EQ(Content("user_activity_data.ndb"), "album=1") << "written into the new file, not into the deleted one";
    EXPECT_EQ(user.GetConfigValueIntP1(Key::S_Diamond), 30);
}

TEST_F(PlayerStoreTest, UpgradesFlagsAndGuidesAreStored)
{
    GUserFightData& kitchens = GUserFightData::Instance();
    // Kitchen 20 is there because its number begins with 2: clearing kitchen 2 by a key prefix
    // without the closing underscore would take up_1_20_7 too.
    for (const int kitchen : {2, 20}) kitchens.SetUpgradeStar(1, kitchen, 7, 2);
    kitchens.SetUpgradeTargetStar(1, 2, 5, 3, true);
    kitchens.SetKitchenUpgradeAll(1, 2, true);
    EXPECT_EQ(Content("ud_fight.ndb"), "up_1_20_7=2 up_1_2_7=2 upall_1_2=1 upd_1_2_5=3 upde_1_2_5=1");
    EXPECT_TRUE(kitchens.IfUpgradeEffect(1, 2, 5));
    // Removes just the upde_ mark; the target star under upd_ remains, as does the upall_ flag
    // after the next call.
    kitchens.ClearUpgradeEffect(1, 2, 5);
    kitchens.ClearAllUpgradeStar(1, 2);
    EXPECT_EQ(Content("ud_fight.ndb"), "up_1_20_7=2 upall_1_2=1 upd_1_2_5=3")
        << "also stars from before the store was reopened";

    // A stored version 0 must come back as 1 once the store has been closed and opened again.
    kitchens.GetDataBase().WriteInt("version", 0);
    kitchens.SaveAndClose();
    EXPECT_EQ(kitchens.GetDataBase().ReadInt("version"), 1);

    // Flags are stored under the enumerator's name, so renaming one would orphan the saved value.
    GUserFlagSata::Instance().SetFlag(Enum_CD0_GEnum_flags::GoldenTicketScoreLevel, 4);
    EXPECT_EQ(Content("uflag.ndb"), "GoldenTicketScoreLevel=4");

    WriteTable("CD2_1_Guide", R"({"id":1,"gt":870})");
    GUserGuideData& guides = GUserGuideData::Instance();
    guides.Init();
    EXPECT_NE(CD2_1_Guide_Helper::Instance().GetCD10_GuideById(Enum_CD2_1_Guide_gt::EnergyBar), nullptr);
    // Doing is stored as 2 and Complete as 3. Having an entry isn't enough for HasGuideComplete(),
    // which is false for 870 until SetAllDone().
    guides.SetGuideComplete(870, GUserGuideState::Doing);
    guides.SetGuideComplete(871, GUserGuideState::Complete);
    guides.SetCurrentGuideId(872);
    EXPECT_EQ(Content("u10.ndb"), "G_870=2 G_871=3 GuideCurrentId=872");
    EXPECT_FALSE(guides.HasGuideComplete(870));
    EXPECT_TRUE(guides.HasGuideComplete(871));
    guides.SetAllDone();
    EXPECT_TRUE(guides.HasGuideComplete(870));
    // SetAllDone() also drops the current guide, 872, and -1 stands for none.
    EXPECT_EQ(guides.GetCurrentGuideId(), -1);
}

TEST_F(PlayerStoreTest, TheOffersFileIsCopiedThroughTheActivityStore)
{
    const std::string file = Folder + "/__pElmarDataV2__/__pr.jdb";
    GUserActivityData& events = GUserActivityData::Instance();
    // An empty object and an array aren't worth a copy. The last text is kept to the byte, blanks
    // and line break included, and must stay last because the steps after the loop restore it.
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
    // A stored "{}" counts as no copy. Restoring then works the other way round: the file is left
    // alone and its text goes back into the store.
    events.GetDataBase().WriteString("_ZQGiftManagerSDK", "{}");
    events.RestoreZQGiftData();
    EXPECT_EQ(Files::Read(file), " {\"a\":1}\n") << "without a copy the file stays";
    EXPECT_EQ(events.GetDataBase().ReadString("_ZQGiftManagerSDK"), " {\"a\":1}\n");
}

TEST_F(PlayerStoreTest, LevelsCountForThresholdsThatAreReached)
{
    // Two rows share one threshold, which must still count once per update. The third has a part
    // that is no number.
    WriteTable("PopupDataConfig", R"({"id":1,"resourceName":"a","availableLevel":"2-1-5-0"},
        {"id":2,"resourceName":"b","availableLevel":"2-1-5-0"}, {"id":3,"resourceName":"c","availableLevel":"1-1-x-0"})");
    AddressableAssetManager::Instance().LoadConfigs();
    UserGameCountManager& counts = UserGameCountManager::Instance();
    // Places compare from the left: 2-1-4-3 is short of 2-1-5-0 despite its larger last part, the
    // second equals it and 3-1-1-0 is past it. That makes 2 successes from three updates.
    for (const LevelPlace& latest : {LevelPlace{2, 1, 4, 3}, {2, 1, 5, 0}, {3, 1, 1, 0}})
    {
        Replace(PlayerHooks::latestLevel, [&] { return latest; });
        counts.UpdateUserFightSucceedCount();
    }
    EXPECT_EQ(counts.GetUserFightSucceedCount("2-1-5-0"), 2);
    EXPECT_EQ(counts.GetUserFightFailedCount("2-1-5-0"), 0);
    EXPECT_EQ(counts.GetUserFightSucceedCount("1-1-x-0"), 0);
    EXPECT_EQ(Faults().size(), 3u) << "from the malformed row";
}

TEST_F(PlayerStoreTest, TheExitTimeIsRecorded)
{
    int exits = 0;
    Replace(PlayerHooks::updateExitTime, [&] { exits++; });
    // Has to be stored before Start(), after which the bridge is expected to report it.
    user.GetDataBase().WriteBool("EnableNetWorkTime", false);
    ZQSaveManager::Start();
    EXPECT_FALSE(ZQBaseSDKManager::EnableNetWorkTime());
    scene.AppPaused(true);
    EXPECT_EQ(exits, 0) << "not before the first map entry";
    ZQSaveManager::CanUpdateExitTime = true;
    // Resuming must not count as an exit; the pause after it does.
    scene.AppPaused(false);
    scene.AppPaused(true);
    EXPECT_EQ(exits, 1);
    user.AddItemCount(Item::Cake, 1);
    scene.AppQuits();
    EXPECT_EQ(exits, 2);
    // Quitting has to close the player's file, with the cake just added still to be saved.
    EXPECT_EQ(ZQKVDataBase::FindOpen("/ud.ndb"), nullptr);
    scene.Find<ZQSaveManager>()->Destroy();
    // The flag is static and outlives the object, so the destruction, completed by this frame, has
    // to reset it.
    Run(0);
    EXPECT_FALSE(ZQSaveManager::CanUpdateExitTime) << "it must not leak into the next game";
}
