#include "tutorial/lessons/new_dish/ZQ_FightGuideNewFood.h"

#include "engine/time/Clock.h"
#include "tutorial/lessons/new_dish/ZQ_FightGuideFoodGuide.h"
#include "tutorial/overlay/ZQ_Guide.h"

REGISTER_COMPONENT(ZQ_FightGuideNewFood);

bool ZQ_FightGuideNewFood::ShowInLevel()
{
    const LevelView* view = TheLevel().FightMono();
    auto* guide = view ? view->GetNode().GetBelow<ZQ_FightGuideNewFood>(Node::Which::All) : nullptr;
    if (!guide || !ZQ_Guide::Enable()) return false;
    guide->Init(TheLevel().FightData()->FoodGuide2List());
    return guide->GetNode().IsActive();
}

void ZQ_FightGuideNewFood::Bind(Binder& b)
{
    b.Node("circle", m_Circle);
    b.Node("htarget", m_Htarget);
}

void ZQ_FightGuideNewFood::Init(const CF1::Helper::Rows& rows)
{
    BindNodeAndEvent(*this, GetNode());
    m_GuideList = &rows;
    OnNext();
}

// Goes on to the next step. After the last one the guide is gone.
void ZQ_FightGuideNewFood::OnNext()
{
    m_CurrentGuide = TakeNewDishStep(*m_GuideList);
    m_UpdateTick = 0;
    Show(nullptr);
    GetNode().SetActive(m_CurrentGuide);
}

// The target may not be there yet, or not any more.
void ZQ_FightGuideNewFood::Update()
{
    constexpr float BetweenLooks = 0.2f;
    if (ZQ_Guide::Active())
    {
        m_CurrentGuide = nullptr; // or a tap on the target would bring the next step
        return GetNode().SetActive(false);
    }
    m_UpdateTick -= Clock::Delta();
    if (m_UpdateTick > 0) return;
    m_UpdateTick = BetweenLooks;
    const NewDishTarget target = NewDishTarget::Find(*m_CurrentGuide);
    Show(target.Place());
    if (target) FollowTaps(target);
}

void ZQ_FightGuideNewFood::Show(const Node* target)
{
    m_Circle->SetActive(target);
    m_Htarget->SetActive(target);
    if (target) GetNode().SetPosition(target->Position().xy());
}

void ZQ_FightGuideNewFood::FollowTaps(const NewDishTarget& target)
{
    // Other slots keep the action of a step that is over.
    const Action<> next = [self = Ref<ZQ_FightGuideNewFood>(this), step = m_CurrentGuide] {
        if (!self || self->m_CurrentGuide != step) return;
        self->OnNext();
        if (!self->m_CurrentGuide) TheLevel().OnGuideTriggerContinue();
    };
    if (target.slot)
    {
        if (m_CurrentGuide->GuidesToAnySlot()) target.slot->Device().TouchActionOnceAll = true;
        return target.slot->SetTouchOnceAction(next);
    }
    for (ZQ_DeviceTool* slot : target.food->Slot()->Device().FindToolsHaveFood(m_CurrentGuide->GuidedFood()))
        slot->GetFood()->SetTouchActionOnce(next, /*all=*/true);
}

PLUG_IN(NewDishes)
{
    // A level has one kind at most.
    LevelHooks::showNewDishes.Add(
        "Tutorial", [] { return ZQ_FightGuideFoodGuide::OnCheckGuide() || ZQ_FightGuideNewFood::ShowInLevel(); });
}
