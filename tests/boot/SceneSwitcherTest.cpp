/*
 * Drives the switches between the world map and an event's map and counts in entries how often the
 * world map was entered. The fixture boots the game, removes the start screen and supplies a tiny
 * template for the event's map. A test starts a switch, runs frames and lets Finish check that the
 * task is over and the loading screen gone. Maps that throw or build slowly are placed in the
 * scene beforehand, where the switcher finds them.
 */
#include "map/root/SceneSwitcher.h"
#include "boot/StartTest.h"
#include "config/ZQPADManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/loading/SceneLoading.h"

namespace
{
class SceneSwitcherTest : public StartTest
{
protected:
    static constexpr const char* EventScene = "Assets/Duviriz/Act_Test/map/SceneTest.prefab";

    SceneSwitcherTest()
    {
        Boot();
        Scene::Current().Root().Child("SMainStart")->Destroy();
        // Entering is announced only after the loading screen has gone, which each entry checks
        // here.
        Replace(SMain::onMapEntered, [this] {
            EXPECT_FALSE(IsCovered());
            entries++;
        });
        // The content is valid here: the overlay supplies a map that has nothing but its root
        // node.
        Break(EventScene, R"(<node name="SceneTest"/>)");
    }

    static bool IsCovered() { return Scene::Current().Find<SceneLoading>(); }
    static Node* EventRoot() { return Scene::Current().Root().Child("SceneTest(Clone)"); }
    // A failed ASSERT leaves only this function, so the test itself goes on after it.
    void Finish(const Task<>& change)
    {
        Run(1.5);
        ASSERT_TRUE(change.IsOver());
        ASSERT_FALSE(IsCovered());
    }

    int entries = 0;
};

// Waits a frame before it throws, so the exception comes out of a resumed coroutine and not out of
// the call that started it.
Task<> FailToDecorate(Ref<Node>)
{
    co_await NextFrame();
    throw std::runtime_error("no decorations");
}

class BrokenMap final : public Component, public WorldMapView
{
public:
    Task<bool> InitMapScene(int) override
    {
        co_await FailToDecorate({});
        co_return true;
    }
    bool OnEscapePressed() override { return true; }
};

class SlowMap final : public Component, public WorldMapView
{
public:
    Task<bool> InitMapScene(int) override
    {
        // Longer than the 2.5 s that its test runs in all, so this map can't finish before the
        // next one replaces it.
        co_await Seconds(5);
        co_return true;
    }
    bool OnEscapePressed() override { return true; }
};

struct PackListener final : ZQPADManagerDelegate
{
    void OnPackDownloading(const std::string&, int) override {}
    void OnPackDownloaComplete(const std::string& pack, bool) override { completed.push_back(pack); }
    void OnPackDownloadTimeOut(const std::string&) override {}
    void OnNetworkReachabilityChanged(const std::string&) override {}

    std::vector<std::string> completed;
};
} // namespace

TEST_F(SceneSwitcherTest, TheWorldMapWaitsHiddenWhileAnEventsMapIsShown)
{
    // The first address has no file, so the switcher has to go on to the second.
    const auto addresses = [] { return std::vector<std::string>{"Assets/Duviriz/Act_Test/gone.prefab", EventScene}; };
    Replace(SceneSwitcher::eventMaps, EventMap{.addresses = addresses});
    Finish(SceneSwitcher::LoadingMainScene());
    // Kept to tell the same map from a new one: while the event is shown SMain::Find gives
    // nothing, yet this reference must still be valid when the player returns.
    const Ref<SMain> worldMap = SMain::Find();

    SceneSwitcher::LoadingEventScene("Test");
    Finish(SceneSwitcher::LoadingEventScene("Test")); // a double tap
    ASSERT_TRUE(EventRoot());
    EXPECT_FALSE(SMain::Find());
    EXPECT_EQ(entries, 1);

    // The reference turns null once its node is destroyed, which proves that the same event was
    // built anew and not just left standing.
    const Ref<Node> first = EventRoot();
    Finish(SceneSwitcher::LoadingEventScene("Test")); // from an icon on that map
    EXPECT_FALSE(first);
    ASSERT_TRUE(EventRoot());

    // The callback removes the event's map during the switch; the hidden world map is then shown
    // again instead of being rebuilt. ReloadMainScene below does replace it.
    Finish(SceneSwitcher::LoadingMainScene([] { EventRoot()->Destroy(); }));
    EXPECT_FALSE(EventRoot());
    EXPECT_TRUE(worldMap && worldMap->IsActive());
    EXPECT_EQ(entries, 2);

    Finish(SceneSwitcher::ReloadMainScene());
    EXPECT_FALSE(worldMap);
    EXPECT_TRUE(SMain::Find());
    EXPECT_EQ(entries, 3);
}

TEST_F(SceneSwitcherTest, AnEventsMapThatFailsLeadsBackToTheWorldMap)
{
    // One map has no template at all, the other loads but fails while it is prepared. Each leads
    // to one entry of the world map, hence two in the end.
    const EventMap maps[] = {
        {.addresses = [] { return std::vector<std::string>{"Assets/Duviriz/gone.prefab"}; }},
        {.addresses = [] { return std::vector<std::string>{EventScene}; }, .prepare = FailToDecorate}};
    for (const EventMap& map : maps)
    {
        Replace(SceneSwitcher::eventMaps, map);
        Finish(SceneSwitcher::LoadingEventScene("Test"));
        EXPECT_TRUE(SMain::Find());
        EXPECT_FALSE(EventRoot());
    }
    EXPECT_EQ(entries, 2);
}

TEST_F(SceneSwitcherTest, AWorldMapThatFailsIsOfferedAgain)
{
    constexpr const char* Retry = "SceneLoading(Clone)/retry/btn_retry";
    // A map that is already in the scene is used first, so its exception causes the first retry.
    // The second attempt needs the template, which is broken until Mend, and the third succeeds.
    // One task lasts through all of them.
    Node& broken = Node::New("SceneMain");
    broken.Add<BrokenMap>();
    broken.Add<SMain>();
    Break(SMain::Prefab);

    const Task<> change = SceneSwitcher::LoadingMainScene();
    Run(1);
    Tap(Retry); // after the exception
    Run(1);
    Mend(SMain::Prefab);
    Tap(Retry); // after the broken template
    Run(0.5);
    Finish(change);
    EXPECT_EQ(entries, 1);
}

// A service answers late, and the save that it brings needs a new map.
TEST_F(SceneSwitcherTest, AMapThatIsStillBeingBuiltGivesWayToTheNext)
{
    Node& slow = Node::New("SceneMain");
    slow.Add<SlowMap>();
    slow.Add<SMain>();
    SceneSwitcher::LoadingMainScene();
    Run(1);
    ASSERT_TRUE(SMain::Find()) << "it is being built";
    const Task<> next = SceneSwitcher::ReloadMainScene();
    // The first map would need five seconds, so the switch can be over in time only if that build
    // is abandoned. It must not count as an entry, either.
    Finish(next);
    EXPECT_EQ(entries, 1);
}

TEST_F(SceneSwitcherTest, TheLoadingScreenAsksForThePacksOfTheWorldsAhead)
{
    PackListener listener;
    for (const char* pack : {"world2_5", "world6_9", "world10_19"})
        ZQPADManager::Instance().AddDelegate(pack, listener);
    // The win in level 40 of world 5 asks for the pack that starts with world 6. Level 39 of world
    // 9 isn't enough to ask for world10_19, and world2_5 lies behind the player.
    GUserMapData::Instance().SetLevelStarNum(5, 2, 40, 1);
    GUserMapData::Instance().SetLevelStarNum(9, 2, 39, 3);
    SceneLoading::ShowAsync();
    Run(0.1);
    EXPECT_EQ(listener.completed, std::vector<std::string>{"zq_remote_pack_world6_9"}); // it came with the app
}
