#pragma once

#include "level/engine/items/ZQ_FightUsingItemData.h"
#include "level/engine/tables/CF2_1.h"
#include "level/popups/boosters/ZQ_Com_Item.h"
#include "player/rewards/ZQPropHelper.h"

#include <array>

class ZQ_Com_ItemTipGroup;

// The row of booster slots, which recommends the one that suits the level (widgets/booster_row.prefab).
class ZQ_Com_ItemProp final : public Component, public ZQUIObject
{
public:
    using Item = Enum_CD0_GConfig_data;

    // Also initialises the tip group. That and the bubble may be null.
    void Init(ZQ_Com_ItemTipGroup* itemTipGroup, Popup_LevelTips* tips, BoosterChoice choice);
    void SetCanBuyAutoSelect(bool selects); // a booster that is bought from its slot is selected
    void SetPickedCallback(Action<> callback) { m_onPicked = std::move(callback); } // after each change
    void OnUpdateUI(const CF2_1& levelCfg);

    // Selects and locks the slots of the boosters that a run uses, counted or unlimited.
    void UpdateUsingItem(const std::vector<ZQ_FightUsingItemData>& used);
    static bool IsLockSelected(Item item); // a timed booster locks nothing: the player may still add the whole one
    // What the player has picked, in slot order, without the locked slots: the run has those already.
    std::vector<Item> GetUsingItemList() const;
    // The same for a level that is to start now. What is free at this moment stays so, however long that takes.
    std::vector<Item> GetStartingItemList() const;
    ZQ_Com_Item* GetItem(Item item) const; // its slot; null for all but counted boosters

    void Bind(Binder& b) override;

private:
    bool Recommend(std::size_t slot);

    std::array<Ref<ZQ_Com_Item>, std::size(ZQPropHelper::Boosters)> m_Items;
    Action<> m_onPicked;
    Ref<ZQ_Com_ItemTipGroup> m_ItemTipGroup;
    CF2_1 m_LevelCfg;
};
