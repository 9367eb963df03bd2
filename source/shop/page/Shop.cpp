/*
 * Builds the shop dialog from the product lists of ShopDataManager and rebuilds its cards when
 * something they show has changed. InitShopView registers the page for pay results, events and
 * ads, and OnRemoved takes that back. Cards and events only raise NeedRegenerateProducts, which
 * OnShowed or OnUpdateDialog turns into an UpdateView. That throws the old cards away and makes
 * new ones, so a card must not be kept across it. Paid purchases and watched ads show their reward
 * first and rebuild the page one frame later. Once OnClose has set m_isLeaving, nothing is rebuilt
 * any more.
 */
#include "shop/page/Shop.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/rewards/RewardObject.h"
#include "player/stores/UserItems.h"
#include "player/stores/UserSettings.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "shop/page/ShopHooks.h"
#include "shop/page/items/ShopBigItem.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/PurchaseHooks.h"
#include "shop/purchases/PurchaseTexts.h"
#include "shop/purchases/ZQNoAdsDiscountChecker.h"

REGISTER_DIALOG(Shop);

// ---- opening

Task<> Shop::Show(Action<> completeAction)
{
    // A call that returns here drops its completeAction without calling it.
    if (ZQUIDialogManager::GetDialog<Shop>()) co_return;
    co_await ZQUIDialogManager::ShowDialog<Shop>({.dismissAction = completeAction});
}

Task<> Shop::ShowFromMoreBill(Action<> completeAction)
{
    // The far end is chosen by ShiftContent, which runs only for ALL, so adjustToBill has no
    // effect together with MAIN.
    co_await ZQUIDialogManager::ShowDialog<Shop>(
        {.displayType = ShopDisplayType::ALL, .adjustToBill = true, .dismissAction = completeAction});
}

void Shop::Bind(Binder& b)
{
    b.Node("Bg/Scroll View", m_scrollRect);
    b.Node("Bg/Scroll View/Viewport/Content", m_content);
    b.Node("Bg/Scroll View/Viewport/Content/BigGroup", m_ContainerB);
    b.Node("Bg/Scroll View/Viewport/Content/SmallGroup", m_ContainerS);
    b.Node("Bg/btn_more", m_Button_More);
    b.Button("Bg/btn_more", this, &Shop::OnMoreButtonClicked);
    b.Node("Bg/btn_return", m_returnBtnAnimator);
    b.CloseButton("Bg/btn_return", this);
    b.Node("Bg/template/ShopBigItem", m_bigItemPrefab);
    b.Node("Bg/template/ShopSmallItem", m_smallItemPrefab);
    b.Node("Bg/template/ShopFreeDiamonds", m_freeDiamondItemPrefab);
    b.Node("Bg/template/ShopLuckyWheel", m_luckyWheelItemPrefab);
    b.Node("Bg/template/ShopSkipAdsItem", m_skipAdsItemPrefab);
    b.Node("Bg/template/ShopRemoveAdsItem", m_removeAdsItemPrefab);
    b.Node("Bg/template/ShopPropsItem", m_propsItemPrefab);
    b.Node("Bg/template/shopkeeper", m_shopkeeperPrefab);
    b.Node("backdrop/counter", m_counter);
}

void Shop::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    // The items come and go by themselves.
    OptionsShowAni = ZQUIDialogOptionsShowAni::None;
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Custom;
}

int Shop::CurrencyBarDisplayType() const { return static_cast<int>(CurrencyType::DIAMOND); }
int Shop::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }

void Shop::InitShopView()
{
    constexpr float WidthAndHeightAlike = 0.5f;
    // The visit notes the purchase count at this moment. A purchase made in the shop makes the
    // count differ later, and TakeLeavingOffer then refuses.
    m_visit.emplace();
    ShopDataManager::Instance().AddDelegate({this, &Shop::OnPayResult});
    // Otherwise a late answer of the store would put its symbol before the old amounts.
    ZQEventDispatcher::AddEventAction(ShopDataManager::OnCurrencyCodeChanged, this, &Shop::ItemStatusChangeDelegate);
    ZQEventDispatcher::AddEventAction(GameEvents::ServerTimeKnown, this, &Shop::ItemStatusChangeDelegate);
    m_soleAdListener.emplace(*this);
    if (Canvas* canvas = GetCanvas()) canvas->SetMatch(WidthAndHeightAlike);
    FitHeight();
    UpdateView();
}

// Then a very long phone has less height than the page was drawn for. A window may become as long while the shop is open.
void Shop::FitHeight()
{
    constexpr float DrawnFor = 720;
    // A page 576 high gets 576 / 720 = 0.8, and one 900 high stays at 1, as the page is never
    // enlarged. m_share starts at 1, so a page that is high enough leaves at the next line. This
    // runs with each update of the dialog.
    const float share = std::min(1.0f, GetNode()->Size().y / DrawnFor), before = std::exchange(m_share, share);
    if (share == before) return;
    m_content->GetNode().SetScale(share);
    // The button's position already contains the earlier share, so only the change is applied.
    // Going from 0.8 to 0.6 multiplies by 0.75, which takes an original 100 from 80 to 60. The
    // scale above is absolute and needs no such step.
    m_Button_More->SetAt(m_Button_More->At() * (share / before));
    if (m_shopkeeper) StandBehindCounter(*m_shopkeeper->Child("cook"));
}

void Shop::OnShow()
{
    ZQ47UIDialog::OnShow();
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::ShopPackPopupOpen);
    if (IsFirstShow() && data.displayType == ShopDisplayType::ALL) ShiftContent();
}

// The list springs back to its nearer end.
Task<> Shop::ShiftContent()
{
    co_await NextFrame(); // until it is laid out
    // The dialog may have been destroyed during the frame that was waited for.
    if (IsDestory()) co_return;
    Node& content = m_content->GetNode();
    // The list is pushed out by its whole width. With a content 2000 wide, adjustToBill moves it
    // by -2000, which leaves the far end nearer, and otherwise it moves by +2000, nearer to the
    // start.
    content.SetAt(content.At() + Vec2{data.adjustToBill ? -content.Size().x : content.Size().x, 0});
}

void Shop::OnShowed()
{
    if (IsDestory()) return;
    ZQ47UIDialog::OnShowed();
    // New cards start their entrance in SetData, so the loop below is needed only for cards that
    // stay.
    if (NeedRegenerateProducts) return UpdateView();
    for (ShopBaseItem* item : m_products) item->Show();
}

void Shop::OnUpdateDialog(float)
{
    FitHeight();
    // Several changes before this point cost one rebuild. The delay also lets a card report a
    // change from its own code without being destroyed in the middle of it.
    if (NeedRegenerateProducts) UpdateView();
}

// ---- the pages

void Shop::UpdateView()
{
    constexpr int SmallRows = 2;
    // A rebuild that comes late, such as the one from UpdateBehindReward, would otherwise bring in
    // new cards while the page is leaving.
    if (IsDestory() || m_isLeaving) return;
    // The parent is the slot made in AddItem, so the card goes together with it. The list is
    // emptied before the first card is destroyed.
    for (ShopBaseItem* item : std::exchange(m_products, {})) item->GetNode().Parent()->Destroy();
    if (m_shopkeeper) m_shopkeeper->Destroy();
    // Cleared before the cards are built, so that a change reported while building leads to
    // another rebuild.
    NeedRegenerateProducts = false;

    const ShopDataManager& shop = ShopDataManager::Instance();
    const bool isMainPage = data.displayType == ShopDisplayType::MAIN;
    ShopDataManager::Products products = isMainPage ? shop.GetMainPageProducts() : shop.GetAllBigSizeProductConfig();
    if (!isMainPage) std::ranges::copy(shop.GetAllSmallSizeProductConfig(), std::back_inserter(products));
    for (const ShopDataConfig* product : products)
        AddItem(*product, (product->big_size ? m_ContainerB : m_ContainerS)->GetNode());

    // This counts the children of the group, so the old cards and the old shopkeeper must have
    // left it by now, and the new shopkeeper must not have joined yet.
    const int smallItems = static_cast<int>(m_ContainerS->GetNode().Children().size());
    // Rounded up: five items give (5 + 1) / 2 = 3 columns, and the shopkeeper takes the sixth
    // place. Four items give 2 columns and no shopkeeper. An empty group still gets one column.
    m_ContainerS->columns = std::max(1, (smallItems + SmallRows - 1) / SmallRows);
    if (smallItems % SmallRows != 0)
    {
        m_shopkeeper = &m_shopkeeperPrefab->Copy(&m_ContainerS->GetNode());
        m_shopkeeper->SetActive(true);
    }
    // The cook is aligned with the counter by position, so the layout has to be final first.
    m_content->Rebuild();
    if (m_shopkeeper) StandBehindCounter(*m_shopkeeper->Child("cook"));
    m_Button_More->SetActive(isMainPage);
    m_scrollRect->isHorizontal = !isMainPage;
    if (!isMainPage) m_scrollRect->SetNormalizedPosition({0, 0});
}

// The items shrink on a long phone, and the counter doesn't.
void Shop::StandBehindCounter(Node& cook) const { cook.SetPosition(Vec2{cook.Position().x, m_counter->Position().y}); }

void Shop::AddItem(const ShopDataConfig& product, Node& group)
{
    Node* node = CreateItem(product, group);
    // A product that isn't shown gets no slot, so it leaves no gap and isn't counted for the
    // columns.
    if (!node) return;
    ShopBaseItem& item = node->GetOrAdd<ShopBaseItem>();
    // A slot keeps the item's room in the layout while its entrance scales it.
    Node& slot = Node::New(product.description, &group);
    slot.SetLayer(group.GetLayer());
    // Taken before the entrance begins, while the card still has its full size.
    slot.SetSize(node->Size());
    node->SetParent(&slot);
    node->SetName("item");
    // Must come before SetData, which ends with Show, and Show ignores an inactive card.
    node->SetActive(true);
    if (auto* big = dynamic_cast<ShopBigItem*>(&item))
    {
        // Both are used during SetData: a bundle copies the prefab for its props and starts its
        // countdown with onExpired. Set later, the props would be missing and the countdown would
        // have nothing to call.
        big->PropsItemPrefab = m_propsItemPrefab;
        big->onExpired = {this, &Shop::UpdateView};
    }
    item.ItemStatusChangeDelegate = {this, &Shop::ItemStatusChangeDelegate};
    item.SetData(&product);
    m_products.emplace_back(&item);
}

// Null for a product that isn't shown.
Node* Shop::CreateItem(const ShopDataConfig& product, Node& group) const
{
    // A template from the hook is asked for first, so such a product also passes by the rules in
    // SmallTemplateOf that hide products.
    if (const std::string address = ShopHooks::itemPrefab(product); !address.empty())
    {
        const std::shared_ptr<const Template> prefab = Assets::LoadTemplate(address);
        // If the template can't be loaded the product is left out; the shop's own template doesn't
        // step in.
        return prefab ? &prefab->Instantiate(&group) : nullptr;
    }
    const Node* original = product.big_size ? m_bigItemPrefab.Get() : SmallTemplateOf(product);
    return original ? &original->Copy(&group) : nullptr;
}

const Node* Shop::SmallTemplateOf(const ShopDataConfig& product) const
{
    const bool isChina = ZQGameConfigManager::Instance().IsChannelCN();
    const std::string& id = product.product_id_internal;
    // The free cards have no internal product id, so their description tells them apart.
    if (id.empty() && product.description == "LuckyWheel") return m_luckyWheelItemPrefab;
    if (id.empty() && product.description == "FreeDiamonds") return m_freeDiamondItemPrefab;
    // Null hides the card, here on the Chinese channel and for players whose interstitials are
    // already gone.
    if (id == ZQNoAdsDiscountChecker::ProductIdNormal)
        return isChina || TheSettings().IsInterstitialRemoved() ? nullptr : m_removeAdsItemPrefab.Get();
    if (id.find("com.velkomarun.skipadspack") == std::string::npos) return m_smallItemPrefab;
    const bool needsSkips = isChina && TheItems().GetItemCount(UserItems::Item::SkipAd) < 1;
    // Compares addresses, so the hook must return the entry of the product list itself and not a
    // copy. The pack shows only on the Chinese channel, and only while the player has no skip
    // left.
    return needsSkips && ShopHooks::skipAdsPack() == &product ? m_skipAdsItemPrefab.Get() : nullptr;
}

void Shop::OnMoreButtonClicked()
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::Button);
    data.displayType = ShopDisplayType::ALL;
    UpdateView();
}

// ---- results

// In the next frame the reward hides the page. Before, it would stand empty, as new cards take their time to come in.
Task<> Shop::UpdateBehindReward()
{
    co_await NextFrame();
    // The shop may have closed during that frame; UpdateView checks this itself.
    UpdateView();
}

void Shop::OnPayResult(const std::string& page, bool success, const std::string& productID, const std::string&)
{
    constexpr float SecondsUntilCollected = 5;
    // Results of purchases started on other pages arrive here too. ShopBaseItem passes PayPage
    // with its purchases, which marks those of the shop.
    if (!success || page != ShopBaseItem::PayPage) return;
    // Started but not awaited, so the reward below opens before the cards are replaced. A repeated
    // answer also rebuilds the page.
    UpdateBehindReward();
    const RewardReceipt& receipt = ShopDataManager::Instance().TakeReceipt();
    if (receipt.Reward() == CommomRewardData{}) return; // a repeated answer
    // If the hook answers false, the common reward dialog below takes over.
    if (productID == ZQNoAdsDiscountChecker::ProductIdNormal && PurchaseHooks::showAdsRemoved({})) return;
    CommonRewardDialog::ShowRewardAnimation(receipt, {.title = PurchaseTexts::Translated(PurchaseTexts::ThankYou)});
    CommonRewardDialog::DelayAutoCollectReward(SecondsUntilCollected);
}

void Shop::OnAdsRewarded(AdPosition position)
{
    if (position != AdPosition::FreeDiamonds) return;
    // The diamonds are granted here, and the dialog only shows the receipt.
    const RewardReceipt receipt = ShopVisit::GrantFreeDiamonds();
    UpdateBehindReward();
    CommonRewardDialog::ShowRewardAnimation(receipt);
}

// ---- closing

void Shop::OnClose(std::function<void()> completed)
{
    // A second close does nothing, and its completed is not called.
    if (std::exchange(m_isLeaving, true)) return;
    ZQ47UIDialog::OnClose([this, completed = std::move(completed)] {
        data.dismissAction();
        // TakeLeavingOffer records the offer when it answers true, so ask it only when the popup
        // really follows. m_visit is empty if the dialog closes before InitShopView.
        if (m_visit && m_visit->TakeLeavingOffer()) ShopHooks::showFreeDiamonds();
        if (completed) completed();
    });
}

Task<> Shop::HideItemsAndClose()
{
    constexpr int HideMilliseconds = 180;
    for (ShopBaseItem* item : m_products) item->Dismiss();
    m_returnBtnAnimator->SetTrigger(ID_RETURN_HIDE);
    {
        // Lives only in these braces, so input is free again before OnClosed runs.
        const InputBlock block;
        co_await Delay(HideMilliseconds);
    }
    OnClosed();
}

void Shop::OnRemoved()
{
    ZQ47UIDialog::OnRemoved();
    m_soleAdListener.reset();
    // If an ad is still to be rewarded, the diamonds are paid without a dialog. The function
    // captures nothing, because this page may be gone when it runs.
    ZQRewardAdsManager::Instance().RemoveDelegate(this, AdPosition::FreeDiamonds,
                                                  [] { ShopVisit::GrantFreeDiamonds(); });
    // Each removal must name the same event and method as its registration in InitShopView, or a
    // later event would reach a page that is gone.
    ZQEventDispatcher::RemoveEventAction(ShopDataManager::OnCurrencyCodeChanged, this, &Shop::ItemStatusChangeDelegate);
    ZQEventDispatcher::RemoveEventAction(GameEvents::ServerTimeKnown, this, &Shop::ItemStatusChangeDelegate);
    ShopDataManager::Instance().RemoveDelegate({this, &Shop::OnPayResult});
}
