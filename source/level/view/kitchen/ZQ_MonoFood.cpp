/*
 * Builds the view of a food and handles the taps on it. ZQ_MonoFood::Init chooses the parts and
 * initialises each; a part has its look copied in by ZQ_FightLvMono::ShowPart and hands its food
 * view on to the renderer of that look, if there is one. The renderer then reaches the food, its
 * slot and the slot's view through that link, so the link must be set before each Init.
 */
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

void ZQ_MonoFood::Init(std::span<const int> foodExtendsCfg)
{
    // An empty list leaves the parts as the template has them. The list is read in full before
    // m_FoodItems is cleared, so it may even be the span from PartIds.
    if (!foodExtendsCfg.empty())
        for (const ZQ_MonoFoodItem* part : GetNode().AllBelow<ZQ_MonoFoodItem>(Node::Which::All))
            part->GetNode().SetActive(std::ranges::count(foodExtendsCfg, part->Id) > 0);
    m_FoodItems.clear();
    for (ZQ_MonoFoodItem* part : GetNode().AllBelow<ZQ_MonoFoodItem>())
    {
        m_FoodItems.push_back(part->Id);
        // Set before the part's Init, which reads the stack count through it; without it the part
        // would take the look for a single food.
        part->m_MonoFood = this;
        part->Init();
    }
    // Comes after the parts, so that the looks they have just copied in are below this node too.
    LookByLevel::InitBelow(GetNode());
}

// A second call while the animation still runs reuses its component and starts it over.
void ZQ_MonoFood::PopIn() { GetNode().GetOrAdd<ZQ_MonoFoodAni>().Init(); }

void ZQ_MonoFood::SetCookingDuration(float milliseconds)
{
    if (ZQ_FoodAni* animation = GetNode().GetBelow<ZQ_FoodAni>()) animation->SetAnimationDuration(milliseconds);
}

void ZQ_MonoFoodItem::Init()
{
    const int stackCount = m_MonoFood ? std::max(1, m_MonoFood->StackCount) : 1;
    const Node* look = ZQ_FightLvMono::ShowPart(GetNode(), {Id, ex, stackCount}, ZQ_FightLvMono::Place::Kitchen);
    ZQ_MonoFoodItemRenderer* renderer = look ? look->Get<ZQ_MonoFoodItemRenderer>() : nullptr;
    if (!renderer) return;
    renderer->m_MonoFood = m_MonoFood;
    renderer->Init();
}

// ---- a look with taps or variants

void ZQ_MonoFoodItemRenderer::Init()
{
    const ZQ_DeviceTool* slot = Food() ? Food()->Slot() : nullptr;
    const ZQ_MonoDeviceTool* slotView = slot ? slot->ToolObject<ZQ_MonoDeviceTool>() : nullptr;
    if (ZQ_MonoFoodItemTouch* touch = GetNode().Get<ZQ_MonoFoodItemTouch>())
    {
        touch->SetToucheDownCallbackAction({this, &ZQ_MonoFoodItemRenderer::OnTouchDown});
        touch->SetTouchedDoubleCallbackAction({this, &ZQ_MonoFoodItemRenderer::OnTouchDouble});
        touch->SetTouchedTrebleCallbackAction({this, &ZQ_MonoFoodItemRenderer::OnTouchTreble});
        touch->Init(slotView && slotView->Touch() ? &slotView->Touch()->GetNode() : nullptr);
    }
    // Without a slot view there is no order to compare with, so the variants stay as the template
    // has them.
    if (!slotView) return;
    for (ZQ_MonoFoodItemRendererTool* variant : GetNode().AllBelow<ZQ_MonoFoodItemRendererTool>(Node::Which::All))
        variant->GetNode().SetActive(variant->Index == slotView->Order());
}

void ZQ_MonoFoodItemRenderer::OnTouchDown()
{
    ZQ_FightDeviceTip::OnHideTipIM();
    const Ref<ZQ_Food> food = Food();
    // Cooking with the food comes first. Only when it had nowhere to go does the tap count for the
    // slot, and then the device may offer it to its other slots.
    if (!TheLevel().EnableTouch() || OnTriggerFoodCooking()) return;
    ZQ_DeviceTool* slot = food ? food->Slot() : nullptr;
    if (!slot) return;
    food->OnTouchAction();
    const ZQ_Device& device = slot->Device();
    if (device.Cfg && device.Cfg->triesOtherSlots == 1) device.OfferToOthers(*slot);
}

void ZQ_MonoFoodItemRenderer::OnTouchDouble()
{
    if (TheLevel().EnableTouch()) OnTriggerFoodDiscard();
}

bool ZQ_MonoFoodItemRenderer::OnTriggerFoodCooking() const
{
    return Food() && TheLevel().OnTriggerFoodCooking(nullptr, *Food());
}

void ZQ_MonoFoodItemRenderer::OnTriggerFoodDiscard() const { TheLevel().OnTriggerFoodDiscard(Food()); }
