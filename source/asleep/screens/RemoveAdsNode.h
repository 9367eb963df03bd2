#pragma once

#include "engine/scene/ComponentClass.h"

#include <string>

// Hides its node once the interstitial ads are removed: for what advertises the no-ads pack.
class RemoveAdsNode final : public Component
{
public:
    void Created() override;

private:
    void OnPayResult(const std::string& page, bool success, const std::string& productID, const std::string& message);
    void Refresh();
};
