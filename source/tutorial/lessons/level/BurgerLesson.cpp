// The first burger of the diner, with a milkshake.

#include "tutorial/lessons/level/KitchenSteps.h"

namespace
{
constexpr int Patties = 3100, Tomatoes = 3110;
constexpr int Shake = 4010, RawPatty = 4040, DonePatty = 4041, Burger = 4047;
} // namespace

using ZQ_Guide_500 = TapFood<Guide::ServeCola, Shake>;
using ZQ_Guide_490 = TapFood<Guide::ServeBurger, Burger, ZQ_Guide_500>;
using ZQ_Guide_480 = TapDevice<Guide::TapTomato, Tomatoes, ZQ_Guide_490>;
using ZQ_Guide_470 = TapFood<Guide::TapCookedPatty, DonePatty, ZQ_Guide_480>;

struct ZQ_Guide_460 final : WatchStep
{
    // Waits 100 ms before it shows, as the patty tapped in step 450 may still be on its way, and
    // completes once food 4041 exists.
    ZQ_Guide_460() : WatchStep(Guide::WatchPattyCook, DonePatty, 100) {}
    bool FindTargets() override
    {
        const bool isThere = PointAtFood(RawPatty);
        // A missing raw patty leaves `m_Food` null; then only the drink machine is sped up, and
        // the false below ends the step.
        CookFaster(m_Food ? m_Food->Slot() : nullptr);
        return isThere;
    }
    void OnNext() override { ShowNextIfCompleted<ZQ_Guide_470>(); }
};

using ZQ_Guide_450 = TapDevice<Guide::TapPatty, Patties, ZQ_Guide_460>;

// The steps run 450, 460, 470, 480, 490, 500.
PLUG_IN(BurgerLesson) { TeachAt<ZQ_Guide_450>("450", 2, 1); }
