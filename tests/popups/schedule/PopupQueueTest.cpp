/*
 * Drives the popup queue through a small dialog root, with a loader and a policy that answer by
 * the names of rows. A test usually fills the table with Schedule, begins with Start and lets time
 * pass with After. Popups, the queue's callback and replaced hooks all write words into one shared
 * story, which After hands over and empties, so a missing or doubled word fails as surely as a
 * wrong order. The last tests cover what surrounds the queue: edge lists, purchases, gift boxes
 * and the settlement of activities.
 */
#include "popups/schedule/ScheduleTest.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/stores/GUserGuideData.h"
#include "popups/PopupBase.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/PopupConstructor.h"
#include "popups/schedule/ScheduleHooks.h"
#include "services/InAppBillingManager.h"

namespace
{
using Position = PopupManager::Position;
// Shared by the popups and callbacks of all tests here, so the fixture's constructor empties it
// before each test.
Story queueStory;

// Serves one small template for every address, except those of the row "NoAsset" and of the reward dialog.
class OneTemplateLoader final : public ZQGameResManager
{
public:
    // The wait for a frame makes each load asynchronous, as the queue must cope with. The address
    // is noted before the outcome is known, so lastAsset also names a load that gave nothing.
    Task<std::shared_ptr<const Template>> LoadPrefab(std::string asset) override
    {
        co_await NextFrame();
        lastAsset = asset;
        if (asset.find("NoAsset") != asset.npos) co_return nullptr;
        if (asset == CommonRewardDialog::Prefab) co_return Assets::LoadTemplate(asset);
        co_return Template::Parse(
            asset, R"(<node name="dialog" canvas="Default"><node name="Bg"><node name="btn_close"/></node></node>)");
    }
    std::string lastAsset;
};

// Writes its row's name once it has its data, which is how a test knows that the row's popup has
// come up. The using lines make members of the base callable from tests.
class RowPopup final : public PopupBase
{
public:
    void OnDataAssigned() override { queueStory.push_back(Config()->resourceName); }
    void OnPayResult(const std::string& page, bool success, const std::string& product,
                     const std::string& text) override
    {
        // Written before the base looks at the result, so the story counts each result that
        // arrives, even one that the base doesn't act on.
        queueStory.push_back("pay result");
        PopupBase::OnPayResult(page, success, product, text);
    }
    using PopupBase::m_invokeDismissDelegate;
    using PopupBase::OpenActivityLevelPopup;
};

class EventPage final : public ZQ47UIDialog
{
};

// What it opens depends on the row's name.
struct PolicyByName final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry&) const override {}
    Task<OpenedPopup> CreatePopup(Row& row, std::string path, bool) const override
    {
        if (row.resourceName == "Nothing") co_return OpenedPopup();
        if (row.resourceName == "Throws") throw std::runtime_error("no milk");
        // An hour in milliseconds, far longer than any test runs, so the queue has to give up on
        // this row by itself.
        if (row.resourceName == "Hangs") co_await Delay(3600 * 1000);
        if (row.resourceName != "Page") co_return co_await OpenDialog<RowPopup>(path);
        row.UpdateDailyDisplayTimestamp(); // a page isn't bound to the row, and counts by itself
        co_await ZQUIDialogManager::ShowDialog<EventPage>("page");
        co_return OpenedPopup::Page();
    }
    bool CanShowPopup(Row& row) const override
    {
        if (row.resourceName == "GateThrows") throw std::runtime_error("no eggs");
        if (row.resourceName == soldOut) return false;
        // The answer depends on what is already queued: OnlyFirst gets in at the head of the list,
        // but not behind another row.
        return row.resourceName != "OnlyFirst" || PopupManager::Instance().DisplayData().empty();
    }
    bool CanShowFloat(Row& row) const override { return row.resourceName != "NoIcon"; }
    bool CanShowExpiredFloat(Row& row) const override { return row.resourceName == "Result"; }
    bool ShouldCheckDailyDisplayCount(Row& row) const override { return row.resourceName != "Reminder"; }
    using ZQPopupPolicyBase::QueueContinuation;
    // Tests set this while the queue is running, to close the gate for a row that has already
    // joined.
    std::string soldOut;
};

class PopupQueueTest : public ScheduleFixture
{
protected:
    PopupQueueTest()
    {
        Template::Parse("root.prefab", R"(<node name="root" ZQUIRootObject.dialogs="dialogs" ZQUIRootObject.mask="mask"
            ZQUIRootObject.loading="loading" ZQUIRootObject.camera="eye"><camera name="eye"/><node name="dialogs"/>
            <node name="mask" canvas="Default"/><node name="loading" canvas="Default"/></node>)")
            ->Instantiate();
        // The dialogs must get this loader before a test opens one, or they would look for the
        // rows' real prefabs.
        ZQUIDialogManager::SetGameResManager(loader);
        queueStory.clear();
    }

    // Automatic popups at the left edge, in this order. A name may be followed by a space and further columns.
    void Schedule(const std::vector<std::string>& rows)
    {
        std::string table;
        // The counter serves as both id and priority, so the order of the list is the order of the
        // queue. The row 'A "displayCountPerDay":1' becomes id 1, priority 1, name A and that
        // column, followed by FloatPosition 3001 and needAutoPopup true, which are added only
        // where the row doesn't give its own.
        for (int id = 1; const std::string& row : rows)
        {
            const std::size_t space = row.find(' ');
            const std::string name = row.substr(0, space), more = space == row.npos ? "" : "," + row.substr(space);
            table += Format(R"({0}{{"id":{1},"priority":{1},"resourceName":"{2}"{3}{4}{5}}})", table.empty() ? "" : ",",
                            id++, name, more, more.find("FloatPosition") == more.npos ? R"(,"FloatPosition":3001)" : "",
                            more.find("needAutoPopup") == more.npos ? R"(,"needAutoPopup":true)" : "");
            // NoPolicy stays unregistered, to try a row that nobody knows how to open.
            if (name != "NoPolicy") Register(name, policy);
        }
        Load("PopupDataConfig", table);
    }
    static bool Start(Position position = Position::None)
    {
        return PopupManager::Instance().ShowPopup([](bool isOver) { queueStory.push_back(isOver ? "over" : "next"); },
                                                  position);
    }
    static std::string Names(const PopupManager::Rows& rows)
    {
        std::string names;
        for (const PopupDataConfig* row : rows) names += (names.empty() ? "" : " ") + row->resourceName;
        return names;
    }
    static std::string Queued(Position position = Position::None)
    {
        // No frame runs between the start and the look at the queue, so the whole list is still
        // there, before any popup opens.
        Start(position);
        return Names(PopupManager::Instance().DisplayData());
    }
    static std::shared_ptr<RowPopup> Popup() { return ZQUIDialogManager::GetDialog<RowPopup>(); }
    Story After(double seconds)
    {
        Run(seconds);
        // Takes the story and leaves an empty one, so each check sees only the words since the
        // last. Expecting an empty story proves that nothing happened in that time.
        return std::exchange(queueStory, {});
    }

    PolicyByName policy;
    std::shared_ptr<OneTemplateLoader> loader = std::make_shared<OneTemplateLoader>();
};
} // namespace

TEST_F(PopupQueueTest, ShowsOnePopupAfterAnother)
{
    Schedule({R"(A "displayCountPerDay":1)", R"(Page "displayCountPerDay":1)", R"(FreeDiamonds "popupInterval":1)"});
    EXPECT_TRUE(Start());
    // Three seconds with A alone show that the queue waits for as long as a popup is open.
    EXPECT_EQ(After(3), Story{"A"});
    EXPECT_EQ(loader->lastAsset, "Assets/Duviriz/Act_A/map/Prefab/A.prefab");
    Popup()->OnClose();
    EXPECT_EQ(After(3), Story{"next"});
    // A page isn't a RowPopup and writes no name. It moves the queue on through the continuation
    // that it is given on closing.
    ZQUIDialogManager::GetDialog<EventPage>()->OnClose(PolicyByName::QueueContinuation());
    EXPECT_EQ(After(0.5), (Story{"next", "FreeDiamonds"}));
    EXPECT_EQ(loader->lastAsset, "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/FreeDiamonds.prefab");
    Popup()->OnClose();
    EXPECT_EQ(After(0.1), Story{"over"});
    EXPECT_EQ(Queued(), "") << "all have counted their displays";
}

TEST_F(PopupQueueTest, GoesOnWhenARowOpensNothing)
{
    Schedule({"NoPolicy", "Nothing", "Throws", "NoAsset", "GateThrows", "A", "Hangs", "B"});
    Start();
    // Each "next" is a row that was passed over without a popup. The queue must get over a null
    // dialog, an exception and a missing prefab alike, and still reach A within half a second.
    EXPECT_EQ(After(0.5), (Story{"next", "next", "next", "next", "A"}));
    Popup()->OnClose();
    // The first "next" is for A's closing, the second for Hangs, which is given up within these
    // two seconds.
    EXPECT_EQ(After(2), (Story{"next", "next", "B"}));
}

TEST_F(PopupQueueTest, NeitherStallsNorDoublesWhateverAPopupDoes)
{
    Schedule({"A", "B", "C", "D"});
    Start();
    After(1);
    ZQUIDialogManager::OnCloseAllDialog(); // no OnClosed runs
    EXPECT_EQ(After(2), (Story{"next", "B"}));

    Popup()->m_invokeDismissDelegate = false; // and nobody else continues
    Popup()->OnClose();
    EXPECT_EQ(After(2), (Story{"next", "C"}));

    // Opened by hand while the queue stands at C. Closing it must not count as the closing of C,
    // or D would come up over an open popup.
    PopupConstructor::ShowPackPopup(Row("A"), false); // above C
    After(1);
    EXPECT_FALSE(Popup()->IsAutoPopupAction);
    Popup()->OnClose();
    EXPECT_EQ(After(3), Story{}) << "C is still open";

    Popup()->OnClose();
    PopupManager::Instance().OnGiftPackPopupDismissed(); // once too often
    // C's closing and the extra call both report a dismissal, yet one "next" is expected. The
    // three seconds leave time for a late second one to show.
    EXPECT_EQ(After(3), (Story{"next", "D"}));
}

TEST_F(PopupQueueTest, SkipsWhatAnEarlierPopupHasSold)
{
    Schedule({"OnlyFirst", "B", "C"});
    Start();
    EXPECT_EQ(After(1), Story{"OnlyFirst"});
    // B passed the gate when the queue was filled, so only a second look at its turn can stop it.
    // It then costs a "next" of its own, before C.
    policy.soldOut = "B";
    Popup()->OnClose();
    EXPECT_EQ(After(3), (Story{"next", "next", "C"}));
}

TEST_F(PopupQueueTest, PlayDropsTheRestOfTheQueue)
{
    Replace(ScheduleHooks::leadToNextLevel, [] { return queueStory.push_back("to the level"), true; });
    Schedule({"A", "B"});
    Start();
    After(1);
    Popup()->OpenActivityLevelPopup();
    // Neither "next" nor "over" may follow, since the player has left for the level and B must not
    // come up there.
    EXPECT_EQ(After(3), Story{"to the level"});
}

TEST_F(PopupQueueTest, EndsAlsoWhenAllAreDroppedBeforeTheFirst)
{
    Schedule({"A", "B"});
    Start();
    PopupManager::Instance().SkipWaitingPopups();
    // The callback still gets its "over", or whoever started the queue would wait for good.
    EXPECT_EQ(After(1), Story{"over"});
}

TEST_F(PopupQueueTest, WhoJoinsTheQueue)
{
    Schedule({R"(ByHand "needAutoPopup":false)", "A", "OnlyFirst", R"(Right "FloatPosition":3002)",
              R"(Bottom "FloatPosition":3003)", R"(Tuesday "adt":"2")", R"(Later "enterFightCount":1)", "DailyTask",
              R"(Seen "displayCountPerDay":1)", R"(Reminder "displayCountPerDay":1)",
              R"(Once "displayCountPerSession":1)"});
    // One display is counted for each of the three. That uses up the limits of Seen and Once,
    // while Reminder still joins because its policy waives the daily check.
    for (const char* name : {"Seen", "Reminder", "Once"}) Row(name).UpdateDailyDisplayTimestamp();
    EXPECT_EQ(Queued(), "A Right Bottom Reminder");
    EXPECT_EQ(Queued(Position::Right), "Right");

    Replace(ScheduleHooks::isStarChefMapShown, [] { return true; });
    GUserGuideData::Instance().SetGuideComplete(1010, GUserGuideState::Complete);
    EXPECT_EQ(Queued(), "A Right DailyTask Reminder");

    // With no row for this edge, "over" is written during the call itself, before any frame runs,
    // and the result is false.
    EXPECT_FALSE(Start(Position::Top));
    EXPECT_EQ(queueStory, Story{"over"});
}

TEST_F(PopupQueueTest, TheNoAdsPackComesOnTopOfAFullQueue)
{
    std::vector<std::string> rows{R"(NoAdsPack "popupInterval":5)"};
    for (int i = 0; i < 60; i++) rows.push_back("R" + std::to_string(i));
    Schedule(rows);
    PopupManager::Instance().NeedShowNoAdsPack = true;
    const std::string queued = Queued();
    // The queue takes 50 rows: the pack in its own turn and R0 to R48. The pack is then added once
    // more as the 51st. When its interval keeps it out of the ordinary turn below, R49 gets the
    // free place.
    EXPECT_TRUE(queued.starts_with("NoAdsPack R0 ") && queued.ends_with(" R48 NoAdsPack")) << queued;

    Row("NoAdsPack").UpdatePopupIntervalAvailable();
    EXPECT_TRUE(Queued().ends_with(" R49 NoAdsPack")) << "whatever its interval is";
}

TEST_F(PopupQueueTest, ListsForEdgesAndLevels)
{
    Load("PopupDataConfig", R"({"id":1,"resourceName":"Second","priority":9,"FloatPosition":3001,"PopupType":109},
        {"id":2,"resourceName":"First","priority":1,"FloatPosition":3001},
        {"id":3,"resourceName":"Result","priority":10,"FloatPosition":3001,"adt":"2","PopupType":109},
        {"id":4,"resourceName":"NoIcon","priority":2,"FloatPosition":3001},
        {"id":5,"resourceName":"Piggy","FloatPosition":3001,"pn":"acivity_piggy","availableLevel":"1-2-3-0"})");
    Register("Result", policy);
    Register("NoIcon", policy);
    const PopupManager& manager = PopupManager::Instance();
    // Sorted by priority 1, 9, 10, and not by the table. NoIcon is refused by its policy, and
    // Result is there by CanShowExpiredFloat, which no longer helps it below without network time.
    EXPECT_EQ(Names(manager.GetAvailableFloatConfig(Position::Left)), "First Second Result");
    EXPECT_EQ(Names(manager.GetAvailableFloatConfig(Position::Right)), "");
    EXPECT_EQ(Names(manager.GetAvailableFloatConfig(Enum_PopupDataConfig_PopupType::FlagLevelActivity)), "Second");
    // This list doesn't sort by rising priority: Second, with 9, stands before First, with 1.
    EXPECT_EQ(Names(manager.GetFightAvailablePopConfig()), "Second First Piggy");
    hasNetworkTime = false;
    EXPECT_EQ(Names(manager.GetAvailableFloatConfig(Position::Left)), "First Second");

    EXPECT_EQ(manager.GetActivePopupByPN("acivity_piggy", true), nullptr);
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{1, 1, 4}; }); // the level part alone is enough
    EXPECT_EQ(manager.GetActivePopupByPN("acivity_piggy", true), &Row("Piggy"));
    EXPECT_EQ(manager.GetActivePopupByPN("acivity_piggy", false), nullptr);
}

TEST_F(PopupQueueTest, APopupListensForItsPurchaseOnlyWhileItIsOpen)
{
    const std::string product = "com.velkomarun.starterpack.499";
    Schedule({R"(A "ref_product_id":")" + product + '"', "B"});
    ShopDataManager& shop = ShopDataManager::Instance();
    Start();
    After(1);
    const auto popup = Popup();
    shop.Delegate("Shop", true, product, "");
    shop.Delegate("PopupBase", false, product, "");
    shop.Delegate("PopupBase", true, "another", "");
    // Wrong page, failed payment and wrong product: all three reach the popup, but none closes it,
    // or a "next" would be among the words.
    EXPECT_EQ(After(2), Story(3, "pay result"));

    popup->OnClose();
    // The test's own pointer keeps the closed popup alive. Giving it a row again must not make it
    // listen again, so the purchase below adds no "pay result".
    popup->SetConfig(&Row("A")); // too late
    shop.Delegate("PopupBase", true, product, "");
    EXPECT_EQ(After(2), (Story{"next", "B"}));
}

TEST_F(PopupQueueTest, APurchaseShowsItsGoodsAndThenTheQueueMovesOnOnce)
{
    const std::string product = "com.velkomarun.starterpack.499";
    Schedule({R"(A "ref_product_id":")" + product + '"', "B", "C"});
    Start();
    After(1);
    // Goods and diamonds are read before the purchase, because the popup is gone afterwards and
    // the balance has changed.
    const CommomRewardData goods = Popup()->RefShopDataConfig->Contents();
    const int diamonds = user.GetConfigValueIntP1(Key::S_Diamond);
    ZQBaseSDKManager::Instance(); // receives the store's answer
    ShopDataManager::Instance().PurchaseItem(Popup()->RefShopDataConfig, PopupBase::PayPage);
    libmediation::InAppBillingManager::Instance().ConfirmPayment();
    EXPECT_EQ(After(1), Story{"pay result"});
    EXPECT_FALSE(Popup());
    const auto dialog = ZQUIDialogManager::GetDialog<CommonRewardDialog>();
    ASSERT_TRUE(dialog);
    EXPECT_EQ(dialog->data.receipt.Reward(), goods);

    // Waits five seconds at most and stops at the step in which the dialog's node goes, so the
    // short wait below measures the queue's own delay.
    for (int step = 0; step < 50 && dialog->GetNode(); step++) Run(0.1); // it collects by itself
    EXPECT_EQ(After(0.2), (Story{"next", "B"})) << "without waiting for the grace";
    // The closed popup and the closed reward dialog could each move the queue on. C staying away
    // shows that only one of them did.
    EXPECT_EQ(After(3), Story{});
    EXPECT_EQ(user.GetConfigValueIntP1(Key::S_Diamond), diamonds + goods.diamond)
        << "the purchase grants, not the popup";
}

TEST_F(PopupQueueTest, WaitsForGiftBoxesOnScreenAndInLine)
{
    Schedule({"A"});
    ZQGiftBoxRewardView::ShowDiamondReward({}, 1, {.autoCollection = true});
    // This box waits behind the first. Its task is kept so that the loop can tell when both are
    // done, and until then A must not appear.
    const Task<> second = ZQGiftBoxRewardView::ShowDiamondReward({}, 2, {.autoCollection = true});
    Start();
    for (int step = 0; step < 100 && !second.IsOver(); step++)
    {
        ASSERT_EQ(queueStory, Story{});
        Run(0.1);
    }
    EXPECT_EQ(After(0.2), Story{"A"});
}

TEST_F(PopupQueueTest, SettlementGoesThroughItsStepsWhateverTheyDo)
{
    auto& steps = ActivityStatusManager::steps;
    // The game's own steps are removed first, so that only the five below write into the story.
    ClearForTest(steps);
    const auto add = [](const char* name, const char* word, auto then, bool needsNetworkTime = false) {
        steps.Add(name, {[=](Action<> complete) { queueStory.push_back(word), then(complete); }, needsNetworkTime});
    };
    Action<> pageClosed;
    // Each step tries another way to end: completing twice, needing network time, throwing,
    // opening a page that can't load, and waiting for a page to be closed.
    add("CheckAlbumCollectionStatus", "album", [](Action<> complete) { complete(), complete(); });
    add("CheckTennisMatchStatus", "tennis", [](Action<> complete) { complete(); }, /*needsNetworkTime=*/true);
    add("CheckTreasureQuestStatus", "quest", [](Action<>) { throw std::runtime_error("no board"); });
    add("CheckDailyTaskStatus", "tasks", [](Action<>) { ZQUIDialogManager::ShowDialog<EventPage>("NoAsset"); });
    add("CheckSeasonWheelExpireStatus", "wheel", [&pageClosed](Action<> complete) {
        pageClosed = complete;
        ZQUIDialogManager::ShowDialog<EventPage>("page");
    });

    hasNetworkTime = false;
    ActivityStatusManager::Instance().CheckActivityStatus([] { queueStory.push_back("settled"); });
    // The steps run in the reverse of the order in which they were added. Wheel holds up the rest
    // for five seconds, until its page is closed with the kept callback.
    EXPECT_EQ(After(5), Story{"wheel"});
    ZQUIDialogManager::GetDialog<EventPage>()->OnClose(pageClosed);
    EXPECT_EQ(After(0.1), Story{"tasks"});
    // Tasks never calls complete, and its failed page must not stop the rest. Tennis is passed
    // over without network time, and album's double call still gives one "settled".
    EXPECT_EQ(After(2), (Story{"quest", "album", "settled"}));
}
