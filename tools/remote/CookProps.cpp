// When the bot reaches for a prop.

#include "Cook.h"
#include "engine/time/Clock.h"
#include "level/view/root/ZQ_FightMono.h"
#include "player/stores/UserItems.h"

const Node* Cook::NextProp(const ZQ_FightDataManager& run)
{
    constexpr float InDangerBelow = 0.3f; // of its patience
    constexpr double UntilItHasLanded = 1;
    if (!m_skill.usesProps || Clock::GameNow() < std::max(m_readyAt, m_propReadyAt)) return nullptr;
    const auto inDanger = std::ranges::count_if(run.CustomerListInFight(), [](const auto& guest) {
        return guest->HasRequestFood() && guest->Patience() < InDangerBelow * guest->PatienceMax();
    });
    if (inDanger == 0) return nullptr;

    // The cake and the hat help everybody, so they come first when several guests need it. Cheaper ones first.
    const ZQ_FightRightItemGroup& bar = *ZQ_FightMono::Current()->PropsBar();
    const std::array forOne{&bar.Item1(), &bar.Item3(), &bar.Item2(), &bar.Item4()};
    const std::array forSeveral{&bar.Item2(), &bar.Item4(), &bar.Item1(), &bar.Item3()};
    for (const ZQ_FightRightItem* button : inDanger == 1 ? forOne : forSeveral)
    {
        if (!button->Icon().IsActive() || TheItems().GetItemCount(button->Item()) < 1) continue;
        m_readyAt = Clock::GameNow() + m_skill.secondsPerTap;
        m_propReadyAt = Clock::GameNow() + UntilItHasLanded;
        return &button->Icon();
    }
    return nullptr;
}
