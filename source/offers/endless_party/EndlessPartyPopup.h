#pragma once

#include "offers/endless_party/EndlessPartyRewardItemView.h"
#include "offers/pack/PackPopup.h"

// The endless party: the next step, and six more behind it. They move up each time that one is taken.
class EndlessPartyPopup final : public PackPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/EndlessParty.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("EndlessParty"); }
    // After a step was taken elsewhere: by a restore, a code, or a purchase that was answered late.
    static void RefreshOpen();

    void Bind(Binder& b) override;
    void OnShowed() override;

private:
    static constexpr int Cards = 7;
    using Card = EndlessPartyRewardItemView;

    const char* PageName() const override { return "EndlessPartyPopup"; }
    void OnDataAssigned() override;
    void UpdateView();
    void OnBought(const ShopDataConfig&) override;
    void OnItemGetBtnClicked(Card* card) { TakeFree(card); }
    Task<> TakeFree(Ref<Card> card);
    void LeaveBoughtStep();
    Task<> OnItemRewardAnimationComplete();

    Ref<ZQUILangText> m_tipsText;
    Ref<Node> m_path;
    std::vector<Ref<Card>> m_items; // in their present order
    std::vector<Vec2> m_places;
    bool m_isTaking = false; // the ladder is already a step ahead of the cards
};
