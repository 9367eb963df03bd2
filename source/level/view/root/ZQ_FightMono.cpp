#include "level/view/root/ZQ_FightMono.h"

#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/hud/ZQ_FightTargetBar.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/kitchen/ZQ_MonoDevice.h"
#include "level/view/kitchen/ZQ_MonoFood.h"
#include "level/view/kitchen/ZQ_MonoProgressbar.h"
#include "level/view/root/ZQ_FightLvMonoAdapter.h"

PLUG_IN(LevelView)
{
    LevelHooks::createView.Add("Fight", [](Node& root) -> LevelView* { return &root.Add<ZQ_FightMono>(); });
}

void ZQ_FightMono::Bind(Binder& b)
{
    b.Node("Scene", m_Scene);
    b.Node("KitchenCustomerManager", m_CustomerRoot);
    b.Node("", m_FightResource_Public);
    b.Node("fight_ui/ContainerProgressbar", m_ContainerProgressbar);
    b.Node("fight_ui/btn_pause/ani/btn_pause", m_BtnPause);
    b.Node("ParticleCanvas/eff_win", m_Eff_Win);
    b.Button("fight_ui/btn_pause/ani/btn_pause", this, &ZQ_FightMono::OnBtn_Pause);
}

bool ZQ_FightMono::Init(const Template& kitchen)
{
    BindNodeAndEvent(*this, GetNode());
    m_OrderList = GetNode().GetBelow<CustomerOrderList>(Node::Which::All);
    m_TopTargetBar = GetNode().GetBelow<LevelTargetBar>(Node::Which::All);
    m_FightLvMono = kitchen.Instantiate(m_Scene).Get<ZQ_FightLvMono>();
    if (!m_FightLvMono) return ZQDebug::LogError("ZQ_FightMono.Init m_FightLvMono is null!"), false;
    m_FightLvMono->GetNode().GetOrAdd<ZQ_FightLvMonoAdapter>().Init(m_CustomerRoot);
    InitDevice();
    if (m_BtnPause) m_BtnPause->SetActive(false);
    return true;
}

void ZQ_FightMono::InitDevice()
{
    const ZQ_FightDataManager& run = *ZQ_FightManager::Instance().FightData();
    const std::vector<ZQ_MonoDevice*> places = GetNode().AllBelow<ZQ_MonoDevice>(Node::Which::All);
    for (ZQ_MonoDevice* place : places) place->Init(run.GetDeviceById(place->Id()));
    for (ZQ_MonoDevice* place : places) place->BindAnimation();
    LookByLevel::InitBelow(GetNode());
}

void ZQ_FightMono::InitDataBeforeFightStart()
{
    ZQ_FightDataManager& run = *ZQ_FightManager::Instance().FightData();
    for (const CF2_2* row : run.Config().m_CF2_2_LevelCfg.GetLvCfgList(run.LevelCfg().id))
        if (row->p == Enum_CF2_2_p::FoodInDeviceAtStart)
            run.OnInitFoodBeforeStartFight(row->p1, row->p2);
        else
            run.OnInitCustomerBeforeStartFight(*row);
}

void ZQ_FightMono::Show()
{
    GetNode().SetActive(true);
    InitDataBeforeFightStart(); // now all has its place on the screen
}

bool ZQ_FightMono::HasGoalPanel() const { return GetNode().GetBelow<ZQ_FightTargetBar>(); }

// The first two levels are so short that nobody should leave them by accident.
void ZQ_FightMono::StartFight()
{
    const bool isLong = ZQ_FightManager::CostsEnergy(ZQ_FightManager::Instance().CurrentLevel());
    if (m_BtnPause) m_BtnPause->SetActive(isLong);
}

void ZQ_FightMono::ShowWin()
{
    if (m_Eff_Win) m_Eff_Win->SetActive(true);
}

void ZQ_FightMono::Started()
{
    ZQInputController::ClearBackSpaceListener();
    ZQInputController::AddEscapeListener(this);
}

void ZQ_FightMono::Update() { ZQ_FightManager::Instance().OnUpdate(Clock::Delta()); }

// ---- resources

FoodView* ZQ_FightMono::CreateFood(int foodId, Node& parent) const
{
    const Node* original = m_FightLvMono ? m_FightLvMono->GetFoodById(foodId) : nullptr;
    if (!original) return nullptr;
    Node& node = original->Copy(&parent);
    node.SetName(std::to_string(foodId));
    node.SetLocalPosition({});
    return &node.GetOrAdd<ZQ_MonoFood>();
}

ProgressbarView* ZQ_FightMono::CreateProgressbar(std::string_view name) const
{
    const Node* original = Resources() ? Resources()->GetProgressbarByName(name) : nullptr;
    return original ? &original->Copy(m_ContainerProgressbar).GetOrAdd<ZQ_MonoProgressbar>() : nullptr;
}

Node* ZQ_FightMono::PlayEffect(std::string_view name, Node& parent) const
{
    return ZQ_FightMonoRes::PlayEffect(name, parent);
}

void ZQ_FightMono::PlayEffectOnce(std::string_view name, Node& parent, float seconds) const
{
    ZQ_FightMonoRes::PlayEffectOnce(name, parent, seconds);
}

void ZQ_FightMono::PlayEffectOnceAndFollow(std::string_view name, Node& target, float seconds) const
{
    ZQ_FightMonoRes::PlayEffectOnceAndFollow(name, target, seconds);
}

// ---- breaks

void ZQ_FightMono::OnBtn_Pause() { ZQ_FightManager::Instance().OnShowPauseDialog(); }
void ZQ_FightMono::AppPaused(bool) { ZQ_FightManager::Instance().OnPause(); }
void ZQ_FightMono::AppFocused(bool) { ZQ_FightManager::Instance().OnPause(); }

bool ZQ_FightMono::OnEscapePressed()
{
    ZQ_FightManager::Instance().OnPause();
    return true;
}
