#pragma once

#include "engine/base/PlugList.h"
#include "level/engine/run/ZQ_UpdateEntity.h"

// The base of an offer's button on the upgrade screen, which shows and hides itself. The offer's template has the derived
// class on its root, and is a member of `templates`.
class UpgradeFloat : public ZQ_UpdateEntity
{
public:
    static inline PlugList<std::string> templates{"FreeCoins", "NewRestaurantPack"}; // addresses, from the top

    void Init() override;
    void OnUpdate() override;

protected:
    virtual bool OnTimerUpdate() = 0; // updates the button; false hides it
    virtual float SecondsBetweenUpdates() const { return 0.5f; }

private:
    float m_TimeUpdateTick = 0;
};
