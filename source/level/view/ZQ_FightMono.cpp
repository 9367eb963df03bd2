/*
 * Builds the view of a level and then drives its run. Init binds the nodes, puts the kitchen into
 * the scene, joins its devices to the run's data and last hands over the food and customers
 * present at the start. From then on Update passes the frame time to ZQ_FightManager, which owns
 * the run.
 */
#include "level/view/ZQ_FightMono.h"

#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "framework/ZQDebug.h"
#include "level/engine/ZQ_FightManager.h"
#include "level/view/LookByLevel.h"
#include "level/view/ZQ_FightLvMonoAdapter.h"
#include "level/view/ZQ_MonoDevice.h"

void ZQ_FightMono::Bind(Binder& b)
{
    b.Node("Scene", m_Scene);
    b.Node("KitchenCustomerManager", m_CustomerRoot);
    b.Node("", m_FightResource_Public);
    b.Node("fight_ui", m_FightUICanvas);
    b.Node("fight_ui/ContainerProgressbar", m_ContainerProgressbar);
}

void ZQ_FightMono::Init(const Template& kitchen)
{
    BindNodeAndEvent(*this, GetNode());
    m_CustomerRoot = GetNode().Child("KitchenCustomerManager");
    m_OrderList = GetNode().GetBelow<CustomerOrderList>(Node::Which::All);
    m_TopTargetBar = GetNode().GetBelow<LevelTargetBar>(Node::Which::All);
    if (m_FightUICanvas) m_FightUICanvas->SetCamera(Camera::Main());
    // Has to come before InitDevice, which finds the devices by searching the nodes below this
    // one.
    m_FightLvMono = kitchen.Instantiate(m_Scene).Get<ZQ_FightLvMono>();
    // Without a kitchen neither devices nor starting data are set up.
    if (!m_FightLvMono) return ZQDebug::LogError("ZQ_FightMono.Init m_FightLvMono is null!");
    m_FightLvMono->GetNode().GetOrAdd<ZQ_FightLvMonoAdapter>().Init(m_CustomerRoot);
    InitDevice();
    InitDataBeforeFightStart();
}

void ZQ_FightMono::InitDevice()
{
    const ZQ_FightDataManager& run = *ZQ_FightManager::Instance().FightData();
    const std::vector<ZQ_MonoDevice*> places = GetNode().AllBelow<ZQ_MonoDevice>(Node::Which::All);
    for (ZQ_MonoDevice* place : places) place->Init(run.GetDeviceById(place->Id()));
    // A second pass, so that all places have their device before the first animation is bound.
    for (ZQ_MonoDevice* place : places) place->BindAnimation();
    LookByLevel::InitBelow(GetNode());
}

void ZQ_FightMono::InitDataBeforeFightStart()
{
    ZQ_FightDataManager& run = *ZQ_FightManager::Instance().FightData();
    // The rows are of two kinds: food that lies in a device at the start, given by p1 and p2, and
    // customers, for whom the whole row is passed on.
    for (const CF2_2* row : run.Config().m_CF2_2_LevelCfg.GetLvCfgList(run.LevelCfg().id))
        if (row->p == Enum_CF2_2_p::FoodInDeviceAtStart)
            run.OnInitFoodBeforeStartFight(row->p1, row->p2);
        else
            run.OnInitCustomerBeforeStartFight(*row);
}

void ZQ_FightMono::Update() { ZQ_FightManager::Instance().OnUpdate(Clock::Delta()); }
