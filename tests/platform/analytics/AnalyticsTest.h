#pragma once

#include "config/AddressableAssetManager.h"
#include "platform/PhoneTest.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "services/PelmarSDK.h"

// A new player with the game's own analytics tables, whose archive id is "A".
class AnalyticsTest : public PhoneTest
{
protected:
    using Events = QTRPro_SGameEvent;

    AnalyticsTest() { LoadTables(); }

    void LoadTables()
    {
        Settings::SetText("device_id", "A");
        AddressableAssetManager::Instance().LoadAssetConfig(AddressableAssetManager::AddressOf("CD19_Statistics"));
        AddressableAssetManager::Instance().LoadAssetConfig(AddressableAssetManager::AddressOf("QtrProConfig"));
        Run(0);
    }

    // What has reached the back ends since the last call: "NAME BODY".
    Lines TakeSent()
    {
        Lines sent;
        const auto log = libmediation::PelmarSDK::Instance().ReadLog();
        for (const auto& [event, params] : std::span(log).subspan(m_taken))
            sent.push_back(params.empty() ? event : event + " " + params);
        m_taken += sent.size();
        return sent;
    }

private:
    std::size_t m_taken = 0;
};
