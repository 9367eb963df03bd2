#include "events/passes/daily_tasks/DailyTaskTips.h"

#include "engine/animation/Tween.h"
#include "engine/assets/Assets.h"
#include "engine/base/Format.h"
#include "engine/scene/Template.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "events/passes/daily_tasks/DailyTaskFloatItem.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/hub/MapMainUI.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/ZQRewardItem.h"
#include "popups/schedule/ScreenTurn.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/dialogs/ZQUIDialog.h"
#include "ui/language/ZQUILangText.h"

#include <algorithm>

REGISTER_COMPONENT(DailyTaskTips);

namespace
{
// A claim counts for other tasks, and so asks for tips while they are being shown.
struct TipsInProgress
{
    Task<> tips;
};

// The icon from which the bubbles come; null while the map isn't shown.
DailyTaskFloatItem* IconOnMap()
{
    const MapMainUI* map = MapMainUI::Instance();
    return map ? map->GetNode().GetBelow<DailyTaskFloatItem>() : nullptr;
}

std::optional<DailyTaskRecordItem> NextTask()
{
    DailyTaskDataManager& tasks = DailyTaskDataManager::Instance();
    const auto finished = tasks.GetNotObtainedAward();
    return finished ? finished : tasks.GetTaskNotaHinted();
}
} // namespace

void DailyTaskTips::CheckTips()
{
    if (!AreShown() && !areOff() && IconOnMap() && NextTask()) Singletons::The<TipsInProgress>().tips = ShowTips();
}

bool DailyTaskTips::AreShown() { return !Singletons::The<TipsInProgress>().tips.IsOver(); }

Task<> DailyTaskTips::ShowTips()
{
    const auto prefab = Assets::LoadTemplate(Prefab);
    co_await NextFrame(); // whatever has finished the task may still be at work
    Task<> leaving;
    for (;;)
    {
        while (ScreenTurn::IsCovered()) co_await NextFrame();
        const DailyTaskFloatItem* icon = IconOnMap();
        const std::optional<DailyTaskRecordItem> task = icon ? NextTask() : std::nullopt;
        if (!task) co_return;
        if (!task->IsClaimDue() && !leaving.IsOver())
        {
            co_await NextFrame(); // else the reward that flies would seem to be this task's
            continue;
        }
        if (const Task<> glide = icon->ComeIntoView(); !glide.IsOver())
        {
            while (!glide.IsOver()) co_await NextFrame();
            continue; // a rebuild of the strip may have replaced it
        }

        if (!DailyTaskDataManager::Instance().SetTaskHintedAtIndex(task->Index)) co_return;
        std::unique_ptr<CurrencyFreeze> freeze;
        if (task->IsClaimDue())
        {
            freeze = std::make_unique<CurrencyFreeze>(); // until the reward has flown
            if (!DailyTaskDataManager::Instance().ClaimTask(task->Index)) co_return;
        }
        if (!prefab) continue;
        auto& bubble = *prefab->Instantiate(&MapMainUI::Instance()->GetNode()).Get<DailyTaskTips>();
        bubble.GetNode().SetPosition(icon->MarkPosition());
        co_await bubble.Show(*task);
        leaving = bubble.Leave(task->IsTaskCompleted(), std::move(freeze)); // another reward doesn't wait for it
        co_await Seconds(ShrinkSeconds);
    }
}

Task<> DailyTaskTips::ShowSample()
{
    constexpr int FirstTryWins = 102;
    const auto rows = DailyTaskDataManager::DailyTaskConfigs();
    const auto row = std::ranges::find(rows, FirstTryWins, &DailyTaskConfig::id);
    const auto prefab = Assets::LoadTemplate(Prefab);
    const MapMainUI* map = MapMainUI::Instance();
    if (!prefab || row == rows.end() || !map) co_return;
    auto& bubble = *prefab->Instantiate(&map->GetNode()).Get<DailyTaskTips>();
    co_await bubble.Show({.TaskId = row->id, .RewardObtained = true, .ReferenceDailyTaskConfig = &*row});
}

void DailyTaskTips::Bind(Binder& b)
{
    b.Node("bg", m_animator);
    b.Animation("bg", "tips_in");
    b.Node("bg/item", m_prefabObj);
    b.Node("bg/reward_content", m_rewardsContent);
    b.Node("bg/icon", m_icon);
    b.Node("bg/icon/tick", m_tick);
    b.Node("bg/title", m_taskName);
}

void DailyTaskTips::Created() { BindNodeAndEvent(*this, GetNode()); }

Task<> DailyTaskTips::Show(DailyTaskRecordItem task)
{
    constexpr float ReadingSeconds = 0.5f;
    const bool isFinished = task.IsTaskCompleted();
    ZQUIDialog::SetSprite(m_icon, Format(DailyTaskConfig::IconAddress, task.TaskId));
    m_tick->SetActive(isFinished);
    m_taskName->OnSetLanCfgId(task.ReferenceDailyTaskConfig->taskName);
    m_taskName->OnSetText(task.ReferenceDailyTaskConfig->taget);
    ShowRewards(task);

    ZQKitchenSoundsManager::Play(isFinished ? Enum_CD11_Sounds_gt::GoalReached : Enum_CD11_Sounds_gt::NewTaskShows);
    co_await ZQAnimatorExt::PlayAsync(*m_animator, "tips_in");
    co_await Seconds(ReadingSeconds);
}

void DailyTaskTips::ShowRewards(const DailyTaskRecordItem& task)
{
    constexpr float IconSize = 54;
    const DailyTaskConfig& row = *task.ReferenceDailyTaskConfig;
    const auto addCell = [&]() -> ZQRewardItem& {
        ZQRewardItem& cell = ZQUIDialog::Instantiate(*m_prefabObj, &m_rewardsContent->GetNode());
        cell.GetNode().SetActive(true);
        return *m_rewardItems.emplace_back(&cell);
    };
    if (row.score > 0) addCell().UpdateDailyTaskScoreItem(DailyTaskConfig::ScoreIcon, row.score);
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(row.GetRewardData())) addCell().SetReward(reward);
    for (const Ref<ZQRewardItem>& cell : m_rewardItems) cell->SetIconSize(IconSize, IconSize);
    m_rewardsContent->Rebuild();
}

Task<> DailyTaskTips::Leave(bool isFinished, std::unique_ptr<CurrencyFreeze>)
{
    Tween(*this).Then(ScaleTo(GetNode(), 0), ShrinkSeconds, Ease::InQuad);
    if (isFinished) co_await Collect();
    co_await Seconds(ShrinkSeconds);
    GetNode().Destroy();
}

Task<> DailyTaskTips::Collect()
{
    constexpr int AboveDialogs = 999;
    const CurrencyBarState bar(CurrencyType::ALL, AboveDialogs, Corner::MiddleLeft); // where the map has it
    std::optional<PackIconShown> pack;
    if (std::ranges::any_of(m_rewardItems, &ZQRewardItem::IsPropsReward)) pack.emplace();
    std::vector<Task<>> flights;
    for (const Ref<ZQRewardItem>& cell : m_rewardItems) flights.push_back(cell->ShowCollectAnimation());
    for (Task<>& flight : flights) co_await flight;
}
