/*
 * Copies the stores into the native layer's slots and has them uploaded. The callbacks in Init set
 * m_RemoteStorageInited; saves and commits then pass MayWrite, which also refuses after an erase
 * or while a choice is open. Timer, pause and hooks all end in CommitData, which first brings the
 * slots up to date through WriteSlot. m_slotImages remembers what each slot was written from, so
 * an unchanged store isn't compressed again.
 */
#include "account/cloud/ZQRemoteStorage.h"

#include "engine/base/Format.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "map/progress/GUserMapData.h"
#include "player/stores/ZQGameUserData.h"

namespace
{
// Commits periodically, for as long as the game runs, and when it is paused: the player may go on with another phone.
class ZQRemoteStorageMono final : public Component
{
public:
    void Started() override { m_RemoteCommitTimer = Clock::Now() + FirstCommitSeconds; }
    void Update() override
    {
        if (Clock::Now() <= m_RemoteCommitTimer) return;
        // Counted from now, not from the missed time, so a long frame isn't followed by several
        // commits in a row. Started at second 5, the first comes after 65 and the next 30 seconds
        // later.
        m_RemoteCommitTimer = Clock::Now() + CommitIntervalSeconds;
        ZQRemoteStorage::CommitToServer(ZQRemoteStorage::When::Throttled);
    }
    void AppPaused(bool paused) override
    {
        // Goes round CommitToServer, which could be throttled and would wait for the end of the
        // frame.
        if (paused) ZQRemoteStorage::CommitData();
    }

private:
    static constexpr double FirstCommitSeconds = 60, CommitIntervalSeconds = 30;
    double m_RemoteCommitTimer = 0;
};
} // namespace

void ZQRemoteStorage::Init(ZQBaseSDKManager::Result initComplete, Action<> needUpdate)
{
    // Shared by both callbacks: whichever comes first takes the function out and leaves an empty
    // one.
    const auto firstAnswer = std::make_shared<ZQBaseSDKManager::Result>(std::move(initComplete));
    const Comparison compare = CompareOnce(std::move(needUpdate));
    const auto onLogin = [=, this](bool success, const std::string& userId) {
        m_RemoteStorageInited = success;
        std::exchange(*firstAnswer, {})(success, userId);
        // Runs last, when the flag is set and the first answer is out, because it may open a
        // choice, and that blocks writing again.
        if (success) compare.afterLogin();
    };
    const auto onStorage = [=, this](bool success) {
        m_RemoteStorageInited = success;
        OnStorageCallback(success);
        std::exchange(*firstAnswer, {})(false, "");
    };
    ZQBaseSDKManager::Instance().InitAccountStorage(onLogin, compare.whenReported, onStorage);
}

void ZQRemoteStorage::OnStorageCallback(bool success)
{
    if (success) return ZQDebug::Log("远程存档初始化完成");
    ZQDebug::LogWarning("远程存档初始化失败");
}

// ---- slots

bool ZQRemoteStorage::MayWrite(std::string_view caller) const
{
    // Only the missing login is logged; an erased save or an open choice refuses silently.
    if (!m_RemoteStorageInited) ZQDebug::LogWarning(Format("ZQRemoteStorage.{0} RemoteStorageInited false!", caller));
    return m_RemoteStorageInited && !m_isErased && !IsChoiceOpen();
}

void ZQRemoteStorage::SaveAllData()
{
    if (Instance().MayWrite("SaveAllData")) Instance().WriteAllSlots();
}

Task<> ZQRemoteStorage::SaveSoon()
{
    // The first call in a frame sets the flag and goes on; later ones find it set and return.
    if (std::exchange(Instance().m_savesSoon, true)) co_return;
    co_await NextFrame();
    // Cleared before writing, so that a call from then on gets a pass of its own.
    Instance().m_savesSoon = false;
    SaveAllData();
}

void ZQRemoteStorage::Save(std::string_view slot, std::string_view caller)
{
    // A slot that no store has registered is simply not written.
    if (!MayWrite(caller)) return;
    for (const SaveStore& store : saveStores.Members())
        if (store.slot == slot) WriteSlot(store);
}

void ZQRemoteStorage::WriteAllSlots()
{
    for (const SaveStore& store : saveStores.Members())
        if (!store.slot.empty()) WriteSlot(store);
}

void ZQRemoteStorage::WriteSlot(const SaveStore& store)
{
    const SaveStore::Image image = store.open().Image();
    if (image.empty()) return ZQDebug::LogWarning(Format("The store of slot {0} can't be read", store.slot));
    // A slot not yet written gets an empty entry here. The image can't be empty at this point, so
    // the two differ and the slot is written.
    Bytes& written = m_slotImages[store.slot];
    if (std::ranges::equal(image, written)) return;

    if (store.slot == KEY_GUserMapData) ZQDebug::Log(GUserMapData::Instance().GetLatestGlobalLevelString());

    // The filter works on a copy, so the player's store keeps what the upload leaves out.
    std::optional<ZQKVDataBase> copy;
    if (store.filter) store.filter(copy.emplace(image));
    const std::optional<std::string> text = GetZipString(copy ? copy->Image() : image);
    if (!text && store.slot == KEY_GUserData) ZQDebug::LogWarning("ZQRemoteStorage.SaveUserData data is null!");
    if (!text) return; // the slot keeps what it has
    ZQBaseSDKManager::Instance().SetData(store.slot, *text);
    // Remembers the unfiltered image, since that is what the next call compares. It comes after
    // SetData, so a failed compression is tried again.
    written.assign(image.begin(), image.end());
}

// ---- commits

Task<> ZQRemoteStorage::CommitToServer(When when)
{
    constexpr double ThrottleSeconds = 10;
    ZQRemoteStorage& storage = Instance();
    ZQDebug::Log("CommitToServer--->1");
    if (!storage.m_RemoteStorageInited) co_return;
    ZQDebug::Log("CommitToServer--->2");
    // After a commit accepted at second 100, throttled ones are dropped up to and including second
    // 110.
    if (when == When::Throttled && Clock::Now() <= storage.CommiteToServerTimer + ThrottleSeconds) co_return;
    // Set before the wait, so that further throttled calls in this frame are dropped too.
    storage.CommiteToServerTimer = Clock::Now();
    co_await EndOfFrame();
    CommitData();
}

// `complete` is passed on only with the upload; if a check stops the commit, it isn't called.
void ZQRemoteStorage::CommitData(ZQBaseSDKManager::Result complete)
{
    ZQRemoteStorage& storage = Instance();
    if (!storage.m_RemoteStorageInited) return ZQDebug::LogWarning("CommitData RemoteStorageInited False!");
    ZQBaseSDKManager& sdk = ZQBaseSDKManager::Instance();
    if (!sdk.IsSocialAccount()) return ZQDebug::LogWarning("CommitData IsSocialAccount False!");
    if (!storage.MayWrite("CommitData")) return;

    sdk.SetData(KEY___SyncCheck__, std::to_string(static_cast<std::int64_t>(Clock::WallClock())));
    // Without this, WriteSlot would skip an unchanged main store and upload the old time.
    storage.m_slotImages.erase(KEY_GUserData); // its copy carries the time of the player's last activity
    storage.WriteAllSlots();
    sdk.Commitdata(std::move(complete));
}

void ZQRemoteStorage::AddRemoteBackgroundUpload()
{
    // Keeps a repeated call from adding a second timer.
    if (Scene::Current().Find<ZQRemoteStorageMono>()) return;
    Node& committer = Node::New("__ZQRemoteStorageMono__");
    committer.Add<ZQRemoteStorageMono>();
    committer.SurviveSceneChange();
}

// ---- erasing

Task<> ZQRemoteStorage::ClearAllData()
{
    constexpr int BeforeMilliseconds = 100, AfterMilliseconds = 3000;
    // Set before the first wait, so no commit can write the slots while the files are being
    // cleared. Nothing here resets it.
    Instance().m_isErased = true;
    co_await Delay(BeforeMilliseconds);
    ClearAllDataFile();
    co_await Delay(AfterMilliseconds);
}

void ZQRemoteStorage::ClearAllDataFile() { ZQGameUserData::ClearCurrentDataFile(); }
