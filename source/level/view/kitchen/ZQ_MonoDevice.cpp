/*
 * Builds the look of a kitchen device and connects it with the device's data. CheckID settles the
 * id and BindData links both sides; Init needs that link, copies the look for the level and adds a
 * slot for each slot view shown. BindAnimation comes last, as it reaches into the slots of other
 * devices.
 */
#include "level/view/kitchen/ZQ_MonoDevice.h"

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/cooking/ZQ_Device.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"
#include "level/view/root/ZQ_FightLvMono.h"

void ZQ_MonoDevice::Describe(Description<ZQ_MonoDevice>& is)
{
    is.Field("id", &ZQ_MonoDevice::Id);
    is.Field("locked", &ZQ_MonoDevice::ShowLockObject);
}
REGISTER_COMPONENT(ZQ_MonoDevice);

static void LogMissingLook(int id, int lv) { ZQDebug::LogError(Format("未找到设备:{0},lv:{1}的组件！！！", id, lv)); }

void ZQ_MonoDevice::CheckID()
{
    // An id from 1 up is kept. Otherwise a node named "12" gives 12, and a name that can't be read
    // as a number gives 0.
    if (Id < 1 && !ReadWhole(GetNode().Name(), Id)) Id = 0;
}

void ZQ_MonoDevice::BindData(ZQ_Device& device)
{
    m_Device = &device;
    device.DeviceObj = this;
}

void ZQ_MonoDevice::Init()
{
    GetNode().DestroyChildren();
    const ZQ_FightLvMono* looks = ZQ_FightLvMono::Current();
    if (!m_Device || !looks) return;

    int lv = m_Device->Lv;
    // Level 0 is valid only for a holder that may show the locked look. Elsewhere it is logged,
    // and level 1 is built instead.
    if (!ShowLockObject && lv < 1)
    {
        ZQDebug::LogError(Format("设备:{0}等级为0！！！", Id));
        lv = 1;
    }
    const Node* original = looks->GetDeviceByIdLv(Id, lv);
    if (!original) return LogMissingLook(Id, lv);

    const Node& look = Build(*original, lv);
    for (ZQ_MonoDeviceTool* tool : look.AllBelow<ZQ_MonoDeviceTool>(Node::Which::All))
    {
        tool->GetNode().SetActive(CanShowTool(tool, lv));
        // A hidden slot view is neither kept nor given to the device, so the number of usable
        // slots follows from the level.
        if (!tool->GetNode().IsActiveSelf()) continue;
        tool->Init();
        m_Tools.emplace_back(tool);
        m_Device->AddTool(*tool);
    }
    for (const ZQ_MonoDeviceToolLock* lock : look.AllBelow<ZQ_MonoDeviceToolLock>(Node::Which::All))
        lock->GetNode().SetActive(lock->m_ShowLvEq == lv);
}

bool ZQ_MonoDevice::CanShowTool(const ZQ_MonoDeviceTool* tool, int lv)
{
    // An exact level overrides the lowest one: with m_ShowLvEq 2 the slot shows at level 2 alone,
    // while with 0 and m_ShowLv 2 it shows at 2 and above.
    return tool && (tool->m_ShowLvEq > 0 ? lv == tool->m_ShowLvEq : lv >= tool->m_ShowLv);
}

void ZQ_MonoDevice::ShowUnlock()
{
    const ZQ_FightLvMono* looks = ZQ_FightLvMono::Current();
    if (!looks) return;
    if (const Node* original = looks->GetDeviceUnlock(Id))
        Build(*original, 0);
    else
        LogMissingLook(Id, 0);
}

Node& ZQ_MonoDevice::Build(const Node& look, int lv)
{
    // The list refers to views of the look built before. Init fills it again, but after ShowUnlock
    // it stays empty, so linking animations does nothing.
    m_Tools.clear();
    Node& node = look.Copy(&GetNode());
    node.SetName(Format("{0}_{1}", Id, lv));
    node.SetLocalPosition({});
    node.SetActive(true);
    return node;
}

void ZQ_MonoDevice::BindAnimation()
{
    if (!m_Device || !m_Device->Cfg) return;
    for (ZQ_MonoDeviceTool* tool : m_Tools) tool->BindAnimation(*m_Device->Cfg);
}

void ZQ_MonoDevice::ClearBindAnimation()
{
    for (ZQ_MonoDeviceTool* tool : m_Tools) tool->ClearBindAnimation();
}
