/*
 * Tests the strips of icons at the edges of the map: which rows become icons and in what order,
 * when a strip rebuilds, how it scrolls, and what a tap does. A test collects rows with AddRow,
 * and Strip loads them into the table before it instantiates a strip's prefab; showing the strip
 * or sending UpdateMapFloatData then builds the icons. The icons report to one shared IconLog,
 * whose counts the tests compare with exact numbers. PackIconTest adds a store folder with an
 * asset pack, for icons that have to download something before they open.
 */
#include "map/floats/FloatPanel.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/animation/Animator.h"
#include "engine/system/Device.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/floats/RemotePackFloatItem.h"
#include "map/scene/MapSceneHooks.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/schedule/ScheduleTest.h"
#include "services/Phone.h"
#include "services/ZQPlayAssetDeliveryManager.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/MessageTips.h"

namespace
{
struct IconLog
{
    int fills = 0, openings = 0;
    std::vector<std::string> collected;
};
IconLog& Icons() { return Singletons::The<IconLog>(); }
void RequestRebuild() { ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData); }

// Its row's name says how it misbehaves.
class NamedTestIcon final : public FloatItem, public FloatItemCollectAnimationInterface
{
public:
    using FloatItem::Teach;

private:
    // A prefix is enough, so GuidedLater counts as Guided, and CollectingA and CollectingG both
    // collect.
    bool Is(const char* what) const { return Config()->resourceName.starts_with(what); }
    bool NeedGuide() override { return Is("Guided"); }
    void UpdateItem(PopupDataConfig& config) override
    {
        FloatItem::UpdateItem(config);
        Icons().fills++;
        // Later gets its dot from the third fill on, counted over all icons, so not in the first
        // build of a strip with two rows.
        ShowRedDot(Is("Marked") || (Is("Later") && Icons().fills > 2));
        if (Is("Restless")) RequestRebuild();
        if (Is("Throwing")) throw std::runtime_error("torn");
    }
    Task<> CheckCollectionAnimation() override
    {
        if (!Is("Collecting")) co_return;
        // Noted before the wait, so a test can tell which animations have begun without running a
        // frame.
        Icons().collected.push_back(Config()->resourceName);
        co_await Seconds(1);
    }
};
REGISTER_COMPONENT(NamedTestIcon);

// Counts what would open the popup, so a test can see that a tap opens nothing before the pack is
// there.
class PackTestIcon final : public RemotePackFloatItem
{
    void OnItemClicked() override { Icons().openings++; }
};
REGISTER_COMPONENT(PackTestIcon);

class FloatPanelTest : public ScheduleFixture
{
protected:
    static constexpr const char* Folder = "Assets/Duviriz/UI_Float/Prefab/";
    FloatPanelTest()
    {
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        ZQLanguageManager::Instance().Init();
    }

    // A row at the left edge, unless its columns say otherwise, and its icon.
    void AddRow(const std::string& name, const std::string& columns = "", const char* component = "NamedTestIcon")
    {
        // The id doubles as the priority and counts up from 1 within a test.
        const std::string id = std::to_string(++m_rowCount);
        auto row = nlohmann::json::parse(R"({"id":)" + id + R"(,"priority":)" + id + R"(,"FloatPosition":3001})");
        // The test's columns win over the defaults above; the name comes after them and can't be
        // overridden.
        row.update(nlohmann::json::parse("{" + columns + "}"));
        row["resourceName"] = name;
        m_rows += (m_rows.empty() ? "" : ",") + row.dump();
        Write(std::string(Folder) + "items/" + name + ".prefab",
              Format(R"(<use template="{0}pack_icon.prefab" add="{1}"/>)", Folder, component));
    }
    // Loads the rows collected so far and forgets them, so a second strip in the same test shares
    // the table instead of replacing it with an empty one. The strip isn't shown yet.
    FloatPanel& Strip(const std::string& edge)
    {
        if (!m_rows.empty()) Load("PopupDataConfig", std::exchange(m_rows, ""));
        return *Assets::LoadTemplate(std::string(Folder) + "strip_" + edge + ".prefab")
                    ->Instantiate()
                    .Get<FloatPanel>();
    }
    FloatPanel& ShownStrip(const std::string& edge = "left")
    {
        FloatPanel& strip = Strip(edge);
        strip.Show();
        Run(0.5);
        return strip;
    }
    static Node& Content(FloatPanel& strip) { return *strip.GetNode().Find("ScrollView/Viewport/Content"); }
    static Story Names(FloatPanel& strip)
    {
        Story names;
        for (const Node* icon : Content(strip).Children()) names.push_back(icon->Name());
        return names;
    }
    static std::string TextOf(FloatPanel& strip, const std::string& path)
    {
        const Node* node = Content(strip).Find(path);
        return node->IsActive() ? node->Get<Text>()->GetText() : "hidden";
    }
    void Tap(FloatPanel& strip, const std::string& icon)
    {
        Content(strip).Find(icon)->Get<ZQUIButton>()->SimTouched();
        Run(0.5);
    }

private:
    std::string m_rows;
    int m_rowCount = 0;
};

TEST_F(FloatPanelTest, IconsStandByPriorityAfterThoseWithLessonsAndABrokenOneCostsOnlyItself)
{
    AddRow("Last", R"("FloatPriority":9)");
    AddRow("GuidedLater", R"("FloatPriority":8)");
    AddRow("Guided", R"("FloatPriority":2)");
    AddRow("Throwing", R"("FloatPriority":3)");
    // CanvasGroup is no FloatItem, so this prefab loads but has no icon script.
    AddRow("NoIcon", R"("FloatPriority":4)", "CanvasGroup");
    AddRow("First", R"("FloatPriority":1)");
    AddRow("Elsewhere", R"("FloatPosition":3002)");
    AddRow("Locked", R"("availableLevel":"9-1-1-1")");
    // Icons with a lesson go in front, the one with FloatPriority 8 before the one with 2; the
    // others follow in rising order, 1 before 9. Elsewhere belongs to the right strip and Locked
    // isn't available yet, so both are missing without a fault.
    EXPECT_EQ(Names(ShownStrip()), (Story{"GuidedLater", "Guided", "First", "Last"}));
    EXPECT_EQ(Faults(), (Story{"The icon of Throwing failed: torn", "没有找到悬窗对应脚本------>NoIcon"}));
}

TEST_F(FloatPanelTest, RequestsDuringABuildMakeOneMoreBuildWithTheLatestRows)
{
    AddRow("Stays");
    AddRow("Ends", R"("expireDate":"20260105")");
    FloatPanel& strip = Strip("left");
    strip.Show();
    // The date passes the end of Ends after the first build has begun, so only a build that reads
    // the rows anew leaves it out.
    At("2026-01-07");
    for (int i = 0; i < 3; i++) RequestRebuild();
    Run(0.2);
    EXPECT_EQ(Names(strip), Story{"Stays"});
    // The first build fills both icons, the three requests together one more: 2 + 1 = 3. A build
    // for each request would make 5.
    EXPECT_EQ(Icons().fills, 3);
}

TEST_F(FloatPanelTest, TheStripWaitsWhileALessonPointsAtAnIcon)
{
    Action<bool> endLesson;
    Replace(MapSceneHooks::areLessonsOn, [] { return true; });
    // Keeps the callback, so the lesson lasts until the test calls it.
    Replace(CurrencyHooks::showGuide, [&](int, Node&, Action<bool> onEnd) {
        endLesson = std::move(onEnd);
        return true;
    });
    AddRow("Hunt");
    FloatPanel& strip = ShownStrip();
    // A Ref turns false once its node is destroyed, which tells the old icon from a rebuilt one of
    // the same name.
    const Ref<Node> icon = Content(strip).Find("Hunt");
    icon->Get<NamedTestIcon>()->Teach(Enum_CD2_1_Guide_gt::EnergyBar);
    RequestRebuild();
    Run(0.5);
    EXPECT_TRUE(icon);
    endLesson(false);
    Run(0.5);
    EXPECT_FALSE(icon);
    EXPECT_EQ(Names(strip), Story{"Hunt"});
}

TEST_F(FloatPanelTest, WhatPointsAtAnIconWaitsUntilItHasSlidIn)
{
    AddRow("Hunt");
    FloatPanel& strip = Strip("left");
    strip.Show();
    Run(0.1);
    const Node& icon = *Content(strip).Find("Hunt");
    const Task<> coming = icon.Get<NamedTestIcon>()->ComeIntoView();
    // Stops at the first frame in which the task is over, after one second at the latest, so that
    // place is where the icon stood when its waiters went on.
    for (int frames = 0; frames < 50 && !coming.IsOver(); frames++) Run(0.02);
    const Vec3 place = icon.Position();
    Run(0.5);
    EXPECT_TRUE(coming.IsOver());
    EXPECT_NEAR((icon.Position() - place).xy().Length(), 0, 0.001);
}

TEST_F(FloatPanelTest, IconsThatAskForARebuildWhileTheyAreFilledStartNone)
{
    AddRow("RestlessLeft");
    AddRow("RestlessRight", R"("FloatPosition":3002)");
    ShownStrip("left");
    ShownStrip("right");
    RequestRebuild();
    Run(0.2);
    // Two icons filled by the showings and once more by the request make 4. If a fill's own
    // request counted, the number would go on growing.
    EXPECT_EQ(Icons().fills, 4);
}

TEST_F(FloatPanelTest, AStripRebuildsOnlyWhileItIsActiveAndListens)
{
    AddRow("Top", R"("FloatPosition":3005)");
    FloatPanel& strip = Strip("top");
    const auto fillsAfterRequest = [&] {
        RequestRebuild();
        Run(0.1);
        return Icons().fills;
    };
    EXPECT_EQ(fillsAfterRequest(), 0) << "the top strip waits for its first showing";
    strip.Show();
    strip.Show();
    EXPECT_EQ(fillsAfterRequest(), 2);
    strip.GetNode().SetActive(false);
    EXPECT_EQ(fillsAfterRequest(), 2);
    strip.GetNode().SetActive(true);
    // Active again but no longer listening. The unchanged 2 also shows that the request made while
    // it was inactive isn't caught up on.
    strip.RemoveEventAction();
    EXPECT_EQ(fillsAfterRequest(), 2);
}

TEST_F(FloatPanelTest, ACountdownRunsAndItsEndDropsTheIcon)
{
    AddRow("Timed", R"("count_down":1)");
    AddRow("Endless");
    // Only loads the table, so that the row can be changed before the left strip is built from it.
    Strip("right");
    // One hour is 3600 seconds; a start 3597 seconds ago leaves 3.
    Row("Timed").UpdateCountDownStartTime(ZQTimeSystem::GetTimeStamp() - 3597);
    FloatPanel& strip = ShownStrip();
    EXPECT_EQ(TextOf(strip, "Timed/time_bg/Text"), "00:03");
    EXPECT_EQ(TextOf(strip, "Endless/time_bg/Text"), "hidden");
    Run(1);
    EXPECT_EQ(TextOf(strip, "Timed/time_bg/Text"), "00:02");
    Run(4);
    EXPECT_EQ(Names(strip), Story{"Endless"});
}

TEST_F(FloatPanelTest, ACountdownFollowsTheStartOfSummerTime)
{
    AddRow("Timed", R"("count_down":3)");
    FloatPanel& strip = ShownStrip();
    EXPECT_EQ(TextOf(strip, "Timed/time_bg/Text"), "03:00:00");
    // The countdown goes by local time: as the clock jumps an hour ahead, 3 hours left become 2.
    Clock::SetSecondsAheadOfUtc(Clock::SecondsAheadOfUtc() + 3600);
    Run(0.2);
    EXPECT_EQ(TextOf(strip, "Timed/time_bg/Text"), "02:00:00");
}

TEST_F(FloatPanelTest, OnlyAStripThatOverflowsScrollsCatchesTouchesAndShowsArrows)
{
    for (const char* name : {"A", "B", "C", "D", "E", "F"})
    {
        AddRow(name);
        AddRow(std::string("Bottom") + name, R"("FloatPosition":3003)");
    }
    AddRow("Alone", R"("FloatPosition":3002)");
    const auto state = [](FloatPanel& strip) {
        const Node& node = strip.GetNode();
        return Format(
            "{0}{1}{2}", node.Find("ScrollView/Viewport")->Get<Image>()->CatchesTouches() ? "scrolls" : "fits",
            node.Find("arrow_min")->IsActive() ? " min" : "", node.Find("arrow_max")->IsActive() ? " max" : "");
    };
    FloatPanel &left = ShownStrip("left"), &right = ShownStrip("right"), &bottom = ShownStrip("bottom");
    EXPECT_EQ(state(right), "fits");
    // With six icons the left strip starts at its beginning, with more towards arrow_max; the
    // bottom one starts at its other end, with more towards arrow_min.
    EXPECT_EQ(state(bottom), "scrolls min");
    EXPECT_EQ(state(left), "scrolls max");
    for (const auto& [position, expected] : {std::pair(0.5f, "scrolls min max"), std::pair(0.0f, "scrolls min")})
    {
        left.GetNode().GetBelow<ScrollView>()->SetNormalizedPosition({0, position});
        Run(0.1);
        EXPECT_EQ(state(left), expected);
    }
    // No frame runs between the request and the first check, so the arrows have to be right as
    // soon as the request returns.
    RequestRebuild();
    EXPECT_EQ(state(left), "scrolls max") << "the arrow doesn't blink";
    Run(0.1);
    EXPECT_EQ(state(left), "scrolls max") << "back at its beginning";
}

// The strip cuts off what leaves it, and the first icon lies at its very edge.
TEST_F(FloatPanelTest, ARedDotStaysInsideTheStripAsItPulses)
{
    AddRow("First");
    FloatPanel& strip = ShownStrip();
    Node& dot = *Content(strip).Find("First/reddot");
    dot.SetActive(true);
    float top = 0;
    for (int frame = 0; frame < 130; frame++)
    {
        Run(1.0 / 60);
        top = std::max(top, dot.Find("dot")->WorldBox().max.y);
    }
    EXPECT_LE(top, strip.GetNode().WorldBox().max.y);
}

TEST_F(FloatPanelTest, ADotPopsUpOnceAndNotWithEachRebuild)
{
    AddRow("Marked");
    AddRow("Later");
    FloatPanel& strip = ShownStrip();
    const auto sizeOfDot = [&](const char* icon) { return Content(strip).Find(icon)->Find("reddot/dot")->Scale().x; };
    Run(0.5);
    // The first build made fills 1 and 2, this one makes 3 and 4, so Later passes its limit of 2
    // and gets its dot only now. Marked had one before and shows it at full size at once.
    RequestRebuild();
    Run(1.0 / 60);
    EXPECT_EQ(sizeOfDot("Marked"), 1);
    EXPECT_LT(sizeOfDot("Later"), 0.5f) << "it is new";
}

TEST_F(FloatPanelTest, AllIconsCollectAtOnceAlsoThoseBeyondTheStripsEnd)
{
    // Six icons already overflow the strip, so the seventh lies beyond its end.
    for (const char* name : {"CollectingA", "B", "C", "D", "E", "F", "CollectingG"}) AddRow(name);
    FloatPanel& strip = ShownStrip();
    const Task<> collections = strip.CollectIntoIcons();
    EXPECT_EQ(Icons().collected, (Story{"CollectingA", "CollectingG"}));
    Run(0.9);
    EXPECT_FALSE(collections.IsOver());
    // Both wait a second side by side, so 1.1 seconds are enough; one after the other would need
    // 2.
    Run(0.2);
    EXPECT_TRUE(collections.IsOver());
}

TEST_F(FloatPanelTest, ATapOpensTheRowsPopup)
{
    static struct : ZQPopupPolicy
    {
        Task<OpenedPopup> CreatePopup(Row&, std::string, bool isAutoPopupAction) const override
        {
            // An automatic opening would add 100, so exactly 1 means one opening by tap.
            Icons().openings += isAutoPopupAction ? 100 : 1;
            co_return OpenedPopup::Page();
        }
    } policy;
    AddRow("Plain", "", "FloatItem");
    Register("Plain", policy);
    Tap(ShownStrip(), "Plain");
    EXPECT_EQ(Icons().openings, 1);
}

TEST_F(FloatPanelTest, AnAdForFreeDiamondsPaysOnceOnTheMapThatIsShownAndDuringALevel)
{
    Load("RewardAdsDataConfig", R"({"id":1,"PositionType":101,"p1a":3,"p1b":4}, {"id":2,"PositionType":103})");
    AddRow("Right", R"("FloatPosition":3002)");
    ShownStrip("left");
    FloatPanel& worldMap = ShownStrip("right");
    const auto diamondsAfterAd = [this](AdPosition position, FloatPanel* hiddenMeanwhile = nullptr) {
        ZQRewardAdsManager::Instance().ShowRewardAds(position);
        if (hiddenMeanwhile) hiddenMeanwhile->GetNode().SetActive(false);
        ZQRewardAdsManager::Instance().OnNativeAdsRewarded(/*needInvokeClose=*/true);
        return user.GetConfigValueIntP1(Key::S_Diamond);
    };
    EXPECT_EQ(diamondsAfterAd(AdPosition::FreeCoins), 30);
    // The balance starts at 30 and an ad for diamonds adds 3, the p1a of the first row. Two strips
    // are on the screen, but only one may pay: 33, not 36.
    EXPECT_EQ(diamondsAfterAd(AdPosition::FreeDiamonds), 33);

    worldMap.GetNode().SetActive(false);
    FloatPanel& eventMap = ShownStrip("right");
    EXPECT_EQ(diamondsAfterAd(AdPosition::FreeDiamonds), 36);
    // No right strip is active when this ad pays out, and the diamonds still arrive.
    EXPECT_EQ(diamondsAfterAd(AdPosition::FreeDiamonds, &eventMap), 39) << "a level has begun meanwhile";
    worldMap.GetNode().SetActive(true);
    EXPECT_EQ(diamondsAfterAd(AdPosition::FreeDiamonds), 42);

    const int fills = Icons().fills;
    ZQRewardAdsManager::Instance().RewardAdsStatusChanged();
    Run(0.2);
    // Of the two right strips only the world's is active, and it has one row, so the change of
    // status makes a single fill.
    EXPECT_EQ(Icons().fills, fills + 1);
}

// ---- an icon that waits for an asset pack

class PackIconTest : public FloatPanelTest
{
protected:
    PackIconTest()
    {
        constexpr int FileSize = 1'500'000; // each takes most of a second
        for (const char* file : {"a", "b", "c", "d"})
            WriteFile(PlayerTest::Folder + "/store/zq_remote_pack_fair/" + file, std::string(FileSize, 'x'));
        ZQPlayAssetDeliveryManager::Instance().SetFolders(PlayerTest::Folder + "/store", PlayerTest::Folder + "/packs");
        Write("Assets/GameCfg/Resources/ZQGooglePADCfg.json",
              R"({"assetList":[{"PackName":"fair","AssetBundles":["Act_Fair"]}]})");
        Device::PretendNetwork(true);
        ZQPADManager::Instance().Init();
        AddRow("Fair", R"("remotePackName":"fair","expireDate":"20260105")", "PackTestIcon");
    }
    // The pretence outlives a test, so one that ends without a network mustn't pass that on.
    ~PackIconTest() override { Device::PretendNetwork(true); }

    // Taps the icon, and confirms the message that opens. Returns its title.
    std::string MessageAfterTap(FloatPanel& strip)
    {
        Tap(strip, "Fair");
        const auto message = ZQUIDialogManager::GetDialog<OverlayMessageTips>();
        if (!message) return "none";
        message->GetComponentInChildren<ZQUIButton>()->SimTouched();
        Run(0.5);
        return message->data.Title;
    }
};

TEST_F(PackIconTest, ItShowsTheDownloadAlsoAcrossARebuildAndOpensOnlyAfterIt)
{
    FloatPanel& strip = ShownStrip();
    EXPECT_EQ(TextOf(strip, "Fair/download/Text"), "hidden");
    EXPECT_EQ(MessageAfterTap(strip), "Downloading…");
    EXPECT_EQ(TextOf(strip, "Fair/download/Text"), "25%");
    // The rebuild replaces the icon that was tapped; the new one has to find the running download.
    RequestRebuild();
    Run(3);
    EXPECT_FALSE(Content(strip).Find("Fair/download")->IsActive());
    EXPECT_EQ(Icons().openings, 0);
    EXPECT_EQ(MessageAfterTap(strip), "none");
    EXPECT_EQ(Icons().openings, 1);
}

TEST_F(PackIconTest, ItSaysWhyThePackIsMissingAndTriesAgainAfterATimeOut)
{
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Silent);
    FloatPanel& strip = ShownStrip();
    Device::PretendNetwork(false);
    EXPECT_EQ(MessageAfterTap(strip), "No connection");
    Device::PretendNetwork(true);
    Run(53);
    // The service answers again, but the earlier try still ends as stopped.
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Ok);
    Run(5);
    EXPECT_EQ(MessageAfterTap(strip), "Download stopped");
    // Reporting the stop sets off a new try, so the next tap finds a download running.
    EXPECT_EQ(MessageAfterTap(strip), "Downloading…");
    Run(4);
    EXPECT_EQ(MessageAfterTap(strip), "none");
    EXPECT_EQ(Icons().openings, 1);
}

TEST_F(PackIconTest, ATapOnAnEndedEventSaysSoAndDropsTheIcon)
{
    FloatPanel& strip = ShownStrip();
    // By the phone's clock alone, nothing ends.
    for (const auto& [hasServerTime, words] :
         {std::pair(false, "No connection. Please check your internet."), {true, "This event is over"}})
    {
        At("2026-01-05");
        // The event still runs on the 5th, its last day, so the rebuild brings back the icon that
        // the first round dropped.
        RequestRebuild();
        Run(0.5);
        At("2026-01-07");
        hasNetworkTime = hasServerTime;
        Tap(strip, "Fair");
        EXPECT_EQ(scene.FindAll<FloatTips>().back()->GetNode().GetBelow<Text>()->GetText(), words);
        EXPECT_EQ(Names(strip), Story{});
    }
    EXPECT_EQ(Icons().openings, 0);
}

TEST_F(PackIconTest, AnIconInsideThePackComesWithTheFirstRebuildAfterTheDownload)
{
    static struct : ZQPopupPolicy
    {
        std::optional<std::string> GetFloatResourcePath(Row&) const override { return "Assets/Duviriz/Act_Fair/icon"; }
    } policy;
    Register("Fair", policy);
    WriteFile(PlayerTest::Folder + "/store/zq_remote_pack_fair/Assets/Duviriz/Act_Fair/icon.prefab",
              R"(<node add="PackTestIcon"/>)");
    FloatPanel& strip = ShownStrip();
    // The icon's prefab lies in the pack itself, so there is nothing to build yet; that is no
    // fault.
    EXPECT_EQ(Names(strip), Story{});
    ZQPADManager::Instance().DownloadPack_Background("fair");
    Run(5);
    RequestRebuild();
    EXPECT_EQ(Names(strip), Story{"Fair"});
    EXPECT_EQ(Faults(), Story{});
}
} // namespace
