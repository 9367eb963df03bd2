/*
 * Fills a map from resource names to policies by letting each listed policy register itself, and
 * looks policies up in it. The map holds plain pointers, so a policy must outlive the registry's
 * use of it.
 */
#include "popups/schedule/ZQPopupPolicyRegistry.h"

#include "popups/schedule/PopupManager.h"

#include <stdexcept>

Action<> ZQPopupPolicyBase::QueueContinuation()
{
    return {&PopupManager::Instance(), &PopupManager::OnGiftPackPopupDismissed};
}

void ZQPopupPolicyRegistry::RegisterAll()
{
    // A policy that joins the list after this loop isn't picked up by it.
    for (const ZQPopupPolicyBase* policy : policies.Members()) policy->RegisterPolicy(*this);
}

void ZQPopupPolicyRegistry::Register(const std::string& resourceName, const ZQPopupPolicy* policy)
{
    if (resourceName.empty()) throw std::invalid_argument("resourceName");
    if (!policy) throw std::invalid_argument("policy");
    m_policies[resourceName] = policy;
}

const ZQPopupPolicy* ZQPopupPolicyRegistry::FindPolicy(const std::string& resourceName) const
{
    const auto found = m_policies.find(resourceName);
    return found == m_policies.end() ? nullptr : found->second;
}
