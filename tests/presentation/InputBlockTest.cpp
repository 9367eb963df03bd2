/*
 * Checks that input is held back while an InputBlock exists or the global interrupter is started,
 * and that it flows again afterwards. The fixture opens a scene with the UI root and a page that
 * records touches and the back key. TryInput sends one of each and returns the record, which is
 * then compared with Free or Blocked. Guards are created directly, or inside the Reward task when
 * the way it ends matters.
 */
#include "SceneTest.h"
#include "engine/input/Handlers.h"
#include "engine/scene/Template.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/input/ZQInputController.h"
#include "ui/loading/SceneLoading.h"

#include <optional>

namespace
{
// The game's UI root, and a full-screen page that records the input it gets.
class InputBlockTest : public SceneTest
{
protected:
    struct Page : Component, PointerDownHandler, ZQEscapeListener
    {
        std::string received;
        void OnPointerDown(PointerEvent&) override { received += "touch "; }
        bool OnEscapePressed() override
        {
            received += "back";
            return true;
        }
    };
    // Blocks input until `done` is set; true makes it throw.
    struct Reward : Component
    {
        Completion<bool> done;
        Task<> Show()
        {
            // The guard is a local of the coroutine, so it lives across the wait and goes with the
            // coroutine's frame, whether that ends by return, exception or cancellation.
            const InputBlock block;
            if (co_await done) throw std::runtime_error("no reward");
        }
    };
    static constexpr const char *Free = "touch back", *Blocked = "";

    InputBlockTest() { OpenScene(); }

    // Also called in the middle of a test to replace the scene. The page reference must then move
    // to the new page, since TryInput reads from it.
    void OpenScene()
    {
        scene.Change("Test", *Template::Parse("scene.prefab", R"(<node name="scene">
            <use template="Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab"/>
            <node name="page" canvas="UI" layer="UI" Canvas.camera="UIRoot/UICamera"><image name="bg" anchor="stretch"/></node>
          </node>)"));
        m_page = &scene.Root().Child("page")->Add<Page>();
        ZQInputController::AddEscapeListener(m_page.Get());
    }
    // Taps, presses the back key, and returns what reached the page.
    std::string TryInput()
    {
        Run(0.1);
        Input::TouchBegins(0, {720, 360});
        Input::KeyMoves(Input::Key::Back, true);
        Run(0);
        Input::TouchEnds(0);
        Input::KeyMoves(Input::Key::Back, false);
        Run(0);
        // Empties the record as it returns it, so one attempt does not leak into the next.
        return std::exchange(m_page->received, {});
    }

private:
    Ref<Page> m_page;
};

TEST_F(InputBlockTest, GuardsNestAndAreIndependentOfStartAndStop)
{
    std::optional<InputBlock> first(std::in_place), second(std::in_place);
    first.reset();
    EXPECT_EQ(TryInput(), Blocked);
    // The start and stop pair is a switch of its own: stopping must not release the second guard,
    // and below, releasing that guard must not undo the start.
    GlobalEventInterrupter::StopInterruptEvent();
    EXPECT_EQ(TryInput(), Blocked);
    GlobalEventInterrupter::StarInterruptEvent();
    second.reset();
    EXPECT_EQ(TryInput(), Blocked);
    GlobalEventInterrupter::StopInterruptEvent();
    EXPECT_EQ(TryInput(), Free);
}

TEST_F(InputBlockTest, IsReleasedOnEveryWayOut)
{
    const std::pair<const char*, std::function<void(Reward&)>> waysOut[] = {
        {"the task returns", [](Reward& reward) { reward.done.Set(false); }},
        {"it throws", [](Reward& reward) { reward.done.Set(true); }},
        {"it is cancelled", [](Reward& reward) { reward.EndTasks(); }},
        {"its owner is destroyed", [](Reward& reward) { reward.GetNode().Destroy(); }},
        {"the loading screen changes the view",
         [this](Reward&) { SceneLoading::ShowAsync(), Run(1), SceneLoading::HideAsync(), Run(1); }},
        {"the scene is replaced", [this](Reward& reward) { reward.GetNode().SurviveSceneChange(), OpenScene(); }},
    };
    for (const auto& [name, leave] : waysOut)
    {
        Reward& reward = Node::New("reward").Add<Reward>();
        reward.Show();
        EXPECT_EQ(TryInput(), Blocked) << name;
        leave(reward);
        EXPECT_EQ(TryInput(), Free) << name;
    }
}

TEST_F(InputBlockTest, AGuardThatWaitsInVainLetsGo)
{
    const InputBlock forgotten;
    Run(15);
    scene.Frame(90);
    EXPECT_EQ(TryInput(), Blocked) << "what it waits for has stood still, too, while the game was in the background";
    const InputBlock current;
    EXPECT_EQ(TryInput(), Blocked);
    // The older guard has now waited about 21 seconds, not counting the long frame, but the
    // current one only 6. After 15 more the current one reaches 21 as well.
    Run(6);
    EXPECT_EQ(TryInput(), Blocked) << "the later one still holds";
    Run(15);
    EXPECT_EQ(TryInput(), Free);
}

TEST_F(InputBlockTest, AReleasedGuardDoesNotEndALaterOne)
{
    std::optional<InputBlock> old(std::in_place);
    // Drops the guard's hold while the object itself lives on. Its later destruction must not take
    // away the hold of the current one.
    InputBlock::ReleaseAll();
    const InputBlock current;
    old.reset();
    EXPECT_EQ(TryInput(), Blocked);
}
} // namespace
