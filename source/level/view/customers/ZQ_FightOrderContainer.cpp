#include "level/view/customers/ZQ_FightOrderContainer.h"

#include "engine/animation/Animator.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/customers/ZQ_MonoUIFood.h"
#include "level/view/root/ZQ_FightMono.h"

REGISTER_COMPONENT(ZQ_FightOrderContainer);

bool ZQ_FightOrderContainer::Init(int foodId)
{
    const ZQ_FightManager& level = ZQ_FightManager::Instance();
    const Node* drawing = level.FightMono<ZQ_FightMono>()->Looks()->GetFoodUIById(foodId);
    Node* place = GetNode().Child("itemcontainer");
    if (!drawing || !place) return false;

    m_foodId = foodId;
    m_dish = &drawing->Copy(place);
    ZQ_MonoUIFood::Init(*m_dish);
    constexpr float Smallest = 0.1f;
    if (const CF4* cfg = level.FightConfig()->GetFoodCfgById(foodId)) m_dish->SetScale(std::max(Smallest, cfg->us));
    return true;
}

Task<> ZQ_FightOrderContainer::OnTriggerGetFood()
{
    constexpr float TickSeconds = 0.6f;
    ServeFlag = ZQ_MonoUIFood_ServeFlag::MarkFinish;
    if (Animator* animator = GetNode().Get<Animator>()) animator->Play("tick_ani", 0);
    co_await Seconds(TickSeconds);
    GetNode().SetActive(false);
    ServeFlag = ZQ_MonoUIFood_ServeFlag::ServeFinish;
}
