#pragma once

#include "engine/base/Action.h"
#include "level/engine/items/ZQ_FightUsingItemData.h"
#include "level/engine/tables/LevelType.h"

#include <vector>

// The boosters of a run. Each kind has up to three forms (counted, unlimited, timed), and any of them names the kind. One that
// joins notes what it costs, and that is taken in one step: at the start once it can't fail any more, in a pause at once.
// So one that doesn't join, because its kind is active already, stays the player's, unless an ad has brought it.
class RunBoosters
{
public:
    using Item = Enum_CD0_GConfig_data;

    // Boosters picked for the start, and then the timed ones that are due.
    void InitUsingItemList(const std::vector<Item>& picked, LevelType type);
    std::vector<Item> PayForUsingItems(); // returns those that have joined since the last payment
    // Picked during the run; a timed one of the same kind is replaced. Returns those that were new.
    std::vector<Item> AddUsingItem(const std::vector<Item>& picked);
    void RemoveUsingItemBuf(Item item); // this timed form has run out

    const std::vector<ZQ_FightUsingItemData>& ItemUsingList() const { return m_ItemUsingList; }
    bool IsUsingItem(Item item) const { return FindUsingItem(item); }
    bool IsSelectUsingItem(Item item) const;       // a booster, unless a timed form of it is in use
    Item GetUsingItem(Item item) const;            // the form in use; `item` itself when there is none
    float GetUsingItemBufSeconds(Item item) const; // the full time of a timed form, else 0
    static Item GetRealItem(Item item);            // the counted form
    static Item CheapestForm(Item picked);         // while a booster is unlimited, it costs nothing
    static int GetItemBufSeconds(Item item);       // that the player holds

private:
    struct Joined
    {
        Item item{};
        Action<> pay;
    };

    bool AddUsingItem(Item picked);
    bool Join(Item item);
    void AddTimed(Item item, int seconds, Action<> pay);
    bool AddItemToList(Item item, int seconds);
    const ZQ_FightUsingItemData* FindUsingItem(Item item) const;

    std::vector<ZQ_FightUsingItemData> m_ItemUsingList;
    std::vector<Joined> m_unpaid;
};
