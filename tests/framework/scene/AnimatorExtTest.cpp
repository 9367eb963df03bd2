#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "framework/scene/ZQAnimatorExt.h"

namespace
{
// A gift that opens in half a second; its lid flies off on the way.
class AnimatorExtTest : public SceneTest
{
protected:
    Animator& MakeGift()
    {
        static const auto gift = Template::Parse("gift.prefab", R"(<node name="gift" add="ZQAnimatorEventTrigger">
            <animation name="open" length="0.5"><event at="0.25" call="OnTrigger_2"/></animation>
            <animation name="shake" loop="true" length="0.1"/></node>)");
        return *gift->Instantiate().Get<Animator>();
    }
    Action<> Tell(const std::string& what)
    {
        return [this, what] { told.push_back(what); };
    }
    Task<> TellResult(const std::string name, Task<bool> task)
    {
        const bool result = co_await task;
        told.push_back(name + (result ? " true" : " false"));
    }
    Story Told() { return std::exchange(told, {}); }

    Story told;
};
} // namespace

TEST_F(AnimatorExtTest, GiftsThatShareAClipEachCallOnceAtTheirOwnEnd)
{
    Animator& first = MakeGift();
    Animator& second = MakeGift();
    second.GetNode().Get<ZQAnimatorEventTrigger>()->Event2 = Tell("lid");
    ZQAnimatorExt::Play(first, "open", Tell("never: replaced"));
    ZQAnimatorExt::Play(first, "open", [&] {
        told.push_back("first");
        ZQAnimatorExt::ClearAnimationEvent(first, "open");
        ZQAnimatorExt::Play(first, "shake", Tell("shaken"));
    });
    Run(0.05);
    ZQAnimatorExt::Play(second, "open", Tell("second"));
    Run(2);
    EXPECT_EQ(Told(), (Story{"lid", "first", "second", "shaken"}));

    ZQAnimatorExt::Play(second, "open", Tell("never: cleared"));
    ZQAnimatorExt::ClearAnimationEvent(second, "open");
    ZQAnimatorExt::Play(first, "open", Tell("never: left before its end"));
    first.Play("shake");
    Run(1);
    EXPECT_EQ(Told(), Story{"lid"});
}

TEST_F(AnimatorExtTest, TasksGoOnWithTheMovement)
{
    Animator& gift = MakeGift();
    ZQAnimatorEventTrigger& trigger = *gift.GetNode().Get<ZQAnimatorEventTrigger>();
    TellResult("missing", ZQAnimatorExt::PlayAsync(gift, "missing"));
    EXPECT_EQ(Told(), Story{"missing false"});

    gift.GetNode().SetActive(false);
    TellResult("lid", ZQAnimatorExt::PlayAsync(gift, "open", trigger, ZQAnimatorEventTriggerEnum::Trigger_2));
    TellResult("open", ZQAnimatorExt::ThenAsyncCompleted(gift, "open"));
    Run(0.3);
    EXPECT_EQ(Told(), Story{"lid true"});
    Run(0.3);
    EXPECT_EQ(Told(), Story{"open true"});
    TellResult("over", ZQAnimatorExt::ThenAsyncCompleted(gift, "open"));
    EXPECT_EQ(Told(), Story{"over true"}) << "who comes late doesn't wait for ever";
}
