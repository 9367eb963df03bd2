/*
 * Steps through the life of the loading screen with the UI root's real template, looking at its
 * parts after each short Run. StartLoading and Hide form the slow pair, with a progress bar and an
 * event at the end; ShowAsync and HideAsync form the quick one, which sends no such event. The
 * last test covers when the background picture may change.
 */
#include "ui/loading/SceneLoading.h"
#include "SceneTest.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "engine/ui/Text.h"
#include "framework/events/ZQEventDispatcher.h"

#include <set>

namespace
{
// Kept outside the fixture because the handler is a plain function without access to it; the
// constructor sets it back to zero for each test.
int timesGone = 0;
void CountRemoval() { timesGone++; }

// With the real template.
class SceneLoadingTest : public SceneTest
{
protected:
    SceneLoadingTest()
    {
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        timesGone = 0;
        ZQEventDispatcher::AddEventAction(GameEvents::MainSceneLoadingRemoved, &CountRemoval);
    }

    // Looked up afresh each time, as the screen comes and goes. It gives null once the screen is
    // gone, which IsShown accepts; Percent and Background need the page to exist.
    Node* Part(const std::string& path) { return scene.Root().Find("SceneLoading(Clone)/page/" + path); }
    bool IsShown(const std::string& path)
    {
        const Node* part = Part(path);
        return part && part->IsActive();
    }
    // std::stoi stops at the first character that isn't a digit, so a sign after the number does
    // no harm.
    int Percent() { return std::stoi(Part("progress/ProgressBar/bar/text")->Get<Text>()->GetText()); }
    std::string Background()
    {
        std::string shown;
        // Joins the names of all the pictures that are on, so an empty result means that there is
        // no background.
        for (const Node* picture : Part("backgrounds")->Children())
            if (picture->IsActiveSelf()) shown += picture->Name();
        return shown;
    }
};
} // namespace

TEST_F(SceneLoadingTest, AroundAMapItsBarRunsForASecondBeforeItSaysThatItIsGone)
{
    constexpr const char* Extras = "progress/patience";
    // The two durations lie on either side of the moment when the extras for long waits appear.
    for (const double loading : {0.1, 3.0})
    {
        SCOPED_TRACE(loading);
        const bool isLong = loading > 0.5;
        const Task<> cover = SceneLoading::StartLoading();
        // The cover takes between 0.15 and 0.25 seconds, and its task is over only then.
        Run(0.15);
        EXPECT_FALSE(cover.IsOver());
        EXPECT_TRUE(IsShown("progress/tips/Text") && !Background().empty());
        Run(0.1);
        EXPECT_TRUE(cover.IsOver());
        EXPECT_EQ(Percent(), 0);
        Run(loading);
        EXPECT_EQ(IsShown(Extras), isLong);
        EXPECT_NEAR(Percent(), isLong ? 25 : 0, 5);

        const int before = Percent();
        const Task<> hide = SceneLoading::Hide();
        Run(0.45);
        EXPECT_EQ(IsShown(Extras), isLong);
        EXPECT_GT(Percent(), before + 20);
        Run(0.1);
        EXPECT_FALSE(IsShown(Extras));
        // That makes 0.95 seconds since Hide: the bar must still be there and the event not sent.
        // The last step, to 1.05, brings both the end and the event.
        Run(0.4);
        EXPECT_TRUE(IsShown("progress/ProgressBar"));
        // The exchange also resets the counter, so the second round starts from zero.
        EXPECT_EQ(std::exchange(timesGone, 0), 0);
        Run(0.1);
        EXPECT_FALSE(IsShown(""));
        EXPECT_EQ(std::exchange(timesGone, 0), 1);
    }
}

TEST_F(SceneLoadingTest, AroundALevelItCoversForHalfASecondAndGoesAtOnce)
{
    bool isRevealed = false;
    const Task<> cover = SceneLoading::ShowAsync();
    Run(0.1);
    EXPECT_TRUE(IsShown("progress/tips"));
    Run(0.35);
    EXPECT_FALSE(cover.IsOver());
    Run(0.1);
    EXPECT_TRUE(cover.IsOver());
    // The callback runs while the screen still covers everything, so that what it changes isn't
    // seen happening; the screen goes right after it.
    SceneLoading::HideAsync([&] { isRevealed = IsShown("progress/tips"); });
    Run(0.05);
    EXPECT_TRUE(isRevealed);
    EXPECT_FALSE(IsShown("progress/tips"));
    EXPECT_EQ(timesGone, 0);
}

TEST_F(SceneLoadingTest, LoadsThatFollowEachOtherCloselyShareAPicture)
{
    std::set<std::string> shown;
    const auto load = [&] {
        SceneLoading::ShowAsync();
        Run(1);
        shown.insert(Background());
        SceneLoading::HideAsync();
        Run(0.3);
    };
    // These loads are 0.3 seconds apart and must share one picture. The twelve below have ten
    // seconds between them and need only one change among them, so a repeated picture is no
    // failure.
    for (int i = 0; i < 7; i++) load();
    EXPECT_EQ(shown.size(), 1);
    for (int i = 0; i < 12; i++) Run(10), load();
    EXPECT_GT(shown.size(), 1);
}
