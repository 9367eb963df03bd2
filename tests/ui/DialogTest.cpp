#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/dialogs/ZQUIDialogManager.h"

namespace
{
Story told;
Story Told() { return std::exchange(told, {}); }

// Gives every dialog the same small node, after some frames.
class SlowLoader final : public ZQGameResManager
{
public:
    Task<std::shared_ptr<const Template>> LoadPrefab(std::string asset) override
    {
        co_await Delay(50);
        if (asset == "missing") co_return nullptr;
        co_return Template::Parse(
            asset, R"(<node name="dialog" canvas="Default"><node name="Bg"><node name="btn"/></node></node>)");
    }
};

template <int Name>
class Letter : public ZQUIDialog
{
public:
    static constexpr char Letters[] = "ABCD";
    void Tell(const std::string& what) { told.push_back(std::string(1, Letters[Name]) + " " + what); }

    void Bind(Binder& b) override
    {
        b.Node("Bg", m_bg);
        b.Button("Bg/btn", this, &Letter::OnButton);
    }
    void OnButton() { Tell("pressed"); }
    void OnConfig() override
    {
        ZQUIDialog::OnConfig();
        m_OptionsShowAni = ZQUIDialogOptionsShowAni::None;
        if (configure) configure(*this);
    }
    Task<> OnLoadRes(bool resume) override
    {
        Tell(resume ? "loads again" : "loads");
        if (failsToLoad) throw std::runtime_error("no milk");
        co_await Delay(loadTime);
    }
    void OnShow() override
    {
        Tell("shows");
        ZQUIDialog::OnShow();
    }
    void OnHide() override
    {
        Tell("hides");
        ZQUIDialog::OnHide();
    }
    void OnVisiable() override { Tell("is on top again"); }
    void OnClosed() override
    {
        Tell("closed");
        ZQUIDialog::OnClosed();
    }

    // For the tests to choose from.
    using ZQUIDialog::m_DestoryOnClose, ZQUIDialog::m_OptionsClose, ZQUIDialog::m_OptionsCloseAni,
        ZQUIDialog::m_OptionsShow, ZQUIDialog::m_OptionsShowAni;
    static inline std::function<void(Letter&)> configure;
    static inline int loadTime = 20;
    static inline bool failsToLoad = false;
    Ref<Node> m_bg;
};
using A = Letter<0>;
using B = Letter<1>;
using C = Letter<2>;

template <class T>
void HidePrevious(T& dialog)
{
    dialog.m_OptionsShow = ZQUIDialogOptionsShow::HidePrevious;
}

class DialogTest : public SceneTest
{
protected:
    DialogTest()
    {
        A::configure = nullptr;
        B::configure = nullptr;
        C::configure = nullptr;
        A::loadTime = B::loadTime = 20;
        A::failsToLoad = false;
        Template::Parse("root.prefab", R"(<node name="root" ZQUIRootObject.dialogs="dialogs" ZQUIRootObject.mask="mask"
            ZQUIRootObject.loading="loading" ZQUIRootObject.camera="eye"><camera name="eye"/><node name="dialogs"/>
            <node name="mask" canvas="Default"/><node name="loading" canvas="Default"/></node>)")
            ->Instantiate();
        ZQUIDialogManager::SetGameResManager(std::make_shared<SlowLoader>());
        Told();
    }

    template <class T>
    std::shared_ptr<T> Open(std::function<void(T&)> configure = {})
    {
        T::configure = std::move(configure);
        ZQUIDialogManager::ShowDialog<T>("letter");
        Run(0.2);
        return ZQUIDialogManager::GetDialog<T>();
    }
    Node& Part(const char* name) { return *scene.Root().Children()[0]->Find(name); }
    // "mask 50, A 56": what lies above what, hidden things left out.
    std::string Orders()
    {
        std::string orders;
        const auto add = [&](const std::string& name, const Node* node) {
            if (!node || !node->IsActive()) return;
            orders += (orders.empty() ? "" : ", ") + name + " " + std::to_string(node->Get<Canvas>()->Order());
        };
        add("mask", &Part("mask"));
        if (const auto a = ZQUIDialogManager::GetDialog<A>()) add("A", a->GetNode());
        if (const auto b = ZQUIDialogManager::GetDialog<B>()) add("B", b->GetNode());
        if (const auto c = ZQUIDialogManager::GetDialog<C>()) add("C", c->GetNode());
        return orders;
    }
};
} // namespace

TEST_F(DialogTest, DialogsStackAboveTheMask)
{
    const auto a = Open<A>();
    EXPECT_EQ(Orders(), "mask 50, A 56");
    EXPECT_EQ(ZQUIDialogManager::CurrentDialogOrder(), 60);
    const auto b = Open<B>();
    EXPECT_EQ(Orders(), "mask 60, A 56, B 66");
    const auto c = Open<C>([](C& dialog) { dialog.m_OptionsShow = ZQUIDialogOptionsShow::ClosePrevious; });
    EXPECT_EQ(Orders(), "mask 60, A 56, C 66");
    EXPECT_TRUE(b->IsDestory());
    c->OnClose();
    Run(0.1);
    EXPECT_EQ(Orders(), "mask 50, A 56");
    a->OnClose();
    Run(0.1);
    EXPECT_EQ(Orders(), "mask 50") << "for a moment, in case another one follows";
    Run(0.2);
    EXPECT_EQ(Orders(), "");
    EXPECT_EQ(ZQUIDialogManager::CurrentDialogOrder(), 50);
}

TEST_F(DialogTest, AHiddenDialogComesBack)
{
    Open<A>();
    const auto b = Open<B>(HidePrevious<B>);
    EXPECT_EQ(Orders(), "mask 50, B 56");
    EXPECT_EQ(Told(), (Story{"A loads", "A shows", "A hides", "B loads", "B shows"}));
    b->OnClose();
    Run(0.1);
    EXPECT_EQ(Orders(), "mask 50, A 56");
    EXPECT_EQ(Told(), (Story{"B closed", "A loads again", "A is on top again", "A shows"}));
    EXPECT_EQ(ZQUIDialogManager::CurrentDialogOrder(), 60);
}

TEST_F(DialogTest, ClosingTakesOthersAlong)
{
    using Close = ZQUIDialogOptionsClose;
    const std::pair<Close, std::string> cases[] = {
        {Close::RestorePrevious, "mask 60, A 56, B 66"},
        {Close::ClosePrevious, "mask 50, A 56"},
        {Close::CloseOnlyThis, "mask 70, A 56, B 66"},
        {Close::CloseAll, ""},
    };
    for (const auto& [option, orders] : cases)
    {
        Open<A>();
        Open<B>();
        Open<C>([option = option](C& dialog) { dialog.m_OptionsClose = option; })->OnClose();
        Run(0.3);
        EXPECT_EQ(Orders(), orders);
        ZQUIDialogManager::OnCloseAllDialog();
        Run(0.3);
    }
}

TEST_F(DialogTest, OnlyOneIsMadeAtATimeAndImportantOnesWait)
{
    const auto first = ZQUIDialogManager::ShowDialog<A>("letter");
    const auto second = ZQUIDialogManager::ShowDialog<B>("letter");
    EXPECT_TRUE(second.IsOver());
    const auto third = ZQUIDialogManager::ShowDialog<C>("letter", ZQUIDialogManager::WhenBusy::WaitForTurn);
    Run(0.3);
    EXPECT_EQ(Orders(), "mask 60, A 56, C 66");
}

TEST_F(DialogTest, WhateverFailsTheScreenComesBack)
{
    ZQUIDialogManager::ShowDialog<A>("missing");
    Run(0.3);
    EXPECT_EQ(Orders(), "");
    EXPECT_FALSE(Part("loading").IsActive());

    Open<A>();
    A::failsToLoad = true;
    ZQUIDialogManager::ShowDialog<B>("missing");
    Run(0.3);
    EXPECT_EQ(Orders(), "mask 50, A 56") << "the mask goes back below the dialog that is open";

    const auto b = Open<B>(HidePrevious<B>);
    b->OnClose();
    Run(0.1);
    EXPECT_EQ(Orders(), "mask 50, A 56") << "it comes back, though its pictures can't be loaded";
    EXPECT_FALSE(Part("loading").IsActive());

    C::configure = [](C&) { throw std::runtime_error("no sugar"); };
    ZQUIDialogManager::ShowDialog<C>("letter");
    Run(0.3);
    EXPECT_TRUE(Open<C>());
}

TEST_F(DialogTest, WhatIsCoveredWhileItLoadsStaysHidden)
{
    A::loadTime = 200;
    ZQUIDialogManager::ShowDialog<A>("letter");
    Run(0.1);
    B::configure = HidePrevious<B>;
    ZQUIDialogManager::ShowDialog<B>("letter");
    Run(0.5);
    EXPECT_EQ(Orders(), "mask 50, B 56") << "opened while the first was still getting ready";

    ZQUIDialogManager::GetDialog<B>()->OnClose();
    Run(0.1);
    Open<C>(HidePrevious<C>);
    Run(0.5);
    EXPECT_EQ(Orders(), "mask 50, C 56") << "opened while the first was being brought back";
    ZQUIDialogManager::GetDialog<C>()->OnClose();
    Run(0.5);
    EXPECT_EQ(Orders(), "mask 50, A 56");
}

TEST_F(DialogTest, WhatClosesWhileItLoadsStaysGone)
{
    ZQUIDialogManager::ShowDialog<A>("letter");
    Run(0.07);
    ASSERT_TRUE(ZQUIDialogManager::GetDialog<A>());
    ZQUIDialogManager::GetDialog<A>()->OnClose();
    Run(0.3);
    EXPECT_EQ(Told(), (Story{"A loads", "A closed"}));

    Open<A>();
    Open<B>(HidePrevious<B>)->OnClose();
    ZQUIDialogManager::GetDialog<A>()->OnClose();
    Told();
    Run(0.3);
    EXPECT_EQ(Told(), Story{}) << "the back key was pressed twice";
    EXPECT_EQ(Orders(), "");

    A::loadTime = 200;
    ZQUIDialogManager::ShowDialog<A>("letter");
    Run(0.1);
    B::configure = HidePrevious<B>;
    ZQUIDialogManager::ShowDialog<B>("letter");
    Run(0.07);
    ZQUIDialogManager::GetDialog<B>()->OnClose();
    Run(0.6);
    EXPECT_EQ(Orders(), "mask 50, A 56") << "what had covered it went before either was seen";
}

TEST_F(DialogTest, ItGrowsAndShrinksInSteps)
{
    const auto a = Open<A>([](A& dialog) {
        dialog.m_OptionsShowAni = ZQUIDialogOptionsShowAni::Default;
        dialog.m_OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
    });
    const auto scales = [&](int steps) {
        std::string text;
        for (; steps > 0; steps--)
        {
            a->OnUpdate(0.03f);
            text += std::to_string(std::lround(a->m_bg->Scale().x * 100)) + " ";
        }
        return text;
    };
    a->OnHide();
    a->OnShow();
    EXPECT_EQ(a->m_bg->Scale().x, 0);
    EXPECT_FALSE(a->m_bg->Find("btn")->Get<ZQUIButton>()->IsEnabled());
    EXPECT_EQ(scales(7), "86 94 100 103 104 102 100 ");
    EXPECT_EQ(a->State(), ZQUIDialogState::OnShowed);
    EXPECT_TRUE(a->m_bg->Find("btn")->Get<ZQUIButton>()->IsEnabled());

    int closed = 0;
    a->OnClose([&] { closed++; });
    a->OnClose([&] { closed += 100; });
    EXPECT_EQ(scales(3), "91 64 19 ");
    EXPECT_EQ(closed, 0);
    a->OnUpdate(0.03f);
    EXPECT_EQ(closed, 1);
    EXPECT_TRUE(a->IsDestory());
    a->OnShow(); // late calls do no harm
}

TEST_F(DialogTest, ADialogThatIsKeptIsUsedAgain)
{
    const auto a = Open<A>([](A& dialog) { dialog.m_DestoryOnClose = false; });
    a->OnClose();
    EXPECT_FALSE(a->IsDestory());
    EXPECT_EQ(ZQUIDialogManager::ShowCached<A>(), a);
    EXPECT_EQ(ZQUIDialogManager::ShowCached<A>(), nullptr);
    Run(0.1);
    EXPECT_EQ(Orders(), "mask 50, A 56");
}
