#include "asleep/framework/ZQDeviceUtil.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/system/Device.h"
#include "framework/core/Singletons.h"

#include <algorithm>

std::string ZQDeviceUtil::GetMacAddress()
{
    struct Cached
    {
        std::string address = GetMacAddress(Hardware::NetworkInterfaces());
    };
    return Singletons::The<Cached>().address;
}

std::string ZQDeviceUtil::GetMacAddress(std::span<const Hardware::NetworkInterface> interfaces)
{
    const auto chosen = std::ranges::find_if(interfaces, [](const Hardware::NetworkInterface& candidate) {
        return candidate.description == "en0" || !candidate.address.empty();
    });
    return chosen == interfaces.end() || chosen->address.empty() ? GetDeviceId() : chosen->address;
}

std::string ZQDeviceUtil::GetDeviceId()
{
    return Format("{0}_{1}_{2}_{3}_{4}", Device::Model(), Device::OperatingSystem(), Device::UniqueId(), Hardware::Type,
                  Hardware::GraphicsCard().deviceId);
}

std::string ZQDeviceUtil::GetDeviceAdId() { return Device::OperatingSystem() + "_" + Device::UniqueId(); }

void ZQDeviceUtil::ShowDeviceInfo()
{
    const auto show = [](const char* label, const auto& value) { Log::Info(label + AsText(value)); };
    const Hardware::Graphics graphics = Hardware::GraphicsCard();
    show("设备模型：", Device::Model());
    show("设备名称：", Hardware::Name());
    show("设备类型：", Hardware::Type);
    show("设备唯一标识符：", Device::UniqueId());
    show("是否支持纹理复制：", graphics.CopiesTextures);
    show("显卡ID：", graphics.deviceId);
    show("显卡名称：", graphics.name);
    show("显卡类型：", graphics.type);
    show("显卡供应商：", graphics.vendor);
    show("显卡供应商ID：", graphics.vendorId);
    show("显卡版本号：", graphics.version);
    show("显存大小（单位：MB）：", graphics.memoryMegabytes);
    show("是否支持多线程渲染：", graphics.IsMultiThreaded);
    show("支持的渲染目标数量：", graphics.RenderTargets);
    show("系统内存大小（单位：MB）：", Hardware::MemoryMegabytes());
    show("系统：", Device::OperatingSystem());
    show("系统：", Hardware::SystemFamily);
}
