#include "level/engine/cooking/ZQ_DeviceTool.h"
#include "level/popups/boosters/ZQ_Com_Item.h"
#include "level/popups/boosters/ZQ_Com_ItemBuyAni.h"
#include "level/view/customers/ZQ_FightCustomerAnimator.h"
#include "level/view/events/ZQ_FightOrderActIconContainer.h"
#include "level/view/kitchen/ZQ_FightTouchGameObject.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"

Task<> ZQ_Com_Item::StartBuyItemAnimation(Vec2 start, int count)
{
    constexpr int MillisecondsApart = 350;
    constexpr float Speed = 2;
    for (int copy = 0; copy < count && m_Item_props_icon->GetSprite(); copy++)
    {
        auto& flight = Node::New("ItemBuyAni").Add<ZQ_Com_ItemBuyAni>();
        flight.SetIcon(m_Item_props_icon->GetSprite());
        flight.FlyTo(GetNode(), start, GetNode(), Speed);
        co_await Delay(MillisecondsApart);
    }
}

void ZQ_FightCustomerAnimator::UpdateAngryInit()
{
    EnsureInitialized();
    if (std::exchange(m_mood, Mood::Angry) != Mood::Angry) Loop(&CF0_6::angry);
}

Task<> ZQ_FightTouchGameObject::SimTouchDown()
{
    co_await SimTouchDownAnimation();
    m_TouchDownCallback();
}

void ZQ_DeviceTool::OnSimTouchDown()
{
    if (m_ToolObject) m_ToolObject->OnSimTouchDown();
    OnTouchDown();
}

void ZQ_MonoDeviceTool::OnSimTouchDown()
{
    if (Touch()) Touch()->SimTouchDownAnimation();
}
