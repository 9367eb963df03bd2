/*
 * Builds on the common pack popup: the inherited hooks for data, showing, purchase and removal
 * drive the private methods, which fill the rows, unlock them and pay them out.
 */
#pragma once

#include "offers/pack/PackPopup.h"

class AlbumExtraRewardItemView;
class Animator;
class Image;

// Sells the album's gift bag, and hands out the extra rewards that come with it.
class AlbumCollectionGiftPackPopup final : public PackPopup
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_AlbumCollection/map/Prefab/AlbumCollection_Spring/GiftPack.prefab";
    static PopupDataConfig* SampleRow();
    static Task<> SetStage();

    static Task<> Show(Action<> completeCallback = {}); // outside the automatic queue

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnAnimationIn() override;
    void OnShowed() override;

private:
    using Row = Ref<AlbumExtraRewardItemView>;

    const char* PageName() const override { return "AlbumCollectionGiftPackPopup"; }
    void OnRemoved() override;
    void OnDataAssigned() override;
    void OnBought(const ShopDataConfig&) override;

    void InitView();
    void ShowContents(const ShopDataConfig& product);
    void RefreshRows();
    Task<> UnlockRows();
    void OnExtraRewardItemClicked(AlbumExtraRewardItemView* row);
    // Takes the row by value, because the coroutine outlives the click that started it.
    Task<> Claim(Row row);

    // Set by InitView, and null if the shop has no product for the bag; the rows are then left
    // empty.
    const ShopDataConfig* m_giftShopDataConfig = nullptr;
    Ref<Animator> m_animator;
    Ref<PackOffer> m_offer;
    Ref<Image> m_cardPackIcon;
    Ref<Node> m_bags, m_giftBagContent, m_extraRewardContent, m_btnPrice, m_btnPurchased;
    // In the order of the numbered nodes, and rebuilt by each InitView.
    std::vector<Row> m_extraRewardItems;
};
