/*
 * Plays the clips of small gift nodes and checks when callbacks run and tasks complete. The gifts
 * come from one template and share its clips, so an event added to or removed from a clip through
 * one gift is seen by the others, while each callback must still belong to its own animator.
 * Callbacks and task results go into one list, and the tests run the scene for chosen times around
 * the trigger at 0.25 s and the end at 0.5 s. Taking the list empties it, so each check sees just
 * what happened since the last one.
 */
#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "framework/scene/ZQAnimatorExt.h"

namespace
{
// Gifts that open in half a second; the clip calls a trigger halfway.
class AnimatorExtTest : public SceneTest
{
protected:
    Animator& MakeGift() { return *m_gift->Instantiate().Get<Animator>(); }
    static ZQAnimatorEventTrigger& TriggerOf(Animator& gift) { return *gift.GetNode().Get<ZQAnimatorEventTrigger>(); }
    static Story EventsOf(const Animator& gift)
    {
        Story functions;
        for (const ClipEvent& event : gift.GetClip("open")->events) functions.push_back(event.function);
        return functions;
    }

    Action<> Record(const std::string& what)
    {
        return [this, what] { calls.push_back(what); };
    }
    // The name and task are parameters by value, so they live in the coroutine for as long as it
    // waits. A task that is already complete is recorded before this returns.
    Task<> RecordResult(const std::string name, Task<bool> task)
    {
        const bool result = co_await task;
        calls.push_back(name + (result ? " true" : " false"));
    }
    Story TakeCalls() { return std::exchange(calls, {}); }

    Story calls;

private:
    std::shared_ptr<const Template> m_gift =
        Template::Parse("gift.prefab", R"(<node name="gift" add="ZQAnimatorEventTrigger">
            <animation name="open" length="0.5"><event at="0.25" call="OnTrigger_2"/></animation>
            <animation name="shake" loop="true" length="0.1"/></node>)");
};
} // namespace

TEST_F(AnimatorExtTest, AnimatorsThatShareAClipEachCallBackOnceAtTheirOwnEnd)
{
    Animator& first = MakeGift();
    Animator& second = MakeGift();
    ZQAnimatorExt::Play(first, "open", Record("never: replaced"));
    // Playing the clip again replaces the callback that is still waiting. This one starts another
    // clip from inside the callback, which must not disturb the bookkeeping of the one just ended.
    ZQAnimatorExt::Play(first, "open", [&] {
        calls.push_back("first");
        ZQAnimatorExt::Play(first, "shake", Record("shaken"));
    });
    // Puts the second gift 0.05 s behind, so the two reach the end of the shared clip at different
    // times.
    Run(0.05);
    ZQAnimatorExt::Play(second, "open", Record("second"));
    Run(2);
    // "shake" loops every 0.1 s for well over a second, yet its callback runs once.
    EXPECT_EQ(TakeCalls(), (Story{"first", "second", "shaken"}));

    ZQAnimatorExt::Play(first, "open", Record("never: interrupted"));
    // Played directly on the animator, another clip interrupts "open", and its waiting callback is
    // dropped.
    first.Play("shake");
    // A clip that doesn't exist still calls back, so a caller that waits for the end isn't stuck.
    ZQAnimatorExt::Play(second, "missing", Record("missing"));
    Run(1);
    EXPECT_EQ(TakeCalls(), Story{"missing"});

    ZQAnimatorExt::Play(second, "open", Record("never: cleared"));
    ZQAnimatorExt::ClearAnimationEvent(second, "open");
    Run(1);
    EXPECT_EQ(TakeCalls(), Story{});
}

TEST_F(AnimatorExtTest, PlayReplacesAClipsEventsAndPlayAsyncAddsOne)
{
    Animator& gift = MakeGift();
    const Animator& other = MakeGift();
    RecordResult("first", ZQAnimatorExt::PlayAsync(gift, "open"));
    RecordResult("second", ZQAnimatorExt::PlayAsync(gift, "open"));
    // Two calls add a single event to the shared clip, and its own trigger stays.
    EXPECT_EQ(EventsOf(other), (Story{"OnTrigger_2", "OnAnimationEventTriggerScript"}));
    Run(0.6);
    EXPECT_EQ(TakeCalls(), (Story{"first true", "second true"}));

    ZQAnimatorExt::RemoveAnimationEvent(*gift.GetClip("open"), "OnAnimationEventTriggerScript");
    EXPECT_EQ(EventsOf(other), Story{"OnTrigger_2"});
    // Play throws out the clip's other events, so OnTrigger_2 is no longer called by any gift that
    // shares it.
    ZQAnimatorExt::Play(gift, "open", {});
    EXPECT_EQ(EventsOf(other), Story{"OnAnimationEventTriggered"});
}

TEST_F(AnimatorExtTest, TasksCompleteAtATriggerOrAtTheEnd)
{
    Animator& gift = MakeGift();
    // Starts inactive, and still the trigger is reached below, so playing has to work from this
    // state.
    gift.GetNode().SetActive(false);
    RecordResult("lid", ZQAnimatorExt::PlayAsync(gift, "open", TriggerOf(gift), ZQAnimatorEventTriggerEnum::Trigger_2));
    RecordResult("open", ZQAnimatorExt::ThenAsyncCompleted(gift, "open"));
    // 0.3 s is past the trigger but before the end, so just the first task is complete.
    Run(0.3);
    EXPECT_EQ(TakeCalls(), Story{"lid true"});
    Run(0.3);
    EXPECT_EQ(TakeCalls(), Story{"open true"});
    RecordResult("over", ZQAnimatorExt::ThenAsyncCompleted(gift, "open"));
    EXPECT_EQ(TakeCalls(), Story{"over true"}) << "a late caller doesn't wait for ever";
}

TEST_F(AnimatorExtTest, AMissingClipOrTriggerGivesFalseAndPlaysNothing)
{
    Animator& gift = MakeGift();
    RecordResult("it is", ZQAnimatorExt::PlayAsync(gift, "missing"));
    // Both values lie outside the valid triggers, one below and one above.
    for (const auto invalid : {ZQAnimatorEventTriggerEnum{0}, ZQAnimatorEventTriggerEnum{4}})
    {
        RecordResult("it is", ZQAnimatorExt::PlayAsync(gift, "open", TriggerOf(gift), invalid));
        RecordResult("it is", ZQAnimatorExt::ThenAsync(gift, TriggerOf(gift), invalid));
    }
    // One missing clip and two calls for each of two invalid triggers make five. No frame has run,
    // so each task failed at once.
    EXPECT_EQ(TakeCalls(), Story(5, "it is false"));
    EXPECT_EQ(gift.CurrentState().name, "");
}
