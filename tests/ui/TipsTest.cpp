/*
 * Tests what appears on top of the game: toasts, an introduction, message boxes, the wait overlay
 * and the loading screen. The fixture instantiates the UI root, and a test then opens overlays,
 * lets time pass with Run and looks at what the scene still holds. Most of it is about timing and
 * overlap: which overlay stays, which one gives way and what a late answer or time-out may still
 * do.
 */
#include "SceneTest.h"

#include "engine/assets/Assets.h"
#include "engine/drawing/Screen.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/loading/SceneLoading.h"
#include "ui/screen/UIMainCamera.h"
#include "ui/tips/CommonIntroduceTips.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/MessageTips.h"
#include "ui/tips/OperationLoading.h"
#include "ui/tips/WaitOverlay.h"

namespace
{
// Gives the introduction a concrete type with a template, since ShowDialog and GetDialog go by
// type.
struct Introduction final : CommonIntroduceTips
{
    static constexpr const char* Prefab = "Assets/Duviriz/Act_PiggyBank/map/Prefab/popup_pig_tips.prefab";
};

// The real UI root, and the overlays' real templates.
class TipsTest : public SceneTest
{
protected:
    TipsTest()
    {
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        Run(0.1);
    }

    template <class T>
    std::vector<std::string> Texts()
    {
        // Gives one entry for each T in the scene, the first text below its node, so an empty list
        // means that none is left.
        std::vector<std::string> texts;
        for (const T* shown : scene.FindAll<T>())
            texts.push_back(shown->GetNode().template GetBelow<Text>()->GetText());
        return texts;
    }
};
} // namespace

TEST_F(TipsTest, ToastsShowTogetherAndRemoveThemselves)
{
    int ended = 0;
    ZQFloatTipsColor::Options blue;
    blue.color = ZQFloatTipsColor::TipsColor::Blue;
    blue.onComplete = [&] { ended++; };
    FloatTips::ShowTips("one");
    FloatTips::ShowTips("two");
    ZQFloatTipsColor::ShowTips("three", blue);
    // The toasts are still fully visible after 2.8 seconds and gone after 3.3, which is also when
    // onComplete has run.
    Run(2.8);
    EXPECT_EQ(Texts<FloatTips>(), (Story{"one", "two"}));
    for (const Node* toast : {&scene.Find<FloatTips>()->GetNode(), &scene.Find<ZQFloatTipsColor>()->GetNode()})
        EXPECT_EQ(toast->Find("bg")->Get<CanvasGroup>()->opacity, 1) << "there is time to read them";
    EXPECT_EQ(Texts<ZQFloatTipsColor>(), Story{"three"});
    EXPECT_EQ(ended, 0);
    Run(0.5);
    EXPECT_EQ(Texts<FloatTips>(), Story{});
    EXPECT_EQ(ended, 1);
}

TEST_F(TipsTest, AColouredToastShowsAtItsScreenPosition)
{
    // Measures after a second, when the toast has come to rest, then waits until it is gone.
    // Otherwise the next call's Find could meet the old toast.
    const auto placeOf = [&](std::optional<Vec2> screenPosition) {
        ZQFloatTipsColor::ShowTips("here", {.screenPosition = screenPosition});
        Run(1);
        const Node* box = scene.Find<ZQFloatTipsColor>()->GetNode().Find("bg");
        const Vec2 place = UIMainCamera::UICamera()->ToScreen(box->Position().xy());
        Run(2.5);
        return place;
    };
    // Only the difference is compared, so the toast's own layout doesn't matter. An offset of
    // exactly 300 and -200 also means that a toast without a position sits at the centre. Either
    // call may run first, as each clears up after itself.
    const Vec2 shift = placeOf(Screen::Size() / 2 + Vec2{300, -200}) - placeOf({});
    EXPECT_NEAR(shift.x, 300, 1);
    EXPECT_NEAR(shift.y, -200, 1);
}

TEST_F(TipsTest, AnIntroductionThatWasHiddenComesBackWithItsButton)
{
    for (const double secondsUntilHidden : {0.2, 2.0}) // during its entrance, and after it
    {
        int dismissed = 0;
        ZQUIDialogManager::ShowDialog<Introduction>({.dismissAction = [&] { dismissed++; }});
        Run(secondsUntilHidden);
        // The reference is used again after the dialog was hidden and shown, so the dialog has to
        // survive that and not be built anew.
        ZQUIButton& button = *ZQUIDialogManager::GetDialog<Introduction>()->GetComponentInChildren<ZQUIButton>();
        MessageTips::ShowMessage({"News", "Lunch is ready", "OK", ""});
        Run(0.5);
        ZQUIDialogManager::GetDialog<MessageTips>()->OnClose();
        Run(0.2);
        // The button is off while the entrance plays and must come back on a second later, even if
        // the first entrance was cut short after 0.2 seconds.
        EXPECT_FALSE(button.IsEnabled()) << "the entrance plays again";
        Run(1);
        ASSERT_TRUE(button.IsActive()) << secondsUntilHidden;
        button.SimTouched();
        EXPECT_EQ(dismissed, 1);
    }
}

TEST_F(TipsTest, TheWaitOverlayStaysUntilRemovedOrTimedOut)
{
    OperationLoading::Show("wait", 3);
    Run(1);
    OperationLoading::Show("wait longer", 3);
    Run(1.8);
    EXPECT_EQ(Texts<OperationLoading>(), Story{"wait longer"}) << "the time-out restarts";
    // The second call's three seconds began after one, so they end at 4; by now it is 4.3.
    Run(1.5);
    EXPECT_FALSE(OperationLoading::IsShown());

    OperationLoading::Show("purchase");
    // Removing and showing again without a frame in between: the removal must not take the new
    // overlay with it later.
    OperationLoading::Remove();
    OperationLoading::Show("the next purchase");
    Run(60);
    EXPECT_EQ(Texts<OperationLoading>(), Story{"the next purchase"}) << "no time-out";
    OperationLoading::Remove();
    EXPECT_FALSE(OperationLoading::IsShown());
}

TEST_F(TipsTest, AWaitEndsWithItsGuardOrByItself)
{
    using namespace std::chrono_literals;
    // Held in an optional so that the test can end or replace the guard at a chosen moment, while
    // the inner one ends with its block.
    std::optional<WaitOverlay> outer(std::in_place, 5s);
    {
        const WaitOverlay inner{60s, WaitOverlay::NoMessage};
        Run(0.5);
    }
    Run(0.1);
    EXPECT_EQ(Texts<OperationLoading>(), Story{"Lan_9200025"}) << "the outer one goes on";
    Run(4);
    // The first five seconds would end at 5, and it is now 4.6. Starting again moves the end to
    // 9.6, so the overlay is there at 8.6 and gone at 10.1.
    outer->StartAgain();
    Run(4);
    EXPECT_TRUE(OperationLoading::IsShown());
    Run(1.5);
    EXPECT_FALSE(OperationLoading::IsShown()) << "nobody has answered";
    // Starting again also brings back an overlay that had already timed out.
    outer->StartAgain();
    Run(0.1);
    EXPECT_TRUE(OperationLoading::IsShown());
    // Replaces the old guard by one with a minute to go, so it is the reset, not a time-out, that
    // removes the overlay.
    outer.emplace(60s);
    outer.reset();
    Run(0.1);
    EXPECT_FALSE(OperationLoading::IsShown());
}

TEST_F(TipsTest, TheLoadingScreenLeavesEvenIfItsCallbackThrows)
{
    SceneLoading::ShowAsync();
    Run(0.5);
    ASSERT_TRUE(scene.Find<SceneLoading>());
    // The exception is logged and goes no further; the screen must still be removed and the back
    // key work again, or the player would be stuck.
    SceneLoading::HideAsync([] { throw std::runtime_error("no view"); });
    Run(1);
    EXPECT_FALSE(scene.Find<SceneLoading>());
    EXPECT_TRUE(ZQInputController::EscapeEventEnable());
    EXPECT_EQ(logged, Story{"no view"});
}

TEST_F(TipsTest, AQuestionIsAnsweredOnce)
{
    std::string answers;
    // Asks a question and at once sends a second message, which must be dropped while the first is
    // open. The result is the node that holds the open question's buttons.
    const auto ask = [&](std::string cancel) {
        MessageTips::Data question{"Title", "Really?", "Yes", std::move(cancel)};
        question.DismissCallback = [&](bool confirmed) { answers += confirmed ? "yes " : "no "; };
        MessageTips::ShowMessage(std::move(question));
        MessageTips::ShowMessage({"Other", "dropped", "Yes", ""});
        Run(0.5);
        return ZQUIDialogManager::GetDialog<MessageTips>()->GetNode()->Find("Bg/btn");
    };
    struct Case
    {
        const char *cancel, *button, *answer;
    };
    // With a cancel text there are two buttons, btn_multiConfirm and btn_cancel; without one there
    // is only btn_singleConfirm.
    for (const Case& wanted : {Case{"No", "btn_multiConfirm", "yes "}, Case{"No", "btn_cancel", "no "},
                               Case{"", "btn_singleConfirm", "yes "}})
    {
        Node* buttons = ask(wanted.cancel);
        ASSERT_TRUE(buttons->Find(wanted.button)->IsActive());
        EXPECT_EQ(buttons->Find("btn_cancel")->IsActive(), *wanted.cancel != 0);
        buttons->Find(wanted.button)->Get<ZQUIButton>()->SimTouched();
        // Read before any time passes, so the answer has to come with the touch itself. The
        // exchange clears it for the next case.
        EXPECT_EQ(std::exchange(answers, ""), wanted.answer);
        Run(0.5);
    }
    ask("No");
    ZQInputController::DispatchEscapePressedEvent();
    Run(0.5);
    EXPECT_EQ(answers, "") << "the back key closes without an answer";
    EXPECT_FALSE(ZQUIDialogManager::GetDialog<MessageTips>());

    // The two kinds of message box keep separate track of what is showing.
    ask("No");
    EXPECT_TRUE(MessageTips::MessageTipsShowing());
    EXPECT_FALSE(OverlayMessageTips::MessageTipsShowing());
    // This closes the question without any of its buttons. Were it still counted as open, the next
    // message would be dropped and ask would find no dialog.
    ZQUIDialogManager::OnCloseAllDialog(); // a level ends
    EXPECT_TRUE(ask("No")) << "and the next question can be asked";
}
