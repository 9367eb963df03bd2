#pragma once

#include "engine/ui/Text.h"
#include "player/CommomRewardData.h"
#include "ui/ZQ47UIDialog.h"
#include "ui/ZQUILangText.h"

// The level is won: its stars pop up, its coins are counted, and the way leads on.
class ZQ_Popup_Win final : public ZQ47UIDialog
{
public:
    static Task<std::shared_ptr<ZQ_Popup_Win>> Show(CommomRewardData reward); // which the player has already

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;
    bool OnEscapePressed() override { return true; } // a thumb on the key mustn't take the moment away

private:
    void CountCoins();
    void OnBtn_Continue();

    CommomRewardData m_reward;
    Ref<ZQUILangText> m_level_text;
    Ref<Node> m_stars, m_diamond;
    Ref<Text> m_CoinText, m_DiamondText;
};
