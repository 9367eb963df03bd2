#pragma once

#include "events/races/lightning_sprint/LightningSprintManager.h"
#include "events/races/screens/RankingUserItem.h"
#include "popups/PopupBase.h"
#include "ui/tips/CommonIntroduceTips.h"

class ZQUILangText;

// How the lightning sprint is played.
class LightningSprintTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_LightningSprint/map/Prefab/tips.prefab";
    static Task<> ShowTips();
};

// The invitation to the sprint. Its start button begins the half hour, and gives a quarter of an hour of free energy.
class LightningSprintPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_LightningSprint/map/Prefab/LightningSprint.prefab";
    static Task<> Show();
    static PopupDataConfig* SampleRow() { return RowNamed(LightningSprintManager::RowName); }

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    void OnDataAssigned() override;
    void OnGoBtnClicked();
    static Task<> Start();

    Ref<ZQUILangText> _countDownText;
};

// The leaderboard of the sprint, whose rows don't scroll. It pays the final rank once the half hour is over.
class LightningSprintMainPage final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_LightningSprint/map/Prefab/MainPage.prefab";
    static Task<> Show(Action<> completeCallback = {});
    static PopupDataConfig* SampleRow() { return RowNamed(LightningSprintManager::RowName); }
    static Task<> SetStage();
    static void HideSample();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;

private:
    void OnDataAssigned() override;
    void OnRemoved() override;
    bool IsOver() const;
    void UpdateActivityEndView();
    Task<> UpdateView();
    Task<> ShowRankChange();
    Task<> ProcessUserRankingReward();

    Task<> m_update;
    bool m_isUpToDate = false;
    std::vector<RankingUserItem*> _userItems; // from the first place down
    RankingUserItem* _playerItem = nullptr;

    Ref<Node> _btnPlay, _descriptionText, _failedText, content;
    Ref<ZQUILangText> _countDownText;
};
