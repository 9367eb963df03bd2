#pragma once

#include "framework/core/SingleTon.h"

#include <cstdint>
#include <string>

// The native layer of the HarmonyOS channel. That channel has no services yet, so its answers are fixed.
class ZQHarmonyAdapter final : public SingleTon<ZQHarmonyAdapter>
{
public:
    std::string getChannelName() const { return "harmony"; }
    std::string GetVersionName() const { return "1.0.0"; }
    int getNotchHeight() const { return 0; }
    std::int64_t GetSystemRuntimeSecond() const { return 0; }
    bool isVibrationSupported() const { return false; }
    void triggerVibrator(int /*vibratorLevel*/) {}

    void getServerTime() {}
    void verifyCDKey(const std::string& /*cdKey*/) {}
    void gotoUpdate() {}
    void gotoMarket() {}
    void showWebsite(const std::string& /*url*/) {}

    void Purchase(const std::string& /*productId*/) {}
    void Restore() {}
    void consumeOrder() {}
    void logProductInfo(const std::string& /*type*/, const std::string& /*productId*/, const std::string& /*jsonInfo*/)
    {
    }

    bool hasVideoAds() const { return false; }
    bool hasInterstitial() const { return false; }
    void showVideoAds() {}
    void showInterstitial() {}
};
