/*
 * Switches maps in a fixed order: the loading screen comes up, the old view goes, the new one is
 * built, and the screen is hidden. World maps are built through RevealWorldMap, which offers
 * another try after a failure and lets a later switch take over from an earlier one. An event's
 * map that can't be built ends in LoadingMainScene. The root of the shown event map, the names of
 * running event switches and the number of world maps begun are kept in singletons, since they
 * outlast a single task.
 */
#include "map/root/SceneSwitcher.h"

#include "config/OnLoadCfgData.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Guarded.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/schedule/PopupManager.h"
#include "ui/loading/SceneLoading.h"

#include <set>

namespace
{
// Re-entrancy guard for the switch into one event's map.
class EventSwitchGuard
{
public:
    explicit EventSwitchGuard(const std::string& name) : m_name(name) { Running().insert(name); }
    ~EventSwitchGuard() { Running().erase(m_name); }
    static bool IsRunning(const std::string& name) { return Running().contains(name); }

private:
    // A type of its own, so that the singleton isn't shared with other sets of strings.
    struct Names : std::set<std::string>
    {
    };
    static Names& Running() { return Singletons::The<Names>(); }

    std::string m_name;
};

// An icon on one event's map may lead straight to the next.
struct ShownEventMap
{
    Ref<Node> root;
};
void DestroyEventMap()
{
    if (Node* root = Singletons::The<ShownEventMap>().root) root->Destroy();
}

void DestroyWorldMap()
{
    if (SMain* root = SMain::Find(Node::Which::All)) root->GetNode().Destroy();
}

Task<bool> BuildWorldMap(int worldId)
{
    // A root that was only hidden is used again. After a failed try RevealWorldMap has destroyed
    // it, so the next try starts from the template.
    if (SMain* hidden = SMain::Find(Node::Which::All))
    {
        hidden->GetNode().SetActive(true);
        ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
        co_return co_await hidden->GameStart(worldId);
    }
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(SMain::Prefab);
    if (prefab) co_return co_await prefab->Instantiate().GetOrAdd<SMain>().GameStart(worldId);
    ZQDebug::LogError("smain is null");
    co_return false;
}

Task<bool> RebuildWorldMap()
{
    // The map is built only once the tables are loaded. Another try runs both steps again.
    const bool isBuilt = co_await OnLoadCfgData() && co_await BuildWorldMap(SMain::PlayersWorld);
    ZQDebug::Log(std::string("重新加载主场景...") + (isBuilt ? "True" : "False"));
    co_return isBuilt;
}

struct WorldMaps
{
    int begun = 0;
};

// There is nowhere else to go, so the player may try for as long as they like.
Task<> RevealWorldMap(std::function<Task<bool>()> build)
{
    // If switch 2 begins while switch 1 is building, begun becomes 2. When the build of 1 then
    // ends in failure, 1 differs from 2, and it leaves the map and the loading screen to switch 2.
    const int number = ++Singletons::The<WorldMaps>().begun;
    Assets::ForgetUnused(); // the old view's templates are large
    // No exception may leave a switch: the loading screen would stay up for good.
    while (!co_await Guarded(build()))
    {
        if (number != Singletons::The<WorldMaps>().begun) co_return; // it didn't fail: the next one has taken its place
        DestroyWorldMap();                                           // it may be half built
        if (!co_await SceneLoading::OfferRetry()) break;
        Assets::ForgetUnused();
    }
    co_await SceneLoading::Hide();
}

Task<bool> BuildEventMap(const EventMap& map, Ref<Node>& root)
{
    // Held in a local, because found points into it and is read when the template is loaded.
    const std::vector<std::string> addresses = map.addresses();
    const auto found = std::ranges::find_if(addresses, ZQAsyncLoader::IsAddressableResourceExists);
    const auto prefab = found == addresses.end() ? nullptr : co_await ZQAsyncLoader::LoadAssetAsync<Template>(*found);
    if (!prefab) co_return false;
    // Handed out before prepare runs: if that throws, the caller still has the root to destroy.
    root = &prefab->Instantiate();
    if (map.prepare) co_await map.prepare(root);
    co_return true;
}
} // namespace

Task<> SceneSwitcher::LoadingMainScene(Action<> leave, int worldId)
{
    ZQDebug::Log("加载主场景...");
    beforeMainScene();
    co_await SceneLoading::StartLoading();
    leave();
    DestroyEventMap();
    co_await RevealWorldMap([worldId] { return BuildWorldMap(worldId); });
}

Task<> SceneSwitcher::ReloadMainScene()
{
    ZQDebug::Log("重新加载主场景...");
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    co_await SceneLoading::StartLoading();
    beforeReload();
    DestroyWorldMap();
    co_await RevealWorldMap(RebuildWorldMap);
}

Task<> SceneSwitcher::LoadingEventScene(std::string name, Action<> leave)
{
    if (EventSwitchGuard::IsRunning(name)) co_return;
    // Lives as long as this task, the fallback to the world map included. It comes after the
    // check, so a refused call can't erase the name of the running one.
    const EventSwitchGuard guard(name);
    const EventMap* map = eventMaps.Find(name);
    if (map) ZQDebug::Log(map->logText);
    PopupManager::Instance().ClearAllPopup();
    co_await SceneLoading::StartLoading();
    // Hidden rather than destroyed, so that BuildWorldMap finds it on the way back.
    if (SMain* worldMap = SMain::Find()) worldMap->GetNode().SetActive(false);
    leave();
    DestroyEventMap();

    Ref<Node> root;
    if (map && co_await Guarded(BuildEventMap(*map, root)))
    {
        Singletons::The<ShownEventMap>().root = root;
        co_await SceneLoading::Hide();
        co_return;
    }
    ZQDebug::LogError("LoadAssetAsync Error:False");
    // A map that failed halfway was never entered in ShownEventMap, so DestroyEventMap wouldn't
    // find it.
    if (root) root->Destroy();
    co_await LoadingMainScene();
}
