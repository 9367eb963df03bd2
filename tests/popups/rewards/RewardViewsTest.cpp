/*
 * Plays the reward views as a whole: the dialog, the gift box, the restore dialog, the tips bubble
 * and the box of particles. A receipt comes from RewardClaim::Grant, which pays the player first,
 * or from AlreadyGranted, which pays nothing; the view shows the receipt, flies it to the currency
 * bar and then lets its caller go on. Await counts these completions. Until a reward lands, the
 * bar shows less than the database holds, and ExpectAllGivenBack checks that both agree again and
 * that touch, escape and sorting order are restored.
 */
#include "popups/currency/CurrencyTest.h"

#include "asleep/screens/AvatarUnlockDialog.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/ui/Image.h"
#include "player/rewards/RewardClaim.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/currency/CurrencyIcons.h"
#include "popups/currency/flights/ZQIconAni.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/rewards/GiftBox.h"
#include "popups/rewards/RestoreRewardDialog.h"
#include "popups/rewards/RewardFlights.h"
#include "popups/rewards/RewardHooks.h"
#include "popups/rewards/RewardRows.h"
#include "popups/rewards/RewardSamples.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/screen/UIMainCamera.h"
#include "ui/sprites/ZQResourceLoader.h"

namespace
{
// A view that collects by itself.
struct AutomaticView
{
    const char* name;
    Task<> (*show)(RewardReceipt);
    // The template that a test overwrites to make this view fail to load.
    const char* prefab;
    std::vector<std::size_t> rowsOfTwelve;
};
const AutomaticView AutomaticViews[] = {
    {"dialog",
     [](RewardReceipt r) { return CommonRewardDialog::ShowRewardAnimation(r, {.autoCollection = true}); },
     CommonRewardDialog::Prefab,
     {5, 5, 2}},
    {"box",
     [](RewardReceipt r) { return ZQGiftBoxRewardView::ShowRewardAnimation({}, r, {.autoCollection = true}); },
     ZQGiftBoxRewardView::Prefab,
     {4, 4, 4}},
    {"restore",
     [](RewardReceipt r) { return RestoreRewardDialog::ShowReward(r, "", RewardPanel::Collection::Automatic); },
     RewardPanel::Prefab,
     {4, 4, 4}},
};

class RewardViewsTest : public CurrencyTest
{
protected:
    RewardViewsTest() { ZQResourceLoader::Instance().LoadResourceAsync(); }

    // Hides the version with two arguments and counts into completed, which some tests reset
    // between rounds.
    Task<> Await(Task<> view) { return CurrencyTest::Await(std::move(view), completed); }
    std::vector<std::size_t> Rows()
    {
        std::vector<std::size_t> counts;
        for (const Node* row : scene.Find<RewardRows>()->GetNode().Children()) counts.push_back(row->Children().size());
        return counts;
    }
    void Tap(const char* path)
    {
        Node* node = scene.Find<RewardPanel>()->GetNode().Find(path);
        // A failed ASSERT leaves this helper but not the test, which then goes on untapped.
        ASSERT_TRUE(node->IsActive()) << path;
        node->Get<ZQUIButton>()->SimTouched();
    }
    // What the player owns, which runs ahead of the number on the bar while a reward is still
    // flying.
    int StoredDiamonds() { return user.GetConfigValueIntP1(Key::S_Diamond); }
    void ExpectAllGivenBack()
    {
        EXPECT_FALSE(Bar().IsFrozen(ALL));
        EXPECT_TRUE(Bar().TouchEnable());
        EXPECT_EQ(Bar().GetSortingOrder(), CurrencyBar::BelowDialogs);
        EXPECT_EQ(Diamonds(), std::to_string(StoredDiamonds()));
        EXPECT_TRUE(ZQInputController::EscapeEventEnable());
        EXPECT_FALSE(ZQUIDialogManager::IsAnyDialogShow());
    }

    int completed = 0;
};
} // namespace

TEST_F(RewardViewsTest, EachViewShowsEveryKindAndGrantsNothing)
{
    for (const AutomaticView& view : AutomaticViews)
    {
        SCOPED_TRACE(view.name);
        completed = 0;
        Bar().SetCurrencyUpdateInterrupted(true, ALL); // as a purchase leaves it
        Await(view.show(RewardReceipt::AlreadyGranted(RewardSamples::Twelve())));
        Run(1.3);
        EXPECT_EQ(Rows(), view.rowsOfTwelve);
        EXPECT_EQ(completed, 0);
        Run(3);
        EXPECT_EQ(completed, 1);
        // Nothing is paid for an AlreadyGranted receipt, although the view has flown its rewards
        // to the bar.
        EXPECT_EQ(StoredDiamonds(), 30);
        ExpectAllGivenBack();
    }
    // Faults in loading sounds are the one kind that may be logged.
    for (const std::string& fault : Faults()) EXPECT_TRUE(fault.starts_with("LoadAudioClip")) << fault;
}

TEST_F(RewardViewsTest, AViewThatIsDestroyedOrLacksATemplateStillCompletes)
{
    const std::string item = "Assets/Duviriz/UI_Pub/Prefab/PropsItem_Bottom.prefab";
    for (const AutomaticView& view : AutomaticViews)
    {
        SCOPED_TRACE(view.name);
        completed = 0;
        for (const double seconds : {0.5, 2.4}) // while it comes in, and while the rewards fly
        {
            Await(view.show(RewardClaim::Grant({.diamond = 5})));
            Run(seconds);
            ZQUIDialogManager::OnCloseAllDialog();
            // Closing the dialogs doesn't remove a view that isn't one of them, so what still
            // shows rows is destroyed with its canvas.
            if (const auto* rows = scene.Find<RewardRows>()) Canvas::Around(rows->GetNode())->GetNode().Destroy();
            Run(2);
            ExpectAllGivenBack();
        }
        // Breaks the cell's template first and the view's own one next; Remove then undoes it, as
        // the later rounds need the cells again.
        for (const std::string& broken : {item, std::string(view.prefab)})
        {
            Write(broken, "");
            Assets::ForgetUnused(); // the views
            Assets::ForgetUnused(); // and what they held
            Await(view.show(RewardClaim::Grant({.diamond = 5})));
            Run(3);
            ExpectAllGivenBack();
            Remove(broken);
        }
        EXPECT_EQ(completed, 4);
    }
}

TEST_F(RewardViewsTest, CoinsForAnEarlierWorldShowAndFlyAsItsOwn)
{
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{2, 1, 1}; });
    // World 0 stands for the latest world, which is 2, so both the cell and the flying icon show
    // its coin.
    for (const auto& [world, coin] : {std::pair(0, "coin_world_2"), {1, "coin"}})
    {
        Await(
            CommonRewardDialog::ShowRewardAnimation(RewardReceipt::AlreadyGranted({.coin = 300}), {.worldId = world}));
        Run(1);
        EXPECT_EQ(scene.Find<ZQRewardItem>()->GetNode().Child("icon")->Get<Image>()->GetSprite()->Name(), coin);
        Tap("Bg/btn_get");
        Run(0.5);
        const auto* flying = scene.Find<ZQIconAni>();
        ASSERT_TRUE(flying);
        EXPECT_EQ(flying->GetNode().GetBelow<ZQCoinIcon>()->GetNode().Get<Image>()->GetSprite()->Name(), coin);
        Run(3);
    }
}

TEST_F(RewardViewsTest, RequestsWaitTheirTurnAndTheBarCountsEachAsItLands)
{
    // The avatar is owned before the second request grants it again, which turns it into 50
    // diamonds: 30 + 1 + 10 + 50 = 91.
    RewardClaim::Grant({.AvatarIds = {8011}});
    Await(CommonRewardDialog::ShowDiamondReward(1));
    Await(CommonRewardDialog::ShowRewardAnimation(RewardClaim::Grant({.diamond = 10, .AvatarIds = {8011}})));
    EXPECT_EQ(StoredDiamonds(), 91);

    Story counted;
    // The first tap collects the 1 diamond, after which the second dialog can open. There the tap
    // on the avatar adds nothing yet, btn_get lands the 10 and trans the 50 for the avatar: 31,
    // 31, 41, 91.
    for (const char* path : {"Bg/btn_get", "Bg/avatar", "Bg/btn_get", "Bg/trans"})
    {
        Run(1);
        Tap(path);
        Run(2);
        Bar().SetCurrentDisplayType(ALL);
        counted.push_back(Diamonds());
    }
    EXPECT_EQ(counted, (Story{"31", "31", "41", "91"}));
    EXPECT_EQ(completed, 2);
    ExpectAllGivenBack();
}

TEST_F(RewardViewsTest, ABoxOpensAsItsOwnOpenPicture)
{
    const std::string kit = "Assets/Duviriz/UI_Pub/", quest = "Assets/Duviriz/Act_TreasureQuest/page/",
                      pass = "Assets/Duviriz/Act_GoldenTicket/page/";
    // The open picture has _open added to its name and mostly lies beside the closed one; gift6's
    // is in the Rewards folder, and a picture that is already open stays as it is.
    const std::pair<std::string, std::string> boxes[] = {
        {kit + "Sprites/icon/chest_red.png", kit + "Sprites/icon/chest_red_open.png"},
        {kit + "Sprites/giftbox/gift6.png", kit + "Rewards/gift6_open.png"},
        {quest + "gift_1005.png", quest + "gift_1005_open.png"},
        {pass + "grand_gift_open.png", pass + "grand_gift_open.png"}, // is drawn open
    };
    for (const auto& [closed, open] : boxes)
    {
        const GiftBoxParam box{.Sprite = Sprite::Load(closed)};
        Await(ZQGiftBoxRewardView::ShowRewardAnimation(box, RewardClaim::Grant({.diamond = 5}),
                                                       {.autoCollection = true}));
        Run(1.5);
        const Node* picture = scene.Find<ZQGiftBoxRewardView>()->GetNode().Find("gift_ani/container/opened/picture");
        ASSERT_TRUE(picture && picture->IsActive()) << closed;
        EXPECT_EQ(picture->Get<Image>()->GetSprite()->Address(), open);
        Run(6); // boxes in a row would open faster
    }
    for (const std::string& fault : Faults()) EXPECT_TRUE(fault.starts_with("LoadAudioClip")) << fault;
}

TEST_F(RewardViewsTest, ACoveredDialogLetsOthersPassAndThenGoesOn)
{
    Await(CommonRewardDialog::ShowDiamondReward(1));
    Run(1);
    Await(AvatarUnlockDialog::Show({8011}));
    Run(0.5);
    // The box isn't held up by the covered dialog: it runs to its end while the other two wait,
    // which is the first completion.
    Await(ZQGiftBoxRewardView::ShowDiamondReward({}, 2, {.autoCollection = true}));
    Run(4.5);
    EXPECT_EQ(completed, 1);
    ZQUIDialogManager::GetDialog<AvatarUnlockDialog>()->OnClose();
    // The dialog was opened without autoCollection, so this call is what collects it. At 0.9
    // seconds its one cell is still there.
    CommonRewardDialog::DelayAutoCollectReward(1);
    Run(0.9);
    EXPECT_EQ(Rows(), std::vector<std::size_t>{1});
    EXPECT_EQ(completed, 2);
    Run(2.5);
    EXPECT_EQ(completed, 3);
    ExpectAllGivenBack();
}

TEST_F(RewardViewsTest, AnExchangeWaitsWhileAnotherDialogHidesIt)
{
    // Owning 8011 beforehand makes the avatar in the next grant a duplicate that is exchanged.
    RewardClaim::Grant({.AvatarIds = {8011}});
    Await(CommonRewardDialog::ShowRewardAnimation(RewardClaim::Grant({.diamond = 10, .AvatarIds = {8011}})));
    for (const char* path : {"Bg/avatar", "Bg/btn_get"})
    {
        Run(1);
        Tap(path);
    }
    Run(0.2);
    Await(AvatarUnlockDialog::Show({8011}));
    // Three seconds under the other dialog must not use up the exchange; its tap has to be
    // possible after the close.
    Run(3);
    ZQUIDialogManager::GetDialog<AvatarUnlockDialog>()->OnClose();
    Run(1);
    Tap("Bg/trans");
    Run(3);
    EXPECT_EQ(completed, 2);
    ExpectAllGivenBack();
}

TEST_F(RewardViewsTest, GiftsThatAViewLeavesOutAreNotGranted)
{
    // The pass runs, so a score that was granted would reach the hook, which fails the test.
    Replace(PlayerHooks::isPassRunning, [] { return true; });
    Replace(PlayerHooks::addPassScore, [](int) { ADD_FAILURE(); });
    Await(CommonRewardDialog::ShowReward({.goldenTicketScore = 30}));
    Await(ZQGiftBoxRewardView::ShowReward({}, {.goldenTicketScore = 30, .AvatarIds = {8011}}));
    Await(AvatarUnlockDialog::Show({}));
    // No time has passed: with nothing left to show, the tasks are over when the calls return.
    EXPECT_EQ(completed, 3);
    EXPECT_EQ(Content(), "Energy.RecoveryMode=1") << "only the energy's clock has run";
}

TEST_F(RewardViewsTest, CardPacksAreOpenedAfterTheViewUnlessNoneIsOwned)
{
    using Packs = RewardHooks::CardPacks;
    Packs owned, opened;
    Action<> finish, show;
    Replace(RewardHooks::ownedCardPacks, [&] { return owned; });
    // Keeps the two callbacks, so the test decides when the page is shown and when it is done.
    Replace(RewardHooks::openCardPacks, [&](const Packs& packs, Action<> shown, Action<> done) {
        opened = packs;
        show = shown;
        finish = done;
        return true;
    });
    const auto openedAfter = [&](const AutomaticView& view) {
        // These differ from the packs owned below, and it is the owned ones that are opened.
        const Props packs{{Item::CardPack5Star, 1}, {Item::CardPack2Star, 3}};
        Await(view.show(RewardReceipt::AlreadyGranted({.PropsDictionary = packs})));
        Run(3.2);
        return std::exchange(opened, {});
    };
    EXPECT_EQ(openedAfter(AutomaticViews[0]), Packs{});
    EXPECT_EQ(completed, 1);

    owned = {Item::CardPack1Star, Item::CardPack1Star};
    EXPECT_EQ(openedAfter(AutomaticViews[0]), owned);
    // Overwrites show and finish, so the dialog before stays unfinished and just the box is
    // completed below.
    EXPECT_EQ(openedAfter(AutomaticViews[1]), owned);
    EXPECT_TRUE(scene.Find<ZQGiftBoxRewardView>()) << "it stays until their page covers it";
    show();
    Run(0.05);
    EXPECT_FALSE(scene.Find<ZQGiftBoxRewardView>());
    EXPECT_EQ(completed, 1);
    finish();
    Run(0.05);
    EXPECT_EQ(completed, 2);
}

TEST_F(RewardViewsTest, ACellReportsItsFlightInAnyCurrencyEvenWhenItIsDestroyed)
{
    for (const CurrencyType currency : {STAR, COIN})
    {
        Node& cell = Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/PropsItem_Bottom.prefab")->Instantiate();
        cell.Get<ZQRewardItem>()->UpdateCurrencyItem(currency, 3);
        Await(cell.Get<ZQRewardItem>()->ShowCollectAnimation());
        // The flight has begun; without the cell it still has to complete, both for coins and for
        // stars, which the bar isn't showing.
        cell.Destroy();
    }
    Run(2);
    EXPECT_EQ(completed, 2);
}

TEST_F(RewardViewsTest, APageThatOpensDuringFlightsShowsNoMoreThanTheirCounters)
{
    std::vector<Task<>> flights;
    for (const CurrencyType currency : {DIAMOND, COIN})
    {
        Node& cell = Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/PropsItem_Bottom.prefab")->Instantiate();
        cell.Get<ZQRewardItem>()->UpdateCurrencyItem(currency, 3);
        // The flight takes over the freeze, so the number is released by the flight and not by
        // this scope.
        flights.push_back(RewardFlights::Begin({cell.Get<ZQRewardItem>()}, std::make_unique<CurrencyFreeze>()));
    }
    Run(0.1);
    EXPECT_EQ(Bar().CurrentDisplayType(), ALL);
    const CurrencyBarState page(NONE);
    Run(0.1);
    // The page asks for nothing, yet the two counters stay for the flights; energy, which has
    // none, goes.
    EXPECT_EQ(Bar().CurrentDisplayType(), NONE | DIAMOND | COIN);
    Run(3);
    for (const Task<>& flight : flights) EXPECT_TRUE(flight.IsOver());
    EXPECT_EQ(Bar().CurrentDisplayType(), NONE);
}

TEST_F(RewardViewsTest, ARewardFindsItsCounterAlsoWhereNoneIsShown)
{
    const CurrencyBarState page(NONE);
    Node& cell = Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/PropsItem_Bottom.prefab")->Instantiate();
    cell.Get<ZQRewardItem>()->UpdateCurrencyItem(THEW, 2);
    const Task<> flight = RewardFlights::Begin({cell.Get<ZQRewardItem>()}, std::make_unique<CurrencyFreeze>());
    // After 0.3 seconds the icon must still be on its way to a counter that the page doesn't show.
    Run(0.3);
    EXPECT_FALSE(flight.IsOver()) << "it didn't take off";
    Run(3);
    EXPECT_TRUE(flight.IsOver());
}

TEST_F(RewardViewsTest, TheBubbleFollowsItsCameraAndDismissesOnlyItsLastCaller)
{
    using enum ZQCommonRewardTips::ArrowPosition;
    Story dismissed;
    Camera& camera = Node::New("map camera").Add<Camera>();
    ZQCommonRewardTips::ShowRewardTips(LowerCenter, {}, {.coin = 1}, {[&] { dismissed.push_back("first"); }});
    Run(4);
    // Replaces the first bubble, whose callback is dropped: dismissed ends with second alone.
    ZQCommonRewardTips::ShowRewardTips(UpperRight, {1, 1}, {.diamond = 2, .seasonPlacementScore = 9},
                                       {[&] { dismissed.push_back("second"); }, &camera});
    // The time starts again with the second call: the bubble is still up 4 seconds after it and
    // gone a good second later.
    Run(4);
    const Node& tips = scene.Find<ZQCommonRewardTips>()->GetNode();
    EXPECT_EQ(TextsOf(tips), "2");
    const Node &point = *tips.Child("tips"), &bubble = *tips.Find("tips/ani/group");
    // The bubble hangs below its point, reaching half a unit to the right of it.
    EXPECT_NEAR(bubble.WorldBox().max.x, point.Position().x + 0.5f, 0.01f);
    EXPECT_NEAR(bubble.WorldBox().max.y, point.Position().y - 0.1f, 0.01f);

    const float before = point.Position().x;
    // A camera that moves 2 to the right shifts the point 2 to the left.
    camera.GetNode().SetPosition(Vec2{2, 0});
    Run(0.1);
    EXPECT_NEAR(point.Position().x, before - 2, 0.01f);

    Run(1);
    EXPECT_FALSE(tips.IsActive());
    // The bubble has hidden itself already, so this must not report a second time.
    ZQCommonRewardTips::HideTips();
    EXPECT_EQ(dismissed, Story{"second"});
}

TEST_F(RewardViewsTest, TheBubbleOfABoxAtTheEdgeStaysOnTheScreen)
{
    const Rect screen = UIMainCamera::UICamera()->WorldPart();
    // Half a unit from either edge, a bubble this wide would reach beyond the screen if it were
    // centred on its arrow.
    for (const float x : {screen.min.x + 0.5f, screen.max.x - 0.5f})
    {
        ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerCenter, {x, 0},
                                           RewardSamples::Twelve());
        Run(1);
        const Rect bubble = scene.Find<ZQCommonRewardTips>()->GetNode().Find("tips/ani/group")->WorldBox();
        EXPECT_GT(bubble.min.x, screen.min.x);
        EXPECT_LT(bubble.max.x, screen.max.x);
    }
}

TEST_F(RewardViewsTest, TheBubbleLeavesItsGiftInView)
{
    using enum ZQCommonRewardTips::ArrowPosition;
    Node& gift = Node::New("gift");
    gift.SetSizeDelta({0.9f, 0.9f});
    for (const auto arrow : {LowerLeft, LowerCenter, UpperCenter, UpperRight})
    {
        ZQCommonRewardTips::ShowRewardTips(arrow, gift, {.coin = 1});
        Run(1);
        const Rect bubble = scene.Find<ZQCommonRewardTips>()->GetNode().Find("tips/ani/group")->WorldBox();
        const Rect box = gift.WorldBox();
        // Wholly above or wholly below the gift; touching edges are allowed.
        EXPECT_TRUE(bubble.min.y >= box.max.y || bubble.max.y <= box.min.y) << static_cast<int>(arrow);
    }
}

TEST_F(RewardViewsTest, TheBubbleTurnsUpWhereThereIsNoRoomBelowItsGift)
{
    Node& page = Template::Parse("page", R"(<node canvas="Default" layer="UI" add="UIMainCameraAttach">
        <node name="high" at="0,100" size="90,90"/><node name="low" at="0,-300" size="90,90"/></node>)")
                     ->Instantiate();
    for (const char* name : {"high", "low"})
    {
        const Node& gift = *page.Find(name);
        // UpperRight puts the bubble below its gift. That works at a height of 100, but at -300
        // there is no room, so it goes above.
        ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::UpperRight, gift, {.coin = 1});
        Run(1);
        const Rect bubble = scene.Find<ZQCommonRewardTips>()->GetNode().Find("tips/ani/group")->WorldBox();
        const Rect box = gift.WorldBox();
        EXPECT_TRUE(gift.Name() == "high" ? bubble.max.y <= box.min.y : bubble.min.y >= box.max.y) << name;
    }
}

TEST_F(RewardViewsTest, AGiftBoxReportsItsTriggerAndHidesWithItsLastParticle)
{
    // One particle rises at 200 a second for one second and meets the node 100 above on its way.
    // After 0.9 seconds it has been reported once and is still alive; at 1.1 it is gone, and the
    // box hides.
    Node& box =
        Template::Parse("box", R"(<node add="GiftBox"><node name="above" at="0,100" size="50,50"/><node name="ef_box">
        <particles name="Particle System" sprite="star" burst="1" seconds="0.1" spread="0" speed="200,200" life="1,1" trigger="above"/>
        </node></node>)")
            ->Instantiate();
    box.Get<GiftBox>()->ParticleTriggerAction = [this] { completed++; };
    Run(0.9);
    EXPECT_EQ(completed, 1);
    EXPECT_TRUE(box.IsActive());
    Run(0.2);
    EXPECT_FALSE(box.IsActive());
}

TEST_F(RewardViewsTest, ABoxStartsItsFlightAtItsSizeOnTheScreen)
{
    Node& node = Template::Parse("gift", R"(<image sprite="gift1" size="110,55" add="ZQRewardGift"/>)")->Instantiate();
    // A picture at scale 1 is measured against 220: 110 gives 0.5 and 55 gives 0.25. A node with
    // its own scale passes that on instead, 0.8 both ways.
    EXPECT_EQ(node.Get<ZQRewardGift>()->Param().Scale, (Vec2{0.5f, 0.25f}));
    node.SetScale(0.8f);
    EXPECT_EQ(node.Get<ZQRewardGift>()->Param().Scale, (Vec2{0.8f, 0.8f}));
}
