#pragma once

#include "level/popups/revive/ZQ_FightLeftPanel.h"

class Image;
class Text;
class ZQRewardItem;
class DiscountText;
class ZQUILangText;
struct ShopDataConfig;

// The revive pack's page beside an offer to play on.
class ZQ_FightLeftPanelRestore final : public Component, public ZQUIObject
{
public:
    static Task<> AddPage(Ref<Node> content, ZQ_FightLeftPanel::Offer offer); // if a pack is on sale

    void Bind(Binder& b) override;

private:
    void Init(int tier, const ShopDataConfig& product, ZQ_FightLeftPanel::Offer offer);
    void ShowPrice();
    void OnBtn_btn_act();

    Ref<Image> m_Icon;
    Ref<Text> m_TextPrice;
    Ref<DiscountText> m_discount;
    Ref<Node> m_goods, m_cell;
    int m_tier = 0;
    const ShopDataConfig* m_product = nullptr;
    ZQ_FightLeftPanel::Offer m_offer;
};
