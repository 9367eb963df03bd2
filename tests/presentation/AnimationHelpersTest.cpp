/*
 * Checks the helpers that turn the progress of animations and particle systems into callbacks.
 * Each test builds a small node from text, hooks a callback to it, lets simulated time pass and
 * then compares what was recorded. The animation tests collect names in the shared calls list,
 * while the particle test counts stops in a local variable.
 */
#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "presentation/animation/AnimationEventHandler.h"
#include "presentation/animation/ZQAnimationManager.h"
#include "presentation/animation/ZQParticleManager.h"

namespace
{
class AnimationHelpersTest : public SceneTest
{
protected:
    // The text is spliced into the still open node tag, so it must begin with more attributes or
    // with the bracket that closes the tag.
    Node& Make(const std::string& lines)
    {
        return Template::Parse("star.prefab", "<node name=\"star\" " + lines + "</node>")->Instantiate();
    }
    // A listener that records the name of each state that ends.
    OnAnimationEventListener RecordEnds()
    {
        return [this](const Animator::StateInfo& state, ZQAnimatorEvent event) {
            if (event == ZQAnimatorEvent::END) calls.push_back(state.name);
        };
    }
    std::vector<std::string> calls;
};
} // namespace

TEST_F(AnimationHelpersTest, ClipsReachTheHandlerOfTheirNumber)
{
    Node& star =
        Make(R"(add="AnimationEventHandler1 AnimationEventHandler"><animation name="in" length="0.1" default="true">
        <event at="0" call="OnAnimationEventTriggered"/><event at="end" call="OnAnimationEventTriggered1"/></animation>)");
    star.Get<AnimationEventHandler>()->EventDelegate = [&] { calls.push_back("first"); };
    star.Get<AnimationEventHandler1>()->EventDelegate = [&] { calls.push_back("second"); };
    Run(0.2);
    EXPECT_EQ(calls, (std::vector<std::string>{"first", "second"}));
}

TEST_F(AnimationHelpersTest, AListenerReplacesTheLastAndMayRemoveItself)
{
    Animator& star = *Make(R"(><animation name="in" length="0.1" next="idle"/><animation name="idle" length="0.1"/>)")
                          .Get<Animator>();
    // Registered only to be replaced by the next call. If both listeners were kept, the first
    // event would fail the test.
    ZQAnimationManager::SetAnimationLisitener(star, [&](const Animator::StateInfo&, ZQAnimatorEvent) { FAIL(); });
    ZQAnimationManager::SetAnimationLisitener(
        star, [&, record = RecordEnds()](const Animator::StateInfo& state, ZQAnimatorEvent event) {
            // The listener removes itself while it is running and still uses its captured record
            // afterwards, so the callable has to outlive its own removal. The end of "idle", which
            // follows "in", must then go unrecorded.
            if (event == ZQAnimatorEvent::END) ZQAnimationManager::RemoveAnimationLisitener(star);
            record(state, event);
        });
    star.Play("in");
    Run(1);
    EXPECT_EQ(calls, std::vector<std::string>{"in"});
    EXPECT_EQ(ZQAnimationManager::GetAnimationClip(&star, "idle")->name, "idle");
    EXPECT_FALSE(ZQAnimationManager::GetAnimationClip(&star, ""));
    EXPECT_FALSE(ZQAnimationManager::GetAnimationClip(nullptr, "idle"));
}

TEST_F(AnimationHelpersTest, ALightNodeTwinklesAtIntervalsWhileActive)
{
    Node& star = Make(R"(add="LightNode"><animation name="light_mask" length="0.5"/>)");
    ZQAnimationManager::SetAnimationLisitener(*star.Get<Animator>(), RecordEnds());
    // With 4 seconds a turn, 40 seconds give 10 ends, and with 1 second they give 40, hence the
    // two limits.
    Run(40);
    EXPECT_GE(calls.size(), 10u); // each time takes 1 to 4 seconds
    EXPECT_LE(calls.size(), 40u);

    star.SetActive(false);
    calls.clear();
    Run(10);
    EXPECT_TRUE(calls.empty());
    EXPECT_FALSE(star.IsActive());
    star.SetActive(true);
    Run(10);
    EXPECT_FALSE(calls.empty());
}

TEST_F(AnimationHelpersTest, AParticleSystemReportsOneStopPerRun)
{
    Node& star = Make(R"(><particles name="sparks" sprite="spark" burst="3" rate="20" seconds="0.5" life="0.2,0.3"/>)");
    Node& sparks = *star.Child("sparks");
    int stops = 0;
    ZQParticleManager::SetStoppedLisitenerForParticle(*sparks.Get<ParticleSystem>(), [] { FAIL() << "replaced"; });
    ZQParticleManager::SetStoppedLisitenerForParticle(*sparks.Get<ParticleSystem>(), [&] { stops++; });
    // Particles are emitted for 0.5 seconds and live 0.2 to 0.3, so the latest ones are still
    // there at 0.6 and gone by 0.8, within the next run.
    Run(0.6);
    EXPECT_EQ(stops, 0) << "the last particles are still alive";
    Run(1);
    EXPECT_EQ(stops, 1);

    sparks.SetActive(false);
    sparks.SetActive(true);
    Run(0.3);
    sparks.SetActive(false);
    Run(1);
    EXPECT_EQ(stops, 1) << "hidden before its end";
    sparks.SetActive(true);
    Run(1);
    EXPECT_EQ(stops, 2);
    ZQParticleManager::RemoveStoppedLisitener(*sparks.Get<ParticleSystem>());
    // Dispatches by hand, so an unchanged count shows that the listener is really gone and not
    // merely that no run has ended.
    ZQParticleManager::DispatchAnimationEvent(*sparks.Get<ParticleSystem>());
    EXPECT_EQ(stops, 2);
}
