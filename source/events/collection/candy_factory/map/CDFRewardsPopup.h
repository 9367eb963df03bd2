/*
 * Declares the popup that lists the candy factory's milestones. The overrides give the base class
 * its schedule row, rules and cards, while the bar and the bubble belong to this popup.
 */
#pragma once

#include "events/collection/milestones/MilestonesPopup.h"

class CDFProgress;
class CDFRewardTipView;
class CDFRwardItemView;

// The way past the candy factory's milestones.
class CDFRewardsPopup final : public MilestonesPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_CDF/map/Prefab/CDF_Reward.prefab";

    static Task<> Show();
    static Task<> SetStage();

    void Bind(Binder& b) override;

private:
    PopupDataConfig* ScheduleRow() const override;
    void ShowRules() override;
    void ShowCards() override;
    void OnRewardItemTouched(const CDFRwardItemView& card);

    Ref<CDFProgress> m_progress;
    Ref<CDFRewardTipView> m_tip;
};
