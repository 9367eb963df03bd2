#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class CDFProgress;
class CDFRewardTipView;
class CDFRwardItemView;
class ScrollView;
class Text;

// The way past the candy factory's milestones, with the next one in the middle.
class CDFRewardsPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_CDF/map/Prefab/CDF_Reward.prefab";

    static Task<> Show();
    static Task<> SetStage();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShowed() override;
    void OnClosed() override;

private:
    void GenerateAwards();
    void OnRewardItemTouched(const CDFRwardItemView& card);
    void OnStartBtnClicked();

    Ref<ScrollView> _scrollRect;
    Ref<Node> _awardContent;
    Ref<CDFRwardItemView> _cardTemplateObj;
    Ref<Text> _countDownText;
    Ref<CDFProgress> _progress;
    Ref<CDFRewardTipView> m_TipView;
    Countdown m_countdown;
    std::vector<Ref<CDFRwardItemView>> _itemViews;
};
