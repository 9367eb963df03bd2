/*
 * Builds the event icons of an order bubble and forwards the order's progress to them. Init binds
 * the two anchors and must run before UpdateActicon, which empties them and then loads one
 * template after another for the events that apply to the customer. The other calls go through the
 * list of icons, which may still be growing while templates load.
 */
#include "level/view/events/ZQ_FightOrderActIconContainer.h"

#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Guarded.h"
#include "level/engine/customers/ZQ_Customer.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(ZQ_FightOrderActIconContainer);

void ZQ_FightOrderActIconContainer::Bind(Binder& b)
{
    b.Node("ActIconP1", ActIconP1);
    b.Node("ActIconP2", ActIconP2);
}

// The task ends with the bubble, so a template that loads late finds it still there.
Task<> ZQ_FightOrderActIconContainer::UpdateActicon(Ref<const ZQ_Customer> customer)
{
    m_ActionIconList.clear();
    for (Node* anchor : {ActIconP1, ActIconP2}) anchor->DestroyChildren();
    for (const LevelHooks::OrderIcon& member : LevelHooks::orderIcons.Members())
    {
        // Checked on each pass, since the customer may be gone after the wait for a template.
        if (!customer || !member.isShownFor(*customer)) continue;
        const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(member.prefab);
        if (!prefab) continue;
        Node& node = prefab->Instantiate(member.anchor == LevelHooks::OrderIcon::Anchor::P1 ? ActIconP1 : ActIconP2);
        auto& icon = node.GetOrAdd<ZQ_FightOrderActIcon>();
        // An icon whose Init fails stays on the bubble but gets none of the later calls.
        if (Guarded([&] { icon.Init(); })) m_ActionIconList.emplace_back(&icon);
    }
}

void ZQ_FightOrderActIconContainer::OnUpdate(float dt) const
{
    // An icon can be destroyed before the list is rebuilt, hence the null checks.
    for (ZQ_FightOrderActIcon* icon : m_ActionIconList)
        if (icon) icon->OnUpdate(dt);
}

void ZQ_FightOrderActIconContainer::OnUpdatePatience(float patience, float percent) const
{
    for (ZQ_FightOrderActIcon* icon : m_ActionIconList)
        if (icon) icon->OnUpdatePatience(patience, percent);
}

void ZQ_FightOrderActIconContainer::OnComplete(ZQ_FightOrder& order) const
{
    for (ZQ_FightOrderActIcon* icon : m_ActionIconList)
        if (icon) icon->OnComplete(order);
}

ZQ_FightOrderActIcon* ZQ_FightOrderActIconContainer::GetAction(ZQ_FightOrderActIconType atype) const
{
    for (ZQ_FightOrderActIcon* icon : m_ActionIconList)
        if (icon && icon->m_ActionTyoe == atype) return icon;
    return nullptr;
}
