#pragma once

#include "engine/ui/Text.h"
#include "player/rewards/CommomRewardData.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// The level is won: its stars pop up, its coins are counted, and the way leads on.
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
    void OnShow() override;
    bool OnEscapePressed() override { return true; } // a thumb on the key mustn't take the moment away

private:
    void CountCoins();
    void OnBtn_Continue();

    Ref<ZQUILangText> m_level_text;
    Ref<Node> m_stars, m_diamond;
    Ref<Text> m_CoinText, m_DiamondText;
};
