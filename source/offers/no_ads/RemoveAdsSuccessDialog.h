#pragma once

#include "offers/pack/PackGoods.h"
#include "player/rewards/RewardReceipt.h"
#include "popups/currency/CurrencyGuards.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// Says that the ads are gone, and shows what else was in the pack.
class RemoveAdsSuccessDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/removeads_dialog.prefab";
    struct Data
    {
        RewardReceipt goods; // empty after a restore
    } data;
    static Data Sample();
    // With the goods of the purchase that is being answered. Calls `complete` once the dialog is gone.
    static Task<> Show(Action<> complete = {});

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    void OnRemoved() override;

    Ref<PackGoods> m_goods;
    std::optional<CurrencyFreeze> m_freeze; // the bar shows the goods when it closes
};
