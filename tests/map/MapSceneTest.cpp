/*
 * Boots the game, enters the map through the play button and checks what the scene shows after
 * progress, events or prefabs change. Most tests set up a place, run one of the map's tasks to its
 * end frame by frame, and then look at level items, the camera or open dialogs. Progress lives in
 * shared stores that the scene reads when it is built or refreshed, so changes made after the
 * arrival need a refresh or a task of the map before they show.
 */
#include "boot/StartTest.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "level/popups/start/ZQ_Popup_Level.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "map/items/MapKitchenItem.h"
#include "map/items/MapLevelItem.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapUnlocks.h"
#include "map/scene/GameMapScene.h"
#include "map/scene/MapSceneHooks.h"
#include "map/unlock/KitchenUnlockAnimationNode.h"
#include "map/unlock/KitchenUnlockDialog.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/GUserGuideData.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/schedule/ScheduleHooks.h"
#include "presentation/camera/ZQCameraController.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/loading/SceneLoading.h"
#include "ui/tips/MessageTips.h"

namespace
{
class MapSceneTest : public StartTest
{
protected:
    // The place is set after booting and before the button is tapped, so the map is built for it.
    // The start video is marked as played so that the tap leads to the map, which has 2.5 seconds
    // to appear.
    void Arrive(LevelPlace place)
    {
        Boot();
        Jump(place);
        GUserData::Instance().SetPlayedStartVideo(true);
        FindPlayButton()->SimTouched();
        Run(2.5);
        ASSERT_TRUE(GameMapScene::Find());
    }
    template <class T>
    void Finish(const Task<T>& task)
    {
        // The limit of 400 frames turns a task that never ends into a failure instead of a hang.
        for (int frame = 0; frame < 400 && !task.IsOver(); frame++) Run(FrameTime);
        EXPECT_TRUE(task.IsOver());
    }

    static void Jump(LevelPlace place) { MapDataManager::Instance().JumpToLevle(place, {}); }
    static GameMapScene& Map() { return *GameMapScene::Find(); }
    static float ShownPlace() { return SceneCameraController::Instance()->GetNode().Position().x; }
    static const MapWorldConfig& World() { return *Map().CurrentWorldConfig(); }
    static void Win(int kitchen, int level, int stars)
    {
        World().GetLevelCfg(kitchen, level)->UnlockToStarGrade(stars);
    }
    // Gives the levels whose items show the given part, in the order in which the scene finds the
    // items. The part has to exist on each item, shown or not.
    static std::vector<int> LevelsShowing(const char* part)
    {
        std::vector<int> levels;
        for (const MapLevelItem* item : Scene::Current().FindAll<MapLevelItem>())
            if (item->GetNode().Find(part)->IsActive()) levels.push_back(item->LevelConfig()->level);
        return levels;
    }
};

TEST_F(MapSceneTest, BlueFacesAndFlagsComeWithTheirEventsAndAKeyIsCountedOnce)
{
    // Both events become available with the first star on level 4. The player arrives at level 4
    // without one, so neither of them shows at first.
    Break("Assets/Duviriz/CD/Assets/PopupDataConfig.asset", R"({"data":[
{"id":1,"resourceName":"Blue","PopupType":107,"FloatPosition":3004,"priority":1,"availableLevel":"1-1-4-1"},
{"id":2,"resourceName":"Flags","PopupType":109,"FloatPosition":3004,"priority":2,"availableLevel":"1-1-4-1"}
]})");
    Arrive({.level = 4});
    EXPECT_TRUE(LevelsShowing("touchNode/icon/blue").empty());
    EXPECT_TRUE(LevelsShowing("activity_flag").empty());

    int keys = 0;
    Replace(PlayerHooks::countForTask, [&](auto, int count) { keys += count; });
    Win(1, 1, 3);
    Win(1, 2, 3);
    Win(1, 4, 1);
    // Levels 1 and 2 both have three stars, so either could be pink. Recording level 2 makes the
    // choice certain.
    GUserMapData::Instance().UpdatePinkLevelRecord(1, 1, "1_1_2");
    Map().RefresMapScene(GameMapScene::StageBox::Keep);
    EXPECT_EQ(LevelsShowing("touchNode/icon/blue"), std::vector{5});
    EXPECT_EQ(LevelsShowing("touchNode/icon/pink"), std::vector{2});
    // Level 1 has three stars and is neither blue nor pink, so it is the one without a flag.
    EXPECT_EQ(LevelsShowing("activity_flag"), (std::vector{2, 3, 4, 5}));
    EXPECT_EQ(LevelsShowing("key"), std::vector{5});

    // The first call is not waited for, so the second one meets its animation under way. The task
    // may still count only one key.
    Map().CheckKeyAnimation();
    Finish(Map().CheckKeyAnimation());
    EXPECT_EQ(keys, 1);
}

TEST_F(MapSceneTest, ASignHasAnArrowUntilAllIsUpgraded)
{
    Arrive({.level = 8});
    const Node* arrow = Scene::Current().Find<MapKitchenItem>()->GetNode().Find("upgrade/upgrade/caption/arrow");
    EXPECT_TRUE(arrow->IsActive());
    GUserFightData::Instance().SetKitchenUpgradeAll(1, 1, true);
    // Stands for closing the upgrade page, which makes the sign look at the upgrades again.
    ZQ_Popup_Upgrade::onClosedOnMap(true);
    EXPECT_FALSE(arrow->IsActive());
}

TEST_F(MapSceneTest, AKitchenUnlocksAndPaysWithoutItsEffectAndItsDialog)
{
    Break(KitchenUnlockAnimationNode::Prefab);
    Break(KitchenUnlockDialog::Prefab);
    Arrive({.level = 15, .stars = 1});
    // Opening the last box of the first kitchen makes the next kitchen due, which is what the
    // animation check looks for.
    MapUnlocks::OpenStageBox(World(), *World().GetLatestUnlockedStage());
    const int diamonds = GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_Diamond);
    // Without this node there is no position for the unlock either. The reward and the way to the
    // next level must not depend on it.
    Map().GetNode().Find("worldContent/world/unlock_positions")->Destroy();

    // Moves the camera first, so that its place at the end is the work of the check and not left
    // from the arrival.
    Map().AdjustCameraPosition({});
    Finish(Map().CheckKitchenUnlockAnimation());
    // The unlock holds back input while it runs and has to release it even when its effect and
    // dialog can't be made.
    EXPECT_FALSE(GlobalEventInterrupter::IsEventInterrupted());
    EXPECT_EQ(GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_Diamond), diamonds + 10);
    EXPECT_EQ(LevelsShowing("key"), std::vector{16});
    EXPECT_EQ(ShownPlace(), Map().GetMapLevelItemByLv(16)->GetNode().Position().x);
}

TEST_F(MapSceneTest, TheShownWorldStandsInForOneThatCantBeLoadedYet)
{
    Arrive({.level = 3});
    // Becomes false when the item is destroyed, so it tells whether the shown world was kept or
    // built anew.
    const Ref<MapLevelItem> first = Map().GetMapLevelItemByLv(1);
    Finish(Map().InitMapScene(3));
    EXPECT_TRUE(first);

    GUserMapData::Instance().SetLatestLevel({2, 1, 1, 0}); // and its pack isn't installed
    Finish(Map().LocateToBlueLevelOrStageGiftBox());
    Run(0.5);
    EXPECT_TRUE(ZQUIDialogManager::GetDialog<OverlayMessageTips>());
    EXPECT_TRUE(first);

    // The player belongs to world 2 while world 1 is shown in its place. Showing world 1 must not
    // overwrite that record.
    GUserMapData::Instance().UpdateCurrentUserStayWorldId(2);
    Finish(Map().InitMapScene(1));
    EXPECT_EQ(GUserMapData::Instance().GetCurrentUserStayWorldId(), 2);
}

TEST_F(MapSceneTest, TheMapStandsStillOnceItShowsTheNextLevel)
{
    Arrive({.level = 3}); // close to the map's end
    Finish(Map().LocateToBlueLevel({}));
    const float shown = ShownPlace();
    Run(1);
    // The comparison is exact, so even a slight drift over the second would fail.
    EXPECT_EQ(ShownPlace(), shown);
}

TEST_F(MapSceneTest, AGlideOpensTheNextLevelUnlessThePlayerHasOpenedAPage)
{
    Arrive({.level = 3});
    bool isPageOpen = true;
    Replace(ScheduleHooks::isScreenTaken, [&isPageOpen] { return isPageOpen; });
    // An open page, a loading screen, and neither: the glide ends in each case, but only the last
    // may open the level's popup.
    for (const auto& [isOpen, isLoading] : {std::pair(true, false), {false, true}, {false, false}})
    {
        isPageOpen = isOpen;
        if (isLoading) SceneLoading::ShowAsync();
        Finish(Map().LocateToBlueLevel({.needAnimation = true, .openLevelPopup = true}));
        Run(0.5);
        EXPECT_EQ(ZQUIDialogManager::GetDialog<ZQ_Popup_Level>() != nullptr, !isOpen && !isLoading);
        SceneLoading::HideAsync();
        Run(0.5);
    }
}

TEST_F(MapSceneTest, EachLessonPointsAtItsPlaceWhenItIsDue)
{
    Arrive({.level = 5, .stars = 1});
    EXPECT_FALSE(Map().ExistUserGuide()) << "there is no tutorial to show it";
    std::string taught;
    Replace(MapSceneHooks::areLessonsOn, [] { return true; });
    Replace(CurrencyHooks::showGuide, [&](int guide, Node& target, Action<bool> ended) {
        taught = std::to_string(guide) + " " + target.Name();
        // Completion is stored before the callback, so the map no longer finds the lesson due once
        // it ends. Guide 600 is stored as 610.
        GUserGuideData::Instance().SetGuideComplete(guide == 600 ? 610 : guide, GUserGuideState::Complete);
        ended(/*isDone=*/true);
        return true;
    });
    // A lesson has to be due after a refresh, point at the expected node, and no longer be due
    // once shown. Closing the dialogs leaves a free map for the next one.
    const auto expectLesson = [&](const char* lesson) {
        Map().RefresMapScene(GameMapScene::StageBox::Refresh);
        EXPECT_TRUE(Map().ExistUserGuide()) << lesson;
        Finish(Map().ShowUserGuide());
        EXPECT_EQ(taught, lesson);
        EXPECT_FALSE(Map().ExistUserGuide()) << lesson;
        Run(0.3);
        ZQUIDialogManager::OnCloseAllDialog();
    };

    expectLesson("120 guideNode_stageGift");
    EXPECT_TRUE(World().GetStages()[0]->IsAwardObtained()) << "the tap is passed on";
    Jump({.level = 11, .stars = 3});
    expectLesson("360 guideNode_11");
    Jump({1, 2, 15, 1});
    expectLesson("600 Avatar");
    Jump({1, 4, 40, 1});
    // The last lesson becomes due only with the latest box opened and guide 630 complete, so both
    // are set by hand.
    World().GetLatestUnlockedStage()->SetAwardObtained(true);
    GUserGuideData::Instance().SetGuideComplete(630, GUserGuideState::Complete);
    expectLesson("910 lesson");
}
} // namespace
