#pragma once

#include "offers/pack/PackPopup.h"

class Text;

// A pack of chances to skip an ad: how many, and what that means.
class SkipAdsPackItem final : public PackOffer
{
public:
    void Bind(Binder& b) override;
    void Show(const ShopDataConfig* product) override;

private:
    Ref<Text> m_countText;
    Ref<ZQUILangText> m_descriptionText;
};

// Sells chances to skip ads: two packs to choose from, or one to a player who has bought some before.
class SkipAdsPackPopup final : public PackPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/SkipAdsPack.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("SkipAdsPack"); }
    // Outside the queue. Whether the player has bought a pack; false at once where they aren't sold.
    static Task<bool> ShowPopup();

    void Bind(Binder& b) override;

private:
    const char* PageName() const override { return "SkipAdsPackPopup"; }
    void OnDataAssigned() override;
    void UpdatePacks();
    void OnBought(const ShopDataConfig& product) override;

    Ref<SkipAdsPackItem> m_singleIapItem, m_leftIapItem, m_rightIapItem;
    Ref<Node> m_multiPackNode;
    bool m_hasPurchased = false;
};
