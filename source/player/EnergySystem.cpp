#include "player/EnergySystem.h"

#include "engine/base/Format.h"
#include "engine/scene/Node.h"
#include "engine/system/Device.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"

#include <algorithm>

using std::chrono::seconds;
using Mode = EnergyRecoveryMode;

namespace
{
constexpr int Interval = EnergySystem::RecoveryIntervalSeconds;

constexpr const char* NetworkBase = "Energy.LastRecoveryNetworkTS"; // since the year 1, in UTC
constexpr const char* UptimeBase = "Energy.LastRecoverySysRuntimeTS";
constexpr const char* OldVersionBase = "KEY_THEW_LAST_UPDATE_TIME"; // since 1970, in local time
// Units given offline since the network base.
constexpr const char* UptimeCount = "Energy.SysRuntimeRecoveryCount";
constexpr const char* AppCount = "Energy.AppRuntimeRecoveryCount";

ZQKVDataBase& Store() { return GUserData::Instance().GetDataBase(); }

void Keep(const char* base, std::int64_t time)
{
    if (Store().ReadLong(base) != time) Store().WriteLong(base, time);
}

// What was before a new base has nothing to do with what comes after it.
void SetNetworkBase(std::int64_t time)
{
    Keep(NetworkBase, time);
    Store().Delete(OldVersionBase);
    Store().Delete(UptimeCount);
    Store().Delete(AppCount);
}

std::int64_t SecondsSinceBoot() { return static_cast<std::int64_t>(Device::Uptime()); }

// Local time goes forth and back with the player's journeys.
std::int64_t SecondsInUtc(DateTime local) { return local.SinceYear1() / seconds(1) - Clock::SecondsAheadOfUtc(); }
std::string FormatDateTime(std::int64_t time) { return DateTime(seconds(time)).ToText("yyyy-MM-dd HH:mm:ss"); }

void SetMode(Mode mode)
{
    constexpr const char* Key = "Energy.RecoveryMode";
    const Mode before{Store().ReadInt(Key)};
    if (mode == before) return;
    Store().WriteInt(Key, static_cast<int>(mode));
    ZQDebug::Log(Format("恢复模式已更改：{0} -> {1}", NameOf(before), NameOf(mode)));
}

void ChangeEnergy(std::int64_t units)
{
    ZQEventDispatcher::DoEventAction(GameEvents::AddEnergy, static_cast<int>(units));
}
} // namespace

EnergySystem& EnergySystem::Instance()
{
    static Ref<EnergySystem> instance;
    if (!instance)
    {
        Node& node = Node::New("EnergySystem");
        node.SurviveSceneChange();
        instance = &node.Add<EnergySystem>();
    }
    return *instance;
}

EnergySystem::Time EnergySystem::Read() const
{
    if (ZQTimeSystem::IsNetworkTimeValid())
        return {Mode::Network, SecondsInUtc(ZQTimeSystem::GetCurrentDateTime()), Store().ReadLong(NetworkBase)};
    if (const std::int64_t uptime = SecondsSinceBoot(); uptime >= 0)
        return {Mode::RuntimeFallback, uptime, Store().ReadLong(UptimeBase)};
    return {Mode::AppRuntime, static_cast<std::int64_t>(Clock::Now()), m_lastRecoveryAppRuntime};
}

std::int64_t EnergySystem::GetNextRecoveryCountdown() const
{
    GUserData& user = GUserData::Instance();
    if (user.IsIthewInInfinite() || user.IsThewFull()) return 0;
    const Time time = Read();
    const std::int64_t elapsed = time.base > 0 ? std::max<std::int64_t>(time.now - time.base, 0) : 0;
    const bool isDue = elapsed > 0 && elapsed % Interval == 0;
    return isDue ? 0 : Interval - elapsed % Interval;
}

// ---- recovery

void EnergySystem::Tick()
{
    GUserData::Instance().FollowTimeZone();
    if (GUserData::Instance().IsIthewInInfinite())
    {
        m_lastRecoveryAppRuntime = 0;
        return;
    }
    const Time time = Read();
    SetMode(time.clock);
    if (GUserData::Instance().IsThewFull())
    {
        // The next half hour begins when a unit is spent, by whatever clock.
        SetNetworkBase(0);
        Keep(UptimeBase, 0);
        m_lastRecoveryAppRuntime = 0;
    }
    else if (time.clock == Mode::Network)
        RecoverByNetwork(time);
    else
        RecoverOffline(time);
}

namespace
{
// When the last unit came, as far as anything can tell that has no network base yet.
std::int64_t FirstNetworkBase(std::int64_t now, std::int64_t uptime)
{
    if (const std::int64_t old = Store().ReadLong(OldVersionBase); old > 0)
        return std::min(now, SecondsInUtc(Year1970 + seconds(old)));
    const std::int64_t uptimeBase = Store().ReadLong(UptimeBase);
    if (uptimeBase > 0 && uptime >= uptimeBase) return now - (uptime - uptimeBase);
    Keep(UptimeBase, std::max<std::int64_t>(uptime, 0));
    return now;
}
} // namespace

void EnergySystem::RecoverByNetwork(const Time& time)
{
    const auto [clock, now, base] = time;
    const std::int64_t uptime = SecondsSinceBoot();
    const std::int64_t elapsed = now - base;
    if (base <= 0)
    {
        SetNetworkBase(FirstNetworkBase(now, uptime));
        ZQDebug::Log("网络时间恢复已初始化，时间：" + FormatDateTime(Store().ReadLong(NetworkBase)));
    }
    else if (elapsed < 0)
    {
        const std::string what = "当前网络时间有效,用户调了时间,当前时间为:" + FormatDateTime(now) +
                                 ",上一次刷新时间为:" + FormatDateTime(base);
        ZQDebug::Log(what);
        SetNetworkBase(now);
        PlayerHooks::reportEnergy(what);
    }
    else if (elapsed >= Interval)
    {
        const std::int64_t givenOffline = Store().ReadInt(UptimeCount) + Store().ReadInt(AppCount);
        ChangeEnergy(std::clamp<std::int64_t>(elapsed / Interval - givenOffline, 0, GetMissingEnergy()));
        const std::int64_t towardsNext = elapsed % Interval;
        SetNetworkBase(now - towardsNext);
        Keep(UptimeBase, std::max<std::int64_t>(uptime - towardsNext, 0));
    }
}

void EnergySystem::RecoverOffline(const Time& time)
{
    const auto [clock, now, base] = time;
    if (now == 0) return; // it has only just been switched on; and a base of 0 is none
    const bool isPhones = clock == Mode::RuntimeFallback;
    const std::string whose = isPhones ? "系统" : "App";
    const auto setBase = [&](std::int64_t seconds) {
        if (isPhones)
            Keep(UptimeBase, seconds);
        else
            m_lastRecoveryAppRuntime = seconds;
    };
    if (base <= 0 || now < base)
    {
        setBase(now);
        ZQDebug::Log(base <= 0 ? Format("{0}运行时间恢复已初始化，时间：{1}秒", whose, now)
                               : Format("检测到{0}重启！{0}运行时间从{1}秒重置为{2}秒", whose, base, now));
        return;
    }
    const std::int64_t units = std::min<std::int64_t>((now - base) / Interval, GetMissingEnergy());
    if (units == 0) return;
    const char* count = isPhones ? UptimeCount : AppCount;
    Store().WriteInt(count, Store().ReadInt(count) + static_cast<int>(units));
    ChangeEnergy(units);
    setBase(base + units * Interval);
}

// ---- units

int EnergySystem::GetCurrentEnergy()
{
    GUserData& user = GUserData::Instance();
    const int free = user.GetConfigValueIntP1(GUserData::Key::S_Energy) - user.GetTempThewCostValue();
    return std::clamp(free, 0, GUserData::MaxThewValue());
}

int EnergySystem::GetMissingEnergy() { return GUserData::MaxThewValue() - GetCurrentEnergy(); }

bool EnergySystem::TryConsume(int amount)
{
    if (amount < 1 || GUserData::Instance().IsIthewInInfinite()) return true;
    if (GetCurrentEnergy() < amount) return false;
    ChangeEnergy(-amount);
    return true;
}

void EnergySystem::AddEnergy(int amount)
{
    GUserData& user = GUserData::Instance();
    if (amount == 0 || user.IsIthewInInfinite()) return;
    const int energy = user.GetConfigValueIntP1(GUserData::Key::S_Energy) + amount;
    user.SetConfigValueIntP1(GUserData::Key::S_Energy, std::clamp(energy, 0, GUserData::MaxThewValue()));
}
