#pragma once

#include "ui/tips/CommonIntroduceTips.h"

// Explains how the piggy bank fills. Until the player has seen it, the bank takes no diamonds.
class PiggyBankTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_PiggyBank/map/Prefab/popup_pig_tips.prefab";
    static constexpr const char* KEY_SHOW_Tips = "KEY_SHOW_Tips"; // in the main store: it is still to be shown

    static bool NeedShowTips();
    static void ShowTips(bool isAutoAction); // by itself it comes only once
};
