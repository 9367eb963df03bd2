/*
 * Runs the view of a level from its construction to the winning effect. Init binds the nodes, puts
 * the kitchen under m_Scene, fits it to the screen and then sets up the HUD and the devices; Show
 * adds the foods and customers that are present from the start, and StartFight decides on the
 * pause button. Update advances the level and refreshes the top bar. The run's data is fetched
 * from TheLevel() wherever it is needed and may be null during setup. Foods, progress bars and
 * effects are copied from templates on request.
 */
#include "level/view/root/ZQ_FightMono.h"

#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/kitchen/ZQ_FightDeviceTip.h"
#include "level/view/kitchen/ZQ_MonoDevice.h"
#include "level/view/kitchen/ZQ_MonoFood.h"
#include "level/view/kitchen/ZQ_MonoProgressbar.h"
#include "level/view/root/ZQ_FightLvMonoAdapter.h"
#include "ui/language/ZQUILangText.h"

PLUG_IN(LevelView)
{
    LevelHooks::createView.Add("Fight", [](Node& root) -> LevelView* { return &root.Add<ZQ_FightMono>(); });
}

// The game's very first levels start without the goal panel.
static bool SkipsGoalPanel(const ZQ_FightDataManager& run)
{
    constexpr int FirstLevelWithPanel = 5;
    // Levels 1 to 4 of the first kitchen in the first world skip the panel; level 5 is the first
    // to have it.
    return run.Config().WorldId == 1 && run.Config().KitchenId == 1 && run.LevelCfg().lv < FirstLevelWithPanel;
}

ZQ_FightMono* ZQ_FightMono::Current() { return TheLevel().FightMono<ZQ_FightMono>(); }

void ZQ_FightMono::Bind(Binder& b)
{
    b.Node("", m_FightResource_Public);
    b.Node("Scene", m_Scene);
    b.Node("KitchenCustomerManager", m_CustomerRoot);
    b.Node("TargetBar", m_TargetBar);
    b.Node("fight_ui", m_FightUICanvas);
    b.Node("fight_ui/topbar", m_TopTargetBar);
    b.Node("fight_ui/OrderList", m_OrderList);
    b.Node("fight_ui/UseItemGroup", m_TopItemBufBar);
    b.Node("fight_ui/UseItemShowAni", m_ItemBufAni);
    b.Node("fight_ui/props_line", m_ItemList);
    b.Node("fight_ui/UICanvasUseItemTip", m_UseItemAni);
    b.Node("fight_ui/FlyAniContainer", m_FlyAniContainer);
    b.Node("fight_ui/ContainerProgressbar", m_ContainerProgressbar);
    b.Node("fight_ui/ContainerCombo", m_ContainerCombo);
    b.Node("fight_ui/btn_pause", m_BtnPauseRoot);
    b.Node("fight_ui/btn_pause/ani/btn_pause", m_BtnPause);
    b.Node("fight_ui_sp/Canvas_CloseTarget/CloseTarget", m_CloseTarget);
    b.Node("fight_ui_sp/Canvas_CloseTarget/CloseTarget/Text", m_closeText);
    b.Node("ParticleCanvas/eff_win", m_Eff_Win);
    // This is the one part bound as optional, hence the null check in InitHud.
    b.Optional("fight_ui/DataModeTip", m_GameDataModeTip);
    b.Node("Prefab/combo", m_ComboPrefab);
    b.Button("fight_ui/btn_pause/ani/btn_pause", this, &ZQ_FightMono::OnBtn_Pause);
}

// ---- building

bool ZQ_FightMono::Init(const Template& kitchen)
{
    // Binding fills the references that the rest of Init dereferences, so it has to come first.
    BindNodeAndEvent(*this, GetNode());
    m_FightResource_Public->Init();
    // The kitchen must be in place under m_Scene before InitDevice runs, since that searches the
    // tree below this node for device holders.
    m_FightLvMono = kitchen.Instantiate(m_Scene).GetBelow<ZQ_FightLvMono>();
    if (!m_FightLvMono)
    {
        ZQDebug::LogError("ZQ_FightMono.Init m_FightLvMono is null!");
        return false;
    }
    m_FightLvMono->InitDecorationItems();
    // A kitchen whose template already carries the adapter keeps its own values; otherwise one
    // with the defaults is added.
    auto& adapter = m_FightLvMono->GetNode().GetOrAdd<ZQ_FightLvMonoAdapter>();
    adapter.Init(m_CustomerRoot);
    // Fits at once instead of waiting for the adapter's first Update. The request made by its Init
    // stays set, so that Update fits once more.
    adapter.OnUpdateAdapter();
    InitHud();
    InitDevice();
    return true;
}

void ZQ_FightMono::InitHud()
{
    constexpr int LastGuest = 9400024, TimeIsUp = 9402804;
    const ZQ_FightDataManager* run = TheLevel().FightData();
    m_TargetBar->Init();
    // Show looks at this switch later, and starts the panel without its animation when it is off.
    if (run && SkipsGoalPanel(*run)) m_TargetBar->GetNode().SetActive(false);
    m_CloseTarget->SetActive(false);
    // The closing notice depends on how the level ends: a timed level announces that the time is
    // up, the others the last guest.
    if (run) m_closeText->OnSetLanCfgId(run->LevelCfg().m == Enum_CF2_1_m::TimeMode ? TimeIsUp : LastGuest);
    m_TopTargetBar->Init();
    m_TopTargetBar->SetCloseTargetObj(m_CloseTarget);
    m_TopTargetBar->SetFlyContainer(m_FlyAniContainer);
    m_OrderList->Init();
    m_TopItemBufBar->Init(*m_ItemBufAni);
    m_ItemBufAni->Init();
    m_ItemList->Init(m_BtnPauseRoot, *m_FightUICanvas);
    if (m_GameDataModeTip) m_GameDataModeTip->SetActive(!ZQ_FightDataLoader::Instance().LoadFromLocal);
    // The button stays hidden until StartFight decides whether this level has one.
    m_BtnPause->SetActive(false);
}

void ZQ_FightMono::InitDevice()
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run) return ZQDebug::LogError("InitDevice ZQ_FightManager.Instance.FightData is null");

    // The list is taken before the loop below switches holders off, and the two passes over the
    // links reuse it.
    const std::vector<ZQ_MonoDevice*> holders = GetNode().AllBelow<ZQ_MonoDevice>(Node::Which::All);
    for (ZQ_MonoDevice* holder : holders)
    {
        holder->CheckID();
        ZQ_Device* device = run->GetDeviceById(holder->Id);
        // A holder without a device in this run stays visible only if it has a locked look to
        // show; otherwise it is switched off and left unbound.
        holder->GetNode().SetActive(device || holder->ShowLockObject);
        if (device)
        {
            ZQDebug::Log(Format("初始化设备:{0},LV:{1}", holder->Id, device->Lv));
            holder->BindData(*device);
            holder->Init();
        }
        else if (holder->ShowLockObject)
            holder->ShowUnlock();
    }
    // Links lead from one device to another, so all of them have to be built first.
    for (ZQ_MonoDevice* holder : holders) holder->ClearBindAnimation();
    // This is a pass of its own, so that no holder is cleared after another has begun to link.
    for (ZQ_MonoDevice* holder : holders) holder->BindAnimation();
    LookByLevel::InitBelow(*m_Scene);
    ZQ_FightDeviceTip::OnHideTipIM();
}

void ZQ_FightMono::Show()
{
    GetNode().SetActive(true);
    InitDataBeforeFightStart(); // only now: order bubbles need the HUD's canvas to be placed
    // IsActiveSelf reads the panel's own switch, which InitHud turned off for the levels that skip
    // it.
    if (!m_TargetBar->GetNode().IsActiveSelf()) m_TargetBar->StartWithOutAnimation();
}

void ZQ_FightMono::InitDataBeforeFightStart()
{
    ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run) return ZQDebug::LogError("InitCustomer ZQ_FightManager.Instance.FightData is null");
    // The rows are applied in table order, so foods and customers may alternate; rows of other
    // kinds are ignored here.
    for (const CF2_2* row : run->LevelCfgDetailList())
    {
        if (row->kind == Enum_CF2_2_p::FoodInDeviceAtStart) run->OnInitFoodBeforeStartFight(row->device, row->food);
        if (row->kind == Enum_CF2_2_p::CustomerOrderingInShop) run->OnInitCustomerBeforeStartFight(*row);
    }
}

// ---- playing

void ZQ_FightMono::Started()
{
    // Earlier listeners are removed first, so that the back key reaches the level and not a screen
    // from before it.
    ZQInputController::ClearBackSpaceListener();
    ZQInputController::AddEscapeListener(this);
}

void ZQ_FightMono::StartFight()
{
    // At their first star, the first two levels are free, and have no pause button.
    m_BtnPause->SetActive(ZQ_FightManager::CostsEnergy(TheLevel().CurrentLevel()));
}

void ZQ_FightMono::Update()
{
    constexpr int FramesPerRefresh = 2;
    TheLevel().OnUpdate(Clock::Delta());
    // The counter runs 1, 0, 1, 0, so the HUD is refreshed on every second frame, while the level
    // above advances on each one.
    m_UpdateFrame = (m_UpdateFrame + 1) % FramesPerRefresh;
    if (m_UpdateFrame == 0) OnUpdateUI();
}

void ZQ_FightMono::OnUpdateUI()
{
    if (m_TopTargetBar) m_TopTargetBar->OnUpdateUI();
}

void ZQ_FightMono::ClearScene() { m_BtnPause->SetActive(false); }
void ZQ_FightMono::ShowWin() { m_Eff_Win->SetActive(true); }

void ZQ_FightMono::HideHud()
{
    constexpr float Seconds = 0.15f;
    // The closing notice lies under fight_ui_sp, outside the main HUD canvas, so it needs a fade
    // of its own. Both nodes are only faded here, not switched off.
    for (Node* part : {&m_FightUICanvas->GetNode(), m_CloseTarget.Get()}) Tween(*part).Then(FadeTo(*part, 0), Seconds);
}

void ZQ_FightMono::OnShowItemTip(Enum_CD0_GConfig_data item) { m_UseItemAni->OnShowItemTip(item); }

// ---- resources

FoodView* ZQ_FightMono::CreateFood(int foodId, Node& parent) const
{
    if (!m_FightLvMono) return nullptr;
    // The kitchen supplies the template together with the ids of its parts, which are handed to
    // the copy below. A dish without a template gives null, so callers have to check.
    const auto [original, partIds] = m_FightLvMono->GetFoodTemplate(foodId, ZQ_FightLvMono::Place::Kitchen);
    if (!original) return nullptr;
    Node& node = original->Copy(&parent);
    node.SetName(std::to_string(foodId));
    node.SetLocalPosition({});
    // The template need not carry the component itself; a copy without one gets it here.
    auto& food = node.GetOrAdd<ZQ_MonoFood>();
    food.SetOwnParts(partIds);
    return &food;
}

ProgressbarView* ZQ_FightMono::CreateProgressbar(std::string_view name) const
{
    const Node* original = Resources()->GetProgressbarByName(name);
    // The template is checked before it is copied, so that a failure leaves no stray node in the
    // container.
    if (!original || !original->Get<ZQ_MonoProgressbar>()) return nullptr;
    auto* bar = original->Copy(m_ContainerProgressbar).Get<ZQ_MonoProgressbar>();
    bar->Init();
    return bar;
}

Node& ZQ_FightMono::CreateComboEffect() const { return m_ComboPrefab->Copy(m_ContainerCombo); }

Node* ZQ_FightMono::PlayEffect(std::string_view name, Node& parent) const
{
    // The static helpers find their templates through Current(), not through this object, so an
    // effect plays only while that returns a view.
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

// ---- pausing

void ZQ_FightMono::OnBtn_Pause() { TheLevel().OnShowPauseDialog(); }
void ZQ_FightMono::AppPaused(bool paused) { paused ? TheLevel().OnPause() : TheLevel().OnResume(); }
// The argument is ignored: gaining the focus pauses just as losing it does, and only
// AppPaused(false) resumes.
void ZQ_FightMono::AppFocused(bool) { TheLevel().OnPause(); }

bool ZQ_FightMono::OnEscapePressed()
{
    // The back key takes the same way as a change of focus, whereas the button asks for the dialog
    // directly.
    TheLevel().OnPause();
    return true;
}
