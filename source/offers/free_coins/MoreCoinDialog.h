#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Tells a player who taps their coins where more of them come from: levels, and an ad.
class MoreCoinDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_moreCoins.prefab";

    static void Show(); // unless it or the free coins are open

    void Bind(Binder& b) override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;

private:
    void OnPlayBtnClicked();
    void OnCloseBtnClicked();
};
