#pragma once

#include "shop/ads/SoleAdListener.h"
#include "shop/ads/ZQRewardAdsDelegate.h"
#include "shop/page/ShopVisit.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class Animator;
class Layout;
class ScrollView;
class ShopBaseItem;
struct ShopDataConfig;

// The shop: a main page of two big and four small items, and behind its More button a scrolling page of all products.
class Shop final : public ZQ47UIDialog, public ZQRewardAdsDelegate
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/Shop.prefab";
    enum class ShopDisplayType { MAIN, ALL };
    struct Data
    {
        ShopDisplayType displayType = ShopDisplayType::MAIN;
        bool adjustToBill = false; // the page of all products opens at its far end, where the diamonds are
        Action<> dismissAction;    // after it has closed
    } data;
    static Data Sample() { return {}; }

    static Task<> Show(Action<> completeAction = {}); // does nothing while a shop is open
    static Task<> ShowFromMoreBill(Action<> completeAction = {});

    void UpdateView(); // rebuilds the current page

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override { InitShopView(); }
    void OnShow() override;
    void OnShowed() override;
    void OnUpdateDialog(float seconds) override;
    void OnClose(std::function<void()> completed = {}) override;
    void OnAnimationOut() override { HideItemsAndClose(); }
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;
    void OnAdsRewarded(AdPosition position) override;

protected:
    void OnRemoved() override;

private:
    static constexpr const char* ID_RETURN_HIDE = "hide";

    void InitShopView();
    void FitHeight();
    void StandBehindCounter(Node& cook) const;
    void AddItem(const ShopDataConfig& product, Node& group);
    Node* CreateItem(const ShopDataConfig& product, Node& group) const;
    const Node* SmallTemplateOf(const ShopDataConfig& product) const;
    Task<> ShiftContent();
    Task<> HideItemsAndClose();
    Task<> UpdateBehindReward();

    void OnMoreButtonClicked();
    void ItemStatusChangeDelegate() { NeedRegenerateProducts = true; }
    void OnPayResult(const std::string& page, bool success, const std::string& productID, const std::string& message);

    Ref<ScrollView> m_scrollRect;
    Ref<Layout> m_content, m_ContainerB, m_ContainerS;
    Ref<Node> m_Button_More;
    Ref<Animator> m_returnBtnAnimator;
    Ref<Node> m_bigItemPrefab, m_smallItemPrefab, m_freeDiamondItemPrefab, m_luckyWheelItemPrefab;
    Ref<Node> m_skipAdsItemPrefab, m_removeAdsItemPrefab, m_propsItemPrefab;
    Ref<Node> m_shopkeeperPrefab, m_shopkeeper; // who stands where the last small item is missing
    Ref<Node> m_counter;
    float m_share = 1; // of the height that the page was drawn for

    std::vector<Ref<ShopBaseItem>> m_products;
    std::optional<ShopVisit> m_visit;
    std::optional<SoleAdListener> m_soleAdListener;
    bool NeedRegenerateProducts = false; // as soon as the shop is in view
    bool m_isLeaving = false;
};
