#pragma once

#include "framework/core/SingleTon.h"
#include "popups/schedule/ZQPopupPolicy.h"

#include <unordered_map>

class ZQPopupPolicyRegistry;

// The base of a feature's policy. See the README for an example.
class ZQPopupPolicyBase : public ZQPopupPolicy
{
public:
    virtual void RegisterPolicy(ZQPopupPolicyRegistry& registry) const = 0; // under each resource name that it serves

protected:
    // The usual CreatePopup.
    template <std::derived_from<ScheduledPopup> Popup>
    static Task<OpenedPopup> OpenDialog(std::string resourcePath)
    {
        co_return OpenedPopup{co_await ZQUIDialogManager::ShowDialog<Popup>(
            ZQUIDialogManager::Source{resourcePath + ".prefab"}, {}, ZQUIDialogManager::WhenBusy::GiveUp)};
    }
    static Action<> QueueContinuation(); // the close callback for a page
};

// Finds the policy of a schedule row by its resource name.
class ZQPopupPolicyRegistry final : public SingleTon<ZQPopupPolicyRegistry>
{
public:
    static inline PlugList<const ZQPopupPolicyBase*> policies; // filled by AddPopupPolicy

    // Replaces an earlier policy of that name. Throws std::invalid_argument for an empty name or a null policy.
    void Register(const std::string& resourceName, const ZQPopupPolicy* policy);
    const ZQPopupPolicy* FindPolicy(const std::string& resourceName) const;

private:
    void Init() override { RegisterAll(); }
    void RegisterAll();

    std::unordered_map<std::string, const ZQPopupPolicy*> m_policies;
};

// For a feature's PLUG_IN.
template <std::derived_from<ZQPopupPolicyBase> Policy>
void AddPopupPolicy()
{
    static const Policy policy;
    static const std::string name = ClassName(typeid(Policy));
    ZQPopupPolicyRegistry::policies.Add(name, &policy);
}
