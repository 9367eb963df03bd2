/*
 * Controls the recommendation marks, one per booster slot. Init binds them and hides them all, and
 * has to run before SetShown can reach a mark.
 */
#include "level/popups/boosters/ZQ_Com_ItemTipGroup.h"

#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"

REGISTER_COMPONENT(ZQ_Com_ItemTipGroup);

void ZQ_Com_ItemTipGroup::Bind(Binder& b)
{
    for (int slot = 1; Ref<Node> & tip : m_ItemTips) b.Node(Format("r{0}/tip", slot++), tip);
}

void ZQ_Com_ItemTipGroup::Init()
{
    BindNode(*this, GetNode());
    OnUpdateUI();
}

void ZQ_Com_ItemTipGroup::OnUpdateUI()
{
    for (const Ref<Node>& tip : m_ItemTips) tip->SetActive(false);
}
