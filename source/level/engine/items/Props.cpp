// The four props that the player can use while a level runs.

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/scene/Node.h"
#include "engine/time/Clock.h"
#include "level/engine/analytics/LevelEvents.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/UserItems.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

using Item = Enum_CD0_GConfig_data;
using Sound = Enum_CD11_Sounds_gt;

namespace
{
// Each prop returns whether it had anything to do. It gets the customers with an open request; there is at least one.
using Requesting = std::vector<ZQ_Customer*>;

// The list must not be empty, as std::ranges::min needs at least one element. Among equally
// impatient customers the first in the list is taken.
ZQ_Customer& LeastPatient(const Requesting& customers)
{
    return *std::ranges::min(customers, {}, &ZQ_Customer::Patience);
}

bool UseCandy(const Requesting& customers, const Node& icon)
{
    // A share of the maximum patience, not seconds. Being more than the whole, it needs
    // Overflow::Allowed to have its full effect.
    constexpr float PartOfMaximum = 1.1f;
    LeastPatient(customers).AddItemUseAddPatience(Item::Candy, icon, PartOfMaximum, ZQ_Customer::Overflow::Allowed,
                                                  ZQ_Customer::PatienceMode::Percent);
    ZQKitchenSoundsManager::Play(Sound::CandyCakeUsed);
    PlayerHooks::countForTask(Enum_DailyTaskConfig_TaskType::CandyUses, 1);
    return true;
}

bool UseCake(const Requesting& customers, const Node& icon)
{
    constexpr float SecondsAboveMaximum = 10;
    // One waiting customer is enough for the cake to work, and then all in the list get the
    // patience, also those who aren't waiting. When it returns false, neither the stock nor the
    // cooldown is touched.
    if (std::ranges::none_of(customers, &ZQ_Customer::IsWaitingOrder)) return false;
    for (ZQ_Customer* customer : customers)
        customer->AddItemUseAddPatience(Item::Cake, icon, SecondsAboveMaximum, ZQ_Customer::Overflow::Allowed,
                                        ZQ_Customer::PatienceMode::AboveMax);
    ZQKitchenSoundsManager::Play(Sound::CandyCakeUsed);
    return true;
}

bool UseWand(const Requesting& customers, const Node& icon)
{
    // Relies on the filter in ApplyProp: a customer with an open request has an order with at
    // least one dish to serve. Without that, the dereference or front() would be undefined. The
    // wand serves just the first dish of the least patient customer.
    CustomerOrder& order = *LeastPatient(customers).Order();
    order.OnUseItemServeFood(Item::MagicWand, order.GetServeFoodList().front(), icon.Position().xy(), icon);
    ZQKitchenSoundsManager::Play(Sound::MagicWandUsed);
    return true;
}

bool UseHat(const Requesting& customers, const Node& icon)
{
    if (std::ranges::none_of(customers, &ZQ_Customer::IsWaitingOrder)) return false;
    // Serves the whole list of each customer: with two customers who still want two and three
    // dishes, that makes five calls, all starting from the icon's position.
    for (const ZQ_Customer* customer : customers)
        for (const int dish : customer->Order()->GetServeFoodList())
            customer->Order()->OnUseItemServeFood(Item::MagicHat, dish, icon.Position().xy(), icon);
    ZQKitchenSoundsManager::Play(Sound::BoosterUsed1);
    // A player who has used the hat needs no introduction to it.
    GUserGuideData::Instance().SetGuideComplete(static_cast<int>(Enum_CD2_1_Guide_gt::MagicHatIntro),
                                                GUserGuideState::Complete);
    return true;
}

bool UseUnlessCoolingDown(bool (*use)(const Requesting&, const Node&), const Requesting& customers, const Node& icon,
                          double& nextUseTime, double cooldown)
{
    // The time is tested first because `use` already has its effect when it is called. The
    // cooldown starts only after a success: candy used at game time 12 is refused at 12.3 and
    // works again at 12.5. A refused cake can be tried again at once.
    if (Clock::GameNow() < nextUseTime || !use(customers, icon)) return false;
    nextUseTime = Clock::GameNow() + cooldown;
    return true;
}
} // namespace

bool ZQ_FightManager::OnUseItem(const Node& icon, Item item, PropUse use)
{
    // ApplyProp has to stay last, since it changes the customers and may start a cooldown. The
    // earlier tests also guarantee it a data manager, which it uses without testing. The stock is
    // reduced only after it has succeeded, so a tap without effect costs nothing.
    if (!m_DataManager || IsOver() || !m_DataManager->IsTimeLeft() || !ApplyProp(icon, item)) return false;
    TheItems().AddItemCount(item, -1);
    if (use == PropUse::Paid) LevelEvents::ReportProp(item);
    // Free uses are counted here as well; they skip just the report above.
    LevelEvents::OnCheckItemUseStatistics();
    return true;
}

bool ZQ_FightManager::ApplyProp(const Node& icon, Item item)
{
    constexpr double CandyCooldown = 0.5, CakeCooldown = 1.5;
    // Plain pointers into the list of customers, meant for this one call; don't keep them any
    // longer.
    Requesting customers;
    for (const auto& customer : m_DataManager->CustomerListInFight())
        if (customer->HasRequestFood()) customers.push_back(customer.get());
    // The prop functions take the first or least patient customer without testing for an empty
    // list, so this must come before the switch.
    if (customers.empty()) return false;

    switch (item)
    {
    case Item::Candy: return UseUnlessCoolingDown(UseCandy, customers, icon, NextUseItemTime_Candy, CandyCooldown);
    case Item::Cake: return UseUnlessCoolingDown(UseCake, customers, icon, NextUseItemTime_Cake, CakeCooldown);
    // The wand and the hat have no cooldown, so they can be used again as long as someone has an
    // open request.
    case Item::MagicWand: return UseWand(customers, icon);
    case Item::MagicHat: return UseHat(customers, icon);
    default: return false;
    }
}
