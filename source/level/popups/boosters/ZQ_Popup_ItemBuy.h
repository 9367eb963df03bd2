#pragma once

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "level/popups/boosters/PropShop.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// Sells one booster or prop for diamonds. It stays open after a purchase.
class ZQ_Popup_ItemBuy final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_boosts.prefab";
    struct Data
    {
        PropShop::Item item{};
        Action<int> buyComplete; // with the count, once it is in the stock
    } data;
    static Data Sample() { return {PropShop::Item::InstantCook}; }

    static Task<std::shared_ptr<ZQ_Popup_ItemBuy>> Show(PropShop::Item item, Action<int> buyComplete,
                                                        ZQUIDialogManager::WhenBusy whenBusy = {});
    // The level for which the following purchases are reported.
    static void Set_QTR_Param(const ZQ_FightManager::Level& level);

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;

private:
    void Buy(PropShop::Package package);
    void ShowStock();

    Ref<ZQUILangText> m_Title, m_content_text, m_stock;
    Ref<Image> m_ItemIcon1, m_ItemIcon2;
    Ref<Text> m_TextPrice1, m_TextPrice3, m_TextPrice3p;
};
