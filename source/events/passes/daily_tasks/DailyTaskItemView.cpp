/*
 * Fills the card of one task slot from the task manager's record. InitView binds the parts and
 * fixes the slot, and must come before UpdateView, which hides an empty slot or redraws text,
 * rewards and progress. The seen mark and the last fill are kept by the manager and not by the
 * card, so a card built anew can still tell what has changed.
 */
#include "events/passes/daily_tasks/DailyTaskItemView.h"

#include "engine/animation/Animator.h"
#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "ui/binding/Binder.h"
#include "ui/dialogs/ZQUIDialog.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQImageFillAnimation.h"

#include <algorithm>

REGISTER_COMPONENT(DailyTaskItemView);

void DailyTaskItemView::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Animation("", "task_new");
    b.Animation("", "task_default");
    b.Node("btn_refresh", m_refreshButton);
    b.Node("complete", m_complete);
    b.Node("reward_content", m_rewardsContent);
    b.Node("title", m_title);
    b.Node("bar/text_progress", m_progressText);
    b.Node("bar/front", m_progress);
    b.Node("item", m_itemPrefab);
    b.Node("icon", m_icon);
    b.Button("btn_refresh", this, &DailyTaskItemView::OnRefreshBtnClicked);
}

// The dialog may not be shown yet, so its parts can't wait for Created.
void DailyTaskItemView::InitView(int slot)
{
    BindNodeAndEvent(*this, GetNode());
    m_index = slot;
}

void DailyTaskItemView::UpdateView()
{
    DailyTaskDataManager& tasks = DailyTaskDataManager::Instance();
    const std::optional<DailyTaskRecordItem> task = tasks.GetTaskRecordAtIndex(m_index);
    const bool isThere = task && task->ReferenceDailyTaskConfig;
    GetNode().SetActive(isThere);
    if (!isThere) return;

    // Sets the picture only when the slot holds another task than before; the exchange also
    // remembers the new id for next time.
    if (std::exchange(m_taskId, task->TaskId) != task->TaskId)
        ZQUIDialog::SetSprite(m_icon, Format(DailyTaskConfig::IconAddress, task->TaskId));
    m_title->OnSetLanCfgId(task->ReferenceDailyTaskConfig->taskName);
    m_title->OnSetText(task->ReferenceDailyTaskConfig->taget);
    m_complete->SetActive(task->RewardObtained);
    m_refreshButton->SetActive(!task->IsTaskCompleted() && !tasks.IsWeekOver() &&
                               ZQRewardAdsManager::Instance().IsRewardPositionAvailable(AdPosition::DailyTaskRefresh));
    ShowRewards(*task);
    ShowProgress(*task);

    // TaskViewed comes from the copy taken at the top, before this call marks the task as seen. An
    // unseen task that is already claimed gets both calls, with task_default last.
    if (!task->TaskViewed) m_animator->Play("task_new");
    if (task->RewardObtained) m_animator->Play("task_default");
    tasks.SetTaskViewedAtIndex(m_index);
}

// Reads the button as the last UpdateView left it, without asking the ad manager again.
bool DailyTaskItemView::OffersRefresh() const { return m_refreshButton->IsActive(); }

void DailyTaskItemView::ShowRewards(const DailyTaskRecordItem& task)
{
    constexpr float IconSize = 60;
    // The cells of an earlier call go first, or they would pile up with each update.
    m_rewardsContent->DestroyChildren();
    m_rewardsContent->SetActive(!task.RewardObtained);
    if (task.RewardObtained) return;

    const auto addCell = [&]() -> ZQRewardItem& {
        ZQRewardItem& cell = ZQUIDialog::Instantiate(*m_itemPrefab, m_rewardsContent);
        cell.GetNode().SetActive(true);
        return cell;
    };
    const DailyTaskConfig& row = *task.ReferenceDailyTaskConfig;
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(row.GetRewardData()))
        addCell().SetReward(reward, IconSize, IconSize);
    // A task without points gets no score cell. Otherwise it follows the rewards, and becomes the
    // node for the guide.
    if (row.score < 1) return;
    ZQRewardItem& score = addCell();
    score.UpdateDailyTaskScoreItem(DailyTaskConfig::ScoreIcon, row.score);
    score.SetIconSize(IconSize, IconSize);
    m_scoreCell = &score.GetNode();
}

void DailyTaskItemView::ShowProgress(const DailyTaskRecordItem& task)
{
    constexpr float SmallestFill = 0.1f, SmallestChange = 0.1f, GrowSeconds = 0.1f;
    const int target = task.ReferenceDailyTaskConfig->taget;
    const int done = std::min(task.NumberOfCompletions, target);
    m_progress->GetNode().Parent()->SetActive(!task.RewardObtained);
    m_progressText->SetText(Format("{0}/{1}", done, target));

    // A task once begun fills at least a tenth: 1 of 20 gives 0.05, raised to 0.1. A target of 0
    // makes done 0 as well, which skips the division.
    const float fill = done == 0 ? 0 : std::max(static_cast<float>(done) / static_cast<float>(target), SmallestFill);
    const float before = DailyTaskDataManager::Instance().ExchangeFill(task.TaskId, fill);
    // From 0.2 to 0.6 the bar starts at 0.2 and grows; from 0.5 to 0.55 it is set to 0.55 at once.
    const bool grows = std::abs(fill - before) > SmallestChange;
    m_progress->SetFillAmount(grows ? before : fill);
    if (grows) m_progress->AnimationToFillAmount(fill, GrowSeconds);
}
