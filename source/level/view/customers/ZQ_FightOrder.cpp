#include "level/view/customers/ZQ_FightOrder.h"

#include "engine/base/Format.h"
#include "engine/drawing/Screen.h"
#include "engine/time/Clock.h"
#include "engine/ui/Text.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/run/ZQ_FightScreen.h"
#include "level/view/effects/ShrinkBack.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "level/view/kitchen/ZQ_MonoFood.h"
#include "level/view/root/ZQ_FightMono.h"

REGISTER_COMPONENT(ZQ_FightOrder);

using ServeFlag = ZQ_MonoUIFood_ServeFlag;

void ZQ_FightOrder::Bind(Binder& b)
{
    b.Node("", m_Animator);
    b.Node("pop/ItemList", m_ItemList);
    b.Node("pop/ItemList/orderItem", m_slot);
    b.Node("pop/ItemList/PatienceBar/bar_color", m_BarColor);
    b.Node("pop/ItemList/PatienceBar/bar_color/bar_light", m_BarLight);
    b.Node("pop/ItemList/PatienceBar/heart_icon", m_HeartIcon);
    b.Node("ItemFly", ItemFlyParent);
}

// ---- it comes and goes

void ZQ_FightOrder::Show(ZQ_Customer& customer, const std::array<int, 3>& foods, Appears how)
{
    constexpr double ReadingSeconds = 0.5;
    BindNodeAndEvent(*this, GetNode());
    m_customer = &customer;
    m_ShowGoodIcon = ZQ_FightManager::Instance().FightData()->LevelCfg().t == Enum_CF2_1_t::EarnLikes;
    m_readAt = Clock::GameNow() + ReadingSeconds;
    m_HeartIcon->SetActive(m_ShowGoodIcon);
    for (const int food : foods)
        if (food > 0) AddFood(food);
    GetNode().SetActive(true);
    m_Animator->Play("Order_in", how == Appears::AtOnce ? 1 : 0);
}

void ZQ_FightOrder::PlaceBeside(const ZQ_Customer& customer)
{
    const ZQ_CustomerPosCfg& room = ZQ_FightScreen::CustomerScaleConfig();
    // On a pad they sit so close that bubbles have to hang above the heads of their neighbours.
    const float above = ZQ_FightScreen::IsPad() ? 1 : 0;
    const Vec2 offset{room.OrderOffX, above + room.OrderY * std::floor(Screen::Aspect())};
    const Node* guests = ZQ_FightManager::Instance().FightMono()->CustomerRoot();
    GetNode().SetPosition(guests->ToWorld().Apply(customer.Position().xy()) + offset);
    GetNode().SetScale(room.OrderScale);
}

void ZQ_FightOrder::AddFood(int foodId)
{
    Node& line = m_slot->Copy(m_ItemList);
    auto& place = line.GetOrAdd<ZQ_FightOrderContainer>();
    if (place.Init(foodId))
    {
        m_OrderContainers.emplace_back(&place);
        return line.SetActive(true);
    }
    line.Destroy();
    ZQDebug::LogError(Format("PI:{0},找不到菜品UI:{1}", m_customer->OrderPositionID(), foodId));
}

void ZQ_FightOrder::Hide()
{
    m_customer = nullptr;
    ZQAnimatorExt::Play(*m_Animator, "Order_out", {&GetNode(), &Node::Destroy});
}

// ---- dishes

ZQ_FightOrderContainer* ZQ_FightOrder::GetServeFoodById(int foodId) const
{
    for (ZQ_FightOrderContainer* place : m_OrderContainers)
        if (place->Id() == foodId && place->ServeFlag == ServeFlag::WaitServe) return place;
    return nullptr;
}

bool ZQ_FightOrder::WantFood(int foodId) const { return Clock::GameNow() >= m_readAt && GetServeFoodById(foodId); }

std::vector<int> ZQ_FightOrder::GetServeFoodList() const
{
    std::vector<int> foods;
    for (const ZQ_FightOrderContainer* place : m_OrderContainers)
        if (place->ServeFlag == ServeFlag::WaitServe) foods.push_back(place->Id());
    return foods;
}

bool ZQ_FightOrder::HasRequestFoodOrAnimation() const
{
    return std::ranges::any_of(m_OrderContainers, [](const ZQ_FightOrderContainer* place) {
        return place->ServeFlag == ServeFlag::WaitServe || place->ServeFlag == ServeFlag::MarkServe;
    });
}

void ZQ_FightOrder::OnServeFood(ZQ_Food& food)
{
    ZQ_FightOrderContainer* place = GetServeFoodById(food.Id());
    if (!place) place = GetServeFoodById(food.ServeFoodId());
    if (!place || !food.FoodObject())
        return ZQDebug::LogError(
            Format("FoodID:{0},PI:{1},ZQ_FightOrder.OnServeFood:foodui==null||food.m_FoodObject==null", food.Id(),
                   m_customer ? m_customer->OrderPositionID() : 0));
    // As large as it lies in the kitchen, whose measure is that of the world.
    constexpr float PixelsPerUnit = 100;
    const Node& from = food.FoodObject()->GetNode();
    Node& copy = place->Dish().Copy(ItemFlyParent);
    copy.SetPosition(from.Position().xy());
    copy.SetWorldScale(from.WorldScale() / PixelsPerUnit);
    Fly(copy, *place, food.Id());
    ZQ_FightManager::Instance().OnTriggerCombo(*this);
}

Task<bool> ZQ_FightOrder::Fly(Node& copy, ZQ_FightOrderContainer& place, int foodId, float speed)
{
    place.ServeFlag = ServeFlag::MarkServe;
    const bool hasMoreFood = HasRequestFood();
    const Completion<bool> landed;
    auto& flight = copy.Add<ZQ_FightOrderItemAni>();
    flight.SetTarget(place.Dish(), speed);
    flight.SetCompletedTrigger([landed] { landed.Set(true); });
    co_await landed;
    place.OnTriggerGetFood();
    if (m_customer) m_customer->OnServeFood(foodId, {.dish = &place.Dish(), .hasMoreFood = hasMoreFood});
    co_return hasMoreFood;
}

Task<> ZQ_FightOrder::OnUseItemServeFood(Enum_CD0_GConfig_data item, int foodId, const Node& icon)
{
    constexpr float Wand = 5, Hat = 1.5f;
    ZQ_FightOrderContainer* place = m_customer ? GetServeFoodById(foodId) : nullptr;
    if (!place)
    {
        const int seat = m_customer ? m_customer->OrderPositionID() : 0;
        ZQDebug::LogError(Format("PI:{0},ZQ_FightOrder.OnUseItemServeFood:foodui==null", seat));
        co_return;
    }
    m_customer->TriggerPatienceUseItem(true);
    const bool isHat = item == Enum_CD0_GConfig_data::MagicHat;
    Node& copy = isHat ? Node::New("hat", ItemFlyParent) : icon.Copy(ItemFlyParent);
    copy.SetPosition(isHat ? place->Dish().Position() : icon.Position());
    copy.SetWorldScale(icon.WorldScale());
    const bool hasMoreFood = co_await Fly(copy, *place, foodId, isHat ? Hat : Wand);
    if (hasMoreFood && m_customer) m_customer->TriggerPatienceUseItem(false);
    ZQ_FightMonoRes::PlayEffectOnce("eff_bling", place->GetNode(), 1);
    ZQ_FightManager::Instance().OnTriggerCombo(*this);
}

// It outlives the bubble, which may have been the guest's last dish.
void ZQ_FightOrder::ShowCombo(int count, int coins)
{
    constexpr float Seconds = 1.6f;
    Node* effect = ZQ_FightMonoRes::PlayEffectOnce("combo", *GetNode().Parent(), Seconds);
    if (!effect) return;
    effect->SetPosition(m_ItemList->WorldBox().Center());
    effect->Find("pop/count")->Get<Text>()->SetText("x" + std::to_string(count));
    effect->Find("pop/coins")->Get<Text>()->SetText("+" + std::to_string(coins));
}

// ---- patience

void ZQ_FightOrder::OnUpdatePatience(float patience, float percent)
{
    constexpr float Visible = 0.005f;
    const Band band = percent >= 0.5f ? Band::Green : percent >= 0.2f ? Band::Yellow : Band::Red;
    if (band != m_ColorIndex) Paint(band);

    Node& bar = m_BarColor->GetNode();
    const float shown = std::min(1.0f, percent);
    if (std::abs(bar.GetAnchors().max.y - shown) > Visible) bar.SetAnchors({{0, 0}, {1, shown}});
    const int goodSeconds = ZQ_FightManager::Instance().FightData()->PatienceGoodSeconds();
    m_HeartIcon->SetActive(m_ShowGoodIcon && patience >= static_cast<float>(goodSeconds));
}

void ZQ_FightOrder::FlyToPatienceBar(const Node& icon, Action<Node&> landed)
{
    Node& copy = icon.Copy(ItemFlyParent);
    copy.SetPosition(icon.Position());
    auto& flight = copy.Add<ZQ_FightItemUseAni>();
    flight.SetTarget(*m_HeartIcon);
    flight.SetScale(m_HeartIcon->WorldScale() * 0.7f, m_HeartIcon->WorldScale() * 0.5f);
    flight.SetCompletedTrigger([landed, bar = m_HeartIcon->Parent()] { landed(*bar); });
}

void ZQ_FightOrder::Paint(Band band)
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
    m_Animator->SetBool("Warning", band == Band::Red);
}

void ZQ_FightOrder::OnTriggerServeOrderGood() { m_HeartIcon->SetScale(2.2f); }

void ZQ_FightOrder::Update()
{
    if (m_customer) PlaceBeside(*m_customer);
    if (m_HeartIcon) ShrinkBack(*m_HeartIcon);
}
