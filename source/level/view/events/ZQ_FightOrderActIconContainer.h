#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "level/view/events/ZQ_FightOrderActIcon.h"
#include "ui/binding/ZQUIObject.h"

// Holds the event icons of an order bubble, and tells them how the order is going.
class ZQ_FightOrderActIconContainer final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init() { BindNode(*this, GetNode()); }

    Task<> UpdateActicon(Ref<const ZQ_Customer> customer); // replaces the icons with this customer's
    void Show() { GetNode().SetActive(true); }

    void OnUpdate(float dt) const;
    void OnUpdatePatience(float patience, float percent) const;
    void OnComplete(ZQ_FightOrder& order) const;
    ZQ_FightOrderActIcon* GetAction(ZQ_FightOrderActIconType atype) const; // null when there is none

private:
    std::vector<Ref<ZQ_FightOrderActIcon>> m_ActionIconList;
    Ref<Node> ActIconP1, ActIconP2;
};
