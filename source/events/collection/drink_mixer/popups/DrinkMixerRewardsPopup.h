#pragma once

#include "events/collection/drink_mixer/DrinkMixerConfig.h"
#include "events/collection/drink_mixer/popups/DrinkMixerProgressBar.h"
#include "events/collection/milestones/MilestoneCard.h"
#include "events/collection/milestones/MilestonesPopup.h"

// A level's reward on the strip. The last one is a chest, which tells what is in it.
class DrinkMixerRwardItemView final : public MilestoneCard
{
public:
    void SetData(const DrinkMixerConfig& config, bool isLast, Action<DrinkMixerRwardItemView*> touched);
    const DrinkMixerConfig& Config() const { return *m_config; }

    void Bind(Binder& b) override;

private:
    void OnItemTouched() { m_touched(this); }

    const DrinkMixerConfig* m_config = nullptr;
    Action<DrinkMixerRwardItemView*> m_touched;
    Ref<Node> m_chest, m_reward, m_level, m_normalCard, m_finalCard, m_star;
};

// The rewards of all levels, and the way to more bottles.
class DrinkMixerRewardsPopup final : public MilestonesPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DrinkMixer/map/Prefab/RewardPopup.prefab";
    static Task<> Show();
    static Task<> SetStage();

    void Bind(Binder& b) override;
    void OnConfig() override;

private:
    PopupDataConfig* ScheduleRow() const override;
    void ShowRules() override;
    void ShowCards() override;
    void OnRewardItemTouched(DrinkMixerRwardItemView* card);

    Ref<Text> m_progressText;
    Ref<DrinkMixerProgressBar> m_progress;
    Ref<ZQRewardItem> m_barRewardItem;
};
