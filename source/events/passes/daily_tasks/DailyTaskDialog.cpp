/*
 * Shows the week's score bar with its gift boxes above the day's task slots, and hands out the
 * boxes that the score has reached. The data stays in DailyTaskDataManager: its status event leads
 * to UpdateView, which reads everything again, and to HandOut, which runs CheckReward unless it is
 * running already. CheckReward grows the bar, claims one due box, shows its gift and starts over
 * until none is due. Midnight and the arrival of the server's time take the same path after
 * settling the week. The coroutines look at IsDestory after their waits, because the dialog can
 * close meanwhile.
 */
#include "events/passes/daily_tasks/DailyTaskDialog.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/base/Format.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/passes/daily_tasks/ChangeTaskPopup.h"
#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "events/passes/daily_tasks/DailyTaskFloatItem.h"
#include "events/passes/daily_tasks/DailyTaskGiftBox.h"
#include "events/passes/daily_tasks/DailyTaskItemView.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/scene/MapGuide.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsManager.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/PopupDataConfig.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "tutorial/screens/ZQ_GuideMap.h"
#include "ui/widgets/ZQProgressBarImage.h"

#include <algorithm>

REGISTER_DIALOG(DailyTaskDialog);

namespace
{
DailyTaskDataManager& Tasks() { return DailyTaskDataManager::Instance(); }

// The ad may have answered late, when the slot has another task.
void ExchangeForAd(int taskId)
{
    StatisticsManager::Send(StatisticsManager::Event::DailyTaskRefreshVideoClicked);
    // The task is found by its id, wherever it stands now. If it is no longer among the tasks,
    // nothing is exchanged.
    for (const DailyTaskRecordItem& task : Tasks().RecordData())
        if (task.TaskId == taskId) Tasks().RefreshTaskAtIndex(task.Index, /*taskHinted=*/true);
}
} // namespace

Task<> DailyTaskDialog::Show(Action<> completeCallback)
{
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<DailyTaskDialog>(
        {.onClosed = completeCallback}, ZQUIDialogManager::WhenBusy::WaitForTurn);
    // If the dialog didn't open, there is no OnClosed to answer the caller, so the callback runs
    // here.
    if (!dialog) co_return completeCallback();
    dialog->SetConfig(DailyTaskDataManager::ScheduleRow());
}

void DailyTaskDialog::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/dailyTaskItem", m_prefabObject);
    b.Node("Bg/taskContainer", m_taskContainer);
    b.Node("Bg/bar_scroll", m_scrollRect);
    b.Node("Bg/bar_scroll/Viewport/Content/reward", m_giftContainer);
    b.Node("Bg/bar_scroll/Viewport/Content/bar", m_progress);
    b.Node("Bg/bar_scroll/Viewport/progress_mask", m_progressMask);
    b.Node("Bg/bar_scroll/arrow_l", m_arrowLeft);
    b.Node("Bg/bar_scroll/arrow_r", m_arrowRight);
    b.Node("Bg/bar_scroll/progress_text", m_progressText);
    b.Node("Bg/bar_guideNode", m_barGuideNode);
    b.Node("Bg/top_bar", m_topBar);
    b.Node("Bg/top_bar/time_text", m_activityCountdownText);
    b.Node("Bg/bottom_bar", m_bottomBar);
    b.Node("Bg/bottom_bar/right/time_text", m_dailyCountdownText);
    b.Node("Bg/bottom_bar/left/task_txt", m_completTaskText);
    b.Node("Bg/finished", m_finishedText);
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void DailyTaskDialog::Init(Node* node)
{
    // Settling comes first: if nothing earned is waiting, the next week begins now and the dialog
    // shows that one. So a week that is still over has something left to claim.
    Tasks().SettleWeek();
    // The flag keeps this value while the dialog is open, even when a later SettleWeek begins a
    // new week. UpdateView and OnClosed need to know which week was shown.
    m_isWeekOver = Tasks().IsWeekOver();
    PopupBase::Init(node);
}

void DailyTaskDialog::OnStart()
{
    PopupBase::OnStart();
    m_invokeDismissDelegate = !data.onClosed;
    ZQEventDispatcher::AddEventAction(DailyTaskDataManager::DailyTaskStatusChangeDelegate, this,
                                      &DailyTaskDialog::OnDailyTaskStatusChanged);
    ZQEventDispatcher::AddEventAction(GameEvents::ServerTimeKnown, this, &DailyTaskDialog::OnMidnight);
    Tasks().UpdateDailyTaskLastShowTimestamp();

    m_topBar->SetActive(!m_isWeekOver);
    m_bottomBar->SetActive(!m_isWeekOver);
    m_finishedText->SetActive(m_isWeekOver);
    m_scrollRect->onValueChanged = {this, &DailyTaskDialog::OnScrollValueChanged};
    m_scrollRect->SetEnabled(false); // until it is shown
    // The order found here is kept: FindDueBox and AdjustToUnObtainedReward take the first match
    // in it.
    for (DailyTaskGiftBox* box : m_giftContainer->AllBelow<DailyTaskGiftBox>()) m_giftBoxes.emplace_back(box);
    for (int slot = 0; slot < DailyTaskDataManager::TaskNumPerDay; slot++)
    {
        DailyTaskItemView& item = Instantiate(*m_prefabObject, m_taskContainer);
        item.GetNode().SetActive(true);
        item.InitView(slot);
        item.RefreshDelegate = {this, &DailyTaskDialog::OnTaskRefreshEvent};
        m_taskItemViews.emplace_back(&item);
    }
    // The bar starts where it was last drawn, so that GrowBar can let it grow from there to the
    // present score.
    m_progress->SetPercent(Tasks().GetLastUserProgress());
    UpdateView();
    CountDownToMidnight();
}

void DailyTaskDialog::OnDataAssigned()
{
    if (!m_isWeekOver) CountDownOn(*m_activityCountdownText, /*atEnd=*/{});
}

void DailyTaskDialog::OnShow()
{
    PopupBase::OnShow();
    QTRPro_SGameEvent::SendEvent_Activity("daily_task", "expo", Tasks().GetAvailablePhaseAwardCount());
}

void DailyTaskDialog::OnShowed()
{
    PopupBase::OnShowed();
    if (IsDestory()) return;
    m_scrollRect->SetEnabled(true);
    AdjustToUnObtainedReward();
    if (!Tasks().ExistNotObtainedPhaseAward()) ShowGuide(); // it would lie over the gifts
    HandOut();
}

void DailyTaskDialog::OnClosed()
{
    if (IsDestory()) return;
    // If the last reward of a finished week was taken during this visit, the new week begins here.
    Tasks().SettleWeek();
    if (m_isWeekOver) ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    PopupBase::OnClosed();
    data.onClosed();
}

void DailyTaskDialog::OnDestory()
{
    // The listeners and the countdown call methods of this dialog, so they must end before it
    // does.
    ZQEventDispatcher::RemoveEventAction(DailyTaskDataManager::DailyTaskStatusChangeDelegate, this,
                                         &DailyTaskDialog::OnDailyTaskStatusChanged);
    ZQEventDispatcher::RemoveEventAction(GameEvents::ServerTimeKnown, this, &DailyTaskDialog::OnMidnight);
    m_midnight.Close();
    PopupBase::OnDestory();
}

// ---- the view

void DailyTaskDialog::OnDailyTaskStatusChanged(int, bool)
{
    UpdateView();
    HandOut();
}

void DailyTaskDialog::UpdateView()
{
    const std::vector<const DailyTaskConfig*> boxes = Tasks().GetRewardConfigs();
    for (const Ref<DailyTaskGiftBox>& box : m_giftBoxes)
    {
        // A box finds its row by its node's name: the node "2001" gets the row with id 2001, which
        // is box number 1. A box without a row is given null, which is why Config() is tested
        // before its use further down.
        const auto hasItsName = [&](const DailyTaskConfig* row) {
            return std::to_string(row->id) == box->GetNode().Name();
        };
        const auto row = std::ranges::find_if(boxes, hasItsName);
        box->UpdateView(row == boxes.end() ? nullptr : *row, {this, &DailyTaskDialog::OnGiftBoxClicked});
    }
    m_progressMask->SetActive(std::ranges::any_of(
        boxes, [](const DailyTaskConfig* row) { return row->BoxNumber() == 1 && row->IsRewardAvailable(); }));
    // The boxes are sorted by id, so the last one gives the score to reach in the whole week.
    m_progressText->SetText(Format("{0}/{1}", Tasks().GetCurrentUserScore(), boxes.empty() ? 0 : boxes.back()->taget));

    // Once the last week's boxes are gone, there are new tasks already. They come with the next visit.
    if (!m_isWeekOver || !m_areTasksShown)
        for (const Ref<DailyTaskItemView>& item : m_taskItemViews) item->UpdateView();
    // From here on, the task views of a finished week stay as they were first drawn.
    m_areTasksShown = true;
    m_completTaskText->SetText(
        Format("{0}/{1}", Tasks().GetCurrentTaskCompleteCount(), DailyTaskDataManager::MaxTaskPerDay));
    if (const auto* icon = Scene::Current().Find<DailyTaskFloatItem>()) icon->UpdateReddot();
    // UpdateView runs after each change, but the flag lets the offer be reported once per dialog.
    if (!m_hasReportedAdButton && std::ranges::any_of(m_taskItemViews, &DailyTaskItemView::OffersRefresh))
    {
        m_hasReportedAdButton = true;
        StatisticsManager::Send(StatisticsManager::Event::DailyTaskRefreshVideoShown);
        AdReports::ReportButtonShown(AdPosition::DailyTaskRefresh);
    }
}

void DailyTaskDialog::CountDownToMidnight()
{
    if (m_isWeekOver)
    {
        for (const auto& text : {m_activityCountdownText, m_dailyCountdownText}) text->SetText("{00:00:00}");
        return;
    }
    const std::int64_t left = ZQTimeSystem::GetTomorrowTimeStamp() - ZQTimeSystem::GetTimeStamp();
    // OnMidnight opens the next countdown in place of this one, so a dialog that stays open goes
    // on counting day after day.
    m_midnight = ZQTimeSystem::OpenCountdown(left, {this, &DailyTaskDialog::OnMidnight},
                                             ZQTimeSystem::WriteTo(*m_dailyCountdownText), GetNode());
}

void DailyTaskDialog::OnMidnight()
{
    // Also runs when the server's time becomes known, which can move the day and the week. The
    // week is settled first: if that draws new tasks, they bear today's time, and
    // ReGenerateDailyTasks doesn't draw them a second time.
    Tasks().SettleWeek();
    Tasks().ReGenerateDailyTasks();
    UpdateView();
    HandOut();
    CountDownToMidnight();
    if (Config()) OnDataAssigned();
}

// ---- the gift boxes

// The call may come from the middle of a claim, which mustn't lead to the next one.
void DailyTaskDialog::HandOut()
{
    // One run at a time. A call during a run can be dropped, because the loop looks for a due box
    // again after each gift.
    if (m_handOut.IsOver()) m_handOut = CheckReward();
}

Task<> DailyTaskDialog::CheckReward()
{
    co_await NextFrame();
    for (;;)
    {
        // Each turn handles one box: a score that has passed two of them grows the bar once and
        // then shows two gifts, one after the other. The loop ends when no box is due or the claim
        // gives no receipt.
        co_await GrowBar();
        while (!IsDestory() && !IsSeen()) co_await NextFrame();
        DailyTaskGiftBox* box = IsDestory() ? nullptr : FindDueBox();
        // The claim comes before the animation, so a dialog that closes in the middle of it
        // doesn't leave the box unclaimed.
        const auto receipt = box ? Tasks().ClaimGiftBox(*box->Config()) : std::nullopt;
        if (!receipt) break;
        co_await ZQGiftBoxRewardView::ShowRewardAnimation(box->TakeGift(), *receipt,
                                                          {.title = GiftBoxOptions::YourReward()});
        // The dialog may have closed during the animation, and UpdateView needs its nodes.
        if (IsDestory()) break;
        UpdateView();
    }
}

float DailyTaskDialog::PercentOf(int score, std::span<const DailyTaskConfig* const> boxes)
{
    constexpr float Whole = 100, FirstPartIsLongerBy = 6;
    // With seven boxes a part is 94 / 7, about 13.4 percent, and the first is about 19.4, which
    // makes 100 together.
    const float part = (Whole - FirstPartIsLongerBy) / static_cast<float>(std::max<std::size_t>(boxes.size(), 1));
    float percent = 0;
    int from = 0;
    for (const DailyTaskConfig* box : boxes)
    {
        const float length = box == boxes.front() ? part + FirstPartIsLongerBy : part;
        // The boxes must come with rising scores. With boxes at 20 and 50 and a score of 35, the
        // first gives 19.4 and the second 13.4 * 15 / 30 = 6.7, about 26.1 percent. The divisor is
        // above zero, since the boxes before were passed and `from` is at most the score, which is
        // below taget.
        if (score < box->taget)
            return percent + length * static_cast<float>(score - from) / static_cast<float>(box->taget - from);
        percent += length;
        from = box->taget;
    }
    return boxes.empty() ? 0 : Whole;
}

// While another dialog hides this one, the bar stands still.
bool DailyTaskDialog::IsSeen() const { return m_progress && m_progress->GetNode().IsActive(); }

Task<> DailyTaskDialog::GrowBar()
{
    constexpr float SmallestChange = 0.1f;
    if (IsDestory()) co_return;
    const float percent = PercentOf(Tasks().GetCurrentUserScore(), Tasks().GetRewardConfigs());
    const float before = Tasks().GetLastUserProgress();
    // Stored before the bar moves, so a growth that is cut short isn't played again on the next
    // visit.
    Tasks().UpdateLastUserProgress(percent);
    // A change of at most 0.1 percent is drawn at once, without blocking the input.
    if (std::abs(percent - before) <= SmallestChange) co_return m_progress->SetPercent(percent);

    const InputBlock block;
    const Completion<bool> done;
    // The callback holds its own copy of `done`, since it may come after this coroutine has
    // stopped waiting. The wait below also ends when the bar is hidden, so the input isn't blocked
    // for a growth that nobody sees.
    m_progress->SetPercent(percent, {.atOnce = false, .complete = [done] { done.Set(true); }});
    while (IsSeen() && !done.IsSet()) co_await NextFrame();
}

void DailyTaskDialog::ShowGuide() const
{
    constexpr auto Lesson = Enum_CD2_1_Guide_gt::DailyTaskScores;
    if (!MapGuide::IsPending(Lesson)) return;
    // The bar is a target in any case; a task view adds its score only if it has a node for it.
    std::vector<Node*> targets{m_barGuideNode};
    for (const Ref<DailyTaskItemView>& item : m_taskItemViews)
        if (Node* score = item->GetGuideNode()) targets.push_back(score);
    ZQ_GuideMap_MultiTarget::Show(targets, Lesson);
}

DailyTaskGiftBox* DailyTaskDialog::FindDueBox() const
{
    // A box must have its row, a score that reaches it, and an award not yet taken.
    const auto isDue = [](const Ref<DailyTaskGiftBox>& box) { return box->Config() && box->Config()->IsClaimable(); };
    const auto due = std::ranges::find_if(m_giftBoxes, isDue);
    return due == m_giftBoxes.end() ? nullptr : due->Get();
}

void DailyTaskDialog::OnGiftBoxClicked(DailyTaskGiftBox& box)
{
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerCenter, box.Picture(),
                                       box.Config()->GetRewardData());
}

// ---- another task

Task<> DailyTaskDialog::OnTaskRefreshEvent(int slot)
{
    const auto taskId = [slot] {
        // This call draws new tasks on a new day, so asking again after the popup reveals a change
        // of day. An empty slot gives 0.
        const auto task = Tasks().GetTaskRecordAtIndex(slot);
        return task ? task->TaskId : 0;
    };
    const int unwanted = taskId();
    const ChangeTaskPopup::Choice choice = co_await ChangeTaskPopup::Show();
    if (IsDestory() || taskId() != unwanted) co_return; // midnight has brought other tasks
    // The result isn't needed: a successful refresh sends the status event, which updates the
    // view.
    if (choice == ChangeTaskPopup::Choice::PayDiamonds) Tasks().BuyRefresh(slot);
    if (choice == ChangeTaskPopup::Choice::WatchAd)
        ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::DailyTaskRefresh,
                                                     [unwanted] { ExchangeForAd(unwanted); });
}

// ---- scrolling

void DailyTaskDialog::AdjustToUnObtainedReward()
{
    // Looks for the first box not yet taken, whether the score has reached it or not. When all are
    // taken, the last one is centred.
    const auto isWaiting = [](const Ref<DailyTaskGiftBox>& box) {
        return box->Config() && !box->Config()->IsAwardObtained();
    };
    const auto next = std::ranges::find_if(m_giftBoxes, isWaiting);
    m_scrollRect->CenterOn((next == m_giftBoxes.end() ? m_giftBoxes.back() : *next)->GetNode());
    // Called directly, so that the arrows and the boxes' opacity fit this position without waiting
    // for a scroll event.
    OnScrollValueChanged(m_scrollRect->NormalizedPosition());
}

void DailyTaskDialog::OnScrollValueChanged(Vec2 position)
{
    constexpr float Margin = 0.01f, FadeStart = 0.5f, FadeEnd = 0.2f;
    const bool isLonger = m_giftContainer->Size().x > m_scrollRect->GetNode().Size().x;
    // An arrow shows while more than one percent of the way is left on its side: at position 0 the
    // left one is hidden and the right one is shown.
    m_arrowLeft->SetActive(isLonger && position.x > Margin);
    m_arrowRight->SetActive(isLonger && position.x < 1 - Margin);
    for (const Ref<DailyTaskGiftBox>& box : m_giftBoxes)
    {
        if (box->IsLast()) continue;
        const float x = box->GetNode().Position().x;
        // The nearer arrow decides. At a distance of 0.5 or more the box is opaque, at 0.2 or less
        // it is invisible, and at 0.35 it has (0.35 - 0.2) / 0.3 = 0.5.
        const float distance = std::min(x - m_arrowLeft->Position().x, m_arrowRight->Position().x - x);
        box->SetOpacity(std::clamp((distance - FadeEnd) / (FadeStart - FadeEnd), 0.f, 1.f));
    }
}
