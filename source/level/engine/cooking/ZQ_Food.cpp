#include "level/engine/cooking/ZQ_Food.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/scene/Node.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"

namespace
{
const CF4* FoodRow(int id)
{
    const ZQ_FightConfig* config = TheLevel().FightConfig();
    return config ? config->GetFoodCfgById(id) : nullptr;
}
} // namespace

ZQ_Food::ZQ_Food(int id, int deviceId) : m_id(id), m_deviceId(deviceId), m_Cfg(FoodRow(id)) {}

ZQ_DeviceTool* ZQ_Food::Slot() const { return m_DeviceTool; }
void ZQ_Food::PutOn(ZQ_DeviceTool& slot) { m_DeviceTool = &slot; }

int ZQ_Food::Lv() const
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    return std::max(1, run ? run->GetFoodLvById(m_id) : 1);
}

int ZQ_Food::GetMaxSize() const
{
    const ZQ_FightConfig* config = TheLevel().FightConfig();
    return std::max(1, config ? config->GetDynamicParamInt("sc", m_id) : 1);
}

// ---- cooking and burning

void ZQ_Food::SetRecipe(const CF5& recipe)
{
    m_Recipe = &recipe;
    m_CookingTime = 0;
}

float ZQ_Food::Cooking1Progress() const
{
    return Cooking1Time() > 0 ? std::min(100.0f, m_CookingTime * 100 / static_cast<float>(Cooking1Time())) : 100;
}

float ZQ_Food::Cooking2Progress() const
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run) return 0;
    const float burnt = static_cast<float>(run->Cook2TimeSeconds()) * 1000;
    return std::clamp(m_CookingTime * 100 / burnt, 0.0f, 100.0f);
}

void ZQ_Food::SetCooking2ProgressGuideCookout()
{
    constexpr float MillisecondsLeft = 2000;
    if (const ZQ_FightDataManager* run = TheLevel().FightData())
        m_CookingTime = static_cast<float>(run->Cook2TimeSeconds()) * 1000 - MillisecondsLeft;
}

void ZQ_Food::OnUpdate(float seconds)
{
    if (m_IsDiscardFlag) return;
    OnUpdateMonoFood();
    m_GuideSpeedup = std::max(1.0f, m_GuideSpeedup);
    m_CookingTime = m_SuperCookFlag ? 0 : m_CookingTime + seconds * 1000 * m_GuideSpeedup;
}

void ZQ_Food::SetId(int id)
{
    m_id = id;
    m_Cfg = FoodRow(id);
    m_CookingTime = 0;
}

void ZQ_Food::FoodCooked(DoneEffects effects)
{
    m_TriggerPlayParticalEffect |= effects.stars;
    m_RestoreId = 0;
    if (m_Recipe) SetId(m_Recipe->result);
    const ZQ_FightDataManager* run = TheLevel().FightData();
    m_SuperCookFlag = run && run->IsUsingItem(Enum_CD0_GConfig_data::UltraCooker);
    if (m_Recipe && m_Recipe->receiver > 0)
        SendTo(*m_Recipe);
    else
        OnUpdateMonoFood({.popsIn = effects.pop || !m_Recipe});
}

// A result that finds no room on the target device is lost.
void ZQ_Food::SendTo(const CF5& recipe)
{
    if (recipe.receiver == m_deviceId) return ChangeFood(recipe.result);
    const ZQ_FightDataManager* run = TheLevel().FightData();
    ZQ_Device* device = run ? run->GetDeviceById(recipe.receiver) : nullptr;
    if (!device) return;
    if (device->CanStorageFood(recipe.result))
        device->AddFood(recipe.result, std::max(1, recipe.units),
                        {.stars = m_TriggerPlayParticalEffect, .from = Slot()});
    if (m_FoodObject) m_FoodObject->GetNode().SetActive(false); // the slot lets go of it in the next frame
    TriggerDestory();
}

void ZQ_Food::FoodOverCooked()
{
    if (!m_Cfg) return;
    m_RestoreId = m_id;
    SetId(m_Cfg->burnsTo);
    OnUpdateMonoFood();
}

void ZQ_Food::ResetCookingDurationProgress()
{
    if (m_RestoreId > 0) ChangeFood(std::exchange(m_RestoreId, 0));
    RefillShelfTime();
}

void ZQ_Food::ChangeFood(int id, int foodCount)
{
    m_Recipe = nullptr;
    SetId(id);
    OnUpdateMonoFood({.popsIn = true, .count = foodCount, .refresh = true});
}

// ---- removal

bool ZQ_Food::TakeFromStack(int count)
{
    if (!m_FoodObject || !m_FoodObject->IsStackable() || m_FoodObject->StackCount <= count) return false;
    m_FoodObject->StackCount -= count;
    m_FoodObject->Init();
    return true;
}

void ZQ_Food::TriggerDestory(Action<> completed)
{
    if (TakeFromStack(1)) return completed();
    if (completed) m_OnTriggerDestoryCompleted = std::move(completed);
    m_IsDestoryFlag = true;
}

// Hidden at once: an automatic device rests while a lesson holds the level, and lets go of its food only after that.
void ZQ_Food::TriggerServe()
{
    m_IsServeFlag = !TakeFromStack(1);
    if (m_IsServeFlag && m_FoodObject) m_FoodObject->GetNode().SetActive(false);
}

bool ZQ_Food::TriggerDiscard()
{
    if (!m_Cfg || m_Cfg->isDiscardable != 1) return false;
    m_IsDiscardFlag = true;
    return true;
}

void ZQ_Food::OnDestory()
{
    if (m_FoodObject) m_FoodObject->GetNode().Destroy();
    std::exchange(m_OnTriggerDestoryCompleted, {})();
}

// ---- taps

void ZQ_Food::SetTouchActionOnce(Action<> action, bool all)
{
    m_TouchOnceAction = std::move(action);
    if (!m_DeviceTool) return;
    m_DeviceTool->SetTouchOnceAction({this, &ZQ_Food::OnTouchAction});
    if (all) m_DeviceTool->Device().TouchActionOnceAll = true;
}

void ZQ_Food::OnTouchAction() { std::exchange(m_TouchOnceAction, {})(); }

// ---- view

void ZQ_Food::OnRefreshFoodObject(FoodLook look)
{
    if (!m_IsDiscardFlag) OnUpdateMonoFood(look);
}

void ZQ_Food::OnUpdateMonoFood(FoodLook look)
{
    if (m_FoodObject && m_FoodObject->Id != m_id) m_FoodObject->GetNode().Destroy();
    const bool isMissing = !m_FoodObject;
    if (isMissing) CreateView();
    if (!m_FoodObject || (!isMissing && !look.refresh)) return;

    Node& node = m_FoodObject->GetNode();
    m_FoodObject->StackCount = std::max(1, look.count);
    m_FoodObject->InitAsNew();
    if (look.popsIn) m_FoodObject->PopIn();
    node.SetActive(true);
    if (isMissing)
    {
        OnPlayEffect();
        TheLevel().FightData()->PlayFoodSound(m_id);
    }
    if (std::exchange(m_TriggerPlayParticalEffect, false))
        TheLevel().FightMono()->PlayEffectOnceAndFollow("eff_star4", node, 1);
}

void ZQ_Food::CreateView()
{
    const DeviceToolView* place = m_DeviceTool ? m_DeviceTool->ToolObject() : nullptr;
    const LevelView* view = TheLevel().FightMono();
    if (!place || !place->StorageNode() || !view) return;
    m_FoodObject = view->CreateFood(m_id, *place->StorageNode());
    if (!m_FoodObject) return;
    m_FoodObject->Id = m_id;
    m_FoodObject->Bind(*this);
}

// The permanent effect of its row, such as steam.
void ZQ_Food::OnPlayEffect() const
{
    if (!m_Cfg || m_Cfg->effect.empty()) return;
    if (!TheLevel().FightMono()->PlayEffect(m_Cfg->effect, m_FoodObject->GetNode()))
        ZQDebug::LogWarning(Format("食物{0},特效配置[{1}]不存在", m_Cfg->id, m_Cfg->effect));
}
