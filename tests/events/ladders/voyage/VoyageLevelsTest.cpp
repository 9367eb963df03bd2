/*
 * Plays the yacht and the dining car side by side and checks what a lost or a quit level costs
 * each of them. The fixture writes the event tables, loads them and brings the ladders to levels 8
 * and 3; Levels() then prints both as "8 3". Losing goes through the level's own lose trigger,
 * quitting through LeaveChecks, which works out the losses first and then applies them.
 */
#include "events/ladders/dining_car/DiningCarDataManager.h"
#include "events/ladders/dining_car/DiningCarLevelPopups.h"
#include "events/ladders/yacht/YachtDataManager.h"
#include "events/ladders/yacht/YachtLevelPopups.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/leave/LossView.h"
#include "level/popups/lose/LosingTest.h"
#include "player/stores/SGameLevelStats.h"

namespace
{
// While both events run, with the yacht at level 8 and the dining car at 3.
class VoyageLevelsTest : public LosingTest
{
protected:
    VoyageLevelsTest()
    {
        WriteTable("PopupDataConfig",
                   R"({"id":1400008,"resourceName":"YachtActivity"}, {"id":1400021,"resourceName":"DiningCar"})");
        AddressableAssetManager::Instance().LoadConfigs();
        for (const char* table : {"CF1", "CF2_1", "CF2_2", "CF3", "CF4", "CF5", "CF6"})
            Write(Format("Assets/Duviriz/Act_DiningCar/fight/CD/9_1/{0}.json", table),
                  *Assets::LoadText(Format("{0}CD/{1}.json", Folder, table)));
        // Level 8 lies inside the block from 6 to 10, so a fall to 6 shows. Two wins take the
        // dining car from 1 to 3, so its fall to 1 shows too.
        SGameLevelStats::Instance().Set(SGameLevelStats::Stat::YachtKitchenLevel, 8);
        for (int wins = 0; wins < 2; wins++) TheDiningCar().CountWin();
    }
    static std::string Levels() { return Format("{0} {1}", TheYacht().LevelToPlay(), TheDiningCar().LevelToPlay()); }
};

TEST_F(VoyageLevelsTest, ALossCostsOnlyTheLaddersOwnProgress)
{
    struct
    {
        LevelType type;
        const char* levels;
    } const cases[] = {{LevelType::Main, "8 3"}, {LevelType::Yacht, "6 3"}, {LevelType::DiningCar, "6 1"}};
    // The cases build on each other: the main level leaves "8 3", the yacht's loss makes it "6 3",
    // and the dining car's loss then "6 1".
    for (const auto& [type, levels] : cases)
    {
        Open({.type = type});
        level.OnTriggerLose();
        Run(1);
        EXPECT_EQ(Levels(), levels) << NameOf(type);
    }
}

TEST_F(VoyageLevelsTest, QuittingAnyLevelTakesTheStepsOfBothAndWarnsOfItsOwn)
{
    struct
    {
        LevelType type;
        const char* panel;
    } const cases[] = {{LevelType::Main, ""},
                       {LevelType::Yacht, ConfirmProgress_Yacht::Prefab},
                       {LevelType::DiningCar, ConfirmProgress_DiningCar::Prefab}};
    for (const auto& [type, panel] : cases)
    {
        // Quitting has taken steps from both ladders in the case before, so they are filled up
        // again first.
        SGameLevelStats::Instance().Set(SGameLevelStats::Stat::YachtKitchenLevel, 8);
        while (TheDiningCar().LevelToPlay() < 3) TheDiningCar().CountWin();
        Open({.type = type});
        const LevelLosses losses = LeaveChecks::OnCheckActConfirmItem(ZQ_FightResultState::Pause);
        EXPECT_EQ(LossView::OnCheckActConfirmProgress(losses.items), panel) << NameOf(type);
        LeaveChecks::Quit(losses);
        Run(1.5); // until the loading page is gone
        EXPECT_EQ(Levels(), "6 1") << NameOf(type);
    }
}
} // namespace
