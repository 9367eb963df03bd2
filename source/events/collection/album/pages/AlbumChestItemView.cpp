/*
 * Shows one chest with its price and rewards, and reports a tap on its button to the store.
 * SetData binds the nodes, keeps the config and draws the cell. The purchase itself is left to the
 * callback.
 */
#include "events/collection/album/pages/AlbumChestItemView.h"

#include "engine/animation/Animator.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"

void AlbumChestItemView::Bind(Binder& b)
{
    // Not every template has a price text, so UpdateView tests it before use.
    b.Optional("btn_price/Text", m_price);
    b.Node("props", m_props);
    b.Node("btn_price", m_btnBuy);
    // The same node twice: as the button, and as the animator for its look.
    b.Node("btn_price", m_buyLook);
    b.Button("btn_price", this, &AlbumChestItemView::OnItemClicked);
}

void AlbumChestItemView::SetData(const AlbumChestConfig& chestConfig, const Node& propTemplate,
                                 Action<AlbumChestItemView*> onClick)
{
    // Has to come first, as UpdateView uses the nodes that are bound here.
    BindNodeAndEvent(*this, GetNode());
    m_chestConfig = &chestConfig;
    m_propsTemplate = &propTemplate;
    m_onItemClicked = std::move(onClick);
    UpdateView();
}

void AlbumChestItemView::UpdateView()
{
    // Exactly the price is enough.
    const bool isAffordable = TheAlbum().GetStarCount() >= m_chestConfig->requiredStars;
    if (m_price) m_price->SetText(std::to_string(m_chestConfig->requiredStars));
    m_btnBuy->SetEnable(isAffordable);
    m_buyLook->Play(isAffordable ? "enabled" : "disabled");
    BuildRewards();
}

// Card packs aren't listed: they are a surprise, and are opened right after the purchase.
void AlbumChestItemView::BuildRewards() const
{
    // A copy, so that the packs are removed from the list only and stay in the chest's config.
    CommomRewardData listed = m_chestConfig->GetRewardData();
    for (const Props::Item pack : ZQPropHelper::GetAlbumPackPropsIds()) listed.PropsDictionary.Remove(pack);
    m_props->DestroyChildren();
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(listed))
    {
        Node& cell = m_propsTemplate->Copy(m_props);
        cell.SetActive(true);
        cell.GetOrAdd<ZQRewardItem>().SetReward(reward);
    }
}

void AlbumChestItemView::OnItemClicked()
{
    // Before the callback, so that a second tap can't start another purchase while the first is
    // under way.
    m_btnBuy->SetEnable(false);
    m_onItemClicked(this);
}
