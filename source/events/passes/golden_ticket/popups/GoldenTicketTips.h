/*
 * Adds a prefab and a way to open it to the common tips dialog.
 */
#pragma once

#include "ui/tips/CommonIntroduceTips.h"

// Explains how the pass is played.
class GoldenTicketTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_GoldenTicket/map/Prefab/popup_gold_tips.prefab";
    static Task<> ShowTips(std::function<void()> dismissAction = {});
};
