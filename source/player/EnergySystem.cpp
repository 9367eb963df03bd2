/*
 * Grants energy for elapsed time and keeps the records that this needs. Unless unlimited energy
 * runs, a Tick picks the best readable clock, then either clears the bases because energy is full,
 * or compares the clock with its base and grants a unit per whole interval. Regenerated and
 * consumed units go out as AddEnergy events, whose handler must have changed the store before
 * OnEnergyValueChanged is raised. The network and uptime bases and both fallback counts are in the
 * database; the app clock's base is a member and ends with the object.
 */
#include "player/EnergySystem.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "config/ZQGameConfigManager.h"
#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Node.h"
#include "engine/system/Device.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"
#include "player/stores/UserEnergy.h"

#include <algorithm>
#include <cmath>

REGISTER_COMPONENT(EnergySystem);

namespace
{
using Mode = EnergyRecoveryMode;

constexpr const char* ModeKey = "Energy.RecoveryMode";
constexpr const char* NetworkBaseKey = "Energy.LastRecoveryNetworkTS";
constexpr const char* UptimeBaseKey = "Energy.LastRecoverySysRuntimeTS";
constexpr const char* UptimeCountKey = "Energy.SysRuntimeRecoveryCount";
constexpr const char* AppCountKey = "Energy.AppRuntimeRecoveryCount";

struct RecoveryInterval
{
    int seconds = EnergySystem::DEFAULT_RECOVERY_INTERVAL_SECONDS;

    static int& Current() { return Singletons::The<RecoveryInterval>().seconds; }
    static bool IsValid(int seconds) { return seconds >= 60 && seconds <= 3600; }
};

GUserData& User() { return GUserData::Instance(); }
ZQKVDataBase& Store() { return User().GetDataBase(); }

// ClearBases runs on every tick while energy is full, so without the comparison the same 0 would
// be written in every frame.
void WriteIfChanged(const char* key, std::int64_t value)
{
    if (Store().ReadLong(key) != value) Store().WriteLong(key, value);
}

void IncreaseCount(const char* key, int count) { Store().WriteInt(key, Store().ReadInt(key) + count); }

// Unlike local time, this doesn't jump when the player changes time zones.
std::int64_t SecondsInUtc(DateTime local)
{
    return local.SinceYear1() / std::chrono::seconds(1) - Clock::SecondsAheadOfUtc();
}

void SetMode(Mode mode)
{
    const Mode before = EnergySystem::GetRecoveryMode();
    if (mode == before) return;
    Store().WriteInt(ModeKey, static_cast<int>(mode));
    ZQDebug::Log(Format("恢复模式已更改：{0} -> {1}", NameOf(before), NameOf(mode)));
}

// Negative units spend. The cast cuts nothing off: callers pass a number held within the missing
// energy, or a negated int of at least 1.
void RaiseAddEnergy(std::int64_t units)
{
    ZQEventDispatcher::DoEventAction(GameEvents::AddEnergy, static_cast<int>(units));
}

void RaiseValueChanged()
{
    ZQEventDispatcher::DoEventAction(EnergySystem::OnEnergyValueChanged, EnergySystem::GetCurrentEnergy(),
                                     EnergySystem::GetMaxEnergy());
}
} // namespace

// ---- lifetime

EnergySystem& EnergySystem::Instance()
{
    if (s_instance) return *s_instance;
    Node& node = Node::New("EnergySystem");
    return node.Add<EnergySystem>();
}

void EnergySystem::Created()
{
    if (s_instance)
    {
        ZQDebug::Log("体力系统实例已存在，销毁重复实例。");
        return GetNode().Destroy();
    }
    s_instance = this;
    GetNode().SurviveSceneChange();
    Initialize();
}

void EnergySystem::Destroyed()
{
    if (!s_instance) ZQDebug::Log("体力系统实例已销毁。"); // else this was a duplicate
}

void EnergySystem::Initialize()
{
    const int chosen = Store().ReadInt(KEY_GM_RECOVERY_INTERVAL);
    // Outside debug mode a tester's stored choice has no effect, so 60 seconds left in a save
    // still means the default of 1800.
    if (ZQGameConfigManager::IsDebugMode && RecoveryInterval::IsValid(chosen))
    {
        RecoveryInterval::Current() = chosen;
        ZQDebug::Log(Format("GM测试模式：从数据库加载恢复间隔：{0}秒", chosen));
    }
    ZQDebug::Log("体力系统已初始化，恢复模式：" + NameOf(GetRecoveryMode()));
}

// ---- regeneration

void EnergySystem::Tick()
{
    if (IsInfiniteEnergy())
    {
        // A base of 0 makes RecoverOffline begin a new interval, so app run time under unlimited
        // energy earns nothing.
        WriteLastRecoveryAppRuntimeTimestamp(0);
        return ZQEventDispatcher::DoEventAction(OnInfiniteStateChanged, true);
    }
    const ClockReading clock = ReadBestClock();
    SetMode(clock.mode);
    if (IsEnergyFull())
    {
        // ClearBases is about to zero the base, so the condition lets this be logged once and not
        // in every frame.
        if (clock.base != 0 && clock.mode == Mode::RuntimeFallback) ZQDebug::Log("体力已满，重置系统运行时间基准为0");
        if (clock.base != 0 && clock.mode == Mode::AppRuntime) ZQDebug::Log("体力已满，重置App运行时间基准为0");
        ClearBases(); // of all clocks: whichever runs next, the interval begins when a unit is spent
    }
    else if (clock.mode == Mode::Network)
        RecoverByNetwork(clock);
    else
        RecoverOffline(clock);
}

EnergySystem::ClockReading EnergySystem::ReadBestClock() const
{
    // The order is the order of preference. A network reading of 0 means invalid, while an uptime
    // of 0 is valid and only a negative one passes on to the app clock.
    if (const std::int64_t now = GetNetworkSeconds(); now > 0)
        return {Mode::Network, now, ReadLastRecoveryNetworkTimestamp()};
    if (const std::int64_t uptime = GetSystemRuntimeSeconds(); uptime >= 0)
        return {Mode::RuntimeFallback, uptime, ReadLastRecoveryRuntimeTimestamp()};
    return {Mode::AppRuntime, GetAppRuntimeSeconds(), ReadLastRecoveryAppRuntimeTimestamp()};
}

void EnergySystem::ClearBases()
{
    RestartNetworkBase(0);
    WriteLastRecoveryRuntimeTimestamp(0);
    WriteLastRecoveryAppRuntimeTimestamp(0);
}

// The fallback counts and an old version's base belong to the time before the new base.
void EnergySystem::RestartNetworkBase(std::int64_t base)
{
    WriteLastRecoveryNetworkTimestamp(base);
    Store().Delete(KEY_THEW_LAST_UPDATE_TIME);
    ClearSystemRuntimeRecoveryCount();
    ClearAppRuntimeRecoveryCount();
}

// Takes over a running interval from an old version's save or from the uptime clock; else one begins now.
void EnergySystem::StartNetworkBase(std::int64_t now)
{
    // The uptime clock's progress can be carried over: with now at 90000, uptime 5000 and uptime
    // base 4400, the new base is 89400, so 600 seconds already count. Units granted on uptime have
    // moved that base on, so clearing their count loses nothing.
    const std::int64_t uptime = GetSystemRuntimeSeconds(), uptimeBase = ReadLastRecoveryRuntimeTimestamp();
    std::int64_t base = now;
    if (const std::int64_t old = Store().ReadLong(KEY_THEW_LAST_UPDATE_TIME); old > 0)
    {
        // Converts local time since 1970 to the network clock's scale, UTC since the year 1. It is
        // capped at now, because RecoverByNetwork would take a base in the future for a clock set
        // back.
        base = std::min(now, SecondsInUtc(Year1970 + std::chrono::seconds(old)));
        ZQDebug::Log("已迁移旧版时间戳：" + FormatDateTime(base));
    }
    else if (uptimeBase > 0 && uptime >= uptimeBase)
        base = now - (uptime - uptimeBase);
    else
        WriteLastRecoveryRuntimeTimestamp(std::max<std::int64_t>(uptime, 0));
    RestartNetworkBase(base);
    ZQDebug::Log("网络时间恢复已初始化，时间：" + FormatDateTime(base));
}

void EnergySystem::RecoverByNetwork(const ClockReading& clock)
{
    const auto [mode, now, base] = clock;
    // Nothing is granted in this tick; the next one measures from the base set here.
    if (base <= 0) return StartNetworkBase(now);
    // With the clock set back, the elapsed time would be negative. The interval starts again at
    // now, and no unit is granted for the time before.
    if (now < base)
    {
        ZQDebug::Log(Format("检测到网络时间回拨！上次恢复时间={0}，当前时间={1}", base, now));
        const std::string report = "当前网络时间有效,用户调了时间,当前时间为:" + FormatDateTime(now) +
                                   ",上一次刷新时间为:" + FormatDateTime(base);
        ZQDebug::Log(report);
        RestartNetworkBase(now);
        return PlayerHooks::reportEnergy(report);
    }
    const std::int64_t elapsed = now - base, interval = RecoveryIntervalSeconds();
    if (elapsed < interval) return;

    // Read before RestartNetworkBase clears both counts.
    const std::int64_t grantedOffline = GetSystemRuntimeRecoveryCount() + GetAppRuntimeRecoveryCount();
    // Units from the fallback clocks cover the same stretch of time, so they come off. With 1800
    // seconds per unit, 7300 elapsed and 1 unit granted offline, 4 - 1 = 3 are added, or fewer if
    // fewer are missing.
    RaiseAddEnergy(std::clamp<std::int64_t>(elapsed / interval - grantedOffline, 0, GetMissingEnergy()));
    const std::int64_t remainder = elapsed % interval;
    // The 100 seconds left over in that example keep counting, as the base lands 100 before now.
    RestartNetworkBase(now - remainder);
    // The uptime base gets the same remainder, so a later loss of network time continues this
    // interval. If the device has been up for less than that, 0 is stored and RecoverOffline
    // starts afresh.
    WriteLastRecoveryRuntimeTimestamp(std::max<std::int64_t>(GetSystemRuntimeSeconds() - remainder, 0));
    RaiseValueChanged();
}

void EnergySystem::RecoverOffline(const ClockReading& clock)
{
    const auto [mode, now, base] = clock;
    if (now == 0) return; // the clock's first second: a base of 0 would mean "none"
    const bool isUptime = mode == Mode::RuntimeFallback;
    const auto writeBase = [&](std::int64_t seconds) {
        isUptime ? WriteLastRecoveryRuntimeTimestamp(seconds) : WriteLastRecoveryAppRuntimeTimestamp(seconds);
    };
    // Uptime begins again when the device restarts, so a reading below the base can't be measured
    // against it. The network base is left alone and can still cover the time before.
    if (base <= 0 || now < base)
    {
        const char* name = isUptime ? "系统" : "App";
        writeBase(now);
        return ZQDebug::Log(base <= 0 ? Format("{0}运行时间恢复已初始化，时间：{1}秒", name, now)
                                      : Format("检测到{0}重启！{0}运行时间从{1}秒重置为{2}秒", name, base, now));
    }
    const std::int64_t elapsed = now - base, interval = RecoveryIntervalSeconds();
    const int units = static_cast<int>(std::min<std::int64_t>(elapsed / interval, GetMissingEnergy()));
    if (units == 0) return;

    isUptime ? IncreaseSystemRuntimeRecoveryCount(units) : IncreaseAppRuntimeRecoveryCount(units);
    RaiseAddEnergy(units);
    // Moves on by whole intervals and not to now: from base 500 at 4400 seconds, 2 units of 1800
    // are granted and the base becomes 4100, keeping 300 seconds.
    writeBase(base + units * interval);
    RaiseValueChanged();
    if (!isUptime) ZQDebug::Log(Format("App运行时间恢复：增加了{0}点体力，经过时间={1}秒", units, elapsed));
}

std::int64_t EnergySystem::GetNextRecoveryCountdown() const
{
    if (IsInfiniteEnergy() || IsEnergyFull()) return 0;
    const auto [mode, now, base] = ReadBestClock();
    const std::int64_t elapsed = base > 0 ? std::max<std::int64_t>(now - base, 0) : 0;
    const std::int64_t interval = RecoveryIntervalSeconds();
    // On an exact multiple the remainder is 0. On network time that counts as due and gives 0; on
    // a fallback clock it gives a full interval. With 1900 seconds elapsed of 1800 the answer is
    // 1700.
    const bool isDue = mode == Mode::Network && elapsed > 0 && elapsed % interval == 0;
    return isDue ? 0 : interval - elapsed % interval;
}

EnergyRecoveryMode EnergySystem::GetRecoveryMode() { return Mode{Store().ReadInt(ModeKey)}; }
int EnergySystem::RecoveryIntervalSeconds() { return RecoveryInterval::Current(); }

// ---- units

int EnergySystem::GetCurrentEnergy(bool includeTempCost)
{
    const int stored = TheEnergy().GetThewValue();
    // The stored value still contains the reserved units: 5 stored with 2 reserved gives 3. The
    // clamp also hides units above the maximum, which keeps GetMissingEnergy from going negative.
    return includeTempCost ? stored : std::clamp(stored - User().GetTempThewCostValue(), 0, GetMaxEnergy());
}

int EnergySystem::GetMaxEnergy() { return UserEnergy::MaxThewValue(); }
bool EnergySystem::IsEnergyFull() { return User().IsThewFull(); }

bool EnergySystem::TryConsume(int amount)
{
    // Nothing is charged while energy is unlimited, and an amount below 1 can't turn into a gain
    // through the negation below.
    if (amount < 1 || IsInfiniteEnergy()) return true;
    if (GetCurrentEnergy() < amount) return false;
    RaiseAddEnergy(-amount);
    RaiseValueChanged();
    ZQDebug::Log(Format("消耗了{0}点体力，剩余：{1}点", amount, GetCurrentEnergy()));
    return true;
}

void EnergySystem::AddEnergy(int amount, bool clampToMax)
{
    if (amount == 0 || IsInfiniteEnergy()) return;
    const std::int64_t stored = TheEnergy().GetThewValue();
    const int sum = std::max(ZQMath::Saturate(stored + amount), 0);
    const int energy = clampToMax ? std::min(sum, GetMaxEnergy()) : sum;
    // Written directly and not through the AddEnergy event, whose handler clamps at the maximum
    // plus the reserved units; so without clampToMax more than that can be stored.
    User().SetConfigValueIntP1(GUserData::Key::S_Energy, energy);
    RaiseValueChanged();
    ZQDebug::Log(Format("增加了{0}点体力，当前：{1}点", amount, energy));
}

// ---- unlimited energy

bool EnergySystem::IsInfiniteEnergy() { return User().IsIthewInInfinite(); }
int EnergySystem::GetInfiniteEnergyRemaining() { return User().GetIthewTimeSeconds(); }

void EnergySystem::AddInfiniteDuration(int seconds, bool fromPurchase)
{
    User().AddIthewTime(seconds, fromPurchase);
    ZQEventDispatcher::DoEventAction(OnInfiniteStateChanged, true);
    ZQDebug::Log(Format("增加了{0}秒无限体力（购买：{1}）", seconds, fromPurchase ? "True" : "False"));
}

// ---- clocks, bases and counts

std::int64_t EnergySystem::GetNetworkSeconds()
{
    return ZQTimeSystem::IsNetworkTimeValid() ? SecondsInUtc(ZQTimeSystem::GetCurrentDateTime()) : 0;
}

// Floored and not just cast: a reading of -0.5 becomes -1 and stays negative, where the cast alone
// would make it 0, which ReadBestClock accepts as an uptime.
std::int64_t EnergySystem::GetSystemRuntimeSeconds() { return static_cast<std::int64_t>(std::floor(Device::Uptime())); }
std::int64_t EnergySystem::GetAppRuntimeSeconds() { return ZQTimeSystem::GetTimeStampRuntime(); }

std::string EnergySystem::FormatDateTime(std::int64_t networkSeconds)
{
    return DateTime(std::chrono::seconds(networkSeconds)).ToText("yyyy-MM-dd HH:mm:ss");
}

std::int64_t EnergySystem::ReadLastRecoveryNetworkTimestamp() { return Store().ReadLong(NetworkBaseKey); }
void EnergySystem::WriteLastRecoveryNetworkTimestamp(std::int64_t base) { WriteIfChanged(NetworkBaseKey, base); }
std::int64_t EnergySystem::ReadLastRecoveryRuntimeTimestamp() { return Store().ReadLong(UptimeBaseKey); }
void EnergySystem::WriteLastRecoveryRuntimeTimestamp(std::int64_t base) { WriteIfChanged(UptimeBaseKey, base); }

int EnergySystem::GetSystemRuntimeRecoveryCount() { return Store().ReadInt(UptimeCountKey); }
void EnergySystem::IncreaseSystemRuntimeRecoveryCount(int count) { IncreaseCount(UptimeCountKey, count); }
void EnergySystem::ClearSystemRuntimeRecoveryCount() { Store().Delete(UptimeCountKey); }
int EnergySystem::GetAppRuntimeRecoveryCount() { return Store().ReadInt(AppCountKey); }
void EnergySystem::IncreaseAppRuntimeRecoveryCount(int count) { IncreaseCount(AppCountKey, count); }
void EnergySystem::ClearAppRuntimeRecoveryCount() { Store().Delete(AppCountKey); }

// ---- for testers

void EnergySystem::SetRecoveryInterval(int seconds)
{
    if (!ZQGameConfigManager::IsDebugMode)
        return ZQDebug::LogWarning("[体力系统] 调用SetRecoveryInterval但IsGMTestMode为false，已忽略。");
    if (!RecoveryInterval::IsValid(seconds))
    {
        ZQDebug::LogWarning(Format("[体力系统] 无效的恢复间隔：{0}秒。必须在60到3600之间。使用默认值。", seconds));
        seconds = DEFAULT_RECOVERY_INTERVAL_SECONDS;
    }
    const int before = std::exchange(RecoveryInterval::Current(), seconds);
    if (seconds == before) return;
    if (s_instance) Store().WriteInt(KEY_GM_RECOVERY_INTERVAL, seconds);
    ZQDebug::Log(Format("[体力系统] 恢复间隔已更改：{0}秒 -> {1}秒（GM测试模式）", before, seconds));
}

void EnergySystem::Debug_ClearAllData()
{
    // Unknown holds only until a tick outside unlimited energy picks a clock.
    SetMode(Mode::Unknown);
    ClearBases();
    User().SetConfigValueIntP1(GUserData::Key::S_Energy, 0);
    User().SetConfigValueIntP1(GUserData::Key::UnlimitedEnergyExpireTimestamp, 0);
    User().SetPurchaseUlimitedThewStatus(false);
    ZQEventDispatcher::DoEventAction(OnInfiniteStateChanged, false);
    RaiseValueChanged();
    ZQDebug::Log("Debug_ClearAllData已执行：所有体力数据已重置。");
}
