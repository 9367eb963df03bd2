#include "SceneTest.h"

#include "engine/ui/Text.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/MessageTips.h"
#include "ui/tips/OperationLoading.h"

#include "engine/assets/Assets.h"
#include "ui/binding/ZQUIButton.h"

namespace
{
// The scene's usual root, with all overlays' own templates.
class TipsTest : public SceneTest
{
protected:
    TipsTest()
    {
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        Run(0.1);
    }
    ~TipsTest() override
    {
        OperationLoading::Remove();
        ZQUIDialogManager::OnCloseAllDialog();
    }

    template <class T>
    std::vector<std::string> Words()
    {
        std::vector<std::string> words;
        for (const T* shown : scene.FindAll<T>())
            words.push_back(shown->GetNode().template GetBelow<Text>()->GetText());
        return words;
    }
};
} // namespace

TEST_F(TipsTest, ToastsFloatBesideEachOtherAndGoByThemselves)
{
    int ended = 0;
    ZQFloatTipsColor::Options blue;
    blue.color = ZQFloatTipsColor::TipsColor::Blue;
    blue.onComplete = [&] { ended++; };
    FloatTips::ShowTips("one");
    FloatTips::ShowTips("two");
    ZQFloatTipsColor::ShowTips("three", blue);
    Run(1);
    EXPECT_EQ(Words<FloatTips>(), (Story{"one", "two"}));
    EXPECT_EQ(Words<ZQFloatTipsColor>(), Story{"three"});
    EXPECT_EQ(ended, 0);
    Run(1.5);
    EXPECT_EQ(Words<FloatTips>(), Story{});
    EXPECT_EQ(ended, 1);
}

TEST_F(TipsTest, TheWaitOverlayGoesWhenItsTimeIsUp)
{
    OperationLoading::Show("wait", 3);
    Run(1);
    OperationLoading::Show("wait longer", 3);
    Run(1.8);
    EXPECT_EQ(Words<OperationLoading>(), Story{"wait longer"}) << "counted anew";
    Run(1.5);
    EXPECT_FALSE(OperationLoading::IsShown());

    OperationLoading::Show("purchase");
    OperationLoading::Remove();
    OperationLoading::Show("the next purchase");
    Run(60);
    EXPECT_EQ(Words<OperationLoading>(), Story{"the next purchase"}) << "it stays until it is taken away";
    OperationLoading::Remove();
    EXPECT_FALSE(OperationLoading::IsShown());
}

TEST_F(TipsTest, AQuestionIsAnsweredOnce)
{
    std::string answers;
    const auto ask = [&](std::string cancel) {
        MessageTips::Message question{"Title", "Really?", "Yes", std::move(cancel)};
        question.dismissCallback = [&](bool confirmed) { answers += confirmed ? "yes " : "no "; };
        MessageTips::ShowMessage(std::move(question));
        MessageTips::ShowMessage({"Other", "dropped", "Yes", ""});
        Run(0.5);
        return ZQUIDialogManager::GetDialog<MessageTips>()->GetNode()->Find("Bg/btn");
    };
    struct Case
    {
        const char *cancel, *button, *answer;
    };
    for (const Case& wanted : {Case{"No", "btn_multiConfirm", "yes "}, Case{"No", "btn_cancel", "no "},
                               Case{"", "btn_singleConfirm", "yes "}})
    {
        Node* buttons = ask(wanted.cancel);
        ASSERT_TRUE(buttons->Find(wanted.button)->IsActive());
        EXPECT_EQ(buttons->Find("btn_cancel")->IsActive(), *wanted.cancel != 0);
        buttons->Find(wanted.button)->Get<ZQUIButton>()->SimTouched();
        EXPECT_EQ(std::exchange(answers, ""), wanted.answer);
        Run(0.5);
    }
    ask("No");
    ZQInputController::DispatchEscapePressedEvent();
    Run(0.5);
    EXPECT_EQ(answers, "") << "the back key leaves without an answer";
    EXPECT_FALSE(ZQUIDialogManager::GetDialog<MessageTips>());

    ask("No");
    ZQUIDialogManager::OnCloseAllDialog(); // a level ends
    EXPECT_TRUE(ask("No")) << "and the next question can be asked";
}
