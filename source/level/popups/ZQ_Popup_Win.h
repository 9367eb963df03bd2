#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "player/rewards/CommomRewardData.h"
#include "popups/currency/CurrencyGuards.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// Shown after a win: the stars pop up, and the coins count up and fly into the currency bar. Continue returns to the map.
class ZQ_Popup_Win final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_win.prefab";
    static constexpr const char* Stage = Screens::Level;
    struct Data
    {
        CommomRewardData reward; // already granted
    } data;
    static Data Sample() { return {{.diamond = 2, .coin = 184}}; }

    static Task<std::shared_ptr<ZQ_Popup_Win>> Show(CommomRewardData reward);

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnShow() override;
    void OnDestory() override;
    int CurrencyBarDisplayType() const override { return static_cast<int>(CurrencyType::COIN | CurrencyType::DIAMOND); }
    int CurrencyBarAlignment() const override { return static_cast<int>(Corner::MiddleRight); }
    bool OnEscapePressed() override { return true; } // a stray press of the back key must not skip it

private:
    void CountCoins();
    void FlyRewards();
    void OnBtn_Continue();

    Ref<ZQUILangText> m_level_text;
    Ref<Node> m_stars, m_diamond, m_diamondIcon;
    Ref<Image> m_coinIcon;
    Ref<Text> m_CoinText, m_DiamondText;
    std::optional<CurrencyFreeze> m_freeze;
    std::optional<CurrencyTouchOff> m_touchOff;
};
