#pragma once

#include "events/races/screens/RacePage.h"

// The weekly ranking of the star-chef show. When the week is over, it pays the player's rank, and closes by itself.
class EndlessChallengeRankingPopup final : public RacePage
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/ranking_popup.prefab";
    static PopupDataConfig* SampleRow();
    static Task<> SetStage();
    static void HideSample();

    EndlessChallengeRankingPopup();
    static Task<> Show(Action<> completeCallback = {});

    void Bind(Binder& b) override;

private:
    void ShowTips() override;
    std::int64_t SecondsLeft() const override;
    bool IsOver() const override;
    bool CountsDisplay() const override { return false; } // the row is the show's
    void ShowEnd() override;
    Task<> ProcessUserRankingReward() override;
    void OnPlayBtnClicked();

    Ref<Node> _btnPlay;
};
