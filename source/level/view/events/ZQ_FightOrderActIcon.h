#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/Component.h"

class ZQ_Customer;
class ZQ_FightOrder;

enum class ZQ_FightOrderActIconType { CandyDreamFactory = 0, StarChefShow = 1 };

// The base of an event's icon on an order bubble.
class ZQ_FightOrderActIcon : public Component
{
public:
    ZQ_FightOrderActIconType m_ActionTyoe{};

    virtual void Init() {}
    virtual void OnUpdate(float /*dt*/) {}
    virtual void OnUpdatePatience(float /*patience*/, float /*percent*/) {} // in seconds, and from 0 to 1
    virtual void OnComplete(ZQ_FightOrder& /*order*/) {}                    // the last dish has arrived
    virtual const Node& Picture() const { return GetNode(); }               // flies to the top bar
};

namespace LevelHooks
{
struct OrderIcon
{
    enum class Anchor { P1, P2 }; // the bubble's upper and lower left corner

    const char* prefab; // its root has a ZQ_FightOrderActIcon
    Anchor anchor;
    std::function<bool(const ZQ_Customer&)> isShownFor;
};
inline PlugList<OrderIcon> orderIcons{"CandyFactory", "StarChefShow"};
} // namespace LevelHooks
