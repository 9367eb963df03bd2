#pragma once

#include "events/races/screens/RacePage.h"
#include "ui/tips/CommonIntroduceTips.h"

class Text;

// How the season's race is played: for points, or for wins in a row.
class SeasonRankingTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/ranking_tips.prefab";
    static constexpr const char* WinStreakPrefab = "Assets/Duviriz/Act_Season/map/Prefab/ranking_tips_winstreak.prefab";
    static Task<> ShowTips(std::function<void()> dismissAction = {});
};

// The season's leaderboard. With a win streak it also has the bar of the milestones, and tells what the next win is worth.
class SeasonRankingPopup final : public RacePage
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/Season_VelkoFair/ranking_popup.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("Season_VelkoFair"); }
    static Task<> SetStage();
    static void HideSample();

    SeasonRankingPopup();
    // Ends when it is closed. An empty name is the season in use.
    static Task<> Show(Action<> completeCallback = {}, std::string activityName = {});
    static std::optional<RewardReceipt> PayRank(); // for who has closed the page before it could

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    static const Kind Season;

    void ShowTips() override;
    void OnUpdateView() override { ShowMultiple(); }
    Task<> ShowNews() override;
    void ShowEnd() override;
    void ShowMultiple();
    static Task<> OnPlayClicked();

    Ref<Node> _btnPlay, _progressView;
    Ref<Text> _multipleText;
};
