#pragma once

#include "offers/pack/PackPopup.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

// Sells the pack that the offer strategy has chosen for the player, until that offer ends.
class LimitedTimePopup final : public PackPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/LimitedTime.prefab";
    struct Data
    {
        const ShopDataConfig* displayData = nullptr; // a preview of this product, without an offer
    } data;
    static Data Sample();
    static PopupDataConfig* SampleRow() { return RowNamed("LimitedTime"); }

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    void OnDataAssigned() override;
    void Show(const ShopDataConfig& product);

    Ref<PackOffer> m_offer;
    Ref<Node> m_usualScene, m_otherScene; // behind the goods
};

// Offered after the first lost level, and then after every third.
class ZQLimitedTimeOfferPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("LimitedTime", this); }
    bool CanShowPopup(Row& row) const override;
    bool CanShowFloat(Row& row) const override;
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<LimitedTimePopup>(std::move(resourcePath));
    }
};
