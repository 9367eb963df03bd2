/*
 * Fills one row for a task: icon, tick, title and reward cells. Show binds the parts itself, so a
 * freshly made row needs no other call first. The record must carry its config row, which is read
 * without a check. The cells stay listed in RewardItems for whoever shows the row.
 */
#include "events/passes/daily_tasks/DailyTaskTipsRow.h"

#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"
#include "ui/dialogs/ZQUIDialog.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(DailyTaskTipsRow);

void DailyTaskTipsRow::Bind(Binder& b)
{
    b.Node("item", m_prefabObj);
    b.Node("reward_content", m_rewardsContent);
    b.Node("icon", m_icon);
    b.Node("icon/tick", m_tick);
    b.Node("title", m_taskName);
}

void DailyTaskTipsRow::Show(const DailyTaskRecordItem& task)
{
    BindNode(*this, GetNode());
    GetNode().SetActive(true);
    ZQUIDialog::SetSprite(m_icon, Format(DailyTaskConfig::IconAddress, task.TaskId));
    m_tick->SetActive(task.IsTaskCompleted());
    m_taskName->OnSetLanCfgId(task.ReferenceDailyTaskConfig->taskName);
    m_taskName->OnSetText(task.ReferenceDailyTaskConfig->taget);
    ShowRewards(task);
}

void DailyTaskTipsRow::ShowRewards(const DailyTaskRecordItem& task)
{
    constexpr float IconSize = 54;
    const DailyTaskConfig& config = *task.ReferenceDailyTaskConfig;
    // The template itself may stay hidden, as the copy is switched on here.
    const auto addCell = [&]() -> ZQRewardItem& {
        ZQRewardItem& cell = ZQUIDialog::Instantiate(*m_prefabObj, &m_rewardsContent->GetNode());
        cell.GetNode().SetActive(true);
        return *m_rewardItems.emplace_back(&cell);
    };
    // Points come first: a task with a score and two rewards gets three cells.
    if (config.score > 0) addCell().UpdateDailyTaskScoreItem(DailyTaskConfig::ScoreIcon, config.score);
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(config.GetRewardData()))
        addCell().SetReward(reward);
    for (const Ref<ZQRewardItem>& cell : m_rewardItems) cell->SetIconSize(IconSize, IconSize);
    // Comes last, so that the layout counts the cells at their final size.
    m_rewardsContent->Rebuild();
}
