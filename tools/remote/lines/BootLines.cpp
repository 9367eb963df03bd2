// What the game finds at its next start.

#include "engine/system/Device.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/driver/DriverLine.h"
#include "framework/net/ZQOnlineParam.h"
#include "platform/update/ZQUpdateCheck.h"
#include "player/stores/ZQGameUserData.h"

namespace
{
// The same for every store. Stories run offline, so it goes into the cache that a failed request falls back on.
void CacheVersionRecord(const nlohmann::json& record)
{
    nlohmann::json records;
    for (const char* store : {"googleplay", "ios", "ios_cn", "android_cn"}) records[store] = record;
    ZQOnlineParam::SaveCacheFile(nlohmann::json{{"version", 1}, {"upgrade", records.dump()}}.dump());
}

void OfferUpdate(DriverLine& line)
{
    CacheVersionRecord({{"latestVersion", line[0]}, {"minVersion", line.Has(1) ? line[1] : ""}});
}

void InstallUpdate(DriverLine& line)
{
    CacheVersionRecord({{"latestVersion", Device::AppVersion()}, {"diamond", line.Int(0)}});
    ZQUpdateCheck::SetUpdatedVersion(Device::AppVersion());
}

void MakeOldSave(DriverLine& line)
{
    ZQKVDataBase save(ZQGameUserData::gameOldVersionPersistentDataPath() + "/ud.ndb");
    save.WriteInt("k.119010", line.Int(0));
    save.WriteBool("StatisticsPrefix_1_all_all_iap_pay", line.Has(1));
}
} // namespace

PLUG_IN(BootLines)
{
    driverCommands.Add("offer update", {"LATEST_VERSION [MIN_VERSION]", OfferUpdate});
    driverCommands.Add("installed update", {"DIAMONDS", InstallUpdate});
    driverCommands.Add("old save", {"KITCHEN [paid]", MakeOldSave});
}
