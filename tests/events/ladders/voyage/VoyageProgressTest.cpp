/*
 * Builds the row of steps from each event's prefab and checks how it looks for a level, both
 * standing still and while it moves. Look() turns the row into text such as "GY--- 100", which the
 * tables of cases compare. Run() plays the scene in small frames, so a case can look at the middle
 * of an animation as well as its end.
 */
#include "events/ladders/voyage/fight/VoyageProgress.h"
#include "engine/scene/Template.h"
#include "level/popups/widgets/ZQ_Popup_ActProgressItem.h"
#include "player/PlayerTest.h"

namespace
{
class VoyageProgressTest : public PlayerTest
{
protected:
    static constexpr const char *Yacht = "Act_YachtActivity", *DiningCar = "Act_DiningCar";

    VoyageProgress& RowOf(const std::string& event)
    {
        const std::string address = "Assets/Duviriz/" + event + "/fight/Prefab/progress.prefab";
        return *Assets::LoadTemplate(address)->Instantiate().Get<VoyageProgress>();
    }
    // A step that is passed, current or ahead, and the length of the bar.
    static std::string Look(VoyageProgress& row)
    {
        std::string text;
        // The step's state picks the letter: 0 gives "-", 1 gives "G" and 2 gives "Y".
        for (const auto* step : row.GetNode().AllBelow<ZQ_Popup_ActProgressItem>())
            text += "-GY"[static_cast<int>(step->ItemEnum())];
        return Format("{0} {1}", text, std::lround(row.GetNode().Child("Pro")->Size().x));
    }
    void Run(double seconds)
    {
        for (double t = 0; t < seconds; t += 0.05) scene.Frame(0.05);
    }
};

TEST_F(VoyageProgressTest, ItShowsTheBlockInWhichThePlayerStands)
{
    // Each step is 100 wide and a block has five. Yacht level 12 is the second of 11 to 15, hence
    // one passed step and a bar of 100. Past its last level, 21, the yacht has five passed steps
    // and no current one.
    struct
    {
        const char* event;
        int level;
        const char* look;
    } const cases[] = {{Yacht, 0, "Y---- 0"},       {Yacht, 1, "Y---- 0"},      {Yacht, 12, "GY--- 100"},
                       {Yacht, 20, "GGGGY 400"},    {Yacht, 21, "GGGGG 400"},   {DiningCar, 1, "Y---- 0"},
                       {DiningCar, 4, "GGGY- 300"}, {DiningCar, 6, "GGGGY 400"}};
    for (const auto& [event, level, look] : cases)
    {
        VoyageProgress& row = RowOf(event);
        row.OnUpdateUI(level, ZQ_Popup_ActProgressEnum::Level);
        EXPECT_EQ(Look(row), look) << event << " " << level;
    }
}

TEST_F(VoyageProgressTest, ItClimbsToTheEndOfTheBlockAndFallsToItsStart)
{
    struct
    {
        const char* event;
        int from, to;
        const char *atOnce, *later;
    } const cases[] = {{Yacht, 3, 4, "GGG-- 200", "GGGY- 300"},     {Yacht, 5, 6, "GGGGG 400", "GGGGG 400"},
                       {Yacht, 9, 6, "GGG-- 300", "Y---- 0"},       {Yacht, 6, 6, "Y---- 0", "Y---- 0"},
                       {DiningCar, 5, 6, "GGGGG 400", "GGGGG 400"}, {DiningCar, 4, 1, "GGG-- 300", "Y---- 0"}};
    for (const auto& [event, from, to, atOnce, later] : cases)
    {
        VoyageProgress& row = RowOf(event);
        row.OnUpdateUI(from, ZQ_Popup_ActProgressEnum::Win);
        // Both animations get the same pair, and the one that doesn't fit its direction must
        // change nothing. From 6 to 6 neither moves the row.
        row.PlayAniIncrease(from, to);
        row.PlayAniDecrease(from, to);
        // A fall is looked at after a second, a climb after half a second. From 3 to 4, step three
        // is passed by then while the bar is still at 200; step four lights up once it has reached
        // 300.
        Run(to < from ? 1 : 0.5);
        EXPECT_EQ(Look(row), atOnce) << event << " " << from << " to " << to;
        Run(5);
        EXPECT_EQ(Look(row), later) << event << " " << from << " to " << to;
    }
}
} // namespace
