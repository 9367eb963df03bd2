#pragma once

#include "events/passes/win_streak/WinStreakDataManager.h"
#include "popups/PopupBase.h"

class ZQUILangText;

// What the pages of the three win-streak events share: the time left, the rules, the way to the next level, and the claims
// that run once the page is shown.
class WinStreakPopup : public PopupBase
{
public:
    using Type = WinStreakDataManager::Type;
    void Bind(Binder& b) override;
    void OnShowed() override;
    void OnClosed() override;
    void OnRemoved() override;

    // How far the streak is on its way from one row to the next, from 0 to 1.
    static float WayToNext(const WinStreakDataManager::Rows& byLevel, int reached, int wins);

protected:
    static constexpr float BarSpeed = 2, BarSeconds = 0.5f; // until it stands still
    explicit WinStreakPopup(Type type) : m_type(type) {}
    void OnDataAssigned() override;
    virtual void UpdateView() = 0;
    // Runs when the page is shown, and again when a dialog above it has closed. One at a time. It also opens the rules.
    virtual Task<> PlayProgress() = 0;
    virtual Task<> ShowTips(bool isAutoAction) = 0; // by itself only the first time
    static void SetSampleStreak(Type type);         // for the gallery: three wins, whose rewards are taken

    static WinStreakDataManager& Streaks() { return WinStreakDataManager::Instance(); }
    void MarkShown(float progress) const; // in this cycle, with the bar at this percentage

    const Type m_type;
    bool ShowFromLevel = false; // over the level start popup, where Play only leads back
    Action<> LevelEntryCompleteCallback;
    Ref<ZQUILangText> _timeLabel;

private:
    void OnPlayBtnClicked();
    Task<> OnTimeOver();

    Task<> m_progress;
};

// The page of the event that Popup names as its `ActivityType`.
template <class Popup, class Tips>
class WinStreakPage : public WinStreakPopup
{
public:
    static Task<> Show(Action<> completeCallback = {})
    {
        co_await PopupBase::Open<Popup>(Popup::RowName, std::move(completeCallback));
    }
    static Task<> ShowPopupFromLevel(Action<> completeCallback = {}) // that runs after Play
    {
        const auto popup = co_await PopupBase::Open<Popup>(Popup::RowName);
        if (!popup) co_return;
        popup->ShowFromLevel = true;
        popup->LevelEntryCompleteCallback = std::move(completeCallback);
    }

    static PopupDataConfig* SampleRow() { return RowNamed(Popup::RowName); }
    static Task<> SetStage()
    {
        Tips::SetTipsShown();
        SetSampleStreak(Popup::ActivityType);
        co_return;
    }

protected:
    WinStreakPage() : WinStreakPopup(Popup::ActivityType) {}
    Task<> ShowTips(bool isAutoAction) final { return Tips::ShowTips(isAutoAction); }
};
