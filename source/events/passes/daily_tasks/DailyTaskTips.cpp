#include "events/passes/daily_tasks/DailyTaskTips.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "events/passes/daily_tasks/DailyTaskFloatItem.h"
#include "events/passes/daily_tasks/DailyTaskTipsRow.h"
#include "framework/core/Singletons.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/hub/MapMainUI.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/RewardFlights.h"
#include "popups/schedule/ScreenTurn.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/dialogs/ZQUIDialog.h"

#include <algorithm>

REGISTER_COMPONENT(DailyTaskTips);

namespace
{
// A claim counts for other tasks, and so asks for tips while they are being shown.
struct TipsInProgress
{
    Task<> tips;
};

// The icon from which the bubble comes; null while the map isn't shown.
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

// Pays the finished ones. What that finishes in turn, or puts in their places, comes along.
std::vector<DailyTaskRecordItem> TakeTasks()
{
    constexpr std::size_t MostRows = 4;
    DailyTaskDataManager& tasks = DailyTaskDataManager::Instance();
    std::vector<DailyTaskRecordItem> taken;
    while (taken.size() < MostRows)
    {
        const auto task = NextTask();
        if (!task || !tasks.SetTaskHintedAtIndex(task->Index)) break;
        if (task->IsClaimDue() && !tasks.ClaimTask(task->Index)) break;
        taken.push_back(*task);
    }
    return taken;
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
    for (;;)
    {
        while (ScreenTurn::IsCovered()) co_await NextFrame();
        const DailyTaskFloatItem* icon = IconOnMap();
        if (!icon || !NextTask()) co_return;
        if (const Task<> glide = icon->ComeIntoView(); !glide.IsOver())
        {
            while (!glide.IsOver()) co_await NextFrame();
            continue; // a rebuild of the strip may have replaced it
        }

        auto freeze = std::make_unique<CurrencyFreeze>(); // until the rewards have flown
        std::vector<DailyTaskRecordItem> tasks = TakeTasks();
        if (tasks.empty()) co_return; // the store refuses them
        if (!prefab) continue;
        auto& bubble = *prefab->Instantiate(&MapMainUI::Instance()->GetNode()).Get<DailyTaskTips>();
        co_await bubble.Show(std::move(tasks), icon->MarkPosition());
        bubble.Leave(std::move(freeze)); // the player doesn't wait for what flies
        if (NextTask()) co_await Seconds(ShrinkSeconds);
    }
}

Task<> DailyTaskTips::ShowSample()
{
    constexpr int Samples[] = {102, 106};
    const auto prefab = Assets::LoadTemplate(Prefab);
    const MapMainUI* map = MapMainUI::Instance();
    if (!prefab || !map) co_return;
    std::vector<DailyTaskRecordItem> tasks;
    for (const DailyTaskConfig& row : DailyTaskDataManager::DailyTaskConfigs())
        if (std::ranges::count(Samples, row.id) > 0)
            tasks.push_back({.TaskId = row.id, .RewardObtained = true, .ReferenceDailyTaskConfig = &row});
    auto& bubble = *prefab->Instantiate(&map->GetNode()).Get<DailyTaskTips>();
    co_await bubble.Show(std::move(tasks), bubble.GetNode().Position().xy());
}

void DailyTaskTips::Bind(Binder& b)
{
    b.Node("bg", m_animator);
    b.Animation("bg", "tips_in");
    b.Node("bg", m_bubble);
    b.Node("bg/tip", m_tip);
    b.Node("bg/row", m_rowTemplate);
}

void DailyTaskTips::Created() { BindNodeAndEvent(*this, GetNode()); }

Task<> DailyTaskTips::Show(std::vector<DailyTaskRecordItem> tasks, Vec2 place)
{
    constexpr float ReadingSeconds = 0.5f, Border = 16;
    const float rowHeight = m_rowTemplate->GetNode().Size().y;
    for (int i = 0; i < std::ssize(tasks); i++)
    {
        DailyTaskTipsRow& row = ZQUIDialog::Instantiate(*m_rowTemplate, m_bubble);
        row.GetNode().SetAt({0, -Border - static_cast<float>(i) * rowHeight});
        row.Show(tasks[i]);
        if (tasks[i].IsTaskCompleted()) m_paidRows.emplace_back(&row);
    }
    m_bubble->SetSize({m_bubble->Size().x, 2 * Border + static_cast<float>(tasks.size()) * rowHeight});
    GetNode().SetPosition(place);
    StayOnScreen();

    ZQKitchenSoundsManager::Play(m_paidRows.empty() ? Enum_CD11_Sounds_gt::NewTaskShows
                                                    : Enum_CD11_Sounds_gt::GoalReached);
    co_await ZQAnimatorExt::PlayAsync(*m_animator, "tips_in");
    co_await Seconds(ReadingSeconds);
}

// A high bubble moves along its tip, which stays at the icon.
void DailyTaskTips::StayOnScreen()
{
    constexpr float Margin = 10;
    const float room = std::max(0.0f, (GetNode().Parent()->Size().y - m_bubble->Size().y) / 2 - Margin);
    const float at = GetNode().At().y, shift = std::clamp(at, -room, room) - at;
    m_bubble->SetAt({m_bubble->At().x, shift});
    m_tip->SetAt({m_tip->At().x, -shift});
}

Task<> DailyTaskTips::Leave(std::unique_ptr<CurrencyFreeze> freeze)
{
    std::vector<Ref<ZQRewardItem>> rewards;
    for (const Ref<DailyTaskTipsRow>& row : m_paidRows)
        rewards.insert(rewards.end(), row->RewardItems().begin(), row->RewardItems().end());
    if (!rewards.empty()) RewardFlights::Begin(std::move(rewards), std::move(freeze));
    Tween(*this).Then(ScaleTo(GetNode(), 0), ShrinkSeconds, Ease::InQuad);
    co_await Seconds(ShrinkSeconds);
    GetNode().Destroy();
}
