#pragma once

#include "events/passes/win_streak/WinStreakPopup.h"
#include "events/passes/win_streak/WinStreakTips.h"

class Animator;
class ZQProgressBarImage;

// Marks a gift box on the cake's bar with its row.
class WinStreakRewardData final : public Component
{
public:
    const WinStreakConfig* Config = nullptr;
};

// The page of the cake event: each row that the streak reaches is a layer of the cake, and a box on the bar. The boxes are
// paid one after another, and the last one ends the event.
class WinStreakCakePopup final : public WinStreakPage<WinStreakCakePopup, WinStreakCakeTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_WinStreakCake/map/Prefab/WinStreakCake.prefab";
    static constexpr const char* RowName = "WinStreakCake";
    static constexpr Type ActivityType = WinStreakDataManager::Cake;
    static std::string BoxSprite(const WinStreakConfig& row);

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    // What is shown: the lowest phase with an unclaimed row. An earlier one than the current is full.
    struct View
    {
        int phase, wins, reached;
        WinStreakDataManager::Rows rows;
    };
    static View CurrentView();

    static constexpr const char* ID_ANI_REFRESH = "refresh";

    void UpdateView() override;
    static void OnRewardBoxClicked(const WinStreakRewardData& box);
    Task<> PlayProgress() override;
    Task<> RefreshBar();
    void OnRefreshEventTriggered();
    Task<> ShowProgress(const View& view);
    void ShowLayers(int layers);
    Task<> ShowCakeAnimation(int layers);
    Task<> CheckPhaseReward(const WinStreakConfig& row);

    Ref<Animator> _cakeAnimator, m_barAnimator;
    Ref<Node> _barContainer, _refreshParticle;
    Ref<ZQProgressBarImage> _progress;
    Ref<ZQUILangText> _descriptionText;
    int m_layers = 0;
    Task<> m_cake;
};
