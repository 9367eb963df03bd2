/*
 * Shows the packs of chances and reports whether one was bought. Assigning the popup's data leads
 * to UpdatePacks, which picks the layout by the purchase flag and fills its offers. A purchase
 * sets m_hasPurchased and closes the popup, and ShowPopup, which has been waiting for that,
 * returns the flag.
 */
#include "offers/skip_ads/SkipAdsPackPopup.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/ZQGameConfigManager.h"
#include "engine/ui/Text.h"
#include "offers/skip_ads/SkipAdsPackManager.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "shop/purchases/PurchaseTexts.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(SkipAdsPackItem);
REGISTER_DIALOG(SkipAdsPackPopup);

void SkipAdsPackItem::Bind(Binder& b)
{
    PackOffer::Bind(b);
    b.Node("cout_content/count", m_countText);
    b.Node("txt_des2", m_descriptionText);
}

void SkipAdsPackItem::Show(const ShopDataConfig* product)
{
    PackOffer::Show(product);
    // The number comes from the product's own contents; without a product it is 0.
    const int count = product ? product->PropsDictionary().Count(Props::Item::SkipAd) : 0;
    m_countText->SetText(std::to_string(count));
    m_descriptionText->OnSetText(count);
}

Task<bool> SkipAdsPackPopup::ShowPopup()
{
    if (!ZQGameConfigManager::Instance().IsChannelCN()) co_return false;
    const auto popup = co_await ZQUIDialogManager::ShowDialog<SkipAdsPackPopup>();
    if (!popup) co_return false;
    popup->m_invokeDismissDelegate = false;
    // Opened outside the queue, the popup has no row from there, so it is given its sample row.
    popup->SetConfig(SampleRow());
    co_await ZQUIDialogManager::UntilClosed(popup);
    co_return popup->m_hasPurchased;
}

void SkipAdsPackPopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg/single", m_singleIapItem);
    b.Node("Bg/multi", m_multiPackNode);
    b.Node("Bg/multi/left", m_leftIapItem);
    b.Node("Bg/multi/right", m_rightIapItem);
}

void SkipAdsPackPopup::OnDataAssigned()
{
    PackPopup::OnDataAssigned();
    UpdatePacks();
}

void SkipAdsPackPopup::UpdatePacks()
{
    const SkipAdsPackManager& packs = SkipAdsPackManager::Instance();
    const bool isSingle = packs.IsUserPurchasedSkipads();
    m_singleIapItem->GetNode().SetActive(isSingle);
    m_multiPackNode->SetActive(!isSingle);
    // Only one layout is visible, so the two offers of the hidden one are left unfilled.
    if (isSingle) return Sell(*m_singleIapItem, packs.GetCurrentDisplaySinglePackConfig());
    const ShopDataManager& shop = ShopDataManager::Instance();
    Sell(*m_leftIapItem, shop.GetProductByProductID("com.velkomarun.skipadspack1"));
    Sell(*m_rightIapItem, shop.GetProductByProductID("com.velkomarun.skipadspack2"));
}

void SkipAdsPackPopup::OnBought(const ShopDataConfig&)
{
    // Set before closing, because ShowPopup reads it as soon as the popup is closed.
    m_hasPurchased = true;
    CloseBefore([] {
        // The receipt is taken only when this runs, not when the purchase is reported.
        return CommonRewardDialog::ShowRewardAnimation(ShopDataManager::Instance().TakeReceipt(),
                                                       {.title = PurchaseTexts::Translated(PurchaseTexts::ThankYou)});
    });
}
