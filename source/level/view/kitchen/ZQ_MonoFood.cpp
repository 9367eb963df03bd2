#include "level/view/kitchen/ZQ_MonoFood.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/kitchen/ZQ_FightDeviceTip.h"
#include "level/view/kitchen/ZQ_FoodAni.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"
#include "level/view/kitchen/ZQ_MonoFoodAni.h"
#include "level/view/root/ZQ_FightLvMono.h"

void ZQ_MonoFood::Describe(Description<ZQ_MonoFood>& is) { is.Field("stackable", &ZQ_MonoFood::Stackable); }
void ZQ_MonoFoodItem::Describe(Description<ZQ_MonoFoodItem>& is)
{
    is.Field("id", &ZQ_MonoFoodItem::Id);
    is.Field("ex", &ZQ_MonoFoodItem::ex);
}
void ZQ_MonoFoodItemRendererTool::Describe(Description<ZQ_MonoFoodItemRendererTool>& is)
{
    is.Field("order", &ZQ_MonoFoodItemRendererTool::Index);
}
REGISTER_COMPONENT(ZQ_MonoFood);
REGISTER_COMPONENT(ZQ_MonoFoodItem);
REGISTER_COMPONENT(ZQ_MonoFoodItemRenderer);
REGISTER_COMPONENT(ZQ_MonoFoodItemRendererTool);

void ZQ_MonoFood::Init()
{
    for (ZQ_MonoFoodItem* item : GetNode().AllBelow<ZQ_MonoFoodItem>()) item->Init(*this);
    LookByLevel::InitBelow(GetNode());
}

void ZQ_MonoFood::PopIn() { GetNode().GetOrAdd<ZQ_MonoFoodAni>(); }

void ZQ_MonoFood::SetCookingDuration(float milliseconds)
{
    if (const ZQ_FoodAni* animation = GetNode().GetBelow<ZQ_FoodAni>()) animation->SetAnimationDuration(milliseconds);
}

void ZQ_MonoFoodItem::Init(ZQ_MonoFood& whole)
{
    const Node* look =
        ZQ_FightLvMono::ShowPart(GetNode(), {Id, ex, std::max(1, whole.StackCount)}, ZQ_FightLvMono::Place::Kitchen);
    if (ZQ_MonoFoodItemRenderer* renderer = look ? look->Get<ZQ_MonoFoodItemRenderer>() : nullptr)
        renderer->Init(whole);
}

// ---- a look that is more than a picture

void ZQ_MonoFoodItemRenderer::Init(ZQ_MonoFood& whole)
{
    m_MonoFood = &whole;
    const ZQ_DeviceTool* slot = whole.GetFood() ? whole.GetFood()->Slot() : nullptr;
    const ZQ_MonoDeviceTool* place = slot ? slot->ToolObject<ZQ_MonoDeviceTool>() : nullptr;
    if (ZQ_MonoFoodItemTouch* touch = GetNode().Get<ZQ_MonoFoodItemTouch>())
    {
        touch->SetToucheDownCallbackAction({this, &ZQ_MonoFoodItemRenderer::OnTouchDown});
        touch->SetTouchedDoubleCallbackAction({this, &ZQ_MonoFoodItemRenderer::OnTriggerFoodDiscard});
        touch->SetTouchedTrebleCallbackAction({this, &ZQ_MonoFoodItemRenderer::OnTriggerFoodDiscard});
        if (place && place->Touch()) touch->GrowWith(&place->Touch()->GetNode());
    }
    if (!place) return;
    for (ZQ_MonoFoodItemRendererTool* variant : GetNode().AllBelow<ZQ_MonoFoodItemRendererTool>(Node::Which::All))
        variant->GetNode().SetActive(variant->Index == place->Order());
}

void ZQ_MonoFoodItemRenderer::OnTouchDown()
{
    ZQ_FightDeviceTip::OnHideTipIM();
    ZQ_FightManager& level = ZQ_FightManager::Instance();
    const Ref<ZQ_Food> food = m_MonoFood ? m_MonoFood->GetFood() : nullptr;
    if (!food || !level.EnableTouch() || level.OnTriggerFoodCooking(nullptr, *food) || !food) return;
    if (ZQ_DeviceTool* slot = food->Slot()) slot->Device().OfferToOthers(*slot);
}

void ZQ_MonoFoodItemRenderer::OnTriggerFoodDiscard()
{
    ZQ_FightManager& level = ZQ_FightManager::Instance();
    if (m_MonoFood && level.EnableTouch()) level.OnTriggerFoodDiscard(m_MonoFood->GetFood());
}
