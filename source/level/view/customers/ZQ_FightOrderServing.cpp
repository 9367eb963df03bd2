// How dishes get into an order bubble: from the kitchen, or by a prop.
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/customers/ZQ_FightOrder.h"
#include "level/view/customers/ZQ_FightOrderItemAni.h"
#include "level/view/effects/Combo.h"
#include "level/view/effects/ZQ_FightUIHelper.h"
#include "level/view/effects/ZQ_Popup_PrefabAssets.h"
#include "level/view/root/ZQ_FightMono.h"
#include "presentation/animation/AnimationEventHandler.h"

// Both ways of serving launch here. The dish leaves WaitServe now, not on landing, so its slot
// can't be covered by a question mark any more. This comes before HasRequestFood, so that the
// answer is taken with the dish already marked.
ZQ_FightOrderItemAni& ZQ_FightOrder::StartFlight(Node& copy, int foodId, ZQ_MonoUIFood& dish) const
{
    dish.ServeFlag = ZQ_MonoUIFood_ServeFlag::MarkServe;
    // A copied dish icon brings its ZQ_MonoUIFood along. The flying copy is just a picture; the
    // state stays with the dish in the slot.
    if (ZQ_MonoUIFood* copied = copy.Get<ZQ_MonoUIFood>()) copied->Destroy();
    auto& flight = copy.Add<ZQ_FightOrderItemAni>();
    flight.SetTarget(foodId, dish);
    flight.SetHasMoreFood(HasRequestFood());
    return flight;
}

// ---- from the kitchen

void ZQ_FightOrder::OnServeFood(ZQ_Food& food)
{
    ZQ_MonoUIFood* dish = GetServeFoodById(food.Id());
    // ServeFoodId is the second choice. Whichever matches, the customer is later told the food's
    // own id.
    if (!dish) dish = GetServeFoodById(food.ServeFoodId());
    if (!dish || !food.FoodObject())
        return ZQDebug::LogError(
            Format("FoodID:{0},PI:{1},ZQ_FightOrder.OnServeFood:foodui==null||food.m_FoodObject==null", food.Id(),
                   PositionIndex));

    const Node& source = food.FoodObject()->GetNode();
    // What flies is a copy of the order's icon; the food object lends it the starting position and
    // the scale. As a child of ItemFlyParent it makes HasFlights true, which holds back PutOrder.
    Node& copy = dish->GetNode().Copy(ItemFlyParent);
    copy.SetPosition(source.Parent()->Position().xy());
    copy.SetScale(ZQ_FightUIHelper::CalculateUIScale(source, *ItemFlyParent));
    StartFlight(copy, food.Id(), *dish)
        .SetServeFoodTrigger({.onCheckMoreFoodPatience = {m_customer.Get(), &ZQ_Customer::OnCheckMoreFoodPatience},
                              .trigger = {this, &ZQ_FightOrder::OnTriggerServeFood},
                              .targetObj = &dish->GetNode()});
    // Called at launch here, whereas a prop calls it on landing.
    TheLevel().OnTriggerCombo(*this);
}

void ZQ_FightOrder::OnTriggerServeFood(int foodId, Node* targetObject)
{
    if (!m_customer)
        return ZQDebug::LogError(Format("PI:{0},OnTriggerServeFood:m_ServeFoodTrigger==null", PositionIndex));
    m_customer->OnServeFood(foodId, targetObject);
}

// The effect isn't part of the bubble, which closes if this was the customer's last dish.
void ZQ_FightOrder::ShowCombo(int count)
{
    Node& effect = ZQ_FightMono::Current()->CreateComboEffect();
    effect.SetPosition(m_ComboPosition->Position().xy());
    effect.GetOrAdd<Combo>().ShowCombo(count);
}

// ---- by a prop

void ZQ_FightOrder::OnUseItemServeFood(Enum_CD0_GConfig_data item, int foodId, Vec2 pos, const Node& itemobj)
{
    ZQ_MonoUIFood* dish = m_customer ? GetServeFoodById(foodId) : nullptr;
    if (!dish) return ZQDebug::LogError(Format("PI:{0},ZQ_FightOrder.OnUseItemServeFood:foodui==null", PositionIndex));
    // The counterpart with false comes from OnTriggerServeFood_Item, if more food is wanted.
    m_customer->TriggerPatienceUseItem(true);

    Node& copy = itemobj.Copy(ItemFlyParent);
    copy.SetScale(dish->GetNode().Scale());
    copy.SetPosition(pos);
    copy.SetActive(true);
    if (item == Enum_CD0_GConfig_data::MagicHat) // it doesn't fly, but appears in the middle of the screen
    {
        // The picture goes, but the node must stay: its flight is the delay after which the dish
        // is served.
        if (Image* image = copy.Get<Image>()) image->Destroy();
        ZQ_FightMono::Current()->OnShowItemTip(item);
    }

    // The flight and the wand's effect are children of the bubble, so these callbacks can't outlive `this` or `dish`.
    ZQ_FightOrderItemAni& flight = StartFlight(copy, foodId, *dish);
    // Asked once, after StartFlight has marked the dish, and carried along, so dishes served
    // during the flight don't change the value.
    const auto serve = [this, dish, foodId, hasMoreFood = HasRequestFood()] {
        dish->OnTriggerGetFood();
        OnTriggerServeFood_Item(foodId, &dish->GetNode(), hasMoreFood);
    };
    const auto arrive = [this, dish, item, serve](int, Node*) {
        // The wand's dish is served by an event of its effect, the other props' at once. The combo
        // call below doesn't wait for that event.
        if (item == Enum_CD0_GConfig_data::MagicWand)
            PlayWandEffect(*dish, serve);
        else
            serve();
        TheLevel().OnTriggerCombo(*this);
    };
    flight.SetNowItemType(item);
    // The automatic tick is off because `serve` does it; otherwise a wand's dish would be ticked
    // off before the effect, and then once more.
    flight.SetServeFoodTrigger({.autoTriggerFood = false, .trigger = arrive});
}

void ZQ_FightOrder::PlayWandEffect(const ZQ_MonoUIFood& dish, Action<> completed) const
{
    const ZQ_Popup_PrefabAssets* assets = GetNode().Get<ZQ_Popup_PrefabAssets>();
    const Template* prefab = assets ? assets->GetPrefabByName("PrefabPropItem3") : nullptr;
    // The dish must be served even without the effect, so the callback runs at once.
    if (!prefab) return completed();

    // Below ItemFlyParent the effect counts as a flight, so PutOrder doesn't destroy the bubble
    // before the event has served the dish.
    Node& effect = prefab->Instantiate(ItemFlyParent);
    effect.SetScale(dish.GetNode().Scale());
    effect.SetPosition(dish.GetNode().Position().xy());
    // The clip has to raise its event, as nothing else here serves the dish or removes the effect.
    effect.GetOrAdd<AnimationEventHandler>().EventDelegate = [&effect, completed] {
        completed();
        effect.Destroy();
    };
    effect.GetOrAdd<Animator>().Play("magic", 0);
}

void ZQ_FightOrder::OnTriggerServeFood_Item(int foodId, Node* targetObject, bool hasMoreFood)
{
    constexpr float EffectSeconds = 1;
    // Patience is settled before the customer receives the dish; for the last dish both calls are
    // skipped.
    if (hasMoreFood && m_customer)
    {
        m_customer->OnCheckMoreFoodPatience(hasMoreFood);
        m_customer->TriggerPatienceUseItem(false);
    }
    OnTriggerServeFood(foodId, targetObject);
    if (targetObject) ZQ_FightMonoRes::PlayEffectOnce("eff_star3", *targetObject, EffectSeconds);
}
