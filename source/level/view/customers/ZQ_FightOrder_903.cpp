/*
 * Runs the memory game as a small state machine whose clock is OnUpdate. Once the bubble has been
 * shown, it goes from ShowingAll through AllHidden to Revealing, and stays there until a tap leads
 * to Tapped and back. Enter switches the phases: it resets the phase clock and the search
 * position, and sets what the slots display. Served dishes and empty slots drop out by themselves,
 * because a slot refuses to cover anything but a waiting dish.
 */
#include "level/view/customers/ZQ_FightOrder_903.h"

#include "framework/scene/ZQAnimatorExt.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "level/view/root/ZQ_FightMono.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(ZQ_FightOrder_903);

void ZQ_FightOrder_903::Bind(Binder& b)
{
    ZQ_FightOrder::Bind(b);
    b.Node("GuideFinger", m_GuideFinger);
    b.Node("EffectFrozen", m_EffectFrozen);
    b.Button("touchevent", this, &ZQ_FightOrder_903::OnBtn_touchevent, {.quick = true, .scale = false});
    b.Animation("EffectFrozen", "EffectFrozen_in");
}

// ---- the game

void ZQ_FightOrder_903::OnShowCompleted() { Enter(Phase::ShowingAll); }

// The finger's clock isn't reset on the way into the hidden phases, so the time without a tap adds
// up across AllHidden and Revealing.
void ZQ_FightOrder_903::Enter(Phase phase)
{
    m_ShowState = phase;
    m_TimeUpdate = 0;
    m_CurrentShowIndex = 0;
    if (phase == Phase::AllHidden || phase == Phase::Revealing) return HideAllFood();
    ShowAllFood();
    ShowFinger(false);
}

void ZQ_FightOrder_903::OnUpdate(float deltaTime, float patience, float patienceMax)
{
    ZQ_FightOrder::OnUpdate(deltaTime, patience, patienceMax);
    m_TimeUpdate += deltaTime;
    if (m_ShowState == Phase::AllHidden || m_ShowState == Phase::Revealing) m_TimeFingerUpdate += deltaTime;
    switch (m_ShowState)
    {
    case Phase::ShowingAll:
        if (m_TimeUpdate >= SHOW_ALL_TIME) Enter(Phase::AllHidden);
        break;
    case Phase::AllHidden:
        if (m_TimeUpdate >= HIDE_ALL_TIME) Enter(Phase::Revealing);
        break;
    case Phase::Revealing:
        // The phase starts with the dishes hidden and the clock at 0, so the first one appears a
        // turn later: 1.5 s shown, 1 s hidden and 1 s of waiting make about 3.5 s.
        if (m_TimeUpdate >= SHOW_SINGLE_TIME) RevealNext();
        break;
    case Phase::Tapped:
        if (m_TimeUpdate >= TOUCH_ALL_TIME) Enter(Phase::Revealing);
        break;
    }
    // ShowFinger restarts this clock, so the finger blinks: without a tap it comes about 2 s after
    // the dishes were hidden, and goes 2 s later.
    if (m_TimeFingerUpdate >= FINGER_SHOW_TIME) ShowFinger(!m_GuideFinger->IsActiveSelf());
}

// Between two dishes, all are hidden for one turn.
void ZQ_FightOrder_903::RevealNext()
{
    m_TimeUpdate = 0;
    if (m_CurrentContainer) return HideCurrentFood();
    const int count = static_cast<int>(m_OrderContainers.size());
    // Goes once around the slots and skips those that aren't waiting. With slot 1 of 0 to 2
    // served, the turns are: reveal 0, hide, reveal 2, hide, reveal 0. If none is waiting, nothing
    // is revealed.
    for (int i = 0; i < count; i++)
        if (const int index = (m_CurrentShowIndex + i) % count; m_OrderContainers[index]->CanShowQuestion())
        {
            m_CurrentShowIndex = (index + 1) % count;
            return ShowFood(index);
        }
}

void ZQ_FightOrder_903::OnBtn_touchevent()
{
    // A tap during Tapped is ignored, so it doesn't prolong the view. Afterwards the revealing
    // starts over at slot 0.
    if (m_ShowState == Phase::Revealing) Enter(Phase::Tapped);
}

void ZQ_FightOrder_903::ShowFinger(bool show)
{
    m_TimeFingerUpdate = 0;
    m_GuideFinger->SetActive(show);
}

// ---- the slots

static void Reveal(ZQ_FightOrderContainer& slot, bool isShown)
{
    slot.ShowQuestion(!isShown);
    slot.ShowFood(isShown);
}

void ZQ_FightOrder_903::ShowAllFood()
{
    for (ZQ_FightOrderContainer* slot : m_OrderContainers) Reveal(*slot, /*isShown=*/true);
}

void ZQ_FightOrder_903::HideAllFood()
{
    for (ZQ_FightOrderContainer* slot : m_OrderContainers) Reveal(*slot, /*isShown=*/false);
    // Otherwise the next turn of RevealNext would hide this slot again instead of revealing one.
    m_CurrentContainer = nullptr;
}

void ZQ_FightOrder_903::ShowFood(int showIndex)
{
    m_CurrentContainer = m_OrderContainers[showIndex];
    Reveal(*m_CurrentContainer, /*isShown=*/true);
}

void ZQ_FightOrder_903::HideCurrentFood() { Reveal(*std::exchange(m_CurrentContainer, nullptr), /*isShown=*/false); }

// ---- the frost

// No member, because it outlives the bubble.
static Task<> SendFrostToComboMeter(Ref<Node> frost, Ref<ZQ_FightTopTargetBar> bar)
{
    constexpr float Speed = 2;
    constexpr Vec2 FullSize{1, 1}, HalfSize{0.5f, 0.5f};
    co_await ZQAnimatorExt::PlayAsync(frost->GetOrAdd<Animator>(), "EffectFrozen_in");
    const Node& timer = bar->TimebgTransform();
    // The corner at the timer's x and the frost's y, which bends the path: from (0, 0) to (3, 4)
    // it is (3, 0).
    const Vec2 control{timer.Position().x, frost->Position().y};
    auto& flight = frost->Add<ZQ_FightSkillFlyAni>();
    flight.SetTarget(timer, control, control, Speed);
    flight.SetScaleControl(frost->Scale(), HalfSize, FullSize, FullSize, ZQ_FightSkillFlyAni::Space::Local);
    flight.SetCompletedTrigger({bar.Get(), &ZQ_FightTopTargetBar::EnableComboFreeze});
}

void ZQ_FightOrder_903::OnOrderCompleted(float patience, float patienceMax)
{
    ZQ_FightOrder::OnOrderCompleted(patience, patienceMax);
    ShowFinger(false);
    PlayFrozenEffect();
}

void ZQ_FightOrder_903::PlayFrozenEffect() const
{
    ZQ_FightTopTargetBar* bar = ZQ_FightMono::Current()->TargetBar();
    if (!bar) return;
    // The copy hangs below the combo meter, so it stays when the bubble is destroyed. Position and
    // world scale are carried over because the parent differs.
    Node& frost = m_EffectFrozen->Copy(&bar->ComboParent());
    frost.SetPosition(m_EffectFrozen->Position().xy());
    frost.SetWorldScale(m_EffectFrozen->WorldScale());
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::DetectiveSnowflakes);
    SendFrostToComboMeter(&frost, bar).BelongTo(frost);
}
