#pragma once

#include "events/races/lightning_sprint/LightningSprintManager.h"
#include "events/races/screens/RacePage.h"
#include "ui/tips/CommonIntroduceTips.h"

class ZQUILangText;

// How the lightning sprint is played.
class LightningSprintTips final : public EventTips<LightningSprintTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_LightningSprint/map/Prefab/tips.prefab";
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

    Ref<ZQUILangText> _countDownText, _giftText;
};

// The leaderboard of the sprint. The first place is told what it has won.
class LightningSprintMainPage final : public RacePage
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_LightningSprint/map/Prefab/MainPage.prefab";
    static Task<> Show(Action<> completeCallback = {});
    static PopupDataConfig* SampleRow() { return RowNamed(LightningSprintManager::RowName); }
    static Task<> SetStage();
    static void HideSample();

    LightningSprintMainPage();
    void Bind(Binder& b) override;
    void OnStart() override;
    void OnUpdateDialog(float seconds) override;

private:
    void FitToScreen() const;
    void ShowTips() override { LightningSprintTips::ShowTips(); }
    bool IsOver() const override;
    void OnTimeUp() override;
    void ShowEnd() override;

    Ref<Node> _btnPlay, _descriptionText;
};
