/*
 * Plays levels and checks what the HUD shows and sounds like at given moments, from the combo and
 * the goal panel to the closing sign, the last seconds and the one-shot effects. Most tests open a
 * level of the shared test kitchen, change its state through the rules or the top bar, let time
 * run and then look up nodes by their path. Times add up over a test, so a changed Run() moves the
 * later checks too. Audio::TakeHistory() empties the history that it returns, so sounds are only
 * found by the first call after them.
 */
#include "level/view/LevelViewTest.h"

namespace
{
using HudTest = LevelViewTest;

ZQ_FightTopTargetBar& TopBar() { return *ZQ_FightMono::Current()->TargetBar(); }

struct ComboCase
{
    // In seconds. The first dish has no pause before it, so n pauses make n + 1 dishes.
    std::vector<double> pauses; // between dishes
    // What AddCombo() returns for the last dish.
    int count;
    bool isFrozen = false, isHeld = false; // by a tutorial
};

TEST_F(HudTest, DishesInQuickSuccessionMakeACombo)
{
    Open();
    // A combo outlives a pause of 2.05 seconds but not one of 2.2, and the sixth dish starts again
    // at 1. A freeze carries it over 3.9 seconds; in the longer frozen case 3.9 + 3.9 + 0.5 = 8.3
    // seconds have used the freeze up, so 2.2 are too long again. The held case has to stay last,
    // since the loop doesn't lift its pause and the combo couldn't run out before a next case.
    for (const auto& [pauses, count, isFrozen, isHeld] : {ComboCase{{2.05}, 2},
                                                          {{2.2}, 1},
                                                          {{0, 0, 0, 0}, 5},
                                                          {{0, 0, 0, 0, 0}, 1},
                                                          {{3.9}, 2, true},
                                                          {{3.9, 3.9, 0.5, 2.2}, 1, true},
                                                          {{5}, 2, false, true}})
    {
        Run(5); // the previous combo runs out
        if (isFrozen) TopBar().EnableComboFreeze();
        int now = TopBar().AddCombo();
        if (isHeld) ZQ_FightManager::Instance().OnGuideTriggerPause();
        for (const double pause : pauses)
        {
            Run(pause);
            now = TopBar().AddCombo();
        }
        EXPECT_EQ(now, count) << pauses.size() << " more, the last after " << pauses.back();
    }
}

TEST_F(HudTest, AFreezeIsHeardAndShownForEightSeconds)
{
    constexpr const char* Frost = "fight_ui/topbar/ani/commbo/proobj/frozen";
    Open();
    // Drops what was played while the level opened.
    Audio::TakeHistory();
    TopBar().EnableComboFreeze();
    Run(7.9);
    EXPECT_TRUE(std::ranges::any_of(Audio::TakeHistory(), [](const auto& played) { return played.name == "freeze"; }));
    EXPECT_TRUE(IsShown(Frost));
    Run(0.7); // it fades
    EXPECT_FALSE(IsShown(Frost));
}

struct GoalPanelCase
{
    int lv; // level 2 has a lose condition too
    // Both count in seconds from the moment at which the view is shown.
    double tappedAt, startsAt;
};

TEST_F(HudTest, TheLevelStartsWhenTheGoalPanelsIconsHaveLanded)
{
    // Beyond the 10 seconds after which the loop below gives up, so no tap is made.
    constexpr double Never = 60;
    // The second condition of level 2 takes 0.2 seconds more. A tap after half a second changes
    // nothing, while one after a second brings the start forward from 2.7 to 1.9.
    for (const auto& [lv, tappedAt, startsAt] :
         {GoalPanelCase{1, Never, 2.7}, {2, Never, 2.9}, {1, 0.5, 2.7}, {1, 1, 1.9}})
    {
        // Frames are run only until the view is there in the Init state, so that `time` below
        // starts with the goal panel and leaves out the loading.
        const Task<bool> start = level.StartFight({.worldId = 9, .kitchenId = 1, .level = lv});
        while (level.FightState() != ZQ_FightState::Init || !ZQ_FightMono::Current() || !IsShown("")) Run(0);
        EXPECT_FALSE(IsShown("fight_ui/topbar/ani/mode/icon"));
        double time = 0;
        for (; level.FightState() == ZQ_FightState::Init && time < 10; time += 0.1)
        {
            if (std::abs(time - tappedAt) < 0.01) Input::TouchBegins(0, {720, 360});
            Run(0.1);
            Input::TouchEnds(0);
        }
        EXPECT_NEAR(time, startsAt, 0.15) << lv << " tapped at " << tappedAt;
        EXPECT_TRUE(IsShown("fight_ui/topbar/ani/mode/icon"));
        EXPECT_TRUE(IsShown("fight_ui/topbar/ani/ProgressBarG/iconAni/target_icon"));
        EXPECT_EQ(IsShown("fight_ui/topbar/ani/condition_icon"), lv == 2);
    }
}

TEST_F(HudTest, TheClosingSignHangsUntilItIsReadWhenTheTopBarShowsZero)
{
    // A sign that is active but lies outside its parent's box counts as not hanging. That it
    // leaves the guest's body free is an expectation of its own, made only while it hangs, and
    // doesn't change the result.
    const auto hangsBesideTheGuests = [this] {
        const Node& sign = *View().GetNode().Find("fight_ui_sp/Canvas_CloseTarget/CloseTarget");
        if (!sign.IsActive() || !sign.WorldBox().Overlaps(sign.Parent()->WorldBox())) return false;
        EXPECT_FALSE(
            sign.WorldBox().Overlaps(Customer().CustomerObject()->GetNode().Find("skeleton/figure/body")->WorldBox()));
        return true;
    };
    // Looks at the sign 0.2, 1.5 and 1.85 seconds after the call: it hangs at the first two and is
    // gone at the third.
    const auto expectIt = [&] {
        Run(0.2);
        EXPECT_EQ(View().GetNode().Find("fight_ui/topbar/ani/mode/text")->Get<Text>()->GetText(), "0");
        EXPECT_TRUE(hangsBesideTheGuests());
        Run(1.3);
        EXPECT_TRUE(hangsBesideTheGuests());
        Run(0.35);
        EXPECT_FALSE(hangsBesideTheGuests());
    };
    Open();
    EXPECT_FALSE(hangsBesideTheGuests());
    while (level.FightData()->GetProgress().GuestsShown > 0) level.FightData()->CustomerStandBy();
    expectIt(); // the last ones can still be served

    Open({}, 3);
    // Leaves 1.2 seconds, when the sign must not hang yet. After the next 0.3 and the 0.2 in
    // expectIt() there are 0.7 left, which the top bar shows as 0.
    Run(level.FightData()->GetProgress().SecondsLeft - 1.2);
    EXPECT_FALSE(hangsBesideTheGuests());
    Run(0.3);
    expectIt();
}

// The goal counts when its last icon has landed. If that has already won the level, the win has its own sound.
TEST_F(HudTest, AReachedGoalIsCelebratedWhileTheLevelRuns)
{
    for (const bool isOver : {false, true})
    {
        Open();
        const auto isHeard = [] {
            return std::ranges::any_of(Audio::TakeHistory(),
                                       [](const auto& one) { return one.name == "goal_reached"; });
        };
        // Called for its side effect: it empties the history, so that only sounds from here on
        // count.
        isHeard();
        for (int dish = 0; dish < 9; dish++) level.FightData()->OnTriggerServeFood(1004, &View().GetNode());
        if (isOver) level.OnTriggerFightOver();
        // The rules have all nine dishes at once, but the bar fills only between 0.3 and 0.9
        // seconds later.
        Run(0.3);
        EXPECT_FALSE(IsShown("fight_ui/topbar/ani/ProgressBarG/reached/fill"));
        EXPECT_FALSE(isHeard());
        Run(0.6);
        EXPECT_TRUE(IsShown("fight_ui/topbar/ani/ProgressBarG/reached/fill"));
        EXPECT_EQ(IsShown("fight_ui/topbar/ani/ProgressBarG/reached/tick"), !isOver);
        EXPECT_EQ(isHeard(), !isOver);
    }
}

TEST_F(HudTest, TheLastSecondsAreRedUntilTimeIsAdded)
{
    const auto color = [] { return View().GetNode().Find("fight_ui/topbar/ani/mode/text")->Get<Text>()->GetColor(); };
    Open();
    const Color normal = color();
    Open({}, 3);
    // Level 3 has two seconds, so about 0.8 are left.
    Run(1.2);
    EXPECT_NE(color(), normal);
    level.FightData()->OnUseItemTryagain(false, 0);
    Run(0.1);
    EXPECT_EQ(color(), normal);
}

TEST_F(HudTest, ThePauseButtonIsThereOnlyDuringPlay)
{
    constexpr const char* Button = "fight_ui/btn_pause/ani/btn_pause";
    Build();
    EXPECT_FALSE(IsShown(Button));
    // An untouched goal panel takes about 2.7 seconds, so play has begun by then.
    Run(4.5);
    EXPECT_TRUE(IsShown(Button));
    View().ClearScene();
    EXPECT_FALSE(IsShown(Button));
}

TEST_F(HudTest, EachEffectThatTheRulesAskForExistsAndEnds)
{
    Open();
    for (const char* name :
         {"eff_star1", "eff_star2", "eff_star3", "eff_star4", "eff_heart", "eff_face", "eff_bling", "FoodTrashEffect"})
    {
        const Ref<Node> effect = ZQ_FightMonoRes::PlayEffectOnce(name, *Order().HeartIcon().Parent(), 0.2f);
        EXPECT_TRUE(effect && effect->IsActive()) << name;
        // Just past the 0.2 seconds that the effect was given, after which it has to remove
        // itself.
        Run(0.25);
        EXPECT_FALSE(effect) << name;
    }
    // A name without an effect gives null and doesn't throw.
    EXPECT_EQ(ZQ_FightMonoRes::PlayEffectOnce("unknown", View().GetNode(), 1), nullptr);
}
} // namespace
