#pragma once

#include "engine/time/DateTime.h"
#include "framework/core/SingleTon.h"

#include <cstdint>

// Chooses the kitchen of the dining car's levels: each Sunday and each Tuesday has the next open one, and any other day has that
// of the Sunday before. The choice holds until the game ends.
class ZQ_DiningCarFightManager final : public SingleTon<ZQ_DiningCarFightManager>
{
public:
    int FightWorld() const { return m_world; } // 0 while no kitchen is open
    int FightKitchen() const { return m_kitchen; }
    static int GetUserLevel(); // to be played: 1 to 5, and 6 once all are won

    bool StartAct(); // chooses a kitchen if there is none yet. False when none is open
    bool StartAct(bool refresh, DateTime now);
    static int GetDatetimeIndex(DateTime now); // the number of the day's turn

    // asleep
    void ChangeNextKitchen();
    static std::int64_t LoadTime();
    static int LoadFightWorld();
    static int LoadFightKitchen();
    bool ChangeKitchen(int world, int kitchen);

private:
    void Init() override;
    void Choose(int index);

    int m_index = 0, m_world = 0, m_kitchen = 0;
};

inline ZQ_DiningCarFightManager& DiningCarKitchen() { return ZQ_DiningCarFightManager::Instance(); }
