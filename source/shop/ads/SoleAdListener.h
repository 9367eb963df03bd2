#pragma once

#include "engine/base/Ref.h"

class ZQRewardAdsDelegate;
class ZQRewardAdsManager;

// Guard: sets the present ad listeners aside, so that only this one pays for a position that several screens offer. It
// brings back those that haven't been removed or destroyed meanwhile. Guards nest.
class SoleAdListener
{
public:
    explicit SoleAdListener(ZQRewardAdsDelegate& listener);
    ~SoleAdListener();
    SoleAdListener(const SoleAdListener&) = delete;
    SoleAdListener& operator=(const SoleAdListener&) = delete;

private:
    Ref<ZQRewardAdsManager> m_manager;
    ZQRewardAdsDelegate& m_listener;
};
