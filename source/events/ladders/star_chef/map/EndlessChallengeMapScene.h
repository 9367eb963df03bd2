#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "map/event/EventMapScene.h"

class EndlessChallengeGift;
class Text;
class ZQProgressBarImage;

// The star-chef show's map: the ladder of ten levels, the daily gifts, and the way to the weekly ranking. Each visit leads to
// the start popup of the next level.
class EndlessChallengeMapScene final : public EventMapScene
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/SceneEndlessChallenge.prefab";

    static EndlessChallengeMapScene* Find(); // null while another view is shown

    void OpenLevelPopup() override;
    void OnTipsClicked() override;
    Task<> OnRankingClicked();

    void Bind(Binder& b) override;
    void Created() override;
    void Started() override;

private:
    Task<> Arrive() override;
    Task<> ShowNewLadder();
    Task<> CheckRankingStatus();
    Task<> ShowGuide();
    void ShowEnd();

    void UpdateView();
    void UpdateCountDown();
    void OnDayOver();
    void UpdateRankingUI();

    void GiftBoxClickCallback(EndlessChallengeGift* gift);
    Task<> ProcessDailyReward(EndlessChallengeGift* gift);

    bool m_isNewLadder = false;
    Countdown _timerId, _rankingTimerId;
    std::vector<EndlessChallengeGift*> _giftItems;

    Ref<FloatPanel> _topFloatPanel, _leftFloatPanel;
    Ref<Node> _rewardsContainer, _roleOverseas, _roleChina, _rankingNode, _rankingFinishText;
    Ref<Text> _passCoutText, _countDownText, _rankingText, _rankingCountDownText;
    Ref<ZQProgressBarImage> _progress;
};
