#pragma once

#include "events/passes/win_streak/WinStreakPopup.h"
#include "events/passes/win_streak/WinStreakTips.h"

class Animator;
class ZQProgressBarImage;

// One tier of the ice-cream challenge: what each win pays from that many wins on.
class WinStreakIceCreamRewardItemView final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<WinStreakIceCreamRewardItemView>& is);

    void SetData(const WinStreakConfig& cfg, Action<WinStreakIceCreamRewardItemView*> onItemClickCallback);
    void UpdateView();
    int Level() const { return level; }

    void Created() override { BindNodeAndEvent(*this, GetNode()); }
    void Bind(Binder& b) override;

private:
    int level = 0; // 1 is the first tier
    const WinStreakConfig* Cfg = nullptr;
    Action<WinStreakIceCreamRewardItemView*> OnItemClickCallback;
    Ref<Node> _todayNode, _getMask, _awardContent;
    Ref<Animator> _animator;
};

// The sentence that explains a tier.
class WinStreakIceCreamRewardTipView final : public Component, public ZQUIObject
{
public:
    void ShowRewardTips(int tipsLanId, Vec2 position, Action<> callback = {});
    void HideTips();

    void Bind(Binder& b) override;

private:
    Task<> HideLater();

    Ref<ZQUILangText> _tipsText;
    Action<> _dismissCallback;
    Task<> m_timer;
};

// The page of the ice-cream challenge. Wins are paid when they are won, so it only shows the tiers.
class WinStreakIceCreamPopup final : public WinStreakPage<WinStreakIceCreamPopup, WinStreakIceCreamTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_WinStreakIceCream/map/Prefab/WinStreakIceCream.prefab";
    static constexpr const char* RowName = "WinStreakIceCream";
    static constexpr Type ActivityType = WinStreakDataManager::IceCream;

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    void UpdateView() override;
    Task<> PlayProgress() override;
    void OnRewardItemClicked(WinStreakIceCreamRewardItemView* card);

    Ref<Node> contentNode, _barContainer;
    Ref<ZQProgressBarImage> _progressBar;
    Ref<WinStreakIceCreamRewardTipView> _rewardTipView;
};
