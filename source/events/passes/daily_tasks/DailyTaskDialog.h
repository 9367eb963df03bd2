#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "popups/PopupBase.h"

#include <span>

class DailyTaskGiftBox;
class DailyTaskItemView;
class ScrollView;
class Text;
class ZQProgressBarImage;
struct DailyTaskConfig;

// Today's tasks, and the bar of the week's score with its gift boxes, which it hands out by itself. Tasks are claimed on the
// map. When the week is over, it hands out what is left, and starts the next one.
class DailyTaskDialog final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DailyTask/map/Prefab/DailyTask.prefab";
    struct Data
    {
        Action<> onClosed; // outside the popup queue
    } data;
    static Data Sample() { return {}; }
    static Task<> Show(Action<> completeCallback);

    // How far the bar reaches: each box ends a part of it, and the first part is a little longer.
    static float PercentOf(int score, std::span<const DailyTaskConfig* const> boxes);

    void Bind(Binder& b) override;
    void Init(Node* node) override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;
    void OnClosed() override;
    void OnDestory() override;

private:
    void OnDataAssigned() override;
    void OnDailyTaskStatusChanged(int slot, bool isRefresh);
    void UpdateView();
    void CountDownToMidnight();
    void OnMidnight();

    void HandOut();
    Task<> CheckReward();
    bool IsSeen() const;
    Task<> GrowBar();
    DailyTaskGiftBox* FindDueBox() const;
    void ShowGuide() const;

    Task<> OnTaskRefreshEvent(int slot);
    void OnGiftBoxClicked(DailyTaskGiftBox& box);
    void AdjustToUnObtainedReward();
    void OnScrollValueChanged(Vec2 position);

    Ref<DailyTaskItemView> m_prefabObject;
    Ref<Node> m_taskContainer, m_giftContainer, m_progressMask, m_barGuideNode, m_arrowLeft, m_arrowRight;
    Ref<Node> m_topBar, m_bottomBar, m_finishedText;
    Ref<Text> m_activityCountdownText, m_dailyCountdownText, m_completTaskText, m_progressText;
    Ref<ZQProgressBarImage> m_progress;
    Ref<ScrollView> m_scrollRect;

    std::vector<Ref<DailyTaskItemView>> m_taskItemViews;
    std::vector<Ref<DailyTaskGiftBox>> m_giftBoxes;
    bool m_isWeekOver = false, m_areTasksShown = false;
    bool m_hasReportedAdButton = false;
    Countdown m_midnight;
    Task<> m_handOut;
};
