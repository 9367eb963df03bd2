/*
 * Tests the dialog manager from opening to closing: sorting orders, the mask, hidden dialogs that
 * return, failures, animations and the cache. Open hands a dialog class its settings, shows it
 * through a loader that takes a few frames, and runs the scene until it should be up. The dialogs
 * write their life-cycle calls into one shared list, which TakeCalls returns and empties, and
 * Orders describes what is visible as text. Tests move time on with Run, so the waits decide which
 * stage of loading or closing the next step meets.
 */
#include "SceneTest.h"

#include "engine/base/Format.h"
#include "engine/scene/Template.h"
#include "engine/time/Task.h"
#include "engine/ui/Image.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/dialogs/ZQ47UIDialog.h"

namespace
{
Story dialogCalls;
Story TakeCalls() { return std::exchange(dialogCalls, {}); }

// Returns the same small template for every address, after a few frames.
class SlowLoader final : public ZQGameResManager
{
public:
    // The address is taken by value because the coroutine still reads it after the delay.
    Task<std::shared_ptr<const Template>> LoadPrefab(std::string asset) override
    {
        co_await Delay(loadTime);
        // Stands for a template that can't be loaded: the caller gets null, and only after the
        // usual wait.
        if (asset == "missing") co_return nullptr;
        co_return Template::Parse(
            asset, R"(<node name="dialog" canvas="Default"><node name="Bg"><node name="btn"/></node></node>)");
    }
    // In milliseconds. With the 20 of a dialog's own loading, a dialog is up after about 70, well
    // within the 0.2 s that Open runs.
    int loadTime = 50;
};

// A dialog that records its life-cycle calls.
template <int Name>
class Letter : public ZQUIDialog
{
public:
    static constexpr char Letters[] = "ABCD";
    void Record(const std::string& what) { dialogCalls.push_back(std::string(1, Letters[Name]) + " " + what); }

    void Bind(Binder& b) override
    {
        b.Node("Bg", m_bg);
        b.Button("Bg/btn", this, &Letter::OnButton);
    }
    void OnButton() { Record("pressed"); }
    void OnConfig() override
    {
        ZQUIDialog::OnConfig();
        // Set before configure runs, so a test can still turn the animation on.
        OptionsShowAni = ZQUIDialogOptionsShowAni::None;
        if (configure) configure(*this);
    }
    Task<> OnLoadRes(bool resume) override
    {
        Record(resume ? "loads again" : "loads");
        if (failsToLoad) throw std::runtime_error("no milk");
        Task<> pictures = LoadPictures(loadTime);
        if (loadOwner) pictures.BelongTo(*loadOwner);
        co_await pictures;
    }
    static Task<> LoadPictures(int milliseconds) { co_await Delay(milliseconds); }
    void OnShow() override
    {
        Record("shows");
        // Thrown before the base's OnShow, so the base never gets to show the dialog.
        if (failsToShow) throw std::runtime_error("no eggs");
        ZQUIDialog::OnShow();
    }
    void OnHide() override
    {
        Record("hides");
        ZQUIDialog::OnHide();
    }
    void OnVisiable() override { Record("is on top again"); }
    void OnClosed() override
    {
        Record("closed");
        ZQUIDialog::OnClosed();
        if (closed) closed();
    }

    using ZQUIDialog::m_DestoryOnClose;
    Ref<Component> loadOwner;     // if set, OnLoadRes awaits a task that ends with this component
    std::function<void()> closed; // what an override does after its base's
    bool failsToShow = false;
    // The manager makes the dialogs itself, so a test can only reach them beforehand through
    // statics. Each letter is a type of its own with its own copies: A::loadTime leaves B's alone.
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
    dialog.OptionsShow = ZQUIDialogOptionsShow::HidePrevious;
}

// A kept game dialog with data.
class Bill final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "bill";
    struct Data
    {
        int price = 0;
    } data;

    Bill() { m_DestoryOnClose = false; }
    // Records the price as it is at this moment, which shows whether the data came before the
    // start.
    void OnStart() override { dialogCalls.push_back("starts with " + std::to_string(data.price)); }
    int CurrencyBarDisplayType() const override { return 6; }
};

struct RecordingBar final : CurrencyDisplay
{
    int PushState(int displayType, int) override
    {
        calls.push_back(Format("push {0}", displayType));
        // The same number has to come back in UpdateSortingOrder and PopState, which shows that
        // the dialog keeps its token.
        return 3;
    }
    void UpdateSortingOrder(int token, int order) override { calls.push_back(Format("{0} at {1}", token, order)); }
    void PopState(int token) override { calls.push_back(Format("pop {0}", token)); }
    Story calls;
};

class DialogTest : public SceneTest
{
protected:
    DialogTest()
    {
        // Statics outlive a test, and a configure function may refer to locals of a test that is
        // over. A test that changes another static setting has to have it reset here too.
        A::configure = nullptr;
        B::configure = nullptr;
        C::configure = nullptr;
        A::loadTime = B::loadTime = 20;
        A::failsToLoad = false;
        Template::Parse("root.prefab", R"(<node name="root" ZQUIRootObject.dialogs="dialogs" ZQUIRootObject.mask="mask"
            ZQUIRootObject.loading="loading" ZQUIRootObject.camera="eye"><camera name="eye"/><node name="dialogs"/>
            <node name="mask" canvas="Default"/><node name="loading" canvas="Default"/></node>)")
            ->Instantiate();
        ZQUIDialogManager::SetGameResManager(loader);
        TakeCalls();
    }

    // Replaces the class's configure function even if none is given, so settings from an earlier
    // call don't linger. The result is what the manager holds after 0.2 s, which may still be
    // loading if loadTime is long.
    template <class T>
    std::shared_ptr<T> Open(std::function<void(T&)> configure = {})
    {
        T::configure = std::move(configure);
        ZQUIDialogManager::ShowDialog<T>("letter");
        Run(0.2);
        return ZQUIDialogManager::GetDialog<T>();
    }
    Node& Part(const char* name) { return *scene.Root().Children()[0]->Find(name); }
    // The sorting orders of what is visible: "mask 50, A 56".
    std::string Orders()
    {
        std::string orders;
        const auto add = [&](const std::string& name, const Node* node) {
            if (!node || !node->IsActive()) return;
            orders += (orders.empty() ? "" : ", ") + name + " " + std::to_string(node->Get<Canvas>()->Order());
        };
        // Names come in this fixed order, whatever their sorting orders: "mask 60, A 56, B 66"
        // means that the mask lies between A and B.
        add("mask", &Part("mask"));
        if (const auto a = ZQUIDialogManager::GetDialog<A>()) add("A", a->GetNode());
        if (const auto b = ZQUIDialogManager::GetDialog<B>()) add("B", b->GetNode());
        if (const auto c = ZQUIDialogManager::GetDialog<C>()) add("C", c->GetNode());
        if (const auto bill = ZQUIDialogManager::GetDialog<Bill>()) add("Bill", bill->GetNode());
        return orders;
    }
    const std::shared_ptr<SlowLoader> loader = std::make_shared<SlowLoader>();
};
} // namespace

TEST_F(DialogTest, DialogsStackAboveTheMask)
{
    const auto a = Open<A>();
    // A dialog takes the current order plus 6 and raises it by 10. A gets 56 above the mask at 50;
    // then B finds 60, moves the mask there and gets 66.
    EXPECT_EQ(Orders(), "mask 50, A 56");
    EXPECT_EQ(ZQUIDialogManager::CurrentDialogOrder(), 60);
    const auto b = Open<B>();
    EXPECT_EQ(Orders(), "mask 60, A 56, B 66");
    const auto c = Open<C>([](C& dialog) { dialog.OptionsShow = ZQUIDialogOptionsShow::ClosePrevious; });
    // C takes over the place of B, which it closed, so the orders don't grow.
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
    // A hides before B even begins to load, not when B is ready.
    EXPECT_EQ(TakeCalls(), (Story{"A loads", "A shows", "A hides", "B loads", "B shows"}));
    b->OnClose();
    Run(0.1);
    EXPECT_EQ(Orders(), "mask 50, A 56");
    // Coming back means loading again, so OnLoadRes runs a second time, and OnVisiable comes
    // before OnShow.
    EXPECT_EQ(TakeCalls(), (Story{"B closed", "A loads again", "A is on top again", "A shows"}));
    EXPECT_EQ(ZQUIDialogManager::CurrentDialogOrder(), 60);
}

TEST_F(DialogTest, AHiddenDialogsFlowDoesNotLockTheNewOne)
{
    Node::New("blocker").Add<GlobalEventInterrupter>();
    Open<A>();
    // Held until the test ends, so the last check shows that the block no longer counts while A is
    // hidden, not that it was released.
    const InputBlock flowOfA;
    ASSERT_TRUE(GlobalEventInterrupter::IsEventInterrupted());
    Open<B>(HidePrevious<B>);
    EXPECT_FALSE(GlobalEventInterrupter::IsEventInterrupted());
}

TEST_F(DialogTest, TheCloseOptionDecidesAboutTheDialogsBelow)
{
    using Close = ZQUIDialogOptionsClose;
    // C is on top at 76 with the mask at 70. RestorePrevious puts the mask back below B,
    // ClosePrevious takes B away as well, and CloseOnlyThis leaves the mask at 70, above both
    // others.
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
        Open<C>([option = option](C& dialog) { dialog.OptionsClose = option; })->OnClose();
        Run(0.3);
        EXPECT_EQ(Orders(), orders);
        // Clears what the option left open, so that each case starts with an empty stack.
        ZQUIDialogManager::OnCloseAllDialog();
        Run(0.3);
    }
}

TEST_F(DialogTest, OnlyOneLoadsAtATimeAndImportantOnesWait)
{
    const auto first = ZQUIDialogManager::ShowDialog<A>("letter");
    const auto second = ZQUIDialogManager::ShowDialog<B>("letter");
    // The refused call is over at once; it doesn't wait for A.
    EXPECT_TRUE(second.IsOver());
    EXPECT_EQ(logged, Story{ClassName(typeid(B)) + " isn't shown: another dialog is still loading"});
    const auto third = ZQUIDialogManager::ShowDialog<C>("letter", ZQUIDialogManager::WhenBusy::WaitForTurn);
    Run(0.3);
    // C waited until A had loaded and then took the second place, as B never got one.
    EXPECT_EQ(Orders(), "mask 60, A 56, C 66");
}

TEST_F(DialogTest, AFailedOpeningLeavesNoOverlayBehind)
{
    ZQUIDialogManager::ShowDialog<A>("missing");
    Run(0.3);
    EXPECT_EQ(Orders(), "");
    EXPECT_FALSE(Part("loading").IsActive());

    Open<A>();
    // Set only after A is open, so it fails when A loads again on its way back.
    A::failsToLoad = true;
    ZQUIDialogManager::ShowDialog<B>("missing");
    Run(0.3);
    EXPECT_EQ(Orders(), "mask 50, A 56") << "the mask goes back below the dialog that is open";

    const auto b = Open<B>(HidePrevious<B>);
    b->OnClose();
    Run(0.1);
    EXPECT_EQ(Orders(), "mask 50, A 56") << "it comes back, although its OnLoadRes throws";
    EXPECT_FALSE(Part("loading").IsActive());

    C::configure = [](C&) { throw std::runtime_error("no sugar"); };
    ZQUIDialogManager::ShowDialog<C>("letter");
    Run(0.3);
    // The one child left is A's node.
    EXPECT_EQ(Part("dialogs").Children().size(), 1u) << "the failed dialog's node is destroyed";
    // Open also clears the configure function that threw. That C appears now shows that the
    // failure didn't leave the manager busy.
    EXPECT_TRUE(Open<C>());
}

TEST_F(DialogTest, WhatIsCoveredWhileItLoadsStaysHidden)
{
    A::loadTime = 200;
    ZQUIDialogManager::ShowDialog<A>("letter");
    // A's template arrived after 50 ms, but its OnLoadRes runs until about 250 ms. At this stage
    // the manager no longer counts as busy, so B may open over it.
    Run(0.1);
    B::configure = HidePrevious<B>;
    ZQUIDialogManager::ShowDialog<B>("letter");
    Run(0.5);
    EXPECT_EQ(Orders(), "mask 50, B 56") << "opened while the first was still loading";

    ZQUIDialogManager::GetDialog<B>()->OnClose();
    Run(0.1);
    // A has been loading again for 0.1 of its 0.2 s, so it finishes while C covers it and has to
    // stay hidden.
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
    // Falls between the arrival of the template at 50 ms and the end of OnLoadRes at about 70 ms.
    Run(0.07);
    ASSERT_TRUE(ZQUIDialogManager::GetDialog<A>());
    ZQUIDialogManager::GetDialog<A>()->OnClose();
    Run(0.3);
    EXPECT_EQ(TakeCalls(), (Story{"A loads", "A closed"}));

    Open<A>();
    Open<B>(HidePrevious<B>)->OnClose();
    // Closing B has begun to bring A back, and this second close meets A while it loads again.
    ZQUIDialogManager::GetDialog<A>()->OnClose();
    TakeCalls();
    Run(0.3);
    EXPECT_EQ(TakeCalls(), Story{}) << "the back key was pressed twice";
    EXPECT_EQ(Orders(), "");

    A::loadTime = 200;
    ZQUIDialogManager::ShowDialog<A>("letter");
    Run(0.1);
    B::configure = HidePrevious<B>;
    ZQUIDialogManager::ShowDialog<B>("letter");
    // B closes at about 0.17 s, while both are still loading. A, which would be ready at about
    // 0.25 s, must then appear although it was covered.
    Run(0.07);
    ZQUIDialogManager::GetDialog<B>()->OnClose();
    Run(0.6);
    EXPECT_EQ(Orders(), "mask 50, A 56") << "the one that covered it closed before either was shown";
}

TEST_F(DialogTest, TheDefaultAnimationsScaleTheContent)
{
    const auto a = Open<A>([](A& dialog) {
        dialog.OptionsShowAni = ZQUIDialogOptionsShowAni::Default;
        dialog.OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
    });
    // Moves the animation on in steps of 0.03 s and lists the content's width after each, in
    // percent.
    const auto scales = [&](int steps) {
        std::string text;
        for (; steps > 0; steps--)
        {
            a->OnUpdate(0.03f);
            text += std::to_string(std::lround(a->m_bg->Scale().x * 100)) + " ";
        }
        return text;
    };
    // Hiding and showing it again starts the animation from scale 0.
    a->OnHide();
    a->OnShow();
    EXPECT_EQ(a->m_bg->Scale().x, 0);
    EXPECT_FALSE(a->m_bg->Find("btn")->Get<ZQUIButton>()->IsEnabled());
    // The content grows past its size to 104 percent and settles at 100 after 0.21 s. Its button
    // works only from then on.
    EXPECT_EQ(scales(7), "86 94 100 103 104 102 100 ");
    EXPECT_EQ(a->State(), ZQUIDialogState::OnShowed);
    EXPECT_TRUE(a->m_bg->Find("btn")->Get<ZQUIButton>()->IsEnabled());

    int closed = 0;
    a->OnClose([&] { closed++; });
    // The dialog is already closing, so this second callback is dropped: the count ends at 1, not
    // 101.
    a->OnClose([&] { closed += 100; });
    EXPECT_EQ(scales(3), "91 64 19 ");
    EXPECT_EQ(closed, 0);
    // The fourth step, at 0.12 s, ends the animation; only then does the callback run.
    a->OnUpdate(0.03f);
    EXPECT_EQ(closed, 1);
    EXPECT_TRUE(a->IsDestory());
    a->OnShow(); // late calls do no harm
}

TEST_F(DialogTest, ADialogClosedWhilePendingNeverAppears)
{
    // Two kinds of dialog that a close doesn't simply destroy: one would first play an animation,
    // the other stays in the cache.
    const std::pair<const char*, std::function<void(A&)>> kinds[] = {
        {"close animation", [](A& dialog) { dialog.OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default; }},
        {"kept", [](A& dialog) { dialog.m_DestoryOnClose = false; }},
    };
    A::loadTime = 200;
    for (const auto& [kind, configure] : kinds)
    {
        A::configure = configure;
        ZQUIDialogManager::ShowDialog<A>("letter");
        Run(0.1);
        const auto a = ZQUIDialogManager::GetDialog<A>();
        int closed = 0;
        a->OnClose([&] { closed++; });
        Open<B>();
        // Runs past the moment when A's loading would have ended, so a late OnShow would be in the
        // list.
        Run(0.5);
        EXPECT_EQ(closed, 1) << kind;
        EXPECT_EQ(Orders(), "mask 50, B 56") << kind;
        EXPECT_EQ(TakeCalls(), (Story{"A loads", "A closed", "B loads", "B shows"})) << kind;
        ZQUIDialogManager::OnCloseAllDialog();
    }
}

TEST_F(DialogTest, DialogsThatACloseAllSparesNeverShareAnOrder)
{
    A::loadTime = 500;
    Open<A>();
    Open<B>(HidePrevious<B>);
    ZQUIDialogManager::OnCloseAllDialog();
    Run(0.5);
    // B opened at 56 while A was hidden. With both visible again they would share that order, so B
    // moves up to 66.
    EXPECT_EQ(Orders(), "A 56, B 66");
    const auto c = Open<C>(HidePrevious<C>);
    // C asks to hide what is below, yet these two stay visible, so C has to go above both of them.
    EXPECT_EQ(Orders(), "mask 70, A 56, B 66, C 76");
    c->OnClose();
    Run(0.1);
    EXPECT_EQ(Orders(), "mask 60, A 56, B 66");
}

TEST_F(DialogTest, ACloseAnimationUnderWayIsNeverUndone)
{
    const auto animated = [](auto& dialog) { dialog.OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default; };
    Open<A>(animated);
    // B takes A with it, and A starts its own close animation. B's closing must not bring A back
    // to the top meanwhile.
    Open<B>([](B& dialog) { dialog.OptionsClose = ZQUIDialogOptionsClose::ClosePrevious; })->OnClose();
    Run(0.5);
    EXPECT_EQ(Orders(), "") << "not by coming back to the top";

    const auto a = Open<A>(animated);
    a->OnClose();
    B::configure = HidePrevious<B>;
    // B opens while A's close animation runs; hiding A now would stop it from ever being
    // destroyed.
    ZQUIDialogManager::ShowDialog<B>("letter");
    Run(0.3);
    EXPECT_TRUE(a->IsDestory()) << "nor by being hidden";
}

TEST_F(DialogTest, ADialogThatNobodyHoldsOutlastsItsOwnClosing)
{
    bool isThere = false;
    // The test keeps only a weak pointer, so the manager is the sole owner. The plain pointer
    // below calls the dialog without keeping it alive.
    const std::weak_ptr<A> a = Open<A>();
    A* dialog = a.lock().get();
    // Runs inside OnClosed, after the base's part, when the manager may already have let go. The
    // dialog has to live until OnClose returns.
    dialog->closed = [&] { isThere = !a.expired(); };
    dialog->OnClose();
    EXPECT_TRUE(isThere && a.expired());
}

TEST_F(DialogTest, TheMaskNeverStaysUpOverNothing)
{
    Open<A>([](A& dialog) { dialog.failsToShow = true; });
    Run(0.3);
    EXPECT_EQ(Orders(), "") << "OnShow threw";
    EXPECT_EQ(logged, Story{"[" + ClassName(typeid(A)) + ".OnShow]\nno eggs"});
    EXPECT_EQ(TakeCalls().back(), "A closed") << "its caller's flow goes on";

    Open<B>()->OnClose([] { throw std::runtime_error("no salt"); });
    Run(0.3);
    EXPECT_EQ(Orders(), "") << "the close callback threw";
    EXPECT_EQ(logged.back(), "[" + ClassName(typeid(B)) + ".OnClosed]\nno salt");

    Node& owner = Node::New("owner");
    A::loadTime = 5000;
    // Its loading would take 5 s, so A is still waiting in OnLoadRes when the owner is destroyed.
    // The ended task must not leave A stuck behind the loading overlay.
    const auto a = Open<A>([&](A& dialog) { dialog.loadOwner = &owner.Add<Image>(); });
    owner.Destroy();
    Run(0.1);
    EXPECT_EQ(Orders(), "mask 50, A 56") << "the task of OnLoadRes was ended";
    EXPECT_FALSE(Part("loading").IsActive());

    a->OnDestory();
    ZQUIDialogManager::OnDestoryDialog(a);
    Run(0.3);
    EXPECT_EQ(Orders(), "") << "it destroyed itself";
    EXPECT_FALSE(ZQUIDialogManager::IsAnyDialogShow());
}

TEST_F(DialogTest, TheMaskStaysForTheNextDialog)
{
    Open<A>()->OnClose();
    Run(0.15);
    // The mask is still up from A's closing, whose pending switch-off must not hit B.
    const auto next = Open<B>();
    Run(0.3);
    EXPECT_TRUE(Part("mask").IsActive());
    next->OnClose();
    // B's closing starts a wait of its own: the mask is still there after 0.15 s and gone after
    // 0.25.
    Run(0.15);
    EXPECT_TRUE(Part("mask").IsActive());
    Run(0.1);
    EXPECT_FALSE(Part("mask").IsActive());
}

TEST_F(DialogTest, DataArrivesBeforeOnStartAlsoFromTheCache)
{
    ZQUIDialogManager::ShowDialog<Bill>({.price = 5});
    Run(0.5);
    const auto bill = ZQUIDialogManager::GetDialog<Bill>();
    bill->OnClose();
    // The same object comes from the cache, with the new data in place before OnStart runs again.
    ZQUIDialogManager::ShowDialog<Bill>({.price = 6});
    Run(0.5);
    EXPECT_EQ(ZQUIDialogManager::GetDialog<Bill>(), bill);
    bill->OnClose();
    EXPECT_EQ(ZQUIDialogManager::ShowCached<Bill>({.price = 7}), bill);
    // The dialog is already shown, so this returns null, and the 8 never reaches OnStart.
    EXPECT_EQ(ZQUIDialogManager::ShowCached<Bill>({.price = 8}), nullptr);
    EXPECT_EQ(TakeCalls(), (Story{"starts with 5", "starts with 6", "starts with 7"}));
}

TEST_F(DialogTest, AKeptDialogAppearsAgainHoweverItWasDropped)
{
    RecordingBar bar;
    Replace(CurrencyDisplay::current, [&]() -> CurrencyDisplay* { return &bar; });
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"closed", [] { ZQUIDialogManager::GetDialog<Bill>()->OnClose(); }},
        {"removed", ZQ47UIDialogManager::CloseDialog<Bill>},
        {"all closed while shown", ZQUIDialogManager::OnCloseAllDialog},
        {"all closed while hidden",
         [this] {
             Open<A>(HidePrevious<A>);
             ZQUIDialogManager::OnCloseAllDialog();
         }},
        {"the back key", ZQInputController::DispatchEscapePressedEvent},
        {"destroyed with its node", // last, because it can't come back from this
         [] {
             const auto bill = ZQUIDialogManager::GetDialog<Bill>();
             bill->GetNode()->Destroy();
             ZQUIDialogManager::OnDestoryDialog(bill);
         }},
    };
    // Puts the dialog into the cache without showing it; the wait covers the loader's 50 ms.
    ZQ47UIDialogManager::CachedDialog<Bill>();
    Run(0.1);
    for (const auto& [way, drop] : ways)
    {
        ASSERT_TRUE(ZQUIDialogManager::ShowCached<Bill>()) << way;
        EXPECT_FALSE(ZQInputController::EscapeEventEnable()) << way;
        Run(0.5);
        EXPECT_EQ(Orders(), "mask 50, Bill 56") << "before it is " << way;
        drop();
        // Whichever way it goes, the dialog must give its token back exactly once. The bar lies at
        // 57, one above the dialog's 56.
        EXPECT_EQ(std::exchange(bar.calls, {}), (Story{"push 6", "3 at 57", "pop 3"})) << way;
    }
}

TEST_F(DialogTest, ACallerChoosesKeyParentAndOptions)
{
    ZQUIDialogManager::LoadDialogBackground<Bill>("themed bill");
    Run(0.1);
    Open<A>();
    Node& shelf = Node::New("shelf");
    // The address is one that can't be loaded, so the dialog can only come from what was loaded
    // before under the key.
    ZQUIDialogManager::ShowDialog<Bill>({.asset = "missing", .key = "themed bill", .parentObject = &shelf}, {},
                                        ZQUIDialogManager::WhenBusy::GiveUp,
                                        [](Bill& bill) { bill.OptionsShow = ZQUIDialogOptionsShow::Default; });
    Run(0.5);
    // A stays visible because the caller's last argument sets OptionsShow for this opening.
    EXPECT_EQ(Orders(), "mask 60, A 56, Bill 66");
    EXPECT_EQ(shelf.Children().size(), 1u);
}

TEST_F(DialogTest, TheRootLogsFailuresOfTasksThatNobodyAwaits)
{
    A::failsToLoad = true;
    // Nothing awaits the task, and OnLoadRes throws before its first wait, so the message is there
    // without running a frame.
    std::make_shared<A>()->OnLoadRes(false);
    EXPECT_EQ(logged, Story{"A task failed: no milk"});
    EXPECT_TRUE(RunningTask::unseenError);
}
