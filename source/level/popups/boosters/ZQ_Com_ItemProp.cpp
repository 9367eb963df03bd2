/*
 * Manages the booster slots as one row and decides which of them to recommend. Init gives each
 * slot its booster and a callback, so a change in a slot first updates its mark through Recommend
 * and then reaches the popup. OnUpdateUI stores the level's row, which those later calls rely on.
 * The list getters read the selection from the slots themselves, so no second copy has to be kept
 * in step.
 */
#include "level/popups/boosters/ZQ_Com_ItemProp.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"
#include "level/engine/items/RunBoosters.h"
#include "level/popups/boosters/ZQ_Com_ItemTipGroup.h"
#include "player/stores/UserItems.h"

namespace
{
// Each of these boosters fits one kind of level: UltraCooker where burning is forbidden, the
// others where their goal is the level's. The rest are never recommended.
bool Suits(Enum_CD0_GConfig_data booster, const CF2_1& level)
{
    switch (booster)
    {
    case Enum_CD0_GConfig_data::UltraCooker: return Forbids(level.lc_Real, Enum_CF2_1_lc::Burnt);
    case Enum_CD0_GConfig_data::DoubleProfit: return level.t == Enum_CF2_1_t::EarnCoins;
    case Enum_CD0_GConfig_data::InstantCook: return level.t == Enum_CF2_1_t::EarnLikes;
    case Enum_CD0_GConfig_data::AutoServing: return level.t == Enum_CF2_1_t::ServeDishes;
    default: return false;
    }
}
} // namespace

REGISTER_COMPONENT(ZQ_Com_ItemProp);

void ZQ_Com_ItemProp::Bind(Binder& b)
{
    // Nodes are numbered from 1, so m_Items[0] is "props1".
    for (int slot = 1; Ref<ZQ_Com_Item> & item : m_Items) b.Node(Format("props{0}", slot++), item);
}

void ZQ_Com_ItemProp::Init(ZQ_Com_ItemTipGroup* itemTipGroup, Popup_LevelTips* tips, BoosterChoice choice)
{
    BindNode(*this, GetNode());
    m_ItemTipGroup = itemTipGroup;
    if (itemTipGroup) itemTipGroup->Init();
    for (std::size_t slot = 0; slot < m_Items.size(); slot++)
        m_Items[slot]->Init(ZQPropHelper::Boosters[slot].base, tips, choice, [this, slot] {
            Recommend(slot);
            m_onPicked();
        });
}

void ZQ_Com_ItemProp::SetCanBuyAutoSelect(bool selects)
{
    // Call this after Init, which resets the setting in each slot.
    for (const Ref<ZQ_Com_Item>& slot : m_Items) slot->SetCanBuyAutoSelect(selects);
}

void ZQ_Com_ItemProp::OnUpdateUI(const CF2_1& levelCfg)
{
    m_LevelCfg = levelCfg;
    for (const Ref<ZQ_Com_Item>& slot : m_Items) slot->OnUpdateUI();
    // Clears the old marks first, since the loop below stops at the first slot that gets one and
    // leaves later slots untouched. If slot 0 suits but is already selected, the search goes on
    // and may mark slot 2.
    if (m_ItemTipGroup) m_ItemTipGroup->OnUpdateUI();
    for (std::size_t slot = 0; slot < m_Items.size(); slot++)
        if (Recommend(slot)) return;
}

// True when the slot has got the mark.
bool ZQ_Com_ItemProp::Recommend(std::size_t slot)
{
    if (!m_ItemTipGroup) return false;
    ZQ_Com_Item& item = *m_Items[slot];
    const bool suits = item.IsUnlock() && Suits(item.Item(), m_LevelCfg);
    const bool isMarked = suits && !item.Selected() && !item.LockSelected;
    m_ItemTipGroup->SetShown(slot, isMarked);
    // An unsuitable slot leaves the animations alone, so tapping it doesn't stop the icon that is
    // being recommended.
    if (!suits) return false;
    for (const Ref<ZQ_Com_Item>& other : m_Items) other->StopTipAnimation();
    item.ShowTipAnimation();
    return isMarked;
}

bool ZQ_Com_ItemProp::IsLockSelected(Item item)
{
    return UserItems::IsBaseItem(item) || ZQPropHelper::IsInfiniteProp(item);
}

void ZQ_Com_ItemProp::UpdateUsingItem(const std::vector<ZQ_FightUsingItemData>& used)
{
    for (const ZQ_FightUsingItemData& entry : used)
    {
        if (!IsLockSelected(entry.item)) continue;
        // Slots hold the base booster, so an unlimited form is mapped to it first. GetItem gives
        // null for an item without a slot, so the filter above must only let through forms that
        // map to one.
        ZQ_Com_Item& slot = *GetItem(UserItems::GetRealItemEnum(entry.item));
        // Only the slot's Init takes this back.
        slot.LockSelected = true;
        slot.OnUpdateUI();
    }
}

std::vector<ZQ_Com_ItemProp::Item> ZQ_Com_ItemProp::GetUsingItemList() const
{
    std::vector<Item> picked;
    for (const Ref<ZQ_Com_Item>& slot : m_Items)
        if (slot->Selected() && !slot->LockSelected) picked.push_back(slot->Item());
    return picked;
}

std::vector<ZQ_Com_ItemProp::Item> ZQ_Com_ItemProp::GetStartingItemList() const
{
    std::vector<Item> picked = GetUsingItemList();
    // Replaces each entry in place, so the slot order is kept.
    std::ranges::transform(picked, picked.begin(), RunBoosters::CheapestForm);
    return picked;
}

ZQ_Com_Item* ZQ_Com_ItemProp::GetItem(Item item) const
{
    const auto found = std::ranges::find(m_Items, item, [](const Ref<ZQ_Com_Item>& slot) { return slot->Item(); });
    return found == m_Items.end() ? nullptr : found->Get();
}
