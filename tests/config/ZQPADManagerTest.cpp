/*
 * Downloads a pack from a folder that plays the store into one that plays the device, and checks
 * what the manager reports and which files the game then reads. DownloadPack_Background only
 * starts the work; Run lets time pass so that it can go on, and the listener notes each call as a
 * short text. Calling SetFolders again stands for the next start, when installed packs are
 * checked. The answers set on Phone make the service fail, stay silent or come late.
 */
#include "AssetsTest.h"

#include "config/ZQPADManager.h"
#include "services/Phone.h"
#include "services/ZQPlayAssetDeliveryManager.h"

namespace
{
// Turns the manager's calls into texts so that a test can compare their order. With cancelAt set,
// it cancels the download from inside the call that has this text, so the manager must cope with a
// listener that changes its state in the middle of a report.
class Listener final : public ZQPADManagerDelegate
{
public:
    void OnPackDownloading(const std::string&, int percentage) override { Record(std::to_string(percentage) + "%"); }
    void OnPackDownloaComplete(const std::string& pack, bool success) override
    {
        Record(pack + (success ? " complete" : " failed"));
    }
    void OnPackDownloadTimeOut(const std::string&) override { Record("timed out"); }
    void OnNetworkReachabilityChanged(const std::string&) override { Record("network"); }

    // Empties the list as well, so each check sees only the calls since the one before.
    std::vector<std::string> TakeCalls() { return std::exchange(m_calls, {}); }
    std::string cancelAt;

private:
    void Record(const std::string& what)
    {
        m_calls.push_back(what);
        if (what == cancelAt) ZQPADManager::Instance().CancelDownloading("world2_1");
    }
    std::vector<std::string> m_calls;
};

class ZQPADManagerTest : public AssetsTest
{
protected:
    ZQPADManagerTest()
    {
        Device::PretendNetwork(true);
        Write("Assets/GameCfg/Resources/ZQGooglePADCfg.json",
              R"({"assetList":[{"PackName":"world2_1","AssetBundles":["GameMap/world_2"]}]})");
        const std::string pack = m_store + "/zq_remote_pack_world2_1/Assets/Duviriz/GameMap/world_2/";
        // That makes about 2 MB a second, the speed behind the waiting times in these tests.
        WriteFile(pack + "a.txt", std::string(3'000'000, 'a')); // a second and a half
        WriteFile(pack + "b.txt", "beach");
        store.SetFolders(m_store, m_device);
        packs.Init();
        packs.AddDelegate("world2_1", listener);
        Run(0.1);
    }
    ~ZQPADManagerTest() override
    {
        Device::PretendNetwork(true); // as all tests expect
        // A pack left on the device would already be ready when the next test starts.
        Files::Remove(m_store);
        Files::Remove(m_device);
    }

    std::string m_store = testing::TempDir() + "store", m_device = testing::TempDir() + "device";
    ZQPlayAssetDeliveryManager& store = ZQPlayAssetDeliveryManager::Instance();
    ZQPADManager& packs = ZQPADManager::Instance();
    Listener listener;
};
} // namespace

TEST_F(ZQPADManagerTest, ADownloadedPackServesItsFiles)
{
    const std::string beach = "Assets/Duviriz/GameMap/world_2/b.txt";
    EXPECT_FALSE(packs.IsPackReady("world2_1"));
    // An unknown pack counts as ready, so this false shows that the store's long name is
    // recognised too.
    EXPECT_FALSE(packs.IsPackReady("zq_remote_pack_world2_1"));
    EXPECT_TRUE(packs.IsPackReady("world9_9")) << "it is in no pack, so it came with the game";
    EXPECT_TRUE(packs.IsPackReady(""));
    EXPECT_FALSE(Assets::LoadText(beach));
    EXPECT_EQ(logged, (Story{"There is no asset " + beach,
                             "Transform Asset Pack, PackName:zq_remote_pack_world2_1 bundleName:GameMap/world_2, "
                             "资源包还没下载 " +
                                 std::string(51, '=')}));

    packs.DownloadPack_Background("world2_1");
    // Asking again while the download is under way starts no second one: the calls checked below
    // contain a single run.
    packs.DownloadPack_Background("world2_1");
    // Stops within a tenth of a second of the pack being ready, to show that its files can be read
    // right away.
    for (int i = 0; i < 50 && !packs.IsPackReady("world2_1"); i++) Run(0.1);
    EXPECT_EQ(Assets::LoadText(beach), "beach") << "as soon as it is ready";
    EXPECT_EQ(packs.AssetPackTransformFunc(beach), packs.GetPackLocation("world2_1") + "/" + beach);
    EXPECT_EQ(packs.AssetPackTransformFunc("Assets/Duviriz/other.txt"), "Assets/Duviriz/other.txt");
    Run(5);
    EXPECT_EQ(listener.TakeCalls(), (Story{"0%", "100%", "zq_remote_pack_world2_1 complete"}));
    packs.DownloadPack_Background("world2_1");
    // The pack is installed by now, so the listener is told at once, without any time passing.
    EXPECT_EQ(listener.TakeCalls(), Story{"zq_remote_pack_world2_1 complete"});
}

TEST_F(ZQPADManagerTest, ManySmallFilesComeAsFastAsALargeOne)
{
    for (int i = 0; i < 150; i++)
        WriteFile(m_store + "/zq_remote_pack_world2_1/atlas/" + std::to_string(i) + ".png", "small");
    packs.DownloadPack_Background("world2_1");
    // The large file alone takes a second and a half. The 150 small ones have to fit into the
    // remaining half second, so a fixed wait for each file would be too slow.
    Run(2);
    EXPECT_TRUE(packs.IsPackReady("world2_1"));
}

TEST_F(ZQPADManagerTest, APackOfAnEarlierBuildIsUninstalled)
{
    const std::string version = m_store + "/zq_remote_pack_world2_1/version";
    const std::string foreign = m_device + "/mine/version"; // in a folder that the player has chosen
    WriteFile(version, "old");
    WriteFile(foreign, "1");
    packs.DownloadPack_Background("world2_1");
    Run(5);
    // The installed copy is "old". The same version in the store keeps it, and a different one
    // removes it.
    for (const auto& [inStore, isKept] : {std::pair("old", true), std::pair("new", false)})
    {
        WriteFile(version, inStore);
        store.SetFolders(m_store, m_device); // as at the next start
        EXPECT_EQ(packs.IsPackReady("world2_1"), isKept) << inStore;
    }
    // This folder has a version file of its own, but it isn't a pack's folder, so the clean-up
    // must leave it alone.
    EXPECT_TRUE(Files::Exists(foreign));
}

TEST_F(ZQPADManagerTest, ADamagedPackIsUninstalled)
{
    packs.DownloadPack_Background("world2_1");
    Run(5);
    // The file shrinks from five bytes to none while the version stays as it was, so comparing
    // versions alone would miss the damage.
    WriteFile(packs.GetPackLocation("world2_1") + "/Assets/Duviriz/GameMap/world_2/b.txt", "");
    store.SetFolders(m_store, m_device); // as at the next start
    EXPECT_FALSE(packs.IsPackReady("world2_1"));
}

TEST_F(ZQPADManagerTest, AFailureIsReportedAndRetried)
{
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Fail);
    packs.DownloadPack_Background("world2_1");
    Run(2.5);
    // The last 0% belongs to a new try that the manager has started by itself. The download later
    // completes without another request.
    EXPECT_EQ(listener.TakeCalls(), (Story{"0%", "zq_remote_pack_world2_1 failed", "0%"}));
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Ok);
    Run(6);
    EXPECT_EQ(listener.TakeCalls().back(), "zq_remote_pack_world2_1 complete");
}

TEST_F(ZQPADManagerTest, AStalledDownloadTimesOut)
{
    listener.cancelAt = "timed out";
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Silent);
    packs.DownloadPack_Background("world2_1");
    Run(3.5);
    Device::PretendNetwork(false);
    Run(1);
    // A silent service still brings a report about once a second. Losing the network is reported
    // but doesn't end the wait.
    EXPECT_EQ(listener.TakeCalls(), (Story{"0%", "0%", "0%", "0%", "network"}));
    Run(46);
    EXPECT_EQ(listener.TakeCalls(), Story(46, "0%"));
    Run(5);
    // The time-out falls between 50.5 and 55.5 seconds after the start, as 3.5, 1 and 46 seconds
    // have passed before this last stretch.
    EXPECT_EQ(listener.TakeCalls(), (Story{"0%", "timed out"}));
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Ok);
    Run(5);
    EXPECT_FALSE(packs.IsPackReady("world2_1")) << "its listener has cancelled it";
    EXPECT_EQ(Files::List(m_device), Story{}) << "nothing half-finished is left";
}

// On a slow line, the next try needs nearly a minute to get where the first one broke.
TEST_F(ZQPADManagerTest, ADownloadThatBreaksTimesOutUnlessItGoesOn)
{
    const std::string folder = "/Assets/Duviriz/GameMap/world_2/";
    // These 40 files add 10 MB to the 3 MB already there, so a try takes several seconds even at
    // full speed.
    for (int i = 10; i < 50; i++)
        WriteFile(m_store + "/zq_remote_pack_world2_1" + folder + std::to_string(i), std::string(250'000, 'a'));
    const auto breakFor = [&](int seconds) {
        for (int i = 0; i < 2 * seconds; i++)
        {
            // Put back every half second, since a new try may have cleared the unfinished folder.
            Files::MakeFolder(m_device + "/zq_remote_pack_world2_1.part" + folder + "b.txt"); // in the file's way
            Run(0.5);
        }
    };
    packs.DownloadPack_Background("world2_1");
    breakFor(30);
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Late);
    // The 110 seconds in all are far more than a silent download gets, yet it ends complete
    // because the new try goes on past the point of the break.
    Run(80);
    EXPECT_EQ(listener.TakeCalls().back(), "zq_remote_pack_world2_1 complete");

    // With the pack still installed, the next request would be answered at once instead of
    // downloading.
    Files::Remove(m_device);
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Ok);
    packs.DownloadPack_Background("world2_1");
    breakFor(150);
    // Tries that break at the same file again and again don't count as progress, and the time-out
    // is reported once, not after each of them.
    EXPECT_EQ(std::ranges::count(listener.TakeCalls(), "timed out"), 1);
}

TEST_F(ZQPADManagerTest, AStalledDownloadThatNobodyListensToGoesOn)
{
    packs.RemoveDelegate("world2_1", listener);
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Silent);
    packs.DownloadPack_Background("world2_1");
    // About as long as the silence that ends in a time-out when there is a listener. Here nobody
    // could cancel, and the download finishes once the service answers.
    Run(55);
    Phone::SetAnswers(Phone::Service::Packs, Phone::Answers::Ok);
    Run(5);
    EXPECT_TRUE(packs.IsPackReady("world2_1"));
}
