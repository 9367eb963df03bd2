/*
 * Writes two read-outs for testers into a Text below their nodes: the device's address once at
 * start, the network time again and again from Update.
 */
#include "asleep/testers/GMReadouts.h"

#include "asleep/framework/ZQDeviceUtil.h"
#include "engine/time/Clock.h"
#include "engine/ui/Text.h"
#include "platform/ZQBaseSDKManager.h"

REGISTER_COMPONENT(GMDebugNetTime);
REGISTER_COMPONENT(GMTextDebugDeviceId);

void GMDebugNetTime::Started() { GetNode().Destroy(); }

void GMDebugNetTime::Update()
{
    constexpr float Interval = 0.5f;
    // Counts down from 0, so the first call shows the time at once and later ones about every half
    // second.
    tick -= Clock::Delta();
    if (tick > 0) return;
    tick = Interval;
    ShowTime();
}

void GMDebugNetTime::ShowTime()
{
    const bool isKnown = ZQBaseSDKManager::NetworkTimeValid();
    if (auto* text = GetNode().GetBelow<Text>())
        text->SetText(isKnown ? ZQBaseSDKManager::GetCurrentTime().ToText("yyyy-MM-dd HH:mm:ss") : "未同步到网络时间");
}

void GMTextDebugDeviceId::Started()
{
    if (auto* text = GetNode().GetBelow<Text>()) text->SetText("ID:" + ZQDeviceUtil::GetMacAddress());
}
