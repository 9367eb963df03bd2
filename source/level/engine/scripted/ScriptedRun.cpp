// How a run starts and updates the scripts of its kitchen.

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightDataManager.h"

void ZQ_FightDataManager::Visual_OnInit()
{
    const CF9::Helper* table = m_config->VisualConfig();
    if (!table) return;
    ZQDebug::Log(
        Format("餐厅[{0}]{1}-{2}，启用可视化配置", NameOf(m_LevelType), m_config->WorldId, m_config->KitchenId));
    for (CF4& food : m_config->m_CF4_Food.data) food.ServeFoodId = table->GetVisualFoodServe(food.id);
    for (const auto& device : m_DeviceList) device->IsScripted = table->IsVisualLogic(device->Id);
}

void ZQ_FightDataManager::OnUpdateFightingVisual(float seconds)
{
    constexpr float AutoStartInterval = 0.05f;
    // Waiting scripts are updated before the automatic ones start, so a script started below gets
    // its first update in a later frame. Finished ones are erased after the loop, because erasing
    // inside it would upset the iteration.
    for (ZQ_VisualCook& cook : m_VisualCookList) cook.OnUpdateVisual(seconds);
    std::erase_if(m_VisualCookList, std::mem_fn(&ZQ_VisualCook::IsDone));

    m_VisualCookingTime += seconds;
    // With frames of 0.02 s the sum goes 0.02, 0.04, 0.06, so the rows start on the third. The
    // 0.01 left over is dropped, and a long frame starts them only once.
    if (m_VisualCookingTime <= AutoStartInterval) return;
    m_VisualCookingTime = 0;
    for (CF9* entry : m_config->VisualConfig()->ListAuto()) OnUpdateLogicAuto(*entry);
}

void ZQ_FightDataManager::OnUpdateLogicAuto(CF9& entry)
{
    if (entry.enabled == 1 && entry.next > 0) OnUpdateAIAction_L_P1_P2(entry);
}

// The script starts on every slot, also where an earlier start waits: it guards itself with conditions.
void ZQ_FightDataManager::OnUpdateAIAction_L_P1_P2(CF9& entry)
{
    const auto [deviceId, level] = entry.Parameters<1, 2>();
    const ZQ_Device* device = GetDeviceById(deviceId);
    // A level of 0 on either side fits: a row with level 2 starts at Lv 2 and at Lv 0, but not at
    // Lv 1.
    if (!device || (level > 0 && device->Lv > 0 && device->Lv != level)) return;
    for (const auto& slot : device->Tools()) OnStartVisualCook(entry, *slot);
}

void ZQ_FightDataManager::OnStartVisualCook(CF9& entry, ZQ_DeviceTool& slot)
{
    if (entry.enabled != 1) return;
    ZQ_VisualCook cook(*this, entry, slot);
    cook.Start();
    // A script that is done straight after Start never enters the list.
    if (!cook.IsDone()) m_VisualCookList.push_back(std::move(cook));
}
