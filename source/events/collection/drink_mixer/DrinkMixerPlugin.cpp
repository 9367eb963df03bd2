/*
 * Ties the drink mixer to the schedule and to the levels. The popup policy opens it, a win hook
 * credits bottles for a blue level, an icon beside the level leads to its page, and a leave check
 * names the bottles at stake. All of them ask the manager for the state of the event when they are
 * called, and the block at the end registers them.
 */
#include "config/AddressableAssetManager.h"
#include "engine/ui/Text.h"
#include "events/collection/drink_mixer/game/DrinkMixerMainPage.h"
#include "events/collection/drink_mixer/popups/DrinkMixerPopup.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/win/WinHooks.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
constexpr int ScheduleRowId = 1400059;
constexpr const char* BottleIcon = "Assets/Duviriz/Act_DrinkMixer/map/Sprites/qw_icon.png";

struct ZQDrinkMixerPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        registry.Register(DrinkMixerManager::RowName, this);
    }
    bool HasSomethingToLose(Row&) const override { return TheMixer().IsMainPopupDisplayed(); }
    void OnRefresh(Row&) const override { TheMixer().ResetAllData(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        // Until the player has been invited, the schedule opens the invitation; after that it
        // opens the game itself.
        if (!TheMixer().IsMainPopupDisplayed()) co_return co_await OpenDialog<DrinkMixerPopup>(std::move(path));
        // Not awaited: the queue goes on through the continuation when the page is done with.
        DrinkMixerMainPage::Show(QueueContinuation());
        co_return OpenedPopup::Page();
    }
};

// ---- levels

bool IsBlueLevel() { return TheLevel().FightData() && TheLevel().IsBlueLevel(); }
// Needs fight data, so callers check IsBlueLevel first.
bool IsHard() { return TheLevel().FightData()->LevelCfg().lt == Enum_CF2_1_lt::MainHard; }

WinShow CreditWin()
{
    if (!IsBlueLevel() || !TheMixer().IsRunning()) return {};
    // Read before the win is credited, as a win can change what the next one brings: after a
    // failure this is 1.
    const int bottles = TheMixer().GetCurrentLevelScore(IsHard());
    TheMixer().IncreaseUserScore(IsHard());
    // The bottles are the player's by now; this only adds them to the awards shown.
    return
        [bottles](WinAwards& awards) { awards.Add(BottleIcon, bottles).rewardType = ZQ_RewardType::DrinkMixerScore; };
}

class ZQ_Popup_LeftIcon_DrinkMixer final : public ZQ_Popup_LeftIcon
{
    void Init(std::weak_ptr<ZQUIDialog> dialog, PopupDataConfig* act, const LevelSetup& level) override
    {
        ZQ_Popup_LeftIcon::Init(std::move(dialog), act, level);
        SetScore(TheMixer().GetCurrentLevelScore(level.IsHard()));
        m_Text->GetNode().SetActive(true);
    }
    void OnActCallback(PopupDataConfig*) override
    {
        ZQUIDialogManager::OnCloseAllDialog();
        DrinkMixerMainPage::Show();
    }
};

// The bottles of a blue level. After a failure the next win brings a single one.
struct ZQ_ActFightConfirmCheck_DrinkMixer final : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    // Off a blue level no bottles are at stake, so there it counts only when the player quits.
    bool LosesSomething() const override { return TheMixer().IsRunning() && (IsBlueLevel() || isQuit); }
    LostItems OnCheckActConfirmLostItem() const override
    {
        if (!IsBlueLevel()) return {};
        return {{.Icon = BottleIcon, .Count = TheMixer().GetCurrentLevelScore(IsHard())}};
    }
    void OnClearActData() const override { TheMixer().SetFailedFlag(true); }
};
} // namespace

PLUG_IN(DrinkMixer)
{
    AddToCatalogue<DrinkMixerConfig>();
    AddPopupPolicy<ZQDrinkMixerPopupPolicy>();

    WinHooks::awards.Add("DrinkMixer", CreditWin);
    // isOffered is asked anew each time, so the icon follows the event's state.
    ZQ_ActFightLeftIcon::events.Add("DrinkMixer", {.rowId = ScheduleRowId,
                                                   .add = AddLeftIcon<ZQ_Popup_LeftIcon_DrinkMixer>,
                                                   .isOffered = [] { return TheMixer().IsRunning(); }});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_DrinkMixer>("DrinkMixer", ScheduleRowId);
}
