// ZQRemoteStorage: comparing the local save with the cloud's, and keeping one of them.

#include "account/cloud/ZQRemoteStorage.h"
#include "engine/base/Folders.h"
#include "engine/base/Format.h"
#include "engine/system/Files.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapDataManager.h"
#include "player/stores/GUserData.h"
#include "player/stores/UserStore.h"
#include "player/stores/ZQGameUserData.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/tips/AnswerInTime.h"

namespace
{
using Bytes = ZQRemoteStorage::Bytes;
using AccountData = ZQRemoteStorage::AccountData;

// In the device's settings, because it must outlive the save.
constexpr const char* ChoiceOpenKey = "save_choice_open";
constexpr const char* CloudCopyPrefix = "cloud_";

const SaveStore& StoreOfSlot(std::string_view slot)
{
    auto stores = saveStores.Members();
    return *std::ranges::find(stores, slot, &SaveStore::slot);
}

// None for an empty slot, and with a logged error for one that is damaged or holds something else.
std::optional<Bytes> OpenSlot(const SaveStore& store, const std::string& text)
{
    if (text.empty()) return std::nullopt;
    std::optional<Bytes> image = ZQRemoteStorage::GetZipBytes(text);
    if (!image || (ZQKVDataBase::IsWholeImage(*image) && (!store.recognises || store.recognises(*image)))) return image;
    ZQDebug::LogError(Format("The cloud slot {0} doesn't hold its store", store.slot));
    return std::nullopt;
}

struct SaveRecord : AccountData
{
    int energy = 0;
    bool isDamaged = false;
};

SaveRecord ReadRecord(std::string (ZQBaseSDKManager::*readSlot)(const std::string&) const)
{
    SaveRecord record;
    const auto open = [&](const char* slot) {
        const std::string text = (ZQBaseSDKManager::Instance().*readSlot)(slot);
        std::optional<Bytes> image = OpenSlot(StoreOfSlot(slot), text);
        record.isDamaged |= !image && !text.empty();
        return image;
    };
    if (const auto image = open(ZQRemoteStorage::KEY_GUserMapData))
    {
        GUserMapData map = GUserMapData::ReadFromMemory(*image);
        const GlobalLevel global = map.GetLatestGlobalLevel();
        const LevelPlace place = map.GetLatestLevel();
        record.globalLevel = global.level;
        record.starNum = global.stars;
        record.worldId = place.world;
        record.kitchenId = place.kitchen;
        record.levelId = place.level;
    }
    if (const auto image = open(ZQRemoteStorage::KEY_GUserData))
    {
        GUserData player = GUserData::ReadFromMemory(*image);
        record.dimaond = player.Diamonds();
        record.coin = player.Coins(record.worldId);
        record.energy = player.GetThewValue();
        record.hasPaid = !record.isDamaged && player.GetLastPurchaseDateTime() > DateTime();
    }
    record.worldNameId = MapDataManager::Instance().GetWorldNameId(record.worldId);
    return record;
}

// A damaged cloud save counts as none, and is overwritten. Support may still get something out of this copy.
void KeepCopyOfCloud()
{
    const std::string folder = Format("{0}/{1}{2}", ZQGameUserData::gamePersistentDataPath(), CloudCopyPrefix,
                                      static_cast<std::int64_t>(Clock::WallClock()));
    if (Files::IsLink(folder) && !Files::Remove(folder)) return; // in a save from elsewhere, it may lead to any folder
    Files::MakeFolder(folder);
    for (const SaveStore& store : saveStores.Members())
        if (!store.slot.empty())
            Files::Write(folder + "/" + store.slot, ZQBaseSDKManager::Instance().GetRemoteData(store.slot));
}

// The native layer only knows whether another phone has written the cloud, not whether a store here was lost or damaged.
bool MayHaveLostProgress()
{
    const AccountData cloud = ReadRecord(&ZQBaseSDKManager::GetRemoteData);
    if (!cloud.IsWorthAsking()) return false;
    return GUserMapData::Instance().GetLatestGlobalLevelInt() < cloud.globalLevel || !UserStore().OpenedCleanly();
}
} // namespace

bool AccountData::IsWorthAsking() const
{
    constexpr int FewLevels = 10;
    return globalLevel > FewLevels || hasPaid;
}

std::string AccountData::ToString() const
{
    return Format("worldNameId:{0}worldId:{1}kitchenId:{2}levelId:{3}globalLevel:{4}starNum:{5}dimaond:{6}coin:{7}",
                  worldNameId, worldId, kitchenId, levelId, globalLevel, starNum, dimaond, coin);
}

AccountData ZQRemoteStorage::GetLocalData()
{
    // The slots may be older than the stores, or left from an unfinished restore.
    ForgetSlots();
    WriteAllSlots();
    const SaveRecord local = ReadRecord(&ZQBaseSDKManager::GetData);
    ZQDebug::Log(Format("SDK本地记录，{0}-{1}，钻石：{2}，金币：{3}", local.globalLevel, local.starNum, local.dimaond,
                        local.coin));
    return local;
}

AccountData ZQRemoteStorage::GetRemoteData()
{
    const SaveRecord remote = ReadRecord(&ZQBaseSDKManager::GetRemoteData);
    if (remote.isDamaged) KeepCopyOfCloud();
    ZQDebug::Log(Format("SDK远程记录，{0}-{1}，钻石：{2}，金币：{3}，体力：{4}", remote.globalLevel, remote.starNum,
                        remote.dimaond, remote.coin, remote.energy));
    return remote;
}

bool ZQRemoteStorage::HasCopyOfCloud()
{
    return std::ranges::any_of(Files::List(ZQGameUserData::gamePersistentDataPath()),
                               [](const std::string& name) { return name.starts_with(CloudCopyPrefix); });
}

// ---- the choice

ZQRemoteStorage::Comparison ZQRemoteStorage::CompareOnce(Action<> compare)
{
    const auto once = [pending = std::make_shared<Action<>>(std::move(compare))] { std::exchange(*pending, {})(); };
    const auto afterLogin = [once] {
        if (MayHaveLostProgress()) OpenChoice(); // at once, because the comparison may have to wait for the map
        // After an unfinished choice the native layer may have taken the cloud's slots already.
        if (IsChoiceOpen()) once();
    };
    return {once, afterLogin};
}

bool ZQRemoteStorage::OpenChoice()
{
    Settings::SetInt(ChoiceOpenKey, 1);
    return Settings::Save();
}

bool ZQRemoteStorage::IsChoiceOpen()
{
    return Settings::Has(ChoiceOpenKey) && ZQBaseSDKManager::Instance().IsSocialAccount();
}

Task<ZQRemoteStorage::Outcome> ZQRemoteStorage::OnUseLocal()
{
    ZQDebug::Log("使用本地记录覆盖远程存档");
    ForgetSlots();
    WriteAllSlots();
    co_return co_await Conclude(co_await SetStorage(ZQBaseSDKManager::Storage::Local));
}

Task<ZQRemoteStorage::Outcome> ZQRemoteStorage::OnUseRemote()
{
    ZQDebug::Log("使用远程记录覆盖本地存档");
    // Without that mark, a kill before the restore would leave the local save as the one that was chosen.
    if (!OpenChoice()) co_return co_await Conclude(Outcome::DiskFull);
    ForgetSlots();
    const Outcome outcome = co_await SetStorage(ZQBaseSDKManager::Storage::Remote);
    co_return co_await Conclude(outcome == Outcome::Done ? ReadAllDataFromStorage() : outcome);
}

Task<ZQRemoteStorage::Outcome> ZQRemoteStorage::SetStorage(ZQBaseSDKManager::Storage keep)
{
    using Answer = std::pair<bool, std::string>;
    const Completion<Answer> answer;
    ZQBaseSDKManager::Instance().SetStorage(
        keep, [answer](bool success, const std::string& message) { answer.Set({success, message}); });
    const auto [success, message] = co_await AnswerInTime(answer, Answer(false, "no answer"), AccountTimeout);
    OnSetStorageComplete(success, message);
    if (success) co_return Outcome::Done;
    co_return IsDiskFull() ? Outcome::DiskFull : Outcome::NoAnswer;
}

bool ZQRemoteStorage::IsDiskFull()
{
    constexpr std::uintmax_t RoomForSlots = 256 << 10;
    return !Settings::Save() || Files::RoomIn(Folders::Player()) < RoomForSlots;
}

void ZQRemoteStorage::OnSetStorageComplete(bool success, const std::string& message)
{
    if (!success) return ZQDebug::LogWarning("覆盖记录失败：" + message);
    m_RemoteStorageInited = true;
    ZQDebug::Log("覆盖记录成功");
}

Task<ZQRemoteStorage::Outcome> ZQRemoteStorage::Conclude(Outcome outcome)
{
    constexpr float SettleSeconds = 0.8f;
    // While nobody is signed in, nothing was agreed on with the cloud, and the next login still has to ask.
    if (outcome == Outcome::Done && IsChoiceOpen())
    {
        Settings::Delete(ChoiceOpenKey);
        Settings::Save();
    }
    co_await Seconds(SettleSeconds);
    co_return outcome;
}

// ---- restoring

ZQRemoteStorage::Outcome ZQRemoteStorage::ReadAllDataFromStorage()
{
    std::vector<std::pair<const SaveStore*, Bytes>> images;
    bool hasDamagedSlot = false;
    for (const SaveStore& store : saveStores.Members())
    {
        if (store.slot.empty()) continue;
        const std::string text = ZQBaseSDKManager::Instance().GetData(store.slot);
        ZQDebug::Log(Format("{0}: {1}", store.slot, text.size()));
        if (std::optional<Bytes> image = OpenSlot(store, text))
            images.emplace_back(&store, std::move(*image));
        else if (store.recognises)
            return Outcome::Damaged;
        else if (!text.empty())
        {
            hasDamagedSlot = true;
            images.emplace_back(&store, store.open().GetBytes());
        }
    }
    const bool isRestored = ZQGameUserData::ReplaceCurrentDataFile([&images] {
        return std::ranges::all_of(images, [](const auto& entry) { return entry.first->replace(entry.second); });
    });
    if (!isRestored) return Outcome::DiskFull;
    if (hasDamagedSlot) KeepCopyOfCloud(); // the next commit overwrites it
    ZQLanguageManager::Instance().FollowSave();
    ZQKitchenSoundsManager::Instance().ReadSettings();
    ZQDebug::Log("从SDK读取数据，完成");
    return Outcome::Done;
}

bool ZQRemoteStorage::GetUserData()
{
    if (!m_RemoteStorageInited) return false;
    const SaveStore& store = StoreOfSlot(KEY_GUserData);
    const std::optional<Bytes> image = OpenSlot(store, ZQBaseSDKManager::Instance().GetData(store.slot));
    return image && store.replace(*image);
}
