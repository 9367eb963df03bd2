/*
 * Swaps the manager's listener list for one with a single entry, and merges the old list back at
 * the end. The old list lies in the manager under the guard's address, where removals still reach
 * it.
 */
#include "shop/ads/SoleAdListener.h"

#include "shop/ads/ZQRewardAdsManager.h"

SoleAdListener::SoleAdListener(ZQRewardAdsDelegate& listener)
    : m_manager(&ZQRewardAdsManager::Instance()), m_listener(listener)
{
    // Taken out first, so that it isn't in the list set aside and the destructor doesn't bring it
    // back.
    m_manager->RemoveDelegate(&listener);
    m_manager->m_cachedDelegates[this] = std::exchange(m_manager->m_delegates, {});
    m_manager->AddDelegate(&listener);
}

SoleAdListener::~SoleAdListener()
{
    if (!m_manager) return;
    m_manager->RemoveDelegate(&m_listener);
    const auto setAside = m_manager->m_cachedDelegates.extract(this);
    // AddDelegate skips a page that has registered again meanwhile, so none is listed twice.
    for (const auto& entry : setAside.mapped())
        if (const auto alive = entry.lock()) m_manager->AddDelegate(*alive);
}
