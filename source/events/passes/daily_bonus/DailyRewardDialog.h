#pragma once

#include "player/rewards/RewardObject.h"
#include "player/rewards/RewardReceipt.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class Layout;

// Shows the reward of a bonus day at the day's cell, and flies it to the currency bar by itself.
class DailyRewardDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DailyBonus/map/Prefab/popup_daily_award.prefab";
    struct Data
    {
        std::vector<RewardObject> rewards;
        Vec2 StartPosition; // in the world
    } data;
    static Data Sample();
    static constexpr float SecondsToSettle = 1.0f;
    // Completes when it has closed, and the reward's card packs are opened.
    static Task<> ShowReward(RewardReceipt receipt, Vec2 startPosition);

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShowed() override;
    bool OnEscapePressed() override { return true; }
    int CurrencyBarDisplayType() const override { return static_cast<int>(CurrencyType::DIAMOND | CurrencyType::THEW); }

private:
    static constexpr const char* CellPrefab = "Assets/Duviriz/UI_Pub/Prefab/PropsItem_Bottom.prefab";
    Task<> Collect();

    Ref<Layout> m_content;
    bool m_isCollected = false; // it is shown again after another dialog has covered it
};
