/*
 * Gives access to the one main store through its separate parts, and keeps its saved end times
 * right when the device changes time zone. The accessors return the same GUserData instance as
 * different base classes, so whatever is written through one goes to the same database as the
 * others.
 */
#include "player/stores/GUserData.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "framework/math/ZQMath.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserStore.h"

ZQKVDataBase& UserStore() { return GUserData::Instance().GetDataBase(); }
UserWallet& TheWallet() { return GUserData::Instance(); }
UserEnergy& TheEnergy() { return GUserData::Instance(); }
UserItems& TheItems() { return GUserData::Instance(); }
UserSettings& TheSettings() { return GUserData::Instance(); }

void GUserData::Opened()
{
    CheckOldVersionThewData();
    FollowTimeZone();
}

void GUserData::Restored()
{
    GetDataBase().DebugAllData();
    ZQDebug::Log(Format("ud.ndb:\nS_钻石:{0}\nS_钞票:{1}\nS_金币:{2}", GetConfigValueIntP1(Key::S_Diamond),
                        GetConfigValueIntP1(Key::S_Banknote), GetConfigValueIntP1(Key::S_Coin)));
}

void GUserData::FollowTimeZone()
{
    constexpr const char* ZoneKey = "SecondsAheadOfUtc";
    // The first run has no saved zone, so `before` equals `now`: the zone is saved and nothing is
    // shifted.
    const int now = Clock::SecondsAheadOfUtc(), before = GetDataBase().ReadInt(ZoneKey, now);
    if (now == before && GetDataBase().HasKey(ZoneKey)) return;
    GetDataBase().WriteInt(ZoneKey, now);
    if (now == before) return;

    // The saved times include the zone's offset. Going from 28800 to 32400 seconds ahead moves
    // 1,700,000,000 to 1,700,003,600. Zero means no time is set and must stay zero.
    const auto shifted = [&](std::int64_t time) { return time == 0 ? 0 : ZQMath::Saturate(time + now - before); };
    constexpr Key End = Key::UnlimitedEnergyExpireTimestamp;
    // The end and the time of the grant move together, because IsIthewInInfinite compares both
    // with the same clock.
    SetConfigValueIntP1(End, shifted(GetConfigValueIntP1(End)));
    SetConfigValueStringP1(Key::UnlimitedEnergyRefreshTime, std::to_string(shifted(GetInfiniteRefreshTimeStamp())));
    for (const Item item : ZQPropHelper::TimePropsIds)
        for (const Key time : {Key::PropUnlimitedParams, Key::PropUnlimitedTimestamp})
            if (const int seconds = GetConfigValueIntP2(time, item); seconds != 0)
                SetConfigValueIntP2(time, item, shifted(seconds));
}
