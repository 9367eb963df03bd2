#pragma once

#include "engine/scene/Component.h"
#include "engine/tables/NamedEnum.h"

#include <cstdint>

// By which clock energy comes back.
NAMED_ENUM(EnergyRecoveryMode, Unknown = 0, Network = 1, RuntimeFallback = 2, AppRuntime = 3)

// Gives spent energy back, a unit every half an hour, also for the time that the game was closed. The server's time is the
// judge. While nobody knows it, the seconds since the phone was switched on count, which no player can change, and where a
// phone can't tell those, the seconds since the game was started. What these have given, the server's time doesn't give
// again.
class EnergySystem final : public Component
{
public:
    static constexpr int RecoveryIntervalSeconds = 1800;

    static EnergySystem& Instance(); // from when it is first asked for to the end of the game

    void Update() override { Tick(); }
    void Tick();
    // Seconds to the next unit; 0 when none is to come.
    std::int64_t GetNextRecoveryCountdown() const;

    static int GetCurrentEnergy(); // without what is reserved
    static int GetMissingEnergy();
    static bool TryConsume(int amount); // false when there isn't enough
    static void AddEnergy(int amount);  // up to the maximum

private:
    struct Time
    {
        EnergyRecoveryMode clock;
        std::int64_t now, base; // in seconds; the base is when the last unit came, 0 for none
    };
    Time Read() const;
    void RecoverByNetwork(const Time& time);
    void RecoverOffline(const Time& time);

    std::int64_t m_lastRecoveryAppRuntime = 0;
};
