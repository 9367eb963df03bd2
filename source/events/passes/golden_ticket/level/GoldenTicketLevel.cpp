// The pass in the levels: what a run can win for it, and where that is shown.

#include "engine/scene/Template.h"
#include "events/passes/golden_ticket/GoldenTicketFloatItem.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/golden_ticket/popups/GoldenTicketMainPackPopup.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Singletons.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/revive/ZQ_FightLeftPanel.h"
#include "level/popups/win/WinHooks.h"
#include "level/popups/win/ZQ_FightHelper.h"

namespace
{
constexpr int ScheduleRowId = 1400018;

bool BringsScore(LevelType type)
{
    return (type == LevelType::Main || type == LevelType::StarChefShow) && ThePass().IsRunning();
}

// ---- the score of a run. It is fixed when the level starts, and lower at the next attempt

struct RunScore
{
    int CurrentGetScore = 0;
    bool isDifficult = false;
};
RunScore& Run() { return Singletons::The<RunScore>(); }

void TakeScore()
{
    // Cleared before the early return, or a level that brings no score would keep what the run
    // before it had fixed.
    Run() = {};
    if (!BringsScore(TheLevel().LevelTypeD())) return;
    // Only a main level can count as difficult. The other type that brings score is always treated
    // as ordinary.
    const bool isDifficult = TheLevel().LevelTypeD() == LevelType::Main && LevelSetup::OfRun().IsHard();
    // The score must be read before it is reduced, so that this run gets the full value and the
    // reduction is felt only at the next attempt.
    Run() = {.CurrentGetScore = ThePass().GetCurrentLevelScore(isDifficult), .isDifficult = isDifficult};
    ThePass().ReduceCurrentLevelScore(isDifficult);
}

using ZQ_Popup_Win_GoldenTicket = PlainAward<ZQ_RewardType::GoldenTicketScore>;

// Credits the score at once and returns only the display for later. With a score of 10 and
// doubling, the pass gets 20, while the award is given 10 and the flag that doubles it on screen.
WinShow CreditScore()
{
    const auto [score, isDifficult] = Run();
    // The pass is checked again because it may have stopped running since the level started. In
    // that case nothing is credited or shown.
    if (score < 1 || !BringsScore(TheLevel().LevelTypeD())) return {};
    const bool isDoubled = ZQ_FightHelper::ShowDoubleAni();
    ThePass().IncreaseScore(isDoubled ? 2 * score : score, isDifficult);
    // Captured by value, since the returned function runs after these locals are gone.
    return [=](WinAwards& awards) { awards.Add<ZQ_Popup_Win_GoldenTicket>(score).ShowDoubleAni = isDoubled; };
}

class ZQ_ActFightConfirmCheck_GoldenTicket final : public ZQ_ActFightConfirmCheck
{
public:
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;

    // Names the score that was fixed for this run, before any doubling. An empty list means that
    // leaving costs nothing here.
    LostItems OnCheckActConfirmLostItem() const override
    {
        if (Run().CurrentGetScore < 1 || !BringsScore(levelType)) return {};
        return {{.Icon = "Assets/Duviriz/UI_Pub/Sprites/icon/gold_icon.png", .Count = Run().CurrentGetScore}};
    }
};

// ---- beside the popups

class ZQ_Popup_LeftIcon_GoldenTicket final : public ZQ_Popup_LeftIcon
{
public:
    void Init(std::weak_ptr<ZQUIDialog> dialog, PopupDataConfig* act, const LevelSetup& level) override
    {
        ZQ_Popup_LeftIcon::Init(std::move(dialog), act, level);
        // Asks the pass about the level in the dialog and not Run(), which still holds the score
        // of the level started last.
        SetScore(ThePass().GetCurrentLevelScore(level.IsHard()));
    }

private:
    void OnActCallback(PopupDataConfig*) override
    {
        // The open dialogs are closed first, so that the simulated touch on the pass's float icon
        // doesn't open something beneath them.
        ZQUIDialogManager::OnCloseAllDialog();
        GoldenTicketFloatItem::SimulatedTouch();
    }
};

class ZQ_Popup_LeftPanelGoldenTicket final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override
    {
        b.Button("btn_act", [] { GoldenTicketMainPackPopup::ShowMainPack(GoldenTicketMainPackPopup::FromLevel); });
    }
    void Created() override { BindNodeAndEvent(*this, GetNode()); }
};

// Beside an offer to play on: the pass, if the player hasn't got it.
Task<> AddPage(Ref<Node> content, ZQ_FightLeftPanel::Offer)
{
    // Narrower than BringsScore: only main levels show the offer, although another type of level
    // can bring score, too.
    if (TheLevel().LevelTypeD() != LevelType::Main || !ThePass().IsRunning() || ThePass().IsGoldenTicketPackPurchased())
        co_return;
    const auto page = co_await ZQAsyncLoader::LoadAssetAsync<Template>(Format(
        "Assets/Duviriz/Act_GoldenTicket/fight/prefab/{0}/ActIcon_LevelPanel.prefab", ThePass().CurrentActivityId()));
    // Both are tested after the wait, because the prefab may fail to load and the panel may close
    // while it is loading.
    if (page && content) page->Instantiate(content).GetOrAdd<ZQ_Popup_LeftPanelGoldenTicket>();
}
} // namespace

PLUG_IN(GoldenTicketLevel)
{
    // Has to run at the start of each level, since the win award and the leave check both rely on
    // the score that it stores.
    LevelHooks::levelStarted.Add("GoldenTicket", TakeScore);
    WinHooks::awards.Add("GoldenTicket", CreditScore);
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_GoldenTicket>("GoldenTicket", ScheduleRowId);
    ZQ_ActFightLeftIcon::events.Add("GoldenTicket", {.rowId = ScheduleRowId,
                                                     .add = AddLeftIcon<ZQ_Popup_LeftIcon_GoldenTicket>,
                                                     .isOffered = [] { return ThePass().IsRunning(); }});
    ZQ_FightLeftPanel::pages.Add("GoldenTicket", AddPage);
}
