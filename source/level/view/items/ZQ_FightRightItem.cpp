/*
 * Runs one prop button. Init ties it to an item, and OnUpdateUI chooses between the count, the
 * plus icon and the free mark. A tap is ignored, used for free, taken as a paid use or sent to the
 * shop, tested in that order, and a use goes to the level before the button is redrawn.
 */
#include "level/view/items/ZQ_FightRightItem.h"

#include "engine/time/Clock.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "player/stores/UserItems.h"

void ZQ_FightRightItem::Bind(Binder& b)
{
    b.Node("num_text", m_num_text);
    b.Node("props_icon", m_itemIcon);
    b.Node("free", m_free);
    b.Node("num_bg", m_num_bg);
    b.Node("plus_icon", m_plus_icon);
    b.Button("props_icon", this, &ZQ_FightRightItem::OnBtn_props_icon);
    b.Button("plus_icon", this, &ZQ_FightRightItem::OnBtn_props_icon);
}

void ZQ_FightRightItem::Init(Enum_CD0_GConfig_data item)
{
    m_Item = item;
    // Calling Init again ends free use, which also happens when the group refreshes its buttons.
    _FreeUse = false;
    BindNodeAndEvent(*this, GetNode());
    ZQEventDispatcher::AddEventAction(GameEvents::UpdateMapFloatData, this,
                                      &ZQ_FightRightItem::OnUpdateUI); // purchases
    OnUpdateUI();
}

void ZQ_FightRightItem::OnUpdateUI()
{
    const int count = TheItems().GetItemCount(m_Item);
    // Exactly one of three looks results: free use hides count and plus, a stock of 3 shows the
    // number, and a stock of 0 shows the plus.
    const bool showsCount = !_FreeUse && count > 0;
    m_num_text->SetText(std::to_string(count));
    m_num_text->GetNode().SetActive(showsCount);
    m_num_bg->SetActive(showsCount);
    m_plus_icon->SetActive(!_FreeUse && !showsCount);
    m_free->SetActive(_FreeUse);
}

void ZQ_FightRightItem::SetFreeUse(bool freeuse)
{
    _FreeUse = freeuse;
    OnUpdateUI();
}

void ZQ_FightRightItem::OnBtn_props_icon()
{
    // The rest period holds back taps only. A direct call of Use does not check it.
    if (!TheLevel().HasPlayBegun() || Clock::GameNow() < m_restsUntil) return;
    if (_FreeUse) return Use(PropUse::Free);
    if (TheItems().GetItemCount(m_Item) < 1) return ShowBuyDialog(m_Item);
    Use(PropUse::Paid);
}

void ZQ_FightRightItem::OnUseItem(Enum_CD0_GConfig_data item, PropUse use)
{
    // A second tap was meant for the gift, too, and would cost one of the player's own.
    constexpr double SecondTap = 0.45; // seconds later, by slow hands
    if (use == PropUse::Free) m_restsUntil = Clock::GameNow() + SecondTap;
    TheLevel().OnUseItem(Icon(), item, use);
    OnUpdateUI();
}

void ZQ_FightRightItem::ShowBuyDialog(Enum_CD0_GConfig_data item)
{
    LevelHooks::showPropShop(item, {this, &ZQ_FightRightItem::OnBuyItemCompleted});
}
