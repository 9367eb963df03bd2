#pragma once

#include "engine/scene/Component.h"
#include "engine/tables/NamedEnum.h"
#include "framework/events/ZQEventObserver.h"

#include <cstdint>
#include <string>

// The clock that regeneration runs on.
NAMED_ENUM(EnergyRecoveryMode, Unknown = 0, Network = 1, RuntimeFallback = 2, AppRuntime = 3)

// Regenerates energy, one unit per interval, also for the time in which the game was closed. It runs on network time.
// Without that it falls back to the device's uptime, which the player can't change, and then to the app's run time. Units
// granted on a fallback clock are counted, and subtracted from the next catch-up on network time.
class EnergySystem final : public Component
{
public:
    static constexpr int DEFAULT_RECOVERY_INTERVAL_SECONDS = 1800;
    static constexpr const char* KEY_GM_RECOVERY_INTERVAL = "Energy.GMRecoveryInterval";
    // Where old versions kept the start of the running interval: seconds since 1970, in local time.
    static constexpr const char* KEY_THEW_LAST_UPDATE_TIME = "KEY_THEW_LAST_UPDATE_TIME";

    // (current, maximum), after a recovery, TryConsume or AddEnergy.
    static constexpr GameEvent<int, int> OnEnergyValueChanged{"OnEnergyValueChanged"};
    // True on every tick while unlimited energy runs, and when time is added; false after Debug_ClearAllData.
    static constexpr GameEvent<bool> OnInfiniteStateChanged{"OnInfiniteStateChanged"};

    static EnergySystem& Instance(); // created on first use; lives as long as the game

    void Created() override;
    void Destroyed() override;
    void Tick(); // by the currency bar, in every frame; the next one catches up

    // ---- units

    static int GetCurrentEnergy(bool includeTempCost = false); // by default without the reserved units
    static int GetMaxEnergy();
    static int GetMissingEnergy() { return GetMaxEnergy() - GetCurrentEnergy(); }
    static bool IsEnergyFull();
    static bool TryConsume(int amount); // false when there isn't enough
    static void AddEnergy(int amount, bool clampToMax = true);

    // ---- unlimited energy

    static bool IsInfiniteEnergy();
    static int GetInfiniteEnergyRemaining(); // seconds
    static void AddInfiniteDuration(int seconds, bool fromPurchase = false);

    // ---- regeneration

    std::int64_t GetNextRecoveryCountdown() const; // seconds to the next unit; 0 when none is to come
    static EnergyRecoveryMode GetRecoveryMode();
    static int RecoveryIntervalSeconds();
    static void SetRecoveryInterval(int seconds); // 60 to 3600; ignored outside debug builds
    void Debug_ClearAllData();

    // ---- the three clocks, in whole seconds

    static std::int64_t GetNetworkSeconds();       // since the year 1 in UTC; 0 while network time is invalid
    static std::int64_t GetSystemRuntimeSeconds(); // device uptime; negative when the device can't tell
    static std::int64_t GetAppRuntimeSeconds();
    static std::string FormatDateTime(std::int64_t networkSeconds);

    // ---- each clock's base: its reading at the last recovery, 0 for none. An unchanged base isn't written again.

    static std::int64_t ReadLastRecoveryNetworkTimestamp();
    static void WriteLastRecoveryNetworkTimestamp(std::int64_t base);
    static std::int64_t ReadLastRecoveryRuntimeTimestamp();
    static void WriteLastRecoveryRuntimeTimestamp(std::int64_t base);
    std::int64_t ReadLastRecoveryAppRuntimeTimestamp() const { return m_lastRecoveryAppRuntime; }
    void WriteLastRecoveryAppRuntimeTimestamp(std::int64_t base) { m_lastRecoveryAppRuntime = base; }

    // ---- units granted on each fallback clock since the last recovery on network time

    static int GetSystemRuntimeRecoveryCount();
    static void IncreaseSystemRuntimeRecoveryCount(int count);
    static void ClearSystemRuntimeRecoveryCount();
    static int GetAppRuntimeRecoveryCount();
    static void IncreaseAppRuntimeRecoveryCount(int count);
    static void ClearAppRuntimeRecoveryCount();

private:
    struct ClockReading
    {
        EnergyRecoveryMode mode;
        std::int64_t now, base;
    };
    static void Initialize();
    ClockReading ReadBestClock() const;
    void ClearBases();
    static void RestartNetworkBase(std::int64_t base);
    static void StartNetworkBase(std::int64_t now);
    static void RecoverByNetwork(const ClockReading& clock);
    void RecoverOffline(const ClockReading& clock);

    static inline Ref<EnergySystem> s_instance;
    std::int64_t m_lastRecoveryAppRuntime = 0;
};
