/*
 * Connects the yacht with the rest of the game: its reward table, popup policy, map, levels, leave
 * check and two hooks. The shared voyage code does the work and reaches the data manager through
 * an accessor or a template argument. A first run is begun by the floating icon once its resources
 * are there, and the policy begins another when the finished state is reset.
 */
#include "config/AddressableAssetManager.h"
#include "events/ladders/voyage/fight/VoyageLevels.h"
#include "events/ladders/voyage/map/VoyageSchedule.h"
#include "events/ladders/yacht/YachtDataManager.h"
#include "events/ladders/yacht/YachtLevelPopups.h"
#include "events/ladders/yacht/YachtMapScene.h"
#include "events/ladders/yacht/YachtPopups.h"
#include "level/popups/win/LevelWin.h"
#include "player/PlayerHooks.h"
#include "player/stores/SGameLevelStats.h"
#include "popups/currency/CurrencyHooks.h"

namespace
{
class YachtActivityFloatItem final : public VoyageFloatItem
{
public:
    YachtActivityFloatItem() : VoyageFloatItem(TheYacht()) {}

private:
    void ShowInvitation() override { YachtActivityPopup::Show(); }
    void OnCheckResourceSucceed() override
    {
        VoyageFloatItem::OnCheckResourceSucceed();
        // Only for a player who has never had a run; otherwise this would throw away the progress
        // of the current one.
        if (!TheYacht().HasKitchen()) TheYacht().ResetKitchenData(/*increaseKKitchenId=*/false);
    }
};
REGISTER_COMPONENT(YachtActivityFloatItem);

struct ZQYachtActivityPopupPolicy final : VoyagePolicy<YachtDataManager, YachtActivityPopup>
{
    // Begins a new run without moving on to the next kitchen, unlike StartNextRun.
    void OnFinishedStateReset(Row&) const override { TheYacht().ResetKitchenData(/*increaseKKitchenId=*/false); }
};

using ZQ_ActFightConfirmCheck_Yacht = VoyageCheck<YachtDataManager, ConfirmProgress_Yacht>;

// A run doesn't move to another phone.
void LeaveOutRun(ZQKVDataBase& statistics)
{
    using enum SGameLevelStats::Stat;
    // Kitchen, level, stage count and guide progress describe one run together, so they go
    // together. A new statistic of the run belongs in this list too.
    for (const auto stat : {YachtKitchen, YachtKitchenLevel, YachtKitchenStageCount, YachtKitchenGuideDoneLevel})
        SGameLevelStats::DeleteKey(statistics, stat);
}

bool IsMapShown() { return Scene::Current().Find<YachtMapScene>() != nullptr; }
} // namespace

PLUG_IN(Yacht)
{
    // A function instead of a reference, so the data manager is fetched when it is asked for.
    constexpr auto voyage = []() -> Voyage& { return TheYacht(); };
    AddToCatalogue<YachtRewardConfig>();
    AddPopupPolicy<ZQYachtActivityPopupPolicy>();
    AddVoyageMap("Yacht", {voyage, "加载游艇场景...", "Assets/Duviriz/Act_YachtActivity/map/Prefab/SceneYacht.prefab"});
    AddVoyageLevels("Yacht", LevelType::Yacht, voyage,
                    {.win = LevelWin::BookAndShow<ZQ_Popup_Win_Yacht>, .lose = LosePopup::Show<ZQ_Popup_Lose_Yacht>});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_Yacht>("Yacht");
    // Asked at the time of the tap, so the hook can stay in place while scenes come and go.
    CurrencyHooks::isCoinTapIgnored.Add("Yacht", IsMapShown);
    PlayerHooks::trimCloudStatistics.Add("Yacht", LeaveOutRun);
}
