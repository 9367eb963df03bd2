/*
 * Fills the bag dialog with one card for each item on the player's list that isn't of an event.
 * OnStart turns scrolling off and starts InitDatas, which waits for the card's template before it
 * reads the items and creates the cards. OnShowed turns scrolling on, and a tap on a card opens
 * PropsInfoDialog.
 */
#include "map/knapsack/Knapsack.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/ui/ScrollView.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Singletons.h"
#include "map/knapsack/PackPropsItem.h"
#include "map/knapsack/PropsInfoDialog.h"
#include "player/rewards/Props.h"
#include "player/stores/UserItems.h"

REGISTER_DIALOG(Knapsack);

namespace
{
std::vector<CD0_Item> ItemsInKnapsack()
{
    std::vector<CD0_Item> items = CD0_GConfig_Helper::Instance().GetUserOwendPropsList();
    std::erase_if(items, &CD0_Item::isOfEvent);
    return items;
}

// The template stays in a singleton, so later openings needn't load it. A load that gives null is
// tried again on the next call.
Task<std::shared_ptr<const Template>> CachePropsPrefab()
{
    struct Cache
    {
        std::shared_ptr<const Template> prefab;
    };
    auto& prefab = Singletons::The<Cache>().prefab;
    if (!prefab) prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(PackPropsItem::Prefab);
    co_return prefab;
}
} // namespace

Task<> Knapsack::SetStage()
{
    using enum Props::Item;
    for (const auto& [item, count] :
         Props{{InstantCook, 3}, {DoubleProfit, 12}, {Cake, 2}, {MagicWand, 1}, {SkipAd, 125}})
        TheItems().AddItemCount(item, count);
    co_return;
}

Task<> Knapsack::Show() { co_await ZQUIDialogManager::ShowDialog<Knapsack>(); }

void Knapsack::Bind(Binder& b)
{
    b.Node("Bg/content/mask/ScrollView", m_scrollRect);
    b.Node("Bg/content/mask/ScrollView/Viewport/Content", m_content);
    b.Node("Bg/content/empty_text", m_emptyTips);
    b.CloseButton("Bg/btn_close", this);
}

void Knapsack::OnStart()
{
    m_scrollRect->SetEnabled(false); // until it is fully shown
    // Not awaited: OnStart may return while the template is still loading.
    InitDatas();
}

void Knapsack::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    if (m_scrollRect) m_scrollRect->SetEnabled(true);
}

Task<> Knapsack::InitDatas()
{
    const auto cell = co_await CachePropsPrefab();
    // The dialog may be gone after the wait, and its nodes must not be touched then.
    if (IsDestory()) co_return;
    // Read after the wait, so that the cards show the counts of this moment.
    const std::vector<CD0_Item> items = ItemsInKnapsack();
    m_emptyTips->SetActive(items.empty());
    m_scrollRect->GetNode().SetActive(!items.empty());
    if (cell) GenerateProps(*cell, items);
}

void Knapsack::GenerateProps(const Template& cell, const std::vector<CD0_Item>& items)
{
    for (const CD0_Item& item : items)
    {
        Node& node = cell.Instantiate(m_content);
        node.SetName(std::to_string(item.id));
        PackPropsItem& card = node.GetOrAdd<PackPropsItem>();
        card.UpdateItem(item);
        card.OnClickDelegate = {this, &Knapsack::OnPropsItemClicked};
    }
}

Task<> Knapsack::OnPropsItemClicked(PackPropsItem& cell)
{
    m_scrollRect->SetEnabled(false); // until it is shown again
    // Show takes the item by value, so the dialog doesn't depend on the card.
    return PropsInfoDialog::Show(cell.PropsData());
}
