#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Asks a player who has never paid whether they would rather skip the ad. At most every other day.
class SkipAdsTipsPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_skip_ads.prefab";
    static constexpr const char* KEY_SKIP_ADS_TIPS_LAST_SHOW_TIME = "KEY_SKIP_ADS_TIPS_LAST_SHOW_TIME";

    static bool NeedShowTips();
    static Task<bool> Show(); // whether the player wants to skip

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    void OnSkipBtnClicked();

    bool m_wantsToSkip = false;
};
