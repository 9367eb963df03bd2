#include "level/view/root/ZQ_FightMono.h"

#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/hud/ZQ_FightTargetBar.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/kitchen/ZQ_MonoDevice.h"
#include "level/view/root/ZQ_FightLvMonoAdapter.h"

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

void ZQ_FightMono::Init(const Template& kitchen)
{
    BindNodeAndEvent(*this, GetNode());
    m_OrderList = GetNode().GetBelow<CustomerOrderList>(Node::Which::All);
    m_TopTargetBar = GetNode().GetBelow<LevelTargetBar>(Node::Which::All);
    m_FightLvMono = kitchen.Instantiate(m_Scene).Get<ZQ_FightLvMono>();
    if (!m_FightLvMono) return ZQDebug::LogError("ZQ_FightMono.Init m_FightLvMono is null!");
    m_FightLvMono->GetNode().GetOrAdd<ZQ_FightLvMonoAdapter>().Init(m_CustomerRoot);
    InitDevice();
    if (m_BtnPause) m_BtnPause->SetActive(false);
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

// ---- breaks

void ZQ_FightMono::OnBtn_Pause() { ZQ_FightManager::Instance().OnShowPauseDialog(); }
void ZQ_FightMono::AppPaused(bool) { ZQ_FightManager::Instance().OnPause(); }
void ZQ_FightMono::AppFocused(bool) { ZQ_FightManager::Instance().OnPause(); }

bool ZQ_FightMono::OnEscapePressed()
{
    ZQ_FightManager::Instance().OnPause();
    return true;
}
