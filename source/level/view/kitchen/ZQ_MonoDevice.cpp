#include "level/view/kitchen/ZQ_MonoDevice.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"
#include "level/view/root/ZQ_FightLvMono.h"
#include "level/view/root/ZQ_FightMono.h"

#include <cstdlib>

void ZQ_MonoDevice::Describe(Description<ZQ_MonoDevice>& is)
{
    is.Field("id", &ZQ_MonoDevice::m_id);
    is.Field("locked", &ZQ_MonoDevice::ShowLockObject);
}
REGISTER_COMPONENT(ZQ_MonoDevice);

namespace
{
const ZQ_FightLvMono* Looks()
{
    const ZQ_FightMono* view = ZQ_FightManager::Instance().FightMono<ZQ_FightMono>();
    return view ? view->Looks() : nullptr;
}

void LogMissing(int id, int lv) { ZQDebug::LogError(Format("未找到设备:{0},lv:{1}的组件！！！", id, lv)); }
} // namespace

int ZQ_MonoDevice::Id() const { return m_id > 0 ? m_id : std::atoi(GetNode().Name().c_str()); }

void ZQ_MonoDevice::Init(ZQ_Device* device)
{
    m_Device = device;
    GetNode().DestroyChildren();
    GetNode().SetActive(device || ShowLockObject);
    if (!device) return ShowLockObject ? ShowUnlock() : void();

    int lv = device->Lv;
    if (!ShowLockObject && lv < 1)
    {
        ZQDebug::LogError(Format("设备:{0}等级为0！！！", Id()));
        lv = 1;
    }
    const Node* look = Looks() ? Looks()->GetDeviceByIdLv(Id(), lv) : nullptr;
    if (!look) return LogMissing(Id(), lv);
    for (ZQ_MonoDeviceTool* slot : Build(*look, lv).AllBelow<ZQ_MonoDeviceTool>(Node::Which::All))
    {
        const bool isShown = slot->IsShownAt(lv);
        slot->GetNode().SetActive(isShown);
        if (!isShown) continue;
        slot->Init();
        device->AddTool(*slot);
    }
}

void ZQ_MonoDevice::ShowUnlock()
{
    if (const Node* look = Looks() ? Looks()->GetDeviceUnlock(Id()) : nullptr)
        Build(*look, 0);
    else
        LogMissing(Id(), 0);
}

Node& ZQ_MonoDevice::Build(const Node& look, int lv)
{
    Node& node = look.Copy(&GetNode());
    node.SetName(Format("{0}_{1}", Id(), lv));
    node.SetLocalPosition({});
    node.SetActive(true);
    return node;
}

void ZQ_MonoDevice::BindAnimation()
{
    if (!m_Device || !m_Device->Cfg) return;
    for (const auto& slot : m_Device->Tools())
        if (ZQ_MonoDeviceTool* view = slot->ToolObject<ZQ_MonoDeviceTool>()) view->BindAnimation(*m_Device->Cfg);
}
