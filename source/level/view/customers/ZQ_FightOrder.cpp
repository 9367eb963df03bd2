/*
 * Runs the bubble with a customer's order: its dishes, its patience bar and its event icons. Show
 * fills it through SetFood and AddFood, places it by the customer and starts the entrance, after
 * which WantFood begins to accept dishes. The serving queries read the ServeFlag of the dishes,
 * which other code changes as food is served. OnUpdatePatience colours and fills the bar, and Hide
 * gives the bubble back to its list. Init must come first, as it binds the nodes that the rest
 * uses.
 */
#include "level/view/customers/ZQ_FightOrder.h"

#include "engine/base/Format.h"
#include "engine/drawing/Screen.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/run/ZQ_FightScreen.h"
#include "level/view/customers/ZQ_FightOrderAnimator.h"
#include "level/view/effects/ShrinkBack.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "level/view/events/ZQ_FightOrderActIconContainer.h"
#include "level/view/events/ZQ_FightTopActBar.h"
#include "level/view/hud/ZQ_FightTopTargetBar.h"
#include "level/view/root/ZQ_FightMono.h"

REGISTER_COMPONENT(ZQ_FightOrder);
REGISTER_COMPONENT(ZQ_FightOrderAnimator);

void ZQ_FightOrder::Bind(Binder& b)
{
    b.Node("", m_Animator);
    b.Node("ComboPosition", m_ComboPosition);
    b.Node("ItemList", m_ItemList);
    b.Node("PatienceBar/bar_color", m_BarColor);
    b.Node("PatienceBar/bar_light", m_BarLight);
    b.Node("PatienceBar/heart_icon", m_HeartIcon);
    b.Node("ActIcon", m_ActIcon);
    b.Node("ItemFly", ItemFlyParent);
    for (const char* state : {"Order_in", "Order_out", "Order_out_red"}) b.Animation("", state);
}

void ZQ_FightOrder::Init(int positionIndex)
{
    PositionIndex = positionIndex;
    BindNodeAndEvent(*this, GetNode());
    m_ActIcon->Init();
    GetNode().SetActive(false);
}

void ZQ_FightOrder::Update()
{
    // Once hidden, the bubble stays where it is and no longer follows its customer.
    if (m_customer && !m_isHidden) MoveAnchorTo(*m_customer); // the screen may have been resized
    ShrinkBack(*m_HeartIcon);
    // A lesson may hold a guest who has got everything: no empty bubble hangs there meanwhile.
    const auto isGone = [](const ZQ_FightOrderContainer* slot) { return !slot->GetNode().IsActiveSelf(); };
    // The test for an empty list is needed because all_of is true for one, which would make a
    // bubble without slots transparent.
    if (!m_OrderContainers.empty() && std::ranges::all_of(m_OrderContainers, isGone))
        GetNode().GetOrAdd<CanvasGroup>().opacity = 0;
}

// ---- showing and hiding

void ZQ_FightOrder::SetFood(int food1, int food2, int food3)
{
    // The list is emptied before the slots are destroyed, so it holds none of the old ones while
    // the new are added.
    for (const ZQ_FightOrderContainer* slot : std::exchange(m_OrderContainers, {})) slot->GetNode().Destroy();
    m_FightOrderFoodList.clear();
    // Undoes the transparency that Update gives a bubble whose slots are all gone.
    GetNode().GetOrAdd<CanvasGroup>().opacity = 1;
    // An id of 0 or less means no dish: 12, 0 and 7 give two slots, without a gap between them.
    for (const int food : {food1, food2, food3})
        if (food > 0) AddFood(food);
}

void ZQ_FightOrder::AddFood(int foodId)
{
    const ZQ_FightMono& view = *ZQ_FightMono::Current();
    const auto [icon, partIds] = view.Looks()->GetFoodTemplate(foodId, ZQ_FightLvMono::Place::Order);
    // Checked before a slot is copied, so a dish without a picture leaves no empty slot. The order
    // is then one dish shorter.
    if (!icon) return ZQDebug::LogError(Format("PI:{0},找不到菜品UI:{1}", PositionIndex, foodId));

    auto& slot = view.Resources()->PrefabOrderItem->Copy(m_ItemList).GetOrAdd<ZQ_FightOrderContainer>();
    slot.Init();
    if (TheLevel().ShowFoodPrice) slot.ShowPrice(TheLevel().FightData()->GetFoodPriceById(foodId));
    auto& dish = icon->Copy(slot.Container).GetOrAdd<ZQ_MonoUIFood>();
    dish.Id = foodId;
    dish.m_Container = &slot;
    dish.Init(partIds);
    dish.GetNode().SetLocalPosition({});
    constexpr float SmallestScale = 0.1f;
    // The lower bound keeps a dish visible when its row has no useful scale: 0 becomes 0.1, while
    // 0.8 stays. Without a row the copy keeps the scale of its template.
    if (const CF4* row = TheLevel().FightConfig()->GetFoodCfgById(foodId))
        dish.GetNode().SetScale(std::max(SmallestScale, row->iconScale));

    // Slot and dish now point to each other, and both lists grow together, so the same index means
    // the same dish in each.
    slot.m_UIFood = &dish;
    m_OrderContainers.emplace_back(&slot);
    m_FightOrderFoodList.emplace_back(&dish);
}

void ZQ_FightOrder::Show(ZQ_Customer& customer, const std::array<int, 3>& foods, Appears how)
{
    m_customer = &customer;
    // No percentage gives Band::None, so the first OnUpdatePatience is sure to set the colours,
    // also when the new customer starts in the band of the last one.
    m_ColorIndex = Band::None;
    // The heart belongs to levels whose goal is likes; elsewhere OnUpdatePatience keeps it hidden
    // too.
    m_ShowGoodIcon = TheLevel().FightData()->LevelCfg().t == Enum_CF2_1_t::EarnLikes;
    m_HeartIcon->SetActive(m_ShowGoodIcon);
    ItemFlyParent->DestroyChildren();
    SetFood(foods[0], foods[1], foods[2]);
    MoveAnchorTo(customer);

    // Cleared here because the bubble may still carry the warning from a red bar.
    m_Animator->SetBool("Warning", false);
    m_Animator->Play("Order_in", how == Appears::AtOnce ? 1 : 0);
    GetNode().SetActive(true);
    m_ActIcon->UpdateActicon(&customer);
    m_ActIcon->Show();
    WaitUntilShown();
}

Task<> ZQ_FightOrder::WaitUntilShown()
{
    constexpr float ShowSeconds = 0.5f;
    // Lowered before the wait, so WantFood refuses dishes meanwhile. The wait is a fixed half
    // second and not tied to the animation, so a bubble that appears at once has it as well.
    m_OrderShowAniCompleted = false;
    co_await Seconds(ShowSeconds);
    m_OrderShowAniCompleted = true;
    OnShowCompleted();
}

void ZQ_FightOrder::MoveAnchorTo(const ZQ_Customer& customer) const
{
    const ZQ_CustomerPosCfg& layout = ZQ_FightScreen::CustomerScaleConfig();
    // The aspect is rounded down, so the height changes in whole steps: with an OrderY of 3 it is
    // 3 at 16:9 (1.78) and 6 at 2.17.
    const Vec2 offset{layout.OrderOffX, layout.OrderY * std::floor(Screen::Aspect())};
    const Vec2 seat = ZQ_FightMono::Current()->CustomerRoot()->ToWorld().Apply(customer.Position().xy());
    // Moves the parent, which leaves this node's own position alone.
    GetNode().Parent()->SetPosition(seat + offset);
}

void ZQ_FightOrder::Hide()
{
    m_isHidden = true;
    if (auto* list = GetNode().GetInParents<ZQ_FightOrderList>()) list->PutOrder(this);
}

// ---- dishes

static bool IsWanted(const ZQ_MonoUIFood* dish) { return dish->ServeFlag == ZQ_MonoUIFood_ServeFlag::WaitServe; }

bool ZQ_FightOrder::WantFood(int foodId) const { return m_OrderShowAniCompleted && GetServeFoodById(foodId); }

// Also counts dishes marked MarkServe, so it can still be true when the queries below, which look
// for WaitServe alone, find nothing.
bool ZQ_FightOrder::HasRequestFoodOrAnimation() const
{
    return std::ranges::any_of(m_FightOrderFoodList, [](const ZQ_MonoUIFood* dish) {
        return IsWanted(dish) || dish->ServeFlag == ZQ_MonoUIFood_ServeFlag::MarkServe;
    });
}

ZQ_MonoUIFood* ZQ_FightOrder::GetServeFoodById(int foodId) const
{
    // If the same dish was ordered twice, the first that still waits is given; once its flag has
    // changed, the next call finds the second.
    for (ZQ_MonoUIFood* dish : m_FightOrderFoodList)
        if (dish->Id == foodId && IsWanted(dish)) return dish;
    return nullptr;
}

ZQ_MonoUIFood* ZQ_FightOrder::GetWaitServeFood() const
{
    const auto first = std::ranges::find_if(m_FightOrderFoodList, IsWanted);
    return first == m_FightOrderFoodList.end() ? nullptr : first->Get();
}

std::vector<ZQ_MonoUIFood*> ZQ_FightOrder::GetWaitServeFoodList() const
{
    std::vector<ZQ_MonoUIFood*> dishes;
    std::ranges::copy_if(m_FightOrderFoodList, std::back_inserter(dishes), IsWanted);
    return dishes;
}

std::vector<int> ZQ_FightOrder::GetServeFoodList() const
{
    std::vector<int> foods;
    // An id appears once for each waiting dish, so a double order gives it twice.
    for (const ZQ_MonoUIFood* dish : m_FightOrderFoodList)
        if (IsWanted(dish)) foods.push_back(dish->Id);
    return foods;
}

// ---- patience

void ZQ_FightOrder::OnUpdatePatience(float patience, float percent)
{
    constexpr float GreenFrom = 0.5f, YellowFrom = 0.2f, SmallestChange = 0.005f;
    // The limits belong to the better band: 0.5 is green, 0.2 is still yellow and 0.19 is red.
    const Band band = percent >= GreenFrom ? Band::Green : percent >= YellowFrom ? Band::Yellow : Band::Red;
    if (band != m_ColorIndex) SetBand(band);
    // Compares with the fill on screen and not with the last call, so small steps add up: from
    // 0.500, a value of 0.496 is skipped and 0.494 is drawn.
    for (Image* bar : {m_BarColor, m_BarLight})
        if (std::abs(bar->Fill() - percent) > SmallestChange) bar->SetFill(percent);

    const int goodSeconds = TheLevel().FightData()->PatienceGoodSeconds();
    // Measured in seconds of patience left, unlike the bands, which go by the share.
    m_HeartIcon->SetActive(m_ShowGoodIcon && patience >= static_cast<float>(goodSeconds));
    m_ActIcon->OnUpdatePatience(patience, percent);
}

void ZQ_FightOrder::FlyToPatienceBar(const Node& icon, Action<Node&> landed)
{
    constexpr float StartScale = 0.7f, EndScale = 0.5f; // of the heart's
    Node& copy = icon.Copy(ZQ_FightMono::Current()->FlyAniContainer());
    copy.SetPosition(icon.Position());
    auto& flight = copy.Add<ZQ_FightItemUseAni>();
    flight.SetTarget(*m_HeartIcon);
    // Both ends are measured by the heart's world scale. At a heart of 2 the copy shrinks from 1.4
    // to 1.0 on its way.
    flight.SetScale(StartScale * m_HeartIcon->WorldScale().x, EndScale * m_HeartIcon->WorldScale().x);
    // The bubble may be destroyed during the flight. The Ref then tests false, and landed is not
    // called.
    flight.SeCompletedTrigger([landed, bar = Ref<Node>(m_HeartIcon->Parent())] {
        if (bar) landed(*bar);
    });
}

void ZQ_FightOrder::SetBand(Band band)
{
    struct Colors
    {
        Color light, bar;
    };
    constexpr Colors Green{{0.75f, 0.95f, 0.38f}, {0.27f, 0.67f, 0.10f}}, Yellow{{1, 0.74f, 0.21f}, {1, 0.58f, 0}},
        Red{{1, 0.2f, 0.2f}, {0.85f, 0.08f, 0.08f}};
    const Colors& colors = band == Band::Green ? Green : band == Band::Yellow ? Yellow : Red;
    m_ColorIndex = band;
    m_BarLight->SetColor(colors.light);
    m_BarColor->SetColor(colors.bar);
    // Set at each change of band, so the warning also stops if patience rises out of the red.
    m_Animator->SetBool("Warning", band == Band::Red);
}

void ZQ_FightOrder::OnTriggerServeOrderGood()
{
    constexpr float HeartPulse = 2.2f;
    // Sets just the peak of the pulse; Update calls ShrinkBack on the heart in every frame.
    m_HeartIcon->SetScale(HeartPulse);
}

// ---- event icons

ZQ_FightOrderActIconContainer& ZQ_FightOrder::ActIcon() const { return *m_ActIcon; }
void ZQ_FightOrder::OnUpdate(float deltaTime, float, float) { m_ActIcon->OnUpdate(deltaTime); }

void ZQ_FightOrder::OnOrderCompleted(float patience, float patienceMax)
{
    // The icons are told first and hidden last, since CountCandy still takes the candy's picture
    // from them.
    m_ActIcon->OnComplete(*this);
    if (patience >= PatienceForACandy * patienceMax) CountCandy();
    m_ActIcon->GetNode().SetActive(false);
}

// The candy flies from its icon, if there is one. Without the event nothing counts it.
void ZQ_FightOrder::CountCandy() const
{
    const ZQ_FightTopActBar& bar = ZQ_FightMono::Current()->TargetBar()->TopActBar();
    // Both ways add one candy; the icon decides only whether it is seen to fly.
    if (const auto* icon = m_ActIcon->GetAction(ZQ_FightOrderActIconType::CandyDreamFactory))
        bar.AddCountFlyItem(ZQEnum_ActCollectType::Candy, 1, icon->Picture());
    else
        bar.AddCount(ZQEnum_ActCollectType::Candy, 1);
}
