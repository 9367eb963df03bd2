/*
 * Runs the bubbles that announce new tasks and pay for finished ones. CheckTips starts the
 * ShowTips coroutine, which takes one task after another, marks or claims it and shows a bubble at
 * the icon, until no task or no icon is left or a claim is refused. The running coroutine is kept
 * in a singleton, so further requests start nothing meanwhile. The claim precedes the bubble, and
 * a CurrencyFreeze goes along to Leave, to hold the coins back until then.
 */
#include "events/passes/daily_tasks/DailyTaskTips.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/assets/Assets.h"
#include "engine/base/Format.h"
#include "engine/scene/Template.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "events/passes/daily_tasks/DailyTaskFloatItem.h"
#include "events/passes/lucky_wheel/LuckWheelDialog.h"
#include "framework/core/Guarded.h"
#include "framework/core/Singletons.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "map/hub/EventPage.h"
#include "map/hub/MapMainUI.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/RewardFlights.h"
#include "popups/rewards/ZQRewardItem.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/dialogs/ZQUIDialogManager.h"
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

// The icon from which the bubble comes; null while the map or its buttons are away, or a kitchen is upgraded.
DailyTaskFloatItem* IconOnMap()
{
    const MapMainUI* map = MapMainUI::Instance();
    const bool isThere = map && !EventPage::HasMap() && !ZQUIDialogManager::GetDialog<ZQ_Popup_Upgrade>();
    return isThere ? map->GetNode().GetBelow<DailyTaskFloatItem>() : nullptr;
}

// The wheel's prize is paid, and a bubble about coins would tell it.
bool IsWheelTurning()
{
    const auto wheel = ZQUIDialogManager::GetDialog<LuckWheelDialog>();
    return wheel && wheel->IsTurning();
}

// Finished tasks come before new ones, so that announcements don't hold up the pay.
std::optional<DailyTaskRecordItem> NextTask()
{
    DailyTaskDataManager& tasks = DailyTaskDataManager::Instance();
    const auto finished = tasks.GetNotObtainedAward();
    return finished ? finished : tasks.GetTaskNotaHinted();
}

// Pays for the task, if it is finished. False when the store refuses it.
bool Take(const DailyTaskRecordItem& task)
{
    DailyTaskDataManager& tasks = DailyTaskDataManager::Instance();
    // The hint mark is set for finished tasks too, and first: if that fails, nothing is claimed. A
    // task with no claim due stops there and counts as taken.
    return tasks.SetTaskHintedAtIndex(task.Index) && (!task.IsClaimDue() || tasks.ClaimTask(task.Index));
}
} // namespace

void DailyTaskTips::CheckTips()
{
    // AreShown is asked first, because a second coroutine stored here would replace the running
    // one.
    if (!AreShown() && !areOff() && IconOnMap() && NextTask()) Singletons::The<TipsInProgress>().tips = ShowTips();
}

bool DailyTaskTips::AreShown() { return !Singletons::The<TipsInProgress>().tips.IsOver(); }

Task<> DailyTaskTips::ShowTips()
{
    const auto prefab = Assets::LoadTemplate(Prefab);
    // Waits at least one frame, then for as long as the wheel turns. No claim happens before this
    // wait, so by then CheckTips has stored the coroutine, and requests that a claim sets off find
    // AreShown true.
    do co_await NextFrame(); // whatever has finished the task may still be at work
    while (IsWheelTurning());
    for (;;)
    {
        // Looked up anew in each round, since the icon and the tasks may change during the waits.
        const DailyTaskFloatItem* icon = IconOnMap();
        if (!icon || !NextTask()) co_return;
        if (Task<> glide = icon->ComeIntoView(); !glide.IsOver())
        {
            co_await Guarded(std::move(glide));
            continue; // a rebuild of the strip may have replaced it
        }

        auto freeze = std::make_unique<CurrencyFreeze>(); // until the rewards have flown
        // Nothing was awaited since the check above, so there is still a task. The copy keeps its
        // state from before the claim.
        const DailyTaskRecordItem task = *NextTask();
        if (!Take(task)) co_return;
        // A finished task that pays 50 coins withholds 50; one that is just announced withholds
        // none.
        const int coins = task.IsTaskCompleted() ? task.ReferenceDailyTaskConfig->GetRewardData().coin : 0;
        if (coins > 0) freeze->Withhold(CurrencyType::COIN, coins); // else the last task's may still fly
        // Without the prefab, tasks are still marked and paid, just with no bubble.
        if (!prefab) continue;
        auto& bubble = *prefab->Instantiate(&MapMainUI::Instance()->GetNode()).Get<DailyTaskTips>();
        co_await bubble.Show(task, icon->GetRedDotPosition());
        bubble.Leave(std::move(freeze)); // the player doesn't wait for what flies
        co_await Seconds(ShrinkSeconds); // or it would lie over the page that comes next
    }
}

// Builds a record by hand, so the manager's own records stay as they are and nothing is paid.
Task<> DailyTaskTips::ShowSample()
{
    constexpr int Sample = 101;
    const auto prefab = Assets::LoadTemplate(Prefab);
    const MapMainUI* map = MapMainUI::Instance();
    const auto row = std::ranges::find(DailyTaskDataManager::DailyTaskConfigs(), Sample, &DailyTaskConfig::id);
    if (!prefab || !map || row == DailyTaskDataManager::DailyTaskConfigs().end()) co_return;
    auto& bubble = *prefab->Instantiate(&map->GetNode()).Get<DailyTaskTips>();
    co_await bubble.Show({.TaskId = Sample, .RewardObtained = true, .ReferenceDailyTaskConfig = &*row},
                         bubble.GetNode().Position().xy());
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

// Ends after the entrance and the reading time with the bubble still in place; Leave removes it.
Task<> DailyTaskTips::Show(const DailyTaskRecordItem& task, Vec2 place)
{
    constexpr float ReadingSeconds = 0.5f;
    const bool isFinished = task.IsTaskCompleted();
    ZQUIDialog::SetSprite(m_icon, Format(DailyTaskConfig::IconAddress, task.TaskId));
    m_tick->SetActive(isFinished);
    m_taskName->OnSetLanCfgId(task.ReferenceDailyTaskConfig->taskName);
    m_taskName->OnSetText(task.ReferenceDailyTaskConfig->taget);
    ShowRewards(task);
    GetNode().SetPosition(place);

    using Sound = Enum_CD11_Sounds_gt;
    ZQKitchenSoundsManager::Play(isFinished ? Sound::GoalReached : Sound::NewTaskShows);
    co_await ZQAnimatorExt::PlayAsync(*m_animator, "tips_in");
    co_await Seconds(ReadingSeconds);
}

void DailyTaskTips::ShowRewards(const DailyTaskRecordItem& task)
{
    constexpr float IconSize = 54;
    const DailyTaskConfig& config = *task.ReferenceDailyTaskConfig;
    const auto addCell = [&]() -> ZQRewardItem& {
        ZQRewardItem& cell = ZQUIDialog::Instantiate(*m_prefabObj, &m_rewardsContent->GetNode());
        cell.GetNode().SetActive(true);
        return *m_rewardItems.emplace_back(&cell);
    };
    if (config.score > 0) addCell().UpdateDailyTaskScoreItem(DailyTaskConfig::ScoreIcon, config.score);
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(config.GetRewardData()))
        addCell().SetReward(reward);
    // Both kinds of cell get their size here, once they are filled. The rebuild comes after it, so
    // that the layout measures the final size.
    for (const Ref<ZQRewardItem>& cell : m_rewardItems) cell->SetIconSize(IconSize, IconSize);
    m_rewardsContent->Rebuild();
}

Task<> DailyTaskTips::Leave(std::unique_ptr<CurrencyFreeze> freeze)
{
    // The tick set by Show tells whether the task was finished. For a new task the freeze isn't
    // passed on, and ends with this coroutine.
    if (m_tick->IsActiveSelf()) RewardFlights::Begin(std::move(m_rewardItems), std::move(freeze));
    Tween(*this).Then(ScaleTo(GetNode(), 0), ShrinkSeconds, Ease::InQuad);
    // Waits as long as the tween takes, so that the bubble has shrunk before its node is
    // destroyed.
    co_await Seconds(ShrinkSeconds);
    GetNode().Destroy();
}
