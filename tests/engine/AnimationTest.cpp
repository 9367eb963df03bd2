/*
 * Plays small animations and tweens in a running scene and checks what moves, when states begin
 * and end, and which events are called. Boxes come from short templates written in the tests.
 * State changes and Ding events go into one shared list, so their order relative to each other is
 * checked too. Run lets time pass, and TakeCalls hands over the list and empties it.
 */
#include "SceneTest.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"

namespace
{
// Global because an Ear is created by its name in a template and can't be given a test's own list.
// The fixture clears it before each test.
std::vector<std::string> animatorCalls;

class Ear final : public Component
{
public:
    static void Describe(Description<Ear>& is) { is.Called("Ding", &Ear::Ding); }
    void Ding(const std::string& text) { animatorCalls.push_back(text); }
};
REGISTER_COMPONENT(Ear);

class AnimationTest : public SceneTest
{
protected:
    AnimationTest() { animatorCalls.clear(); }

    // Records the animator's events, from the first frame on.
    Animator& Make(const Template& made)
    {
        Node& kitchen = Node::New("kitchen");
        // Below an inactive parent the box doesn't start yet, so onState is in place before the
        // default state begins. Otherwise its first call would be lost.
        kitchen.SetActive(false);
        Animator& box = *made.Instantiate(&kitchen).Get<Animator>();
        box.onState = [](const Animator::StateInfo& state, Animator::Moment moment) {
            // A state that stops before its full length was left for another one; at 1 or beyond
            // it has run to its end.
            const char* end = state.normalizedTime < 1 ? " is left" : " ends";
            animatorCalls.push_back(state.name + (moment == Animator::Moment::Begins ? " begins" : end));
        };
        kitchen.SetActive(true);
        return box;
    }
    Animator& Make(const std::string& states)
    {
        return Make(
            *Template::Parse("box.prefab", "<node name=\"box\" add=\"Ear\"><node name=\"lid\"/>" + states + "</node>"));
    }
    Story TakeCalls() { return std::exchange(animatorCalls, {}); }
};
} // namespace

TEST_F(AnimationTest, EveryStateEnds)
{
    Animator& box = Make(R"(
        <animation name="open" next="idle"><track node="lid" at="0: 0,0; 0.5: 0,10"/><event at="end" call="Ding" text="open"/></animation>
        <animation name="idle" loop="true" length="0.2"><event at="end" call="Ding" text="tick"/></animation>
        <animation name="start" default="true" length="0"/>)");
    Run(0.05);
    EXPECT_EQ(TakeCalls(), (Story{"start begins", "start ends"}));

    box.Play("open");
    Run(0.25);
    EXPECT_NEAR(box.GetNode().Find("lid")->At().y, 5, 0.4);
    // After 0.75 seconds in all, "open" has ended at 0.5 and "idle" has finished one pass of 0.2.
    // A restart here would have moved the end of "open" to 0.75, with no tick yet.
    box.Play("open"); // under way: goes on
    Run(0.5);
    EXPECT_EQ(TakeCalls(), (Story{"open begins", "open", "open ends", "idle begins", "tick", "idle ends"}));
    Run(0.5);
    // The passes go on and call their event each time, but the end of the loop was reported after
    // the first.
    EXPECT_EQ(TakeCalls(), (Story{"tick", "tick"})) << "a loop ends once";
    EXPECT_EQ(box.GetNode().Find("lid")->At().y, 10);

    // A missing state still begins and ends, with one logged line, so code that waits for its end
    // doesn't hang.
    box.Play("no such state");
    Run(0.05);
    EXPECT_EQ(TakeCalls(), (Story{"no such state begins", "no such state ends"})) << "screens wait for ends";
    EXPECT_EQ(logged.size(), 1u);
}

TEST_F(AnimationTest, ParametersStartStates)
{
    Animator& box =
        Make(R"(<animation name="shown" when="Show" length="0.1"/><animation name="hidden" when="!Show" length="0.1"/>
                            <animation name="third" when="click=3" length="0.1"/>)");
    box.SetBool("Show", true);
    // Setting the same value again is no change and doesn't restart the state. A click of 2 fits
    // no condition. No time passes between these calls, so each change takes effect at once.
    box.SetBool("Show", true);
    box.SetInt("click", 2);
    box.SetInt("click", 3);
    box.SetBool("Show", false);
    EXPECT_EQ(TakeCalls(), (Story{"shown begins", "shown is left", "third begins", "third is left", "hidden begins"}));
    EXPECT_TRUE(box.HasParameter("click"));
    EXPECT_FALSE(box.HasParameter("cl"));
}

TEST_F(AnimationTest, EventsEditedInOneCopyHoldForAll)
{
    const auto made =
        Template::Parse("box.prefab", R"(<node name="box" add="Ear"><animation name="open" length="0.1"/></node>)");
    Animator& first = Make(*made);
    Animator& second = Make(*made);
    // Both boxes come from one template and share its clips, so the second box calls the event
    // added through the first.
    first.GetClip("open")->events.push_back({0.1f, "Ding", "edited"});
    second.Play("open");
    Run(0.2);
    EXPECT_EQ(TakeCalls(), (Story{"open begins", "edited", "open ends"}));
}

TEST_F(AnimationTest, TwoNodesMoveAlikeFromWhereTheyAre)
{
    Animator& box = Make(
        *Template::Parse("box.prefab", R"(<node name="box"><node name="left" at="0,4"/><node name="right" at="0,8"/>
        <animation name="rest" loop="true" length="1"><track node="left; right" at="0: now; 0.5: 0,0"/></animation></node>)"));
    const auto heights = [&] { return Vec2{box.GetNode().Find("left")->At().y, box.GetNode().Find("right")->At().y}; };
    box.Play("rest");
    // "now" is read for each node: half-way to 0, the left one is at 2 of its 4 and the right one
    // at 4 of its 8.
    Run(0.25);
    EXPECT_NEAR(heights().x, 2, 0.3);
    EXPECT_NEAR(heights().y, 4, 0.6);
    // At 1.1 seconds the second pass has begun and "now" is 0, so nothing moves. Keeping the first
    // start values would make the nodes jump back to 4 and 8.
    Run(0.85);
    EXPECT_EQ(heights(), Vec2{}) << "the next pass goes on from where the last one ended";
}

TEST_F(AnimationTest, ATrackCanStartFromNowButNotEndThere)
{
    Make(R"(<animation name="open"><track node="lid" at="0: 0,9; 1: now"/></animation>)");
    ASSERT_EQ(logged.size(), 1u);
    EXPECT_NE(logged[0].find("1: now"), std::string::npos) << logged[0];
}

TEST_F(AnimationTest, ANodeSwitchedOffIsPosedAndPlaysOnWhenItAppears)
{
    Animator& box = Make(R"(<animation name="start" default="true" length="1"/>
                            <animation name="open"><track node="lid" scale="0: 1; 1: 3"/>
                                <event at="0.2" call="Ding" text="over"/><event at="0.7" call="Ding" text="to come"/>
                            </animation>)");
    box.GetNode().SetActive(false);
    TakeCalls();
    // Starting half-way poses the lid at once, at scale 2 between 1 and 3, although the box is
    // switched off. The event at 0.2 is already past and is skipped. The second that follows
    // doesn't count, so 0.5 seconds are left once the box appears.
    box.Play("open", 0.5f);
    EXPECT_EQ(box.GetNode().Find("lid")->Scale().x, 2);
    Run(1);
    box.GetNode().SetActive(true);
    Run(0.6);
    EXPECT_EQ(TakeCalls(), (Story{"start is left", "open begins", "to come", "open ends"}));
}

TEST_F(AnimationTest, TweensRunOneAfterTheOtherAndEndWithTheirOwner)
{
    Node& coin = Node::New("coin");
    Story trace;
    const auto play = [&] {
        // The move takes the first half second, with the scaling beside it for a quarter. The fade
        // follows and lasts until 1.0, when OnEnd is called.
        return Tween(coin)
            .Then(MoveBy(coin, {0, 1}), 0.5f, Ease::Linear)
            .With(ScaleTo(coin, 2), 0.25f, Ease::Linear)
            .Then(FadeTo(coin, 0), 0.5f, Ease::Linear)
            .OnEnd([&] { trace.push_back("landed"); });
    };
    play();
    Run(0.5);
    EXPECT_NEAR(coin.Position().y, 1, 0.04);
    EXPECT_EQ(coin.Scale().x, 2);
    Run(0.25);
    EXPECT_NEAR(coin.Get<CanvasGroup>()->opacity, 0.5, 0.05);
    Run(0.3);
    EXPECT_EQ(std::exchange(trace, {}), Story{"landed"});

    Tween held = play();
    // EndOf is over even if the tween is stopped or its node destroyed, while OnEnd is called for
    // neither. Code that waits for the end therefore can't get stuck.
    const Task<> endOfHeld = EndOf(held);
    Run(0.1);
    EXPECT_FALSE(endOfHeld.IsOver());
    held.Stop();
    Run(2);
    const Task<> endOfLost = EndOf(play());
    coin.Destroy();
    Run(2);
    EXPECT_EQ(trace, Story{});
    EXPECT_TRUE(endOfHeld.IsOver() && endOfLost.IsOver());
}

TEST_F(AnimationTest, ParticlesLeaveTheRulesRandomNumbersAlone)
{
    Random::Seed(5);
    const float undisturbed = Random::Float();
    // The same seed gives the same first number, unless the particles have drawn from this
    // generator in between.
    Random::Seed(5);
    Template::Parse("sparks.prefab", R"(<particles sprite="spark" burst="20"/>)")->Instantiate();
    Run(0.1);
    EXPECT_EQ(Random::Float(), undisturbed);
}
